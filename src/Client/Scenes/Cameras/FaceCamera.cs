using System.Numerics;

namespace Client.Scenes;

/// <summary>Something that turns to the camera.</summary>
public interface _IFaceCamera
{
    void setRotation(Quaternion rotation);
}

/// <summary>Turns all of them once the camera looks another way. Those that come later are turned when they do.</summary>
public sealed class FaceCameraMgr : PTBSingleton<FaceCameraMgr>
{
    readonly HashSet<_IFaceCamera> _faces = [];
    Quaternion _rotation = Quaternion.Identity;

    public void RegFactCameraObj(_IFaceCamera? face)
    {
        if (face != null && _faces.Add(face))
            face.setRotation(_rotation);
    }

    public void UnRegFactCameraObj(_IFaceCamera? face)
    {
        if (face != null)
            _faces.Remove(face);
    }

    public void refreshRotate(_IFaceCamera? face) => face?.setRotation(_rotation);

    /// <param name="rotation">The camera's.</param>
    public void setRotation(Quaternion rotation)
    {
        _rotation = rotation;
        foreach (var face in _faces)
            face.setRotation(rotation);
    }

    public void reset() => _faces.Clear();
}

/// <summary>Stands as it is, but turns about its height to the camera.</summary>
[TemplateComponent]
public sealed class FaceCamera : Behaviour, _IFaceCamera
{
    public void setRotation(Quaternion rotation)
    {
        var own = Angles.ToEuler(Transform.Rotation);
        Transform.Rotation = Angles.FromEuler(own with { Y = Angles.ToEuler(rotation).Y - 180 });
    }

    protected override void OnCreate() => FaceCameraMgr.instance.RegFactCameraObj(this);
    protected override void OnEnable() => FaceCameraMgr.instance.refreshRotate(this);
    protected override void OnDestroy() => FaceCameraMgr.instance.UnRegFactCameraObj(this);
}

/// <summary>Turns all of them as something else stands, to try them without the game's camera.</summary>
[TemplateComponent]
public sealed class PTBMonoTestFaceCamera : Behaviour
{
    public SceneObject? testC;

    protected override void OnStart()
    {
        if (testC.Exists())
            FaceCameraMgr.instance.setRotation(testC.Transform.Rotation);
    }
}
