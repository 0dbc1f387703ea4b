/*
 * Gives orders to actors, lets Fight pass some seconds and compares state, shown move, place or
 * events with what must have come of them. Handlers write into the inherited Calls, so that the
 * order of events can be checked as well as their number. The figures in the tests rest on what
 * Make sets: a speed of 5 and 100 health. Some tests also follow the view of an actor, which may
 * come late, have no model, be hidden or go back to a pool.
 */
using System.Numerics;
using Engine;
using Protocol;
using Tables;
using static Client.Actors.QXActor;

namespace Tests;

public sealed class BattleActorTests : ActorTest
{
    [Theory]
    [InlineData(EModelType.MODEL_3D_GPUSKIN)]
    [InlineData(EModelType.MODEL_3D)]
    [InlineData(EModelType.MODEL_2D)]
    public void Every_kind_of_model_obeys_the_same_orders(EModelType type)
    {
        var actor = Make(type);
        void Expect(double seconds, EActorFSMState state, string move)
        {
            Fight(seconds);
            Assert.Equal((state, move), (actor.state, MoveOf(actor)));
        }

        // At speed 5 the way of 5 takes 1 second: he still runs after 0.7 and is idle after 1.9.
        actor.DoMoveToPosition(new Vector3(0, 0, 5));
        Expect(0.7, EActorFSMState.Move, "run");
        Expect(1.2, EActorFSMState.Idle, "idle");
        Assert.Equal(new Vector3(0, 0, 5), actor.getActorViewRealPos());
        actor.DoWin();
        Expect(3, EActorFSMState.Win, "win");
        actor.DoAttack(null, once: true, needMove: false);
        Expect(0.7, EActorFSMState.Attack, "attack");
        Expect(1, EActorFSMState.Idle, "idle");
        actor.DoAttack(null, once: false, needMove: false);
        Expect(3, EActorFSMState.Attack, "attack");
        // The attack repeats and its time counts on over the repeats, so more than 3 means that
        // three are done.
        Assert.True(actor.getNowNormalizedTime() > 3);
        actor.DoIdle();
        Expect(1, EActorFSMState.Idle, "idle");
        // Comes last, since the dead take no further orders.
        actor.DoDying();
        Expect(5, EActorFSMState.Dying, "death");
    }

    [Fact]
    public void Death_is_told_before_the_hit_and_the_dead_obey_nothing()
    {
        var actor = Make();
        actor.OnDead += _ => Calls.Add("dead");
        actor.OnHit += _ => Calls.Add("hit");
        // 150 against 100 health: HP must stop at 0 and not fall to -50.
        actor.DoTakeDamage(150, needHit: true);
        actor.DoMoveToPosition(Vector3.One);
        actor.DoAttack(actor, once: false, needMove: true);
        actor.DoWin();
        actor.DoDying();
        actor.setHP(5);
        Fight(1);
        // DoDying was called after the deadly hit, yet the death is told once.
        Assert.Equal(["dead", "hit"], Calls);
        Assert.Equal((EActorFSMState.Dying, 0, Vector3.Zero), (actor.state, actor.HP, actor.destPos));
    }

    [Fact]
    public void One_who_falls_before_his_view_is_there_is_counted_and_gives_it_back()
    {
        var actor = new QXActor(1, EModelType.MODEL_3D, Index(1001), 1, 0, 0, 0);
        ActorView? view = null;
        actor.regLoadDoneDelegate(() => view = actor.actorView);
        actor.OnDead += _ => Calls.Add("dead");
        Assert.Null(actor.actorView);
        // No frame has run, so the view is still missing; the death must be told all the same.
        actor.DoDying();
        actor.Dispose();
        // Loading goes on after Dispose: the delegate still sees the view, which then has to lose
        // its model and return to the root of unused views.
        Until(() => view != null);
        Assert.Equal(
            ("dead", null, false, "ActorView_Root"),
            (Calls.Single(), actor.actorView, view!.hasModel, view.gameObject!.Parent!.Name));
    }

