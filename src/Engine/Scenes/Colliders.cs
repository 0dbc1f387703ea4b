/*
 * Finds where a ray in the object's own space meets a box or a mesh. The base Collider tests Area
 * first, calls Hit with the local ray, then checks the distance and normalizes the normal, so a
 * normal of any length will do here. BoxCollider computes its answer directly, while MeshCollider
 * keeps a MeshGrid for it.
 */
using System.Numerics;

namespace Engine;

/// <summary>A box around its object's pivot, or beside it.</summary>
public sealed class BoxCollider : Collider
{
    [Field] public Vector3 Center { get; set; }
    [Field] public Vector3 Size { get; set; } = Vector3.One;

    Bounds Box => new(Center - Size / 2, Center + Size / 2);

    public override Bounds Area => Box.Transform(Transform.LocalToWorld);

    protected override bool Hit(in Ray ray, out float distance, out Vector3 normal)
    {
        normal = Vector3.UnitY;
        if (!Box.Hit(ray, out distance))
            return false;
        // Scaled by the size, the face that was hit has the largest part: in a box of size (4, 1,
        // 1), a hit at (2, 0.3, 0) from the center gives (0.5, 0.3, 0), so the normal is +X. The
        // minimum avoids dividing by zero in a flat box.
        var place = (ray.At(distance) - Center) / Vector3.Max(Size, new Vector3(1e-6f));
        var reach = Vector3.Abs(place);
        if (reach.X >= reach.Y && reach.X >= reach.Z)
            normal = new Vector3(MathF.Sign(place.X), 0, 0);
        else if (reach.Y >= reach.Z)
            normal = new Vector3(0, MathF.Sign(place.Y), 0);
        else
            normal = new Vector3(0, 0, MathF.Sign(place.Z));
        return true;
    }
}

/// <summary>The surface of a mesh, as for ground that isn't level.</summary>
public sealed class MeshCollider : Collider
{
    MeshGrid? _grid;

    /// <summary>Unless set, that of the <see cref="Model"/> beside it.</summary>
    [Field] public Mesh? Mesh { get; set
    {
        field = value;
        _grid = null;
    } }

    Mesh? Shape => Mesh ?? Object.Get<Model>()?.Mesh;

    public override Bounds Area => Shape?.Bounds.Transform(Transform.LocalToWorld) ?? default;

    protected override bool Hit(in Ray ray, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = Vector3.UnitY;
        if (Shape is not { } shape)
            return false;
        // Built at the first ray, and again when the Model beside it shows another mesh, which the
        // setter of Mesh can't notice.
        if (_grid?.Mesh != shape)
            _grid = new MeshGrid(shape);
        return _grid.Hit(ray, out distance, out normal);
    }
}
