/*
 * Tests the realm's rules for consorts by sending protocol requests as a client would and reading
 * back answers, pushes and the player's state. Commands given through Tell prepare a situation
 * that play would take long to reach. Most tests begin with a player of level 4, who already has
 * Lin, and ask for the consort list anew whenever a value is compared. Several clear or count the
 * messages heard, since their number and order are part of the rules.
 */
using Protocol;
using Realm.Core;
using Realm.Features.Consorts;
using Realm.Shared;

namespace Tests.Features.Consorts;

public sealed class ConsortRuleTests : RuleTest
{
    /// <summary>
    /// Stranger is a consort the player isn't given here, and BoundHero is the hero whose strength
    /// Lin's skill raises.
    /// </summary>
    const long Lin = 201, Su = 202, Stranger = 208, BoundHero = 105, Cake = 3001, Hairpin = 3003, Fan = 3004, Note = 3203, Tea = 9603;

    void Tell(string words) => Realm.Obey(words.Split(' '));

    Player Begin() => Enter(level: 4);

    /// <summary>
    /// The list is requested on every call, so the values are current. Single throws when the
    /// consort is missing or listed twice.
    /// </summary>
    Common_ConsortInfo Consort(long id = Lin) =>
        Ask<GS2GC_002_009_RetConsortList>(new GC2GS_002_009_ReqConsortList()).consortList.Single(one => one.consortId == id);

    Common_HeroInfo Hero() =>
        Ask<GS2GC_007_001_RetHeroList>(new GC2GS_007_001_ReqHeroList()).heroes.Single(hero => hero.heroId == BoundHero);

    [Fact]
    public void A_consort_comes_once_and_their_level_is_told_before_the_answer()
    {
        var player = Begin();
        Tell($"give CONSORT {Su} 1");
        // The second gift of the same consort must not announce her again.
        Tell($"give CONSORT {Su} 1");
        Assert.Single(Pushes<GS2GC_008_052_OnConsortAdd>());
        Assert.Equal(5, player.Has(EItemType.BAG_ITEM, 3201));
        Tell($"court {Lin} EXP 40");
        Wait(0.1);
        // The pushes caused by the commands above are dropped, so that what is heard next belongs
        // to the level request.
        Heard.Clear();

        Assert.Equal(0, ErrorOf(new GC2GS_008_001_ReqUpConsortLevel(Lin, 1)));

        // The push 50 with the new level comes before the answer 1, so the client already knows
        // the level when its request returns.
        Assert.Equal([50, 1], Heard.Where(static one => one.getMainOrder() == 8).Select(static one => (int)one.getSubOrder()));
        Restart();
        Enter();
        // Read after a restart, so the level has to have been stored. Of the 40 experience the
        // level took 32, which leaves 8.
        Assert.Equal((2, 8), (Consort().consortLevel, Consort().consortExp));
    }

    [Fact]
    public void What_no_window_would_ask_changes_nothing()
    {
        var player = Begin();
        Tell($"court {Lin} EXP 20");
        Tell($"give BAG_ITEM {Note} 2");
        // The consort's whole record and the crystals go into one text, so a change to either
        // shows up in a single comparison.
        var before = $"{Consort()}{player.Has(ECurrency.CRYSTAL)}";

        // The requests ask for too little experience, amounts of zero or below, consorts or items
        // the player doesn't have, and names with markup, a leading space or 15 letters. A refusal
        // must come from a rule, so success, Fault and NoRule all count as failures.
        foreach (var request in (_IKVProtocolStructure[])
            [
                new GC2GS_008_001_ReqUpConsortLevel(Lin, 1),
                new GC2GS_008_001_ReqUpConsortLevel(Lin, 0),
                new GC2GS_008_001_ReqUpConsortLevel(Stranger, 1),
                new GC2GS_008_002_ReqUpConsortPos(Lin, 1),
                new GC2GS_008_006_ReqInvite(Lin, 0),
                new GC2GS_008_006_ReqInvite(Lin, -5),
                new GC2GS_008_007_ReqSetCallName(Lin, "<b>x</b>"),
                new GC2GS_008_007_ReqSetCallName(Lin, " Moon"),
                new GC2GS_008_007_ReqSetCallName(Lin, new('a', 15)),
                new GC2GS_008_008_ReqSetLove(Stranger),
                new GC2GS_008_009_ReqUpSkillLevel(Lin, 1),
                new GC2GS_006_004_ReqBagItemConsortAttr(Lin, Hairpin, 1),
                new GC2GS_006_004_ReqBagItemConsortAttr(Lin, Note, -1),
                new GC2GS_006_004_ReqBagItemConsortAttr(Lin, Note, 2),
                new GC2GS_006_004_ReqBagItemConsortAttr(Lin, Tea, 1),
            ])
            Assert.True(ErrorOf(request) is not (0 or Refusal.Fault or Refusal.NoRule), $"{request}");

        Assert.Equal(before, $"{Consort()}{player.Has(ECurrency.CRYSTAL)}");
    }

