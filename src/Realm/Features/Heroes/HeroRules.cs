namespace Realm.Features.Heroes;

/// <summary>Asks what a player's power has beside that of the heroes. Who changes it counts the heroes anew.</summary>
public sealed record FurtherPower;

/// <summary>Asks what others add to a hero's <see cref="EBasicAttr"/> or <see cref="EHeroAttr"/>.</summary>
public sealed record HeroBond(long HeroId, Enum Attribute);

/// <summary>The player's heroes.</summary>
static class HeroRules
{
    const int FirstHeroes = 3;
    [Reason] const int RewardTaken = 12601;

    internal sealed class HeroFile
    {
        public List<Common_HeroInfo> Heroes = [];
        public List<long> DrawnGroups = [];

        /// <summary>What books have added, by hero and attribute.</summary>
        public SortedDictionary<long, List<long>> Books = [];
    }

    /// <summary>Adds a hero to the player's, unless it is there.</summary>
    public static void AddHero(this Player player, long id) => player.AddHeroes([id]);

    /// <param name="isPresented">Otherwise the client only gets its list anew.</param>
    public static void AddHeroes(this Player player, IEnumerable<long> ids, bool isPresented = true)
    {
        var heroes = player.Heroes();
        var tables = player.Tables;
        var added = ids.Except(heroes.Select(static hero => hero.heroId)).Select(id => tables.heroRefCore.getRef(id)).OfType<HeroRefObj>()
            .Select(row => HeroMaker.Make(tables, row)).ToList();
        if (added.Count == 0)
            return;
        heroes.AddRange(added);
        // The client takes them in late and would drop what is told of them until then.
        foreach (var hero in added)
        {
            player.Count(hero);
            if (isPresented)
                player.Push(new GS2GC_007_051_OnGainNewHero(hero));
        }
        if (!isPresented)
            player.Push(new GS2GC_007_001_RetHeroList(heroes, player.Get<HeroFile>().DrawnGroups));
        player.CountHeroes();
    }

    /// <summary>The one that a request names; one who isn't the player's refuses it.</summary>
    public static Common_HeroInfo Hero(this Player player, long id) =>
        player.Heroes().Find(hero => hero.heroId == id) ?? throw new Refusal(Refusal.NotOwned);

    /// <summary>The player's heroes. Who has none yet gets the first few of the table.</summary>
    public static List<Common_HeroInfo> Heroes(this Player player)
    {
        var heroes = player.Get<HeroFile>().Heroes;
        var table = player.Tables.heroRefCore;
        heroes.RemoveAll(hero => table.getRef(hero.heroId) == null);
        if (heroes.Count == 0)
        {
            heroes.AddRange(table.Keys.Take(FirstHeroes).Select(id => HeroMaker.Make(player.Tables, table.getRef(id)!)));
            player.File().Params[EPlayerParam.NATION_POWER] = heroes.Sum(static one => one.power);
        }
        return heroes;
    }

    /// <summary>The player's own attributes, which are those of the heroes together.</summary>
    public static List<long> Attributes(this Player player) =>
        [.. Enumerable.Range(0, HeroMaker.Attributes).Select(at => player.Heroes().Sum(hero => hero.heroAttrs.ElementAtOrDefault(at)))];

    /// <summary>
    /// To be called last when a hero has changed. Groups and shared halos may carry that on to others, and all of it to the
    /// player.
    /// </summary>
    public static void CountHeroes(this Player player)
    {
        foreach (var hero in player.Heroes())
        {
            var levels = hero.halos.ConvertAll(static halo => halo.level);
            var figures = Figures(hero);
            player.Count(hero);
            foreach (var (halo, _) in hero.halos.Zip(levels).Where(static pair => pair.First.level != pair.Second))
                player.Push(new GS2GC_007_056_OnHaloLevelChged(hero.heroId, halo.haloId, halo.level));
            if (!figures.attrs.SequenceEqual(hero.heroAttrs) || (figures.power, figures.otherTalent) != (hero.power, hero.otherTalent))
                player.Push(Figures(hero));
        }
        player.Push(new GS2GC_004_058_OnPlayerAttrChged(player.Attributes()));
        player.SetParam(EPlayerParam.NATION_POWER, player.Heroes().Sum(static one => one.power) + player.Sum(new FurtherPower()));
    }

