using System.Numerics;

namespace Engine;

/// <summary>What everything that is drawn from flat pictures in the world has in common.</summary>
static class Quads
{
    public static Vector4 UvOf(Sprite? sprite) => sprite?.Uv ?? new Vector4(0, 0, 1, 1);

    /// <param name="uv">Upper left and lower right texture coordinates.</param>
    public static void Fill(
        Span<SpaceVertex> quad, Vector3 lowerLeft, Vector3 lowerRight, Vector3 upperRight, Vector3 upperLeft, Vector4 uv, uint color)
    {
        quad[0] = new SpaceVertex(lowerLeft, new Vector2(uv.X, uv.W), color);
        quad[1] = new SpaceVertex(lowerRight, new Vector2(uv.Z, uv.W), color);
        quad[2] = new SpaceVertex(upperRight, new Vector2(uv.Z, uv.Y), color);
        quad[3] = new SpaceVertex(upperLeft, new Vector2(uv.X, uv.Y), color);
    }
}
