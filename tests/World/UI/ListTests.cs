/*
 * Tests the list widgets on a window with a recycling grid, a container, a chat list of uneven
 * rows and tabs. The types before ListTests declare that window and its cells; the test class
 * loads and shows it, then fills one list per test. Results are read from the labels inside the
 * viewport, not from the data, so recycling, scrolling and folding are judged by what is seen.
 * Layout and animation need time, so frames have to be pumped between a change and its check.
 */
using System.Numerics;
using Client.Core;
using Client.UI;
using Engine;

namespace Tests;

public sealed class RowMono : _TKVCNVMonoGridItem
{
    public Label txtName;
    public Button btnSelect;
    public SceneObject goSelect;
}

[Binding("gui/test.qpk", "bar_row")]
public sealed class RowBarMono : _A_GGUI_BasicUIWndMono
{
    public Label txtName;
    public Button btnSelect;
}

[Window]
public sealed partial class RowBar : _A_GGUI_PrefabSubWnd<RowBarMono>, IShows<Section<int>>, IShows<string>
{
    public void Show(Section<int> data) => wnd.txtName.Text = $"[{data.Key}]";
    public void Show(string data) => wnd.txtName.Text = $"<{data}>";
}

public sealed class RowGridMono : _TKVCNVMonoGridWnd<RowMono>;

[Binding("gui/test.qpk", "win_rows")]
public sealed class RowsMono : _A_GGUI_BasicUIWndMono
{
    public RowGridMono monoGrid;
    public List<GGUIMonoCommonTab> monoTabList;
    public _TKVCNVMonoContainerWnd<RowMono> monoContainer;
    public _TGGUIMonoCustomHeightVerticalGrid<RowMono> monoChatList;
}

[Window]
public sealed partial class RowWnd : _A_GGUI_GridItem_SWnd<RowMono>, IShows<string>
{
    /// <summary>
    /// Counts fills over all cells and is static, so it has to be reset right before the stretch to
    /// be measured.
    /// </summary>
    public static int Fills;

    public void Show(string data)
    {
        Fills++;
        wnd.txtName.Text = data;
    }
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class RowsWnd : _A_GGUI_Wnd<RowsMono>
{
    [Part("monoGrid")] public Grid<string, RowWnd> Grid;
    [Part("monoTabList")] public List<GGUIWndCommonTab> Tabs;
    /// <summary>
    /// The half-second interval is what spaces the entrances in Cells_enter_in_turn.
    /// </summary>
    [Part("monoContainer", Interval = 0.5)] public Container<string, RowWnd> Short;
    [Part("monoChatList")] public CustomHeightGrid<string, RowWnd> Chat;
}

public sealed class ListTests : UITest
{
    readonly RowsWnd _window = RowsWnd.instance;

    public ListTests()
    {
        new SceneObject("tasks").Add<KVMonoTaskMono>();
        _ = _window.load();
        _ = _window.showWnd();
        Frames(2);
    }

    static List<string> Numbers(int count) => [.. Enumerable.Range(0, count).Select(i => $"{i}")];

    /// <summary>The cells and bars within the view, from the top.</summary>
    static List<Label> Labels(ListMono list)
    {
        var view = list.scrollRect.Viewport!;
        return [.. from UIRect row in list.Content!.Children
            let area = row.BoundsIn(view)
            where row.Object.Active && row.LocalScale.X > 0 && view.LocalRect.Overlaps(area.Grow(-1))
            orderby -area.Top, area.X
            select row.Object.FindInChildren("txtName")!.Get<Label>()];
    }

    List<string> Seen(ListMono? list = null) => Labels(list ?? _window.Grid.wnd).ConvertAll(label => label.Text);

    void Click(string text)
    {
        // Single throws if the text is out of view or shown twice, so scroll to a cell before
        // clicking it. The button is looked up from the nearest Binding, which serves cells and
        // bars alike.
        var cell = Labels(_window.Grid.wnd).Single(label => label.Text == text).Object.GetInParents<Binding>()!.Object;
        Root.Events.Click(cell.FindInChildren("btnSelect")!);
        // Long enough for folding to finish and for the next Click on the same cell to count as a
        // separate one.
        Frames(40);
    }

    Grid<string, RowWnd> Tiles()
    {
        var grid = _window.Grid;
        grid.wnd.Template!.width = 100;
        grid.wnd.Template.height = 100;
        grid.wnd.spaceSize = new Vector2(10);
        grid.wnd.perLineItemCount = 4;
        return grid;
    }

