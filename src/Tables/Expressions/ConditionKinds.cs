/*
 * Answers the questions that conditions and formulas in the tables ask about a player. A text
 * names a method and gives its arguments in the order of the parameters after the context, so
 * names, order and defaults here are part of the data format. Most methods fetch one number from
 * the player and hand it to In with the bounds. Those in RuleKinds lead back into condition groups
 * and formulas, so one test can set off a whole chain of others.
 */
namespace Tables;

// The conditions that both the client and the realm can judge. Bounds are included; -1 leaves a side open.

static class PlayerKinds
{
    [Condition]
    internal static bool CS_V(PlayerContext context, EPlayerValueType type, long min, long max) => In(context.Player.Value(type), min, max);

    [Condition(Error = "Can not read str for PlayerCondition_CS_PARAM[")]
    internal static bool CS_PARAM(PlayerContext context, EPlayerParam type, long min, long max) => In(context.Player.Param(type), min, max);

    [Condition(Error = "Can not read str for PlayerCondition_CS_PROPERTY[")]
    internal static bool CS_PROPERTY(PlayerContext context, EPlayerPropertyType type, long min, long max) =>
        In(context.Player.Property(type), min, max);

    /// <summary>
    /// Without a max there is no upper bound: a buff with a min of 3 holds from three layers on.
    /// </summary>
    [Condition]
    internal static bool CS_BUF_LAYER(PlayerContext context, long buff, long min, long max = -1) =>
        In(context.Player.BuffLayers(buff), min, max);

    [Condition(Error = "Can not read str for PlayerCondition_CS_ALLIANCE_V[")]
    internal static bool CS_ALLIANCE_V(PlayerContext context, EPlayerAllianceValueType type, long min, long max) =>
        In(context.Player.Alliance(type), min, max);

    [Condition(Error = "Can not read str for PlayerCondition_CS_BATTLE[")]
    internal static bool CS_BATTLE(PlayerContext context, EBattleValueType type, int min, int max) =>
        In(context.Player.Battle(type), min, max);

    /// <summary>Without an entry, or with one below 0, it doesn't hold.</summary>
    [Condition]
    internal static bool CS_COUNTER(PlayerContext context, ECounterValueType type, long id, long min, long max) =>
        context.Player.Counter(type, id) is >= 0 and var count && In(count, min, max);

    [Condition]
    internal static bool CS_ACTIVITY_RUNNING(PlayerContext context, long id) => context.Player.IsActivityRunning(id);

    /// <summary>Whether the player holds a banquet, of that kind if one is named.</summary>
    [Condition(Error = "Can not read str for PlayerCondition_CS_X_DINNER [")]
    internal static bool CS_X_DINNER(PlayerContext context, EDinnerOpenType type) =>
        context.Player.Banquet is { } held && (type == EDinnerOpenType.NONE || held == type);

    /// <summary>
    /// TrueForAll is true for an empty list, so the body alone would let a text without ids pass.
    /// One tutorial that isn't done is enough to fail.
    /// </summary>
    [Condition(KeepsEmpty = true, NotEmpty = true, Error = "Can not read str for PlayerCondition_C_TUTORIAL_DONE[",
        BadNumber = "效果配置错误 - PlayerCondition_C_TUTORIAL_DONE example: enum:id:id:……， Error Str: ")]
    internal static bool C_TUTORIAL_DONE(PlayerContext context, List<long> ids) => ids.TrueForAll(context.Player.IsTutorialDone);

    /// <summary>
    /// Any other type fails, whatever the player has; a new member of the enumeration needs its own
    /// case here.
    /// </summary>
    [Condition(Error = "Can not read str for PlayerCondition_C_SPECIAL[")]
    internal static bool C_SPECIAL(PlayerContext context, EPlayerConditionSpecialType type) =>
        type == EPlayerConditionSpecialType.C_ALL_FUNC_UNLOCK && context.Player.IsAllUnlocked;

    /// <summary>Only marks a place that quests point at.</summary>
    [Condition]
    internal static bool C_ANCHOR_ID_SHOW_PLOT_QUEST(string anchor = "") => true;

