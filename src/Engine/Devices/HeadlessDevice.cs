using System.Numerics;

namespace Engine;

/// <summary>A machine without window, graphics and sound. It counts what it is asked to keep.</summary>
public sealed class HeadlessDevice : IDevice, IGraphics
{
    /// <summary>Every so many pixels of a picture its opacity is kept.</summary>
    const int Coarse = 4;

    /// <summary>By texture; empty for what is drawn into, such as letters and what cameras see.</summary>
    readonly Dictionary<int, (int Columns, byte[] Alpha)> _textures = [];
    readonly Batcher _batcher = new();
    DrawCounts _drawing;
    int _lastTexture;

    public bool HasScreen => false;
    public bool IsTimed { get; init; }
    public Vector2 ScreenSize { get; private set; } = new(540, 960);
    public float Dpi => 96;
    public string Clipboard { get; set; } = "";

    /// <summary>As a test wants it.</summary>
    public int MemoryMB { get; set; } = 8192;

    public bool IsMemoryShort { get; set; }
    public int ProcessorMHz { get; set; }
    public bool IsFullScreen { get; set; }
    public long FreeStorage { get; set; } = 1L << 40;

    public Reachability Network { get; set; } = Reachability.LocalArea;
    public bool IsFocused { get; set; } = true;
    public bool IsMinimized { get; set; }

    public IGraphics Graphics => this;
    public IGraphics3D Graphics3D { get; } = new HeadlessGraphics3D();
    public int TextureCount => _textures.Count;
    public DrawCounts Counts { get; private set; }

    public bool Poll(Input input) => true;
    public void Resize(int width, int height) => ScreenSize = new Vector2(width, height);
    public void Present(bool keep = false)
    {
        Counts = _drawing;
        _drawing = default;
    }
    public byte[] Screenshot() => [];

    public int MakeTexture(int width, int height, ReadOnlySpan<byte> rgba, bool smooth = true)
    {
        var columns = (width + Coarse - 1) / Coarse;
        var alpha = rgba.IsEmpty ? [] : new byte[columns * ((height + Coarse - 1) / Coarse)];
        for (var i = 0; i < alpha.Length; i++)
            alpha[i] = rgba[(i / columns * width + i % columns) * Coarse * 4 + 3];
        _textures.Add(++_lastTexture, (columns, alpha));
        return _lastTexture;
    }

    /// <summary>How opaque a texture is around a place, from 0 to 1; null if it is drawn into.</summary>
    /// <param name="texture">0 for a plain area.</param>
    public float? OpacityAt(int texture, Vector2 uv)
    {
        if (texture == 0)
            return 1;
        if (!_textures.TryGetValue(texture, out var picture) || picture.Alpha.Length == 0)
            return null;
        var (columns, rows) = (picture.Columns, picture.Alpha.Length / picture.Columns);
        var column = Math.Clamp((int)(uv.X * columns), 0, columns - 1);
        return picture.Alpha[Math.Clamp((int)(uv.Y * rows), 0, rows - 1) * columns + column] / 255f;
    }

    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba) { }
    public int MakeTarget(int width, int height) => MakeTexture(width, height, default);
    public void Free(int texture) => _textures.Remove(texture);

    public void Draw(DrawList list, int target = 0)
    {
        _batcher.Arrange(list);
        _drawing += _batcher.Counts;
    }

    public void Dispose() { }
}
