/*
 * Compares what the client foretells about tribes with what the realm then does, and checks two
 * pieces that need no realm: a stored record and the colours of area borders. Requests go out
 * through the tribe component, and Until waits for the answer to arrive in the same objects before
 * they are read.
 */
using Client.Features.Heroes;
using Client.Features.Tribes;
using Realm.Core;

namespace Tests.Features.Tribes;

public sealed class TribeTests : PlayerTest
{
    static PlayerTribeComponent Tribes => Me.tribeComp;

    static void Tell(string words) => ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand(words));

    [Fact]
    public void A_governor_adds_what_was_foretold_and_leaves_his_tribe_for_another()
    {
        Enter(level: 6);
        Tell("give TRIBE 2 1");
        Until(() => Tribes.isTribeUnlock(2));
        foreach (var tribe in Tribes.Owned)
            foreach (var hero in PlayerHeroComponent.instance.heroes)
            {
                // Hero 0 takes the governor away, so each forecast starts from the tribe's bare
                // levy.
                Tribes.reqSetTribeHero(tribe.id, 0);
                Until(() => !tribe.hasDispatchHero());
                var before = tribe.levyInfo.PerMinute;
                var foretold = new TribeHeroDispatchInfo(hero, tribe).PerMinute;
                Tribes.reqSetTribeHero(tribe.id, hero.id);
                Until(() => Tribes.getHeroIsCurrentTribeDispatch(hero.id, tribe.id));
                // Guards the next check, which would also pass if a governor added nothing.
                Assert.True(foretold.Total > 0);
                Assert.Equal(Levy.Of(type => before[type] + foretold[type]), tribe.levyInfo.PerMinute);
            }
        // The last hero governed tribe 1 until the loop gave him tribe 2. He cannot hold both, so
        // tribe 1 is left without one.
        Assert.False(Tribes.getTribeInfo(1)!.hasDispatchHero());
        // The same questions go to the client's player and to the realm's, because both must count
        // tribes alike: one governed, two unlocked.
        foreach (var player in (IPlayerState[])[Me, There])
            Assert.Equal(
                [1, 2, Tribes.tribeCount],
                from type in (ETribeValueType[])[ETribeValueType.DISPATCH, ETribeValueType.IS_UNLOCK, ETribeValueType.NONE]
                select player.Tribes(type, new PTBLongRange(-1, -1)));
    }

    [Fact]
    public void The_estimate_between_pushes_is_what_the_realm_pays()
    {
        Enter(level: 6);
        Realm.Clock.MoveOn(Period.Hour + 50 * Period.Second);
        // 60 minutes 50 seconds and 75 seconds make 62 minutes 5 seconds, hence the 62 full rounds
        // below. The last stretch passes by waiting, so the client must count on by itself.
        Wait(75);
        GS2GC_018_002_RetGainLevy? paid = null;
        // Taken before the request goes out, since collecting empties the stores it estimates.
        var shown = Levy.Of(Tribes.getCurLevyCount);
        Tribes.onGainLevy += reply => paid = reply;
        Tribes.reqGainLevy();
        Until(() => paid != null);
        Assert.Equal(
            (shown, 62 * Tribes.levyInfo.levyGoldSpeedPerMin),
            (new Levy(paid!.goldCount, paid.foodCount, paid.soldierCount), shown.Gold));
    }

    [Fact]
    public void A_record_of_rebuildings_that_is_cut_short_keeps_what_is_there()
    {
        Enter();
        var record = ClientData_PlayerTribeFirstGetShow.instance;
        record.setRebuildHeroId(2, 101);
        record.setRebuildHeroId(3, 102);
        // Cuts the last three bytes, which spoils the second entry; the first must still be read
        // and the second count as absent.
        record.fromBytes(record.toBytes()[..^3]);
        Assert.Equal((101L, false), (record.getRebuildHeroId(2), record.isNeedShowTribeRebuild(3)));
    }

    [Theory]
    [InlineData(new long[] { 1, 2 }, new long[0], 0, 0, 0, 0)]
    [InlineData(new long[] { 1 }, new long[0], 1, 1, 1, 0)]
    [InlineData(new long[] { 1 }, new long[] { 2 }, 1, 1, 1, 1)]
    [InlineData(new long[] { 2 }, new long[] { 1 }, 1, 1, 0, 1)]
    [InlineData(new long[0], new long[] { 1 }, 1, 1, 0, 0)]
    [InlineData(new long[0], new long[0], 0, 0, 0, 0)]
    public void The_line_between_two_areas_tells_how_they_stand(long[] own, long[] atWar, float red, float green, float blue, float alpha)
    {
        var corners = new SceneObject("border").Add<GTDMonoTribeAreaMeshInfo>();
        var colors = new Color[2];
        corners.areaId = 1;
        corners.edgeIndexs = [0];
        // The neighbour across this edge is area 2, and the edge uses colour 0 alone.
        corners.lineInfos = [new() { areaId = 2, lineIndexs = [0] }];
        corners._addMeshColorData(own.ToHashSet(), atWar.ToHashSet(), colors);
        // The colour stays all zero when both areas are ours or neither is ours nor at war.
        // Otherwise red and green are 1, blue is 1 if area 1 is ours, and alpha is 1 if the line
        // parts us from an area at war.
        Assert.Equal(new Color(red, green, blue, alpha), colors[0]);
    }
}
