namespace Realm.Features.Bag;

static class BagRules
{
    [Handles]
    internal static GS2GC_002_007_RetBagItemList Items(GC2GS_002_007_ReqBagItemList request, Player player) =>
        new(player.Get<BagFile>().Items.FindAll(item => player.Tables.bagItemCore.getRef(item.itemId) != null));
}
