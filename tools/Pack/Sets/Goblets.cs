/*
 * Shapes an ewer and a wine cup by adding surfaces, tubes and beads to the Clay it is handed;
 * nothing is returned, so a caller takes the result from that Clay. Each vessel starts from a
 * profile of radii, read from 0 at the bottom to 1 at the top. The ewer's body hoops and the cup's
 * front ask that profile for their place, so they follow when it changes. Sin and Cos take degrees
 * here, while MathF takes radians.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;
using static Pack.Sets.Decor;

namespace Pack.Sets;

/// <summary>What wine is poured from, and into.</summary>
static class Goblets
{
    static readonly Glaze s_porcelain = new(Color.Parse("#F4F4F0"), MeshPaint.Gloss, Blossoms, 0.16f),
        s_jade = Glaze.Gloss(Color.Parse("#5CBC98"));

    /// <summary>Porcelain with blue blossoms, in gold.</summary>
    public static void Ewer(Clay c)
    {
        var body = Even(0.115f, 0.17f, 0.207f, 0.212f, 0.19f, 0.14f, 0.09f, 0.066f, 0.062f, 0.072f);
        Turned(c, s_porcelain, body, 0.07f, 0.5f);
        Turned(c, Gold, Even(0.142f, 0.138f, 0.11f, 0.104f, 0.124f), 0, 0.08f);
        // The body spans 0.43 m from 0.07 m up, so this turns a height back into a place on its
        // profile. At 0.5 m that is 0.43 / 0.43 = 1, the last radius, 0.072. If the span given to
        // Turned changes, both numbers must change too.
        foreach (var (y, wide) in new[] { (0.08f, 0.01f), (0.355f, 0.007f), (0.37f, 0.004f), (0.5f, 0.012f) })
            Hoop(c, y, body[(y - 0.07f) / 0.43f], wide);
        c.At(new(0, 0.08f, 0), () => new Petal(0.12f, 0.3f, 78, 22) { Foot = 0.118f, Tip = 0.6f, Cup = 0.3f }.Ring(c, Gold, 13));
        // Its lid is a bud of jade in a lotus.
        Turned(c, Gold, Even(0.08f, 0.076f, 0.06f, 0.03f, 0.018f), 0.505f, 0.575f);
        c.At(new(0, 0.565f, 0), () => new Petal(0.062f, 0.4f, 60, 10) { Foot = 0.012f }.Ring(c, Gold, 7));
        c.Ball(s_jade, new(0, 0.615f, 0), new(0.024f, 0.036f, 0.024f));
        var spout = Through(
            new(-0.17f, 0.2f, 0), new(-0.27f, 0.24f, 0), new(-0.29f, 0.35f, 0), new(-0.315f, 0.45f, 0), new(-0.39f, 0.5f, 0));
        Tube(c, Glaze.Gloss(s_porcelain.Color), spout, 0.05f, 0.036f, 0.027f, 0.022f, 0.02f);
        // Follows the last tenth of the spout's own path, a little wider than the porcelain, so
        // the sleeve moves with the spout. The next tube does the same from 0.06 to 0.16.
        Tube(c, Gold, t => spout(0.9f + t * 0.1f), 0.023f, 0.026f);
        Tube(c, Gold, t => spout(t * 0.1f + 0.06f), 0.052f, 0.044f);
        Tube(c, Gold, Through(new(-0.064f, 0.47f, 0), new(-0.17f, 0.435f, 0), new(-0.297f, 0.4f, 0)), 0.011f, 0.009f, 0.011f);
        Tube(
            c,
            Gold,
            Through(
                new(0.06f, 0.47f, 0),
                new(0.15f, 0.54f, 0),
                new(0.27f, 0.52f, 0),
                new(0.32f, 0.4f, 0),
                new(0.27f, 0.27f, 0),
                new(0.185f, 0.2f, 0)),
            0.014f, 0.02f, 0.022f, 0.02f, 0.017f, 0.014f);
        // A scroll for the thumb.
        Tube(
            c,
            Gold,
            Through(new(0.285f, 0.5f, 0), new(0.345f, 0.51f, 0), new(0.367f, 0.56f, 0), new(0.326f, 0.583f, 0), new(0.322f, 0.552f, 0)),
            0.018f, 0.016f, 0.012f, 0.01f, 0.014f);
    }

    /// <summary>
    /// On a high foot, 1 m tall. Its front is open in the shape of a petal, behind which a window shows the wine.
    /// </summary>
    public static void Cup(Clay c)
    {
        const float tip = 0.2f;
        var bowl = Even(0.1f, 0.26f, 0.335f, 0.362f, 0.37f, 0.372f, 0.378f, 0.4f);
        // Half the opening's width in metres, by the same measure of height as the bowl. Where it
        // exceeds the bowl's radius, Edge stops at the bowl's side.
        var opening = new Profile((tip, 0), (0.34f, 0.17f), (0.48f, 0.255f), (0.66f, 0.288f), (1, 0.288f));
        foreach (var side in (int[])[-1, 1])
        {
            // Goes from the bowl's side, a quarter turn from the front, to the edge of the
            // opening, and from the rim down. The two passes are mirrored and leave the opening
            // free between them.
            c.Surface(s_porcelain, 18, 40, (u, v) => Front(side * float.Lerp(1, Edge(1 - v), u), 1 - v), outside: new(side, 0, -1));
            // The pattern always matches; it only names the height, so that Edge and Front get the
            // same one.
            Tube(c, Gold, t => float.Lerp(tip, 1, t) is var up ? Front(side * Edge(up), up) : default, 0.007f, 0.008f, 0.007f);
            Tube(
                c,
                Gold,
                Through(
                    new(0.37f * side, 0.8f, 0),
                    new(0.45f * side, 0.86f, 0),
                    new(0.505f * side, 0.76f, 0),
                    new(0.47f * side, 0.63f, 0),
                    new(0.365f * side, 0.57f, 0)),
                0.016f, 0.024f, 0.026f, 0.022f, 0.014f);
            c.Bead(s_jade, new(0.46f * side, 0.875f, 0), 0.026f);
        }
        Tube(c, Gold, t => Front(0, tip * t), 0.008f);
        c.Bead(s_jade, Front(0, tip), 0.024f);
        Hoop(c, 0.985f, 0.405f, 0.02f);
        // Starting at 180 puts a petal at the back. As 11 is odd, the front then falls midway
        // between two petals, about 16 degrees from each.
        c.At(new(0, 0.235f, 0), () =>
            new Petal(0.22f, 0.27f, 84, 18) { Foot = 0.08f, Tip = 0.6f, Cup = 0.25f, Fineness = 10 }.Ring(c, Gold, 11, 180));
        Turned(c, s_porcelain, Even(0.2f, 0.17f, 0.09f, 0.062f, 0.06f, 0.07f, 0.11f), 0.03f, 0.25f);
        Turned(c, Gold, Even(0.225f, 0.222f, 0.2f), 0, 0.045f);
        foreach (var (y, radius) in new[] { (0.13f, 0.068f), (0.155f, 0.07f), (0.235f, 0.1f) })
            Hoop(c, y, radius, 0.012f);

        // How far to the side, from 0 in the middle to 1, and how high.
        Vector3 Front(float turn, float up) => new(Sin(turn * 90) * bowl[up], 0.24f + 0.74f * up, -Cos(turn * 90) * bowl[up]);
        // The share of a quarter turn at which Front's x equals the opening's half width. At the
        // rim 0.288 / 0.4 = 0.72, whose arcsine is 46 degrees, or 0.51. Without the clamp, a ratio
        // above 1 would give NaN.
        float Edge(float up) => MathF.Asin(Math.Clamp(opening[up] / bowl[up], 0, 1)) / (MathF.PI / 2);
    }

    /// <summary>
    /// One parameter goes round the y axis and the other round the ring's own section, so the ring
    /// reaches from radius - thickness to radius + thickness.
    /// </summary>
    static void Hoop(Clay c, float y, float radius, float thickness) => c.Surface(Gold, 10, 48, (u, v) =>
        new Vector3(Sin(v * 360), 0, Cos(v * 360)) * (radius + thickness * Cos(u * 360)) + Vector3.UnitY * (y + thickness * Sin(u * 360)));

    static void Tube(Clay c, Glaze glaze, Func<float, Vector3> path, params float[] radii) =>
        c.Strand(glaze, path, 30, Even(radii), 1, _ => Vector3.UnitZ);

    /// <summary>
    /// Runs from the top down, hence the profile is read at 1 - v and its first radius lands at the
    /// lower end. The shade darkens to 0.75 at the foot.
    /// </summary>
    static void Turned(Clay c, Glaze glaze, Profile radius, float from, float to) => c.Surface(
        glaze,
        48,
        36,
        (u, v) => new Vector3(-Sin(u * 360) * radius[1 - v], float.Lerp(to, from, v), -Cos(u * 360) * radius[1 - v]),
        shade: (_, v) => 1 - 0.25f * Step(0.6f, 1, v));
}
