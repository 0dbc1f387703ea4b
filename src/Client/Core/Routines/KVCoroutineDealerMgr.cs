using System.Collections;
using System.Collections.Concurrent;

namespace Client.Core;

/// <summary>Provides a stepwise routine, made when it starts.</summary>
public interface _IKVCoroutineDealer
{
    IEnumerator dealCoroutine();
}

/// <summary>Starts stepwise routines for code that is no behaviour, or on another thread. They outlive scenes.</summary>
public sealed class KVCoroutineDealerMgr : PTBSingleton<KVCoroutineDealerMgr>
{
    readonly ConcurrentQueue<_IKVCoroutineDealer> _waiting = new();

    /// <summary>The one behaviour on which the routines run.</summary>
    internal KVMonoCoroutineDealer? Driver { get; set; }

    public void addCoroutine(_IKVCoroutineDealer? dealer)
    {
        if (dealer != null)
            _waiting.Enqueue(dealer);
    }

    public _IKVCoroutineDealer? popCoroutineObj() => _waiting.TryDequeue(out var dealer) ? dealer : null;

    public void clearAllCoroutineObj() => _waiting.Clear();
}

/// <summary>Gives a routine that exists already.</summary>
public sealed class KVCoroutineWrapper(IEnumerator routine) : _IKVCoroutineDealer
{
    public IEnumerator dealCoroutine() => routine;
}
