/*
 * Builds what is worn over the basic clothes, one call of Wear for each extra. Shapes get their
 * places from Trunk, by angle, height and lift, or from surface functions of u and v such as
 * Mantle and the one inside Cape. c.Hang decides which bones carry the shapes added after it, so a
 * branch that needs other bones than the trunk's sets it before it adds them. The other branches
 * rely on the hang that Shape has put in place.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Cast;

sealed partial class Tailor
{
    void Wear(Extra extra)
    {
        switch (extra)
        {
            case Extra.Coat:
                // Over a long skirt the coat ends at 0.22, or from rank 4 on at 0.038, just above
                // the floor. Over a short one it reaches 0.03 below the hem, so that no dress
                // shows under it.
                var overSkirt = who.Rank >= 4 ? Floor + 0.02f : 0.22f;
                Open(who.Woven(who.Cloth), who.HasLongSkirt ? overSkirt : Hem - 0.03f, 30, 0.026f);
                break;
            case Extra.Cape:
                Cape();
                break;
            case Extra.Shawl:
                Shawl();
                break;
            case Extra.Fur:
                // Tufts stand at 22, 33 and so on to 341 degrees, which leaves the throat free.
                for (var around = 22; around < 345; around += 11)
                {
                    // The collar sinks toward the front only where the cosine passes 0.45, which
                    // is within about 63 degrees of it.
                    var root = Trunk(around, 1.235f - 0.1f * Step(0.45f, 1, Cos(around)), 0.028f);
                    var way = new Vector3(Sin(around), 0, Cos(around));
                    // The first point lies inside the cloth, so no gap shows at the root. The
                    // remainder runs 1, 0, 2 in turn, so neighbours droop by 0.062, 0.05 and 0.074
                    // and do not look combed.
                    var tuft = Through(
                        root - way * 0.015f,
                        root + way * 0.035f - Vector3.UnitY * 0.012f,
                        root + way * 0.07f - Vector3.UnitY * (0.05f + around % 3 * 0.012f));
                    c.Strand(Dyes.Linen, tuft, 4, Even(0.018f, 0.03f, 0), 0.7f, _ => Vector3.UnitY + way);
                }
                break;
            case Extra.Mantle:
                c.Surface(who.Border with { Lining = who.Trim }, 48, 4, Mantle, (u, v) => new Vector2(u * 8, 0.15f + v * 0.7f));
                c.Strand(who.Metal, t => Mantle(t, 1), 48, Even(0.006f), 1, _ => Vector3.UnitY);
                // Multiples of an eighth are the angles at which Mantle's lobes reach farthest, so
                // each jewel sits in the middle of a lobe.
                for (var i = 0; i < 8; i++)
                    c.Bead(who.Jewel, Mantle(i / 8f, 0.72f), 0.012f);
                break;
            case Extra.Pendant:
                // Cord, ring and tassel share one angle and follow each other down from 0.74 over
                // 0.715 to 0.685; whoever moves one has to move the others.
                Band(new Glaze(Dyes.Red).Bare, [0.004f], 0.03f, (-24, Waist), (-24, 0.74f));
                c.Ring(Glaze.Gloss(Dyes.Jade), Trunk(-24, 0.715f, 0.038f), 0.022f, 0.01f, new(80, -24, 0));
                c.Tassel(Dyes.Red, who.Metal, Trunk(-24, 0.685f, 0.05f), 0.14f);
                break;
            case Extra.Beads:
                // Beads are set every 10 degrees within 60 of the front and every 20 elsewhere. In
                // front the string also runs downward, so equal angles would leave wider gaps
                // there.
                for (var around = 0; around < 360; around += around is < 60 or >= 300 ? 10 : 20)
                    c.Bead(
                        Glaze.Gloss(around == 0 ? Dyes.Red : Dyes.Wood),
                        Trunk(around, 1.24f - 0.15f * Step(0.55f, 1.05f, Cos(around)), 0.026f),
                        0.019f);
                break;
            case Extra.Scarf:
                c.Ring(who.Accent, new(0, 1.24f, 0.008f), 0.07f * who.Build.Limbs, 0.03f, new(14, 0, 0));
                c.Hang = bones.Down("chest", 1.24f, "hair", 0.95f);
                // The two loose ends fly behind the back, where a cape would be in their way, so
                // with a cape only the ring is made.
                for (var i = 0; i < 2 && !who.Extras.Contains(Extra.Cape); i++)
                    c.Strand(
                        who.Accent,
                        [
                            new(-0.04f, 1.25f, -0.07f),
                            new(-0.15f, 1.22f - i * 0.04f, -0.16f),
                            new(-0.27f, 1.1f - i * 0.08f, -0.2f),
                            new(-0.4f + i * 0.07f, 1.04f - i * 0.15f, -0.24f),
                        ],
                        [0.025f, 0.04f, 0.04f, 0.005f],
                        0.2f);
                break;
            case Extra.Quiver:
                c.Hang = bones.On("chest");
                c.At(new(0, 1.05f, -0.17f), Quiver, new(0, 0, 32));
                break;
        }
    }

    /// <summary>A collar of eight lobes over the shoulders.</summary>
    Vector3 Mantle(float u, float v)
    {
        var around = u * 360;
        // The absolute cosine of four turns has eight peaks, one for each lobe; between them the
        // cloth reaches only 0.78 of the way.
        var reach = v * (0.78f + 0.22f * MathF.Abs(Cos(u * 360 * 4)));
        var wide = float.Lerp(0.06f, who.Build.Arm + 0.075f, reach);
        var deep = float.Lerp(0.06f, 0.16f * who.Build.Shoulders + 0.02f, MathF.Pow(reach, 0.8f));
        // At full reach the collar falls by 0.15 in front and behind but by 0.075 at the sides,
        // where the shoulders hold it up.
        return new Vector3(Sin(around) * wide, 1.272f - reach * reach * (0.075f + 0.075f * Cos(around) * Cos(around)), Cos(around) * deep);
    }

    /// <summary>
    /// The sheet covers only the back: 210 degrees at the neck, narrowing to 140 by a fifth of the
    /// way down. Its border calls the same At for the last 4 percent and is widened by 1.2 percent,
    /// so that it lies outside the cloth.
    /// </summary>
    void Cape()
    {
        c.Hang = bones.Down("chest", 1.15f, "train", 0.6f);
        var wide = Even(0.1f, 0.235f, 0.27f, 0.3f, 0.33f, 0.37f);
        var deep = Even(0.085f, 0.15f, 0.19f, 0.23f, 0.28f, 0.34f);
        // Narrow shoulders do not shrink the cape below 0.95 of its profile.
        var girth = MathF.Max(who.Build.Shoulders, 0.95f);
        c.Surface(new Glaze(who.Accent) { Lining = who.Accent.Darker(0.3f), Fade = who.Accent.Darker(0.15f) }, 30, 12, At, shade: (u, v) =>
            0.9f + 0.1f * Cos(u * 360 * 5) * v);
        c.Surface(who.Border, 30, 1, (u, v) => At(u, 0.96f + 0.04f * v) * new Vector3(1.012f, 1, 1.012f));
        c.Both(_ => c.Ball(who.Metal, Trunk(42, 1.2f, 0.032f), new(0.022f, 0.022f, 0.012f), new(-30, 20, 0)));

        Vector3 At(float u, float v)
        {
            var around = 180 + (u - 0.5f) * float.Lerp(210, 140, Step(0, 0.2f, v));
            // The shade above uses this same cosine, so the five ridges are light and the valleys
            // dark; a change to one needs the other. Folds grow from nothing at the neck.
            var fold = 1 + 0.07f * v * Cos(u * 360 * 5);
            return new Vector3(
                Sin(around) * wide[v] * girth * fold,
                1.262f - 1.08f * v * (0.45f + 0.55f * v),
                Cos(around) * deep[v] * girth * fold - 0.04f * Step(0, 0.2f, v));
        }
    }

    /// <summary>Runs behind the back, over both arms and down.</summary>
    void Shawl() => c.Both(side =>
    {
        var x = who.Build.Arm;
        var silk = new Glaze(who.Trim.Lighter(0.6f)) { Fade = who.Trim.Lighter(0.15f) };
        var hips = bones.Skeleton["hips"];
        var ribbon = bones.Skeleton[Bones.Of("ribbon", side)];
        // The middle of the back follows the hips and the part at the arm follows the ribbon bone,
        // so this piece meets the hanging one below, which is wholly on that bone.
        c.Hang = place => (hips, ribbon, Step(0, x, MathF.Abs(place.X)));
        // Without a fade this piece keeps the plain colour of the silk on which the hanging
        // piece's fade is based.
        c.Strand(
            silk with
            {
                Fade = null,
            },
            [new(0, 0.72f, -0.19f), new(x * 0.7f, 0.8f, -0.15f), new(x + 0.045f, 0.97f, -0.04f)],
            [0.04f, 0.035f, 0.025f],
            0.15f);
        c.Hang = bones.On(Bones.Of("ribbon", side));
        c.Strand(
            silk,
            [
                new(x, 1.01f, 0.01f),
                new(x + 0.068f, 0.95f, 0),
                new(x + 0.085f, 0.74f, -0.01f),
                new(x + 0.19f, 0.54f, -0.02f),
                new(x + 0.18f, 0.33f, 0),
                new(x + 0.3f, 0.17f, -0.03f),
            ],
            [0.024f, 0.022f, 0.04f, 0.016f, 0.046f, 0.036f, 0.002f],
            0.08f,
            new(0.6f, 0, 1));
    });

    void Quiver()
    {
        c.Lathe(new Glaze(Dyes.Leather, Leaf: Leaves.Scales, Tile: 0.12f), (0, -0.26f), (0.045f, -0.24f), (0.055f, 0.2f));
        c.Ring(who.Metal, new(0, 0.2f, 0), 0.055f, 0.01f);
        // Three shafts start just below the rim at 0.2 and lean apart: their distance grows from
        // 0.02 to 0.05.
        for (var i = -1; i <= 1; i++)
            c.Strand(
                new Glaze(Dyes.Wood) { Fade = Dyes.Linen },
                [new(i * 0.02f, 0.18f, 0), new(i * 0.05f, 0.44f, 0)],
                [0.005f, 0.005f, 0.02f, 0.016f],
                0.3f);
        // A bow 1.1 long behind the quiver; the step back from 0.17 to 0.14 in the middle is its
        // grip.
        c.Strand(
            Glaze.Gloss(Dyes.Red.Darker(0.3f)),
            [
                new(0.03f, -0.55f, -0.05f),
                new(0.05f, -0.42f, -0.05f),
                new(0.17f, -0.22f, -0.05f),
                new(0.14f, 0, -0.05f),
                new(0.17f, 0.22f, -0.05f),
                new(0.05f, 0.42f, -0.05f),
                new(0.03f, 0.55f, -0.05f),
            ],
            [0.007f, 0.016f, 0.016f, 0.007f]);
    }
}
