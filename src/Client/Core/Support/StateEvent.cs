namespace Client.Core;

/// <summary>Callbacks that wait for a state. Each runs once: when the state begins, or at once while it holds.</summary>
public sealed class StateEvent
{
    Action? _waiting;

    public bool Holds { get; private set; }

    public void When(Action? callback)
    {
        if (!Holds)
            _waiting += callback;
        else if (callback != null)
            Log.Guard(nameof(StateEvent), callback);
    }

    /// <summary>Ends when the state begins. Unlike those who share a task, all who wait go on at once, in their order.</summary>
    public Task Begun()
    {
        var begun = new TaskCompletionSource();
        When(begun.SetResult);
        return begun.Task;
    }

    /// <summary>The callback no longer waits.</summary>
    public void Forget(Action? callback) => _waiting -= callback;

    /// <summary>The state begins. What one callback throws stops no other.</summary>
    public void Fire()
    {
        Begin();
        RunWaiting();
    }

    /// <summary>The state begins, but those who have waited are told later, by <see cref="RunWaiting"/>.</summary>
    public void Begin() => Holds = true;

    /// <summary>The state has ended; whoever asks now waits for the next time.</summary>
    public void End() => Holds = false;

    /// <summary>Tells those who wait, also while the state hasn't begun.</summary>
    public void RunWaiting()
    {
        var callbacks = _waiting;
        _waiting = null;
        Log.GuardEach(nameof(StateEvent), callbacks);
    }

    /// <summary>Forgets those who wait.</summary>
    public void Drop() => _waiting = null;
}
