namespace Engine;

/// <summary>What a figure shows: one frame of its rig, or two mixed.</summary>
/// <param name="Share">Of the second frame.</param>
public readonly record struct FigurePose(int Frame, int Second = 0, float Share = 0);
