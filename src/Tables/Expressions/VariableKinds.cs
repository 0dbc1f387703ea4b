/*
 * Defines the kinds of value a formula can name, one method for each. PlayerVariableObj finds the
 * kind in the registry, has the text after the first "@" read into the parameters once, and then
 * calls it with the context whenever the formula is worked out. Nearly all the methods pass the
 * question on to context.Player and turn null into 0, so they keep no state of their own. A
 * parameter with a default may be left out of the table's text.
 */
namespace Tables;

// The values that formulas are made of. What the player doesn't have is 0.
static class VariableKinds
{
    /// <summary>Stands for the end of a range that the table leaves out. The rest of the filter is ignored, too: all count.</summary>
    const long NotGiven = long.MinValue;

    /// <summary>
    /// A constant: "CS_NUM@5" gives 5.
    /// </summary>
    [Variable] internal static long CS_NUM(long value) => value;

    /// <summary>From 0 to below the number; another one each time.</summary>
    [Variable] internal static long C_RND(PlayerContext context, int max) => max < 1 ? 0 : context.Dice().Next(max);

    /// <summary>
    /// Vars is set only while a PlayerContext.With is in force; outside it, or for a type that
    /// wasn't handed in, the value is 0. If a type was added twice, the first counts.
    /// </summary>
    [Variable] internal static long CS_VAR_V(PlayerContext context, ELogicEventVarType type) => context.Vars?.getValue(type) ?? 0;
    [Variable] internal static long CS_V(PlayerContext context, EPlayerValueType type) => context.Player.Value(type);
    [Variable] internal static long CS_PROPERTY(PlayerContext context, EPlayerPropertyType type) => context.Player.Property(type);
    [Variable] internal static long CS_PARAM(PlayerContext context, EPlayerParam type) => context.Player.Param(type);
    /// <summary>
    /// The parameter's enum picks the overload of Alliance; alliance conditions use the other one,
    /// with EAllianceValueType.
    /// </summary>
    [Variable] internal static long CS_ALLIANCE_V(PlayerContext context, EPlayerAllianceValueType type) => context.Player.Alliance(type);
    [Variable] internal static long CS_BATTLE(PlayerContext context, EBattleValueType type) => context.Player.Battle(type);

    [Variable(BadNumber = "高级公式——卡牌状态——配置错误 - BUF_L   example: enum:bufId Error Str: ")]
    internal static long CS_BUF_L(PlayerContext context, long buff) => context.Player.BuffLayers(buff);

    [Variable(BadNumber = "高级公式——卡牌状态——配置错误 - BUF_T   example: enum:bufId Error Str: ")]
    internal static long CS_BUF_T(PlayerContext context, long buff) => context.Player.BuffSeconds(buff);

    [Variable(BadNumber = "高级公式——物品数量 - item_count example: enum@itemType@subId Error Str: ")]
    internal static long CS_ITEM_COUNT(PlayerContext context, EItemType type, long id) => context.Player.Held(type, id);

    /// <summary>
    /// A counter that isn't the player's now gives 0, the same as one that stands at 0.
    /// </summary>
    [Variable(BadNumber = "高级公式—— 任务计数器值- CS_COUNTER example: CS_RECORD@ECounterValueType@refId Error Str: ")]
    internal static long CS_COUNTER(PlayerContext context, ECounterValueType type, long id) => context.Player.Counter(type, id) ?? 0;

    [Variable(BadNumber = "Can not read str for PlayerVariable_CS_X_BAG_ITEM_COST[")]
    internal static long CS_X_BAG_ITEM_COST(PlayerContext context, long item) => context.Player.Used(item) ?? 0;

    /// <summary>
    /// Both ends are required: "CS_X_BAG_ITEM_GROUP_COST@10@20" asks for the use of items 10 to 20
    /// as one number.
    /// </summary>
    [Variable]
    internal static long CS_X_BAG_ITEM_GROUP_COST(PlayerContext context, long first, long last) =>
        context.Player.UsedOf(new PTBLongRange(first, last));

    [Variable]
    internal static long CS_X_HERO_V(PlayerContext context, long hero, EHeroValueType type) => context.Player.Hero(hero, type) ?? 0;

