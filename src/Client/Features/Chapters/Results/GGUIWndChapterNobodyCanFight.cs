/*
 * Offers ways onward once no hero can fight: the enemy's icon, one jump for reviving a hero and
 * one for recruiting. The window lives as a node of the UI queue, and the back key and both jumps
 * leave it through _doQuitNode, which closes that node.
 */
namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_battle_lose_boss")]
public sealed class GGUIMonoChapterNobodyCanFight : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Image imgEnemy;
    public GGUICustomDescRecommendJumpData? monoRecuitPart;
    public GGUIRecommendJumpData? monoRebornPart;
}

/// <summary>All heroes are spent: ways to another bout.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndChapterNobodyCanFight : AdviceWindow<GGUIMonoChapterNobodyCanFight>
{
    [Node("GQueueAddNodeChapterNobodyCanFight", Type = EZRUIQueueNodeType.MAIN, IsCanRollBackQuit = false, isOnlyUINode = false)]
    public void setShowData(ChapterAppearenceRefObj? enemyRef) => wnd.imgEnemy.Show(enemyRef?.character_head_icon);

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        scope.TakeBackKey(_doQuitNode);
    }

    protected override void AddAdvice(GGUIRecommendJumpListDealer advice)
    {
        advice.addJumpDealer(ERecommend.REBORN_HERO, wnd.monoRebornPart, _doQuitNode);
        // Recruiting also leaves the battle's main node, and does so after this window's own node
        // is closed; reviving closes the window alone.
        advice.addJumpDealer(ERecommend.RECRUIT_HERO, wnd.monoRecuitPart, () =>
        {
            _doQuitNode();
            GQueueMainNodeBattle.Leave();
        });
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);
}
