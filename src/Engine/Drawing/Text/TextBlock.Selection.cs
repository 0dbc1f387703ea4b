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
                if (_chars[i].Raw >= start && _chars[i].Raw < end)
                    (left, right) = (MathF.Min(left, _chars[i].X), MathF.Max(right, _chars[i].X + _chars[i].Advance));
            if (left < right)
                areas.Add(new Rect(left, line.Top - line.Height, right - left, line.Height));
        }
    }
}
