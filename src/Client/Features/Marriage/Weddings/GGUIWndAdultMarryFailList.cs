/*
 * Lists the marriage proposals that failed, a cell for each, and has the server drop them once the
 * player leaves. setInfo filters the failures and hands them to the grid, whose cells look up the
 * adult and its refund by id. Rolling the queue back reports the failures as seen and then opens
 * the marriage hall, unless a node of it is waiting in the queue.
 */
namespace Client.Features.Marriage;

[Binding("gui/game_gui.qpk", "win_child_marry_fail")]
public sealed class GGUIMonoAdultMarryFailList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoGridWnd<GGUIMonoAdultMarryFailItem> monoAdultMarryFailContainer;
}

/// <summary>The proposals that came to nothing, and what has been given back. The marriage hall follows it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAdultMarryFailList : _A_GGUI_Wnd<GGUIMonoAdultMarryFailList>
{
    [Part] Grid<Common_AllianceFailInfo, GGUIWndAdultMarryFailItem> monoAdultMarryFailContainer;

    /// <summary>
    /// Failures whose adult can't be found are left out of the grid, but they stay in the list that
    /// the node counts when it quits.
    /// </summary>
    [Node("GQueueAdultMarryFailList", View = EZRUIQueueUIViewType.NONE)]
    public void setInfo(List<Common_AllianceFailInfo> failures) =>
        monoAdultMarryFailContainer.Show(failures.Where(static one => PlayerAdultComponent.instance.getAdultInfo(one.adultId) != null));
}

partial class GQueueAdultMarryFailList
{
    /// <summary>The player has seen the failures, which the server may now forget. Who comes from the marriage hall stays there.</summary>
    public override void onRollBackQuit()
    {
        // The count covers the whole list and not just the cells shown, so failures left out of
        // the grid are reported too.
        PlayerAdultComponent.instance.reqRemoveAllianceRequest(failures.Count);
        if (!ZRGUIQueueMgr.instance.Nodes.Any(static one => one is GQueueAdultMain))
            GUIAddSceneAdultMain.Open();
    }
}

public sealed class GGUIMonoAdultMarryFailItem : _TKVCNVMonoGridItem
{
    public Label txtFailReason, txtName, txttargeName, txtReturnItem;
    public Image adultImage, imgReturnItem;
    public List<SceneObject> noneNameHideGoList = [];
}

[Window]
public sealed partial class GGUIWndAdultMarryFailItem : ListCell<Common_AllianceFailInfo, GGUIMonoAdultMarryFailItem>
{
    protected override void Show(Common_AllianceFailInfo failure)
    {
        var adult = PlayerAdultComponent.instance.getAdultInfo(failure.adultId);
        // The refund is what the adult's title costs in the item that was paid. Without an adult,
        // a title or such a price it is null, and the text stays empty.
        var refund = adult?.ChildTitleRefObj?.Price(failure.costItemId);
        wnd.imgReturnItem.Show(ZRGCommon.getItemIcon(refund?.item));
        wnd.txtReturnItem.Text = refund == null ? "" : $"+{refund.count}";
        wnd.txtFailReason.Say(failure.failType switch
        {
            EAdultAllianceFailEnum.EXPIRE => "#1_adult_marry_request_timeout",
            EAdultAllianceFailEnum.REFUSED => "#1_adult_marry_request_refuse",
            _ => ""
        });
        wnd.adultImage.Show(adult?.getHeadIcon());
        wnd.txtName.ShowName(adult?.Name);
        wnd.txttargeName.ShowName(failure.targetAdultName);
        wnd.noneNameHideGoList.ShowIf(!string.IsNullOrEmpty(failure.targetAdultName));
    }
}
