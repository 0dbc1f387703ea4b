using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// Drives a camera and those below it. Where it stands, what it looks at and how much it sees come from four sources;
/// extra controllers add to the first two. All of it takes effect in <see cref="frameCheck"/>, once a frame.
/// </summary>
/// <param name="defaultSize">The orthographic size that the two proportions refer to.</param>
public partial class KVCameraController(float defaultSize)
{
    readonly List<_IKVCameraExtraController> _extras = [];
    _IKVCameraExtraController? _staticExtra;
    Camera? _camera;
    Camera[] _cameras = [];
    float? _designAspect;

    /// <summary>Null until there is one, and when it is gone.</summary>
    public virtual Camera? controlCamera => _camera.Exists() ? _camera : null;

    public CameraSource<Vector3>? posController { get; private set; }
    public CameraSource<Vector3>? focusCOntroller { get; private set; }
    public CameraSource<float>? fieldOfViewController { get; private set; }
    public CameraSource<float>? OrthogrphicSizeController { get; private set; }

    /// <summary>What the camera looks at, offsets included.</summary>
    public Vector3 curFocusPos { get; private set; }

    /// <summary>As the camera has it; half the height that is seen.</summary>
    public float OrthographicSize { get; private set; }

    public float defaultOrthographicSize { get; private set; } = defaultSize;

    /// <summary>The size in terms of the default one, and the other way round.</summary>
    public float Proportion { get; private set; } = 1;
    public float inverseProportion { get; private set; } = 1;

    public bool isCameraMoving => posController?.isMoving == true;
    public bool isFocusMoving => focusCOntroller?.isMoving == true;

    /// <summary>The camera and all below it.</summary>
    protected IReadOnlyList<Camera> Cameras => _cameras;

    /// <summary>Takes a camera over as it stands.</summary>
    public void setControlCamera(Camera? camera)
    {
        if (!camera.Exists())
            return;
        _camera = camera;
        _cameras = [.. camera.Object.GetInChildren<Camera>(includeInactive: true)];
        posController = new CameraValue<Vector3>(camera.Transform.Position);
        focusCOntroller = null;
        fieldOfViewController = new CameraValue<float>(camera.FieldOfView);
    }

    public void setDefaultOrthographicsSize(float size) => defaultOrthographicSize = size;

    /// <summary>Without a source the camera keeps its value.</summary>
    public void setCameraPosController(CameraSource<Vector3>? controller) => posController = controller;
    public void setCameraFocusController(CameraSource<Vector3>? controller) => focusCOntroller = controller;
    public void setCameraFieldOfViewController(CameraSource<float>? controller) => fieldOfViewController = controller;
    public void setCameraOrthogrphicSizeController(CameraSource<float>? controller) => OrthogrphicSizeController = controller;

    public void regExtraController(_IKVCameraExtraController? controller)
    {
        if (controller != null)
            _extras.Add(controller);
    }

    public void unregExtraController(_IKVCameraExtraController? controller)
    {
        if (controller != null)
            _extras.Remove(controller);
    }

    /// <summary>The one that belongs to the place that is shown; the next place brings its own.</summary>
    public void setStaticExtraController(_IKVCameraExtraController? controller) => _staticExtra = controller;
    public void resetStaticExtraController() => _staticExtra = null;

    /// <summary>Takes the controller away, if it is still this one.</summary>
    public void resetStaticExtraController(_IKVCameraExtraController checkController)
    {
        if (_staticExtra == checkController)
            _staticExtra = null;
    }

    /// <summary>Shows as much of the width as a picture of that shape would, whatever the shape of this one.</summary>
    /// <param name="normalRate">Width and height.</param>
    public void openNormalWidthRateForFieldOfView(Vector2 normalRate)
    {
        if (controlCamera is not { } camera)
            return;
        _designAspect = normalRate.X / normalRate.Y;
        OrthogrphicSizeController ??= new CameraValue<float>(camera.OrthographicSize);
        ApplySize(OrthogrphicSizeController.value);
    }

    public void closeNormalWidthRateForFieldOfView() => _designAspect = null;

    public void frameCheck()
    {
        if (controlCamera is not { } camera)
            return;
        var (position, focus) = SumExtras(camera.Transform.Rotation);
        posController = posController?.checkUpdate();
        if (posController is { } place)
            camera.Transform.Position = place.value + position;
        focusCOntroller = focusCOntroller?.checkUpdate();
        if (focusCOntroller is { } looked)
        {
            curFocusPos = looked.value + focus;
            camera.Transform.LookAt(curFocusPos);
        }
        fieldOfViewController = fieldOfViewController?.checkUpdate();
        if (fieldOfViewController is { } view)
            camera.FieldOfView = view.value;
        OrthogrphicSizeController = OrthogrphicSizeController?.checkUpdate();
        if (OrthogrphicSizeController is { } size)
            ApplySize(size.value);
    }

    void ApplySize(float size)
    {
        // From the source's own size each time, so that nothing adds up when the window changes its shape.
        OrthographicSize = _designAspect is { } aspect ? size * aspect / _camera!.Aspect : size;
        foreach (var camera in _cameras)
            if (camera.Exists())
                camera.OrthographicSize = OrthographicSize;
        if (OrthographicSize != 0)
            inverseProportion = defaultOrthographicSize / OrthographicSize;
        if (defaultOrthographicSize != 0)
            Proportion = OrthographicSize / defaultOrthographicSize;
    }

    (Vector3 Position, Vector3 Focus) SumExtras(Quaternion rotation)
    {
        var position = Vector3.Zero;
        var focus = Vector3.Zero;
        if (_staticExtra != null && !Add(_staticExtra))
            _staticExtra = null;
        for (var i = 0; i < _extras.Count;)
            if (Add(_extras[i]))
                i++;
            else
                _extras.RemoveAt(i);
        return (position, focus);

        bool Add(_IKVCameraExtraController extra)
        {
            if (!extra.enable)
                return false;
            position += Vector3.Transform(extra.getExtraPosition(), rotation) + extra.getExtraOriginPosition();
            focus += Vector3.Transform(extra.getExtraFocusPosition(), rotation) + extra.getExtraOriginFocusPosition();
            return true;
        }
    }
}
