/*
 * Fills one cell of the governing list from its quest and offers the way to it or the claim, or
 * marks it done. A claim travels from the quest through PlayerMainQuestsComponent, which sends it
 * for governing quests as well.
 */
namespace Client.Features.Quests;

public sealed class GGUIMonoQuestsPowerMainGridItem : _TKVCNVMonoGridItem
{
    public Label txtTitle, txtDesc, txtProgress;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public SceneObject btnGo, btnGet, goDone;
    public Color reachGoalColor = new(0, 1, 0, 1), unreachGoalColor = new(1, 0, 0, 1);
}

/// <summary>One quest of governing.</summary>
[Window]
public sealed partial class GGUIWndQuestsPowerMainGridItem : ListCell<MainQuestsInfo, GGUIMonoQuestsPowerMainGridItem>
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;

    protected override void Show(MainQuestsInfo quest)
    {
        wnd.txtTitle.Text = quest.name;
        wnd.txtDesc.Text = quest.getQuestsDesc();
        wnd.txtProgress.Text = quest.Progress(wnd.reachGoalColor, wnd.unreachGoalColor, static (count, goal) =>
            Text("#1_func_unlock_progress_num", count.ToLargeString(), goal.ToLargeString()));
        monoItemGrid.showItemList(quest.Rewards);
        wnd.btnGet.Active = quest.isCanDone();
        wnd.goDone.Active = quest.hasDone;
        // Comes after btnGet is set, since it depends on it: the way is offered when there is
        // neither a claim nor the done mark.
        wnd.btnGo.Active = !wnd.btnGet.Active && !quest.hasDone;
    }

    [Click] void btnGo() => Data.Go();

    [Click] void btnGet() => Data.reqGetReward();
}
