namespace Client.Features.Social;

/// <summary>A conversation by its newest message.</summary>
/// <param name="msgTime">In seconds, UTC.</param>
public sealed record FriendPrivateChatInfo(long cid, string name, long iconId, long iconBgId, int vipLevel, bool unread, string content, int msgTime, bool isMyMsg);

/// <summary>What the friends' windows need of the chat, which sets <see cref="PlayerFriendComponent.Chats"/>.</summary>
public interface IPrivateChats
{
    event Action? onPrivateChatTargetListUpdate;

    /// <summary>Those that have a message, the newest first.</summary>
    IEnumerable<FriendPrivateChatInfo> Conversations { get; }

    void Open(FriendInfo friend);
    void Open(long partnerCid);
    void deletePrivateChatMsg(long cid);
    void setPrivateListUnreadAll(bool newValue);
}
