/*
 * Shows the text that follows an answer and what the player gained or lost by it. setShowData
 * splits the changes in two: flowers get a row each, changed or not, and everything else goes to
 * the reward list. Each row then picks its sign, colour and greyness from its count.
 */
namespace Client.Features.Visits;

[Binding("gui/game_gui.qpk", "win_visit_random_result")]
public sealed class GGUIMonoVisitEventResult : _A_GGUI_BasicUIWndMono
{
    public Label txtResultDetail;
    public _TKVCNVMonoContainerWnd<GGUIMonoVisitEventResultAttrItem> monoAttrContainer;
    public GGUIMonoCommonItemGrid monoRewardList;
    public SceneObject btnClose;
}

/// <summary>What came of an answer.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndVisitEventResult : _A_GGUI_Wnd<GGUIMonoVisitEventResult>
{
    const int Flower = (int)EItemType.VISIT_ATTR;

    [Part] Container<Common_ItemInfo, GGUIWndVisitEventResultAttrItem> monoAttrContainer;
    [Part] GGUIWndCommonItemGrid monoRewardList;

    [Node("GQueueAddNodeVisitEventResult", View = EZRUIQueueUIViewType.VISIT, NeedAutoRemove = true)]
    public void setShowData(VisitOptionResultRefObj? resultRef, List<Common_ItemInfo> itemChgList)
    {
        // Without a result the text is empty, but the changes are still listed.
        wnd.txtResultDetail.Say(resultRef?.desc ?? "", [.. resultRef?.desc_args ?? []]);
        // GetValues sorts by value, so Skip(1) drops the lowest one. A flower missing from the
        // changes gets a made-up entry with count 0, which keeps the rows complete and in order.
        // Find takes the first entry of a flower, so a second one for the same flower wouldn't be
        // added in.
        monoAttrContainer.Show(Enum.GetValues<EVisitAttr>().Skip(1)
            .Select(attr => itemChgList.Find(one => one.itemType == Flower && one.subId == (long)attr) ?? new(Flower, (long)attr, 0)));
        // Flowers are kept out here, as they have their rows above; the list is hidden if nothing
        // else is left.
        monoRewardList.showItemList(itemChgList.Where(static one => one.itemType != Flower));
        monoRewardList.ShowIf(monoRewardList.Things.Count > 0);
    }
}

public sealed class GGUIMonoVisitEventResultAttrItem : _TKVCNVMonoGridItem
{
    public Label txtAttrName, txtChgValue;
    public Image icon;
    public Color greaterThanZeroColor, equalZeroColor, lessThanZeroColor;
    public List<SceneObject> listHasGetShow = [], listNoGetShow = [];

    public void setHasGet() => ShowGain(true);
    public void setNoGet() => ShowGain(false);

    /// <summary>
    /// The two lists are opposites, so just one of them is visible after a call.
    /// </summary>
    void ShowGain(bool hasGained)
    {
        listHasGetShow.ShowIf(hasGained);
        listNoGetShow.ShowIf(!hasGained);
    }
}

[Window]
public sealed partial class GGUIWndVisitEventResultAttrItem : ListCell<Common_ItemInfo, GGUIMonoVisitEventResultAttrItem>
{
    protected override void Show(Common_ItemInfo change)
    {
        wnd.icon.Show(ZRGCommon.getItemIcon(EItemType.VISIT_ATTR, change.subId));
        wnd.icon.Grey(change.count == 0);
        wnd.txtAttrName.Text = ZRGCommon.getItemName(EItemType.VISIT_ATTR, change.subId);
        // Zero gets a plus too: 5 gives "+5" and 0 gives "+0". For a loss the sign is left to
        // ToLargeString, so none is put before it.
        wnd.txtChgValue.Text = (change.count < 0 ? "" : "+") + change.count.ToLargeString();
        wnd.txtChgValue.Color = change.count switch
        {
            > 0 => wnd.greaterThanZeroColor,
            0 => wnd.equalZeroColor,
            _ => wnd.lessThanZeroColor,
        };
    }
}
