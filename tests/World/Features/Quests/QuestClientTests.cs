/*
 * Drives the quest windows, tips and markers of the client while the realm changes quest state
 * through GM commands. Each test starts in the city as a level 5 player with the dialogue and
 * language databases open. Orders are sent by Tell, Back presses the escape key, and Watch records
 * what a node shows over time. Some tests skip the realm and hand the components a message
 * directly, to reach states that are hard to play to.
 */
using Client.Features.Quests;
using Realm.Shared;

namespace Tests.Features.Quests;

public sealed class QuestClientTests : PlayerTest
{
    const string Line = "win_quests_plot_dialogue/txtDialogue", Banner = "win_questes_power_tip/txtDesc";

    public QuestClientTests()
    {
        var opened = 0;
        DialogSqlite.instance.initDB(() => opened++);
        GGUILanguageSqlite.instance.initDB(() => opened++);
        // Both databases report through a callback; entering waits for the two of them, since
        // dialogue and texts are read from there.
        Until(() => opened == 2);
        Enter(level: 5);
        ZRGUIQueueMgr.instance.AddNode(GQueueMainNodeDefault.instance);
        Until(static () => QXGame.instance.isRealEnterGame);
        Wait(1);
    }

    static PlotQuestsInfo Story => Me.plotQuestsComp.plotQuests!;

