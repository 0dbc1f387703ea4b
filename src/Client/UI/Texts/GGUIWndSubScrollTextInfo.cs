/*
 * Passes queued messages through a fixed set of labels that are used again and again. setShowData
 * fills _waiting and shows the window, and _onShowWnd starts Move for every frame. Move shifts the
 * labels, refills the free ones and hides the window once nothing runs or waits.
 */
namespace Client.UI;

public sealed class GGUIMonoSubScrollTextInfo : _A_GGUI_BasicUIWndMono
{
    public Label txtInfoOne, txtInfoTwo, txtInfoThree;
    public UIRect transViewportArea;

    /// <summary>Blanks after each message.</summary>
    public int showSpace = 12;

    /// <summary>Units a second.</summary>
    public float fMoveSpeed = 140;
}

/// <summary>News that pass once from right to left. It hides itself after the last.</summary>
[Window]
public sealed partial class GGUIWndSubScrollTextInfo : _A_GGUI_SubWnd<GGUIMonoSubScrollTextInfo>
{
    readonly Queue<string> _waiting = [];
    RunningLabel[] _labels = [];

    public void setShowData(IReadOnlyList<string>? messages)
    {
        if (messages is not { Count: > 0 })
            return;
        foreach (var message in messages)
            _waiting.Enqueue(message);
        _ = showWnd();
    }

    protected override void _onWndInitDone() =>
        _labels = Array.ConvertAll([wnd.txtInfoOne, wnd.txtInfoTwo, wnd.txtInfoThree], label => new RunningLabel(
            label,
            wnd.transViewportArea));

    protected override void _onShowWnd()
    {
        // Empties what an earlier showing left in the labels; messages still in _waiting are kept.
        Array.ForEach(_labels, static label => label.Put("", 0));
        scope.EveryFrame(Move);
    }

    void Move()
    {
        // The next one comes from the right edge, also after a pause.
        var end = wnd.transViewportArea.Width;
        var isRunning = false;
        foreach (var label in _labels)
        {
            if (label.Width <= 0)
                continue;
            label.Left -= wnd.fMoveSpeed * (float)Time.Delta;
            // All labels must have moved before one is refilled, since end has to be the rightmost
            // edge. In a view 800 wide, a label ending at 900 puts the next at 900, one ending at
            // 300 puts it at 800.
            end = Math.Max(end, label.Right);
        }
        foreach (var label in _labels)
        {
            // Free is a label that is empty or wholly past the left edge. Without a waiting
            // message it gets "", whose width of 0 keeps isRunning false.
            if (label.Width == 0 || label.Right < 0)
                label.Put(_waiting.TryDequeue(out var next) ? next : "", end, wnd.showSpace);
            end = Math.Max(end, label.Right);
            isRunning |= label.Width > 0;
        }
        if (!isRunning && _waiting.Count == 0)
            _ = hideWnd();
    }
}
