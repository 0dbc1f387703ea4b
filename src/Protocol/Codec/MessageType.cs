namespace Protocol;

/// <summary>One entry of the catalogue, registered under the message's Number.</summary>
public sealed record MessageType(Func<_IKVProtocolStructure> Make);
