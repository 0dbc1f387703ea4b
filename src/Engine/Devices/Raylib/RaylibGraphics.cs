/*
 * Keeps textures and render targets under their OpenGL ids, and draws lists of quads into a target
 * or, for target 0, the screen. Draw has the batcher arrange a list into vertices and commands,
 * uploads the vertices once, and runs each command with the shader of its material. Begin binds
 * the framebuffer and sets the viewport for each way of drawing, including that of
 * RaylibGraphics3D. Counts gather over a frame and are published by EndFrame.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Textures, targets and quads on OpenGL. Textures hold their top row first and premultiplied colours, so that
/// smoothing never draws dark edges; targets keep the same order.
/// </summary>
sealed unsafe class RaylibGraphics(RaylibDevice device) : IGraphics, IDisposable
{
    public const int Nearest = 0x2600;
    const int Linear = 0x2601, LinearMipNearest = 0x2701, LinearMipLinear = 0x2703, ClampToEdge = 0x812F;
    const int MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, Anisotropy = 0x3000, MipBias = 0x4000;

    /// <summary>
    /// A Framebuffer of 0 marks a plain texture. Quality is what SetQuality applied last, null
    /// until then.
    /// </summary>
    readonly record struct Picture(int Width, int Height, bool HasMips, uint Framebuffer, DrawQuality? Quality = null);

    /// <summary>
    /// The key of a target is the id of its colour texture, so one number serves both to draw into
    /// it and to draw it as a picture.
    /// </summary>
    readonly Dictionary<int, Picture> _pictures = [];
    readonly Batcher _batcher = new();
    readonly QuadBuffer _buffer = new();
    /// <summary>
    /// Indexed by the number of the shading, so the enum's values have to run from 0 without gaps.
    /// Entries are filled at first use or by WarmUp.
    /// </summary>
    readonly QuadShader?[] _shaders = new QuadShader?[Enum.GetValues<Shading>().Length];
    readonly uint _white = Rlgl.GetTextureIdDefault();
    DrawCounts _drawing;

    public int TextureCount => _pictures.Count;
    public DrawCounts Counts { get; private set; }

    public int MakeTexture(int width, int height, ReadOnlySpan<byte> rgba, bool smooth = true)
    {
        // Pages that are filled bit by bit are drawn at their own size.
        var hasMips = smooth && !rgba.IsEmpty;
        // With mips, the bytes must hold the pixels of all levels, not just those of the full
        // size.
        Check(rgba, hasMips ? Mips.PixelCount(width, height) : width * height);
        uint id;
        // Without pixels the device would leave there what stood there before. A large array would have all memory collected.
        var blank = rgba.IsEmpty ? NativeMemory.AllocZeroed((nuint)(width * height), 4) : null;
        // Pinning an empty span gives a null pointer, which is when the zeroed block takes its
        // place.
        fixed (byte* data = rgba)
            id = Rlgl.LoadTexture(
                blank == null ? data : blank, width, height, PixelFormat.UncompressedR8G8B8A8, hasMips ? Mips.Count(width, height) : 1);
        // Freeing null does nothing, so this suits both cases.
        NativeMemory.Free(blank);
        var usual = smooth ? Linear : Nearest;
        // Between two levels a processor has to read both.
        var withMips = RaylibLog.IsSoftwareDrawn ? LinearMipNearest : LinearMipLinear;
        // Smaller levels only help when shrinking, so enlarging gets the filter without mips.
        SetFilter(id, hasMips ? withMips : usual, usual);
        _pictures[(int)id] = new Picture(width, height, hasMips, 0);
        return (int)id;
    }

    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
    {
        if (!_pictures.ContainsKey(texture))
            return;
        Check(rgba, width * height);
        fixed (byte* data = rgba)
            Rlgl.UpdateTexture((uint)texture, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, data);
    }

    /// <summary>
    /// Consists of a colour texture, which can be drawn later, and a depth buffer for meshes, which
    /// can't be read as a texture.
    /// </summary>
    public int MakeTarget(int width, int height)
    {
        var id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        SetFilter(id, Linear, Linear);
        // Its id isn't kept, since rlgl deletes the depth attachment along with the framebuffer.
        var depth = Rlgl.LoadTextureDepth(width, height, true);
        var framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(framebuffer, id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        _pictures[(int)id] = new Picture(width, height, false, framebuffer);
        // A new texture without data has undefined contents. Clear finds the framebuffer through
        // _pictures, so the entry has to be made first.
        Clear(Color.Clear, (int)id);
        return (int)id;
    }

    /// <summary>
    /// An unknown id is ignored, so freeing twice does nothing the second time.
    /// </summary>
    public void Free(int texture)
    {
        if (!_pictures.Remove(texture, out var picture))
            return;
        if (picture.Framebuffer != 0)
            Rlgl.UnloadFramebuffer(picture.Framebuffer);
        Rlgl.UnloadTexture((uint)texture);
    }

    public void Clear(Color color, int target = 0)
    {
        Begin(target);
        Rlgl.ClearColor(Channel(color.R), Channel(color.G), Channel(color.B), (byte)(color.A * 255));
        Rlgl.ClearScreenBuffers();

        // Multiplies by alpha, as all stored colours are: a red of 1 at an alpha of 0.5 becomes
        // 128.
        byte Channel(float value) => (byte)(Math.Clamp(value * color.A, 0, 1) * 255 + 0.5f);
    }

    public void Draw(DrawList list, int target = 0)
    {
        if (list.QuadCount == 0)
            return;
        var size = Begin(target);
        // Quads cover one another by their order alone. Culling is off as well, because turning y
        // over for a target also reverses which way round the corners go.
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        // The first quad of each command counts within the vertices that this call arranges, so
        // both must come from the same call.
        _batcher.Arrange(list);
        _buffer.Fill(_batcher.Vertices);
        // Places are y up. A target's first row is its top one, while the screen's is its bottom one.
        var toTarget = target == 0 ? new Vector4(2 / size.X, 2 / size.Y, -1, -1) : new Vector4(2 / size.X, -2 / size.Y, -1, 1);
        foreach (var command in _batcher.Commands)
        {
            // A reference into the array, so that the assignment below stores the new shader there
            // and it is compiled only once.
            ref var shader = ref _shaders[(int)(command.Material?.Shading ?? Shading.Plain)];
            shader ??= new QuadShader(command.Material?.Shading ?? Shading.Plain);
            shader.Use(toTarget, command.Material);
            Rlgl.ActiveTextureSlot(0);
            // Texture 0 stands for plain white, which leaves just the tint.
            Rlgl.EnableTexture(command.Texture == 0 ? _white : (uint)command.Texture);
            _buffer.Draw(command.FirstQuad, command.QuadCount);
        }
        _buffer.End();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        _drawing += _batcher.Counts;
    }

    /// <summary>
    /// Compiling takes time that would otherwise fall into the first Draw that needs a shading.
    /// </summary>
    public void WarmUp()
    {
        foreach (var shading in Enum.GetValues<Shading>())
            _shaders[(int)shading] ??= new QuadShader(shading);
    }

    public void EndFrame()
    {
        // Readers of Counts see the last finished frame, never one that is half drawn.
        Counts = _drawing;
        _drawing = default;
    }

    /// <summary>What has been drawn since the last swap, as PNG.</summary>
    public byte[] ReadScreen()
    {
        // Makes the screen the framebuffer that is read, whichever target was drawn into last.
        var size = Begin(0);
        var (width, height) = ((int)size.X, (int)size.Y);
        // rlgl returns the top row first, so the image needs no turning. The memory is the
        // library's, hence the release in the finally block.
        var pixels = Rlgl.ReadScreenPixels(width, height);
        try
        {
            using var image = SKImage.FromPixelCopy(
                new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque),
                (IntPtr)pixels);
            using var png = image.Encode(SKEncodedImageFormat.Png, 100);
            return png.ToArray();
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }

    public void Dispose()
    {
        // Works on a copy of the keys, since Free removes entries during the loop.
        foreach (var texture in _pictures.Keys.ToArray())
            Free(texture);
        foreach (var shader in _shaders)
            shader?.Dispose();
        _buffer.Dispose();
    }

    /// <summary>Draws into the target from now on; returns its size.</summary>
    internal Vector2 Begin(int target)
    {
        // An id that isn't a known picture throws here.
        var picture = target == 0 ? default : _pictures[target];
        var size = target == 0 ? device.ScreenSize : new Vector2(picture.Width, picture.Height);
        if (target == 0)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(picture.Framebuffer);
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        return size;
    }

    /// <summary>For what lies on meshes; the canvas stays sharp on every machine.</summary>
    internal void SetQuality(int texture)
    {
        var quality = DrawQuality.Current;
        // Without mips there is nothing to limit, and an unchanged quality spares the calls for
        // each batch that uses the texture.
        if (!_pictures.TryGetValue(texture, out var picture) || !picture.HasMips || picture.Quality == quality)
            return;
        _pictures[texture] = picture with { Quality = quality };
        // The library takes the bias as a whole number of hundredths.
        Rlgl.TextureParameters((uint)texture, MipBias, 100 * quality.MipLimit);
        // Last, since setting anything else takes it back.
        if (quality.IsAnisotropic)
            Rlgl.TextureParameters((uint)texture, Anisotropy, 4);
    }

    public static void SetFilter(uint id, int min, int mag)
    {
        Rlgl.TextureParameters(id, MinFilter, min);
        Rlgl.TextureParameters(id, MagFilter, mag);
        // Otherwise smoothing at an edge would mix in the opposite edge of the picture.
        Rlgl.TextureParameters(id, WrapS, ClampToEdge);
        Rlgl.TextureParameters(id, WrapT, ClampToEdge);
    }

    static void Check(ReadOnlySpan<byte> rgba, int pixelCount)
    {
        // Four bytes make a pixel. An empty span passes, since it asks for a blank texture.
        if (!rgba.IsEmpty && rgba.Length != pixelCount * 4)
            throw new ArgumentException($"{pixelCount} pixels need {pixelCount * 4} bytes, not {rgba.Length}");
    }
}
