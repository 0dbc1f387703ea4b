/*
 * Makes components from template text and checks them without a window of their own. Make builds
 * the markup, then clicks, messages or frames drive it, and the result is read from labels, active
 * objects or the Calls list. The constructor prepares what they share: the language texts, two
 * small tables, one activity that tests change through its fields, and a message handler that
 * counts effects.
 */
using Client.Config;
using Client.Core;
using Client.Player;
using Client.UI;
using Engine;
using Protocol;
using Tables;
using static Tests.Widgets;

namespace Tests;

/// <summary>The components that templates use without a window, as files write them.</summary>
public sealed class TemplateWidgetTests : PumpTest
{
    /// <summary>
    /// The effect in Counted sends the message that the constructor registers as "effect", so the
    /// number of Calls is the number of effects run.
    /// </summary>
    const string Yes = "()", No = "!()", Counted = "C_SPECIAL:C_REFRESH_CP";

    readonly Activity _activity = new();

    sealed class Activity : IActivityInfo
    {
        public bool IsHide { get; set; }
        public EActivityStatus ActivityStatus { get; set; }
        public ActivityMainRefObj ActivityMainRef { get; } = new() { rank_id = 4 };
        public DateTime DtStartTime => new(2020, 3, 1);
        public DateTime DtEndTime => new(2020, 3, 9);
        /// <summary>
        /// Later than the end: the text for an activity that is over names this moment as the last
        /// one for claiming.
        /// </summary>
        public DateTime DtCloseTime => new(2020, 3, 10, 23, 0, 0);
        public long timeToEnd { get; set; }
    }

    public TemplateWidgetTests()
    {
        GGUILanguageSqlite.instance.initDB();
        // Setting up the texts goes on in the background of the main loop, so frames are run until
        // it is done; tests that compare translated text depend on it.
        while (World.Main.IsBusy)
            Frames();
        GRefdataCoreMgr.instance.ReadAll(static name => name switch
        {
            "activity_main" => "id\tactivity_type_id\n7\t2\n8\t2"u8,
            "currency" => "type\tmultiple\nGOLD\t1"u8,
            _ => default
        });
        // Both ids have a table row of type 2, but only 7 has a running activity. Id 8 stands for
        // an activity that is known and not there.
        ActivityReaders.instance.getActivityInfo = id => id == 7 ? _activity : null;
        WinMsg.RegisterMsgAct(WinMsgType.ON_REFRESH_CP, Call("effect"));
    }

    /// <summary>
    /// Entries that fail do not count towards the limit: with 1 and "-++" the second entry runs. A
    /// limit of 0 lets both fitting entries of "+-+" run, but none of "-++", where the first one
    /// fails. The box with the notice appears only if nothing was run.
    /// </summary>
    [Theory]
    [InlineData(2, "+++", 2)]
    [InlineData(1, "-++", 1)]
    [InlineData(0, "+-+", 2)]
    [InlineData(0, "-++", 0)]
    public void A_list_of_effects_runs_as_many_as_it_may_and_explains_none(int most, string conditions, int run)
    {
        var entries = conditions.Select(static holds =>
            $"<entry of='$.dealPlayerEffectList' clickConditionStr='{(holds == '+' ? Yes : No)}' tutorialEffectStr='{Counted}'/>");
        Click(Make("PlayerConditionEffectListBtn", $"<node $.maxDealEffect='{most}' $.noticeTxt='#1_ok'>{string.Concat(entries)}</node>"));
        Assert.Equal((run, run == 0), (Calls.Count, UITree.Find("mes_one_btn") != null));
    }

    /// <summary>
    /// It takes both a false trueEnable and a notice to hold the effect back, and then the notice
    /// is shown. With either one alone the effect runs.
    /// </summary>
    [Theory]
    [InlineData("$.noticeTxt='#1_ok'", 1)]
    [InlineData("$.noticeTxt='#1_ok' $.trueEnable='false'", 0)]
    [InlineData("$.trueEnable='false'", 1)]
    public void An_effect_is_held_back_only_with_a_reason(string settings, int run)
    {
        Click(Make("PlayerEffectBtn", $"<node $.tutorialEffectStr='{Counted}' {settings}/>"));
        Assert.Equal((run, run == 0), (Calls.Count, UITree.Find("mes_one_btn") != null));
    }

    [Fact]
    public void A_loop_button_goes_round_the_clips_that_may_play()
    {
        var button = Make(
            "AnimationLoopBtn",
            $"""
            <node name='self' ClipPlayer.Clips='clips/common.qpk#turn clips/common.qpk#pulse clips/common.qpk#float'
                  $.playAnimationObj='self'>
              <entry of='$.playInfoList' animationName='turn'/>
              <entry of='$.playInfoList' animationName='pulse' clickConditionStr='{No}'/>
              <entry of='$.playInfoList' animationName='float'/>
            </node>
            """);
        // The first click goes to "float", not "turn": the first entry counts as already played
        // and "pulse" fails its condition. The next click wraps round to the start.
        foreach (var clip in new[] { "float", "turn", "float" })
        {
            Click(button);
            Assert.True(button.Get<ClipPlayer>()!.State(clip)!.IsPlaying);
        }
    }

