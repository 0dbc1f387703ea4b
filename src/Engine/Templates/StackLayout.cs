using System.Numerics;

namespace Engine;

/// <summary>
/// Lays its children over each other. Each fills the whole room unless it asks for a size; then it stands where
/// <see cref="Align"/> says.
/// </summary>
public sealed class StackLayout : Layout
{
    /// <summary>Left, bottom, right and top.</summary>
    [Field] public Vector4 Padding { get; set { field = value; Mark(); } }

    /// <summary>0 is left or bottom, 1 right or top.</summary>
    [Field] public Vector2 Align { get; set { field = value; Mark(); } } = new(0.5f);

    Vector2 Borders => new(Padding.X + Padding.Z, Padding.Y + Padding.W);

    protected override Vector2 Measure(float width)
    {
        var size = Vector2.Zero;
        foreach (var child in Transform.ChildSpan)
            if (child is UIRect rect && child.Object.Active && child.Object.Get<LayoutItem>() is var item && item is not { IsIgnored: true })
            {
                var wish = (child.Object.Get<Layout>() ?? child.Object.Get<IPreferredSize>())?.PreferredSize(width - Borders.X) ?? Vector2.Zero;
                size = Vector2.Max(size, new Vector2(
                    item is { Preferred.X: >= 0 } ? item.Preferred.X : wish.X, item is { Preferred.Y: >= 0 } ? item.Preferred.Y : wish.Y));
            }
        return size + Borders;
    }

    protected override void Place()
    {
        var room = Vector2.Max(Rect.Size - Borders, Vector2.Zero);
        foreach (var child in Transform.ChildSpan)
            if (child is UIRect rect && child.Object.Active && child.Object.Get<LayoutItem>() is var item && item is not { IsIgnored: true })
            {
                var size = new Vector2(
                    item is { Preferred.X: >= 0 } ? item.Preferred.X : room.X, item is { Preferred.Y: >= 0 } ? item.Preferred.Y : room.Y);
                var spare = room - size;
                rect.PlaceByLayout(new Vector2(Padding.X + spare.X * Align.X, Padding.W + spare.Y * (1 - Align.Y)), size);
            }
    }
}
