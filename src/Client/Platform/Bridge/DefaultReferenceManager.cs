namespace Client.Platform.Bridge;

/// <summary>The game's objects that the host may call. Each lives here until the host releases its number.</summary>
public sealed class DefaultReferenceManager
{
    readonly Dictionary<long, (Type Type, object Object)> _known = [];
    long _currentRef;

    public long[] Numbers
    {
        get
        {
            lock (_known)
                return [.. _known.Keys];
        }
    }

    /// <param name="type">Tells what may be called.</param>
    public long Ref(Type type, object obj)
    {
        lock (_known)
        {
            _known[++_currentRef] = (type, obj);
            return _currentRef;
        }
    }

    public void UnRef(long objRef)
    {
        Log.Debug($"unref: {objRef}");
        lock (_known)
            _known.Remove(objRef);
    }

    public (Type Type, object Object) Get(long objRef)
    {
        lock (_known)
            return _known.TryGetValue(objRef, out var entry) ? entry : throw new KeyNotFoundException($"objRef: {objRef} not found!");
    }
}
