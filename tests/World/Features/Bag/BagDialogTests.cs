/*
 * Opens the dialogs for using, spending, buying, gaining and inspecting items, and works them
 * through small driver scripts. Hold plants a stack in the client's bag, Open queues a dialog and
 * runs the script, and callbacks note what was chosen in a shared list. The constructor must first
 * register the text formats and wait for the purses that come with entering. Dialogs are found by
 * window name, so the scripts also prove which window was picked.
 */
using Client.Devtools;
using Client.Features.Bag;

namespace Tests.Features.Bag;

/// <summary>The windows that other features open.</summary>
public sealed class BagDialogTests : PlayerTest
{
    const long Purse = 1001, Stipend = 1064, Whetstone = 2031, Challenge = 6001, Revenge = 6002;

    /// <summary>
    /// A new instance serves each test case, so the list starts empty and holds only that case's
    /// calls.
    /// </summary>
    readonly List<(long Item, long Count)> _used = [];

    public BagDialogTests()
    {
        TextTranslate.instance.regTranslateObj(new Formats());
        Enter(level: 1);
        Until(static () => Me.bagComp.GetItemCount(Purse) > 0);
    }

    /// <summary>
    /// Sets the count outright and does not add to it. A count of zero is a proper case, so the
    /// lookup has to include emptied stacks.
    /// </summary>
    static BagItem Hold(long item, long count)
    {
        Me.bagComp.updateItem(new(item, count, 0, 0, 0));
        return Me.bagComp.GetItem(item, includeZero: true)!;
    }

    /// <summary>
    /// The 60 frames let the window open before the first line of the script looks for it.
    /// </summary>
    static void Open(_AZRUIQueueBaseNode node, string lines)
    {
        ZRGUIQueueMgr.instance.AddNode(node);
        Driver.Run("frames 60\n" + lines);
    }

    static List<CommonItemData> Gains(params long[] counts) =>
        [.. counts.Select(static count => new CommonItemData(EItemType.BAG_ITEM, Purse, count))];

    [Theory]
    [InlineData(Purse, 7, 7, false, "win_useitem_multi", Purse, 2)]
    [InlineData(Purse, 7, 8, false, "win_useitem", Purse, 1)]
    [InlineData(Stipend, 7, 0, true, "win_useitem_second", Stipend, 1)]
    [InlineData(Whetstone, 7, 0, true, "win_useitem_multi_second", Whetstone, 2)]
    [InlineData(Revenge, 0, 1, false, "win_useitem", Challenge, 1)]
    public void The_dialog_suits_the_stack_and_bears_a_refusal(
        long item, long held, long limit, bool isSecond, string window, long used, long count)
    {
        Hold(Challenge, 4);
        // Plus is clicked once, only for an expected count of 2. The second use then has to repeat
        // that count without another click, which shows that a refusal keeps both the window and
        // the choice.
        Open(new GQueueAddNodeUseItem(Hold(item, held), limit, Use, isSecond: isSecond), $"""
            {(count > 1 ? $"click {window}/btnNumSelectPlus" : "")}
            click {window}/btnUse
            frames 30
            click {window}/btnUse
            gone {window}
            """);
        Assert.Equal([(used, count), (used, count)], _used);

        Task<bool> Use(BagItem stack, long chosen)
        {
            _used.Add((stack.itemId, chosen));
            // The first call is refused and the second accepted, so the window may close only
            // after the second click.
            return Task.FromResult(_used.Count > 1);
        }
    }

    [Fact]
    public void A_use_without_its_item_leaves_no_node()
    {
        var node = new GQueueAddNodeUseItem(null, 0, null);
        Open(node, "");
        Assert.DoesNotContain(node, ZRGUIQueueMgr.instance.Nodes);
    }

    /// <summary>
    /// With 2 held and 3 needed, the dialog shows 2/3 yet still closes and reports the needed 3,
    /// not the 2 at hand. Whoever opens it has to deal with the shortage.
    /// </summary>
    [Fact]
    public void The_spend_dialog_offers_the_stand_in_and_calls_back_also_with_too_few()
    {
        Hold(Challenge, 2);
        Open(new GQueueAddNodeUseItemAuto(Hold(Revenge, 0).itemData, 3, "", true, (item, count) => _used.Add((item.subId, count))), """
            expect win_useitem_auto/txtCount 2/3
            click win_useitem_auto/btnUse
            gone win_useitem_auto
            """);
        Assert.Equal([(Challenge, 3)], _used);
    }

