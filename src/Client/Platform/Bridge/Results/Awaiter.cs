namespace Client.Platform.Bridge;

/// <summary>Makes awaiters of callbacks.</summary>
public static class Awaiter
{
    public enum AwaiterFlags
    {
        /// <summary>Only the first outcome is passed on, also if its callback throws or brings on another.</summary>
        OneChance,

        Base,
    }

    public static IAwaiter<T> Create<T>(Action<T> onSuccess, Action<Exception> onError, AwaiterFlags flags = AwaiterFlags.OneChance) =>
        Create(onSuccess, onError, ListenDisposable, flags);

    public static IAwaiter<T> Create<T>(
        Action<T> onSuccess, Action<Exception> onError, Action<INativeDisposable> disposable, AwaiterFlags flags) =>
        new ActionAwaiter<T>(onSuccess, onError, disposable, flags);

    /// <summary>Does nothing: the game never calls an operation off.</summary>
    public static void ListenDisposable(INativeDisposable handle) { }

    sealed class ActionAwaiter<T>(Action<T> onSuccess, Action<Exception> onError, Action<INativeDisposable> disposable, AwaiterFlags flags)
        : IAwaiter<T>
    {
        bool _hadPassed;

        public void OnSuccess(T value) => Pass(onSuccess, value);
        public void OnError(Exception error) => Pass(onError, error);
        public void OnSubscribe(INativeDisposable handle) => disposable(handle);

        void Pass<TOutcome>(Action<TOutcome> callback, TOutcome outcome)
        {
            if (_hadPassed && flags != AwaiterFlags.Base)
                return;
            _hadPassed = true;
            callback(outcome);
        }
    }
}
