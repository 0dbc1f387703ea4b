/*
 * Tests the realm's rules for the consorts' courtyard: opening it, building places, sending
 * consorts on activities, hastening or collecting them, and lending a consort to others. Begin
 * brings a player to a courtyard with two built places, and commands then set the pastime, the
 * quarrel or the time. Waiting is replaced by leaps in time, after which tests ask for the yard
 * again and compare profits, pushes and refusals. Two tests need no player and check the tables'
 * arithmetic directly.
 */
using Protocol;
using Realm.Core;
using Realm.Shared;
using Tables;

namespace Tests.Features.Courtyard;

public sealed class CourtyardRuleTests : RuleTest
{
    /// <summary>
    /// Clock is a bag item that shortens an activity. Begin gives Su, Yue and Bai, while Lin is
    /// there from the start.
    /// </summary>
    const long Lin = 201, Su = 202, Yue = 203, Bai = 208, Clock = 3002;
    const int Stage = 1, Study = 2, HourOfMusic = 121;

    void Tell(string words) => Realm.Obey(words.Split(' '));


    GS2GC_002_043_RetConsortYard Yard() => Ask<GS2GC_002_043_RetConsortYard>(new GC2GS_002_043_ReqConsortYard());

    Common_ConsortInfo Consort(long id) =>
        Ask<GS2GC_002_009_RetConsortList>(new GC2GS_002_009_ReqConsortList()).consortList.Single(one => one.consortId == id);

    /// <summary>
    /// Starts without a guest, which the empty last argument stands for.
    /// </summary>
    static GC2GS_050_004_ReqStartConsortActivity Start(int place, params List<long> consorts) => new(place, consorts, new());

    /// <summary>At level 3, with two places, of which the stage offers an hour of music.</summary>
    Player Begin()
    {
        var player = Enter();
        Tell("param LEVEL 4");
        Wait(0.1);
        // The level alone doesn't open the yard: the same request is refused here and succeeds
        // below, once three more consorts have come.
        Assert.Equal((0, Refusal.NotYet), (Yard().level, ErrorOf(new GC2GS_050_001_ReqUnlockConsortYard())));
        foreach (var id in (long[])[Su, Yue, Bai])
            Tell($"give CONSORT {id} 1");
        // The order matters, as the yard must be open before it can be upgraded, and the places
        // are built last.
        foreach (var request in (_IKVProtocolStructure[])
            [
                new GC2GS_050_001_ReqUnlockConsortYard(),
                new GC2GS_050_002_ReqUpgradeConsortYard(1),
                new GC2GS_050_003_ReqBuildPlace(Stage),
                new GC2GS_050_003_ReqBuildPlace(Study),
            ])
            Assert.Equal(0, ErrorOf(request));
        Tell($"pastime {Stage} {HourOfMusic}");
        Wait(0.1);
        // Messages from the preparation are dropped, so tests hear just what their own steps
        // cause.
        Heard.Clear();
        return player;
    }

    /// <summary>
    /// The multiplier acts on the part from charm and not on a fixed 10: 10 + 214 = 224 and 10 + 2
    /// × 214 = 438. Without charm 10 remains, even at four times.
    /// </summary>
    [Theory]
    [InlineData(1000, 2, 438)]
    [InlineData(1000, 1, 224)]
    [InlineData(0, 4, 10)]
    public void Profit_follows_charm_and_multiplier(long charm, int multiplier, long profit) =>
        Assert.Equal(profit, GRefdataCoreMgr.YardProfit(charm, new() { basic_experience_per = 5000 }, multiplier));

    [Fact]
    public void Three_peerless_ones_of_its_speciality_reach_the_cap()
    {
        var tables = Realm.Tables;
        // Two of the player's own and a guest make the three. The guest may be the same consort as
        // one of them.
        var rate = tables.YardRate(
            tables.consortYardActivityRefCore.getRef(HourOfMusic),
            [new(Yue, 800), new(Bai, 800)],
            new() { consortId = Yue, chm = 800 });
        // The multiplier stops at 4, which a rate of 9 doesn't exceed either, and below a rate of
        // 1 it is still 1.
        Assert.Equal((4, 4, 1), (tables.YardMultiplier(rate), tables.YardMultiplier(9), tables.YardMultiplier(0.99)));
    }

