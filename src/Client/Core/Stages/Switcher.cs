namespace Client.Core;

/// <summary>One of several of which a single one is seen at a time.</summary>
public interface ISwitched
{
    /// <summary>
    /// Gets it ready, still unseen. Asked again before each time it is shown. Ends with false if there is nothing to show.
    /// </summary>
    Task<bool> Load();

    void Enter();
    void Leave();

    /// <summary>Called when it is asked for while it is seen.</summary>
    void Again() { }

    /// <summary>Called when it isn't needed any longer.</summary>
    void Quit() { }
}

/// <summary>Shows one at a time. Whatever order the loads end in, the latest request wins.</summary>
public sealed class Switcher<T> where T : class, ISwitched
{
    readonly HashSet<T> _loaded = [];

    /// <summary>How many there have been.</summary>
    public int Requests { get; private set; }

    public T? Current { get; private set; }

    /// <summary>What was asked for last; it may still be on its way.</summary>
    public T? Latest { get; private set; }

    /// <summary>Ends when the request is done, or given up for a later one. Tells whether it is seen now.</summary>
    public async Task<bool> Switch(T? next)
    {
        var request = Ask(next);
        await request.Loaded;
        return request.Show();
    }

    /// <summary>Gets it ready. Who has asked shows it, together with whatever is to appear in the same frame.</summary>
    public Request Ask(T? next)
    {
        var number = ++Requests;
        Latest = next;
        if (next != null)
            _loaded.Add(next);
        return new Request(this, next, number, Load(next));
    }

    /// <summary>Takes all of them away.</summary>
    public void Clear()
    {
        Requests++;
        var last = Current;
        var loaded = _loaded.ToArray();
        Current = null;
        Latest = null;
        _loaded.Clear();
        last?.Leave();
        foreach (var one in loaded)
            one.Quit();
    }

    static async Task<bool> Load(T? next)
    {
        try
        {
            return next == null || await next.Load();
        }
        catch (Exception fault)
        {
            Log.Error($"loading {next?.GetType().Name}", fault);
            return false;
        }
    }

    bool Show(T? next, int request)
    {
        if (request != Requests)
            return false;
        if (next == Current)
        {
            next?.Again();
            return true;
        }
        Current?.Leave();
        Current = next;
        next?.Enter();
        return true;
    }

    /// <param name="Loaded">Ends in any case.</param>
    public sealed record Request(Switcher<T> Owner, T? Next, int Number, Task<bool> Loaded)
    {
        /// <summary>False if a later request has taken its place, or it could not be loaded: then all stays as it is.</summary>
        public bool Show()
        {
            if (Loaded is { IsCompletedSuccessfully: true, Result: true })
                return Owner.Show(Next, Number);
            if (Number == Owner.Requests)
                Owner.Latest = Owner.Current;
            return false;
        }
    }
}
