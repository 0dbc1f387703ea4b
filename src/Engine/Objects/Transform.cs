using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Place, rotation and scale under a parent. The world is left-handed: x right, y up, z forward.</summary>
public class Transform : Component
{
    readonly List<Transform> _children = [];
    Vector3 _position;
    Quaternion _rotation = Quaternion.Identity;
    Vector3 _scale = Vector3.One;
    Matrix4x4 _world = Matrix4x4.Identity;
    bool _dirty = true;

    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => _children;

    /// <summary>For loops that must not allocate; changing the children ends it.</summary>
    public ReadOnlySpan<Transform> ChildSpan => CollectionsMarshal.AsSpan(_children);

    /// <summary>Place of the pivot in the parent's space.</summary>
    [Field]
    public virtual Vector3 LocalPosition
    {
        get => _position;
        set { _position = value; Invalidate(); }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set { _rotation = value; Invalidate(); }
    }

    [Field]
    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale == value)
                return;
            _scale = value;
            Invalidate();
        }
    }

    /// <summary>Degrees, turned about z, then x, then y.</summary>
    [Field]
    public Vector3 LocalEuler
    {
        get => Angles.ToEuler(_rotation);
        set => LocalRotation = Angles.FromEuler(value);
    }

    /// <summary>From this object's space into the world's; vectors are rows.</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (!_dirty)
                return _world;
            var local = Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation);
            local.Translation = LocalPosition;
            _world = Parent == null ? local : local * Parent.LocalToWorld;
            _dirty = false;
            return _world;
        }
    }

    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Vector3.Transform(value, Parent.WorldToLocal);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _rotation : Quaternion.Normalize(Parent.Rotation * _rotation);
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    /// <summary>The product of the scales up to the root; exact where nothing between is turned.</summary>
    public Vector3 WorldScale => Parent == null ? _scale : _scale * Parent.WorldScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);
    public Vector3 InverseTransformPoint(Vector3 world) => Vector3.Transform(world, WorldToLocal);

    public void LookAt(Vector3 target) => Rotation = Angles.Look(target - Position, Vector3.UnitY);

    /// <summary>The place among the parent's children: later ones are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null)
                return;
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.ChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == Parent)
            return;
        for (var at = parent; at != null; at = at.Parent)
            if (at == this)
                throw new InvalidOperationException($"{Object.Path} can't go below itself");
        var position = Position;
        var rotation = Rotation;
        var scale = WorldScale;
        if (Parent == null)
            World.Current.Roots.Remove(Object);
        Detach();
        Parent = parent;
        if (parent == null)
            World.Current.Roots.Add(Object);
        else
        {
            parent._children.Add(this);
            parent.ChildrenChanged();
        }
        ParentChanged();
        Invalidate();
        if (keepWorld)
        {
            Position = position;
            Rotation = rotation;
            var outer = parent?.WorldScale ?? Vector3.One;
            LocalScale = new(Ratio(scale.X, outer.X), Ratio(scale.Y, outer.Y), Ratio(scale.Z, outer.Z));
        }
        Object.RefreshActive();

        static float Ratio(float a, float b) => b == 0 ? a : a / b;
    }

    internal void Detach()
    {
        Parent?._children.Remove(this);
        Parent?.ChildrenChanged();
        Parent = null;
    }

    /// <summary>Children came, went, changed places or were switched on or off.</summary>
    protected internal virtual void ChildrenChanged() { }

    protected virtual void ParentChanged() { }

    // Everything below a dirty transform is dirty too, so the walk ends at the first dirty one.
    protected void Invalidate()
    {
        if (_dirty)
            return;
        _dirty = true;
        foreach (var child in _children)
            child.Invalidate();
    }
}
