/*
 * Holds the measures of each beast and sculpts any of them from the same few parts. Draw makes the
 * trunk and legs under one recolouring that lays on the coat's pattern, then the head, the tail
 * and, if there is one, the saddle. The parts are placed by the beast's height, length and bulk
 * and bound to the bones of its skeleton. The parts share the sculptor's pen and colour, so each
 * sets both before it draws.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Horses, game and monsters.</summary>
static class Beasts
{
    /// <summary>
    /// WithBones comes last because it reads the measures set in the braces: with a bulk of 0.5 and
    /// legs of 0.12, a horse's legs stand 0.19 from the middle. Without it the skeleton stays empty
    /// and no bone can be found. A beast that names no coat or tail gets the first of each, Plain
    /// and Short.
    /// </summary>
    public static readonly Beast[] All =
    [
        new Beast("horse", 1.35f, 1.35f, 0.5f, new(0.32f, 0.52f), Color.Parse("#A8744F"), Color.Parse("#C9A07A"))
        {
            Head = new(0.22f, 0.25f, 0.36f),
            Muzzle = 0.24f,
            HasHoofs = true,
            HasMane = true,
            Tail = Tail.Hair,
            HasSaddle = true,
            Legs = 0.12f,
        }.WithBones(),
        new Beast("ox", 1.25f, 1.5f, 0.68f, new(0.26f, 0.12f), Color.Parse("#8A6E5E"), Color.Parse("#B79C88"))
        {
            Head = new(0.32f, 0.33f, 0.4f),
            Muzzle = 0.2f,
            HasHoofs = true,
            HasHorns = true,
            Tail = Tail.Long,
            Legs = 0.17f,
        }.WithBones(),
        new Beast("deer", 1.02f, 1, 0.36f, new(0.22f, 0.44f), Color.Parse("#D0955F"), Color.Parse("#F1DCC0"))
        {
            Head = new(0.18f, 0.2f, 0.27f),
            HasHoofs = true,
            HasAntlers = true,
            Coat = Coat.Spots,
            Legs = 0.085f,
            Ears = 0.15f,
        }.WithBones(),
        new Beast("boar", 0.82f, 1.12f, 0.5f, new(0.2f, -0.06f), Color.Parse("#6E5850"), Color.Parse("#8F7568"))
        {
            Head = new(0.32f, 0.34f, 0.38f),
            Muzzle = 0.22f,
            HasHoofs = true,
            HasTusks = true,
            HasMane = true,
            Legs = 0.12f,
        }.WithBones(),
        new Beast("wolf", 0.82f, 1, 0.34f, new(0.2f, 0.2f), Color.Parse("#8793A2"), Color.Parse("#DCE0E4"))
        {
            Head = new(0.24f, 0.24f, 0.28f),
            Muzzle = 0.17f,
            Tail = Tail.Brush,
            Legs = 0.1f,
            Ears = 0.16f,
        }.WithBones(),
        new Beast("fox", 0.52f, 0.68f, 0.24f, new(0.13f, 0.15f), Color.Parse("#E8884A"), Color.Parse("#FFF1E0"))
        {
            Head = new(0.2f, 0.18f, 0.2f),
            Muzzle = 0.12f,
            Tail = Tail.Brush,
            Legs = 0.07f,
            Ears = 0.15f,
        }.WithBones(),
        new Beast("tiger", 0.98f, 1.4f, 0.48f, new(0.2f, 0.12f), Color.Parse("#EE9C4A"), Color.Parse("#FFF0DC"))
        {
            Head = new(0.38f, 0.35f, 0.34f),
            Muzzle = 0.12f,
            Coat = Coat.Stripes,
            Tail = Tail.Long,
            Legs = 0.16f,
        }.WithBones(),
        new Beast("bear", 1.25f, 1.45f, 0.76f, new(0.2f, 0.06f), Color.Parse("#84604C"), Color.Parse("#A5826B"))
        {
            Head = new(0.42f, 0.4f, 0.4f),
            Muzzle = 0.17f,
            Legs = 0.22f,
        }.WithBones(),
        new Beast("panda", 0.95f, 1.05f, 0.68f, new(0.14f, 0.12f), Color.Parse("#FBF7F0"), Color.Parse("#FBF7F0"))
        {
            Head = new(0.44f, 0.4f, 0.36f),
            Muzzle = 0.1f,
            Coat = Coat.Panda,
            Legs = 0.19f,
        }.WithBones(),
        new Beast("qilin", 1.6f, 1.7f, 0.62f, new(0.34f, 0.5f), Color.Parse("#5FB3A6"), Color.Parse("#F4DDA0"))
        {
            Head = new(0.36f, 0.36f, 0.42f),
            Muzzle = 0.2f,
            HasHoofs = true,
            HasAntlers = true,
            HasMane = true,
            HasTusks = true,
            Tail = Tail.Hair,
            Legs = 0.16f,
        }.WithBones(),
    ];

    public static void Draw(Sculptor s, Beast b)
    {
        s.Grain = 0.02f;
        // The pattern covers only what is drawn inside this call. The head stays outside, so that
        // no stripes or spots cross the face, and a long tail calls Pattern itself.
        s.Recolor(() =>
        {
            Trunk(s, b);
            s.Twice(side =>
            {
                Leg(s, b, side, "f");
                Leg(s, b, side, "b");
            });
        }, (color, place) => Pattern(b, color, place));
        Head(s, b);
        TailOf(s, b);
        if (b.HasSaddle)
            Saddle(s, b);
    }

    /// <summary>
    /// Works from the place alone, so stripes run on from trunk to leg without a seam. Where the
    /// condition of a coat fails, the colour stays as drawn. A panda of height 0.95 is dark below
    /// 0.4 and in a band across the shoulders.
    /// </summary>
    static Color Pattern(Beast b, Color color, Vector3 place) => b.Coat switch
    {
        Coat.Stripes when place.Y > b.Height * 0.35f && MathF.Sin(place.Z * 26 + place.Y * 3) > 0.45f => Palette.Ink,
        Coat.Spots
            when place.Y > b.Height - b.Bulk * 0.55f && MathF.Sin(place.Z * 37) * MathF.Sin(place.Y * 41 + place.X * 23) > 0.35f =>
            color.Lighter(0.65f),
        Coat.Panda when place.Y < b.Height * 0.42f || place.Z is > 0.16f and < 0.42f => Palette.Ink,
        _ => color,
    };

    static void Trunk(Sculptor s, Beast b)
    {
        var half = b.Length / 2;
        // Half the bulk below the back, so that the top of the trunk lies at about Height.
        var middle = b.Height - b.Bulk / 2;
        var sides = s.IsRough ? 6 : 9;
        var hips = b.Skeleton["hips"];
        var chest = b.Skeleton["chest"];
        // Shares each corner between two bones by how far forward it lies: the rump follows the
        // hips, the middle both equally, and the front the chest. So the trunk bends smoothly when
        // they turn apart.
        s.Pen = new Pen(MeshPaint.Dye, Joint: new Joint(place => (hips, chest, Math.Clamp(place.Z / b.Length + 0.5f, 0, 1))));
        s.Color = b.Color;
        // Each slice is a place, a width and a height, listed from rump to chest.
        var slices = new List<(Vector3, float, float)>
        {
            (new(0, middle + b.Bulk * 0.1f, -half - 0.04f), b.Bulk * 0.4f, b.Bulk * 0.4f),
            (new(0, middle, -half + b.Bulk * 0.28f), b.Bulk * 0.92f, b.Bulk),
        };
        // Enough faces for a pattern.
        var rows = b.Coat == Coat.Plain ? 2 : 7;
        // Comes after the choice by coat, so that even a patterned beast gets a single row when
        // rough.
        if (s.IsRough)
            rows = 1;
        // Divides by rows + 1 to keep clear of the slices at both ends: two rows lie at 1/3 and
        // 2/3. The sine makes the middle widest, at 1.02 times the bulk.
        for (var i = 1; i <= rows; i++)
        {
            var t = i / (rows + 1f);
            slices.Add((
                new(0, middle - 0.02f, -half + b.Bulk * 0.28f + t * (b.Length - b.Bulk * 0.5f)),
                b.Bulk * (0.92f + 0.1f * MathF.Sin(t * MathF.PI)),
                b.Bulk * (0.98f + 0.04f * t)));
        }
        slices.Add((new(0, middle + 0.01f, half - b.Bulk * 0.2f), b.Bulk * 0.9f, b.Bulk * 1.04f));
        slices.Add((new(0, middle + b.Bulk * 0.08f, half + 0.05f), b.Bulk * 0.5f, b.Bulk * 0.55f));
        // For a horse, whose middle is at 1.1, the belly's colour begins below 0.98.
        s.Recolor(() => s.Hull(sides, [.. slices]), (color, place) => place.Y < middle - b.Bulk * 0.24f ? b.Belly : color);

        // The neck changes over from the chest to the head.
        var (neck, head) = (b.Skeleton["neck"], b.Skeleton["head"]);
        var (from, to) = (new Vector3(0, b.Height - b.Bulk * 0.38f, half - 0.08f), b.HeadPlace);
        // Near its base, within 0.42 of the bulk, the neck is tied half to the chest, so that no
        // gap opens there when it turns. Beyond that it gives a share to the head.
        s.Pen = new Pen(
            MeshPaint.Dye,
            Joint: new Joint(place => Vector3.Distance(place, from) < b.Bulk * 0.42f ? (neck, chest, 0.5f) : (neck, head, 0.3f)));
        s.Color = b.Color;
        s.Beam(b.Head.X * 0.9f, b.Bulk * 0.62f, from, Vector3.Lerp(from, to, 0.5f), to);
        if (b.HasMane)
        {
            // The mane keeps its own colour when the coat is dyed.
            s.Pen = b.On("neck");
            s.Color = b.Color.Darker(0.45f);
            var back = new Vector3(0, b.Bulk * 0.3f, -0.12f);
            s.Beam(0.07f, 0.14f, from + back * 0.8f, Vector3.Lerp(from, to, 0.55f) + back, to + new Vector3(0, b.Head.Y * 0.55f, -0.02f));
        }
    }

    static void Leg(Sculptor s, Beast b, int side, string end)
    {
        // Makes the ending of the bone names: side 1 and "f" give "leg_fr" and "knee_fr".
        var name = end + (side > 0 ? "r" : "l");
        var sides = s.IsRough ? 3 : 5;
        var place = b.Skeleton.PlaceOf("leg_" + name);
        // The same share of the height as in Beast.WithBones, so that the leg bends where its bone
        // is. Change both together.
        var knee = place.Y * 0.48f;
        s.Pen = b.On("leg_" + name, MeshPaint.Dye);
        s.Color = b.Color;
        var thick = end == "b" ? 1.9f : 1.5f;
        // The upper leg reaches 0.03 below the knee and the lower one 0.03 above it, so that the
        // overlap hides the joint when it bends.
        s.Tube(
            sides,
            (place with { Y = knee - 0.03f }, b.Legs * 0.95f, b.Legs),
            (place with { Y = place.Y + 0.05f }, b.Legs * 1.3f, b.Legs * thick));
        s.Pen = b.On("knee_" + name, MeshPaint.Dye);
        s.Color = b.HasHoofs ? b.Color.Darker(0.12f) : b.Belly;
        s.Tube(
            sides,
            (place with { Y = 0.07f }, b.Legs * 0.78f, b.Legs * 0.8f),
            (place with { Y = knee + 0.03f }, b.Legs * 0.85f, b.Legs * 0.95f));
        // The foot moves with the knee's bone, as there is none for the ankle, and takes no dye.
        s.Pen = b.On("knee_" + name);
        s.Color = b.HasHoofs ? Palette.Ink : b.Color.Darker(0.1f);
        s.Tube(
            sides,
            (place with { Y = 0, Z = place.Z + 0.03f }, b.Legs * 1.15f, b.Legs * 1.45f),
            (place with { Y = 0.09f, Z = place.Z + 0.01f }, b.Legs * 0.95f, b.Legs));
    }

    static void Head(Sculptor s, Beast b)
    {
        var at = b.HeadPlace;
        var size = b.Head;
        var sides = s.IsRough ? 5 : 8;
        s.Pen = b.On("head", MeshPaint.Dye);
        s.Color = b.Color;
        s.Hull(
            sides,
            (at + new Vector3(0, 0.02f, -size.Z * 0.42f), size.X * 0.62f, size.Y * 0.7f),
            (at + new Vector3(0, 0.02f, -size.Z * 0.1f), size.X, size.Y),
            (at + new Vector3(0, 0, size.Z * 0.25f), size.X * 0.86f, size.Y * 0.84f),
            (at + new Vector3(0, -0.03f, size.Z * 0.48f), size.X * 0.5f, size.Y * 0.5f));
        s.Pen = b.On("head");
        s.Color = b.Belly;
        // The muzzle starts inside the front of the skull, so the two join without a gap.
        var mouth = at + new Vector3(0, -size.Y * 0.16f, size.Z * 0.42f);
        s.Hull(sides, (mouth, size.X * 0.56f, size.Y * 0.5f), (mouth + new Vector3(0, -0.02f, b.Muzzle), size.X * 0.44f, size.Y * 0.36f));
        // From afar the skull and muzzle are enough. Nose, eyes, ears, antlers, horns, tusks and
        // the tuft of the mane are all left out.
        if (s.IsRough)
            return;
        s.Color = Palette.Ink;
        s.Ball(mouth + new Vector3(0, size.Y * 0.1f, b.Muzzle + 0.005f), new(size.X * 0.26f, size.Y * 0.15f, 0.05f), 6, 4);
        // Each round expects the ink colour at its start, for the eye, and must leave it so for
        // the other side.
        s.Twice(side =>
        {
            var eye = at + new Vector3(side * size.X * 0.34f, size.Y * 0.14f, size.Z * 0.3f);
            // A dark patch larger than the eye and set slightly behind it, in the same ink.
            if (b.Coat == Coat.Panda)
                s.Ball(eye + new Vector3(0, -0.01f, -0.005f), new(0.12f, 0.14f, 0.06f), 7, 5);
            s.Ball(eye, new(0.055f, 0.07f, 0.05f), 6, 5);
            s.Color = Color.White;
            // A small glint, pushed forward and outward so that it stands out of the eye.
            s.Ball(eye + new Vector3(side * 0.008f, 0.014f, 0.022f), new(0.02f, 0.022f, 0.014f), 4, 3);
            s.Color = b.Coat == Coat.Panda ? Palette.Ink : b.Color.Darker(0.14f);
            // The ear is built upright at the origin, then tilted back a little and outward by 24
            // degrees on its own side.
            s.At(
                at + new Vector3(side * size.X * 0.36f, size.Y * 0.42f, -size.Z * 0.12f),
                () => s.Lathe(4, (b.Ears * 0.4f, 0), (b.Ears * 0.34f, b.Ears * 0.5f), (0.01f, b.Ears)),
                new Vector3(-10, 0, side * -24));
            s.Color = Palette.Ink;
            Weapons(s, b, side, at, mouth);
            // Weapons leaves its pale gold behind, even for a beast without any, and the second
            // eye would take it.
            s.Color = Palette.Ink;
        });
        if (b.HasMane)
        {
            s.Color = b.Color.Darker(0.45f);
            s.Ball(at + new Vector3(0, size.Y * 0.46f, 0.02f), new(0.1f, 0.12f, 0.22f), 5, 4);
        }
    }

    static void Weapons(Sculptor s, Beast b, int side, Vector3 at, Vector3 mouth)
    {
        // The side's sign mirrors all the offsets here, so one description serves both left and
        // right.
        var top = at + new Vector3(side * b.Head.X * 0.24f, b.Head.Y * 0.42f, 0);
        s.Color = Palette.Gold.Lighter(0.35f);
        if (b.HasAntlers)
        {
            // The stem bends at the low point, where one tine points forward; the other leaves
            // outward from halfway up the upper part.
            var (low, high) = (top + new Vector3(side * 0.1f, 0.2f, -0.05f), top + new Vector3(side * 0.2f, 0.42f, 0.02f));
            s.Beam(0.035f, 0.035f, top, low, high);
            s.Beam(0.026f, 0.026f, low, low + new Vector3(side * 0.03f, 0.15f, 0.13f));
            s.Beam(0.022f, 0.022f, Vector3.Lerp(low, high, 0.5f), Vector3.Lerp(low, high, 0.5f) + new Vector3(side * 0.13f, 0.08f, 0));
        }
        // The flags do not exclude each other: a qilin has antlers and tusks.
        if (b.HasHorns)
            s.Beam(0.06f, 0.06f, top, top + new Vector3(side * 0.17f, 0.05f, 0), top + new Vector3(side * 0.26f, 0.2f, 0.05f));
        // Starts at the side of the muzzle and rises by 0.12 towards its tip.
        if (b.HasTusks)
            s.Beam(
                0.03f,
                0.03f,
                mouth + new Vector3(side * b.Head.X * 0.24f, -0.03f, b.Muzzle * 0.7f),
                mouth + new Vector3(side * b.Head.X * 0.34f, 0.09f, b.Muzzle * 0.95f));
    }

    static void TailOf(Sculptor s, Beast b)
    {
        var root = b.Skeleton.PlaceOf("tail");
        // Hair is coloured like the mane and takes no dye; other tails are dyed with the coat.
        s.Pen = b.On("tail", b.Tail == Tail.Hair ? MeshPaint.Own : MeshPaint.Dye);
        s.Color = b.Tail == Tail.Hair ? b.Color.Darker(0.45f) : b.Color;
        // Scales the reach of the longer tails: a brush is 0.62 of the height long, 0.32 m for a
        // fox and 0.51 m for a wolf. The short tail has a fixed size.
        var size = b.Height;
        switch (b.Tail)
        {
            case Tail.Short:
                s.Ball(root + new Vector3(0, 0, -0.05f), new(0.1f, 0.13f, 0.12f), 5, 4);
                break;
            case Tail.Long:
                // The tail is drawn outside the recolouring in Draw, so the pattern is asked for
                // again here to carry the stripes on.
                s.Recolor(
                    () => s.Beam(
                        0.06f,
                        0.06f,
                        root,
                        root + new Vector3(0, -0.1f, -0.22f) * size,
                        root + new Vector3(0, -0.32f, -0.34f) * size,
                        root + new Vector3(0, -0.42f, -0.5f) * size),
                    (color, place) => Pattern(b, color, place));
                break;
            case Tail.Brush:
                // Listed from the tip to the root, so that z rises from slice to slice as in the
                // other hulls here.
                s.Hull(
                    5,
                    (root + new Vector3(0, -0.32f, -0.62f) * size, 0.03f, 0.03f),
                    (root + new Vector3(0, -0.24f, -0.45f) * size, 0.17f * size, 0.18f * size),
                    (root + new Vector3(0, -0.02f, -0.02f) * size, 0.07f * size, 0.07f * size));
                break;
            case Tail.Hair:
                s.Beam(
                    0.1f,
                    0.1f,
                    root,
                    root + new Vector3(0, -0.04f, -0.13f) * size,
                    root + new Vector3(0, -0.3f, -0.2f) * size,
                    root + new Vector3(0, -0.52f, -0.17f) * size);
                break;
        }
    }

    static void Saddle(Sculptor s, Beast b)
    {
        // The cloth has the second dye, so it can be coloured apart from the coat. It hangs on the
        // chest bone and moves with the front of the trunk.
        s.Pen = b.On("chest", MeshPaint.SecondDye);
        s.Color = Palette.Vermilion;
        var top = b.Height;
        // At 1.12 times the bulk it is wider than the trunk, which reaches 1.02, so the body does
        // not poke through.
        s.Hull(
            8,
            (new(0, top - b.Bulk * 0.5f, -0.26f), b.Bulk * 1.12f, b.Bulk * 1.1f),
            (new(0, top - b.Bulk * 0.5f, 0.22f), b.Bulk * 1.12f, b.Bulk * 1.1f));
        s.Pen = b.On("chest");
        s.Color = Palette.DarkWood;
        // The middle slice is lower than both ends, which gives the seat its dip.
        s.Hull(
            6,
            (new(0, top + 0.05f, -0.22f), 0.3f, 0.16f),
            (new(0, top + 0.02f, 0), 0.3f, 0.1f),
            (new(0, top + 0.06f, 0.18f), 0.22f, 0.17f));
    }
}
