/*
 * Checks the places and sizes that a LayoutGroup gives its children in columns, rows and grids.
 * Group builds a container, Frames or Arrange lets it settle, and the static Place reads where a
 * child ended up. Words acts as content whose height depends on its width, and Restless as a
 * layout that keeps disturbing another.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class LayoutTests : UITest
{
    /// <summary>Content like a text: as wide as it may be, then higher.</summary>
    public sealed class Words : Behaviour, IPreferredSize
    {
        public float Area = 20000;

        /// <summary>
        /// Lines are 50 high. An Area of 20000 in a width of 370 needs 1.08 lines, rounded up to 2,
        /// so it is 100 high; from a width of 400 on it is one line. The Max keeps a width of 0
        /// from dividing by zero.
        /// </summary>
        public Vector2 PreferredSize(float width)
        {
            var wide = MathF.Min(width, Area / 50);
            return new Vector2(wide, MathF.Ceiling(Area / MathF.Max(1, wide) / 50) * 50);
        }
    }

    static LayoutGroup Group(string name, SceneObject? parent, LayoutDirection direction, float width = 500, float height = 600)
    {
        var group = Box(name, parent, width, height).Add<LayoutGroup>();
        group.Direction = direction;
        return group;
    }

    /// <summary>Left, top, width and height from the upper left corner of the group.</summary>
    static (float, float, float, float) Place(SceneObject child, Layout group)
    {
        var area = child.Rect.BoundsIn(group.Rect);
        var corner = group.Rect.LocalRect;
        // Y grows upward on the canvas, so the distance from the top is the group's top less the
        // child's.
        return (area.X - corner.X, corner.Top - area.Top, area.Width, area.Height);
    }

    [Fact]
    public void A_window_of_mixed_content_settles_in_one_frame()
    {
        var window = Group("window", null, LayoutDirection.Column);
        // The order is left, bottom, right, top: 500 - 10 - 30 leaves the children 460 wide, and
        // the first starts 40 from the top.
        window.Padding = new Vector4(10, 20, 30, 40);
        window.Spacing = new Vector2(0, 5);
        var line = Group("line", window.Object, LayoutDirection.Row);
        line.Spacing = new Vector2(10, 0);
        var icon = Box("icon", line.Object, 80, 80);
        var text = new SceneObject("text", line.Object).Add<Words>();
        var list = Box("list", window.Object, 0, 0);
        list.Add<LayoutItem>().Flexible = Vector2.One;
        var hidden = Box("hidden", window.Object, 100, 100);
        hidden.Active = false;
        var foot = Box("foot", window.Object, 100, 70);
        Frames();

        // The text gets what the icon leaves and wraps; the list takes the height that remains.
        Assert.Equal((0, 0, 80, 100), Place(icon, line));
        Assert.Equal((90, 0, 370, 100), Place(text.Object, line));
        Assert.Equal((10, 40, 460, 100), Place(line.Object, window));
        // 600 less 60 of padding, 100 for the line, 70 for the foot and two gaps of 5 leaves 360;
        // the hidden box takes neither height nor a gap.
        Assert.Equal((10, 145, 460, 360), Place(list, window));
        Assert.Equal((10, 510, 460, 70), Place(foot, window));

        text.Area = 40000;
        // Area is a plain field, so the layout has to be told of the change; Arrange then works at
        // once, without a frame.
        text.Rect.ContentChanged();
        hidden.Active = true;
        window.Arrange();
        Assert.Equal((10, 40, 460, 150), Place(line.Object, window));
        // 40000 in a width of 370 takes three lines, 150 high; with the hidden box shown, the list
        // keeps 540 - 150 - 100 - 70 - 15 = 205.
        Assert.Equal((10, 195, 460, 205), Place(list, window));
        Assert.Equal((10, 405, 460, 100), Place(hidden, window));
    }

    [Fact]
    public void A_group_fits_its_content_and_its_neighbours_follow()
    {
        var column = Group("column", null, LayoutDirection.Column);
        column.FitHeight = true;
        var grid = Group("grid", column.Object, LayoutDirection.Grid);
        grid.CellSize = new Vector2(90, 50);
        grid.Spacing = new Vector2(10);
        grid.Align = new Vector2(0, 1);
        for (var i = 0; i < 7; i++)
            Box($"{i}", grid.Object, 1, 1);
        var below = Box("below", column.Object, 100, 30);
        Frames();
        // Five cells of 90 with gaps of 10 fit into 500, so seven make two rows: 50 + 10 + 50, and
        // 30 for the box below.
        Assert.Equal(140, column.Rect.Height);
        Assert.Equal((100, 60, 90, 50), Place(grid.Object.Find("6")!, grid));
        Assert.Equal((0, 110, 500, 30), Place(below, column));

        grid.Object.Find("0")!.Destroy();
        grid.Object.Find("1")!.Destroy();
        Frames();
        Assert.Equal(80, column.Rect.Height);
    }

    [Fact]
    public void A_copy_wants_the_size_that_the_original_was_given_by_its_author()
    {
        var column = Group("column", null, LayoutDirection.Column);
        var badge = Box("badge", column.Object, 100, 70);
        Frames();
        Assert.Equal(500, badge.Rect.Width);

        var row = Group("row", null, LayoutDirection.Row);
        var copy = badge.Clone(row.Object);
        Frames();
        // The column had stretched the badge to 500. The copy must bring along the 100 it was
        // built with, not the size a layout gave it last.
        Assert.Equal(100, copy.Rect.Width);
    }

    /// <summary>Disturbs its neighbour each time it is arranged.</summary>
    public sealed class Restless : Layout
    {
        public Restless? Other;
        public bool IsCalm;
        public int Placed;

        protected override Vector2 Measure(float width) => Vector2.Zero;

        protected override void Place()
        {
            Placed++;
            if (!IsCalm)
                Other?.Mark();
        }
    }

    [Fact]
    public void A_layout_that_found_no_rest_is_arranged_again_later()
    {
        var one = Box("one", null, 1, 1).Add<Restless>();
        var two = Box("two", null, 1, 1).Add<Restless>();
        one.Other = two;
        two.Other = one;
        // Either one marks the other whenever it is placed, so a frame that waited for rest would
        // never end; Frames has to return all the same.
        Frames(3);
        one.IsCalm = true;
        two.IsCalm = true;
        // Uses up marks still left from the unrest, so that the counts below show only the two new
        // ones.
        Frames();
        one.Placed = 0;
        two.Placed = 0;
        one.Mark();
        two.Mark();
        Frames();
        Assert.Equal((1, 1), (one.Placed, two.Placed));
    }
}
