/*
 * Joins an activity's table row with what the server tells of it and what the player has done.
 * updateInfo works out times and status and builds achievements and goods from the tables;
 * updatePlayerInfo then lays scores, counters and bought counts over them. So each updateInfo
 * needs player data after it, or progress reads as none. Between those two, the smaller methods
 * change or clear single counts.
 */
namespace Client.Features.Activities;

/// <summary>An activity of any kind, with what the player has done in it. Its status changes only when the server says so.</summary>
public sealed class CommonActivityInfo(ActivityMainRefObj row) : IActivityInfo
{
    /// <summary>
    /// updateInfo replaces the list and its objects, so an achievement that was kept from before
    /// gets no more updates.
    /// </summary>
    List<CommonActivityAchieveInfo> _achievements = [];

    public long ActivityId => row.id;
    public ActivityMainRefObj ActivityMainRef => row;
    public string name => Text(row.name);
    public GTextureIndex bgIcon => row.tex_icon_bg;

    public EActivityStatus ActivityStatus { get; internal set; }
    public bool IsHide { get; internal set; }
    public long CurActivityScore { get; internal set; }

    /// <summary>All that was gained; spending leaves it alone.</summary>
    public long MaxActivityScore { get; internal set; }

    /// <summary>Like the next two, in whole seconds of <see cref="Time.Real"/>.</summary>
    public long timeToStart { get; private set; }
    public long timeToEnd { get; private set; }
    public long timeToClose { get; private set; }

    /// <summary>
    /// The same three moments as dates, for showing; the status is worked out from the seconds
    /// above.
    /// </summary>
    public DateTime DtStartTime { get; private set; }
    public DateTime DtEndTime { get; private set; }
    public DateTime DtCloseTime { get; private set; }

    /// <summary>
    /// These four live as long as the record and are started again in place, never replaced.
    /// </summary>
    public Deadline UntilEnd { get; } = new();
    public Deadline UntilClose { get; } = new();
    public Deadline time2ClearShopRecord { get; } = new();
    public Deadline time2ClearCommShopRecord { get; } = new();

    public List<Common_ItemInfo> MayGainItemList { get; private set; } = [];
    public List<Common_ItemInfo> MayGainRareItemList { get; private set; } = [];

    /// <summary>In the order of their table, as all of these lists.</summary>
    public List<CommonActivityShopItemInfo> ShopItems { get; private set; } = [];

    /// <summary>The same by their groups, which stay the same after a purchase.</summary>
    public List<IGrouping<long, CommonActivityShopItemInfo>> ShopGroups { get; private set; } = [];

    public List<CommonActivityCommonShopItemInfo> CommonShopItems { get; private set; } = [];

    /// <summary>
    /// The is_server flag of the row splits the achievements into two sets, and callers that want
    /// both must ask twice.
    /// </summary>
    public IEnumerable<CommonActivityAchieveInfo> Achievements(bool isServer) =>
        _achievements.Where(one => one.AchievementRef.is_server == isServer);
    public bool HasReward(bool isServer) => Achievements(isServer).Any(static one => one.IsReady);
    public CommonActivityAchieveInfo? getAchieveInfo(long achieveId) => _achievements.Find(one => one.AchievementId == achieveId);
    public CommonActivityCommonShopItemInfo? getCommonShopItem(long itemId) => CommonShopItems.Find(one => one.Id == itemId);

