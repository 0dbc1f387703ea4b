/*
 * Judges the realm's quest rules through protocol requests alone, without a client. Small helpers
 * send one claim each and return its error code, with 0 for success. GM orders do the deeds, and
 * some tests change the live tables, the stored data or the clock to reach ends, updates and new
 * days. The order of claims matters, because a successful one moves its line on to the next quest.
 */
using Realm.Core;
using Realm.Shared;

namespace Tests.Features.Quests;

public sealed class QuestRuleTests : RuleTest
{
    const int Claimed = 14601, NotReached = 14602, NotCurrent = 14603;

    /// <summary>
    /// Waits for the reply to each order before sending the next, so a claim that follows sees all
    /// of them done.
    /// </summary>
    void Tell(params string[] orders) =>
        Array.ForEach(orders, words => Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(words)));
    int Claim(long id) => Ask<GS2GC_029_001_RetDoneMainQuests>(new GC2GS_029_001_ReqDoneMainQuests(id)).errCode;
    int Plot(long id) => Ask<GS2GC_029_004_RetDonePlotQuests>(new GC2GS_029_004_ReqDonePlotQuests(id)).errCode;
    int Daily(long id) => Ask<GS2GC_029_002_RetDoneDailyQuests>(new GC2GS_029_002_ReqDoneDailyQuests(id)).errCode;
    int Box(long id) => Ask<GS2GC_029_003_RetGainDailyQuestsBoxReward>(new GC2GS_029_003_ReqGainDailyQuestsBoxReward(id)).errCode;
    int Step(long id, int step) => Ask<GS2GC_005_001_RetAchieveDone>(new GC2GS_005_001_ReqAchieveDone(id, step)).errCode;
    int Stage() => Ask<GS2GC_029_011_RetDrawStepReward>(new GC2GS_029_011_ReqDrawStepReward()).errCode;
    GS2GC_002_040_RetManageQuests Governing() => Ask<GS2GC_002_040_RetManageQuests>(new GC2GS_002_040_ReqManageQuests());

    /// <summary>
    /// Leaves out the first enum name and does each other deed 40 times.
    /// </summary>
    void DoEverything() => Tell([.. Enum.GetNames<ERecordValueType>().Skip(1).Select(static deed => $"did {deed} 40")]);

    [Fact]
    public void Each_claim_is_judged_by_its_row_and_paid_once_also_over_a_restart()
    {
        Enter();
        Assert.All([Claim(46101), Claim(46201), Plot(4601), Daily(46302), Box(1), Step(46401, 1), Stage()], static code =>
            Assert.Equal(NotReached, code));
        Tell("did PLAYER_WIN 40");
        // Asked before the claims below, because claiming 4601 would make 4602 the current quest
        // and change the answer.
        Assert.All([Claim(46204), Plot(4602), Step(46401, 2)], static code => Assert.Equal(NotCurrent, code));
        Assert.All([Claim(46101), Claim(46201), Plot(4601), Daily(46302), Step(46401, 1)], static code => Assert.Equal(0, code));

        Restart();
        var player = Enter();
        // The main line has moved past 46101, so that claim is answered as not current; the others
        // still know that they were claimed.
        Assert.Equal(
            [NotCurrent, Claimed, Claimed, Claimed, Claimed],
            [Claim(46101), Claim(46201), Plot(4601), Daily(46302), Step(46401, 1)]);
        // The totals are read after the second round of claims, so a reward paid twice would show
        // here.
        Assert.Equal(
            (140, 25, 20),
            (player.Has(ECurrency.EXP), player.Has(ECurrency.FEATS), player.Has(EItemType.SYSTEM_ITEM, (long)ESystemItem.ACTIVE_VALUE)));
    }

    [Theory]
    [InlineData(5, 6)]
    [InlineData(8, 3)]
    public void All_lines_can_be_played_to_their_ends_which_are_told_once(int questsOfStage, int stages)
    {
        Enter();
        Tell("squad 60");
        // The greeting count is set in the stored JSON, so it has to be written before Enter reads
        // the player again.
        Restart(() =>
            Sql("UPDATE value SET value = json_set(CAST(value AS TEXT), '$.Heroes[0].greetCount', 3) WHERE kind = 'HeroRules.HeroFile'"));
        var tables = Enter().Tables;
        // Sets how many governing quests fill a stage. A line of 30 gives 30 / 5 = 6 stages, or 30
        // / 8 = 3 with 6 quests left over that fill none.
        tables.general!.quests_per_stage_num = questsOfStage;
        Tell("param LEVEL 20", "param LAST_PASSED_CHAPTER 16");
        DoEverything();
        for (var id = 46101; id <= 46131; id++)
        {
            // Counters begin with their quest.
            if (tables.questsCounterRefCore.getRef(id) is { } counter)
            {
                // The 40 deeds done before do not count for a quest with a counter, so it must be
                // refused until its own deed is done now.
                Assert.Equal(NotReached, Claim(id));
                Tell($"did {counter.deeds[0]} 3");
            }
            Assert.Equal(0, Claim(id));
        }
        // Claims follow the order of the keys, which has to be the order of the line, as only the
        // current quest can be claimed.
        Assert.All(tables.plotQuestsRefCore.Keys, id => Assert.Equal(0, Plot(id)));
        // Asks again on each round, since three successful claims bring up the next three quests.
        while (Governing() is { manageHasFinish: false } governing)
        {
            Assert.Equal([0, 0, 0], governing.completeList.Select(quest => Claim(quest.questsId)));
            // The result is ignored because a round need not fill a stage: with 5 per stage, 3
            // quests are too few and 6 are enough.
            Stage();
        }
        Assert.Equal((NotReached, stages + 1, true), (Stage(), Governing().questsStep, Governing().allStepHasDraw));
        Assert.Equal((1, 1), (Pushes<GS2GC_029_062_OnUpdateManageFinish>().Count, Pushes<GS2GC_029_064_OnUpdateAllStepHasDraw>().Count));
        // Just one push may carry the done mark, and it must name the last row of the line.
        Assert.Equal(
            46131,
            Assert.Single(Pushes<GS2GC_029_050_OnUpdateMainQuests>(), static push => push.mainQuests.done).mainQuests.questsId);
        Assert.Equal(
            4616,
            Assert.Single(Pushes<GS2GC_029_054_OnUpdatePlotQuests>(), static push => push.plotQuests.done).plotQuests.questsId);
    }

    [Fact]
    public void Quests_that_are_added_or_removed_send_nobody_back()
    {
        var tables = Enter().Tables;
        // A next id of 0 makes these two rows the ends of their lines, as if later quests did not
        // exist yet.
        var (main, plot) = (tables.mainQuestsRefCore.Row(46101), tables.plotQuestsRefCore.Row(4601));
        (main.next_quests_id, plot.next_id) = (0, 0);
        Tell("did PLAYER_WIN 3");
        Assert.Equal((0, 0), (Claim(main.id), Plot(plot.id)));
        // At the end of a line the player stays on the claimed row, marked as done.
        Assert.Equal([(46101, true), (4601, true)], Current());
        (main.next_quests_id, plot.next_id) = (46102, 4602);
        // Linking a new row is enough: the next question finds the player on it, not yet done.
        Assert.Equal([(46102, false), (4602, false)], Current());
        tables.mainQuestsRefCore.removeRef(tables.mainQuestsRefCore.Row(46102));
        tables.plotQuestsRefCore.removeRef(tables.plotQuestsRefCore.Row(4602));
        (main.next_quests_id, plot.next_id) = (46103, 4603);
        // The player stood on the removed rows and is moved to what their predecessors now point
        // to, not back to the start.
        Assert.Equal([(46103, false), (4603, false)], Current());

        (long, bool)[] Current()
        {
            var first = Ask<GS2GC_002_027_RetMainQuestsList>(new GC2GS_002_027_ReqMainQuestsList()).mainQuests;
            var second = Ask<GS2GC_002_035_RetPlotQuestsList>(new GC2GS_002_035_ReqPlotQuestsList()).plotQuests;
            return [(first.questsId, first.done), (second.questsId, second.done)];
        }
    }

    [Fact]
    public void A_box_opens_exactly_at_its_threshold_and_again_the_next_day()
    {
        Enter();
        DoEverything();
        // Evaluated from left to right: the first claim leaves the box short, the second brings
        // enough points, and the last try finds it opened.
        Assert.Equal([0, NotReached, 0, 0, Claimed], [Daily(46303), Box(1), Daily(46305), Box(1), Box(1)]);
        Realm.Clock.MoveOn(Period.Day);
        Assert.Equal([NotReached, NotReached], [Daily(46302), Box(1)]);
        // Duels and hunts go on when the campaign is over.
        Tell("did ARENA_FIGHT 1", "did HUNTING 2");
        // Quest 46302 alone is enough for the box; yesterday's claims and points play no part.
        Assert.Equal([0, 0], [Daily(46302), Box(1)]);
    }

    [Fact]
    public void Who_won_before_a_chieftain_was_worth_more_gets_the_difference_once()
    {
        Enter();
        Tell("did PLAYER_WIN 10", "chapter 301");
        Assert.Equal(0, Step(46401, 1));
        for (var login = 0; login < 2; login++)
        {
            Upgrade();
            // The sum, 175, must be there after the first upgrade and unchanged after the second,
            // so the difference is paid only once.
            Assert.Equal(25 + 50 + 100, Enter().Has(ECurrency.FEATS));
        }
    }

    [Fact]
    public void No_chapter_waits_for_a_quest_that_waits_for_it()
    {
        var player = Enter();
        Tell("squad 60", "param LEVEL 20");
        DoEverything();
        // Walks both lines in step: before a chapter counts as passed, each plot quest up to its
        // required id must be claimable. A quest that needed this very chapter would fail here,
        // and in play both would wait for each other. The comparison relies on ids that rise along
        // the line.
        var open = new Queue<long>(player.Tables.plotQuestsRefCore.Keys);
        foreach (var chapter in player.Tables.chapterRefCore.makeNewAllRefList())
        {
            while (open.TryPeek(out var id) && id <= chapter.pre_story_task_id)
                Assert.Equal(0, Plot(open.Dequeue()));
            Tell($"param LAST_PASSED_CHAPTER {chapter.id}");
        }
    }
}
