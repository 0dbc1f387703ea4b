/*
 * Checks how effects are loaded, played, ended and given back to their pools, on the UI through
 * UISfxMgr and in the world through ZRPlaySfxMgr. Most UI tests go through Play, which waits for
 * the loaded callback and has the end of the effect written to Calls as "complete". Pooled then
 * shows what is left under the pool's root. The later tests look at what an effect does to its
 * surroundings: the hand it follows, the renderer it covers, the figures it joins and the coins it
 * moves.
 */
using System.Numerics;
using Client.Devtools;
using Engine;
using Tables;

namespace Tests;

public sealed class EffectTests : ContentTest
{
    readonly SceneObject _button;

    public EffectTests() => _button = new SceneObject("button", UIRoot.Current.Object);

    static UISfxMgr Effects => UISfxMgr.instance;

    [Fact]
    public void An_effect_ends_on_time_and_its_fiftieth_play_is_like_the_first()
    {
        var first = Play(Sfx.LevelUp, _button)!;
        Assert.Equal(first.sfxMono!.duration / 1000.0, SecondsUntil("complete"), 0.05);
        Assert.False(first.isMonoExist);
        // Counted after the first play has ended, so its pooled objects are included; fifty more
        // plays must not add to them.
        var objects = AllObjects().Count(static one => one.Transform is UIRect);
        for (var i = 0; i < 50; i++)
        {
            var effect = Play(Sfx.LevelUp, _button)!;
            var mono = effect.sfxMono!;
            // The order and speed changed below must be back at 0 and 0.7 on the next play,
            // although it gets its objects from the pool.
            Assert.Equal((0, 0.7f), (mono.Object.Get<Canvas>()!.SortingOrder, mono.Object.Find("slow_ring")!.Get<Animator>()!.Speed));
            effect.setSortingOrder(10);
            mono.setPlaySpeed(3);
            effect.discard();
            // Discarding twice must count once; an effect that lay in the pool twice could be
            // handed to two plays.
            effect.discard();
        }
        Assert.Equal(objects, AllObjects().Count(static one => one.Transform is UIRect));
        // Each run of the measured action pops one effect, so five are made beforehand and the
        // cost of playing stays out of the measurement.
        var playing = new Stack<UISfxObj>(Enumerable.Range(0, 5).Select(_ => Play(Sfx.LevelUp, _button)!));
        Assert.Equal(0, Allocated(() => playing.Pop().discard()));
    }

    [Fact]
    public void What_can_t_be_played_is_told_and_takes_nothing_from_its_pool()
    {
        // The second play only runs because the first gives null; neither an unknown id nor a
        // missing parent may log anything.
        Assert.Empty(Logged(() => Assert.Null(Play(999, _button) ?? Play(Sfx.Hit, null))));
        Assert.Contains("is made for the 3D world", Assert.Single(Logged(() => Assert.Null(Play(Sfx.Heal, _button)))));
        Assert.Contains(
            "Error: create cache faild, sfxGo is null: 2:99",
            Logged(() => Effects.playUISfx(new GSfxIndex(2, 99), _button.Transform, Assert.Null, Call("complete"))));
        Assert.Contains(
            "Error: GSfxIndex: 2 - 6 GetComponent<UISfxMono> Error!",
            Logged(() =>
            {
                Effects.playUISfx(Sfx.Beam, _button.Transform, Assert.Null, Call("complete"));
                // Loading has to finish inside Logged, or the message would come after the
                // recording had ended.
                FinishLoading();
            }));
        Effects.playUISfx<UIImageSfxObj, UIImageSfxMono>(Sfx.Hit, _button.Transform, Assert.Null, Call("complete"));
        // A failed play still reports its end. The six are 999, Hit without a parent, Heal, 2:99,
        // Beam and Hit asked for as an image effect.
        Until(() => Calls.Count == 6);
        QXMemoryMgr.instance.onCallBackLowMemory();
        Assert.Empty(Pooled());
    }

