namespace Client.Scenes;

/// <summary>
/// A camera that draws into a texture, which a window shows. There is a pool of them: whoever takes one has it until
/// <see cref="hideCamera"/> gives it back.
/// </summary>
public sealed class RTCameraController : PTBCameraController
{
    const int UsualCount = 4, MostHalvings = 6;

    static readonly Static<List<RTCameraController>> s_pool = new(static () => []);

    readonly Camera _camera;
    RenderTextureDescriptor _descriptor;
    RawImage? _frame;
    int _halvings;
    bool _isLent;

    RTCameraController(string name)
    {
        _camera = new SceneObject(name).Add<Camera>();
        _camera.Enabled = false;
        _camera.Near = 1;
        _camera.Far = 100;
        _camera.Object.Add<Fitter>().Owner = this;
        setControlCamera(_camera);
    }

    /// <summary>What the camera draws into. Blur and a new preparation replace it.</summary>
    public Texture? renderTexture { get; private set; }

    public static RTCameraController getAvailableInstance()
    {
        var pool = s_pool.Value;
        if (pool.Count >= UsualCount)
            Log.Error($"RTCameraController数量大于等于4，请检查！ {pool.Count}");
        var free = pool.Find(static one => !one._isLent);
        if (free == null)
        {
            free = new RTCameraController($"__RTCamera{pool.Count}");
            pool.Add(free);
        }
        free._isLent = true;
        return free;
    }

    /// <summary>To be called once a frame, after the main camera.</summary>
    public static void frameCheckAvailableCamera()
    {
        foreach (var one in s_pool.Value)
            if (one._camera.IsRunning)
                one.frameCheck();
    }

    /// <summary>Prepares a texture as large as the quality of the picture asks for.</summary>
    public void init() => init(QualityMgr.instance.getRTDescriptor());

    public void init(RenderTextureDescriptor descriptor)
    {
        _descriptor = descriptor;
        MakeTexture(halvings: 0);
    }

    /// <summary>From now on the picture is on the image, has its shape and is fine enough for smooth edges.</summary>
    public void FitTo(RawImage frame)
    {
        _frame = frame;
        frame.Texture = renderTexture;
        Fit();
    }

    public Texture? getRenderTexture() => renderTexture;

    /// <summary>The same with a soft picture.</summary>
    public void init(RenderTextureDescriptor descriptor, float blurSpreadSize, int blurInterations, int downSampleNum)
    {
        _descriptor = descriptor;
        enableBlur(blurSpreadSize, blurInterations, downSampleNum);
    }

    public void showCamera()
    {
        // Without a texture it would draw over the game.
        if (checkIsInit())
            _camera.Enabled = true;
    }

    public override void enableShowcaseCamera() => showCamera();

    /// <summary>Ends the picture and gives the camera back.</summary>
    public void hideCamera()
    {
        _camera.Enabled = false;
        base.disableBlur();
        releaseRenderTexture();
        _frame = null;
        _isLent = false;
    }

    public void releaseRenderTexture()
    {
        renderTexture?.Release();
        renderTexture = _camera.Target = null;
    }

    public override void disableShowcaseCamera() => _camera.Enabled = false;

    public override void enableBlur(float blurSpreadSize, int blurInterations, int downSampleNum)
    {
        MakeTexture(Math.Clamp(downSampleNum, 0, MostHalvings));
        Blur(blurSpreadSize, blurInterations, halvings: 0);
    }

    /// <summary>Keeps one soft picture and draws no more.</summary>
    public void pauseBlur()
    {
        Fit();
        frameCheck();
        _camera.Render();
        base.disableBlur();
        _camera.Enabled = false;
    }

    public override void disableBlur()
    {
        base.disableBlur();
        // As large as it was asked for: a picture of another shape would be stretched in its window.
        init(_descriptor);
    }

    public override void setDataTo(Transform parent, CameraData? cameraData)
    {
        if (cameraData == null)
            return;
        TakeData(parent, cameraData);
        _camera.Clear = cameraData.clearFlags;
        _camera.Background = cameraData.backgroundColor;
        _camera.Mask = cameraData.cullingMask;
        if (cameraData.look is { } look)
            (_camera.HasHaze, _camera.ShadowDistance) = look;
    }

    bool checkIsInit()
    {
        if (renderTexture == null)
            Log.Error($"RTCamara：{_camera.Object.Name}未初始化");
        return renderTexture != null;
    }

    void Fit()
    {
        if (!_frame.Exists())
            return;
        var (width, height) = StageView.PixelsOf(_frame.Rect);
        if (renderTexture != null && (width, height) == (_descriptor.width, _descriptor.height))
            return;
        _descriptor = new RenderTextureDescriptor(width, height);
        MakeTexture(_halvings);
    }

    void MakeTexture(int halvings)
    {
        releaseRenderTexture();
        _halvings = halvings;
        renderTexture = _camera.Target = Texture.MakeTarget(
            _camera.Object.Name, Math.Max(1, _descriptor.width >> halvings), Math.Max(1, _descriptor.height >> halvings));
        renderTexture.Retain();
        _frame?.Texture = renderTexture;
    }

    /// <summary>Only after the layout is the size of a frame known.</summary>
    sealed class Fitter : Behaviour, ILateUpdate
    {
        public RTCameraController? Owner { get; set; }

        public override int Order => FrameOrder.Layout + 1;

        public void LateUpdate()
        {
            if (Owner is { _camera.IsRunning: true })
                Owner.Fit();
        }
    }
}
