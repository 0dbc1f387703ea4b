/*
 * Checks the tutorial feature from its stored bytes up to the guides on screen, as a player
 * entered at level 1 before each test. Some tests work on the record, the route search, the mask's
 * band and the rectangle reader alone, without opening a window. The others show a guide and play
 * it with Driver scripts, effect strings and window messages, then compare the step index, the
 * record and the global tutorial state. The record and the window managers are reached through
 * shared instances, so each step within a test builds on what the steps before it left there.
 */
using Client.Features.Tutorial;
using Protocol;
using Tables;
using static Protocol.ENodeUIView;

namespace Tests;

/// <summary>The record of the lessons, and the steps of a guide.</summary>
public sealed class TutorialTests : PlayerTest
{
    const long Welcome = 4901, Hint = 4941, Unknown = 77;
    const string Guides = "gui/guide_gui.qpk";

    public TutorialTests() => Enter(level: 1);

    static ClientData_TutorialRemark Record => ClientData_TutorialRemark.instance;
    static PlayerTutorialComponent Lessons => Me.tutorialComp;

    static void Run(string effects) => PlayerEffectSerializeInfo.dealEffect(PlayerEffectSerializeInfo.readEffectList(effects));

    /// <summary>
    /// Looks only at direct children of the top layer and counts only the active ones, so a hidden
    /// guide doesn't count.
    /// </summary>
    static int Shown(string name) =>
        UILayers.instance.Root(EKVUIWndLayer.TOP).Transform.Children.Count(child => child.Object.Name == name && child.Object.Active);

    /// <summary>The choice of the road: a word, the cards, a word.</summary>
    static GGUIWndTutorial Open(Action<List<GGUIMonoTutorialWndStepObj>> change)
    {
        // The steps are changed between load() and showWnd(), so that the guide already starts
        // with them. The start message follows once the window is shown.
        var guide = new GGUIWndTutorial(Guides, "guide_road");
        guide.load();
        guide.wnd.stepList[0].Spot!.building = ECityBuilding.NONE;
        change(guide.wnd.stepList);
        guide.showWnd();
        WinMsg.SendMsg(WinMsgType.TRIGGER_TUTORIAL_START);
        return guide;
    }

    [Fact]
    public void The_record_keeps_its_bytes_and_a_reset_only_its_own_kind()
    {
        // Welcome is passed twice but stored once, hence the count of 3 in the second four bytes.
        // Each id takes eight bytes, lowest first: 4901 is 0x1325 and appears as 25 13.
        Record.setTutorialDone(Welcome, Hint, Unknown, Welcome);
        Assert.Equal(
            Convert.FromHexString("0100000003000000" + "2513000000000000" + "4D13000000000000" + "4D00000000000000"),
            Record.toBytes());
        Run("C_TUTORIAL_SELECT_ROAD:road_2");
        Assert.Equal(EGuideRoad.ROAD_2, Record.guideRoad);
        Record.resetAllForce();
        Assert.Equal(Convert.FromHexString("0100000002000000" + "4D13000000000000" + "4D00000000000000"), Record.toBytes());
        // The reset took out Welcome alone, so the count fell from 3 to 2. 78 was never recorded
        // and still counts as done, so the answer doesn't come from the record alone.
        Assert.Equal((false, true), (Lessons.isTutorialDone(Welcome), Lessons.isTutorialDone(78)));
    }

    [Fact]
    public void The_lessons_are_over_only_on_a_road_and_at_once_after_skipping()
    {
        QXGame.instance.PlaysTutorial = true;
        Lessons.forceSetRoad(EGuideRoad.BASIC);
        Assert.Equal((true, false), (Lessons.isTutorialDone(Welcome), Lessons.allForceDone));
        Lessons.forceSetAllForceDone();
        Assert.Equal((true, false), (Lessons.allForceDone, Lessons.allTutorialDone));
        // Choosing a road takes back the finished state that was forced just before.
        Lessons.setGuideRoad(EGuideRoad.ROAD_2);
        Assert.False(Lessons.allForceDone);
        Lessons.forceForceTutorialStartWith(4932);
        // Starting with 4932 makes 4931 done, but not 4921, so a lower number alone doesn't make a
        // lesson done.
        Assert.Equal([true, false, false], new long[] { 4931, 4932, 4921 }.Select(Lessons.isTutorialDone));
    }

    /// <summary>
    /// From CITY to BATTLE, edges 1 3 and 2 4 are equally short, and the one whose rows stand first
    /// wins. The null cases are a node to itself, a node without outgoing edges and a node that no
    /// row names.
    /// </summary>
    [Theory]
    [InlineData(CITY, BATTLE, "1 3")]
    [InlineData(CHAPTER, CONSORT, "5 2")]
    [InlineData(CITY, CITY, null)]
    [InlineData(BATTLE, CITY, null)]
    [InlineData(VISIT, CITY, null)]
    public void The_way_is_the_shortest_and_of_equals_the_first(ENodeUIView from, ENodeUIView to, string? edges)
    {
        (ENodeUIView From, ENodeUIView To)[] rows =
        [
            (CITY, CHAPTER),
            (CITY, CONSORT),
            (CHAPTER, BATTLE),
            (CONSORT, BATTLE),
            (CHAPTER, CITY),
        ];
        var graph = new ViewGraph(rows.Select(static (row, at) =>
            new TutorialEdgeRefObj
            {
                id = at + 1,
                start_node = row.From,
                end_node = row.To,
            }));
        // An empty way would give an empty text, so the null cases demand that the search itself
        // returns null.
        Assert.Equal(edges, graph._findPath(from, to) is { } way ? string.Join(' ', way.Select(static edge => edge.Row.id)) : null);
    }

