/*
 * Tests how actors are shown: clips baked as frame ranges, 3D figures that fade between moves,
 * flat figures with pictures for each direction, and the cached models of the hunt. The animator
 * tests feed it time by hand and need no scene. The others make an actor or load a model, let the
 * fight or frames run, and read the figure's current frame, picture or clip.
 */
using System.Numerics;
using Engine;
using Protocol;

namespace Tests;

public sealed class ModelTests : ActorTest
{
    /// <summary>
    /// A clip shorter than one frame still gets one, so a wrap never divides by zero frames.
    /// </summary>
    static RigClip Move(string name, int first, float seconds, WrapMode wrap) =>
        new(new Clip { Name = name, Length = seconds, Wrap = wrap }, first, Math.Max(1, (int)(seconds * Rig.FrameRate)));

    /// <summary>
    /// The clips start 100 frames apart and are at most 60 long, so a frame that leaves its clip
    /// lands in a gap and shows up.
    /// </summary>
    static GpuSkinAnimator Animator() =>
        new([
            Move("loop", 0, 1, WrapMode.Loop),
            Move("once", 100, 1, WrapMode.Once),
            Move("swing", 200, 1, WrapMode.PingPong),
            Move("blink", 300, 0.001f, WrapMode.Loop),
        ]);

    /// <summary>
    /// At 60 frames a second, 1.51 loops to 0.51 and gives frame 30. The clip played once stays on
    /// its last frame, 100 + 59. The swinging one runs back after a second: at 1.74 there is 0.26
    /// left, so 200 + 15.
    /// </summary>
    [Theory]
    [InlineData("loop", 1.51f, 30)]
    [InlineData("once", 7, 159)]
    [InlineData("swing", 1, 259)]
    [InlineData("swing", 1.74f, 215)]
    [InlineData("blink", 3, 300)]
    public void A_clip_never_leaves_its_frames(string name, float seconds, int frame)
    {
        var animator = Animator();
        animator.crossFade(name, 0.4f);
        // No clip was playing before, so there is nothing to fade from in spite of the fade time.
        Assert.Equal(0, animator.pose.Share);
        animator.update(seconds);
        Assert.Equal(frame, animator.pose.Frame);
    }

    [Fact]
    public void A_queued_clip_waits_for_the_round_unless_another_is_played_and_an_unknown_one_is_logged_once()
    {
        var animator = Animator();
        string After(params float[] steps)
        {
            Array.ForEach(steps, animator.update);
            return animator.curClip!.Clip.Name;
        }

        animator.play("loop", 2.3f);
        animator.playQueued("once", QueueMode.CompleteOthers);
        // The calls run from left to right on the same animator, so the second continues at 0.8
        // seconds.
        Assert.Equal(("loop", "once"), (After(0.6f, 0.2f), After(0.1f)));
        animator.playQueued("swing", QueueMode.CompleteOthers);
        // Playing a clip directly drops the queued "swing". The unknown "dance" must neither stop
        // the loop nor log twice, and ten more seconds bring no change.
        animator.play("loop");
        Assert.Single(Logged(() => Array.ForEach([1, 2], _ => animator.play("dance"))));
        Assert.Equal("loop", After(5, 5));
    }

    [Theory]
    [InlineData(ERenderQualityLevel.Medium, 0.5f)]
    [InlineData(ERenderQualityLevel.Low, 0)]
    public void A_soldier_fades_from_a_frozen_frame_where_the_machine_allows(ERenderQualityLevel level, float share)
    {
        QualityMgr.instance.setRenderQualityLevel(level);
        var actor = Make();
        var figure = actor.getModelTransform()!.Object.GetInChildren<Figure>().Single();
        Fight(1);
        var frozen = figure.Current.Frame;
        actor.DoMoveToPosition(Vector3.UnitZ * 50);
        Fight(0.2);
        // Half the share after 0.2 seconds fits a fade of 0.4, which is why it is gone after
        // another 0.25.
        Assert.Equal(share, figure.Current.Share, 0.01f);
        // The fade blends with the single frame shown when the order came, not with a clip that
        // plays on.
        Assert.Equal(share > 0 ? frozen : 0, figure.Current.Second);
        Fight(0.25);
        Assert.Equal(0, figure.Current.Share);
    }

