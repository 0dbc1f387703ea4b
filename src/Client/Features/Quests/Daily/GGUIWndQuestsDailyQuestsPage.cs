/*
 * Lists the daily quests, sorted by state, under a slider with the activity boxes. While the page
 * shows, it listens to PlayerDailyQuestsComponent: quest updates ask for a new list, while a taken
 * box, changed activity or a new day refreshes the slider. Tapping a box claims it or previews its
 * content, depending on its state.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "quests_page_daily")]
public sealed class GGUIMonoQuestsDailyQuestsPage : _A_GGUI_BasicUIWndMono
{
    public Label txtTime, activityValue;
    public GGUIMonoRewardSlider monoRewardSlider;
    public _TKVCNVMonoGridWnd<GGUIMonoDailyQuestsItem> monoQuestsItemGrid;
}

/// <summary>The errands of the day under the boxes that they open.</summary>
[Window]
public sealed partial class GGUIWndQuestsDailyQuestsPage : _A_GGUI_PrefabSubWnd<GGUIMonoQuestsDailyQuestsPage>
{
    [Part] Grid<DailyQuestsInfo, GGUIWndDailyQuestsItem> monoQuestsItemGrid;
    [Part] GGUIWndRewardSlider monoRewardSlider;

    static PlayerDailyQuestsComponent Day => PlayerDailyQuestsComponent.instance;

    protected override void _onWndInitDoneQX()
    {
        // Boxes and maximum are read here once, so the component must have made its records before
        // this window is built.
        monoRewardSlider.setInit(Day.getRewardBoxDataList(), Day.activeMax);
        monoRewardSlider.OnClickBox += _onClickBox;
    }

    protected override void _onShowWndQX()
    {
        // Held in a local, so that the handlers come off the same object that they were added to.
        var day = Day;
        // A message that updates ten quests asks ten times; this joins the requests so that the
        // grid isn't built for each.
        var list = new OnceAFrame(scope, _refreshQuestsGrid);
        day.onUpdateDailyQuests += _onUpdateDailyQuests;
        day.onDoneBox += _onDoneActiveBox;
        day.onActiveChg += _onDailyActiveValueChg;
        // Refreshing the activity is enough here: on a reset the quests report themselves through
        // onUpdateDailyQuests, which renews the grid.
        day.onResetDailyQuests += _refreshActive;
        scope.Token.Register(() =>
        {
            day.onUpdateDailyQuests -= _onUpdateDailyQuests;
            day.onDoneBox -= _onDoneActiveBox;
            day.onActiveChg -= _onDailyActiveValueChg;
            day.onResetDailyQuests -= _refreshActive;
        });
        wnd.txtTime.Show(day.Reset);
        _refreshActive();
        _refreshQuestsGrid();

        void _onUpdateDailyQuests(DailyQuestsInfo quest) => list.Ask();
    }

    void _onDoneActiveBox(DailyActiveBox box) => _refreshActive();

    void _onDailyActiveValueChg(long value) => _refreshActive();

    void _refreshActive()
    {
        wnd.activityValue.Text = $"{Day.activeValue}";
        monoRewardSlider.setShowData(Day.activeValue, Day.getReceivedBoxIdList());
    }

    /// <summary>
    /// Order makes a new sequence and leaves the component's list alone; quests that compare as
    /// equal keep their order.
    /// </summary>
    void _refreshQuestsGrid() => monoQuestsItemGrid.Show(Day.Quests.Order(Comparer<DailyQuestsInfo>.Create(QuestInfo.sortByState)));

    static void _onClickBox(long boxId)
    {
        if (Day.getActiveBox(boxId) is not { } box)
            return;
        // A box in REACH is claimed; one not reached yet, or already taken, shows its rewards
        // instead.
        if (box.getActiveBoxState() == EQuestsState.REACH)
            Day.reqGainDailyQuestsBoxReward(boxId);
        else
            new GQueueAddNodeRewardPreviewNode(box.getBoxRewardPreview()).Open();
    }
}
