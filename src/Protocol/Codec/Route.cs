namespace Protocol;

/// <summary>Who sends a message to whom; the first word of its class name.</summary>
public enum Route
{
    /// <summary>Client and game server.</summary>
    GC2GS, GS2GC,
    /// <summary>Client and login server.</summary>
    PTBGC2LS, PTBLS2GC,
    /// <summary>Client and chat server.</summary>
    VXNGC2GS, VXNGS2GC,
    /// <summary>The greeting of every connection.</summary>
    C2S, S2C,
}
