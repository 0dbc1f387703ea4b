using System.Numerics;
using Client.Core;
using Client.UI;
using Engine;

namespace Tests;

public sealed class RowMono : _TKVCNVMonoGridItem
{
    public Label txtName;
    public Button btnSelect;
}

public sealed class RowGridMono : _TKVCNVMonoGridWnd<RowMono>;

[Binding("gui/test.qpk", "win_rows")]
public sealed class RowsMono : _A_GGUI_BasicUIWndMono
{
    public RowGridMono monoGrid;
    public List<GGUIMonoCommonTab> monoTabList;
}

[Window]
public sealed partial class RowWnd : _A_GGUI_GridItem_SWnd<RowMono>, IShows<string>
{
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
    [Part("monoGrid")] public Grid<string, RowMono, RowWnd> Grid;
    [Part("monoTabList")] public List<GGUIWndCommonTab> Tabs;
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

    /// <summary>The texts of the cells within the view, from the top.</summary>
    List<string> Seen()
    {
        var view = _window.Grid.wnd.gridAreaMaskObj;
        return [.. view.Object.GetInChildren<RowMono>()
            .Where(cell => cell.Transform.LocalScale.X > 0 && view.LocalRect.Contains(cell.Rect.BoundsIn(view).Center))
            .OrderByDescending(cell => cell.Rect.AnchoredPosition.Y).ThenBy(cell => cell.Rect.AnchoredPosition.X).Select(cell => cell.txtName.Text)];
    }

    [Fact]
    public void Ten_thousand_things_need_no_more_cells_than_are_seen()
    {
        var grid = _window.Grid;
        grid.wnd.perLineItemCount = 1;
        grid.Show([.. Enumerable.Range(0, 10000).Select(i => $"{i}")]);
        Frames(2);
        var seen = Seen();
        var cells = grid.wnd.gridAreaUIObj.Children.Count;
        Assert.Equal(Enumerable.Range(0, seen.Count).Select(i => $"{i}"), seen);
        Assert.InRange(cells, seen.Count, seen.Count + 4);

        // One line on: one cell is filled anew, and it comes back at the other end.
        RowWnd.Fills = 0;
        var step = grid.getItemPos(0).Y - grid.getItemPos(1).Y;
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
        (grid.wnd.itemTemplate.width, grid.wnd.itemTemplate.height, grid.wnd.spaceSize) = (100, 100, new Vector2(10));
        (grid.wnd.perLineItemCount, grid.wnd.autoFixLine) = (0, true);
        grid.Show([.. Enumerable.Range(0, 50).Select(i => $"{i}")]);
        Frames(2);
        var width = grid.wnd.gridAreaMaskObj.Width;
        var perLine = (int)((width - 10) / 110);
        var gap = (width - perLine * 100) / (perLine + 1);
        Assert.Equal(gap, grid.getItemPos(0).X, 0.01f);
        Assert.Equal(new Vector2(gap, -120), grid.getItemPos(perLine));
        Assert.Equal(width, grid.allWidth, 0.1f);
        // The designed gap stays, else a wider view would get no further column.
        Assert.Equal(10, grid.wnd.spaceSize.X);
    }

    [Fact]
    public void Of_a_group_of_tabs_the_clicked_one_is_on()
    {
        var chosen = -1;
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
        Assert.Equal(1, group.selectedIndex);
    }
}
