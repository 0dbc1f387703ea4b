/*
 * Takes the server's replies and notices about friends and applications, and keeps both lists in
 * step. Replies to a player's action mostly show a tip or send a window message, while the
 * separate notices add and remove entries. Each handler changes its list before it sends messages,
 * as the windows read the lists when told. The helpers at the end are shared with the blacklist,
 * which fills its list and shows its tips through them.
 */
namespace Client.Features.Social;

partial class PlayerFriendComponent
{
    [Handles]
    internal void OnFriendList(GS2GC_041_001_RetFriendList msg)
    {
        Fill(FriendList, msg.friendList);
        // Sorted before anyone is told, so the page draws the friends in their final order.
        FriendList.Sort(FriendInfo.sortByOfflineTime);
        Tell(WinMsgType.ON_GET_FRIEND_LIST);
        // Last, because the page's callback may ask the server to clear the new marks, which
        // should be drawn first.
        RunOnce(ref _onFriendList);
    }

    [Handles]
    internal void OnAppList(GS2GC_041_002_RetFriendAppList msg)
    {
        // Not sorted, so applications keep the order in which the server sent them.
        Fill(FriendApplyLsit, msg.friendApps);
        Tell(WinMsgType.ON_GET_FRIEND_APPLY_LIST);
        RunOnce(ref _onAppList);
    }

    /// <summary>
    /// The new friend is not added here but in OnAddNewFriend.
    /// </summary>
    [Handles(Then = WinMsgType.ON_UPDATE_FRIEND_APPLY)]
    internal static void OnAccepted(GS2GC_041_003_RetAcceptFriendApp msg) => Tip("#1_friend_add_success");
    [Handles(Then = WinMsgType.ON_FRIEND_APPLY_SUCCESS)]
    internal static void OnApplied(GS2GC_041_005_RetApplyForAdd msg) => Tip("#1_friend_apply_success");
    /// <summary>
    /// The body is empty because the removal comes as a notice of its own; what counts is the
    /// message sent after it.
    /// </summary>
    [Handles(Then = WinMsgType.ON_UPDATE_FRIEND_APPLY)] internal static void OnRejected(GS2GC_041_006_RetRejectFriendApp msg) { }
    [Handles(Then = WinMsgType.ON_UPDATE_FRIEND_APPLY)] internal static void OnRejectedAll(GS2GC_041_007_RetRejectAllFriendApp msg) { }
    [Handles(Then = WinMsgType.ON_UPDATE_FRIEND_LIST)] internal static void OnDeleted(GS2GC_041_008_RetDeleteFriend msg) { }

    /// <summary>
    /// The marks are cleared once the server has confirmed, not when the request goes out.
    /// </summary>
    [Handles(Then = WinMsgType.ON_UPDATE_FRIEND_RED, OwnErrors = true)]
    internal void OnFriendsSeen(GS2GC_041_009_RetClearFriendNew msg) => FriendList.ForEach(static one => one.isNew = false);

    [Handles(Then = WinMsgType.ON_UPDATE_FRIEND_APP_RED, OwnErrors = true)]
    internal void OnAppsSeen(GS2GC_041_010_RetClearAppNew msg) => FriendApplyLsit.ForEach(static one => one.isNew = false);

    [Handles]
    internal void OnAddNewFriend(GS2GC_041_030_OnAddNewFriend msg)
    {
        // Put at the end, whatever their power; the order is made anew with the next full list.
        FriendList.Add(new(msg.info));
        Tell(WinMsgType.ON_UPDATE_FRIEND_LIST, WinMsgType.ON_UPDATE_FRIEND_RED, WinMsgType.CUSTOM_RELOAD);
    }

    [Handles]
    internal void OnAddNewApp(GS2GC_041_031_OnAddNewApp msg)
    {
        // Two messages, one for the rows on the request page and one for the red marks.
        FriendApplyLsit.Add(new(msg.info));
        Tell(WinMsgType.ON_UPDATE_FRIEND_APPLY, WinMsgType.ON_UPDATE_FRIEND_APP_RED);
    }

    [Handles]
    internal void OnRemoveOneFriend(GS2GC_041_033_OnRemoveOneFriend msg)
    {
        // Removed by cid and not by object, as the notice carries just the number. An unknown cid
        // changes nothing.
        FriendList.RemoveAll(one => one.cid == msg.cid);
        Chat.deletePrivateChatMsg(msg.cid);
        // Sent by itself and not through Tell, since this message carries the cid.
        WinMsg.SendMsg(WinMsgType.ON_FRIEND_DEL, msg.cid);
    }

    /// <summary>
    /// Sends the message for the red marks alone; the request page notices the missing row by
    /// comparing counts.
    /// </summary>
    [Handles(Then = WinMsgType.ON_UPDATE_FRIEND_APP_RED)]
    internal void OnRemoveOneApp(GS2GC_041_034_OnRemoveOneApp msg) => FriendApplyLsit.RemoveAll(one => one.cid == msg.cid);

    [Handles(Then = WinMsgType.ON_UPDATE_FRIEND_APP_RED)]
    internal void OnRemoveAllApp(GS2GC_041_035_OnRemoveAllApp msg) => FriendApplyLsit.Clear();

    /// <summary>
    /// The object is kept and given the new record, so its place in the list does not change.
    /// Somebody who is not a friend is ignored.
    /// </summary>
    [Handles]
    internal void OnFriendInfoChanged(GS2GC_041_038_OnFriendInfoChanged msg) =>
        FriendList.Find(one => one.cid == msg.info.cid)?.setData(msg.info);

    internal static void Tip(string key) => GUIAddSceneGainTips.instance.showTip(Text(key));

    internal static void Fill(List<FriendInfo> list, List<Common_FriendBaseInfo> records)
    {
        // Empties and refills the same list, because others hold a reference to it and the
        // blacklist's property cannot be set.
        list.Clear();
        list.AddRange(records.Select(static one => new FriendInfo(one)));
    }

    static void Tell(params WinMsgType[] messages) => Array.ForEach(messages, static one => WinMsg.SendMsg(one));

    static void RunOnce(ref Action? stored)
    {
        var callback = stored;
        // Cleared before the call, so a callback that stores another is not wiped, and a second
        // reply does not run the first again.
        stored = null;
        callback?.Invoke();
    }
}
