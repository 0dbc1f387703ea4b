/*
 * Shows one explore level in a window: its condition, name, power, alliance gains, pictures and a
 * preview of its rewards. Everything is filled in once by setInfo from the level's row, and the
 * window listens for no updates, so a state that changes while it is open shows when setInfo runs
 * again.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "win_alliance_dungeon_detail")]
public sealed class GGUIMonoAllianceDungeonDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtLevel, txtName, txtPower, txtAllianceExp, txtDevote;
    public Image imgDungeon;
    public RawImage imgBackGround;
    public GGUIMonoGetItemGrid monoRewardGrid;

    /// <summary>Seen while it is locked.</summary>
    public List<SceneObject> unlockList = [];
}

/// <summary>What a level asks and what it gives.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceDungeonDetail : _A_GGUI_Wnd<GGUIMonoAllianceDungeonDetail>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    [Node("GQueueAllianceDungeonDetail", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(AllianceExploreInfo info)
    {
        // Without a row for the level nothing is filled in, and the labels stay as they were.
        if (info.ExploreLevelRefObj is not { } row)
            return;
        wnd.txtLevel.Say(row.unlock_condition_desc, row.unlock_condition_param.CalculateVariableResult());
        wnd.txtName.Say(row.explore_name);
        wnd.txtAllianceExp.Text = row.base_alliance_exp.ToLargeString();
        wnd.txtDevote.Text = row.base_alliance_devote.ToLargeString();
        wnd.txtPower.Text = row.power_requirement.ToLargeString();
        wnd.imgDungeon.Show(row.icon);
        wnd.imgBackGround.Show(row.texImage);
        monoRewardGrid.showItemList(row.Preview());
        // This is the one part that depends on the player's progress; the rest comes from the row.
        wnd.unlockList.ShowIf(info.AllianceExploreState == EAllianceExploreState.NOT_LOCK);
    }
}
