/*
 * Lists the steps of one achievement with their progress and rewards. setInfo sorts the steps into
 * the grid, whose cells fill themselves through the Show of their mono. That mono is also the base
 * of the cell in the achievement list, which passes other texts and flags to the same Show.
 */
namespace Client.Features.Activities;

[Binding("gui/game_gui.qpk", "win_c_a_achievement_info")]
public sealed class GGUIMonoActivityAchievementStep : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoGridWnd<GGUIMonoActivityAchievementStepItem> monoStepGrid;
}

/// <summary>All steps of an achievement, first those that are still ahead.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndActivityAchievementStep : _A_GGUI_Wnd<GGUIMonoActivityAchievementStep>
{
    [Part] Grid<CommonActivityAchieveStepInfo, GGUIWndActivityAchievementStepItem> monoStepGrid;

    /// <summary>
    /// False sorts before true, so with steps 1 to 3 and only the first reached, the order is 2, 3,
    /// 1.
    /// </summary>
    [Node("GQueueActivityAchievementStep", Type = EZRUIQueueNodeType.MAIN)]
    public void setInfo(CommonActivityAchieveInfo achievement) =>
        monoStepGrid.Show(achievement.Steps.OrderBy(static step => step.IsReached).ThenBy(static step => step.Step));
}

public class GGUIMonoActivityAchievementStepItem : _TKVCNVMonoGridItem
{
    public Label txtDesc, txtCount;
    public Slider sldProgress;
    public List<SceneObject> completeGoList = [], noCompleteGoList = [];
    public Color completeColor, noCompleteColor;
    public GGUIMonoGetItemGrid monoRewardGrid;

    /// <summary>
    /// The two flags differ for a step that is reached while its achievement isn't complete: then
    /// the count has the complete colour, the description hasn't, and neither list of objects is
    /// shown.
    /// </summary>
    public void Show(CommonActivityAchieveStepInfo step, string count, bool isComplete, bool isReached)
    {
        txtDesc.Say(step.Achievement.AchievementRef.desc, step.CompleteCount);
        txtCount.Text = count;
        // The cast keeps the fraction, so 5 of 20 gives 0.25, and the lower bound of 1 avoids a
        // division by zero.
        sldProgress.Value = (float)step.Achievement.CurCount / Math.Max(1, step.CompleteCount);
        txtDesc.Color = isComplete ? completeColor : noCompleteColor;
        txtCount.Color = isReached ? completeColor : noCompleteColor;
        completeGoList.ShowIf(isComplete);
        noCompleteGoList.ShowIf(!isReached);
    }
}

[Window]
public sealed partial class GGUIWndActivityAchievementStepItem
    : ListCell<CommonActivityAchieveStepInfo, GGUIMonoActivityAchievementStepItem>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    protected override void Show(CommonActivityAchieveStepInfo step)
    {
        // Here a step counts as complete once it is reached, so exactly one of the two object
        // lists shows.
        wnd.Show(step, $"{step.Achievement.CurCount}/{step.CompleteCount}", step.IsReached, step.IsReached);
        monoRewardGrid.showItemList(step.RewardItems);
    }
}
