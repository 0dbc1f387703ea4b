/*
 * Joins a tribe's fixed table row with what the server says of the player's hold on it. The
 * constructor makes the buildings from the row; updateInfo copies level, experience, governor,
 * consort liking and levy speeds from a message, and setHasGot marks the tribe as owned and opens
 * its area. updateInfo leaves hasGot alone, so whoever takes in a message for a newly owned tribe
 * must call both. The two unlock flags stay raised until setUnlockWndShowed and
 * setUnlockAnimPlayed lower them.
 */
using Client.Features.Consorts;
using Client.Features.Heroes;

namespace Client.Features.Tribes;

public enum EGGUIWndTribeItemState
{
    /// <summary>
    /// The last four must keep this order, because getTribeState reaches them by adding 1 for the
    /// hero and 2 for the consort to the first of them.
    /// </summary>
    NONE, NOT_GET, AREA_ALL_TRIBE_UNLOCK, LOCK_NOT_HERO_NOT_CONSORT, UNLOCK_GET_HERO_NOT_CONSORT,
    UNLOCK_GET_CONSORT_NOT_HERO, UNLOCK_GET_HERO_GET_CONSORT,
}

/// <summary>What one push has changed of a tribe.</summary>
public sealed record TribeChangeInfo(TribeInfo tribeInfo, long oriLevel, long oriExp)
{
    /// <summary>
    /// Read when the record is made, so it keeps this push's value although tribeInfo goes on
    /// changing.
    /// </summary>
    public long curLevel { get; } = tribeInfo.level;
    public long curExp { get; } = tribeInfo.tribeExp;
}

public sealed class TribeInfo : _IGGUIWndHeadSelectGridItemShowable
{
    readonly List<TribeBuildingInfo> _buildings = [];

    public TribeInfo(TribeRefObj row)
    {
        tribeRef = row;
        // The index is the place in the row, even when a building without a table row is skipped:
        // for three ids with the second unknown, the indexes are 0 and 2.
        foreach (var (index, building) in row.building_list.Index())
            if (Tables.tribeBuildingRefCore.getRef(building) is { } known)
                _buildings.Add(new(known, index, this));
    }

    public TribeRefObj tribeRef { get; }
    public long id => tribeRef.id;
    public bool hasGot { get; private set; }

    /// <summary>Won in the campaign, and nothing but its plots until the hero who did it rebuilds it.</summary>
    public bool awaitsRebuilding => tribeRef.is_chapter_building && ClientData_PlayerTribeFirstGetShow.instance.isNeedShowTribeRebuild(id);
    public int level { get; private set; }
    public long tribeExp { get; private set; }
    public long dispatchHeroId { get; private set; }
    public long consortLiking { get; private set; }

    /// <summary>0 unless it is set here: no message carries it.</summary>
    public long heroAfinity { get; private set; }
    public TribeAreaInfo? areaInfo { get; private set; }

    /// <summary>Only its speeds mean anything.</summary>
    public TribeLevyInfo levyInfo { get; } = new();
    public IReadOnlyList<TribeBuildingInfo> buildings => _buildings;
    public bool needPlayUnlockWndShow { get; private set; }
    public bool needPlayUnlockAnim { get; private set; }

    public string tribeName => Text(tribeRef.tribe_name);
    public string desc => Text(tribeRef.desc);
    public long totalLevySpeed => levyInfo.PerMinute.Total;
    public TribeLevelRefObj? tribeLevelRef => Tables.tribeLevelRefCore.getRef(level);
    /// <summary>
    /// Null at the top level, where the table has no further row.
    /// </summary>
    public TribeLevelRefObj? nextTribeLevelRef => Tables.tribeLevelRefCore.getRef(level + 1);
    public HeroRefObj? tribeHeroRef => Tables.heroRefCore.getRef(tribeRef.hero_id);
    public HeroRefObj? tribeDispatchHeroRef => Tables.heroRefCore.getRef(dispatchHeroId);
    public ConsortRefObj? tribeConsortRef => Tables.consortRefCore.getRef(tribeRef.consort_id);
    public GSpriteIndex? tribeDispatchHeroHeadIcon => tribeDispatchHeroRef?.spt_icon_small;
    public GSpriteIndex? tribeConsortHeadIcon => tribeConsortRef?.icon;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public GSpriteIndex? getHeadIcon() => tribeRef.spt_icon;
    public string getName() => tribeName;

