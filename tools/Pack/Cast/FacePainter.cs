/*
 * Draws a person's face once for each expression column, and once more with shut eyes and an open
 * mouth, each on its own leaf. Paint loops over the leaves and calls Face, which bends the
 * person's own proportions to suit the expression and then paints skin, eyes with brows, patch and
 * mouth. Later strokes cover earlier ones, so that order matters. The proportions come from the
 * person's features once, at construction, and are copied for each expression but not changed.
 */
using Engine;
using Pack.Figurines;
using Pack.Models;
using static Pack.Figurines.Brush;

namespace Pack.Cast;

/// <summary>Paints a face in each of its expressions, in mm from the middle of the head, y down.</summary>
sealed class FacePainter(Brush b, Likeness who)
{
    /// <summary>The width that a leaf covers, and how far below the middle of the head its middle lies.</summary>
    public const float Span = 0.3f, Drop = 0.04f;

    /// <summary>
    /// Patch and Skin hold plain coordinates that suit these values, such as a patch centred near x
    /// 70, so moving the eyes means moving those too.
    /// </summary>
    const float EyeX = 69, EyeY = 40, MouthY = 124;

    /// <param name="Lid">How high the upper lid arches.</param>
    /// <param name="Tilt">How far the outer corner is raised.</param>
    /// <param name="Slope">How far the brow falls towards the nose.</param>
    readonly record struct Cast(float Lid, float Lower, float Tilt, float Brow, float Slope, float Arch, float Mouth, float Smile);

    static readonly Color s_lash = Color.Parse("#2E1A22"), s_rose = Color.Parse("#F0706E"), s_throat = Color.Parse("#7E2630");

    /// <summary>
    /// The values follow the order of Cast's parameters. A negative Smile, as for Grim, turns the
    /// resting mouth down, and Jolly's negative Tilt lowers the outer corners of the eyes. Features
    /// without a row take the last one.
    /// </summary>
    readonly Cast _own = who.Features switch
    {
        Features.Bright => new(25, 19, 4, 6, 3, 8, 19, 6),
        Features.Sharp => new(17, 14, 10, 7, 9, 6, 16, 2),
        Features.Bold => new(18, 15, 6, 11, 11, 3, 21, 3.5f),
        Features.Sly => new(13, 13, 9, 6, 4, 9, 18, 4),
        Features.Wise => new(14, 12, 3, 8, 2, 7, 17, 3),
        Features.Grim => new(13, 12, 7, 15, 14, 3, 22, -3),
        Features.Jolly => new(18, 11, -1, 9, -4, 10, 23, 6),
        _ => new(20, 16, 4, 6.5f, 4, 7, 17, 5),
    };

    bool IsLady => who.Build is { IsFemale: true, IsChild: false };
    Color Crease => who.Skin * new Color(0.74f, 0.52f, 0.47f);
    Color Shade => who.Skin * new Color(0.93f, 0.76f, 0.72f);

    public void Paint()
    {
        // The loop includes Between itself, which stands for no expression and becomes null. Leaf
        // numbers run one ahead of the columns, so leaf 0 is not painted here.
        for (var column = 0; column <= FaceCue.Between; column++)
        {
            var expression = column == FaceCue.Between ? (Expression?)null : (Expression)column;
            // The face is drawn in mm and 100 leaf units cover 0.3 m, so 1 mm becomes 0.1 / 0.3 =
            // 0.33 units. The leaf's middle lies 0.04 m below the head's, so the origin moves up
            // by 0.04 / 0.3 * 100 = 13.3 units.
            b.Leaf(column + 1, () => b.At(0, -Drop / Span * 100, () => Face(expression), scale: 0.1f / Span));
        }
    }