    /// <summary>Makes all its parts anew, without what the player has done.</summary>
    public void updateInfo(Common_CommActivityInfo told)
    {
        // The server sends the time left, not the moment, so each value is turned into a point on
        // the client's clock when the message is handled.
        timeToStart = SecondOf(told.timeToStartMs);
        timeToEnd = SecondOf(told.timeToEndMs);
        timeToClose = SecondOf(told.timeToCloseMs);
        DtStartTime = TimeUtil.FromIntervalMilliseconds(told.timeToStartMs);
        DtEndTime = TimeUtil.FromIntervalMilliseconds(told.timeToEndMs);
        DtCloseTime = TimeUtil.FromIntervalMilliseconds(told.timeToCloseMs);
        UntilEnd.Start(told.timeToEndMs);
        UntilClose.Start(told.timeToCloseMs);
        MayGainItemList = told.mayGainItemList;
        MayGainRareItemList = told.mayGainRareItemList;
        IsHide = told.isHide;
        // The first moment still ahead decides, which relies on start, end and close coming in
        // that order. With the clock at 1000.4 and -5000, 60000 and 120000 ms told, the seconds
        // are 996, 1061 and 1121; now is 1000, so the start has passed, the end has not, and the
        // status is START.
        var now = (long)Time.Real;
        ActivityStatus =
            timeToStart > now ? EActivityStatus.UN_START
            : timeToEnd > now ? EActivityStatus.START
            : timeToClose > now ? EActivityStatus.END
            : EActivityStatus.CLOSE;

        // The tables are read on each call, so patched rows take effect with the next list. The
        // parts are new objects, whose bought counts begin at 0.
        var tables = GRefdataCoreMgr.instance;
        _achievements = tables.activityAchievementRefCore.refList
            .FindAll(one => one.activity_id == row.id)
            .ConvertAll(static one => new CommonActivityAchieveInfo(one));
        ShopItems = tables.activityShopRefCore.refList
            .FindAll(one => one.activity_id == row.id)
            .ConvertAll(static one => new CommonActivityShopItemInfo(one));
        // Groups come in the order in which their ids first appear: goods of groups 2, 1, 2 give
        // group 2 with the first and third, then group 1. They hold the same objects as ShopItems,
        // so a changed count shows in both.
        ShopGroups = [.. ShopItems.GroupBy(static goods => goods.ActivityShopRef.activity_shop_group_id)];
        CommonShopItems = tables.activityShopCommonRefCore.refList
            .FindAll(one => one.activity_id == row.id)
            .ConvertAll(static one => new CommonActivityCommonShopItemInfo(one));

        // Rounds up, so that the second is never before the real moment: at 1000.2 with 1500 ms
        // left, 1001.7 becomes 1002. Dividing by 1000.0 keeps the fraction, and a negative time
        // left gives a second in the past.
        static long SecondOf(long leftMs) => (long)Math.Ceiling(Time.Real + leftMs / 1000.0);
    }

    /// <summary>What it doesn't mention stays as it is.</summary>
    public void updatePlayerInfo(Common_PlayerCommonActivityInfo told)
    {
        // Guards against data of another activity, which would overwrite the scores here.
        if (told.activityId != ActivityId)
            return;
        // Scores and the two deadlines below are overwritten each time; only achievements and
        // goods missing from the lists keep their state.
        CurActivityScore = told.curScore;
        MaxActivityScore = told.maxScore;
        // Entries whose achievement or goods are not in the tables are skipped, here and in the
        // next three lines.
        told.achiveCounters.ForEach(counter => getAchieveInfo(counter.achieveId)?.updateCounterInfo(counter));
        told.achiveTakenRecords.ForEach(taken => getAchieveInfo(taken.achieveId)?.updateRewardInfo(taken));
        told.shopBuyRecords.ForEach(updateItemBuyCount);
        told.commonShopBuyRecords.ForEach(updateCommonItemBuyCount);
        time2ClearShopRecord.Start(told.time2ClearShopRecordMs);
        time2ClearCommShopRecord.Start(told.time2ClearCommShopRecordMs);
    }

    /// <summary>
    /// buyNum replaces the count and is not added to it, so applying the same record twice does no
    /// harm.
    /// </summary>
    public void updateItemBuyCount(Common_ActivityBuyRecord record) =>
        ShopItems.Find(one => one.ActivityShopRef.id == record.shopItemId)?.updateCurBuyNum(record.buyNum);
    public void updateCommonItemBuyCount(Common_ActivityBuyRecord record) =>
        getCommonShopItem(record.shopItemId)?.updateCurBuyNum(record.buyNum);

    /// <summary>
    /// Goods marked is_not_reset_count have a limit that outlasts the clearing, so they keep their
    /// count.
    /// </summary>
    public void clearItemBuyCount() =>
        ShopItems.FindAll(static one => !one.ActivityShopRef.is_not_reset_count).ForEach(static one => one.updateCurBuyNum(0));

    public void clearCommonItemBuyCount() =>
        CommonShopItems.FindAll(static one => !one.ActivityCommonShopRefObj.is_not_reset_count)
            .ForEach(static one => one.updateCurBuyNum(0));
}
