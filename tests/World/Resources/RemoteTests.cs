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

    sealed class PackedCore() : _AKVResourceCore("packed")
    {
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
        bundle.addLoadingOpCount();
        Frames(120);
        Assert.NotNull(bundle.assetBundle);
        bundle.onLoadingOpDone();
        Frames(25);
        Assert.NotNull(bundle.assetBundle);
        Frames(10);
        Assert.Null(bundle.assetBundle);
        Assert.Equal("a", text?.Text);
        Assert.NotSame(bundle, Wait(core.loadAsset("a.qpk")));
        Assert.Equal(2, Requests.Count(static path => path == "/a.qpk"));
    }

    [Fact]
    public void A_packed_bundle_is_unpacked_into_the_store()
    {
        Pack(Served, ("ui/a.qpk", Text("a")), ("ui/b.qpk", Text("b")));
        foreach (var name in (string[])["a.qpk", "b.qpk", "__dependence.qpk"])
        {
            var path = Directory.GetFiles(Served, name, SearchOption.AllDirectories).Single();
            var bundle = File.ReadAllBytes(path);
            using var archive = new MemoryStream();
            using (var writer = new SevenZipWriter(archive, new SevenZipWriterOptions(CompressionType.LZMA)))
                writer.Write(name == "b.qpk" ? "../b.qpk" : name, new MemoryStream(bundle), null);
            SafeFile.Write(path, archive.ToArray());
        }
        global::Pack.Indexes.WriteVersions(Served, ["ui/a.qpk", "ui/b.qpk", "__dependence.qpk"]);
        var core = new PackedCore();
        Wait(core.initRemoteResLoadMgr(Cdn.Address));
        Assert.Equal(1, Wait(core.updateAllRes()));
        Assert.Equal(("a", null), (Read(core, "ui/a.qpk"), Read(core, "ui/b.qpk")));
    }

    [Fact]
    public void Records_are_packed_and_unpacked()
    {
        var text = Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat("宫殿 palace ", 1000)));
        var packer = SevenZipTransition.instance;
        var packed = packer.Encoder(text);
        Assert.InRange(packed.Length, 13, 1000);
        Assert.Equal(text, packer.Decoder(packed));
        Assert.Equal("input .lzma is too short", Assert.Throws<InvalidDataException>(() => packer.Decoder(packed[..4])).Message);
        Assert.Throws<InvalidDataException>(() => packer.Decoder(packed[..(packed.Length / 2)]));
        Assert.Throws<InvalidDataException>(() => packer.Decoder([.. packed[..5], 255, 255, 255, 255, 255, 0, 0, 0]));
    }

    [Fact]
    public void A_single_file_takes_its_place_when_all_of_it_has_come()
    {
        SafeFile.Write(Path.Combine(Served, "patch.bin"), new byte[100_000]);
        var target = Path.Combine(Folders.Data, "patch.bin");
        SafeFile.Write(target, "old");
        void Load(string url, int retries) =>
            new KVHttpSingleDownloadDealer(url, target, Call("done"), Call("failed"), retries, 3000, 8000).startLoad();
        Cdn.Trouble.CutAfter(50_000);
        Load(Cdn.Address + "/patch.bin", 0);
        Until(() => Calls.Count == 1);
        Load("http://example.com/patch.bin", 0);
        Until(() => Calls.Count == 2);
        Assert.Equal("old", File.ReadAllText(target));
        Load(Cdn.Address + "/patch.bin", 3);
        Until(() => Calls.Count == 3);
        Assert.Equal(["failed", "failed", "done"], Calls);
        Assert.Equal(100_000, new FileInfo(target).Length);
    }

    [Fact]
    public void A_new_configuration_is_reached_from_the_old_one()
    {
        foreach (var version in (string[])["1", "2"])
            Cdn.Publish("login_server/1/1", version, new { loginServerIp = "127.0.0.1", loginServerPort = 1000 + int.Parse(version) });
        using var client = new HttpClient();
        string Get(string name) => Wait(client.GetStringAsync($"{Cdn.Address}/login_server/1/1/{name}.txt"));
        Assert.Equal("""{"version":"1","next_version":"2","config":{"loginServerIp":"127.0.0.1","loginServerPort":1001}}""", Get("1"));
        Assert.Equal("""{"version":"2","config":{"loginServerIp":"127.0.0.1","loginServerPort":1002}}""", Get("2"));
        Assert.Equal(Get("2"), Get("latest"));
        Assert.Equal("ok", Wait(client.GetStringAsync(Cdn.Address + "/game/check")));
        Assert.Equal(404, (int)Wait(client.GetAsync(Cdn.Address + "/game/..%2f..%2fetc/hostname")).StatusCode);
    }
}
