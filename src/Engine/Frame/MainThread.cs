using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings work of other threads, and the rest of every awaiting method, to the main thread.</summary>
public sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Run, object? State)> _posts = new();
    readonly Thread _thread = Thread.CurrentThread;
    readonly ManualResetEventSlim _changed = new();
    readonly PriorityQueue<Action, (double Due, long Serial)> _later = new();
    long _laterSerial;
    int _busy;

    public MainThread() => Traffic = new LocalTraffic(this);

    public LocalTraffic Traffic { get; }

    public bool IsCurrent => Thread.CurrentThread == _thread;

    public void Post(Action action) => Post(static state => ((Action)state!)(), action);

    public override void Post(SendOrPostCallback d, object? state)
    {
        _posts.Enqueue((d, state));
        _changed.Set();
    }

    /// <summary>Posts the action when so much real time has passed. Those due at once run in the order they were given.</summary>
    public void After(double seconds, Action action)
    {
        lock (_later)
            _later.Enqueue(action, (Time.Real + seconds, _laterSerial++));
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (IsCurrent)
        {
            d(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            try { d(state); }
            finally { done.Set(); }
        }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>
    /// Held while a socket, a download or a worker is at it, so that virtual time waits for them.
    /// </summary>
    public BusyToken Busy() => new(this);

    public bool IsBusy => IsAwaiting || !_posts.IsEmpty;

    /// <summary>Someone holds a <see cref="Busy"/> token.</summary>
    internal bool IsAwaiting => Volatile.Read(ref _busy) > 0;

    /// <summary>Lives on posts alone, for a program without frames.</summary>
    public void Run(Func<bool> isDone)
    {
        SetSynchronizationContext(this);
        while (!isDone())
        {
            _changed.Wait(MsToNext(100));
            _changed.Reset();
            Drain();
        }
    }

    /// <summary>Sleeps until there is something to do, but never long.</summary>
    internal void AwaitPost()
    {
        _changed.Reset();
        if (IsAwaiting && _posts.IsEmpty)
            _changed.Wait(millisecondsTimeout: 5);
    }

    /// <summary>Runs what is posted by then, or sleeps.</summary>
    internal void DoPosts(double seconds)
    {
        _changed.Reset();
        if (_posts.IsEmpty)
            _changed.Wait(TimeSpan.FromSeconds(seconds));
        Drain();
    }

    int MsToNext(int most)
    {
        lock (_later)
            return _later.TryPeek(out _, out var first) ? Math.Clamp((int)Math.Ceiling((first.Due - Time.Real) * 1000), 0, most) : most;
    }

    /// <summary>Runs what has been posted until now.</summary>
    internal void Drain()
    {
        lock (_later)
            while (_later.TryPeek(out var action, out var first) && first.Due <= Time.Real)
            {
                _later.Dequeue();
                Post(action);
            }
        // What is posted awaits here too, whoever lets the frames pass.
        var outer = Current;
        SetSynchronizationContext(this);
        for (var left = _posts.Count; left > 0 && _posts.TryDequeue(out var post); left--)
            try
            {
                post.Run(post.State);
            }
            catch (OperationCanceledException)
            {
                // The scope of an async void method has ended.
            }
            catch (Exception fault)
            {
                Log.Error("posted work", fault);
            }
        SetSynchronizationContext(outer);
    }

    public sealed class BusyToken : IDisposable
    {
        readonly MainThread _owner;
        int _released;

        internal BusyToken(MainThread owner)
        {
            _owner = owner;
            Interlocked.Increment(ref owner._busy);
        }

        /// <summary>Holds it again after it was disposed, for work that comes too often to make a new one each time.</summary>
        public void Renew()
        {
            if (Interlocked.Exchange(ref _released, 0) == 1)
                Interlocked.Increment(ref _owner._busy);
        }

        public void Dispose()
        {
            if (Interlocked.Exchange(ref _released, 1) == 0 && Interlocked.Decrement(ref _owner._busy) == 0)
                _owner._changed.Set();
        }
    }
}