    /// <param name="expression">Null for shut eyes and an open mouth.</param>
    void Face(Expression? expression)
    {
        // A surprised lid is 0.4 * Lid + 19, so 25 becomes 29 but 13 becomes 24.2: narrow eyes
        // open the most, and differences between people shrink without vanishing. Null and the
        // remaining expressions keep the person's own values.
        var cast = expression switch
        {
            Expression.Smiling => _own with { Lower = _own.Lower * 0.55f, Slope = _own.Slope - 3, Arch = _own.Arch + 2 },
            Expression.Stern => _own with
            {
                Lid = _own.Lid * 0.8f,
                Tilt = _own.Tilt + 4,
                Slope = _own.Slope * 0.5f + 14,
                Arch = 1,
                Smile = -3,
            },
            Expression.Sad => _own with
            {
                Lid = _own.Lid * 0.85f,
                Tilt = -4,
                Slope = -13,
                Arch = -2,
                Smile = -5,
                Mouth = _own.Mouth * 0.8f,
            },
            Expression.Surprised => _own with { Lid = _own.Lid * 0.4f + 19, Lower = 20, Slope = -4, Arch = 13 },
            _ => _own,
        };
        Skin();
        // Age is tested first, so an old man gets the old proportions and not the manly ones.
        var (wide, high) = who.Build switch
        {
            { IsOld: true } => (0.9f, 0.85f),
            { IsManly: true } => (1.06f, 0.9f),
            _ => (1.12f, 1.14f),
        };
        var brow = who.Build.IsManly ? 15 : 27;
        if (expression == Expression.Surprised)
            brow = 32;
        b.Both(side => b.At(EyeX, EyeY, () =>
        {
            b.At(0, 0, () => Eye(cast, side, expression), scale: wide, scaleY: high);
            // The height comes from the person's own lid and not from the expression's, so the
            // brow does not sink when the eye narrows. It also stays outside the eye's scaling.
            b.At(0, -_own.Lid - brow, () => Brow(cast));
        }));
        // The patch has to follow the eyes to cover one of them, and it is called outside Both so
        // that the other stays bare.
        if (who.Marks.Contains(Mark.Patch))
            Patch();
        b.At(0, MouthY, () => Mouth(cast, expression));
    }

    /// <summary>Over one eye, with a strap that goes under the hair.</summary>
    void Patch()
    {
        b.Line("M-150 -42 L40 17 M104 19 L150 0", s_lash, 6);
        b.Fill("M24 18 Q70 2 116 20 Q116 58 72 76 Q30 62 24 18Z", s_lash);
        b.Line("M31 22 Q70 9 109 24 Q108 55 72 69 Q37 58 31 22Z", s_lash.Lighter(0.2f), 2);
    }

    void Skin()
    {
        // This is the shade that the hair casts around the face, so a bald head goes without it.
        if (who.Cut != Cut.Bald)
            b.Fill("M-150 -130 H150 V110 Q128 70 126 10 Q90 -52 0 -56 Q-90 -52 -126 10 Q-128 70 -150 110Z", Shade.WithAlpha(0.55f), 7);
        // What is drawn in this callback appears on both halves of the face. The scar and the mole
        // come after it, and so mark one side only.
        b.Both(side =>
        {
            b.Fill(
                Oval(86, 84, 27, 14),
                s_rose.WithAlpha(who.Build.IsFemale || who.Build.IsChild || who.Features == Features.Jolly ? 0.42f : 0.17f),
                10);
            if (who.Build.IsOld)
                b.Line(
                    "M106 42 l13 -4 M105 49 l12 4 M52 66 q18 8 36 0 M26 94 q14 10 16 30 M0 -42 q22 -1 42 4 M0 -54 q18 -1 34 3",
                    Crease.WithAlpha(0.6f),
                    2);
            if (who.Marks.Contains(Mark.Freckles))
                b.Fill(Oval(56, 78, 1.7f) + Oval(68, 85, 1.7f) + Oval(78, 77, 1.7f) + Oval(90, 84, 1.7f), Crease);
        });
        b.Fill(Oval(0, 84, 9, 6), s_rose.WithAlpha(0.25f), 4);
        b.Fill(who.Build.IsManly ? "M7 48 Q9 74 15 88 L2 96 Q9 80 7 48" : "M5 72 Q7 82 9 89 L2 94Z", Shade);
        b.Line(who.Build.IsManly ? "M-8 91 q8 6 16 0" : "M-4 92 q4 3 8 0", Crease, 2.4f);
        if (who.Marks.Contains(Mark.Stubble))
            b.Fill("M-140 90 Q-70 130 -30 106 H30 Q70 130 140 90 V200 H-140Z", who.Hair.WithAlpha(0.2f), 5);
        if (who.Marks.Contains(Mark.Scar))
            b.Line("M98 66 L76 104 M82 78 l13 7 M76 90 l12 7", Crease, 3);
        if (who.Marks.Contains(Mark.Mole))
            b.Fill(Oval(92, 72, 2.4f), s_lash);
        // Three petals share a root at y -18, turned by -52, 0 and 52, with the outer two at 0.72
        // of the size.
        if (who.Marks.Contains(Mark.Petal))
            for (var i = -1; i <= 1; i++)
                b.At(0, -18, () => b.Fill("M0 0 Q7 -10 0 -21 Q-7 -10 0 0", Dyes.Red), i * 52, i == 0 ? 1 : 0.72f);
    }

