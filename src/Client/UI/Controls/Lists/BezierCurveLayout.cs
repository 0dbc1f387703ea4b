using System.Numerics;

namespace Client.UI;

/// <summary>Places its children at even steps along a curve through three marks, as a carousel.</summary>
[TemplateComponent]
public sealed class BezierCurveLayout : Layout
{
    public UIRect? startPoint, endPoint, controlPoint;

    /// <summary>From one child to the next, as a part of the curve.</summary>
    public float itemSizePercent = 0.2f;

    /// <summary>Where the middle of the row stands on the curve.</summary>
    public float nowPercent { get; private set; } = 0.5f;

    int Count => Transform.Children.Count;

    public void setPercent(float percent)
    {
        nowPercent = percent;
        Mark();
    }

    public void setFocusItem(int index) => setPercent(getFocusItemPercent(index));

    /// <summary>Where the row must be for the child to stand in the middle of the curve.</summary>
    public float getFocusItemPercent(int index) => 0.5f - Offset(Math.Clamp(index, 0, Count));

    protected override Vector2 Measure(float width) => Vector2.Zero;

    protected override void Place()
    {
        if (Count == 0)
            return;
        var reach = Math.Abs(itemSizePercent) * (Count / 2 + (Count % 2 == 0 ? 0.5f : 0));
        nowPercent = Math.Clamp(nowPercent, 0.5f - reach, 0.5f + reach);
        if (!startPoint.Exists() || !controlPoint.Exists() || !endPoint.Exists())
            return;
        for (var i = 0; i < Count; i++)
            Transform.Children[i].Position = BezierUtils.CalculateCubicBezierPoint(
                nowPercent + Offset(i), startPoint.Position, controlPoint.Position, endPoint.Position);
    }

    float Offset(int index) => itemSizePercent * (index - (Count - 1) / 2f);
}
