/*
 * Follows proposals, server-wide offers and free love between the children of two players, from
 * asking to marriage, refusal, expiry or refund. Lin acts through the real client components and
 * windows, while Mei is a guest who sends raw protocol requests and waits for pushes. The
 * constructor gives each of them one child, and every test starts from that pair. Client state
 * lags behind the realm, so the tests wait for a push or a condition before they compare.
 */
using Client.Features.Marriage;
using Protocol;
using Realm.Features.Marriage;
using Realm.Shared;
using static Protocol.EAdultAllianceStatus;
using static Protocol.EAdultMarriageCostEnum;

namespace Tests.Features.Marriage;

/// <summary>Lin has a son and Mei a daughter who match.</summary>
public sealed class MarriageTests : PlayerTest
{
    /// <summary>
    /// Both players start with 500 crystals, so one paid proposal leaves 500 - 120 = 380.
    /// </summary>
    const long Viscount = 13, Viscountess = 23, Price = 120, Ring = 4501;

    readonly Guest _mei;
    readonly long _daughter;

    public MarriageTests()
    {
        Enter(level: 20);
        Realm.Obey(["grown", $"{Viscount}"]);
        // The client learns of the son by message; reading Son before that would index an empty
        // list.
        Until(static () => Adults.getAdultCount() == 1);
        _mei = Join("Mei", 20);
        Order($"grown {Viscountess}");
        // Mei has no client components here, so her child's id is read from the realm's own state.
        _daughter = _mei.There.Adults()[0].Id;
    }

    static PlayerAdultComponent Adults => Me.adultComp;
    static AdultInfo Son => Adults.adults[0];

