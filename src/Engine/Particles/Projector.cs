using System.Numerics;

namespace Engine;

/// <summary>
/// Lays a picture on level ground, around its object and with its top to where that looks. The object's scale doesn't count.
/// </summary>
public sealed class Projector : Renderer
{
    /// <summary>Above the ground and the meshes that lie on it, which it would flicker against.</summary>
    const float Lift = 0.08f;

    [Field] public Sprite? Sprite { get; set; }

    /// <summary>Half its length, in metres.</summary>
    [Field] public float OrthographicSize { get; set; } = 0.5f;

    /// <summary>Its width by its length.</summary>
    [Field] public float AspectRatio { get; set; } = 1;

    /// <summary>Only so many degrees of the picture are seen, around its top.</summary>
    [Field] public float Angle { get; set; } = 360;

    public override bool IsClear => true;

    Vector2 Half => new(OrthographicSize * AspectRatio, OrthographicSize);

    public override Bounds Area => new(Transform.Position - new Vector3(Half.Length()), Transform.Position + new Vector3(Half.Length()));

    /// <summary>
    /// The rim of what a wedge around +y cuts from the square of -1 to 1, from its left to its right; at most six points.
    /// </summary>
    public static int Wedge(float degrees, Span<Vector2> rim)
    {
        var slope = MathF.Tan(float.DegreesToRadians(Math.Clamp(degrees, 0, 360) / 2));
        ReadOnlySpan<Vector2> right = degrees switch
        {
            <= 90 => [new(slope, 1)],
            <= 270 => [new(1, 1), new(1, 1 / slope)],
            _ => [new(1, 1), new(1, -1), new(-slope, -1)],
        };
        for (var i = 0; i < right.Length; i++)
        {
            rim[right.Length - 1 - i] = right[i] with { X = -right[i].X };
            rim[right.Length + i] = right[i];
        }
        return 2 * right.Length;
    }

    public override void Draw(SpaceList list)
    {
        if (Sprite == null || Half is not { X: > 0, Y: > 0 })
            return;
        var middle = Transform.Position + Vector3.UnitY * Lift;
        var right = Transform.Right * Half.X;
        var ahead = Transform.Forward * Half.Y;
        var uv = Sprite.Uv;
        var color = Tint.Packed;
        Span<Vector2> rim = stackalloc Vector2[6];
        for (int i = 1, count = Wedge(Angle, rim); i < count; i++)
        {
            var quad = list.AddQuad(Sprite.Texture.Handle, isAdditive: false);
            (quad[0], quad[1], quad[2], quad[3]) = (Corner(default), Corner(rim[i]), Corner(rim[i - 1]), Corner(default));
        }

        SpaceVertex Corner(Vector2 at) => new((middle + right * at.X + ahead * at.Y) with { Y = middle.Y },
            new Vector2(float.Lerp(uv.X, uv.Z, (at.X + 1) / 2), float.Lerp(uv.W, uv.Y, (at.Y + 1) / 2)), color);
    }
}
