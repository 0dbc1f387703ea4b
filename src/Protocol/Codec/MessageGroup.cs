using System.Reflection;

namespace Protocol;

/// <summary>The catalogue's messages of one route and main order: makes an empty one by its sub order, or null.</summary>
/// <remarks>One entry a group, since a thousand would cost a tenth of a second at each start.</remarks>
public sealed record MessageGroup(Func<byte, _IKVProtocolStructure?> Make)
{
    public static _IKVProtocolStructure? NewMessage(Registry registry, Route route, byte mainOrder, byte subOrder) =>
        registry.Find<MessageGroup>((int)route << 8 | mainOrder)?.Make(subOrder);

    /// <summary>
    /// The answer with an error in it, and with the request's fields of the same names, by which windows know theirs. Null
    /// for one that can't hold an error.
    /// </summary>
    public static _IKVProtocolStructure? NewRefusal(
        Registry registry, Route route, byte mainOrder, byte subOrder, int code, _IKVProtocolStructure? request)
    {
        var answer = NewMessage(registry, route, mainOrder, subOrder);
        var fields = answer?.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public) ?? [];
        var error = fields.FirstOrDefault(static field =>
            field.Name is "errCode" or "err" or "errorCode" && field.FieldType == typeof(int));
        if (error == null)
            return null;
        foreach (var field in fields)
            if (request?.GetType().GetField(field.Name) is { FieldType.IsValueType: true } asked && asked.FieldType == field.FieldType)
                field.SetValue(answer, asked.GetValue(request));
        error.SetValue(answer, code);
        return answer;
    }
}
