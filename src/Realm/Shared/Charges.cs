namespace Realm.Shared;

/// <summary>Asks how much longer a charge takes to grow for a player than its row says; below 0 it is quicker.</summary>
public sealed record FurtherChargeSeconds(EPlayerLazyCD Kind);

/// <summary>Energies and other counters that fill up again by themselves, also while the player is away.</summary>
[Belonging(EItemType.LAZY_CD)]
public sealed class Charges : Belonging
{
    sealed class Charge
    {
        public long Count, Most, SinceMs;
    }

    sealed class ChargeFile
    {
        public Dictionary<EPlayerLazyCD, Charge> Charges = [];
    }

    public override long Count(Player player, long id) => player.Tables.lazyCdRefCore.getRef(id) is { } row ? Fill(player, row).Count : 0;

    public override void Change(Player player, long id, long count)
    {
        var row = player.Tables.lazyCdRefCore.Row(id);
        var charge = Fill(player, row);
        charge.Count = Math.Min(
            checked(charge.Count + count),
            row.is_can_excceed_limit ? int.MaxValue : Math.Max(charge.Count, charge.Most));
        Tell(player, row);
    }

    /// <summary>What is missing to the limit.</summary>
    public static long Room(Player player, EPlayerLazyCD kind) =>
        Fill(player, player.Tables.lazyCdRefCore.Row((long)kind)) is var charge && charge.Count < charge.Most
            ? charge.Most - charge.Count
            : 0;

    [Effect]
    internal static void S_SET_CD_FULL(Player player, EPlayerLazyCD kind) => player.Refill(kind);

    [On]
    internal static void Retell(Player player, ClockLeapt leap) => Rows(player).ForEach(row => Tell(player, row));

    [On]
    internal static void FollowLimits(Player player, PropertiesChanged change)
    {
        foreach (var row in Rows(player))
            if (player.Get<ChargeFile>().Charges.GetValueOrDefault(row.cd_type) is { } charge && charge.Most != Most(player, row))
                Tell(player, row);
    }

    internal static List<Common_PlayerLazyCD> All(Player player) => Rows(player).ConvertAll(row => ToInfo(player, row));

    static List<PlayerLazyCDRefObj> Rows(Player player) => player.Tables.lazyCdRefCore.makeNewAllRefList();

    static long PeriodMs(Player player, PlayerLazyCDRefObj row) =>
        Math.Max(row.durantion + player.Sum(new FurtherChargeSeconds(row.cd_type)), 1) * Period.Second;
    static long Most(Player player, PlayerLazyCDRefObj row) => row.count_max + player.Property(row.property_add_count_max);

    /// <summary>Adds what has grown since the last look, under the limit of that time.</summary>
    static Charge Fill(Player player, PlayerLazyCDRefObj row)
    {
        var charges = player.Get<ChargeFile>().Charges;
        var now = player.Clock.NowMs;
        var most = Most(player, row);
        if (!charges.TryGetValue(row.cd_type, out var charge))
            charges[row.cd_type] = charge = new Charge { Count = most, Most = most, SinceMs = now };
        var period = PeriodMs(player, row);
        var grown = Math.Max(0, now - charge.SinceMs) / period;
        // While it is full, no time counts towards the next one.
        if (charge.Count + grown >= charge.Most)
        {
            charge.Count = Math.Max(charge.Count, charge.Most);
            charge.SinceMs = now;
        }
        else
        {
            charge.Count += grown;
            charge.SinceMs += grown * period;
        }
        charge.Most = most;
        return charge;
    }

    static void Tell(Player player, PlayerLazyCDRefObj row) => player.Push(new GS2GC_019_050_OnPlayerLazyCdChged(ToInfo(player, row)));

    static Common_PlayerLazyCD ToInfo(Player player, PlayerLazyCDRefObj row)
    {
        var charge = Fill(player, row);
        var period = (int)PeriodMs(player, row);
        var left = charge.Count >= charge.Most ? 0 : period - (int)(player.Clock.NowMs - charge.SinceMs);
        return new((int)row.cd_type, 0, left, (int)charge.Count, (int)charge.Most, 1, period);
    }
}

/// <summary>Charges are belongings like any other; these are the short words for them.</summary>
public static class ChargeWords
{
    public static long Has(this Player player, EPlayerLazyCD kind) => player.Has(EItemType.LAZY_CD, (long)kind);
    public static void Spend(this Player player, EPlayerLazyCD kind, long count = 1) => player.Pay(EItemType.LAZY_CD, (long)kind, count);

    /// <summary>Beyond the limit where the table allows it.</summary>
    public static void Add(this Player player, EPlayerLazyCD kind, long count) => player.Add(EItemType.LAZY_CD, (long)kind, count);

    public static void Refill(this Player player, EPlayerLazyCD kind) => player.Add(kind, Charges.Room(player, kind));
}
