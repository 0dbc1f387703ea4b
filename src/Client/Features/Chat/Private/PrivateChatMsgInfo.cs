/*
 * Ties a shown line to the record that is saved for it and keeps the people in both up to date.
 * Whether the player wrote the line decides which side of the record is the partner.
 */
namespace Client.Features.Chat;

/// <summary>A line of a conversation, with the record by which it is stored.</summary>
public sealed class PrivateChatMsgInfo : ChatMsgInfo
{
    public PrivateChatMsgInfo(Common_PlayerChatMsgInfo msg)
        : base(EChatChannelType.PRIVATE, EMsgFlag.NORMAL, (EMsgType)msg.msgType, msg.createdAt, msg.sender, msg.content, msg.gameContent)
    {
        // The same object is kept and later altered by Put, so saving writes the current names and
        // faces.
        Record = msg;
        targetPlayerInfo = new(isMyMsg ? msg.receiver : msg.sender);
    }

    /// <summary>The partner, whoever wrote it.</summary>
    public ChatMsgPlayerInfo targetPlayerInfo { get; }

    internal Common_PlayerChatMsgInfo Record { get; }

    public void updateTargetPlayerInfo(ChatMsgPlayerInfo partner)
    {
        targetPlayerInfo.updateInfo(partner.toChatUserInfo());
        Put(partner, isSender: !isMyMsg);
    }

    internal void UpdateSelf(ChatMsgPlayerInfo self) => Put(self, isSender: isMyMsg);

    /// <summary>
    /// In a received line the partner is the sender and the player the receiver; in the player's
    /// own line it is the other way round. The sender is also what the line shows, so that side is
    /// passed on to updateSender.
    /// </summary>
    void Put(ChatMsgPlayerInfo one, bool isSender)
    {
        if (isSender)
        {
            Record.sender = one.toChatUserInfo();
            updateSender(Record.sender);
        }
        else
            Record.receiver = one.toChatUserInfo();
    }
}
