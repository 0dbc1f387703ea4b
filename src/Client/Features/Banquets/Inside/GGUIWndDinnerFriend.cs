/*
 * Lists the people a player can invite to a banquet, on one tab from the friend list and on the
 * other from private chats. The node hands over the banquet through setInfo before the window
 * draws. Choosing a tab or receiving one of the listened messages rebuilds the list through
 * Invitees, which drops those who have already joined. Each row is a DinnerInvitee that carries
 * the banquet's id, so the cell can send the invitation without knowing the window.
 */
using Client.Features.Chat;
using Client.Features.Social;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public enum EDinnerFriendTab { NONE, FRIEND, RECENTLY }

[Binding("gui/game_gui.qpk", "win_dinner_friend")]
public sealed class GGUIMonoDinnerFriend : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EDinnerFriendTab> monoTabs;
    public _TKVCNVMonoGridWnd<GGUIMonoDinnerFriendListItem> monoFriendGrid;
}

/// <summary>Somebody who can be invited: a friend, or one with whom the player has talked.</summary>
public sealed record DinnerInvitee(long DinnerId, ChatMsgPlayerInfo Player, FriendInfo? Friend, FriendPrivateChatInfo? Talk);

/// <summary>Whom the player knows and doesn't see at the banquet yet.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerFriend : _A_GGUI_Wnd<GGUIMonoDinnerFriend>
{
    [Part] Tabs<EDinnerFriendTab> monoTabs;
    [Part] Grid<DinnerInvitee, GGUIWndDinnerFriendListGridItem> monoFriendGrid;
    DinnerInfo _banquet = null!;
    /// <summary>
    /// Outlives hiding, so the window reopens on the tab it was left on. It is NONE until the first
    /// hide.
    /// </summary>
    EDinnerFriendTab _lastTab;

    static PlayerFriendComponent Friends => PlayerFriendComponent.instance;

    [Node("GQueueAddNodeDinnerFriend", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
    public void setInfo(DinnerInfo dinnerInfo) => _banquet = dinnerInfo;

    protected override void _onShowWndQX()
    {
        monoTabs.Select(_lastTab);
        // Chat changes redraw the list for as long as this showing's scope lasts.
        Friends.WatchChats(scope, _refreshWnd);
    }

    protected override void _onHideWndQX() => _lastTab = monoTabs.Selected;

    [Chosen("monoTabs")]
    void _refreshTabView(EDinnerFriendTab tab)
    {
        // The friends already known are shown at once, and the answer to this request redraws them
        // through _refreshWnd. Recent chats need no request. An unexpected tab is logged and then
        // shows friends, as Invitees treats all but RECENTLY that way.
        if (tab == EDinnerFriendTab.FRIEND)
            Friends.reqFriendList();
        else if (tab != EDinnerFriendTab.RECENTLY)
            Log.Error($"Error ~EDinnerFriendTab:   {tab}");
        monoFriendGrid.Show(Invitees());
    }

    /// <summary>
    /// The answer to an invitation is among these, so the row's button changes to its disabled form
    /// without reopening. Unlike a change of tab, these redraws keep the scroll place.
    /// </summary>
    [Listen(WinMsgType.ON_GET_FRIEND_LIST), Listen(WinMsgType.ON_UPDATE_FRIEND_LIST), Listen(WinMsgType.ON_RET_DINNER_INVITE_JOIN)]
    void _refreshWnd() => monoFriendGrid.Show(Invitees(), keepsPlace: true);

    /// <summary>
    /// Sets either Talk or Friend and leaves the other null, which is how the cell knows what to
    /// show. The joined check runs when the grid reads the sequence, not when this method returns.
    /// </summary>
    IEnumerable<DinnerInvitee> Invitees()
    {
        var known = monoTabs.Selected == EDinnerFriendTab.RECENTLY
            ? Friends.getPrivateChatList().Select(talk => new DinnerInvitee(_banquet.id, talk.info, null, talk))
            : Friends.FriendList.Select(friend => new DinnerInvitee(_banquet.id, friend.ToPartner(), friend, null));
        return known.Where(one => !_banquet.isJoiner(one.Player.cid));
    }
}

public sealed class GGUIMonoDinnerFriendListItem : _TKVCNVMonoGridItem
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtPlayerName, txtPower, txtAllianceName, txtOfflineTime, txtLastContent, txtMsgTime;
    public SceneObject btnPlayerIcon, btnInvite, btnInviteDisable, btnChat, goOnline, goFriend, goTalk;
}

[Window]
public sealed partial class GGUIWndDinnerFriendListGridItem : ListCell<DinnerInvitee, GGUIMonoDinnerFriendListItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override void Show(DinnerInvitee one)
    {
        // The invited marks are looked up by player alone, not by banquet, so they count just when
        // the row belongs to the player's own current banquet. For another's banquet the invite
        // button stays available.
        var isInvited =
            one.DinnerId == Dinners.currentDinner?.id && AccountSettingMgr.instance.dinnerFriendIsInvited.isInvitedFirend(one.Player.cid);
        monoPlayerIcon.setPlayerInfo(one.Player.iconId, one.Player.iconBgId, one.Player.vipLevel);
        wnd.txtPlayerName.ShowName(one.Player.name);
        wnd.btnInvite.Active = !isInvited;
        wnd.btnInviteDisable.Active = isInvited;
        wnd.goFriend.Active = one.Friend != null;
        wnd.goTalk.Active = one.Talk != null;
        if (one.Talk is { } talk)
        {
            wnd.txtLastContent.Text = talk.content;
            wnd.txtMsgTime.Text = TimeUtil.getChatTime(talk.msgTime);
        }
        // A row from a chat has no friend data, so the alliance, power and online fields are left
        // untouched.
        if (one.Friend is not { } friend)
            return;
        wnd.txtAllianceName.ShowName(friend.guildName);
        wnd.txtPower.Text = friend.nationPower.ToLargeString();
        wnd.txtOfflineTime.Text = TimeUtil.SecondsToTime_Two(friend.lastLogoutTime);
        // A logout time of 0 stands for being online: the online mark then replaces the offline
        // text.
        wnd.goOnline.Active = friend.lastLogoutTime == 0;
        wnd.txtOfflineTime.Object.Active = friend.lastLogoutTime != 0;
    }

    [Click]
    void btnInvite()
    {
        // With an unlock level of 10, a player of level 9 gets the tip and one of level 10 is
        // invited. If the unlock row is missing, the comparison with null is false and the request
        // goes out.
        if (Data.Player.level < Refs.simpleUnlockMap.getRef(General.dinner_unlock_id)?.unlock_level)
            CenterTip.Show("#1_target_player_isnt_unlock_dinner");
        else
            Dinners.reqInviteFriendJoin(Data.Player.cid, Data.DinnerId);
    }

    [Click] void btnPlayerIcon() => Others.ShowPlayer(Data.Player.cid);
    [Click] void btnChat() => new GQueueMainNodePrivateChat(Data.Player).Open();
}
