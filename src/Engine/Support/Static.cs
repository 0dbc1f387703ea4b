namespace Engine;

/// <summary>A process-wide instance, made at first use and dropped by <see cref="Statics.Reset"/>.</summary>
public sealed class Static<T>(Func<T> make) where T : class
{
    readonly Lock _gate = new();
    T? _value;

    public T Value => _value ?? Make();

    public bool Exists => _value != null;

    /// <summary>Puts an instance of the caller's choice in place of the default one.</summary>
    public T Use(T value)
    {
        lock (_gate)
        {
            if (_value == null)
                Statics.Register(Drop);
            return _value = value;
        }
    }

    T Make()
    {
        lock (_gate)
            return _value ?? Use(make());
    }

    void Drop()
    {
        // Still there while it ends: what it owns may ask for it.
        try
        {
            (_value as IDisposable)?.Dispose();
        }
        finally
        {
            _value = null;
        }
    }
}
