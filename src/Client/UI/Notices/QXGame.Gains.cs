namespace Client.Core;

partial class QXGame
{
    /// <summary>Tells the player of gains, in the way that the server asks for.</summary>
    /// <param name="itemList">Loses what isn't to be shown at all.</param>
    /// <param name="gainItemTimeMS">On the server's clock.</param>
    public static void dealGetItemNotice(
        List<Common_ItemInfo>? itemList, List<Common_ItemInfoOfObj>? itemObjList, EGetItemShowStyle style, long gainItemTimeMS)
    {
        if (itemList == null)
            return;
        DropUnshown(itemList);
        var shows = GainShows.instance;
        var tips = GUIAddSceneGainTips.instance;
        switch (style)
        {
            case EGetItemShowStyle.GET_ITEM:
                ShowGains(itemList, itemObjList);
                return;
            case EGetItemShowStyle.GAIN_TIPS_ICON:
                itemList.ForEach(item => tips.showTip(ZRGCommon.getItemIcon((EItemType)item.itemType, item.subId), item.count));
                break;
            case EGetItemShowStyle.GAIN_TIPS_NAME:
                itemList.ForEach(item => tips.showTip(GainShows.GainText(item)));
                break;
            case EGetItemShowStyle.GAIN_TIPS_DESC:
                itemList.ForEach(item => tips.showTip(ZRGCommon.getItemDesc((EItemType)item.itemType, item.subId)));
                break;
            case EGetItemShowStyle.GET_ITEM_ACTIVITY:
                ZRUINoticeMgr.instance.addDealer(shows.Activity(itemList));
                break;
            default:
                return;
        }
        ShowGains(null, itemObjList);
        showHonorItemList(siftHonorItem(itemList), gainItemTimeMS);
    }

    public static void DropUnshown(List<Common_ItemInfo> itemList) =>
        itemList.RemoveAll(static item => GRefdataCoreMgr.instance.general?.show_itemtype_list.Contains((EItemType)item.itemType) == false);

    /// <summary>What the player can wear or show to others; null for none.</summary>
    public static List<Common_ItemInfo>? siftHonorItem(List<Common_ItemInfo>? itemList)
    {
        var found = itemList?.FindAll(static item =>
            (EItemType)item.itemType is EItemType.ICON_BGK or EItemType.GEAR or EItemType.FASHION or EItemType.MEDAL or EItemType.SCENE);
        return found?.Count > 0 ? found : null;
    }

    /// <summary>One after another: first the kinds that the table doesn't order.</summary>
    public static void showHonorItemList(List<Common_ItemInfo>? list, long gainItemTimeMS)
    {
        var order = GRefdataCoreMgr.instance.general?.honor_list_show_order ?? [];
        foreach (var item in (list ?? []).OrderBy(item => order.IndexOf((EItemType)item.itemType)))
            ZRUINoticeMgr.instance.addDealer(GainShows.instance.Honour(item, gainItemTimeMS));
    }

    /// <summary>Shows the gains in the windows of the bag.</summary>
    static partial void ShowGains(List<Common_ItemInfo>? items, List<Common_ItemInfoOfObj>? ofObjects);
}