    [Fact]
    public void What_decides_for_good_has_to_be_seen_anew_once_its_cell_shows_another_thing()
    {
        // The same cell serves all three calls. "Plead" is refused when new, accepted after its
        // ninety frames on screen, and "Confess" is refused again because the cell now shows
        // something else.
        Assert.Equal((false, true, false), (Answers("Plead"), Answers("Plead"), Answers("Confess")));

        bool Answers(string text)
        {
            _window.Short.Show([text]);
            var button = _window.Short.Cells.Single().wnd.btnSelect;
            button.IsForGood = true;
            var isOpen = !Root.Events.IsStray(default, button.Object);
            Frames(90);
            return isOpen;
        }
    }

    [Fact]
    public void Only_what_is_known_to_be_empty_says_so()
    {
        var grid = _window.Grid;
        // Null means that the content is not known yet, so the empty tip stays off. An empty list
        // turns it on, and both null and clearAll turn it off again.
        Assert.Equal((false, true, false, false), (Says(null), Says([]), Says(["a"]), Says(null)));
        grid.Show([]);
        grid.clearAll();
        Assert.False(grid.wnd.noneItemsTips!.Active);

        bool Says(List<string>? things)
        {
            grid.Show(things);
            return grid.wnd.noneItemsTips!.Active;
        }
    }

    [Fact]
    public void Ten_thousand_things_need_no_more_cells_than_are_seen()
    {
        var grid = _window.Grid;
        grid.wnd.perLineItemCount = 1;
        grid.Show(Numbers(10000));
        Frames(2);
        var seen = Seen();
        var cells = grid.wnd.gridAreaUIObj.Children.Count;
        Assert.Equal(Numbers(seen.Count), seen);
        // The few cells beyond the visible ones are spare rows; the bound keeps the count
        // independent of the ten thousand things.
        Assert.InRange(cells, seen.Count, seen.Count + 4);

        // One line on: one cell is filled anew, and it comes back at the other end.
        RowWnd.Fills = 0;
        var step = grid.getItemPos(0).Y - grid.getItemPos(1).Y;
        // Positions fall as the index grows, so step is positive, and raising the content by it
        // scrolls exactly one line down.
        grid.wnd.gridAreaUIObj.AnchoredPosition += new Vector2(0, step);
        Frames();
        Assert.Equal(1, RowWnd.Fills);
        Assert.Equal("1", Seen()[0]);

        grid.moveToBottom();
        Frames();
        Assert.Equal("9999", Seen()[^1]);
        Assert.Equal(cells, grid.wnd.gridAreaUIObj.Children.Count);

        // What is left of a list that has shrunk comes back into view.
        grid.Show(["a", "b"]);
        Frames(60);
        Assert.Equal(["a", "b"], Seen());
    }

    [Fact]
    public void Cells_stand_in_lines_spread_over_the_width()
    {
        var grid = _window.Grid;
        grid.wnd.Template!.width = 100;
        grid.wnd.Template.height = 100;
        grid.wnd.spaceSize = new Vector2(10);
        grid.wnd.perLineItemCount = 0;
        grid.wnd.autoFixLine = true;
        grid.Show(Numbers(50));
        Frames(2);
        var width = grid.wnd.gridAreaMaskObj.Width;
        // The count uses the designed gap of 10, then the rest is shared out evenly. A width of
        // 500 gives (500 - 10) / 110, so 4 cells, and gaps of (500 - 400) / 5 = 20.
        var perLine = (int)((width - 10) / 110);
        var gap = (width - perLine * 100) / (perLine + 1);
        Assert.Equal(gap, grid.getItemPos(0).X, 0.01f);
        // Sideways the gap is the spread one, but downwards it stays 10: the second line starts at
        // 10 + 100 + 10 = 120.
        Assert.Equal(new Vector2(gap, -120), grid.getItemPos(perLine));
        Assert.Equal(width, grid.allWidth, 0.1f);
        // The designed gap stays, else a wider view would get no further column.
        Assert.Equal(10, grid.wnd.spaceSize.X);
    }

