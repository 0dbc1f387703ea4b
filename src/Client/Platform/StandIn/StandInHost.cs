using System.Collections.Concurrent;
using Client.Platform.Bridge;

namespace Client.Platform.StandIn;

/// <summary>An object of the stand-in: what it answers to a call. Another such object crosses as a reference.</summary>
delegate object? NativeObject(HostCall call);

/// <summary>
/// Plays the platform's host, since a desktop has none. It knows the game only by texts and numbers, so that it serves in
/// the same process and behind a socket alike. Calls may come on any thread; what finishes later runs on the main one.
/// </summary>
public sealed class StandInHost : IActivity
{
    readonly MainThread _main = World.Current.Main;
    readonly ConcurrentDictionary<long, NativeObject> _objects = [];
    readonly ConcurrentQueue<NativeMessage> _messages = new();
    readonly StandInServices _services;
    long _lastRef;

    /// <param name="findRealm">Gives the address where the realm keeps the accounts.</param>
    public StandInHost(Func<Task<string>> findRealm) => _services = new(this, findRealm);

    /// <summary>Raised when there is something to <see cref="consume"/>.</summary>
    public event Action? NewsCame;

    /// <summary>How many of its objects the game has not released.</summary>
    public int Lent => _objects.Count;

    internal static NativeEx NotSupported => new(new(501, "not supported"));

    public (string? Answer, string? Error) invoke(long objRef, string funcName, string[] argStrings)
    {
        var call = new HostCall(funcName, argStrings);
        try
        {
            var target = objRef == GlobalDefine.REF_PRESET ? _services.Find
                : _objects.GetValueOrDefault(objRef) ?? throw new KeyNotFoundException($"objRef: {objRef} not found!");
            return (Text(target(call)), "");
        }
        catch (Exception fault)
        {
            return (null, Text(fault));
        }
        finally
        {
            foreach (var unused in call.Unused())
                Release(unused);
        }
    }

    public void unref(long objRef) => _objects.TryRemove(objRef, out _);

    public NativeMessage? consume() => _messages.TryDequeue(out var message) ? message : null;

    public void connectLoomToSDK(string? json)
    {
        if (BridgeJson.Read<PTBSDKRequest>(json ?? "") is { callback: > 0 } request)
            _main.Post(() => PTBSDKAccessMgr.instance.connectSDKToLoom(
                BridgeJson.Write(new PTBSDKCallBackData(NotSupported.Code, request.callback, NotSupported.Msg))));
    }

    /// <summary>Begins the work in the next frame, and gives the object by which the game awaits it.</summary>
    internal NativeObject Later(Func<Task<object?>> work)
    {
        var outcome = new TaskCompletionSource<(string Callback, object? Value)>();
        _main.Post(async () =>
        {
            using var busy = _main.Busy();
            try
            {
                outcome.SetResult(("onSuccess", await work()));
            }
            catch (Exception fault)
            {
                outcome.SetResult(("onError", fault));
            }
        });
        return call =>
        {
            var awaiter = call.Name == "await" ? call.Keep(0) : throw NotSupported;
            _main.Post(async () =>
            {
                var (callback, value) = await outcome.Task;
                Call(awaiter, callback, value);
                Release(awaiter);
            });
            return null;
        };
    }

    internal NativeObject Soon(Func<object?> work) => Later(() => Task.FromResult(work()));

    internal void Call(long engineRef, string funcName, params object?[] values) =>
        Send(new(NativeMessage.Invoke, engineRef, funcName, [.. values.Select(Text)]));

    internal void Release(long engineRef) => Send(new(NativeMessage.UnRef, engineRef));

    void Send(NativeMessage message)
    {
        _messages.Enqueue(message);
        NewsCame?.Invoke();
    }

    string Text(object? value)
    {
        if (value is NativeObject native)
        {
            var number = Interlocked.Increment(ref _lastRef);
            _objects[number] = native;
            value = RefObject.Native(number);
        }
        return BridgeJson.Write(value is Exception fault ? new NativeExData((fault as NativeEx)?.Code ?? 500, fault.Message) : value);
    }
}