    void Tell(params string[] orders)
    {
        Array.ForEach(orders, static words => ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand(words)));
        // The orders are sent without waiting for replies, so this pause gives the resulting
        // pushes time to arrive.
        Wait(0.3);
    }

    static void Back(string then)
    {
        ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
        Driver.Run(then);
    }

    /// <summary>What the node reads in the next seconds, in turn.</summary>
    List<string> Watch(string node, double seconds)
    {
        var seen = new List<string>();
        var end = Time.Real + seconds;
        // Looks again on each poll and notes only changes: A, A, B, A is recorded as A, B, A. A
        // missing node adds nothing, so an empty result means that it was not seen. The end is
        // measured in real time.
        Until(() =>
        {
            if (UITree.Find(node) is { } found && UITree.TextOf(found) is var text && text != seen.LastOrDefault())
                seen.Add(text);
            return Time.Real > end;
        });
        return seen;
    }

    [Fact]
    public void A_quest_that_is_reached_when_it_begins_opens_and_waits_for_its_claim()
    {
        // The deeds and the chapter come first, so that 4603 is already fulfilled when claiming
        // 4602 makes it current.
        Tell("did LEVY 1", "plot 4602", "param LAST_PASSED_CHAPTER 1");
        Story.reqGetReward();
        Driver.Run($"expect {Line} I have counted the treasury. It did not take long.");
        Back($"gone {Line}\nframes 60");

        // Closing the dialogue with the back key must not claim the new quest: it stays at REACH.
        Assert.Equal((4603, EQuestsState.REACH), (Story.Id, Story.questsState));
    }

    [Fact]
    public void The_back_key_plays_the_follow_up_next_and_claims_for_no_other_dialogue()
    {
        var heard = new List<int>();
        _ = GGUIWndPlotQuestsDialogue.Play(460250, () => heard.Add(1));
        Driver.Run($"wait {Line}");
        // The first dialogue is still open, so this one waits its turn. The back key ends the
        // first, which runs callback 1, and brings this one up.
        _ = GGUIWndPlotQuestsDialogue.Play(460300, () => heard.Add(2));
        Back($"expect {Line} I have counted the treasury. It did not take long.");
        Assert.Equal([1], heard);

        // Its four lines, each of which a tap may first complete.
        while (heard.Count == 1)
            Driver.Run("click win_quests_plot_dialogue/btnNext\nframes 10");
        Driver.Run($"gone {Line}");
        // Played without a callback; closing it must not run one of the earlier callbacks again,
        // so heard stays at 1, 2.
        _ = GGUIWndPlotQuestsDialogue.Play(460400);
        Driver.Run($"wait {Line}");
        Back($"gone {Line}");
        Assert.Equal([1, 2], heard);
    }

    [Fact]
    public void Only_the_places_that_the_quest_lists_are_marked()
    {
        Tell("plot 4601");
        var places = PlotQuestsCuesPosMgr.instance;
        var cues = GGUIWndQuestsCues.instance;
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        // A place that the quest does not list is registered as well; it must get no marker, which
        // leaves CHAPTER alone.
        places.regQuestsTDCues(99, new(99, new SceneObject("elsewhere").Transform, new()));

        var marker = Assert.Single(cues.TDCuesItemList);
        Assert.Equal((long)ECityBuilding.CHAPTER, marker.cuesId);
        places.unregQuestsTDCues(marker.cuesId);
        Assert.Empty(cues.TDCuesItemList);
    }

    [Fact]
    public void All_notices_that_waited_for_the_city_show_but_not_one_that_was_claimed()
    {
        Driver.Run("click win_main_underbar/btnQuests\nwait quests_page_main");
        // Both deeds are done while the quest page covers the city, so their notices have to wait.
        Tell("did PLAYER_WIN 3", "did PLAYER_SIGN 1");
        Me.mainQuestsComp.mainQuests!.reqGetReward();
        Driver.Run("wait win_get_reward");
        Back("gone win_get_reward");
        // The first step back closes the reward, this one leaves the page. The empty script
        // expects nothing, because Watch has to catch the first banner itself.
        Back("");

        Assert.Equal(["Done: Win 2 battles", "Done: Draw a fortune"], Watch(Banner, 9));
    }

    [Fact]
    public void Tips_wait_for_the_end_of_a_fight_and_come_by_their_priority_each_once()
    {
        Wait(6);
        var tips = Me.questsTipComp;
        tips.openPauseShowTip();
        Tell("did PLAYER_WIN 40");
        tips.showTip("first", (int)EQuestsType.PLOT_QUESTS, isImmediately: true);
        // While tips are paused, even one marked as immediate stays hidden.
        Assert.Empty(Watch("quests_tips/txtValue", 4));
        tips.closePauseShowTip();
        // One deed of 40 wins leads to one achievement tip here, and it comes after the plot tip.
        Assert.Equal(["first", "Win 30 battles"], Watch("quests_tips/txtValue", 9));

        // Initialises the settings anew before the same step asks for its tip again; silence means
        // that the earlier showing is remembered.
        AccountSettingMgr.instance.init();
        Me.achieveComp.getAchimentInfo(46401)!.StepInfoList[1].showReachTip();
        Assert.Empty(Watch("quests_tips/txtValue", 4));
    }

    [Fact]
    public void The_medal_of_feats_is_no_button_once_all_rewards_have_been_taken()
    {
        // The id of the last reward row tells the client that no step is left to take.
        There.Push(new GS2GC_004_072_OnFeatStepRewardChg(GRefdataCoreMgr.instance.playerFeatsRewardRefCore.refList[^1].id));
        Driver.Run("click win_main_underbar/btnQuests\nclick win_quests_main/ACHIEVEMENT");
        Driver.Run("wait quests_page_achievement/goFeatShowList\ngone quests_page_achievement/btnFeatMedal");
    }

    [Fact]
    public void An_effect_cannot_claim_what_is_not_reached()
    {
        var jade = There.Has(ECurrency.CRYSTAL);
        var effect = PlayerEffectSerializeInfo.readEffect("C_GET_QUEST_REWARD:46101")!;
        effect.dealEffect();
        Driver.Run("expect center_tips This goal has not been reached yet.");
        // The refused claim leaves the quest current and the crystals untouched.
        Assert.Equal((46101, jade), (Me.mainQuestsComp.mainQuests!.Id, There.Has(ECurrency.CRYSTAL)));
    }

    [Fact]
    public void The_day_begins_anew_by_our_own_clock_if_the_server_says_nothing()
    {
        var day = Me.dailyQuestsComp;
        // Sends a day that ends after 1500 milliseconds, with an unknown quest 7 and an unknown
        // box 77 mixed in. Box 1 counts as fetched because it is listed, box 2 as reached because
        // of the 40 points. The two seconds of waiting then pass the end of the day, and all is
        // cleared without a word from the server.
        day.onUpdateDailyQuestsList(new([new(46301, true, 1), new(7, true, 1)], [1, 77], 40, 1500));
        Assert.Equal(
            [EQuestsState.FETCHED, EQuestsState.REACH],
            [day.getActiveBox(1)!.getActiveBoxState(), day.getActiveBox(2)!.getActiveBoxState()]);
        Wait(2);
        Assert.Equal((0, false, 0), (day.activeValue, day.getQuestsInfo(46301)!.hasDone, day.getReceivedBoxIdList().Count));
    }

    [Fact]
    public void What_cannot_be_read_is_skipped_and_the_rest_is_taken()
    {
        Me.governQuestsComp.retMainQuestsList(new(false, false, 3, 1, [new(7, 0, false), new(46205, 0, false)]));
        // Row 7 is dropped, while 46205 and the step after the list are still taken over.
        Assert.Equal((46205, 3), (Assert.Single(Me.governQuestsComp.mainQuestsDic.Keys), Me.governQuestsComp.questsStep));

        // The parser is not public, so it is called by name and renaming it breaks this test. Bars
        // part the entries, an underscore parts the id from its steps, and colons part the steps.
        // "5_" has no step, "x" is no id and "y" no step, so what remains is 7 with 1 and 2, and 8
        // with 3.
        var told = new AchieveTipsSetting(1);
        typeof(AchieveTipsSetting)
            .GetMethod("_initSettingStr", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!
            .Invoke(told, ["5_|x_1|7_1:y:2|8_3"]);
        Assert.Equal([true, true, false], [told.isPopUpTips(7, 2), told.isPopUpTips(8, 3), told.isPopUpTips(8, 1)]);
    }
}
