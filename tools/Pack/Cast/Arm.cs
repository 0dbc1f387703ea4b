using System.Numerics;
using Engine;
using Pack.Models;

namespace Pack.Cast;

/// <summary>How an arm is held, as the chest sees it; written for the right one, and mirrored for the left.</summary>
/// <param name="Wrist">Where that is.</param>
/// <param name="Elbow">Where that points.</param>
/// <param name="Thumb">Where that side of the hand looks, and what it holds.</param>
readonly record struct Arm(Vector3 Wrist, Vector3 Elbow, Vector3 Thumb)
{
    const float Upper = Bones.Shoulder - Bones.Elbow, Lower = Bones.Elbow - Bones.Wrist;

    public Arm Towards(Arm other, float share) =>
        new(Vector3.Lerp(Wrist, other.Wrist, share), Vector3.Lerp(Elbow, other.Elbow, share), Vector3.Lerp(Thumb, other.Thumb, share));

    public Arm Moved(float x, float y, float z) => this with { Wrist = Wrist + new Vector3(x, y, z) };

    public void Hold(Pose pose, Skeleton skeleton, int side)
    {
        var mirror = new Vector3(side, 1, 1);
        var way = Wrist * mirror - skeleton.PlaceOf(Bones.Of("arm", side));
        var far = Math.Clamp(way.Length(), 0.08f, Upper + Lower - 0.003f);
        var along = Vector3.Normalize(way);
        var toElbow = (far * far + Upper * Upper - Lower * Lower) / (2 * far);
        var elbow = along * toElbow + Across(Elbow * mirror, along) * MathF.Sqrt(Upper * Upper - toElbow * toElbow);
        var upper = Vector3.Normalize(elbow);
        var lower = Vector3.Normalize(along * far - elbow);
        var arm = Angles.Look(Across(lower, upper), -upper);
        var forearm = Angles.Look(-Across(upper, lower), -lower);
        pose.Turns[skeleton[Bones.Of("arm", side)]] = arm;
        pose.Turns[skeleton[Bones.Of("elbow", side)]] = Quaternion.Inverse(arm) * forearm;
        pose.Turns[skeleton[Bones.Of("hand", side)]] = Quaternion.Inverse(forearm) * Angles.Look(Thumb * mirror, -lower);
    }

    static Vector3 Across(Vector3 way, Vector3 axis) => Vector3.Normalize(way - axis * Vector3.Dot(way, axis));
}
