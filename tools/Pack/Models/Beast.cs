using System.Numerics;
using Engine;

namespace Pack.Models;

enum Coat { Plain, Stripes, Panda, Spots }

enum Tail { Short, Long, Brush, Hair }

/// <summary>A kind of beast on four legs that looks towards +z. Lengths are in m.</summary>
/// <param name="Height">Of the back.</param>
/// <param name="Length">From chest to rump.</param>
/// <param name="Bulk">The width of the body.</param>
/// <param name="Neck">How far the head is from the chest, and how high it is carried.</param>
sealed record Beast(string Name, float Height, float Length, float Bulk, Vector2 Neck, Color Color, Color Belly)
{
    public Coat Coat { get; init; }
    public Tail Tail { get; init; }
    public Vector3 Head { get; init; } = new(0.26f, 0.28f, 0.4f);

    /// <summary>The length of the muzzle.</summary>
    public float Muzzle { get; init; } = 0.16f;
    public float Ears { get; init; } = 0.12f;
    public float Legs { get; init; } = 0.13f;
    public bool HasHoofs { get; init; }
    public bool HasMane { get; init; }
    public bool HasAntlers { get; init; }
    public bool HasHorns { get; init; }
    public bool HasTusks { get; init; }
    public bool HasSaddle { get; init; }

    public Vector3 HeadPlace => new(0, Height - Bulk * 0.3f + Neck.Y, Length / 2 + Neck.X);

    public Skeleton Skeleton { get; private set; } = new();

    public Rig Bake()
    {
        var reach = Length + Neck.X + 0.6f;
        return BeastMoves.Bake(this, new Bounds(new Vector3(-reach, -0.1f, -reach), new Vector3(reach, Height + Neck.Y + 1, reach)));
    }

    public Beast WithBones()
    {
        var front = Length / 2 - 0.12f;
        var back = -Length / 2 + 0.14f;
        var hip = Height - Bulk * 0.55f;
        Skeleton = new Skeleton()
            .Add("root", "", 0, 0, 0).Add("hips", "root", 0, hip, back).Add("chest", "hips", 0, hip, 0)
            .Add("neck", "chest", 0, Height - Bulk * 0.3f, Length / 2 - 0.05f).Add("head", "neck", 0, HeadPlace.Y, HeadPlace.Z)
            .Add("tail", "hips", 0, Height - Bulk * 0.15f, -Length / 2 + 0.02f);
        foreach (var (end, parent, z) in (ReadOnlySpan<(string, string, float)>)[("f", "chest", front), ("b", "hips", back)])
            foreach (var (side, sign) in (ReadOnlySpan<(string, int)>)[("r", 1), ("l", -1)])
                Skeleton.Add($"leg_{end}{side}", parent, sign * (Bulk / 2 - Legs / 2), hip, z)
                    .Add($"knee_{end}{side}", $"leg_{end}{side}", sign * (Bulk / 2 - Legs / 2), hip * 0.48f, z);
        return this;
    }

    public Pen On(string bone, MeshPaint paint = MeshPaint.Own) => new(paint, Bone: Skeleton[bone]);
}
