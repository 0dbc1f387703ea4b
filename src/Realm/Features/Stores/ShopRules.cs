/*
 * Runs the shops' shelves: what is on offer to a player, buying, and paid refreshes. A shelf is
 * made when its shop is first asked for, and ShelfOf then tops it up through Fill on every access.
 * Fill raises a Stall, so that the feature owning the shop can change the goods, places and
 * discounts before the draw. Begin throws away the day's shelves, and for a player who is online
 * draws those they had visited again at once. Buy raises ShopPurchase in the same way, before
 * anything is paid.
 */
namespace Realm.Features.Stores;

/// <summary>The shops of the other features. Each draws its goods and discounts anew at midnight, and for a price.</summary>
public static class ShopRules
{
    [Reason] public const int SoldOut = 13001, NoRefreshLeft = 13002, Gone = 13003;

    /// <summary>
    /// Picked with equal chance, so the repeats are weights: 9000 and 8000 come up twice in six,
    /// 7000 and 5000 once. Goods without a discount carry 0 instead.
    /// </summary>
    static readonly int[] s_discounts = [9000, 9000, 8000, 8000, 7000, 5000];

    sealed class Shelf
    {
        public List<Common_CommShopItem> Goods = [];
        /// <summary>
        /// How many refreshes have been paid for on this shelf. It starts at 0 again with the new
        /// shelf of the next day.
        /// </summary>
        public int Refreshes;
        public bool IsNew;
    }

    sealed class ShopFile : DailyFile
    {
        public Dictionary<long, Shelf> Shelves = [];

        /// <summary>No number is given twice, so that an order for yesterday's goods can't buy today's.</summary>
        public int LastNumber;

        /// <summary>
        /// LastNumber is left as it is on purpose: the numbers go on across days.
        /// </summary>
        protected override void Begin(Player player)
        {
            // Must be a list before the shelves are cleared, as the query reads their keys. For a
            // player who is offline it is empty, and shelves are made when next asked for.
            var visited = Shelves.Keys.Where(shopId => player.IsOnline && player.Tables.commonShopRefCore.getRef(shopId) != null).ToList();
            Shelves.Clear();
            foreach (var shopId in visited)
            {
                // Told comes first because it makes and fills the shelf that the next line reads.
                player.Push(Told(player, shopId));
                player.Push(new GS2GC_044_052_OnShopItemListUpdated(shopId, Shelves[shopId].Goods));
            }
        }
    }

    /// <summary>Fills the free places of a shop at once, after its <see cref="Stall"/> has grown.</summary>
    public static void Restock(this Player player, long shopId)
    {
        // A shop not visited today has no shelf and needs no push; it is filled when it is opened.
        if (player.Get<ShopFile>().Shelves.TryGetValue(shopId, out var shelf) && Fill(player, shopId, shelf))
            player.Push(new GS2GC_044_052_OnShopItemListUpdated(shopId, shelf.Goods));
    }

    [Handles]
    internal static GS2GC_044_001_RetShopItemList List(GC2GS_044_001_ReqShopItemList request, Player player) =>
        Told(player, request.shopId);

    [Handles]
    internal static GS2GC_044_002_RetBuyCommShopItem Buy(GC2GS_044_002_ReqBuyCommShopItem request, Player player)
    {
        // Searched by the running number, not by the row, so an order for goods that have since
        // been replaced finds nothing.
        var goods = ShelfOf(player, request.shopId).Goods.Find(one => one.itemId == request.itemId) ?? throw new Refusal(Gone);
        var row = player.Tables.commonShopItemRefCore.Row(goods.refId);
        Refusal.Unless(request.count > 0);
        // With a maximum of 5 and 3 bought, 2 more pass and 3 are refused.
        Refusal.Unless(request.count <= player.Calculate(row.max_buy_num) - goods.boughtNum, SoldOut);
        // Before the payment, so that an owner who refuses leaves the player's purse and the count
        // untouched.
        player.Raise(new ShopPurchase(request.shopId, row, request.count));
        // The cost depends on how many were bought before, so boughtNum may rise only afterwards.
        player.Pay(row.getCostByBuyNum(player.Context, goods.boughtNum, request.count, goods.discount));
        goods.boughtNum += request.count;
        player.Push(new GS2GC_044_050_OnItemBuyCountChged(request.shopId, goods.itemId, goods.boughtNum));
        player.Reward(EGameEvent.COMMSHOP_BUY, row.item.Times(request.count));
        return new(0, goods.itemId);
    }

