/*
 * Checks what callers hold on to after scheduling: handles that guard an action, controllers that
 * stop a ticker, and timer tasks that can be discarded. It also covers steps with their done and
 * fail actions, missing actions and delays counted in frames. Each test queues named actions,
 * steps frames through `PumpTest` and compares `Calls`, so a task that should be silent shows up
 * as an extra name.
 */
using Client.Core;

namespace Tests;

public sealed class TaskTests : PumpTest
{
    /// <summary>
    /// Using a handle again revokes the action it guarded before, so "replaced" never comes.
    /// Without a handle an action stands alone. Ten frames are enough for the delay of 0.1 s, which
    /// takes about six.
    /// </summary>
    [Fact]
    public void A_handle_guards_its_newest_action()
    {
        var handle = new QXTaskHandle();
        QXTask.doInUpdateEx(Call("replaced"), 0.1, false, handle);
        QXTask.doInUpdateEx(Call("kept"), 0.1, false, handle);
        QXTask.doInUpdateEx(Call("free"), 0.1, false, null);
        Frames(10);
        Assert.Equal(["kept", "free"], Calls);
        QXTask.doInUpdateEx(Call("cancelled"), 0.1, false, handle);
        handle.cancel();
        Frames(10);
        Assert.Equal(["kept", "free"], Calls);
    }

    /// <summary>
    /// A controller must stay harmless once its task is over: `first` is disabled again while
    /// `second` is running, and `second` still gets its two frames. A default controller belongs to
    /// no task and does nothing.
    /// </summary>
    [Fact]
    public void A_controller_stops_only_its_own_task()
    {
        var first = QXTask.tickInUpdate(Call("first"));
        Frames(2);
        first.setDisable();
        Frames();
        var second = QXTask.tickInLateUpdate(Call("second"));
        first.setDisable();
        default(KVCommonEnableTaskController).setDisable();
        Frames(2);
        second.setDisable();
        Frames(2);
        Assert.Equal(["first", "first", "second", "second"], Calls);
    }

    /// <summary>
    /// A step fails by throwing in the first half and by returning false in the second.
    /// `isFailDoDone` matters only after a failure, where done then follows fail; success runs done
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(false, false, "step fail")]
    [InlineData(false, true, "step fail done")]
    [InlineData(true, false, "step done")]
    [InlineData(true, true, "step done")]
    public void A_step_is_followed_by_what_it_earned(bool succeeds, bool isFailDoDone, string expected)
    {
        QXTask.doStepInUpdate(
            () =>
            {
                Calls.Add("step");
                if (!succeeds)
                    throw new InvalidOperationException("on purpose");
            }, Call("done"), Call("fail"), isFailDoDone);
        Frames();
        Assert.Equal(expected, string.Join(' ', Calls));
        Calls.Clear();
        QXTask.doStepProcessInNextUpdate(
            () =>
            {
                Calls.Add("step");
                return succeeds;
            }, Call("done"), Call("fail"), isFailDoDone);
        // Two frames, because the step was queued for the next update.
        Frames(2);
        Assert.Equal(expected, string.Join(' ', Calls));
    }

    [Fact]
    public void A_done_action_that_throws_runs_once()
    {
        var runs = 0;
        // The message raises the counter, so `runs` tells how often done was started. Its failure
        // calls fail once, and `isFailDoDone` must not bring done round again.
        QXTask.doStepInUpdate(null, () => throw new InvalidOperationException($"{++runs}"), Call("fail"), isFailDoDone: true);
        Assert.Contains("Warning: KVLog - [ WARNING ] One Process Fail!", Logged(() => Frames()));
        Assert.Equal((1, 1), (runs, Calls.Count));
    }

    /// <summary>
    /// In 150 frames, or 2.5 s, the plain timer runs at about 0, 1 and 2 s, while the delayed one
    /// leaves out the start and runs twice. With 150 frame calls that makes 155, which must not
    /// grow after `discard`.
    /// </summary>
    [Fact]
    public void Timers_repeat_until_they_are_stopped()
    {
        var timer = ZRMonoTaskTimerAction.makeFrameTask(Call("timer"), 1)!;
        var delayed = ZRMonoTaskTimerDelayAction.makeFrameTask(Call("delayed"), 1)!;
        var each = ZRMonoTaskFrameCall.makeFrameTask(Call("each"))!;
        Frames(150);
        Assert.Equal((3, 2, 150), (Count("timer"), Count("delayed"), Count("each")));
        timer.discard();
        delayed.discard();
        each.discard();
        Frames(150);
        Assert.Equal(155, Calls.Count);

        int Count(string call) => Calls.Count(other => other == call);
    }

    /// <summary>
    /// Intervals of zero or below must not loop within a frame: two timers over three frames give
    /// six calls.
    /// </summary>
    [Fact]
    public void A_timer_without_an_interval_runs_once_a_frame()
    {
        ZRMonoTaskTimerAction.makeFrameTask(Call("timer"), 0);
        ZRTimerCommonTask.startTask(Call("common"), -1);
        Frames(3);
        Assert.Equal(6, Calls.Count);
    }

    /// <summary>
    /// A null action is allowed everywhere here: the two makers return null for it, and the others
    /// must not cause a fault in later frames.
    /// </summary>
    [Fact]
    public void Missing_actions_are_let_be()
    {
        Assert.Null(ZRMonoTaskFrameCall.makeFrameTask(null));
        Assert.Null(ZRMonoTaskTimerAction.makeFrameTask(null, 1));
        QXTask.doInNextUpdate(null);
        QXTask.doInUpdateEx(null, 0, false, null);
        QXTask.tickInUpdate(null);
        ZRFrameCommonTask.startTask(null);
        Frames(3);
        Assert.Empty(Entry.Faults);
    }

    /// <summary>
    /// `addMonoTask` counts the coming frame as its first, so a count of 1 runs at once.
    /// `addNextFrameTask` starts one frame later, so a count of 3 runs in the fourth.
    /// </summary>
    [Fact]
    public void A_frame_delay_counts_passes()
    {
        KVFrameDelayActionMonoTask.addNextFrameTask(3, Call("third"));
        KVFrameDelayActionMonoTask.addMonoTask(1, Call("first"));
        Frames();
        Assert.Equal(["first"], Calls);
        Frames(2);
        Assert.Equal(["first"], Calls);
        Frames();
        Assert.Equal(["first", "third"], Calls);
    }
}
