/*
 * Gives the social feature its view of the private conversations and lets it open one. The list
 * joins each partner with the newest stored line, and both Open methods queue a private chat node.
 */
using Client.Features.Social;

namespace Client.Features.Chat;

partial class PlayerChatComponent : IPrivateChats
{
    /// <summary>
    /// Partners without a stored line are left out. A text line gives its full content, others the
    /// short form of the mini view, or an empty text.
    /// </summary>
    IEnumerable<FriendPrivateChatInfo> IPrivateChats.Conversations =>
        from partner in getMsgPlayerInfoList()
        let line = getPrivateChatNewestMsg(partner)
        where line != null
        let text = (line.content as TextChatContent)?.content ?? line.content?.getMiniViewContent() ?? ""
        select new FriendPrivateChatInfo(partner.cid, partner.name, partner.iconId, partner.iconBgId, partner.vipLevel, partner.unread, text, line.msgTime, line.isMyMsg);

    void IPrivateChats.Open(FriendInfo one) => ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodePrivateChat(new(new Common_ChatUserInfo(
        one.cid, one.name, one.icon, one.iconBkg, one.vipLevel, ZRPlayer.instance.playerInfo.ServerId, false, one.level, one.gearId, one.gearLevel))));

    /// <summary>
    /// Does nothing when the cid is not among the stored partners.
    /// </summary>
    void IPrivateChats.Open(long partnerCid)
    {
        if (getMsgPlayerInfoList().FirstOrDefault(one => one.cid == partnerCid) is { } partner)
            ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodePrivateChat(partner));
    }
}
