namespace Client.UI;

/// <summary>A window with a template of its own, which several users may share.</summary>
public interface ILoadWindow : _IKVBasicUIWndInterface
{
    /// <summary>Makes the window, still hidden, for its first user. Each user discards it once.</summary>
    Task load();
}

/// <summary>Base of every window with a template of its own.</summary>
public abstract class _ATKVBasicLoadUIWnd<T> : Window, ILoadWindow where T : _AKVBasicUIWndMono
{
    readonly SharedLoad _load;

    protected _ATKVBasicLoadUIWnd(bool isPart) : base(isPart) => _load = new SharedLoad(Make, Release);

    /// <summary>The parts of the template, from the load to the discard.</summary>
    public T wnd => (T?)Mono ?? throw new InvalidOperationException($"{GetType().Name} isn't loaded");

    public SceneObject? go => getGameObj();
    public UIRect? rectTransform => getGameObj()?.Rect;
    public bool isLoaded => _load.isLoaded;

    /// <summary>The path of the bundle and the name of the template in it.</summary>
    protected abstract string _monoAssetPath { get; }
    protected abstract string _monoObjName { get; }

    protected abstract SceneObject _getParentTransForm { get; }

    /// <summary>Null for a window that takes no script.</summary>
    protected virtual KVLuaManager? _luaMgr => GameLuaMgr.instance;

    /// <summary>The frame of a window that nobody has designed yet.</summary>
    protected abstract string DefaultFrame { get; }

    public Task load() => _load.load();

    public override void discard() => _load.discard();

    public void forceDiscard() => _load.forceDiscard();

    protected sealed override void Drop() => forceDiscard();

    Task Make()
    {
        // The window that it was a part of may have gone.
        if (!_getParentTransForm.Exists())
            return Task.CompletedTask;
        BindingTypes.Current.Add<T>(_monoAssetPath, _monoObjName);
        var root = WindowTemplate.Find(_monoAssetPath, _monoObjName, DefaultFrame).Make(_getParentTransForm);
        root.Active = false;
        if (root.Get<T>() is { } mono)
        {
            Open(mono);
            if (_luaMgr is { } scripts)
                WindowScripts.Run(scripts, _monoObjName, root);
        }
        else
        {
            root.Destroy();
            Log.Error($"UI Wnd Asset: {_monoAssetPath} object: {_monoObjName} don't have Mono: {typeof(T).FullName}!");
        }
        return Task.CompletedTask;
    }

    void Release()
    {
        var root = getGameObj();
        Close();
        root?.Destroy();
        _luaMgr?.disposeLuaEnv("_ui_" + _monoObjName);
    }
}

/// <summary>A window that stands by itself on one of the layers.</summary>
public abstract class _ATKVBasicUIWnd<T>(EKVUIWndLayer layer) : _ATKVBasicLoadUIWnd<T>(isPart: false) where T : _AKVBasicUIWndMono
{
    public EKVUIWndLayer wndLayer => layer;

    protected override string DefaultFrame => layer is EKVUIWndLayer.NORMAL or EKVUIWndLayer.NORMAL_NOOP ? "page" : "dialog";
    protected override SceneObject _getParentTransForm => UILayers.instance.Root(layer);
}

/// <summary>A part with a template of its own, which stands in another window.</summary>
public abstract class _ATKVBasicLoadPrefabSubUIWnd<T>(SceneObject parent)
    : _ATKVBasicLoadUIWnd<T>(isPart: true) where T : _AKVBasicUIWndMono
{
    protected override string DefaultFrame => "tabpage";
    protected override SceneObject _getParentTransForm => parent;
}
