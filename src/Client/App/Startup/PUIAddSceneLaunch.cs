namespace Client.App;

[Binding("gui/plat_gui.qpk", "win_launch")]
public sealed class PGUIMonoLaunch : _A_GGUI_BasicUIWndMono;

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class PGUIWndLaunch : _A_ZR_PGUI_Wnd<PGUIMonoLaunch>
{
    /// <summary>Until it can be seen, the first picture stands behind it.</summary>
    protected override void _onShowDone() => QXGame.instance.mainCamera?.initShowGo?.Destroy();
}

/// <summary>The palace in the evening, which the player sees while the game starts.</summary>
public sealed class PUIAddSceneLaunch : CoverScene
{
    public const string PictureBundle = "landscapes/palace.qpk";

    public static PUIAddSceneLaunch instance => PTBSingleton<PUIAddSceneLaunch>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [PGUIWndLaunch.instance];

    /// <summary>It fades over what has come to life behind it.</summary>
    public async Task Leave()
    {
        // Where it is too early to have been seen whole, the first picture still stands.
        QXGame.instance.mainCamera?.initShowGo?.Destroy();
        await hideScene();
        quitScene();
    }
}
