/*
 * The children's rules are tested on two sides. ChildRuleTests sends requests straight to the
 * realm and reads back error codes, the children's list or the realm's player, after Tell has set
 * up levels, babies and time. ChildComponentTests runs the client and pushes messages at it, so
 * births and changes can arrive doubled or for a child the realm does not know. Children obtained
 * through All are a picture of that moment and have to be fetched again after each change.
 */
using Client.Features.Children;
using Protocol;
using Realm.Features.Children;
using Realm.Features.Marriage;
using Realm.Shared;

namespace Tests.Features.Children;

public sealed class ChildRuleTests : RuleTest
{
    const long Soup = 5001;

    void Tell(string words) => Realm.Obey(words.Split(' '));
    List<Common_Child> All() => Ask<GS2GC_002_011_RetChildrenList>(new GC2GS_002_011_ReqChildrenList()).childrenList;
    /// <summary>
    /// The pattern matches any value and serves to name the child, so that one fetch supplies both
    /// id and state. The list must not be empty.
    /// </summary>
    GC2GS_015_003_ReqAction Act() => All()[0] is var child ? new(child.id, child.stateId, 1) : null!;

    Realm.Core.Player Begin(params string[] names)
    {
        var player = Enter();
        Tell("param LEVEL 8");
        foreach (var name in names)
        {
            // A new baby stands last in the list, so it is named before the next one is born.
            Tell("baby");
            Assert.Equal(0, ErrorOf(new GC2GS_015_001_ReqSetName(All()[^1].id, name)));
        }
        return player;
    }

    [Fact]
    public void Calls_bring_a_first_child_for_certain_and_no_more_than_there_are_seats()
    {
        Begin();
        var first = Ask<GS2GC_008_004_RetCallRandom>(new GC2GS_008_004_ReqCallRandom());
        // The birth must be announced before the answer that mentions it. If it was not heard at
        // all, FindIndex gives -1, which is outside the range too.
        Assert.InRange(
            Heard.FindIndex(one => one is GS2GC_015_050_OnChildAdd add && add.child.id == first.childBirth.id),
            0,
            Heard.IndexOf(first));

        for (var day = 0; day < 5; day++)
        {
            Ask<GS2GC_008_005_RetCallAkey>(new GC2GS_008_005_ReqCallAkey());
            Tell("time +1d");
        }
        // Five days of calls could bring more, but births stop at the two seats, and the parent's
        // count of children must stop with them.
        Assert.Equal((2, 2), (All().Count, Heard.OfType<GS2GC_008_050_OnConsortChg>().Last().consort.sonCount));
    }

    [Fact]
    public void What_a_window_would_not_ask_is_refused()
    {
        var player = Begin("Bao");
        Tell("baby");
        var named = All()[0];
        var unnamed = All()[1];
        (_IKVProtocolStructure Request, int Code)[] cases =
        [
            (new GC2GS_015_001_ReqSetName(unnamed.id, "Bao"), 13702),
            (new GC2GS_015_001_ReqSetName(unnamed.id, "  "), 13701),
            (new GC2GS_015_001_ReqSetName(named.id, "Free"), 9005),
            (new GC2GS_015_006_ReqChgName(named.id, "Far too long a name"), 13701),
            (new GC2GS_015_003_ReqAction(unnamed.id, unnamed.stateId, 1), 13704),
            (new GC2GS_015_003_ReqAction(named.id, named.stateId + 20, 1), 9005),
            (new GC2GS_015_003_ReqAction(named.id, named.stateId, 9), 9005),
            (new GC2GS_015_004_ReqAkeyAction(), 13709),
            (new GC2GS_015_005_ReqAkeyRecovery(), 13709),
            (new GC2GS_015_007_ReqChildTitle(named.id), 13708),
            (new GC2GS_015_009_ReqRecovery(named.id), 13707),
            (new GC2GS_015_002_ReqAddSeat(1), 9005),
        ];

        Assert.Equal(cases.Select(static one => one.Code), cases.Select(one => ErrorOf(one.Request)));
        // Twelve refusals may cost nothing: the crystals and the first child's three hearts are as
        // before.
        Assert.Equal((500, 3), (player.Has(ECurrency.CRYSTAL), All()[0].vitality));
    }

    [Fact]
    public void Hearts_grow_by_the_clock_and_soup_is_taken_for_each_tired_child()
    {
        var player = Begin("Bao", "Mei");
        // With full hearts there is nothing to wait for, which is told as -1 and not as 0.
        Assert.Equal(-1, All()[0].leftMs);
        // With the usual seats acting for all at once is refused, as the test above shows with
        // 13709.
        Tell("param CHILD_SEAT_COUNT 4");
        Assert.Equal(
            [3, 3],
            Ask<GS2GC_015_004_RetAkeyAction>(new GC2GS_015_004_ReqAkeyAction()).addAttrInfoList.Select(static one => one.consumeVitality));
        Assert.Equal(13706, ErrorOf(Act()));

        Tell($"give BAG_ITEM {Soup} 1");
        // Two tired children need two portions. The refusal must leave the single one untouched,
        // since the next request spends it.
        Assert.Equal(9010, ErrorOf(new GC2GS_015_005_ReqAkeyRecovery()));
        Assert.Equal(0, ErrorOf(new GC2GS_015_009_ReqRecovery(All()[1].id)));
        Tell("time +50m");

        // A heart takes 20 minutes: after 50 the first child has gained 2, and 10 minutes of the
        // third interval remain. The second child drank the soup and is still full.
        Assert.Equal([2, 3], All().Select(static one => one.vitality));
        Assert.InRange(All()[0].leftMs, 9 * 60_000, 10 * 60_000);
        Assert.Equal(0, player.Has(EItemType.BAG_ITEM, Soup));
    }

