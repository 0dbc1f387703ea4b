/*
 * Translates layout attributes into layout components and rectangle settings. Arrange runs before
 * the node's children are built, and Place after them, because Pin may measure the node by its
 * content. Lengths go through Space, so each can be a number or a named space of the theme. A size
 * of -1 means that the attribute is missing, and later code tests for values below zero.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>Size, place and inner order of a node, as its element's attributes say.</summary>
static class NodeShape
{
    static readonly char[] s_blank = [' '];

    /// <summary>How the node arranges what lies in it.</summary>
    public static void Arrange(XElement element, SceneObject node)
    {
        // An unknown look gives null and so no padding here; NodeContent.Add is what reports it.
        // The element's own pad goes before the look's.
        var look = element.Get("look") is { } name ? Theme.Current.FindLook(name) : null;
        var padding = element.Get("pad") is { } pad ? Sides(pad) : look?.Pad ?? Vector4.Zero;
        // The theme's space called "gap" is the default, which the element's own gap replaces.
        Theme.Current.TrySpace("gap", out var gap);
        if (element.Get("gap") is { } space)
            gap = Space(space);
        switch (element.Name.LocalName)
        {
            case "row" or "column" or "grid":
                var isRow = element.Name == "row";
                var group = node.Add<LayoutGroup>();
                group.Direction = element.Name.LocalName switch
                {
                    "row" => LayoutDirection.Row,
                    "column" => LayoutDirection.Column,
                    _ => LayoutDirection.Grid,
                };
                group.Padding = padding;
                group.Spacing = new Vector2(gap);
                group.Align = Align(element.Get("align") ?? (isRow ? "left middle" : "center top"));
                // Any value but "no" turns stretching on. Without the attribute, columns and grids
                // stretch unless they have an align, and rows don't.
                group.Stretch = element.Get("stretch") is { } stretch ? stretch != "no" : !isRow && element.Get("align") == null;
                group.Columns = (int)Space(element.Get("cols") ?? "0");
                if (element.Get("cell") is { } cell)
                    group.CellSize = Pair(cell);
                break;
            case "stack":
                var stack = node.Add<StackLayout>();
                stack.Padding = padding;
                stack.Align = Align(element.Get("align") ?? "center middle");
                if (element.Get("min") is { } min)
                    stack.Minimum = Pair(min);
                break;
        }
    }

    /// <summary>Where the node stands in its parent and how large it is.</summary>
    public static void Place(XElement element, SceneObject node)
    {
        var size = new Vector2(Size("w"), Size("h"));
        var place = element.Get("at");
        var look = element.Get("look") is { } name ? Theme.Current.FindLook(name) : null;
        // There are three cases. A node with "at" is pinned outside the flow; one whose parent has
        // no layout fills the parent; one inside a layout gets a LayoutItem only if it has a size
        // or "grow", and is otherwise left to the layout's defaults.
        if (place != null)
        {
            var item = node.Add<LayoutItem>();
            // Makes the parent's layout pass over the node, as StackLayout does in IsPlacedHere,
            // so that the place set by Pin stays.
            item.IsIgnored = true;
            item.Preferred = size;
            Pin(element, node, place, size, look);
        }
        else if (node.Parent?.Get<Layout>() == null)
            node.Rect.Stretch();
        else if (size != new Vector2(-1) || element.Attribute("grow") != null)
        {
            var item = node.Add<LayoutItem>();
            if (element.Get("grow") is { } grow)
                item.Flexible = grow.Contains(' ') ? Pair(grow) : Along(node.Parent!, Space(grow));
            // A plain node shows nothing: it takes what is left, and no room from others.
            if (element.Name == "node")
                size = new Vector2(LeastOf(size.X, item.Flexible.X), LeastOf(size.Y, item.Flexible.Y));
            item.Preferred = size;
        }

        float Size(string attribute) => element.Get(attribute) is { } text ? Space(text) : -1;
        // A single share counts along the parent's direction: grow="2" is (2, 0) in a row and (0,
        // 2) elsewhere.
        static Vector2 Along(SceneObject parent, float share) =>
            parent.Get<LayoutGroup>() is { Direction: LayoutDirection.Row } ? new Vector2(share, 0) : new Vector2(0, share);
        // Only a missing size on an axis with a share becomes 0. A plain node with grow="1" in a
        // row goes from (-1, -1) to (0, -1).
        static float LeastOf(float wish, float share) => wish < 0 && share > 0 ? 0 : wish;
    }

    /// <summary>Ties the node to a side or corner of its parent, outside the flow.</summary>
    static void Pin(XElement element, SceneObject node, string place, Vector2 size, Look? look)
    {
        var offset = new Vector2(Space(element.Get("x") ?? "0"), Space(element.Get("y") ?? "0"));
        if (place == "fill")
        {
            var margin = Sides(element.Get("margin") ?? "0");
            node.Rect.Stretch();
            if (element.Get("pivot") is { } side)
                node.Rect.Pivot = Align(side);
            // The margin is left, bottom, right and top. Right and top are negated to point
            // inwards, while x and y shift both corners alike and so move the node without
            // resizing it. Margin "1 2 3 4" with x="5" gives (6, 2) and (2, -4).
            node.Rect.OffsetMin = new Vector2(margin.X, margin.Y) + offset;
            node.Rect.OffsetMax = new Vector2(-margin.Z, -margin.W) + offset;
            return;
        }
        var point = Align(place);
        // A group fits its content on an axis without a given size. "wide" stops that for the
        // width, which then comes from the parent.
        if (node.Get<LayoutGroup>() is { } group)
            (group.FitWidth, group.FitHeight) = (size.X < 0 && element.Attribute("wide") == null, size.Y < 0);
        // Used only for an axis without a size: the look's size, else what a component prefers at
        // unlimited width, else 100 by 100.
        var natural = look?.Size ?? node.Get<IPreferredSize>()?.PreferredSize(float.PositiveInfinity) ?? new Vector2(100);
        // A label without a width spans its parent too, as if it were "wide".
        var fills = element.Attribute("wide") != null || node.Get<Label>() != null && size.X < 0;
        size = new Vector2(size.X < 0 ? natural.X : size.X, size.Y < 0 ? natural.Y : size.Y);
        // Without a pivot of its own the node uses the same point as its anchor, so "right top"
        // puts its corner on the parent's corner.
        var pivot = element.Get("pivot") is { } text ? Align(text) : point;
        node.Rect.Anchor(point, pivot, offset, size);
        if (fills)
        {
            // Replaces the horizontal part of the anchoring above: the anchors span the parent
            // from 0 to 1, so the width adds nothing, while height and vertical place stay.
            node.Rect.AnchorMin = new(0, point.Y);
            node.Rect.AnchorMax = new(1, point.Y);
            node.Rect.SizeDelta = new(0, size.Y);
        }
    }

    /// <summary>"right top" is 1, 1.</summary>
    public static Vector2 Align(string text)
    {
        // Starts in the centre and each word changes one axis, so "left" alone is (0, 0.5). "fill"
        // isn't known here; Pin handles it before it calls this.
        var align = new Vector2(0.5f);
        foreach (var word in text.Split(s_blank, StringSplitOptions.RemoveEmptyEntries))
            align = word switch
            {
                "left" => align with { X = 0 },
                "right" => align with { X = 1 },
                "bottom" => align with { Y = 0 },
                "top" => align with { Y = 1 },
                "center" or "middle" => align,
                _ => throw new FormatException($"'{word}' is no place; write left, center, right, top, middle, bottom or fill"),
            };
        return align;
    }

    public static float Space(string text) =>
        Theme.Current.TrySpace(text, out var space)
            ? space
            : throw new FormatException($"'{text}' is neither a number nor a space of the theme");

    static Vector2 Pair(string text)
    {
        // A single value serves both axes: "8" is (8, 8).
        var cells = text.Split(s_blank, StringSplitOptions.RemoveEmptyEntries);
        return new Vector2(Space(cells[0]), Space(cells[^1]));
    }

    /// <summary>
    /// Names of spaces become numbers before Theme.Sides splits them. The invariant culture keeps
    /// 0.5 from being written as "0,5".
    /// </summary>
    static Vector4 Sides(string text) =>
        Theme.Sides(string.Join(' ', text.Split(s_blank, StringSplitOptions.RemoveEmptyEntries)
            .Select(cell => Space(cell).ToString(CultureInfo.InvariantCulture))));
}
