/*
 * Checks the scheduler behind `QXTask`: which pass of which frame runs a task, how delays are
 * kept, and what happens on faults, under load and with a second pump. Tests queue actions, step
 * the world with `Frames`, sixty to the second, and read the order of names that `Call` has put
 * into `Calls`. Nothing runs until a frame is stepped, so the calls queued before `Frames` decide
 * the expected order. `Entry` is the entry object, which counts updates and collects faults.
 */
using Client.Core;
using Engine;

namespace Tests;

public sealed class TaskPumpTests : PumpTest
{
    [Fact]
    public void Ten_thousand_tasks_of_eight_threads_run_exactly_once()
    {
        // 8 threads with 1,250 tasks each make the 10,000.
        const int Threads = 8, Each = 10_000 / Threads;
        var runs = new int[Threads * Each];
        var isAdding = true;
        var threads = Enumerable.Range(0, Threads).Select(thread => new Thread(() =>
        {
            for (var i = 0; i < Each; i++)
            {
                // The loop variable is shared by the closures of its loop, so each task needs its
                // own copy of the number.
                var number = thread * Each + i;
                // The increment needs no lock: tasks run inside `Frames` on the test's thread, and
                // only the adding is concurrent.
                Action task = () => runs[number]++;
                switch (i % 6)
                {
                    case 0: QXTask.doInUpdate(task); break;
                    case 1: QXTask.doInLateUpdate(task); break;
                    case 2: QXTask.doInNextUpdate(task); break;
                    case 3: QXTask.doInNextLateUpdate(task); break;
                    case 4: QXTask.doInUpdate(task, 0.02 * (i % 9)); break;
                    case 5: QXTask.doInUpdate(task, 0.02 * (i % 9), useTimeScale: true); break;
                }
                if (i % 100 == 0)
                    Thread.Yield();
            }
        })).ToArray();
        foreach (var thread in threads)
            thread.Start();
        // Frames run while the threads still add, so queues are filled and emptied at once. The
        // check comes before the frame, so one more frame follows the end of the last thread.
        while (isAdding)
        {
            isAdding = threads.Any(static thread => thread.IsAlive);
            Frames();
        }
        // The longest delay is 0.02 * 8 = 0.16 s, well within the half second of these frames.
        Frames(30);
        Assert.All(runs, static count => Assert.Equal(1, count));
    }

    /// <summary>
    /// A pass also runs what is added to it while it runs, so "normal from normal" belongs to the
    /// same frame. The late pass comes after the normal one, so a normal task added there waits for
    /// the next frame, where it goes ahead of those queued by `doInNextUpdate`.
    /// </summary>
    [Fact]
    public void A_frame_runs_its_passes_in_order()
    {
        QXTask.doInNextUpdate(Call("next"));
        QXTask.doInNextLateUpdate(Call("next late"));
        QXTask.doInLateUpdate(() =>
        {
            Calls.Add("late");
            QXTask.doInLateUpdate(Call("late from late"));
            QXTask.doInUpdate(Call("normal from late"));
        });
        QXTask.doInUpdate(() =>
        {
            Calls.Add("normal");
            QXTask.doInUpdate(Call("normal from normal"));
            QXTask.doInNextUpdate(Call("next from normal"));
        });
        Frames();
        Assert.Equal(["normal", "normal from normal", "late", "late from late"], Calls);
        Calls.Clear();
        Frames();
        Assert.Equal(["normal from late", "next", "next from normal", "next late"], Calls);
    }

    /// <summary>
    /// Scale 0 stops scaled time, but a scaled delay of zero has nothing to wait for. At scale 2
    /// the remaining 0.5 scaled seconds pass in about 0.25 real ones.
    /// </summary>
    [Fact]
    public void At_time_scale_0_only_scaled_delays_wait()
    {
        Time.Scale = 0;
        QXTask.doInUpdate(Call("real"), 0.5);
        QXTask.doInUpdate(Call("scaled"), 0.5, useTimeScale: true);
        QXTask.doInUpdate(Call("scaled at once"), 0, useTimeScale: true);
        Frames(120);
        Assert.Equal(["scaled at once", "real"], Calls);
        Time.Scale = 2;
        Assert.InRange(SecondsUntil("scaled"), 0.2, 0.3);
    }