    [Handles]
    internal static GS2GC_007_013_RetDrawGroupReward GroupReward(GC2GS_007_013_ReqDrawGroupReward request, Player player)
    {
        var group = player.Tables.heroGroupRefCore.Row(request.groupId);
        var drawn = player.Get<HeroFile>().DrawnGroups;
        Refusal.Unless(!drawn.Contains(group.group_id), RewardTaken);
        player.Require(group.reward_condition);
        drawn.Add(group.group_id);
        player.Push(new GS2GC_007_072_OnHeroDrawGroupIdAdd(group.group_id));
        player.Reward(EGameEvent.DRAW_HERO_GROUP_REWARD, group.reward_id);
        return new(0);
    }

    [On]
    internal static void Load(Player player, PlayerReturns news) =>
        player.File().Params[EPlayerParam.NATION_POWER] = player.Recounted().Sum(static one => one.power) + player.Sum(new FurtherPower());

    [Adds]
    internal static long Value(Player player, EPlayerValueType type) => type switch
    {
        EPlayerValueType.HERO_COUNT => player.Heroes().Count,
        EPlayerValueType.HERO_GREET => player.Heroes().Sum(static hero => hero.greetCount),
        EPlayerValueType.STR => player.Attributes()[(int)EBasicAttr.STR],
        EPlayerValueType.INT => player.Attributes()[(int)EBasicAttr.INT],
        EPlayerValueType.POL => player.Attributes()[(int)EBasicAttr.POL],
        EPlayerValueType.CHM => player.Attributes()[(int)EBasicAttr.CHM],
        _ => 0
    };

    [Handles]
    internal static GS2GC_007_001_RetHeroList Heroes(GC2GS_007_001_ReqHeroList request, Player player) =>
        new(player.Recounted(), player.Get<HeroFile>().DrawnGroups);

    /// <summary>For a client that loads them: the tables may have changed since they were saved.</summary>
    static List<Common_HeroInfo> Recounted(this Player player)
    {
        player.Heroes().ForEach(hero => player.Count(hero));
        return player.Heroes();
    }

    static void Count(this Player player, Common_HeroInfo hero)
    {
        var tables = player.Tables;
        foreach (var halo in hero.halos)
            if (tables.heroHaloRefCore.getRef(halo.haloId) is { up_type: EHeroHaloUpType.HERO_NUM } row)
                halo.level = Math.Min(
                    row.max_level,
                    player.Heroes().Count(one => tables.heroRefCore.Row(one.heroId).halo_id_list.Contains(row.id)));
        var groupBonuses =
            from team in tables.heroGroupRefCore.refList where team.need_id_list.Contains(hero.heroId)
            from effect in team.effect_list where player.Meets(effect.condition)
            from bonus in effect.add_property_other_list where bonus.type == EHeroAttr.POWER_PER
            select bonus.value;
        HeroMaker.Count(
            tables,
            tables.heroRefCore.Row(hero.heroId),
            hero,
            player.Get<HeroFile>().Books.GetValueOrDefault(hero.heroId),
            groupBonuses.Sum(),
            attribute => player.Sum(new HeroBond(hero.heroId, attribute)));
    }

    static GS2GC_007_058_OnHeroAttrChged Figures(Common_HeroInfo hero) => new(
        hero.heroId,
        hero.heroAttrs,
        hero.attrDetails,
        hero.addPowerPer,
        hero.power,
        hero.otherTalent,
        hero.basePower,
        hero.groupPower,
        hero.equipTotalAttr);
}
