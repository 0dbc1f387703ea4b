namespace Client.UI;

/// <summary>
/// The stage of the game itself, which switches between its screens. Each is a page, and for some a place of the 3D world:
/// both are made ready first, then they change in the same frame.
/// </summary>
public sealed partial class GStageMain : _AT_GameStage
{
    public static GStageMain instance => PTBSingleton<GStageMain>.instance;

    public override EZRUIStageType stageType => EZRUIStageType.MAIN;
    public override bool needCheckTutorial => true;
    public override bool canShowNotice => true;

    public Switcher<_A_AdditionMainTDScene> Views { get; } = new();

    /// <summary>Nothing where no such page is declared.</summary>
    public Task Show(EMainUIView page) => Declared.Registry.Find<MainPage>((long)page) is { } found ? Show(found.Get()) : Task.CompletedTask;

    /// <summary>Enters the stage if need be.</summary>
    public async Task Show(_A_AdditionMainUIScene page)
    {
        enterStage();
        await Ready();
        var pages = GUISceneMain.instance.Pages;
        if (Declared.Registry.Find<TDView>((long)page.View)?.Get() is not { } view)
        {
            await pages.Switch(page);
            return;
        }
        var load = Task.WhenAll(((ISwitched)page).Load(), view.Load());
        await Task.WhenAll(Views.Switch(view, load), pages.Switch(page, load));
    }

    /// <summary>The city; with its first sight the player has really entered the game.</summary>
    public async Task showScene_City()
    {
        await Show(EMainUIView.CITY);
        WinMsg.SendMsg(WinMsgType.ON_GAME_ENTER_DONE);
        QXGame.instance.isRealEnterGame = true;
    }

    protected override void _onEnterStage()
    {
        GUISceneMain.instance.enterScene();
        GUISceneMain.instance.regInitDelegate(setStageInited);
    }

    protected override void _onQuitStage() => Views.Clear();
}
