/*
 * Holds the realm to its banquet rules by sending requests as several guests and reading error
 * codes and balances. Rich makes a guest with exactly 1000 crystals, so later balances can be
 * stated outright. Host plays the opening game and returns the id of the banquet, which Sit, Hall
 * and FreeSeat then work on. Rewards and refunds are asked for twice, to show that the second
 * request pays nothing.
 */
using Protocol;
using static Protocol.EDinnerOpenGameServeContentType;

namespace Tests;

public sealed class BanquetRuleTests : PlayerTest
{
    /// <summary>
    /// These are ways of joining, sent along with the seat.
    /// </summary>
    const int RedPacket = 1, Trouble = 5;

    readonly Guest _mei;

    public BanquetRuleTests() => _mei = Rich("Mei");

    /// <summary>
    /// The codes tell the reasons apart: 14805 for the host's own banquet, 14804 for a guest who
    /// already sits there, and 14803 for a taken seat.
    /// </summary>
    [Fact]
    public void ASeatIsRefusedWhenTakenTwiceOwnOrTheSixthForCrystals()
    {
        var bo = Rich("Bo");
        var own = Host(_mei);

        Assert.Equal(14805, Sit(_mei, own, 0).errCode);
        Assert.Equal(0, Sit(bo, own, 0).errCode);
        Assert.Equal(14804, Sit(bo, own, 1).errCode);
        Assert.Equal(14803, Sit(Rich("An"), own, 0).errCode);

        // The game of his seat waits there.
        Assert.Equal(own, Hall(bo)[0]);
        // The first entry is the banquet where he sits already, so it is skipped. Having paid for
        // one seat, he gets four more, and the sixth in all is refused with 14806. Five seats at
        // 20 crystals leave 900.
        var codes = Hall(bo).Skip(1).Take(5).Select(id => Sit(bo, id, FreeSeat(bo, id)).errCode).ToList();
        Assert.Equal([0, 0, 0, 0, 14806], codes);
        Assert.Equal(1000 - 5 * 20, Has(bo, ECurrency.CRYSTAL));
    }

    /// <summary>
    /// The guest who has started to pour wine but not finished must still find his game settled
    /// when the host ends the banquet.
    /// </summary>
    [Fact]
    public void TheEndPaysTheHostAndTheLuckyGuestOnce()
    {
        var bo = Rich("Bo");
        var an = Rich("An");
        var own = Host(_mei);
        Sit(bo, own, 0);
        Sit(an, own, 1, Trouble);
        bo.Ask<GS2GC_022_035_RetStartPourWine>(new GC2GS_022_035_ReqStartPourWine(own));
        // Read after the guests have sat down and before the end, so that the difference is the
        // host's reward alone.
        var before = Has(_mei, ECurrency.DINNER_COIN);

        _mei.Ask<GS2GC_022_008_RetEndDinner>(new GC2GS_022_008_ReqEndDinner(own));

        var end = bo.Await<GS2GC_022_052_OnDinnerDel>();
        Assert.Equal((bo.There.Cid, true), (end.luckyCid, end.hasJoinGameSettle));
        Assert.Equal(400 + 100 - 150, Settle().settleInfo.dinnerScore);
        // The codes and the balance are read from left to right. The coins are thus counted after
        // the second, refused request and show the 87 only once.
        Assert.Equal((14808, before + 87), (Settle().errCode, Has(_mei, ECurrency.DINNER_COIN)));
        Assert.Equal([0, 14808], [Luck(), Luck()]);
        // The list of results is handed out once and is empty at the next request.
        Assert.Equal([1, 0], [Results(), Results()]);

        GS2GC_022_017_RetDinnerSettleInfo Settle() =>
            _mei.Ask<GS2GC_022_017_RetDinnerSettleInfo>(new GC2GS_022_017_ReqDinnerSettleInfo(own));
        int Luck() => bo.Ask<GS2GC_022_018_RetDinnerLuckyInfo>(new GC2GS_022_018_ReqDinnerLuckyInfo(own)).errCode;
        int Results() => bo.Ask<GS2GC_022_031_RetJoinGameSettleList>(new GC2GS_022_031_ReqJoinGameSettleList()).gameDataList.Count;
    }

    /// <summary>
    /// A wrong pair is refused without using up the wave, so the right one still earns its 8 coins.
    /// After that the wave is closed, even to the same pair.
    /// </summary>
    [Fact]
    public void AWaveIsJudgedOnceAndOnlyWithItsOwnDishes()
    {
        _mei.Send(new GC2GS_022_040_ReqOpenGame(EDinnerOpenType.PERSONAL, false, false));
        _mei.Await<GS2GC_022_059_OnDinnerOpenGameInfo>();

        Assert.NotEqual(0, Serve(_mei, 1, MEAT, NONE).errCode);
        // The pattern always matches and only gives the answer a name, so that two of its fields
        // can be compared after a single request.
        Assert.Equal((true, 8), Serve(_mei, 1, MEAT, WINE) is var verdict ? (verdict.res, verdict.addDinnerCoin) : default);
        Assert.NotEqual(0, Serve(_mei, 1, MEAT, WINE).errCode);

        Assert.Equal(0, _mei.Ask<GS2GC_022_041_RetContinueOpenGame>(new GC2GS_022_041_ReqContinueOpenGame()).errCode);
        Assert.Equal(950, Has(_mei, ECurrency.CRYSTAL));
    }

