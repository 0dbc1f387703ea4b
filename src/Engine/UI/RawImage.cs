using System.Numerics;

namespace Engine;

/// <summary>A whole texture, also one that a camera draws into.</summary>
public sealed class RawImage : Graphic
{
    [Field] public Texture? Texture { get; set; }

    /// <summary>Upper left and lower right texture coordinates.</summary>
    [Field] public Vector4 Uv { get; set; } = new(0, 0, 1, 1);

    internal override Texture? Picture =>
        Uv == new Vector4(0, 0, 1, 1) && TextureOffset == Vector2.Zero && TextureScale == Vector2.One ? Texture : null;

    /// <summary>Nothing is seen until there is a texture.</summary>
    public override void Draw(UIPainter painter)
    {
        if (Texture is { Handle: not 0 })
            painter.Tiles(Rect.LocalRect, Texture, Uv, Color, TextureOffset, TextureScale);
    }
}
