/*
 * Tests bundles and files that are fetched from the test's own content network or unpacked from
 * archives. Bundles are packed into the served folder and, where needed, turned into archives by
 * Archive; then a core, a download manager or an unpacker is pointed at them. Requests tells how
 * often something was really fetched, Gate holds bundles back, and Cdn.Trouble breaks off a
 * transfer. What must hold after each failure is checked as well: old files stay, versions aren't
 * advanced and retries are counted.
 */
using System.Text;
using Client.Resources;
using Engine;
using SharpCompress.Common;
using SharpCompress.Writers.SevenZip;

namespace Tests;

/// <summary>Domains that live on the net, or are packed there.</summary>
public sealed class RemoteTests : CdnTest
{
    sealed class RemoteCore(string url) : _AKVResourceCore(null, url);

    sealed class NeededCore() : _AKVAsyncResourceCore("needed");

    sealed class PackedCore() : _AKVResourceCore("packed")
    {
        /// <summary>
        /// Makes the core treat what it fetches as archives, so everything served to it has to go
        /// through Archive first.
        /// </summary>
        protected override bool isRemoteResCompress => true;
    }

    [Fact]
    public void A_bundle_from_the_net_is_closed_when_it_is_idle()
    {
        Pack(Served, ("a.qpk", Text("a")));
        var core = new RemoteCore(Cdn.Address);
        var bundle = Wait(core.loadAsset("a.qpk"))!;
        Assert.Same(bundle, Wait(core.loadAsset("a.qpk")));
        var text = bundle.load<DataAsset>("text");
        // A counted operation keeps the bundle open however long it is idle, here for 120 frames.
        bundle.addLoadingOpCount();
        Frames(120);
        Assert.NotNull(bundle.assetBundle);
        bundle.onLoadingOpDone();
        // Idle time starts when the operation is done: after 25 frames the bundle is still open,
        // after 35 it is closed.
        Frames(25);
        Assert.NotNull(bundle.assetBundle);
        Frames(10);
        Assert.Null(bundle.assetBundle);
        // What was loaded from the bundle outlives its closing.
        Assert.Equal("a", text?.Text);
        // Closed bundles are opened anew as another object, but from the local copy: the network
        // was asked just once.
        Assert.NotSame(bundle, Wait(core.loadAsset("a.qpk")));
        Assert.Equal(1, Requests.Count(static path => path == "/a.qpk"));
    }

    [Fact]
    public void A_bundle_that_is_needed_shows_how_far_it_is()
    {
        Pack(Served, ("a.qpk", Text("a")));
        var core = new NeededCore();
        Wait(core.initRemoteResLoadMgr(Cdn.Address));
        // Shut before the load starts, so that the progress can be seen at 0; with the gate open
        // the bundle might have come already.
        Gate.Reset();
        var load = core.loadAsset("a.qpk");
        Until(() => core.getDownLoadProcess("a.qpk") == 0);
        Gate.Set();
        Assert.NotNull(Wait(load));
        // Progress is counted in ten-thousandths, so 10000 is all of it.
        Assert.Equal(10000, core.getDownLoadProcess("a.qpk"));
    }

    [Fact]
    public void A_bundle_from_the_net_is_fetched_again_only_if_it_has_changed_or_its_copy_is_damaged()
    {
        Pack(Served, ("a.qpk", Text("one")));
        // Each Open uses a new core, so only the copy on disk can save a request. The number is
        // the total of requests so far: the second Open adds none.
        Assert.Equal([("one", 1), ("one", 1)], [Open(), Open()]);
        Pack(Served, ("a.qpk", Text("two")));
        Assert.Equal(("two", 2), Open());
        // The file written last is the copy of "two" that was just fetched; with its content
        // spoilt, the bundle has to be fetched a third time.
        SafeFile.Write(Directory.GetFiles(Path.Combine(Folders.Data, "cache")).MaxBy(File.GetLastWriteTimeUtc)!, "noise");
        Assert.Equal(("two", 3), Open());

        (string?, int) Open() => (Read(new RemoteCore(Cdn.Address), "a.qpk"), Requests.Count(static path => path.EndsWith("a.qpk")));
    }

    [Fact]
    public void Archives_that_have_to_be_copied_out_are_tried_again()
    {
        var folder = Path.Combine(Packaged, "archives");
        Pack(folder, ("a.qpk", Text("a")));
        Archive(folder, ("a.qpk", "a.qpk"));
        var store = new KVLocalPatchInfo("game");
        Wait(store.init());
        var tries = 0;
        Assert.NotEqual(7, Wait(new KVAutoExpandPack(7, "archives", store, (source, target, done) =>
        {
            // Fails if the target exists, so whatever the first try left must be gone before the
            // second.
            File.Copy(Path.Combine(Packaged, source), target);
            // The first try is reported as failed although the file was copied, the second as
            // done.
            done(++tries > 1);
        }).init()));
        // Two tries were enough, and no temporary file is left of either.
        Assert.Equal((2, 0), (tries, Directory.GetFiles(Folders.Data, "__*.tmp").Length));
    }

