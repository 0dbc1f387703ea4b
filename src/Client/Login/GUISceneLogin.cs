namespace Client.Login;

/// <summary>The UI of the login: one of its windows at a time, before the place that the login has in the world.</summary>
public sealed class GUISceneLogin : _A_UIScene
{
    readonly IReadOnlyList<ILoadWindow> _windows =
    [
        GGUIWndDevLogin.instance, GGUIWndDevLoginedSelect.instance, GGUIWndDevLoginWay.instance, GGUIWndLoginStartGame.instance,
        GGUIWndMakeFaceSetName.instance,
    ];

    public static GUISceneLogin instance => PTBSingleton<GUISceneLogin>.instance;

    public override EUISceneType sceneType => EUISceneType.LOGIN;
    public override bool needCheckTutorial => false;
    public override bool canShowNotice => false;

    /// <summary>What is shown, or will be once the scene is ready.</summary>
    public EUISceneLoginView View { get; private set; }

    /// <summary>The page on which the player has chosen an account.</summary>
    public EUISceneLoginView LoggedInFrom { get; private set; } = EUISceneLoginView.INPUT_ACCOUNT;

    public void enterScene(EUISceneLoginView viewEnum)
    {
        if (isEntered)
        {
            // It may lead out of the login at once.
            enterView(viewEnum);
            return;
        }
        View = viewEnum;
        enterScene();
    }

    public void enterView(EUISceneLoginView viewEnum)
    {
        if (View == viewEnum)
            return;
        if (viewEnum is EUISceneLoginView.ACCOUNT_SELECT or EUISceneLoginView.INPUT_ACCOUNT)
            LoggedInFrom = viewEnum;
        View = viewEnum;
        if (isInited)
            _refreshView();
    }

    protected override void _onEnterScene() => scope.Run(async () =>
    {
        await scope.Of(Task.WhenAll(_windows.Select(static window => window.load())));
        setSceneInited();
    });

    protected override void _onSceneInited() => _refreshView();

    protected override void _onQuitScene()
    {
        foreach (var window in _windows)
            window.discard();
    }

    void _refreshView()
    {
        var tellsOfPlayer = View is EUISceneLoginView.SET_ACTOR or EUISceneLoginView.SET_FACE or EUISceneLoginView.SET_NAME
            or EUISceneLoginView.START_STORY;
        ShowPalace(!tellsOfPlayer);
        // The story comes over the lake, which would flash between that and the choice of a character.
        PTBCameraController.instance.controlCamera?.Enabled = !tellsOfPlayer || View == EUISceneLoginView.START_STORY;
        switch (View)
        {
            case EUISceneLoginView.DEFAULT:
                ShowOnly(GGUIWndDevLoginWay.instance);
                break;
            case EUISceneLoginView.ACCOUNT_SELECT:
                ShowOnly(GGUIWndDevLoginedSelect.instance);
                break;
            case EUISceneLoginView.INPUT_ACCOUNT:
                ShowOnly(GGUIWndDevLogin.instance);
                break;
            case EUISceneLoginView.START_GAME or EUISceneLoginView.PROHIBIT:
                ShowOnly(GGUIWndLoginStartGame.instance);
                GGUIWndLoginStartGame.instance.isHideStartGameButton(View == EUISceneLoginView.PROHIBIT);
                if (GStageLogin.instance.EntersAtOnce && View == EUISceneLoginView.START_GAME)
                    GGUIWndLoginStartGame.instance.enterBtn();
                GStageLogin.instance.EntersAtOnce = false;
                break;
            case EUISceneLoginView.START_STORY:
                ShowOnly(null);
                // Whoever goes on at once doesn't see the last door at all.
                GGUIWndLoginStartGame.instance.Vanish();
                GGUIWndMakeFaceSetName.instance.Prepare();
                break;
            case EUISceneLoginView.SET_NAME:
                ShowOnly(GGUIWndMakeFaceSetName.instance);
                break;
            case EUISceneLoginView.SET_ACTOR or EUISceneLoginView.SET_FACE:
                break;
            case EUISceneLoginView.SDK_LOGIN:
                enterView(EUISceneLoginView.AUTO_LOGIN);
                break;
            case EUISceneLoginView.AUTO_LOGIN:
                ShowOnly(null);
                GStageLogin.instance.LogInByItself();
                break;
            default:
                ShowOnly(null);
                break;
        }
    }

    /// <summary>The picture of the palace is behind all windows but those that tell of the player.</summary>
    static void ShowPalace(bool isShown)
    {
        foreach (var scene in (_A_AdditionUIScene[])[PUIAddSceneLoginBG.instance, PUIAddSceneVersion.instance])
            if (scene.isEntered)
                _ = isShown ? scene.showScene() : scene.hideScene();
    }

    void ShowOnly(ILoadWindow? shown)
    {
        foreach (var window in _windows)
            _ = window == shown ? window.showWnd() : window.hideWnd();
    }
}
