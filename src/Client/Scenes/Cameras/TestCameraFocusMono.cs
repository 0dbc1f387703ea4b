namespace Client.Scenes;

/// <summary>Switches the camera of a scene off that is being tried within the game, which brings its own.</summary>
[TemplateComponent]
public sealed class TestCameraFocusMono : Behaviour
{
    public SceneObject? cameraObj, focusGo;
    public bool updatePosition = true;

    protected override void OnCreate()
    {
        if (cameraObj.Exists())
            cameraObj.Active = false;
    }
}
