/*
 * Fills one tab of the record window with the players who made trouble at banquets. Showing the
 * page only sends a request; the grid stays as it is until ON_RET_DINNER_ENEMY_RECORD brings the
 * list, and then each cell draws itself from its own record. The cell's buttons read Data, the
 * record the cell holds at the moment of the click.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "dinner_enemy_record_page")]
public sealed class GGUIMonoDinnerEnemyRecordPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoDinnerEnemyRecordItem> monoRecordGrid;
}

[Window]
public sealed partial class GGUIWndDinnerEnemyRecordPage : _A_GGUI_PrefabSubWnd<GGUIMonoDinnerEnemyRecordPage>
{
    [Part] Grid<DinnerRecordPlayer, GGUIWndDinnerEnemyRecordItem> monoRecordGrid;

    protected override void _onShowWndQX() => Dinners.reqTroublePlayerRecordList();

    [Listen(WinMsgType.ON_RET_DINNER_ENEMY_RECORD)] void Show(List<DinnerRecordPlayer> records) => monoRecordGrid.Show(records);
}

public sealed class GGUIMonoDinnerEnemyRecordItem : DinnerRecordMono
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtEnemyName, txtPower, txtAllianceName;
    public SceneObject btnPlayerDetail, btnGoto, btnGotoDisable;
    public List<SceneObject> duringDinnerShow = [], duringDinnerHide = [];
}

[Window]
public sealed partial class GGUIWndDinnerEnemyRecordItem : ListCell<DinnerRecordPlayer, GGUIMonoDinnerEnemyRecordItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override void Show(DinnerRecordPlayer enemy)
    {
        wnd.ShowDate(enemy);
        enemy.ShowIn(monoPlayerIcon);
        wnd.txtEnemyName.ShowName(enemy.cname);
        wnd.txtAllianceName.ShowName(enemy.alliance);
        wnd.txtPower.Text = enemy.nationPower.ToLargeString();
        // A dinnerId above 0 means this player has a banquet to go to. With 7 the first list shows
        // and the second hides, with 0 it is the other way round; the two tests must stay
        // opposites.
        wnd.duringDinnerShow.ShowIf(enemy.dinnerId > 0);
        wnd.duringDinnerHide.ShowIf(enemy.dinnerId < 1);
    }

    [Click] void btnGoto() => Dinners.reqEnterDinnerById(Data.dinnerId);
    [Click] static void btnGotoDisable() => CenterTip.Show("#1_enermy_no_dinner_tip");
    [Click] void btnPlayerDetail() => Others.ShowPlayer(Data.cId);
}