    void Eye(Cast c, int side, Expression? expression)
    {
        // A cubic curve rises only about three quarters of the way to its control points, and 1.33
        // makes up for that: a Lid of 20 puts them at -26.6 and the arch peaks near -20. The 1.3
        // and 1.4 on the lower lid serve the same end.
        var top = -c.Lid * 1.33f;
        // Since y runs down, a raised outer corner needs a negative offset.
        var tilt = -c.Tilt;
        var lash = who.Build.IsFemale ? 8.5f : 6.5f;
        if (IsLady)
            b.Fill(Oval(16, -c.Lid * 0.7f, 24, 12), s_rose.WithAlpha(0.45f), 6);
        // A shut eye is one band of lashes that sags below the corners, and nothing of the eyeball
        // may be painted after it.
        if (expression == null)
        {
            b.Fill($"M-30 5 Q2 21 {(IsLady ? 41 : 35)} {tilt * 0.6f} Q4 {21 + lash * 1.3f} -30 5", s_lash);
            return;
        }
        var upper = $"M-30 5 C-22 {top} 18 {top + tilt * 0.6f} 32 {tilt}";
        var opening = $"{upper} C26 {c.Lower * 1.3f} -18 {c.Lower * 1.4f} -30 5Z";
        // The first match wins. Surprise sets every iris to 15, and the size for women and
        // children comes before the one for Grim, so a grim woman still has 19.5.
        var iris =
            expression == Expression.Surprised ? 15
            : who.Build.IsFemale || who.Build.IsChild ? 19.5f
            : who.Features == Features.Grim ? 14
            : 17.5f;
        b.Fill(opening, Color.White);
        // An iris of 19.5 reaches 23.4 up and down from its centre, more than a Lid of 20 leaves
        // room for, so it is confined to the opening. The layers go from back to front, with the
        // highlights last.
        b.Within(opening, () =>
        {
            b.Fill(Oval(-2, -1, iris, iris * 1.2f), who.Eyes.Darker(0.72f), -iris * 0.6f, who.Eyes.Lighter(0.1f), iris * 0.45f);
            b.Fill(Oval(-2, iris * 0.65f, iris * 0.55f, iris * 0.28f), (who.Eyes * new Color(1.7f, 1.6f, 1.3f)).WithAlpha(0.9f), 2);
            b.Line(Oval(-2, -1, iris, iris * 1.2f), who.Eyes.Darker(0.7f), 2.2f);
            b.Fill(Oval(-2, -2, iris * 0.42f, iris * 0.54f), s_lash);
            b.Line(upper, new Color(0.3f, 0.15f, 0.3f, 0.3f), 13);
            // The light comes from the same side for both eyes.
            b.Fill(
                Oval(-2 - side * iris * 0.42f, -c.Lid * 0.36f, iris * 0.27f) + Oval(-2 + side * iris * 0.45f, iris * 0.36f, iris * 0.12f),
                Color.White);
        });
        // The shape runs out along the upper lid, past the outer corner, and back along a curve
        // raised by the lash thickness. It reuses the lid's own path, so no white shows between
        // lid and lashes.
        b.Fill(
            $"{upper} l2 5 L{(IsLady ? 44 : 38)} {tilt - (IsLady ? 9 : 2)} L35 {tilt - 6} "
                + $"C18 {top + tilt * 0.6f - lash} -25 {top - lash * 0.8f} -32 6Z",
            s_lash);
        b.Line($"M31 {tilt + 5} Q24 {c.Lower * 0.95f} 4 {c.Lower + 1.5f}", s_lash.WithAlpha(0.6f), 2);
        b.Line($"M-22 {-c.Lid * 0.7f - 7} Q0 {-c.Lid * 1.3f - 11} 24 {-c.Lid * 0.7f - 9 + tilt * 0.6f}", Crease.WithAlpha(0.7f), 1.7f);
    }

