/*
 * Checks the developers' scroll bar and the list that scrolls with it, both ways round. Each test
 * is written once, in terms of "along" and "across" the scrolling direction, and small local
 * functions swap the axes so that the same numbers hold for vertical and horizontal. List and Cell
 * are the least that the abstract list needs to run, and they let the tests see which data have a
 * visible cell.
 */
using System.Numerics;
using Client.Devtools;
using Client.UI;
using Engine;

namespace Tests;

public sealed class DeveloperListTests : DeveloperWindowTest
{
    static readonly KVSOGUIScrollBarStyle s_style = new()
    {
        scrollBarTexturePageSize = 20, topBtnSize = 20, dragBtnSize = 40, bottomBtnSize = 20, dragBtnTopSize = 5, dragBtnBottomSize = 5,
    };

    [Theory]
    [InlineData(EKVGUIScrollBarDirection.VERTICAL)]
    [InlineData(EKVGUIScrollBarDirection.HORIZONTAL)]
    public void The_thumb_shows_and_changes_what_is_seen(EKVGUIScrollBarDirection direction)
    {
        // The bar is 300 long and 20 wide either way. Its two buttons take 20 each, which leaves
        // 260 for the thumb to move in.
        var isVertical = direction == EKVGUIScrollBarDirection.VERTICAL;
        var bar = new KVGUIBaseScrollBar(
            s_style with
            {
                scrollBarDirection = direction,
            },
            new(isVertical ? new Rect(0, 0, 20, 300) : new Rect(0, 0, 300, 20)));
        Stage.KVGUIRegChildWnd(bar);
        // No position is negative, so -1 can't be mistaken for one that the delegate has told.
        var top = -1f;
        bar.viewDelegate = (_, _, at) => top = at;
        // The bar's children are taken by position: the button at the start, the one at the end,
        // then the thumb.
        var start = bar.childrenWndList[0];
        var end = bar.childrenWndList[1];
        var thumb = bar.childrenWndList[2];

        // All 100 are in view, so there is nothing to scroll: no thumb, and neither button works.
        bar.setCurViewInfo(100, 100);
        Assert.Equal((false, false, false), (thumb.visible, start.isEnable, end.isEnable));
        bar.setCurViewInfo(1000, 100);
        Assert.Equal((true, false, true), (thumb.visible, start.isEnable, end.isEnable));
        // A tenth is seen, so the thumb has a tenth of the 260, which is 26, and begins right
        // after the first button at 20.
        Assert.Equal((20, 26), Thumb());
        // Beyond the end: 1000 - 100 = 900 is the last position, and 950 is cut to it. The thumb
        // then sits at 20 + 260 - 26 = 254.
        bar.setCurViewAreaTopPos(950);
        Assert.Equal((900, true, false), (top, start.isEnable, end.isEnable));
        Assert.Equal((254, 26), Thumb());

        // One click on the start button now goes back by 50, from 900 to 850.
        bar.setChgViewSize(50);
        Point(10, down: false);
        Point(10, down: true);
        Point(10, down: false);
        Assert.Equal(850, top);
        // At 850 the thumb reaches from 241 to 267, so a press at 250 takes hold of it. The drag
        // then goes on far outside the bar and stops at either end, 0 and 900.
        Point(250, down: false);
        Point(250, down: true);
        Point(-500, down: true);
        Assert.Equal((0, false, true), (top, start.isEnable, end.isEnable));
        Point(900, down: true);
        Assert.Equal((900, true, false), (top, start.isEnable, end.isEnable));

        (float, float) Thumb() => isVertical ? (thumb.wndRect.Y, thumb.height) : (thumb.wndRect.X, thumb.width);

        // The 10 is the middle of the bar's width. This function hides the inherited one of the
        // same name, which is why that is called through its class.
        void Point(float along, bool down) => DeveloperWindowTest.Point(isVertical ? 10 : along, isVertical ? along : 10, down);
    }

