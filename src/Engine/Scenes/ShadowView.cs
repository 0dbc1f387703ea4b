using System.Numerics;

namespace Engine;

/// <summary>Looks at the world as the sun does, at no more than what the camera sees and what throws shadows there.</summary>
static class ShadowView
{
    /// <summary>Pixels of the shadow map on each side. Larger ones cost more than they show.</summary>
    public const int Size = 1024;

    /// <summary>Null if nothing throws a shadow into the picture.</summary>
    public static CameraView? Make(Camera camera, in CameraView view, ReadOnlySpan<Renderer> renderers)
    {
        var toLight = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Angles.Look(view.SunDirection, Vector3.UnitY)));
        if (Things(view, toLight, renderers) is not { } things)
            return null;
        var (low, high) = Heights(view, renderers);
        var ground = Ground(camera, low, high, toLight);
        var min = Vector3.Max(new Vector3(ground.Min.X, ground.Min.Y, float.MinValue), things.Min);
        var max = Vector3.Min(new Vector3(ground.Max.X, ground.Max.Y, float.MaxValue), things.Max);
        if (max.X <= min.X || max.Y <= min.Y)
            return null;
        // In steps, so that shadows don't tremble when the camera moves.
        var half = MathF.Pow(1.2f, MathF.Ceiling(MathF.Log(MathF.Max(max.X - min.X, max.Y - min.Y) / 2, 1.2f)));
        var step = 2 * half / Size * 8;
        var center = (min + max) / 2;
        center = new Vector3(MathF.Round(center.X / step) * step, MathF.Round(center.Y / step) * step, 0);
        var depth = MathF.Max(things.Max.Z, ground.Max.Z) + 1;
        return new CameraView
        {
            IsShadow = true,
            Mask = view.Mask,
            Eye = view.Eye,
            Forward = view.SunDirection,
            ToClip =
                toLight
                * Matrix4x4.CreateTranslation(-center)
                * Projections.Orthographic(new Vector2(half + step), things.Min.Z - 1, depth),
            ToPicture = view.ToClip,
            Lowest = low,
        };
    }

    /// <summary>What throws shadows, as the sun sees it.</summary>
    static Bounds? Things(in CameraView view, in Matrix4x4 toLight, ReadOnlySpan<Renderer> renderers)
    {
        Bounds? things = null;
        foreach (var renderer in renderers)
        {
            if (!renderer.CastsShadow || renderer.IsClear || !renderer.IsSeen(view))
                continue;
            var area = renderer.Area.Transform(toLight);
            things = things is { } known ? new Bounds(Vector3.Min(known.Min, area.Min), Vector3.Max(known.Max, area.Max)) : area;
        }
        return things;
    }

    /// <summary>Of the lowest and the highest thing that the camera sees.</summary>
    static (float Low, float High) Heights(in CameraView view, ReadOnlySpan<Renderer> renderers)
    {
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var renderer in renderers)
            if (renderer.IsSeen(view))
                (low, high) = (MathF.Min(low, renderer.Area.Min.Y), MathF.Max(high, renderer.Area.Max.Y));
        return (low, high);
    }

    /// <summary>The part of space that the camera sees between two heights.</summary>
    static Bounds Ground(Camera camera, float low, float high, in Matrix4x4 toLight)
    {
        Span<Vector3> points = stackalloc Vector3[8];
        for (var i = 0; i < 4; i++)
        {
            var ray = camera.ViewportRay(new Vector2(i & 1, i >> 1));
            var (from, to) = (0f, camera.ShadowDistance);
            if (MathF.Abs(ray.Direction.Y) > 1e-4f)
            {
                var (a, b) = ((high - ray.Origin.Y) / ray.Direction.Y, (low - ray.Origin.Y) / ray.Direction.Y);
                (from, to) = (Math.Clamp(MathF.Min(a, b), 0, to), Math.Clamp(MathF.Max(a, b), 0, to));
            }
            points[2 * i] = Vector3.Transform(ray.At(from), toLight);
            points[2 * i + 1] = Vector3.Transform(ray.At(to), toLight);
        }
        return Bounds.Around(points);
    }
}
