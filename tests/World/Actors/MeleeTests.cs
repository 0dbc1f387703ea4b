/*
 * Fights the sample battle between two hosts and checks spacing, speed, repeatability and cost.
 * Begin starts a battle with the given simulator, and time is measured by Melee.Seconds, which the
 * tests await through Until. The battle is also left while one of its steps is pending, to show
 * that the next battle is not affected.
 */
using System.Numerics;
using Client.Devtools;
using Engine;

namespace Tests;

public sealed class MeleeTests : ActorTest
{
    readonly SampleBattle _battle;

    public MeleeTests() => _battle = SceneLoader.Load("scenes/sample.qpk", "battle")!.Object.Get<SampleBattle>()!;

    Melee Melee => _battle.Melee!;
    List<QXActor> Actors => [.. Melee.Ours.Concat(Melee.Theirs).Select(static fighter => fighter.Actor)];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_hosts_close_in_to_a_front_where_nobody_overlaps_or_jumps(bool isSynchronous)
    {
        _battle.Begin(new Simulator { isSynchronous = isSynchronous });
        // One list is kept for the whole fight, because Zip below pairs places with actors by
        // index.
        var actors = Actors;
        var closest = float.MaxValue;
        var fastest = 0f;
        while (Melee.Seconds < 14)
        {
            var before = actors.ConvertAll(static actor => actor.pos);
            var then = Melee.Seconds;
            // A frame need not advance the battle, so the loop waits for its clock to change and
            // divides the way by that time.
            Until(() => Melee.Seconds > then);
            fastest = MathF.Max(
                fastest,
                actors.Zip(before).Max(static pair => Vector3.Distance(pair.First.pos, pair.Second)) / (Melee.Seconds - then));
            // The fallen may be overlapped, so only living actors count for the spacing.
            var places = actors.Where(static actor => actor.IsAlive).Select(static actor => actor.pos).ToArray();
            for (var i = 0; i < places.Length; i++)
                for (var k = 0; k < i; k++)
                    closest = MathF.Min(closest, Vector3.Distance(places[i], places[k]));
        }
        Assert.InRange(closest, 0.45f, 1);
        Assert.InRange(fastest, 3, 3.5f);
        Assert.InRange(actors.Count(static actor => actor.IsAttacking), 60, 340);
        Assert.InRange(actors.Count(static actor => !actor.IsAlive), 10, 250);
    }

    [Fact]
    public void A_battle_that_is_left_in_a_step_and_entered_again_is_the_same_and_leaves_nothing_behind()
    {
        (List<Vector3> Places, int Objects) Fought()
        {
            _battle.Begin(new Simulator { isSynchronous = false });
            Until(() => Melee.Seconds > 10);
            return (Actors.ConvertAll(static actor => actor.pos), World.Roots.Sum(Count));
        }

        static int Count(SceneObject one) => 1 + one.Transform.Children.Sum(static child => Count(child.Object));

        var first = Fought();
        IThreadPoolWorkItem? step = null;
        // The runner keeps the step instead of running it, which leaves this battle with work
        // unfinished when the next one begins.
        _battle.Begin(new Simulator { isSynchronous = false, Runner = begun => step = begun });
        Until(() => step != null);
        _battle.Begin(new Simulator());
        // The step of the abandoned battle ends only now. The fight that follows must give exactly
        // the places of the first, without tolerance, and as many scene objects.
        step!.Execute();
        var second = Fought();
        Assert.Equal(first.Places, second.Places);
        Assert.Equal(first.Objects, second.Objects);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing_and_takes_a_handful_of_draw_calls()
    {
        Melee.IsEndless = true;
        // Measuring starts after 14 seconds, when the hosts are already fighting, so the costs of
        // starting up stay out of the count.
        Until(() => Melee.Seconds > 14);
        var loop = new FrameLoop();
        Assert.Equal(0, Allocated(() =>
        {
            for (var end = Melee.Seconds + 0.3f; Melee.Seconds < end;)
                loop.RunFrame();
        }));
        Assert.InRange(World.Device.Graphics3D.Counts.DrawCalls, 1, 60);
    }
}
