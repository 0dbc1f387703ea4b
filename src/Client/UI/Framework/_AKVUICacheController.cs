namespace Client.UI;

/// <summary>A pool of small windows that begin anew each time they are used.</summary>
public abstract class _AKVUICacheController<T1, T2>(SceneObject parent, int minCacheCount = 0, int maxCacheCount = 50, int addUnit = 1)
    : _AKVUITemplateWndSafeCache<T1, T2>(parent, minCacheCount, maxCacheCount, addUnit)
    where T1 : _ATKVBasicUISubWnd<T2> where T2 : _AKVBasicUIWndMono
{
    protected override void _resetItem(T1 item) => item.resetWnd();
}

/// <summary>The same with a template of its own, which is made at the first request.</summary>
public abstract class _ACommonAssetUICacheController<T1, T2>(
    CommonAssetPathInfo path, SceneObject parent, int minCacheCount = 0, int maxCacheCount = 50, int addUnit = 1)
    : _AKVUICacheController<T1, T2>(parent, minCacheCount, maxCacheCount, addUnit), _IEazyUsableAsyncLoader<T1>
    where T1 : _ATKVBasicUISubWnd<T2> where T2 : _AKVBasicUIWndMono
{
    SceneObject? _template;

    /// <summary>The template, once there is one.</summary>
    public T2? monoWnd => _template.Exists() ? _template.Get<T2>() : null;

    public override T1? popItem()
    {
        if (!_template.Exists())
        {
            BindingTypes.Current.Add<T2>(path.assetPath, path.wndObjName);
            _template = WindowTemplate.Find(path.assetPath, path.wndObjName, "cell").Make(Parent);
            _template.Active = false;
            init(_template.Get<T2>());
        }
        return base.popItem();
    }

    /// <summary>Lends an item; null where the pool can give none.</summary>
    public virtual void asyncLoad(Action<T1?> onLoaded) => onLoaded(popItem());

    public virtual void discardItem(T1 item) => pushBackCacheItem(item);

    protected override void _discard()
    {
        _template?.Destroy();
        _template = null;
    }
}