    [Theory]
    [InlineData(0, 4, 0)]
    [InlineData(0, 3.99f, 30)]
    [InlineData(9, -9, 30)]
    public void A_target_that_is_near_or_behind_is_hit_in_every_frame_and_loses_nothing(float x, float z, int hits)
    {
        var actor = Make();
        var target = Make();
        // The height of 5 must not count, or a target at z = 3.99 would be 6.4 away and out of
        // reach. The limit of 4 is itself outside.
        target.setPos(new Vector3(x, 5, z));
        target.OnHit += _ => Calls.Add("hit");
        actor.DoAttack(target, once: false, needMove: false);
        Fight(0.5);
        // Half a second is 30 frames with one hit in each. These hits only raise OnHit and leave
        // HP alone.
        Assert.Equal((hits, 100), (Calls.Count, target.HP));
    }

    [Theory]
    [InlineData(EModelType.MODEL_3D, 1000, 77, "Can not Find model asset for 1000-77")]
    [InlineData(EModelType.MODEL_3D, 1000, 1, "Can not Find Actor3DModel for 3d model for 1000-1")]
    [InlineData(EModelType.MODEL_2D, 1000, 1, "Can not Find ActorModel for 2d model for 1000-1")]
    public void An_unknown_model_is_logged_once_and_its_actors_fight_unseen(EModelType type, int main, int sub, string complaint)
    {
        var target = Make();
        var lines = Logged(() =>
        {
            // Make waits for isLoaded, so loading has to count as done even without a model. The
            // second actor asks for the same model, to see that the complaint isn't repeated.
            Make(type, Index(main, sub));
            var actor = Make(type, Index(main, sub));
            actor.OnAttack += _ => Calls.Add("attack");
            actor.DoAttack(target, once: true, needMove: false);
            Fight(1.1);
            Assert.Equal(EActorFSMState.Idle, actor.state);
        });
        Assert.Single(lines, line => line.Contains(complaint));
        Assert.Single(lines, static line => line.Contains("创建失败"));
        Assert.NotEmpty(Calls);
    }

    [Fact]
    public void A_wrong_kind_of_index_or_model_still_brings_a_view()
    {
        ActorViewCacheMgr.instance.popItem(7, EModelType.NONE, Index(1000), view => Calls.Add(view.gameObject!.Name));
        ActorViewCacheMgr.instance.popItem(9, EModelType.MODEL_3D, new GSfxIndex { mainId = 1 }, view => Calls.Add(view.gameObject!.Name));
        // No frame has run since the calls, so popItem must hand over the view before it returns.
        Assert.Equal(["Actor_7_0", "Actor_9_1"], Calls);
    }

    [Fact]
    public void A_boss_turns_in_time_stands_on_the_slope_and_keeps_his_gait()
    {
        // Thin ground tilted by 30 degrees, which at z = 15 is 15 · tan 30° = 8.66 high.
        var ground = new SceneObject("slope") { Layer = ResCommon.LAYER_GROUND };
        ground.Add<BoxCollider>().Size = new Vector3(100, 0.001f, 100);
        ground.Transform.LocalEuler = new Vector3(-30, 0, 0);
        var boss = Make(EModelType.MODEL_3D);
        boss.actorView!.setDestVirtualDirection(Vector3.UnitX);
        Fight(0.2);
        // Half of the quarter turn is done after 0.2 seconds, sin 45° = 0.707, and the other half
        // takes as long again.
        Assert.Equal(0.707f, boss.getVirtualDirection().X, 0.01f);
        Fight(0.2);
        Assert.Equal(1, boss.getVirtualDirection().X, 0.0001f);
        boss.DoBossMoveToPosition(new Vector3(0, 0, 15), isFailed: true);
        Fight(4);
        // The position used for the fight stays at height 0; only the model is raised to the
        // slope.
        Assert.Equal((EActorFSMState.Idle, "failrun", 0), (boss.state, MoveOf(boss), boss.pos.Y));
        Assert.Equal(8.66f, boss.getModelPosition().Y, 0.01f);
        Assert.Equal(0.5f, boss.getModelTransform()!.Forward.Y, 0.01f);
        // On the slope 10 becomes 10 · cos 30° = 8.66.
        Assert.Equal(8.66f, boss.getGroundAdaptSpeed(10), 0.01f);
    }

