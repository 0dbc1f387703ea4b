namespace Client.Core;

/// <summary>What the framework's figures need to know of the world that they walk in.</summary>
public sealed class KVGlobalControl : PTBSingleton<KVGlobalControl>
{
    /// <summary>The plain layer, and that of battlefields.</summary>
    const int UsualGround = 1 | 1 << 15;

    /// <summary>The layers that count as ground, a bit each. Without any, figures stay at their height.</summary>
    public int mapItemLayerMask { get; set; } = UsualGround;
}
