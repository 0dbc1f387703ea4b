namespace Protocol;

/// <summary>
/// A message that travels under its own two numbers, as in
/// <c>[Message(7, 2)] partial class GC2GS_007_002_ReqHeroLevelUp(long heroId, bool is_up_ten);</c>
/// The parameters are its fields in their order on the wire; everything else is generated.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class MessageAttribute(byte mainOrder, byte subOrder) : Attribute
{
    public byte MainOrder { get; } = mainOrder;
    public byte SubOrder { get; } = subOrder;
}

/// <summary>A part of messages, declared like one. It travels inside them, so no handler is looked up for its numbers.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RecordAttribute(byte mainOrder = 0, byte subOrder = 0) : Attribute
{
    public byte MainOrder { get; } = mainOrder;
    public byte SubOrder { get; } = subOrder;
}

/// <summary>A password, token, code or key: the text form shows *** in its place.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class SecretAttribute : Attribute;
