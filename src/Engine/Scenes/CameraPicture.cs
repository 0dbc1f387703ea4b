/*
 * Renders what one camera sees into its target, either directly or by way of borrowed textures
 * when edges are smoothed or image effects run. The outer Draw chooses the way, and the inner one
 * renders the scene: it picks a light and a scene, fills a view, collects the renderers seen and
 * those that cast shadows, and draws the backdrop before the things. The effects then pass the
 * picture from texture to texture until the last one writes to the target. Lists and the lamp
 * array are reused, so their content holds for one picture only.
 */
using System.Numerics;

namespace Engine;

/// <summary>Makes one picture of a camera: backdrop, shadows, things, image effects.</summary>
sealed class CameraPicture
{
    readonly SpaceList _seen = new(), _casters = new();
    readonly DrawList _backdrop = new();
    readonly List<IImageEffect> _effects = [];
    /// <summary>
    /// The view refers to this array without copying it, so it must stay unchanged until the view
    /// has been drawn.
    /// </summary>
    readonly Vector4[] _lamps = new Vector4[2 * Lamp.Most];

    static IGraphics Graphics => World.Current.Device.Graphics;

    /// <param name="seen">The pixels of its area that matter.</param>
    public void Draw(Camera camera, Rect seen)
    {
        _effects.Clear();
        // Effects apply in the order in which their behaviours sit on the camera's object; those
        // not running are left out.
        foreach (var behaviour in camera.Object.BehaviourSpan)
            if (behaviour is IImageEffect effect && behaviour.IsRunning)
                _effects.Add(effect);
        var area = camera.PixelArea;
        // Holds only if each pixel of the target gets covered: a clearing mode, a background
        // without transparency, and an area as large as the target. A camera for half the width
        // doesn't qualify.
        var isOpaque = camera is { Clear: ClearMode.Sky or ClearMode.Color, Background.A: >= 1 } && area.Size == camera.TargetSize;
        camera.Target?.IsOpaque = isOpaque;
        // What is drawn over other pictures has to be drawn into them.
        var fineness = Camera.IsSmooth && camera.Target == null && camera.Clear is (ClearMode.Sky or ClearMode.Color) ? 2 : 1;
        // Nothing needs a texture in between, so the detour and its copy are spared.
        if (_effects.Count == 0 && fineness == 1)
        {
            Draw(camera, camera.Target, area, seen);
            return;
        }
        // At least one pixel each way, as a narrow viewport may round down to 0. With fineness 2,
        // an area of 800 by 600 takes a texture of 1600 by 1200.
        var (width, height) = (Math.Max(1, (int)area.Width) * fineness, Math.Max(1, (int)area.Height) * fineness);
        // The texture begins at the area's corner, so the seen part is shifted and scaled: with
        // the area at x 100 and the seen part at 150, it begins at 100 in a texture of double
        // fineness.
        var picture = TextureLoan.Take(width, height);
        var whole = new Rect(0, 0, width, height);
        // Effects may look beyond what is seen.
        Draw(camera, picture, whole, _effects.Count > 0 ? whole : new Rect(
            (seen.X - area.X) * fineness, (seen.Y - area.Y) * fineness, seen.Width * fineness, seen.Height * fineness));
        if (_effects.Count == 0)
            PictureCopy.Draw(picture, camera.Target, area, Color.White);
        // Each effect reads one texture and writes another. A texture goes back once it has been
        // read; the last effect writes to the target, and its source is returned after the loop.
        for (var i = 0; i < _effects.Count; i++)
        {
            var isLast = i == _effects.Count - 1;
            var next = isLast ? camera.Target : TextureLoan.Take(width, height);
            Apply(_effects[i], picture, next, isLast ? area : whole);
            if (isLast)
                break;
            TextureLoan.Return(picture);
            picture = next!;
        }
        TextureLoan.Return(picture);
    }

    /// <summary>An effect that fails leaves the picture as it was.</summary>
    static void Apply(IImageEffect effect, Texture picture, Texture? to, Rect area)
    {
        try
        {
            effect.Apply(picture, to, area);
        }
        catch (Exception fault)
        {
            Log.Error($"image effect {effect.GetType().Name}", fault);
            // The copy also fills the texture that the next effect reads, or the target itself, so
            // one failure doesn't break the chain.
            PictureCopy.Draw(picture, to, area, Color.White);
        }
    }

