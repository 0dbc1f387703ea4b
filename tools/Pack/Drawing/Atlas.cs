using System.Globalization;
using Engine;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Lays pictures out on few large pages: what is drawn from one page is drawn at once.</summary>
static class Atlas
{
    const int MostSide = 4096;

    /// <summary>Free pixels around each picture, so that a shrunken page doesn't mix neighbours.</summary>
    const int Gap = 4;

    /// <summary>What has more pixels is on a page of its own, which is read only where it is shown.</summary>
    const int MostShared = 512 * 512;

    /// <summary>Adds the pages as page0, page1 ... to one bundle, and a sprite a picture to the same or another one.</summary>
    /// <param name="first">The names of those that fill the first page, apart from all others.</param>
    public static void Write(
        IEnumerable<Picture> pictures, string name, BundleWriter pages, string pagesPath, BundleWriter sprites, params string[] first)
    {
        var sorted = pictures.OrderByDescending(p => p.Bitmap.Height)
            .ThenByDescending(p => p.Bitmap.Width)
            .ThenBy(p => p.Name, StringComparer.Ordinal)
            .ToLookup(p =>
                first.Contains(p.Name) ? 0
                : p.Bitmap.Width * p.Bitmap.Height <= MostShared ? 1
                : 2);
        var places = Share([.. sorted[0]], 0);
        places.AddRange(Share([.. sorted[1]], NextPage()));
        foreach (var picture in sorted[2])
            places.Add((picture, NextPage(), Gap, Gap));
        foreach (var group in places.GroupBy(p => p.Page))
            Draw([.. group], $"{name}{group.Key}", pages);
        foreach (var (picture, on, left, top) in places.OrderBy(p => p.Picture.Name, StringComparer.Ordinal))
            sprites.Add(
                picture.Name,
                "sprite",
                null,
                ("needs", $"{pagesPath}#{name}{on}"),
                ("area", $"{left} {top} {picture.Bitmap.Width} {picture.Bitmap.Height}"),
                ("border", string.Create(
                    CultureInfo.InvariantCulture,
                    $"{picture.Border.X} {picture.Border.Y} {picture.Border.X} {picture.Border.Y}")),
                ("scale", picture.Scale.ToString(CultureInfo.InvariantCulture)));

        int NextPage() => places.Count == 0 ? 0 : places[^1].Page + 1;
    }

    static List<(Picture Picture, int Page, int X, int Y)> Share(Picture[] pictures, int page)
    {
        var places = new List<(Picture, int, int, int)>();
        if (pictures.Length == 0)
            return places;
        // About as wide as high, so that few pixels stay empty.
        var pixels = pictures.Sum(static p => (p.Bitmap.Width + 2f * Gap) * (p.Bitmap.Height + 2 * Gap));
        var width = Math.Clamp((int)MathF.Sqrt(pixels * 1.1f), pictures.Max(static p => Steps(p.Bitmap.Width)) * Gap, MostSide);
        // How far each column of the page is filled. All is measured in steps of the gap.
        var columns = new int[width / Gap];
        foreach (var picture in pictures)
        {
            var across = Steps(picture.Bitmap.Width);
            var down = Steps(picture.Bitmap.Height);
            // Where it comes to lie if it falls.
            var (x, y) = Enumerable.Range(0, columns.Length - across + 1)
                .Select(x => (x, columns.Skip(x).Take(across).Max()))
                .MinBy(static place => place.Item2);
            if ((y + down) * Gap > MostSide)
            {
                columns.AsSpan().Clear();
                page++;
                x = 0;
                y = 0;
            }
            places.Add((picture, page, (x + 1) * Gap, (y + 1) * Gap));
            columns.AsSpan(x, across).Fill(y + down);
        }
        return places;

        static int Steps(int side) => (side + 3 * Gap - 1) / Gap;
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
                        canvas.DrawBitmap(
                            picture.Bitmap,
                            x + (i % 3 - 1) * picture.Bitmap.Width,
                            y + (i / 3 - 1) * picture.Bitmap.Height,
                            SKSamplingOptions.Default,
                            copy);
                    canvas.Restore();
                }
                else
                    canvas.DrawBitmap(picture.Bitmap, x, y, SKSamplingOptions.Default, copy);
            }
        }
        // Stored plainly, it is read three times as fast as a PNG.
        pages.Add(name, "texture", page.GetPixelSpan().ToArray(), ("size", $"{width} {height}"));

        static int Round(int size) => (size + 63) / 64 * 64;
    }
}
