/*
 * Shows the courtyard's cost tabs and sets off two of its notices. At init, a tab is made for each
 * mono in the list, given a cost by its type and wired so that clicking it unselects the others.
 * The two buttons queue a notice dealer and touch nothing in the window.
 */
using Client.Features.Courtyard;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_courtyard")]
public sealed class SampleCourtyardMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnYard, btnBuild;
    public List<GGUIMonoYardActivityFastCostTab> costTabs = [];
}

/// <summary>The courtyard's notices and cost tabs, which no window of the game has.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("SampleCourtyardNode")]
public sealed partial class SampleCourtyardWnd : _A_GGUI_Wnd<SampleCourtyardMono>
{
    protected override void _onWndInitDoneQX()
    {
        var tabs = wnd.costTabs.ConvertAll(static one => new GGUIWndYardActivityFastCostTab(one.monoTab, new(one.monoItem), one.type));
        foreach (var tab in tabs)
        {
            // A crystal tab costs 30 crystals; other types cost one bag item, whose id comes from
            // the general settings, or is 0 if those are missing.
            tab.item.setItemInfo(tab.tabType == ECommonCostEnum.CRYSTAL
                ? new CommonCostItem(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, 30)
                : new CommonCostItem(EItemType.BAG_ITEM, GRefdataCoreMgr.instance.general?.cy_activity_end_bag_item_id ?? 0, 1));
            // Compares by reference over the whole list, so one click both selects the clicked tab
            // and clears the rest.
            tab.onClickButton = chosen => tabs.ForEach(one => one.setSelected(one == chosen));
        }
    }

    [Click] static void btnYard() => ZRUINoticeMgr.instance.addDealer(new NoticeDealer_ConsortYard());
    [Click] static void btnBuild() => ZRUINoticeMgr.instance.addDealer(new NoticeDealer_ConsortYardBuildingActivitySite());
}
