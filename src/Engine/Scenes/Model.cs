using System.Numerics;

namespace Engine;

/// <summary>Shows a mesh.</summary>
public sealed class Model : Renderer
{
    /// <summary>Pixels in height below which the simpler mesh does.</summary>
    const float FarHeight = 150;

    Mesh? _mesh, _farMesh;

    [Field] public Mesh? Mesh { get => _mesh; set => Swap(ref _mesh, value); }

    /// <summary>A simpler one for afar, and for shadows; null for none.</summary>
    [Field] public Mesh? FarMesh { get => _farMesh; set => Swap(ref _farMesh, value); }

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
        list.Add(_farMesh != null && IsFar(list.View) ? _farMesh : _mesh, instance, 0, Texture?.Handle ?? 0);
    }

    protected override void OnEnable()
    {
        _mesh?.Retain();
        _farMesh?.Retain();
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _mesh?.Release();
        _farMesh?.Release();
    }

    bool IsFar(in CameraView view)
    {
        var place = Transform.LocalToWorld;
        return view.IsShadow
            || view.DepthOf(place.Translation) > 0 && view.PixelsOf(_mesh!.Bounds.Size.Y * place.M22, place.Translation) < FarHeight;
    }

    void Swap(ref Mesh? mesh, Mesh? value)
    {
        if (IsRunning)
        {
            value?.Retain();
            mesh?.Release();
        }
        mesh = value;
    }
}
