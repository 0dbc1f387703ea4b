namespace Protocol;

/// <summary>Bytes that are no message, or a message that can't become bytes.</summary>
public sealed class ProtocolException(string message) : Exception(message)
{
    /// <summary>The same, with the name of the message it happened to.</summary>
    public ProtocolException In(_IKVProtocolStructure message) => new($"{message.GetType().Name}: {Message}");
}
