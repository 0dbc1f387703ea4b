/*
 * Makes bridge operations usable with await: GetAwaiter starts the operation, and its success or
 * error ends in ReportResult, which resumes the waiting method.
 */
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Client.Platform.Bridge;

public static class AsyncExtension
{
    /// <summary>Lets a method await the operation. It goes on where the outcome is delivered, without a further frame.</summary>
    public static MyTaskAwaiter<T> GetAwaiter<T>(this IAwaitable<T> awaitable)
    {
        var awaiter = new MyTaskAwaiter<T>();
        // The outcome may arrive during this call; IsCompleted is then already true and the await
        // doesn't suspend. An error of null is replaced, since GetResult would take it for
        // success.
        awaitable.Await(
            Awaiter.Create<T>(
                value => awaiter.ReportResult(value, null),
                error => awaiter.ReportResult(default, error ?? NativeEx.CreateNativeEx(null))));
        return awaiter;
    }
}

public sealed class MyTaskAwaiter<T> : ICriticalNotifyCompletion
{
    T? _result;
    Exception? _exception;
    Action? _continuation;

    public bool IsCompleted { get; private set; }

    public T GetResult()
    {
        if (_exception != null)
            ExceptionDispatchInfo.Throw(_exception);
        return _result!;
    }

    public void OnCompleted(Action continuation) => _continuation += continuation;
    public void UnsafeOnCompleted(Action continuation) => OnCompleted(continuation);

    public void ReportResult(T? result, Exception? exception)
    {
        _result = result;
        _exception = exception;
        IsCompleted = true;
        // Runs last, because the continuation calls GetResult at once and needs the outcome in
        // place.
        _continuation?.Invoke();
    }
}
