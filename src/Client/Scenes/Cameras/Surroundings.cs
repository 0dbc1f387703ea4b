namespace Client.Scenes;

/// <summary>
/// In a wide window the place that is seen, built or painted, goes on beside the game. It is drawn there once, small and soft, when it
/// comes into sight or the window gets another size, so that no frame pays for it.
/// </summary>
sealed class Surroundings
{
    const int Height = 270;

    /// <summary>Seconds for which a place settles, or a window's edge that is dragged rests.</summary>
    const double Calm = 0.1;

    static readonly Static<Surroundings> s_instance = new(static () => new());

    readonly List<Vista> _vistas = [];
    Scope _wait = new();
    Texture? _picture;

    Surroundings() => UIRoot.Current.Resized += Renew;

    public static void Renew()
    {
        var one = s_instance.Value;
        one._wait.End();
        one._wait = new Scope();
        var wait = one._wait;
        wait.Run(async () =>
        {
            await wait.Wait(Calm);
            one.Draw();
        });
    }

    /// <summary>A page's own place lies over all others until it is left.</summary>
    internal static void Enter(Vista vista)
    {
        s_instance.Value._vistas.Add(vista);
        Renew();
    }

    internal static void Leave(Vista vista)
    {
        s_instance.Value._vistas.Remove(vista);
        Renew();
    }

    void Draw()
    {
        var screen = World.Current.Device.ScreenSize;
        var frame = UIRoot.Current.Area;
        var main = PTBCameraController.instance.controlCamera;
        if (main == null || screen.X - frame.Width < 1 && screen.Y - frame.Height < 1)
            return;
        var old = _picture;
        _picture = Texture.MakeTarget("surroundings", (int)(Height * screen.X / screen.Y), Height);
        _picture.Retain();
        var maker = new SceneObject("surroundings");
        var blur = maker.Add<BlurEffect>();
        blur.Rounds = 3;
        blur.Halvings = 0;
        if (_vistas.Select(static vista => vista.Picture).LastOrDefault(static picture => picture != null) is { } page)
            Soften(page, blur, _picture);
        else
            Photograph(main, maker.Add<Camera>(), _picture);
        maker.Destroy();
        Backdrop.Show(_picture);
        old?.Release();
    }

    static void Soften(Texture page, BlurEffect blur, Texture picture)
    {
        var area = new Rect(0, 0, picture.Width, picture.Height);
        var small = TextureLoan.Take(picture.Width, picture.Height);
        PictureCopy.Draw(page, small, area, Color.White);
        blur.Apply(small, picture, area);
        TextureLoan.Return(small);
    }

    static void Photograph(Camera main, Camera camera, Texture picture)
    {
        camera.Enabled = false;
        camera.Target = picture;
        camera.Transform.Position = main.Transform.Position;
        camera.Transform.Rotation = main.Transform.Rotation;
        camera.IsOrthographic = main.IsOrthographic;
        camera.OrthographicSize = main.OrthographicSize;
        camera.FieldOfView = main.FieldOfView;
        camera.Near = main.Near;
        camera.Far = main.Far;
        camera.Clear = main.Clear;
        camera.Background = main.Background;
        camera.Mask = main.Mask;
        camera.HasHaze = main.HasHaze;
        camera.Outline = 0;
        camera.Render();
    }
}
