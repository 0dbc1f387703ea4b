/*
 * Applies the server's activity messages to the component's records and then tells the windows
 * through WinMsg. onRetActivityList rebuilds the whole list; the other handlers look up one record
 * by its activity id and change just that. Base data has to go in before player data, because
 * updateInfo makes a record's goods and achievements anew, without progress, and updatePlayerInfo
 * then fills them. For an unknown activity nothing is changed, though several handlers still send
 * their window message.
 */
namespace Client.Features.Activities;

partial class CommonActivityComponent
{
    [Handles]
    public void onRetActivityList(GS2GC_039_001_RetCommonActivityList msg)
    {
        // Emptying first drops activities that the reply no longer names; otherwise
        // onUpdateActivityInfo would find the old records and update them in place.
        clear();
        // These go before the player's part, which is dropped for an id that has no record yet.
        msg.activityList.ForEach(onUpdateActivityInfo);
        msg.playerActivityInfoList.ForEach(onUpdatePlayerActivityInfo);
        _expiring = msg.itemList;
        RefreshBadges();
        onListReplaced?.Invoke();
    }

    public void onUpdateActivityInfo(Common_CommActivityInfo told)
    {
        // An id told twice in one list updates its first record, so there is one record for each
        // id.
        if (getActivityInfo(told.activityId) is not { } known)
        {
            // A new record is added without ON_UPDATE_COMMON_ACTIVITY; onAddActivity and
            // onRetActivityList have their own ways of telling.
            Add(told);
            return;
        }
        // This replaces the achievement and goods objects, so anyone who kept one of them must
        // fetch it again.
        known.updateInfo(told);
        WinMsg.SendMsg(WinMsgType.ON_UPDATE_COMMON_ACTIVITY, known);
    }

    public void onUpdatePlayerActivityInfo(Common_PlayerCommonActivityInfo told)
    {
        // Without a record there are no achievements or goods to take the progress, so the message
        // is dropped and no window hears of it.
        if (getActivityInfo(told.activityId) is not { } known)
            return;
        known.updatePlayerInfo(told);
        WinMsg.SendMsg(WinMsgType.ON_UPDATE_COMMON_ACTIVITY, known);
    }

    /// <summary>
    /// Keeps nothing of the reply: bought counts change in onCommonShopBuyRecordChg and
    /// updatePlayerInfo.
    /// </summary>
    [Handles(Then = WinMsgType.ON_ACTIVITY_BUY_SHOP)]
    internal static void retBuyCommonShopItem(GS2GC_039_004_RetBuyActivityCommonShopItem msg) { }

    [Handles]
    public void onAddActivity(GS2GC_039_050_OnAddNewCommonActivity msg)
    {
        // If the activity is known already, its base data stays as it is and only the player's
        // part below is applied. Listeners of ON_ADD_COMMON_ACTIVITY run before that part, so they
        // see a record without progress; ON_UPDATE_COMMON_ACTIVITY follows.
        if (getActivityInfo(msg.activityInfo.activityId) == null && Add(msg.activityInfo) is { } added)
            WinMsg.SendMsg(WinMsgType.ON_ADD_COMMON_ACTIVITY, added);
        onUpdatePlayerActivityInfo(msg.playerActivityInfo);
    }

    [Handles]
    public void onAddPlayerActivityInfo(GS2GC_039_061_OnAddNewPlayerActivityInfo msg) => onUpdatePlayerActivityInfo(msg.playerActivityInfo);

    [Handles]
    public void onUpdateAchieveCounter(GS2GC_039_051_OnActivityAchiveCounterUpdate msg) =>
        Change(msg.activityId, msg.counter.achieveId, achievement => achievement.updateCounterInfo(msg.counter));

    [Handles]
    public void onUpdateAchieveReward(GS2GC_039_057_OnAddTakenAchieveRecord msg) =>
        Change(msg.activityId, msg.record.achieveId, achievement => achievement.updateRewardInfo(msg.record));

    [Handles]
    public void onActivityStart(GS2GC_039_052_OnCommActivityStarted msg)
    {
        // Only the status is set; the times stay as updateInfo worked them out. The start message
        // goes out even for an unknown activity, so its listeners must cope with finding no
        // record.
        getActivityInfo(msg.activityId)?.ActivityStatus = EActivityStatus.START;
        onUpdatePlayerActivityInfo(msg.playerActivityInfo);
        WinMsg.SendMsg(WinMsgType.ON_COMMON_ACTIVITY_START, msg.activityId);
    }

    [Handles]
    public void onActivityEnd(GS2GC_039_053_OnCommActivityEnded msg)
    {
        // Unlike the start, the end of an unknown activity is not passed on to the windows.
        if (getActivityInfo(msg.activityId) is not { } known)
            return;
        known.ActivityStatus = EActivityStatus.END;
        WinMsg.SendMsg(WinMsgType.ON_COMMON_ACTIVITY_END, msg.activityId);
    }

