/*
 * Gives the framework one bus keyed by int, apart from the window messages of WinMsg. The methods
 * only forward to the MessageBus held in s_bus, so order, duplicates and exceptions are handled
 * there.
 */
namespace Client.Core;

/// <summary>The messages of the framework.</summary>
public static class KVMsgType
{
    public const int NONE = 0;

    /// <summary>A control was clicked; the argument is its scene object.</summary>
    public const int UI_CLICK = 1;
}

/// <summary>The framework's message bus.</summary>
public static class KVMsgSys
{
    static readonly Static<MessageBus<int>> s_bus = new(static () => new());

    public static void RegisterMsg(int message, Action<object?[]>? callback) => s_bus.Value.Register(message, callback);
    public static void RegisterMsgAct(int message, Action? callback) => s_bus.Value.Register(message, callback);
    public static void UnregisterMsg(int message, Action<object?[]> callback) => s_bus.Value.Unregister(message, callback);
    public static void UnregisterMsgAct(int message, Action callback) => s_bus.Value.Unregister(message, callback);
    /// <summary>
    /// Reaches both kinds of listener: those of RegisterMsg with an empty array, then those of
    /// RegisterMsgAct. The overload with arguments reaches only the first kind.
    /// </summary>
    public static void SendMsg(int message) => s_bus.Value.Send(message);
    public static void SendMsg(int message, params object?[] arguments) => s_bus.Value.Send(message, arguments);
}
