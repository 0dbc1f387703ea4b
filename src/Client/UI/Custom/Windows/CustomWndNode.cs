namespace Client.UI;

/// <summary>Base of the nodes that open a window without a class. It takes the place of the page.</summary>
/// <param name="enterTDScene">Of the places that modules bring along; below 1 for none.</param>
public abstract class CustomWndNode(
    string assetPath, string objName, EKVUIWndLayer layer, object? customParam,
    long enterTDScene, bool isCanRollBackQuit, bool needAutoRemove, Action? onQuitNode)
    : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.ADDITION)
{
    _A_AdditionUIScene? _formerPage;
    _A_AdditionMainTDScene? _formerPlace;

    public override bool IsCanRollBackQuit => isCanRollBackQuit;
    public override bool NeedAutoRemove => needAutoRemove;
    public override bool isOnlyUINode => false;

    /// <summary>Told once, when the window stands or it is clear that it won't.</summary>
    public Action? Settled { get; set; }

    internal ZRGGUIWndCustom? Window { get; private set; }

    private protected GTDAddSceneCustom? CustomPlace =>
        enterTDScene > 0 ? GTDCustomAddSceneMgr.instance.getCustomScene(enterTDScene) : null;

    public override void PreEnterNode()
    {
        base.PreEnterNode();
        _formerPage = GUISceneMain.instance.Pages.Latest ?? _formerPage;
        _formerPlace = GTDSceneMain.instance.Current;
    }

    public override void EnterNode()
    {
        _ = GTDSceneMain.instance.enterView_CustomView(CustomPlace);
        Show();
    }

    public override void QuitNode()
    {
        if (Window is { } window)
        {
            customParam = window.getShowParam();
            Window = null;
            ZRGGUICustomWndMgr.instance.hideWnd(window);
        }
        // The queue enters nothing again after a node that is no main view, so the screen would stay empty.
        if (!IsMainViewNode && GUISceneMain.instance.Pages.Latest == null && _formerPage is { isEntered: true })
        {
            _ = GUISceneMain.instance.Pages.Switch(_formerPage);
            if (CustomPlace != null && _formerPlace != null)
                _ = GTDSceneMain.instance.enterView(_formerPlace);
        }
        onQuitNode?.Invoke();
    }

    public override void onClose() => Settle();

    /// <returns>False if there is no such window; then the page stays.</returns>
    private protected bool Show()
    {
        Window = ZRGGUICustomWndMgr.instance.showWnd(assetPath, objName, layer, customParam);
        if (Window != null)
            _ = GUISceneMain.instance.Pages.Switch(null);
        Settle();
        return Window != null;
    }

    void Settle()
    {
        var settled = Settled;
        Settled = null;
        settled?.Invoke();
    }
}
