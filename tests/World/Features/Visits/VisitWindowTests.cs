/*
 * Plays the visit windows through the real client, with the realm behind them. Each test starts at
 * level 7 with the visit window open and settled. Some tests click through the windows and compare
 * them with the realm's own state, while others hand messages straight to the client's visit
 * component to get cases that are hard to bring about by playing.
 */
using Client.Features.Visits;
using Protocol;
using Realm.Shared;
using Tables;

namespace Tests;

public sealed class VisitWindowTests : PlayerTest
{
    public VisitWindowTests()
    {
        Enter(level: 7);
        // Set before the visit is opened, so that the window finds it on opening.
        AccountSettingMgr.instance.visitMatchMakerSetting.setEnterVisitMet();
        ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodeVisit());
        Driver.Run("wait win_visit\nframes 30");
    }

    void Tell(string words) => Realm.Obey(words.Split(' '));

    [Fact]
    public void A_pick_that_is_cut_off_ends_once_and_the_visit_still_closes_in_sight()
    {
        Driver.Run("click win_visit/btnUpAttr\nwait win_visit_garden\nframes 30");
        // Settles the outcome of the next pick, so it has to come before the click on the flower.
        Tell("chance 4001");

        Driver.Run("click win_visit_garden/aster");
        // The connection is cut straight after the click, yet the event window must still appear.
        Tell("cut");
        Driver.Run("wait win_visit_random");

        // The yield varies from 3 to 6, so it is read from the realm, and the windows are compared
        // with that number. ATTR4 stands at child [3], as children count from zero.
        var picked = There.Has(EItemType.VISIT_ATTR, (long)EVisitAttr.ATTR4);
        Assert.InRange(picked, 3, 6);
        Assert.Equal((19, 0), (There.Has(EPlayerLazyCD.BAZAAR_ENERGY), RefdataRedTipMgr.instance.getNodeByRefRedTipId(10010)!.selfCount));
        Driver.Run($"expect win_visit_res_bar/monoAttrsContainer/[3]/txtAttrValue {picked}");

        // The visit closes while two windows are still open: both must go, and the reward must
        // show the same number.
        Tell("time +1d");
        Driver.Run(
            $"gone win_visit_random\ngone win_visit_garden\nexpect win_visit_close_reward/monoAttrTranContainer/[3]/txtScore {picked}");
    }

    [Fact]
    public void An_event_that_two_picks_tell_of_is_shown_once()
    {
        for (var i = 0; i < 2; i++)
        {
            Me.visitComp.dealer_049_051_OnNewEventDlg(new(4001));
            Me.visitComp.dealCurEventDlg();
        }
        Driver.Run("wait win_visit_random\nframes 30");

        // Closes one window only. Had the second message queued another, it would come up within
        // the 60 frames that follow.
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeVisitNewEventDlg));
        Driver.Run("gone win_visit_random\nframes 60");

        Assert.Null(UITree.Find("win_visit_random"));
    }

    [Fact]
    public void Only_the_flower_that_is_wanted_and_suffices_brings_a_tip()
    {
        Me.visitComp.dealer_049_055_OnAddNewMetConsort(new(new(203, 0, false, 1), true));
        // There is plenty of ATTR1, which the consort doesn't want, and 5 of ATTR5, which is one
        // too few. The 6 sent later suffice.
        Me.visitComp.dealer_049_052_OnAttrChged(new([new(EVisitAttr.ATTR1, 50), new(EVisitAttr.ATTR5, 5)]));
        Driver.Run("frames 30");
        Assert.Null(UITree.Find("visit_love_tips/txtValue"));

        Me.visitComp.dealer_049_052_OnAttrChged(new([new(EVisitAttr.ATTR5, 6)]));

        Driver.Run("wait visit_love_tips/txtValue");
    }

    [Fact]
    public void Flowers_win_a_consort_whose_page_then_counts_intimacy()
    {
        Realm.Turns.Try("flowers", () =>
            There.Add(Enumerable.Range(1, 5).Select(static flower => new CommonCostItem(EItemType.VISIT_ATTR, flower, 900))));
        Me.visitComp.ReqMeetConsort_049_003(1);
        Me.visitComp.ReqMeetConsort_049_003(2);
        // The requests return before their answers are there, so the list has to be awaited.
        Until(static () => Me.visitComp.metConsortListCount == 2);
        var met = Me.visitComp.metConsorts.First(static one => one.Own == null);
        // One point below what is needed, so that the first click on btnLove wins the consort.
        Tell($"liking {met.consortId} {met.consortRefObj!.merry_need_love - 1}");
        Driver.Run("click win_vig_opening/mask\nclick win_stage_dialogue/btnQuitDialogue\nclick win_vig_ending/mask\ngone win_vig_ending");
        GUIAddSceneVisitMetConsortInfo.Open(met);
        // The first love brings the wedding and the new consort's window. Only the second one
        // counts as intimacy, and it adds 2 for a double consort and 1 otherwise to the initial
        // value.
        Driver.Run($"""
            click win_visit_consort_info/btnLove
            wait win_bazaar_consort_marry
            frames 150
            click win_bazaar_consort_marry/mask
            wait win_tribe_consort_get
            frames 60
            click win_tribe_consort_get/btnReturn
            click win_visit_consort_info/btnLove
            expect win_visit_consort_info/txtIntimacy {met.consortRefObj.init_intimacy + (met.isDouble ? 2 : 1)}
            """);
    }
}
