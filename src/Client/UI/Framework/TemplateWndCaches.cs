using System.Numerics;

namespace Client.UI;

/// <summary>Makes the items of the pools of small windows: copies of one template, each with a window of its own.</summary>
static class TemplateWnds
{
    public static T_W? Make<T_W, T_M>(T_M? template, SceneObject? parent, Func<T_M, T_W?> wrap, Action<T_W> setUp)
        where T_W : _ATKVBasicUISubWnd<T_M> where T_M : _AKVBasicUIWndMono
    {
        if (!template.Exists())
            return null;
        var copy = template.Object.Clone(parent);
        copy.Transform.LocalPosition = Vector3.Zero;
        copy.Transform.LocalScale = Vector3.One;
        if (wrap(copy.Get<T_M>()!) is not { } window)
        {
            copy.Destroy();
            return null;
        }
        setUp(window);
        return window;
    }

    public static void Discard<T_M>(_ATKVBasicUISubWnd<T_M> window) where T_M : _AKVBasicUIWndMono
    {
        var copy = window.wnd.Object;
        window.discard();
        copy.Destroy();
    }
}

/// <summary>A pool of small windows that come and go often, such as floating numbers.</summary>
public abstract class _AKVUITemplateWndSafeCache<T_W, T_M>(
    SceneObject? parent, int minCacheCount = 0, int maxCacheCount = 50, int addUnit = 1)
    : _AKVCacheController<T_W, T_M>(minCacheCount, maxCacheCount, addUnit)
    where T_W : _ATKVBasicUISubWnd<T_M> where T_M : _AKVBasicUIWndMono
{
    protected SceneObject? Parent => parent;

    /// <summary>The window of a copy; without one the copy is dropped.</summary>
    protected abstract T_W? _createWndByMono(T_M mono);

    protected virtual void _initNewWnd(T_W wnd) { }

    protected override T_W? _createItem(T_M? template) => TemplateWnds.Make(template, parent, _createWndByMono, _initNewWnd);
    protected override void _discardItem(T_W item) => TemplateWnds.Discard(item);
}

/// <summary>The same with a fixed maximum.</summary>
public abstract class _AKVUITemplateWndSafeUnExpandCache<T_W, T_M>(SceneObject? parent, int minCacheCount = 0, int maxCacheCount = 50)
    : _AKVCacheUnExpandController<T_W, T_M>(minCacheCount, maxCacheCount)
    where T_W : _ATKVBasicUISubWnd<T_M> where T_M : _AKVBasicUIWndMono
{
    /// <summary>The window of a copy; without one the copy is dropped.</summary>
    protected abstract T_W? _createWndByMono(T_M mono);

    protected virtual void _initNewWnd(T_W wnd) { }

    protected override T_W? _createItem(T_M? template) => TemplateWnds.Make(template, parent, _createWndByMono, _initNewWnd);
    protected override void _discardItem(T_W item) => TemplateWnds.Discard(item);
}

/// <summary>The same without knowing what was handed out.</summary>
public abstract class _AKVUITemplateWndUnsafeCache<T_W, T_M>(
    SceneObject? parent, int minCacheCount = 0, int maxCacheCount = 50, int addUnit = 1)
    : _AKVUnsafeCacheController<T_W, T_M>(minCacheCount, maxCacheCount, addUnit)
    where T_W : _ATKVBasicUISubWnd<T_M> where T_M : _AKVBasicUIWndMono
{
    /// <summary>The window of a copy; without one the copy is dropped.</summary>
    protected abstract T_W? _createWndByMono(T_M mono);

    protected virtual void _initNewWnd(T_W wnd) { }

    protected override T_W? _createItem(T_M? template) => TemplateWnds.Make(template, parent, _createWndByMono, _initNewWnd);
    protected override void _discardItem(T_W item) => TemplateWnds.Discard(item);
}