    void Brow(Cast c)
    {
        var thick = who.Build.IsManly ? c.Brow * 0.9f + 4 : c.Brow * 0.8f;
        // A positive Slope lowers the inner end and raises the outer one: Grim's 14 gives 9.8 and
        // -5.4, a frown. Sad's -13 gives -9.1 and 10.8, which lifts the inner end.
        var (inner, outer) = (c.Slope * 0.7f, -c.Slope * 0.6f + 3);
        // Light hair is darkened, or the brow would hardly show against the skin.
        var color = who.Hair.Lightness() > 0.5f ? who.Hair.Darker(0.25f) : who.Hair;
        b.Fill(
            $"M-36 {inner + thick * 0.3f} l2 {-thick * 0.75f} Q14 {outer - c.Arch * 1.5f - thick} 42 {outer} "
                + $"Q12 {outer - c.Arch * 1.5f + thick * 0.7f} -36 {inner + thick * 0.3f}",
            color);
    }

    void Mouth(Cast c, Expression? expression)
    {
        var w = c.Mouth;
        var line = IsLady ? Color.Parse("#9C2C3A") : Crease.Darker(0.3f);
        // An empty outline means a closed mouth. A gentle lady's smile fails the first arm and
        // ends there, so she smiles with her lips together.
        var open = expression switch
        {
            Expression.Smiling when who.Temper != Temper.Gentle || !IsLady =>
                $"M{-w - 3} -5 Q0 0 {w + 3} -5 Q{w * 0.7f} 15 0 15 Q{-w * 0.7f} 15 {-w - 3} -5Z",
            Expression.Surprised => Oval(0, 4, 8, 11),
            null => $"M{-w * 0.8f} -2 Q0 -4 {w * 0.8f} -2 Q{w * 0.6f} 13 0 13 Q{-w * 0.6f} 13 {-w * 0.8f} -2Z",
            _ => "",
        };
        if (open.Length > 0)
        {
            b.Fill(open, s_throat);
            b.Within(open, () =>
            {
                b.Fill(Oval(0, 16, 13, 8), s_rose);
                b.Fill(Box(-30, -12, 60, expression == Expression.Surprised ? 7 : 14), Color.White);
            });
            b.Line(open, line, IsLady ? 2.6f : 1.8f);
            return;
        }
        // Only the gentle lady's smile gets this far with Smiling, since the others have returned
        // with an open mouth.
        var smile = expression == Expression.Smiling ? 10 : c.Smile;
        if (IsLady)
            b.Fill(
                $"M-15 {-smile * 0.4f} Q-6 -6 0 -3 Q6 -6 15 {-smile * 0.4f} Q9 10.5 0 10.5 Q-9 10.5 -15 {-smile * 0.4f}",
                Color.Parse("#DB4552"),
                -4,
                Color.Parse("#F2807E"),
                9);
        else
            b.Line("M-6 11 q6 2 12 0", Crease.WithAlpha(0.45f), 2.6f);
        // A positive smile lifts the corners and lowers the middle: 5 puts the corners at -3 and
        // the control point at 6. Sly raises one corner by 4 more, for a crooked smile.
        b.Line(
            $"M{-w} {-smile * 0.6f} Q0 {smile * 1.2f} {w} {-smile * 0.6f - (who.Features == Features.Sly ? 4 : 0)}",
            line,
            IsLady ? 2 : 2.8f);
    }
}
