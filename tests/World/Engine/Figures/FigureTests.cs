/*
 * Checks how animated figures are drawn, posed and stored, using the rig and meshes of one model
 * bundle. Add builds a figure on an object of its own, and the tests then steer it through its
 * Animator or pose it directly with Show. Poses move on as Frames advances the world, so the tests
 * step first and then read Current, the draw counts or a joint, save where they check the state
 * before a step.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class FigureTests : WorldTest
{
    static Figure Add(string mesh, Vector3 at, bool isAnimated = true)
    {
        var made = new SceneObject(mesh);
        // Without an Animator the figure keeps the pose that Show gives it, which the joint test
        // relies on.
        if (isAnimated)
            made.Add<Animator>();
        var figure = made.Add<Figure>();
        figure.Rig = Bundle.Find<Rig>("models/people.qpk", "rig");
        figure.Mesh = Bundle.Find<Mesh>("models/people.qpk", mesh);
        figure.Transform.Position = at;
        return figure;
    }

    static Camera LookDown()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 60, 0);
        camera.Transform.LocalEuler = new Vector3(90, 0, 0);
        return camera;
    }

    [Fact]
    public void Hundreds_of_figures_in_poses_of_their_own_take_a_draw_call_a_kind()
    {
        LookDown();
        string[] kinds = ["soldier", "spearman", "archer"];
        // The places form a grid 20 wide and 17 deep, x from -10 to 9 and z from -8 to 8, under
        // the camera at height 60. The start i / 340f differs for each figure, so the shared draw
        // calls can't come from shared poses.
        for (var i = 0; i < 340; i++)
        {
            var figure = Add(kinds[i % 3], new Vector3(i % 20 - 10, 0, i / 20 - 8));
            figure.Object.Get<Animator>()!.Play("run", i / 340f);
        }
        Frames(2);
        Assert.Equal((3, 340), (World.Device.Graphics3D.Counts.DrawCalls, World.Device.Graphics3D.Counts.Instances));
        Assert.True(Space.Current.Renderers.Cast<Figure>().Select(figure => figure.Current.Frame).Distinct().Count() > 30);
    }

    [Fact]
    public void A_cross_fade_leads_from_one_movement_to_the_other()
    {
        var figure = Add("man", Vector3.Zero);
        var animator = figure.Object.Get<Animator>()!;
        var idle = figure.Rig!.Find("idle")!;
        var run = figure.Rig.Find("run")!;
        Frames(3);
        animator.CrossFade("run", 0.4f);
        Assert.Equal(0, figure.Current.Share);
        // Twelve steps of 1/60 s are 0.2 s, half of the 0.4 s fade. Thirteen more make about 0.417
        // s, past its end, where Share is back at 0 and Frame itself lies in the run clip.
        Frames(12);
        Assert.Equal(0.5f, figure.Current.Share, 0.02f);
        Assert.InRange(figure.Current.Frame, idle.FirstFrame, idle.FirstFrame + idle.FrameCount - 1);
        Assert.InRange(figure.Current.Second, run.FirstFrame, run.FirstFrame + run.FrameCount - 1);
        Frames(13);
        Assert.Equal(0, figure.Current.Share);
        Assert.InRange(figure.Current.Frame, run.FirstFrame, run.FirstFrame + run.FrameCount - 1);
    }

    [Fact]
    public void Who_is_hurt_goes_on_and_who_is_dead_stays_so()
    {
        var animator = Add("man", Vector3.Zero).Object.Get<Animator>()!;
        // Death has to come last, as the animator does not go back to idle from it.
        foreach (var (trigger, after) in new[] { ("Hurt", "idle"), ("Death", "death") })
        {
            animator.SetTrigger(trigger);
            Frames(2);
            Assert.True(animator.Next.Is(trigger));
            Frames(180);
            Assert.True(animator.Current.Is(after), $"after {trigger} it is {animator.Current.State}");
        }
    }

    [Fact]
    public void What_hangs_on_a_bone_follows_it()
    {
        var figure = Add("man", new Vector3(5, 0, 0), isAnimated: false);
        var joint = new SceneObject("lantern", figure.Object).Add<FigureJoint>();
        joint.Bone = "hand_r";
        figure.Show("attack", 0);
        Frames();
        // A copy of the value, so the second pose can be measured against it.
        var low = joint.Transform.Position;
        Assert.Equal(0.2f, low.X - 5, 0.1f);
        figure.Show("attack", 0.3f);
        Frames();
        Assert.True(joint.Transform.Position.Y > low.Y + 0.4f, "the arm is raised to strike");
    }

    [Fact]
    public void A_rig_is_read_as_it_was_written_and_damage_is_noticed()
    {
        var rig = Bundle.Find<Rig>("models/people.qpk", "rig")!;
        var bytes = rig.ToBytes();
        var copy = Rig.FromBytes("copy", bytes);
        var last = rig.Clips[^1];
        var end = new FigurePose(last.FirstFrame + last.FrameCount - 1);
        Assert.Equal(rig.Matrix(3, end), copy.Matrix(3, end));
        Assert.Equal(
            (last.Clip.Name, last.Clip.Length, last.Clip.Wrap),
            (copy.Clips[^1].Clip.Name, copy.Clips[^1].Clip.Length, copy.Clips[^1].Clip.Wrap));
        Assert.Throws<InvalidDataException>(() => Rig.FromBytes("short", bytes[..^8]));
        Assert.Throws<InvalidDataException>(() => Mesh.FromBytes("short", Bundle.Find<Mesh>("models/people.qpk", "man")!.ToBytes()[..^2]));
    }
}
