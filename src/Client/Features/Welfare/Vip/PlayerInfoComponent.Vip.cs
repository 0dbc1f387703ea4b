using Client.Features.Welfare;

namespace Client.Player;

partial class PlayerInfoComponent
{
    static partial void AnnounceVipLevel(long old, long now) => ZRUINoticeMgr.instance.addDealer(new NoticeDealer_VipLevelUp(old, now));
}
