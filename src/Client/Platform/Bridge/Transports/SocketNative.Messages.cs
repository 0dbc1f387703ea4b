/*
 * Matches calls to the host with their answers by number, and passes the host's own calls on to
 * the game. Invoke goes through Send, which files a waiter under a new id, and then blocks until
 * DoRespond completes that waiter from the loop in ReceiveMessage. When the connection ends, End
 * completes the remaining waiters with null, which Invoke turns into an exception. The lock _gate
 * guards _waiters and _baseId, and also the changes of _line and _end.
 */
namespace Client.Platform.Bridge;

// Questions and answers, and the host's own calls.
partial class SocketNative
{
    /// <summary>What these take or give stays out of the log: passwords, tokens, the clipboard.</summary>
    static readonly HashSet<string?> s_secret =
    [
        "accountRegister", "login", "getUserToken", "copyClipboard", "pasteClipboard", "onSuccess",
    ];

    readonly Dictionary<int, MessageCallBack> _waiters = [];
    int _baseId;

    sealed record MessageCallBack(bool IsSecret)
    {
        /// <summary>Null when the connection ends first.</summary>
        public TaskCompletionSource<SocketMessage?> Answer { get; } = new();
    }

    static int ThreadId => Environment.CurrentManagedThreadId;

    /// <exception cref="IOException">There is no connection, or it ends meanwhile.</exception>
    public string? Invoke(long objRef, string funcName, string[] argStrings)
    {
        var answer = Send(SocketMessage.Calling(objRef, funcName, argStrings));
        Log.Debug($"MessageCallBack Start threadId = {ThreadId}");
        // Blocks the calling thread, which may be the main one. The answer can still come in,
        // because the reader's loop runs as a task of its own and completes the waiter there.
        var isInTime = answer.Wait(_settings.Patience);
        Log.Debug("MessageCallBack Start end");
        // Three outcomes: null after a timeout, an exception if the connection ended or the host
        // sent a non-empty error, and otherwise the value, which may itself be null.
        return !isInTime ? null : answer.Result switch
        {
            null => throw new IOException(_end),
            { error: { Length: > 0 } error } => throw NativeEx.CreateNativeEx(error),
            var message => message.value,
        };
    }

    /// <summary>Doesn't wait for the answer. A host that has gone holds nothing.</summary>
    public void UnRef(long objRef)
    {
        // Spares a release after the end an exception. Send checks again under the lock, and also
        // throws if no host has connected yet.
        if (_end == null)
            _ = Send(SocketMessage.Releasing(objRef));
    }

    Task<SocketMessage?> Send(SocketMessage message)
    {
        var waiter = new MessageCallBack(s_secret.Contains(message.func));
        int id;
        lock (_gate)
        {
            if (_end != null || _line == null)
                throw new IOException(_end ?? "no host has connected yet");
            id = ++_baseId;
            // Filed before the message is written, since the answer may arrive on the reader's
            // thread before Write returns and would then find no waiter.
            _waiters[id] = waiter;
        }
        Log.Debug($"发送消息: ThreadId = {ThreadId}, MessageId = {id}, {(waiter.IsSecret ? "" : BridgeJson.Write(message))}");
        try
        {
            // Written outside the lock, so that a slow host doesn't keep DoRespond from taking the
            // lock to hand out other answers.
            _line.Write(id, message);
        }
        catch (IOException fault)
        {
            // End also completes the waiter filed above, so the caller learns of the failure
            // through the task. It gives true just to the first who reports the end, which keeps
            // one break from being logged twice.
            if (End(fault.Message))
                Log.Error($"Send SocketException e = {fault.Message}");
        }
        return waiter.Answer.Task;
    }

    async Task ReceiveMessage(PackStream line)
    {
        try
        {
            while (true)
            {
                var (id, message) = await line.Read();
                DoRespond(id, message);
            }
        }
        catch (Exception fault)
        {
            // The host closing its side shows as EndOfStreamException, an ordinary end that isn't
            // logged as an error.
            if (End(fault.Message) && fault is not EndOfStreamException)
                Log.Error($"ReceiveMessage socketException e = {fault.Message}");
        }
    }

    void DoRespond(int id, SocketMessage message)
    {
        MessageCallBack? waiter = null;
        // Taking the waiter out under the lock means that an answer and End can't both get hold of
        // it. A second answer with the same id finds nobody.
        if (message.type == SocketMessage.Return)
            lock (_gate)
                _waiters.Remove(id, out waiter);
        // Of an answer that nobody waits for it isn't known what it holds.
        var isSecret = message.type == SocketMessage.Return ? waiter?.IsSecret != false : s_secret.Contains(message.func);
        Log.Debug($"接收消息: ThreadId = {ThreadId}, {(isSecret ? "" : BridgeJson.Write(message))}");
        switch (message)
        {
            case { type: SocketMessage.Return } when waiter == null:
                Log.Warning($"Nobody waits for the host's answer {id}");
                break;
            case { type: SocketMessage.Return }:
                Log.Debug($"MessageCallBack Over threadId = {ThreadId}, response = {(isSecret ? "" : message.value)}");
                waiter.Answer.TrySetResult(message);
                break;
            // On the main thread, where the game's callbacks may call the host in turn.
            case { type: SocketMessage.Invoke, @ref: { } target }:
                // The arguments are parsed when the queued function runs, so a malformed list
                // doesn't throw inside the reader's loop, where it would end the connection.
                _bridge.Pump.Once(() => _bridge.Engine.Take(new(NativeMessage.Invoke, target, message.func ?? "", message.Arguments())));
                break;
            case { type: SocketMessage.UnRef, @ref: { } target }:
                _bridge.Pump.Once(() => _bridge.Engine.UnRef(target));
                break;
        }
    }
}
