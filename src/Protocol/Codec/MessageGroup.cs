namespace Protocol;

/// <summary>The catalogue's messages of one route and main order: makes an empty one by its sub order, or null.</summary>
/// <remarks>One entry a group, since a thousand would cost a tenth of a second at each start.</remarks>
public sealed record MessageGroup(Func<byte, _IKVProtocolStructure?> Make)
{
    public static _IKVProtocolStructure? NewMessage(Registry registry, Route route, byte mainOrder, byte subOrder) =>
        registry.Find<MessageGroup>((int)route << 8 | mainOrder)?.Make(subOrder);
}
