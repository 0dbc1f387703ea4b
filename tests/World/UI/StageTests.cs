using Client.App;
using Client.UI;
using Engine;

namespace Tests;

public sealed class StageTests : PumpTest
{
    sealed class Stage(string name, List<string> told) : _AT_GameStage
    {
        public override EZRUIStageType stageType => EZRUIStageType.LOGIN;
        public override bool needCheckTutorial => false;
        public override bool canShowNotice => true;

        protected override void _onEnterStage() => told.Add($"{name} in");
        /// <summary>
        /// Also tells whether the stage that is left is still the current one. The test expects "no
        /// longer": the current stage has changed by the time this runs.
        /// </summary>
        protected override void _onQuitStage() =>
            told.Add($"{name} out, {(KVGameStageCore.instance.curGameStage == this ? "still" : "no longer")} current");
    }

    sealed class Notice(string name, List<string> told, bool isPriority = false) : _AZRUINoticeDealer
    {
        /// <summary>
        /// Completed by End, which ends the notice for whoever awaits showNotice. SetResult throws
        /// the second time, so End may be called only once; if it comes before the notice is shown,
        /// showNotice returns a task that is already done.
        /// </summary>
        readonly TaskCompletionSource _gone = new();
        public bool IsReady = true, IsBroken;

        public void End() => _gone.SetResult();

        public override bool isPriorityDealer => isPriority;
        public override bool canPlayPriority => false;
        public override bool canCurShow => IsReady;

        public override Task showNotice()
        {
            told.Add(name);
            // Throws directly, after the name was noted and before there is a task, so the caller
            // has to cope with a failure of the call itself.
            if (IsBroken)
                throw new InvalidOperationException("on purpose");
            return _gone.Task;
        }
    }

