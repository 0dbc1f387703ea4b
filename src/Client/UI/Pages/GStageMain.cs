namespace Client.UI;

/// <summary>
/// The stage of the game itself, which switches between its screens. Each is a page, and for some a place of the 3D world:
/// both are made ready first, then they change in the same frame.
/// </summary>
public sealed partial class GStageMain : _AT_GameStage
{
    const long CityMusic = 10001;

    public static GStageMain instance => PTBSingleton<GStageMain>.instance;

    public override EZRUIStageType stageType => EZRUIStageType.MAIN;
    public override bool needCheckTutorial => true;
    public override bool canShowNotice => true;

    /// <summary>Nothing where no such page is declared.</summary>
    public Task Show(EMainUIView page) =>
        Declared.Registry.Find<MainPage>((long)page) is { } found ? Show(found.Get()) : Task.CompletedTask;

    /// <summary>Enters the stage if need be. Who leaves it meanwhile has done with the page, too.</summary>
    public async Task Show(_A_AdditionMainUIScene page)
    {
        enterStage();
        var stay = scope;
        await Ready();
        if (stay.IsEnded)
            return;
        var shown = GUISceneMain.instance.Pages.Ask(page);
        Debug.Trace($"[UI_SCENE]_showAndHideOtherAddScene({page}), {shown.Number}");
        var place = Declared.Registry.Find<TDView>((long)page.View) is { } view ? GTDSceneMain.instance.Ask(view.Get()) : null;
        await Task.WhenAll(shown.Loaded, place?.Loaded ?? Task.CompletedTask);
        var left = GUISceneMain.instance.Pages.Current;
        if (!stay.IsEnded && shown.Show() && place?.Show() == true)
            left?.Vanish();
    }

    /// <summary>The city; with its first sight the player has really entered the game.</summary>
    public async Task showScene_City()
    {
        enterStage();
        var stay = scope;
        var cover = GGUIAddMainLoading.instance;
        if (!QXGame.instance.isRealEnterGame && !cover.isEntered)
            cover.enterScene();
        await Show(EMainUIView.CITY);
        if (stay.IsEnded)
            return;
        if (cover.isEntered)
            _ = Uncover();
        WinMsg.SendMsg(WinMsgType.ON_GAME_ENTER_DONE);
        QXGame.instance.isRealEnterGame = true;
    }

    static async Task Uncover()
    {
        await GGUIAddMainLoading.instance.hideScene();
        GGUIAddMainLoading.instance.quitScene();
    }

    protected override void _onEnterStage()
    {
        GTDSceneMain.instance.enterScene();
        GUISceneMain.instance.enterScene();
        GUISceneMain.instance.regInitDelegate(() =>
        {
            PlayerAudioMgr.instance.playBackgroundMusic(CityMusic);
            setStageInited();
        });
    }

    protected override void _onQuitStage()
    {
        KVSceneCore.instance.quitCurScene(GTDSceneMain.TypeId);
        // Not before: a place that is left may put the music of the last one on again.
        PlayerAudioMgr.instance.stopBackgroundMusic();
    }
}