    [Theory]
    [InlineData(KVGUIListLayoutStyle.VERTICAL)]
    [InlineData(KVGUIListLayoutStyle.HORIZONTAL)]
    public void A_list_has_cells_only_for_what_is_seen(KVGUIListLayoutStyle layout)
    {
        var isVertical = layout == KVGUIListLayoutStyle.VERTICAL;
        var list = Make(layout, isVertical ? new Vector2(340, 200) : new Vector2(200, 340), 100);
        // Three beside each other, four lines that fit, and two more.
        Assert.Equal(18, list.Cells.Count);
        // The area that holds the cells, and the scroll bar.
        Assert.Equal(2, list.childrenWndList.Count);
        Assert.Equal([(0, 0), (110, 0), (220, 0), (0, 50)], First(4));

        // A line takes 40 and a gap of 10. Scrolled by half of that, the first line is still
        // partly seen and keeps its cells; at 50 it is out of sight and datum 3 comes first.
        list.setViewRangeTopPos(25);
        Assert.Equal([(0, -25), (110, -25), (220, -25), (0, 25)], First(4));
        Assert.Equal("0", list.Shown(0));
        list.setViewRangeTopPos(50);
        Assert.Equal((0, 0), First(1)[0]);
        Assert.Equal("3", list.Shown(3));

        // At the end there are fewer data than cells, and what is left scrolls back into sight.
        list.setViewRangeTopPos(34 * 50 - 200);
        // 100 data make 34 lines. The last four in view begin with datum 90, so 10 of the 18 cells
        // are used and the others are hidden.
        Assert.Equal("99", list.Shown(99));
        Assert.Equal(10, list.Cells.Count(static cell => cell.visible));
        list.refreshAllChildItems();
        // 13 data need five lines, 250 high, and still scroll. With 12 there are four lines that
        // just fit into 200, so the bar goes and the view returns to the top.
        list.setShowDataCount(13);
        Assert.Equal("12", list.Shown(12));
        list.setShowDataCount(12);
        Assert.Equal((1, 12), (list.childrenWndList.Count, list.Cells.Count(static cell => cell.visible)));
        Assert.Equal("0", list.Shown(0));

        list.singleItemPerLine = true;
        list.refreshLayout();
        // A single cell in a line stands where the middle one of three stood.
        Assert.Equal([(110, 0), (110, 50)], First(2));

        // Across the way that it scrolls, then along it.
        (float, float)[] First(int count) =>
            [.. list.Cells.Where(static cell => cell.visible).OrderBy(static cell => cell.dataIndex).Take(count)
                .Select(cell => isVertical ? (cell.wndRect.X, cell.wndRect.Y) : (cell.wndRect.Y, cell.wndRect.X))];
    }

    List Make(KVGUIListLayoutStyle layout, Vector2 size, int count)
    {
        // The bar's direction has to agree with the layout. The copy leaves the shared style as it
        // is.
        var style = s_style with
        {
            scrollBarDirection =
                layout == KVGUIListLayoutStyle.VERTICAL ? EKVGUIScrollBarDirection.VERTICAL : EKVGUIScrollBarDirection.HORIZONTAL,
        };
        var list = new List(new Rect(0, 0, size.X, size.Y), layout)
        {
            scrollBarStyle = style,
            itemsHorizontalSpaceWidth = 10,
            itemsVerticalSpaceHeight = 10,
        };
        Stage.KVGUIRegChildWnd(list);
        list.setShowDataCount(count);
        return list;
    }

    sealed class List(Rect rect, KVGUIListLayoutStyle layout) : _AKVGUIBaseListWnd<string>(rect, layout)
    {
        public List<Cell> Cells => [.. childrenWndList[0].childrenWndList.Cast<Cell>()];
        public string? Shown(int index) => Cells.Find(cell => cell.visible && cell.dataIndex == index)?.Text;
        protected override int getItemWndWidth() => layoutStyle == KVGUIListLayoutStyle.VERTICAL ? 100 : 40;
        protected override int getItemWndHeight() => layoutStyle == KVGUIListLayoutStyle.VERTICAL ? 40 : 100;
        /// <summary>
        /// Throws for an index past the end, so a list that asks for data it doesn't have fails the
        /// test.
        /// </summary>
        protected override string _getShowData(int index) =>
            index < dataCount ? $"{index}" : throw new ArgumentOutOfRangeException(nameof(index));
        protected override _AKVGUIBaseListItem<string> _createShowItem() => new Cell();
    }

    sealed class Cell : _AKVGUIBaseListItem<string>
    {
        public string? Text { get; private set; }
        /// <summary>
        /// Keeps the text for Shown to find, so nothing needs to be painted.
        /// </summary>
        protected override void initItem(string? data) => Text = data;
        protected override void _painData(string data) { }
    }
}
