/*
 * Tests the reckoning behind chapter battles: which riders stand for a number of soldiers, how
 * many arrows archers shoot, where the riders stand before a boss, and how far a push can be paid
 * for.
 */
using System.Numerics;
using Client.Features.Chapters;
using Tables;

namespace Tests.Features.Chapters;

public sealed class ArmyTests : ContentTest
{
    /// <summary>
    /// The riders grow to 54 first and are then replaced one by one by better ones, so 17,400
    /// soldiers give 53 light and one middle. The best stand first in the list.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(1, 6, 0, 0)]
    [InlineData(1_300, 7, 0, 0)]
    [InlineData(15_400, 54, 0, 0)]
    [InlineData(17_400, 53, 1, 0)]
    [InlineData(123_400, 0, 54, 0)]
    [InlineData(163_400, 0, 52, 2)]
    [InlineData(long.MaxValue, 0, 0, 54)]
    public void More_soldiers_are_more_riders_and_then_better_ones(long soldiers, int light, int middle, int heavy) =>
        Assert.Equal(
            [.. Enumerable.Repeat(3303L, heavy), .. Enumerable.Repeat(3302L, middle), .. Enumerable.Repeat(3301L, light)],
            Muster._createSelfArmyData(soldiers).actors);

    /// <summary>
    /// Ten archers shoot six arrows each, twenty shoot four, and fifty only three.
    /// </summary>
    [Theory]
    [InlineData(10, 60)]
    [InlineData(20, 80)]
    [InlineData(50, 150)]
    public void Few_archers_shoot_more_arrows_each(int archers, int arrows) => Assert.Equal(arrows, BattleMgr.ArrowsOf(archers));

    [Fact]
    public void Before_the_boss_the_riders_leave_a_lane_between_two_blocks()
    {
        var formation = Formations.bossSelfActorPosConfig();
        formation.setCenterPos(new(0, 0, 100));
        formation.setForwardDir(Vector3.UnitZ);
        var slots = Enumerable.Range(0, formation.getPositionCount()).Select(formation.getPosition).ToList();

        Assert.Equal(54, slots.Distinct().Count());
        // Slots 0 to 26 lie left of -1.6 and the rest right of 1.6, which keeps a lane of 3.2
        // open. All stand behind the centre, as seen in the direction they face.
        Assert.All(slots, (place, slot) => Assert.True(place.X * (slot < 27 ? -1 : 1) > 1.6f && place.Z < 100));
    }

    [Fact]
    public void A_push_is_foretold_for_the_armies_that_can_be_paid()
    {
        Client.Devtools.SamplePlayer.Make();
        var span = PushSpan.From(103);
        var costs = span.Ahead.ConvertAll(static point => point.SoldierNeed(out _));

        // One soldier short of all three costs, so the third point must be left out and the need
        // is that of the first two alone.
        var (need, cleared) = span.Estimate(costs.Sum() - 1);

        Assert.Equal((3, 106, costs[0] + costs[1], 2), (span.Ahead.Count, span.Boss?.id, need, cleared.Count));
        Assert.Equal((0.33f, 0.66f), (span.ShareAfter(0), span.ShareAfter(2)));
    }
}
