/*
 * Builds a clothed person's body from tubes, beams and lofted rows on the shared sculptor. Draw
 * runs the trunk, arms, legs and skirt, then the armour and cape if worn; each part sets the
 * sculptor's pen, which ties the shape to a bone, and its colour before it adds geometry. Both
 * stay set until replaced, so a part must set its own first. The front faces +z, a positive side
 * is the right one, and isFar swaps in coarser shapes with fewer sides and details.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>Trunk, limbs and clothes of a person.</summary>
sealed class Body(Sculptor s, Person person, bool isFar)
{
    static Skeleton Bones => PeopleMoves.Skeleton;

    int Sides => isFar ? 5 : 8;
    /// <summary>
    /// True for the long skirts only. Other dresses still get a short one from Draw, so false does
    /// not mean that the hips are bare.
    /// </summary>
    bool HasSkirt => person.Dress is Dress.Robe or Dress.Gown;

    public void Draw()
    {
        Trunk();
        s.Twice(Arm);
        s.Twice(Leg);
        // Robe and gown keep the default hem of 0.05, close to the ground. The others get a narrow
        // skirt that ends at 0.5, or at 0.48 with armour.
        if (HasSkirt)
            Skirt(person.Dress == Dress.Gown ? 0.62f : 0.52f);
        else
            Skirt(0.42f, hem: person.Dress == Dress.Armour ? 0.48f : 0.5f);
        if (person.Dress == Dress.Armour)
            Armour();
        if (person.HasCape)
            Cape();
    }

    void Trunk()
    {
        var slim = person.IsWoman ? 0.88f : 1;
        // The two heights, 0.84 and 1.02, lie inside the trunk's own span of 0.8 to 1.255, so the
        // cloth passes from the hips to the chest at the waist.
        Cloth("chest", Joint.Between(Bones["hips"], 0.84f, Bones["chest"], 1.02f));
        if (isFar)
        {
            s.Tube(
                Sides,
                (new(0, 0.82f, 0), 0.25f * slim, 0.19f),
                (new(0, 1.13f, 0.01f), 0.31f * slim, 0.21f),
                (new(0, 1.25f, 0), 0.14f, 0.11f));
            return;
        }
        s.Tube(
            Sides,
            (new(0, 0.8f, 0), 0.25f * slim, 0.19f),
            (new(0, 0.95f, 0.005f), 0.24f * slim, 0.18f),
            (new(0, 1.1f, 0.012f), 0.31f * slim, 0.21f),
            (new(0, 1.21f, 0), 0.27f * slim, 0.17f),
            (new(0, 1.255f, 0), 0.12f, 0.11f));
        // The crossed collar and the sash.
        Trim("chest");
        s.Beam(0.035f, 0.02f, new(-0.055f, 1.25f, 0.045f), new(0.005f, 1.13f, 0.125f), new(0.045f, 0.99f, 0.1f));
        s.Beam(0.035f, 0.02f, new(0.055f, 1.25f, 0.045f), new(0, 1.145f, 0.118f));
        Trim("hips");
        // The sash is about 0.03 wider than the trunk at the same height, so it lies outside the
        // cloth instead of within it.
        s.Tube(Sides, (new(0, 0.85f, 0), 0.275f * slim, 0.215f), (new(0, 0.93f, 0), 0.265f * slim, 0.205f));
        if (HasSkirt)
            s.Beam(0.05f, 0.012f, new(0.02f, 0.87f, 0.115f), new(0.03f, 0.62f, 0.17f), new(0.03f, 0.45f, 0.2f));
    }

    void Arm(int side)
    {
        var (arm, elbow, hand) = side > 0 ? ("arm_r", "elbow_r", "hand_r") : ("arm_l", "elbow_l", "hand_l");
        var sides = isFar ? 3 : 6;
        // This widens and deepens the cuff. A robe gives a cuff 0.135 wide and 0.295 deep, set
        // back by 0.045; a value of 0 gives a plain round cuff of 0.085.
        var wide = person.Dress switch { Dress.Robe => 1f, Dress.Gown => 0.9f, _ => 0 };
        Cloth(arm);
        // It must follow Cloth, which puts a whole new pen in place and would undo the change.
        s.Pen = s.Pen with { HasOutline = !isFar };
        if (isFar)
            s.Tube(sides, (new(side * 0.2f, 0.96f, 0), 0.085f, 0.095f), (new(side * 0.16f, 1.21f, 0), 0.1f, 0.11f));
        else
            s.Tube(
                sides,
                (new(side * 0.2f, 0.96f, 0), 0.085f, 0.095f),
                (new(side * 0.185f, 1.1f, 0), 0.1f, 0.11f),
                (new(side * 0.155f, 1.215f, 0), 0.1f, 0.11f));
        Cloth(elbow);
        var cuff = 0.085f + 0.05f * wide;
        // Wide sleeves hang down behind the wrist.
        s.Tube(sides, (new(side * 0.215f, 0.81f, -0.045f * wide), cuff, cuff + 0.16f * wide), (new(side * 0.2f, 0.99f, 0), 0.09f, 0.1f));
        if (!isFar)
        {
            Trim(elbow);
            s.Tube(
                sides,
                (new(side * 0.215f, 0.795f, -0.046f * wide), cuff + 0.012f, cuff + 0.012f + 0.16f * wide),
                (new(side * 0.213f, 0.825f, -0.042f * wide), cuff + 0.01f, cuff + 0.01f + 0.15f * wide));
        }
        s.Pen = People.On(hand);
        s.Color = Palette.Skin;
        if (isFar)
            s.Tube(3, (new(side * 0.218f, 0.72f, 0.005f), 0.06f, 0.065f), (new(side * 0.218f, 0.81f, 0.005f), 0.06f, 0.065f));
        else
            s.Ball(new(side * 0.218f, 0.765f, 0.005f), new(0.07f, 0.095f, 0.075f), 6, 4);
    }

    void Leg(int side)
    {
        var (leg, knee) = side > 0 ? ("leg_r", "knee_r") : ("leg_l", "knee_l");
        const int sides = 6;
        if (isFar)
        {
            FarLeg(side, leg, knee);
            return;
        }

        s.Pen = People.On(leg);
        var trousers = person.Dress == Dress.Armour ? Palette.Ink.Lighter(0.15f) : Palette.Plaster.Darker(0.16f);
        s.Color = HasSkirt ? Palette.White : trousers;
        // The upper leg starts at 0.4 and the lower one ends at 0.43. The overlap keeps the knee
        // closed, as the two hang on different bones.
        s.Tube(sides, (new(side * 0.09f, 0.4f, 0), 0.105f, 0.115f), (new(side * 0.085f, 0.8f, 0), 0.14f, 0.15f));
        s.Pen = People.On(knee);
        s.Tube(sides, (new(side * 0.09f, 0.1f, 0), 0.085f, 0.09f), (new(side * 0.09f, 0.43f, 0), 0.11f, 0.12f));
        s.Pen = People.On(knee);
        s.Color = person.IsWoman ? person.Trim.Darker(0.15f) : Palette.Ink;
        // Either height lies above 0.1, where the lower leg begins, so the boot covers its open
        // end.
        var boot = person.Dress == Dress.Armour ? 0.26f : 0.12f;
        s.Tube(
            sides,
            (new(side * 0.092f, 0, 0.035f), 0.1f, 0.235f),
            (new(side * 0.092f, 0.055f, 0.02f), 0.105f, 0.2f),
            (new(side * 0.09f, boot, 0), 0.11f, 0.12f));
    }

    void FarLeg(int side, string leg, string knee)
    {
        // A long skirt reaches down to 0.05 and hides the legs, so at a distance they are not
        // built.
        if (HasSkirt)
            return;
        s.Pen = People.On(leg) with { HasOutline = false };
        s.Color = person.Dress == Dress.Armour ? Palette.Ink.Lighter(0.15f) : Palette.Plaster.Darker(0.16f);
        // The top at 0.7 is enough, because the short skirt covers everything from its hem at
        // about 0.5 up to 0.88.
        s.Tube(3, (new(side * 0.09f, 0.4f, 0), 0.12f, 0.12f), (new(side * 0.085f, 0.7f, 0), 0.15f, 0.16f));
        s.Pen = People.On(knee);
        s.Color = Palette.Ink;
        s.Tube(3, (new(side * 0.09f, 0, 0.03f), 0.12f, 0.2f), (new(side * 0.09f, 0.42f, 0), 0.13f, 0.13f));
    }

    /// <summary>Its middle goes halfway between the legs, its sides follow them.</summary>
    void Skirt(float width, float hem = 0.05f)
    {
        var sides = isFar ? 6 : 12;
        var waist = person.IsWoman ? 0.24f : 0.27f;
        var hips = Bones["hips"];
        var skirt = Bones["skirt"];
        var legs = new[] { Bones["leg_l"], Bones["leg_r"] };
        for (var half = 0; half < 2; half++)
        {
            var sign = half * 2 - 1;
            var leg = legs[half];
            // Points above 0.8 follow the hips alone. Below, the leg's share grows with the
            // distance from the middle: none at x = 0, 0.35 at 0.05 and 0.7 from 0.1 outwards.
            // Sign and leg are declared inside the loop, so each half's function keeps its own
            // pair.
            var joint = new Joint(place => place.Y > 0.8f ? (hips, 0, 0) : (skirt, leg, 0.7f * Math.Clamp(sign * place.X / 0.1f, 0, 1)));
            Half(joint, sign, sides, waist, width, hem);
        }
    }

    void Half(Joint joint, int sign, int sides, float waist, float width, float hem)
    {
        // Rows run from the hem to the waist, and Part says how much of the flare is left: a man's
        // robe goes from 0.52 at 1 through 0.38 at 0.45 to 0.27 at 0. The third row moves up with
        // the hem, to 0.65 for a hem of 0.5, which keeps it above the trim at 0.555.
        ReadOnlySpan<(float Y, float Part)> rows = isFar
            ? [(hem, 1), (0.88f, 0)]
            : [(hem, 1), (hem + 0.055f, 0.96f), (0.55f + hem * 0.2f, 0.45f), (0.88f, 0)];
        for (var row = 0; row + 1 < rows.Length; row++)
        {
            // The lowest band takes the trim and the second dye. Far away there is a single band
            // from hem to waist, which would turn the whole skirt into trim, so it stays cloth.
            s.Pen = People.On("hips", row == 0 && !isFar ? MeshPaint.SecondDye : MeshPaint.Dye, joint);
            for (var i = 0; i < sides / 2; i++)
            {
                // Every second fold lies a little deeper.
                s.Color = (row == 0 && !isFar ? person.Trim : person.Cloth).Darker(i % 2 * 0.06f);
                var (a, b) = (At(rows[row], i), At(rows[row], i + 1));
                var c = At(rows[row + 1], i);
                var d = At(rows[row + 1], i + 1);
                // The left half is a mirror image, which turns the corners round. Taking them in
                // the opposite order keeps its faces outwards.
                if (sign > 0)
                    s.Quad(a, c, d, b);
                else
                    s.Quad(b, d, c, a);
            }
        }

        Vector3 At((float Y, float Part) row, int i)
        {
            // The angle runs from the back at i = 0 over the side to the front at half a turn. The
            // sine is zero at both ends, so the two halves meet at x = 0.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / (sides / 2));
            var size = waist + (width - waist) * row.Part;
            var fold = i % 2 == 0 ? 1 : 1 - 0.07f * row.Part;
            return new Vector3(sign * sin * size / 2 * fold, row.Y, -cos * size * 0.42f * fold);
        }
    }

    void Armour()
    {
        Trim("chest");
        // The plate is wider than the trunk beneath it, 0.335 against at most 0.31 at 1.1, so that
        // no cloth shows through.
        if (isFar)
            s.Tube(5, (new(0, 0.95f, 0.005f), 0.285f, 0.225f), (new(0, 1.2f, 0.005f), 0.31f, 0.22f));
        else
            s.Tube(8, (new(0, 0.95f, 0.005f), 0.285f, 0.225f), (new(0, 1.1f, 0.012f), 0.335f, 0.245f), (new(0, 1.2f, 0.005f), 0.29f, 0.2f));
        s.Twice(side =>
        {
            s.Pen = People.On(side > 0 ? "arm_r" : "arm_l", MeshPaint.SecondDye) with { HasOutline = !isFar };
            s.Color = person.Trim.Darker(0.08f);
            if (isFar)
                s.Tube(4, (new(side * 0.21f, 1.08f, 0), 0.15f, 0.17f), (new(side * 0.17f, 1.23f, 0), 0.1f, 0.12f));
            else
                s.Tube(
                    6,
                    (new(side * 0.21f, 1.07f, 0), 0.15f, 0.17f),
                    (new(side * 0.19f, 1.18f, 0), 0.14f, 0.16f),
                    (new(side * 0.16f, 1.24f, 0), 0.08f, 0.1f));
        });
        if (isFar)
            return;
        s.Pen = People.On("chest");
        s.Color = Palette.Gold;
        s.Ball(new(0, 1.12f, 0.125f), new(0.085f, 0.085f, 0.04f), 6, 4);
        // Two plates over the thighs.
        s.Twice(side =>
        {
            var leg = Bones[side > 0 ? "leg_r" : "leg_l"];
            // The function ignores the place, so the whole plate shares one weighting, 0.4 of it
            // for the hips, and moves less than the thigh does.
            s.Pen = People.On("hips", MeshPaint.SecondDye, new Joint(_ => (leg, Bones["hips"], 0.4f)));
            s.Color = person.Trim;
            s.Box(new Vector3(side * 0.125f, 0.54f, 0.1f), new Vector3(0.15f, 0.3f, 0.04f), 0.9f);
        });
    }

    public void Cape()
    {
        s.Pen = People.On("cape", MeshPaint.Dye);
        s.Color = person.Cloth.Darker(0.1f);
        // Three rings from hem to shoulders. The corners come in the same order in each, because
        // the loft joins them by position.
        s.Loft([
            [new(-0.27f, 0.22f, -0.24f), new(-0.27f, 0.22f, -0.2f), new(0.27f, 0.22f, -0.2f), new(0.27f, 0.22f, -0.24f)],
            [new(-0.2f, 0.75f, -0.19f), new(-0.2f, 0.75f, -0.15f), new(0.2f, 0.75f, -0.15f), new(0.2f, 0.75f, -0.19f)],
            [new(-0.15f, 1.2f, -0.12f), new(-0.15f, 1.2f, -0.09f), new(0.15f, 1.2f, -0.09f), new(0.15f, 1.2f, -0.12f)],
        ]);
    }

    /// <summary>
    /// Replaces the pen and the colour together, so changes to the pen must come after the call.
    /// Trim does the same with the second dye.
    /// </summary>
    void Cloth(string bone, Joint? joint = null)
    {
        s.Pen = People.On(bone, MeshPaint.Dye, joint);
        s.Color = person.Cloth;
    }
    void Trim(string bone)
    {
        s.Pen = People.On(bone, MeshPaint.SecondDye);
        s.Color = person.Trim;
    }
}
