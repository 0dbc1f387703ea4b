using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Beasts;

/// <summary>Where a beast has its joints, and the muscles that lie about them.</summary>
sealed partial class Anatomy
{
    public static readonly string[] Legs = ["fr", "fl", "br", "bl"];

    public Anatomy(Beast beast)
    {
        Beast = beast;
        var hip = beast.Height - beast.Bulk * 0.55f;
        Skeleton = new Skeleton().Add("root", "", 0, 0, 0)
            .Add("hips", "root", 0, hip, Back)
            .Add("chest", "hips", 0, hip, 0)
            .Add("neck", "chest", 0, beast.Height - Depth * 0.42f, beast.Length * 0.4f)
            .Add("head", "neck", 0, beast.HeadPlace.Y, beast.HeadPlace.Z);
        var jaw = InHead(0, -0.2f, -0.1f);
        Skeleton.Add("jaw", "head", jaw.X, jaw.Y, jaw.Z);
        var tail = TailLine();
        Skeleton.Add("tail", "hips", 0, tail(0).Y, tail(0).Z)
            .Add("tail_2", "tail", 0, tail(0.35f).Y, tail(0.35f).Z)
            .Add("tail_3", "tail_2", 0, tail(0.7f).Y, tail(0.7f).Z);
        foreach (var leg in Legs)
        {
            var joints = JointsOf(leg);
            Skeleton.Add("leg_" + leg, leg[0] == 'f' ? "chest" : "hips", joints[0].X, joints[0].Y, joints[0].Z)
                .Add("knee_" + leg, "leg_" + leg, joints[1].X, joints[1].Y, joints[1].Z)
                .Add("foot_" + leg, "knee_" + leg, joints[2].X, joints[2].Y, joints[2].Z);
        }
        if (beast.HasWings)
            foreach (var side in (int[])[-1, 1])
                Skeleton.Add(
                    side > 0 ? "wing_r" : "wing_l", "chest", side * beast.Bulk * 0.2f, beast.Height - Depth * 0.06f, beast.Length * 0.2f);
        Grow();
    }

    public Beast Beast { get; }
    public Skeleton Skeleton { get; }

    /// <summary>The height of the chest.</summary>
    public float Depth => Beast.Bulk * Beast.Chest;

    Vector3 Withers => new(0, Beast.Height - Depth * 0.43f, Beast.Length / 2 - Depth * 0.375f);
    Vector3 Nape => InHead(0, -0.06f, -0.24f);
    float Front => Beast.Length / 2 - 0.24f * Beast.Bulk;
    float Back => -Beast.Length / 2 + 0.28f * Beast.Bulk;

    /// <summary>A place on the skin of the trunk, by its distance from the middle and its way around from the back, in degrees.</summary>
    public Vector3 OnTrunk(float z, float around) =>
        Flesh.Toward(new(0, Beast.Height - Depth * 0.5f, z), new(Profile.Sin(around), Profile.Cos(around), 0));

    /// <summary>The same on the neck, from the withers at 0 to the nape at 1, and around from the crest.</summary>
    public Vector3 OnNeck(float at, float around)
    {
        var (middle, way) = FromNeck(at, around);
        return Flesh.Toward(middle, way);
    }

    /// <summary>A place within the neck, and the way from there to its skin.</summary>
    public (Vector3 Middle, Vector3 Way) FromNeck(float at, float around)
    {
        var along = Vector3.Normalize(Nape - Withers);
        var crest = new Vector3(0, along.Z, -along.Y);
        return (Vector3.Lerp(Withers, Nape, at), crest * Profile.Cos(around) + Vector3.UnitX * Profile.Sin(around));
    }

    /// <summary>The same on the head, by the degrees to the side of the nose and up.</summary>
    public Vector3 OnHead(float aside, float up)
    {
        var middle = InHead(0, 0, 0.05f);
        return Flesh.Toward(middle, InHead(
            Profile.Sin(aside) * Profile.Cos(up),
            Profile.Sin(up),
            0.05f + Profile.Cos(aside) * Profile.Cos(up)) - middle);
    }

