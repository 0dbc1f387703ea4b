/*
 * Samples memory use at a fixed interval and lists the samples in a scrolling panel. A loop
 * started in OnCreate calls setInfo, which adds a line to _lines, and Draw shows these lines with
 * buttons to clear them or to log the memory manager's state. The loop ends with _life in
 * OnDestroy, so switching the overlay off stops only the drawing.
 */
namespace Client.App;

/// <summary>Shows every five seconds what the caches take, for developers.</summary>
public sealed class QXMemoryMono : DebugOverlay
{
    const double Interval = 5;
    const float Size = 30, Row = 40;

    readonly List<string> _lines = [];
    readonly Scope _life = new();
    float _scroll;

    public int limitCount = 10;

    protected override void OnCreate() => _life.Run(async () =>
    {
        while (true)
        {
            // Waits first, so the panel is empty for the first five seconds.
            await _life.Wait(Interval);
            setInfo();
        }
    });

    protected override void OnDestroy() => _life.Dispose();

    protected override void Draw(DebugGui gui)
    {
        gui.Area(new Rect(50, 50, 800, 500), new Color(0, 0, 0, 0.7f));
        gui.Label(new Rect(60, 55, 780, Row), "内存监控5秒/次", Color.White, Size);
        // With the SDK a line begins with the platform's figures and a line break, so it needs two
        // rows.
        var height = QXSDKMgr.instance.isUseSDK ? 2 * Row : Row;
        gui.BeginScroll(new Rect(60, 100, 780, 340), _lines.Count * height, ref _scroll);
        for (var i = 0; i < _lines.Count; i++)
            gui.Label(new Rect(0, i * height, 780, height), _lines[i], Color.White, Size * 0.8f);
        gui.EndScroll();
        if (gui.Button(new Rect(60, 450, 380, 80), "清除", Size))
            _lines.Clear();
        if (gui.Button(new Rect(460, 450, 380, 80), "输出当前memoryMgrLog", Size))
            Log.Info($"{QXMemoryMgr.instance}");
    }

    void setInfo()
    {
        // Checked before the new line is added, so with a limit of 10 the list levels off at 11.
        if (_lines.Count > limitCount)
            _lines.RemoveAt(0);
        var platform = QXSDKMgr.instance.isUseSDK && QXSDKMgr.instance.getCurrentMemory() is { } told
            ? $"【SDK监控内存】:Unique:{told.UniqueMemory};Total:{told.TotalMemory};\n" : "";
        var memory = QXMemoryMgr.instance;
        _lines.Add(
            $"{platform}【自己监控内存】:{(int)memory.getTotalMemory()}M;     "
                + $"{memory.memoryLimit}:{memory.memoryReleaseLeft}:{memory.sfxHoldCount}");
    }
}
