namespace Client.Platform.Bridge;

/// <summary>Calls a host in this process, and asks it once a frame what it wants.</summary>
public sealed class AndroidNative : INative
{
    static readonly Static<IActivity> s_activity = new(static () => throw new PlatformNotSupportedException("no platform hosts this game"));

    readonly IActivity _activity = currentActivity;
    readonly CrossHolder _bridge;

    public AndroidNative(CrossHolder bridge)
    {
        _bridge = bridge;
        bridge.Pump.Add(Poll);
    }

    /// <summary>Set by the program that the game runs in.</summary>
    public static IActivity currentActivity
    {
        get => s_activity.Value;
        set => s_activity.Use(value);
    }

    /// <exception cref="NativeEx">The host reports a failure.</exception>
    public string? Invoke(long objRef, string funcName, string[] argStrings)
    {
        var (answer, error) = _activity.invoke(objRef, funcName, argStrings);
        if (error == "")
            return answer;
        Log.Error($"{error}");
        throw NativeEx.CreateNativeEx(error);
    }

    public void UnRef(long objRef) => _activity.unref(objRef);

    public void Dispose() => _bridge.Pump.Remove(Poll);

    bool Poll()
    {
        try
        {
            while (_activity.consume() is { } message)
                _bridge.Engine.Take(message);
        }
        catch (Exception fault)
        {
            // It is asked again in the next frame.
            Log.Error(nameof(IActivity.consume), fault);
        }
        return false;
    }
}
