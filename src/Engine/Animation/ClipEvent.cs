namespace Engine;

/// <summary>Calls a <see cref="CallableAttribute"/> method when a playing clip passes its time.</summary>
/// <param name="Path">Of the object whose components have the method, from the player's own down.</param>
/// <param name="Value">Its argument, if it takes one.</param>
public sealed record ClipEvent(float Time, string Path, string Call, object? Value = null)
{
    /// <summary>Nobody has to hear it: a rig's moves serve figures with all kinds of components.</summary>
    public bool IsOptional { get; init; }
}
