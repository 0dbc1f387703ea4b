namespace Client.UI;

/// <summary>Base of the pools of small windows that come and go often, such as floating numbers: copies of one template.</summary>
public abstract class _AKVUICacheController<T1, T2>(SceneObject parent, int minCacheCount = 0, int maxCacheCount = 50, int addUnit = 1)
    : _AKVCacheController<T1, T2>(minCacheCount, maxCacheCount, addUnit) where T1 : _ATKVBasicUISubWnd<T2> where T2 : _AKVBasicUIWndMono
{
    protected SceneObject Parent => parent;

    protected abstract T1 _createWndByMono(T2 mono);

    protected override T1? _createItem(T2? template) => template == null ? null : _createWndByMono(template.Object.Clone(parent).Get<T2>()!);
    protected override void _resetItem(T1 item) => item.resetWnd();

    protected override void _discardItem(T1 item)
    {
        item.discard();
        item.wnd.Object.Destroy();
    }
}

/// <summary>The same with a template of its own, which is made at the first request.</summary>
public abstract class _ACommonAssetUICacheController<T1, T2>(CommonAssetPathInfo path, SceneObject parent, int minCacheCount = 0, int maxCacheCount = 50, int addUnit = 1)
    : _AKVUICacheController<T1, T2>(parent, minCacheCount, maxCacheCount, addUnit) where T1 : _ATKVBasicUISubWnd<T2> where T2 : _AKVBasicUIWndMono
{
    SceneObject? _template;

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

    protected override void _discard()
    {
        _template?.Destroy();
        _template = null;
    }
}
