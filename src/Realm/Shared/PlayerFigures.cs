namespace Realm.Shared;

/// <summary>For a player who has just chosen a name and a figure.</summary>
public sealed record CharacterMade;

/// <summary>For a player whose entry in the lists of others has changed: name, level, head, favour or alliance.</summary>
public sealed record EntryChanged;

public sealed record ParamChanged(EPlayerParam Param, long Old, long Value);

/// <summary>To be raised by whoever <see cref="AddsAttribute"/> to the player's properties, when that share has changed.</summary>
public sealed record PropertiesChanged;

/// <summary>The player's own figures, for the rules of all features.</summary>
public static class PlayerFigures
{
    static readonly EPlayerParam[] s_daily =
    [
        EPlayerParam.DAILY_FLAGS,
        EPlayerParam.DAILY_SPECIALTY_GOLD,
        EPlayerParam.DAILY_SPECIALTY_FOOD,
        EPlayerParam.DAILY_SPECIALTY_SOLDIER,
        EPlayerParam.DAILY_HEROUP_CRIT,
        EPlayerParam.DAILY_AFFAIR_COUNT,
        EPlayerParam.BAZAAR_USED_FREE_LUCK_NUM,
        EPlayerParam.LEVY_GOLD_NUM,
        EPlayerParam.LEVY_FOOD_NUM,
        EPlayerParam.LEVY_SOLDIER_NUM,
        EPlayerParam.ARENA_FREE_ATTACK_COUNT,
        EPlayerParam.ARENA_ITEM_ATTACK_COUNT,
        EPlayerParam.TODAY_ADULT_VISIT_COUNT,
        EPlayerParam.WORSHIP_FLAG,
    ];

    public static PlayerFile File(this Player player) => player.Get<PlayerFile>();

    public static long Param(this Player player, EPlayerParam param) => player.File().Params.GetValueOrDefault(param);

    /// <summary>Changes a parameter and tells the client.</summary>
    public static void SetParam(this Player player, EPlayerParam param, long value)
    {
        var old = player.Param(param);
        player.File().Params[param] = value;
        player.Push(new GS2GC_004_054_OnPlayerParamUpdated((int)param, value));
        player.Raise(new ParamChanged(param, old, value));
        if (param == EPlayerParam.LEVEL)
            player.Raise(new PropertiesChanged());
        if (param is EPlayerParam.LEVEL or EPlayerParam.ICON or EPlayerParam.ICON_BGK or EPlayerParam.GEAR)
            player.Raise(new EntryChanged());
    }

    public static void AddParam(this Player player, EPlayerParam param, long count = 1) =>
        player.SetParam(param, player.Param(param) + count);

    public static int VipLevel(this Player player)
    {
        var vip = player.Tables.vipRefCore;
        var favour = player.Has(ECurrency.VIP_EXP);
        return (int)vip.Keys.Where(level => vip.getRef(level)!.vip_exp <= favour).DefaultIfEmpty().Max();
    }

    /// <summary>The sum of what all features add to it.</summary>
    public static long Property(this Player player, EPlayerPropertyType type) => type == EPlayerPropertyType.NONE ? 0 : player.Sum(type);

    /// <summary>What all its entries of that type come to.</summary>
    public static long Of(this PlayerPropertyModifier? bonus, EPlayerPropertyType type) =>
        bonus?.propertyObjList.Where(one => one.type == type).Sum(static one => one.value) ?? 0;

    [Adds]
    internal static long Bonus(Player player, EPlayerPropertyType type) =>
        (player.Tables.general?.player_property).Of(type)
        + (player.Tables.playerLevelMap.getRef(player.Param(EPlayerParam.LEVEL))?.player_property).Of(type)
        + (player.Tables.vipRefCore.getRef(player.VipLevel())?.player_property).Of(type);

    [Adds]
    internal static long Value(Player player, EPlayerValueType type) => type switch
    {
        EPlayerValueType.LVL => player.Param(EPlayerParam.LEVEL),
        EPlayerValueType.VIP_LVL => player.VipLevel(),
        _ => 0
    };

    [On]
    internal static void BeginDay(Player player, DayBegins day)
    {
        foreach (var count in s_daily)
            if (player.Param(count) != 0)
                player.SetParam(count, 0);
        player.AddParam(EPlayerParam.LOGIN_DAY_COUNT);
        player.Record(ERecordValueType.PLAYER_LOGIN);
    }
}
