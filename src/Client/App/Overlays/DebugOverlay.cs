namespace Client.App;

/// <summary>Base of what developers see over the game while it is switched on.</summary>
public abstract class DebugOverlay : Behaviour
{
    protected abstract void Draw(DebugGui gui);

    protected override void OnEnable()
    {
        DebugGui.Current.CatchesMouse = true;
        DebugGui.Current.Drawing += Draw;
    }

    protected override void OnDisable() => DebugGui.Current.Drawing -= Draw;
}

/// <summary>Marks a build that isn't for players.</summary>
public sealed class PTBShowDebugTipMono : DebugOverlay
{
    protected override void Draw(DebugGui gui)
    {
        var screen = World.Current.Device.ScreenSize;
        gui.Label(new Rect(screen.X - 120, screen.Y - 60, 240, 60), "Debug", new Color(1, 0, 0), 40);
    }
}

/// <summary>The versions, where the window that tells them isn't seen.</summary>
public sealed class PTBShowVersionInfo : DebugOverlay
{
    protected override void Draw(DebugGui gui)
    {
        var client = ClientVersionSetting.instance.ClientVersionInfo?.clientShowId;
        Line(300, $"{QXGame.instance.mainCamera?.curPlatName} V{client}");
        Line(350, $"Res V{GameResCore.instance.remoteVersionNum}");
        Line(400, $"Ser V{GameResCore.instance.serverResVersion}");

        void Line(float y, string text) => gui.Label(new Rect(0, y, 100, 50), text, Color.White, 24);
    }
}
