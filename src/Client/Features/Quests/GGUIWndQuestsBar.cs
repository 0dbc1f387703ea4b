/*
 * Picks one daily quest or achievement to name, and picks anew on each show and each daily update.
 * A tap opens the quests window at the tab that fits the picked quest's kind.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_bar")]
public sealed class GGUIMonoQuestsBar : QuestSignMono;

/// <summary>Names the errand or achievement that is most worth a look.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndQuestsBar : QuestSignWnd<GGUIMonoQuestsBar>
{
    static PlayerDailyQuestsComponent Day => PlayerDailyQuestsComponent.instance;
    static PlayerAchieveComponent Feats => PlayerAchieveComponent.instance;

    protected override void _onShowWndQX()
    {
        var day = Day;
        day.onUpdateDailyQuests += Updated;
        // Tied to the scope of this showing, so that showing again doesn't leave the handler on
        // twice.
        scope.Token.Register(() => day.onUpdateDailyQuests -= Updated);
        base._onShowWndQX();
    }

    protected override void _refreshWnd()
    {
        // The first hit wins: a claimable daily quest, a claimable achievement, a daily quest not
        // done yet, then the achievement that sorts first. Thus a claimable achievement goes ahead
        // of an unfinished daily quest. Min gives null for an empty list.
        Quest = Day.getQuestsInfo(static quest => quest.isCanDone())
            ?? Feats.getAchimentInfo(static one => one.isCanDone())
            ?? Day.getQuestsInfo(static quest => !quest.hasDone)
            ?? (_IQuests?)Feats.Achievements.Min(Comparer<AchieveInfo>.Create(AchieveInfo.AchieveSortRefresh));
        if (Quest != null)
            Name(Quest, Quest.getQuestsDesc(), Day.isAllDone() && Feats.isAllDone());
    }

    protected override void _onClickQuestsButton()
    {
        // An unlisted kind gives NONE, which opens the window at its default tab.
        if (Quest != null)
            new GQueueMainNodeQuests(Quest.questsType switch
            {
                EQuestsType.ACHIEVEMENT => EQuestsMainTabType.ACHIEVEMENT,
                EQuestsType.DAILY_QUESTS => EQuestsMainTabType.DAILY_QUESTS,
                EQuestsType.MAIN_QUESTS => EQuestsMainTabType.MAIN_QUESTS,
                EQuestsType.PLOT_QUESTS => EQuestsMainTabType.PLOT_QUESTS,
                _ => EQuestsMainTabType.NONE
            }).Open();
    }

    void Updated(DailyQuestsInfo quest) => _refreshWnd();
}
