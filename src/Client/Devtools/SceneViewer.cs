using System.Numerics;

namespace Client.Devtools;

/// <summary>
/// Shows a scene by itself. Dragging turns the camera about what it looks at, the wheel brings it nearer. Scenes without a
/// camera are seen from above, as the town is in the game; there dragging moves the ground.
/// </summary>
public sealed class SceneViewer : Behaviour, IUpdate
{
    Camera _camera = null!;
    Vector3 _focus;
    Vector2? _held;
    float _distance;

    /// <param name="name">The scene's set and its own name, as in "sample/courtyard", or a place of the game, as in "city".</param>
    public static void Open(string name)
    {
        if (PlaceViewer.Open(name))
            return;
        TableLoader.instance.LoadNow(GRefdataCoreMgr.instance);
        if (name.Split('/') is not [var set, var scene] || SceneLoader.Load($"scenes/{set}.qpk", scene) == null)
            throw new ArgumentException($"there is no scene '{name}'");
        var viewer = new SceneObject("scene viewer").Add<SceneViewer>();
        PTBCameraController.instance.setControlCamera(viewer._camera);
        viewer.Object.Add<ScenePictures>();
        viewer.Object.Add<KVMonoTaskMono>();
    }

    public void Update()
    {
        var input = World.Current.Input;
        var pointer = input.Pointer;
        if (_camera.IsOrthographic)
        {
            Glide(pointer, input.Wheel);
            return;
        }
        if (pointer.IsDown && _held is { } before)
        {
            var turn = (pointer.Position - before) / World.Current.Device.ScreenSize * 180;
            var euler = _camera.Transform.LocalEuler;
            var pitch = euler.X > 180 ? euler.X - 360 : euler.X;
            _camera.Transform.LocalEuler = new Vector3(Math.Clamp(pitch - turn.Y, -10, 88), euler.Y + turn.X, 0);
        }
        _held = pointer.IsDown && !UIRoot.Current.Events.IsOverUI() ? pointer.Position : null;
        _distance = Math.Clamp(_distance * MathF.Pow(0.9f, input.Wheel), 1, 200);
        _camera.Transform.Position = _focus - _camera.Transform.Forward * _distance;
    }

    void Glide(PointerState pointer, float wheel)
    {
        if (pointer.IsDown && _held is { } before)
        {
            var moved = (pointer.Position - before) / World.Current.Device.ScreenSize.Y * _camera.OrthographicSize * 2;
            _camera.Transform.Position -= new Vector3(moved.X, 0, moved.Y / -_camera.Transform.Forward.Y);
        }
        _held = pointer.IsDown ? pointer.Position : null;
        _camera.OrthographicSize = Math.Clamp(_camera.OrthographicSize * MathF.Pow(0.9f, wheel), 2, 40);
    }

    protected override void OnEnable()
    {
        _camera = Camera.Main ?? MakeCamera();
        var ray = new Ray(_camera.Transform.Position, _camera.Transform.Forward);
        _focus = ray.AtHeight(1) ?? ray.At(10);
        _distance = Vector3.Distance(ray.Origin, _focus);
    }

    static Camera MakeCamera()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.IsOrthographic = true;
        camera.Transform.Position = new Vector3(0, 20, -20);
        camera.Transform.LookAt(Vector3.Zero);
        return camera;
    }
}
