using System.Numerics;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Beasts;

/// <summary>Bends legs so that soles come to rest where they should, however the body above them moves.</summary>
sealed class Steps(Anatomy body)
{
    readonly Skeleton _bones = body.Skeleton;

    /// <summary>All four on the spot.</summary>
    public void Stand(Pose pose)
    {
        foreach (var leg in Anatomy.Legs)
            Put(pose, leg, Vector3.Zero);
    }

    /// <summary>One round of a leg: it carries the body for a part of the time, then swings to the front again.</summary>
    /// <param name="t">Of the round; it touches the ground at 0.</param>
    /// <param name="stride">How far it reaches to the front, and as far to the back.</param>
    /// <param name="rest">The part of the round that it is on the ground.</param>
    public void Stride(Pose pose, string leg, float t, float stride, float lift, float rest)
    {
        t -= MathF.Floor(t);
        if (t < rest)
        {
            var past = Profile.Step(0.6f * rest, rest, t);
            Put(pose, leg, new(0, 0.12f * lift * past, stride * (1 - 2 * t / rest)), 22 * past);
            return;
        }
        var swing = (t - rest) / (1 - rest);
        Put(
            pose,
            leg,
            new(0, lift * (0.12f * (1 - swing) + Profile.Sin(swing * 180)), -stride * Profile.Cos(swing * 180)),
            float.Lerp(22, -8, swing) + 46 * Profile.Sin(swing * 180));
    }

    /// <summary>Moves the sole so far from where it stands at rest.</summary>
    /// <param name="tip">How far the foot is turned on its toes, in degrees.</param>
    public void Put(Pose pose, string leg, Vector3 shift, float tip = 0)
    {
        var joints = body.JointsOf(leg);
        var (turn, _) = _bones.Find(pose, _bones[leg[0] == 'f' ? "chest" : "hips"]);
        var (_, top) = _bones.Find(pose, _bones["leg_" + leg]);
        var back = Quaternion.Inverse(turn);
        var way = Vector3.Transform(joints[3] + shift - top, back);
        var ahead = Vector3.Transform(Vector3.UnitZ, turn);
        var foot = float.DegreesToRadians(tip) + MathF.Atan2(ahead.Y, ahead.Z);

        var (upper, lower, last) = (joints[1] - joints[0], joints[2] - joints[1], joints[3] - joints[2]);
        var heel = way - Vector3.Transform(last, Matrix4x4.CreateRotationX(foot));
        var (a, b) = (Length(upper), Length(lower));
        var far = Math.Clamp(Length(heel), MathF.Abs(a - b) * 1.02f + 1e-4f, (a + b) * 0.999f);
        var bend = MathF.Acos(Math.Clamp((a * a + far * far - b * b) / (2 * a * far), -1, 1));
        // Elbows point back, knees to the front, as they do at rest.
        if (upper.Y * lower.Z - upper.Z * lower.Y > 0)
            bend = -bend;
        var first = Angle(heel) + bend;
        var knee = new Vector3(0, MathF.Cos(first), MathF.Sin(first)) * a;
        var end = new Vector3(0, MathF.Cos(Angle(heel)), MathF.Sin(Angle(heel))) * far;
        var second = Angle(end - knee);

        var aside = heel.X - upper.X - lower.X;
        var toFirst = first - Angle(upper);
        var toSecond = second - Angle(lower);
        pose.Turn("leg_" + leg, 0, 0, float.RadiansToDegrees(MathF.Asin(Math.Clamp(aside / (a + b), -0.7f, 0.7f))))
            .Turn("leg_" + leg, float.RadiansToDegrees(toFirst))
            .Turn("knee_" + leg, float.RadiansToDegrees(toSecond - toFirst))
            .Turn("foot_" + leg, float.RadiansToDegrees(foot - toSecond));

        static float Length(Vector3 v) => new Vector2(v.Y, v.Z).Length();
        static float Angle(Vector3 v) => MathF.Atan2(v.Z, v.Y);
    }
}
