/*
 * Lays the flesh on a beast's skeleton as muscles, each a stretch between two places with a
 * thickness at either end, bound to one bone or two. The constructor calls Grow only when all
 * bones are in place, since Add looks them up by name. Grow goes through trunk, neck, head, tails
 * and legs, and each of these ends in Add, which fills the one list behind Muscles and Flesh.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;

namespace Pack.Beasts;

partial class Anatomy
{
    readonly List<Muscle> _muscles = [];

    public IReadOnlyList<Muscle> Muscles => _muscles;
    /// <summary>
    /// Made at the first request. Nothing in Grow asks for it, so the list is full by then.
    /// </summary>
    public Flesh Flesh => field ??= new(_muscles);

    void Grow()
    {
        Trunk();
        Neck();
        Head();
        // A scut has the bones of a tail but gets no flesh here.
        for (var i = 0; i < Beast.Tails && Beast.Tail != Tail.Scut; i++)
            TailFlesh(TailLine(i));
        foreach (var leg in Legs)
            Leg(leg);
    }

    void Trunk()
    {
        var b = Beast;
        var chest = Depth / 2;
        var waist = chest * b.Waist;
        // Depth is Bulk times Chest, so this width brings the sides back to half of Bulk: with
        // Bulk 0.5 and Chest 1.2 the chest reaches 0.3 up and 0.25 aside.
        var width = 1 / b.Chest;
        // All hang from the line of the back.
        var withers = new Vector3(0, b.Height - chest, b.Length / 2 - chest * 0.95f);
        // Its middle lies a waist's thickness and 2% of the height below the back, so the line
        // dips a little behind the withers.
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
        var b = Beast;
        var chest = Depth / 2;
        var middle = Vector3.Lerp(Withers, Nape, 0.52f) + new Vector3(0, 0.04f, -0.03f) * b.Neck.Length();
        var throat = chest * b.Throat;
        // Both pieces have the same thickness where they meet, and the last bone of one is the
        // first of the next, so the bend passes on from chest to neck to head.
        Add(Withers, middle, chest * 0.82f, throat, "chest", width: 0.8f / b.Chest, last: "neck");
        Add(middle, Nape, throat, b.Head.Y * 0.36f, "neck", width: 0.8f, last: "head");
        if (b.HasRuff)
            Ruff();
    }

    /// <summary>Light fur on cheeks and chest, which ends in tips.</summary>
    void Ruff()
    {
        var b = Beast;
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
        var b = Beast;
        var size = b.Head;
        var width = size.X / size.Y;
        Add(InHead(0, 0.03f, -0.16f), InHead(0, 0, 0.12f), size.Y * 0.47f, size.Y * 0.43f, "head", width: width);
        // The muzzle's reach is added in metres after the scaling by the skull, so a larger head
        // alone does not lengthen it.
        Add(InHead(0, -0.1f, 0.22f), InHead(0, -0.17f, 0.36f, b.Muzzle), size.X * 0.36f, size.X * b.Nose * 0.5f, "head", b.Belly);
        foreach (var side in (int[])[-1, 1])
        {
            Add(InHead(side * 0.26f, -0.16f, 0.08f), InHead(side * 0.2f, -0.14f, 0.2f), size.X * 0.24f, size.X * 0.16f, "head");
            Add(InHead(side * 0.2f, 0.26f, 0.2f), InHead(side * 0.34f, 0.2f, 0.14f), size.X * 0.1f, size.X * 0.08f, "head");
        }
    }

    void Leg(string leg)
    {
        var b = Beast;
        var thick = b.Legs;
        if (JointsOf(leg) is not [var top, var knee, var heel, var sole])
            return;
        var isFore = leg[0] == 'f';
        // With patches, the forelegs take the colour of the marks from the shoulder down, the hind
        // legs only from the knee.
        var limb = b.Coat == Coat.Patches ? b.Marks : b.Color;
        var (upper, lower, foot) = ("leg_" + leg, "knee_" + leg, "foot_" + leg);
        Add(top, knee, thick * (isFore ? 1.15f : 1.5f), thick * 0.72f, upper, isFore ? limb : b.Color, 0.72f);
        Add(knee, heel, thick * 0.7f, thick * 0.42f, lower, limb, 0.9f);
        var socks = b.Socks.A > 0 ? b.Socks : limb;
        // The sole is at height 0, so the shin ends above it: at about 0.07 for Legs of 0.13, or
        // at the heel if that is lower.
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

    /// <summary>
    /// All tails of a fan share the same three bones, so they sway as one.
    /// </summary>
    void TailFlesh(Func<float, Vector3> line)
    {
        var size = Beast.Height;
        var thick = Beast.Tail switch
        {
            Tail.Brush when Beast.Tails > 1 => Profile.Even(0.03f, 0.06f, 0.085f, 0.07f, 0.01f),
            Tail.Brush => Profile.Even(0.05f, 0.1f, 0.135f, 0.11f, 0.012f),
            Tail.Long => Profile.Even(0.05f, 0.04f, 0.038f, 0.036f, 0.03f),
            Tail.Hair => Profile.Even(0.035f, 0.05f, 0.06f, 0.045f, 0.01f),
            Tail.Tuft => Profile.Even(0.045f, 0.032f, 0.028f, 0.034f, 0.03f),
            _ => Profile.Even(0.06f, 0.07f, 0.05f, 0.02f),
        };
        const int pieces = 8;
        for (var i = 0; i < pieces; i++)
        {
            // A piece that crosses a joint goes from one bone to the next: piece 2 spans 0.25 to
            // 0.375 and binds to tail and tail_2, while piece 3 stays on tail_2.
            var (from, to) = (i / (float)pieces, (i + 1f) / pieces);
            Add(line(from), line(to), thick[from] * size, thick[to] * size, Bone(from), ColorAt(i), last: Bone(to));
        }

        // The order counts: the fierce brush must come before the plain one, or its last three
        // pieces would take the belly's colour. The first five of a plain brush fall through to
        // the stripes or the coat.
        Color ColorAt(int piece) => Beast switch
        {
            { Tail: Tail.Hair } => Beast.Hair,
            { IsFierce: true, Tail: Tail.Brush } => Color.Lerp(Beast.Hair, Beast.HairTips, piece / 7f),
            { Tail: Tail.Brush } when piece > 4 => Beast.Belly,
            { Tail: Tail.Short } => Beast.Belly,
            { Tail: Tail.Tuft } when piece > 5 => Beast.Hair,
            { Coat: Coat.Stripes } when piece % 2 == 1 => Beast.Marks,
            _ => Beast.Color,
        };

        static string Bone(float at) => at < 0.33f ? "tail" : at < 0.68f ? "tail_2" : "tail_3";
    }

    /// <summary>
    /// Without a last bone the muscle follows one bone along its whole length.
    /// </summary>
    void Add(
        Vector3 from, Vector3 to, float thick, float thin, string bone, Color? color = null, float width = 1, string? last = null) =>
        _muscles.Add(new Muscle(from, to, thick, thin, Skeleton[bone], color ?? Beast.Color)
        {
            LastBone = Skeleton[last ?? bone],
            Width = width,
            // Tails in a fan stay apart.
            Softness = Beast.Tails > 1 && bone.StartsWith("tail", StringComparison.Ordinal) ? 0.2f : 0.9f,
        });
}
