/*
 * Checks the realm's rules for visits by sending requests as a player and reading the error codes,
 * the state and the pushed messages. Begin brings the player to the needed level with the given
 * goods and empties the list of heard messages, so that Order shows only what the test itself
 * causes. Tell gives the realm direct commands, such as moving the time, and Info asks for the
 * visit's current state.
 */
using Protocol;
using Realm.Core;
using Realm.Shared;

namespace Tests.Features.Visits;

public sealed class VisitRuleTests : RuleTest
{
    void Tell(string words) => Realm.Obey(words.Split(' '));
    GS2GC_049_001_RetVisitInfo Info() => Ask<GS2GC_049_001_RetVisitInfo>(new GC2GS_049_001_ReqVisitInfo());
    /// <summary>
    /// Keeps the order of arrival, with pushes and replies mixed, so a test can demand that a push
    /// comes before its reply.
    /// </summary>
    IEnumerable<int> Order() => Heard.Where(static one => one.getMainOrder() == 49).Select(static one => (int)one.getSubOrder());

    Player Begin(params string[] gifts)
    {
        var player = Enter();
        Tell("param LEVEL 7");
        Array.ForEach(gifts, gift => Tell($"give {gift}"));
        // Asked before the clearing, so that whatever the first look at the visit sets off is not
        // counted by the test.
        Info();
        Heard.Clear();
        return player;
    }

    [Fact]
    public void What_no_window_would_ask_is_refused()
    {
        Enter();
        // Refused because of the level: the player reaches level 7 only afterwards.
        Assert.Equal(Refusal.NotYet, ErrorOf(new GC2GS_049_008_ReqPickFlower(EVisitAttr.ATTR1, false)));
        Tell("param LEVEL 7");
        Tell("chance 4002");
        Assert.Equal(0, ErrorOf(new GC2GS_049_003_ReqMeetConsort(2)));
        var met = Info().metConsortList[0].consortId;

        // Slots 0 and 6 lie outside the five, and slot 2 has just been used. None of these
        // requests may change anything, which the pending event and the single met consort prove
        // below.
        _IKVProtocolStructure[] wrong =
        [
            new GC2GS_049_008_ReqPickFlower(EVisitAttr.NONE, false),
            new GC2GS_049_002_ReqChooseOption(40012, false),
            new GC2GS_049_002_ReqChooseOption(40021, false),
            new GC2GS_049_003_ReqMeetConsort(0),
            new GC2GS_049_003_ReqMeetConsort(2),
            new GC2GS_049_003_ReqMeetConsort(6),
            new GC2GS_049_005_ReqLoveConsort(met),
            new GC2GS_049_005_ReqLoveConsort(1),
            new GC2GS_049_004_ReqDismissConsort(1),
        ];

        Assert.All(wrong, request => Assert.NotEqual(0, ErrorOf(request)));
        Assert.Equal((4002, 1), (Info().curEventDlgId, Info().metConsortNum));
    }

    [Fact]
    public void Five_meetings_bring_five_consorts_whom_flowers_win()
    {
        var player = Begin(["CURRENCY 1 500", .. Enumerable.Range(1, 5).Select(static flower => $"VISIT_ATTR {flower} 100")]);
        var jade = player.Has(ECurrency.CRYSTAL);

        Assert.Equal(0, ErrorOf(new GC2GS_049_003_ReqMeetConsort(1)));
        Assert.Equal([59, 58, 55, 3], Order());
        // Range takes a start and a count, so these are slots 2 to 5, and five meetings with the
        // first.
        Assert.All(Enumerable.Range(2, 4), slot => Assert.Equal(0, ErrorOf(new GC2GS_049_003_ReqMeetConsort(slot))));

        // The 70 is the price of all five meetings together, as the balance was read before the
        // first.
        Assert.Equal(jade - 70, player.Has(ECurrency.CRYSTAL));
        var met = Info().metConsortList;
        Assert.Equal(5, met.DistinctBy(static one => one.consortId).Count());
        var stranger = met.First(one => player.Has(EItemType.CONSORT, one.consortId) == 0);
        Assert.Equal(
            (0, 0),
            (ErrorOf(new GC2GS_049_005_ReqLoveConsort(stranger.consortId)), ErrorOf(new GC2GS_049_005_ReqLoveConsort(stranger.consortId))));
        Assert.Equal(stranger.isDouble ? 40 : 20, Pushes<GS2GC_008_062_OnConsortLikingChged>()[^1].liking);
        // The five kinds of flower began with 100 each, and the two gifts cost 6 and 10, which
        // leaves 484.
        Assert.Equal((500 - 6 - 10, 2), (Info().attrList.Sum(static one => one.value), player.Recorded(ERecordValueType.LOVE_CONSORT)));
    }

    [Fact]
    public void A_visit_that_closed_meanwhile_is_paid_and_shown_once()
    {
        Begin("VISIT_ATTR 2 80");
        Restart();
        Tell("time +3d");
        var player = Enter();
        Assert.Equal([0, 0, 0, 0, 0], Info().attrList.Select(static one => one.value));
        Heard.Clear();

        Assert.Equal((0, 0), (ErrorOf(new GC2GS_049_006_ReqEnterVisit()), ErrorOf(new GC2GS_049_006_ReqEnterVisit())));

        // The closing (53) is pushed once, before the first reply. The second entry brings only
        // its reply, and the 80 flowers are paid as 80 score.
        Assert.Equal([53, 6, 6], Order());
        Assert.Equal(80, player.Has(ECurrency.VISIT_SCORE));
    }

    [Fact]
    public void The_last_cleared_chapter_raises_energy_its_pace_and_the_score()
    {
        Begin("VISIT_ATTR 2 100");
        Tell("chapter 501");
        var energy = Ask<GS2GC_019_001_RetPlayerLazyCDList>(new GC2GS_019_001_ReqPlayerLazyCDList())
            .cdList.Single(static one => one.cd_type == (int)EPlayerLazyCD.BAZAAR_ENERGY);
        Heard.Clear();

        Tell("time +1d");
        Wait(1);

        Assert.Equal((22, 1_560_000), (energy.maxCount, energy.cdDurationMs));
        // The last message is a full visit info (1) that nobody asked for.
        Assert.Equal([53, 54, 58, 1], Order());
        var closed = Assert.Single(Pushes<GS2GC_049_053_OnVisitClosed>());
        // 100 flowers give 100, and the chapter adds 10, so 1000 stands for a tenth.
        Assert.Equal((110, 1000, 10), (closed.resultScore, closed.chapterAddPercent, closed.chapterAddValue));
    }
}
