namespace Client.Core;

/// <summary>Work whose end is told from outside. It isn't used again: who tells it twice must not end the work of another.</summary>
public sealed class KVAsynProcess : _AKVProcess
{
    public static KVAsynProcess CreateAsynProcess() => new();

    public void setDone() => _onProcessDone();

    protected override void _dealProcess() { }
    protected override void _onDone() { }
}

/// <summary>Calls a function, which tells its end through the process that it is given.</summary>
public sealed class KVFuncProcess : _AKVProcess
{
    static readonly Static<Pool<KVFuncProcess>> s_pool =
        new(static () => new("KVFuncProcessCache", 8, 32, static process => process.reset()));

    Action<KVAsynProcess>? _function;

    public static KVFuncProcess CreateFuncProcess(Action<KVAsynProcess>? process)
    {
        var function = s_pool.Value.Take();
        function._function = process;
        return function;
    }

    protected override void _dealProcess()
    {
        if (_function == null)
        {
            _onProcessDone();
            return;
        }
        var work = KVAsynProcess.CreateAsynProcess();
        work.setParentProcess(this);
        _function(work);
    }

    protected override void _onChildDone() => _onProcessDone();
    protected override void _onReset() => _function = null;
    protected override void _onDone() => s_pool.Value.pushBackCacheItem(this);
}
