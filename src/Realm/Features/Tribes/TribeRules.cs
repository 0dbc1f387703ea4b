/*
 * Keeps the player's tribes: winning them, raising them with food or items, their buildings,
 * governors and the friendship of their heroes. A boss victory grants a tribe as an item, which
 * leads to Found; Upgrade and Supply both pass through Rising and Feed. What changes the levy ends
 * in LevyRules' Recount, which settles the past at the old speeds and tells the client. The state
 * lies in TribeFile, whose levy fields LevyRules maintains, and the list of tribes is read through
 * Tribes, which tidies it first.
 */
using Realm.Features.Chapters;
using Realm.Features.Consorts;
using Realm.Features.Dialogues;
using Realm.Features.Heroes;

namespace Realm.Features.Tribes;

/// <summary>How tribes are won, raised and governed.</summary>
public static class TribeRules
{
    [Reason] const int AtItsHeight = 13801;

    /// <summary>Points of friendship at which the hero of a tribe joins.</summary>
    const long Persuaded = 100;

    internal sealed class TribeFile
    {
        public List<Common_TribeInfo> Tribes = [];

        /// <summary>The speeds, and what has grown in the rounds that are settled.</summary>
        public Common_TribeLevyInfo Levy = new();
        /// <summary>
        /// The start of the current levy; 0 until it is first settled.
        /// </summary>
        public long LevySinceMs;
        /// <summary>
        /// SettledRounds are the rounds since that start whose yield is already in Levy.
        /// CarriedSeconds are the rest, shorter than a round, that the last collection left over.
        /// </summary>
        public int SettledRounds, CarriedSeconds;

        /// <summary>Of the heroes who aren't the player's.</summary>
        public SortedDictionary<long, long> Affinities = [];
    }

    /// <summary>The player's tribes. Who has none yet gets the first of the table.</summary>
    public static List<Common_TribeInfo> Tribes(this Player player)
    {
        var tribes = player.Get<TribeFile>().Tribes;
        var rows = player.Tables.tribeRefCore;
        // Tribes whose row is gone are dropped, so callers may look up the row of any tribe they
        // get from here.
        tribes.RemoveAll(tribe => rows.getRef(tribe.tribeId) == null);
        if (tribes.Count == 0 && rows.getRef(rows.Keys.FirstOrDefault()) is { } home)
            player.Found(home);
        return tribes;
    }

    public static Common_TribeInfo Tribe(this Player player, long id) =>
        player.Tribes().Find(tribe => tribe.tribeId == id) ?? throw new Refusal(Refusal.NotOwned);

    /// <summary>
    /// Adds to the file's list directly, because Tribes calls this method when the list is empty.
    /// It tells the client nothing; TribeBelonging does that through Recount.
    /// </summary>
    internal static Common_TribeInfo Found(this Player player, TribeRefObj row)
    {
        var tribe = new Common_TribeInfo { tribeId = row.id, tribeLevel = 1, consort_liking = (int)player.Liking(row.consort_id) };
        // Comes before the buildings, whose conditions may ask for the tribes: with the list still
        // empty, Tribes would found another.
        player.Get<TribeFile>().Tribes.Add(tribe);
        player.BuildAllDue(tribe);
        return tribe;
    }

    [Handles]
    internal static GS2GC_002_041_RetTribeList List(GC2GS_002_041_ReqTribeList request, Player player)
    {
        // The client asks for buildings only right after a rise, which it may have missed.
        player.Tribes().ForEach(player.BuildAllDue);
        // Brings amounts and speeds up to date before they are read below, and starts the levy on
        // the first request.
        player.Settle();
        player.TellMiracles();
        var levy = player.LevyNow();
        return new(player.Tribes(), levy.tribeLevy, levy.totalLevySecs, levy.remainLevySecs, levy.lastRemainLevySecs);
    }

