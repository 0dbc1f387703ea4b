using System.Numerics;

namespace Client.Devtools;

/// <summary>
/// Shows what windows make of a scene: V makes the picture soft, as behind a window; C shows the scene as it is seen now in
/// a window, as showcases are.
/// </summary>
public sealed class ScenePictures : Behaviour, IUpdate
{
    static readonly RenderTextureDescriptor s_size = new(480, 640);

    RTCameraController? _camera;
    SceneObject? _window;
    bool _isSoft;

    static PTBCameraController Main => PTBCameraController.instance;

    public void Update()
    {
        var input = World.Current.Input;
        if (input.WentDown(Key.V))
            SwitchBlur();
        if (input.WentDown(Key.C))
            SwitchWindow();
        RTCameraController.frameCheckAvailableCamera();
    }

    void SwitchBlur()
    {
        _isSoft = !_isSoft;
        if (_isSoft)
            Main.enableBlur(2, 2, 2);
        else
            Main.disableBlur();
    }

    void SwitchWindow()
    {
        if (_camera != null)
        {
            _camera.hideCamera();
            _window?.Destroy();
            _camera = null;
            return;
        }
        var data = new CameraData();
        data.setDataFrom(Main.controlCamera!);
        _camera = RTCameraController.getAvailableInstance();
        _camera.init(s_size);
        _camera.setDataTo(Transform, data);
        _camera.showCamera();
        _window = new SceneObject("window", UIRoot.Current.Object);
        _window.Rect.Anchor(Vector2.Zero, Vector2.Zero, new Vector2(40), new Vector2(s_size.width, s_size.height));
        _window.Add<RawImage>().Texture = _camera.renderTexture;
    }
}
