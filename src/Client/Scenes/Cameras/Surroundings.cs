namespace Client.Scenes;

/// <summary>
/// In a wide window the place that is seen goes on beside the game. It is drawn there once, small and soft, when it comes into sight
/// or the window gets another size, so that no frame pays for it.
/// </summary>
sealed class Surroundings
{
    const int Height = 270;

    /// <summary>Seconds for which a place settles, or a window's edge that is dragged rests.</summary>
    const double Calm = 0.1;

    static readonly Static<Surroundings> s_instance = new(static () => new());

    Scope _wait = new();
    Texture? _picture;

    Surroundings() => UIRoot.Current.Resized += Renew;

    public static void Renew()
    {
        var one = s_instance.Value;
        one._wait.End();
        var wait = one._wait = new Scope();
        wait.Run(async () =>
        {
            await wait.Wait(Calm);
            one.Draw();
        });
    }

    void Draw()
    {
        var (screen, frame) = (World.Current.Device.ScreenSize, UIRoot.Current.Area);
        if (PTBCameraController.instance.controlCamera is not { } main || screen.X - frame.Width < 1 && screen.Y - frame.Height < 1)
            return;
        var old = _picture;
        _picture = Texture.MakeTarget("surroundings", (int)(Height * screen.X / screen.Y), Height);
        _picture.Retain();
        var camera = new SceneObject("surroundings").Add<Camera>();
        (camera.Enabled, camera.Target) = (false, _picture);
        (camera.Transform.Position, camera.Transform.Rotation) = (main.Transform.Position, main.Transform.Rotation);
        (camera.IsOrthographic, camera.OrthographicSize) = (main.IsOrthographic, main.OrthographicSize);
        (camera.FieldOfView, camera.Near, camera.Far) = (main.FieldOfView, main.Near, main.Far);
        (camera.Clear, camera.Background, camera.Mask) = (main.Clear, main.Background, main.Mask);
        (camera.HasHaze, camera.Outline) = (main.HasHaze, 0);
        var blur = camera.Object.Add<BlurEffect>();
        (blur.Rounds, blur.Halvings) = (3, 0);
        camera.Render();
        camera.Object.Destroy();
        Backdrop.Show(_picture);
        old?.Release();
    }
}
