/*
 * Collects warnings and errors from Log.Written, from construction until Dispose, and draws them
 * as a page of PTBDebug. AddLog fills the queue while draw and Texts read it, each under the lock
 * on _lines.
 */
using System.Diagnostics;

namespace Client.Core;

/// <summary>The page of the latest errors, with where they arose, and warnings.</summary>
public sealed class LogRenderer : IDebug, IDisposable
{
    const int maxCount = 120;

    readonly Queue<(string Text, Color Color)> _lines = new();
    float _scroll;
    float _height;

    public LogRenderer() => Log.Written += AddLog;

    public string debugName => "debug信息";

    /// <summary>The newest first.</summary>
    public string[] Texts
    {
        get
        {
            lock (_lines)
                return [.. _lines.Select(static line => line.Text).Reverse()];
        }
    }

    // Any thread may log while the page is drawn.
    public void AddLog(LogLevel level, string text)
    {
        if (level < LogLevel.Warning)
            return;
        // The trace skips AddLog's own frame and is taken here, while the caller is still on the
        // stack.
        var line = level == LogLevel.Error
            ? ($"{text}\n{new StackTrace(1)}", new Color(1, 0.6f, 0.55f))
            : (text, new Color(1, 0.9f, 0.3f));
        lock (_lines)
        {
            // At 120 lines the oldest makes room, so the queue stays within its limit.
            if (_lines.Count == maxCount)
                _lines.Dequeue();
            _lines.Enqueue(line);
        }
    }

    public void draw(DebugGui gui, Rect area)
    {
        var screen = World.Current.Device.ScreenSize;
        area = area with { Width = screen.X / 2, Height = screen.Y - 100 };
        gui.Area(area, new Color(0, 0, 0, 0.7f));
        // Label heights are known only after drawing, so the scroll range is the height that the
        // previous draw added up.
        gui.BeginScroll(area, _height, ref _scroll);
        _height = 0;
        lock (_lines)
            foreach (var (text, color) in _lines.Reverse())
                _height += gui.Label(new Rect(8, _height, area.Width - 16, 0), text, color) + 8;
        gui.EndScroll();
    }

    public void Dispose() => Log.Written -= AddLog;
}
