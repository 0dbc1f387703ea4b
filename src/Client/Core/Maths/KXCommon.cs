namespace Client.Core;

/// <summary>Roundings of the grid, and whether a cell lies in a polygon.</summary>
public static class KXCommon
{
    /// <summary>The nearest whole number, halves to the even one.</summary>
    public static int roundToInt(float value) => (int)MathF.Round(value);

    /// <summary>Cuts off the decimals, but takes what lies just below a whole number for that number.</summary>
    public static int toInt(float value) => (int)(value > 0 ? value + 0.001f : value - 0.001f);

    /// <param name="points">The corners in order; a closed polygon repeats its first one at the end.</param>
    public static bool checkPointInPolygon(KXMapPos point, IReadOnlyList<KXMapPos>? points)
    {
        var crossings = 0;
        for (var i = 1; i < (points?.Count ?? 0); i++)
        {
            var (a, b) = (points![i - 1], points[i]);
            if (a.x == b.x)
            {
                if (point.x == a.x && point.z >= Math.Min(a.z, b.z) && point.z <= Math.Max(a.z, b.z))
                    return true;
                continue;
            }
            var slope = (float)(b.z - a.z) / (b.x - a.x);
            var above = (double)slope * (point.x - a.x) + a.z - point.z;
            if (point.x >= Math.Min(a.x, b.x) && point.x < Math.Max(a.x, b.x) && above > 0.0001f)
                crossings++;
        }
        return crossings % 2 == 1;
    }
}
