/*
 * Drives a queue of nodes through opening, going back, closing and clearing, and checks the order
 * in which it calls them. TestNode and the Nodes queue write into one shared list, _told, so an
 * assertion sees the calls of both in sequence: a test asks the queue for something, Told() runs
 * frames, and the words are compared. An unfinished Quitting task holds a node in the middle of
 * its exit. The last test uses Restless nodes instead, which make random requests from inside
 * their own hooks, and checks that the queue settles and its books are right.
 */
using Client.UI;
using Engine;

namespace Tests;

public sealed class NavigationTests : WorldTest
{
    readonly List<string> _told = [];
    readonly Nodes _queue;

    /// <summary>
    /// This root is the queue's own fallback. It is also called "city", so a "city in" after a
    /// test's own city has closed comes from here.
    /// </summary>
    public NavigationTests() => _queue = new Nodes(_told, Node("city", isMain: true));

    sealed class Nodes(List<string> told, TestNode root) : _AKVQueueMgr<TestNode>
    {
        protected override TestNode _getDefaultRootNode() => root;
        protected override void _onError() => told.Add("nothing left");
        protected override void _onNotMainNodeChg() => told.Add("same view");
        protected override void _onNodeChg() => told.Add("change");
    }

    class TestNode(string name, List<string> told, bool isMain) : _AKVQueueBaseNode
    {
        /// <summary>
        /// Finished by default, so a node leaves at once. A test puts an open task here to keep the
        /// queue waiting.
        /// </summary>
        public Task Quitting = Task.CompletedTask;
        public bool IsLocked, Leaves, IsDialog;
        public Lack? Missing;

        /// <summary>Runs once.</summary>
        public Action? Left;

        public TestNode AsNews()
        {
            IsNews = true;
            return this;
        }

        public override bool IsCanRollBackQuit => !IsLocked;
        public override bool NeedAutoRemove => Leaves;
        public override bool IsMainViewNode => isMain;
        public override bool isEnable => true;
        /// <summary>
        /// A node with IsDialog set is still a main view but brings no page of its own, so another
        /// node has to supply the page beneath it.
        /// </summary>
        public override bool BringsPage => isMain && !IsDialog;
        protected override Lack? Lacks => Missing;
        public override void EnterNode() => told.Add($"{name} in");
        public override void onCannotEscBack() => told.Add($"{name} stays");
        public override void onRollBackQuit() => told.Add($"{name} back");
        public override void onCloseQuit() => told.Add($"{name} closed");

        public override Task doQuitNode()
        {
            told.Add($"{name} out");
            var left = Left;
            // Emptied before the call, so that a second exit, even one started by the action
            // itself, doesn't run it again.
            Left = null;
            left?.Invoke();
            return Quitting;
        }
    }

    /// <summary>
    /// A type of its own, so that a test can name it to forceCloseWithAll without hitting the other
    /// nodes.
    /// </summary>
    sealed class Hall(List<string> told) : TestNode("hall", told, isMain: true);

    TestNode Node(string name, bool isMain = false) => new(name, _told, isMain);

    /// <summary>
    /// Gives the queue five frames to work, then copies and empties the list, so each assertion
    /// sees only what happened since the last call.
    /// </summary>
    string[] Told()
    {
        Frames(5);
        var told = _told.ToArray();
        _told.Clear();
        return told;
    }

