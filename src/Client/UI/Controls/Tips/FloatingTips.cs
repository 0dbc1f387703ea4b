using System.Numerics;

namespace Client.UI;

/// <summary>Something that floats up and is gone after its time.</summary>
public interface IFloatingTip
{
    /// <summary>In seconds.</summary>
    float disableTime { get; }

    void playShowAnim();

    /// <param name="screenPos">In pixels.</param>
    void setTipPos(Vector2 screenPos);
}

/// <summary>
/// Copies of a hidden tip of the template, which come beside it: <c>[Part] FloatingTips&lt;GGUIWndStrTip&gt; monoTip;</c> and
/// then <c>monoTip.Show(over)?.setTipData(text)</c>. Each goes back after its time, and all do when the window is hidden.
/// </summary>
public sealed class FloatingTips<TTip> : _AKVCacheController<TTip, _AKVBasicUIWndMono> where TTip : Window, IFloatingTip
{
    const int Kept = 10;

    readonly Window _host;
    readonly _AKVBasicUIWndMono? _template;
    readonly Dictionary<TTip, double> _ends = [];
    Scope? _watched;

    public FloatingTips(Window host, _AKVBasicUIWndMono? template) : base(minCacheCount: 0, Kept)
    {
        _host = host;
        _template = template;
        template?.Object.Active = false;
        init(template);
    }

    /// <summary>
    /// Shows a tip at the place of the template, before the others. Null while the window isn't seen, as with all of these.
    /// </summary>
    public TTip? Show()
    {
        if (_host.scope.IsEnded || popItem() is not { } tip)
            return null;
        if (_watched != _host.scope)
        {
            _watched = _host.scope;
            _watched.EveryFrame(TakeBackDue);
            _watched.Token.Register(pushAllBackItem);
        }
        _ends[tip] = Time.Real + tip.disableTime;
        tip.getGameObj()!.Transform.SetAsLastSibling();
        _ = tip.showWnd();
        tip.playShowAnim();
        return tip;
    }

    /// <param name="screenPos">In pixels.</param>
    public TTip? Show(Vector2 screenPos)
    {
        var tip = Show();
        tip?.setTipPos(screenPos);
        return tip;
    }

    public TTip? Show(UIRect over) => Show(over.ToScreen(over.LocalRect.Center));

    public void pushAllBackItem()
    {
        while (usedItemList.Count > 0)
            pushBackCacheItem(usedItemList[^1]);
    }

    protected override TTip? _createItem(_AKVBasicUIWndMono? template) =>
        !template.Exists()
            ? null
            : _host.Own(() =>
                (TTip)Activator.CreateInstance(typeof(TTip), template.Object.Clone(template.Object.Parent).Get<_AKVBasicUIWndMono>())!);

    /// <summary>It may have been moved elsewhere while it was out.</summary>
    protected override void _resetItem(TTip item)
    {
        if (item.getGameObj() is not { } tip || !_template.Exists())
            return;
        tip.Transform.SetParent(_template.Transform.Parent, keepWorld: false);
        tip.Rect.AnchoredPosition = _template.Rect.AnchoredPosition;
        item.resetWnd();
    }

    protected override void _discardItem(TTip item)
    {
        var tip = item.getGameObj();
        _ends.Remove(item);
        item.discard();
        tip?.Destroy();
    }

    void TakeBackDue()
    {
        for (var i = usedItemList.Count - 1; i >= 0; i--)
            if (_ends[usedItemList[i]] <= Time.Real)
                pushBackCacheItem(usedItemList[i]);
    }
}
