namespace Protocol;

/// <summary>
/// Marks the method that a received message is handed to, as in <c>[Handles] void retUse(GS2GC_006_001_RetUse message)</c>.
/// A second parameter gets the <see cref="_IKVProtocolDealer"/> that received it. An answer that carries an error code is
/// shown to the player and goes no further. A server's method returns its answer.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class HandlesAttribute : Attribute
{
    /// <summary>A window message that is sent afterwards.</summary>
    public object? Then { get; set; }

    /// <summary>The method is called after an error too, when the player has been told of it.</summary>
    public bool OnError { get; set; }

    /// <summary>The method is called whatever the error code, and the player is told nothing but by it.</summary>
    public bool OwnErrors { get; set; }
}