    /// <summary>
    /// Without arguments all heroes count, as the type is NONE and both ends are open. A max left
    /// out stays -1, so a type with min 3 counts the heroes from 3 upwards.
    /// </summary>
    [Variable]
    internal static long CS_HERO_COUNT(PlayerContext context, EHeroValueType type = EHeroValueType.NONE, long min = -1, long max = -1) =>
        context.Player.Heroes(type, new PTBLongRange(min, max), []);

    /// <param name="heroes">None for all.</param>
    [Variable]
    internal static long CS_X_HERO_COUNT(
        PlayerContext context,
        IdList? heroes = null,
        EHeroValueType type = EHeroValueType.NONE,
        long min = -1,
        long max = -1) => context.Player.Heroes(type, new PTBLongRange(min, max), heroes ?? []);

    /// <summary>
    /// Without a list the sum is 0, whereas CS_X_HERO_COUNT then takes all heroes. A hero the
    /// player lacks adds 0, and an id listed twice is added twice: "1_2_2" with values 10 and 5
    /// gives 20.
    /// </summary>
    [Variable]
    internal static long CS_X_HERO_SUM_V(PlayerContext context, IdList? heroes = null, EHeroValueType type = EHeroValueType.NONE) =>
        heroes?.Sum(hero => context.Player.Hero(hero, type) ?? 0) ?? 0;

    [Variable] internal static long CS_X_CONSORT_V(PlayerContext context, long consort, EConsortValueType type) =>
        context.Player.Consort(consort, type) ?? 0;

    /// <summary>
    /// The filter needs all three arguments. With a type and min 3 but no max, all consorts count;
    /// to count those from 3 upwards, the table must write the max as -1.
    /// </summary>
    [Variable]
    internal static long CS_CONSORT_COUNT(
        PlayerContext context,
        EConsortValueType type = EConsortValueType.NONE,
        long min = -1,
        long max = NotGiven) =>
        max == NotGiven
            ? context.Player.Consorts(EConsortValueType.NONE, new PTBLongRange(-1, -1))
            : context.Player.Consorts(type, new PTBLongRange(min, max));

    /// <summary>
    /// Follows the same rule as CS_CONSORT_COUNT: a max left out drops type and min as well, while
    /// a written -1 keeps them and leaves the upper end open.
    /// </summary>
    [Variable]
    internal static long CS_CHILD_COUNT(
        PlayerContext context,
        EChildValueType type = EChildValueType.NONE,
        long min = -1,
        long max = NotGiven) =>
        max == NotGiven
            ? context.Player.Children(EChildValueType.NONE, new PTBLongRange(-1, -1))
            : context.Player.Children(type, new PTBLongRange(min, max));

    [Variable]
    internal static long CS_X_TRIBE_V(PlayerContext context, long tribe, ETribeValueType type) => context.Player.Tribe(tribe, type) ?? 0;

    [Variable]
    internal static long CS_X_TRIBE_Y_BLDG_V(PlayerContext context, long tribe, int index, ETribeBuildingValueType type) =>
        context.Player.Building(tribe, index, type) ?? 0;

    /// <summary>
    /// Unlike with consorts and children, a max left out is simply an open end here, and type and
    /// min still apply.
    /// </summary>
    [Variable]
    internal static long CS_TRIBE_COUNT(PlayerContext context, ETribeValueType type = ETribeValueType.NONE, long min = -1, long max = -1) =>
        context.Player.Tribes(type, new PTBLongRange(min, max));

    [Variable] internal static long CS_LEVY_FOOD_UNIT_TIME(PlayerContext context) => context.Player.LevyPerMinute(ECurrency.FOOD);
    [Variable] internal static long CS_LEVY_GOLD_UNIT_TIME(PlayerContext context) => context.Player.LevyPerMinute(ECurrency.GOLD);
    [Variable] internal static long CS_LEVY_SOLDIER_UNIT_TIME(PlayerContext context) => context.Player.LevyPerMinute(ECurrency.SOLDIER);

    /// <summary>Numbers between "_", as in "1_2_3".</summary>
    internal sealed class IdList : List<long>, ICellValue
    {
        /// <summary>
        /// Adds to what the list already holds. The separator must differ from "@", which would end
        /// the argument.
        /// </summary>
        public void ParseFromString(ReadOnlySpan<char> text) => AddRange(new Parts(text, "_").Rest(Cell.Int64));
    }
}
