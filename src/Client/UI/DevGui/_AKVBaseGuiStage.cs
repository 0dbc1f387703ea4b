namespace Client.UI;

/// <summary>Windows over the whole screen that belong together. Where none of them is, the pointer goes through.</summary>
/// <param name="deep">Deeper stages lie below others.</param>
public abstract class _AKVBaseGuiStage(int deep) : KVGUIBaseWnd
{
    readonly Dictionary<object, KVGUIBaseWnd> _wnds = [];
    bool _isInit;

    public int deep { get; } = deep;
    public bool stageEnable { get; private set; }

    public void enterStage()
    {
        if (!_isInit)
        {
            _isInit = true;
            _init();
        }
        if (!KVGUIMain.instance.KVGUIRegStage(this))
            return;
        stageEnable = true;
        _onEnterStage();
    }

    public void quitStage()
    {
        KVGUIMain.instance.KVGUIUnregWnd(this);
        stageEnable = false;
        _onQuitStage();
    }

    /// <param name="idObj">By which it is found; no other window may have it.</param>
    public void regWnd(object idObj, KVGUIBaseWnd wnd)
    {
        _wnds.Add(idObj, wnd);
        KVGUIRegChildWnd(wnd);
    }

    public KVGUIBaseWnd? getWnd(object idObj) => _wnds.GetValueOrDefault(idObj);

    /// <summary>The end of the stage and of all its windows.</summary>
    public void releaseAllWnd()
    {
        foreach (var wnd in _wnds.Values.Append(this).ToArray())
        {
            wnd.KVGUIUnreg();
            wnd.KVGUIRelease();
        }
        _wnds.Clear();
    }

    /// <summary>Puts the window before the others, with all that it stands in.</summary>
    public void KVGUIBringTop(KVGUIBaseWnd? wnd)
    {
        if (wnd != null)
            _KVGUIPushWnd(_KVGUIPopWnd(wnd.getTopWnd(this)));
    }

    public override void KVGUIResetWndPos() => _KVGUISetWndSize(KVGUIMain.Screen);

    /// <summary>Once, before it is entered for the first time.</summary>
    protected abstract void _init();
    protected abstract void _onEnterStage();
    protected abstract void _onQuitStage();

    internal override void _KVGUIPain() => _KVGUIPainInGroup();

    private protected override void OnChildPressed(KVGUIBaseWnd child) => KVGUIBringTop(child);
}
