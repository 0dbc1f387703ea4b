using System.Numerics;

namespace Engine;

/// <summary>A machine without window, graphics and sound. It counts what it is asked to keep.</summary>
public sealed class HeadlessDevice : IDevice, IGraphics
{
    readonly HashSet<int> _textures = [];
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
        _textures.Add(++_lastTexture);
        return _lastTexture;
    }

    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba) { }
    public int MakeTarget(int width, int height) => MakeTexture(width, height, default);
    public void Free(int texture) => _textures.Remove(texture);

    public void Draw(DrawList list, int target = 0)
    {
        _batcher.Arrange(list);
        _drawing += _batcher.Counts;
    }

    public void Clear(Color color, int target = 0) { }
    public void Dispose() { }
}
