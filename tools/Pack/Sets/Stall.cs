/*
 * Builds a market stall in a Clay, its front towards -z. Draw places the back cloth, posts and
 * counter, then goes along the awning panel by panel with alternating colours. Across turns a
 * panel number into a point over the width, Hem shapes the lower edge, and Hang lays a strip of
 * cloth through such points.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>A stall of the bazaar, 4 m wide, with room for who keeps it between counter and awning.</summary>
static class Stall
{
    const int Panels = 10;
    const float Width = 4.2f, Counter = 0.95f, Eaves = 3.05f, Ridge = 3.85f;

    public static void Draw(Clay c, Color cloth)
    {
        c.Block(new(cloth.Darker(0.62f), Leaf: Brocade, Tile: 0.8f), new(0, 0, 0.9f), new(3.7f, 3.3f, 0.06f));
        c.Both(_ =>
        {
            foreach (var z in (float[])[0.85f, -0.85f])
                c.Strand(Lacquer, [new(1.85f, 0, z), new(1.85f, Eaves - 0.12f, z)], [0.075f, 0.065f]);
            c.Ring(Gold, new(1.85f, Counter + 0.12f, -0.85f), 0.08f, 0.02f);
        });
        c.Block(new(cloth, Leaf: Roundel, Tile: 0.74f), new(0, 0.1f, -0.8f), new(3.7f, Counter - 0.1f, 0.5f));
        c.Block(Gold, new(0, Counter - 0.1f, -0.84f), new(3.74f, 0.05f, 0.5f));
        c.Block(Wood, new(0, Counter - 0.05f, -0.84f), new(3.9f, 0.08f, 0.66f));
        for (var panel = 0; panel < Panels; panel++)
        {
            var (from, color) = (panel, panel % 2 == 0 ? cloth : Paper);
            // The sines run over 0 to 180 degrees, so the sag across u is zero at both edges and
            // neighbouring panels meet. Halfway down a seam the height is 3.45 - 0.22 = 3.23.
            Hang(c, color, 6, (u, v) => Across(
                from + u, float.Lerp(Ridge, Eaves, v) - 0.22f * Sin(v * 180) - 0.05f * Sin(u * 180) * v, float.Lerp(0.5f, -1.25f, v)));
            Hang(c, color, 3, (u, v) => Across(from + u, float.Lerp(Eaves, Hem(u), v), -1.25f - 0.03f * v));
            c.Strand(Gold, t => Across(from + t, Hem(t), -1.29f), 8, Even(0.016f), 1, static _ => Vector3.UnitY);
        }
        c.Strand(Gold, [Across(0, Ridge, 0.5f), Across(Panels, Ridge, 0.5f)], [0.06f]);
        foreach (var x in (float[])[-1.3f, 1.3f])
            c.At(new(x, Eaves - 0.62f, -1.1f), () => Furniture.Lantern(c, cord: 0.3f), scale: new Vector3(0.85f));
    }

    /// <summary>
    /// 2.91 at a panel's edges, 2.71 in its middle. The hanging strip and its gold cord both end
    /// here, so they stay together.
    /// </summary>
    static float Hem(float u) => Eaves - 0.14f - 0.2f * Sin(u * 180);

    static void Hang(Clay c, Color color, int along, Func<float, float, Vector3> at) =>
        c.Surface(new Glaze(color) { Fade = color.Darker(0.12f) }.Bare, 6, along, at, outside: new(0, 0.6f, -1));

    /// <summary>
    /// Panel 0 lies at x = -2.1 and panel 10 at 2.1, so a panel is 0.42 wide.
    /// </summary>
    static Vector3 Across(float panel, float y, float z) => new((panel / Panels - 0.5f) * Width, y, z);
}
