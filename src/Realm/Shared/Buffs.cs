/*
 * Keeps a player's timed bonuses by id, each with a count of layers and one end that all its
 * layers share. AddBuff stores the new state and sets a BuffEnds for that end; when it comes due,
 * End calls RemoveBuff, which drops all layers at once. Both raise PropertiesChanged, since Bonus
 * feeds the layers into the player's properties.
 */
namespace Realm.Shared;

/// <summary>Bonuses that last for a while.</summary>
public static class Buffs
{
    sealed class BuffFile
    {
        public Dictionary<long, Buff> Buffs = [];
    }

    sealed record Buff(int Layers, long StartMs, long EndMs);

    internal sealed record BuffEnds(long Id);

    /// <summary>Gives a bonus of the table, or one more layer of it. What is left of its time is kept where the table says so.</summary>
    public static void AddBuff(this Player player, long id, int seconds)
    {
        var buffs = player.Get<BuffFile>().Buffs;
        var now = player.Clock.NowMs;
        var row = player.Tables.playerBuffMap.Row(id);
        var old = buffs.GetValueOrDefault(id) ?? new Buff(0, now, now);
        // With 40 s left and 60 s added, the buff ends in 100 s if the row continues its time,
        // else in 60 s; a new one gets 60 s either way.
        var from = row.is_continue_time_on_add ? old.EndMs : now;
        var buff = new Buff(old.Layers + 1, old.StartMs, from + seconds * Period.Second);
        buffs[id] = buff;
        player.At(buff.EndMs, new BuffEnds(id));
        player.Push(new GS2GC_004_053_PushPlayerBuffInfo(new(id, buff.Layers, buff.StartMs, buff.EndMs - now)));
        player.Raise(new PropertiesChanged());
    }

    public static void RemoveBuff(this Player player, long id)
    {
        if (!player.Get<BuffFile>().Buffs.Remove(id))
            return;
        // Records compare by value, so a fresh BuffEnds with this id equals the one that AddBuff
        // set.
        player.Cancel(new BuffEnds(id));
        player.Push(new GS2GC_004_052_PushPlayerBuffRemove(id));
        player.Raise(new PropertiesChanged());
    }

    [On]
    internal static void End(Player player, BuffEnds buff) => player.RemoveBuff(buff.Id);

    [On]
    internal static void Retell(Player player, ClockLeapt leap) =>
        All(player).ForEach(buff => player.Push(new GS2GC_004_053_PushPlayerBuffInfo(buff)));

    /// <summary>
    /// Three layers of 50 add 150; a buff without a row in the table adds 0.
    /// </summary>
    [Adds]
    internal static long Bonus(Player player, EPlayerPropertyType type) =>
        player.Get<BuffFile>().Buffs.Sum(one => (player.Tables.playerBuffMap.getRef(one.Key)?.player_pro_add).Of(type) * one.Value.Layers);

    [Effect] internal static void S_ADD_BUFF(Player player, long id, int seconds) => player.AddBuff(id, seconds);
    [Effect] internal static void S_DEL_BUFF(Player player, long id) => player.RemoveBuff(id);

    /// <summary>
    /// An end that has passed but is not yet handled shows as 0 left.
    /// </summary>
    internal static List<Common_PlayerBuffInfo> All(Player player) =>
        [
            .. player.Get<BuffFile>()
                .Buffs.Select(one => new Common_PlayerBuffInfo(
                    one.Key,
                    one.Value.Layers,
                    one.Value.StartMs,
                    Math.Max(0, one.Value.EndMs - player.Clock.NowMs))),
        ];
}
