/*
 * Follows items between the realm and the client's bag: how changes are announced, how stacks are
 * used up or run out, and which requests are refused. Most tests enter a player, change the
 * realm's holdings by command and wait until the client has caught up. Me is the client's view and
 * There the realm's, and several checks compare the two. MostOf and Scaled are tried directly, for
 * their limits and for leaving their input alone.
 */
using Client.Features.Bag;
using Realm.Shared;

namespace Tests.Features.Bag;

public sealed class BagTests : PlayerTest
{
    const long Purse = 1001,
        Strongbox = 1002,
        Chest = 1003,
        Coppers = 1004,
        CurioChest = 1061,
        Packet = 1062,
        Decree = 1063,
        Whetstone = 2031,
        FullTea = 9603,
        Dew = 9003;

    static PlayerBagComponent Bag => Me.bagComp;

    /// <summary>
    /// Waits until both sides hold the same count. A stack the client has never heard of gives
    /// null, which does not equal zero, so the wait goes on until the message arrives.
    /// </summary>
    void Give(long item, long count)
    {
        Realm.Obey(["give", "BAG_ITEM", $"{item}", $"{count}"]);
        Until(() => Bag.GetItem(item, includeZero: true)?.count == There.Has(EItemType.BAG_ITEM, item));
    }

    /// <summary>
    /// The counts run 2, 5, 0 and 1. Emptying a stack is told twice, first as an update with the
    /// change and then as a removal, and the next unit counts as newly added. The five used up must
    /// be remembered on both sides.
    /// </summary>
    [Fact]
    public void Windows_hear_of_each_change_and_an_emptied_stack_remembers_what_was_used()
    {
        Enter(level: 1);
        Me.getItemNoticeMgr.openPauseShowTip();
        var heard = new List<string>();
        foreach (var change in PlayerBagComponent.Changes)
            WinMsg.RegisterMsg(change, said =>
                heard.Add($"{$"{change}"[12..]} {((BagItem)said[0]!).count} {said.ElementAtOrDefault(1)}".Trim()));

        foreach (var count in (long[])[2, 3, -5, 1])
            Give(Chest, count);

        Assert.Equal(["ADD 2", "UPDATE 5 3", "UPDATE 0 -5", "REMOVE 0", "ADD 1"], heard);
        Assert.Equal((5, 5), (((IPlayerState)Me).Used(Chest), ((IPlayerState)There).Used(Chest)));
        var all = new List<BagItem>();
        Bag.addRangeItemList(all);
        // The bag must hand out its items already sorted, by view type, then quality, then id,
        // each from high to low.
        Assert.Equal(all.OrderByDescending(static item => (item.itemRefObj.view_type, item.quality, item.itemId)), all);
    }

    /// <summary>
    /// All three packets are gone at once but remain counted as consumed, and each pays 888 gold,
    /// 2664 together.
    /// </summary>
    [Fact]
    public void What_opens_by_itself_is_used_unit_by_unit()
    {
        Enter(level: 1);
        Me.getItemNoticeMgr.openPauseShowTip();
        var gold = There.Has(ECurrency.GOLD);
        Realm.Obey(["give", "BAG_ITEM", $"{Packet}", "3"]);
        Until(() => Bag.GetItem(Packet, includeZero: true) is { count: 0, consumeCount: 3 });
        Assert.Equal(gold + 3 * 888, There.Has(ECurrency.GOLD));
    }

    /// <summary>
    /// Five million coppers bring 500 million gold in a single request. That the player is still
    /// online shows that so large a use did not cost the connection.
    /// </summary>
    [Theory]
    [InlineData(Coppers, 5_000_000, 100)]
    [InlineData(CurioChest, 30_000, 5000)]
    public void A_whole_hoard_is_used_in_one_request(long item, long count, long goldEach)
    {
        Enter(level: 1);
        Me.getItemNoticeMgr.openPauseShowTip();
        Give(item, count);
        var gold = There.Has(ECurrency.GOLD);
        Bag.useItemForPlayer(item, count);
        Until(() => Me.rescourceComp.getValue(ECurrency.GOLD) == gold + count * goldEach);
        Assert.True(There.IsOnline);
    }

    /// <summary>
    /// Of 2500 milliseconds, 500 are left after two frames of one second, and none after four. The
    /// second round brings the same item again, whose term must start afresh.
    /// </summary>
    [Fact]
    public void A_time_limited_stack_runs_out_also_when_it_comes_a_second_time()
    {
        Enter(level: 1);
        for (var round = 0; round < 2; round++)
        {
            Bag.updateItem(new(Dew, 2, 0, 0, leftMs: 2500));
            Frames(2, 1);
            Assert.Equal(2, Bag.GetItemCount(Dew));
            Frames(2, 1);
            Assert.Equal(0, Bag.GetItemCount(Dew));
        }
    }

