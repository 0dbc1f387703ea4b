/*
 * Keeps the client's picture of the tribes, their areas and their governing heroes, and sends the
 * player's requests about them. _dealInit builds a TribeInfo for each table row, groups them into
 * areas and asks for the list; retTribeList then fills in what the player owns and completes
 * initialisation. Later pushes change the same objects in place, after which listeners and windows
 * are told. _tribes holds owned and unowned tribes alike, so code that wants the player's own goes
 * through Owned or hasGot. Posts are kept apart in _posts, which Post writes and _discard empties.
 */
using Client.Features.Heroes;

namespace Client.Features.Tribes;

/// <summary>All tribes, whether they are the player's or not, their areas, and who governs them.</summary>
[PlayerComponent(EPlayerCompType.TRIBE, "tribeComp", EPlayerCompType.ADULT)]
public sealed partial class PlayerTribeComponent : _AZRBasicPlayerComponent
{
    readonly List<TribeInfo> _tribes = [];
    readonly List<TribeAreaInfo> _areas = [];

    /// <summary>The tribe of each hero who governs one.</summary>
    readonly Dictionary<long, long> _posts = [];

    public event Action<TribeChangeInfo>? onTribeChanged;

    public IReadOnlyList<TribeInfo> tribes => _tribes;
    public IEnumerable<TribeInfo> Owned => _tribes.Where(static tribe => tribe.hasGot);
    public int tribeCount => _tribes.Count;
    public long maxLevel { get; private set; }
    public override PlayerPropertyContainer playerPropertyContainer { get; } = new();

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public TribeInfo? getTribeInfo(long tribeId) => _tribes.Find(tribe => tribe.id == tribeId);
    public TribeInfo? getTribeInfo(Predicate<TribeInfo>? match) => match == null ? null : _tribes.Find(match);

    /// <summary>Whether he belongs to one of the player's tribes without having joined, and so can be talked into it.</summary>
    public bool CanPersuade(HeroRefObj hero) =>
        !PlayerHeroComponent.instance.isHeroUnlock(hero.id) && Owned.Any(tribe => tribe.tribeRef.hero_id == hero.id);

    public TribeInfo? getTribeInfoByIndex(int index) => _tribes.ElementAtOrDefault(index);
    public TribeAreaInfo? getTribeAreaInfo(long areaId) => _areas.Find(area => area.id == areaId);
    /// <summary>
    /// Appends to the caller's list without clearing it; a null list is left alone and a null match
    /// takes them all.
    /// </summary>
    public void addRangeToList(List<TribeInfo>? resultList, Predicate<TribeInfo>? match = null) =>
        resultList?.AddRange(match == null ? _tribes : _tribes.FindAll(match));
    public void addRangeUnlockTribeList(List<TribeInfo>? resultList) => resultList?.AddRange(Owned);
    public int countTribe(Predicate<TribeInfo>? match) => match == null ? tribeCount : _tribes.FindAll(match).Count;
    public long getUnlockTribeCount() => Owned.Count();
    public bool isTribeUnlock(long tribeId) => getTribeInfo(tribeId)?.hasGot == true;
    public bool isAreaUnlock(long areaId) => getTribeAreaInfo(areaId)?.isUnlock == true;
    public Queue<TribeInfo> getNewUnlockTribe() => new(_tribes.Where(static tribe => tribe.needPlayUnlockWndShow));

    /// <summary>
    /// An area with no tribe to name, such as one that is fully won, yields null, which OfType
    /// drops.
    /// </summary>
    public List<TribeInfo> getAreaNextUnlockTribeList() =>
        [
            .. _areas
                .Where(static area => area.refData.area_type == ETribeAreaType.LINEAR)
                .Select(static area => area.findNextUnlockTribe())
                .OfType<TribeInfo>(),
        ];

    public void addRangeCanFlirtingConsortList(List<ConsortRefObj> res) =>
        res.AddRange(
            Owned.Where(static tribe => !tribe.hasGotConsort()).Select(static tribe => tribe.tribeConsortRef).OfType<ConsortRefObj>());

    /// <summary>
    /// Null both for a hero without a post and for a post whose tribe is not in the tables.
    /// </summary>
    public TribeInfo? getTribeInfoByDispatchHeroId(long heroId) =>
        _posts.TryGetValue(heroId, out var tribeId) ? getTribeInfo(tribeId) : null;
    public string? getTribeNameByDispatchHeroId(long heroId) => getTribeInfoByDispatchHeroId(heroId)?.getName();
    public bool getHeroIsDispatch(long heroId) => _posts.ContainsKey(heroId);
    public bool getHeroIsCurrentTribeDispatch(long heroId, long tribeId) => getTribeInfoByDispatchHeroId(heroId)?.id == tribeId;

    /// <summary>What the hero would add to the tribe's levy.</summary>
    public long calHeroSpeedByType(ELevyType type, TribeInfo? tribeInfo, HeroInfo? heroInfo, long classAddition) =>
        tribeInfo is { tribeRef: var row, tribeLevelRef: { } level }
        && heroInfo != null
        && GRefdataCoreMgr.AttributeOf(type) is not EBasicAttr.NONE and var attribute
            ? Tables.LevySpeed(type, row, level, heroInfo.attrContainer.getValue(attribute), classAddition)
                - Tables.LevySpeed(type, row, level)
            : 0;

    public override long getValue(EPlayerValueType type) => type == EPlayerValueType.TRIBE_COUNT ? getUnlockTribeCount() : 0;
    public override long getItemCount(EItemType type, long id) => type == EItemType.TRIBE && isTribeUnlock(id) ? 1 : 0;

