/*
 * Fills two banquet lists with sample rows on show: three ranking records, for which
 * DinnerSamples.Top is called once per row, and three gift materials built in place. Both lists
 * are replaced whenever the window is shown again.
 */
using Client.Features.Banquets;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_banquets")]
public sealed class SampleBanquetsMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoGridWnd<GGUIMonoDinnerRankRecordGridItem> monoTops;
    public _TKVCNVMonoContainerWnd<GGUIMonoDinnerJoinMaterialContainerItem> monoGifts;
}

/// <summary>The lists of banquets that no window of the game holds.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("SampleBanquetsNode")]
public sealed partial class SampleBanquetsWnd : _A_GGUI_Wnd<SampleBanquetsMono>
{
    [Part] GGUIWndDinnerRankRecordGrid monoTops;
    [Part] GGUIWndDinnerJoinMaterialContainer monoGifts;

    protected override void _onShowWndQX()
    {
        monoTops.Show(Enumerable.Range(0, 3).Select(static _ => new DinnerRankRecordInfo(DinnerSamples.Top())));
        // at runs over 0, 1 and 2, so this gives items 8001, 8002 and 8003 with counts 2, 1 and 0,
        // the last being an item of which there is none.
        monoGifts.showItems(Enumerable.Range(0, 3).Select(static at => new CommonItemData(EItemType.BAG_ITEM, 8001 + at, 2 - at)));
    }
}
