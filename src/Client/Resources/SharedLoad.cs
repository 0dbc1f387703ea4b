namespace Client.Resources;

/// <summary>
/// Loads something for its first user and releases it after the last one, also when that one left while it was still on
/// its way.
/// </summary>
public sealed class SharedLoad(Func<Task> load, Action release)
{
    Task? _loading;
    int _users;

    public bool IsLoaded => _loading is { IsCompleted: true };

    /// <summary>Counts one more user. The result ends with the load, whatever came of it.</summary>
    public Task Load()
    {
        _users++;
        return _loading ??= Guarded();

        async Task Guarded()
        {
            try
            {
                await load();
            }
            catch (Exception fault)
            {
                Log.Error($"loading {load.Target?.GetType().Name}", fault);
            }
        }
    }

    public void Discard()
    {
        _users = Math.Max(0, _users - 1);
        if (_users == 0 && _loading is { } loading)
            _ = ReleaseAfter(loading);
    }

    /// <summary>Releases it whoever still uses it.</summary>
    public void ForceDiscard()
    {
        (_users, _loading) = (0, null);
        release();
    }

    async Task ReleaseAfter(Task loading)
    {
        await loading;
        if (_users == 0 && _loading == loading)
            ForceDiscard();
    }
}
