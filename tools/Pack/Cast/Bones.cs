using System.Numerics;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Cast;

/// <summary>The bones of the crowd's people, fitted to a build, and more for what follows late.</summary>
sealed class Bones
{
    public const float Shoulder = 1.175f, Elbow = 0.97f, Wrist = 0.785f;

    public Bones(Build build)
    {
        // The arms hang straight at rest, which makes them easy to dress and to aim.
        Skeleton = PeopleMoves.Skeleton.Moved((name, place) => name.Split('_')[0] switch
        {
            "arm" => new(MathF.CopySign(build.Arm, place.X), Shoulder, 0),
            "elbow" => new(MathF.CopySign(build.Arm, place.X), Elbow, 0),
            "hand" => new(MathF.CopySign(build.Arm, place.X), Wrist, 0),
            _ => place,
        });
        Skeleton.Scale = build.Height;
        foreach (var side in (int[])[1, -1])
            Skeleton.Add(Of("sleeve", side), Of("elbow", side), side * build.Arm, Wrist, 0)
                .Add(Of("ribbon", side), Of("elbow", side), side * build.Arm, Elbow - 0.03f, 0);
        Grip = new Vector3(build.Arm - 0.02f * build.Limbs, Wrist - 0.058f * build.Limbs, 0);
        Skeleton.Add("held", "hand_r", Grip.X, Grip.Y, Grip.Z)
            .Add("hair", "chest", 0, 1, -0.15f)
            .Add("plume", "head", 0, 1.8f, 0)
            .Add("train", "hips", 0, 1, -0.12f);
    }

    public Skeleton Skeleton { get; }

    /// <summary>The hollow of the right fist.</summary>
    public Vector3 Grip { get; }

    public static string Of(string bone, int side) => bone + (side > 0 ? "_r" : "_l");

    public Hang On(string bone)
    {
        var number = Skeleton[bone];
        return _ => (number, 0, 0);
    }

    /// <summary>Follows the one bone at one height and the other at another.</summary>
    public Hang Down(string first, float from, string second, float to)
    {
        var (a, b) = (Skeleton[first], Skeleton[second]);
        return place => (a, b, Profile.Step(from, to, place.Y));
    }

    /// <summary>For the trunk and all that is worn over it. A skirt goes with both legs, so that neither gets out of it.</summary>
    public Hang Trunk(bool isLong)
    {
        var upper = Down("hips", 0.86f, "chest", 1.04f);
        var hips = Skeleton["hips"];
        var left = Skeleton["leg_l"];
        var right = Skeleton["leg_r"];
        var leftKnee = Skeleton["knee_l"];
        var rightKnee = Skeleton["knee_r"];
        return place => place.Y switch
        {
            > 0.8f => upper(place),
            > 0.69f => (
                hips,
                place.X < 0 ? left : right,
                Profile.Step(0.82f, 0.66f, place.Y) * Profile.Step(-0.06f, 0.08f, MathF.Abs(place.X))),
            < 0.42f when isLong => (leftKnee, rightKnee, Profile.Step(-0.2f, 0.2f, place.X)),
            _ => (left, right, Profile.Step(isLong ? -0.2f : -0.07f, isLong ? 0.2f : 0.07f, place.X)),
        };
    }
}
