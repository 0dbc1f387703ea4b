/*
 * Holds a player's stacks and finds one by item id.
 */
namespace Realm.Features.Bag;

sealed class BagFile
{
    public List<Common_BagItemInfo> Items = [];

    public Common_BagItemInfo? Find(long id) => Items.Find(item => item.itemId == id);
}
