using System.Numerics;

namespace Engine;

/// <summary>
/// All glyphs in use, rasterised at the size they are seen at, on a few shared pages. When these are full, the page
/// that has not been drawn from for longest starts anew.
/// </summary>
sealed class GlyphAtlas : IDisposable
{
    const int PageSize = 1024, MaxPages = 6;

    static readonly Static<GlyphAtlas> s_current = new(() => new GlyphAtlas());

    readonly Dictionary<GlyphKey, (GlyphImage Image, GlyphPage? Page)> _images = [];
    readonly List<GlyphPage> _pages = [];
    readonly GlyphRaster _raster = new();

    public static GlyphAtlas Current => s_current.Value;


    public GlyphImage Find(Glyph glyph, GlyphKey key)
    {
        if (!_images.TryGetValue(key, out var found))
            _images[key] = found = Add(glyph, key);
        if (found.Page != null)
            found.Page.LastUsed = Time.Frame;
        return found.Image;
    }

    (GlyphImage, GlyphPage?) Add(Glyph glyph, GlyphKey key)
    {
        var drawn = _raster.Draw(glyph, key);
        // Some fonts write a whole sentence as one glyph; enlarged it fits no page, and isn't seen.
        if (drawn.Width is 0 or > PageSize || drawn.Height > PageSize)
            return default;
        var (page, x, y) = Place(drawn.Width, drawn.Height);
        page.Texture.Update(x, y, drawn.Width, drawn.Height, drawn.Pixels);
        var area = new Rect(drawn.Left, drawn.Top - drawn.Height, drawn.Width, drawn.Height);
        var uv = new Vector4(x, y, x + drawn.Width, y + drawn.Height) / PageSize;
        return (new GlyphImage(page.Texture.Handle, area, uv, drawn.IsColored), page);
    }

    (GlyphPage Page, int X, int Y) Place(int width, int height)
    {
        foreach (var page in _pages)
            if (page.TryPlace(width, height, out var x, out var y))
                return (page, x, y);
        // A page that this frame draws from must stay as it is, even if that takes one more.
        var oldest = _pages.MinBy(static page => page.LastUsed);
        if (_pages.Count >= MaxPages && oldest!.LastUsed < Time.Frame)
        {
            foreach (var (key, image) in _images)
                if (image.Page == oldest)
                    _images.Remove(key);
            oldest.Clear();
        }
        else
        {
            oldest = new GlyphPage(PageSize);
            _pages.Add(oldest);
        }
        oldest.TryPlace(width, height, out var left, out var top);
        return (oldest, left, top);
    }

    public void Dispose()
    {
        foreach (var page in _pages)
            page.Texture.Release();
        _raster.Dispose();
    }
}
