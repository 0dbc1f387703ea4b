/*
 * Checks timed activities from both ends: what the client lists and shows, and what the realm
 * accepts, pays and mails. Obey runs a realm command and waits briefly, so the client has heard of
 * the change before an assertion reads it. Most tests first use "near" to set the clock by an
 * activity's START, END or CLOSE, then act and compare There, the realm's player, with the
 * components of Me. END stops what can be earned, while CLOSE is when unclaimed goods are mailed
 * and a race leaves the list.
 */
using Client.Features.Activities;
using Client.Features.Arena;
using Client.Remote;
using Protocol;
using Realm.Features.Activities;
using Realm.Features.Rankings;
using Realm.Features.Stores;
using Realm.Shared;

namespace Tests.Features.Stores;

public sealed class ActivityTests : PlayerTest
{
    const long Festival = 3001, Spending = 3011, PowerRace = 3021, DuelRace = 3022;

    static CommonActivityComponent Activities => Me.commonActivityComponent;

    void Obey(string line)
    {
        Realm.Obey(line.Split(' '));
        // Without this pause the client's components would be read before the realm's messages had
        // arrived.
        Wait(0.3);
    }

    [Fact]
    public void On_any_day_the_festival_three_timed_rewards_and_three_races_are_on()
    {
        Enter(level: 14);
        Obey("near 3001 START 0");
        // The day is moved on in the loop's own step, so each of the 25 days is checked before the
        // next begins.
        for (var day = 0; day < 25; day++, Obey("time +1d"))
        {
            Assert.True(Activities.isActivityRunning(Festival));
            Assert.Equal(3, Me.timeLimitRewardComp.Listed.Count());
            // Sorting by status makes the check independent of which race is which: on any day two
            // run and one has ended.
            Assert.Equal(
                [EActivityStatus.START, EActivityStatus.START, EActivityStatus.END],
                Me.rushRankComp.Listed.Select(static race => race.activityStatus).Order());
            // The duel race needs arena fights to count, so it may run only while the season is in
            // competition.
            if (Activities.isActivityRunning(DuelRace))
                Assert.Equal(EArenaSeasonState.COMPETITION, Me.arenaSeasonComp.seasonState);
        }
    }

    [Fact]
    public void The_days_that_players_read_are_those_on_which_they_can_take_part()
    {
        Enter(level: 14);
        foreach (var id in new[] { Spending, PowerRace })
        {
            // Leaves one second before the start, so the next midnight is the one at which the
            // activity opens.
            Obey($"near {id} START 1");
            // Only the day is read: it begins at a midnight, and the last one ends before the next.
            var midnight = TimeUtil.FromIntervalMilliseconds(Realm.Clock.MsToMidnight);
            // Together with the pause in Obey this passes the last second, so the activity has
            // begun when its times are read.
            Wait(1.5);
            var (start, end) = id == Spending
                ? (Me.timeLimitRewardComp.getActivityInfo(id)!.startTime, Me.timeLimitRewardComp.getActivityInfo(id)!.endTime)
                : (Me.rushRankComp.Find(id)!.startTime, Me.rushRankComp.Find(id)!.endTime);
            Assert.InRange(start, midnight, midnight.AddDays(1));
            // Six days are open to players. If the midnight opens the 1st, the end must read as
            // some time on the 6th, up to 23:59:59; midnight of the 7th would show a day on which
            // nobody can take part.
            Assert.InRange(end, midnight.AddDays(5), midnight.AddDays(6).AddSeconds(-1));
        }
    }

    [Fact]
    public void A_race_and_a_reward_show_once_their_place_is_open()
    {
        Enter();
        Obey("near 3022 START 0");
        // The levels stand on both sides of each threshold: the reward appears between 1 and 2,
        // the duel race between 13 and 14. The player stays logged in, so the lists must follow
        // the level as it rises.
        foreach (var (level, isSpending, isDueling) in new[] { (1, false, false), (2, true, false), (13, true, false), (14, true, true) })
        {
            Obey($"param LEVEL {level}");
            Assert.Equal(
                (isSpending, isDueling),
                (Me.timeLimitRewardComp.Listed.Any(static one => one.activityId == Spending),
                    Me.rushRankComp.Listed.Contains(Me.rushRankComp.Find(DuelRace))));
        }
    }