    /// <summary>
    /// Of 22 notes sent, 20 are accepted, and the final tally agrees with the accepted ones, not
    /// with those sent.
    /// </summary>
    [Fact]
    public void NoMoreNotesCountThanThereAreCircles()
    {
        Order(_mei, "feast MARRIAGE 0");
        var id = _mei.Ask<GS2GC_022_013_RetRandDinnerList>(new GC2GS_022_013_ReqRandDinnerList()).dinnerList[^1].id;
        Sit(_mei, id, 0);
        _mei.Ask<GS2GC_022_030_RetStartPlayMusic>(new GC2GS_022_030_ReqStartPlayMusic(id));

        var heard = Enumerable.Range(0, 22)
            .Count(_ => _mei.Ask<GS2GC_022_032_RetPlayMusic>(new GC2GS_022_032_ReqPlayMusic(id)).errCode == 0);

        Assert.Equal((20, 20), (heard, _mei.Ask<GS2GC_022_033_RetEndPlayMusic>(new GC2GS_022_033_ReqEndPlayMusic(id)).gameData.rightTimes));
    }

    /// <summary>
    /// The proposal costs 60 crystals, which cannot be asked back while it is pending. Withdrawing
    /// it returns them at once, so both later requests are refused. After a refusal the first
    /// request fetches them and the second gets nothing. Either way the balance ends at 1000.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void TheCostOfAProposalReturnsOnce(bool isWithdrawn)
    {
        Order(_mei, "inlaws 13");
        _mei.Send(new GC2GS_022_005_ReqApplyMarriageDinner(0, false, false));
        var id = _mei.Await<GS2GC_022_054_OnDinnerApplyAdd>().dinnerApplyInfo.id;
        Assert.Equal((14808, 940), (Return(), Has(_mei, ECurrency.CRYSTAL)));

        if (isWithdrawn)
            _mei.Ask<GS2GC_022_016_RetCancelDinnerApply>(new GC2GS_022_016_ReqCancelDinnerApply(id));
        else
            Order(_mei, "rsvp REFUSED");

        Assert.Equal([isWithdrawn ? 14808 : 0, 14808], [Return(), Return()]);
        Assert.Equal(1000, Has(_mei, ECurrency.CRYSTAL));

        int Return() => _mei.Ask<GS2GC_022_022_RetReturnDinnerOpenCost>(new GC2GS_022_022_ReqReturnDinnerOpenCost(id)).errCode;
    }

    static long Has(Guest who, ECurrency currency) => global::Realm.Shared.Belongings.Has(who.There, currency);
    static void Order(Guest who, string words) => who.Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(words));
    static List<long> Hall(Guest who) =>
        who.Ask<GS2GC_022_013_RetRandDinnerList>(new GC2GS_022_013_ReqRandDinnerList()).dinnerList.ConvertAll(static one => one.id);
    static GS2GC_022_014_RetJoinDinner Sit(Guest who, long id, int seat, int way = RedPacket) =>
        who.Ask<GS2GC_022_014_RetJoinDinner>(new GC2GS_022_014_ReqJoinDinner(id, way, seat));

    /// <summary>
    /// Asks for the banquet as it stands now, so a seat taken a moment ago is left out. First
    /// throws if all 12 are taken.
    /// </summary>
    static int FreeSeat(Guest who, long id) =>
        Enumerable.Range(0, 12)
            .Except(
                who.Ask<GS2GC_022_023_RetEnterDinnerById>(new GC2GS_022_023_ReqEnterDinnerById(id))
                    .dinnerInfo.joinerList.Select(static one => one.seatIdx))
            .First();

    static GS2GC_022_042_RetOpenGameToServe Serve(
        Guest who,
        int wave,
        EDinnerOpenGameServeContentType left,
        EDinnerOpenGameServeContentType right) =>
            who.Ask<GS2GC_022_042_RetOpenGameToServe>(new GC2GS_022_042_ReqOpenGameToServe(wave, left, right));

    /// <summary>
    /// Answers each wave with the very dishes it names, then asks for the settlement, which is what
    /// yields the banquet's id.
    /// </summary>
    static long Host(Guest who)
    {
        who.Send(new GC2GS_022_040_ReqOpenGame(EDinnerOpenType.PERSONAL, false, false));
        who.Await<GS2GC_022_059_OnDinnerOpenGameInfo>()
            .waveList.ForEach(wave => Serve(who, wave.wave, wave.leftContent, wave.rightContent));
        return who.Ask<GS2GC_022_043_RetDinnerOpenGameSettleInfo>(new GC2GS_022_043_ReqDinnerOpenGameSettleInfo()).settleInfo.dinnerId;
    }

    /// <summary>
    /// The crystals are topped up by the difference to 1000, whatever the guest began with. That
    /// gift is worked out before the first command runs.
    /// </summary>
    Guest Rich(string name)
    {
        var guest = Join(name, 20);
        foreach (var gift in (string[])
            [$"CURRENCY 1 {1000 - Has(guest, ECurrency.CRYSTAL)}", "CURRENCY 2 100000", "BAG_ITEM 8001 1", "BAG_ITEM 8003 1"])
            Order(guest, $"give {gift}");
        return guest;
    }
}
