using Client.Features.Chat;

namespace Client.Features.Heroes;

partial class GGUIWndHeroUnlockDetail
{
    partial void ShareToChat(long heroId, ref bool isSent) =>
        isSent = ChatShare.Own(EChatShareType.HERO).Find(share => share.id == heroId) is { } hero && PlayerChatComponent.instance.reqSendShareMsg(EChatSessionType.US_SINGLE, hero);
}
