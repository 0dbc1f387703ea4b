namespace Client.UI;

/// <summary>
/// A window without a class: all that it shows and does comes from the components in its template, which says
/// <c>binding="GUIMonoSkin"</c>. Scripts derive from it to do more.
/// </summary>
public class ZRGGUIWndCustom(string assetPath, string objName, EKVUIWndLayer layer = EKVUIWndLayer.NORMAL) : _A_GGUI_Wnd<GUIMonoSkin>(layer)
{
    object? _param;

    public string assetPath { get; } = assetPath;
    public string objName { get; } = objName;

    protected override string _monoAssetPath => assetPath;
    protected override string _monoObjName => objName;

    /// <summary>Shows the window with the parameter. One that is seen already only takes that.</summary>
    public void showWnd(object? param)
    {
        _param = param;
        _ = showWnd();
    }

    /// <summary>What it is shown with again when the player comes back to it.</summary>
    public virtual object? getShowParam() => _param;

    protected virtual void _onShowWnd(object? param) { }
    protected virtual void _afterClickBackBtn() { }

    protected override void BindParts() => OnClick(wnd.backBtn, _doQuitNode);
    protected override void _onShowWndQX() => _onShowWnd(_param);

    protected override void _doQuitNode()
    {
        var queue = ZRGUIQueueMgr.instance;
        if (queue.Nodes.OfType<CustomWndNode>().LastOrDefault(node => node.Window == this) is { } own)
            queue.DoUIRollBackByEscByCheckLastObj(own);
        else
            ZRGGUICustomWndMgr.instance.hideWnd(this);
        _afterClickBackBtn();
    }
}

/// <summary>Base of the parts that scripts find in their windows.</summary>
public class ZRGGUISubWndCustom(GUIMonoSkin wnd) : _A_GGUI_SubWnd<GUIMonoSkin>(wnd);

/// <summary>Base of the parts that scripts load into their windows.</summary>
public class ZRGGUIPrefabSubWndCustom(string assetPath, string objName, SceneObject parent) : _A_GGUI_PrefabSubWnd<GUIMonoSkin>(parent)
{
    public string assetPath { get; } = assetPath;
    public string objName { get; } = objName;

    protected override string _monoAssetPath => assetPath;
    protected override string _monoObjName => objName;
}

/// <summary>Lets a script put a class of its own behind a template.</summary>
public interface ICustomWndFactory
{
    ZRGGUIWndCustom? createWnd(string assetPath, string objName, EKVUIWndLayer layer);
}
