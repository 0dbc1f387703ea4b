namespace Client.Core;

/// <summary>What the framework's figures need to know of the world that they walk in.</summary>
public sealed class KVGlobalControl : PTBSingleton<KVGlobalControl>
{
    /// <summary>The layers that count as ground, a bit each. Without any, figures stay at their height.</summary>
    public int mapItemLayerMask { get; set; }
}
