namespace Client.Core;

/// <summary>
/// One state at a time, by its id. It begins in the first without entering it; a state that was never added does nothing.
/// </summary>
public sealed class StateMachine<T>(T first) where T : struct, Enum
{
    readonly record struct Handlers(Action<ReadOnlySpan<object?>>? Enter, Action? Exit, Action<float>? Update, Action<float>? LateUpdate);

    readonly Dictionary<T, Handlers> _states = [];

    public T State { get; private set; } = first;

    Handlers Current => _states.GetValueOrDefault(State);

    public StateMachine<T> Add(
        T state, Action<ReadOnlySpan<object?>>? enter = null, Action? exit = null,
        Action<float>? update = null, Action<float>? lateUpdate = null)
    {
        _states.Add(state, new(enter, exit, update, lateUpdate));
        return this;
    }

    /// <summary>Does nothing at all for the state that it is in.</summary>
    public void Change(T state, params ReadOnlySpan<object?> args)
    {
        if (EqualityComparer<T>.Default.Equals(state, State))
            return;
        Current.Exit?.Invoke();
        State = state;
        Current.Enter?.Invoke(args);
    }

    public void Update(float deltaTime) => Current.Update?.Invoke(deltaTime);
    public void LateUpdate(float deltaTime) => Current.LateUpdate?.Invoke(deltaTime);
}