    [Fact]
    public void A_group_of_bundles_has_one_progress()
    {
        Pack(Served, ("a.qpk", Text("a")), ("b.qpk", Text("b")));
        var source = new KVRemoteAssetBundleLoadMgr(4, 0, Cdn.Address);
        Wait(source.initVersionSet());
        var told = new List<int>();
        // An empty group succeeds and reports a single 0.
        Assert.True(Wait(new KVAssetBundleDownloadGroup(source).startMonitor(told.Add)));
        Assert.Equal([0], told);

        var group = new KVAssetBundleDownloadGroup(source);
        // A.qpk and a.qpk are the same bundle, so the total size counts it once.
        foreach (var path in (string[])["a.qpk", "A.qpk", "b.qpk"])
            group.addLoadItem(path);
        Assert.Equal(
            new FileInfo(Path.Combine(Served, "a.qpk")).Length + new FileInfo(Path.Combine(Served, "b.qpk")).Length,
            group.totalSize);
        Assert.True(Wait(group.startMonitor(told.Add)));
        // told[0] belongs to the empty group above, so this group's reports begin at index 1.
        Assert.Equal((0, 100), (told[1], told[^1]));

        // Deleted after the versions were read: the group can still add the file, but its download
        // fails, and so does the group.
        File.Delete(Path.Combine(Served, "__dependence.qpk"));
        group.addLoadItem("__dependence.qpk");
        Assert.False(Wait(group.startMonitor()));
    }

    [Fact]
    public void Bundles_of_any_address_are_opened_in_memory()
    {
        Pack(Served, ("a.qpk", Text("a")));
        SafeFile.Write(Path.Combine(Served, "text.qpk"), "no bundle at all");
        var downloads = new KVWWWDownloadMgr(retryCount: 1, saveLoadingSizeB: 1);
        var size = new FileInfo(Path.Combine(Served, "a.qpk")).Length;
        // Breaks off a transfer halfway, which the one retry has to make good.
        Cdn.Trouble.CutAfter(size / 2);
        var bundles = Wait(
            Task.WhenAll(((string[])["a.qpk", "a.qpk", "text.qpk"]).Select(name => downloads.download($"{Cdn.Address}/{name}", size))));
        Assert.Equal(["a", "a", null], bundles.Select(static bundle => bundle?.Load<DataAsset>("text")?.Text));
        // Each download was announced with the same size, which gives 3 * size. Only the two that
        // opened count as loaded, yet the manager is done despite the failure.
        Assert.Equal((true, 3 * size, 2 * size), (downloads.isDone, downloads.totalSize, downloads.loadedSize));
        // Two requests for a.qpk, one more for the broken transfer, and two for text.qpk, which is
        // no bundle at either try.
        Assert.Equal(5, Requests.Count);
    }

    /// <summary>Packs the bundles as archives, which hold them by these names.</summary>
    static void Archive(string folder, params (string Path, string Name)[] bundles)
    {
        foreach (var (path, name) in bundles)
        {
            using var archive = new MemoryStream();
            // The writer has to be closed before the bytes are taken, as it completes the archive
            // only then.
            using (var writer = new SevenZipWriter(archive, new SevenZipWriterOptions(CompressionType.LZMA)))
                writer.Write(name, new MemoryStream(File.ReadAllBytes(Path.Combine(folder, path))), null);
            SafeFile.Write(Path.Combine(folder, path), archive.ToArray());
        }
        // The archives replaced the bundles, so the versions must be written again to match the
        // new content.
        global::Pack.Indexes.WriteVersions(folder, [.. bundles.Select(static bundle => bundle.Path)]);
    }

    [Fact]
    public void A_packed_bundle_is_unpacked_into_the_store()
    {
        Pack(Served, ("ui/a.qpk", Text("a")), ("ui/b.qpk", Text("b")));
        // The entry ../b.qpk leads out of the folder and doesn't carry the bundle's name. It isn't
        // unpacked, while a.qpk is.
        Archive(Served, ("ui/a.qpk", "a.qpk"), ("ui/b.qpk", "../b.qpk"), ("__dependence.qpk", "__dependence.qpk"));
        var core = new PackedCore();
        Wait(core.initRemoteResLoadMgr(Cdn.Address));
        Assert.Equal(1, Wait(core.updateAllRes()));
        Assert.Equal(("a", null), (Read(core, "ui/a.qpk"), Read(core, "ui/b.qpk")));
    }

