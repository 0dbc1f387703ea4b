/*
 * Tests the memory budget and the caches that live under it. QXMemoryMgr derives its limits from
 * the device's memory and discards registered caches, the least wanted first, when too much is
 * held or the system reports low memory. The first tests register made-up caches with fixed sizes;
 * the later ones load real bundles and see whether textures and pooled objects go when, and only
 * when, nobody uses them. The manager is shared, so tests set MemoryMB or register caches before
 * they let frames run.
 */
using Client.App;
using Client.Core;
using Client.Resources;
using Engine;
using Tables;

namespace Tests;

public sealed class MemoryTests : ResourceTest
{
    /// <summary>
    /// A cache whose size, layer, order and use are fixed by the test; being discarded only writes
    /// its name to freed.
    /// </summary>
    sealed class Cache(List<string> freed, string name, float size, int layer, long order = 0, bool isUsed = false) : BaseMemoryAllocate
    {
        public override float useMemory => size;
        protected override int keepLayer => layer;
        protected override long keepOrderInLayer => order;
        protected override bool _getInUse() => isUsed;
        public override void discardCache() => freed.Add(name);
    }

    void Add(string name, float size, int layer, long order = 0, bool isUsed = false) =>
        QXMemoryMgr.instance.regCacheController(EMemoryResType.TD_SCENE, name, new Cache(Calls, name, size, layer, order, isUsed));

    [Theory]
    [InlineData(4096, 600, 400, 5)]
    [InlineData(4000, 300, 200, 4)]
    [InlineData(1500, 50, 20, 0)]
    [InlineData(600, 30, 10, 0)]
    public void The_budget_follows_the_machine(int memory, float limit, float left, int effects)
    {
        ((HeadlessDevice)World.Device).MemoryMB = memory;
        var budget = QXMemoryMgr.instance;
        Assert.Equal((limit, left, effects), (budget.memoryLimit, budget.memoryReleaseLeft, budget.sfxHoldCount));
    }

    [Fact]
    public void The_least_wanted_goes_first_until_there_is_room()
    {
        // These four make 600 in all. "used" is in the lowest layer but in use, and "kept" is in
        // the layer that is never given up, so only "old" and "new" can go, "old" first by its
        // lower order. 300 remain.
        Add("kept", 150, BaseMemoryAllocate.KeptLayer);
        Add("new", 150, 1, long.MaxValue);
        Add("old", 150, 1, 5);
        Add("used", 150, 0, isUsed: true);
        Frames(2);
        Assert.Equal(["old", "new"], Calls);
        Frames(2);
        // Only "kept" and "used" are left, and even low memory must not take them.
        QXMemoryMgr.instance.onCallBackLowMemory();
        Assert.Equal(2, Calls.Count);
        // 100 more fit into the budget, so passing frames leave it alone; low memory takes it all
        // the same.
        Add("later", 100, 1);
        Frames(2);
        Assert.Equal(2, Calls.Count);
        QXMemoryMgr.instance.onCallBackLowMemory();
        Assert.Equal(["old", "new", "later"], Calls);
    }

    [Fact]
    public void Fifty_windows_with_pictures_give_their_memory_back()
    {
        const int Windows = 50;
        var picture = Picture(1000, 1000);
        Pack(Path.Combine(Packaged, "game"), [.. Enumerable.Range(1, Windows).SelectMany(i => new (string, Action<BundleWriter>)[]
        {
            ($"textures/tex_{i}.qpk", bundle => bundle.Add($"tex_{i}_1", "texture", picture)),
            ($"sprites/spt_{i}.qpk", bundle =>
            {
                // The sprite has no data of its own: it is an area of page0, which it names as a
                // need. Each window thus brings two textures.
                bundle.Add("page0", "texture", picture);
                bundle.Add($"spt_{i}_1", "sprite", null, ("needs", $"sprites/spt_{i}.qpk#page0"), ("area", "0 0 32 32"));
            }),
        })]);
        ((HeadlessDevice)World.Device).MemoryMB = 600;
        var none = World.Device.Graphics.TextureCount;
        var most = 0;
        for (var i = 1; i <= Windows; i++)
        {
            var pictures = new KVResObjListContainer();
            var window = new SceneObject("window", UIRoot.Current.Object);
            window.Add<RawImage>().Texture = Wait(GTextureResObjCore.instance.loadObj(i, 1, pictures));
            window.Add<Image>().Sprite = Wait(GSpriteResObjCore.instance.loadObj(i, 1, pictures));
            // Room made for this window must not have cost it a picture that it shows.
            Assert.NotEqual(0, window.Get<RawImage>()!.Texture!.Handle);
            Frames(2);
            most = Math.Max(most, World.Device.Graphics.TextureCount - none);
            window.Destroy();
            // Ends the hold on both pictures, which are then merely cached and may be freed for
            // later windows.
            pictures.discard();
        }
        // 50 windows with two textures each would reach 100 if nothing were freed. At a memory of
        // 600 the limit is 30, so the peak stays near it; a peak under 20 would mean that hardly
        // anything is cached.
        Assert.InRange(most, 20, 31);
        QXMemoryMgr.instance.onCallBackLowMemory();
        Assert.Equal(none, World.Device.Graphics.TextureCount);
    }

