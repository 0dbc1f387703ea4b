using System.Globalization;

namespace Realm.Features.Commands;

/// <summary>What developers can ask for in the console of the game.</summary>
static class CommandRules
{
    const string Help = "time +3h (or d, m, s), give TYPE ID COUNT, param NAME VALUE, buff ID SECONDS, wait TYPE SECONDS";

    [Handles]
    internal static GS2GC_004_002_RetGmCommand Obey(GC2GS_004_002_ReqGmCommand request, Player player) =>
        new(Obey(player, (request.command ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries)) ?? Help);

    /// <returns>What there is to say about it; null for words that mean nothing.</returns>
    public static string? Obey(Player player, string[] words) => words switch
    {
        ["time", var lead] when ReadTime(lead) is { } ms => MoveOn(player.Realm.Clock, ms),
        ["give", var type, var id, var count]
            when Enum.TryParse<EItemType>(type, true, out var kind) && long.TryParse(id, out var item) && long.TryParse(count, out var number) =>
            Give(player, kind, item, number),
        ["param", var name, var text] when Enum.TryParse<EPlayerParam>(name, true, out var param) && long.TryParse(text, out var value) =>
            Set(player, param, value),
        ["buff", var id, var span] when long.TryParse(id, out var buff) && int.TryParse(span, out var seconds) => Add(player, buff, seconds),
        ["wait", var name, var span] when Enum.TryParse<EPlayerTickingCD>(name, true, out var type) && int.TryParse(span, out var seconds) =>
            Wait(player, type, seconds),
        _ => null
    };

    /// <summary>Milliseconds of a text such as "+3h"; null if it is none.</summary>
    public static long? ReadTime(string text)
    {
        if (text is not ['+', .. var number, var unit] || !double.TryParse(number, CultureInfo.InvariantCulture, out var count) || count is < 0 or > 100_000)
            return null;
        return unit switch
        {
            'd' => (long)(count * Period.Day),
            'h' => (long)(count * Period.Hour),
            'm' => (long)(count * Period.Minute),
            's' => (long)(count * 1000),
            _ => null
        };
    }

    static string MoveOn(RealmClock clock, long ms)
    {
        clock.MoveOn(ms);
        return $"{DateTimeOffset.FromUnixTimeMilliseconds(clock.NowMs):yyyy-MM-dd HH:mm}";
    }

    static string Give(Player player, EItemType type, long id, long count)
    {
        player.Reward(new Common_ItemInfo((int)type, id, count));
        return "given";
    }

    static string Set(Player player, EPlayerParam param, long value)
    {
        player.SetParam(param, value);
        return "set";
    }

    static string Add(Player player, long buff, int seconds)
    {
        player.AddBuff(buff, seconds);
        return "given";
    }

    static string Wait(Player player, EPlayerTickingCD type, int seconds)
    {
        player.StartWait(type, seconds);
        return "started";
    }
}
