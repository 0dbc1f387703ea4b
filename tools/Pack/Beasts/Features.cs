/*
 * Builds the eyes, nose, mouth, jaw and ears of a beast's head and sets them on its flesh. Shape
 * is the way in: it makes an ear and an eye for each side at any sight, and only at near sight
 * goes on to nose, mouth and jaw. Places come from InHead and OnHead of the body, or from a ray
 * that Flesh.Toward follows to the skin. The methods share c.Hang, which Shape sets to the head
 * and later to the jaw, so they count on being called in its order.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Beasts;

/// <summary>What is set into the flesh of a head: eyes, nose, mouth and ears.</summary>
sealed class Features(Clay c, Anatomy body)
{
    static readonly Color s_ink = Color.Parse("#33262C"),
        s_umber = Color.Parse("#5A2A1C"),
        s_tongue = Color.Parse("#D8707A"),
        s_throat = Color.Parse("#7A2A38"),
        s_tooth = Color.Parse("#FFF6E0");

    readonly Beast _beast = body.Beast;

    Vector3 Size => _beast.Head;

    public void Shape(Sight sight)
    {
        c.Hang = body.On("head");
        foreach (var side in (int[])[-1, 1])
        {
            Ear(side);
            var radius = _beast.Eye * Size.X;
            // Only near sight gets a layered eye; otherwise one dark bead of the same radius,
            // raised 0.4 of it above the skin, marks the same place.
            if (sight == Sight.Near)
                Eye(side, radius);
            else
                c.Bead(((Glaze)s_ink).Bare, body.Flesh.Above(body.OnHead(side * _beast.Gaze, 14), radius * 0.4f), radius);
        }
        if (sight != Sight.Near)
            return;
        Nose();
        Mouth();
        // This has to come after Mouth and before Jaw: the roof and upper teeth stay with the
        // head, while chin, tongue and lower teeth go with the jaw. It is not set back, so whoever
        // shapes next with this Clay must set Hang first.
        c.Hang = body.On("jaw");
        Jaw();
    }

    void Eye(int side, float radius)
    {
        var place = body.OnHead(side * _beast.Gaze, 14);
        // Eyes look ahead, also where the skin turns away.
        var outward = Vector3.Normalize(body.Flesh.Outward(place) + new Vector3(side * 0.1f, 0, 0.45f));
        // Sinks the centre a tenth of the radius into the skin, then turns the eye so that its own
        // z axis looks along outward. An outward of (0, 0, 1) gives no turn, and (1, 0, 0) gives
        // 90 degrees about y. The turn about z tilts the eye by the frown, mirrored by side.
        c.At(place - outward * radius * 0.1f, () =>
        {
            // The order in depth makes the eye: the centres of patch, dark rim, iris and pupil lie
            // at -0.1, 0, 0.2 and 0.4 radii along z, each in front of the one before. Bringing one
            // forward would hide the next.
            if (_beast.Coat == Coat.Patches)
                c.Ball(((Glaze)Marks).Bare, Of(side * 0.25f, -0.3f, -0.1f), Of(1.65f, 2, 0.42f), new(0, 0, side * 30));
            c.Ball(s_ink, Of(0, 0.1f, 0), Of(1.09f, 1.12f, 0.42f));
            if (_beast.IsFierce)
                Glare(side);
            else
                Look(side);
        }, new Vector3(
            -float.RadiansToDegrees(MathF.Asin(outward.Y)),
            float.RadiansToDegrees(MathF.Atan2(outward.X, outward.Z)),
            side * _beast.Frown));

        // Measures in eye radii, so places and sizes within the eye grow together with it.
        Vector3 Of(float x, float y, float z) => new Vector3(x, y, z) * radius;

        void Look(int side)
        {
            var iris = Glaze.Gloss(Color.Lerp(_beast.Eyes, s_umber, 0.62f)) with { Fade = _beast.Eyes.Lighter(0.25f) };
            c.Ball(iris.Bare, Of(0, 0, 0.2f), Of(0.96f, 0.98f, 0.36f));
            c.Ball(Glaze.Gloss(s_ink).Bare, Of(0, 0.06f, 0.4f), Of(0.56f, 0.62f, 0.24f));
            // The glints are not mirrored by side: the big one is at x 0.3 in both eyes, as if one
            // lamp lit them.
            var light = new Glaze(Color.White, MeshPaint.Glow).Bare;
            c.Ball(light, Of(0.3f, 0.42f, 0.56f), Of(0.29f, 0.32f, 0.13f));
            c.Ball(light, Of(-0.32f, -0.4f, 0.5f), Of(0.15f, 0.15f, 0.1f));
            // A lid in the colour of the coat covers the top of the eye, but only for a frown
            // above 0.
            if (_beast.Frown > 0)
                c.Ball(_beast.Color, Of(0, 1.06f, -0.02f), Of(1.24f, 0.4f, 0.54f));
        }

        void Glare(int side)
        {
            c.Ball(new Glaze(_beast.Eyes, MeshPaint.Glow).Bare, Of(0, -0.06f, 0.2f), Of(0.98f, 0.96f, 0.36f));
            // The pupil is a slit, 0.17 radii across to 0.7 up, set in front of the glowing iris.
            c.Ball(((Glaze)s_ink).Bare, Of(0, -0.05f, 0.42f), Of(0.17f, 0.7f, 0.2f));
            // The brow hangs over the eye and ends in a thorn.
            c.Strand(
                _beast.Color.Darker(0.45f),
                [Of(side * -1.5f, 0.3f, -0.1f), Of(side * -0.5f, 0.78f, 0.3f), Of(side * 0.7f, 1.05f, 0.22f), Of(side * 1.9f, 1.7f, -0.7f)],
                [radius * 0.3f, radius * 0.56f, radius * 0.5f, 0]);
        }
    }

    /// <summary>
    /// Marks with no alpha count as not given, and ink takes their place for eye patches and ears.
    /// </summary>
    Color Marks => _beast.Marks.A > 0 ? _beast.Marks : s_ink;

    void Nose()
    {
        // A point in the muzzle from which the rays of Toward start; it has to lie inside the
        // flesh for them to find the skin.
        var tip = body.InHead(0, -0.17f, 0.36f, _beast.Muzzle);
        var wide = Size.X * _beast.Nose;
        // Feet choose the kind of nose: without hoofs it is one glossy pad, and the method ends
        // here; with hoofs it is two nostrils, on a disc if there is a snout.
        if (_beast.Foot != Foot.Hoof)
        {
            var place = Toward(0, 0.06f, 0.7f);
            c.Ball(
                Glaze.Gloss(s_ink),
                place - Vector3.UnitZ * wide * 0.06f,
                new Vector3(0.32f, 0.21f, 0.2f) * wide,
                new(_beast.Bow - 10, 0, 0));
            return;
        }
        var disc = Toward(0, -0.2f, 0.8f) - Vector3.UnitZ * wide * 0.05f;
        if (_beast.HasSnout)
            c.Ball(Color.Lerp(_beast.Belly, s_tongue, 0.3f), disc, new Vector3(0.46f, 0.42f, 0.14f) * wide);
        // With a snout the nostrils sit on the front of the disc and face ahead. Without one each
        // gets its own ray to the skin, and turns 35 degrees to its side to follow the muzzle.
        foreach (var side in (int[])[-1, 1])
            c.Ball(
                ((Glaze)s_ink).Bare,
                _beast.HasSnout ? disc + new Vector3(side * 0.2f, 0.02f, 0.13f) * wide : Toward(side * 0.2f, -0.08f, 0.62f),
                new Vector3(0.1f, 0.14f, 0.07f) * wide,
                new(_beast.Bow, _beast.HasSnout ? 0 : side * 35, side * 30));

        // The point x, y, z only gives a direction from tip, since Flesh.Toward shortens the way
        // to length 1. It must not fall on tip itself, which would leave no direction.
        Vector3 Toward(float x, float y, float z) => body.Flesh.Toward(tip, body.InHead(x, y, z, _beast.Muzzle) - tip);
    }

    /// <summary>Its roof, which shows when it opens, and the teeth.</summary>
    void Mouth()
    {
        c.Strand(
            ((Glaze)s_throat).Bare,
            [body.InHead(0, -0.26f, -0.06f), body.InHead(0, -0.27f, 0.16f), body.InHead(0, -0.26f, 0.3f, _beast.Muzzle * 0.85f)],
            [Size.X * 0.3f, Size.X * 0.29f, Size.X * _beast.Nose * 0.42f],
            0.45f,
            Vector3.UnitY);
        foreach (var side in (int[])[-1, 1])
        {
            // Four teeth a side for a fierce beast and none for others. Each is 0.07 further back,
            // and its share of the muzzle shrinks along: 0.78, 0.54, 0.3, 0.06.
            for (var i = 0; i < (_beast.IsFierce ? 4 : 0); i++)
                Tooth(
                    body.InHead(side * _beast.Nose * 0.43f, -0.24f, 0.24f - 0.07f * i, _beast.Muzzle * (0.78f - 0.24f * i)), 0.15f, -1, 0);
            // Fangs point down and tusks point up from the same root, and a fierce beast gets
            // fangs even if it has tusks.
            var canine = body.InHead(side * _beast.Nose * 0.36f, -0.22f, 0.3f, _beast.Muzzle * 0.9f);
            if (_beast.IsFierce)
                Tooth(canine, 0.38f, -1, side);
            else if (_beast.HasTusks)
                Tooth(canine, 0.4f, 1, side);
        }
    }

    /// <summary>
    /// Length is a share of the head's height, and up is 1 or -1. With aside as -1 or 1 the tooth
    /// bows outward, 0.3 at the middle and 0.24 at the tip; 0 keeps it straight. The last width of
    /// 0 makes the point.
    /// </summary>
    void Tooth(Vector3 root, float length, int up, int aside)
    {
        length *= Size.Y;
        c.Strand(
            Glaze.Gloss(s_tooth),
            [root, root + new Vector3(aside * 0.3f, 0.45f * up, 0.16f) * length, root + new Vector3(aside * 0.24f, up, 0.08f) * length],
            [length * 0.16f, length * 0.14f, 0]);
    }

    void Jaw()
    {
        // A fierce mouth stands open: only the tip drops by 0.1, while the root stays, so the jaw
        // swings as on a hinge.
        var open = _beast.IsFierce ? 0.1f : 0;
        var root = body.InHead(0, -0.31f, -0.06f);
        var tip = body.InHead(0, -0.33f - open, 0.3f, _beast.Muzzle * 0.86f);
        // The same width as the front end of the roof in Mouth; change both together, or the lips
        // no longer meet.
        var thick = Size.X * _beast.Nose * 0.42f;
        var up = Vector3.UnitY * thick;
        c.Strand(
            _beast.Belly.Darker(0.06f),
            [root, Vector3.Lerp(root, tip, 0.5f), tip, tip + (tip - root) * 0.07f],
            [Size.X * 0.3f, Size.X * 0.28f, thick * 1.1f, thick * 0.5f],
            0.42f,
            Vector3.UnitY);
        // Lining and tongue are raised along y in parts of thick, 0.14 and then 0.4 to 0.62, so
        // that they show above the jaw and the tongue above the lining.
        c.Strand(((Glaze)s_throat).Bare, [root + up * 0.14f, tip + up * 0.14f], [Size.X * 0.27f, thick * 0.92f], 0.4f, Vector3.UnitY);
        c.Strand(
            ((Glaze)s_tongue).Bare,
            [root + up * 0.4f, Vector3.Lerp(root, tip, 0.55f) + up * 0.62f, tip + up * 0.42f],
            [thick * 0.6f, thick * 0.7f, thick * 0.3f],
            0.3f,
            Vector3.UnitY);
        if (_beast.IsFierce)
            foreach (var side in (int[])[-1, 1])
                Tooth(tip + new Vector3(side * thick * 0.85f, thick * 0.3f, -thick * 0.3f), 0.22f, 1, side);
    }

    void Ear(int side)
    {
        var size = _beast.Ears;
        var inside = body.InHead(0, 0, -0.05f);
        // A ray from within the head finds the skin at the ear's angle; stepping back by a tenth
        // of the size buries the root, so no gap shows.
        var root = body.Flesh.Toward(inside, Way(_beast.Spread)) - Way(_beast.Spread) * size * 0.1f;
        var face = Vector3.Normalize(new Vector3(side * 0.35f, 0.1f, 1));
        Glaze fur = _beast.Coat == Coat.Patches ? Marks : _beast.Color.Darker(0.06f);
        var lining = ((Glaze)(_beast.Coat == Coat.Patches ? Marks.Lighter(0.14f) : Color.Lerp(_beast.Belly, s_tongue, 0.3f))).Bare;
        if (_beast.Ear == Beasts.Ear.Round)
        {
            var turn = new Vector3(0, side * 20, side * -_beast.Spread);
            c.Ball(fur, root + Way(_beast.Spread) * size * 0.35f, new Vector3(0.52f, 0.54f, 0.2f) * size, turn);
            // Pushed a tenth of the size along face, so that the lining comes out in front of the
            // fur.
            c.Ball(lining, root + Way(_beast.Spread) * size * 0.38f + face * size * 0.1f, new Vector3(0.34f, 0.36f, 0.14f) * size, turn);
            return;
        }
        // A leaf ear leans out beyond its spread, others stand up more: a spread of 40 gives 50
        // degrees for a leaf and 20 otherwise.
        var tip = root + Way(_beast.Spread * (_beast.Ear == Beasts.Ear.Leaf ? 1.25f : 0.5f)) * size;
        var middle = Vector3.Lerp(root, tip, 0.45f) + new Vector3(side * 0.08f, 0.06f, 0) * size;
        var widths = _beast.Ear == Beasts.Ear.Leaf ? new[] { 0.16f, 0.3f, 0.22f, 0 } : [0.4f, 0.36f, 0.2f, 0];
        c.Strand(fur, [root, middle, tip], [.. widths.Select(wide => wide * size)], 0.4f, face);
        c.Strand(
            lining,
            [root + face * size * 0.1f, middle + face * size * 0.1f, Vector3.Lerp(middle, tip, 0.75f) + face * size * 0.06f],
            [.. widths.Select(wide => wide * size * 0.62f)],
            0.3f,
            face);

        // Spread is in degrees from straight up: 0 points up and 90 to the side, both leaning
        // slightly back. The result is not of length 1.
        Vector3 Way(float spread) => new(side * Sin(spread), Cos(spread), -0.1f);
    }
}
