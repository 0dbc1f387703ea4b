/*
 * Exercises three kinds of object pool through small subclasses that create, reset and discard a
 * plain Item. The tests take items out, push them back, sometimes twice, and compare identity,
 * counts and the IsDestroyed mark. A pool needs init with a template before it can hand anything
 * out.
 */
using Client.Core;

namespace Tests;

public sealed class PoolTests : WorldTest
{
    sealed class Item
    {
        public bool IsDestroyed;
    }

    sealed class Tracked(int min, int max) : _AKVCacheController<Item, object>(min, max)
    {
        /// <summary>
        /// No template means no item, which is how popItem comes to return null before init.
        /// </summary>
        protected override Item? _createItem(object? template) => template == null ? null : new();
        protected override void _resetItem(Item item) { }
        protected override void _discardItem(Item item) => item.IsDestroyed = true;
    }

    sealed class Limited(int min, int max) : _AKVCacheUnExpandController<Item, object>(min, max)
    {
        protected override Item _createItem(object? template) => new();
        protected override void _resetItem(Item item) { }
    }

    sealed class Untracked() : _AKVUnsafeCacheController<Item, object>(1, 5)
    {
        protected override Item _createItem(object? template) => new();
        protected override void _resetItem(Item item) { }
    }

    [Fact]
    public void What_comes_back_twice_goes_to_one_owner()
    {
        var pool = new Untracked();
        pool.init(this);
        var item = pool.popItem();
        pool.pushBackCacheItem(item);
        // The second push must not put the item in twice, or two owners would share it. Taken out
        // again, it can be pushed back as usual.
        pool.pushBackCacheItem(item);
        Assert.Same(item, pool.popItem());
        Assert.NotSame(item, pool.popItem());
        pool.pushBackCacheItem(item);
        Assert.Same(item, pool.popItem());
    }

    [Fact]
    public void A_pool_follows_the_need()
    {
        var pool = new Tracked(10, 50);
        Assert.Null(pool.popItem());
        pool.init(this);
        Assert.Equal(10, pool.totalCount);
        // One more than the maximum of 50 is in use at once, so the pool makes the item and keeps
        // all 51 when they return. The second round of pushes changes nothing.
        var items = Enumerable.Range(0, 51).Select(_ => pool.popItem()!).ToList();
        items.ForEach(pool.pushBackCacheItem);
        items.ForEach(pool.pushBackCacheItem);
        Assert.Equal((51, 0), (pool.totalCount, pool.usedItemList.Count));
    }

    [Fact]
    public void Surplus_is_destroyed()
    {
        // The minimum lies above the maximum, so init makes 60 items. As they come back the pool
        // keeps 50 and discards 10.
        var pool = new Tracked(60, 50);
        pool.init(this);
        var items = Enumerable.Range(0, 60).Select(_ => pool.popItem()!).ToList();
        items.ForEach(pool.pushBackCacheItem);
        Assert.Equal((50, 10), (pool.totalCount, items.Count(static item => item.IsDestroyed)));
    }

    [Fact]
    public void A_destroyed_item_never_comes_back()
    {
        var pool = new Tracked(2, 5);
        pool.init(this);
        var item = pool.popItem()!;
        // discard also destroys the item that is still in use. Pushed back later it must be
        // refused, or a new owner would get a dead one after the second init.
        pool.discard();
        Assert.True(item.IsDestroyed);
        pool.pushBackCacheItem(item);
        pool.init(this);
        Assert.All(Enumerable.Range(0, 3), _ => Assert.False(pool.popItem()!.IsDestroyed));
    }

    [Fact]
    public void A_limited_pool_hands_out_one_more_than_its_maximum()
    {
        var pool = new Limited(1, 5);
        pool.init(this);
        var items = Enumerable.Range(0, 7).Select(_ => pool.popItem()).ToList();
        // A maximum of 5 allows six items out, and the seventh request gets null. Bringing one
        // back makes room again.
        Assert.Equal([null], items.Skip(6));
        pool.pushBackCacheItem(items[0]);
        Assert.NotNull(pool.popItem());
    }
}
