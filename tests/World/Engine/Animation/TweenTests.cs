/*
 * Checks motion over time: tweens and the callbacks they end with, curves read from text, and
 * damping towards a target. The tween tests step whole frames and compare the order of the calls
 * as well as the places, since OnKill follows an arrival as well as a cut. Curves and damping are
 * plain calculations and need no frames.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class TweenTests : WorldTest
{
    [Fact]
    public void A_tween_arrives_exactly_or_is_killed_on_its_way()
    {
        var calls = new List<string>();
        var arriving = new SceneObject("arriving").Transform;
        var killed = new SceneObject("killed").Transform;
        var orphan = new SceneObject("orphan").Transform;
        Tween.Move(arriving, new Vector3(1, 2, 3), 0.5f)
            .After(0.25f)
            .OnComplete(() => calls.Add("completed"))
            .OnKill(() => calls.Add("ended"));
        var halfway = Tween.Move(killed, new Vector3(8, 0, 0), 1)
            .With(Ease.Linear)
            .OnComplete(() => calls.Add("never"))
            .OnKill(() => calls.Add("killed"));
        Tween.Move(orphan, Vector3.One, 1).OnKill(() => calls.Add("orphaned"));
        arriving.Position = new Vector3(0, 2, 3);

        Frames(30);
        halfway.Kill();
        orphan.Object.Destroy();
        // Delay and length make 0.75 s, or 45 frames. After 44 the transform is only close, and
        // the next frame puts it exactly on its target.
        Frames(14);
        Assert.Equal(["killed", "orphaned"], calls);
        Assert.InRange(arriving.Position.X, 0.99f, 0.9999f);
        Frames();
        Assert.Equal(new Vector3(1, 2, 3), arriving.Position);
        Assert.Equal(4, killed.Position.X, 0.001f);
        Assert.Equal(["killed", "orphaned", "completed", "ended"], calls);
        Assert.Equal(0, World.Tweens.Count);
    }

    [Fact]
    public void A_tween_ends_at_once_with_its_scope()
    {
        var scope = new Scope();
        var calls = new List<string>();
        var what = new SceneObject("what").Transform;
        Tween.Value(2, 4, 1, value => what.Position = new Vector3(value)).With(Ease.Linear).In(scope).OnKill(() => calls.Add("cut off"));
        Tween.Value(0, 1, 0.1f, static _ => { }).OnComplete(() => calls.Add("arrived")).In(scope);
        Frames(30);
        // This stops the long tween half way, at 3; the short one had arrived before and isn't
        // told again.
        scope.End();
        Assert.Equal(["arrived", "cut off"], calls);
        // A tween put into an ended scope is dead from the start, so the transform stays where it
        // is.
        Assert.False(Tween.Move(what, Vector3.Zero, 1).In(scope).IsAlive);
        Frames(10);
        Assert.Equal(3, what.Position.X, 0.001f);
    }

    [Fact]
    public void Curves_go_on_outside_their_keys()
    {
        var once = Curve.Parse("0:1 0.5:2 1:0:hold");
        // Before the first key and after the last the end values go on. At 0.9 the hold still
        // keeps 2, which drops to 0 only at 1.
        Assert.Equal([1, 1.5f, 2, 0, 0], new[] { -1, 0.25f, 0.9f, 1, 5 }.Select(once.At));
        Assert.Equal([0.75f, 0.25f, 0.5f], new[] { -0.25f, 1.25f, 7.5f }.Select(Curve.Parse("0:0 1:1 loop").At));
        // 1.25 is a quarter into the way back, hence 0.75 where the loop gave 0.25.
        Assert.Equal([0.25f, 0.75f, 0.5f], new[] { -0.25f, 1.25f, 7.5f }.Select(Curve.Parse("0:0 1:1 pingPong").At));
        Assert.Equal(once.ToString(), Curve.Parse(once.ToString()).ToString());
        Assert.Throws<FormatException>(() => Curve.Parse("0:0 1"));
    }

    [Fact]
    public void Damping_reaches_its_target_and_never_passes_it()
    {
        var speed = 0.0;
        var at = Smooth.Damp(0, 100, ref speed, 0.3, 0.1, 1000);
        Assert.Equal((14.51, 227.96), (at, speed), (a, b) => Math.Abs(a.Item1 - b.Item1) < 0.01 && Math.Abs(a.Item2 - b.Item2) < 0.01);
        for (var i = 0; i < 40; i++)
        {
            // The speed is carried from call to call through the ref. Each step has to lie between
            // the last place and the target, so neither a turn back nor an overshoot gets by.
            var next = Smooth.Damp(at, 100, ref speed, 0.3, 0.1);
            Assert.InRange(next, at, 100);
            at = next;
        }
        Assert.Equal(100, at, 0.001);
    }
}
