namespace Client.UI;

/// <summary>One of several of which a single one is seen at a time.</summary>
public interface ISwitched
{
    /// <summary>Gets it ready, still unseen. Asked again before each time it is shown.</summary>
    Task Load();

    void Enter();
    void Leave();

    /// <summary>It isn't needed any longer.</summary>
    void Quit() { }
}

/// <summary>Shows one at a time. Whatever order the loads end in, the latest request wins.</summary>
public sealed class Switcher<T> where T : class, ISwitched
{
    readonly HashSet<T> _loaded = [];
    int _request;

    public T? Current { get; private set; }

    /// <summary>What was asked for last; it may still be on its way.</summary>
    public T? Latest { get; private set; }

    /// <summary>Ends when the request is done, or given up for a later one.</summary>
    /// <param name="together">Something else that must be ready too, to appear in the same frame.</param>
    public async Task Switch(T? next, Task? together = null)
    {
        var request = ++_request;
        Latest = next;
        if (next != null)
            _loaded.Add(next);
        try
        {
            await Task.WhenAll(next?.Load() ?? Task.CompletedTask, together ?? Task.CompletedTask);
        }
        catch (Exception fault)
        {
            // What there is of it is better than no way on.
            Log.Error($"loading {next?.GetType().Name}", fault);
        }
        if (request != _request || next == Current)
            return;
        Current?.Leave();
        Current = next;
        next?.Enter();
    }

    /// <summary>Takes all of them away.</summary>
    public void Clear()
    {
        _request++;
        var (last, loaded) = (Current, _loaded.ToArray());
        (Current, Latest) = (null, null);
        _loaded.Clear();
        last?.Leave();
        foreach (var one in loaded)
            one.Quit();
    }
}
