/*
 * Runs the table loader over bundles the tests choose and checks how it spreads the work and
 * reports what it can't read. Pack writes a bundle without the named tables and makes it the
 * current packaged content, so it has to come before Load. Load starts the reading, pumps frames
 * until a callback raises _done and returns the frame count. Failure texts gather in _shown.
 */
using Client.Config;
using Client.Core;
using Engine;
using Tables;

namespace Tests;

public sealed class TableLoaderTests : PumpTest
{
    readonly List<string> _shown = [];
    int _done;

    static int TableCount => new GRefdataCoreMgr().Loaded().Count();

    static void Pack(params string[] missing)
    {
        var root = Path.Combine(Folders.Data, "content");
        var writer = new BundleWriter(TableLoader.BundlePath);
        // A table left out counts as missing, while one with no bytes is present but has no rows.
        // The one row of hero_level shows that real data still arrives.
        foreach (var table in new GRefdataCoreMgr().Loaded().Select(table => table.Table).Except(missing))
            writer.Add(table, "data", table == "hero_level" ? "level\tneed_gold\n7\t70"u8.ToArray() : []);
        SafeFile.Write(Path.Combine(root, "game", TableLoader.BundlePath), writer.ToBytes());
        PackagedFiles.Use(root);
    }

    /// <summary>How many frames it took.</summary>
    int Load()
    {
        TableLoader.instance.ShowFailure = _shown.Add;
        GRefdataCoreMgr.instance.InitAllRefCoreAsync(() => _done++, 5);
        // The second call comes while the first load is running. Its callback must run too, so
        // _done ends at 2.
        GRefdataCoreMgr.instance.InitAllRefCoreAsync(() => _done++, 5);
        Assert.True(GRefdataCoreMgr.instance.isInited);
        var frames = 0;
        for (; _done == 0 && frames < 100; frames++)
            Frames();
        return frames;
    }

    [Fact]
    public void All_tables_are_read_five_a_frame()
    {
        // Whole division plus one: 12 tables would take 12 / 5 + 1 = 3 frames.
        Assert.Equal(TableCount / 5 + 1, Load());
        Assert.Equal(2, _done);
        Assert.Empty(_shown);
        Assert.Equal("1", GRefdataCoreMgr.instance.general?.refdata_version);
        // With the tables loaded the callback runs inside the call, so _done is 3 without another
        // frame.
        GRefdataCoreMgr.instance.InitAllRefCoreAsync(() => _done++, 5);
        Assert.Equal(3, _done);
    }

    [Fact]
    public void A_missing_table_is_told_and_the_rest_works()
    {
        Pack("hero", "reward");
        Load();
        Assert.Equal("Init Game Res hero, reward Fail!", Assert.Single(_shown));
        Assert.Equal(70, GRefdataCoreMgr.instance.heroLevelRefCore.getRef(7)?.need_gold);
        Assert.Null(GRefdataCoreMgr.instance.heroRefCore.getRef(1));
    }

    [Fact]
    public void A_missing_bundle_is_one_failure()
    {
        PackagedFiles.Use(Path.Combine(Folders.Data, "content"));
        Load();
        Assert.Equal($"Init Game Res {TableLoader.BundlePath} Fail!", Assert.Single(_shown));
        Assert.Equal(TableCount, TableLoader.instance.Failed.Count);
    }
}
