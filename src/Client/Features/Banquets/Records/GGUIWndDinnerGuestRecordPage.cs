/*
 * Lists the banquets the player sat at as a guest. Showing the page sends the request, and the
 * grid is filled when ON_RET_DINNER_JOIN_RECORD arrives with the records. A cell takes its date
 * and its sentence ready-made from the record, so wording is changed there and not here.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "dinner_guest_record_page")]
public sealed class GGUIMonoDinnerGuestRecordPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoDinnerGuestRecordItem> monoRecordGrid;
}

[Window]
public sealed partial class GGUIWndDinnerGuestRecordPage : _A_GGUI_PrefabSubWnd<GGUIMonoDinnerGuestRecordPage>
{
    [Part] Grid<DinnerJoinRecord, GGUIWndDinnerGuestRecordItem> monoRecordGrid;

    protected override void _onShowWndQX() => Dinners.reqJoinRecordList();

    [Listen(WinMsgType.ON_RET_DINNER_JOIN_RECORD)] void Show(List<DinnerJoinRecord> records) => monoRecordGrid.Show(records);
}

public sealed class GGUIMonoDinnerGuestRecordItem : DinnerRecordMono
{
    public Label txtContent;
    public SceneObject btnGoto;
}

[Window]
public sealed partial class GGUIWndDinnerGuestRecordItem : ListCell<DinnerJoinRecord, GGUIMonoDinnerGuestRecordItem>
{
    protected override void Show(DinnerJoinRecord visit)
    {
        wnd.ShowDate(visit);
        wnd.txtContent.Text = visit.recoredContent();
    }

    /// <summary>
    /// The id comes from the record, so this asks to enter the banquet of this line, not the one
    /// the player is in now.
    /// </summary>
    [Click] void btnGoto() => Dinners.reqEnterDinnerById(Data.mLDinnerId);
}
