/*
 * Checks two things: the text a queue logs and prints about its nodes, and how areas of windows
 * replace one another. Plain and Queue give the first test something small to describe; Area and
 * Wnd write loads and discards into Calls for the second.
 */
using Client.UI;
using Engine;

namespace Tests;

/// <summary>What developers read about the queue, and what they load with it.</summary>
public sealed class NavigationTextTests : PumpTest
{
    sealed class Plain() : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN)
    {
        /// <summary>
        /// The base class has no such property, so it must appear in the last section of the text,
        /// the one for added properties.
        /// </summary>
        public bool isOwn => true;
        public override bool NeedAutoRemove => true;
        public override void EnterNode() { }
        public override void QuitNode() { }
    }

    sealed class Queue : _AKVQueueMgr<Plain>
    {
        protected override Plain _getDefaultRootNode() => new();
        protected override void _onError() { }
        protected override void _onNotMainNodeChg() { }
        protected override void _onNodeChg() { }
    }

    [Fact]
    public void The_queue_tells_its_nodes_and_what_is_done_to_them()
    {
        Entry.showDebugOutput = true;
        var queue = new Queue();
        var lines = Logged(() =>
        {
            queue.AddNode(new Plain());
            queue.CloseRollBack(64);
        });
        Assert.StartsWith($"Info: 【{Time.Frame}】[Queue]AddNode: 进入某个节点.   isAllNodeOpQuitNode : False", lines[0]);
        // The log spells the tag "[Qeueu]", and the comparison is letter for letter.
        Assert.Equal($"Info: 【{Time.Frame}】[Qeueu] × CloseRollBack(64): canRollBack:False", lines[^1]);
        var text = queue.ToString();
        Assert.StartsWith("【Plain】\n----------------------------【NodeName】:Plain\n【基类的属性】：\n", text);
        // The name and value are padded to 50 characters, so the notes behind them line up.
        Assert.Contains("NeedAutoRemove : True".PadRight(50) + "// 本节点在进行前进跳转的时候是否需要自动删除\n", text);
        Assert.EndsWith("【新增的属性】：\nisOwn : True\n----------------------------", text);
    }

    sealed class Area(string name, List<string> told, bool isSingle = true) : _AKVUIWndMgr(isSingle)
    {
        protected override IReadOnlyList<ILoadWindow> _getLoadObjList => [new Wnd(name, told)];
    }

    sealed class Wnd(string name, List<string> told) : ILoadWindow
    {
        public SceneObject? getGameObj() => null;
        public Task showWnd() => Task.CompletedTask;
        public Task hideWnd() => Task.CompletedTask;
        public void resetWnd() { }
        public void discard() => told.Add($"{name} gone");

        public Task load()
        {
            told.Add(name);
            return Task.CompletedTask;
        }
    }

    [Fact]
    public void The_windows_of_the_last_area_go_when_those_of_the_next_come()
    {
        var city = new Area("city", Calls);
        var alliance = new Area("alliance", Calls);
        var box = new Area("box", Calls, isSingle: false);
        city.load(Call("done"));
        // City is already loaded, so this adds nothing to the list. Box is not single and leaves
        // city alone; alliance is, and city's windows are discarded only after its own have
        // loaded.
        city.load();
        box.load();
        alliance.load();
        Assert.Equal(["city", "done", "box", "alliance", "city gone"], Calls);
    }
}
