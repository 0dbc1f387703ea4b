/*
 * Holds the player's achievements, talks to the server about them and counts what can be claimed
 * for the badge. At init the records are made from the table and the list is requested; the answer
 * and later changes are written into those records by id. Other messages only have the steps
 * judged again. Windows learn of it all through onAchieveChanged, and tips are held back for what
 * was reached before the player entered the game.
 */
namespace Client.Features.Quests;

/// <summary>The player's achievements, one for each row that is in use.</summary>
[PlayerComponent(EPlayerCompType.ACHIEVE, "achieveComp", EPlayerCompType.RECORD, EPlayerCompType.FUNC_UNLOCK)]
public sealed partial class PlayerAchieveComponent : _AZRBasicPlayerComponent
{
    List<AchieveInfo> _achievements = [];
    bool _isRefreshing;

    /// <summary>Told whenever a step is judged, changed or not, so that its progress can be shown.</summary>
    public Action<AchieveInfo>? onAchieveChanged { get; set; }

    public IReadOnlyList<AchieveInfo> Achievements => _achievements;

    /// <summary>Null once all have been taken.</summary>
    public static PlayerFeatsRewardRefObj? NextFeatReward =>
        GRefdataCoreMgr.instance.playerFeatsRewardRefCore.getRef(PlayerInfoComponent.instance.getCurFeatStepReward());

    /// <summary>
    /// Two claimable achievements and a next reward at 100 feats with 120 in hand give 3. When no
    /// reward is left the comparison with null is false and adds nothing.
    /// </summary>
    [Badge(10046, WinMsgType.ON_LAST_DRAW_FEAT_STEP_CHANGE)]
    int Due => _achievements.Count(static one => one.isCanDone()) + (NextFeatReward?.feats <= ZRPlayer.instance.feats ? 1 : 0);

    public AchieveInfo? getAchimentInfo(long achieveId) => _achievements.Find(one => one.Id == achieveId);

    public AchieveInfo? getAchimentInfo(Predicate<AchieveInfo> match) => _achievements.Find(match);

    public void AddRangeAchieves(List<AchieveInfo>? resultList, Predicate<AchieveInfo>? match = null) =>
        resultList?.AddRange(match == null ? _achievements : _achievements.FindAll(match));

    public bool isAllDone() => _achievements.TrueForAll(static one => one.isAllDone);

    /// <summary>
    /// Null for another type of counter or an unknown id, which is not the same as a counter of 0.
    /// </summary>
    public override long? getCounter(ECounterValueType type, long id) =>
        type == ECounterValueType.ACHIEVE ? getAchimentInfo(id)?.Counter : null;

    /// <summary>
    /// Nothing is marked as claimed here; that happens when the server's change arrives in
    /// onAchieveChg.
    /// </summary>
    public void reqFetchReward(long achieveId, int stepId) => Send(new GC2GS_005_001_ReqAchieveDone(achieveId, stepId));

    [Handles]
    public void retAchieveList(GS2GC_002_004_RetAchieveList msg)
    {
        // Ids without a record, such as those of disabled rows, are passed over.
        msg.achieveList.ForEach(told => getAchimentInfo(told.achieveId)?.SetData(told, fireTip: false));
        setInitDone();
    }

    [Handles]
    public void onAchieveChg(GS2GC_005_050_OnAchieveChg msg)
    {
        if (getAchimentInfo(msg.achieveInfo.achieveId) is not { } achievement)
            return;
        achievement.SetData(msg.achieveInfo, fireTip: true);
        // SetData tells only of steps that it judges or changes. If all are claimed already it
        // tells nothing, and this call still has the new counter drawn.
        achievement.TellChanged();
        RefreshBadges();
    }

    /// <summary>After a refusal its line is drawn anew, and takes a click again.</summary>
    [Handles(OnError = true)]
    public void retAchieveDone(GS2GC_005_001_RetAchieveDone msg)
    {
        if (msg.errCode != 0)
            getAchimentInfo(msg.achieveId)?.TellChanged();
    }

    /// <summary>
    /// Replaces all records with fresh ones, whose steps start as unreached; an AchieveInfo kept
    /// from before is no longer updated.
    /// </summary>
    internal void MakeRecords() =>
        _achievements = [
            .. GRefdataCoreMgr.instance.achieveMap.refList.Where(static row => row.is_enable).Select(static row => new AchieveInfo(row)),
        ];

    protected override void _dealInit()
    {
        // The records must be there before the answer comes, as retAchieveList only fills those it
        // finds.
        MakeRecords();
        Send(new GC2GS_002_004_ReqAchieveList());
    }

    /// <summary>Judges the steps anew, once for all the changes of a frame.</summary>
    [Listen(WinMsgType.CUSTOM_RELOAD)]
    void _onQuestsStateRefresh()
    {
        if (_isRefreshing || !isInitSuc || !ZRGCommon.isFuncUnlock(EFunctionType.QUESTS))
            return;
        _isRefreshing = true;
        scope.Run(async () =>
        {
            await scope.NextFrame();
            // Cleared before the judging, so a message that arrives from here on gets a run of its
            // own in a later frame instead of being lost.
            _isRefreshing = false;
            // What the login brings has been reached before.
            _refreshQuestsState(fireTip: QXGame.instance.isRealEnterGame);
        });
    }

    [Listen(WinMsgType.ON_QUESTS_INIT)] void _onQuestsInit() => _refreshQuestsState(fireTip: false);

    void _refreshQuestsState(bool fireTip)
    {
        // FindAll gives a list of its own, so the listeners called while judging don't work on the
        // list being walked. Finished achievements are left out, as claimed steps can't change by
        // judging.
        _achievements.FindAll(static one => !one.isAllDone).ForEach(one => one.refreshQuestsState(fireTip));
        RefreshBadges();
    }
}
