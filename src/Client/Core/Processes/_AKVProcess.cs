namespace Client.Core;

/// <summary>
/// Work that finishes later than it starts. It reports its end to the process that it is a step of, and goes back to
/// its pool: whoever started it must not touch it any more. Main thread only.
/// </summary>
public abstract class _AKVProcess : _IKVBaseMonoTask
{
    _AKVProcess? _parent;

    public bool isRunning { get; private set; }
    public bool isDone { get; private set; }

    public void setParentProcess(_AKVProcess? parent) => _parent = parent;

    public void deal()
    {
        if (isRunning)
        {
            Log.Error("Deal after started!");
            return;
        }
        isRunning = true;
        _dealProcess();
    }

    public void reset()
    {
        isRunning = false;
        isDone = false;
        _parent = null;
        _onReset();
    }

    protected abstract void _dealProcess();

    /// <summary>A step of this process has ended.</summary>
    protected virtual void _onChildDone() { }

    protected virtual void _onReset() { }

    /// <summary>Gives this process back to its pool.</summary>
    protected abstract void _onDone();

    protected void _onProcessDone()
    {
        if (isDone)
        {
            Log.Error("done process multi times!");
            return;
        }
        isDone = true;
        _parent?._onChildDone();
        _onDone();
    }

    /// <summary>Steps are added before the start only.</summary>
    private protected bool CanAdd(string refusal)
    {
        if (isRunning)
            Log.Error(refusal);
        return !isRunning;
    }
}
