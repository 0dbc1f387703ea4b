/*
 * Acts as its own awaiter: awaiting it hands the continuation to the scope as a waiter, which the
 * scope resumes when due or when it ends.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What a <see cref="Scope"/> gives to await; it costs no allocation.</summary>
public readonly record struct Pause(Scope Scope, double At, bool CanSkip) : ICriticalNotifyCompletion
{
    public Pause GetAwaiter() => this;

    public bool IsCompleted => Scope.IsEnded;

    public void GetResult()
    {
        // An ending scope resumes its waiters as well, and this throw unwinds them.
        if (Scope.IsEnded)
            throw new OperationCanceledException();
    }

    public void OnCompleted(Action continuation) => UnsafeOnCompleted(continuation);

    public void UnsafeOnCompleted(Action continuation) => Scope.Add(new Scope.Waiter(At, continuation, CanSkip));
}
