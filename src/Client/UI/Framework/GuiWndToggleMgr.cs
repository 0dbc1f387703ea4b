/*
 * Keeps a list of windows and switches between them, so that showing one hides the rest. Windows
 * come in through the constructor or registerWnd, and showWndAndHideOther then walks the list. It
 * works only on what is registered at that moment.
 */
namespace Client.UI;

/// <summary>Windows of which one is shown at most.</summary>
public sealed class GuiWndToggleMgr(params IEnumerable<_IKVBasicUIWndInterface> windows)
{
    /// <summary>
    /// A copy of its own, so later changes to the caller's collection don't reach it. The duplicate
    /// check in registerWnd is not applied to these first windows.
    /// </summary>
    readonly List<_IKVBasicUIWndInterface> _windows = [.. windows];

    public void registerWnd(_IKVBasicUIWndInterface? wnd)
    {
        if (wnd == null)
            return;
        if (_windows.Contains(wnd))
            ZRDebuger.LogError($"添加了重复的Wnd {wnd}");
        else
            _windows.Add(wnd);
    }

    public void unRegisterWnd(_IKVBasicUIWndInterface? wnd)
    {
        if (wnd != null && !_windows.Remove(wnd))
            ZRDebuger.LogError($"尝试移除不存在的Wnd {wnd}");
    }

    /// <summary>
    /// Only forgets the windows; those that are shown stay shown.
    /// </summary>
    public void clearRegister() => _windows.Clear();

    /// <summary>Shows the window if it is registered, and hides all others.</summary>
    public void showWndAndHideOther(_IKVBasicUIWndInterface? wnd)
    {
        if (wnd == null)
            return;
        // Reported only for an empty list. If other windows are registered but this one is not,
        // they are all hidden and nothing is shown.
        if (_windows.Count == 0)
            ZRDebuger.LogError($"需要先注册Wnd {wnd}");
        foreach (var window in _windows)
            _ = window == wnd ? window.showWnd() : window.hideWnd();
    }

    public void hideAll() => _windows.ForEach(static window => window.hideWnd());
}
