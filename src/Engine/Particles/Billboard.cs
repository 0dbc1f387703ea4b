using System.Numerics;

namespace Engine;

/// <summary>A picture that stands in the world.</summary>
public sealed class Billboard : Renderer
{
    [Field] public Sprite? Sprite { get; set; }

    /// <summary>In metres; the width follows from the picture.</summary>
    [Field] public float Height { get; set; } = 1;

    /// <summary>Whether it turns towards every camera, or stands as its object does, seen from where that looks to.</summary>
    [Field] public bool FacesCamera { get; set; } = true;

    /// <summary>Adds its light to what is behind it, as the glow of a lamp does.</summary>
    [Field] public bool IsAdditive { get; set; }

    [Field] public bool FlipX { get; set; }
    [Field] public bool FlipY { get; set; }

    /// <summary>The point of the picture that lies on the object, in fractions of it.</summary>
    [Field] public Vector2 Pivot { get; set; } = new(0.5f, 0);

    public override bool IsClear => true;

    Vector2 Size => Sprite is { Size.Y: > 0 } ? new Vector2(Height * Sprite.Size.X / Sprite.Size.Y, Height) : new Vector2(Height);

    public override Bounds Area
    {
        get
        {
            var reach = new Vector3(Size.Length() * Transform.WorldScale.Length() / 1.7f);
            return new Bounds(Transform.Position - reach, Transform.Position + reach);
        }
    }

    public override void Draw(SpaceList list)
    {
        if (Sprite == null)
            return;
        var scale = Transform.WorldScale;
        var (right, up) = FacesCamera ? (list.View.Right, list.View.Up) : (-Transform.Right, Transform.Up);
        right = right * Size.X * scale.X;
        up = up * Size.Y * scale.Y;
        var corner = Transform.Position - right * Pivot.X - up * Pivot.Y;
        var uv = Sprite.Uv;
        if (FlipX)
            uv = new Vector4(uv.Z, uv.Y, uv.X, uv.W);
        if (FlipY)
            uv = new Vector4(uv.X, uv.W, uv.Z, uv.Y);
        Quads.Fill(
            list.AddQuad(Sprite.Texture.Handle, IsAdditive), corner, corner + right, corner + right + up, corner + up, uv, Tint.Packed);
        if (Flash.A > 0)
            Quads.Fill(
                list.AddQuad(Sprite.Texture.Handle, isAdditive: true),
                corner,
                corner + right,
                corner + right + up,
                corner + up,
                uv,
                Flash.Packed);
    }
}
