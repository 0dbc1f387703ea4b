/*
 * Measures and places children that lie over each other in one shared room. Measure takes the
 * largest wish on each axis, and Place gives each child its size within the room left by the
 * borders. Both use IsPlacedHere and Wish, so that they count the same children by the same rules.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Lays its children over each other. Each fills the whole room; one with a <see cref="LayoutItem"/> has the size it
/// prefers and stands where <see cref="Align"/> says.
/// </summary>
public sealed class StackLayout : PaddedLayout
{
    /// <summary>The least it asks for.</summary>
    [Field] public Vector2 Minimum { get; set { field = value; Mark(); } }

    /// <summary>
    /// Children of 50 by 20 and 30 by 40 with borders of 10 by 10 ask for 60 by 50. Minimum
    /// includes the borders and applies to each axis alone.
    /// </summary>
    protected override Vector2 Measure(float width)
    {
        var size = Vector2.Zero;
        foreach (var child in Transform.ChildSpan)
            if (IsPlacedHere(child, out var item))
                size = Vector2.Max(size, Wish(child.Object, item, width - Borders.X));
        return Vector2.Max(Minimum, size + Borders);
    }

    protected override void Place()
    {
        // Borders wider than the rectangle leave a room of zero, not a negative one.
        var room = Vector2.Max(Rect.Size - Borders, Vector2.Zero);
        foreach (var child in Transform.ChildSpan)
            if (IsPlacedHere(child, out var item))
            {
                var size = item == null ? room : Vector2.Min(room, Wish(child.Object, item, room.X));
                // The share is only a switch here: anything above zero fills that axis, since
                // children don't divide the room.
                if (item is { Flexible.X: > 0 })
                    size.X = room.X;
                if (item is { Flexible.Y: > 0 })
                    size.Y = room.Y;
                var spare = room - size;
                ((UIRect)child).PlaceByLayout(Corner(spare), size);
            }
    }

    /// <summary>
    /// A child without a LayoutItem passes, with item null.
    /// </summary>
    static bool IsPlacedHere(Transform child, out LayoutItem? item)
    {
        item = child.Object.Get<LayoutItem>();
        return child is UIRect && child.Object.Active && item is not { IsIgnored: true };
    }

    /// <summary>
    /// A preferred size below zero means unset. The child is then measured at its preferred width
    /// or the room's, so a height that depends on the width comes out right.
    /// </summary>
    static Vector2 Wish(SceneObject child, LayoutItem? item, float room)
    {
        var width = item is { Preferred.X: >= 0 } ? item.Preferred.X : room;
        var size = (child.Get<Layout>() ?? child.Get<IPreferredSize>())?.PreferredSize(width) ?? Vector2.Zero;
        return new Vector2(item is { Preferred.X: >= 0 } ? width : size.X, item is { Preferred.Y: >= 0 } ? item.Preferred.Y : size.Y);
    }
}
