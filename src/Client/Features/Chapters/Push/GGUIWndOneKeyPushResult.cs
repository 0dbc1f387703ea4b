/*
 * Presents what a push has won: progress, soldiers lost, items and any miracle, all from the one
 * result given to setShowData. OneKeyPush paused the battle when ordering, so closing the node
 * asks for a restart through AfterNews.
 */
namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_battle_one_key_push_result")]
public sealed class GGUIMonoOneKeyPushResult : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtChapterProgress, txtConsumeSoldier;
    public GGUIMonoCommonItemGrid monoRewardGrid;
}

[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndOneKeyPushResult : _A_GGUI_Wnd<GGUIMonoOneKeyPushResult>
{
    [Part(Interval = 0.12)] GGUIWndCommonItemGrid monoRewardGrid;

    [Node("GQueueAddNodeOneKeyPushResult")]
    public void setShowData(ChapterOneKeyPushResultInfo resultInfo)
    {
        var span = PushSpan.From(resultInfo.oldChapterPoint);
        // With armies 11, 12 and 13 before boss 14, a push from 11 to 13 counts 2; one that
        // reaches 14 counts all 3.
        span.SayProgress(wnd.txtChapterProgress, span.Until(resultInfo.newChapterPoint));
        wnd.txtConsumeSoldier.Say("#1_one_key_push_soldier_lose", resultInfo.loseArmyNum.ToLargeString());
        monoRewardGrid.showItemList(resultInfo.itemList);
        resultInfo.ShowMiracle();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);
}

partial class GQueueAddNodeOneKeyPushResult
{
    public override void onClose() => GQueueMainNodeBattle.AfterNews(GQueueMainNodeBattle.Restart);
}
