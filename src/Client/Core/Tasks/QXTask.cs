namespace Client.Core;

/// <summary>
/// Schedules the game's work on the main thread. "Update" is the normal pass of a frame, "LateUpdate" the one after all
/// updates; a delay of 0 means the pass that is running or comes next.
/// </summary>
public static class QXTask
{
    public static void doInNextUpdate(Action? action) => KVCommonActionMonoTask.addNextFrameTask(action);
    public static void doInNextLateUpdate(Action? action) => KVCommonActionMonoTask.addNextFrameLaterTask(action);
    public static void doInLateUpdate(Action? action, double delay = 0) => KVCommonActionMonoTask.addLaterMonoTask(action, delay);

    /// <param name="useTimeScale">Counts the delay in game time instead of real time.</param>
    public static void doInUpdate(Action? action, double delay = 0, bool useTimeScale = false)
    {
        if (useTimeScale)
            KVCommonActionMonoTask.addScaleTimeDelayMonoTask(action, delay);
        else
            KVCommonActionMonoTask.addMonoTask(action, delay);
    }

    /// <summary>Runs the action unless the handle is cancelled, or used for another action, before.</summary>
    public static void doInUpdateEx(Action? action, double delay, bool useTimeScale, QXTaskHandle? handle)
    {
        handle?.cancel();
        Add(QXTaskCommonActionTaskEx.Create(handle, action), delay, useTimeScale);
    }

    /// <summary>Runs the action after the delay and then once a frame, until the controller stops it.</summary>
    public static KVCommonEnableTaskController tickInUpdate(Action? action, double delay = 0, bool useTimeScale = false)
    {
        var task = KVCommonEnableTickActionMonoTask.Create(action, isLate: false);
        Add(task, delay, useTimeScale);
        return task.Controller;
    }

    public static KVCommonEnableTaskController tickInLateUpdate(Action? action, double delay = 0)
    {
        var task = KVCommonEnableTickActionMonoTask.Create(action, isLate: true);
        KVMonoTaskMgr.instance.addLaterMonoTask(task, delay);
        return task.Controller;
    }

    public static KVCommonEnableTaskController tickInNextUpdate(Action? action)
    {
        var task = KVCommonEnableTickActionMonoTask.Create(action, isLate: false);
        KVMonoTaskMgr.instance.addNextFrameTask(task);
        return task.Controller;
    }

    public static KVCommonEnableTaskController tickInNextLateUpdate(Action? action)
    {
        var task = KVCommonEnableTickActionMonoTask.Create(action, isLate: true);
        KVMonoTaskMgr.instance.addNextFrameLaterTask(task);
        return task.Controller;
    }

    /// <summary>Runs the action and then the done action; after a failure the fail action.</summary>
    /// <param name="isFailDoDone">Runs the done action after a failure too.</param>
    public static void doStepInUpdate(
        Action? action, Action? done, Action? fail, bool isFailDoDone, double delay = 0, bool useTimeScale = false) =>
        Add(KVCommonStepActionMonoTask.Create(action, done, fail, isFailDoDone), delay, useTimeScale);

    public static void doStepInLateUpdate(Action? action, Action? done, Action? fail, bool isFailDoDone, double delay = 0) =>
        KVMonoTaskMgr.instance.addLaterMonoTask(KVCommonStepActionMonoTask.Create(action, done, fail, isFailDoDone), delay);

    public static void doStepInNextUpdate(Action? action, Action? done, Action? fail, bool isFailDoDone) =>
        KVMonoTaskMgr.instance.addNextFrameTask(KVCommonStepActionMonoTask.Create(action, done, fail, isFailDoDone));

    public static void doStepInNextLateUpdate(Action? action, Action? done, Action? fail, bool isFailDoDone) =>
        KVMonoTaskMgr.instance.addNextFrameLaterTask(KVCommonStepActionMonoTask.Create(action, done, fail, isFailDoDone));

    /// <summary>The same with a step that says itself whether it succeeded.</summary>
    public static void doStepProcessInUpdate(
        Func<bool>? action, Action? done, Action? fail, bool isFailDoDone, double delay = 0, bool useTimeScale = false) =>
        Add(KVCommonStepActionMonoTask.Create(action, done, fail, isFailDoDone), delay, useTimeScale);

    public static void doStepProcessInLateUpdate(Func<bool>? action, Action? done, Action? fail, bool isFailDoDone, double delay = 0) =>
        KVMonoTaskMgr.instance.addLaterMonoTask(KVCommonStepActionMonoTask.Create(action, done, fail, isFailDoDone), delay);

    public static void doStepProcessInNextUpdate(Func<bool>? action, Action? done, Action? fail, bool isFailDoDone) =>
        KVMonoTaskMgr.instance.addNextFrameTask(KVCommonStepActionMonoTask.Create(action, done, fail, isFailDoDone));

    public static void doStepProcessInNextLateUpdate(Func<bool>? action, Action? done, Action? fail, bool isFailDoDone) =>
        KVMonoTaskMgr.instance.addNextFrameLaterTask(KVCommonStepActionMonoTask.Create(action, done, fail, isFailDoDone));

    static void Add(_IKVBaseMonoTask task, double delay, bool useTimeScale)
    {
        if (useTimeScale)
            KVMonoTaskMgr.instance.addScaleTimeDelayMonoTask(task, delay);
        else
            KVMonoTaskMgr.instance.addMonoTask(task, delay);
    }
}
