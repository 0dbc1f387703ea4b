/*
 * Packs bundles into a packaged folder and a served one, starts the core, runs updateAllRes and
 * compares what can be read afterwards. The constructor lays out both folders; Restart then
 * disposes the last core and empties the request log, and tests change the served folder or
 * Cdn.Trouble around it. updateAllRes returns 0 when it got through and a larger number when
 * something failed. The last two tests leave the network out and drive KVLocalPatchInfo with a
 * list file written by hand.
 */
using Client.Resources;
using Engine;

namespace Tests;

/// <summary>Updates from a content network of this machine.</summary>
public sealed class UpdateTests : CdnTest
{
    public UpdateTests()
    {
        // One bundle for each case: a differs, b is the same in both, ui/new is only served and
        // gone is only packaged.
        Pack(Path.Combine(Packaged, "game"), ("a.qpk", Text("a1")), ("b.qpk", Text("b1")), ("gone.qpk", Text("gone")));
        Pack(Served, ("a.qpk", Text("a2")), ("b.qpk", Text("b1")), ("ui/new.qpk", Text("new")));
    }

    /// <summary>The core as the next start of the game makes it.</summary>
    GameResCore Restart(GameResCore? last = null)
    {
        last?.Dispose();
        Requests.Clear();
        var core = Start();
        Wait(core.initRemoteResLoadMgr(Cdn.Address));
        return core;
    }

    [Fact]
    public void What_has_changed_is_downloaded_once()
    {
        var asked = 0L;
        var told = new List<(long Loaded, long Total)>();
        var core = Restart();
        Gate.Reset();
        Assert.Equal(0, Wait(core.updateAllRes((loaded, _, total, _) =>
        {
            told.Add((loaded, total));
            Gate.Set();
        }, size =>
        {
            asked = size;
            return Task.FromResult(true);
        })));
        // Only a and ui/new make up the size: b is the same already, and gone needs no download.
        var size = new FileInfo(Path.Combine(Served, "a.qpk")).Length + new FileInfo(Path.Combine(Served, "ui/new.qpk")).Length;
        Assert.Equal((size, (0, size), (size, size)), (asked, told[0], told[^1]));
        Assert.Equal(told.Order(), told);
        // UI/New.qpk finds ui/new.qpk, so case doesn't matter, and gone reads as null although it
        // was packaged.
        Assert.Equal(
            ("a2", "b1", "new", null),
            (Read(core, "a.qpk"), Read(core, "b.qpk"), Read(core, "UI/New.qpk"), Read(core, "gone.qpk")));
        Assert.Equal("a2", Bundle.Find<DataAsset>("a.qpk", "text")?.Text);

        core = Restart(core);
        Assert.Equal((0, "a2"), (Wait(core.updateAllRes()), Read(core, "a.qpk")));
        // Restart emptied the log, so the second update got by with the version alone and fetched
        // no bundle again.
        Assert.Equal(["/version"], Requests);
    }

    [Fact]
    public void A_flipped_byte_is_refused_and_the_old_copy_stays()
    {
        var core = Restart();
        Wait(core.updateAllRes());
        Pack(Served, ("a.qpk", Text("a3")), ("b.qpk", Text("b3")));
        core = Restart(core);
        Cdn.Trouble.Garbled = "a.qpk";
        Assert.Equal(1, Wait(core.updateAllRes()));
        Assert.Equal(("a2", "b3"), (Read(core, "a.qpk"), Read(core, "b.qpk")));
        Cdn.Trouble.Garbled = null;
        // No second update runs here: reading alone gets a3 once the bytes arrive whole.
        Assert.Equal("a3", Read(core, "a.qpk"));
    }

