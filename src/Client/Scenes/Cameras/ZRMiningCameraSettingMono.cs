/*
 * Copies the values of a scene's camera into cameraSettingInfo once, on creation, and switches
 * that camera off. Later changes to the camera aren't passed on, and without a camera the info
 * stays as it was constructed.
 */
namespace Client.Scenes;

/// <summary>Lets a scene say by a camera of its own how the main camera is to see it.</summary>
[TemplateComponent]
public sealed class ZRMiningCameraSettingMono : Behaviour
{
    [Field] public Camera? camera { get; set; }
    [Field] public Transform? focusPos { get; set; }

    public PTBCameraSettingInfo cameraSettingInfo { get; } = new();

    protected override void OnCreate()
    {
        camera ??= Object.Get<Camera>();
        if (!camera.Exists())
            return;
        camera.Enabled = false;
        // The place is that of this object, even if camera was given and sits elsewhere.
        cameraSettingInfo.cameraPosition = Transform.Position;
        cameraSettingInfo.cameraFocusPosition = focusPos?.Position ?? Transform.Position + Transform.Forward;
        cameraSettingInfo.isOrthographic = camera.IsOrthographic;
        cameraSettingInfo.orthographicSize = camera.OrthographicSize;
        cameraSettingInfo.cameraFieldOfView = camera.FieldOfView;
        (cameraSettingInfo.clippingNear, cameraSettingInfo.clippingFar) = (camera.Near, camera.Far);
    }
}
