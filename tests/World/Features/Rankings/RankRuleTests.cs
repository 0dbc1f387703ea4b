/*
 * Checks ranking lists and what they pay: at once on request, by worship, and by weekly mail. GM
 * orders set the player's power or settle a list, and the clock is moved over whole weeks. Names
 * are set through the character request before a test relies on a place.
 */
using Protocol;
using Realm.Core;
using Realm.Shared;

namespace Tests;

public sealed class RankRuleTests : RuleTest
{
    [Fact]
    public void The_list_of_all_servers_is_full_and_agrees_with_the_profiles()
    {
        Enter();
        var rows = Ask<GS2GC_003_011_RetCrossPlayerRankList>(new GC2GS_003_011_ReqCrossPlayerRankList(ERankID.CROSS_NPOWER)).itemList;

        // The list must hold exactly 100 rows whose ranks run from 1 without a gap or a tie.
        Assert.Equal(Enumerable.Range(1, 100), rows.Select(row => row.rank));
        // Sorting only the profiles also proves that the rows arrive with the highest score first.
        Assert.Equal(
            rows.Select(row => Realm.People.Find(row.cid)!.Profile().nationPower).OrderDescending(),
            rows.Select(row => row.score));
    }

    [Fact]
    public void A_place_and_a_worship_are_paid_once()
    {
        var player = Enter();
        Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar { playerName = "Lin", charId = 1 });
        int Take() => Ask<GS2GC_003_003_RetTakeRankReward>(new GC2GS_003_003_ReqTakeRankReward(201)).errCode;
        GS2GC_003_009_RetRankingWorship Worship() =>
            Ask<GS2GC_003_009_RetRankingWorship>(new GC2GS_003_009_ReqRankingWorship(ERankID.GENERAL_NPOWER));
        var before = player.Has(ECurrency.CRYSTAL);
        Assert.Equal(12901, Take());
        // The order is the point: the list is settled while the power is high, and the power then
        // falls to 1. The reward must follow the settled place, not the present power.
        foreach (var line in new[] { "param LEVEL 5", "param NATION_POWER 99999999", "settle GENERAL_NPOWER", "param NATION_POWER 1" })
            Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(line));

        var gift = Worship().addCrystalNum;

        // The second taking gets the same code as the one before the list was settled, while a
        // second worship has a code of its own.
        Assert.Equal([0, 12901, 12902], [Take(), Take(), Worship().errCode]);
        Assert.Equal(before + 500 + gift, player.Has(ECurrency.CRYSTAL));
    }

    [Fact]
    public void Each_monday_the_standing_lists_pay_their_places_by_mail()
    {
        const long Prize = 2911;
        var player = Enter();
        Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar { playerName = "Lin", charId = 1 });
        Lead();
        // Seven days hold exactly one Monday, whatever day the realm starts on.
        Realm.Clock.MoveOn(7 * Period.Day);

        var letters = player.Mails().FindAll(static letter => letter.Row == Prize);
        Assert.Contains(letters, static letter => letter.Words is ["#1_ranking_201", "1"]);
        Assert.Contains(letters, static letter => letter.Words is ["#1_ranking_211", "1"]);
        // The first word names the list, so equal counts mean that no list has paid twice.
        Assert.Equal(letters.Count, letters.DistinctBy(static letter => letter.Words[0]).Count());

        // After the last login one more Monday pays.
        Enter();
        Lead();
        Restart();
        Realm.Clock.MoveOn(21 * Period.Day);
        // Three Mondays pass in 21 days, but only the first one pays somebody who stays away. With
        // the letter from before, that makes 2.
        Assert.Equal(2, Realm.Players.All[0].Mails().Count(static letter => letter.Row == Prize && letter.Words[0] == "#1_ranking_201"));

        void Lead() => Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand("param NATION_POWER 99999999999"));
    }

    [Fact]
    public void Who_comes_after_a_race_of_alliances_has_no_place_in_it()
    {
        Enter();
        Realm.Obey(["near", "3022", "END", "0"]);
        var late = Enter("Mei");
        Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar { playerName = "Mei", charId = 1 });
        Realm.Obey(["enlist", "1"]);

        // Mei does belong to an alliance, so the rank of 0 below cannot come from having none.
        Assert.NotEqual("", late.ToPerson().Alliance.Name);
        Assert.Equal(0, Ask<GS2GC_003_013_RetSimpleRankInfo>(new GC2GS_003_013_ReqSimpleRankInfo((int)ERankID.RUSH_GUILD_ARENA)).myRank);
    }
}
