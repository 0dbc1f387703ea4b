/*
 * Passes gains to the player's notice manager, without a gain time.
 */
namespace Client.Core;

partial class QXGame
{
    static partial void ShowGains(List<Common_ItemInfo>? items, List<Common_ItemInfoOfObj>? ofObjects) =>
        ZRPlayer.instance.getItemNoticeMgr.addNotice(items, ofObjects);
}
