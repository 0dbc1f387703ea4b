/*
 * Changes the realm's clock and chance, or one player's belongings and state, from typed
 * arguments. Commands for the whole realm take a LocalRealm, the others a Player. Time, Give and
 * Param check their input and throw a FormatException before they change anything. Give goes
 * through the same Pay and Reward as the features' rules, so those raise ItemChanged here too.
 */
using System.Globalization;

namespace Realm.Shared;

/// <summary>What walks and developers need to reach any state. Features declare their own commands alike.</summary>
static class BasicCommands
{
    [Command("moves the clock on, as by +3h; also d, m and s; or until it shows a time, as 8:00")]
    internal static void Time(LocalRealm realm, string leap)
    {
        if (TimeOnly.TryParseExact(leap, "H:mm", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time))
        {
            var clock = realm.Clock;
            var ms = time.Ticks / TimeSpan.TicksPerMillisecond;
            // A time that is past or just now means tomorrow's: at 10:00, 8:00 moves on 22 hours,
            // while 10:30 moves on 30 minutes.
            clock.MoveOn(
                (clock.LastMidnightMs + ms > clock.NowMs ? clock.LastMidnightMs : clock.NowMs + clock.MsToMidnight) + ms - clock.NowMs);
            return;
        }
        // The last character is the unit and fractions count: +1.5h is 90 minutes. The range keeps
        // out negative numbers and NaN, and applies before the unit is multiplied in.
        if (leap is not ['+', .. var number, var unit]
            || !double.TryParse(number, CultureInfo.InvariantCulture, out var count)
            || count is not (>= 0 and <= 100_000))
            throw new FormatException($"'{leap}' is no leap");
        realm.Clock.MoveOn((long)(count * unit switch
        {
            'd' => Period.Day,
            'h' => Period.Hour,
            'm' => Period.Minute,
            's' => Period.Second,
            _ => throw new FormatException($"'{unit}' is no unit"),
        }));
    }

    /// <summary>
    /// The same results come again only if the same draws follow in the same order.
    /// </summary>
    [Command("lets all chance fall as it did with this seed before")]
    internal static void Dice(LocalRealm realm, int seed) => realm.Dice = new Random(seed);

    [Command("gives something to all who play now, as HERO 105 1 or CURRENCY GOLD 500")]
    internal static void Give(Player player, EItemType type, string what, long count)
    {
        var id = CommonItem.ReadId(type, what);
        // Without a declared Belonging, paying or rewarding would fail later with an
        // InvalidOperationException.
        if (Belonging.Of(type) == null || !player.Tables.Has(new CommonItem(type, id)))
            throw new FormatException($"there is no {type} {what}");
        // Reward refuses counts below 0, so -500 becomes a payment of 500, itself refused if the
        // player has less. A count of 0 gives nothing.
        if (count < 0)
            player.Pay(new CommonCostItem(type, id, -count));
        else
            player.Reward(EGameEvent.GM_CMD, new CommonCostItem(type, id, count));
    }

    [Command("lists what they have")]
    internal static string Holds(Player player) => string.Join('\n', Holdings.Of(player, player.Tables));

    [Command("sets one of their parameters, as LEVEL 20")]
    internal static void Param(Player player, EPlayerParam name, long value)
    {
        // Only LEVEL needs a row in its table; for other names any value from 0 up will do.
        // IsDefined stops numbers that name no parameter.
        if (value < 0 || !Enum.IsDefined(name) || name == EPlayerParam.LEVEL && player.Tables.playerLevelMap.getRef(value) == null)
            throw new FormatException($"there is no {name} {value}");
        player.SetParam(name, value);
    }

    [Command("gives them a bonus")]
    internal static void Buff(Player player, long id, int seconds) => player.AddBuff(id, seconds);

    [Command("lets them wait, as LEVY_GOLD 60")]
    internal static void Wait(Player player, EPlayerTickingCD type, int seconds) => player.StartWait(type, seconds);
}
