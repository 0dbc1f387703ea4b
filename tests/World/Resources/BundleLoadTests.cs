/*
 * Tests how resource cores open packed bundles and share them and their pictures. Most tests pack
 * a few small bundles into a folder, start a core on it and compare the order of the callbacks in
 * Calls, the log or the number of textures with what is expected. Callbacks come in pairs, one
 * called as soon as the bundle is there and one a frame or so later, so the tests step frames
 * between their checks.
 */
using Client.App;
using Client.Core;
using Client.Resources;
using Engine;

namespace Tests;

public sealed class BundleLoadTests : ResourceTest
{
    /// <summary>
    /// Makes a callback that writes its name to Calls, with " failed" added on failure, and checks
    /// that a bundle is handed over exactly when success is reported.
    /// </summary>
    _assetDownloadedDelegate Note(string name) => (isSuc, bundle) =>
    {
        Assert.Equal(isSuc, bundle != null);
        Calls.Add(isSuc ? name : name + " failed");
    };

    [Fact]
    public void All_who_ask_share_one_bundle_and_are_called_in_their_order()
    {
        Pack(Path.Combine(Packaged, "game"), ("a.qpk", Text("a")));
        var core = Start();
        Read(core, "a.qpk");
        // Read has opened the bundle already, so the first callback runs inside this call, while
        // the second waits for a later frame.
        core.loadAsset("a.qpk", Note("open"), Note("open, late"));
        Assert.Equal(["open"], Calls);
        Frames(2);
        Assert.Equal(["open", "open, late"], Calls);

        Calls.Clear();
        KVAssetBundleObj? first = null, second = null;
        // A new core has nothing open yet, so the requests below meet while the bundle is still to
        // be loaded.
        core = Start();
        core.loadAsset("A.qpk", Note("first"), Note("first, late"));
        core.loadAsset("a.qpk", (_, bundle) => first = bundle);
        // A callback that throws must not keep the ones behind it from being called.
        core.loadSynAsset("a.qpk", static (_, _) => throw new InvalidOperationException("on purpose"));
        core.loadSynAsset("a.qpk", Note("second"), Note("second, late"));
        core.loadSynAsset("a.qpk", (_, bundle) => second = bundle);
        Frames();
        Assert.Equal(["first", "second"], Calls);
        Assert.Same(first, second);
        Frames();
        Assert.Equal(["first", "second", "first, late", "second, late"], Calls);
    }

    [Fact]
    public void What_a_bundle_needs_is_open_before_it()
    {
        // p needs q and r, q needs s, and r needs p again; this circle must neither hang the load
        // nor open p twice.
        Pack(Path.Combine(Packaged, "game"),
            ("p.qpk", Text("p", "q.qpk", "r.qpk")), ("q.qpk", Text("q", "s.qpk")), ("r.qpk", Text("r", "p.qpk")), ("s.qpk", Text("s")));
        var core = Start();
        var opened = Logged(() =>
        {
            Entry.showDebugOutput = true;
            KVSOGlobalSetting.Instance.logLevel = KVLogLevel.DEBUG;
            Assert.Equal("p", Read(core, "p.qpk"));
        }).Where(line => line.Contains("Load AssetBundle:")).Select(line => Path.GetFileName(line)).ToList();
        // The names are sorted since only their number matters here: each bundle is opened once.
        // The order that counts, s before q, is checked on the unsorted list.
        Assert.Equal(["__dependence.qpk", "p.qpk", "q.qpk", "r.qpk", "s.qpk"], opened.Order());
        Assert.True(opened.IndexOf("s.qpk") < opened.IndexOf("q.qpk"));
    }

    [Fact]
    public void What_is_missing_or_damaged_fails_for_everyone()
    {
        Pack(Path.Combine(Packaged, "game"), ("a.qpk", Text("a")), ("b.qpk", Text("b")));
        // Written after Pack, so the index still lists a.qpk although its content is no bundle.
        SafeFile.Write(Path.Combine(Packaged, "game", "a.qpk"), "no bundle at all");
        var core = Start();
        foreach (var path in (string[])["a.qpk", "c.qpk", "../plat/version", ""])
            core.loadAsset(path, Note("now"), Note("late"));
        // Four paths with two callbacks each make eight calls, and none of them may be left out.
        Until(() => Calls.Count == 8);
        Assert.All(Calls, static call => Assert.EndsWith("failed", call));
        Assert.Equal("b", Read(core, "b.qpk"));
        Assert.False(new PlatResCore().hasResources);
    }

    [Fact]
    public void A_picture_is_shared_by_its_users_and_stays_until_its_memory_is_needed()
    {
        Pack(Path.Combine(Packaged, "game"), ("textures/tex_7.qpk", bundle => bundle.Add("tex_7_1", "texture", Picture(64, 64))));
        Wait(GameResCore.instance.init());
        int Textures() => World.Device.Graphics.TextureCount;
        var none = Textures();
        var window = new KVResObjListContainer();
        var icon = new KVResObjSingleContainer();
        for (var round = 0; round < 3; round++)
        {
            var shown = Wait(GTextureResObjCore.instance.loadObj(7, 1, window));
            Assert.Same(shown, Wait(GTextureResObjCore.instance.loadObj(7, 1, icon)));
            Assert.Equal(none + 1, Textures());
            // The icon's container holds one object, so asking for the absent picture 2 also ends
            // its hold on picture 1. From here on only the window keeps the texture.
            Assert.Null(Wait(GTextureResObjCore.instance.loadObj(7, 2, icon)));
            Assert.Equal(none + 1, Textures());
            QXMemoryMgr.instance.onCallBackLowMemory();
            Assert.Equal(none + 1, Textures());
            // Without users the texture stays cached; only the next call for low memory frees it.
            // The following round then has to load it anew.
            window.discard();
            Assert.Equal(none + 1, Textures());
            QXMemoryMgr.instance.onCallBackLowMemory();
            Assert.Equal(none, Textures());
        }
    }

    [Fact]
    public void A_developers_picture_is_shared_and_keeps_its_borders()
    {
        Pack(Path.Combine(Packaged, "plat"), ("ui/skin.qpk", bundle => bundle.Add("frame", "texture", Picture(32, 32))));
        var textures = KVResourceDataCore.Instance.textureMgr;
        var share = textures.requestResource("ui/skin.qpk#frame");
        Assert.Same(share, textures.requestResource("UI/skin.qpk#frame"));
        var frame = new SquaredTextureObj(share.obj, boardSize: 8);
        void Draw(DebugGui gui) => frame.GUIDraw(new Rect(0, 0, 100, 40));
        DebugGui.Current.Drawing += Draw;
        Frames();
        // A border of 8 cuts the picture into three columns and three rows, which makes 9 quads.
        Assert.Equal(9, World.Device.Graphics.Counts.Quads);
        DebugGui.Current.Drawing -= Draw;

        var texture = share.obj!;
        // Two requests were made, so two releases are in balance, and the texture still lives
        // after them. The third is one too many and is logged as an error.
        share.release();
        share.release();
        Assert.NotEqual(0, texture.Handle);
        Assert.Contains("Error: Resource: ui/skin.qpk#frame release operation error!", Logged(share.release));
        Assert.Null(textures.requestResource("ui/skin.qpk#nothing").obj);
    }
}
