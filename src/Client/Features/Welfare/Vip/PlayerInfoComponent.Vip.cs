/*
 * Builds the level-up notice for two ways in: AnnounceVipLevel hands it to ZRUINoticeMgr at once,
 * VipNotice returns it to its caller.
 */
using Client.Features.Welfare;

namespace Client.Player
{
    partial class PlayerInfoComponent
    {
        static partial void AnnounceVipLevel(long old, long now) =>
            ZRUINoticeMgr.instance.addDealer(NoticeDealer_VipLevelUp.Of(old, now));
    }
}

namespace Client.UI
{
    partial class GainShows
    {
        /// <summary>
        /// An equal or lower level gives null.
        /// </summary>
        private static partial _AZRUINoticeDealer? VipNotice(long oldLevel) =>
            Vip.Level > oldLevel ? NoticeDealer_VipLevelUp.Of(oldLevel, Vip.Level) : null;
    }
}
