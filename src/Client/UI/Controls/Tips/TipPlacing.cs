using System.Numerics;

namespace Client.UI;

/// <summary>Places small things beside others.</summary>
public static class TipPlacing
{
    /// <summary>What stays free below the upper edge of the screen.</summary>
    const float Top = 120;

    /// <summary>Moves the pivot to a point of the screen, in pixels.</summary>
    public static void MoveTo(this UIRect rect, Vector2 screenPos)
    {
        var place = ((UIRect)rect.Parent!).FromScreen(screenPos);
        rect.LocalPosition = new Vector3(place, rect.LocalPosition.Z);
    }

    /// <summary>
    /// Puts a tip, which stands in the middle of the whole canvas, above what it belongs to, or below that if there is no
    /// room; it stays between the sides.
    /// </summary>
    /// <param name="isBelow">Prefers the place below.</param>
    public static void PlaceBeside(this UIRect tip, UIRect anchor, float gap = 0, bool isBelow = false)
    {
        tip.Object.Get<Layout>()?.Arrange();
        var root = UIRoot.Current.Rect;
        var room = root.LocalRect;
        var target = anchor.BoundsIn(root);
        var above = target.Top + gap;
        var below = target.Y - gap - tip.Height;
        var fitsAbove = above + tip.Height + Top < room.Top;
        var y = fitsAbove && !(isBelow && below > room.Y) ? above : below;
        var x = Math.Clamp(target.Center.X - tip.Width / 2, room.X, Math.Max(room.X, room.Right - tip.Width));
        tip.AnchoredPosition = new Vector2(x, y) + tip.Pivot * tip.Size;
    }
}
