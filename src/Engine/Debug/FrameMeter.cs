using System.Numerics;

namespace Engine;

/// <summary>Shows what frames cost, while a key has it switched on.</summary>
public sealed class FrameMeter : Behaviour, IUpdate
{
    const Key Switch = Key.F3;
    const double Interval = 0.5;

    readonly UIPainter _painter = new() { ToPixels = Matrix3x2.Identity };
    readonly TextBlock _block = new();
    bool _isShown;
    string _text = "";
    int _frames;
    double _since, _longest;
    long _bytes;

    public void Update()
    {
        if (World.Current.Input.WentDown(Switch))
            Show(!_isShown);
        if (!_isShown)
            return;
        _frames++;
        _longest = Math.Max(_longest, Time.UnscaledDelta);
        if (Time.Real - _since < Interval)
            return;
        var counts = World.Current.Device.Graphics.Counts;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        _text = $"""
            {(Time.Real - _since) / _frames * 1000:0.0} ms a frame, {_longest * 1000:0.0} at most, {World.Current.Cost * 1000:0.0} of work
            {(bytes - _bytes) / _frames:#,0} bytes a frame, {GC.GetTotalMemory(false) >> 20} MB held, {GC.CollectionCount(0)} collections
            {counts.DrawCalls} draw calls, {counts.Quads} quads, {counts.Textures} of {World.Current.Device.Graphics.TextureCount} textures
            """;
        Restart();
    }

    protected override void OnDisable() => Show(false);

    void Show(bool isShown)
    {
        if (_isShown == isShown)
            return;
        _isShown = isShown;
        if (isShown)
            World.Current.DrawingOverlays += Draw;
        else
            World.Current.DrawingOverlays -= Draw;
        Restart();
    }

    // Writing the text is no part of what the game allocates.
    void Restart() =>
        (_frames, _longest, _since, _bytes) = (0, 0, Time.Real, GC.GetAllocatedBytesForCurrentThread());

    void Draw()
    {
        var screen = World.Current.Device.ScreenSize;
        var size = MathF.Max(11, screen.X / 42);
        _block.Set(_text, new TextStyle { Size = size, Rich = false });
        _painter.List.Clear();
        _painter.Clip = new Rect(0, 0, screen.X, screen.Y);
        _painter.Quad(new Rect(0, screen.Y - _block.Size.Y - size, screen.X, _block.Size.Y + size), null, new Color(0, 0, 0, 0.6f));
        _painter.Text(_block, new Vector2(size / 2, screen.Y - size / 2), Color.White);
        World.Current.Device.Graphics.Draw(_painter.List);
    }
}
