/*
 * Builds lazy chains of operations by wrapping awaitables, so that awaiting the last link leads
 * back to the Source at the head. Map, TaskMap and DoOnError each give a new Tasker that keeps the
 * same dispatch action. Await has to register its awaiter through the links first and dispatch
 * second, which sends a value from the Source down the chain.
 */
namespace Client.Platform.Bridge;

/// <summary>Begins chains of operations.</summary>
public static class Tasker
{
    public static Tasker<T> Create<T>(IAwaitable<T> awaitable) => Head().TaskMap(_ => awaitable);
    public static Tasker<T> Just<T>(T value) => Head().Map(_ => value);
    public static IAwaitable<T> Error<T>(Exception error) => Create(Awaitable.Create<T>(awaiter => awaiter.OnError(error))).ToTask();
    public static IAwaitable<T> Success<T>(T value) => Create(Awaitable.Create(() => value)).ToTask();

    /// <summary>
    /// The first link ignores the -1 that the Source sends, so it serves just as the starting
    /// signal.
    /// </summary>
    static Tasker<int> Head()
    {
        var source = new Source();
        return new(source, source.DispatchAction);
    }

    /// <summary>Sets a chain going, once all its links listen.</summary>
    sealed class Source : IAwaitable<int>
    {
        IAwaiter<int>? _base;

        public Action DispatchAction => () => _base!.OnSuccess(-1);

        public void Await(IAwaiter<int> awaiter) => _base = awaiter;
    }
}

/// <summary>A chain of operations. Nothing happens before it is awaited, and then everything anew each time.</summary>
public sealed class Tasker<T>(IAwaitable<T> last, Action dispatch)
{
    public Tasker<TR> Map<TR>(Func<T, TR> map) =>
        Link<TR>(next => Awaiter.Create<T>(value => next.OnSuccess(map(value)), next.OnError));

    /// <summary>
    /// The inner operation gets its own awaiter from To, which forwards success and error to the
    /// next link but not the handle from OnSubscribe.
    /// </summary>
    public Tasker<TR> TaskMap<TR>(Func<T, IAwaitable<TR>> then) =>
        Link<TR>(next => Awaiter.Create<T>(value => then(value).Await(To(next)), next.OnError));

    /// <summary>Goes on with another operation where this one fails.</summary>
    public Tasker<T> DoOnError(Func<Exception, IAwaitable<T>> instead) =>
        Link<T>(next =>
            Awaiter.Create<T>(next.OnSuccess, error => Awaitable.Create<T>(awaiter => instead(error).Await(To(awaiter))).Await(next)));

    public IAwaitable<T> ToTask() => Awaitable.Create<T>(awaiter => Await(awaiter.OnSuccess, awaiter.OnError));

    public void Await(Action<T> onSuccess, Action<Exception> onError)
    {
        last.Await(Awaiter.Create(onSuccess, onError));
        // Comes second, since the Source has no awaiter to call until the registration above has
        // reached it.
        dispatch();
    }

    Tasker<TR> Link<TR>(Func<IAwaiter<TR>, IAwaiter<T>> before) => new(Awaitable.Create<TR>(next => last.Await(before(next))), dispatch);

    static IAwaiter<TR> To<TR>(IAwaiter<TR> next) => Awaiter.Create<TR>(next.OnSuccess, next.OnError);
}
