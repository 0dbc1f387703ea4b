namespace Tables;

// What tribes levy, counted alike by the windows that foretell it and the realm that pays it.
partial class GRefdataCoreMgr
{
    /// <summary>In seconds: the levy grows by whole rounds.</summary>
    public int LevyRound => general?.tribe_levy_product_round_time is > 0 and var seconds ? seconds : 5;

    /// <summary>The seconds that a speed of the levy is told for.</summary>
    public int LevyUnit => general?.tribe_levy_product_value_time is > 0 and var seconds ? seconds : 60;

    /// <summary>What a governor needs for this kind of levy.</summary>
    public static EBasicAttr AttributeOf(ELevyType type) => type switch
    {
        ELevyType.GOLD => EBasicAttr.INT,
        ELevyType.FOOD => EBasicAttr.POL,
        ELevyType.SOLDIER => EBasicAttr.CHM,
        _ => EBasicAttr.NONE
    };

    /// <param name="attribute">The governor's; 0 without one.</param>
    /// <param name="classAddition">Out of 10,000.</param>
    public long LevySpeed(ELevyType type, TribeRefObj tribe, TribeLevelRefObj level, long attribute = 0, long classAddition = 0)
    {
        var own = type switch
        {
            ELevyType.GOLD => EPlayerPropertyType.TRIBE_BASIC_GOLD_SPEED,
            ELevyType.FOOD => EPlayerPropertyType.TRIBE_BASIC_FOOD_SPEED,
            ELevyType.SOLDIER => EPlayerPropertyType.TRIBE_BASIC_SOLDIER_SPEED,
            _ => EPlayerPropertyType.NONE
        };
        var basis = new[] { tribe.player_property_list, level.player_property_list }
            .Sum(list => list.getPropertyValue(EPlayerPropertyType.TRIBE_BASIC_ALL_SPEED) + list.getPropertyValue(own));
        var share = (general?.tribe_levy_product_per ?? 0) / 10_000f;
        return (long)MathF.Ceiling((1 + level.Addition / 10_000f + classAddition / 10_000f) * (share * attribute / 30 + basis));
    }

    /// <summary>The food that leads so many levels on, as far as there are any.</summary>
    public long TribeFood(long level, int steps) =>
        Enumerable.Range(1, steps).Sum(step => tribeLevelRefCore.getRef(level + step)?.need_food ?? 0);
}

partial class TribeRefObj
{
    /// <summary>What a governor of the favoured class adds with this title, out of 10,000.</summary>
    public long ClassAddition(long titleId) =>
        hero_class_player_property.getPropertyValue(EPlayerPropertyType.LEVY_ALL_SPEED_PER)
        + hero_title_player_property.getPropertyValue(EPlayerPropertyType.LEVY_ALL_SPEED_PER) * titleId;

    public long ClassAddition(HeroRefObj hero, long titleId) => hero.class_type == hero_class ? ClassAddition(titleId) : 0;

    public bool isNeedShowHeroUnHaveStage() => hero_init_linking != 0;
    public bool isNeedShowConsortUnHaveStage() => consort_init_linking != 0;
}

partial class TribeLevelRefObj
{
    /// <summary>To the whole levy, out of 10,000.</summary>
    public long Addition => player_property_list.getPropertyValue(EPlayerPropertyType.LEVY_ALL_SPEED_PER);
}

partial class TribeBuildingRefObj
{
    /// <summary>It comes with its tribe.</summary>
    public bool IsFounding => building_type is ETribeBuildingType.MAIN_BUILDING or ETribeBuildingType.HERO or ETribeBuildingType.CONSORT;
}

partial class MiracleRefObj
{
    public MiracleLevelRefObj? getLevelRefObj(int level) => level_list.Find(row => row.level == level);
}

partial class RiteRefObj
{
    public RiteLevelRefObj? GetLevelRefObj(int level) => level_list.Find(row => row.level == level);
}
