namespace Realm.Features.Heroes;

/// <summary>The player's heroes, with their training and the draws they come from.</summary>
static class HeroRules
{
    const int FirstHeroes = 3, TrainSlots = 1;

    internal sealed class HeroFile
    {
        public List<Common_HeroInfo> Heroes = [];
        public List<long> DrawnGroups = [];
        public List<Common_TrainSlot> Training = [.. Enumerable.Range(1, TrainSlots).Select(static slot => new Common_TrainSlot(slot, 0, 0))];
        public List<Common_HeroRollLog> Rolls = [];
    }

    /// <summary>Adds a hero to the player's, unless it is there.</summary>
    public static void AddHero(this Player player, long id)
    {
        var (heroes, tables) = (player.Heroes(), player.Tables);
        if (heroes.Exists(hero => hero.heroId == id) || tables.heroRefCore.getRef(id) is not { } row)
            return;
        var hero = HeroMaker.Make(tables, row);
        heroes.Add(hero);
        player.Push(new GS2GC_007_051_OnGainNewHero(hero));
        player.CountPower();
    }

    /// <summary>The player's heroes, of whom nobody is without.</summary>
    public static List<Common_HeroInfo> Heroes(this Player player)
    {
        var (heroes, table) = (player.Get<HeroFile>().Heroes, player.Tables.heroRefCore);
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

    /// <summary>To be called when something about the heroes has changed: the player's attributes and power follow from them.</summary>
    public static void CountPower(this Player player)
    {
        player.Push(new GS2GC_004_058_OnPlayerAttrChged(player.Attributes()));
        player.SetParam(EPlayerParam.NATION_POWER, player.Heroes().Sum(static one => one.power));
    }

    [Adds]
    internal static long Value(Player player, EPlayerValueType type) => type switch
    {
        EPlayerValueType.HERO_COUNT => player.Heroes().Count,
        EPlayerValueType.TRAIN_SLOT_COUNT => player.Get<HeroFile>().Training.Count,
        EPlayerValueType.STR => player.Attributes()[(int)EBasicAttr.STR],
        EPlayerValueType.INT => player.Attributes()[(int)EBasicAttr.INT],
        EPlayerValueType.POL => player.Attributes()[(int)EBasicAttr.POL],
        EPlayerValueType.CHM => player.Attributes()[(int)EBasicAttr.CHM],
        _ => 0
    };

    [Handles]
    internal static GS2GC_007_001_RetHeroList Heroes(GC2GS_007_001_ReqHeroList request, Player player) =>
        new(player.Heroes(), player.Get<HeroFile>().DrawnGroups);

    [Handles]
    internal static GS2GC_013_001_RetTainList Training(GC2GS_013_001_ReqTainList request, Player player) =>
        new(player.Get<HeroFile>().Training);

    [Handles]
    internal static GS2GC_002_042_RetHeroRollList Rolls(GC2GS_002_042_ReqHeroRollList request, Player player) =>
        new(player.Get<HeroFile>().Rolls, 0);
}
