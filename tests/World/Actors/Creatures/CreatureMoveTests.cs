/*
 * Drives the swordsman of the sample yard through whole walks, jumps, gaits, dashes and changes of
 * size, and checks where he is and what he shows as frames pass. Each test starts from the scene
 * that the base class has just entered. Goals go through WalkTo, which steps frames until he
 * stands idle at the end of his path, while a few tests detach the event dealer and steer him by
 * direct calls. Rules that must hold on the way, not just at the end, are asserted in the callback
 * that runs after every frame.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class CreatureMoveTests : YardTest
{
    [Fact]
    public void He_goes_around_the_wall_and_as_near_to_the_pen_as_he_can()
    {
        // The forbidden zone is a box with its corners cut off by the sum of both distances from
        // (3, 7). At (5.6, 7) the sum is 2.6 and the check fails, but (5.65, 7.65) gives 3.3 and
        // may be crossed, so he can round the corners.
        WalkTo(3, 9, () => Assert.False(
            Place.X is > 0.3f and < 5.7f && Place.Z is > 6.3f and < 7.7f && MathF.Abs(Place.X - 3) + MathF.Abs(Place.Z - 7) < 3.2f,
            $"{Place}"));
        Assert.True(Yard.First.Cell.equals(3, 9));
        WalkTo(2, 13);
        // The goal cannot be reached, so WalkTo ends at the last cell of the partial path, which
        // must be 4 steps from the goal.
        Assert.Equal((false, 4), (Yard.First.Path!.pathFound, KXAStarCommonFun.manhattan(Yard.First.Cell, new(2, 13))));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void He_gets_onto_the_slope_from_its_side_and_comes_back_to_a_goal_that_he_fell_past(float size)
    {
        He.scaleSize = new(size);
        WalkTo(5, 6);
        WalkTo(9, 10);
        WalkTo(9, 13);
        WalkTo(7, 7);
        WalkTo(8, 7);
        Assert.Equal(0.6f, Place.Y, 0.15f);
    }

    [Fact]
    public void A_wall_stops_him_and_he_slides_along_it()
    {
        He.regEventDealer(null);
        He.setMoveForward(new Vector3(-0.1f, 0, 1));
        Frames(120);
        Assert.Equal(6.2f, Place.Z, 0.03f);
        Assert.InRange(Place.X, 3, 3.4f);
    }

    [Fact]
    public void He_keeps_to_the_slope_and_drops_from_the_ledge_without_rising()
    {
        WalkTo(9, 4);
        WalkTo(9, 11, () => Assert.Equal(Yard.Map.getPosHeight(Place.X, Place.Z, 0, 0), Place.Y, 0.03f));
        Assert.Equal(1.6f, Place.Y, 0.01f);
        var height = Place.Y;
        var hasDropped = false;
        WalkTo(5, 11, () =>
        {
            // Height is compared with the frame before, not with the ledge, so even a small hop in
            // the middle of the fall fails.
            Assert.True(Place.Y <= height + 1e-4f);
            height = Place.Y;
            hasDropped = hasDropped || Move is KVDropCharacterMoveState;
        });
        // The slope limit is read after the landing, so whatever the drop does to it must be
        // undone by then.
        Assert.Equal((true, 0, 45), (hasDropped, MathF.Round(Place.Y, 2), He.getCharacterController()!.SlopeLimit));
    }

    [Fact]
    public void A_jump_rises_lands_on_the_ground_and_shows_its_three_moves()
    {
        var top = 0f;
        var inAir = 0;
        var moves = new List<string>();
        He.jump();
        // jump() must enter FlightState at once. Otherwise the loop ends before its first frame
        // and top stays 0.
        Until(() => Move is not FlightState, () =>
        {
            top = MathF.Max(top, Place.Y);
            inAir = inAir + (Place.Y > 0.001f ? 1 : 0);
            moves.AddRange(Seen);
        });
        Assert.Equal(1.28f, top, 0.02f);
        Assert.InRange(inAir, 57, 62);
        Assert.Equal(0, Place.Y, 0.001f);
        // Distinct keeps the order of first appearance, so this checks the sequence as well as the
        // names. A move that never weighs more than half would be missing.
        Assert.Equal(["ready", "flight", "land"], moves.Distinct().Where(static move => move != "idle"));
    }

    /// <summary>
    /// The rows fit a walk made for speed 1.4 and a run made for 4. Below that speed the weight
    /// falls and the pace stays 1 (0.7 / 1.4 = 0.5); above it the weight is full and the pace rises
    /// (2.1 / 1.4 = 1.5, 5 / 4 = 1.25).
    /// </summary>
    [Theory]
    [InlineData(0.7f, "walk", 0.5f, 1)]
    [InlineData(2.1f, "walk", 1, 1.5f)]
    [InlineData(2.1f, "run", 0, 1)]
    [InlineData(3, "run", 0.75f, 1)]
    [InlineData(5, "run", 1, 1.25f)]
    [InlineData(5, "walk", 0, 1)]
    public void Gaits_fade_by_the_speed_and_keep_pace(float speed, string gait, float weight, float pace)
    {
        Yard.Send(new(10, 3));
        Frames(15);
        var state = He.Mixer.States.Single(one => one.Move.Clip.Name == gait);
        var before = state.Weight;
        He.moveSpeed = speed;
        Frames();
        // The first step after the change may shift the weight by a tenth at most, so a gait
        // cannot pop in.
        Assert.InRange(MathF.Abs(state.Weight - before), 0, 0.1f);
        Frames(13);
        Assert.Equal((weight, pace), (MathF.Round(state.Weight, 2), MathF.Round(state.Speed, 2)));
    }

    [Fact]
    public void A_child_has_a_jump_of_its_own_and_is_stepped_once()
    {
        var child = Yard.mirror;
        He.regEventDealer(null);
        child.regEventDealer(null);
        // The two are registered as each other's child, which makes a ring that the stepping must
        // not follow round.
        He.regChildMoveCreatureControl(child);
        child.regChildMoveCreatureControl(He);
        He.moveSpeed = 2;
        var start = child.Transform.Position;
        child.setMoveForward(-Vector3.UnitZ);
        Frames(30);
        // Speed 2 for 30 frames of a sixtieth is 1. A child stepped twice a frame would have gone
        // 2.
        Assert.Equal(1, Vector3.Distance(start, child.Transform.Position), 0.01f);
        He.jump();
        Frames(40);
        Assert.Equal(Place.Y, child.Transform.Position.Y, 0.001f);
        Assert.True(Place.Y > 1);
    }

    [Fact]
    public void A_dash_takes_him_ahead_and_its_action_ends()
    {
        He.setForward(Vector3.UnitX);
        Frames(60);
        Yard.First.Dash();
        Assert.Equal(0.47, Until(() => Actions.getCurState() is KVIdleActionState), 0.05);
        Assert.InRange(Place.X, 6.7f, 7);
        Assert.False(Wears("dust"));
    }

    [Fact]
    public void He_grows_smoothly_what_he_gets_has_his_size_and_a_size_of_zero_is_not_for_ever()
    {
        Assert.Equal(Vector3.One, He.displayController.curTargetScale);
        var size = 1f;
        He.displayController.swapToScale(new(2), 0.5f, 0.25f);
        // The comparison is exact, so the growth has to land on 2 itself or Until gives up. With
        // 0.08 a frame at most, it takes at least 13 frames.
        Until(() => size == 2, () =>
        {
            var before = size;
            size = He.Transform.LocalScale.X;
            Assert.InRange(size - before, 0, 0.08f);
        });
        Assert.Equal(
            2,
            He.additionObjMgr.addAdditionObj(
                CreatureFile.Load("swordsman")!.Find<KVSOAdditionObjInfo>("sparks"))!.go!.Transform.LocalScale.X,
            0.001f);
        // A scale of zero cannot be multiplied back to one, so the second assignment must not
        // build on the present scale.
        He.scaleSize = Vector3.Zero;
        He.scaleSize = Vector3.One;
        Assert.Equal(Vector3.One, He.Transform.LocalScale);
    }
}
