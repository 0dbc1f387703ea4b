/*
 * Holds the friends and mail pages under two tabs, together with the main node that opens them.
 * Open marks the visit as a fresh entry, and the showing code then picks a page that is unlocked
 * and not closed, and resets the friends to their recent contacts if needed. Two different
 * conditions matter throughout: whether the player has unlocked a function, and whether the
 * function is switched off for now. Red marks are recomputed from the friend and mail components
 * whenever one of their messages or a chat change arrives.
 */
using Client.Features.City;
using Client.Features.Mail;

namespace Client.Features.Social;

public enum GGUIDiplomacyTab { FRIEND, MAIL }

[Page(EMainUIView.DIPLOMACY, typeof(GGUIWndDiplomacy), typeof(GGUIWndResBar)), Node("GQueueMainNodeDiplomacy")]
public sealed partial class GUIAddSceneDiplomacy : _A_AdditionMainUIScene
{
    [JumpTarget(EMainNodeEffectOp.DIPLOMACY)]
    internal static void Open()
    {
        // Set before the node opens, because the window reads it while it is being shown.
        GGUIWndDiplomacy.instance.isEnterNotReturn = true;
        new GQueueMainNodeDiplomacy().Open();
    }
}

partial class GQueueMainNodeDiplomacy
{
    /// <summary>Without either of its pages there is nothing to show.</summary>
    protected override Lack? Lacks =>
        ZRGCommon.isFuncUnlock(EFunctionType.FRIEND) && Lack.Closed(EFunctionType.FRIEND) == null ? null : Lack.Closed(EFunctionType.EMAIL);
}

[Binding("gui/game_gui.qpk", "win_diplomacy")]
public sealed class GGUIMonoDiplomacy : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, goFriendLock, goFriendRed, goMailRed;
    public TabsMono<GGUIDiplomacyTab> monoTabs;
    public UIRect pageParent;
}

/// <summary>Friends and mail behind one button.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDiplomacy : _A_GGUI_Wnd<GGUIMonoDiplomacy>
{
    [Part] Tabs<GGUIDiplomacyTab> monoTabs;
    [TabPage(GGUIDiplomacyTab.FRIEND)] GGUIWndFriend _friends;
    [TabPage(GGUIDiplomacyTab.MAIL)] GGUIWndMail _mail;

    /// <summary>Coming from the city the friends open on the recent contacts; coming back, where they were left.</summary>
    public bool isEnterNotReturn { get; set; }

    protected override void _onWndInitDoneQX()
    {
        // Shows the current friends page anew, which makes the list and request pages ask the
        // server again.
        monoTabs[GGUIDiplomacyTab.FRIEND]?.clickDelegate += tab =>
        {
            if (tab.isOn)
                _friends.onRefreshCurTab();
        };
        // Refuses a tab whose function is closed; being locked is handled apart, by goFriendLock.
        monoTabs.CanSelect = static tab => !Lack.TellClosed(FunctionOf(tab));
    }

    protected override void _onShowWndQX()
    {
        wnd.goFriendLock.Active = !ZRGCommon.isFuncUnlock(EFunctionType.FRIEND);
        // The lock decides the first choice, then LeaveClosed may move away from it. Both must
        // come before the test of Selected below, which needs the page that is finally seen.
        monoTabs.Select(wnd.goFriendLock.Active ? GGUIDiplomacyTab.MAIL : GGUIDiplomacyTab.FRIEND);
        LeaveClosed();
        // The flag is used up only when the friends are the page seen. An entry that lands on mail
        // keeps it for a later showing.
        if (isEnterNotReturn && monoTabs.Selected == GGUIDiplomacyTab.FRIEND)
        {
            isEnterNotReturn = false;
            _friends.setDefaultTab();
        }
        _showRed();
        // Chat changes reach the red mark through this watch and not through the messages that
        // _showRed listens to.
        PlayerFriendComponent.instance.WatchChats(scope, _showRed);
    }

    static EFunctionType FunctionOf(GGUIDiplomacyTab tab) =>
        tab == GGUIDiplomacyTab.FRIEND ? EFunctionType.FRIEND : EFunctionType.EMAIL;

    /// <summary>For the other page, if the game's operators have closed the one that is seen.</summary>
    [Listen(WinMsgType.ON_FUNCTION_SWITCH_REFRESH)]
    void LeaveClosed()
    {
        // Runs while showing and again when the switches change, so a page closed under the
        // player's eyes is left at once.
        if (Lack.Closed(FunctionOf(monoTabs.Selected)) != null)
            monoTabs.Select(monoTabs.Selected == GGUIDiplomacyTab.FRIEND ? GGUIDiplomacyTab.MAIL : GGUIDiplomacyTab.FRIEND);
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    /// <summary>
    /// The first two messages concern the friends' mark, the other two the mail's; both marks are
    /// recomputed each time, as either is cheap to read.
    /// </summary>
    [Listen(WinMsgType.ON_UPDATE_FRIEND_APP_RED), Listen(WinMsgType.ON_UPDATE_FRIEND_RED)]
    [Listen(WinMsgType.ON_INITED_MAIL_DETAIL), Listen(WinMsgType.ON_GAIN_MAIL_ATTACH)]
    void _showRed()
    {
        wnd.goFriendRed.Active = PlayerFriendComponent.instance.hasDiplomacyRed;
        wnd.goMailRed.Active = PlayerMailComponent.instance.isHaveRed();
    }

    [Click("goFriendLock")]
    void _onClickFriendLock()
    {
        // Explains the condition while it is unmet. If the function is unlocked by now, or could
        // be, the click shows nothing.
        if (PlayerFuncUnlockComponent.instance.getFuncUnlockInfo(EFunctionType.FRIEND) is { isUnloock: false } locked
            && !locked.isCanUnlock())
            GUIAddSceneCenterTip.instance.showTextInfo(locked.getUnlockConditionDesc());
    }
}