    public void reqTribeList() => Send(new GC2GS_002_041_ReqTribeList());
    public void reqUpgradeTribe(long tribeId, bool upgradeTen) => Send(new GC2GS_018_001_ReqUpgradeTribe(tribeId, upgradeTen));
    public Task<bool> reqSetTribeHero(long tribeId, long heroId) => Ask(new GC2GS_018_003_ReqSetTribeHero(tribeId, heroId));
    public void reqUpgradeTribeBuilding(long tribeId, long buildingId) =>
        Send(new GC2GS_018_004_ReqUpgradeTribeBuilding(tribeId, buildingId));

    /// <summary>
    /// Tribes absent from the tables are skipped. Those listed count as owned from before, hence
    /// isFirstInit, which keeps the unlock window and animations from being queued.
    /// </summary>
    [Handles]
    internal void retTribeList(GS2GC_002_041_RetTribeList msg)
    {
        foreach (var told in msg.tribeList)
            if (getTribeInfo(told.tribeId) is { } tribe)
            {
                tribe.updateInfo(told);
                tribe.setHasGot(isFirstInit: true);
                Post(told.heroId, tribe.id);
            }
        // The list carries the levy too, so it goes through the push's handler and the clock is
        // set in one way.
        onLevyChg(new(msg.tribeLevy, msg.totalLevySecs, msg.remainLevySecs, msg.lastRemainLevySecs));
        setInitDone();
    }

    [Handles(Then = WinMsgType.ON_TRIBE_DISPATCH_HERO_CHG)]
    internal void retSetTribeHero(GS2GC_018_003_RetSetTribeHero msg)
    {
        // Looked up before Post overwrites it: the tip names the tribe that the hero is leaving. A
        // hero without a post, one already here, or an id without a table row gets the plain
        // success tip.
        if (getTribeInfoByDispatchHeroId(msg.heroId) is { } left
            && left.id != msg.tribeId
            && Tables.heroRefCore.getRef(msg.heroId) is { } hero)
            GUIAddSceneCenterTip.instance.showTextInfo(Text("#1_tribe_dispatch_hero_change", hero.hero_name, left.getName()));
        else
            CenterTip.Show("#1_tribe_dispatch_hero_success");
        Post(msg.heroId, msg.tribeId);
    }

    [Handles]
    internal void retUpgradeTribeBuilding(GS2GC_018_004_RetUpgradeTribeBuilding msg)
    {
        if (getTribeInfo(msg.tribeId) is { } tribe && tribe.gainTribeBuilding(msg.buildingId, msg.buildingLvl) is { } building)
            WinMsg.SendMsg(WinMsgType.ON_TRIBE_GAIN_BUILDING, tribe, building);
    }

    [Handles]
    internal void onTribeChg(GS2GC_018_050_OnTribeChg msg)
    {
        // What comes before the list is in the list too.
        if (!isInitSuc || getTribeInfo(msg.tribe.tribeId) is not { } tribe)
            return;
        // Copied first because updateInfo writes over the same object, and the comparisons below
        // need the old values.
        var level = tribe.level;
        var exp = tribe.tribeExp;
        var liking = tribe.consortLiking;
        tribe.updateInfo(msg.tribe);
        if (!tribe.hasGot)
        {
            tribe.setHasGot(isFirstInit: false);
            // A new tribe has no earlier level to rise from. Taking the current one makes the
            // change report equal levels and ends the method at the level check, without the tip
            // or the building requests.
            level = tribe.level;
            WinMsg.SendMsg(WinMsgType.ON_TRIBE_GAIN_NEW, tribe, msg.isSilence);
        }
        if (liking != tribe.consortLiking)
            WinMsg.SendMsg(WinMsgType.ON_TRIBE_CONSORT_LIKING_CHANGE, tribe);
        onTribeChanged?.Invoke(new(tribe, level, exp));

        if (level >= tribe.level)
            return;
        // Silence holds back the tip only; the building requests still go out.
        if (!msg.isSilence)
            CenterTip.Show("#1_up_success");
        // The request itself unlocks nothing; that happens when the server's answer reaches
        // gainTribeBuilding.
        tribe.getCanUnlockBuildingIdList().ForEach(building => reqUpgradeTribeBuilding(tribe.id, building));
    }

    protected override void _dealInit()
    {
        // Empties the lists first, so a second run does not double them. It also drops the
        // subscribers of both events, who must then subscribe again.
        _discard();
        // DefaultIfEmpty makes this 0 for an empty table, where Max alone would throw.
        maxLevel = Tables.tribeLevelRefCore.Keys.DefaultIfEmpty().Max();
        _tribes.AddRange(Tables.tribeRefCore.makeNewAllRefList().Select(static row => new TribeInfo(row)));
        // A tribe whose area has no row stays in _tribes but gets no area, so its areaInfo remains
        // null.
        foreach (var people in _tribes.GroupBy(static tribe => tribe.tribeRef.area_id))
            if (Tables.tribeAreaRefCore.getRef(people.Key) is { } row)
                _areas.Add(new(row, [.. people]));
        reqTribeList();
    }

    protected override void _discard()
    {
        _tribes.Clear();
        _areas.Clear();
        _posts.Clear();
        onTribeChanged = null;
        onGainLevy = null;
    }

    /// <summary>
    /// Keeps the posts one to one: whoever held the tribe is removed, and assigning by hero
    /// replaces his former tribe. With hero 7 at tribe 1 and hero 9 at tribe 2, Post(7, 2) leaves
    /// just 7 at tribe 2. A heroId of 0 or less vacates the tribe.
    /// </summary>
    void Post(long heroId, long tribeId)
    {
        foreach (var (hero, _) in _posts.Where(post => post.Value == tribeId).ToList())
            _posts.Remove(hero);
        if (heroId > 0)
            _posts[heroId] = tribeId;
    }
}
