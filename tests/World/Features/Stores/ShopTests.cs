/*
 * Tests a common shop with goods of its own making, so that prices and limits are known
 * beforehand. The constructor puts the same rows into the client's and the realm's tables before
 * the player enters; Fetch then asks for the shop as a window would. Each test sends its requests
 * from the client's objects, waits, and compares what the client shows with what the realm has
 * taken and given.
 */
using Client.Features.Stores;
using Protocol;
using Realm.Shared;
using Tables;

namespace Tests.Features.Stores;

public sealed class ShopTests : PlayerTest
{
    const long Shop = 3099;

    public ShopTests()
    {
        // Both tables need the rows: the client works out the price it shows, the realm the price
        // it charges, and the tests compare the two.
        foreach (var tables in (GRefdataCoreMgr[])[GRefdataCoreMgr.instance, Realm.Tables])
        {
            tables.commonShopRefCore.refList.Add(
                new()
                {
                    shop_id = Shop,
                    refresh_cost = new(EItemType.CURRENCY, 1, 20),
                    refresh_max_num = 1,
                });
            for (var id = 0; id < 12; id++)
            {
                var row = new CommonShopItemRefObj
                {
                    shop_item_id = 309900 + id,
                    shop_id = Shop,
                    item = new(EItemType.BAG_ITEM, 2601, 2),
                    cost_item = new(EItemType.CURRENCY, 1, 10),
                    times_price_type_id = 4,
                };
                // Allows four purchases of each item, a number the batches below are measured
                // against.
                row.max_buy_num.ParseFromString("CS_NUM@4");
                tables.commonShopItemRefCore.refList.Add(row);
            }
        }
        Enter(level: 5);
        // Set before any test fetches the shop, ahead of the choice of its goods and discounts.
        Realm.Obey(["dice", "7"]);
        Realm.Obey(["give", "CURRENCY", "1", "1000"]);
    }

    CommonShopInfo Fetch()
    {
        CommonShopInfo? shop = null;
        Me.CommonShop.getShopInfo(Shop, told => shop = told);
        // The answer comes later through the callback, so the method waits until the local
        // variable is filled.
        Until(() => shop != null);
        return shop!;
    }

    [Fact]
    public void A_batch_costs_what_the_window_says_and_no_more_is_sold_than_the_limit()
    {
        var goods = Fetch().items.First(static one => one.discount > 0);
        var crystals = There.Has(ECurrency.CRYSTAL);
        var pills = There.Has(EItemType.BAG_ITEM, 2601);
        var cost = goods.getCostByBuyNum(3).count;

        // Three are sold of the four allowed. Two more would pass the limit and are refused whole,
        // though one is left; a negative count is refused too.
        foreach (var count in (long[])[3, 2, -1])
            goods.reqBatchDo(count);
        Wait(0.5);

        // The first three cost 10, 10 and 20, so 40 before the discount. The discount is applied
        // to the sum.
        Assert.Equal((10 + 10 + 20) * goods.discount / Prices.Full, cost);
        // Each purchase gives two pills, so three give 6, and 4 - 3 = 1 may still be bought.
        Assert.Equal(
            (crystals - cost, pills + 6, 1),
            (There.Has(ECurrency.CRYSTAL), There.Has(EItemType.BAG_ITEM, 2601), goods.leftCanBuyNum));
        Assert.Equal(20 * goods.discount / Prices.Full, goods.calcCostPrice()!.count);
    }

    [Fact]
    public void The_goods_change_for_a_price_and_at_midnight_and_old_ones_are_not_sold()
    {
        var shop = Fetch();
        var old = shop.items[0];
        var crystals = There.Has(ECurrency.CRYSTAL);
        Me.CommonShop.ReqClearShopNewTag(Shop);
        // The mark has to be gone first, or finding it set after the refresh would prove nothing.
        Until(() => !shop.isNew);

        Me.CommonShop.ReqRefreshShop(Shop);
        // Only one refresh a day is allowed, so the second must cost nothing: 20 crystals are gone
        // in all, not 40.
        Me.CommonShop.ReqRefreshShop(Shop);
        // These goods have just been replaced. A sale would show as more than 20 crystals missing.
        old.reqBatchDo(1);
        Wait(0.5);
        Assert.Equal(
            (crystals - 20, 0, true, 9),
            (There.Has(ECurrency.CRYSTAL), shop.playerLeftRefreshCount, shop.isNew, shop.items.Count));

        var yesterday = shop.items[0].itemId;
        Realm.Obey(["time", "+1d"]);
        // The shop object fetched at the start is updated in place when the day turns; nothing is
        // asked for again.
        Until(() => shop.items[0].itemId != yesterday);
        Assert.Equal(1, shop.playerLeftRefreshCount);
    }
}
