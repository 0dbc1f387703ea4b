/*
 * Shows the items handed to its node in a preview window; it keeps no state of its own and leaves
 * the drawing to the inherited ShowItems.
 */
namespace Client.Features.Welfare;

[Binding("gui/game_gui.qpk", "win_activity_7_day_box")]
public sealed class GGUIMonoSevenDayRewardPreview : RewardPreviewMono;

/// <summary>What a quest of the first week pays.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndSevenDayRewardPreview : RewardPreviewWnd<GGUIMonoSevenDayRewardPreview>
{
    [Node("GQueueAddNodeSevenDayRewardPreview", NeedEnterLastNode = true, isOnlyUINode = false)]
    public void refreshWnd(IEnumerable<ItemShowData> items) => ShowItems(items);
}
