using System.Collections.Concurrent;

namespace Client.Platform.Bridge;

/// <summary>
/// Runs functions once a frame until they return true. They come from any thread, also the collector's, which never has to
/// wait for a pass; what changes during one counts from the next.
/// </summary>
public sealed class RunOnMainThread : MonoSingleton<RunOnMainThread>, IUpdate
{
    readonly ConcurrentQueue<(Func<bool> Function, bool IsAdded)> _changes = new();
    readonly List<Func<bool>> _functions = [];

    public void Add(Func<bool> function) => _changes.Enqueue((function, true));
    public void Remove(Func<bool> function) => _changes.Enqueue((function, false));

    public void Once(Action action) => Add(() =>
    {
        action();
        return true;
    });

    public void Update()
    {
        while (_changes.TryDequeue(out var change))
            if (change.IsAdded)
                _functions.Add(change.Function);
            else
                _functions.Remove(change.Function);
        _functions.RemoveAll(static function => IsFinished(function));
    }

    /// <summary>Whether the function is done. One that throws is, too.</summary>
    static bool IsFinished(Func<bool> function)
    {
        try
        {
            return function();
        }
        catch (Exception fault)
        {
            Log.Error(nameof(RunOnMainThread), fault);
            return true;
        }
    }
}
