using System.Numerics;

namespace Engine;

/// <summary>A picture in the memory of the graphics device.</summary>
public sealed class Texture : Asset
{
    Rect? _seen;
    long _seenAt = -1;

    Texture(int handle, int width, int height)
    {
        Handle = handle;
        Width = width;
        Height = height;
    }

    /// <summary>0 once freed.</summary>
    public int Handle { get; private set; }
    public int Width { get; }
    public int Height { get; }
    public Vector2 Size => new(Width, Height);

    /// <summary>Nothing is seen through it: a camera has filled all of it.</summary>
    public bool IsOpaque { get; internal set; }

    /// <summary>The pixels that the canvas shows in this frame, y up; null for all.</summary>
    internal Rect? Seen => _seenAt == Time.Frame ? _seen : null;

    static IGraphics Graphics => World.Current.Device.Graphics;

    /// <param name="rgba">As <see cref="IGraphics.MakeTexture"/> takes them.</param>
    public static Texture FromPixels(string name, int width, int height, ReadOnlySpan<byte> rgba, bool smooth = true) =>
        new(Graphics.MakeTexture(width, height, rgba, smooth), width, height) { Name = name };

    /// <summary>A picture from outside the game, as PNG, JPEG or WebP.</summary>
    /// <exception cref="InvalidDataException">It is none, or larger than that.</exception>
    public static async Task<Texture> Decode(string name, byte[] picture, int maxSide)
    {
        using var busy = World.Current.Main.Busy();
        return (await Task.Run(() => PictureReaders.Decode(name, picture, maxSide)))();
    }

    /// <summary>A texture that cameras and lists can draw into.</summary>
    public static Texture MakeTarget(string name, int width, int height) =>
        new(Graphics.MakeTarget(width, height), width, height) { Name = name };

    public void Update(int x, int y, int width, int height, ReadOnlySpan<byte> rgba) =>
        Graphics.UpdateTexture(Handle, x, y, width, height, rgba);

    /// <summary>Shows a part of it in this frame; with a second place all of it counts.</summary>
    internal void Show(Rect part)
    {
        _seen = _seenAt == Time.Frame ? null : part;
        _seenAt = Time.Frame;
    }

    protected override void Free()
    {
        if (Handle != 0)
            Graphics.Free(Handle);
        Handle = 0;
        IsOpaque = false;
    }
}
