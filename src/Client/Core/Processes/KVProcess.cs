/*
 * Runs queued steps in order, one at a time. Adding only fills _steps; _dealProcess starts the
 * first, and the end of a step, told by _dealNext for actions or _onChildDone for child processes,
 * starts the next. An empty queue ends the process, and _onDone returns it to the pool, where
 * another caller may take it, so don't keep a reference past the end.
 */
namespace Client.Core;

/// <summary>Steps one after the other. It has no callback for its end: whoever needs one adds a last step.</summary>
public sealed class KVProcess : _AKVProcess
{
    static readonly Static<Pool<KVProcess>> s_pool = new(static () => new("KVProcessCache", 8, 32, static process => process.reset()));

    readonly Queue<_IKVBaseMonoTask> _steps = new();
    readonly Action _dealNext;

    public KVProcess() => _dealNext = _dealNextProcess;

    public static KVProcess CreateProcess() => s_pool.Value.Take();
    public static KVMultiProcess CreateMultiProcess() => KVMultiProcess.CreateMultiProcess();
    public static KVAsynProcess CreateAsynProcess() => KVAsynProcess.CreateAsynProcess();
    public static KVFuncProcess CreateFuncProcess(Action<KVAsynProcess>? process) => KVFuncProcess.CreateFuncProcess(process);

    /// <summary>
    /// A null process is skipped, and so is one that CanAdd refuses because the chain has started.
    /// The parent link is what brings the child's end back to _onChildDone.
    /// </summary>
    public KVProcess addProcess(_AKVProcess? process)
    {
        if (process != null && CanAdd("add process when process started!"))
        {
            process.setParentProcess(this);
            _steps.Enqueue(process);
        }
        return this;
    }

    /// <summary>A step that is over when it calls <see cref="KVAsynProcess.setDone"/>.</summary>
    public KVProcess addProcess(Action<KVAsynProcess>? process) =>
        addProcess(process == null ? null : KVFuncProcess.CreateFuncProcess(process));

    /// <param name="isFailContinue">A failed step doesn't end the chain.</param>
    public KVProcess addProcess(Action? action, Action? fail, bool isFailContinue)
    {
        if (CanAdd("add process action when process started!"))
            _steps.Enqueue(KVCommonStepActionMonoTask.Create(action, _dealNext, fail, isFailContinue));
        return this;
    }

    /// <param name="action">Says itself whether it succeeded.</param>
    public KVProcess addProcess(Func<bool>? action, Action? fail, bool isFailContinue)
    {
        if (CanAdd("add process when process started!"))
            _steps.Enqueue(KVCommonStepActionMonoTask.Create(action, _dealNext, fail, isFailContinue));
        return this;
    }

    /// <summary>One step in which all of these run side by side.</summary>
    public KVProcess addMultiProcess(params ReadOnlySpan<Action?> actions)
    {
        // Null actions are left out. If none remains, the step is still queued and ends at once
        // when its turn comes, because an empty KVMultiProcess finishes itself.
        var all = KVMultiProcess.CreateMultiProcess();
        foreach (var action in actions)
            if (action != null)
                all.addMultiProcess(action, null, false);
        return addProcess(all);
    }

    public KVProcess addMultiProcess(params ReadOnlySpan<Func<bool>?> actions)
    {
        var all = KVMultiProcess.CreateMultiProcess();
        foreach (var action in actions)
            if (action != null)
                all.addMultiProcess(action, null, false);
        return addProcess(all);
    }

    public KVProcess addMultiProcess(params ReadOnlySpan<_AKVProcess?> processes)
    {
        var all = KVMultiProcess.CreateMultiProcess();
        // Nulls need no check here, since KVMultiProcess.addProcess drops them.
        foreach (var process in processes)
            all.addProcess(process);
        return addProcess(all);
    }

    protected override void _dealProcess() => _dealNextProcess();
    protected override void _onChildDone() => _dealNextProcess();
    protected override void _onReset() => _steps.Clear();
    protected override void _onDone() => s_pool.Value.pushBackCacheItem(this);

    /// <summary>
    /// Called once to start and once per finished step, so two steps take three calls: the first
    /// two each dequeue and start a step, the third finds the queue empty and ends the process. A
    /// process without steps ends on its first call.
    /// </summary>
    void _dealNextProcess()
    {
        if (_steps.TryDequeue(out var step))
            KVMonoTaskMgr.instance.addMonoTask(step);
        else
            _onProcessDone();
    }
}
