namespace Client.UI;

/// <summary>
/// Base of the pages and of what opens over them: one or more windows that come and go together, as <c>[Page]</c> declares them.
/// </summary>
public abstract class _A_AdditionUIScene() : _AKVBasicAdditionScene(_A_UIScene.TypeId), ISwitched, IScreen
{
    readonly HashSet<ILoadWindow> _offered = [];
    readonly List<ScreenNode> _nodes = [];
    bool _isHeld, _isWanted;

    public bool IsShow { get; private set; }

    /// <summary>Notices may open over it.</summary>
    public virtual bool canShowNotice => true;

    /// <summary>It isn't kept while another page is seen.</summary>
    public virtual bool quitWhenHide => false;

    protected virtual IReadOnlyList<ILoadWindow> Shows => [];

    /// <summary>Leaves all pages and overlays, as for a new login.</summary>
    public static void quitAllPTBAddtionScene()
    {
        Debug.Trace("UI_Add_Scene", $"quitAllPTBAddtionScene");
        KVSceneCore.instance.quitAllAdditionScene(_A_UIScene.TypeId);
    }

    /// <summary>Ends when it is shown, or has been hidden before that.</summary>
    public async Task showScene()
    {
        Debug.Trace("UI_Add_Scene", $"showScene [{this}]");
        _isWanted = true;
        if (!isEntered)
            enterScene();
        await Ready();
        if (!_isWanted || !isInited || IsShow)
            return;
        IsShow = true;
        // Its windows may hide it again.
        foreach (var window in Shows)
            if (IsShow)
                _ = window.showWnd();
        if (IsShow)
            Log.Guard($"showing {GetType().Name}", _onShowScene);
    }

    /// <summary>Ends when its windows count as gone.</summary>
    public Task hideScene()
    {
        Debug.Trace("UI_Add_Scene", $"hideScene{(quitWhenHide ? "(quitWhenHide)" : "")} [{this}]");
        var gone = Hide();
        if (quitWhenHide)
            Quit();
        return gone;
    }

    /// <summary>Takes the windows away that have been hidden, so that none fades over what has come instead.</summary>
    internal void Vanish()
    {
        foreach (var window in Shows.Concat(_offered).OfType<Window>())
            window.Vanish();
    }

    /// <summary>Shows a window that belongs to the scene but isn't always there. It leaves with it.</summary>
    protected async Task Offer(ILoadWindow window)
    {
        if (_offered.Add(window))
            await window.load();
        if (IsShow)
            await window.showWnd();
    }

    /// <summary>It shows, or has got other arguments while it does.</summary>
    protected virtual void _onShowScene() { }

    protected virtual void _onHideScene() { }
    protected virtual void _onQuitUIScene() { }

    protected override void _onEnterScene() => scope.Run(async () =>
    {
        await scope.Of(Task.WhenAll(Shows.Select(static window => window.load())));
        setSceneInited();
    });

    protected sealed override void _onQuitScene()
    {
        _ = Hide();
        _isHeld = false;
        _nodes.Clear();
        foreach (var window in Shows.Concat(_offered).ToList())
            window.discard();
        _offered.Clear();
        _onQuitUIScene();
    }

    private protected void Fill(ScreenNode node)
    {
        Log.Guard($"filling {GetType().Name}", node.Fill);
        if (IsShow)
            Log.Guard($"showing {GetType().Name}", _onShowScene);
    }

    private protected virtual Task Open(ScreenNode node)
    {
        // It may be there already, over a view that has gone.
        if (!_nodes.Remove(node))
            enterScene();
        _nodes.Add(node);
        Fill(node);
        return showScene();
    }

    private protected virtual async Task Close(ScreenNode node)
    {
        if (!_nodes.Remove(node))
            return;
        if (_nodes.Count > 0)
            Fill(_nodes[^1]);
        else
            await hideScene();
        quitScene();
    }

    Task Hide()
    {
        _isWanted = false;
        if (!IsShow)
            return Task.CompletedTask;
        IsShow = false;
        Log.Guard($"hiding {GetType().Name}", _onHideScene);
        return Task.WhenAll(Shows.Concat(_offered).ToList().ConvertAll(static window => window.hideWnd()));
    }

    /// <summary>The user of a page that is one of several is the scene that switches between them.</summary>
    async Task<bool> Load()
    {
        if (!_isHeld)
        {
            _isHeld = true;
            enterScene();
        }
        await Ready();
        return true;
    }

    void Quit()
    {
        if (!_isHeld)
            return;
        _isHeld = false;
        quitScene();
    }

    Task<bool> ISwitched.Load() => Load();
    void ISwitched.Enter() => _ = showScene();
    void ISwitched.Leave() => _ = hideScene();
    void ISwitched.Quit() => Quit();
    Task IScreen.Enter(ScreenNode node) => Open(node);
    Task IScreen.Leave(ScreenNode node) => Close(node);
}
