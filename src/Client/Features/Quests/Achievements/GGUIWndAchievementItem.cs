/*
 * Draws one line of the achievement list from the current step and sends the claim for its reward.
 * Show fills the line and opens it for one click; btnGetReward uses that click up. The line is not
 * changed by the click itself but by the next Show.
 */
namespace Client.Features.Quests;

public sealed class GGUIMonoAchievementItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public Label txtName, txtDesc, txtProgress;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public SceneObject btnGetReward;
    public GGUIMonoCommonTab tgeExpand;
    public List<SceneObject> canGetRewardShow = [], canGetRewardHide = [];
}

/// <summary>An achievement by its current step.</summary>
[Window]
public sealed partial class GGUIWndAchievementItem : ListCell<AchieveInfo, GGUIMonoAchievementItem>, IShowsSelection
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;
    [Part] GGUIWndCommonToggle tgeExpand;
    /// <summary>
    /// Keeps a second click from sending the claim again before the answer. It is set back by Show,
    /// also when the achievement has no step to draw.
    /// </summary>
    bool _canClick;

    public void setSelected(bool isSelect) => tgeExpand.setSelected(isSelect);

    protected override void Show(AchieveInfo achievement)
    {
        _canClick = true;
        if (achievement.CurStepInfo is not { } step)
            return;
        wnd.icon.Show(step.icon);
        wnd.txtName.Text = step.name;
        wnd.txtDesc.Text = step.desc;
        wnd.txtProgress.Text = step.ProgressText;
        monoItemGrid.showItemList(step.Rewards);
        QuestCaptions.Either(step.isCanDone(), wnd.canGetRewardShow, wnd.canGetRewardHide);
    }

    [Click]
    void btnGetReward()
    {
        if (_canClick)
            Data.reqGetReward();
        _canClick = false;
    }
}
