/*
 * Gathers the three friends' pages under tabs and keeps a red mark on each tab. Diplomacy calls
 * setDefaultTab on a fresh entry and onRefreshCurTab when its own friends tab is clicked. The
 * marks are read from PlayerFriendComponent on showing, on its messages and on chat changes.
 */
namespace Client.Features.Social;

public enum FriendType { FriendList, FriendRecently, FriendRequest }

[Binding("gui/game_gui.qpk", "win_friend")]
public sealed class GGUIMonoFriend : _A_GGUI_BasicUIWndMono
{
    public TabsMono<FriendType> monoTabs;
    public GGUIMonoCommonRedTip monoListRed, monoRecentlyRed, monoRequestRed;
    public UIRect pageParent;
}

/// <summary>The friends' side of diplomacy, with its three pages.</summary>
[Window]
public sealed partial class GGUIWndFriend : _A_GGUI_PrefabSubWnd<GGUIMonoFriend>
{
    [Part] Tabs<FriendType> monoTabs;
    [Part] ZRGGUIWndCommonRedTip monoListRed;
    [Part] ZRGGUIWndCommonRedTip monoRecentlyRed;
    [Part] ZRGGUIWndCommonRedTip monoRequestRed;
    [TabPage(FriendType.FriendList)] GGUIWndFriendListPage _list;
    [TabPage(FriendType.FriendRecently)] GGUIWndFriendRecentlyPage _recently;
    [TabPage(FriendType.FriendRequest)] GGUIWndFriendRequestPage _requests;

    public void setDefaultTab() => monoTabs.Select(FriendType.FriendRecently);

    /// <summary>A page asks for its list whenever it is shown.</summary>
    public void onRefreshCurTab()
    {
        // The recent contacts are the fallback, so a new FriendType needs its own arm here.
        Window page = monoTabs.Selected switch { FriendType.FriendList => _list, FriendType.FriendRequest => _requests, _ => _recently };
        // Hiding comes first so that the page's showing code runs again. For the list and the
        // requests, hiding also marks new entries as seen.
        _ = page.hideWnd();
        _ = page.showWnd();
    }

    protected override void _onShowWndQX()
    {
        _showRed();
        PlayerFriendComponent.instance.WatchChats(scope, _showRed);
    }

    [Listen(WinMsgType.ON_UPDATE_FRIEND_APP_RED), Listen(WinMsgType.ON_UPDATE_FRIEND_RED), Listen(WinMsgType.ON_FRIEND_DEL)]
    void _showRed()
    {
        var friends = PlayerFriendComponent.instance;
        // Friends and requests give a plain 1 or 0, while the recent contacts give the true number
        // of unread messages.
        monoListRed.showRedTipNum(friends.getIsNewFriend() ? 1 : 0);
        monoRecentlyRed.showRedTipNum(friends.getPrivateChatUnreadCount());
        monoRequestRed.showRedTipNum(friends.getIsNewFriendApp() ? 1 : 0);
    }
}
