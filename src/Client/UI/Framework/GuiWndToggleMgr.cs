namespace Client.UI;

/// <summary>Windows of which one is shown at most.</summary>
public sealed class GuiWndToggleMgr(params IReadOnlyList<_IKVBasicUIWndInterface> windows)
{
    public void showWndAndHideOther(_IKVBasicUIWndInterface? shown)
    {
        foreach (var window in windows)
            _ = window == shown ? window.showWnd() : window.hideWnd();
    }

    public void hideAll() => showWndAndHideOther(null);
}
