using System.Numerics;

namespace Engine;

/// <summary>Shows a mesh.</summary>
public sealed class Model : Renderer
{
    Mesh? _mesh;

    [Field]
    public Mesh? Mesh
    {
        get => _mesh;
        set
        {
            if (IsRunning)
            {
                value?.Retain();
                _mesh?.Release();
            }
            _mesh = value;
        }
    }

    /// <summary>A picture on the mesh, for meshes that are made for one, such as "plain/picture" and "plain/decal".</summary>
    [Field] public Texture? Texture { get; set; }

    /// <summary>Whether the picture has clear parts.</summary>
    [Field] public bool IsSeeThrough { get; set; }

    public override bool IsClear => IsSeeThrough || base.IsClear;

    public override Bounds Area => _mesh?.Bounds.Transform(Transform.LocalToWorld) ?? default;

    public override void Draw(SpaceList list)
    {
        if (_mesh == null)
            return;
        var instance = Instance(Transform.LocalToWorld);
        // Neighbours don't sway as one.
        instance.Pose = new Vector4(TextureOffset, TextureRepeats - 1, (float)(Time.Now % 3600) + (instance.X.W + instance.Z.W) * 0.3f);
        list.Add(_mesh, instance, 0, Texture?.Handle ?? 0);
    }

    protected override void OnEnable()
    {
        _mesh?.Retain();
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _mesh?.Release();
    }
}