    [Fact]
    public void A_state_without_a_move_is_logged_and_an_archer_has_his_own_attack()
    {
        var archer = Make(index: Index(1000, 3));
        archer.DoAttack(null, once: false, needMove: false);
        Fight(0.1);
        // The state is refused with a message, and the attack that was playing goes on, as the
        // check of "shoot" below shows.
        Assert.Contains("不存在指定状态CONTROL", Logged(() => archer.playAnimation(EActorState.CONTROL, default)).Single());
        Frames();
        Assert.Equal(
            ("shoot", false, true),
            (MoveOf(archer), archer.isStateValid(EActorState.BLOCK), archer.isStateValid(EActorState.RUN_IDLE)));
    }

    /// <summary>
    /// Degrees count from the camera's heading. Each picture covers 45 degrees, so UP ends at
    /// -22.5, which already belongs to UP_RIGHT. There are no left pictures in these rows: 90 and
    /// -90 share RIGHT and differ in the flip.
    /// </summary>
    [Theory]
    [InlineData(0, EAnimDirection.UP, true)]
    [InlineData(-22, EAnimDirection.UP, true)]
    [InlineData(-22.5f, EAnimDirection.UP_RIGHT, false)]
    [InlineData(45, EAnimDirection.UP_RIGHT, true)]
    [InlineData(90, EAnimDirection.RIGHT, true)]
    [InlineData(-90, EAnimDirection.RIGHT, false)]
    [InlineData(-135, EAnimDirection.DOWN_RIGHT, false)]
    [InlineData(180, EAnimDirection.DOWN, true)]
    public void Pictures_are_chosen_as_the_camera_sees_the_figure(float degrees, EAnimDirection expected, bool isFlipped)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        // The camera is also tilted by 40 degrees, which must not affect the choice.
        camera.Transform.LocalEuler = new Vector3(40, 90, 0);
        PTBCameraController.instance.setControlCamera(camera);
        var direction = Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(Vector3.UnitY * (90 + degrees)));
        Assert.Equal((expected, isFlipped), (ActorView.GetDirection(direction, out var flip), flip));
    }

    [Fact]
    public void A_flat_figure_shows_its_turn_then_the_second_picture_and_one_after_any_long_frame()
    {
        var actor = Make(EModelType.MODEL_2D);
        var model = actor.getModelTransform()!.Object;
        var body = model.FindInChildren("body")!.Get<Billboard>()!;
        actor.playAnimation(EActorState.BOSS_MOVE, new Vector3(-1, 0, 1));
        Assert.Equal("run4_turn", body.Sprite!.Name);
        Frames(7);
        Assert.Equal("run3_1", body.Sprite.Name);
        // This one frame lasts three times 0.62 seconds and 0.1 more. The picture must be the next
        // one, not the result of a jump through the whole series.
        Frames(1, seconds: 0.62 * 3 + 0.1);
        Assert.Equal("run3_2", body.Sprite.Name);
        Assert.False(model.FindInChildren("mask")!.Active);
        actor.actorView!.setRelation(false);
        Assert.True(model.FindInChildren("mask")!.Active);
    }

    [Fact]
    public void Models_of_the_hunt_work_without_a_view()
    {
        Actor3DMono? beast = null;
        Actor3DModel? hero = null;
        Actor3DMonoCacheMgr.instance.load3DModel(Index(1002), (_, model) => beast = model);
        ActorModel_CacheMgr.instance.load3DModel(Index(1001), (_, model) => hero = model);
        // The models arrive through callbacks, perhaps in later frames, so both are awaited before
        // use.
        Until(() => beast != null && hero != null);
        beast!.Object.Active = true;
        hero!.Object.Active = true;
        var turned = Angles.FromEuler(Vector3.UnitY * 90);
        hero.setDestRotation(turned);
        hero.animator!.SetTrigger("Attack");
        beast.animator!.SetTrigger("FailRun");
        Frames(13);
        // A turn of 90 degrees about Y takes forward from Z to X, and it must be complete after 13
        // frames.
        Assert.Equal(1, hero.Transform.Forward.X, 0.0001f);
        Frames(120);
        Assert.Equal(("attack", "failrun"), (hero.animator.Current.Clip!.Name, beast.animator.Current.Clip!.Name));
    }
}