    /// <summary>
    /// The band closes from 0 to 400 within 0.3 seconds, fast at first: half of the time already
    /// gives 300, not 200. In the following 0.2 seconds it dips to 375 at the middle and is back at
    /// 400 at the end.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.15f, 300)]
    [InlineData(0.3f, 400)]
    [InlineData(0.4f, 375)]
    [InlineData(0.5f, 400)]
    public void A_band_closes_and_breathes_once(float time, float size) => Assert.Equal(
        size,
        new ContractionController(0, 400, 0, 0.3f, 0, 0.2f, 500, TutorialMoveMaskElementType.TOP).getValueWithTimeTag(time),
        0.1);

    [Fact]
    public void Rectangles_are_read_by_their_kind()
    {
        // A bad text ends in one of two ways: a kind that lacks its argument gives null, while an
        // empty kind or an argument that is no number throws. A well-formed text can still find no
        // rectangle, and then getRect returns false.
        Assert.IsType<TutorialNoticeRightTrainChildRectDealer>(_ATutorialNoticeRectDealer.readRectDealer("rect_right_train_child"));
        Assert.False(_ATutorialNoticeRectDealer.readRectDealer("CARD_RECT:12")!.getRect(out _));
        Assert.Null(_ATutorialNoticeRectDealer.readRectDealer("CARD_TYPE_RECT"));
        Assert.All([":CARD_RECT", "CARD_RECT:x"], static text =>
            Assert.Throws<FormatException>(() => _ATutorialNoticeRectDealer.readRectDealer(text)));
    }

    [Fact]
    public void A_step_that_has_failed_is_played_again_and_one_drop_ends_only_it()
    {
        var guide = Open(static steps => steps[1].triggerType = ETutorialTriggerType.RENAME_DONE);
        Driver.Run("click guide_road/next\nwait roads");
        // Neither the failure nor a trigger of another type may move the guide on, so the index is
        // still 1 below.
        Run("C_TUTORIAL_TRIGGER:FAIL;C_TUTORIAL_TRIGGER:TRIGGER_GET_ITEM");
        // This drop misses the seal, and 30 frames later the card must lie at its starting
        // position again.
        Driver.Run("drag roads/ROAD_2 by 0 200\nframes 30");
        Assert.Equal((1, 0), (guide.curStepIndex, UITree.Find("roads/ROAD_2")!.Rect.AnchoredPosition.Length()));
        Driver.Run("drag roads/ROAD_2 roads/seal");
        // The index is 2 and not 3: the drop that chose the road must not finish the following
        // step too.
        Assert.Equal((2, EGuideRoad.ROAD_2), (guide.curStepIndex, Record.guideRoad));
        WinMsg.SendMsg(WinMsgType.TUTORIAL_DEAL_NEXT_STEP_BUTTON, 2);
        Assert.Equal((true, false), (Lessons.isTutorialDone(4919), QXGame.instance.isInTutorial));
    }

    [Fact]
    public void The_hole_fits_its_node_also_after_a_resize()
    {
        ZRGUIQueueMgr.instance.AddNode(new Client.Features.Quests.GQueueQuestsPowerMain());
        GGUIAddSceneTutorial.instance.showTutorial(new(Guides, "way_from_list"));
        foreach (var size in new[] { "720 1280", "1600 700", "600 1400" })
        {
            Driver.Run($"wait way_from_list/next\nresize {size}\nframes 70");
            var hole = UITree.AreaOf(UITree.Find("guide_movementmask/hole")!);
            var button = UITree.AreaOf(UITree.Find("win_quests_power_main/btnReturn")!);
            Assert.InRange((hole.Center - button.Center).Length(), 0, 3);
            // The difference in width is divided by the UI scale, so one range holds for all three
            // screen sizes.
            Assert.InRange((hole.Width - button.Width) / UIRoot.Current.Scale, 20, 36);
        }
    }

    [Fact]
    public void A_guide_is_there_once_and_a_missing_one_holds_nobody()
    {
        var scene = GGUIAddSceneTutorial.instance;
        scene.showTutorial(new(Guides, "hint_nursery"));
        scene.showTutorial(new(Guides, "hint_nursery"));
        Frames(2);
        Assert.Equal((1, false), (Shown("hint_nursery"), ZRGUIQueueMgr.instance.canRollBack()));
        // A guide that can't be found still closes the one on show and ends the tutorial state, so
        // that going back works again.
        scene.showTutorial(new(Guides, "no_such_guide"));
        Driver.Run("logged has no steps");
        Assert.Equal((0, false, true), (Shown("hint_nursery"), QXGame.instance.isInTutorial, ZRGUIQueueMgr.instance.canRollBack()));
    }

    [Fact]
    public void Each_user_of_a_voice_has_a_copy()
    {
        // The resource tables must be ready before the loads. Both loads ask for the same voice,
        // but each with its own container, so discarding one container may destroy only its own
        // object.
        var loading = AreaResCore.instance.init();
        Until(() => loading.IsCompleted);
        KVResObjSingleContainer one = new(), other = new();
        var first = AGuideVoiceRefResObjCore.instance.loadObj(49, 1, one);
        var second = AGuideVoiceRefResObjCore.instance.loadObj(49, 1, other);
        Until(() => first.IsCompleted && second.IsCompleted);
        one.discard();
        Frames();
        Assert.Equal((false, true), (first.Result.Exists(), second.Result.Exists()));
    }
}
