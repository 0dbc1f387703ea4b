/*
 * Previews the next level beside the present one: names, icons, properties, unlocks and
 * experience. _refreshWnd draws it all from the player's current and next level rows, first on
 * opening and again whenever the level or the icon frame changes. A level gained while the window
 * is open also plays an effect. Without a next level the window closes itself.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "win_player_level_up")]
public sealed class GGUIMonoPlayerLevelUp : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnGoToLevelUp, sfxPosition;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoPlayerIcon monoCurPlayerIcon, monoNextPlayerIcon;
    public Label texCurLevelName, texNextLevelName, txtCurLevel, txtNextLevel, texUnlockTip, texExp;
    public Slider sldExp;
    public GGUIMonoPlayerLevelUpContainer monoPlayerLevelUpContainer;
    public long sfxId = Sfx.LevelUp;
}

/// <summary>What the next level brings.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPlayerLevelUp : _A_GGUI_Wnd<GGUIMonoPlayerLevelUp>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] GGUIWndPlayerIcon monoCurPlayerIcon;
    [Part] GGUIWndPlayerIcon monoNextPlayerIcon;
    [Part] GGUIWndPlayerLevelUpContainer monoPlayerLevelUpContainer;

    /// <summary>
    /// Called each time the window hides, whatever closed it; null when nobody waits for that.
    /// </summary>
    Action? _onClose;
    Scope? _effect;

    [Node("GQueueAddNodePlayerLevelUp", NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setInfo(Action? closed) => _onClose = closed;

    protected override void _onShowWndQX()
    {
        monoTdShow.ShowOwn(scope);
        // Only later changes are reported, so the first drawing needs its own call below. The
        // subscription ends with the scope.
        scope.FollowParams(param =>
        {
            if (param is EPlayerParam.LEVEL or EPlayerParam.ICON_BGK)
                _refreshWnd();
            if (param != EPlayerParam.LEVEL)
                return;
            // Ends the effect of the level before, so two quick gains don't play over each other.
            // Its inner scope lets it end without ending the window's.
            _effect?.End();
            _effect = scope.Inner();
            _effect.playUISfx(wnd.sfxId, wnd.sfxPosition);
        });
        _refreshWnd();
    }

    protected override void _onHideWndQX() => _onClose?.Invoke();

    void _refreshWnd()
    {
        // Also met while the window is open, when the last level is reached and the change of
        // LEVEL leads here.
        if (Looks.playerInfo is not { curLevelRef: { } now, nextLevelRef: { } next })
        {
            _doQuitNode();
            return;
        }
        wnd.texCurLevelName.Text = Text(now.name);
        wnd.texNextLevelName.Text = Text(next.name);
        wnd.texUnlockTip.Text = next.getUnlockSystem();
        // Several levels may share a rank.
        wnd.txtCurLevel.Say("#1_level", now.lv);
        wnd.txtNextLevel.Say("#1_level", next.lv);
        foreach (var head in new[] { monoCurPlayerIcon, monoNextPlayerIcon })
        {
            head.setSelfInfo();
            head.setVipEnable(false);
        }
        // Must follow the loop, as setSelfInfo fills both icons alike and would undo the new
        // frame. If the next level has no frame in the table, the icon keeps the player's own.
        if (Refdata.playerIconBgkCore.getRef(next.player_icon_bgk_id) is { } frame)
            monoNextPlayerIcon.setIconBgk(frame);
        _refreshExpSlider();
        monoPlayerLevelUpContainer.setInfo(now, next, isGained: false);
    }

    /// <summary>
    /// Runs on each resource message and from _refreshWnd. With 30 of 120 experience the bar stands
    /// at 0.25.
    /// </summary>
    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)] void _refreshExpSlider() => ShowExp(wnd.sldExp, wnd.texExp);
    [Click] void btnGoToLevelUp() => PlayerResourceComponent.instance.popResourceNotEnough(ECurrency.EXP);
}
