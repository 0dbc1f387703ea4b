/*
 * Hands made-up server messages straight to the handlers of the player's quest components, so they
 * fill their state as after a real answer.
 */
namespace Client.Features.Quests;

/// <summary>Quests in all their states, for views that ask no server.</summary>
public static class QuestSamples
{
    public static void Begin()
    {
        var player = ZRPlayer.instance;
        player.mainQuestsComp.retMainQuestsList(new(new(46106, false, 1)));
        // Not done and with a count of 0; the handler keeps this quest only if the plot table has
        // a row 4608.
        player.plotQuestsComp.retPlotQuestsList(new(new(4608, false, 0)));
        player.governQuestsComp.retMainQuestsList(
            new(false, false, 2, 3, [new(46207, 0, true), new(46208, 0, false), new(46209, 0, false)]));
        player.dailyQuestsComp.MakeRecords();
        player.dailyQuestsComp.retDailyQuestList(
            new([new(46301, true, 1), new(46302, false, 3), new(46303, false, 1)], [1], 40, 30_000_000));
        player.achieveComp.MakeRecords();
        player.achieveComp.retAchieveList(new([new(46401, 2, 23, false)]));
    }
}
