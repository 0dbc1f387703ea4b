namespace Client.Scenes;

/// <summary>Marks where the camera of a showcase is to stand, as the camera beside it has it, which never draws itself.</summary>
[TemplateComponent]
public sealed class CameraPlaceholder : Behaviour
{
    public CameraData cameraData { get; } = new();

    protected override void OnCreate()
    {
        if (Object.Get<Camera>() is not { } camera)
            return;
        cameraData.setDataFrom(camera);
        if (!camera.Enabled)
            return;
        Log.Error($"Showcase模板上的摄像机没有关闭！请检查：{Object.Parent?.Name}");
        camera.Enabled = false;
    }
}

/// <summary>Helps whoever builds a scene to see what the camera will show; not there in the game.</summary>
[TemplateComponent]
public sealed class CameraGroundRectViewer : Behaviour
{
    protected override void OnCreate() => Object.Active = false;
}

/// <summary>One strength of a shake.</summary>
public sealed class ShakeData
{
    public float fShakeIntensity;

    /// <summary>In seconds.</summary>
    public float fShakeDuration;
}
