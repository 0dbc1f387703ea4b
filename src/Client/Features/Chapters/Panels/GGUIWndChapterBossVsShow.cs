/*
 * Shows the boss and the player side by side on a card that closes by itself. setShowData fills
 * it, _onShowWndQX starts the countdown, and its end closes the queue node through _doQuitNode.
 * The node's onClose then calls onCloseFunc, so whatever follows the card belongs in that
 * callback.
 */
using Client.Features.Heroes;

namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_boss_start")]
public sealed class GGUIMonoChapterBossVsShow : _A_GGUI_BasicUIWndMono
{
    public Image imgEnemyShow, imgPlayerShow;
    public Label txtEnemyPower, txtPlayerPower, txtEnemyName, txtPlayerName, txtPlayerHeroNum, autoCloseLabel;
    public SceneObject btnClose;
    public float autoCloseTime;
}

/// <summary>The boss against the player's heroes, before they first meet.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndChapterBossVsShow : _A_GGUI_Wnd<GGUIMonoChapterBossVsShow>
{
    /// <param name="onCloseFunc">Comes when the card has gone.</param>
    [Node("GQueueAddNodeChapterVSShow")]
    public void setShowData(ChapterPointRefObj pointRef, Action? onCloseFunc)
    {
        // Without an appearance nothing is filled in, but the countdown runs all the same and
        // onCloseFunc still gets its turn.
        if (pointRef.Appearance is not { } look)
            return;
        var player = ZRPlayer.instance;
        wnd.imgEnemyShow.Show(look.character_half);
        wnd.imgPlayerShow.Show(player.playerInfo.curIcon);
        wnd.txtEnemyName.Say(look.name);
        wnd.txtPlayerName.Text = player.name;
        // The boss's life stands in the place of his power.
        wnd.txtEnemyPower.Text = $"{pointRef.boss_life}";
        wnd.txtPlayerPower.Text = $"{player.chapterComp.getAllHeroCanFightSTR()}";
        wnd.txtPlayerHeroNum.Say("#1_can_fight_hero_num", PlayerHeroComponent.instance.heroCount);
    }

    protected override void _onShowWndQX() => wnd.autoCloseLabel.CountDown(scope, wnd.autoCloseTime, _doQuitNode);
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);
}

partial class GQueueAddNodeChapterVSShow
{
    public override void onClose() => onCloseFunc?.Invoke();
}
