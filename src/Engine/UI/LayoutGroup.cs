/*
 * Lines up the active children as a row, a column or a grid, and tells how much room they need.
 * Measure and Place both begin with Gather and then size the items through Row, Column or
 * GridSize; only Place asks for spare room to be filled and moves the rectangles afterwards. Both
 * work on the same _items, so sizes from one call mean nothing to the next. Offsets count from the
 * upper left corner, with y going down.
 */
using System.Numerics;

namespace Engine;

public enum LayoutDirection { Row, Column, Grid }

/// <summary>
/// Places its active children one after another. Children without a <see cref="LayoutItem"/> get what they prefer.
/// </summary>
public sealed class LayoutGroup : PaddedLayout
{
    readonly List<Item> _items = [];

    /// <summary>
    /// Setting it calls Mark, which drops the cached sizes and, while the layout runs, asks for a
    /// new placement; during Place it does nothing.
    /// </summary>
    [Field] public LayoutDirection Direction { get; set { field = value; Mark(); } } = LayoutDirection.Column;
    [Field] public Vector2 Spacing { get; set { field = value; Mark(); } }

    /// <summary>Children fill the group across its direction.</summary>
    [Field] public bool Stretch { get; set { field = value; Mark(); } } = true;

    /// <summary>Of a grid.</summary>
    [Field] public Vector2 CellSize { get; set { field = value; Mark(); } } = new(100);

    /// <summary>Of a grid; 0 is as many as fit.</summary>
    [Field] public int Columns { get; set { field = value; Mark(); } }

    /// <summary>The group takes the size its children need, on these axes.</summary>
    [Field] public bool FitWidth { get; set { field = value; Mark(); } }
    [Field] public bool FitHeight { get; set { field = value; Mark(); } }

    protected override Vector2 Measure(float width)
    {
        Gather();
        var inner = width - Borders.X;
        return Borders + Direction switch
        {
            LayoutDirection.Row => Row(inner, fill: false),
            LayoutDirection.Column => Column(inner, fill: false),
            _ => GridSize(inner),
        };
    }

    protected override void Place()
    {
        if (FitWidth && !IsPlaced)
            Rect.SetWidth(PreferredSize(float.PositiveInfinity).X);
        // Comes after the width, since the height is asked for at the width just set: wrapped
        // texts grow taller as they get narrower.
        if (FitHeight && !IsPlaced)
            Rect.SetHeight(PreferredSize(Rect.Width).Y);
        // PreferredSize may have answered from its cache, or left items that were sized for
        // measuring, so the list is filled again.
        Gather();
        var inner = Vector2.Max(Rect.Size - Borders, Vector2.Zero);
        var used = Direction switch
        {
            LayoutDirection.Row => Row(inner.X, fill: true),
            LayoutDirection.Column => Column(inner.X, fill: true, inner.Y),
            _ => GridSize(inner.X),
        };
        // What doesn't fit runs over at the end, so that the beginning is always seen.
        var spare = Vector2.Max(inner - used, Vector2.Zero);
        var origin = Corner(spare);
        if (Direction == LayoutDirection.Grid)
            PlaceGrid(origin, inner.X);
        else
            PlaceLine(origin, inner);
    }

    void Gather()
    {
        _items.Clear();
        foreach (var child in Transform.ChildSpan)
            if (child is UIRect rect && child.Object.Active)
            {
                var wish = child.Object.Get<LayoutItem>();
                if (wish is not { IsIgnored: true })
                    _items.Add(new Item(rect, wish));
            }
    }

    /// <summary>Sizes the children beside each other; returns what they cover.</summary>
    Vector2 Row(float room, bool fill)
    {
        var gaps = Spacing.X * Math.Max(0, _items.Count - 1);
        float total = gaps, shares = 0;
        foreach (ref var item in Items)
        {
            item.Size.X = item.Wish(float.PositiveInfinity).X;
            total += item.Size.X;
            shares += item.Flexible.X;
        }
        // Infinite when the natural size is asked for, so nothing is narrowed then; fill is false
        // there, which keeps infinity out of the sizes.
        var spare = room - total;
        // What takes spare room gives way first: a button beside a long text keeps its size.
        if (spare < 0)
            Narrow(Narrow(-spare, onlyFlexible: true), onlyFlexible: false);
        var height = 0f;
        foreach (ref var item in Items)
        {
            // Spare room of 90 with shares of 1 and 2 adds 30 and 60. Without shares it stays
            // empty, and nothing is divided by zero.
            if (spare > 0 && fill && shares > 0)
                item.Size.X += spare * item.Flexible.X / shares;
            // Asked only now, because the height of a wrapped text depends on the final width.
            item.Size.Y = item.Wish(item.Size.X).Y;
            height = MathF.Max(height, item.Size.Y);
        }
        total = gaps;
        foreach (ref var item in Items)
            total += item.Size.X;
        return new Vector2(total, height);
    }

    /// <summary>Takes width from the children that can do with less; returns what is still lacking.</summary>
    float Narrow(float lack, bool onlyFlexible)
    {
        var yielding = 0f;
        foreach (ref var item in Items)
            yielding += item.Yields && (item.Flexible.X > 0 || !onlyFlexible) ? item.Size.X : 0;
        if (lack <= 0 || yielding <= 0)
            return lack;
        // All yielding children shrink by the same factor: a lack of 50 against 200 leaves 0.75 of
        // each. A lack of 250 takes them to 0 and returns 50, which the second call seeks from the
        // others.
        var left = MathF.Max(0, 1 - lack / yielding);
        foreach (ref var item in Items)
            if (item.Yields && (item.Flexible.X > 0 || !onlyFlexible))
                item.Size.X *= left;
        return MathF.Max(0, lack - yielding);
    }

