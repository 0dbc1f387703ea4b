using System.Numerics;

namespace Engine;

/// <summary>Something of the UI that is seen. Draw and hit order is layer, order, hierarchy.</summary>
public abstract class Graphic : Behaviour
{
    /// <param name="corners">Four a quad, in pixels. Quads that the effect adds come after them.</param>
    public delegate void Effect(UIPainter painter, Span<Vertex> corners);

    [Field] public Color Color { get; set; } = Color.White;

    /// <summary>Null is plain.</summary>
    [Field] public Material? Material { get; set; }

    /// <summary>Of a stretched picture: how far it has slid, in pictures, and how often it fits in. It repeats all around.</summary>
    [Field] public Vector2 TextureOffset { get; set; }
    [Field] public Vector2 TextureScale { get; set; } = Vector2.One;

    /// <summary>Stops the pointer, also where nothing listens for it.</summary>
    [Field] public bool IsHit { get; set; }

    /// <summary>May bend, tint and frame what was just drawn.</summary>
    [NotField] public Effect? Drawn;

    /// <summary>Nothing is seen through its rectangle unless it is faded.</summary>
    internal virtual bool IsSolid => Picture is { IsOpaque: true };

    /// <summary>A texture that lies all over its rectangle, and nowhere else.</summary>
    internal virtual Texture? Picture => null;

    public abstract void Draw(UIPainter painter);
}