    /// <summary>A view, or what stands on one.</summary>
    sealed class Node(bool isView = false) : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN)
    {
        public override bool NeedEnterLastNode => isView;
        public override void EnterNode() { }
        public override void QuitNode() { }
    }

    /// <summary>
    /// Entering twice gives one "a in". An init callback registered after the entry runs at once,
    /// while quit and enter callbacks wait for their event. On a change, the old stage is left
    /// completely before the new one begins.
    /// </summary>
    [Fact]
    public void One_stage_is_current_and_leaves_nobody_waiting()
    {
        var (a, b) = (new Stage("a", Calls), new Stage("b", Calls));
        a.enterStage();
        a.enterStage();
        a.regInitDelegate(Call("a ready"));
        a.regQuitDelegate(Call("a left"));
        b.regEnterDelegate(Call("b entered"));
        b.enterStage();
        Assert.Equal(["a in", "a ready", "a out, no longer current", "a left", "b in", "b entered"], Calls);
        Assert.Equal((false, true, EZRUIStageType.LOGIN), (a.isEntered, b.isEntered, _AT_GameStage.curPTBGameStageType));
    }

    [Fact]
    public void Notices_come_one_after_another_and_only_where_they_may()
    {
        var notices = ZRUINoticeMgr.instance;
        var later = new Notice("later", Calls) { IsReady = false };
        var first = new Notice("first", Calls);
        var broken = new Notice("broken", Calls) { IsBroken = true };
        var last = new Notice("last", Calls);
        foreach (var one in new[] { later, first, broken, last })
            notices.addDealer(one);
        // The main stage is not entered yet, so no notice may show, but the caller's callback must
        // still run or it would wait forever.
        notices.dealTryPopNotice(Call("not now"));
        Frames(3);
        Assert.Equal(["not now"], Calls);

        GStageMain.instance.enterStage();
        notices.dealTryPopNotice(Call("done"));
        // Added while "first" is showing: it does not interrupt, but goes ahead of "broken" and
        // "last", which were added earlier.
        var urgent = new Notice("urgent", Calls, isPriority: true);
        notices.addDealer(urgent);
        Frames(3);
        Assert.Equal(["not now", "first"], Calls);

        // Each end lets the next notice come. "broken" needs no End, because its exception passes
        // the turn on to "last". "later" is skipped as not ready, and "done" comes without waiting
        // for it.
        first.End();
        urgent.End();
        last.End();
        Assert.Equal(["not now", "first", "urgent", "broken", "last", "done"], Calls);
        // Becoming ready is not noticed by itself here; popNextNotice makes the queue look again.
        later.IsReady = true;
        notices.popNextNotice();
        Assert.Equal("later", Calls[^1]);
    }

    /// <summary>
    /// Two scopes hold the eyes, so the end of one is not enough. Notices go before the banner:
    /// Calm returns only when no scope holds the eyes and no notice is showing or waiting. A scope
    /// that takes the eyes while a notice stands does not remove it, but delays the next.
    /// </summary>
    [Fact]
    public void What_comes_unasked_waits_for_the_end_of_all_moments()
    {
        GStageMain.instance.enterStage();
        ZRGUIQueueMgr.instance.AddNode(new Node(isView: true));
        Frames(3);
        var talk = new Scope();
        var blow = new Scope();
        var life = new Scope();
        talk.TakeEyes();
        blow.TakeEyes();
        var notice = new Notice("notice", Calls);
        ZRUINoticeMgr.instance.addDealer(notice);
        life.Run(async () =>
        {
            await Moments.instance.Calm(life);
            Calls.Add("banner");
        });
        talk.End();
        Frames(60);
        Assert.Empty(Calls);
        blow.End();
        Frames(60);
        Assert.Equal(["notice"], Calls);
        var next = new Notice("next", Calls);
        ZRUINoticeMgr.instance.addDealer(next);
        var birth = new Scope();
        birth.TakeEyes();
        notice.End();
        Frames(60);
        Assert.Equal(["notice"], Calls);
        birth.End();
        Frames(60);
        Assert.Equal(["notice", "next"], Calls);
        next.End();
        Frames(60);
        Assert.Equal(["notice", "next", "banner"], Calls);
    }

    /// <summary>
    /// The first notice opens the report, which is then exchanged for the reward; the notice passes
    /// to the reward and still holds up the second. On another view it does not count, so the
    /// second notice can show there. Back on the first view, IsShowingAny is true again until the
    /// reward is closed.
    /// </summary>
    [Fact]
    public void A_notice_lasts_as_long_as_what_it_opened_and_holds_up_nothing_elsewhere()
    {
        var notices = ZRUINoticeMgr.instance;
        var queue = ZRGUIQueueMgr.instance;
        GStageMain.instance.enterStage();
        var report = new Node();
        var reward = new Node();
        var page = new Node(isView: true);
        var next = new Node();
        queue.AddNode(new Node(isView: true));
        notices.addDealer(new NodeNotice(() => report));
        notices.addDealer(new NodeNotice(() => next));
        Frames(3);
        queue.quitCurAndAddNode(reward, report);
        Frames(3);
        Assert.Equal(reward, queue._lastNode);
        queue.AddNode(page);
        Frames(3);
        Assert.Equal(next, queue._lastNode);
        queue.forceCloseNode(next);
        Frames(3);
        Assert.False(notices.IsShowingAny);
        queue.forceCloseNode(page);
        Frames(3);
        Assert.True(notices.IsShowingAny);
        queue.forceCloseNode(reward);
        Frames(3);
        Assert.False(notices.IsShowingAny);
    }

    [Fact]
    public async Task Users_of_a_place_share_it_until_the_last_has_left()
    {
        // All four loads are started before any is awaited, so the first two have to share one
        // place even while it is loading. The third gets its own, and the unknown name still
        // completes, with no scene object.
        var loads = new[] { ("courtyard", EKVSceneAddLoadType.KEEP_SINGLE), ("courtyard", EKVSceneAddLoadType.KEEP_SINGLE),
            ("courtyard", EKVSceneAddLoadType.ALWARYS_NEW), ("nowhere", EKVSceneAddLoadType.KEEP_SINGLE) }
            .Select(static one => KVSceneMgr.instance.loadAddScene("scenes/sample.qpk", one.Item1, one.Item2)).ToList();
        while (!loads.TrueForAll(static load => load.IsCompleted))
            Frames();
        var scenes = await Task.WhenAll(loads);
        Assert.Same(scenes[0], scenes[1]);
        Assert.NotSame(scenes[0].sceneObj, scenes[2].sceneObj);
        Assert.Null(scenes[3].sceneObj);

        // scenes[0] and scenes[1] are one object with two users: the first discard only counts
        // down, the second lets the scene go. The separate copy is not touched.
        scenes[0].discard();
        Assert.NotNull(scenes[0].sceneObj);
        scenes[0].discard();
        Assert.Null(scenes[0].sceneObj);
        Assert.NotNull(scenes[2].sceneObj);
    }

    /// <summary>
    /// The courtyard has two users, yet loading a single scene removes it without waiting for their
    /// discards. Asking for the single scene again gives the same object and reports full progress,
    /// but adds no user: one discard is enough to release it.
    /// </summary>
    [Fact]
    public void One_place_can_take_that_of_all_others()
    {
        const string Bundle = "scenes/sample.qpk";
        var mgr = KVSceneMgr.instance;
        var progress = new Share();
        var courtyard = mgr.loadAddSceneSyn(Bundle, "courtyard").Result;
        mgr.loadAddSceneSyn(Bundle, "courtyard");
        var marks = mgr.loadSingleSceneSyn(Bundle, "marks").Result;
        Assert.Null(courtyard.sceneObj);
        Assert.NotNull(marks.sceneObj);

        Assert.Same(marks, mgr.loadSingleScene(Bundle, "marks", progress).Result);
        Assert.Equal(1, progress.Value);
        marks.discard();
        Assert.Null(marks.sceneObj);
    }

    /// <summary>
    /// The bag and the stars are opened first and must not trigger anything. The message comes
    /// after the main node is added, and just once although 60 frames pass.
    /// </summary>
    [Fact]
    public void Tutorials_are_offered_once_the_city_has_been_seen()
    {
        WinMsg.RegisterMsgAct(WinMsgType.TRIGGER_TUTORIAL, Call("tutorial"));
        ZRGUIQueueMgr.instance.AddNode(new BagNode());
        Frames(3);
        ZRGUIQueueMgr.instance.AddNode(new StarsNode());
        Frames(3);
        Assert.Empty(Calls);
        ZRGUIQueueMgr.instance.AddNode(GQueueMainNodeDefault.instance);
        Frames(60);
        Assert.Equal(["tutorial"], Calls);
    }

    /// <summary>
    /// Stores the value during the call. The library's Progress class may post its reports for
    /// later, and then the value could not be read right after the load.
    /// </summary>
    sealed class Share : IProgress<float>
    {
        public float Value;

        public void Report(float value) => Value = value;
    }
}
