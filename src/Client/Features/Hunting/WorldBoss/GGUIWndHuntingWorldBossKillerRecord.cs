/*
 * Lists the kills of the world boss with name, time and pet of each killer, and names the latest
 * above the list. On showing, the window subscribes to the record before it requests it, so that
 * the answer finds a hearer; setInfo then gives the list to the grid, where a cell draws each
 * kill. A click on a row opens that player's details.
 */
using Client.Features.Profile;
using Client.Features.Rankings;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_boss_killer_record")]
public sealed class GGUIMonoHuntingWorldBossKillerRecord : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label texLastKiller;
    public GGUIMonoHuntingWorldBossKillerRecordGrid monoItemGrid;
}

public sealed class GGUIMonoHuntingWorldBossKillerRecordGrid : _TKVCNVMonoGridWnd<GGUIMonoHuntingWorldBossKillerRecordGridItem>;

/// <summary>Who has brought the world boss down, the latest first.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodeHuntingWorldBossKillerRecord")]
public sealed partial class GGUIWndHuntingWorldBossKillerRecord : _A_GGUI_Wnd<GGUIMonoHuntingWorldBossKillerRecord>
{
    [Part] Grid<CommonRankInfo, GGUIWndHuntingWorldBossKillerRecordGridItem> monoItemGrid;

    public void setInfo(List<CommonRankInfo> rankInfoList)
    {
        monoItemGrid.Show(rankInfoList);
        // Takes the first entry as the last killer, so the list has to arrive with the latest
        // first. An empty list gives an empty name.
        wnd.texLastKiller.Say("#1_hunting_world_boss_last_killer", rankInfoList.FirstOrDefault()?.name ?? "");
    }

    protected override void _onShowWndQX()
    {
        Siege.OnGetWorldBossKillerRecord.Hear(scope, setInfo);
        Siege.reqWorldBossKillLog();
    }

    [Click("monoItemGrid")] static void _onClickItem(CommonRankInfo kill) => new GQueueMainNodePlayerDetail(kill.cid, 0, "").Open();
}

public sealed class GGUIMonoHuntingWorldBossKillerRecordGridItem : _TKVCNVMonoGridItem
{
    public List<SceneObject> listSpecialRankView = [];
    public SceneObject btnClick, goPetParent, goNoPet;
    public Label txtRank, txtName, txtScore;
    public Image imgPetIcon;
}

[Window]
public sealed partial class GGUIWndHuntingWorldBossKillerRecordGridItem
    : ListCell<CommonRankInfo, GGUIMonoHuntingWorldBossKillerRecordGridItem>
{
    protected override void Show(CommonRankInfo kill)
    {
        wnd.txtName.Text = TextMarks.Escape(kill.name);
        // In this record the score is no number of points but the moment of the kill, in seconds
        // of UTC.
        wnd.txtScore.Text = TimeUtil.DateTime2StringMDYHMS(TimeUtil.FromUTCSeconds(kill.score));
        Places.Show(kill.rank, wnd.listSpecialRankView, wnd.txtRank);
        wnd.imgPetIcon.Show(kill.icon);
        // The icon alone decides whether the kill counts as done with a pet, and exactly one of
        // the two objects below is active.
        var hasPet = kill.icon.isValid();
        wnd.goPetParent.Active = hasPet;
        wnd.goNoPet.Active = !hasPet;
    }
}