    /// <summary>
    /// Two clicks on the button must leave one step in the queue, not two; otherwise a single step
    /// back would leave a node behind or the menu open.
    /// </summary>
    [Fact]
    public void What_a_button_has_shown_twice_goes_with_one_step_back()
    {
        var root = Make(
            "OpGOSetActiveBtn",
            "<node $.btnShow='show' $.goList='menu' $.isAutoRemove='false'><node name='show'/><node name='menu' hidden=''/></node>");
        Click(root.Find("show"));
        Click(root.Find("show"));
        Assert.True(root.Find("menu")!.Active);

        ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
        Assert.Equal((false, 0), (root.Find("menu")!.Active, ZRGUIQueueMgr.instance.Nodes.Count));
    }

    [Fact]
    public void A_price_an_item_and_a_condition_follow_the_purse()
    {
        // Three readers of the same gold, item 2 of the currencies: a price of 3, a cell whose
        // count of -1 makes it show what the player has, and a condition that shows "poor" as long
        // as 3 are not there.
        var root = Make(
            "CommonCostItemWnd",
            """
            <node $.itemType='CURRENCY' $.itemId='2' $.costNum='3' $.texCount='cost' $.isUseColor='true'>
              <label name='cost'/><node name='poor'/>
              <item name='held' binding='GGUIMonoCommonItem' GGUICustomMonoCommonItemWnd.itemMono='held'
                    GGUICustomMonoCommonItemWnd.item='CURRENCY-2' GGUICustomMonoCommonItemWnd.count='-1'/>
              <entry of='GGUICustomMonoConditionDisable.disableList' conditionStr='CS_HAS_ITEM:CURRENCY-2:3:-1'
                     isFitConditionEnable='false' go='poor'/>
            </node>
            """);
        // With 2 the price is red and "poor" is seen; with 3 it is white, as the exact price is
        // enough. The message comes after the purse is set, so that the reload finds the new
        // value.
        foreach (var (gold, color) in new[] { (2, new Color(1, 0, 0, 1)), (3, Color.White) })
        {
            ZRPlayer.instance.rescourceComp.setValue(ECurrency.GOLD, gold);
            WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
            Frames(2);
            Assert.Equal(($"{gold}/3", color, gold < 3), (LabelOf(root).Text, LabelOf(root).Color, root.Find("poor")!.Active));
            Assert.Equal($"{gold}", root.Find("held")!.Get<GGUIMonoCommonItem>()!.txtNum!.Text);
        }
    }

    [Fact]
    public void A_bubble_is_typed_or_skipped_in_the_players_language_and_begins_anew()
    {
        var bubble = Make(
            "BubbleWnd",
            """
            <node name='self' $.textBubble='words' $.btnSkip='self' $.showSpeed='10'>
              <label name='words' text='#1_player_coming_soon'/>
            </node>
            """);
        for (var round = 0; round < 2; round++)
        {
            Frames(20);
            // At a speed of 10 only the first letters stand after 20 frames. The pattern allows
            // two or three, as a frame more or less can shift the count.
            Assert.Matches("^Com?$", LabelOf(bubble).Text);
            Click(bubble);
            Frames(20);
            Assert.Equal("Coming soon", LabelOf(bubble).Text);
            // Switching the object off and on has to start the typing again; the second round
            // would fail if the full text stayed.
            bubble.Active = false;
            bubble.Active = true;
        }
    }

    /// <summary>
    /// The object hides itself, so its component must hear the message while inactive. By id, the
    /// activity shows unless it is marked hidden, even after its end, and never when there is none.
    /// By type, it has to be running, or not yet begun if isShowUnStart is set; the last row shows
    /// this even for a hidden one.
    /// </summary>
    [Theory]
    [InlineData("ActivityCloseWnd", "$.activityId='7'", EActivityStatus.END, false, true)]
    [InlineData("ActivityCloseWnd", "$.activityId='7'", EActivityStatus.START, true, false)]
    [InlineData("ActivityCloseWnd", "$.activityId='8'", EActivityStatus.START, false, false)]
    [InlineData("ActivityTypeCloseWnd", "$.activityTypeId='2'", EActivityStatus.START, false, true)]
    [InlineData("ActivityTypeCloseWnd", "$.activityTypeId='2'", EActivityStatus.END, false, false)]
    [InlineData("ActivityTypeCloseWnd", "$.activityTypeId='2' $.isShowUnStart='true'", EActivityStatus.UN_START, true, true)]
    public void What_has_hidden_itself_comes_back_with_its_activity(
        string component, string settings, EActivityStatus status, bool isHidden, bool isSeen)
    {
        var root = Make(component, $"<node name='self' {settings} $.hideGoList='self'/>");
        Assert.False(root.Active);

        _activity.ActivityStatus = status;
        _activity.IsHide = isHidden;
        WinMsg.SendMsg(WinMsgType.ON_COMMON_ACTIVITY_START, 7L);
        Assert.Equal(isSeen, root.Active);
    }

