/*
 * Holds the player's friends and pending applications, answers lookups on them, and sends the
 * requests that concern them. Conversations and unread marks aren't stored here: they are read
 * from PlayerChatComponent on each call, and a friend's present data is joined in by cid. Init
 * asks for both lists and reports itself done without waiting for the answers, so a reader may
 * still meet empty lists.
 */
using Client.Features.Chat;

namespace Client.Features.Social;

/// <summary>A conversation by its newest message, whose time is in seconds since 1970.</summary>
public sealed record FriendPrivateChatInfo(ChatMsgPlayerInfo info, string content, int msgTime);

/// <summary>Friends and those who ask to be. No request changes a list; the server's pushes do.</summary>
[PlayerComponent(EPlayerCompType.FRIEND, "friendComp")]
public sealed partial class PlayerFriendComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// One slot for each list, overwritten by each request: of two calls made before an answer,
    /// only the later callback is still held.
    /// </summary>
    Action? _onFriendList, _onAppList;

    public List<FriendInfo> FriendList { get; } = [];
    public List<FriendInfo> FriendApplyLsit { get; } = [];

    /// <summary>
    /// Computed on each read; the chat is counted only when neither list has a new entry.
    /// </summary>
    public override bool hasDiplomacyRed => getIsNewFriend() || getIsNewFriendApp() || getPrivateChatUnreadCount() > 0;

    static PlayerChatComponent Chat => PlayerChatComponent.instance;

    public override long getValue(EPlayerValueType type) => type == EPlayerValueType.FRIEND_COUNT ? FriendList.Count : 0;

    public bool isFriend(long cid) => isFriendIdx(cid) >= 0;
    /// <summary>
    /// A linear search that gives -1 for a stranger, which isFriend relies on. The index holds only
    /// until the list changes.
    /// </summary>
    public int isFriendIdx(long cid) => FriendList.FindIndex(one => one.cid == cid);
    public int getFriendRequestListCount() => FriendApplyLsit.Count;
    public bool getIsNewFriend() => FriendList.Exists(static one => one.isNew);
    public bool getIsNewFriendApp() => FriendApplyLsit.Exists(static one => one.isNew);
    /// <summary>
    /// Counts partners, not messages: one partner with five unread lines adds 1.
    /// </summary>
    public int getPrivateChatUnreadCount() => Chat.getMsgPlayerInfoList().Count(static one => one.unread);

    /// <summary>Friends look as they do now, not as when they wrote.</summary>
    public List<FriendPrivateChatInfo> getPrivateChatList() =>
    [
        .. from partner in Chat.getMsgPlayerInfoList()
           let line = Chat.getPrivateChatNewestMsg(partner)
           where line != null
           let now = FriendList.Find(one => one.cid == partner.cid)?.ToPartner(partner.unread)
           select new FriendPrivateChatInfo(now ?? partner, line.content?.Wording ?? "", line.msgTime)
    ];

    /// <summary>Runs the action at each change of the conversations, as long as the scope lives.</summary>
    public void WatchChats(Scope during, Action action)
    {
        // Kept in a local so that the action is taken off the same component it was added to,
        // whatever the property returns later.
        var chats = Chat;
        chats.onPrivateChatTargetListUpdate += action;
        during.Token.Register(() => chats.onPrivateChatTargetListUpdate -= action);
    }

    public void reqFriendList(Action? callback = null)
    {
        // Stored before the request goes out, so that the answer finds it.
        _onFriendList = callback;
        Send(new GC2GS_041_001_ReqFriendList());
    }

    public void reqFriendAppList(Action? callback = null)
    {
        _onAppList = callback;
        Send(new GC2GS_041_002_ReqFriendAppList());
    }

    public void reqApplyForAdd(long cid)
    {
        // For a blacklisted cid the sending is left to the question, which gets Apply as its
        // action; otherwise the request goes out at once.
        if (PlayerBlackListComponent.instance.isExistBlacklist(cid))
            Alert.Ask("#1_friend_add_blacklist_tips", Apply);
        else
            Apply();

        void Apply() => Send(new GC2GS_041_005_ReqApplyForAdd(cid));
    }

    public void reqAcceptFriendApp(long cid) => Send(new GC2GS_041_003_ReqAcceptFriendApp(cid));
    public void reqRejectFriendApp(long cid) => Send(new GC2GS_041_006_ReqRejectFriendApp(cid));
    public void reqRejectAllFriendApp() => Send(new GC2GS_041_007_ReqRejectAllFriendApp());
    public void reqDeleteFriend(long cid) => Send(new GC2GS_041_008_ReqDeleteFriend(cid));
    public void reqClearFriendNew() => Send(new GC2GS_041_009_ReqClearFriendNew());
    public void reqClearAppNew() => Send(new GC2GS_041_010_ReqClearAppNew());

    protected override void _dealInit()
    {
        reqFriendList();
        reqFriendAppList();
        setInitDone();
    }
}
