/*
 * Checks the tools that spread work over frames: step counters, serial numbers, chains of
 * processes and routines. They are started and then pumped with Frames, and the order of names in
 * Calls shows what ran and when. Misuse, such as finishing a process twice, is expected to leave a
 * log line and change nothing else.
 */
using Client.Core;

namespace Tests;

public sealed class ProcessTests : PumpTest
{
    [Fact]
    public void A_counter_fires_once_with_its_last_step()
    {
        var counter = new KVStepCounter();
        counter.regAllDoneDelegate(Call("first"));
        counter.regAllDoneDelegate(Call("second"));
        counter.chgTotalStepCount(3);
        // Steps added from other threads wait for the next frame, so Calls is still empty here and
        // the callbacks run on the pumping thread.
        Parallel.For(0, 3, _ => KVStepCounterAddStepMonoTask.addStep(counter));
        Assert.Empty(Calls);
        Frames();
        counter.addDoneStepCount();
        // The fourth step goes past the total of 3 without firing again. A callback that comes
        // after the end is run at once.
        counter.regAllDoneDelegate(Call("late"));
        Assert.Equal(["first", "second", "late"], Calls);
        Assert.Equal((4, true), (counter.doneStep, counter.isAllStepDone));
        counter.resetAll();
        counter.addDoneStepCount();
        Assert.False(counter.isAllStepDone);
    }

    /// <summary>
    /// Holds while nothing else has taken a serial in this test, since the first number given is 2.
    /// </summary>
    [Fact]
    public void Serials_are_never_given_twice() => Assert.Equal((2, 3), (KVSerializeOpMgr.next(), KVSerializeOpMgr.next()));

    [Fact]
    public void A_chain_runs_its_steps_in_order_within_a_pass()
    {
        KVAsynProcess? waiting = null;
        // The flag after the failure callback decides what a failed step does: true lets the chain
        // go on, so "2" follows "failed". The process kept in waiting has no one to finish it, and
        // the chain rests there until setDone is called below.
        var chain = KVProcess.CreateProcess()
            .addProcess(Call("1"), null, false)
            .addProcess(static () => false, Call("failed"), true)
            .addMultiProcess(Call("2"), Call("3"))
            .addProcess(process => process.setDone())
            .addProcess(process => waiting = process)
            .addProcess(KVProcess.CreateProcess())
            .addProcess(Call("4"), null, false);
        KVMonoTaskMgr.instance.addMonoTask(chain);
        Frames();
        Assert.Equal(["1", "failed", "2", "3"], Calls);
        Assert.Contains("Error: add process action when process started!", Logged(() => chain.addProcess(Call("5"), null, false)));
        Assert.Contains("Error: Deal after started!", Logged(chain.deal));
        Frames(5);
        waiting!.setDone();
        // A second setDone must not move the chain on again, so "4" appears once.
        Assert.Contains("Error: done process multi times!", Logged(waiting.setDone));
        Frames();
        Assert.Equal(["1", "failed", "2", "3", "4"], Calls);
    }

    [Fact]
    public void A_failed_step_ends_its_chain()
    {
        // An exception counts as a failure like a returned false. With the flag false the chain
        // ends and "next" is not reached.
        KVMonoTaskMgr.instance.addMonoTask(KVProcess.CreateProcess()
            .addProcess(static () => throw new InvalidOperationException("on purpose"), Call("failed"), false)
            .addProcess(Call("next"), null, false));
        Frames(3);
        Assert.Equal(["failed"], Calls);
    }

    [Fact]
    public void Routines_of_any_thread_start_in_order()
    {
        System.Collections.IEnumerator Steps(string name)
        {
            Calls.Add(name);
            yield return 0;
            Calls.Add(name + " again");
        }
        var worker = new Thread(() =>
        {
            foreach (var name in (string[])["a", "b"])
                KVCoroutineDealerMgr.instance.addCoroutine(new KVCoroutineWrapper(Steps(name)));
        });
        worker.Start();
        // Join makes sure that both routines are queued before the first frame.
        worker.Join();
        Frames();
        Assert.Equal(["a", "b"], Calls.Take(2));
        Frames();
        Assert.Equal(["a", "b", "a again", "b again"], Calls);
    }
}
