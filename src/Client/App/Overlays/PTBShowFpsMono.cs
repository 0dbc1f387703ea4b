using System.Globalization;

namespace Client.App;

/// <summary>Shows how many frames were how fast, for developers.</summary>
public sealed class PTBShowFpsMono : DebugOverlay, IUpdate
{
    const int Width = 10, Top = 6;

    /// <summary>Frames at 0 to 9 a second, 10 to 19 and so on; those at 60 or more are the last.</summary>
    readonly int[] _counts = new int[Top + 1];

    public void Update()
    {
        ZRFpsAndPingMgr.instance.tick();
        _counts[Math.Min((int)(1 / Math.Max(Time.UnscaledDelta, 0.001)) / Width, Top)]++;
    }

    protected override void Draw(DebugGui gui)
    {
        if (gui.Button(new Rect(200, 10, 100, 50), "清除Ping"))
        {
            Array.Clear(_counts);
            return;
        }
        var text = string.Create(CultureInfo.InvariantCulture, $"avg fps: {ZRFpsAndPingMgr.instance.fpsValue:f2}\n\n60 - {_counts[Top]}");
        for (var i = Top - 1; i >= 0; i--)
            text += $"\n\n{i * Width} ~ {i * Width + 5} - {_counts[i]}";
        gui.Label(new Rect(10, 10, 150, 275), text, Color.White);
    }
}