    /// <summary>Pays food towards the next level, or the next ten. Who has too little pays all they have, and the rest stays due.</summary>
    [Handles]
    internal static GS2GC_018_001_RetUpgradeTribe Upgrade(GC2GS_018_001_ReqUpgradeTribe request, Player player)
    {
        var tribe = player.Rising(request.tribeId);
        // With a price of 1000, 300 already paid in and 500 in store, the smaller of 500 and 700
        // is taken. The lower bound of 1 keeps a player without food from asking for a payment of
        // nothing.
        var food = Math.Max(
            1,
            Math.Min(player.Has(ECurrency.FOOD), player.Tables.TribeFood(tribe.tribeLevel, request.upgradeTen ? 10 : 1) - tribe.tribeExp));
        player.Pay(ECurrency.FOOD, food);
        player.Feed(tribe, food);
        return new(0);
    }

    [Handles]
    internal static GS2GC_006_005_RetBagItemTribe Supply(GC2GS_006_005_ReqBagItemTribe request, Player player)
    {
        var tribe = player.Rising(request.tribe);
        var item = player.Tables.bagItemTribeCore.Row(request.bagItemId);
        // A count of 0 or less would pass the check of the stock below, so it is refused first.
        Refusal.Unless(request.count >= 1);
        Refusal.Unless(player.Has(EItemType.BAG_ITEM, item.id) >= request.count, Refusal.TooLittle);
        player.Pay(EItemType.BAG_ITEM, item.id, request.count);
        // An overflowing product throws here instead of wrapping round to a negative amount.
        player.Feed(tribe, checked(item.effect_value * request.count));
        return new(0);
    }

    /// <summary>The hero 0 leaves the tribe without a governor.</summary>
    [Handles]
    internal static GS2GC_018_003_RetSetTribeHero Appoint(GC2GS_018_003_ReqSetTribeHero request, Player player)
    {
        var tribe = player.Tribe(request.tribeId);
        var hero = request.heroId == 0 ? 0 : player.Hero(request.heroId).heroId;
        // A hero governs one tribe at a time, so any other tribe that has this one loses its
        // governor. Hero 0 matches none.
        var left = player.Tribes().FindAll(other => other != tribe && hero != 0 && other.heroId == hero);
        left.ForEach(static other => other.heroId = 0);
        if (hero != 0 && hero != tribe.heroId)
            player.Record(ERecordValueType.TRIBE_HERO_DISPATCH);
        tribe.heroId = hero;
        // Tribes that lost the hero are named too, so the client hears of both sides of the move.
        player.Recount([.. left, tribe]);
        return new(0, tribe.tribeId, hero);
    }

    [Handles]
    internal static GS2GC_018_004_RetUpgradeTribeBuilding Build(GC2GS_018_004_ReqUpgradeTribeBuilding request, Player player)
    {
        var tribe = player.Tribe(request.tribeId);
        var building = player.Tables.tribeBuildingRefCore.Row(request.tribeBuildingId);
        // The request names tribe and building separately, so a building from another tribe's list
        // is refused.
        Refusal.Unless(player.Tables.tribeRefCore.Row(tribe.tribeId).building_list.Contains(building.id));
        player.Require(building.unlock_condition);

        // Two rises in a row ask twice.
        if (!tribe.Has(building.id))
        {
            tribe.buildingList.Add(new(building.id, 1));
            player.Record(ERecordValueType.LEVELUP_TRIBE_BUILDING);
        }
        return new(0, tribe.tribeId, building.id, 1);
    }

    [On]
    internal static void Conquer(Player player, PointWon won)
    {
        // Just a boss whose chapter names a tribe brings one; beating it again adds nothing, as
        // TribeBelonging ignores a tribe already owned.
        if (won.Point.type == EChapterPointType.Boss
            && player.Tables.chapterRefCore.getRef(won.Point.chapter_id) is { unlock_tribal_id: > 0 and var tribe })
            player.Add(EItemType.TRIBE, tribe, 1);
    }

