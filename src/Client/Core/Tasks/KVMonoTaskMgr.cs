namespace Client.Core;

/// <summary>
/// The task pump: all scheduled work of the main thread. A task runs once, in the order of adding. There is no
/// removal: a task that is no longer wanted does nothing when its turn comes. Any thread may add.
/// </summary>
public sealed class KVMonoTaskMgr : PTBSingleton<KVMonoTaskMgr>
{
    const int TicksPerSecond = 60, WheelSize = 300;
    const double LongTask = 0.01;

    readonly KVMonoTaskRealtimeSingleTypeMgr _normal = new(TicksPerSecond, WheelSize);
    readonly KVMonoTaskRealtimeSingleTypeMgr _late = new(TicksPerSecond, WheelSize);
    readonly KVMonoTaskScaletimeSingleTypeMgr _scaled = new(TicksPerSecond, WheelSize);
    readonly KVMonoTaskScaletimeSingleTypeMgr _scaledLate = new(TicksPerSecond, WheelSize);

    /// <summary>The one behaviour that drives this pump.</summary>
    internal KVMonoTaskMono? Driver { get; set; }

    /// <summary>
    /// Runs the task in the normal pass that is running or comes next; with a delay, that many seconds of real time
    /// after the end of this frame.
    /// </summary>
    public void addMonoTask(_IKVBaseMonoTask? task, double delayTime = 0) => Add(_normal, _normal, task, delayTime);

    /// <summary>The same in the late pass, after all updates of a frame.</summary>
    public void addLaterMonoTask(_IKVBaseMonoTask? task, double delayTime = 0) => Add(_late, _late, task, delayTime);

    /// <summary>Runs the task after a delay in game time.</summary>
    public void addScaleTimeDelayMonoTask(_IKVBaseMonoTask? task, double delayTime) => Add(_normal, _scaled, task, delayTime);

    public void addScaleTimeDelayLaterMonoTask(_IKVBaseMonoTask? task, double delayTime) => Add(_late, _scaledLate, task, delayTime);

    public void addNextFrameTask(_IKVBaseMonoTask? task)
    {
        if (task != null)
            _normal.RegNextFrame(task);
    }

    public void addNextFrameLaterTask(_IKVBaseMonoTask? task)
    {
        if (task != null)
            _late.RegNextFrame(task);
    }

    internal void Update(Action<Exception> onFault)
    {
        Pass(_normal, onFault);
        Pass(_scaled, onFault);
        _normal.frameCheckTask();
        _scaled.frameCheckTask();
    }

    internal void LateUpdate(Action<Exception> onFault)
    {
        Pass(_late, onFault);
        Pass(_scaledLate, onFault);
        _late.frameCheckTask();
        _scaledLate.frameCheckTask();
        _normal.swapNextFrameTask();
        _late.swapNextFrameTask();
        _scaled.swapNextFrameTask();
        _scaledLate.swapNextFrameTask();
        KVCreatureMeshCombineMgr.instance.combineAllMgr();
    }

    static void Add(_AKVMonoTaskSingleTypeMgr now, _AKVMonoTaskSingleTypeMgr later, _IKVBaseMonoTask? task, double delay)
    {
        if (task == null)
            return;
        if (delay > 0)
            later.RegDelayed(task, delay);
        else
            now.regTask(task);
    }

    // A fault ends the pass; the tasks after it come first in the next one, and all else goes on.
    static void Pass(_AKVMonoTaskSingleTypeMgr tasks, Action<Exception> onFault)
    {
        try
        {
            while (tasks.popCurrentTask() is { } task)
                if (_AKVMonoMain.instance is { } main && (main.showTaskOutput || main.isMonitorTaskTime))
                    Watch(task, main);
                else
                    task.deal();
        }
        catch (Exception fault)
        {
            onFault(fault);
        }
    }
    static void Watch(_IKVBaseMonoTask task, _AKVMonoMain main)
    {
        var name = task.ToString();
        var start = Time.Machine;
        if (main.showTaskOutput)
            Log.Info($"【{Time.Frame}】[Task] {name}");
        task.deal();
        var seconds = Time.Machine - start;
        if (main.isMonitorTaskTime && seconds > LongTask)
            Log.Warning($"【{Time.Frame}】[Task] {name} took {seconds * 1000:0} ms");
    }
}