    /// <summary>
    /// Ten things fill three lines, 10 + 3 * 110 = 340 high, and a bar adds 50 plus a gap of 10. At
    /// index 5 it cuts the second line after thing 4, making four lines: 10 + 440 + 60 = 510.
    /// Waiting for the line end moves it to 8 and keeps three lines, 400. An index of 99 is held to
    /// 10, where the bar ends the list at 340 + 50 = 390.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0, 10, 400)]
    [InlineData(5, false, 5, 230, 510)]
    [InlineData(5, true, 8, 230, 400)]
    [InlineData(99, false, 10, 340, 390)]
    public void A_bar_breaks_its_line_or_waits_for_its_end(int insert, bool isAfterLine, int first, float start, float height)
    {
        var grid = Tiles();
        var bar = new GUIRectTransformGridBar(Box("bar", grid.wnd.gridAreaUIObj.Object, 400, 50).Rect, isAfterLine);
        bar.setInsertIndex(insert);
        grid.addBar(bar);
        grid.Show(Numbers(10));
        Frames(2);
        Assert.Equal((first, start, height), (bar.realInsertItemIdx, bar.showStartPos, grid.allHeight));
        // The thing after the bar starts a new line in the first column, 50 + 10 below the bar's
        // start.
        Assert.Equal(new Vector2(grid.getItemPos(0).X, -start - 60), grid.getItemPos(first));
    }

    [Fact]
    public void A_thousand_things_fold_open_details_below_the_last_row_and_scroll_without_allocating()
    {
        var grid = Tiles();
        grid.Selects = Selects.OneOrNone;
        // Things 0 and 1 get key 0, 2 and 3 get key 2, and everything from 4 on shares key 4.
        grid.Sections<int, RowBar>(thing => int.Parse(thing) / 2 * 2 is < 4 and var pair ? pair : 4);
        grid.Details<RowBar>();
        grid.Show(Numbers(1001));
        Frames(2);
        Click("1");
        Assert.Equal(["0", "1", "<1>", "[2]"], Seen().SkipWhile(text => text != "0").Take(4));
        grid.moveToTop();
        Frames();
        // Clicking a section bar folds its things away, so the bars 0 and 2 end up directly above
        // section 4.
        Click("[0]");
        Click("[2]");
        Assert.Equal(["[0]", "[2]", "[4]", "4"], Seen().Take(4));

        grid.moveToBottom();
        Frames();
        Click("1000");
        Assert.Equal(["1000", "<1000>"], Seen().TakeLast(2));
        Assert.Equal(0, grid.wnd.scrollRect.NormalizedPosition.Y, 0.001f);
        Click("1000");
        Assert.Equal("1000", Seen()[^1]);

        var content = grid.wnd.gridAreaUIObj;
        Assert.Equal(0, Allocated(() =>
        {
            // Steps of 70 against a line height of 110 keep bringing new lines into view, so the
            // zero covers refilling cells as well as moving them.
            for (var y = 0; y < 6000; y += 70)
            {
                content.AnchoredPosition = new Vector2(0, y);
                Frames();
            }
        }));
    }

    /// <summary>
    /// The clicks are 0, 1, 1 and 2. The second click on 1 drops it except under One, which keeps
    /// its choice. Thing 2 is barred by CanSelect and so leaves no trace in the calls.
    /// </summary>
    [Theory]
    [InlineData(Selects.One, "+0 -0 +1", "1")]
    [InlineData(Selects.OneOrNone, "+0 -0 +1 -1", "")]
    [InlineData(Selects.Many, "+0 +1 -1", "0")]
    public void What_is_chosen_stays_so_in_another_order(Selects selects, string told, string marked)
    {
        var grid = Tiles();
        var things = Numbers(3);
        var calls = new List<string>();
        grid.Selects = selects;
        grid.CanSelect = thing => thing != "2";
        grid.Chosen += thing => calls.Add($"+{thing}");
        grid.Dropped += thing => calls.Add($"-{thing}");
        grid.Show(things);
        Frames(2);
        Array.ForEach(["0", "1", "1", "2"], Click);
        // The grid reads the same list again on Refresh. Under Many, thing 0 moves from the first
        // place to the last and its mark must follow, so selection belongs to the thing and not to
        // the index.
        things.Reverse();
        grid.Refresh();
        Frames();
        Assert.Equal(["2", "1", "0"], Seen());
        Assert.Equal(told, string.Join(' ', calls));
        Assert.Equal(marked, string.Concat(Seen().Where((_, index) => grid.getItemWnd(index)!.wnd.goSelect.Active)));
    }

