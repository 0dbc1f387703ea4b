using Client.UI;
using Engine;

namespace Tests;

public sealed class NavigationTests : WorldTest
{
    readonly List<string> _told = [];
    readonly Nodes _queue;

    public NavigationTests() => _queue = new Nodes(_told, Node("city", isMain: true));

    sealed class Nodes(List<string> told, TestNode root) : _AKVQueueMgr<TestNode>
    {
        protected override TestNode _getDefaultRootNode() => root;
        protected override void _onError() => told.Add("nothing left");
        protected override void _onNotMainNodeChg() => told.Add("same view");
        protected override void _onNodeChg() => told.Add("change");
    }

    sealed class TestNode(string name, List<string> told, bool isMain) : _AKVQueueBaseNode
    {
        public Task Quitting = Task.CompletedTask;
        public bool IsLocked, Leaves;

        public override bool IsCanRollBackQuit => !IsLocked;
        public override bool NeedAutoRemove => Leaves;
        public override bool IsMainViewNode => isMain;
        public override bool isEnable => true;
        public override void EnterNode() => told.Add($"{name} in");
        public override void onCannotEscBack() => told.Add($"{name} stays");
        public override void onRollBackQuit() => told.Add($"{name} back");
        public override void onCloseQuit() => told.Add($"{name} closed");

        public override Task doQuitNode()
        {
            told.Add($"{name} out");
            return Quitting;
        }
    }

    TestNode Node(string name, bool isMain = false) => new(name, _told, isMain);

    string[] Told()
    {
        Frames(5);
        var told = _told.ToArray();
        _told.Clear();
        return told;
    }

    [Fact]
    public void The_way_back_is_the_way_there()
    {
        _queue.AddNode(Node("city", isMain: true));
        _queue.AddNode(Node("heroes", isMain: true));
        _queue.AddNode(Node("tip"));
        Assert.Equal(["city in", "change", "city out", "heroes in", "change", "tip in", "change"], Told());

        _queue.DoUIRollBackByEsc();
        Assert.Equal(["tip out", "tip back", "same view", "change"], Told());
        _queue.DoUIRollBackByEsc();
        Assert.Equal(["heroes out", "heroes back", "city in", "change"], Told());
        _queue.forceCloseLastNode();
        Assert.Equal(["city out", "city closed", "city in", "change"], Told());
    }

    [Fact]
    public void A_node_that_hangs_is_given_up_and_with_it_what_was_asked_for_meanwhile()
    {
        var slow = Node("slow", isMain: true);
        slow.Quitting = new TaskCompletionSource().Task;
        _queue.AddNode(slow);
        _queue.AddNode(Node("next", isMain: true));
        var tip = Node("tip");
        _queue.AddNode(tip);
        Assert.Equal(["slow in", "change", "slow out"], Told());
        Frames(11, 1);
        Assert.True(tip.Closed.IsCompleted);
        Assert.Equal(["next in", "change"], Told());
        _queue.DoUIRollBackByEsc();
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
        Assert.True(tip.Closed.IsCompleted);
        Told();
        _queue.DoUIRollBackByEsc();
        _queue.CloseRollBack(3);
        locked.IsLocked = false;
        _queue.DoUIRollBackByEsc();
        Assert.Equal(["box stays"], Told());
        _queue.OpenRollBack(3);
        _queue.DoUIRollBackByEscByType(typeof(TestNode));
        Assert.Equal(["box out", "box back", "same view", "change"], Told());
    }
}
