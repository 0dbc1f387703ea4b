/*
 * Opens a private chat by queueing a window node for the given player.
 */
using Client.Features.Chat;

namespace Client.Features.Profile;

partial class Relations
{
    static partial void OpenPrivateChat(PlayerSimpleInfo player) => ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodePrivateChat(new ChatMsgPlayerInfo(player)));
}
