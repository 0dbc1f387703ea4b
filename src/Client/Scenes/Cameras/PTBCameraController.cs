using System.Numerics;

namespace Client.Scenes;

/// <summary>The main camera, and the base of those that draw into textures.</summary>
public class PTBCameraController() : KVCameraController(DefOrthographicSize), _IShowcaseCameraController
{
    public const float DefOrthographicSize = 6;

    const float MostSpread = 20;
    const int MostRounds = 4, MostHalvings = 6;

    static readonly Static<PTBCameraController> s_instance = new(static () => new PTBCameraController());

    public static PTBCameraController instance => s_instance.Value;

    /// <summary>These three need a camera.</summary>
    public Vector3 cameraPostion => controlCamera!.Transform.Position;
    public Vector3 cameraLookAt => controlCamera!.Transform.Forward;
    public Quaternion cameraRotation => controlCamera!.Transform.Rotation;

    float Size => OrthogrphicSizeController?.value ?? DefOrthographicSize;

    /// <summary>Another place is seen from now on: it has the camera to itself, and nothing that the last one did to it stays.</summary>
    public void TakeOver(PTBCameraSettingInfo? settingInfo)
    {
        resetStaticExtraController();
        disableBlur();
        setCamera(settingInfo);
        frameCheck();
        controlCamera?.Enabled = true;
        Surroundings.Renew();
    }

    public void setCamera(PTBCameraSettingInfo? settingInfo)
    {
        if (settingInfo == null)
            return;
        foreach (var camera in Cameras)
        {
            camera.IsOrthographic = settingInfo.isOrthographic;
            camera.Near = settingInfo.clippingNear != 0 ? settingInfo.clippingNear : camera.Near;
            camera.Far = settingInfo.clippingFar != 0 ? settingInfo.clippingFar : camera.Far;
        }
        Place(settingInfo.cameraPosition, settingInfo.cameraFocusPosition, settingInfo.cameraFieldOfView, settingInfo.orthographicSize);
    }

    public void chgOrthographicSize(float deltaSize) => SetSize(Size + deltaSize);
    public void setOrthographicSize(float size, float minSize, float maxSize) => SetSize(MathF.Max(minSize, MathF.Min(maxSize, size)));

    /// <param name="scale">0.1 shows a tenth more.</param>
    public void chgOrthographicSizeScale(float scale, float minSize, float maxSize) =>
        setOrthographicSize((scale + 1) * Size, minSize, maxSize);

    /// <summary>The ground at a place of the screen, in pixels; far off where the view is above the horizon.</summary>
    public Vector3 getGroundPos(Vector2 screenPos, float groundY)
    {
        if (controlCamera is not { } camera)
            return Vector3.Zero;
        var ray = camera.ScreenRay(screenPos);
        var distance = ray.Direction.Y < 0 ? (groundY - ray.Origin.Y) / ray.Direction.Y : camera.Far;
        return ray.At(distance) with { Y = groundY };
    }

    /// <summary>Makes the picture soft. Each value is cut to what is sensible.</summary>
    /// <param name="blurInterations">How often it is softened.</param>
    /// <param name="downSampleNum">How often its sides are halved before.</param>
    public virtual void enableBlur(float blurSpreadSize, int blurInterations, int downSampleNum) =>
        Blur(blurSpreadSize, blurInterations, Math.Clamp(downSampleNum, 0, MostHalvings));

    public virtual void disableBlur()
    {
        if (controlCamera?.Object.Get<BlurEffect>() is { } blur)
            blur.Enabled = false;
    }

    public virtual void enableShowcaseCamera()
    {
        if (controlCamera is { } camera)
        {
            camera.Object.Active = true;
            camera.Enabled = true;
        }
    }

    public virtual void disableShowcaseCamera() { }

    /// <summary>Places the camera as a showcase has it.</summary>
    public virtual void setDataTo(Transform parent, CameraData? cameraData)
    {
        if (cameraData == null || controlCamera == null)
            return;
        resetStaticExtraController();
        TakeData(parent, cameraData);
        disableBlur();
        frameCheck();
    }

    protected void TakeData(Transform parent, CameraData data)
    {
        var camera = controlCamera!;
        var transform = camera.Transform;
        transform.Position = parent.TransformPoint(data.localPosition);
        transform.Rotation = Angles.FromEuler(data.euler);
        transform.LocalScale = data.localScale;
        camera.IsOrthographic = data.orthographic;
        camera.Near = data.nearClipPlane;
        camera.Far = data.farClipPlane;
        Place(transform.Position, transform.Position + transform.Forward, data.fieldOfView, data.orthographicSize);
    }

    protected void Blur(float spread, int rounds, int halvings)
    {
        if (controlCamera is not { } camera)
            return;
        var blur = camera.Object.AddMissingComponent<BlurEffect>();
        blur.Spread = Math.Clamp(spread, 0, MostSpread);
        blur.Rounds = Math.Clamp(rounds, 1, MostRounds);
        blur.Halvings = halvings;
        blur.Enabled = true;
        camera.Enabled = true;
    }

    void Place(Vector3 position, Vector3 focus, float fieldOfView, float size)
    {
        setCameraPosController(new CameraValue<Vector3>(position));
        setCameraFocusController(new CameraValue<Vector3>(focus));
        setCameraFieldOfViewController(new CameraValue<float>(fieldOfView));
        SetSize(size);
    }

    void SetSize(float size) => setCameraOrthogrphicSizeController(new CameraValue<float>(size));
}