    /// <summary>For what lies on the skin and bends with it.</summary>
    public Hang OnSkin => place =>
    {
        var (_, first, second, share) = Flesh.Under(place);
        return (first, second, share);
    };

    /// <summary>For what hangs on the skin by one place and keeps its shape.</summary>
    public Hang OnSkinAt(Vector3 place)
    {
        var hang = OnSkin(place);
        return _ => hang;
    }

    public Hang On(string bone)
    {
        var number = Skeleton[bone];
        return _ => (number, 0, 0);
    }

    /// <summary>A place in the head, by parts of the skull's size from its middle.</summary>
    public Vector3 InHead(float x, float y, float z, float ahead = 0)
    {
        var way = new Vector3(x * Beast.Head.X, y * Beast.Head.Y, z * Beast.Head.Z + ahead);
        return Beast.HeadPlace + Vector3.Transform(way, Matrix4x4.CreateRotationX(float.DegreesToRadians(Beast.Bow)));
    }

    /// <summary>Shoulder or hip, elbow or knee, wrist or heel, and the middle of the sole.</summary>
    public Vector3[] JointsOf(string leg)
    {
        var b = Beast;
        var isFore = leg[0] == 'f';
        var x = (leg[1] == 'r' ? 1 : -1) * (b.Bulk / 2 - b.Legs * 0.62f);
        // The belly's height, to which the elbows reach.
        var low = b.Height - Depth;
        var heel = b.Foot switch
        {
            Foot.Hoof => 0.55f,
            Foot.Sole => 0.22f,
            _ => 0.36f,
        };
        var size = b.Height;
        return isFore
            ? [
                new(x * 0.86f, low + Depth * 0.42f, Front + size * 0.03f),
                new(x, low + Depth * 0.06f, Front - size * 0.045f),
                new(x * 0.98f, low * heel * 0.86f, Front),
                new(x * 0.98f, 0, Front + size * 0.015f),
            ]
            : [
                new(x * 0.8f, low + Depth * 0.5f, Back),
                new(x * 1.04f, low + Depth * 0.02f, Back + size * 0.1f),
                new(x, low * MathF.Max(heel * 1.12f, 0.3f), Back - size * 0.085f),
                new(x, 0, Back - size * 0.05f),
            ];
    }

    /// <summary>From the root to the tip.</summary>
    public Func<float, Vector3> TailLine(int number = 0)
    {
        var b = Beast;
        var root = new Vector3(0, b.Height - Depth * 0.2f, -b.Length / 2 + 0.02f);
        var fan = b.Tails == 1
            ? Matrix4x4.Identity
            : Matrix4x4.CreateRotationX(float.DegreesToRadians(56))
                * Matrix4x4.CreateRotationZ(float.DegreesToRadians(176f * (number / (b.Tails - 1f) - 0.5f)));
        return Profile.Through([
            .. (b.Tail switch
            {
                Tail.Short or Tail.Scut => (ReadOnlySpan<(float, float)>)[(0, 0), (0.01f, 0.05f), (-0.03f, 0.1f), (-0.08f, 0.12f)],
                Tail.Long => [(0, 0), (-0.04f, 0.2f), (0.04f, 0.42f), (0.26f, 0.52f), (0.46f, 0.42f)],
                Tail.Brush => [(0, 0), (-0.1f, 0.22f), (-0.26f, 0.46f), (-0.24f, 0.74f), (-0.06f, 0.96f)],
                _ => [(0, 0), (0.02f, 0.13f), (-0.14f, 0.22f), (-0.34f, 0.24f), (-0.52f, 0.21f)],
            }).ToArray().Select(at => root + Vector3.Transform(new Vector3(0, at.Item1, -at.Item2) * b.Height, fan)),
        ]);
    }
}
