namespace Protocol;

/// <summary>
/// Marks the method that a received message is handed to, as in <c>[Handles] void retUse(GS2GC_006_001_RetUse message)</c>.
/// A second parameter gets the <see cref="_IKVProtocolDealer"/> that received it; a server's method returns its answer. An answer that carries an error
/// code is shown to the player and goes no further.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class HandlesAttribute : Attribute
{
    /// <summary>A window message that is sent afterwards.</summary>
    public object? Then { get; set; }

    /// <summary>The method wants to know of errors too.</summary>
    public bool OnError { get; set; }
}
