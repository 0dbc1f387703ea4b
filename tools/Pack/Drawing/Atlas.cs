using System.Globalization;
using System.Runtime.InteropServices;
using Engine;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Lays pictures out on few large pages: what is drawn from one page is drawn at once.</summary>
static class Atlas
{
    const int Width = 4096, MostHeight = 4096;

    /// <summary>Free pixels around each picture, so that a shrunken page doesn't mix neighbours.</summary>
    const int Gap = 8;

    /// <summary>Adds the pages as page0, page1 ... to one bundle, and a sprite a picture to the same or another one.</summary>
    public static void Write(IEnumerable<Picture> pictures, string name, BundleWriter pages, string pagesPath, BundleWriter sprites)
    {
        var sorted = pictures.OrderByDescending(p => p.Bitmap.Height).ThenByDescending(p => p.Bitmap.Width).ThenBy(p => p.Name, StringComparer.Ordinal);
        var places = new List<(Picture Picture, int Page, int X, int Y)>();
        var (page, x, y, shelf) = (0, 0, 0, 0);
        foreach (var picture in sorted)
        {
            var (width, height) = (picture.Bitmap.Width + 2 * Gap, picture.Bitmap.Height + 2 * Gap);
            if (width > Width || height > MostHeight)
                throw new InvalidDataException($"{picture.Name} is larger than a page");
            if (x + width > Width)
                (x, y, shelf) = (0, y + shelf, 0);
            if (y + height > MostHeight)
                (page, x, y, shelf) = (page + 1, 0, 0, 0);
            places.Add((picture, page, x + Gap, y + Gap));
            x += width;
            shelf = Math.Max(shelf, height);
        }
        foreach (var group in places.GroupBy(p => p.Page))
            Draw([.. group], $"{name}{group.Key}", pages);
        foreach (var (picture, on, left, top) in places.OrderBy(p => p.Picture.Name, StringComparer.Ordinal))
            sprites.Add(picture.Name, "sprite", null,
                ("needs", $"{pagesPath}#{name}{on}"),
                ("area", $"{left} {top} {picture.Bitmap.Width} {picture.Bitmap.Height}"),
                ("border", string.Create(CultureInfo.InvariantCulture, $"{picture.Border.X} {picture.Border.Y} {picture.Border.X} {picture.Border.Y}")),
                ("scale", picture.Scale.ToString(CultureInfo.InvariantCulture)));
    }

    static void Draw(List<(Picture Picture, int Page, int X, int Y)> places, string name, BundleWriter pages)
    {
        // As small as the pictures allow, in whole steps of the smaller pages that are made of it.
        var width = Round(places.Max(p => p.X + p.Picture.Bitmap.Width + Gap));
        var height = Round(places.Max(p => p.Y + p.Picture.Bitmap.Height + Gap));
        using var page = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(page))
        using (var copy = new SKPaint { BlendMode = SKBlendMode.Src })
        {
            canvas.Clear();
            foreach (var (picture, _, x, y) in places)
            {
                if (picture.IsTile)
                {
                    // The neighbours of a tile are its own other edges.
                    canvas.Save();
                    canvas.ClipRect(new SKRect(x - Gap, y - Gap, x + picture.Bitmap.Width + Gap, y + picture.Bitmap.Height + Gap));
                    for (var i = 0; i < 9; i++)
                        canvas.DrawBitmap(picture.Bitmap, x + (i % 3 - 1) * picture.Bitmap.Width, y + (i / 3 - 1) * picture.Bitmap.Height, SKSamplingOptions.Default, copy);
                    canvas.Restore();
                }
                else
                    canvas.DrawBitmap(picture.Bitmap, x, y, SKSamplingOptions.Default, copy);
            }
        }
        var pixels = MemoryMarshal.Cast<SKColor, uint>(page.Pixels.AsSpan());
        Bleed(pixels, width, height);
        // Stored plainly, it is read three times as fast as a PNG.
        foreach (ref var pixel in pixels)
            pixel = pixel & 0xFF00FF00 | pixel << 16 & 0xFF0000 | pixel >> 16 & 0xFF;
        pages.Add(name, "texture", MemoryMarshal.AsBytes(pixels).ToArray(), ("size", $"{width} {height}"));

        static int Round(int size) => (size + 63) / 64 * 64;
    }

    /// <summary>Gives clear pixels the colour of their neighbours, which smoothing mixes in: else dark seams appear.</summary>
    static void Bleed(Span<uint> pixels, int width, int height)
    {
        const uint opacity = 0xFF000000;
        var colored = new bool[pixels.Length];
        var edge = new Queue<int>();
        for (var i = 0; i < pixels.Length; i++)
            if (colored[i] = (pixels[i] & opacity) != 0)
                edge.Enqueue(i);
        for (var round = 0; round < Gap; round++)
            for (var left = edge.Count; left > 0; left--)
            {
                var i = edge.Dequeue();
                var x = i % width;
                if (x > 0)
                    Spread(pixels, i, i - 1);
                if (x < width - 1)
                    Spread(pixels, i, i + 1);
                if (i >= width)
                    Spread(pixels, i, i - width);
                if (i < width * (height - 1))
                    Spread(pixels, i, i + width);
            }

        void Spread(Span<uint> pixels, int from, int to)
        {
            if (colored[to])
                return;
            colored[to] = true;
            pixels[to] = pixels[from] & ~opacity;
            edge.Enqueue(to);
        }
    }
}