    [Fact]
    public void What_no_window_would_ask_changes_nothing()
    {
        var player = Begin();
        // With the stage running and Lin and Su busy there, the requests below also meet an
        // occupied place and occupied consorts.
        Assert.Equal(0, ErrorOf(Start(Stage, Lin, Su)));
        var owner = Realm.People.Of(player.Server)[0].Cid;
        // Asks the yard anew on each call, so the comparison at the end sees the realm's present
        // state and not a kept answer.
        string State()
        {
            var places = Yard().placeList.Select(static one => (one.status, one.activityId));
            return $"{Yard().level}{string.Join(' ', places)}{player.Has(ECurrency.CRYSTAL)}";
        }
        var before = State();
        // Among these are a place not built, a single or doubled consort, one who is busy or not
        // owned, a guest nobody offers or from the player himself, and an end that is underpaid or
        // paid with a negative amount. Success, Fault and NoRule all fail the test.
        foreach (var request in (_IKVProtocolStructure[])
            [
                new GC2GS_050_002_ReqUpgradeConsortYard(1),
                new GC2GS_050_002_ReqUpgradeConsortYard(3),
                new GC2GS_050_003_ReqBuildPlace(3),
                new GC2GS_050_003_ReqBuildPlace(Stage),
                Start(Stage, Yue, Bai),
                Start(Study, Yue),
                Start(Study, Yue, Yue),
                Start(Study, Yue, Lin),
                Start(Study, Yue, 205),
                Start(3, Yue, Bai),
                new GC2GS_050_004_ReqStartConsortActivity(Study, [Yue, Bai], new(owner, 999)),
                new GC2GS_050_004_ReqStartConsortActivity(Study, [Yue, Bai], new(player.Cid, Lin)),
                new GC2GS_050_005_ReqConsortConfer(205),
                new GC2GS_050_006_ReqConsortRevoke(Lin),
                new GC2GS_050_009_ReqGainActivityProfit(Stage),
                new GC2GS_050_009_ReqGainActivityProfit(Study),
                new GC2GS_050_010_ReqEndActivity(Stage, ECommonCostEnum.CRYSTAL, 59),
                new GC2GS_050_010_ReqEndActivity(Stage, ECommonCostEnum.BAG_ITEM, -1),
                new GC2GS_050_010_ReqEndActivity(Stage, ECommonCostEnum.NONE, 99),
                new GC2GS_050_010_ReqEndActivity(Study, ECommonCostEnum.CRYSTAL, 99),
                new GC2GS_050_013_ReqRefreshConsortActivity(Stage),
                new GC2GS_050_015_ReqDrawDialogReward(1, 410111),
            ])
            Assert.True(ErrorOf(request) is not (0 or Refusal.Fault or Refusal.NoRule), $"{request}");
        Assert.Equal(before, State());
    }

    [Fact]
    public void Haste_costs_the_realms_price_and_a_quarrel_pays_an_offered_answer_once()
    {
        var player = Begin();
        Tell($"give BAG_ITEM {Clock} 5");
        Tell("quarrel 1");
        // Read after the clocks were given and before the activity starts, so the differences
        // below are the price of haste.
        var crystals = player.Has(ECurrency.CRYSTAL);
        var clocks = player.Has(EItemType.BAG_ITEM, Clock);
        ErrorOf(Start(Stage, Lin, Su));
        Assert.False(Ask<GS2GC_050_010_RetEndActivity>(new GC2GS_050_010_ReqEndActivity(Stage, ECommonCostEnum.BAG_ITEM, 1)).isEnd);
        // One clock wasn't enough to end it. The 400 offered here is more than the rest costs, and
        // the realm takes 30.
        var end = Ask<GS2GC_050_010_RetEndActivity>(new GC2GS_050_010_ReqEndActivity(Stage, ECommonCostEnum.CRYSTAL, 400));
        Assert.Equal((crystals - 30, clocks - 1), (player.Has(ECurrency.CRYSTAL), player.Has(EItemType.BAG_ITEM, Clock)));
        Assert.Empty(Yard().placeList[0].consortInfoList);
        // The quarrel must outlive a restart and still be answerable.
        Restart();
        Enter();
        var quarrel = Assert.Single(Yard().dialogList);
        // An answer that this quarrel doesn't offer is refused, and the refusal doesn't use the
        // quarrel up.
        Assert.NotEqual(0, ErrorOf(new GC2GS_050_015_ReqDrawDialogReward(quarrel.id, 410211)));
        Heard.Clear();
        Ask<GS2GC_050_015_RetDrawDialogReward>(new GC2GS_050_015_ReqDrawDialogReward(quarrel.id, 410112));
        Wait(0.1);
        // The answer 15 comes first here and the push 55 after it.
        Assert.Equal([15, 55], Heard.Where(static one => one.getMainOrder() == 50).Select(static one => (int)one.getSubOrder()));
        Assert.NotEqual(0, ErrorOf(new GC2GS_050_015_ReqDrawDialogReward(quarrel.id, 410112)));
        var gains = end.profit.consortProfitList;
        // Profits are listed in the order in which the consorts were sent, Lin and then Su. The
        // quarrel's answer adds 60 to Su's experience and leaves her consortExp at 0.
        Assert.Equal(
            (gains[0].experience, gains[1].experience + 60, 0),
            (Consort(Lin).experience, Consort(Su).experience, Consort(Su).consortExp));
    }