    [Fact]
    public void A_delay_comes_in_its_time()
    {
        // Within a round of the wheel, in the next one, and rounds ahead.
        foreach (var delay in (double[])[0.001, 0.5, 4.99, 5, 7.3, 20])
        {
            Calls.Clear();
            QXTask.doInUpdate(Call("due"), delay);
            // A task may not come early; up to three and a half frames of lateness are allowed for
            // queueing and rounding to frames.
            Assert.InRange(SecondsUntil("due"), delay + 0.5 / 60, delay + 3.5 / 60);
            Frames(17);
        }
    }

    /// <summary>
    /// The delays are added from 9 down to 1, and a single frame of an hour makes them due
    /// together. They must still come by due time, not in the order of adding.
    /// </summary>
    [Fact]
    public void A_standstill_delivers_what_fell_due_in_its_order()
    {
        for (var i = 9; i > 0; i--)
            QXTask.doInUpdate(Call($"{i}"), i);
        Frames();
        Frames(1, seconds: 3600);
        Frames(2);
        Assert.Equal(["1", "2", "3", "4", "5", "6", "7", "8", "9"], Calls);
    }

    /// <summary>
    /// A throw ends the normal pass of its frame, but the late pass still runs. What was left, "3"
    /// and the timer that had fallen due, comes first in the next frame, ahead of the task queued
    /// for it. The fault is reported once.
    /// </summary>
    [Fact]
    public void A_throwing_task_stops_no_other()
    {
        QXTask.doInUpdate(Call("timer"), 0.001);
        Frames();
        QXTask.doInUpdate(Call("1"));
        QXTask.doInUpdate(static () => throw new InvalidOperationException("on purpose"));
        QXTask.doInUpdate(Call("3"));
        QXTask.doInLateUpdate(Call("late"));
        QXTask.doInNextUpdate(Call("next"));
        Frames();
        Assert.Equal(["1", "late"], Calls);
        Frames();
        // The rest of the broken pass comes first.
        Assert.Equal(["1", "late", "3", "timer", "next"], Calls);
        Assert.Single(Entry.Faults);
    }

    [Fact]
    public void Scheduling_allocates_nothing_once_the_pools_are_warm()
    {
        // Handle and delegates are made once and reused, so an allocation measured below comes
        // from the scheduler and not from the test.
        var handle = new QXTaskHandle();
        Action nothing = static () => { };
        Func<bool> success = static () => true;
        void Frame()
        {
            for (var i = 0; i < 50; i++)
            {
                QXTask.doInUpdate(nothing);
                QXTask.doInNextUpdate(nothing);
                QXTask.doInUpdate(nothing, i * 0.3);
                QXTask.doInLateUpdate(nothing, 0.1);
                QXTask.doInUpdateEx(nothing, 0.1, true, handle);
                QXTask.doStepProcessInUpdate(success, nothing, nothing, false);
                // Each ticker is stopped at once, or fifty more would run in every later frame.
                QXTask.tickInUpdate(nothing).setDisable();
            }
            Frames();
        }
        // Long enough to fill each slot of the wheels at its worst.
        for (var i = 0; i < 5000; i++)
            Frame();
        Assert.Equal(0, Allocated(() =>
        {
            for (var i = 0; i < 300; i++)
                Frame();
        }));
    }

    /// <summary>
    /// A second pump that worked would run "tick" twice in a frame. The list shows one tick for
    /// each of the two frames, with "next" held back to the second.
    /// </summary>
    [Fact]
    public void A_second_pump_and_a_second_entry_object_do_nothing()
    {
        new SceneObject("pump").Add<KVMonoTaskMono>();
        Assert.Contains("Error: Multiple _AKVMonoMain Mono!!!", Logged(() =>
        {
            new SceneObject("main").Add<Main>();
            Frames();
        }));
        QXTask.doInNextUpdate(Call("next"));
        QXTask.tickInUpdate(Call("tick"));
        Frames(2);
        Assert.Equal(["tick", "next", "tick"], Calls);
        Assert.Same(Entry, _AKVMonoMain.instance);
    }

    /// <summary>
    /// With `Throws` set each update fails, yet the object must go on being updated: two frames
    /// bring two updates and two faults.
    /// </summary>
    [Fact]
    public void The_entry_object_survives_its_own_faults()
    {
        Entry.Throws = true;
        var updates = Entry.Updates;
        Assert.Contains(Logged(() => Frames(2)), static line => line.StartsWith("Error: MonoMain Update has Exception:\n"));
        Assert.Equal((2, 2), (Entry.Updates - updates, Entry.Faults.Count));
    }
}
