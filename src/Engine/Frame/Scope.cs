namespace Engine;

/// <summary>
/// The life of a window, a battle or a login. All that waits or repeats in it ends with it: an await that is cut off
/// throws an <see cref="OperationCanceledException"/>, which <see cref="Run"/> keeps from the log.
/// </summary>
/// <param name="clock">In seconds; real time without one. <see cref="GameTime"/> follows the speed of the game.</param>
public sealed class Scope(Func<double>? clock = null) : IDisposable
{
    public static readonly Func<double> GameTime = static () => Time.Now;
    static readonly Func<double> s_realTime = static () => Time.Real;

    readonly Func<double> _clock = clock ?? s_realTime;
    readonly List<Waiter> _waiters = [];
    List<Scope>? _inner;
    List<Tween>? _tweens;
    Scope? _outer;
    CancellationTokenSource? _cancel;
    long _lastOrder;
    bool _isStepped;

    public bool IsEnded { get; private set; }

    /// <summary>See <see cref="Skip"/>.</summary>
    public bool IsSkipped { get; private set; }

    /// <summary>For work beside the main thread.</summary>
    public CancellationToken Token
    {
        get
        {
            _cancel ??= new CancellationTokenSource();
            if (IsEnded)
                _cancel.Cancel();
            return _cancel.Token;
        }
    }

    /// <summary>Ends at the latest with this one, and is skipped with it.</summary>
    public Scope Inner()
    {
        var inner = new Scope(_clock) { _outer = this, IsSkipped = IsSkipped };
        if (IsEnded)
            inner.End();
        else
            (_inner ??= []).Add(inner);
        return inner;
    }

    /// <summary>Goes on after the time, at the earliest in the next frame.</summary>
    public Pause Wait(double seconds) => new(this, _clock() + seconds, CanSkip: true);

    public Pause NextFrame() => new(this, double.NegativeInfinity, CanSkip: false);

    /// <summary>Asks once a frame.</summary>
    public async Task Until(Func<bool> isMet)
    {
        while (!isMet())
            await NextFrame();
    }

    /// <summary>Waits for work that may outlast this scope, such as an answer of the server.</summary>
    public async Task<T> Of<T>(Task<T> work)
    {
        await Of((Task)work);
        return await work;
    }

    public async Task Of(Task work)
    {
        if (!work.IsCompleted)
        {
            // Not WaitAsync: it goes on by way of a worker thread, so the frame in which it does would be left to chance.
            var end = new TaskCompletionSource();
            using var cut = Token.Register(() => end.TrySetCanceled(Token));
            work.GetAwaiter().OnCompleted(() => end.TrySetResult());
            await end.Task;
        }
        await work;
    }

    /// <summary>Repeats the action as long as this scope lives, at most once a frame.</summary>
    public void Every(double seconds, Action action) => Add(new Waiter(_clock() + seconds, action, Period: seconds));

    public void EveryFrame(Action action) => Every(0, action);

    /// <summary>Does the work without anyone waiting for it; what it throws is logged.</summary>
    public void Run(Func<Task> work)
    {
        _ = Watch(work);

        static async Task Watch(Func<Task> work)
        {
            try
            {
                await work();
            }
            catch (OperationCanceledException)
            {
            }
            catch (Exception fault)
            {
                Log.Error($"{work.Method.DeclaringType?.Name}.{work.Method.Name}", fault);
            }
        }
    }

    /// <summary>The player wants to see the end: each <see cref="Wait"/> in here, now and later, takes but a frame.</summary>
    public void Skip()
    {
        IsSkipped = true;
        foreach (var inner in _inner?.ToArray() ?? [])
            inner.Skip();
    }

    public void End()
    {
        if (IsEnded)
            return;
        IsEnded = true;
        _outer?._inner?.Remove(this);
        foreach (var inner in _inner?.ToArray() ?? [])
            inner.End();
        _waiters.RemoveAll(static waiter => waiter.Period >= 0);
        while (_waiters.Count > 0)
            Resume(Take(0));
        foreach (var tween in _tweens?.ToArray() ?? [])
            tween.Kill();
        _cancel?.Cancel();
    }

    public void Dispose() => End();

    internal void Add(Waiter waiter)
    {
        if (IsEnded)
            return;
        if (!_isStepped)
            World.Current.Scopes.Add(this);
        _isStepped = true;
        _waiters.Add(waiter with { Order = ++_lastOrder, Frame = Time.Frame });
    }

    internal void Add(Tween tween)
    {
        if (IsEnded)
            tween.Kill();
        else
            (_tweens ??= []).Add(tween);
    }

    internal void Remove(Tween tween) => _tweens?.Remove(tween);

    internal static void Step(List<Scope> scopes)
    {
        for (int i = 0, count = scopes.Count; i < count; i++)
            scopes[i].Step();
        scopes.RemoveAll(static scope =>
        {
            scope._isStepped = scope._waiters.Count > 0;
            return !scope._isStepped;
        });
    }

    void Step()
    {
        for (var now = _clock(); FirstDue(now) is >= 0 and var first;)
        {
            var waiter = Take(first);
            if (waiter.Period >= 0)
                Add(waiter with { At = Math.Max(waiter.At + waiter.Period, now) });
            Resume(waiter);
        }
    }

    int FirstDue(double now)
    {
        var first = -1;
        for (var i = 0; i < _waiters.Count; i++)
        {
            var waiter = _waiters[i];
            var isDue = waiter.Frame < Time.Frame && (waiter.At <= now || waiter.CanSkip && IsSkipped);
            if (isDue && (first < 0 || waiter.IsBefore(_waiters[first])))
                first = i;
        }
        return first;
    }

    Waiter Take(int index)
    {
        var waiter = _waiters[index];
        _waiters[index] = _waiters[^1];
        _waiters.RemoveAt(_waiters.Count - 1);
        return waiter;
    }

    static void Resume(Waiter waiter) => Log.Guard("work in a scope", waiter.Continue);

    internal readonly record struct Waiter(double At, Action Continue, bool CanSkip = false, double Period = -1)
    {
        public long Order { get; init; }
        public long Frame { get; init; }

        public bool IsBefore(Waiter other) => At < other.At || At == other.At && Order < other.Order;
    }
}