    [Fact]
    public void Calls_spend_the_energy_and_carry_what_children_and_miracles_add()
    {
        // Handlers take the part of children and miracles: each call brings a miracle worth 90,
        // and a child is born on the evening when the greetings stand at 4.
        On<Player, ConsortCalled>(static (_, call) => call.Miracle = new(7, 1, [90], 3));
        On<Player, EveningSpent>(static (_, evening) => evening.Birth = new(evening.Consort.greetCount == 4 ? 5001 : 0, 1));
        var player = Begin();

        var one = Ask<GS2GC_008_004_RetCallRandom>(new GC2GS_008_004_ReqCallRandom());
        // At level 4 calling all at once is refused, and at level 6 it is allowed.
        Assert.Equal(Refusal.NotYet, ErrorOf(new GC2GS_008_005_ReqCallAkey()));
        Tell("param LEVEL 6");
        var all = Ask<GS2GC_008_005_RetCallAkey>(new GC2GS_008_005_ReqCallAkey());

        Assert.Equal((Lin, 32, 90, 9), (one.consortId, one.addExp, one.extraExp, all.consortRet.Count));
        // The count passes 4 once, so one birth is listed. The evenings whose child id is 0 must
        // not appear.
        Assert.Equal(5001, Assert.Single(all.childBirthList).id);
        // One single call and nine at once make 10 greetings, each worth 32 + 90, which gives
        // 1220.
        Assert.Equal(
            (1220, 60, 10, 10),
            (Consort().consortExp, Consort().experience, Consort().greetCount, player.Recorded(ERecordValueType.CONSORT_VISIT)));
        // The ten calls have used up the energy.
        Assert.Equal(Refusal.TooLittle, ErrorOf(new GC2GS_008_005_ReqCallAkey()));
    }

    [Fact]
    public void An_evening_is_told_once_and_costs_the_realms_price()
    {
        var player = Begin();
        var crystals = player.Has(ECurrency.CRYSTAL);
        Tell($"give BAG_ITEM {Note} 1");

        // The client names 400, but the realm charges its own price of 5, as the crystals below
        // show.
        Assert.Equal(0, ErrorOf(new GC2GS_008_006_ReqInvite(Lin, 400)));
        // An evening paid with crystals is told by its answer alone, while the one brought by the
        // item is pushed. Hence one push for two evenings.
        Assert.Empty(Pushes<GS2GC_008_060_OnConsortInvite>());
        Assert.Equal(0, ErrorOf(new GC2GS_006_004_ReqBagItemConsortAttr(Lin, Note, 1)));

        Assert.Single(Pushes<GS2GC_008_060_OnConsortInvite>());
        Assert.Equal(
            (crystals - 5, 2, 3),
            (player.Has(ECurrency.CRYSTAL), Consort().inviteCount, player.Param(EPlayerParam.CONSORT_INTIMACY)));
    }

    /// <summary>
    /// The bounds are for 100 gifts, so one cake gives 1 to 3 on average, a fan 4.5 to 7.5 and a
    /// hairpin 12 to 20. The hairpins alone count as much liked.
    /// </summary>
    [Theory]
    [InlineData(Cake, 100, 300, 0)]
    [InlineData(Fan, 450, 750, 0)]
    [InlineData(Hairpin, 1200, 2000, 100)]
    public void Liked_gifts_give_more(long gift, long least, long most, int muchLiked)
    {
        Begin();
        Tell("dice 7");
        Tell($"give BAG_ITEM {gift} 100");

        var answer = Ask<GS2GC_006_004_RetBagItemConsortAttr>(new GC2GS_006_004_ReqBagItemConsortAttr(Lin, gift, 100));

        Assert.InRange(answer.addValue, least, most);
        // Intimacy starts at 1, so the sum is one more than the answer says.
        Assert.Equal((1 + answer.addValue, muchLiked, 100), (Consort().intimacy, Consort().veryLikeItemCount, Consort().rewardCount));
    }

    [Fact]
    public void A_skill_opens_with_intimacy_and_raises_the_bound_hero()
    {
        var player = Begin();
        Tell($"give HERO {BoundHero} 1");
        // Read after the hero has been given and before the skill rises, so that the difference is
        // the skill's alone.
        var might = Hero().heroAttrs[(int)EBasicAttr.STR];
        var power = player.Param(EPlayerParam.NATION_POWER);
        Tell($"court {Lin} INTIMACY 4");
        Tell($"court {Lin} EXPERIENCE 10");

        Assert.Equal(2, Ask<GS2GC_008_009_RetUpSkillLevel>(new GC2GS_008_009_ReqUpSkillLevel(Lin, 1)).curLevel);

        // The same 40 has to show in the hero's total and in the share credited to consorts.
        Assert.Equal((might + 40, 40), (Hero().heroAttrs[(int)EBasicAttr.STR], Hero().attrDetails.consortAttrs[(int)EBasicAttr.STR]));
        Assert.True(player.Param(EPlayerParam.NATION_POWER) >= power + 40);
        // The step to level 2 costs exactly the 10 experience given above.
        Assert.Equal(0, Consort().experience);
    }

    [Fact]
    public void Only_the_first_name_is_free()
    {
        var player = Begin();
        var crystals = player.Has(ECurrency.CRYSTAL);

        // A tuple is evaluated from left to right, so the crystals are read after the request has
        // been answered.
        Assert.Equal((0, crystals), (ErrorOf(new GC2GS_008_007_ReqSetCallName(Lin, "Orchid")), player.Has(ECurrency.CRYSTAL)));
        Assert.Equal((0, crystals - 20), (ErrorOf(new GC2GS_008_007_ReqSetCallName(Lin, "Old Grudge")), player.Has(ECurrency.CRYSTAL)));
    }
}
