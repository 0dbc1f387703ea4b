/*
 * Checks upgrades of a stored world by closing the realm and opening its folder again with a
 * chosen list of numbered upgrades. Pay builds an upgrade that notes its number in _run and pays
 * crystals, and Open clears that list, so it tells what the latest opening ran. Sql reads and
 * writes the stored data directly, past the realm's own objects.
 */
using Protocol;
using Realm;
using Realm.Core;
using Realm.Shared;
using Realm.Storage;

namespace Tests;

public sealed class UpgradeTests : RuleTest
{
    enum Fruit { Apple, [Formerly(9001, "Peach")] Plum }

    [Formerly(9002, "UpgradeTests.Sack")]
    sealed class Basket
    {
        [Formerly(9003, "Sold")] public long Given;
        public SortedDictionary<Fruit, int> Held = [];
        public Maker By = new("", 0);
    }

    sealed record Maker([property: Formerly(9004, "Called")] string Name, int Age);

    readonly List<string> _run = [];

    /// <summary>Today's world, opened by a program that knows these upgrades, too.</summary>
    void Open(params (int Number, Action<LocalRealm> Run)[] upgrades)
    {
        // The running realm is closed before its folder is taken again; the two must not hold the
        // world at once.
        Realm.Dispose();
        _run.Clear();
        var world = WorldLock.Take(Folder);
        try
        {
            Realm = new LocalRealm(world, declare: rules => Array.ForEach(upgrades, one =>
                rules.Add(one.Number, new Upgrade($"{one.Number}", one.Run))));
        }
        catch (IOException)
        {
            // A realm that failed to open doesn't give the lock back here, so it is released by
            // hand; the next Open in the same test needs the folder.
            world.Dispose();
            throw;
        }
    }

    (int, Action<LocalRealm>) Pay(int number, long crystals) => (number, realm =>
    {
        // Noted when the upgrade runs, not when it is declared, so _run shows the real order.
        _run.Add($"{number}");
        realm.Players.All.ForEach(player => player.Add(ECurrency.CRYSTAL, crystals));
    });

    [Fact]
    public void Each_upgrade_runs_once_in_its_order_and_not_for_who_comes_later()
    {
        var (cid, before) = (Enter().Cid, Enter().Has(ECurrency.CRYSTAL));
        // Declared in reverse, to show that the number decides the order and not the declaration.
        Open(Pay(9002, 20), Pay(9001, 1));
        Assert.Equal(["9001", "9002"], _run);
        Assert.Equal(before, Enter("Mei").Has(ECurrency.CRYSTAL));
        Open(Pay(9001, 1), Pay(9002, 20), Pay(9003, 300));
        Assert.Equal(["9003"], _run);
        Open(Pay(9001, 1), Pay(9002, 20), Pay(9003, 300));
        Assert.Empty(_run);
        // 321 is 1 + 20 + 300: each payment has arrived once over three openings.
        Assert.Equal(before + 321, Realm.Players.Find(cid)!.Has(ECurrency.CRYSTAL));
    }

    [Fact]
    public void What_was_interrupted_leaves_the_world_as_it_was_and_runs_again_as_a_whole()
    {
        var player = Enter();
        var before = player.Has(ECurrency.CRYSTAL);
        var version = Sql("PRAGMA user_version");
        // The first upgrade has already paid 1 crystal when the second throws, so there is
        // something to take back.
        var fault = Assert.Throws<IOException>(() => Open(Pay(9001, 1), (9002, static _ => throw new InvalidOperationException("a bug"))));
        Assert.Contains("a bug", fault.Message);
        Assert.Equal(version, Sql("PRAGMA user_version"));
        Open(Pay(9001, 1), Pay(9002, 20));
        // 21 is 1 + 20; had the payment of the interrupted opening stayed, it would be 22.
        Assert.Equal(before + 21, Realm.Players.Find(player.Cid)!.Has(ECurrency.CRYSTAL));
        // Its program of before knows neither, and must not touch what they have made.
        Assert.Throws<IOException>(() => Open());
    }

    [Fact]
    public void Former_names_are_read_and_the_new_ones_written_and_what_is_gone_takes_nothing_along()
    {
        // Quince is no Fruit and Gone is no member of Basket, so both must vanish, while Sold,
        // Peach and Called are read under their new names.
        const string Old = """{"Sold":3,"Held":{"Apple":1,"Quince":{"Count":4},"Peach":2},"By":{"Called":"Lin","Age":7},"Gone":"a word"}""";
        Sql($"INSERT INTO value VALUES (0, 'UpgradeTests.Sack', '{Old}')");
        // An upgrade can still read a field that has no member any more: "a word" has 6
        // characters, and 3 + 6 gives the 9 expected below.
        Open((9004, static realm =>
            realm.Store.Get<Basket>().Given += $"{realm.Store.Former(Store.Everybody, "UpgradeTests.Sack")!["Gone"]}".Length));
        Assert.Equal(
            """{"Given":9,"Held":{"Apple":1,"Plum":2},"By":{"Name":"Lin","Age":7}}""",
            Sql("SELECT CAST(value AS TEXT) FROM value WHERE kind = 'UpgradeTests.Basket'"));
        Assert.Empty(Realm.Mishaps);
    }
}
