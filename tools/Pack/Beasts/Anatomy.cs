using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Beasts;

/// <summary>Where a beast has its joints, and the muscles that lie about them.</summary>
sealed class Anatomy
{
    public static readonly string[] Legs = ["fr", "fl", "br", "bl"];

    readonly Beast _beast;
    readonly List<Muscle> _muscles = [];
    Vector3 _withers, _nape;

    public Anatomy(Beast beast)
    {
        _beast = beast;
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
        Trunk();
        Neck();
        Head();
        for (var i = 0; i < beast.Tails; i++)
            TailFlesh(TailLine(i));
        foreach (var leg in Legs)
            Leg(leg);
    }

    public Beast Beast => _beast;
    public Skeleton Skeleton { get; }
    public IReadOnlyList<Muscle> Muscles => _muscles;
    public Flesh Flesh => field ??= new(_muscles);

    /// <summary>The height of the chest.</summary>
    public float Depth => _beast.Bulk * _beast.Chest;

    float Front => _beast.Length / 2 - 0.24f * _beast.Bulk;
    float Back => -_beast.Length / 2 + 0.28f * _beast.Bulk;

    /// <summary>A place on the skin of the trunk, by its distance from the middle and its way around from the back, in degrees.</summary>
    public Vector3 OnTrunk(float z, float around) =>
        Flesh.Toward(new(0, _beast.Height - Depth * 0.5f, z), new(Profile.Sin(around), Profile.Cos(around), 0));