    /// <summary>
    /// A question without a case of its own holds, unlike in C_SPECIAL. For heroes and consorts it
    /// only matters that a number comes back, not which one: null stands for one that the player
    /// doesn't have.
    /// </summary>
    [Condition(KeepsEmpty = true)]
    internal static bool C_ID_JUDGE(PlayerContext context, EPlayer_C_IdJudgeFunc question, long id) => question switch
    {
        EPlayer_C_IdJudgeFunc.OBSOLETE => false,
        EPlayer_C_IdJudgeFunc.TRIBE_ID_UNLOCK => context.Player.HasTribe(id),
        EPlayer_C_IdJudgeFunc.JUD_SIMPLE_UNLOCK_ID => RuleKinds.CS_JUD_SIM_UNLOCK(context, id),
        EPlayer_C_IdJudgeFunc.HERO_ID_UNLOCK => context.Player.Hero(id, EHeroValueType.NONE) != null,
        EPlayer_C_IdJudgeFunc.CONSORT_ID_UNLOCK => context.Player.Consort(id, EConsortValueType.NONE) != null,
        EPlayer_C_IdJudgeFunc.PLAYER_BINDREWARD => context.Player.IsBound(id),
        EPlayer_C_IdJudgeFunc.SEVENDAY_FINISHED => context.Player.IsSevenDayFinished(id),
        _ => true
    };

    static bool In(long value, long min, long max) => PlayerContext.IsRange(value, min, max);
}

/// <summary>Conditions about one thing or person that the player may have.</summary>
static class OwnedKinds
{
    /// <summary>
    /// Goes to PTBLongRange.inRange directly, so a change to In below doesn't reach it.
    /// </summary>
    [Condition]
    internal static bool CS_HAS_ITEM(PlayerContext context, CommonItem item, long min, long max) =>
        PTBLongRange.inRange(context.Player.Held(item.itemType, item.itemId), min, max);

    [Condition]
    internal static bool CS_X_BAG_ITEM_COST(PlayerContext context, long item, int min, int max) => In(context.Player.Used(item), min, max);

    /// <summary>
    /// The first two numbers make the range of items, the last two bound the result: 100, 199, 5,
    /// -1 asks for at least 5 used from items 100 to 199.
    /// </summary>
    [Condition]
    internal static bool CS_X_BAG_ITEM_GROUP_COST(PlayerContext context, long first, long last, long min, long max) =>
        In(context.Player.UsedOf(new PTBLongRange(first, last)), min, max);

    /// <summary>
    /// With the hero alone, both sides are open and any number passes, so the condition asks
    /// whether the player has that hero.
    /// </summary>
    [Condition]
    internal static bool CS_X_HERO_V(
        PlayerContext context,
        long hero,
        EHeroValueType type = EHeroValueType.NONE,
        long min = -1,
        long max = -1) => In(context.Player.Hero(hero, type), min, max);

    /// <summary>
    /// The bounds of the count come first, and those of the value go into the search itself: 3, -1,
    /// a type, 50, -1 holds with three or more heroes whose value of that type is at least 50.
    /// </summary>
    [Condition(Error = "Can not read str for PlayerCondition_CS_HERO_COUNT[")]
    internal static bool CS_HERO_COUNT(
        PlayerContext context,
        long min,
        long max = -1,
        EHeroValueType type = EHeroValueType.NONE,
        long valueMin = -1,
        long valueMax = -1) => In(context.Player.Heroes(type, new PTBLongRange(valueMin, valueMax), []), min, max);

    [Condition]
    internal static bool CS_X_CONSORT_V(
        PlayerContext context,
        long consort,
        EConsortValueType type = EConsortValueType.NONE,
        long min = -1,
        long max = -1) => In(context.Player.Consort(consort, type), min, max);

    /// <summary>
    /// Max and type have no defaults here, unlike for heroes, so a text needs at least three
    /// arguments.
    /// </summary>
    [Condition(Error = "Can not read str for PlayerCondition_CS_CONSORT_COUNT[")]
    internal static bool CS_CONSORT_COUNT(
        PlayerContext context,
        long min,
        long max,
        EConsortValueType type,
        long valueMin = -1,
        long valueMax = -1) => In(context.Player.Consorts(type, new PTBLongRange(valueMin, valueMax)), min, max);