    [Fact]
    public void What_a_new_login_clears_comes_back_neither_then_nor_later()
    {
        var closing = new TaskCompletionSource();
        _queue.AddNode(Node("city", isMain: true));
        var heroes = Node("heroes", isMain: true);
        _queue.AddNode(heroes);
        Told();
        // From here heroes can't finish leaving, so Clear() arrives while the queue is still
        // waiting for it. City is then closed without a "city in": it must not be shown again on
        // the way.
        heroes.Quitting = closing.Task;
        _queue.forceCloseLastNode();
        _queue.Clear();
        closing.SetResult();
        Assert.Equal(["heroes out", "city out", "heroes closed", "city out", "city closed", "change"], Told());
        Assert.Empty(_queue.Nodes);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_a_new_login_clears_sends_nothing_in_its_place(bool isAmidst)
    {
        var welcome = Node("welcome");
        var tip = Node("tip");
        var closing = new TaskCompletionSource();
        // Leaving welcome asks for a hall, as a greeting might lead on to the next view. Clear()
        // has to drop that request too, whether it finds the queue idle or waiting for tip.
        welcome.Left = () => _queue.AddNode(Node("hall", isMain: true));
        Array.ForEach([Node("city", isMain: true), welcome, tip], _queue.AddNode);
        Told();
        tip.Quitting = closing.Task;
        if (isAmidst)
            _queue.forceCloseLastNode();
        _queue.Clear();
        closing.SetResult();
        Assert.DoesNotContain("hall in", Told());
        Assert.Empty(_queue.Nodes);
    }

    [Fact]
    public void The_way_back_is_the_way_there()
    {
        _queue.AddNode(Node("city", isMain: true));
        _queue.AddNode(Node("heroes", isMain: true));
        _queue.AddNode(Node("tip"));
        // Heroes is a main view and sends city out first; tip is not, so heroes stays beneath it.
        Assert.Equal(["city in", "change", "city out", "heroes in", "change", "tip in", "change"], Told());

        _queue.DoUIRollBackByEsc();
        // Going back ends in "back", a forced close in "closed". "same view" is told since only
        // tip, which is no main view, has left.
        Assert.Equal(["tip out", "tip back", "same view", "change"], Told());
        _queue.DoUIRollBackByEsc();
        Assert.Equal(["heroes out", "heroes back", "city in", "change"], Told());
        _queue.forceCloseLastNode();
        // The last node of the queue is closed here, so the root from _getDefaultRootNode takes
        // its place.
        Assert.Equal(["city out", "city closed", "city in", "change"], Told());
    }

    [Fact]
    public void What_stands_on_a_view_leaves_with_it_and_news_stays()
    {
        var news = Node("news").AsNews();
        Array.ForEach([Node("city", isMain: true), new Hall(_told), Node("list"), news], _queue.AddNode);
        Told();
        _queue.forceCloseWithAll(typeof(Hall));
        // Nodes close from the top down, list before the hall it stands on. News is neither sent
        // out nor closed, but enters again above city.
        Assert.Equal(["list out", "list closed", "hall out", "hall closed", "city in", "news in", "change"], Told());
        Assert.Equal(news, _queue._lastNode);
    }

    [Fact]
    public void A_notice_goes_with_the_next_step_but_stays_while_other_news_comes()
    {
        var notice = Node("notice").AsNews();
        // Sets NeedAutoRemove. Gift is news and leaves the notice alone, while question is an
        // ordinary step and removes it.
        notice.Leaves = true;
        Array.ForEach([Node("city", isMain: true), notice, Node("gift").AsNews()], _queue.AddNode);
        Assert.DoesNotContain("notice closed", Told());
        _queue.forceCloseLastNode();
        _queue.AddNode(Node("question"));
        Assert.Contains("notice closed", Told());
    }

    [Fact]
    public void What_lacks_something_closes_at_once_and_nobody_comes_back_to_it()
    {
        var hall = Node("hall", isMain: true);
        var shrine = Node("shrine", isMain: true);
        var heroes = Node("heroes", isMain: true);
        Array.ForEach([Node("city", isMain: true), hall, shrine, Node("gift")], _queue.AddNode);
        Told();
        // No request is made: the queue notices the lack by itself while frames run. Gift stands
        // on shrine and therefore goes first.
        shrine.Missing = Lack.Untold;
        Assert.Equal(["gift out", "gift closed", "shrine out", "shrine closed", "hall in", "change"], Told());
        _queue.AddNode(heroes);
        Told();
        // Hall is covered by heroes, so nothing happens yet. Only on the way back is it closed,
        // without a "hall in", and city comes instead.
        hall.Missing = Lack.Untold;
        Assert.Empty(Told());
        _queue.DoUIRollBackByEsc();
        Assert.Equal(["heroes out", "heroes back", "hall out", "hall closed", "city in", "change"], Told());
        // Shrine still lacks something, so it is closed without ever entering.
        _queue.AddNode(shrine);
        Assert.Empty(Told());
        Assert.True(shrine.Closed.IsCompleted);
    }

    [Fact]
    public void What_is_opened_again_while_it_closes_counts_as_open()
    {
        var closing = new TaskCompletionSource();
        var hall = Node("hall", isMain: true);
        _queue.AddNode(hall);
        hall.Quitting = closing.Task;
        _queue.forceCloseNode(hall);
        // The same node is asked for while its exit is still pending. The finished exit must then
        // neither remove it nor complete its Closed task.
        _queue.AddNode(hall);
        closing.SetResult();
        Told();
        Assert.Contains(hall, _queue.Nodes);
        Assert.False(hall.Closed.IsCompleted);
    }

    [Fact]
    public void A_dialog_that_counts_as_a_view_comes_back_over_its_own_page()
    {
        var card = Node("card", isMain: true);
        card.IsDialog = true;
        Array.ForEach([Node("friends", isMain: true), card, Node("heroes", isMain: true)], _queue.AddNode);
        Told();
        _queue.DoUIRollBackByEsc();
        // Card brings no page, so friends has to enter first and card after it.
        Assert.Equal(["heroes out", "heroes back", "friends in", "card in", "change"], Told());
    }

    [Fact]
    public void A_node_that_hangs_is_given_up_and_with_it_what_was_asked_for_meanwhile()
    {
        var slow = Node("slow", isMain: true);
        // This task never ends, so only the queue's own patience can free it.
        slow.Quitting = new TaskCompletionSource().Task;
        _queue.AddNode(slow);
        _queue.AddNode(Node("next", isMain: true));
        var tip = Node("tip");
        _queue.AddNode(tip);
        Assert.Equal(["slow in", "change", "slow out"], Told());
        Frames(11, 1);
        // Next was already on its way in when slow hung and still enters. Tip was asked for behind
        // it and is closed without entering.
        Assert.True(tip.Closed.IsCompleted);
        Assert.Equal(["next in", "change"], Told());
        _queue.DoUIRollBackByEsc();
        // Giving up on the exit did not remove slow from the queue, so the way back still leads to
        // it.
        Assert.Equal(["next out", "next back", "slow in", "change"], Told());
    }

    [Fact]
    public void What_may_not_go_back_stays_and_what_leaves_by_itself_goes()
    {
        _queue.AddNode(Node("city", isMain: true));
        var tip = Node("tip");
        tip.Leaves = true;
        _queue.AddNode(tip);
        var locked = Node("box");
        locked.IsLocked = true;
        _queue.AddNode(locked);
        // Tip is closed within AddNode, before any frame runs.
        Assert.True(tip.Closed.IsCompleted);
        Told();
        _queue.DoUIRollBackByEsc();
        // The first step back was refused by the node, which tells "box stays". With going back
        // shut under the number 3, the second does nothing and tells nothing, though box is
        // unlocked by then. OpenRollBack needs the same number.
        _queue.CloseRollBack(3);
        locked.IsLocked = false;
        _queue.DoUIRollBackByEsc();
        Assert.Equal(["box stays"], Told());
        _queue.OpenRollBack(3);
        _queue.DoUIRollBackByEscByType(typeof(TestNode));
        Assert.Equal(["box out", "box back", "same view", "change"], Told());
    }

    /// <summary>A node whose hooks ask for more, and which may take its time to quit.</summary>
    sealed class Restless(Random random, Action act) : _AKVQueueBaseNode
    {
        /// <summary>
        /// One of eight kinds: 0 is a root, 0 to 2 are main views, 3 to 6 each have one special
        /// trait, and 7 has none.
        /// </summary>
        readonly int _kind = random.Next(8);
        public int Enters, Closes;

        public override bool isRootNode => _kind == 0;
        public override bool IsMainViewNode => _kind < 3;
        public override bool isAllNodeOpQuitNode => _kind == 3;
        public override bool NeedAutoRemove => _kind == 4;
        public override bool IsCanRollBackQuit => _kind != 5;
        /// <summary>
        /// Kind 6 is enabled until it has entered twice, so it becomes disabled during its life.
        /// </summary>
        public override bool isEnable => _kind != 6 || Enters < 2;

        public override void EnterNode()
        {
            Enters++;
            Act();
        }

        public override async Task doQuitNode()
        {
            Act();
            using var clock = new Scope();
            // One exit in three waits up to two units of time, and one in twenty throws. The queue
            // has to go on after either.
            if (random.Next(3) == 0)
                await clock.Wait(random.Next(3));
            if (random.Next(20) == 0)
                throw new InvalidOperationException("on purpose");
        }

        public override void onClose()
        {
            Closes++;
            Act();
        }

        void Act()
        {
            if (random.Next(5) == 0)
                act();
        }
    }

    sealed class RestlessQueue(Func<Restless> make) : _AKVQueueMgr<Restless>
    {
        protected override Restless _getDefaultRootNode() => make();
        protected override void _onError() { }
        protected override void _onNotMainNodeChg() { }
        protected override void _onNodeChg() { }
    }

    [Fact]
    public void Whatever_nodes_ask_for_in_their_own_hooks_the_queue_comes_to_rest_and_each_closes_once()
    {
        for (var seed = 0; seed < 100; seed++)
        {
            var random = new Random(seed);
            var made = new List<Restless>();
            var isRestless = true;
            // Assigned before the queue exists because Make reaches it through Act, and the
            // compiler wants it set before Make is handed over.
            RestlessQueue queue = null!;
            queue = new RestlessQueue(Make);
            for (var i = 0; i < 30; i++)
            {
                Act();
                Frames(random.Next(3), 0.3);
            }
            // Requests stop here, and the long run of frames lets pending exits end. A fresh node
            // must then enter exactly once, which shows that the queue isn't stuck.
            isRestless = false;
            Frames(400, 0.5);
            var last = Make();
            queue.AddNode(last);
            Frames(60, 0.5);
            Assert.True(last.Enters == 1, $"{seed}: stuck at {queue}");
            Assert.All(made, node =>
            {
                // A node that entered and is gone must have closed once; one that never entered or
                // is still queued, not at all. The seed stands on both sides so that a failure
                // shows which run to repeat.
                var isOver = node.Enters > 0 && !queue.Nodes.Contains(node);
                Assert.Equal((seed, isOver ? 1 : 0), (seed, node.Closes));
            });
            Assert.All(made, node => Assert.Equal(queue.Nodes.Contains(node), !node.Closed.IsCompleted));

            Restless Make()
            {
                var node = new Restless(random, Act);
                made.Add(node);
                return node;
            }

            void Act()
            {
                if (!isRestless)
                    return;
                // Any node made so far may be picked, also one that has long closed, and null
                // while there is none.
                var node = made.Count > 0 ? made[random.Next(made.Count)] : null;
                switch (random.Next(9))
                {
                    case 0 or 1 or 2: queue.AddNode(Make()); break;
                    case 3 or 4: queue.DoUIRollBackByEsc(); break;
                    case 5: queue.forceCloseNode(node); break;
                    case 6: queue.quitCurAndAddNode(Make(), node); break;
                    case 7: queue.QuitUntilCanStopMainViewNode(one => one.isRootNode); break;
                    case 8: queue.DoUIRollBackAllDisableNode(); break;
                }
            }
        }
    }
}
