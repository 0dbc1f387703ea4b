namespace Engine;

/// <summary>
/// Something loaded that many share: a texture, a sound, a clip, a template. Its users are counted; with the last
/// one go the bytes it holds outside managed memory.
/// </summary>
public abstract class Asset
{
    int _users;
    List<Asset>? _held;

    public string Name { get; init; } = "";

    public int Users => _users;

    /// <summary>
    /// What it looks up in bundles once it is used. Whoever waits for it to be read beside the main thread waits for these too.
    /// </summary>
    internal virtual IEnumerable<(string Path, string Name)> References => [];

    /// <summary>Its bundle is one of the users until it is unloaded.</summary>
    internal bool IsKept { get; set; }

    /// <summary>Tells its bundle that it is gone.</summary>
    internal Action? Freed { get; set; }

    public void Retain() => Interlocked.Increment(ref _users);

    public void Release()
    {
        var left = Interlocked.Decrement(ref _users);
        if (left < 0)
            throw new InvalidOperationException($"{GetType().Name} '{Name}' released more often than retained");
        if (left > 0)
            return;
        if (World.Current.Main.IsCurrent)
            FreeAll();
        else
            World.Current.Main.Post(FreeAll);
    }

    /// <summary>Keeps another asset for as long as this one has users, as a sprite does its page.</summary>
    public void Hold(Asset other)
    {
        other.Retain();
        (_held ??= []).Add(other);
    }

    /// <summary>On the main thread, once, after the last user.</summary>
    protected virtual void Free() { }

    void FreeAll()
    {
        // Released on another thread, it may have been wanted again before its turn came.
        if (Volatile.Read(ref _users) > 0)
            return;
        var freed = Freed;
        Freed = null;
        freed?.Invoke();
        Free();
        var held = _held;
        _held = null;
        held?.ForEach(static other => other.Release());
    }

    public override string ToString() => $"{GetType().Name} {Name}";
}
