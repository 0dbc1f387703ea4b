/*
 * Turns stored pictures into textures and sprites in two steps: the outer method parses or decodes
 * on the calling thread, and the function it returns makes the asset on the main thread. Plain
 * pixels and encoded pictures both land in a buffer from Room, which Finish completes with mip
 * levels and later uploads. A sprite reads no pixels; its second step finds the page texture and
 * checks the area against it.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Textures are stored as PNG, as WebP, or as plain pixels with their size beside them; sprites as an area of a texture.
/// </summary>
static class PictureReaders
{
    const int MaxSide = 8192;

    public static Func<Asset> Texture(ObjectData data) =>
        data.Values.TryGetValue("size", out var size) ? Plain(data, size.Split(' ')) : Decode(data.Name, data.Bytes(), MaxSide);

    /// <summary>On any thread; the texture itself is made on the main thread.</summary>
    public static Func<Texture> Decode(string name, byte[] bytes, int maxSide)
    {
        using var codec = SKCodec.Create(new MemoryStream(bytes)) ?? throw new InvalidDataException($"{name} is no picture");
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        // The header gives the size, so an oversized picture is refused before memory is taken for
        // its pixels.
        if (width < 1 || width > maxSide || height < 1 || height > maxSide)
            throw new InvalidDataException($"{name} measures {width} x {height}");
        var pixels = Room(width, height);
        if (codec.GetPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), pixels.Data) != SKCodecResult.Success)
            throw new InvalidDataException($"{name} is damaged");
        return Finish(name, width, height, pixels);
    }

    static Func<Asset> Plain(ObjectData data, string[] size)
    {
        // The single & runs both parses, so both sides are assigned. A lone "64" is first and last
        // cell at once and means 64 x 64.
        var isSize = int.TryParse(size[0], out var width) & int.TryParse(size[^1], out var height);
        SKData? pixels = null;
        data.Read(length =>
        {
            // The sides are checked before they are multiplied: at most 8192 * 8192 * 4 =
            // 268435456, which fits an int.
            if (!isSize || width is < 1 or > MaxSide || height is < 1 or > MaxSide || length != width * height * 4)
                throw new InvalidDataException($"{data.Name} has {length} bytes for {string.Join(" x ", size)} pixels");
            pixels = Room(width, height);
            // The buffer has room for the mip levels too; the file fills only the full-size
            // picture at its start.
            return pixels.Span[..length];
        });
        return Finish(data.Name, width, height, pixels!);
    }

    /// <summary>Outside managed memory: large arrays would have it collected again and again.</summary>
    static SKData Room(int width, int height) => SKData.Create(4 * Mips.PixelCount(width, height));

    static Func<Texture> Finish(string name, int width, int height, SKData pixels)
    {
        Mips.Fill(pixels.Span, width, height);
        // Frees the pixels after the upload, even a failed one, so it may run only once.
        return () =>
        {
            using (pixels)
                return Engine.Texture.FromPixels(name, width, height, pixels.Span);
        };
    }

    public static Func<Asset> Sprite(ObjectData data)
    {
        var area = Numbers(data, "area");
        var border = data.Values.ContainsKey("border") ? Numbers(data, "border") : Vector4.Zero;
        var scale = data.Values.TryGetValue("scale", out var text) ? float.Parse(text, CultureInfo.InvariantCulture) : 1;
        return () =>
        {
            // Has to wait for the main thread, where alone references may be resolved; only then
            // is the page's size known.
            var page = data.Reference<Texture>("needs");
            var sprite = new Sprite
            {
                Name = data.Name, Texture = page, Area = new Rect(area.X, area.Y, area.Z, area.W), Border = border, PixelsPerUnit = scale,
            };
            if (area.X < 0 || area.Y < 0 || sprite.Area.Right > page.Width || sprite.Area.Top > page.Height || scale <= 0)
                throw new InvalidDataException($"{data.Name} lies outside its page");
            // Comes after the check, so that a refused sprite takes no hold on the page.
            sprite.Hold(page);
            return sprite;
        };
    }

    static Vector4 Numbers(ObjectData data, string value)
    {
        // A missing value becomes one empty cell and fails the count below.
        var cells = data.Values.GetValueOrDefault(value, "").Split(' ');
        Span<float> numbers = stackalloc float[4];
        if (cells.Length != 4)
            throw new InvalidDataException($"{data.Name} has no '{value}' of four numbers");
        for (var i = 0; i < 4; i++)
            numbers[i] = float.Parse(cells[i], CultureInfo.InvariantCulture);
        return new Vector4(numbers);
    }
}
