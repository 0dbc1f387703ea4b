namespace Client.Platform.Bridge;

/// <summary>Makes operations of plain functions, which run each time they are awaited.</summary>
public static class Awaitable
{
    public enum AwaitableFlags
    {
        /// <summary>What the function throws goes to whoever called <see cref="IAwaitable{T}.Await"/>.</summary>
        Base,

        /// <summary>What it throws is its outcome.</summary>
        TryCaught,
    }

    public static IAwaitable<T> Create<T>(Action<IAwaiter<T>> taskAction, AwaitableFlags flags = AwaitableFlags.TryCaught) =>
        new ActionAwaitable<T>(taskAction, flags);

    public static IAwaitable<T> Create<T>(Func<T> value, AwaitableFlags flags = AwaitableFlags.TryCaught) =>
        Create<T>(awaiter => awaiter.OnSuccess(value()), flags);

    /// <summary>The same operation, which fails unless it has an outcome after so many seconds.</summary>
    public static IAwaitable<T> Within<T>(this IAwaitable<T> work, double seconds) => Create<T>(awaiter =>
    {
        var limit = new Scope();
        var first = Awaiter.Create<T>(value => End().OnSuccess(value), error => End().OnError(error));
        limit.Every(seconds, () => first.OnError(new TimeoutException($"the host has said nothing for {seconds} seconds")));
        Create<T>(work.Await).Await(first);

        IAwaiter<T> End()
        {
            limit.End();
            return awaiter;
        }
    });

    sealed class ActionAwaitable<T>(Action<IAwaiter<T>> taskAction, AwaitableFlags flags) : IAwaitable<T>
    {
        public void Await(IAwaiter<T> awaiter)
        {
            try
            {
                taskAction(awaiter);
            }
            catch (Exception fault) when (flags != AwaitableFlags.Base)
            {
                awaiter.OnError(fault);
            }
        }
    }
}
