using System.Numerics;

namespace Engine;

/// <summary>A part of a texture page, perhaps with borders that keep their size when it is stretched.</summary>
public sealed class Sprite : Asset
{
    public required Texture Texture { get; init; }

    /// <summary>In pixels of the texture, from its upper left corner down.</summary>
    public required Rect Area { get; init; }

    /// <summary>Left, bottom, right and top, in pixels.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Pixels of the texture for one unit of the canvas.</summary>
    public float PixelsPerUnit { get; init; } = 1;

    /// <summary>In units of the canvas.</summary>
    public Vector2 Size => Area.Size / PixelsPerUnit;

    /// <summary>Texture coordinates: x and y of the upper left corner, then of the lower right one.</summary>
    public Vector4 Uv => new(Area.X / Texture.Width, Area.Y / Texture.Height, Area.Right / Texture.Width, Area.Top / Texture.Height);
}