    /// <summary>The same on the neck, from the withers at 0 to the nape at 1, and around from the crest.</summary>
    public Vector3 OnNeck(float at, float around)
    {
        var way = Vector3.Normalize(_nape - _withers);
        var crest = new Vector3(0, way.Z, -way.Y);
        return Flesh.Toward(Vector3.Lerp(_withers, _nape, at), crest * Profile.Cos(around) + Vector3.UnitX * Profile.Sin(around));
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
    public Hang OnSkin => place => Flesh.Under(place) is var (_, first, second, share) ? (first, second, share) : default;

    public Hang On(string bone)
    {
        var number = Skeleton[bone];
        return _ => (number, 0, 0);
    }

    /// <summary>A place in the head, by parts of the skull's size from its middle.</summary>
    public Vector3 InHead(float x, float y, float z, float ahead = 0)
    {
        var way = new Vector3(x * _beast.Head.X, y * _beast.Head.Y, z * _beast.Head.Z + ahead);
        return _beast.HeadPlace + Vector3.Transform(way, Matrix4x4.CreateRotationX(float.DegreesToRadians(_beast.Bow)));
    }

    /// <summary>Shoulder or hip, elbow or knee, wrist or heel, and the middle of the sole.</summary>
    public Vector3[] JointsOf(string leg)
    {
        var b = _beast;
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
        var b = _beast;
        var root = new Vector3(0, b.Height - Depth * 0.2f, -b.Length / 2 + 0.02f);
        var fan = b.Tails == 1
            ? Matrix4x4.Identity
            : Matrix4x4.CreateRotationX(float.DegreesToRadians(56))
                * Matrix4x4.CreateRotationZ(float.DegreesToRadians(176f * (number / (b.Tails - 1f) - 0.5f)));
        return Profile.Through([
            .. (b.Tail switch
            {
                Tail.Short => (ReadOnlySpan<(float, float)>)[(0, 0), (0.01f, 0.05f), (-0.03f, 0.1f), (-0.08f, 0.12f)],
                Tail.Long => [(0, 0), (-0.14f, 0.2f), (-0.36f, 0.3f), (-0.4f, 0.5f), (-0.26f, 0.62f)],
                Tail.Brush => [(0, 0), (-0.1f, 0.22f), (-0.26f, 0.46f), (-0.24f, 0.74f), (-0.06f, 0.96f)],
                _ => [(0, 0), (0.02f, 0.1f), (-0.14f, 0.19f), (-0.34f, 0.22f), (-0.52f, 0.2f)],
            }).ToArray().Select(at => root + Vector3.Transform(new Vector3(0, at.Item1, -at.Item2) * b.Height, fan)),
        ]);
    }

    void Trunk()
    {
        var b = _beast;
        var chest = Depth / 2;
        var waist = chest * b.Waist;
        var width = 1 / b.Chest;
        // All hang from the line of the back.
        var withers = new Vector3(0, b.Height - chest, b.Length / 2 - chest * 0.95f);
        var loin = new Vector3(0, b.Height - waist - 0.02f * b.Height, -b.Length * 0.12f);
        var rump = new Vector3(0, b.Height - waist * 1.02f - 0.01f * b.Height, -b.Length / 2 + waist * 0.92f);
        Add(withers, loin, chest, waist, "chest", width: width, last: "hips");
        if (b.IsFierce)
            Add(
                withers + new Vector3(0, 0.26f, -0.1f) * Depth,
                withers + new Vector3(0, 0.14f, -0.5f) * Depth,
                chest * 0.8f,
                chest * 0.7f,
                "chest");
        Add(loin, rump, waist, waist * 0.98f, "hips", width: width * 1.06f);
    }

    void Neck()
    {
        var b = _beast;
        var chest = Depth / 2;
        var from = _withers = new Vector3(0, b.Height - chest * 0.86f, b.Length / 2 - chest * 0.75f);
        var to = _nape = InHead(0, -0.06f, -0.24f);
        var middle = Vector3.Lerp(from, to, 0.52f) + new Vector3(0, 0.04f, -0.03f) * b.Neck.Length();
        var throat = chest * b.Throat;
        Add(from, middle, chest * 0.82f, throat, "chest", width: 0.8f / b.Chest, last: "neck");
        Add(middle, to, throat, b.Head.Y * 0.36f, "neck", width: 0.8f, last: "head");
        if (b.HasRuff)
            Ruff();
    }

    /// <summary>Light fur on cheeks and chest, which ends in tips.</summary>
    void Ruff()
    {
        var b = _beast;
        var size = b.Head.X;
        foreach (var side in (int[])[-1, 1])
        {
            Add(InHead(side * 0.28f, -0.06f, 0), InHead(side * 0.78f, -0.2f, -0.2f), size * 0.2f, size * 0.02f, "head");
            Add(InHead(side * 0.24f, -0.2f, 0.02f), InHead(side * 0.68f, -0.5f, -0.12f), size * 0.2f, size * 0.02f, "head", b.Belly);
        }
        var throat = InHead(0, -0.3f, -0.16f);
        var breast = new Vector3(0, b.Height - Depth * 0.62f, b.Length / 2 - Depth * 0.12f);
        Add(throat, breast, size * 0.34f, size * 0.42f, "neck", b.Belly, 0.9f, "chest");
        Add(breast, breast + new Vector3(0, -0.32f, 0.02f) * Depth, size * 0.36f, size * 0.04f, "chest", b.Belly);
    }

    void Head()
    {
        var b = _beast;
        var size = b.Head;
        var width = size.X / size.Y;
        Add(InHead(0, 0.03f, -0.16f), InHead(0, 0, 0.12f), size.Y * 0.47f, size.Y * 0.43f, "head", width: width);
        Add(InHead(0, -0.1f, 0.22f), InHead(0, -0.17f, 0.36f, b.Muzzle), size.X * 0.36f, size.X * b.Nose * 0.5f, "head", b.Belly);
        foreach (var side in (int[])[-1, 1])
        {
            Add(InHead(side * 0.26f, -0.16f, 0.08f), InHead(side * 0.2f, -0.14f, 0.2f), size.X * 0.24f, size.X * 0.16f, "head");
            Add(InHead(side * 0.2f, 0.26f, 0.2f), InHead(side * 0.34f, 0.2f, 0.14f), size.X * 0.1f, size.X * 0.08f, "head");
        }
    }

    void Leg(string leg)
    {
        var b = _beast;
        var thick = b.Legs;
        if (JointsOf(leg) is not [var top, var knee, var heel, var sole])
            return;
        var isFore = leg[0] == 'f';
        var limb = b.Coat == Coat.Patches ? b.Marks : b.Color;
        var (upper, lower, foot) = ("leg_" + leg, "knee_" + leg, "foot_" + leg);
        Add(top, knee, thick * (isFore ? 1.15f : 1.5f), thick * 0.72f, upper, isFore ? limb : b.Color, 0.72f);
        Add(knee, heel, thick * 0.7f, thick * 0.42f, lower, limb, 0.9f);
        var socks = b.Socks.A > 0 ? b.Socks : limb;
        var ankle = sole with { Y = MathF.Min(thick * 0.55f, heel.Y) };
        Add(heel, ankle, thick * 0.44f, thick * 0.4f, foot, socks);
        if (b.Foot == Foot.Hoof)
            return;
        var reach = b.Foot == Foot.Sole ? 0.95f : 0.6f;
        Add(
            ankle with { Y = thick * 0.3f, Z = ankle.Z - thick * 0.1f },
            ankle with { Y = thick * 0.3f, Z = ankle.Z + thick * reach },
            thick * 0.5f,
            thick * 0.46f,
            foot,
            socks,
            width: 1.15f);
    }

    void TailFlesh(Func<float, Vector3> line)
    {
        var size = _beast.Height;
        var thick = _beast.Tail switch
        {
            Tail.Brush when _beast.Tails > 1 => Profile.Even(0.03f, 0.06f, 0.085f, 0.07f, 0.01f),
            Tail.Brush => Profile.Even(0.05f, 0.1f, 0.135f, 0.11f, 0.012f),
            Tail.Long => Profile.Even(0.05f, 0.04f, 0.038f, 0.036f, 0.03f),
            Tail.Hair => Profile.Even(0.035f, 0.05f, 0.06f, 0.045f, 0.01f),
            Tail.Tuft => Profile.Even(0.045f, 0.032f, 0.028f, 0.034f, 0.03f),
            _ => Profile.Even(0.06f, 0.07f, 0.05f, 0.02f),
        };
        const int pieces = 8;
        for (var i = 0; i < pieces; i++)
        {
            var (from, to) = (i / (float)pieces, (i + 1f) / pieces);
            Add(line(from), line(to), thick[from] * size, thick[to] * size, Bone(from), ColorAt(i), last: Bone(to));
        }

        Color ColorAt(int piece) => _beast switch
        {
            { Tail: Tail.Hair } => _beast.Hair,
            { IsFierce: true, Tail: Tail.Brush } => Color.Lerp(_beast.Hair, _beast.HairTips, piece / 7f),
            { Tail: Tail.Brush } when piece > 4 => _beast.Belly,
            { Tail: Tail.Short } => _beast.Belly,
            { Tail: Tail.Tuft } when piece > 5 => _beast.Hair,
            { Coat: Coat.Stripes } when piece % 2 == 1 => _beast.Marks,
            _ => _beast.Color,
        };

        static string Bone(float at) => at < 0.33f ? "tail" : at < 0.68f ? "tail_2" : "tail_3";
    }

    void Add(
        Vector3 from, Vector3 to, float thick, float thin, string bone, Color? color = null, float width = 1, string? last = null) =>
        _muscles.Add(new Muscle(from, to, thick, thin, Skeleton[bone], color ?? _beast.Color)
        {
            LastBone = Skeleton[last ?? bone],
            Width = width,
            // Tails in a fan stay apart.
            Softness = _beast.Tails > 1 && bone.StartsWith("tail", StringComparison.Ordinal) ? 0.2f : 0.9f,
        });
}
