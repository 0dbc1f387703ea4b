/*
 * Models the buildings and street furniture of a town, each around its own origin with the ground
 * at height 0 and, for houses, the front towards -z. The houses and the inn are stacked from
 * Plinth, Timber and the Sculptor's Roof, and HangingLantern is shared by the inn, the lantern
 * post and the boat. Colour and pen are state of the Sculptor that lasts until it is set again, so
 * the order of the lines matters: a part takes whatever was set last before it.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Houses of common people, streets and what stands in them.</summary>
static class Town
{
    public static void House(Sculptor s) => House(s, 4.2f, 3.2f, 2.1f, Palette.SlateTile);
    public static void SmallHouse(Sculptor s) => House(s, 3, 2.6f, 1.9f, Palette.DarkWood.Lighter(0.25f));

    /// <summary>An inn or shop of two floors.</summary>
    public static void Inn(Sculptor s)
    {
        // The floors are stacked by hand: the walls stand on the plinth at 0.25 and are 2.3 high,
        // so the lower roof begins at 2.55. The upper walls start at 3.05 and end at 4.75, where
        // the top roof begins. A change to one height has to be carried on to all above it.
        Plinth(s, 6.2f, 4.4f);
        s.At(0, 0.25f, 0, () => Timber(s, 5.6f, 3.8f, 2.3f, 4));
        s.At(0, 2.55f, 0, () => s.Roof(7, 5.2f, 0.8f, 4.6f, Palette.SlateTile, 0.35f, MeshPaint.Dye));
        s.At(0, 3.05f, 0, () => Timber(s, 4.6f, 3, 1.7f, 3));
        s.At(0, 4.75f, 0, () => s.Roof(6.2f, 4.6f, 1.6f, 3.4f, Palette.SlateTile, 0.42f, MeshPaint.Dye));
        // The lower roof is 5.2 deep and so reaches to z = -2.6, which puts the lanterns at -2.35
        // under its eaves.
        s.Twice(side => s.At(side * 2.4f, 2.1f, -2.35f, () => HangingLantern(s)));
        s.At(0, 2.2f, -1.98f, () =>
        {
            s.Color = Palette.DarkWood;
            s.Box(1.5f, 0.45f, 0.1f);
            s.Color = Palette.Gold;
            // The gold plate is set 2 cm out of the front of the board, or it would be hidden
            // inside.
            s.Box(new Vector3(0, 0.1f, -0.05f), new Vector3(1.2f, 0.25f, 0.04f));
        });
    }

    public static void Stall(Sculptor s) => Stall(s, Palette.Vermilion.Lighter(0.1f));

    /// <summary>A stall with an awning.</summary>
    public static void Stall(Sculptor s, Color awning)
    {
        s.Color = Palette.Wood;
        s.Box(new Vector3(0, 0, 0), new Vector3(2.1f, 0.85f, 0.9f));
        s.Twice(side => s.Beam(0.09f, 0.09f, new(side * 1.05f, 0, -0.5f), new(side * 1.05f, 2, -0.5f)));
        s.Twice(side => s.Beam(0.09f, 0.09f, new(side * 1.05f, 0, 0.5f), new(side * 1.05f, 2.35f, 0.5f)));
        const int stripes = 6;
        for (var i = 0; i < stripes; i++)
        {
            // Six stripes share 2.5 m, about 0.42 each: the first goes from -1.25 to -0.83.
            // Neighbours use the same edge, so there is no gap between them.
            var (left, right) = (-1.25f + i * 2.5f / stripes, -1.25f + (i + 1) * 2.5f / stripes);
            // Only the even stripes take the dye; the white ones between keep their own colour.
            s.Pen = Pen.Plain with { Paint = i % 2 == 0 ? MeshPaint.Dye : MeshPaint.Own };
            s.Color = i % 2 == 0 ? awning : Palette.White;
            // The same sloping outline twice, 5 cm apart in height, gives the cloth its thickness.
            // Its low edge is at the front.
            s.Loft([[new(left, 1.95f, -0.85f), new(left, 2.42f, 0.6f), new(right, 2.42f, 0.6f), new(right, 1.95f, -0.85f)],
                [new(left, 2, -0.85f), new(left, 2.47f, 0.6f), new(right, 2.47f, 0.6f), new(right, 2, -0.85f)]]);
        }
        s.Pen = Pen.Plain;
        ReadOnlySpan<Color> wares = [Palette.Maple, Palette.Leaf, Palette.Vermilion, Palette.Gold];
        for (var i = 0; i < 8; i++)
        {
            s.Color = wares[i % 4];
            // Two rows of four: the remainder picks the column and the whole division the row, so
            // number 5 lies at x = -0.28 and z = 0.2.
            s.Ball(new(-0.8f + i % 4 * 0.52f, 0.93f, -0.2f + i / 4 * 0.4f), new(0.3f, 0.24f, 0.3f), 6, 4);
        }
    }

    /// <summary>A curved bridge along x, 8 m long.</summary>
    public static void Bridge(Sculptor s)
    {
        const int parts = 8;
        var deck = new Vector3[parts + 1];
        for (var i = 0; i <= parts; i++)
        {
            // Runs from -1 to 1 over the length, so that the parabola below is 0.1 high at both
            // ends and 1.25 in the middle. The division has to be in floats, or every step but the
            // last would give -1.
            var t = i / (float)parts * 2 - 1;
            deck[i] = new Vector3(t * 4, 1.15f * (1 - t * t) + 0.1f, 0);
        }
        s.Color = Palette.Stone;
        s.Beam(2.2f, 0.3f, deck);
        s.Twice(side =>
        {
            s.Color = Palette.Vermilion;
            // The rails are the deck's own points lifted and moved sideways, so they follow any
            // change of the arch.
            s.Beam(0.1f, 0.12f, [.. deck.Select(p => p + new Vector3(0, 0.8f, side * 1.02f))]);
            s.Beam(0.06f, 0.06f, [.. deck.Select(p => p + new Vector3(0, 0.46f, side * 1.02f))]);
            for (var i = 0; i <= parts; i++)
            {
                // Posts 0, 4 and 8, at the ends and in the middle, are gold and taller than the
                // rest.
                s.Color = i % 4 == 0 ? Palette.Gold : Palette.Vermilion;
                s.Box(deck[i] + new Vector3(0, 0.1f, side * 1.02f), new Vector3(0.13f, i % 4 == 0 ? 0.95f : 0.72f, 0.13f));
            }
        });
        s.Color = Palette.DarkStone;
        // These piers do not follow the arch: they reach from -0.6 to 0.85, close under the deck,
        // whose middle line is about 1.04 high at x = 1.7.
        s.Twice(side => s.Box(new Vector3(side * 1.7f, -0.6f, 0), new Vector3(0.5f, 1.45f, 2)));
    }

    public static void StoneLantern(Sculptor s)
    {
        s.Color = Palette.Stone;
        s.Lathe(6, (0.34f, 0), (0.3f, 0.12f), (0.13f, 0.2f), (0.11f, 0.75f), (0.28f, 0.88f), (0.28f, 0.96f));
        s.Pen = Pen.Plain with { Paint = MeshPaint.Glow };
        s.Color = Palette.Paper;
        // The light begins at 0.96, where the foot ends, and the cap at 1.22, where the light
        // ends. Only this part is drawn with the glowing pen.
        s.Lathe(new Vector3(0, 0.96f, 0), 6, (0.17f, 0), (0.17f, 0.26f));
        s.Pen = Pen.Plain;
        s.Color = Palette.DarkStone;
        s.Lathe(new Vector3(0, 1.22f, 0), 6, (0.4f, 0), (0.16f, 0.2f), (0.05f, 0.26f), (0.07f, 0.34f), (0, 0.44f));
    }

    public static void LanternPost(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Beam(0.1f, 0.1f, new(0, 0, 0), new(0, 2.5f, 0));
        s.Beam(0.07f, 0.07f, new(-0.55f, 2.3f, 0), new(0, 2.42f, 0), new(0.55f, 2.3f, 0));
        // At 0.5 from the post the arm has sunk to about 2.31, so 2.28 is close to its underside.
        s.Twice(side => s.At(side * 0.5f, 2.28f, 0, () => HangingLantern(s)));
    }

    /// <summary>Hangs below its point.</summary>
    public static void HangingLantern(Sculptor s)
    {
        // Other models call this halfway through their own work, so the pen is kept here and given
        // back at the end. The colour is not: a caller has to set it again before it draws on.
        var pen = s.Pen;
        s.Pen = pen with { Sway = 0.03f };
        s.Color = Palette.Gold;
        s.Lathe(new Vector3(0, -0.14f, 0), 6, (0.09f, 0), (0.05f, 0.05f), (0.01f, 0.14f));
        // The tassel hangs from the bottom of the body at -0.52 down to -0.68, so a lantern needs
        // that much room below its point.
        s.Lathe(new Vector3(0, -0.52f, 0), 6, (0.01f, -0.16f), (0.03f, -0.14f), (0.03f, -0.02f), (0.09f, 0));
        // Starts from the current pen rather than the plain one, so that the body keeps the sway
        // of its cap and tassel.
        s.Pen = s.Pen with { Paint = MeshPaint.Glow };
        s.Color = Palette.Lantern;
        s.Lathe(new Vector3(0, -0.52f, 0), 8, (0.09f, 0), (0.19f, 0.1f), (0.21f, 0.19f), (0.19f, 0.28f), (0.09f, 0.38f));
        s.Pen = pen;
    }

    public static void Banner(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Beam(0.08f, 0.08f, new(0, 0, 0), new(0, 3.6f, 0));
        s.Color = Palette.Gold;
        s.Lathe(new Vector3(0, 3.6f, 0), 5, (0.07f, 0), (0.02f, 0.22f));
        s.Beam(0.05f, 0.05f, new(-0.04f, 3.36f, 0), new(1, 3.36f, 0));
        s.Color = Palette.Cloth;
        // It is tied to the pole above and flies more the lower it hangs.
        s.Pen = Pen.Plain with { Paint = MeshPaint.Dye, Joint = Joint.Flying(Vector3.Transform(new(0, 3.34f, 0), s.Place).Y) };
        // The cloth is cut into strips because only corners can be moved: with a single quad there
        // would be none between top and bottom to bend at.
        const int parts = 4;
        for (var i = 0; i < parts; i++)
        {
            // Parts of the 2 m of cloth, counted from above, which also serve as texture
            // coordinates: strip 1 goes from 0.25 to 0.5, so from 2.84 down to 2.34.
            var (top, bottom) = (i / (float)parts, (i + 1f) / parts);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Swapping the edges for the other side turns the order of the corners round, so
                // that this quad faces the other way. As the texture starts at the near edge, the
                // picture is not mirrored on either side.
                var (near, far) = side < 0 ? (0.07f, 0.96f) : (0.96f, 0.07f);
                s.Quad(
                    new(near, 3.34f - 2 * bottom, side * 0.012f),
                    new(near, 3.34f - 2 * top, side * 0.012f),
                    new(far, 3.34f - 2 * top, side * 0.012f),
                    new(far, 3.34f - 2 * bottom, side * 0.012f),
                    new(0, bottom),
                    new(0, top),
                    new(1, top),
                    new(1, bottom));
            }
        }
    }

    public static void Well(Sculptor s)
    {
        s.Color = Palette.Stone;
        // The profile goes up outside, over the rim and down inside to 0.4, where the water lies
        // with the same radius of 0.5.
        s.Lathe(8, (0.72f, 0), (0.66f, 0.65f), (0.5f, 0.65f), (0.5f, 0.4f));
        s.Pen = Pen.Plain with { Paint = MeshPaint.Water };
        s.Color = Palette.Water.Darker();
        s.Lathe(new Vector3(0, 0.4f, 0), 8, (0.5f, 0), (0.01f, 0.01f));
        s.Pen = Pen.Plain;
        s.Color = Palette.Wood;
        s.Twice(side => s.Beam(0.1f, 0.1f, new(side * 0.68f, 0, 0), new(side * 0.6f, 1.75f, 0)));
        s.Beam(0.11f, 0.11f, new(-0.65f, 1.45f, 0), new(0.65f, 1.45f, 0));
        s.At(0, 1.7f, 0, () => s.Roof(2, 1.5f, 0.6f, 1.1f, Palette.SlateTile, 0.18f, MeshPaint.Dye));
    }

    public static void Cart(Sculptor s)
    {
        s.Color = Palette.Wood;
        s.Box(new Vector3(0, 0.62f, 0), new Vector3(1.15f, 0.12f, 1.9f));
        s.Twice(side =>
        {
            s.Color = Palette.Wood;
            s.Box(new Vector3(side * 0.55f, 0.74f, 0), new Vector3(0.07f, 0.36f, 1.9f));
            s.Beam(0.07f, 0.07f, new(side * 0.42f, 0.68f, 0.9f), new(side * 0.36f, 0.9f, 2.3f));
            s.Color = Palette.DarkWood;
            // A Lathe turns about the upright axis, so the wheel is tipped by 90 degrees to put
            // its axle along x. Its centre is as high as its radius, 0.52, so that it just touches
            // the ground.
            s.At(new Vector3(side * 0.72f, 0.52f, 0), () =>
            {
                s.Lathe(12, (0.52f, -0.05f), (0.52f, 0.05f));
                s.Color = Palette.Gold.Darker();
                // The hub is longer than the wheel is thick and stands out by 4 cm on both sides.
                s.Lathe(6, (0.12f, -0.09f), (0.12f, 0.09f));
            }, new Vector3(0, 0, 90));
        });
        s.Color = Palette.Earth;
        foreach (var (x, z) in new[] { (-0.24f, -0.5f), (0.26f, -0.45f), (0, 0.15f), (-0.2f, 0.6f), (0.27f, 0.55f) })
            s.Ball(new(x, 0.96f, z), new(0.5f, 0.46f, 0.55f), 7, 5);
    }

    /// <summary>A length of fence along x, 3 m long.</summary>
    public static void Fence(Sculptor s)
    {
        s.Color = Palette.Wood;
        // Posts stand at -1.5, -0.5, 0.5 and 1.5, so lengths set 3 m apart share the place of
        // their end posts.
        for (var i = 0; i < 4; i++)
            s.Box(new Vector3(-1.5f + i, 0, 0), new Vector3(0.11f, 0.95f, 0.11f), 0.8f);
        s.Beam(0.06f, 0.08f, new(-1.5f, 0.7f, 0), new(1.5f, 0.7f, 0));
        s.Beam(0.06f, 0.08f, new(-1.5f, 0.35f, 0), new(1.5f, 0.35f, 0));
    }

    /// <summary>A river boat with a roof of mats; its bow is at +z.</summary>
    public static void Boat(Sculptor s)
    {
        s.Color = Palette.Wood;
        s.Hull(
            6,
            (new(0, 0.5f, -2.3f), 0.5f, 0.22f),
            (new(0, 0.22f, -1.5f), 1.2f, 0.6f),
            (new(0, 0.18f, 0), 1.4f, 0.66f),
            (new(0, 0.24f, 1.5f), 1.1f, 0.58f),
            (new(0, 0.62f, 2.5f), 0.25f, 0.2f));
        s.Color = Palette.Earth.Darker(0.1f);
        // Two equal sections make a straight vault from z = -0.85 to 0.85.
        s.Hull(8, (new(0, 0.72f, -0.85f), 1.3f, 1.3f), (new(0, 0.72f, 0.85f), 1.3f, 1.3f));
        s.Color = Palette.DarkWood;
        s.Beam(0.05f, 0.05f, new(0.3f, 0.5f, -1.6f), new(1.1f, 0.1f, -3));
        s.At(0, 1.2f, 1.75f, () => HangingLantern(s));
        // The lantern has left its own colour behind, so the wood is set again for the pole that
        // carries it.
        s.Color = Palette.DarkWood;
        s.Beam(0.05f, 0.05f, new(0, 0.5f, 1.9f), new(0, 1.25f, 1.75f));
    }

    public static void Drum(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Twice(side => s.Beam(0.09f, 0.09f, new(side * 0.62f, 0, -0.35f), new(side * 0.62f, 1.1f, 0), new(side * 0.62f, 0, 0.35f)));
        // The drum is built upright and then tipped about x, so its two skins face along z.
        s.At(new Vector3(0, 1.1f, 0), () =>
        {
            s.Pen = Pen.Plain with { IsSmooth = true };
            s.Color = Palette.Vermilion;
            s.Lathe(18, (0.46f, -0.42f), (0.54f, -0.2f), (0.57f, 0), (0.54f, 0.2f), (0.46f, 0.42f));
            s.Pen = Pen.Plain;
            s.Twice(side =>
            {
                s.Color = Palette.Gold;
                // A Lathe grows upwards from its point, so half the thickness is taken off to
                // centre the hoop at 0.4 on either side. The skin below is centred at 0.43
                // likewise and ends 2 cm beyond the hoop.
                s.Lathe(new Vector3(0, side * 0.4f - 0.03f, 0), 18, (0.49f, 0), (0.49f, 0.06f));
                s.Color = Palette.Paper;
                s.Lathe(new Vector3(0, side * 0.43f - 0.02f, 0), 18, (0.42f, 0), (0.42f, 0.04f));
            });
        }, new Vector3(90, 0, 0));
    }

    /// <summary>A straw figure to practise on.</summary>
    public static void Dummy(Sculptor s)
    {
        s.Color = Palette.Wood;
        s.Beam(0.1f, 0.1f, new(0, 0, 0), new(0, 1.7f, 0));
        s.Beam(0.08f, 0.08f, new(-0.6f, 1.2f, 0), new(0.6f, 1.2f, 0));
        s.Color = Palette.Earth;
        s.Lathe(new Vector3(0, 0.65f, 0), 7, (0.2f, 0), (0.27f, 0.3f), (0.25f, 0.65f), (0.1f, 0.75f));
        s.Ball(new(0, 1.62f, 0), new(0.32f, 0.36f, 0.32f), 7, 5);
    }

    public static void Target(Sculptor s)
    {
        s.Color = Palette.Wood;
        s.Twice(side => s.Beam(0.07f, 0.07f, new(side * 0.45f, 0, -0.1f), new(0, 1.7f, 0.05f)));
        s.Beam(0.07f, 0.07f, new(0, 0, 0.6f), new(0, 1.5f, 0.05f));
        s.At(new Vector3(0, 1.1f, -0.05f), () =>
        {
            foreach (var (radius, color) in new[]
            {
                (0.55f, Palette.Earth),
                (0.42f, Palette.White),
                (0.28f, Palette.Vermilion),
                (0.13f, Palette.Gold),
            })
            {
                s.Color = color;
                // All discs start at the same back, and the smaller ones are about 1 cm thicker
                // each, from 0.1 to 0.134, so that every colour shows in front of the wider one.
                // The turn by -82 degrees makes them face -z, tilted slightly upwards.
                s.Lathe(10, (radius, 0), (radius, 0.1f + (0.55f - radius) * 0.08f));
            }
        }, new Vector3(-82, 0, 0));
    }

    static void House(Sculptor s, float width, float depth, float height, Color tile)
    {
        Plinth(s, width + 0.5f, depth + 0.5f);
        // The number of bays is the width over 1.35, rounded down: 3 for a width of 4.2 and 2 for
        // 3. The width must be at least 1.35, as Timber divides by this number.
        s.At(0, 0.25f, 0, () => Timber(s, width, depth, height, (int)(width / 1.35f)));
        // The roof is 1.5 larger than the walls both ways, so it hangs over by 0.75 on each side.
        s.At(0, height + 0.25f, 0, () => s.Roof(width + 1.5f, depth + 1.5f, 1.5f, width * 0.75f, tile, 0.32f, MeshPaint.Dye));
    }

    static void Plinth(Sculptor s, float width, float depth)
    {
        s.Color = Palette.DarkStone;
        s.Box(width, 0.25f, depth);
        s.Color = Palette.Stone;
        s.Box(new Vector3(0, 0, -depth / 2 - 0.2f), new Vector3(1.1f, 0.13f, 0.45f));
    }

    /// <summary>Light walls between dark posts, with a door and lit windows.</summary>
    static void Timber(Sculptor s, float width, float depth, float height, int bays)
    {
        s.Color = Palette.Plaster;
        s.Box(width, height, depth);
        s.Color = Palette.DarkWood;
        // One post more than there are bays, so that both corners get one, at the front and at the
        // back.
        for (var i = 0; i <= bays; i++)
            s.Twice(side => s.Box(new Vector3((i / (float)bays - 0.5f) * width, 0, side * depth / 2), new Vector3(0.15f, height, 0.15f)));
        s.Twice(side => s.Box(new Vector3(0, height * 0.34f, side * depth / 2), new Vector3(width, 0.1f, 0.1f)));
        for (var i = 0; i < bays; i++)
        {
            var x = ((i + 0.5f) / bays - 0.5f) * width;
            // One bay in each front is the door: the middle one for an odd number, the one after
            // the middle for an even number, such as bay 2 of 4.
            var isDoor = i == bays / 2;
            s.Color = Palette.Wood;
            var (bottom, size) = isDoor
                ? (0, new Vector3(0.85f, height * 0.82f, 0.08f))
                : (height * 0.42f, new Vector3(0.72f, height * 0.36f, 0.08f));
            s.Box(new Vector3(x, bottom, -depth / 2), size);
            if (isDoor)
                continue;
            s.Pen = Pen.Plain with { Paint = MeshPaint.Glow, HasOutline = false };
            s.Color = Palette.Window;
            // The pane is 0.14 smaller than its frame and raised by half of that, which leaves a
            // border of 7 cm all round. It is moved 1 cm forward so that its face does not
            // coincide with the frame's.
            s.Box(new Vector3(x, bottom + 0.07f, -depth / 2 - 0.01f), size - new Vector3(0.14f, 0.14f, 0));
            s.Pen = Pen.Plain;
        }
    }
}