    /// <summary>
    /// HasTribe has to be asked as well: a tribe that the player doesn't have fails even where both
    /// bounds are open.
    /// </summary>
    [Condition]
    internal static bool CS_X_TRIBE_V(
        PlayerContext context,
        long tribe,
        ETribeValueType type = ETribeValueType.NONE,
        long min = -1,
        long max = -1) => context.Player.HasTribe(tribe) && In(context.Player.Tribe(tribe, type), min, max);

    [Condition]
    internal static bool CS_X_TRIBE_Y_BLDG_V(
        PlayerContext context,
        long tribe,
        int index,
        ETribeBuildingValueType type,
        int min,
        int max) => context.Player.HasTribe(tribe) && In(context.Player.Building(tribe, index, type), min, max);

    /// <summary>
    /// Null fails whatever the bounds are, which is what lets open bounds ask for mere possession.
    /// </summary>
    static bool In(long? value, long min, long max) => value is { } known && PlayerContext.IsRange(known, min, max);
}

/// <summary>Conditions and values that name rows or other expressions.</summary>
static class RuleKinds
{
    /// <summary>
    /// An id without a row gives null, which isn't true, so it fails, whereas a row with an empty
    /// condition holds. The context goes on unchanged, without the With(null) of the methods below.
    /// </summary>
    [Condition]
    internal static bool CS_JUD_COND_PRE(PlayerContext context, long id) =>
        context.Tables.conditionPreMap.getRef(id)?.condition_info.IsEnable(context) == true;

    [Condition]
    internal static bool CS_JUD_SIM_UNLOCK(PlayerContext context, long id)
    {
        // Declared with "using var", the underscore is a real variable: what With returns is
        // disposed when the method ends, after the result has been worked out.
        using var _ = context.With(null);
        return context.Tables.simpleUnlockMap.getRef(id)?.isConditionEnable(context) == true;
    }

    /// <summary>Compares two formulas, as in "CS_FROM_COMP:CS_V@LVL:CS_NUM@10:BIG_E".</summary>
    [Condition]
    internal static bool CS_FROM_COMP(
        PlayerContext context,
        PlayerVariableGroupObj left,
        PlayerVariableGroupObj right,
        EFROM_COMP_RET comparison)
    {
        // Only the sign of the order counts. If the left formula comes to 12 and the right one to
        // 10, it is positive, so BIG and BIG_E hold; a comparison that isn't listed fails.
        var order = left.CalculateVariableResult(context).CompareTo(right.CalculateVariableResult(context));
        return comparison switch
        {
            EFROM_COMP_RET.BIG => order > 0,
            EFROM_COMP_RET.EQUAL => order == 0,
            EFROM_COMP_RET.SMA => order < 0,
            EFROM_COMP_RET.BIG_E => order >= 0,
            EFROM_COMP_RET.SMA_E => order <= 0,
            _ => false
        };
    }

    /// <summary>
    /// Makes a condition usable as a number in a formula: added up, several of them tell how many
    /// hold.
    /// </summary>
    [Variable]
    internal static long CS_COND_V(PlayerContext context, PlayerConditionGroupObj condition)
    {
        using var _ = context.With(null);
        return condition.IsEnable(context) ? 1 : 0;
    }

    /// <summary>A formula of the tables, translated by the last row of the map that it reaches.</summary>
    [Variable]
    internal static long CS_CUSTOM_V(PlayerContext context, long formula, long map)
    {
        // A formula that isn't in the table gives 0, the same as a value that reaches no row of
        // the map.
        if (context.Tables.customValueTypeRefCore.getRef(formula) is not { } row)
            return 0;
        using var _ = context.With(null);
        var value = row.formula.CalculateVariableResult(context);
        // FindLast goes by the order of the list, not by the greatest src_value, so the rows of a
        // map must stand in rising order. With 0 giving 1, 10 giving 2 and 20 giving 3, a value of
        // 15 gives 2; were the row for 10 last, 25 would give 2 as well.
        return context.Tables.customValueMapRefCore.refList.FindLast(one => one.map_id == map && one.src_value <= value)?.target_value ?? 0;
    }
}
