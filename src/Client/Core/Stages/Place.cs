namespace Client.Core;

/// <summary>
/// What stages and scenes have in common: the game enters one, it gets ready, and it is left again. Callbacks run once:
/// when their time has come, or now if it is so already.
/// </summary>
public abstract class Place
{
    readonly StateEvent _entered = new(), _inited = new(), _left = new();

    private protected Place()
    {
        _left.Begin();
        scope.End();
    }

    /// <summary>From its entering to its leaving: what it has begun ends with it.</summary>
    protected Scope scope { get; private set; } = new();

    public bool isEntered => _entered.Holds;
    public bool isInited => _inited.Holds;

    public void regEnterDelegate(Action? callback) => _entered.When(callback);
    public void regInitDelegate(Action? callback) => _inited.When(callback);
    public void regQuitDelegate(Action? callback) => _left.When(callback);

    /// <summary>Ends when it is ready, or has been left before that.</summary>
    public Task Ready()
    {
        if (isInited)
            return Task.CompletedTask;
        var ready = new TaskCompletionSource();
        regInitDelegate(() => ready.TrySetResult());
        regQuitDelegate(() => ready.TrySetResult());
        return ready.Task;
    }

    private protected void Enter(Action work)
    {
        _left.End();
        _entered.Begin();
        scope = new Scope();
        Guard("entering", work);
        _entered.RunWaiting();
    }

    private protected void Init(Action? work = null)
    {
        if (!isEntered || isInited)
            return;
        _inited.Begin();
        if (work != null)
            Guard("readying", work);
        _inited.RunWaiting();
    }

    /// <param name="before">Done while it still counts as entered.</param>
    private protected void Leave(Action? before, Action? after = null)
    {
        if (!isEntered)
            return;
        scope.End();
        if (before != null)
            Guard("leaving", before);
        _entered.End();
        _inited.End();
        if (after != null)
            Guard("leaving", after);
        _left.Fire();
    }

    /// <summary>Lets those who wait for it to be ready go on without that.</summary>
    private protected void LetGo() => _inited.RunWaiting();

    /// <summary>Forgets those who wait for it to be ready.</summary>
    private protected void Drop() => _inited.Drop();

    void Guard(string what, Action work) => Log.Guard($"{what} {GetType().Name}", work);
}