    [Fact]
    public void An_end_is_told_after_a_leap_and_all_is_collected_at_once()
    {
        Begin();
        var guests = Ask<GS2GC_050_008_RetOtherConferConsortList>(new GC2GS_050_008_ReqOtherConferConsortList()).conferConsortList;
        // Ten guests with fewer distinct consorts means that several players offer the same one,
        // so a guest is known by owner and consort together.
        Assert.True(guests.Count == 10 && guests.DistinctBy(static one => one.consortId).Count() < 10);
        ErrorOf(Start(Stage, Lin, Su));
        Assert.Equal(0, ErrorOf(new GC2GS_050_004_ReqStartConsortActivity(Study, [Yue, Bai], new(guests[0].cid, guests[0].consortId))));
        Assert.Equal(guests[0].chm, Yard().placeList[1].otherConsortConfer.chm);
        // A guest already engaged isn't offered again, though the same consort of another owner
        // may be.
        Assert.DoesNotContain(Ask<GS2GC_050_008_RetOtherConferConsortList>(new GC2GS_050_008_ReqOtherConferConsortList()).conferConsortList,
            one => (one.cid, one.consortId) == (guests[0].cid, guests[0].consortId));
        // Both activities end within one leap, and each place must still report its own end.
        Tell("time +5h");
        Wait(0.1);
        Assert.Equal(2, Pushes<GS2GC_050_051_OnPlaceChg>().Count(static push => push.place.status == EConsortActivityStatus.DONE));
        var all = Ask<GS2GC_050_012_RetGainAllActivityProfit>(new GC2GS_050_012_ReqGainAllActivityProfit());
        Assert.Equal(2, all.profitList.Count);
        Assert.DoesNotContain(all.dialogInfoList, static one => one.id == 0);
        // Collecting again finds nothing, so no profit is paid twice.
        Assert.Empty(Ask<GS2GC_050_012_RetGainAllActivityProfit>(new GC2GS_050_012_ReqGainAllActivityProfit()).profitList);
    }

    [Fact]
    public void A_refresh_never_lowers_the_quality()
    {
        Begin();
        Tell("dice 7");
        List<long> qualities = [];
        // Stops after 30 refreshes or at the first refusal, whichever comes sooner.
        while (qualities.Count < 30 && ErrorOf(new GC2GS_050_013_ReqRefreshConsortActivity(Stage)) == 0)
            qualities.Add(Realm.Tables.consortYardActivityRefCore.getRef(Yard().placeList[0].activityId)!.quality);
        // A list equal to its own sorted copy never falls. The next check asks for a rise above 2
        // as well, since a quality that stood still would pass this one.
        Assert.Equal(qualities.Order(), qualities);
        Assert.True(qualities[0] >= 2 && qualities[^1] > 2);
    }

    [Fact]
    public void A_dear_consort_pays_ten_visits_at_most_and_cools_down_when_revoked_on_one()
    {
        Begin();
        ErrorOf(new GC2GS_050_005_ReqConsortConfer(Lin));
        Tell("time +9d");
        // Nine days would hold more visits than this, but uncollected ones stop counting at 10.
        Assert.Equal(10, Yard().consortActivityProfitCount);
        var profit = Assert.Single(
            Ask<GS2GC_050_007_RetGainConferConsortProfitList>(new GC2GS_050_007_ReqGainConferConsortProfitList()).conferConsortProfitList);
        // Collecting pays the whole sum to Lin and sets the count back to 0.
        Assert.Equal((10, profit.experienceSum, 0), (profit.activityCount, Consort(Lin).experience, Yard().consortActivityProfitCount));
        // Four minutes on, a new visit is under way, so the consort is revoked in the middle of
        // it.
        Tell("time +4m");
        Assert.Equal(0, ErrorOf(new GC2GS_050_006_ReqConsortRevoke(Lin)));
        Assert.NotEqual(0, ErrorOf(new GC2GS_050_005_ReqConsortConfer(Lin)));
        Tell("time +1d");
        // The visit cut into by the revocation still counts as one, and after a day the consort
        // may be lent again. The count is read first, before lending her anew could change it.
        Assert.Equal((1, 0), (Yard().consortActivityProfitCount, ErrorOf(new GC2GS_050_005_ReqConsortConfer(Lin))));
    }
}