    /// <summary>
    /// The countdown is added from 48 hours on: 172,800 seconds still show it, one more second does
    /// not, and the space before it remains. After the end the text gives the closing time instead.
    /// </summary>
    [Theory]
    [InlineData(EActivityStatus.START, 172_801, "3/1 - 3/9 ")]
    [InlineData(EActivityStatus.START, 172_800, "3/1 - 3/9 (48:00:00)")]
    [InlineData(EActivityStatus.END, 0, "Over. Claim and spend until 03/10 23:00")]
    public void An_activity_counts_down_towards_its_end_and_then_tells_how_long_it_pays(EActivityStatus status, long left, string text)
    {
        _activity.ActivityStatus = status;
        // Despite its name this holds a point in time, the current second plus what is left, and
        // not a span.
        _activity.timeToEnd = (long)Time.Real + left;
        Assert.Equal(text, LabelOf(Make("ActivityTimeWnd", "<label name='self' $.txtTime='self' $.activityId='7'/>")).Text);
    }

    [Fact]
    public void A_rank_is_taken_only_from_the_own_ranking()
    {
        var label = LabelOf(Make("ActivityRankWnd", "<label name='self' $.txtRank='self' $.activityId='7'/>"));
        // The rows build on each other. The activity has ranking 4, so the answer for ranking 5 is
        // ignored and the label keeps its 9999. A rank of 0 and one above 9999 both read "9999+".
        foreach (var (ranking, rank, shown) in new[] { (4, 9999, "9999"), (5, 1, "9999"), (4, 0, "9999+"), (4, 10_000, "9999+") })
        {
            WinMsg.SendMsg(WinMsgType.ON_SIMPLE_RANK_RET, new GS2GC_003_013_RetSimpleRankInfo(ranking, rank, 0, false));
            Assert.Equal(shown, label.Text);
        }
    }

    /// <summary>
    /// Each text is a pair of effect name and arguments, many with too few, too many or unreadable
    /// ones. Some of these are reported and others pass in silence, and the rows fix which is
    /// which.
    /// </summary>
    [Theory]
    [InlineData("C_PLAY_LEVY_SHOW:::", "")]
    [InlineData("C_PLAY_LEVY_SHOW:", "PlayerEffect_C_PLAY_LEVY_SHOW example")]
    [InlineData("C_PLAY_DATE:7::10:20", "")]
    [InlineData("C_PLAY_DATE:7:10", "C_PLAY_DATE:consortId:addIntimacy:addexp， Error Str: 7:10效果没有")]
    [InlineData("C_OPEN_CONSORT_INFO:abc", "C_OPEN_CONSORT_INFO:consortId， Error Str: abc")]
    [InlineData("C_R_EFFECT:abc", "")]
    [InlineData("C_MOVE_FOCUS:(1,2)", "")]
    [InlineData("C_MOVE_FOCUS:(a,2,3)", "Error Format for PlayerEffect_C_MOVE_FOCUS")]
    [InlineData("C_UI_MAIN_NODE_SHOW:", "PlayerEffect_C_UI_MAIN_NODE_SHOW[]")]
    public void Effects_tell_what_is_wrong_with_their_text(string text, string fault)
    {
        var told = "";
        using var _ = Faults.Collect(line => told += line);
        // Reading must give an effect even for a bad text. Both reading and running happen while
        // faults are collected, so it does not matter which of them tells.
        PlayerEffectSerializeInfo.readEffect(text)!.dealEffect();
        Assert.Contains(fault, told);
        // Contains alone would let an unexpected report pass in a row that names no fault; this
        // line demands silence there.
        Assert.Equal(fault == "", told == "");
    }

    /// <summary>
    /// Checked with no node opened, so the two view conditions differ on the same NONE. The quality
    /// condition holds with two values of -1 and fails with three.
    /// </summary>
    [Theory]
    [InlineData("C_NODE_UI_VIEW:NONE", false)]
    [InlineData("C_MAIN_UI_VIEW:NONE", true)]
    [InlineData("C_QUALITY_LEVEL:-1:-1", true)]
    [InlineData("C_QUALITY_LEVEL:-1:-1:-1", false)]
    public void Conditions_look_at_the_screen(string text, bool holds) =>
        Assert.Equal(holds, PlayerConditionGroupObj.readConditionGroupList(text, "").IsEnable());
}
