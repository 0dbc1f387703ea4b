namespace Realm.Features.Profile;

/// <summary>What lasts for a while: bonuses, and the times that a player must wait. Clients count them down by themselves.</summary>
public static class Spans
{
    internal sealed class SpanFile
    {
        public Dictionary<long, Buff> Buffs = [];
        public Dictionary<EPlayerTickingCD, Wait> Waits = [];
    }

    internal sealed record Buff(int Layers, long StartMs, long EndMs);
    internal sealed record Wait(int Seconds, long EndMs);

    /// <summary>Gives a bonus of the table, or one more layer of it. What is left of its time is kept where the table says so.</summary>
    public static void AddBuff(this Player player, long id, int seconds)
    {
        var (buffs, now) = (player.Get<SpanFile>().Buffs, player.Realm.Clock.NowMs);
        if (player.Realm.Tables.playerBuffMap.getRef(id) is not { } row)
            return;
        var old = buffs.GetValueOrDefault(id) is { } buff && buff.EndMs > now ? buff : new Buff(0, now, now);
        buffs[id] = new Buff(old.Layers + 1, old.StartMs, (row.is_continue_time_on_add ? old.EndMs : now) + seconds * 1000L);
        player.Push(new GS2GC_004_053_PushPlayerBuffInfo(ToInfo(id, buffs[id], now)));
    }

    public static void RemoveBuff(this Player player, long id)
    {
        if (player.Get<SpanFile>().Buffs.Remove(id))
            player.Push(new GS2GC_004_052_PushPlayerBuffRemove(id));
    }

    /// <summary>Lets the player wait, from now on.</summary>
    public static void StartWait(this Player player, EPlayerTickingCD type, int seconds)
    {
        var wait = player.Get<SpanFile>().Waits[type] = new Wait(seconds, player.Realm.Clock.NowMs + seconds * 1000L);
        player.Push(new GS2GC_016_050_OnPlayerCdChged(ToInfo(player, type, wait)));
    }

    public static bool IsWaiting(this Player player, EPlayerTickingCD type) =>
        player.Get<SpanFile>().Waits.GetValueOrDefault(type)?.EndMs > player.Realm.Clock.NowMs;

    internal static List<Common_PlayerBuffInfo> Buffs(this Player player)
    {
        var (buffs, now) = (player.Get<SpanFile>().Buffs, player.Realm.Clock.NowMs);
        foreach (var (id, _) in buffs.Where(one => one.Value.EndMs <= now).ToList())
            buffs.Remove(id);
        return [.. buffs.Select(one => ToInfo(one.Key, one.Value, now))];
    }

    internal static List<Common_PlayerTickingCD> Waits(this Player player) =>
        [.. player.Get<SpanFile>().Waits.Where(one => player.IsWaiting(one.Key)).Select(one => ToInfo(player, one.Key, one.Value))];

    static Common_PlayerBuffInfo ToInfo(long id, Buff buff, long now) => new(id, buff.Layers, buff.StartMs, buff.EndMs - now);

    static Common_PlayerTickingCD ToInfo(Player player, EPlayerTickingCD type, Wait wait) =>
        new((int)type, (int)((wait.EndMs - player.Realm.Clock.NowMs + 999) / 1000), wait.Seconds);
}
