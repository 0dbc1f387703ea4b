/*
 * Plays the courtyard from the player's side, with a realm that answers behind it. The constructor
 * brings the player to two built places and a few consorts, and every test starts from there. A
 * test then sends a request through Yard, hands Yard an answer made up on the spot, or queues a
 * window and works it with a Driver script. Effects arrive frames later, so tests wait with Until
 * or a script's wait before they assert.
 */
using Client.Features.Courtyard;
using Protocol;

namespace Tests.Features.Courtyard;

/// <summary>A courtyard of level 3 with two places.</summary>
public sealed class CourtyardWindowTests : PlayerTest
{
    /// <summary>
    /// The constructor hands out the other three but not Lin: the tests count on the player having
    /// her from the start.
    /// </summary>
    const long Lin = 201, Su = 202, Yue = 203, Bai = 208;

    public CourtyardWindowTests()
    {
        DialogSqlite.instance.initDB();
        Enter(level: 6);
        foreach (var id in (long[])[Su, Yue, Bai])
            Realm.Obey(["give", "CONSORT", $"{id}", "1"]);
        Yard.reqUpgradeConsortYard(0);
        Yard.reqBuildPlace(1);
        Yard.reqBuildPlace(2);
        // The requests are answered later, and a test that opens a place before both are built
        // would find nothing there.
        Until(static () => Yard.placeList.Count == 2);
        Frames(3);
        // Nobody is presented.
        ZRUINoticeMgr.instance.clear();
        // The arrivals are also kept in a file named after the player's cid, so clearing the
        // notices alone is not enough. File.Delete is silent when the file does not exist.
        File.Delete(Path.Combine(Folders.Data, $"{Me.cid}_unseen_arrivals"));
    }

    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;

    [Fact]
    public void The_picker_offers_only_the_idle_and_its_mask_takes_the_choice_back()
    {
        // With Lin and Su at work in place 1, Yue and Bai are the idle ones, which is why the
        // picker must have no third entry.
        Yard.reqStartConsortActivity(1, [Lin, Su], new());
        Until(static () => Yard.getConsortInActivity(Lin));
        // Places are looked up by their id, not by position: with two of them, [2] is the second.
        ZRGUIQueueMgr.instance.AddNode(new GQueueConsortYardDispatch(Yard.placeList[2]));
        Driver.Run("click slot1/btnAdd\nclick monoGrid/[0]/btnClick\nclick monoGrid/[1]/btnClick\nwait slot2/btnRemove\ngone monoGrid/[2]");
        // The second press on the first entry empties slot 1 alone. The click at 10 10 lands on
        // the mask, which closes the picker and empties slot 2 as well.
        Driver.Run("click monoGrid/[0]/btnClick\nwait slot1/btnAdd\nwait slot2/btnRemove\nclick 10 10\ngone monoGrid\nwait slot2/btnAdd");
    }

    /// <summary>
    /// Row 1 does play with Lin and Su, so the first case fails by its row and the second by
    /// consort 205, whom the player was not given.
    /// </summary>
    [Theory]
    [InlineData(99, Su)]
    [InlineData(1, 205)]
    public void A_quarrel_that_cannot_be_played_closes_and_is_passed_over(long row, long second)
    {
        var isOver = false;
        Yard.retConsortYard(new(3, [], 0, [new(7, row, Lin, second)]));
        Yard.PlayQuarrels(() => isOver = true);
        Until(() => isOver);
        // The quarrel is passed over but not settled: it stays in the list.
        Assert.Single(Yard.dialogInfoList);
        Assert.Empty(ZRGUIQueueMgr.instance.Nodes.OfType<GQueueSchemingDialogue>());
    }

    [Fact]
    public void A_refused_verdict_closes_the_quarrel_and_the_next_one_follows()
    {
        // The quarrels are given to the client alone, so the realm knows of none and refuses the
        // verdict on them.
        Yard.retConsortYard(new(3, [], 0, [new(7, 1, Lin, Su), new(8, 2, Yue, Bai)]));
        Yard.PlayQuarrels();
        for (var line = 0; line < 3; line++)
            Driver.Run("wait onDialogueSentenceEndShow\nclick btnNext");
        Driver.Run("wait answer_410111\nframes 60\nclick answer_410111/go_click\nwait win_incident_tip\nwait txtDialogue");
        // This line belongs to quarrel 8, so the refusal did not stop the queue.
        Assert.Equal(410200, GGUIWndSchemingDialogue.instance.DialogueSentenceNow?.Id);
    }

    [Fact]
    public void Late_profits_are_told_over_the_place_where_the_player_is_by_then()
    {
        ZRGUIQueueMgr.instance.AddNode(GQueueMainNodeDefault.instance);
        Driver.Run("wait win_main\nframes 30");

        ZRUINoticeMgr.instance.addDealer(new NoticeDealer_ConsortYardMyLoveReward([new(Lin, 1, 90)], null));

        Driver.Run("wait win_consort_yard_dear_consort_finish/txtExp\nframes 60");
        Assert.Same(GTDAddSceneCity.instance, GTDSceneMain.instance.Latest);
    }

    [Fact]
    public void Another_player_invites_a_dear_consort_who_then_earns_and_is_offered_no_further()
    {
        Yard.reqConsortConfer(Lin);
        Until(static () => Me.consortComp.getConsortInfo(Lin)!.IsConfer);
        var mei = Join("Mei", 6);
        // Mei gets Su but not Lin, whom she has to borrow: the last argument of her request names
        // the owner and the consort.
        Realm.Obey(["give", "CONSORT", $"{Su}", "1"]);
        mei.Send(new GC2GS_050_001_ReqUnlockConsortYard());
        mei.Send(new GC2GS_050_003_ReqBuildPlace(1));
        bool IsOffered() =>
            mei.Ask<GS2GC_050_008_RetOtherConferConsortList>(new GC2GS_050_008_ReqOtherConferConsortList())
                .conferConsortList.Exists(static one => one.cid == Me.cid);
        Assert.True(IsOffered());
        mei.Send(new GC2GS_050_004_ReqStartConsortActivity(1, [Lin, Su], new(Me.cid, Lin)));
        // The owner learns of the loan from the realm without asking for it.
        Until(static () => Yard.conferConsortActivity is [{ activityCname: "Mei" }]);
        Assert.False(IsOffered());
    }
}
