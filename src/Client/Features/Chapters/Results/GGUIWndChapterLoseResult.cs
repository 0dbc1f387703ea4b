/*
 * Advises the player after a lost army battle on how to get soldiers, and adds a morale hint if
 * the enemy was far stronger. AddAdvice supplies the two jump entries, while showing and hiding
 * the window switch the item notices off and on.
 */
namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_battle_lose_army")]
public sealed class GGUIMonoChapterLoseResult : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUICustomDescRecommendJumpData? monoLevyPart;
    public GGUIRecommendJumpData? monoUseItemPart;

    /// <summary>Seen when the enemy was more than so many times as strong.</summary>
    public List<SceneObject> listMoralShow = [];
    public float moralBadValue;
    public Label txtMoralTip;
}

/// <summary>The army is lost: ways to another.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChapterLoseResult : AdviceWindow<GGUIMonoChapterLoseResult>
{
    Action? _onClose;

    public void setShowData(Action? onCloseFunc) => _onClose = onCloseFunc;

    protected override void AddAdvice(GGUIRecommendJumpListDealer advice)
    {
        advice.addJumpDealer(ERecommend.LEVY_SOLDIER, wnd.monoLevyPart);
        advice.addJumpDealer(ERecommend.SOLDIER_ITEMS, wnd.monoUseItemPart);
    }

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        // With an army_str of 3,000 against the player's 1,000 the odds are 3, which passes a
        // moralBadValue of 2. Null also covers a missing point or morale row, so the hint stays
        // hidden then.
        var morale =
            PlayerChapterComponent.instance.currentChapterPoint?.refObj is { } point && point.Odds > wnd.moralBadValue
                ? point.Morale
                : null;
        wnd.listMoralShow.ShowIf(morale != null);
        wnd.txtMoralTip.Say("#1_battle_lose_army_battle_damage", morale.Coloured());
        ZRPlayer.instance.getItemNoticeMgr.closeUseNotice();
    }

    /// <summary>
    /// Must pair with closeUseNotice above, or the notices would stay off.
    /// </summary>
    protected override void _onHideWndQX() => ZRPlayer.instance.getItemNoticeMgr.openUseNotice();
    /// <summary>
    /// What happens on quitting is left to the callback; this override closes no node itself.
    /// </summary>
    protected override void _doQuitNode() => _onClose?.Invoke();
}