    [Fact]
    public void Packaged_archives_are_unpacked_once()
    {
        var folder = Path.Combine(Packaged, "archives");
        Pack(folder, ("ui/a.qpk", Text("a")), ("b.qpk", Text("b")));
        Archive(folder, ("ui/a.qpk", "a.qpk"), ("b.qpk", "other.qpk"));
        var store = new KVLocalPatchInfo("game");
        Wait(store.init());
        var told = new List<(long Done, long Total)>();
        long Expand(long last) =>
            Wait(new KVAutoExpandPack(last, "archives", store).init(Call("starts"), (done, total) => told.Add((done, total))));

        // The archive of b.qpk holds other.qpk instead, so not everything could be unpacked. The
        // old version 7 is returned, and the next start tries again.
        Assert.Equal(7, Expand(7));
        Assert.Equal((0, told[0].Total), (told[0].Done, told[^1].Done));
        // Packs only a.qpk, with new content, so this time all can be unpacked and a new version
        // is returned.
        Pack(folder, ("ui/a.qpk", Text("a2")));
        Archive(folder, ("ui/a.qpk", "a.qpk"));
        var version = Expand(7);
        Assert.NotEqual(7, version);
        Assert.Equal(version, Expand(version));
        // Expand ran three times but started twice: given the current version, it has nothing to
        // do.
        Assert.Equal(["starts", "starts"], Calls);
        Assert.Equal("a2", Bundle.Open(Path.Combine(store.patchLocalFullPath, "ui/a.qpk")).Load<DataAsset>("text")?.Text);
    }

    [Fact]
    public void Records_are_packed_and_unpacked()
    {
        var text = Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat("宫殿 palace ", 1000)));
        var packed = SevenZipTransition.Encoder(text);
        // 13 bytes are the header of LZMA data: 5 of properties and 8 of length. The text of
        // 14,000 bytes repeats itself, so it packs to under 1000.
        Assert.InRange(packed.Length, 13, 1000);
        Assert.Equal(text, SevenZipTransition.Decoder(packed));
        Assert.Equal(
            "input .lzma is too short",
            Assert.Throws<InvalidDataException>(() => SevenZipTransition.Decoder(packed[..4])).Message);
        Assert.Throws<InvalidDataException>(() => SevenZipTransition.Decoder(packed[..(packed.Length / 2)]));
        // A header alone, whose length claims 2^40 - 1 bytes with no data behind it; this must end
        // in the same exception as a cut-off text.
        Assert.Throws<InvalidDataException>(() => SevenZipTransition.Decoder([.. packed[..5], 255, 255, 255, 255, 255, 0, 0, 0]));
    }

    [Fact]
    public void A_single_file_takes_its_place_when_all_of_it_has_come()
    {
        SafeFile.Write(Path.Combine(Served, "patch.bin"), new byte[100_000]);
        var target = Path.Combine(Folders.Data, "patch.bin");
        SafeFile.Write(target, "old");
        void Load(string url, int retries) =>
            new KVHttpSingleDownloadDealer(url, target, Call("done"), Call("failed"), retries, 3000, 8000).startLoad();
        // Half of the 100,000 bytes arrive, and with no retries that is a failure.
        Cdn.Trouble.CutAfter(50_000);
        Load(Cdn.Address + "/patch.bin", 0);
        Until(() => Calls.Count == 1);
        Load("http://example.com/patch.bin", 0);
        Until(() => Calls.Count == 2);
        // Neither failure may have touched the file that was there before.
        Assert.Equal("old", File.ReadAllText(target));
        Load(Cdn.Address + "/patch.bin", 3);
        Until(() => Calls.Count == 3);
        Assert.Equal(["failed", "failed", "done"], Calls);
        Assert.Equal(100_000, new FileInfo(target).Length);
    }

    [Fact]
    public void A_new_configuration_is_reached_from_the_old_one()
    {
        // The port is 1000 plus the version, so the two configurations can be told apart as 1001
        // and 1002.
        foreach (var version in (string[])["1", "2"])
            Cdn.Publish("login_server/1/1", version, new { loginServerIp = "127.0.0.1", loginServerPort = 1000 + int.Parse(version) });
        using var client = new HttpClient();
        string Get(string name) => Wait(client.GetStringAsync($"{Cdn.Address}/login_server/1/1/{name}.txt"));
        // Publishing version 2 also gave the file of version 1 its next_version, by which a client
        // with the old configuration finds the new one.
        Assert.Equal("""{"version":"1","next_version":"2","config":{"loginServerIp":"127.0.0.1","loginServerPort":1001}}""", Get("1"));
        Assert.Equal("""{"version":"2","config":{"loginServerIp":"127.0.0.1","loginServerPort":1002}}""", Get("2"));
        Assert.Equal(Get("2"), Get("latest"));
        Assert.Equal("ok", Wait(client.GetStringAsync(Cdn.Address + "/game/check")));
        // The encoded slashes would lead out of the served folder, so the answer is 404.
        Assert.Equal(404, (int)Wait(client.GetAsync(Cdn.Address + "/game/..%2f..%2fetc/hostname")).StatusCode);
    }
}
