/*
 * Wraps a move so that the loose parts of a figure answer it. Follow shapes two poses, the one
 * asked for and one a moment earlier, and Trail compares where a bone stands in both to shift or
 * turn sleeves, ribbons, hair, plume and train. Nothing is kept between calls, so the frames of a
 * move can be made in any order.
 */
using System.Numerics;
using Engine;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Cast;

/// <summary>Lets sleeves, ribbons, hair and capes hang down, follow a move late and stir in a breeze.</summary>
sealed class Trailing(Likeness who, Bones bones)
{
    const float Lag = 0.14f;

    readonly Skeleton _skeleton = bones.Skeleton;

    public Move Follow(Move move) => move with
    {
        Shape = (pose, t) =>
        {
            var earlier = new Pose(_skeleton);
            // The lag becomes a share of the move, at most 1: in a move of 1.4 seconds it is 0.1.
            // At t = 0.05 that gives -0.05, which wraps to 0.95 in a loop and stays at 0
            // otherwise.
            var then = t - Lag / MathF.Max(move.Seconds, Lag);
            move.Shape(earlier, move.Loops ? then - MathF.Floor(then) : MathF.Max(then, 0));
            move.Shape(pose, t);
            // Whole rounds let the breeze end a loop where it began: 5.2 seconds make 2 rounds,
            // 720 in all. Trail reads bones from both poses, so both must be shaped by now.
            Trail(pose, earlier, t * 360 * MathF.Max(1, MathF.Round(move.Seconds / 2.6f)));
        },
    };

    void Trail(Pose pose, Pose earlier, float phase)
    {
        var drape = Tailor.DrapeOf(who);
        foreach (var side in (int[])[1, -1])
        {
            var sleeve = _skeleton[Bones.Of("sleeve", side)];
            var down = Seen(sleeve, Vector3.Normalize(-Vector3.UnitY + Drift(sleeve, side * 50) * 5));
            // Along a hanging arm there is little to sag; down a raised one it slides.
            pose.Shifts[sleeve] =
                (down with { Y = down.Y * (down.Y > 0 ? 0.8f : 0.4f), Z = down.Z - 0.4f * MathF.Abs(down.Y) } + Vector3.UnitZ) * drape;
            var ribbon = _skeleton[Bones.Of("ribbon", side)];
            var drift = Drift(ribbon, side * 80) * 130;
            pose.Turns[ribbon] =
                Quaternion.Inverse(_skeleton.Find(pose, ribbon).Turn)
                * pose.Turns[_skeleton["root"]]
                * Angles.FromEuler(new(-drift.Z, 0, drift.X));
        }
        var hair = _skeleton["hair"];
        var plume = _skeleton["plume"];
        var train = _skeleton["train"];
        var swing = Seen(hair, Drift(hair, 0) * 1.3f);
        pose.Shifts[hair] = swing with { Z = -MathF.Abs(swing.Z) };
        pose.Shifts[plume] = Seen(plume, Drift(plume, 120) * 0.7f);
        // A cape gives way to the heel that kicks back.
        var heel = MathF.Max(
            Vector3.Transform(Vector3.UnitY, pose.Turns[_skeleton["leg_r"]]).Z,
            Vector3.Transform(Vector3.UnitY, pose.Turns[_skeleton["leg_l"]]).Z);
        pose.Turns[train] =
            pose.Turns[_skeleton["cape"]]
            * Angles.FromEuler(new(1.5f + 1.5f * Sin(phase) + 30 * MathF.Max(0, heel), 0, Drift(train, 200).X * 90));

        // The way from a bone's present place back to its earlier one, at most 0.08 on each axis,
        // plus the breeze; a different "ahead" sets pieces out of step.
        Vector3 Drift(int bone, float ahead) =>
            Vector3.Clamp(_skeleton.Find(earlier, bone).Place - _skeleton.Find(pose, bone).Place, new(-0.08f), new(0.08f))
            + new Vector3(0.014f * Sin(phase + ahead), 0, 0.007f * Cos(phase + ahead));

        Vector3 Seen(int bone, Vector3 way) => Vector3.Transform(way, Quaternion.Inverse(_skeleton.Find(pose, bone).Turn));
    }
}