    [Handles]
    public void onActivityClose(GS2GC_039_054_OnCommActivityClosed msg)
    {
        if (getActivityInfo(msg.activityId) is not { } known)
            return;
        known.ActivityStatus = EActivityStatus.CLOSE;
        // The record goes before the message is sent, so a listener that looks it up gets null,
        // and CLOSE as its status.
        if (msg.isRemoved)
            removeActivityInfo(msg.activityId);
        else
        {
            onUpdateActivityInfo(msg.activityInfo);
            onUpdatePlayerActivityInfo(msg.playerActivityInfo);
        }
        WinMsg.SendMsg(WinMsgType.ON_COMMON_ACTIVITY_CLOSE, msg.activityId);
    }

    [Handles]
    public void onActivityScoreChg(GS2GC_039_055_OnCommActivityScoreChged msg)
    {
        // Must be read before the next line overwrites it. A rise from 120 to 150 sends 150 and
        // then 120; an unknown activity has 0 as its old score.
        var old = getActivitySocre(msg.activityId);
        getActivityInfo(msg.activityId)?.CurActivityScore = msg.curScore;
        WinMsg.SendMsg(WinMsgType.ON_ACTIVITY_SCORE_UPDATE, msg.curScore, old);
    }

    /// <summary>
    /// No window message goes with this one, so a window sees the new maximum when it next reads
    /// it.
    /// </summary>
    [Handles] public void onActivityMaxScoreChg(GS2GC_039_060_OnCommActivityMaxScoreChged msg) =>
        getActivityInfo(msg.activityId)?.MaxActivityScore = msg.maxScore;

    [Handles(Then = WinMsgType.ON_UPDATE_COMMON_ACTIVITY_SHOP)]
    public void onShopBuyRecordChg(GS2GC_039_058_OnActivityShopBuyRecordChged msg) =>
        getActivityInfo(msg.activityId)?.updateItemBuyCount(msg.record);

    /// <summary>
    /// Counts go back to zero, except for goods whose row says is_not_reset_count, and the
    /// countdown starts again with the time from the message.
    /// </summary>
    [Handles(Then = WinMsgType.ON_UPDATE_COMMON_ACTIVITY_SHOP)]
    public void onClearBuyRecordChg(GS2GC_039_059_OnActivityShopBuyRecordCleared msg)
    {
        var known = getActivityInfo(msg.activityId);
        known?.clearItemBuyCount();
        known?.time2ClearShopRecord.Start(msg.time2ClearBuyRecord);
    }

    /// <summary>
    /// Sends both ids, so that a listener can tell which goods changed.
    /// </summary>
    [Handles]
    public void onCommonShopBuyRecordChg(GS2GC_039_062_OnActivityCommonShopBuyRecordChged msg)
    {
        getActivityInfo(msg.activityId)?.updateCommonItemBuyCount(msg.record);
        WinMsg.SendMsg(WinMsgType.ON_UPDATE_COMMON_ACTIVITY_COMMON_SHOP, msg.activityId, msg.record.shopItemId);
    }

    [Handles]
    public void onClearCommonShopBuyRecordChg(GS2GC_039_063_OnActivityCommonShopBuyRecordCleared msg)
    {
        var known = getActivityInfo(msg.activityId);
        known?.clearCommonItemBuyCount();
        known?.time2ClearCommShopRecord.Start(msg.time2ClearBuyRecord);
        WinMsg.SendMsg(WinMsgType.ON_CLEAR_COMMON_ACTIVITY_SHOP_BUY_RECORD, msg.activityId);
    }

    /// <summary>
    /// Hiding only marks the record: it stays in the list, and look-ups still find it.
    /// </summary>
    [Handles]
    public void onActivityHideInfoChged(GS2GC_039_064_OnActivityHideInfoChged msg)
    {
        getActivityInfo(msg.activityId)?.IsHide = msg.isHide;
        WinMsg.SendMsg(WinMsgType.ON_COMMON_ACTIVITY_HIDE_STATE_CHG, msg.activityId, msg.isHide);
    }

    /// <returns>Null for one without a row.</returns>
    CommonActivityInfo? Add(Common_CommActivityInfo told)
    {
        // A record takes its id, name and icon from the table row, so an activity without a row
        // can't be kept.
        if (GRefdataCoreMgr.instance.activityMainRefCore.getRef(told.activityId) is not { } row)
            return null;
        // A new record has no times, status, goods or achievements until updateInfo has run, so it
        // is filled before anyone gets it.
        _activities.Add(new(row));
        _activities[^1].updateInfo(told);
        return _activities[^1];
    }

    /// <summary>
    /// Finds the achievement within its activity, applies the change and tells the windows its id.
    /// If either is unknown, neither the change nor the message happens.
    /// </summary>
    void Change(long activityId, long achieveId, Action<CommonActivityAchieveInfo> change)
    {
        if (getActivityInfo(activityId)?.getAchieveInfo(achieveId) is not { } achievement)
            return;
        change(achievement);
        WinMsg.SendMsg(WinMsgType.ON_COMMON_ACHIEVE_UPDATE, achieveId);
    }
}
