namespace Client.Core;

/// <summary>Tells the open windows what has changed.</summary>
public static class WinMsg
{
    static readonly Static<MessageBus<WinMsgType>> s_bus = new(static () => new());

    public static int ListenerCount => s_bus.Value.ListenerCount;

    /// <summary>False when the place that would show it has been left.</summary>
    public static bool IsHeard(WinMsgType type) => s_bus.Value.IsHeard(type);

    public static void RegisterMsg(WinMsgType type, Action<object?[]> callback) => s_bus.Value.Register(type, callback);
    public static void RegisterMsgAct(WinMsgType type, Action callback) => s_bus.Value.Register(type, callback);
    public static void UnregisterMsg(WinMsgType type, Action<object?[]> callback) => s_bus.Value.Unregister(type, callback);
    public static void UnregisterMsgAct(WinMsgType type, Action callback) => s_bus.Value.Unregister(type, callback);
    public static void SendMsg(WinMsgType type) => s_bus.Value.Send(type);

    /// <summary>Reaches only the listeners that take arguments.</summary>
    public static void SendMsg(WinMsgType type, params object?[] objs) => s_bus.Value.Send(type, objs);
}
