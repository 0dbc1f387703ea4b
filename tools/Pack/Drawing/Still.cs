using System.Numerics;
using Engine;
using Pack.Figurines;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Something on the ground of a painting, as it is seen from there.</summary>
/// <param name="size">A metre in pixels.</param>
/// <param name="turn">At 0 it faces the viewer.</param>
/// <param name="pitch">From how far above it is seen.</param>
/// <param name="bones">Its pose, if it has one.</param>
sealed class Still(Mesh mesh, SKBitmap paintwork, float size, float turn, float pitch, Func<int, Matrix4x4>? bones = null)
{
    const int Margin = 3;

    /// <summary>From where an easel sees all figures.</summary>
    const float EaselPitch = 4;

    /// <summary>How far a shadow falls to the right and into the picture, for each metre of height.</summary>
    static readonly Vector2 s_shadow = new(0.62f, 0.3f);

    readonly Matrix4x4 _heading = Matrix4x4.CreateRotationY(float.DegreesToRadians(180 + turn));

    /// <param name="corner">Its upper left corner, from where the thing stands.</param>
    public SKBitmap Draw(out Vector2 corner)
    {
        var pose = _heading * Pitch(pitch);
        var bounds = Bounds.Around([.. Places().Select(place => Vector3.Transform(place, pose))]);
        var (width, height) = ((int)(bounds.Size.X * size) + 2 * Margin, (int)(bounds.Size.Y * size) + 2 * Margin);
        // An easel shows what lies towards +x on the left.
        corner = new Vector2(-bounds.Center.X, -bounds.Center.Y) * size - new Vector2(width, height) / 2;
        return new Easel(mesh, paintwork, bone => Bone(bone) * pose * Pitch(-EaselPitch), new FaceCue(Expression.Smiling))
            .Draw(width, height, Vector3.Transform(bounds.Center, Pitch(-EaselPitch)), height / size, 0);
    }

    /// <summary>Around the canvas's origin.</summary>
    public void DrawShadow(SKCanvas canvas, SKColor color)
    {
        var view = Pitch(pitch);
        var places = Places().Select(place =>
        {
            var top = Vector3.Transform(place, _heading);
            var fallen = Vector3.Transform(new(top.X - top.Y * s_shadow.X, 0, top.Z - top.Y * s_shadow.Y), view) * size;
            return new SKPoint(-fallen.X, -fallen.Y);
        }).ToArray();
        using var soft = SKImageFilter.CreateBlur(size * 0.035f, size * 0.035f);
        using var layer = new SKPaint { ImageFilter = soft, Color = SKColors.Black.WithAlpha(color.Alpha) };
        using var paint = new SKPaint { Color = color.WithAlpha(255) };
        canvas.SaveLayer(layer);
        canvas.DrawVertices(SKVertexMode.Triangles, places, null, null, mesh.Surface.ToArray(), paint);
        canvas.Restore();
    }

    IEnumerable<Vector3> Places() => mesh.Vertices.ToArray().Select(vertex =>
        Vector3.Transform(
            vertex.Position,
            Matrix4x4.Lerp(Bone((byte)vertex.Bones), Bone((byte)(vertex.Bones >> 8)), (byte)(vertex.Bones >> 16) / 255f)));

    Matrix4x4 Bone(int bone) => bones?.Invoke(bone) ?? Matrix4x4.Identity;

    static Matrix4x4 Pitch(float degrees) => Matrix4x4.CreateRotationX(float.DegreesToRadians(degrees));
}
