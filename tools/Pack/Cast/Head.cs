/*
 * Models a person's head in clay, in a space whose origin is the middle of the head, with X to the
 * side, Y up and Z towards the face. Shape is the way in: it sets that space and the bone, then
 * runs the face, the hairdo, the whiskers and the hats in turn. Skull turns two angles into a
 * point on the surface, and the face mesh, Lock and the roots of a full beard share it, so a
 * change to its curves moves them together.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using static Pack.Figurines.Profile;

namespace Pack.Cast;

/// <summary>Skull, hair, beard and hat, shaped around the middle of the head. Angles go around it from the nose.</summary>
sealed partial class Head(Clay c, Likeness who, Bones bones)
{
    const float Radius = 0.185f;

    // By the angle from the chin to the crown: half the width, and how far it reaches to the front and to the back.
    static readonly Profile s_width = new(
        (0, 0), (18, 0.04f), (36, 0.088f), (55, 0.131f), (75, 0.153f), (100, 0.161f), (125, 0.139f), (150, 0.086f), (180, 0));
    /// <summary>
    /// Front and back meet at both ends, at 0.085 for the chin and -0.008 for the crown, where the
    /// width is 0 too. That closes the skull to a point; unequal ends would leave a slit.
    /// </summary>
    static readonly Profile s_front = new(
        (0, 0.085f), (18, 0.118f), (36, 0.136f), (55, 0.146f), (75, 0.148f), (100, 0.152f), (125, 0.134f), (150, 0.08f), (180, -0.008f));
    static readonly Profile s_back = new(
        (0, 0.085f),
        (18, 0.02f),
        (36, -0.06f),
        (55, -0.122f),
        (75, -0.158f),
        (100, -0.172f),
        (125, -0.15f),
        (150, -0.097f),
        (180, -0.008f));

    /// <summary>
    /// The chin stays put when the head grows: it lies Radius * Head below the middle, and the same
    /// term raises the middle. With Limbs at 1 the chin is at 1.285 whatever Head is.
    /// </summary>
    public static Vector3 MiddleOf(Build build) => new(0, 1.285f + Radius * build.Head - (build.Limbs - 1) * 0.05f, 0.012f);

    public void Shape() => c.At(MiddleOf(who.Build), () =>
    {
        c.Hang = bones.On("head");
        Face();
        Hairdo();
        Whiskers();
        foreach (var hat in who.Hats)
            c.At(default, () => Wear(hat));
    }, scale: new Vector3(who.Build is { IsManly: true, Jaw: < 1.1f } ? 0.93f : 1, 1, 1) * who.Build.Head);

    /// <summary>A place on the skull, or so far above it.</summary>
    /// <param name="up">From 0 at the chin to 180 at the crown.</param>
    Vector3 Skull(float around, float up, float lift = 0)
    {
        // Jaw counts in full up to 25 degrees, then fades until at 85 the width is the profile's
        // own.
        var width = s_width[up] * float.Lerp(who.Build.Jaw, 1, Step(25, 85, up));
        // A man's jaw has a corner, and his chin an edge.
        width += who.Build.IsManly ? 0.007f * Step(0, 8, up) * Step(24, 10, up) - 0.006f * Step(15, 30, up) * Step(52, 36, up) : 0;
        var front = s_front[up];
        var back = s_back[up];
        // Only a positive cosine is raised to a power below, since a negative number to the power
        // 0.8 is NaN.
        var cos = Cos(around);
        // The face is flatter than the back of the head.
        var depth = cos > 0 ? MathF.Pow(cos, 0.8f) : cos;
        // Depth 1 at the nose gives front, -1 behind gives back, and 0 at the ears lies halfway
        // between. At 75 degrees up, Z is 0.148, -0.158 and -0.005.
        var place = new Vector3(Sin(around) * width, -Cos(up) * Radius, (front + back) / 2 + depth * (front - back) / 2);
        // Lift runs along the line from the middle of the head; a negative one sinks a root under
        // the skin.
        return place + Vector3.Normalize(place) * lift;
    }

    void Face()
    {
        c.Surface(who.Flesh with { Leaf = Paintwork.Face }, 32, 22, (u, v) => Skull(u * 360 - 180, v * 180), (u, v) =>
        {
            var place = Skull(u * 360 - 180, v * 180);
            // Past a quarter turn from the nose X is pinned at 0.2 to either side, so that the
            // back of the head doesn't repeat the face's paint.
            var x = MathF.Abs(u - 0.5f) > 0.25f ? MathF.CopySign(0.2f, u - 0.5f) : place.X;
            return new Vector2(0.5f - x / FacePainter.Span, 0.5f - (place.Y + FacePainter.Drop) / FacePainter.Span);
        }, bend: normal => Vector3.Normalize(normal with { Y = normal.Y * 0.35f } + Vector3.UnitZ * 0.4f * Step(-0.3f, 0.4f, normal.Z)));
        var nose = who.Build.IsFemale || who.Build.IsChild ? 0.8f : who.Build.Jaw * 1.1f;
        c.Surface(
            who.Flesh.Bare,
            8,
            4,
            (u, v) => new Vector3(
                Sin(u * 360) * 0.013f * (1 - v * v),
                -0.078f + Cos(u * 360) * (Cos(u * 360) > 0 ? 0.03f : 0.011f) * (1 - v * v),
                0.144f + 0.017f * v * nose),
            bend: normal => Vector3.Normalize(normal + Vector3.UnitZ * 1.2f));
        c.Both(_ =>
        {
            c.Ball(who.Flesh, new(0.157f, -0.048f, -0.005f), new(0.013f, 0.034f, 0.022f), new(0, -28, -10));
            if (!who.Extras.Contains(Extra.Earrings))
                return;
            c.Strand(who.Metal.Bare, [new(0.158f, -0.075f, 0.005f), new(0.158f, -0.115f, 0.005f)], [0.0025f]);
            c.Ball(who.Jewel, new(0.158f, -0.124f, 0.005f), new(0.009f, 0.014f, 0.009f));
        });
    }

    /// <summary>A lock that lies on the skull, through places given as for <see cref="Skull"/>.</summary>
    void Lock(Glaze glaze, float[] radii, params Vector3[] places)
    {
        // The curve runs through the angles and is only then put on the skull, so a stretch
        // between two places follows the surface instead of cutting through it.
        var line = Through(places);
        c.Strand(glaze, At, 9, Even(radii), 0.36f, At);

        Vector3 At(float t) => Skull(line(t).X, line(t).Y, line(t).Z);
    }

    void Whiskers()
    {
        if (who.Beard == Beard.None)
            return;
        var glaze = who.Locks with { Paint = MeshPaint.Own };
        var droop = who.Beard switch
        {
            Beard.Flowing => 0.085f,
            Beard.Moustache => 0.004f,
            _ => 0.03f,
        };
        var thick = who.Beard is Beard.Full or Beard.Flowing ? 0.013f : 0.008f;
        c.Both(_ => c.Strand(
            glaze,
            [new(0.003f, -0.103f, 0.15f), new(0.034f, -0.11f, 0.149f), new(0.062f, -0.118f - droop, 0.143f)],
            [thick * 0.6f, thick, thick * 0.8f, 0],
            0.6f));
        if (who.Beard == Beard.Full)
            c.Both(_ =>
            {
                for (var i = 0; i < 6; i++)
                {
                    var root = Skull(6 + i * 16, 33 + i * i * 1.1f, -0.014f);
                    var tip = root + new Vector3(0.004f + i * 0.005f, -0.115f + i * 0.007f, 0.035f);
                    c.Strand(
                        glaze,
                        [root, Vector3.Lerp(root, tip, 0.45f) + Vector3.Normalize(root with { Y = 0 }) * 0.014f, tip],
                        [0.016f, 0.036f, 0.028f, 0],
                        0.6f,
                        root with
                        {
                            Y = 0,
                        });
                }
            });
        if (who.Beard == Beard.Goatee)
            c.Strand(glaze, [new(0, -0.152f, 0.128f), new(0, -0.195f, 0.135f), new(0, -0.255f, 0.15f)], [0.012f, 0.022f, 0.014f, 0], 0.7f);
        if (who.Beard != Beard.Flowing)
            return;
        c.Hang = bones.Down("head", 1.27f, "chest", 0.95f);
        // The middle lock is the longest: it ends at -0.42, its neighbours at -0.34.
        for (var i = -1; i <= 1; i++)
            c.Strand(
                glaze,
                [
                    new(i * 0.04f, -0.148f, 0.12f - i * i * 0.012f),
                    new(i * 0.04f, -0.23f, 0.145f),
                    new(i * 0.02f, -0.42f + i * i * 0.08f, 0.17f),
                ],
                [0.022f, 0.04f, 0.03f, 0],
                0.6f);
        // The hats are shaped after the whiskers and have to hang from the head alone.
        c.Hang = bones.On("head");
    }
}
