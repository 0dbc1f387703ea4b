/*
 * Lists the banquets the player held, with guest and trouble counts, tokens and score. Showing the
 * page requests the records, and the answering message fills the grid. From a line the player can
 * open the list of those who came to that banquet.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "dinner_host_record_page")]
public sealed class GGUIMonoDinnerHostRecordPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoDinnerHostRecordItem> monoRecordGrid;
}

[Window]
public sealed partial class GGUIWndDinnerHostRecordPage : _A_GGUI_PrefabSubWnd<GGUIMonoDinnerHostRecordPage>
{
    [Part] Grid<DinnerSettlementInfo, GGUIWndDinnerHostRecordItem> monoRecordGrid;

    protected override void _onShowWndQX() => Dinners.reqOpenRecordList();

    /// <summary>
    /// Sorted before display, unlike the guest and enemy pages, which keep the order in which their
    /// lists arrive.
    /// </summary>
    [Listen(WinMsgType.ON_RET_DINNER_OPEN_RECORD)] void Show(List<DinnerSettlementInfo> records) => monoRecordGrid.Show(records.Order());
}

public sealed class GGUIMonoDinnerHostRecordItem : DinnerRecordMono
{
    public Label txtRecordInfo, txtDinnerCoin, txtDinnerScore;
    public SceneObject btnRecord;
}

[Window]
public sealed partial class GGUIWndDinnerHostRecordItem : ListCell<DinnerSettlementInfo, GGUIMonoDinnerHostRecordItem>
{
    protected override void Show(DinnerSettlementInfo report)
    {
        wnd.ShowDate(report);
        wnd.txtRecordInfo.Say("#1_dinner_open_record", report.dinnerName, report.joinerTotalCount, report.troubleCount);
        wnd.txtDinnerCoin.Text = $"{report.mIDinnerCoin}";
        wnd.txtDinnerScore.Text = $"{report.mIDinnerScore}";
    }

    /// <summary>
    /// The second argument is a plain true, where the settlement report passes isOwner: the records
    /// on this page are the player's own banquets.
    /// </summary>
    [Click] void btnRecord() => new GQueueAddNodeDinnerPlayerList(Data.mLJoinerList, true, true).Open();
}
