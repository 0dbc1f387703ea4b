using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the world as seen along its object's forward axis, onto the screen or into a texture. Switched off it draws
/// only when told to.
/// </summary>
public sealed class Camera : Behaviour
{
    /// <summary>Unless told otherwise, no camera sees these two: what is hidden for a while, and what waits in a pool.</summary>
    public const int HiddenLayer = 20, ParkedLayer = 22;

    public const int UsualMask = ~(1 << HiddenLayer | 1 << ParkedLayer);

    static readonly Static<Smoothness> s_smoothness = new(() => new Smoothness());

    readonly CameraPicture _picture = new();

    /// <summary>Smooths edges on the screen by drawing with twice as many pixels each way. On wherever that is cheap.</summary>
    public static bool IsSmooth { get => s_smoothness.Value.IsOn; set => s_smoothness.Value.IsOn = value; }

    [Field] public bool IsOrthographic { get; set; }

    /// <summary>From the lower to the upper edge, in degrees.</summary>
    [Field] public float FieldOfView { get; set => field = Math.Clamp(value, 1, 170); } = 40;

    /// <summary>Half the height that is seen.</summary>
    [Field] public float OrthographicSize { get; set => field = MathF.Max(value, 0.001f); } = 6;

    [Field] public float Near { get; set; } = 0.3f;
    [Field] public float Far { get; set; } = 300;
    [Field] public ClearMode Clear { get; set; }
    [Field] public Color Background { get; set; } = Color.Clear;

    /// <summary>The layers that are seen, a bit each.</summary>
    [Field] public int Mask { get; set; } = UsualMask;

    /// <summary>The part of the target, in fractions of it.</summary>
    [Field] public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Higher ones draw over lower ones.</summary>
    [Field] public int Depth { get; set; }

    /// <summary>A texture that can be drawn into; null for the screen.</summary>
    [Field] public Texture? Target { get; set; }

    [Field] public bool HasHaze { get; set; } = true;

    /// <summary>The width of outlines, in thousandths of the picture's height; 0 for none.</summary>
    [Field] public float Outline { get; set; } = 1.3f;

    /// <summary>How far shadows are seen.</summary>
    [Field] public float ShadowDistance { get; set; } = 70;

    /// <summary>The first one that draws onto the screen.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? found = null;
            foreach (var camera in Space.Current.Cameras)
                if (camera.Target == null && (found == null || camera.Depth < found.Depth))
                    found = camera;
            return found;
        }
    }

    public Vector2 TargetSize => Target?.Size ?? World.Current.Device.ScreenSize;

    /// <summary>What it draws on, in pixels.</summary>
    public Rect PixelArea
    {
        get
        {
            var size = TargetSize;
            return new Rect(Viewport.X * size.X, Viewport.Y * size.Y, Viewport.Width * size.X, Viewport.Height * size.Y);
        }
    }

    public float Aspect => PixelArea is { IsEmpty: false } area ? area.Width / area.Height : 1;

    public Matrix4x4 WorldToCamera
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            Matrix4x4.Invert(place, out var inverse);
            return inverse;
        }
    }

    public Matrix4x4 Projection => IsOrthographic
        ? Projections.Orthographic(new Vector2(OrthographicSize * Aspect, OrthographicSize), Near, Far)
        : Projections.Perspective(FieldOfView, Aspect, Near, Far);

    /// <summary>Pixels from the lower left corner, and how far in front of the camera the point lies.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var place = WorldToViewport(world);
        var area = PixelArea;
        return new Vector3(area.X + place.X * area.Width, area.Y + place.Y * area.Height, place.Z);
    }

    /// <summary>Fractions of the picture, and how far in front of the camera the point lies.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world, WorldToCamera);
        var half = HalfSizeAt(seen.Z);
        return new Vector3(0.5f + seen.X / (2 * half.X), 0.5f + seen.Y / (2 * half.Y), seen.Z);
    }

    /// <param name="screen">Pixels, and how far in front of the camera.</param>
    public Vector3 ScreenToWorld(Vector3 screen)
    {
        var area = PixelArea;
        return ViewportToWorld(new Vector3((screen.X - area.X) / area.Width, (screen.Y - area.Y) / area.Height, screen.Z));
    }

    public Vector3 ViewportToWorld(Vector3 place)
    {
        var half = HalfSizeAt(place.Z);
        var seen = new Vector3((2 * place.X - 1) * half.X, (2 * place.Y - 1) * half.Y, place.Z);
        return Transform.Position + Vector3.Transform(seen, Transform.Rotation);
    }

    /// <summary>Through a pixel, from the near plane on.</summary>
    public Ray ScreenRay(Vector2 pixels)
    {
        var from = ScreenToWorld(new Vector3(pixels, Near));
        return new Ray(from, Vector3.Normalize(ScreenToWorld(new Vector3(pixels, Near + 1)) - from));
    }

    public Ray ViewportRay(Vector2 place)
    {
        var from = ViewportToWorld(new Vector3(place, Near));
        return new Ray(from, Vector3.Normalize(ViewportToWorld(new Vector3(place, Near + 1)) - from));
    }

    /// <summary>Draws now, also while switched off.</summary>
    public void Render() => Render(null);

    /// <param name="seen">The pixels of the target that anybody will see; null for all.</param>
    internal void Render(Rect? seen)
    {
        var area = PixelArea.Intersect(seen ?? PixelArea);
        if (!area.IsEmpty && Target is not { Handle: 0 })
            _picture.Draw(this, area);
    }

    protected override void OnEnable() => Space.Current.Cameras.Add(this);
    protected override void OnDisable() => Space.Current.Cameras.Remove(this);

    /// <summary>Half the width and height that are seen at a distance.</summary>
    Vector2 HalfSizeAt(float distance)
    {
        var height = IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360) * distance;
        return new Vector2(height * Aspect, height);
    }

    sealed class Smoothness
    {
        public bool IsOn = World.Current.Device.Graphics3D.IsFast;
    }
}
