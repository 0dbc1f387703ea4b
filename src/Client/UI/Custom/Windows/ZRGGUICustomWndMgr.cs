namespace Client.UI;

/// <summary>Makes the windows that are known only by their bundle and name, and keeps one of each.</summary>
public sealed class ZRGGUICustomWndMgr : PTBSingleton<ZRGGUICustomWndMgr>
{
    readonly Dictionary<(string Path, string Name), ZRGGUIWndCustom> _windows = [];
    readonly Dictionary<(string Path, string Name), ICustomWndFactory> _factories = [];

    /// <summary>A window that has been made before stays what it is.</summary>
    public void regWnd(string assetPath, string objName, ICustomWndFactory wndFactory)
    {
        if (!_factories.TryAdd((assetPath, objName), wndFactory))
            Log.Error($"重复regWnd了：{assetPath}{objName}");
    }

    public ZRGGUIWndCustom? showWnd(string assetPath, string objName, object? customParam) =>
        showWnd(assetPath, objName, EKVUIWndLayer.NORMAL, customParam);

    /// <param name="showStepWaiter">The window is one of its steps, and shows when all are done.</param>
    /// <returns>Null if there is no such window.</returns>
    public ZRGGUIWndCustom? showWnd(
        string assetPath, string objName, EKVUIWndLayer layer, object? customParam, KVStepCounter? showStepWaiter = null)
    {
        var window = Load(assetPath, objName, layer);
        if (showStepWaiter == null)
            window?.showWnd(customParam);
        showStepWaiter?.regAllDoneDelegate(() => window?.showWnd(customParam));
        showStepWaiter?.addDoneStepCount();
        return window;
    }

    /// <summary>Hides the window, which is kept for the next time unless its template says otherwise.</summary>
    public void hideWnd(ZRGGUIWndCustom? window)
    {
        if (window == null)
            return;
        if (window.go != null && !window.wnd.needDeleteWhenQuitNode)
        {
            _ = window.hideWnd();
            return;
        }
        if (_windows.GetValueOrDefault((window.assetPath, window.objName)) == window)
            _windows.Remove((window.assetPath, window.objName));
        window.forceDiscard();
    }

    public void discardAll()
    {
        var all = _windows.Values.ToList();
        _windows.Clear();
        all.ForEach(static window => window.discard());
    }

    /// <summary>Has the window ready, still unseen.</summary>
    internal ZRGGUIWndCustom? Load(string assetPath, string objName, EKVUIWndLayer layer)
    {
        if (!_windows.TryGetValue((assetPath, objName), out var window))
        {
            if (Make(assetPath, objName, layer) is not { } made)
            {
                Log.Error($"窗口加载失败:{assetPath}{objName}");
                return null;
            }
            window = _windows[(assetPath, objName)] = made;
        }
        if (!window.isLoaded)
            _ = window.load();
        return window;
    }

    // The names may come from the text of an effect: only what the game has as such a template is opened.
    ZRGGUIWndCustom? Make(string assetPath, string objName, EKVUIWndLayer layer)
    {
        if (BundlePath.Check(assetPath) != assetPath || Bundle.Find(assetPath) is not { } bundle || bundle.TypeOf(objName) != "template"
            || bundle.Load<WindowTemplate>(objName)?.NamedBinding != typeof(GUIMonoSkin))
            return null;
        return _factories.TryGetValue((assetPath, objName), out var factory)
            ? factory.createWnd(assetPath, objName, layer)
            : new ZRGGUIWndCustom(assetPath, objName, layer);
    }
}
