/*
 * Shows the best hosts of past periods, in two windows for the last period and in a grid of
 * records for earlier ones. The two windows differ in layout and node; both pass their record to
 * DinnerTopMono.Show, which fills the labels they share. The cells of the grid take a different
 * record type, with field names of its own, and so fill their labels themselves.
 */
namespace Client.Features.Banquets;

/// <summary>Base of the windows that name the best of the last period.</summary>
public abstract class DinnerTopMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtPlayerName, txtAllianceName, txtScore, txtTime;

    public void Show(Common_DinnerRankRecordInfo top)
    {
        txtPlayerName.ShowName(top.cname);
        // An alliance id of 0 means that the player has none, and a fixed text takes the place of
        // the name.
        txtAllianceName.ShowName(top.allianceId != 0 ? top.allianceName : Text("#1_activity_no_alliance"));
        txtTime.ShowName(top.recordDate);
        txtScore.Text = $"{top.dinnerScore}";
    }
}

[Binding("gui/game_gui.qpk", "win_dinner_star_last_rank_top")] public sealed class GGUIMonoDinnerScoreLastRankTop : DinnerTopMono;

[Binding("gui/game_gui.qpk", "win_dinner_lucky_last_rank_top")] public sealed class GGUIMonoDinnerLuckyLastRankTop : DinnerTopMono;

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerScoreLastRankTop : _A_GGUI_Wnd<GGUIMonoDinnerScoreLastRankTop>
{
    /// <summary>
    /// The node takes the parameters of this method, so whoever opens it must already have the
    /// record; nothing is requested here.
    /// </summary>
    [Node("GQueueAddNodeDinnerScoreLastRankTop", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER, isOnlyUINode = false)]
    public void setInfo(Common_DinnerRankRecordInfo rankRecordInfo) => wnd.Show(rankRecordInfo);
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerLuckyLastRankTop : _A_GGUI_Wnd<GGUIMonoDinnerLuckyLastRankTop>
{
    [Node("GQueueAddNodeDinnerLuckyLastRankTop", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER, isOnlyUINode = false)]
    public void setInfo(Common_DinnerRankRecordInfo rankRecordInfo) => wnd.Show(rankRecordInfo);
}

public sealed class GGUIMonoDinnerRankRecordGridItem : _TKVCNVMonoGridItem
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtName, txtCid, txtDate, txtScore;
}

/// <summary>The best of earlier periods.</summary>
[Window]
public sealed partial class GGUIWndDinnerRankRecordGrid : Grid<DinnerRankRecordInfo, GGUIWndDinnerRankRecordGridItem>;

[Window]
public sealed partial class GGUIWndDinnerRankRecordGridItem : ListCell<DinnerRankRecordInfo, GGUIMonoDinnerRankRecordGridItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override void Show(DinnerRankRecordInfo best)
    {
        best.ShowIn(monoPlayerIcon);
        wnd.txtName.ShowName(best.cname);
        wnd.txtDate.ShowName(best.recoredDate);
        // The id is shown in brackets, so 12 reads as "(12)".
        wnd.txtCid.Text = $"({best.cId})";
        wnd.txtScore.Text = $"{best.mIDinnerScore}";
    }
}
