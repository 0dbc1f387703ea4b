using System.Numerics;

namespace Engine;

/// <summary>A shape that rays meet; it may differ from what is seen.</summary>
public abstract class Collider : Behaviour
{
    /// <summary>Where the ray enters, in the collider's own space.</summary>
    /// <param name="ray">Its direction needn't have length 1; distances are counted in it.</param>
    protected abstract bool Hit(in Ray ray, out float distance, out Vector3 normal);

    /// <summary>What it covers of the world.</summary>
    public abstract Bounds Area { get; }

    internal bool Hit(in Ray ray, float limit, out RayHit hit)
    {
        hit = default;
        if (!Area.Hit(ray, out var near) || near > limit)
            return false;
        var toLocal = Transform.WorldToLocal;
        var local = new Ray(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal));
        if (!Hit(local, out var distance, out var normal) || distance < 0 || distance > limit)
            return false;
        // Normals turn with the transposed inverse.
        var outward = Vector3.TransformNormal(normal, Matrix4x4.Transpose(toLocal));
        hit = new RayHit(this, ray.At(distance), Vector3.Normalize(outward), distance);
        return true;
    }

    protected override void OnEnable() => Space.Current.Colliders.Add(this);
    protected override void OnDisable() => Space.Current.Colliders.Remove(this);
}

/// <summary>Where a ray met something.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Object;
}