    [Fact]
    public void The_realm_checks_what_the_windows_let_through()
    {
        Enter(level: 5);
        // Mei's requests skip the windows and their checks, so every refusal below is the realm's
        // own.
        var mei = Join("Mei", 5);
        Obey("give CURRENCY 1 5000");
        Obey("give ACTIVITY_SCORE 3001 950");
        int Achieve(long id, int step) =>
            mei.Ask<GS2GC_039_002_RetTakeActivityAchieveReward>(new GC2GS_039_002_ReqTakeActivityAchieveReward(id, step)).errCode;
        int Market(long id) => mei.Ask<GS2GC_039_003_RetBuyActivityShopItem>(new GC2GS_039_003_ReqBuyActivityShopItem(id)).errCode;
        int Tile(long id, long count) =>
            mei.Ask<GS2GC_039_004_RetBuyActivityCommonShopItem>(new GC2GS_039_004_ReqBuyActivityCommonShopItem(id, count)).errCode;
        int Step(long id, int step) => mei.Ask<GS2GC_005_002_RetActivityDone>(new GC2GS_005_002_ReqActivityDone(id, step)).errCode;
        int Pack(long id) => mei.Ask<GS2GC_033_002_RetBuyGiftPack>(new GC2GS_033_002_ReqBuyGiftPack(id)).errCode;
        int Item(long id) => mei.Ask<GS2GC_033_004_RetBuySingleShopItem>(new GC2GS_033_004_ReqBuySingleShopItem(id)).errCode;

        // Steps are taken in order: step 2 is NotReached at first and gives 0 once step 1 is
        // taken. A second try at step 1 gives Taken, and step 3 is still out of reach.
        Assert.Equal(
            [FestivalRules.NotReached, 0, FestivalRules.Taken, 0, FestivalRules.NotReached],
            [Achieve(3002, 2), Achieve(3002, 1), Achieve(3002, 1), Achieve(3002, 2), Achieve(3002, 3)]);
        // Item 3006 can be bought three times; the fourth try is SoldOut.
        Assert.Equal(
            [FestivalRules.Locked, 0, 0, 0, ShopRules.SoldOut],
            [Market(3010), Market(3006), Market(3006), Market(3006), Market(3006)]);
        // Buying takes from the score that can be spent, here 950 - 710 = 240, but leaves the
        // score used for ranking, so shopping costs nobody a place.
        Assert.Equal(
            (710, 950),
            (mei.There.Has(EItemType.ACTIVITY_SCORE, Festival), mei.There.Has(EItemType.ACTIVITY_RANK_SCORE, Festival)));
        // Buying pack 3003 is itself the spending that reaches step 1, so the same request goes
        // from NotReached to 0 and then to Taken.
        Assert.Equal(
            [FestivalRules.NotReached, 0, ShopRules.SoldOut, 0, FestivalRules.Taken],
            [Step(Spending, 1), Pack(3003), Pack(3003), Step(Spending, 1), Step(Spending, 1)]);
        // Any refusal will do here, among others for a count above the limit and for a negative
        // one, which must not turn into a refund.
        Assert.All([Tile(3001, 6), Tile(3001, -1), Tile(3003, 1), Market(3012), Item(15), Item(16), Step(3014, 1)], static code =>
            Assert.NotEqual(0, code));

        Obey("near 3001 END 0");
        // After the end the tile is NotOn and the pack is Gone, but the market still sells. Item
        // 3006 was SoldOut before the clock moved and gives 0 now, so its limit has been renewed
        // as well.
        Assert.Equal([FestivalRules.NotOn, ShopRules.Gone, 0], [Tile(3001, 1), Pack(3001), Market(3006)]);
    }