    /// <summary>The hero of a tribe tells a story on the way, and joins in the end.</summary>
    [On]
    internal static void Persuade(Player player, Befriended news)
    {
        if (news.Type != EDialogueNpcEnum.HERO_NO_HAVE)
            return;
        var affinities = player.Get<TribeFile>().Affinities;
        var affinity = affinities.GetValueOrDefault(news.Id) + news.Warmth;
        // Stored even when no tribe of the player belongs to the hero, so the points count once
        // that tribe is won and the next ones arrive.
        affinities[news.Id] = affinity;
        player.GrantStoriesAt(news.Type, news.Id, affinity);
        if (player.Tribes().Find(tribe => player.Tables.tribeRefCore.Row(tribe.tribeId).hero_id == news.Id) is not { } home)
            return;
        if (news.EndsTalk)
            player.ShowMoved(home.tribeId, EItemType.TRIBE_RES, (long)ETribeRes.HERO_AFFINITY, news.Warmth);
        // With 95 points, a gain of 8 makes 103 and the hero joins. Points can go on rising
        // afterwards, so the check of ownership keeps the hero from being given twice.
        if (affinity >= Persuaded && player.Has(EItemType.HERO, news.Id) == 0)
            player.Add(EItemType.HERO, news.Id, 1);
    }

    [On]
    internal static void Liked(Player player, LikingChanged news)
    {
        // A tribe holds its own copy of the liking, set by Found, which has to follow the
        // consort's.
        foreach (var tribe in player.Tribes().FindAll(tribe => player.Tables.tribeRefCore.Row(tribe.tribeId).consort_id == news.ConsortId))
        {
            tribe.consort_liking = (int)news.Liking;
            player.Push(new GS2GC_018_050_OnTribeChg(tribe, true));
        }
    }

    [Adds]
    internal static long Value(Player player, EPlayerValueType type) => type == EPlayerValueType.TRIBE_COUNT ? player.Tribes().Count : 0;

    /// <summary>
    /// Refuses a tribe that has no next level before anything is paid for it.
    /// </summary>
    static Common_TribeInfo Rising(this Player player, long id)
    {
        var tribe = player.Tribe(id);
        Refusal.Unless(player.Tables.tribeLevelRefCore.getRef(tribe.tribeLevel + 1) != null, AtItsHeight);
        return tribe;
    }

    static void Feed(this Player player, Common_TribeInfo tribe, long exp)
    {
        var levels = player.Tables.tribeLevelRefCore;
        var before = tribe.tribeLevel;
        tribe.tribeExp += exp;
        // The price of a rise stands in the row of the level to come, and what is left counts
        // towards the one after. At level 3 with 50 points, 500 more make 550; if level 4 needs
        // 200 and level 5 needs 300, the tribe ends at level 5 with 50.
        while (levels.getRef(tribe.tribeLevel + 1) is { } next && tribe.tribeExp >= next.need_food)
        {
            tribe.tribeLevel++;
            tribe.tribeExp -= next.need_food;
        }
        // At the highest level there is nothing left to pay for, so the surplus is dropped.
        if (levels.getRef(tribe.tribeLevel + 1) == null)
            tribe.tribeExp = 0;
        // Needed even without a rise, since it also tells the client of the new points. It follows
        // the loop so that the speeds are those of the new level.
        player.Recount(tribe);
        if (tribe.tribeLevel > before)
            player.Record(ERecordValueType.LEVELUP_TRIBE, tribe.tribeLevel - before);
    }

    static void BuildAllDue(this Player player, Common_TribeInfo tribe)
    {
        // Founding buildings come without a condition, the others once theirs is met. Buildings
        // already there and ids without a row are skipped, so the method can be called again at
        // any time.
        foreach (var id in player.Tables.tribeRefCore.Row(tribe.tribeId).building_list)
            if (!tribe.Has(id)
                && player.Tables.tribeBuildingRefCore.getRef(id) is { } row
                && (row.IsFounding || player.Meets(row.unlock_condition)))
                tribe.buildingList.Add(new(id, 1));
    }

    static bool Has(this Common_TribeInfo tribe, long buildingId) => tribe.buildingList.Exists(one => one.buildingId == buildingId);
}
