/*
 * Draws the steps of an achievement below its line when that is unfolded. The bar passes the steps
 * in display order to a container, and each cell shows text, progress, rewards and a mark for the
 * step's state. Which prefab serves as the mark is set in the cell's stateMarkDataList.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "quests_achievement_steps")]
public sealed class GGUIMonoAchievementItemDetailBar : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoAchievementDetailItem> monoDetailItemGrid;
}

/// <summary>All steps of an achievement, the claimed ones last.</summary>
[Window]
public sealed partial class GGUIWndAchievementItemDetailBar : _A_GGUI_PrefabSubWnd<GGUIMonoAchievementItemDetailBar>, IShows<AchieveInfo>
{
    [Part] Container<AchieveStepInfo, GGUIWndAchievementDetailItem> monoDetailItemGrid;

    /// <summary>
    /// False sorts before true: with step 1 claimed and 2 and 3 not, the order is 2, 3, 1.
    /// </summary>
    public void Show(AchieveInfo achievement) =>
        monoDetailItemGrid.Show(achievement.StepInfoList.OrderBy(static step => (step.isReceived, step.StepId)));
}

/// <summary>The mark of a step in one state.</summary>
public sealed class QuestsStateMarkData
{
    public EQuestsState state;
    public CommonAssetPathInfo prefabAssetPath = new();
}

public sealed class GGUIMonoAchievementDetailItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtProgress;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public SceneObject statePrefabParent;
    public List<QuestsStateMarkData> stateMarkDataList = [];

    /// <summary>
    /// Null for a state that has no entry; Show then hands a null path to the mark.
    /// </summary>
    public QuestsStateMarkData? getStateMarkData(EQuestsState state) => stateMarkDataList.Find(mark => mark.state == state);
}

[Window]
public sealed partial class GGUIWndAchievementDetailItem : ListCell<AchieveStepInfo, GGUIMonoAchievementDetailItem>
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;

    /// <summary>
    /// Made at the first use and kept for the cell, because it needs wnd, and the cell is shown
    /// again with other steps.
    /// </summary>
    QuestMark Mark => field ??= new(this, wnd.statePrefabParent);

    protected override void Show(AchieveStepInfo step)
    {
        wnd.txtName.Text = $"{step.StepId}. {step.desc}";
        wnd.txtProgress.Text = step.ProgressText;
        monoItemGrid.showItemList(step.Rewards);
        Mark.Show(wnd.getStateMarkData(step.questsState)?.prefabAssetPath);
    }
}
