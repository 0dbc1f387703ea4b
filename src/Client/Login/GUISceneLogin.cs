namespace Client.Login;

/// <summary>The UI of the login: one of its windows at a time.</summary>
public sealed class GUISceneLogin : _A_UIScene
{
    EUISceneLoginView _view;

    public static GUISceneLogin instance => PTBSingleton<GUISceneLogin>.instance;

    public override EUISceneType sceneType => EUISceneType.LOGIN;
    public override bool needCheckTutorial => false;
    public override bool canShowNotice => false;

    /// <summary>Enters the scene; the view is seen once that is ready.</summary>
    public void enterScene(EUISceneLoginView viewEnum)
    {
        if (isEntered)
        {
            enterView(viewEnum);
            return;
        }
        _view = viewEnum;
        enterScene();
    }

    public void enterView(EUISceneLoginView viewEnum)
    {
        if (_view == viewEnum)
            return;
        _view = viewEnum;
        _refreshView();
    }

    protected override void _onEnterScene() => setSceneInited();
    protected override void _onSceneInited() => _refreshView();
    protected override void _onQuitScene() { }

    void _refreshView() { }
}
