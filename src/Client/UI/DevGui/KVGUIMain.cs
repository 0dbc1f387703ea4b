using System.Numerics;

namespace Client.UI;

/// <summary>
/// The root of the developers' interface: its stages and what is shown on them. The entry object runs it once a frame,
/// before the game looks at the pointer. See <see cref="KVGUIBaseWnd"/>.
/// </summary>
public sealed partial class KVGUIMain : PTBSingleton<KVGUIMain>
{
    /// <summary>The lowest first.</summary>
    readonly List<_AKVBaseGuiStage> _stages = [];
    int _wndCount;

    public KVGUIMain() => DebugGui.Current.Drawing += gui =>
    {
        KVGUIPain();
        // Nothing below the windows gets the mouse.
        if (_hovered != null)
            gui.HoldMouse();
    };

    /// <summary>Hears the new width and height of the screen, at first in the first frame.</summary>
    public Action<int, int>? screenSizeChgDelegate { get; set; }

    /// <summary>Of the screen, in pixels; 0 before the first frame.</summary>
    public int width { get; private set; }
    public int height { get; private set; }

    /// <summary>Who has the keyboard.</summary>
    public KVGUIBaseWnd? focusWnd { get; private set; }

    /// <summary>How texts are set that have no style of their own.</summary>
    public DebugTextStyle textAreaStyle { get; set; } = new() { Wrap = true };

    internal static Rect Screen => new(0, 0, World.Current.Device.ScreenSize.X, World.Current.Device.ScreenSize.Y);

    internal int NextWndId() => ++_wndCount;

    /// <returns>Whether the pointer is over a window, or held by one.</returns>
    public bool KVGUIExec()
    {
        CheckScreen();
        var input = KVInputControl.instance;
        input.frameCheck();
        input.guiCheckKeyEvent();
        return FollowPointer(input);
    }

    /// <returns>False if it is there already.</returns>
    public bool KVGUIRegStage(_AKVBaseGuiStage stage)
    {
        if (_stages.Contains(stage))
            return false;
        stage.parentWnd = null;
        var above = _stages.FindIndex(other => other.deep < stage.deep);
        _stages.Insert(above < 0 ? _stages.Count : above, stage);
        stage.KVGUIResetWndPos();
        return true;
    }

    /// <summary>Takes a window out of its parent, or a stage off the screen.</summary>
    public void KVGUIUnregWnd(KVGUIBaseWnd wnd)
    {
        if (wnd.parentWnd != null)
            wnd.parentWnd.KVGUIUnregChildWnd(wnd);
        else if (wnd is _AKVBaseGuiStage stage)
            _stages.Remove(stage);
        // Nobody may look at the pointer again, and what is gone mustn't hold the mouse.
        if (_hovered == wnd)
            _hovered = null;
        wnd.parentWnd = null;
    }

    /// <summary>The foremost stage that has a window there.</summary>
    public _AKVBaseGuiStage? KVGUIHitTestStage(Vector2 pos) => _stages.Count == 0 ? null : StageAt(pos);

    /// <summary>Draws all stages, and over them what is dragged.</summary>
    public void KVGUIPain()
    {
        foreach (var stage in KVGUIBaseWnd.InPaintOrder(_stages))
            stage._KVGUIPain();
        KVGUIDragItemMgr.instance.painDragWnd();
    }

    /// <summary>Hands a key to the window that has the keyboard; the tab key leads to the next one.</summary>
    /// <returns>Whether it was of use.</returns>
    public bool PressKey(Key key)
    {
        if (key != Key.Tab || focusWnd?.tabNextWnd is not { } next)
            return focusWnd?.OnPressKey(key) == true;
        next.focus();
        return true;
    }

    internal void _KVGUISetFocusWnd(KVGUIBaseWnd? wnd)
    {
        var last = focusWnd;
        focusWnd = wnd;
        last?._unfocus();
        wnd?._focus();
    }

    // The game, which shows no stage, looks in every frame and isn't to pay for it.
    _AKVBaseGuiStage? StageAt(Vector2 pos) =>
        KVGUIBaseWnd.InPaintOrder(_stages).LastOrDefault(stage => stage.isEnable && stage.KVGUIHitTestWnd(pos) != null);

    void CheckScreen()
    {
        var (newWidth, newHeight) = ((int)Screen.Width, (int)Screen.Height);
        if ((newWidth, newHeight) == (width, height))
            return;
        (width, height) = (newWidth, newHeight);
        screenSizeChgDelegate?.Invoke(width, height);
        foreach (var stage in _stages.ToArray())
            stage.KVGUIResetWndPos();
    }
}
