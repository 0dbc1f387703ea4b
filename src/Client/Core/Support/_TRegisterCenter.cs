namespace Client.Core;

/// <summary>Components that others find by a number, several under one if need be.</summary>
public class _TRegisterCenter<T> where T : Behaviour
{
    readonly Dictionary<long, List<T>> _all = [];

    public void regMono(long id, T mono) => safeGetItem(id).Add(mono);
    public void unregMono(long id, T mono) => safeGetItem(id).Remove(mono);

    /// <summary>The one that came first.</summary>
    public T? getFirstMono(long id) => safeGetItem(id).FirstOrDefault();

    public void doFirstMono(long id, Action<T>? action)
    {
        if (getFirstMono(id) is { } first)
            action?.Invoke(first);
    }

    public void foreachMono(long id, Action<T> action) => safeGetItem(id).ForEach(action);

    public List<T> safeGetItem(long id) => _all.ListOf(id);
}
