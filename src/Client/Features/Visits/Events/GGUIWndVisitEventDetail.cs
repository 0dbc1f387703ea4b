/*
 * Fills the part of the event dialog that shows the speaker, the text, the cost and the possible
 * gain. Show looks up the speaker, the first option and that option's successful result in the
 * tables, and a missing row leaves its place empty instead of failing.
 */
namespace Client.Features.Visits;

public sealed class GGUIMonoVisitEventDetail : _A_GGUI_BasicUIWndMono
{
    public Label txtEventDetail, txtName;
    public Image imgEventDetail;
    public GGUIMonoCommonCostItemGrid monoCostGrid;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public List<SceneObject> costShow = [], gainShow = [];
}

/// <summary>Who speaks and what they say; by the kind of the event also what its first answer costs and may bring.</summary>
[Window]
public sealed partial class GGUIWndVisitEventDetail : _A_GGUI_SubWnd<GGUIMonoVisitEventDetail>
{
    [Part] GGUIWndCommonCostItemGrid monoCostGrid;
    [Part] GGUIWndCommonItemGrid monoItemGrid;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public void Show(VisitEventDlgRefObj row)
    {
        var speaker = Tables.npcMap.getRef(row.npc_id);
        var offer = Tables.visitOptionsRefCore.getRef(row.option_list.FirstOrDefault());
        // These two kinds promise nothing in advance, so no result is looked up for them.
        var result = row.event_type is EVisitEventType.NONE or EVisitEventType.REWARD
            ? null
            : Tables.visitOptionResultRefCore.getRef(offer?.succ_result ?? 0);
        wnd.txtEventDetail.Say(row.desc, [.. row.desc_args]);
        wnd.txtName.Say(speaker?.name ?? "");
        wnd.imgEventDetail.Show(speaker?.image);
        // Only an exchange shows its cost; for other kinds the grid is emptied, which also clears
        // the last event's items.
        monoCostGrid.showItemList(row.event_type == EVisitEventType.EXCHANGE ? offer?.cost_item_list ?? [] : []);
        // Gains listed in the result itself come before the preview of its reward.
        if (result?.gain_item_list is [_, ..] gains)
            monoItemGrid.showItemList(gains);
        else
            monoItemGrid.showItemList(Tables.rewardMap.getRef(result?.reward_id ?? 0)?.getPreviewItemList() ?? []);
        // Read only after both grids are filled, since their counts decide what is visible.
        wnd.costShow.ShowIf(monoCostGrid.Things.Count > 0);
        wnd.gainShow.ShowIf(monoItemGrid.Things.Count > 0);
    }
}
