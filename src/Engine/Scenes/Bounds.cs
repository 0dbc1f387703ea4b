using System.Numerics;

namespace Engine;

/// <summary>An upright box in space.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Bounds Around(Vector3 center, Vector3 reach) => new(center - reach, center + reach);

    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty)
            return default;
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
            (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return new Bounds(min, max);
    }

    /// <summary>The smallest box around this one after the transformation.</summary>
    public Bounds Transform(in Matrix4x4 matrix)
    {
        var middle = Vector3.Transform(Center, matrix);
        var half = Size / 2;
        var reach = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
            + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
            + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        return new Bounds(middle - reach, middle + reach);
    }

    /// <summary>Whether the ray meets it, and how far away.</summary>
    public bool Hit(in Ray ray, out float distance)
    {
        // Along a side of the box a division by nothing would have no result.
        var way = new Vector3(NotZero(ray.Direction.X), NotZero(ray.Direction.Y), NotZero(ray.Direction.Z));
        var (near, far) = ((Min - ray.Origin) / way, (Max - ray.Origin) / way);
        var enter = Vector3.Min(near, far);
        var leave = Vector3.Max(near, far);
        distance = MathF.Max(0, MathF.Max(enter.X, MathF.Max(enter.Y, enter.Z)));
        return distance <= MathF.Min(leave.X, MathF.Min(leave.Y, leave.Z));

        static float NotZero(float value) => MathF.Abs(value) < 1e-12f ? 1e-12f : value;
    }
}