    /// <summary>
    /// The first area to claim the tribe keeps it.
    /// </summary>
    public void initAreaInfo(TribeAreaInfo area) => areaInfo ??= area;
    public void setHeroAffinity(long value) => heroAfinity = value;
    public void setUnlockWndShowed() => needPlayUnlockWndShow = false;
    public void setUnlockAnimPlayed() => needPlayUnlockAnim = false;

    /// <param name="isFirstInit">It was the player's before this login, so there is nothing to celebrate.</param>
    public void setHasGot(bool isFirstInit)
    {
        hasGot = true;
        if (!isFirstInit)
            needPlayUnlockWndShow = needPlayUnlockAnim = true;
        areaInfo?.setUnlock(!isFirstInit);
    }

    public void updateInfo(Common_TribeInfo told)
    {
        level = told.tribeLevel;
        tribeExp = told.tribeExp;
        dispatchHeroId = told.heroId;
        consortLiking = told.consort_liking;
        levyInfo.setInfo(told.tribeLevy, 0);
        // Being in the message counts as unlocked. Buildings left out of it keep their state, and
        // ids that the tribe lacks are ignored.
        told.buildingList.ForEach(building => gainTribeBuilding(building.buildingId, building.level));
    }

    public TribeBuildingInfo? getBuildingInfoInfo(long buildingId) => _buildings.Find(building => building.id == buildingId);
    /// <summary>
    /// Searches by stored index, not list position, as skipped buildings leave gaps.
    /// </summary>
    public TribeBuildingInfo? getBuildingInfoInfoByIndex(int index) => _buildings.Find(building => building.index == index);

    public void addRangeBuildingList(List<TribeBuildingInfo>? resultList, Predicate<TribeBuildingInfo>? match = null) =>
        resultList?.AddRange(match == null ? _buildings : _buildings.FindAll(match));

    public TribeBuildingInfo? gainTribeBuilding(long buildingId, long buildingLevel)
    {
        var building = onTribeBuildingChgd(buildingId, buildingLevel);
        building?.setUnlock();
        return building;
    }

    /// <summary>
    /// Sets the level without unlocking; gainTribeBuilding adds that. Null means that the tribe has
    /// no such building.
    /// </summary>
    public TribeBuildingInfo? onTribeBuildingChgd(long buildingId, long buildingLevel)
    {
        var building = getBuildingInfoInfo(buildingId);
        building?.updateBuilding(buildingId, buildingLevel);
        return building;
    }

    /// <summary>
    /// Picks buildings that are neither founding ones nor unlocked yet and whose table condition
    /// holds for the player at this moment.
    /// </summary>
    public List<long> getCanUnlockBuildingIdList() =>
        [
            .. from building in _buildings
            where !building.refObj.IsFounding && !building.isUnlock && building.refObj.unlock_condition.IsEnable(ZRPlayer.instance.context)
            select building.id,
        ];

    public bool hasGotHero() => PlayerHeroComponent.instance.isHeroUnlock(tribeRef.hero_id);
    public bool hasGotConsort() => PlayerConsortComponent.instance.isConsortUnlock(tribeRef.consort_id);
    /// <summary>
    /// Goes by the table row, so an id that heroRefCore does not know counts as no governor.
    /// </summary>
    public bool hasDispatchHero() => tribeDispatchHeroRef != null;
    public bool isNextGetTribe() => !hasGot && PlayerTribeComponent.instance.isTribeUnlock(tribeRef.pre_tribe_id);
    public long calcLevelUpTenHitNeedFood() => Tables.TribeFood(level, 10);

    public EGGUIWndTribeItemState getTribeState()
    {
        if (!hasGot)
            return EGGUIWndTribeItemState.NOT_GET;
        // A fully won area takes precedence over hero and consort. A tribe without an area falls
        // through.
        if (areaInfo is { isAllTribeUnlock: true })
            return EGGUIWndTribeItemState.AREA_ALL_TRIBE_UNLOCK;
        // With both hero and consort this is 3 + 1 + 2 = 6, UNLOCK_GET_HERO_GET_CONSORT; with the
        // consort alone it is 5.
        return EGGUIWndTribeItemState.LOCK_NOT_HERO_NOT_CONSORT + (hasGotHero() ? 1 : 0) + (hasGotConsort() ? 2 : 0);
    }

    public long getValue(ETribeValueType valueType) =>
        valueType switch
        {
            ETribeValueType.LEVEL => level,
            ETribeValueType.IS_UNLOCK when hasGot => 1,
            _ => 0,
        };
    public long getTribeResValue(ETribeRes type) =>
        type switch
        {
            ETribeRes.HERO_AFFINITY => heroAfinity,
            ETribeRes.CONSORT_LIKING => consortLiking,
            _ => 0,
        };
}
