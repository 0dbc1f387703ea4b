/*
 * Sculpts a head from the skin outward: ball, face, hair, headdress and beard. Draw runs the steps
 * in order, and all of them work on one Sculptor whose Pen and Color stay as the last step left
 * them, so a step must set what it needs before it adds a shape. Places are mostly offsets from
 * the centre of the head, with the face towards positive z. For a figure seen from afar, isFar
 * lowers the number of sides and drops small parts.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Face, hair and what is worn on it.</summary>
sealed class Headgear(Sculptor s, Person person, bool isFar, Vector3 head, Vector3 size)
{
    public void Draw()
    {
        s.Pen = People.On("head");
        s.Color = Palette.Skin;
        s.Ball(head, size, isFar ? 6 : 14, isFar ? 3 : 10);
        if (!isFar)
            Face();
        else
            FarFace();
        Hair();
        Wear();
        if (person.HasBeard)
            Beard();
    }

    void Face()
    {
        // The marks lie on the skin in thin layers: blush at 0.001, the eye at 0.003 and its glint
        // at 0.005. Equal heights would let them flicker through each other.
        s.Pen = People.On("head", MeshPaint.Own) with { HasOutline = false };
        s.Twice(side =>
        {
            s.Color = Palette.Blush;
            Spot(side * 0.1f, -0.062f, 0.026f, 0.017f, 0.001f);
            s.Color = Palette.Ink.Darker(0.35f);
            Spot(side * 0.064f, -0.012f, 0.02f, 0.032f, 0.003f);
            s.Color = Color.White;
            // The 0.006 is not multiplied by side, so both eyes glint on the same side, as under
            // one light.
            Spot(side * 0.064f + 0.006f, 0.002f, 0.007f, 0.009f, 0.005f);
            s.Color = person.Hair.Darker(0.1f);
            if (person.IsWoman)
                Line(side * 0.04f, 0.024f, side * 0.092f, 0.013f, 0.006f);
            // Brows in two strokes, so that they are bent.
            var thick = person.IsWoman ? 0.006f : 0.011f;
            Line(side * 0.036f, 0.052f, side * 0.07f, 0.061f, thick);
            Line(side * 0.07f, 0.061f, side * 0.1f, 0.05f, thick * 0.8f);
        });
        s.Color = Color.Parse("#C4645C");
        if (person.IsWoman)
            Spot(0, -0.09f, 0.013f, 0.008f, 0.003f);
        // Both strokes start in the middle and rise by 0.007 towards the corners, which makes a
        // slight smile.
        s.Twice(side => Line(0, -0.093f, side * 0.026f, -0.086f, 0.006f));
        s.Color = Palette.Skin.Darker(0.12f);
        Spot(0, -0.05f, 0.008f, 0.006f, 0.003f);
        if (person.Head == Headdress.Phoenix)
        {
            s.Color = Palette.Vermilion;
            Spot(0, 0.068f, 0.008f, 0.014f, 0.003f);
        }
    }

    /// <summary>Two dark spots make a face.</summary>
    void FarFace()
    {
        // The spots are flat and stand at a fixed 0.172 before the centre; unlike the marks of
        // Face they do not follow size, so a deeper head would swallow them.
        s.Pen = People.On("head") with { HasOutline = false };
        s.Color = Palette.Ink.Darker(0.35f);
        s.Twice(side => s.Quad(
            head + new Vector3(side * 0.06f + 0.02f, -0.04f, 0.172f), head + new Vector3(side * 0.06f + 0.02f, 0.02f, 0.172f),
            head + new Vector3(side * 0.06f - 0.02f, 0.02f, 0.172f), head + new Vector3(side * 0.06f - 0.02f, -0.04f, 0.172f)));
    }

    /// <summary>A round mark on the face.</summary>
    void Spot(float x, float y, float width, float height, float above)
    {
        // Width and height are measured from the middle, so the mark is twice as large across. The
        // ring runs from the top towards negative x; the other way round it would face into the
        // head.
        const int sides = 8;
        var ring = new Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            ring[i] = OnFace(x - sin * width, y + cos * height, above);
        }
        s.Cap(ring);
    }

    void Line(float x0, float y0, float x1, float y1, float width)
    {
        // Mirrored calls hand over their ends the other way round: a brow from 0.036 to 0.07
        // becomes one from -0.036 to -0.07. Without the swap the quad would face into the head.
        // Width is measured upright, so this suits strokes that are nearly level.
        if (x0 > x1)
            (x0, y0, x1, y1) = (x1, y1, x0, y0);
        s.Quad(
            OnFace(x1, y1 - width / 2, 0.004f),
            OnFace(x1, y1 + width / 2, 0.004f),
            OnFace(x0, y0 + width / 2, 0.004f),
            OnFace(x0, y0 - width / 2, 0.004f));
    }

    Vector3 OnFace(float x, float y, float above)
    {
        // Solves the ellipsoid of the head for z. Half way to the side, at the height of the
        // centre, that is the root of 1 - 0.25, or 0.87 of the half depth. Beyond the outline the
        // Max gives 0 instead of the root of a negative number, and the point lies level with the
        // centre.
        var half = size / 2;
        var z = MathF.Sqrt(MathF.Max(0, 1 - x * x / (half.X * half.X) - y * y / (half.Y * half.Y)));
        return head + new Vector3(x, y, half.Z * z + above);
    }

    void Hair()
    {
        s.Pen = People.On("head");
        s.Color = person.Hair;
        // From afar the helmet stands in for the hair, so the ball can be saved.
        if (isFar && person.Head is (Headdress.Helmet or Headdress.Plume))
            return;
        var (sides, slices) = isFar ? (6, 3) : (12, 7);
        // Larger than the head and further back, it leaves the face free.
        s.Ball(head + new Vector3(0, 0.032f, -0.042f), size * new Vector3(1.1f, 1.04f, 1.08f), sides, slices);
        // All that follows is detail for the near view.
        if (isFar)
            return;
        s.Twice(side =>
        {
            // Locks before the ears and hair parted over the brow.
            if (person.IsWoman)
                s.Tube(
                    5,
                    (head + new Vector3(side * 0.168f, -0.2f, 0.045f), 0.012f, 0.015f),
                    (head + new Vector3(side * 0.172f, -0.08f, 0.05f), 0.035f, 0.05f),
                    (head + new Vector3(side * 0.15f, 0.07f, 0.06f), 0.05f, 0.07f));
            // These leave the brow open, so hair shows there; hats, crown and helmets go without
            // it. The last angle changes sign with side, so the two halves slope away from the
            // parting.
            if (person.Head is Headdress.Knot or Headdress.Pins or Headdress.Phoenix or Headdress.Buns or Headdress.Band)
                s.At(
                    head + new Vector3(side * 0.07f, 0.125f, 0.105f),
                    () => s.Ball(Vector3.Zero, new(0.17f, 0.075f, 0.09f), 7, 5),
                    new Vector3(-30, 0, side * -24));
        });
        // The long hair down the back, from its tip upward. Its heights count from the figure's
        // origin and not from head, so they have to be changed by hand if the head is moved.
        if (person.IsWoman)
            s.Tube(
                7,
                (new(0, 0.86f, -0.13f), 0.05f, 0.03f),
                (new(0, 1.05f, -0.155f), 0.17f, 0.07f),
                (new(0, 1.3f, -0.15f), 0.24f, 0.11f),
                (new(0, 1.48f, -0.1f), 0.26f, 0.12f));
    }

    /// <summary>
    /// Built from the tip below the chin upward, widening to 0.075. Near by, a moustache is laid
    /// along the face with OnFace, so it follows the size of the head.
    /// </summary>
    void Beard()
    {
        s.Pen = People.On("head");
        s.Color = person.Hair;
        s.Tube(
            isFar ? 3 : 5,
            (head + new Vector3(0, -0.3f, 0.13f), 0.01f, 0.01f),
            (head + new Vector3(0, -0.2f, 0.14f), 0.06f, 0.03f),
            (head + new Vector3(0, -0.125f, 0.125f), 0.075f, 0.05f));
        if (!isFar)
            s.Twice(side => s.Beam(
                0.012f,
                0.014f,
                OnFace(side * 0.008f, -0.072f, 0.004f),
                OnFace(side * 0.05f, -0.088f, 0.004f),
                OnFace(side * 0.062f, -0.125f, 0.006f)));
    }

    void Wear()
    {
        // The crown of the head, a little behind its middle; headdresses that sit on the hair are
        // placed from here, those that go round the brow from head.
        var top = head + new Vector3(0, size.Y / 2, -0.03f);
        s.Pen = People.On("head");
        switch (person.Head)
        {
            case Headdress.Knot or Headdress.Band:
                Bun(top + new Vector3(0, 0.045f, -0.02f), 0.1f);
                // Bun leaves the colour of the hair behind, so dye and trim are set after it. Ring
                // sets neither and takes over both.
                s.Pen = People.On("head", MeshPaint.SecondDye);
                s.Color = person.Trim;
                s.Lathe(top + new Vector3(0, -0.005f, -0.02f), 6, (0.05f, 0), (0.045f, 0.035f));
                if (person.Head == Headdress.Band)
                    Ring(0.045f, 0.035f);
                break;
            case Headdress.Pins or Headdress.Phoenix:
                Bun(top + new Vector3(0, 0.05f, -0.03f), 0.16f);
                s.Twice(side => Bun(top + new Vector3(side * 0.085f, 0.02f, -0.03f), 0.11f));
                // Comes last, since it changes the pen and the buns must keep the plain one.
                Pins(top, isPhoenix: person.Head == Headdress.Phoenix);
                break;
            case Headdress.Buns:
                s.Twice(side =>
                {
                    Bun(head + new Vector3(side * 0.155f, 0.165f, -0.03f), 0.13f);
                    s.Pen = People.On("head", MeshPaint.SecondDye);
                    s.Color = Palette.Vermilion.Lighter();
                    s.Ball(head + new Vector3(side * 0.13f, 0.11f, 0.02f), new(0.045f, 0.045f, 0.045f), 5, 3);
                    // The ribbon has changed the pen; without this the bun of the second side
                    // would be drawn in the dye.
                    s.Pen = People.On("head");
                });
                break;
            case Headdress.Wings:
                s.Color = Palette.Ink;
                // The pairs of a Lathe are radius and height, from the bottom up: a band of 0.19
                // that narrows to 0.178 over 0.1.
                s.Lathe(head + new Vector3(0, 0.07f, -0.025f), isFar ? 6 : 10, (0.19f, 0), (0.178f, 0.1f));
                s.Box(top + new Vector3(0, -0.03f, -0.045f), new Vector3(0.22f, 0.13f, 0.14f), 0.85f);
                s.Twice(side => s.Beam(
                    0.05f,
                    0.012f,
                    head + new Vector3(side * 0.15f, 0.13f, -0.12f),
                    head + new Vector3(side * 0.3f, 0.145f, -0.13f),
                    head + new Vector3(side * 0.42f, 0.12f, -0.13f)));
                break;
            case Headdress.Crown:
                s.Color = Palette.Gold;
                s.Lathe(head + new Vector3(0, 0.085f, -0.025f), 10, (0.185f, 0), (0.165f, 0.1f));
                s.Color = Palette.Ink;
                // The board is 0.46 long and tilted a little. Its front edge lies near 0.02 + 0.23
                // = 0.25, just beyond the strings of beads at 0.235.
                s.At(top + new Vector3(0, 0.055f, 0.02f), () => s.Box(0.25f, 0.025f, 0.46f), new Vector3(4, 0, 0));
                s.Color = Palette.Lantern;
                // Five strings, 0.045 apart, reach 0.09 to either side and so stay under the
                // board, which is 0.125 wide on each side. They hang down by 0.1.
                for (var i = -2; i <= 2; i++)
                    s.Beam(0.012f, 0.012f, top + new Vector3(i * 0.045f, 0.05f, 0.235f), top + new Vector3(i * 0.045f, -0.05f, 0.24f));
                break;
            case Headdress.Cap:
                s.Pen = People.On("head", MeshPaint.SecondDye);
                s.Color = person.Cloth.Darker(0.35f);
                s.Lathe(head + new Vector3(0, 0.08f, -0.03f), isFar ? 6 : 9, (0.185f, 0), (0.17f, 0.11f), (0.12f, 0.19f));
                s.Twice(side => s.Beam(
                    0.035f,
                    0.008f,
                    head + new Vector3(side * 0.03f, 0.12f, -0.2f),
                    head + new Vector3(side * 0.05f, -0.05f, -0.235f),
                    head + new Vector3(side * 0.06f, -0.2f, -0.22f)));
                break;
            case Headdress.Straw:
                s.Color = Color.Parse("#E3C583");
                // From the brim, 0.33 wide on each side, up to a tip of 0.02.
                s.Lathe(head + new Vector3(0, 0.075f, -0.01f), isFar ? 6 : 11, (0.33f, 0), (0.2f, 0.08f), (0.02f, 0.19f));
                break;
            case Headdress.Helmet or Headdress.Plume:
                Helmet(top);
                break;
        }
    }

    /// <summary>
    /// Sets pen and colours itself, so it can be called without Draw before it. The shell takes the
    /// person's trim and the tuft the lightened cloth. From afar, helmet and plume look the same;
    /// only the near view tells them apart.
    /// </summary>
    public void Helmet(Vector3 top)
    {
        s.Pen = People.On("head", MeshPaint.SecondDye);
        s.Color = person.Trim;
        if (isFar)
        {
            s.Lathe(head + new Vector3(0, 0.05f, -0.02f), 6, (0.21f, 0), (0.17f, 0.13f), (0.03f, 0.22f));
            s.Pen = People.On("head", MeshPaint.Dye);
            s.Color = person.Cloth.Lighter(0.1f);
            s.Lathe(top + new Vector3(0, 0.02f, 0.01f), 3, (0.04f, 0), (0.03f, 0.13f));
            return;
        }
        s.Lathe(head + new Vector3(0, 0.055f, -0.02f), 9, (0.205f, 0), (0.2f, 0.045f), (0.185f, 0.1f), (0.11f, 0.175f), (0.03f, 0.21f));
        s.Twice(side => s.Box(head + new Vector3(side * 0.178f, -0.1f, -0.02f), new Vector3(0.03f, 0.17f, 0.15f), 1.1f));
        s.Pen = People.On("head");
        s.Color = Palette.Gold;
        s.Box(head + new Vector3(0, 0.075f, 0.165f), new Vector3(0.07f, 0.07f, 0.03f), 0.3f);
        s.Lathe(top + new Vector3(0, 0.04f, 0.01f), 4, (0.022f, 0), (0.012f, 0.09f));
        s.Pen = People.On("head", MeshPaint.Dye);
        s.Color = person.Cloth.Lighter(0.1f);
        // The plume rises from 0.12 to 0.21 and then falls backward to 0.06, while a plain helmet
        // gets a round tuft.
        if (person.Head == Headdress.Plume)
            s.Beam(
                0.06f,
                0.07f,
                top + new Vector3(0, 0.12f, 0.01f),
                top + new Vector3(0, 0.21f, -0.05f),
                top + new Vector3(0, 0.19f, -0.17f),
                top + new Vector3(0, 0.06f, -0.26f));
        else
            s.Ball(top + new Vector3(0, 0.14f, 0.01f), new(0.07f, 0.09f, 0.07f), 5, 3);
    }

    /// <summary>
    /// Uses the pen that Wear has set for its first pins, then leaves its own behind.
    /// </summary>
    void Pins(Vector3 top, bool isPhoenix)
    {
        if (isFar)
            return;
        s.Color = Palette.Gold;
        s.Twice(side =>
        {
            s.Beam(0.012f, 0.012f, top + new Vector3(side * 0.02f, 0.02f, 0.03f), top + new Vector3(side * 0.2f, 0.06f, 0.02f));
            s.Ball(top + new Vector3(side * 0.205f, 0.062f, 0.02f), new(0.035f, 0.035f, 0.035f), 5, 3);
            // A pendant from the end of the pin, 0.125 long.
            if (isPhoenix)
                s.Beam(0.01f, 0.01f, top + new Vector3(side * 0.205f, 0.055f, 0.02f), top + new Vector3(side * 0.21f, -0.07f, 0.02f));
        });
        s.Pen = People.On("head", MeshPaint.SecondDye);
        s.Color = Palette.Lantern.Lighter(0.25f);
        // The flower sits on one side only, so it stays outside of Twice.
        s.Ball(top + new Vector3(0.1f, 0.03f, 0.075f), new(0.06f, 0.055f, 0.035f), 6, 4);
        if (!isPhoenix)
            return;
        s.Pen = People.On("head");
        s.Color = Palette.Gold;
        // A fan of five plates. The middle one is 0.15 high and upright; the next are 0.125 and
        // lean by 16 degrees, the outermost 0.1 and lean by 32.
        for (var i = -2; i <= 2; i++)
            s.At(
                top + new Vector3(i * 0.035f, 0.02f, 0.085f),
                () => s.Box(0.03f, 0.15f - 0.025f * Math.Abs(i), 0.014f, 0.2f),
                new Vector3(8, 0, -i * 16));
    }

    /// <summary>A band around the brow.</summary>
    void Ring(float y, float height) => s.Lathe(head + new Vector3(0, y, -0.022f), 10, (0.188f, 0), (0.182f, height));

    /// <summary>
    /// Sets the colour but not the pen, so the caller must have chosen a pen for hair, and must set
    /// its own colour again afterwards.
    /// </summary>
    void Bun(Vector3 at, float width)
    {
        s.Color = person.Hair;
        s.Ball(at, new Vector3(width, width * 0.85f, width), isFar ? 4 : 8, isFar ? 3 : 5);
    }
}
