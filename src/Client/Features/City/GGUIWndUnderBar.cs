/*
 * Runs the city's lower menu: a red dot for social news, and a small settings menu that folds in
 * and out. The dot is read from ZRPlayer whenever the bar is shown or one of three messages
 * arrives. The folding menu is a sub-window with its own controller, where each change of state
 * goes through setShowOrHide, so that _isOpen and the pose agree.
 */
using Client.Features.Profile;

namespace Client.Features.City;

[Binding("gui/game_gui.qpk", "win_main_underbar")]
public sealed class GGUIMonoMainUnderBar : _A_GGUI_BasicUIWndMono
{
    /// <summary>Something is new among friends, chats or mail.</summary>
    public SceneObject goDiplomacyRed;
    public GGUIMainUnderBarQuickSettingPart monoQuickSetting;
}

/// <summary>A small menu that folds out of the bar.</summary>
public sealed class GGUIMainUnderBarQuickSettingPart : _AKVBasicUIWndMono
{
    public SceneObject? btnShowHide, btnFBBinding, btnHelp, btnAccount, btnSetting, btnFacebook;
    public ClipPlayer animShowHide;
    public string animNameShow = "", animNameHide = "";
}

/// <summary>The menu at the lower edge of the city.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndUnderBar : _A_GGUI_Wnd<GGUIMonoMainUnderBar>
{
    [Part("monoQuickSetting")] GGUIMainUnderBarQuickSettingPartCtrl _quickSetting;

    protected override void _onShowWndQX() => _refreshRed();

    /// <summary>
    /// Each message makes it read the whole flag again, so neither their order nor a repeat
    /// matters.
    /// </summary>
    [Listen(WinMsgType.ON_ADD_MAIL), Listen(WinMsgType.ON_UPDATE_FRIEND_RED), Listen(WinMsgType.ON_UPDATE_FRIEND_APPLY)]
    void _refreshRed() => wnd.goDiplomacyRed.Active = ZRPlayer.instance.hasDiplomacyRed;
}

[Window]
public sealed partial class GGUIMainUnderBarQuickSettingPartCtrl : _A_GGUI_SubWnd<GGUIMainUnderBarQuickSettingPart>
{
    bool _isOpen;

    public void setShowOrHide(bool isOpen, bool isUseAnim)
    {
        _isOpen = isOpen;
        // With animation the clip is played; without, it is sampled at 1, which puts the menu into
        // its end pose at once.
        var clip = isOpen ? wnd.animNameShow : wnd.animNameHide;
        if (isUseAnim)
            wnd.animShowHide.ForcePlay(clip);
        else
            wnd.animShowHide.Sample(clip, 1);
    }

    protected override void _onWndInitDone()
    {
        // They would lead to the platform.
        foreach (var button in (SceneObject?[])[wnd.btnFBBinding, wnd.btnHelp, wnd.btnFacebook])
            button?.Active = QXSDKMgr.instance.isUseSDK;
        // _isOpen is false already, but the objects still have to be put into the folded pose.
        setShowOrHide(false, false);
    }

    /// <summary>
    /// The back key is taken only while the menu is open; otherwise it is left to others.
    /// </summary>
    protected override void _onShowWnd() => scope.TakeBackKey(Toggle, () => _isOpen);
    /// <summary>
    /// Folds without animation, so the menu is closed when the bar is shown again.
    /// </summary>
    protected override void _onHideWnd() => setShowOrHide(false, false);

    [Click("btnShowHide", Toggles = true)] void Toggle() => setShowOrHide(!_isOpen, true);

    [Click] void btnAccount() => new GQueueAddNodePlayerAccountBind().Open();
    [Click] void btnSetting() => new GQueueAddNodePlayerSetting().Open();

    [Click("btnFBBinding"), Click("btnHelp"), Click("btnFacebook")]
    void TellLater() => CenterTip.Show("#1_player_coming_soon");
}
