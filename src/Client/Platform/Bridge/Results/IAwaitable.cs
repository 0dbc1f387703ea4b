namespace Client.Platform.Bridge;

/// <summary>An operation that finishes later.</summary>
[NativeProxy("Task")]
public interface IAwaitable<T>
{
    void Await(IAwaiter<T> awaiter);
}

/// <summary>Waits for an operation, whatever that gives.</summary>
public interface IAwaiter
{
    void OnError(Exception error);
    void OnSubscribe(INativeDisposable handle);
}

[NativeProxy("Awaiter")]
public interface IAwaiter<in T> : IAwaiter
{
    void OnSuccess(T value);
}

/// <summary>By it an operation of the host can be called off.</summary>
[NativeProxy("Disposable")]
public interface INativeDisposable
{
    void Cancel();
    bool IsCanceled();
}
