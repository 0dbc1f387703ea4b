/*
 * Shares out places in a square texture row by row from the top, while GlyphAtlas writes the
 * pixels and drops its images of the page before it calls Clear.
 */
namespace Engine;

/// <summary>A texture that is filled with rows of glyphs of similar height.</summary>
sealed class GlyphPage
{
    readonly List<(int Y, int Height, int Right)> _rows = [];
    readonly int _size;
    int _top;

    public GlyphPage(int size)
    {
        _size = size;
        Texture = Texture.FromPixels("glyphs", size, size, default);
        Texture.Retain();
    }

    public Texture Texture { get; }

    /// <summary>The frame that last drew from it.</summary>
    public long LastUsed { get; set; }

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        // A glyph 20 pixels high goes only into rows 20 to 27 high, so that low glyphs don't waste
        // high rows.
        for (var i = 0; i < _rows.Count; i++)
            if (_rows[i] is var row && row.Height >= height && row.Height <= height * 5 / 4 + 2 && row.Right + width <= _size)
            {
                (x, y) = (row.Right, row.Y);
                _rows[i] = row with { Right = row.Right + width };
                return true;
            }
        (x, y) = (0, _top);
        // Heights round up to fours, so 21 opens a row of 24, cut to what is left at the bottom.
        var rowHeight = Math.Min((height + 3) / 4 * 4, _size - _top);
        if (rowHeight < height || width > _size)
            return false;
        _rows.Add((_top, rowHeight, width));
        _top += rowHeight;
        return true;
    }

    public void Clear()
    {
        _rows.Clear();
        _top = 0;
    }
}