    [Fact]
    public void Speed_changes_by_and_by_and_the_run_keeps_pace()
    {
        var actor = Make();
        actor.DoMoveToPosition(Vector3.UnitZ * 100);
        actor.setTargetMoveSpeed(10, speedAcc: 5);
        Fight(0.5);
        // The speed is 5 + 0.5 · 5 = 7.5 by now, 1.5 times the 5 it began with. One more second
        // would lead to 12.5, so it has to stop at 10.
        Assert.Equal(1.5f, actor.getAnimSpeed(), 0.01f);
        Fight(1);
        Assert.Equal(10, actor.MoveSpeed);
    }

    [Fact]
    public void A_place_in_the_formation_moves_with_its_centre()
    {
        var actor = Make();
        actor.setPos(new Vector3(2, 3, 0));
        // Without a centre the answer is the actor's own place, and one line is logged.
        Assert.Single(Logged(() => Assert.Equal(actor.pos, actor.getPositionByEndOffsetToCenter())));
        actor.armyCenter = new SceneObject("centre").Transform;
        actor.setStartOffsetToCenter();
        actor.setEndOffsetToCenterByValue(new Vector3(4, 0, 2));
        actor.armyCenter.Position = new Vector3(0, 7, 10);
        // Halfway between the offsets (2, 3, 0) and (4, 0, 2) lies (3, 1.5, 1). With the centre at
        // (0, 7, 10) that makes x = 3 and z = 11, while the height is set to 0.
        Assert.Equal(new Vector3(3, 0, 11), actor.getPositionWithOffsetToCenterByT(0.5f));
    }

    [Theory]
    [InlineData(EModelType.MODEL_3D_GPUSKIN)]
    [InlineData(EModelType.MODEL_3D)]
    [InlineData(EModelType.MODEL_2D)]
    public void Nothing_of_a_hidden_actor_is_drawn_not_even_its_shadow(EModelType type)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 20, 0);
        camera.Transform.LocalEuler = new Vector3(90, 0, 0);
        // Without a light there would be no shadow that could stay behind.
        new SceneObject("sun").Add<Light>().Transform.LocalEuler = new Vector3(50, 30, 0);
        var actor = Make(type);
        actor.DoMoveToPosition(Vector3.UnitX * 4);
        Fight(0.5);
        Assert.NotEqual(0, World.Device.Graphics3D.Counts.Triangles);
        actor.actorView!.setVisable(false);
        Fight(0.1);
        Assert.Equal(0, World.Device.Graphics3D.Counts.Triangles);
    }

    [Fact]
    public void A_model_from_the_pool_keeps_no_speed_cheer_or_ripple()
    {
        var first = Make();
        var model = first.getModelTransform()!.Object;
        BattlePosMgr.instance.regRiverPosRange(new(-1000, 1000, -1000, 1000));
        first.checkIsInRiver();
        Assert.Equal("ripples", model.GetInChildren<Particles>().Single().Object.Name);
        first.ChageAnimSpeed(3);
        first.actorView!.playQueue(EActorState.WIN);
        first.Dispose();
        var second = Make();
        // Long enough for a cheer left in the queue to show itself.
        Fight(4);
        // The model has to be the same object, or the other values would tell nothing about the
        // pool.
        Assert.Equal((model, 1, "idle"), (second.getModelTransform()!.Object, second.getAnimSpeed(), MoveOf(second)));
        Assert.Equal("dust", model.GetInChildren<Particles>().Single().Object.Name);
    }
}