    [Fact]
    public void A_double_click_unfolds_a_thing_and_a_later_click_folds_it()
    {
        var grid = Tiles();
        grid.Selects = Selects.OneOrNone;
        grid.Show(Numbers(1));
        Frames(2);
        var place = grid.getItemWnd(0)!.wnd.Rect;
        // A click after 30 frames toggles the choice, while one after 5 counts as the second half
        // of a double click and changes nothing. That gives 1, 1, 0, 0.
        Assert.Equal([1, 1, 0, 0], new[] { 30, 5, 30, 5 }.Select(pause =>
        {
            Frames(pause);
            // The pointer first moves over the cell unpressed, then presses and releases, as a
            // real click would.
            foreach (var isDown in (bool[])[false, true, false])
            {
                World.Input.MovePointer(0, place.ToScreen(place.LocalRect.Center), isDown);
                Frames();
            }
            return grid.Selection.Count;
        }));
    }

    [Fact]
    public void Cells_enter_in_turn_and_of_a_shorter_list_only_its_own()
    {
        var list = _window.Short;
        var ends = 0;
        list.Entered += () => ends++;
        list.Show(Numbers(5));
        // Forty frames are two thirds of a second, so with the interval of 0.5 the first two of
        // five cells have entered.
        Frames(40);
        Assert.Equal(["0", "1"], Seen(list.wnd));
        // Replacing the list midway cancels the entrances still due, so Entered fires once, for
        // this list alone. The null leaves its place without a visible cell.
        list.Show(["a", null!, "b"]);
        Frames(10);
        Assert.Equal(["a"], Seen(list.wnd));
        Frames(200);
        Assert.Equal(["a", "b"], Seen(list.wnd));
        Assert.Equal(1, ends);
    }

    [Fact]
    public void Uneven_rows_stay_at_their_bottom_and_elsewhere_where_they_are_read()
    {
        var chat = _window.Chat;
        var lines = Enumerable.Range(0, 200).Select(i => $"{i}" + new string('\n', i % 3)).ToList();
        chat.setAlignment(CustomHeightVerticalGridChildAlignment.Down);
        chat.Show(lines);
        Frames(2);
        Add("new");
        Assert.Equal(lines.TakeLast(2), Seen(chat.wnd).TakeLast(2));
        var rows = Labels(chat.wnd).ConvertAll(label => label.Object.GetInParents<RowMono>()!.Rect.BoundsIn(chat.wnd.scrollRect.Viewport!));
        // Bounds are taken in the viewport's own space, so the last row's lower edge must lie on
        // the viewport's lower edge.
        Assert.Equal(chat.wnd.scrollRect.Viewport!.LocalRect.Y, rows[^1].Y, 0.1f);
        Assert.Equal(chat.wnd.spacing, rows[^2].Y - rows[^1].Top, 0.1f);
        Assert.NotEqual(rows[^2].Height, rows[^1].Height);

        chat.moveToVerticalRate(0.5f);
        Frames(2);
        var read = Seen(chat.wnd);
        // Away from the bottom, a new line must not shift what is being read; at the bottom, the
        // view followed it.
        Add("newer");
        Assert.Equal(read, Seen(chat.wnd));
        Assert.InRange(chat.wnd.Content!.Children.Count, 1, 15);

        void Add(string line)
        {
            lines.Add(line);
            chat.Refresh();
            Frames(30);
        }
    }

    [Fact]
    public void Of_a_group_of_tabs_the_clicked_one_is_on()
    {
        var chosen = -1;
        // The group is built from this list, so missing tabs are cloned into it beforehand.
        while (_window.Tabs.Count < 3)
            _window.Tabs.Add(new GGUIWndCommonTab(_window.wnd.monoTabList[0].Object.Clone(_window.go).Get<GGUIMonoCommonTab>()!));
        var group = new GGUITabGroup<GGUIWndCommonTab, GGUIMonoCommonTab>(_window.Tabs, index => chosen = index);
        Root.Events.Click(_window.Tabs[2].wnd.btnClick);
        Assert.Equal((2, 2), (chosen, group.selectedIndex));
        Assert.Equal([false, false, true], _window.Tabs.Select(tab => tab.isOn));
        // Both looks are seen while one turns into the other.
        Frames(60);
        Assert.All(_window.Tabs, tab => Assert.Equal(tab.isOn, Assert.Single(tab.wnd.isOnShow).Active));
        group.setSelected(4);
        // An index past the end wraps round: with three tabs, 4 becomes 1.
        Assert.Equal(1, group.selectedIndex);
    }
}