    [Theory]
    [InlineData(89, 3)]
    [InlineData(90, 4)]
    [InlineData(19, 0)]
    public void A_tile_shows_its_next_price_and_counts_exactly_what_can_be_paid(int crystals, int affordable)
    {
        Enter(level: 5);
        var tile = Activities.getCommonActivityCommonShopItemInfo(Festival, 3001)!;
        // One purchase comes first, so that the tile stands at its second price and not at its
        // opening one.
        tile.reqBatchDo(1);
        Until(() => tile.curBuyNum == 1);
        // Gives the difference, which may be negative, so the balance is exactly the number under
        // test.
        Obey($"give CURRENCY 1 {crystals - There.Has(ECurrency.CRYSTAL)}");

        // The next one costs 20 and the next four cost 90 together. With 89 only three can be paid
        // for, with 90 all four, and with 19 none.
        Assert.Equal((20, 90, affordable), (tile.CostInfo.count, tile.getCostByBuyNum(4).count, tile.calcBatchBuyNumMax()));
        tile.reqBatchDo(4);
        Wait(0.3);
        // A batch is sold whole or not at all: with 89 crystals four are refused and nothing is
        // taken, though three could have been paid for.
        Assert.Equal(affordable == 4 ? 0 : crystals, There.Has(ECurrency.CRYSTAL));
    }

    [Theory]
    [InlineData(14, 2602)]
    [InlineData(15, 2603)]
    public void A_pack_gives_what_it_shows(int level, long pill)
    {
        Enter(level: level);
        Obey("give CURRENCY 1 1000");
        var shown = Me.storeComp.getPack(3003)!.itemList;
        // ConvertAll runs at once, so the holdings are counted before the purchase; a lazy query
        // would count them after it.
        var expected = shown.ConvertAll(one => There.Has(EItemType.BAG_ITEM, one.item!.itemId) + one.count);

        Me.storeComp.reqBuyTimeLimitedPack(3003);
        Wait(0.3);

        // One pack, two contents: level 14 is shown item 2602 and level 15 item 2603. The realm
        // must choose by the same boundary as the client.
        Assert.Equal(pill, shown.Single(static one => one.item!.itemId is 2602 or 2603).item!.itemId);
        Assert.Equal(expected, shown.ConvertAll(one => There.Has(EItemType.BAG_ITEM, one.item!.itemId)));
    }

    [Fact]
    public void The_server_achieves_without_the_player_the_end_mails_the_wish_and_a_new_opening_begins_from_nothing()
    {
        Enter(level: 5);
        Obey("give ACTIVITY_SCORE 3001 150");
        // Ten minutes remain, so the wait of 125 seconds below ends well before the festival does.
        Obey("near 3001 END 600");
        var together = Activities.getAchievementInfo(3006)!;
        var before = together.CurCount;
        Wait(125);
        // Nobody has acted in the meantime, so the count has grown by the realm's own doing. The
        // object is the one fetched earlier and is updated in place.
        Assert.True(together.CurCount > before);

        var mails = There.Mails().Count;
        Obey("near 3001 END 0");
        Assert.Equal(mails + 1, There.Mails().Count);

        Obey("near 3001 START 0");
        // The score of 150 belonged to the opening that ended; neither it nor the progress made
        // with it may carry over.
        Assert.Equal((0, 0), (Activities.getActivitySocre(Festival), Activities.getAchievementInfo(3002)!.CurCount));
    }

    [Fact]
    public void Steps_that_were_reached_and_not_taken_are_mailed_at_the_end()
    {
        Enter(level: 10);
        // Crystals taken away count as spent, which reaches steps that the test then leaves
        // unclaimed.
        Obey("give CURRENCY 1 -60");
        Obey($"near {Spending} END 0");
        // What was left comes in one letter with two attachments, not in one letter for each step.
        Assert.Equal(2, There.Mails().Single(static letter => letter.Row == 3002).Attached.Count);
    }

