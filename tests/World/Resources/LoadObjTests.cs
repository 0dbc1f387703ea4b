/*
 * Tests objects that count their users, load once for all of them and are released when the last
 * one leaves. Loaded and Stage stand for such objects: they write each load and release to a list,
 * and End reports the load as done, so a test decides when that happens. Group loads several
 * objects as one, and QXReplaceLoadObjMgr swaps the object on show for its successor. Nearly every
 * test compares the exact order of loads, callbacks and releases.
 */
using Client.Resources;

namespace Tests;

public sealed class LoadObjTests : PumpTest
{
    /// <summary>Notes what it is told to do. It is loaded at once, or when the test says so.</summary>
    sealed class Loaded(List<string> calls, bool atOnce = false) : _AKVBasicLoadObj
    {
        public void End() => _setLoadDone();

        protected override void _loadOp()
        {
            calls.Add("load");
            // Reports the end inside the load operation, so callbacks run before load has returned
            // to its caller.
            if (atOnce)
                End();
        }

        protected override void _discard() => calls.Add("release");
    }

    sealed class Group(params _AKVBasicLoadObj[] objects) : _AKVLoadObjMgr
    {
        protected override void _getLoadObjList(List<_AKVBasicLoadObj> list) => list.AddRange(objects);
    }

    [Fact]
    public void Users_share_one_load_and_the_last_one_releases_it()
    {
        var it = new Loaded(Calls);
        // With no user yet, a discard has no effect and must not upset the count.
        it.discard();
        it.load(Call("a"));
        it.load(Call("b"));
        it.regLoadDoneDelegate(Call("c"));
        it.End();
        it.load(Call("d"));
        // load was called three times, so two discards leave the object loaded. Two more bring one
        // release, not two.
        it.discard();
        it.discard();
        Assert.Equal(["load", "a", "b", "c", "d"], Calls);
        it.discard();
        it.discard();
        Assert.Equal(["load", "a", "b", "c", "d", "release"], Calls);
        Assert.Contains("Error: Set Load Done Multi times!", Logged(it.End));
    }

    [Fact]
    public void Who_leaves_early_is_still_called_and_what_comes_late_is_released()
    {
        var it = new Loaded(Calls);
        it.load(Call("a"));
        // The only user leaves during the load: its callback still runs at End, and the release
        // follows.
        it.discard();
        it.End();
        it.load(Call("b"));
        // Given up while loading, the object is wanted again by "c", which joins the load under
        // way. Thus there is no second "load" before "b" and "c".
        it.forceDiscard();
        it.load(Call("c"));
        it.End();
        Assert.True(it.isLoaded);
        it.forceDiscard();
        Assert.False(it.isInited);
        Assert.Equal(["load", "a", "release", "load", "b", "c", "release"], Calls);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_callback_may_discard_it(bool atOnce)
    {
        var it = new Loaded(Calls, atOnce);
        // The same object goes through every round, so a count left wrong by one round would show
        // in the next.
        for (var i = 0; i < 100; i++)
        {
            Calls.Clear();
            it.load(it.discard);
            if (!atOnce)
                it.End();
            Assert.Equal(["load", "release"], Calls);
            Assert.False(it.isInited);
        }
    }

    [Fact]
    public void A_callback_may_discard_it_and_load_it_again()
    {
        var it = new Loaded(Calls, atOnce: true);
        it.load(() =>
        {
            // This runs inside the first load; the release must be complete before the object is
            // loaded again.
            it.discard();
            it.load(Call("again"));
        });
        Assert.Equal(["load", "release", "load", "again"], Calls);
        Assert.True(it.isLoaded);
        it.discard();
        Assert.Equal("release", Calls[^1]);
    }

    [Fact]
    public void A_group_is_loaded_when_all_of_it_is()
    {
        var (a, b) = (new Loaded(Calls), new Loaded(Calls, atOnce: true));
        new Group().loadAllObj(Call("nothing"));
        var group = new Group(a, b);
        group.loadAllObj(Call("all"));
        // An empty group is done at once. Of the other, b is finished but a is not, so "all" has
        // to wait for a.End.
        Assert.Equal(["nothing", "load", "load"], Calls);
        a.End();
        group.discardAllObj();
        Assert.Equal(["all", "release", "release"], Calls[3..]);
    }

    sealed class Stage : QXLoadObj<string>
    {
        /// <summary>
        /// Static because the manager creates the stages itself and can't be given a list; each
        /// part of the test has to clear it first.
        /// </summary>
        public static readonly List<string> Told = [];

        public void End() => _setLoadDone();

        protected override void _loadOp() => Told.Add($"load {key}");
        protected override void _discard() => Told.Add($"release {key}");
    }

    [Fact]
    public void What_is_shown_stays_until_its_successor_is_ready()
    {
        Stage.Told.Clear();
        var shown = new QXReplaceLoadObjMgr<string, Stage>();
        Action Show(string key) => () => Stage.Told.Add($"show {key}");
        shown.load("a", Show("a"));
        shown.load("b", Show("b"));
        // a is finished only after b was asked for, so it is released and never shown.
        shown.safelyGet("a").End();
        shown.safelyGet("b").End();
        Assert.Equal(["load a", "load b", "release a", "show b"], Stage.Told);

        Stage.Told.Clear();
        shown.load("c", Show("c"));
        // b is still loaded, so it is shown at once, and c, asked for before, loses its turn.
        shown.load("b", Show("b again"));
        shown.discard();
        // c is still loading, so there is no second "load c", and only the newer callback runs.
        shown.load("c", Show("c again"));
        shown.safelyGet("c").End();
        Assert.Equal(["load c", "show b again", "release b", "show c again"], Stage.Told);
        shown.discard();
        Assert.Equal("release c", Stage.Told[^1]);
    }
}