    /// <summary>
    /// A cap of -1 means none, while 0 is a real cap that leaves nothing to choose. Otherwise the
    /// smallest wins: the row's 100 for purses, the stack of 250 coppers, or the largest int for
    /// five billion whetstones.
    /// </summary>
    [Theory]
    [InlineData(Purse, 250, -1, 100)]
    [InlineData(Coppers, 250, -1, 250)]
    [InlineData(Whetstone, 5_000_000_000, -1, int.MaxValue)]
    [InlineData(Purse, 3, 5, 3)]
    [InlineData(Coppers, 250, 0, 0)]
    public void The_slider_ends_where_the_stack_the_cap_or_the_row_says(long item, long held, int cap, int most) =>
        Assert.Equal(most, BagItem.MostOf(new(EItemType.BAG_ITEM, item, held), cap));

    /// <summary>
    /// The requests are sent directly, past the limits a window would set. They range from counts
    /// that are zero, negative or too high to items that cannot be used or combined, and one count
    /// so large that multiplying it by a cost above five would overflow.
    /// </summary>
    [Theory]
    [InlineData("use", Purse, 6)]
    [InlineData("use", Purse, 0)]
    [InlineData("use", Purse, -1)]
    [InlineData("use", Decree, 1)]
    [InlineData("use", Whetstone, 1)]
    [InlineData("use", FullTea, 1)]
    [InlineData("combine", Chest, 1)]
    [InlineData("combine", Chest, -1)]
    [InlineData("combine", Chest, long.MaxValue / 5)]
    [InlineData("combine", Purse, 1)]
    public void What_no_window_asks_for_is_refused_and_changes_nothing(string deed, long item, long count)
    {
        var mei = Join();
        // One tea is given first, so its use is not refused merely because none is there.
        mei.There.Add(EItemType.BAG_ITEM, FullTea, 1);
        var before = Holdings();
        Assert.NotEqual(0, deed == "use"
            ? mei.Ask<GS2GC_006_001_RetBagItemUse>(new GC2GS_006_001_ReqBagItemUse(item, count, [])).errCode
            : mei.Ask<GS2GC_006_003_RetBagItemCombine>(new GC2GS_006_003_ReqBagItemCombine(item, count)).errCode);
        Assert.Equal(before, Holdings());

        // Builds a new array at each call, so the one taken before the request stays as it was and
        // is compared value by value.
        long[] Holdings() =>
            [
                mei.There.Has(ECurrency.GOLD),
                .. new[] { Purse, Strongbox, Chest, Decree, Whetstone, FullTea }.Select(id => mei.There.Has(EItemType.BAG_ITEM, id)),
            ];
    }

    /// <summary>
    /// A shortage of gold opens the list of items that yield it, and one click must both cover the
    /// 11,000 and redraw the row's number. A missing chest has no such list, so the ways to get it
    /// are queued last.
    /// </summary>
    [Fact]
    public void Who_lacks_gold_may_use_purses_and_who_lacks_an_item_is_shown_the_ways()
    {
        Enter(level: 20);
        Until(static () => Bag.GetItemCount(Purse) > 0);
        Me.getItemNoticeMgr.openPauseShowTip();
        Assert.False(ZRGCommon.isItemEnough(EItemType.CURRENCY, (long)ECurrency.GOLD, 11_000, popNotEnough: true));
        var rows = GGUIWndCommonMultiItemUse.instance.wnd.Object.GetInChildren<GGUIMonoCommonMultiItemUseContainerItem>();
        UIRoot.Current.Events.Click(rows[0].btnUse);
        Until(static () => ZRGCommon.isItemEnough(EItemType.CURRENCY, (long)ECurrency.GOLD, 11_000));
        Assert.Equal("4", rows[0].monoItem.txtNum!.Text);

        Assert.False(ZRGCommon.isItemEnough(EItemType.BAG_ITEM, Chest, 1, popNotEnough: true));
        Assert.IsType<GQueueAddNodeAccessWays>(ZRGUIQueueMgr.instance.Nodes[^1]);
    }

    /// <summary>
    /// At level 2 the range of 2 to 3 becomes 12,000 to 18,000. Scaling again must change nothing,
    /// and the entry itself keeps its 2 to 3, since callers may go on using it.
    /// </summary>
    [Fact]
    public void A_definition_is_scaled_once_and_the_callers_entry_stays()
    {
        Enter(level: 2);
        Until(static () => Me.level == 2);
        var entry = new ItemShowData(EItemType.ITEM_DEF, 2501, new PTBLongRange(2, 3));
        Assert.Equal((new PTBLongRange(12_000, 18_000), new PTBLongRange(2, 3)), (entry.Scaled().Scaled().countRange, entry.countRange));
    }
}