    [Fact]
    public void Without_the_network_everything_serves_as_it_is()
    {
        var core = Restart();
        Wait(core.updateAllRes());
        Cdn.Trouble.IsDown = true;
        core = Restart(core);
        Assert.Equal(1, Wait(core.updateAllRes()));
        Assert.Equal(
            ("a2", "b1", "new", "gone"),
            (Read(core, "a.qpk"), Read(core, "b.qpk"), Read(core, "ui/new.qpk"), Read(core, "gone.qpk")));

        Cdn.Trouble.IsDown = false;
        Assert.Equal(0, Wait(core.updateAllRes()));
        Pack(Served, [("a.qpk", Text("a3")), .. Enumerable.Range(0, 20).Select(i => ($"{i}.qpk", Text("new")))]);
        // The core starts while the network is still up and loses it for the downloads, so all 21
        // bundles fail: a and the new ones from 0 to 19.
        core = Restart(core);
        Cdn.Trouble.IsDown = true;
        var start = Time.Real;
        Assert.Equal(21, Wait(core.updateAllRes()));
        Assert.InRange(Time.Real - start, 25, 40);
        Assert.Equal("a2", Read(core, "a.qpk"));
    }

    [Fact]
    public void A_lost_connection_costs_only_what_was_lost()
    {
        var large = new byte[300_000];
        new Random(1).NextBytes(large);
        Pack(Served, ("large.qpk", bundle => bundle.Add("text", "data", large)));
        var core = Restart();
        Cdn.Trouble.CutAfter(200_000);
        Assert.Equal(0, Wait(core.updateAllRes()));
        Assert.Equal((1, 2), (Cdn.Trouble.Cuts, Requests.Count(static path => path == "/large.qpk")));
        // Starting over after the cut would send 200,000 + 300,000 bytes. Staying below 320,000
        // shows that the second request goes on where the first broke off.
        Assert.InRange(Cdn.Trouble.SentBytes, 300_000, 320_000);
    }

    [Theory]
    [InlineData("../../x.qpk")]
    [InlineData("/x.qpk")]
    [InlineData("c:/x.qpk")]
    [InlineData("__kv_patch.info")]
    public void No_path_leads_out_of_the_store(string path)
    {
        var store = new KVLocalPatchInfo("game");
        var source = Path.Combine(Folders.Data, "source");
        var outside = Path.Combine(Folders.Data, "x.qpk");
        SafeFile.Write(source, "content");
        SafeFile.Write(outside, "mine");
        // The list itself carries the bad path, so init has to drop the entry and still keep
        // version 7.
        SafeFile.Write(Path.Combine(store.patchLocalFullPath, "__kv_patch.info"), $"7\n{path}:00:1:4\n");
        var info = new KVAssetBundleVersionInfo(path, "00", 1, 7);
        Wait(store.init());
        Assert.Null(store.getTempDownloadLocalFile(info));
        Assert.False(Wait(store.addUnCompressPatchFileInfo(info, source)));
        store.removePatchAsset(path);
        Assert.Empty(store.getAllAssetPatchInfoList());
        Assert.Equal(("mine", "content", 7), (File.ReadAllText(outside), File.ReadAllText(source), store.resourceVersion));
    }

    [Fact]
    public void The_list_of_the_store_is_read_as_far_as_it_makes_sense()
    {
        var folder = Path.Combine(Folders.Data, "game");
        SafeFile.Write(Path.Combine(folder, "ui/main.qpk"), "content");
        SafeFile.Write(Path.Combine(folder, "b.qpk"), "content");
        // With no __kv_patch.info there, init reads this file. Spaces around the version, the
        // empty line and a fifth field do no harm; an entry of three fields is dropped, as is one
        // without a file. Of two spellings of one path the first wins, hence ab and not cd.
        SafeFile.Write(
            Path.Combine(folder, "__kv_patch.tmp"),
            " 12 \n\nui/Main.qpk:ab:12:7:later\nb.qpk:ab:12\nUI/main.qpk:cd:13:7\nmissing.qpk:ab:1:7\nb.qpk:ab:2:7\n");
        var store = new KVLocalPatchInfo("game");
        Wait(store.init());
        Assert.Equal(
            (12, "ab", 2),
            (store.resourceVersion, store.getAssetPatchVersionInfo("UI/MAIN.qpk")?.hashTag, store.getAllAssetPatchInfoList().Count));
        Assert.True(Wait(store.savePatchInfo()));
        Assert.Equal("12\nui/Main.qpk:ab:12:7\nb.qpk:ab:2:7\n", File.ReadAllText(Path.Combine(folder, "__kv_patch.info")));
    }
}
