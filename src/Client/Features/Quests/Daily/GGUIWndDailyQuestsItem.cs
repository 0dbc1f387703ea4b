/*
 * Fills one line of the daily list with a quest's name, progress, icon and rewards, and shows the
 * objects that belong to its state. The buttons act on Data, the quest of the line. Claiming
 * merely sends a request; the line itself is left alone.
 */
namespace Client.Features.Quests;

/// <summary>What a quest's line shows in one state.</summary>
public sealed class QuestsStateShow
{
    public EQuestsState state;
    public List<SceneObject> showList = [];
}

public sealed class GGUIMonoDailyQuestsItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public Label txtName, txtProgress;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public SceneObject btnGetReward, btnGo;
    public List<QuestsStateShow> stateShowList = [];
}

[Window]
public sealed partial class GGUIWndDailyQuestsItem : ListCell<DailyQuestsInfo, GGUIMonoDailyQuestsItem>
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;

    protected override void Show(DailyQuestsInfo quest)
    {
        wnd.txtName.Text = quest.name;
        wnd.txtProgress.Say("#1_func_unlock_progress_num", quest.getProcessCur(), quest.getProcessMax());
        wnd.icon.Show(quest.refObj.spt_icon);
        // Entries of other states are told false, so a line that goes from REACH to FETCHED loses
        // its old look.
        wnd.stateShowList.ForEach(look => look.showList.ShowIf(look.state == quest.questsState));
        monoItemGrid.showItemList(quest.Rewards, "#1_+{0}");
    }

    [Click] void btnGo() => Data.Go();

    [Click]
    void btnGetReward()
    {
        if (!Data.hasDone)
            Data.reqGetReward();
    }
}
