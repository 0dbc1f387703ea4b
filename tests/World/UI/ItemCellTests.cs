/*
 * Tests the widgets that show items and amounts: cost texts, a pooled reward grid, the tip of a
 * held item, a quantity slider and a star row. Each test builds its component with Make, wraps it
 * in the widget and reads the result from labels, active flags or callbacks. The constructor loads
 * the tables first, since items are given by type and id.
 */
using Client.Config;
using Client.Core;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

public sealed class ItemCellTests : UITest
{
    public ItemCellTests()
    {
        new SceneObject("tasks").Add<KVMonoTaskMono>();
        TableLoader.instance.LoadNow(GRefdataCoreMgr.instance);
    }

    /// <summary>
    /// The text turns red when less is held than needed, even if the held part is hidden. Large
    /// numbers are shortened, 1500 to 1.5K, and a negative holding is shown as 0.
    /// </summary>
    [Theory]
    [InlineData(100, 30, false, "<color=#FF7A5CFF>30/100</color>")]
    [InlineData(100, 100, false, "100/100")]
    [InlineData(100, 30, true, "<color=#FF7A5CFF>100</color>")]
    [InlineData(2_000_000, 1500, false, "<color=#FF7A5CFF>1.5K/2M</color>")]
    [InlineData(5, -1, false, "<color=#FF7A5CFF>0/5</color>")]
    public void A_cost_tells_what_is_missing(long need, long held, bool hidesHeld, string text)
    {
        var cost = new GGUIWndCommonCostItem(Make<GGUIMonoCommonCostItem>("cost"));
        cost.setItemInfo(EItemType.CURRENCY, (long)ECurrency.GOLD, need, held, hidesHeld);
        Assert.Equal(text, cost.wnd.monoCommonItem.txtNum!.Text);
    }

    [Fact]
    public void A_cached_grid_takes_its_cells_from_a_pool_and_gives_them_back_when_hidden()
    {
        var grid = new GGUIWndCommonItemCachedGrid(Make<ZRGGUIMonoCommonItemCachedGrid>("items"));
        var done = 0;
        // Idle cells of the pool stay under the grid but inactive, so the filter leaves just those
        // in use.
        IEnumerable<string> Shown() => grid.wnd.Object.GetInChildren<GGUIMonoCommonItem>()
            .Where(static cell => cell.Object.Active).Select(static cell => cell.txtNum!.Text);
        List<ItemShowData> Gifts(int count) =>
            [.. Enumerable.Range(2, count).Select(static n => new ItemShowData(EItemType.BAG_ITEM, 1001, n))];
        grid.showWnd();
        Assert.Empty(Shown());
        foreach (var count in new[] { 8, 3 })
        {
            grid.showRewardItemList(Gifts(count), doneAction: () => done++);
            // A null list keeps the cells as they are but still calls doneAction, so two rounds of
            // two calls give the four expected below.
            grid.showRewardItemList(null, doneAction: () => done++);
            Assert.Equal(Gifts(count).Select(static gift => gift.getShowNum()), Shown());
        }
        grid.hideWnd();
        // The pool grew to 8 for the longer list and served the 3 from the same cells. Hiding
        // leaves none in use.
        Assert.Equal((4, 8, 0), (done, grid.cache.totalCount, grid.cache.usedItemList.Count));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(40, false)]
    [InlineData(40, true)]
    public void A_held_item_shows_its_tip_until_it_is_let_go_or_hidden(int frames, bool hides)
    {
        var item = new GGUIWndCommonItem(Make<GGUIMonoCommonItem>("item"));
        item.setItemInfo(new CommonItemData(EItemType.BAG_ITEM, 1001, 7));
        var taps = 0;
        item.wnd.Object.Add<Button>().Clicked += () => taps++;
        // The tip is made as a rule node, so GGUIWndRule.isShow tells whether it is open.
        ItemToolTips.instance.MakeNode = held => new GUIQueueAddNodeRule(held.Count, "text");
        var usual = Root.Events.DragThreshold;
        Point(0, 0, down: true);
        Frames(frames);
        // The cases use 3 and 40 frames, and 9 merely separates them. While the tip is open the
        // drag threshold is doubled, and it must return to its usual value afterwards.
        Assert.Equal(frames > 9, GGUIWndRule.instance.isShow);
        Assert.Equal(frames > 9 ? 2 * usual : usual, Root.Events.DragThreshold);
        // Hiding happens with the pointer still down, so the tip must close without waiting for a
        // release.
        if (hides)
            _ = item.hideWnd();
        else
            Point(0, 0);
        Frames(30);
        Assert.Equal((false, usual), (GGUIWndRule.instance.isShow, Root.Events.DragThreshold));
        // A short press counts as a tap, while one that opened the tip must not also click the
        // button.
        Assert.Equal(frames > 9 ? 0 : 1, taps);
    }

    [Fact]
    public void A_quantity_rests_on_nothing_only_where_there_is_nothing()
    {
        var slider = new GGUIWndNumSlider(Make<GGUIMonoNumSlider>("quantity"));
        var told = new List<int>();
        slider.onNumValueChg += told.Add;
        slider.setSliderData(0, 10);
        // A choice of 0 is raised to 1 as long as the maximum allows it. With a maximum of 0 the
        // slider rests on 0, but listeners are not told of that 0.
        Assert.Equal(("1/10", 1), (slider.wnd.txtSelectNum.Text, told[^1]));
        slider.setSliderData(0, 0);
        Assert.Equal(("0/0", 0), (slider.wnd.txtSelectNum.Text, slider.selectNum));
        Assert.DoesNotContain(0, told);
    }

    [Fact]
    public void All_stars_of_a_full_row_shine()
    {
        var stars = Make<GGUIMonoStar>("stars");
        stars.showStar(2);
        Assert.Equal([true, true, false, false, false], stars.starList.Select(star => star.Active));
        // The full row is the boundary case: with five stars, the last index must be lit as well.
        stars.showStar(5);
        Assert.All(stars.starList, star => Assert.True(star.Active));
    }
}