    [Handles]
    internal static GS2GC_044_003_RetRefreshShop Refresh(GC2GS_044_003_ReqRefreshShop request, Player player)
    {
        var row = player.Tables.commonShopRefCore.Row(request.shopId);
        var shelf = ShelfOf(player, request.shopId);
        Refusal.Unless(shelf.Refreshes < row.refresh_max_num, NoRefreshLeft);
        // Priced by the refreshes already made, 0 for the first. Where no price can be worked out,
        // the refusal is the same as at the limit.
        player.Pay(
            player.Context.calcCostPrice(row.refresh_cost, row.times_price_type_id, shelf.Refreshes) ?? throw new Refusal(NoRefreshLeft));
        // Fill skips what is on the shelf, so it must be empty first. The same goods may then be
        // drawn again, with a new number and nothing bought.
        shelf.Goods.Clear();
        Fill(player, row.shop_id, shelf);
        player.Push(new GS2GC_044_051_OnPlayerRefreshCountChged(row.shop_id, ++shelf.Refreshes));
        return new(0, row.shop_id, shelf.Goods);
    }

    [Handles]
    internal static GS2GC_044_004_RetClearNew Seen(GC2GS_044_004_ReqClearNew request, Player player)
    {
        // ShelfOf may add goods and set the mark, so it is cleared on what comes back.
        ShelfOf(player, request.shopId).IsNew = false;
        return new(request.shopId, 0);
    }

    [On]
    internal static void TellTime(Player player, ClockLeapt leap)
    {
        // Told carries the time left until midnight, which a leap of the clock changes.
        foreach (var shopId in player.Get<ShopFile>().Shelves.Keys)
            player.Push(Told(player, shopId));
    }

    static GS2GC_044_001_RetShopItemList Told(Player player, long shopId)
    {
        var shelf = ShelfOf(player, shopId);
        return new(shopId, player.Clock.MsToMidnight, shelf.Refreshes, shelf.Goods, shelf.IsNew);
    }

    static Shelf ShelfOf(Player player, long shopId)
    {
        var shelves = player.Get<ShopFile>().Shelves;
        if (!shelves.TryGetValue(shopId, out var shelf))
            shelves[player.Tables.commonShopRefCore.Row(shopId).shop_id] = shelf = new();
        // Done for existing shelves too, as the stall may have gained places or goods since. A
        // full shelf stays as it is.
        Fill(player, shopId, shelf);
        return shelf;
    }

    /// <returns>Whether goods were added.</returns>
    static bool Fill(Player player, long shopId, Shelf shelf)
    {
        // FindAll makes a new list, so rules can add or remove goods without touching the table.
        var stall = new Stall(shopId, player.Tables.commonShopItemRefCore.refList.FindAll(row => row.shop_id == shopId));
        player.Raise(stall);
        var unused = stall.Goods.FindAll(row => !shelf.Goods.Exists(one => one.refId == row.shop_item_id));
        // Draws at random, then puts the drawn rows back in the stall's order: from A, B, C, D
        // with 9 places and 7 taken, D and B become B, D. If the places have shrunk, Take gets a
        // negative number and gives nothing, so no goods are removed. The list fixes the draw,
        // which would otherwise be made anew each time it is read.
        var drawn = unused.OrderBy(_ => player.Dice.Next()).Take(stall.Places - shelf.Goods.Count).OrderBy(unused.IndexOf).ToList();
        foreach (var row in drawn)
            shelf.Goods.Add(new(
                ++player.Get<ShopFile>().LastNumber,
                row.shop_item_id,
                0,
                player.Dice.Hits(stall.DiscountChance) ? player.Dice.Pick(s_discounts) : 0));
        // Adds to the mark and never clears it, so a call that draws nothing keeps goods unseen;
        // Seen clears it.
        shelf.IsNew |= drawn.Count > 0;
        return drawn.Count > 0;
    }
}
