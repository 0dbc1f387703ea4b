/*
 * Connects the player state, the activity readers and the gain shows with the activities, by
 * passing each call on to the component, a window or a notice.
 */
using Client.Features.Activities;

namespace Client.Player
{
    partial class ZRPlayer
    {
        /// <summary>
        /// False for an activity that the server hasn't told of.
        /// </summary>
        bool IPlayerState.IsActivityRunning(long id) => commonActivityComponent.isActivityRunning(id);
    }
}

namespace Client.UI
{
    partial class ActivityReaders
    {
        /// <summary>
        /// Null if there is no record.
        /// </summary>
        private static partial IActivityInfo? Find(long activityId) => CommonActivityComponent.instance.getActivityInfo(activityId);
        private static partial void OpenScoreReward(long rewardId) => new GQueueCommonActivityScoreReward(rewardId).Open();
        private static partial Window? Goods(GGUICustomMonoActivityGoodsItemWnd tile) => GGUICustomWndActivityGoodsItemWnd.Over(tile);
    }

    partial class GainShows
    {
        private static partial _AZRUINoticeDealer? ActivityNotice(List<Common_ItemInfo> items) => new NoticeDealer_ActivityGetItem(items);
    }
}
