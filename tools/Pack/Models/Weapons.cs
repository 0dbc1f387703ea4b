/*
 * Draws the object a figure holds, in the coordinates of the figure at rest and measured from the
 * hand. Draw first takes the pen for the hand's bone, then builds either the detailed shape or,
 * for a rough model, the single beam of DrawFar. Both use that pen and the same hand position, so
 * the two versions sit in the same place.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>What people hold. At rest the arms hang, so that forward is away from the body.</summary>
static class Weapons
{
    /// <summary>
    /// Where the hands are at rest, mirrored in x. They are fixed numbers, so they have to be
    /// changed along with the arms of the figure.
    /// </summary>
    static readonly Vector3 s_right = new(0.218f, 0.765f, 0.02f), s_left = new(-0.218f, 0.765f, 0.02f);

    public static void Draw(Sculptor s, Held held, Color metal)
    {
        // The bow alone is held in the left hand. This choice and the one of the position below
        // must agree, or the object would hang on one hand and be drawn at the other.
        s.Pen = People.On(held is Held.Bow ? "hand_l" : "hand_r");
        var hand = held is Held.Bow ? s_left : s_right;
        if (s.IsRough)
        {
            DrawFar(s, held, hand);
            return;
        }
        switch (held)
        {
            case Held.Sword:
                s.Color = Palette.DarkWood;
                s.Beam(0.03f, 0.03f, hand + new Vector3(0, 0, -0.07f), hand + new Vector3(0, 0, 0.05f));
                s.Color = Palette.Gold;
                s.Beam(0.04f, 0.11f, hand + new Vector3(0, 0, 0.05f), hand + new Vector3(0, 0, 0.075f));
                s.Color = Palette.Iron.Lighter(0.45f);
                // The blade starts at 0.07, inside the guard that ends at 0.075, and its last
                // point is raised to give it a curve.
                s.Beam(
                    0.016f,
                    0.06f,
                    hand + new Vector3(0, 0, 0.07f),
                    hand + new Vector3(0, 0.01f, 0.45f),
                    hand + new Vector3(0, 0.05f, 0.68f));
                break;
            case Held.Spear:
                s.Color = Palette.DarkRed;
                s.Beam(0.028f, 0.028f, hand + new Vector3(0, -0.7f, 0), hand + new Vector3(0, 1.05f, 0));
                s.Color = Palette.Vermilion.Lighter(0.1f);
                s.Lathe(hand + new Vector3(0, 0.97f, 0), 5, (0.055f, 0), (0.02f, 0.1f));
                s.Color = Palette.Iron.Lighter(0.45f);
                s.Lathe(hand + new Vector3(0, 1.05f, 0), 4, (0.016f, 0), (0.042f, 0.08f), (0, 0.3f));
                break;
            case Held.Bow:
                s.Color = Palette.Wood;
                s.Beam(
                    0.024f,
                    0.03f,
                    hand + new Vector3(0, -0.06f, -0.52f),
                    hand + new Vector3(0, 0.05f, -0.3f),
                    hand + new Vector3(0, 0, 0),
                    hand + new Vector3(0, 0.05f, 0.3f),
                    hand + new Vector3(0, -0.06f, 0.52f));
                s.Color = Palette.White;
                // The string's ends are the tips of the bow above; move both together.
                s.Beam(
                    0.006f,
                    0.006f,
                    hand + new Vector3(0, -0.06f, -0.52f),
                    hand + new Vector3(0, 0.1f, 0),
                    hand + new Vector3(0, -0.06f, 0.52f));
                break;
            case Held.Fan:
                s.Color = Palette.Gold;
                s.Beam(0.014f, 0.014f, hand + new Vector3(0, 0, -0.02f), hand + new Vector3(0, 0.05f, 0.13f));
                s.Color = Palette.White;
                // Two equal sections 12 mm apart make a flat disc. It is tilted by 20 degrees to
                // carry on the rise of the handle, 5 cm over 15.
                s.At(
                    hand + new Vector3(0, 0.09f, 0.24f),
                    () => s.Tube(9, (new(0, -0.006f, 0), 0.24f, 0.24f), (new(0, 0.006f, 0), 0.24f, 0.24f)),
                    new Vector3(-20, 0, 0));
                break;
            case Held.Staff:
                s.Color = Palette.Wood;
                s.Beam(
                    0.035f,
                    0.035f,
                    hand + new Vector3(0, -0.74f, 0.02f),
                    hand + new Vector3(0, 0.5f, 0),
                    hand + new Vector3(0, 0.62f, 0.05f),
                    hand + new Vector3(0, 0.66f, 0.13f));
                break;
        }
    }

    static void DrawFar(Sculptor s, Held held, Vector3 hand)
    {
        // The way is the reach from the hand to the far end. The bow and the fan share the last
        // case.
        var (way, color) = held switch
        {
            Held.Sword => (new Vector3(0, 0.02f, 0.66f), Palette.Iron.Lighter(0.45f)),
            Held.Spear => (new Vector3(0, 1.25f, 0), Palette.DarkRed),
            Held.Staff => (new Vector3(0, 0.6f, 0), Palette.Wood),
            _ => (new Vector3(0, 0, 0.4f), Palette.Wood),
        };
        s.Pen = s.Pen with { HasOutline = false };
        s.Color = color;
        // Sword and fan begin at the hand, the others also go back by 0.55 of their reach: a spear
        // runs from about 0.69 below the hand to 1.25 above it.
        s.Beam(0.035f, 0.05f, hand - (held is Held.Sword or Held.Fan ? Vector3.Zero : way * 0.55f), hand + way);
    }
}
