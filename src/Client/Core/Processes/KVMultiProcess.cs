/*
 * Collects steps, then hands all of them to KVMonoTaskMgr in one go and waits until they have
 * reported. Plain actions report through _countStep, child processes through _onChildDone, and
 * both raise the same counter. When it reaches the total, _end finishes the process, and _onDone
 * puts it back in the pool.
 */
namespace Client.Core;

/// <summary>Steps side by side; it ends with the last of them.</summary>
public sealed class KVMultiProcess : _AKVProcess
{
    static readonly Static<Pool<KVMultiProcess>> s_pool =
        new(static () => new("KVMultiProcessCache", 8, 32, static process => process.reset()));

    readonly List<_IKVBaseMonoTask> _steps = [];
    readonly KVStepCounter _counter = new();
    readonly Action _countStep;
    readonly Action _end;

    public KVMultiProcess() => (_countStep, _end) = (_counter.addDoneStepCount, _onProcessDone);

    public static KVMultiProcess CreateMultiProcess() => s_pool.Value.Take();

    public KVMultiProcess addProcess(_AKVProcess? process)
    {
        if (process != null && CanAdd("add process when process started!"))
        {
            process.setParentProcess(this);
            _steps.Add(process);
        }
        return this;
    }

    public KVMultiProcess addMultiProcess(Action? action, Action? fail, bool isFailContinue)
    {
        if (CanAdd("add process action when process started!"))
            _steps.Add(KVCommonStepActionMonoTask.Create(action, _countStep, fail, isFailContinue));
        return this;
    }

    /// <param name="action">Says itself whether it succeeded.</param>
    public KVMultiProcess addMultiProcess(Func<bool>? action, Action? fail, bool isFailContinue)
    {
        if (CanAdd("add process action when process started!"))
            _steps.Add(KVCommonStepActionMonoTask.Create(action, _countStep, fail, isFailContinue));
        return this;
    }

    protected override void _dealProcess()
    {
        // No step would ever report, so an empty process has to end here.
        if (_steps.Count == 0)
        {
            _onProcessDone();
            return;
        }
        // Total and callback are set before a step starts, so an early end is counted against the
        // full number: two actions and one child process give 3, reached by two _countStep calls
        // and one _onChildDone.
        _counter.chgTotalStepCount(_steps.Count);
        _counter.regAllDoneDelegate(_end);
        foreach (var step in _steps)
            KVMonoTaskMgr.instance.addMonoTask(step);
        _steps.Clear();
    }

    protected override void _onChildDone() => _counter.addDoneStepCount();

    protected override void _onReset()
    {
        _steps.Clear();
        _counter.resetAll();
    }

    protected override void _onDone() => s_pool.Value.pushBackCacheItem(this);
}