    [Fact]
    public void Feats_that_were_reached_and_not_claimed_are_mailed_once_at_the_close_to_who_took_part()
    {
        Enter(level: 5);
        var mei = Join("Mei", 5);
        Obey("near 3001 START 0");
        // Added to this player alone and not by command, so Mei has no part in the festival and
        // must get no letter.
        There.Add(EItemType.ACTIVITY_SCORE, Festival, 700);
        Activities.reqDrawAchieveReward(3002, 1);
        Wait(0.3);
        var lanterns = There.Has(EItemType.BAG_ITEM, 9002);
        // Shows that the claim was really paid; otherwise the absence of 9002 from the letter
        // would prove nothing.
        Assert.True(lanterns > 0);

        Obey("near 3001 CLOSE 0");
        var letter = There.Mails().Single(IsLeft);
        var gifts = letter.Attached.ConvertAll(static one => ((EItemType)one.itemType, one.subId));
        Assert.Contains((EItemType.BAG_ITEM, 2611), gifts);
        Assert.DoesNotContain((EItemType.BAG_ITEM, 2001), gifts);
        Assert.DoesNotContain(gifts, static gift => gift is (EItemType.BAG_ITEM, 9001 or 9002));
        Assert.DoesNotContain(mei.There.Mails(), IsLeft);

        Obey("time +21d");
        // Three weeks on there is still one letter, so the close is not settled a second time.
        Assert.Single(There.Mails(), IsLeft);

        // Row 3002 also serves for the letters of other activities, so the first word is needed to
        // tell the festival's apart.
        static bool IsLeft(Letter one) => one.Row == 3002 && one.Words[0] == "#1_activity_lanterns";
    }

    [Fact]
    public void Patched_goods_stand_in_the_market_at_once()
    {
        Enter(level: 10);
        Obey("near 3001 START 0");
        // Stands in for the download with a table of one row, its columns parted by tabs: goods
        // 3099 of activity 3001 in shop group 3001.
        RefPatcherMgr.instance.Fetch = static _ => Task.FromResult<string?>(
            "id\tactivity_id\tactivity_shop_group_id\tcost_item\titem\n3099\t3001\t3001\tACTIVITY_SCORE-3001:7\t1001:2");
        RefPatcherMgr.instance.startPatch([new("activity_shop", "1")]);
        // The player neither logs in again nor reopens anything, so the patch itself must refresh
        // the goods already loaded.
        Until(static () => Activities.getActivityInfo(Festival)!.ShopItems.Exists(static goods => goods.ActivityShopRef.id == 3099));
    }

    [Fact]
    public void A_race_counts_the_gain_freezes_at_its_end_and_mails_what_is_left_lying()
    {
        Enter(level: 10);
        // The command sets the value outright, so the current power is added to get a gain of
        // exactly 5000.
        Obey($"param NATION_POWER {There.Param(EPlayerParam.NATION_POWER) + 5000}");
        Obey("near 3021 END 0");
        var race = Me.rushRankComp.Find(PowerRace)!;
        var place = race.myRank;
        var leader = race.topPlayerInfo!.score;

        // Comes after the end, so it must change neither the score of 5000 nor the place.
        Obey("param NATION_POWER 900000");
        Obey("time +1d");
        Assert.Equal((place, 5000, leader, true), (race.myRank, race.myScore, race.topPlayerInfo!.score, race.hasReward()));
        // A player who joins after the end has no standing in the race.
        Assert.Equal((0, 0), Join("Mei", 10).There.Standing(ERankID.RUSH_PLAYER_NPOWER));

        Obey("near 3021 CLOSE 0");
        Assert.Null(Me.rushRankComp.Find(PowerRace));
        Assert.Single(There.Mails(), static letter => letter.Words.Contains("#1_activity_power"));
    }

    [Fact]
    public void What_the_server_hides_leaves_its_list_and_its_badge()
    {
        Enter(level: 10);
        Obey("give CURRENCY 1 -60");
        Obey("param NATION_POWER 900000");
        // Both badges must be lit first, or finding them dark later would not show that hiding
        // works.
        Assert.Equal([true, true], Lit());

        There.Push(new GS2GC_039_064_OnActivityHideInfoChged(Spending, true));
        There.Push(new GS2GC_039_064_OnActivityHideInfoChged(PowerRace, true));
        // More spending brings a fresh update for the hidden activity, which must not light its
        // badge again.
        Obey("give CURRENCY 1 -200");

        Assert.Equal([false, false], Lit());
        Assert.DoesNotContain(Me.timeLimitRewardComp.Listed, static one => one.activityId == Spending);

        static IEnumerable<bool> Lit() =>
            ((long[])[10051, 10052]).Select(static id => RefdataRedTipMgr.instance.getNodeByRefRedTipId(id)!.needShow());
    }
}
