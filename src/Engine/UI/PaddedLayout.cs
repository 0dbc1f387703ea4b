using System.Numerics;

namespace Engine;

/// <summary>A layout that leaves a border around its children.</summary>
public abstract class PaddedLayout : Layout
{
    /// <summary>Left, bottom, right and top.</summary>
    [Field] public Vector4 Padding { get; set { field = value; Mark(); } }

    /// <summary>Where children stand in the room they don't fill: 0 is left or bottom, 1 right or top.</summary>
    [Field] public Vector2 Align { get; set { field = value; Mark(); } } = new(0.5f);

    protected Vector2 Borders => new(Padding.X + Padding.Z, Padding.Y + Padding.W);

    /// <summary>The corner of what leaves so much room.</summary>
    protected Vector2 Corner(Vector2 spare) => new(Padding.X + spare.X * Align.X, Padding.W + spare.Y * (1 - Align.Y));
}
