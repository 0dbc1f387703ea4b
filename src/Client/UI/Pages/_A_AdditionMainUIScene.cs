namespace Client.UI;

/// <summary>Base of the pages: a screen made of one or more windows. It stays loaded while others are seen.</summary>
public abstract class _A_AdditionMainUIScene : ISwitched, IScreen
{
    readonly HashSet<ILoadWindow> _offered = [];
    bool _isLoaded;

    public abstract EMainUIView mainUIView { get; }

    /// <summary>NONE leaves the 3D world as it is.</summary>
    public virtual ETDSceneType View => ETDSceneType.NONE;

    public bool IsShow { get; private set; }

    protected abstract IReadOnlyList<ILoadWindow> Shows { get; }

    public async Task Load()
    {
        if (_isLoaded)
            return;
        _isLoaded = true;
        await Task.WhenAll(Shows.Select(static window => window.load()));
    }

    /// <summary>Forgets its windows; the next time it is loaded anew.</summary>
    public void quitScene()
    {
        if (!_isLoaded)
            return;
        ((ISwitched)this).Leave();
        _isLoaded = false;
        foreach (var window in Shows.Concat(_offered))
            window.discard();
        _offered.Clear();
        Log.Guard($"quitting {GetType().Name}", _onQuitUIScene);
    }

    /// <summary>Shows a window that belongs to the page but isn't always there. It leaves with the page.</summary>
    protected async Task Offer(ILoadWindow window)
    {
        if (_offered.Add(window))
            await window.load();
        if (IsShow)
            await window.showWnd();
    }

    protected virtual void _onShowScene() { }
    protected virtual void _onHideScene() { }
    protected virtual void _onQuitUIScene() { }

    void ISwitched.Enter()
    {
        IsShow = true;
        foreach (var window in Shows)
            _ = window.showWnd();
        Log.Guard($"showing {GetType().Name}", _onShowScene);
    }

    void ISwitched.Leave()
    {
        if (!IsShow)
            return;
        IsShow = false;
        Log.Guard($"hiding {GetType().Name}", _onHideScene);
        foreach (var window in Shows.Concat(_offered))
            _ = window.hideWnd();
    }

    async Task IScreen.Enter(ScreenNode node)
    {
        Log.Guard($"filling {GetType().Name}", node.Fill);
        await GStageMain.instance.Show(this);
    }

    // The next page takes its place.
    Task IScreen.Leave(ScreenNode node) => Task.CompletedTask;
}