    void Draw(Camera camera, Texture? target, Rect area, Rect seen)
    {
        var transform = camera.Transform;
        // Measured from the near plane's middle rather than the eye, so the light is chosen by
        // where the picture begins.
        var light = FindLight(transform.Position + transform.Forward * camera.Near);
        // A light inside a scene that is set apart brings that scene's sky and haze with it;
        // otherwise the active scene supplies them.
        var scene = light?.Object.GetInParents<Scene>() is { IsApart: true } own ? own : Scene.Active;
        var view = new CameraView
        {
            Target = target?.Handle ?? 0, TargetHeight = target?.Height ?? 0, Area = area, Seen = seen, Mask = camera.Mask,
            Eye = transform.Position, Forward = transform.Forward, Right = transform.Right, Up = transform.Up,
            ToClip = camera.WorldToCamera * camera.Projection,
            Outline = camera.Outline * area.Height / 1000,
        };
        if (scene is { HasHaze: true } && camera.HasHaze)
        {
            view.Haze = Rgb(scene.Haze);
            view.HazeStart = scene.HazeStart;
            view.HazeEnd = scene.HazeEnd;
        }
        Shine(ref view, light);
        view.Lamps = _lamps.AsMemory(0, Lamp.Gather(light, _lamps));
        var renderers = Space.Current.RendererSpan;
        _seen.Fill(view, renderers);
        // Casters are collected only with a light that has shadows and a shadow view that could be
        // made. Their list and matrix have to be in the view before Graphics3D draws it.
        if (light is { HasShadows: true } && ShadowView.Make(camera, view, renderers) is { } shadow)
        {
            _casters.Fill(shadow, renderers);
            view.Casters = _casters;
            view.ToShadow = shadow.ToClip;
        }
        // Comes before the things, which would otherwise be painted over.
        DrawBackdrop(camera, view, scene);
        World.Current.Device.Graphics3D.Draw(view, _seen);
    }

    /// <summary>
    /// The nearest light among those shown, or null if there is none. Squared distances give the
    /// same order without a root; of two equally near, the first stays.
    /// </summary>
    static Light? FindLight(Vector3 near)
    {
        Light? found = null;
        foreach (var light in Space.Current.Lights)
            if (Scene.IsShownAt(light.Transform) && (found == null
                || Vector3.DistanceSquared(light.Transform.Position, near) < Vector3.DistanceSquared(found.Transform.Position, near)))
                found = light;
        return found;
    }

    static void Shine(ref CameraView view, Light? light)
    {
        // Without a light the surroundings still shine, slightly brighter from above than from
        // below, and the sun's colour is left unset.
        if (light == null)
        {
            view.SunDirection = -Vector3.UnitY;
            view.Sky = new Vector3(0.9f);
            view.Ground = new Vector3(0.7f);
            return;
        }
        view.SunDirection = light.Transform.Forward;
        // Intensity scales the sun alone, not the light from sky and ground.
        view.Sun = Rgb(light.Color) * light.Intensity;
        view.Sky = Rgb(light.Sky);
        view.Ground = Rgb(light.Ground);
    }

    void DrawBackdrop(Camera camera, in CameraView view, Scene? scene)
    {
        World.Current.Device.Graphics3D.Clear(
            view,
            camera.Clear is ClearMode.Sky or ClearMode.Color ? camera.Background : null,
            camera.Clear != ClearMode.Nothing);
        if (camera.Clear != ClearMode.Sky || scene == null)
            return;
        // In strips, as the colour of the sky changes with the height above the horizon.
        const int strips = 8;
        _backdrop.Clear();
        for (var i = 0; i < strips; i++)
        {
            // One strip's upper edge is the next one's lower edge, so the colours meet without a
            // step. In an area 800 high from 0, strip 2 reaches from 200 to 300.
            var (low, high) = (i / (float)strips, (i + 1) / (float)strips);
            var (from, to) = (SkyAt(camera, scene, low).Packed, SkyAt(camera, scene, high).Packed);
            var area = view.Area;
            var (bottom, top) = (area.Y + area.Height * low, area.Y + area.Height * high);
            var quad = _backdrop.AddQuad(0);
            quad[0] = new Vertex(new Vector2(area.X, bottom), default, from);
            quad[1] = new Vertex(new Vector2(area.Right, bottom), default, from);
            quad[2] = new Vertex(new Vector2(area.Right, top), default, to);
            quad[3] = new Vertex(new Vector2(area.X, top), default, to);
        }
        Graphics.Draw(_backdrop, view.Target);
    }

    static Color SkyAt(Camera camera, Scene scene, float height)
    {
        // The ray has length 1, so this is the sine of its angle above the horizon. It is taken at
        // the middle of the width; an orthographic camera has parallel rays and gets one colour
        // throughout.
        var rise = camera.ViewportRay(new Vector2(0.5f, height)).Direction.Y;
        // Level sight gives 0.3; pure haze lies below a rise of about -0.12, pure sky above about
        // 0.27. The white added below peaks at 0.35 halfway and vanishes at both ends.
        var part = Math.Clamp(rise * 2.6f + 0.3f, 0, 1);
        // Between two colours lies a grey; the sky is bright there.
        return Color.Lerp(Color.Lerp(scene.Haze, scene.Sky, part), Color.White, 1.4f * part * (1 - part));
    }

    static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
}