    [Fact]
    public void A_pool_loads_its_template_and_is_freed_when_the_memory_is_needed()
    {
        Pack(Path.Combine(Packaged, "game"), ("props/lamp.qpk", bundle => bundle.Add("lamp", "object", "<scene/>"u8.ToArray())));
        ((HeadlessDevice)World.Device).MemoryMB = 600;
        var pools = new GameObject_CacheMgrAutoLoad("props", EMemoryResType.SHOW_CASE_PROP);
        var path = CommonAssetPathInfo.readFromStr("props/lamp:lamp");
        var lamps = new List<SceneObject>();
        string? key = null;
        // Cancelled before the template has loaded; its callback must never run, which the last
        // check of Calls proves.
        pools.cancelPopItem(path!.makeIndexName(), pools.popItem(path, (_, _) => Calls.Add("cancelled")));
        for (var i = 0; i < 16; i++)
            pools.popItem(path, (name, lamp) =>
            {
                // The pool hands out the name under which a lamp has to be pushed back.
                key = name;
                lamps.Add(lamp!);
            });
        Until(() => lamps.Count == 16);
        // All sixteen lamps are out, so neither they nor their template may be released.
        QXMemoryMgr.instance.releaseUnusedMemory();
        Assert.All(lamps, static lamp => Assert.False(lamp.IsDestroyed));
        lamps.ForEach(lamp => pools.pushBackItem(key!, lamp));
        QXMemoryMgr.instance.releaseUnusedMemory();
        Assert.All(lamps, static lamp => Assert.True(lamp.IsDestroyed));
        Assert.Null(pools.getLastCache());
        // A missing bundle still calls back, with null for the object, so the text ends after
        // "missing ".
        pools.popItem("missing", "props/missing.qpk", "lamp", (_, lamp) => Calls.Add($"missing {lamp?.Name}"));
        Until(() => Calls.Count > 0);
        Assert.Equal(["missing "], Calls);
    }

    [Fact]
    public void Figures_come_back_to_the_pool_of_their_index()
    {
        Pack(Path.Combine(Packaged, "game"), ("actor/actor_3.qpk", bundle => bundle.Add("actor_3_1", "object", "<scene/>"u8.ToArray())));
        var pools = new GameObject_CacheMgr("figures", minCacheCount: 1, maxCacheCount: 5);
        var figures = new List<SceneObject?>();
        // Pops a figure and runs frames until its callback has come; the result may be null, so
        // the count of figures tells, not the value.
        SceneObject? Pop(int subId)
        {
            var count = figures.Count;
            pools.popItem(new GActorIndex { mainId = 3, subId = subId }, (_, figure) => figures.Add(figure));
            Until(() => figures.Count > count);
            return figures[^1];
        }
        // Built apart from the indexes that Pop makes: a pool is found by the values of its index.
        var index = new GActorIndex { mainId = 3, subId = 1 };
        var first = Pop(1);
        var second = Pop(1);
        Assert.NotSame(first, second);
        Assert.Equal((2, true), (pools.getUseCount(index), pools.isLoadItem(index)));
        pools.pushBackItem(index, second);
        Assert.Same(second, Pop(1));
        // The bundle holds no figure 2. The failed pop must not count as a use, as the next check
        // shows.
        Assert.Null(Pop(2));
        Assert.Equal(0, pools.getUseCount(new GActorIndex { mainId = 3, subId = 2 }));
        // Destroys the figures that are still out, too: both first and second are in use here. The
        // index can be loaded again afterwards.
        pools.discard(index);
        Assert.True(first!.IsDestroyed && second!.IsDestroyed);
        Assert.NotNull(Pop(1));
        pools.discard();
        Assert.True(figures[^1]!.IsDestroyed);
    }
}