    [Fact]
    public void Pools_go_longest_unused_first_and_also_when_their_effect_went_with_its_window()
    {
        var window = new SceneObject("window", UIRoot.Current.Object);
        Play(Sfx.RewardGlow, window);
        foreach (var id in new[] { Sfx.Unlock, Sfx.Sparkle, Sfx.Hit })
        {
            // The pause gives each effect its own time of last use, so it is certain which pool
            // has been idle longest.
            Pass(0.1);
            Play(id, _button)!.discard();
        }
        Effects.clearFreeCache(2);
        Assert.Equal(["sfx_1_2", "sfx_1_4"], Pooled());
        // The glow is never discarded but goes down with its window; its pool must still count as
        // free, or clearing to 0 would leave it behind.
        window.Destroy();
        Effects.clearFreeCache(0);
        Assert.Empty(Pooled());
    }

    [Fact]
    public void A_scope_takes_its_effects_along_and_hears_no_more_of_them()
    {
        var scope = new Scope();
        var from = Vector3.Zero;
        var target = new Vector3(300, 400, 0);
        Transform? flyer = null;
        scope.playUISfx(Sfx.RewardGlow, _button);
        scope.playUISfx<UIMoveImageSfxObj, UIMoveImageSfxMono>(Sfx.FlyingIcon, _button, icon =>
        {
            // The transform is kept here because the test needs it after the scope has ended the
            // effect.
            flyer = icon.sfxMono!.transMoveRoot;
            from = icon.sfxMono.transMoveRoot!.LocalPosition;
            icon.moveToLocalPos(target);
        }, Call("complete"));
        Pass(0.6);
        // The icon must be on its way, neither at its start nor past its target, or ending the
        // scope would not cut a flight short.
        Assert.InRange(flyer!.LocalPosition.Y, 50, target.Y);
        scope.End();
        Pass(1);
        Assert.Empty(_button.Transform.Children);
        Assert.Empty(Calls);
        // The moved part is back at its start, so the next play from the pool doesn't begin in
        // mid-flight.
        Assert.Equal(from, flyer.LocalPosition);
    }

    [Fact]
    public void A_flame_follows_a_hand_and_is_seen_again_after_its_time_in_the_pool()
    {
        var actor = Make("""<actor of="actor/actor_100.qpk#actor_100_101"/>""");
        // Played and discarded once, so that the play below gets a flame that has already been in
        // the pool.
        Play(Sfx.HandFlame, actor)!.discard();
        Assert.Null(actor.FindInChildren("flame"));
        Play(Sfx.HandFlame, actor);
        Frames(2);
        var flame = actor.Find("hand_r/flame")!;
        var rest = flame.Transform.Position;
        actor.Get<ShowcaseActorMono>()!.actorAnimator!.Play("attack", 0.3f);
        Frames(2);
        Assert.True(flame.Transform.Position.Y > rest.Y + 0.3f);
        // Being active is not enough to be seen: the bit of the flame's layer must also be set in
        // the camera's mask.
        Assert.True(flame.ActiveInHierarchy && (Camera.UsualMask >> flame.Layer & 1) == 1);
    }

    [Fact]
    public void A_building_is_seen_again_after_its_outline_also_when_that_is_cut_short()
    {
        var house = Make("""<model mesh="town/house"/>""");
        var sign = Make("""<billboard sprite="1_1"/>""");
        var effect = Play(Sfx.BuildingOutline, sign)!;
        Assert.False(sign.Get<Renderer>()!.Enabled);
        effect.discard();
        Assert.True(sign.Get<Renderer>()!.Enabled);

        var outline = Play(Sfx.BuildingOutline, house)!.sfxMono!.Object;
        Pass(0.2);
        Assert.False(house.Get<Model>()!.Enabled || outline.Get<Billboard>()!.Enabled);
        // The outline shows a flashing copy with the house's own mesh while the house's model is
        // off, so there is only one of them to see.
        Assert.True(outline.Get<Model>() is { Enabled: true, Flash.A: > 0.5f } copy && copy.Mesh == house.Get<Model>()!.Mesh);
        Pass(1.4);
        Assert.True(house.Get<Model>()!.Enabled && !outline.Get<Model>()!.Enabled);
    }