    [Fact]
    public void A_child_is_grown_exactly_at_its_limit_and_takes_its_attributes_along()
    {
        var player = Begin("Bao");
        Tell("school 99");
        Assert.Equal(EChildPeriod.SUBTEEN, PeriodOf(All()[0].imgId));
        // One action takes the child from the edge of its limit to exactly that limit, however
        // much it might have gained; the next action is refused.
        Assert.Equal(0, ErrorOf(Act()));
        var grown = All()[0];
        Assert.Equal(
            (EChildPeriod.ADULT, player.Tables.childTalentRefCore.Row(grown.talentId).level_limit),
            (PeriodOf(grown.imgId), grown.level));
        Assert.Equal(13705, ErrorOf(Act()));

        var titled = Ask<GS2GC_015_007_RetChildTitle>(new GC2GS_015_007_ReqChildTitle(grown.id));

        var adult = Assert.Single(player.Adults());
        // The title turns the child into an adult on the realm, with name and summed attributes
        // unchanged, and frees its place among the children.
        Assert.Equal((EChildPeriod.INVESTITURE, grown.totalAttr, "Bao"), (PeriodOf(titled.imageId), adult.Attrs.Sum(), adult.Name));
        Assert.Empty(player.Children());

        EChildPeriod PeriodOf(long image) => player.Tables.childImageInfoRefCore.Row(image).period_enum;
    }

    [Fact]
    public void A_child_gains_more_with_a_parent_of_higher_rank()
    {
        var rank = Begin("Bao").Tables.consortPosRefCore.getRef(1)!;

        // The left call runs first, at the lower level, so the higher rate has to win without help
        // from growth.
        Assert.True(Gains(rate: 10_000) > Gains(rate: 0));

        long Gains(int rate)
        {
            rank.child_conversion_rate = rate;
            var before = All()[0];
            Tell($"school {before.level + 1}");
            // The same dice are set before both actions, so chance does not blur the comparison of
            // the two rates.
            Tell("dice 3");
            Assert.Equal(0, ErrorOf(Act()));
            return All()[0].totalAttr - before.totalAttr;
        }
    }
}

public sealed class ChildComponentTests : PlayerTest
{
    static PlayerChildComponent Children => Me.childComp;

    [Fact]
    public void A_birth_that_is_told_twice_fills_one_seat_and_lights_the_badge()
    {
        Enter(level: 8);
        var told = ChildSamples.Nursery().childrenList[0];
        // A child without a name is what the badge calls attention to.
        told.name = "";
        There.Push(new GS2GC_015_050_OnChildAdd(told));
        There.Push(new GS2GC_015_050_OnChildAdd(told));
        // This message is pushed last, so once its -1 is seen both births have been handled as
        // well.
        There.Push(new GS2GC_015_053_OnChildVitalityChg(told.id, 0, -1));
        Until(() => Children.getChildInfo(told.id)?.LeftMs == -1);

        var badge = RefdataRedTipMgr.instance.getNodeByRefRedTipId(10027)!;
        Assert.Equal((1, 2, 1), (Children.getChildCount(), Children.childInfoList[0].Vitality, badge.selfCount));
    }

    [Fact]
    public void A_refused_question_for_the_next_heart_is_asked_again_after_a_pause()
    {
        Enter(level: 8);
        var stranger = ChildSamples.Nursery().childrenList[0];
        // With no time left the client asks the realm for the next heart. The realm does not know
        // this child and refuses, and the child stays marked as waiting.
        stranger.leftMs = 0;
        There.Push(new GS2GC_015_052_OnChildChg(stranger));
        Until(() => Children.getChildInfo(stranger.id)?.IsReqTime == true);
        Wait(10);
        Assert.True(Children.childInfoList[0].IsReqTime);

        // Now the realm has a child to answer with. A later question must bring its state to the
        // client and clear the mark without any further push.
        Realm.Obey(["baby"]);
        Wait(22);

        Assert.Equal(3, Assert.Single(Children.childInfoList).Vitality);
        Assert.False(Children.childInfoList[0].IsReqTime);
    }

    [Fact]
    public void Missing_rows_leave_a_child_silent_and_last_among_the_newborn()
    {
        var known = ChildSamples.Child();
        var lost = new ChildInfo();
        lost.onUpdateChild(new() { name = "Bao", vitality = 1 });

        Assert.Equal(("", false), (lost.getMessage(), lost.IsAtLimit));
        // The order has to cope with null and with a child whose rows are missing, and put the
        // known child before both.
        Assert.Same(known, new[] { null, lost, known }.Order(Comparer<ChildInfo?>.Create(ChildInfo.sortByGetTalent)).First());
    }
}