    /// <summary>
    /// Six clicks on plus make seven purchases out of 20. The stock must stay at 20 while the
    /// question is open and fall to 13 only once it is confirmed.
    /// </summary>
    [Fact]
    public void A_dear_purchase_asks_with_the_sum_of_its_rising_prices()
    {
        var entry = new SampleShopEntry();
        Open(new GQueueAddNodeItemBatch(entry, "#1_buy_bag_item"), $"""
            {string.Concat(Enumerable.Repeat("click win_item_batch/btnNumSelectPlus\n", 6))}
            click win_item_batch/btnCost
            wait mes_two_btn
            frames 30
            """);
        Assert.Contains("1120 for 21", UITree.TextOf(UITree.Find("mes_two_btn")!));
        Assert.Equal(20, entry.leftCanBuyNum);
        Driver.Run("click mes_two_btn/leftBtn\ngone win_item_batch");
        Assert.Equal(13, entry.leftCanBuyNum);
    }

    /// <summary>
    /// The second list is shorter, so cells of the first would show through if they were not
    /// hidden. Closing it brings the first list back with its three entries, and the callbacks run
    /// in the order of closing, not of opening.
    /// </summary>
    [Fact]
    public void A_second_list_of_gains_shows_just_itself_and_each_opener_hears_of_its_end()
    {
        var ended = new List<string>();
        Open(new GQueueAddNodeGetItemNode(Gains(1, 2, 3), () => ended.Add("first")), "expect win_get_reward/monoRewardGrid/[2]/txtNum 3");
        Open(new GQueueAddNodeGetItemNode(Gains(9), () => ended.Add("second")), """
            expect win_get_reward/monoRewardGrid/[0]/txtNum 9
            gone win_get_reward/monoRewardGrid/[1]
            click 20 20
            expect win_get_reward/monoRewardGrid/[2]/txtNum 3
            """);
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeGetItemNode));
        Until(() => ended.Count == 2);
        Assert.Equal(["second", "first"], ended);
    }

    /// <summary>
    /// The reward list is opened only to lend the tip a cell to stand beside. The second tip
    /// differs from the first in its settings alone, so a source line that stays hidden would be a
    /// leftover of the first.
    /// </summary>
    [Fact]
    public void What_one_tip_leaves_out_the_next_one_shows()
    {
        Open(new GQueueAddNodeGetItemNode(Gains(5), null), "");
        var held = new HeldItem(
            EItemType.BAG_ITEM, Purse, "5", UITree.Find("monoRewardGrid/[0]")!.Rect, new() { ToolTipHideParts = [ToolTipHidePart.SOURCE] });
        Open(new GUIQueueAddNodeItemToolTip(held), "wait win_item_tooltip/txtDesc\ngone win_item_tooltip/txtSource");
        Open(new GUIQueueAddNodeItemToolTip(held with { Settings = new() }), "wait win_item_tooltip/txtSource");
    }

    /// <summary>
    /// Seven at a cost of 3 make two, the remainder being lost. A cost of zero yields nothing
    /// instead of a division by zero, and five billion are cut down to the largest int.
    /// </summary>
    [Theory]
    [InlineData(7, 3, 2)]
    [InlineData(7, 0, 0)]
    [InlineData(5_000_000_000, 1, int.MaxValue)]
    public void A_recipe_makes_what_its_ingredients_allow(long held, long cost, int most)
    {
        Hold(Whetstone, held);
        Assert.Equal(most, Product.MostOf(new() { combine_list = [new(EItemType.BAG_ITEM, Whetstone, cost)] }));
    }

    /// <summary>
    /// The purchase question leaves out argument 0 and shows only 1 and 2, which is where the test
    /// finds its sum. Other keys stand for themselves without their prefix.
    /// </summary>
    sealed class Formats : _ILanguageSqliteInterface
    {
        public string GetLanguage(string key) => key == "#1_check_buy" ? "{1} for {2}" : key.Replace("#1_", "");
        public string getLanguage(string key, params object?[] args) => string.Format(GetLanguage(key), args);
    }
}