    [Fact]
    public void A_beam_reaches_from_figure_to_figure_is_hidden_with_them_and_ends_with_either()
    {
        var source = new SampleFigure(new SceneObject("source"));
        var target = new SampleFigure(new SceneObject("target"));
        var row = new ZRSfxRefObj { id = 7, sfx_index = Sfx.Beam, duration = -1, connect_src = true, play_pos = EPTBPlayPos.CENTER };
        ZRPlaySfxMgr.instance.tryLoadCacheGo(row, _ => Calls.Add("loaded"));
        // PlaySfx gives its result at once, without a callback, so the effect has to be in the
        // cache before.
        Until(() => Calls.Count > 0);
        var beam = ZRPlaySfxMgr.instance.PlaySfx(source, target, row)!;
        var end = beam.sfxMono!.Object.Find("far")!;
        source.Trans.Position = new Vector3(3, 0, 4);
        target.Trans.Position = new Vector3(-1, 0, 0);
        Frames(2);
        // The far end lies at the source, one unit above its position (3, 0, 4), and follows when
        // the figures move.
        Assert.InRange(Vector3.Distance(new Vector3(3, 1, 4), end.Transform.Position), 0, 0.01f);
        target.directSetSfxVisable(false);
        Assert.Equal(Camera.HiddenLayer, end.Layer);
        // This beam has no time limit, and discardNoTiming leaves it; clearing one of its figures
        // ends it.
        beam.discardNoTiming();
        Assert.NotNull(beam.sfxMono);
        source.Clear();
        Assert.Null(beam.sfxMono);

        Assert.Equal(["Error: sfx is not a timer sfx! sfx id: 7"], Logged(() => ZRPlaySfxMgr.instance.PlayTimerSfx(default, row, default)));
        // Durations are in milliseconds: with -1 the timed play is refused, with 500 the effect is
        // gone after 0.55 s.
        row.duration = 500;
        var timed = ZRPlaySfxMgr.instance.PlayTimerSfx(Vector3.UnitX, row, default)!;
        Assert.Equal((Vector3.UnitX, Vector3.One), (timed.sfxMono!.Transform.Position, timed.sfxMono.Transform.LocalScale));
        Pass(0.55);
        Assert.Null(timed.sfxMono);
    }

    [Fact]
    public void A_burst_scatters_flies_to_its_target_and_tells_once_also_when_it_is_cut_short()
    {
        var pool = new Particle_Cache(_button.Transform, new(), 2, 100);
        pool.init(new SceneObject("coin", UIRoot.Current.Object).Rect);
        var scattered = new Vector2(50, 0);
        var target = new Vector2(0, 800);
        var arrivals = new List<Vector2>();
        var burst = Burst();
        // Positions are read before each frame until the burst switches itself off, so the highest
        // one shows how near a coin came to 800 without passing it.
        for (; burst.enable; Frames())
            arrivals.AddRange(pool.usedItemList.Select(static coin => coin.AnchoredPosition));
        Assert.InRange(arrivals.Max(static place => place.Y), 760, 800);
        Assert.Equal("sssfffa", string.Concat(Calls));

        Calls.Clear();
        // Cut short before any coin has scattered: no "s" is told, yet each of the three still
        // reports its flight and the whole burst its end, once.
        Burst().disable();
        Pass(0.3);
        Assert.Equal("fffa", string.Concat(Calls));
        Assert.Empty(pool.usedItemList);

        BurstParticleInfo Burst()
        {
            var info = new BurstParticleInfo(
                EParticleType.GOLD,
                pool,
                3,
                coin => Calls.Add(Vector2.Distance(coin.AnchoredPosition, scattered) < 1 ? "s" : "?"),
                _ => Calls.Add("f"),
                null,
                Call("a"));
            for (var i = 0; i < 3; i++)
                ParticleBurstAndFlyTask.dealParticle(info, Vector2.Zero, scattered, target, 0.5f, 1, 0.5f, 1, 0.1f * i);
            return info;
        }
    }

    static IEnumerable<string> Pooled() =>
        World.Roots.Single(static root => root.Name == "uiSfx_Root")
            .Transform.Children.Select(static one => one.Object.Name)
            .Distinct()
            .Order();

    UISfxObj? Play(long id, SceneObject? parent)
    {
        var effect = (UISfxObj?)null;
        // Null is a valid answer, so the effect alone can't show whether the callback has come.
        var isTold = false;
        Effects.playUISfx(id, parent?.Transform, loaded => (effect, isTold) = (loaded, true), Call("complete"));
        Until(() => isTold);
        return effect;
    }
}
