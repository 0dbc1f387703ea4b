using System.Buffers;

namespace Client.Core;

/// <summary>
/// Tells those who listen to a message. A send reaches the listeners of its beginning, in the order of registration;
/// what one of them throws is logged and keeps nothing from the others. Main thread only.
/// </summary>
public sealed class MessageBus<T> where T : notnull
{
    readonly Dictionary<T, List<Action<object?[]>>> _listeners = [];
    readonly Dictionary<T, List<Action>> _plain = [];

    public int ListenerCount => _listeners.Values.Sum(static all => all.Count) + _plain.Values.Sum(static all => all.Count);

    public bool IsHeard(T message) => _listeners.GetValueOrDefault(message) is { Count: > 0 };

    /// <summary>A listener is told once, however often it registers.</summary>
    public void Register(T message, Action<object?[]>? listener) => Add(_listeners, message, listener);

    /// <summary>Adds a listener that hears only sends without arguments, after those that take some.</summary>
    public void Register(T message, Action? listener) => Add(_plain, message, listener);

    public void Unregister(T message, Action<object?[]> listener) => _listeners.GetValueOrDefault(message)?.Remove(listener);
    public void Unregister(T message, Action listener) => _plain.GetValueOrDefault(message)?.Remove(listener);

    public void Send(T message)
    {
        Send(message, []);
        Tell(_plain, message, 0, static (listener, _) => listener());
    }

    /// <param name="arguments">Shared by all listeners.</param>
    public void Send(T message, object?[] arguments) =>
        Tell(_listeners, message, arguments, static (listener, arguments) => listener(arguments));

    static void Add<TListener>(Dictionary<T, List<TListener>> all, T message, TListener? listener) where TListener : Delegate
    {
        if (listener == null)
            return;
        if (!all.TryGetValue(message, out var listeners))
            all[message] = listeners = [];
        if (!listeners.Contains(listener))
            listeners.Add(listener);
    }

    static void Tell<TListener, TArgument>(
        Dictionary<T, List<TListener>> all, T message, TArgument argument, Action<TListener, TArgument> call) where TListener : Delegate
    {
        if (!all.TryGetValue(message, out var listeners) || listeners.Count == 0)
            return;
        var count = listeners.Count;
        var copy = ArrayPool<TListener>.Shared.Rent(count);
        listeners.CopyTo(copy);
        for (var i = 0; i < count; i++)
            try
            {
                call(copy[i], argument);
            }
            catch (Exception fault)
            {
                Log.Error($"listener of {typeof(T).Name} {message}", fault);
            }
        ArrayPool<TListener>.Shared.Return(copy, clearArray: true);
    }
}
