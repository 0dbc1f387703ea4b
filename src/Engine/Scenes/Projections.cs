using System.Numerics;

namespace Engine;

/// <summary>From a camera's space, z ahead, to x, y and depth from -1 to 1.</summary>
static class Projections
{
    /// <param name="half">Half the width and height that are seen.</param>
    public static Matrix4x4 Orthographic(Vector2 half, float near, float far) => new(
        1 / half.X, 0, 0, 0,
        0, 1 / half.Y, 0, 0,
        0, 0, 2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);

    /// <param name="angle">From the lower to the upper edge, in degrees.</param>
    public static Matrix4x4 Perspective(float angle, float aspect, float near, float far)
    {
        var scale = 1 / MathF.Tan(angle * MathF.PI / 360);
        return new Matrix4x4(
            scale / aspect, 0, 0, 0,
            0, scale, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }
}