    /// <summary>
    /// Sent by Mei, so a child made by this order is hers; Lin's son came through Realm.Obey
    /// instead.
    /// </summary>
    void Order(string words) => _mei.Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(words));
    /// <summary>
    /// The constraint on T does not offer errCode, so it is looked up at run time. A reply type
    /// without that member compiles and then throws here.
    /// </summary>
    int ErrorOf<T>(_IKVProtocolStructure request) where T : _IKVProtocolStructure, new() => ((dynamic)_mei.Ask<T>(request)).errCode;

    /// <summary>
    /// Returns only when Mei has been told, so the proposal stands in the realm once this is done.
    /// </summary>
    Common_ToMeReqInfo AskMei(EAdultMarriageCostEnum paid = JEWEL)
    {
        Adults.reqPlayerAssignMarry(Son.Id, _mei.There.Cid, paid, isShare: false);
        return _mei.Await<GS2GC_020_051_OnToMeReqInfo>().toMeReqInfo;
    }

    [Fact]
    public void Who_is_blocked_can_ask_for_neither_a_child_nor_a_feast()
    {
        AskMei();
        Assert.Equal(0, ErrorOf<GS2GC_020_010_RetAgreePlayerAlliance>(new GC2GS_020_010_ReqAgreePlayerAlliance(JEWEL, _daughter, Son.Id)));
        // The first daughter is married by now. This order adds a second one at the end of the
        // list, where [^1] finds her.
        Order($"grown {Viscountess}");
        Me.blackListComp.reqBlackPlayer(_mei.There.Cid);
        // The requests below must not overtake the block, so the test waits until the client lists
        // Mei as blocked.
        Until(() => Me.blackListComp.isExistBlacklist(_mei.There.Cid));

        Assert.Equal(
            (12925, 12925),
            (ErrorOf<GS2GC_020_006_RetPlayerAssignMarry>(
                    new GC2GS_020_006_ReqPlayerAssignMarry(_mei.There.Adults()[^1].Id, Me.cid, JEWEL, false)),
                ErrorOf<GS2GC_022_005_RetApplyMarriageDinner>(new GC2GS_022_005_ReqApplyMarriageDinner(Me.cid, false, false))));
    }

    [Fact]
    public void Two_players_marry_their_children_and_both_are_told()
    {
        var power = Me.nationPower;
        // The pattern "is var" matches whatever comes and only serves to name the result inside
        // the tuple; the 0 is not reached. Elements are evaluated from left to right, so asked is
        // set before the second one reads it. The -1 shows that the proposal names none of Mei's
        // children.
        Assert.Equal((-1, Son.Id), (AskMei() is var asked ? asked.adultId : 0, asked.reqAdultId));
        // Two children who do not fit the son: one of his own kind, and one whose row lies next to
        // the matching one. The loop skips the daughter and expects 14504 for both.
        Order($"grown {Viscount}");
        Order($"grown {Viscountess + 1}");
        foreach (var unfit in _mei.There.Adults().Skip(1))
            Assert.Equal(
                14504,
                ErrorOf<GS2GC_020_010_RetAgreePlayerAlliance>(new GC2GS_020_010_ReqAgreePlayerAlliance(JEWEL, unfit.Id, Son.Id)));

        _mei.Send(new GC2GS_020_010_ReqAgreePlayerAlliance(JEWEL, _daughter, Son.Id));

        Assert.Equal(Son.Name, _mei.Await<GS2GC_004_060_OnPlayerAttrChgedByMarried>().targetAdult.adultName);
        Driver.Run($"expect win_be_married_tip/txtNameOther {_mei.There.Tongue.Say(_mei.There.Adult(_daughter).Name)}");
        // Lin's power grows by exactly the attributes of the daughter-in-law, measured against the
        // value taken before the proposal.
        Assert.Equal(
            (MARRIED, "Mei", power + Son.AdultTargetInfo!.TotalAttr),
            (Son.EChildAllianceState, Son.marriagePlayerName, Me.nationPower));
        // Each side has paid 120 once, so the two refused answers before cost Mei nothing.
        Assert.Equal((500 - Price, 500 - Price), (There.Has(ECurrency.CRYSTAL), _mei.There.Has(ECurrency.CRYSTAL)));
        Driver.Run("gone win_be_married_tip");
    }

    [Fact]
    public void A_proposal_is_made_from_the_other_players_card()
    {
        Others.ShowPlayer(_mei.There.Cid);
        // The tip has to show and the choice window has to close before the push to Mei is
        // checked, which proves that the click reached the realm.
        Driver.Run("click win_player_other/btnAdult\nclick win_chat_marriage/btnSelectMarry\nwait center_tips\ngone win_chat_marriage");

        Assert.Equal(Son.Id, _mei.Await<GS2GC_020_051_OnToMeReqInfo>().toMeReqInfo.reqAdultId);
    }

    [Theory]
    [InlineData(EAdultAllianceFailEnum.REFUSED)]
    [InlineData(EAdultAllianceFailEnum.EXPIRE)]
    public void A_proposal_that_fails_gives_all_back_once(EAdultAllianceFailEnum why)
    {
        Realm.Turns.Try("a ring", () => There.Add(EItemType.BAG_ITEM, Ring, 1));
        AskMei(RING);
        Assert.Equal(0, There.Has(EItemType.BAG_ITEM, Ring));
        Adults.reqReqEndPropose(Son.Id);
        Wait(1);
        // The request to end the proposal has had a second to work and changes nothing: it stays
        // open until Mei refuses or time runs out.
        Assert.True(Son.IsProposing);

        if (why == EAdultAllianceFailEnum.REFUSED)
            _mei.Send(new GC2GS_020_011_ReqRefuseAlliance(Son.Id));
        Wait(1);
        // The clock also moves on after a refusal. If expiry then handled the proposal again,
        // there would be a second failure or a second ring, which the single failure and the count
        // of 1 rule out.
        Order("time +2h");
        Until(static () => !Son.IsProposing);

        Assert.Equal((why, 1), (Assert.Single(There.Family().Failures).failType, There.Has(EItemType.BAG_ITEM, Ring)));
        // Agreeing comes too late once the proposal has ended, whichever way it ended.
        Assert.Equal(
            14502,
            ErrorOf<GS2GC_020_010_RetAgreePlayerAlliance>(new GC2GS_020_010_ReqAgreePlayerAlliance(JEWEL, _daughter, Son.Id)));
    }

    [Fact]
    public void Candidates_stay_until_others_are_bought_and_begin_with_who_has_asked_the_server()
    {
        Assert.Equal(0, ErrorOf<GS2GC_020_005_RetFullServerMarry>(new GC2GS_020_005_ReqFullServerMarry(_daughter, JEWEL, false)));
        var first = Browse(Adults.reqFullServerAlliance);
        // The pattern asks for at least five candidates, with Mei's daughter in front because she
        // was offered to the server.
        Assert.True(first is [_, _, _, _, _, ..] && first[0] == _daughter);
        Assert.Equal(first, Browse(Adults.reqFullServerAlliance));

        Assert.Equal(0, ErrorOf<GS2GC_020_021_RetCancelServerAlliance>(new GC2GS_020_021_ReqCancelServerAlliance(_daughter)));
        // The withdrawn daughter drops out and the rest keep their order; nobody is added in her
        // place.
        Assert.Equal(first[1..], Browse(Adults.reqFullServerAlliance));
        Assert.Empty(first.Intersect(Browse(Adults.reqRefreshAllianceCD)));
        // Lin's three looks and one refresh cost 20 together. Mei paid a fifth of the price, 120 /
        // 5 = 24, and withdrawing leaves her at 476.
        Assert.Equal((480, 500 - Price / 5), (There.Has(ECurrency.CRYSTAL), _mei.There.Has(ECurrency.CRYSTAL)));

        List<long> Browse(Action<long> ask)
        {
            ask(Son.Id);
            Wait(0.5);
            // ConvertAll builds a new list, so an earlier result stays as it was when the client's
            // list changes.
            return Son.FullServerMarryList!.ConvertAll(static one => one.Id);
        }
    }

    [Fact]
    public void Who_has_blocked_everybody_finds_love_once_somebody_is_pardoned()
    {
        var people = Realm.People.Of(_mei.There.Server);
        foreach (var one in people)
            _mei.Ask<GS2GC_043_002_RetBlackPlayer>(new GC2GS_043_002_ReqBlackPlayer(one.Cid));
        _mei.Ask<GS2GC_020_008_RetSetAllianceWay>(new GC2GS_020_008_ReqSetAllianceWay(_daughter, EAdultLoveWayEnum.FREELOVE));
        Order("time +3m");
        // With everybody blocked, three minutes of free love must find no partner. One pardon then
        // leaves a single possible match, so the partner's identity can be foretold.
        Assert.Equal(SINGLE, _mei.There.Adults()[0].Status);
        _mei.Ask<GS2GC_043_003_RetRemoveBlack>(new GC2GS_043_003_ReqRemoveBlack(people[0].Cid));
        Order("time +3m");
        Assert.Equal(people[0].Cid, _mei.There.Adults()[0].Partner?.Cid);
    }

    [Fact]
    public void Children_of_two_players_fall_in_love_and_are_parted_with_a_refund()
    {
        Adults.reqSetAllianceWay(Son.Id, EAdultLoveWayEnum.FREELOVE);
        Assert.Equal(
            0,
            ErrorOf<GS2GC_020_008_RetSetAllianceWay>(new GC2GS_020_008_ReqSetAllianceWay(_daughter, EAdultLoveWayEnum.FREELOVE)));
        // Once free love is chosen, the daughter cannot be switched to an arranged match.
        Assert.Equal(
            14505,
            ErrorOf<GS2GC_020_008_RetSetAllianceWay>(new GC2GS_020_008_ReqSetAllianceWay(_daughter, EAdultLoveWayEnum.ARRANGELOVE)));
        Order("time +3m");
        Assert.Equal(0, ErrorOf<GS2GC_020_016_RetPlayerAssignMarry>(new GC2GS_020_016_ReqLoveAssignMarry(_daughter, JEWEL, false)));
        // Mei's proposal reaches Lin's client as a state of his son; only then is there a request
        // to look up and refuse.
        Until(static () => Son.EAdultProposeStatusEnum == EAdultProposeStatusEnum.BY_PROPOSE);
        Assert.Equal(_daughter, Adults.getReqMarryInfoBySelfId(Son.Id)!.Id);

        Adults.reqRefuseLove(Son.Id, _daughter);
        Until(static () => Son.EChildAllianceState == SINGLE);

        Assert.Empty(Adults.Requests);
        // The 500 shows that Mei's payment came back when Lin refused.
        Assert.Equal((SINGLE, 500), (_mei.There.Adult(_daughter).Status, _mei.There.Has(ECurrency.CRYSTAL)));
    }

    [Fact]
    public void All_lines_are_said_before_one_comes_again_and_none_twice_in_a_row()
    {
        var lines = new AdultLines(EAdultSceneType.ADULT_SINGLE_CHAT);
        var said = Enumerable.Range(0, 60).Select(_ => lines.Next(Son.ChildImageInfoRefObj)).ToList();

        // The pool holds four lines, so the first four must all differ. The danger lies where a
        // round ends: A B C D could be followed by D, and the 59 neighbouring pairs cover every
        // such seam.
        Assert.Equal(4, said.Take(4).Distinct().Count());
        Assert.DoesNotContain(said.Zip(said.Skip(1)), static pair => pair.First == pair.Second);
    }
}
