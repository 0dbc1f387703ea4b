namespace Client.Core;

/// <summary>
/// Waits for a number of steps. The callbacks run once, on the thread that counts the last step; a total of 0 never
/// completes. Set the total before a step can be done.
/// </summary>
public sealed class KVStepCounter
{
    readonly Lock _gate = new();
    Action? _onAllDone;

    public int totalStep { get; private set; }
    public int doneStep { get; private set; }
    public bool isAllStepDone { get; private set; }

    /// <summary>Begins anew; callbacks that wait stay.</summary>
    public void resetStepInfo()
    {
        lock (_gate)
        {
            totalStep = 0;
            doneStep = 0;
            isAllStepDone = false;
        }
    }

    /// <summary>Begins anew without the callbacks.</summary>
    public void resetAll()
    {
        lock (_gate)
        {
            totalStep = 0;
            doneStep = 0;
            isAllStepDone = false;
            _onAllDone = null;
        }
    }

    /// <summary>Adds to the total; this alone never completes it.</summary>
    public void chgTotalStepCount(int change)
    {
        lock (_gate)
            totalStep += change;
    }

    public void addDoneStepCount()
    {
        Action? callbacks;
        lock (_gate)
        {
            if (++doneStep != totalStep || isAllStepDone)
                return;
            isAllStepDone = true;
            callbacks = _onAllDone;
            _onAllDone = null;
        }
        callbacks?.Invoke();
    }

    /// <summary>Runs the callback when all is done, or now if it is.</summary>
    public void regAllDoneDelegate(Action? callback)
    {
        lock (_gate)
            if (!isAllStepDone)
            {
                _onAllDone += callback;
                return;
            }
        callback?.Invoke();
    }
}
