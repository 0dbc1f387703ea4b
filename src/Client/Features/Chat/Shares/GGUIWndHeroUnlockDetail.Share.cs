/*
 * Sends a hero from its unlock window to the server-wide channel. isSent keeps the caller's value
 * when the cooldown or a lock stands in the way.
 */
using Client.Features.Chat;

namespace Client.Features.Heroes;

partial class GGUIWndHeroUnlockDetail
{
    partial void ShareToChat(long heroId, ref bool isSent)
    {
        var chat = PlayerChatComponent.instance;
        // The server would refuse it.
        if (chat.isSendShareMsgInCd(out _) || GGUIWndChatInputer.LockOf(EChatChannelType.SERVER) != null)
            return;
        isSent = PlayerHeroComponent.instance.getHeroInfo(heroId) is { } hero && chat.reqSendShareMsg(EChatSessionType.US_SINGLE, new HeroShare(hero));
    }
}
