namespace Engine;

public sealed partial class TextBlock
{
    /// <summary>Lists what the characters between two places of the raw text cover, a rectangle a line.</summary>
    public void Cover(int start, int end, List<Rect> areas)
    {
        foreach (var line in _lines)
        {
            var (left, right) = (float.PositiveInfinity, float.NegativeInfinity);
            for (var i = line.First; i < line.End; i++)
                if (_glyphs[i].Raw >= start && _glyphs[i].Raw < end)
                    (left, right) = (MathF.Min(left, _glyphs[i].X), MathF.Max(right, _glyphs[i].X + _glyphs[i].Advance));
            if (left < right)
                areas.Add(new Rect(left, line.Top - line.Height, right - left, line.Height));
        }
    }
}
