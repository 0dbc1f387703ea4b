using System.Numerics;
using Engine;
using Pack.Models;

namespace Pack.Hunt;

/// <summary>What the riders of the hunt shoot with.</summary>
static class Archery
{
    /// <summary>Held at the origin, it lies along z, across the arm, with the string on the arm's side.</summary>
    public static void Bow(Sculptor s)
    {
        s.Color = Palette.DarkRed;
        s.Beam(
            0.028f,
            0.036f,
            new(0, -0.02f, -0.66f),
            new(0, 0.03f, -0.6f),
            new(0, -0.08f, -0.34f),
            default,
            new(0, -0.08f, 0.34f),
            new(0, 0.03f, 0.6f),
            new(0, -0.02f, 0.66f));
        s.Color = Palette.Gold;
        s.Beam(0.042f, 0.046f, new(0, -0.015f, -0.08f), new(0, -0.015f, 0.08f));
        s.Color = Palette.White;
        s.Beam(0.008f, 0.008f, new(0, 0.03f, -0.6f), new(0, 0.03f, 0.6f));
    }

    /// <summary>It flies towards +z, with its point at the origin.</summary>
    public static void Arrow(Sculptor s)
    {
        s.Color = Palette.DarkWood;
        s.Beam(0.035f, 0.035f, new(0, 0, -1), new(0, 0, -0.1f));
        s.Color = Palette.Gold;
        s.Hull(4, (new(0, 0, -0.2f), 0.11f, 0.11f), (new(0, 0, 0), 0.005f, 0.005f));
        s.Color = Palette.Vermilion;
        s.Hull(4, (new(0, 0, -1.02f), 0.17f, 0.17f), (new(0, 0, -0.74f), 0.03f, 0.03f));
    }
}