    /// <summary>Sizes the children below each other; returns what they cover.</summary>
    Vector2 Column(float room, bool fill, float tall = 0)
    {
        float width = 0, total = Spacing.Y * Math.Max(0, _items.Count - 1), shares = 0;
        foreach (ref var item in Items)
        {
            var fills = Stretch || item.Flexible.X > 0;
            // While measuring, a stretched child counts with its own wish; taking the room would
            // make the group ask for all it is offered.
            item.Size.X = fills && fill ? room : MathF.Min(room, item.Wish(room).X);
            width = MathF.Max(width, item.Size.X);
        }
        foreach (ref var item in Items)
        {
            var fills = Stretch || item.Flexible.X > 0;
            // Stretched children will be as wide as the widest, so while measuring their height is
            // asked for at that width, not at their own.
            item.Size.Y = item.Wish(fills && !fill ? width : item.Size.X).Y;
            total += item.Size.Y;
            shares += item.Flexible.Y;
        }
        if (!fill || shares <= 0 || tall <= total)
            return new Vector2(width, total);
        // With 160 to fill and 100 covered, shares of 1 and 2 add 20 and 40.
        foreach (ref var item in Items)
            item.Size.Y += (tall - total) * item.Flexible.Y / shares;
        return new Vector2(width, tall);
    }

    void PlaceLine(Vector2 origin, Vector2 inner)
    {
        var at = origin;
        foreach (ref var item in Items)
            if (Direction == LayoutDirection.Row)
            {
                // Done here because Row isn't told the height of the group.
                if (Stretch || item.Flexible.Y > 0)
                    item.Size.Y = inner.Y;
                // Across the line each child is aligned by itself, so that part of origin goes
                // unused. A child of 40 in 100 with Align.Y 0.5 starts 30 below the padding; one
                // taller than the group gets a negative offset.
                item.Rect.PlaceByLayout(new Vector2(at.X, Padding.W + (inner.Y - item.Size.Y) * (1 - Align.Y)), item.Size);
                at.X += item.Size.X + Spacing.X;
            }
            else
            {
                item.Rect.PlaceByLayout(new Vector2(Padding.X + (inner.X - item.Size.X) * Align.X, at.Y), item.Size);
                at.Y += item.Size.Y + Spacing.Y;
            }
    }

    int ColumnsFor(float room)
    {
        if (Columns > 0)
            return Columns;
        // The last cell needs no gap, hence the added spacing: 320 wide with cells of 100 and gaps
        // of 10 gives 330 / 110, so 3. The small extra keeps rounding from losing a column.
        var fitting = (room + Spacing.X + 0.01f) / MathF.Max(1, CellSize.X + Spacing.X);
        // Limited before the cast, since infinite room has no int value; it then gives a single
        // row.
        return Math.Max(1, (int)MathF.Min(fitting, Math.Max(1, _items.Count)));
    }

    Vector2 GridSize(float room)
    {
        // Without this, an empty grid would come out as minus one spacing.
        if (_items.Count == 0)
            return Vector2.Zero;
        var columns = ColumnsFor(room);
        // Rows are rounded up: 7 items in 3 columns take 3 rows.
        var cells = new Vector2(Math.Min(columns, _items.Count), (_items.Count + columns - 1) / columns);
        return cells * (CellSize + Spacing) - Spacing;
    }

    void PlaceGrid(Vector2 origin, float room)
    {
        // Needs the same room as GridSize got, or origin would belong to another number of
        // columns.
        var columns = ColumnsFor(room);
        for (var i = 0; i < _items.Count; i++)
            _items[i].Rect.PlaceByLayout(origin + new Vector2(i % columns, i / columns) * (CellSize + Spacing), CellSize);
    }

    /// <summary>
    /// Gives the items by reference, so that changed sizes stay in the list; nothing may be added
    /// or removed while the span is in use.
    /// </summary>
    Span<Item> Items => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_items);

    struct Item(UIRect rect, LayoutItem? item)
    {
        /// <summary>
        /// A layout on the child goes before other content, and the switch sees only what is found
        /// without one.
        /// </summary>
        readonly IPreferredSize? _content = rect.Object.Get<Layout>() ?? rect.Object.Get<IPreferredSize>() switch
        {
            // A frame has the size it is given, whatever its picture's.
            Image { Fill: ImageFill.Slices } => null,
            var content => content,
        };

        public readonly UIRect Rect = rect;
        public Vector2 Size;

        public readonly Vector2 Flexible => item?.Flexible ?? Vector2.Zero;

        /// <summary>Makes room where there is too little: texts and groups do, pictures and fixed sizes don't.</summary>
        public readonly bool Yields => _content is not (null or Image) && item is not { Preferred.X: >= 0 };

        public readonly Vector2 Wish(float width)
        {
            // Content that wants nothing, or none at all, falls back to the rectangle's own size.
            var size = _content?.PreferredSize(width) ?? Vector2.Zero;
            if (size == Vector2.Zero)
                size = Vector2.Max(Rect.OwnSize, Vector2.Zero);
            if (item == null)
                return size;
            // Decided for each axis: Preferred of (-1, 40) over content of (120, 20) gives (120,
            // 40).
            return new Vector2(item.Preferred.X >= 0 ? item.Preferred.X : size.X, item.Preferred.Y >= 0 ? item.Preferred.Y : size.Y);
        }
    }
}
