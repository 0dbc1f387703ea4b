namespace Engine;

/// <summary>
/// Something loaded that many share: a texture, a sound, a clip, a template. Its users are counted; with the last
/// one go the bytes it holds outside managed memory.
/// </summary>
public abstract class Asset
{
    int _users;

    public string Name { get; init; } = "";

    public int Users => _users;

    public void Retain() => Interlocked.Increment(ref _users);

    public void Release()
    {
        var left = Interlocked.Decrement(ref _users);
        if (left < 0)
            throw new InvalidOperationException($"{GetType().Name} '{Name}' released more often than retained");
        if (left > 0)
            return;
        if (World.Current.Main.IsCurrent)
            Free();
        else
            World.Current.Main.Post(Free);
    }

    /// <summary>On the main thread, once, after the last user.</summary>
    protected virtual void Free() { }

    public override string ToString() => $"{GetType().Name} {Name}";
}
