namespace Realm.Features.Profile;

/// <summary>Energies and other counters that fill up again by themselves, also while the player is away.</summary>
public static class Charges
{
    internal sealed class Charge
    {
        public long Count, SinceMs;
    }

    internal sealed class ChargeFile
    {
        public Dictionary<EPlayerLazyCD, Charge> Charges = [];
    }

    /// <summary>Takes one, or answers that none is left.</summary>
    public static bool Spend(this Player player, EPlayerLazyCD kind, int count = 1)
    {
        if (player.Realm.Tables.lazyCdRefCore.getRef((long)kind) is not { } row || Fill(player, row) is not { } charge || charge.Count < count)
            return false;
        charge.Count -= count;
        player.Push(new GS2GC_019_050_OnPlayerLazyCdChged(ToInfo(player, row)));
        return true;
    }

    internal static List<Common_PlayerLazyCD> All(Player player)
    {
        var table = player.Realm.Tables.lazyCdRefCore;
        return [.. table.Keys.Select(key => ToInfo(player, table.getRef(key)!))];
    }

    /// <summary>Adds what has grown since the last look.</summary>
    static Charge Fill(Player player, PlayerLazyCDRefObj row)
    {
        var (charges, now) = (player.Get<ChargeFile>().Charges, player.Realm.Clock.NowMs);
        if (!charges.TryGetValue(row.cd_type, out var charge))
            charges[row.cd_type] = charge = new Charge { Count = row.count_max, SinceMs = now };
        var period = Math.Max(row.durantion, 1) * 1000L;
        var grown = (now - charge.SinceMs) / period;
        // While it is full, no time counts towards the next one.
        if (charge.Count + grown >= row.count_max)
            (charge.Count, charge.SinceMs) = (Math.Max(charge.Count, row.count_max), now);
        else
            (charge.Count, charge.SinceMs) = (charge.Count + grown, charge.SinceMs + grown * period);
        return charge;
    }

    static Common_PlayerLazyCD ToInfo(Player player, PlayerLazyCDRefObj row)
    {
        var (charge, period) = (Fill(player, row), row.durantion * 1000);
        var left = charge.Count >= row.count_max ? 0 : period - (int)(player.Realm.Clock.NowMs - charge.SinceMs);
        return new((int)row.cd_type, 0, left, (int)charge.Count, row.count_max, 1, period);
    }
}
