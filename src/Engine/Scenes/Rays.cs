using System.Numerics;

namespace Engine;

/// <summary>Looks for what rays meet; things of scenes that aren't shown are passed through.</summary>
public static class Rays
{
    public const int AllLayers = -1;

    /// <summary>The nearest thing that the ray meets.</summary>
    /// <param name="mask">The layers that count, a bit each.</param>
    public static bool Cast(in Ray ray, out RayHit hit, int mask = AllLayers, float distance = float.MaxValue)
    {
        hit = default;
        var found = false;
        foreach (var collider in Space.Current.Colliders)
            if ((mask >> collider.Object.Layer & 1) != 0
                && collider.Hit(ray, distance, out var next)
                && Scene.IsShownAt(collider.Transform))
            {
                found = true;
                hit = next;
                distance = next.Distance;
            }
        return found;
    }

    /// <summary>The height of the ground at a place; null where there is none.</summary>
    /// <param name="place">Its height says from where to look.</param>
    public static float? GroundBelow(Vector3 place, int mask, float above = 15, float below = 15) =>
        Cast(new Ray(place + Vector3.UnitY * above, -Vector3.UnitY), out var hit, mask, above + below) ? hit.Point.Y : null;
}
