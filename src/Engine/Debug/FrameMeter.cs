/*
 * Gathers frame times, allocated bytes and draw counts and shows them as text. While shown, Update
 * sums up each frame, and once half a second has passed it writes the text and starts the sums
 * anew. Draw hangs on DebugGui's Drawing event only while shown, and paints the latest text.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows what frames cost, in a corner, while a key has it switched on.</summary>
public sealed class FrameMeter : Behaviour, IUpdate
{
    const Key Switch = Key.F3;
    const double Interval = 0.5;
    const float Letters = 10;

    readonly List<Func<double, string>> _others = [];
    bool _isShown;
    string _text = "";
    int _frames;
    double _since, _longest;
    long _bytes;
    Vector2 _taken;

    /// <summary>Shows a line of someone else too. It gets the seconds since the last one.</summary>
    public void Add(Func<double, string> line) => _others.Add(line);

    public void Update()
    {
        if (World.Current.Input.WentDown(Switch))
            Show(!_isShown);
        if (!_isShown)
            return;
        _frames++;
        _longest = Math.Max(_longest, Time.UnscaledDelta);
        // Until the interval is over, Draw repeats the old text, which is empty before the first
        // one.
        if (Time.Real - _since < Interval)
            return;
        var counts = World.Current.Device.Graphics.Counts;
        var space = World.Current.Device.Graphics3D.Counts;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        // At least one frame has been counted here, so the divisions hold: 30 frames in 0.5 s give
        // 16.7 ms.
        _text = $"""
            {(Time.Real - _since) / _frames * 1000:0.0} ms a frame, {_longest * 1000:0.0} at most, {World.Current.Cost * 1000:0.0} of work
            {(bytes - _bytes) / _frames:#,0} bytes a frame, {GC.GetTotalMemory(false) >> 20} MB held, {GC.CollectionCount(0)} collections
            {counts.DrawCalls} draw calls, {counts.Quads} quads, {counts.Textures} of {World.Current.Device.Graphics.TextureCount} textures
            {space.DrawCalls} draw calls for the world, {space.Instances} things, {space.Triangles:#,0} triangles
            """;
        foreach (var line in _others)
            _text += "\n" + line(Time.Real - _since);
        Restart();
    }

    protected override void OnDisable() => Show(false);

    void Show(bool isShown)
    {
        // Keeps Draw from being subscribed twice, and lets OnDisable come while nothing is shown.
        if (_isShown == isShown)
            return;
        _isShown = isShown;
        if (isShown)
            DebugGui.Current.Drawing += Draw;
        else
            DebugGui.Current.Drawing -= Draw;
        Restart();
    }

    // Writing the text is no part of what the game allocates.
    void Restart()
    {
        _frames = 0;
        _longest = 0;
        _since = Time.Real;
        _bytes = GC.GetAllocatedBytesForCurrentThread();
    }

    void Draw(DebugGui gui)
    {
        var device = World.Current.Device;
        // 144 dpi gives letters of 15; 96 and less keep 10.
        var size = MathF.Round(Letters * MathF.Max(1, device.Dpi / 96));
        // The backdrop goes beneath the letters, so it is drawn first, with the size the label
        // took last time.
        gui.Area(new Rect(0, 0, _taken.X + size, _taken.Y + size), new Color(0, 0, 0, 0.6f));
        _taken = gui.Label(
            new Rect(size / 2, size / 2, device.ScreenSize.X - size, 0),
            _text,
            new DebugTextStyle { Color = Color.White, Size = size }).Size;
    }
}
