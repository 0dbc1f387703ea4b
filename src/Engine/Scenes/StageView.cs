using System.Numerics;

namespace Engine;

/// <summary>
/// A window into a small stage: a tree of objects with its own light and camera, made for this view alone. Where edges
/// are to be smooth (<see cref="Camera.IsSmooth"/>), the camera draws twice as fine as the screen.
/// </summary>
public sealed class StageView : Graphic, ILateUpdate
{
    const float MostPixels = 2048, Spacing = 500;

    static readonly Static<List<StageView?>> s_views = new(() => []);

    SceneObject? _stage;
    Camera? _camera;
    Texture? _picture;

    /// <summary>Must hold a camera.</summary>
    [Field] public ObjectTemplate? Stage { get; set; }

    /// <summary>What was made of the stage; null while the view isn't shown.</summary>
    public SceneObject? Root => _stage;

    internal override Texture? Picture => _picture;

    public override int Order => FrameOrder.RenderCameras;

    /// <summary>The size of a picture that fills the frame. A window that swells as it opens needs no new one for each size.</summary>
    public static (int Width, int Height) PixelsOf(UIRect frame)
    {
        var size = Vector2.Max(Vector2.One, frame.Size * UIRoot.Current.Scale * (Camera.IsSmooth ? 2 : 1));
        size *= MathF.Min(1, MostPixels / MathF.Max(size.X, size.Y));
        return (Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y));
    }

    /// <summary>Changes the stage while the view is seen.</summary>
    public void Show(ObjectTemplate? stage)
    {
        Enabled = false;
        Stage = stage;
        Enabled = true;
    }

    public void LateUpdate()
    {
        if (!_camera.Exists())
            return;
        var (width, height) = PixelsOf(Rect);
        if (_picture?.Width == width && _picture.Height == height)
            return;
        _picture?.Release();
        _picture = Texture.MakeTarget("stage", width, height);
        _picture.Retain();
        _camera.Target = _picture;
        _camera.Enabled = true;
    }

    public override void Draw(UIPainter painter)
    {
        if (_picture != null)
            painter.Quad(Rect.LocalRect, _picture, new Vector4(0, 0, 1, 1), Color);
    }

    protected override void OnEnable()
    {
        if (Stage == null)
            return;
        // Far from the world and from each other.
        var views = s_views.Value;
        if (!views.Contains(null))
            views.Add(null);
        var place = views.IndexOf(null);
        views[place] = this;
        _stage = Stage.Make(null);
        _stage.Transform.Position = new Vector3(Spacing * place, -5000, 0);
        _stage.Active = true;
        _camera = _stage.GetInChildren<Camera>().FirstOrDefault();
        if (_camera == null)
            Log.Warning($"{Object.Path}: the stage {Stage.Name} has no camera");
        // Without its picture it would draw onto the screen.
        _camera?.Enabled = false;
    }

    protected override void OnDisable()
    {
        var place = s_views.Value.IndexOf(this);
        if (place >= 0)
            s_views.Value[place] = null;
        _stage?.Destroy();
        _picture?.Release();
        _stage = null;
        _camera = null;
        _picture = null;
    }
}
