using System.Numerics;

namespace Engine;

/// <summary>What a camera shows behind everything else.</summary>
public enum ClearMode
{
    /// <summary>The sky of the active scene.</summary>
    Sky,
    /// <summary>One colour; it may be clear.</summary>
    Color,
    /// <summary>What earlier cameras drew, with everything of this one before it.</summary>
    Depth,
    /// <summary>What earlier cameras drew, among the things of this one.</summary>
    Nothing,
}

/// <summary>From where and in what light a picture is drawn.</summary>
public struct CameraView
{
    /// <summary>0 for the screen.</summary>
    public int Target;

    public int TargetHeight;

    /// <summary>The part of the target, in pixels, y up.</summary>
    public Rect Area;

    /// <summary>What matters of the area; nothing else needs to be drawn.</summary>
    public Rect Seen;

    public Vector3 Eye, Forward, Right, Up;

    /// <summary>From the world to x and y from -1 to 1 across the area, and depth from -1 to 1.</summary>
    public Matrix4x4 ToClip;

    /// <summary>The layers that are seen, a bit each.</summary>
    public int Mask;

    /// <summary>Draws only depths, and only of what throws shadows.</summary>
    public bool IsShadow;

    /// <summary>The <see cref="ToClip"/> of the picture into which the shadows fall, and the height of the lowest thing there.</summary>
    public Matrix4x4 ToPicture;
    public float Lowest;

    /// <summary>Where the sunlight goes, and how strong it is.</summary>
    public Vector3 SunDirection, Sun;

    /// <summary>The light from above and from below.</summary>
    public Vector3 Sky, Ground;

    /// <summary>Two for each lamp: its place and reach, and its colour.</summary>
    public ReadOnlyMemory<Vector4> Lamps;

    public Vector3 Haze;

    /// <summary>Distances at which the haze begins and hides everything; none if equal.</summary>
    public float HazeStart, HazeEnd;

    /// <summary>In pixels.</summary>
    public float Outline;

    /// <summary>From the world into the shadow map, as <see cref="ToClip"/> is for the picture.</summary>
    public Matrix4x4 ToShadow;

    /// <summary>What throws shadows; null for none.</summary>
    public SpaceList? Casters;

    /// <summary>In front of the camera.</summary>
    public readonly float DepthOf(Vector3 point) => Vector3.Dot(point - Eye, Forward);

    /// <summary>How high something of that height is in the picture.</summary>
    public readonly float PixelsOf(float height, Vector3 place) =>
        new Vector3(ToClip.M12, ToClip.M22, ToClip.M32).Length() * height * Area.Height / 2 / Vector4.Transform(place, ToClip).W;

    public readonly bool Sees(in Bounds bounds)
    {
        if (!Meets(ToClip, bounds, default))
            return false;
        // Most of what the sun sees throws its shadow beside the picture.
        return !IsShadow || Meets(ToPicture, bounds, Forward * ((bounds.Max.Y - Lowest) / MathF.Max(-Forward.Y, 0.01f)));
    }

    /// <param name="way">Where the box moves; it may be seen anywhere on it.</param>
    static bool Meets(Matrix4x4 m, in Bounds bounds, Vector3 way)
    {
        var from = Vector4.Transform(bounds.Center, m);
        var to = from + Vector4.Transform(new Vector4(way, 0), m);
        var half = bounds.Size / 2;
        // The box is out of sight if it lies wholly beyond one of the six sides.
        return !(Beyond(from.X, to.X, m.M11, m.M21, m.M31)
            || Beyond(from.Y, to.Y, m.M12, m.M22, m.M32)
            || Beyond(from.Z, to.Z, m.M13, m.M23, m.M33));

        bool Beyond(float first, float last, float x, float y, float z) =>
            MathF.Min(first - from.W, last - to.W) > Reach(x - m.M14, y - m.M24, z - m.M34)
            || MathF.Min(-first - from.W, -last - to.W) > Reach(x + m.M14, y + m.M24, z + m.M34);

        float Reach(float x, float y, float z) => MathF.Abs(x) * half.X + MathF.Abs(y) * half.Y + MathF.Abs(z) * half.Z;
    }
}
