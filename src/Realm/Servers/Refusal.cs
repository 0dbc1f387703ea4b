using System.Reflection;

namespace Realm.Servers;

/// <summary>Error codes of the realm; the texts "#0_S2C_Error_..." explain them to the player.</summary>
public static class Refusal
{
    /// <summary>The realm has no rule for the request.</summary>
    public const int NoRule = 9001;

    /// <summary>The rule failed.</summary>
    public const int Fault = 9002;

    /// <summary>The server is closed.</summary>
    public const int Closed = 9003;

    /// <summary>The server has no place left.</summary>
    public const int Full = 9004;

    static readonly Lazy<Registry> s_messages = new(static () =>
    {
        var registry = new Registry();
        Protocol.Registration.Register(registry);
        return registry;
    });

    /// <summary>The answer to a request, with an error in it; one that can't hold any is told to be closed.</summary>
    internal static _IKVProtocolStructure Of(byte mainOrder, byte subOrder, int code)
    {
        var answer = MessageGroup.NewMessage(s_messages.Value, Route.GS2GC, mainOrder, subOrder);
        if (answer?.GetType().GetFields().FirstOrDefault(IsError) is not { } error)
            return new GS2GC_003_055_OnNotityProtoClosed(mainOrder, subOrder);
        error.SetValue(answer, code);
        return answer;
    }

    static bool IsError(FieldInfo field) => field is { Name: "errCode" or "err" or "errorCode", IsLiteral: false } && field.FieldType == typeof(int);
}
