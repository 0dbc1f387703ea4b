/*
 * Runs showcase stages with the real content: sets, figures, props, animations and failures. Each
 * Borrower plays a window that takes a stage and a texture camera, asks for a set with figures,
 * and gives both back on Close. Loading spans frames, so Show in the test class waits until the
 * borrower's Result is set. Stages, figures and sets are reused between windows, which is why many
 * tests close one and then look at what is left or what the next one gets.
 */
using System.Numerics;
using Engine;
using Tables;

namespace Tests;

public sealed class ShowcaseTests : ContentTest
{
    /// <summary>
    /// The first four numbers name sets in use below, then come the figures; main id first, sub id
    /// second.
    /// </summary>
    static readonly GActorIndex s_plain = new(1, 1),
        s_hall = new(1, 3),
        s_room = new(1, 26),
        s_hero = new(100, 101),
        s_lady = new(200, 201);

    [Fact]
    public void Three_stages_show_each_its_own_figure_in_the_shape_of_its_frame()
    {
        var place = new SceneObject("place").Add<Scene>();
        Borrower[] windows = [Open(s_plain, s_hero), Open(s_plain, s_lady), Open(s_plain, s_hero)];
        // The scene that was active stays so while the stages load theirs, and unloading it must
        // not promote one of those.
        Assert.Same(place, Scene.Active);
        place.Unload();
        Assert.Null(Scene.Active);
        foreach (var window in windows)
        {
            var camera = window.Stage.useCamera!;
            Assert.True(window.Result == true && window.Stage.isLoaded);
            // The frame is 300 by 900, and the texture takes its shape.
            Assert.Equal(window.Frame.Texture!.Width * 3, window.Frame.Texture.Height);
            // Of the three figures, each camera may have just its own within the picture and short
            // of its far plane, so stages must stand far enough apart.
            Assert.Equal(window.Figures, windows.Select(static one => one.Figures[0]).Where(figure =>
                camera.WorldToViewport(figure.Transform.Position + Vector3.UnitY * 1.4f) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 } seen
                && seen.Z < camera.Far));
        }
    }

    [Fact]
    public void A_camera_takes_the_shadows_and_the_haze_that_its_set_names() =>
        Assert.True(Open(new(1, 10), s_hero).Stage.useCamera is { HasHaze: false, ShadowDistance: 9 });

    [Fact]
    public void The_copy_that_is_seen_answers_to_a_hero_s_number()
    {
        var first = Open(s_plain, s_hero);
        var second = Open(s_plain, s_hero);
        var third = Open(s_plain, s_hero);
        first.Close();
        third.Close();
        // Of three copies with number 101, one is now put away and one destroyed; the call must
        // reach neither, but the one still on show.
        third.Figures[0].Destroy();
        AnimationRegisterCenter.instance.doAnimatorCrossFadePlay(101, "win");
        Pass(0.1);
        // After a tenth of a second the cross fade still runs, so the new move is Next and the old
        // one Current.
        Assert.True(second.Animator.Next.Is("win") && second.Animator.Current.Is("Start"));
    }

    [Fact]
    public void A_tapped_figure_makes_a_move_with_its_sound_on_the_frame_and_stands_again()
    {
        var window = Open(s_plain, s_hero);
        // With one name in the list the random choice is certain.
        window.Figures[0].Get<GTDMonoBodyTdShowClicker>()!.randomAnimNameList = ["bow"];
        var sound = window.Animator.Clips.Find(static clip => clip.Name == "bow")!.Events[0];
        ShowcaseUtil.inputDealer.OnClick(window.Animator.Object, null!);
        Until(static () => AllObjects().Exists(static one => one.Get<AudioSource>() is { IsRunning: true }));
        // The sound has only just begun, so the clip must stand at the time of its event, give or
        // take about a frame.
        Assert.Equal(sound.Time, window.Animator.Current.Time, 0.04f);
        Pass(4);
        Assert.True(window.Animator.Current.Is("Start"));
    }

    /// <summary>
    /// In turn: no set named, a set that does not exist, one without the expected component, and a
    /// figure that does not exist.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100, 101, "设置template时，_templateIndex为空 0:0")]
    [InlineData(1, 99, 100, 101, "_m_templateIndex id 错误1:99")]
    [InlineData(2, 1, 100, 101, "加载的template上，没有ShowcaseTemplateRegisterSingleMono")]
    [InlineData(1, 1, 100, 99, "Showcase角色加载失败 key:actor/actor_100.qpk/actor_100_99")]
    public void What_is_missing_is_logged_and_reported_and_the_stage_serves_again(
        int setMain, int setSub, int actorMain, int actorSub, string error)
    {
        // A good show comes first, so the failure also has to clear away a figure that was already
        // standing.
        var window = Open(s_plain, s_lady);
        Assert.Contains("Error: " + error, Logged(() => Show(window, new(setMain, setSub), new GActorIndex(actorMain, actorSub))));
        Assert.False(window.Result);
        // A failed show leaves no figure running, not even the one from before.
        Assert.DoesNotContain(AllObjects(), static one => one.Get<ShowcaseActorMono>() is { IsRunning: true });
        Show(window, s_plain, s_lady);
        Assert.True(window.Result);
    }

    [Fact]
    public void Without_its_scene_everybody_is_told_and_a_prop_stays_inside_the_bundles()
    {
        var stage = ShowcaseMgr.getAvailableInstance();
        var results = new List<bool>();
        var row = GRefdataCoreMgr.instance.getTDSceneRefByPlayerLevel(Protocol.ETDSceneType.SHOWCASE, 0)!;
        // Changes the shared table row itself, so the stage looks for a scene that is not there
        // until the number is set to 1 below.
        row.td_scene_idx.subId = 99;
        stage.warmUp(results.Add);
        Until(() => results.Count == 1);
        // A failed warm-up must not keep the stage taken.
        Assert.False(stage.inUse);
        stage.putCameraAt(null, s_plain, onAllDone: results.Add);
        Until(() => results.Count == 2);

        row.td_scene_idx.subId = 1;
        var lines = Logged(() =>
        {
            // The scene can be loaded now, but the prop's path climbs out of the bundles' folder;
            // it is refused with a single error and the whole show reports false.
            stage.putCameraAt(null, s_hall, null, [new("../game/actor/actor_2.qpk", "actor_2_1")], onAllDone: results.Add);
            Until(() => results.Count == 3);
        });
        Assert.Equal([false, false, false], results);
        Assert.StartsWith("Error: Showcase场景物体加载失败 key：", Assert.Single(lines, static line => line.StartsWith("Error")));
    }

    [Fact]
    public void Windows_that_close_early_or_often_and_a_new_login_leave_nothing_in_use()
    {
        // Closing after 0 to 3 frames catches the load at different stages.
        for (var frames = 0; frames < 4; frames++)
        {
            var early = new Borrower();
            early.Show(s_hall, s_hero, s_lady);
            Frames(frames);
            early.Close();
            // Closing answers a show that is still loading, so its caller is not left waiting.
            Assert.NotNull(early.Result);
            Pass(0.1);
            Assert.DoesNotContain(AllObjects(), static one =>
                one.Get<ShowcaseActorMono>() is { IsRunning: true } || one.Get<Camera>() is { IsRunning: true });
        }
        // One round fills the caches before counting; fifty more must then add no object and no
        // texture.
        Open(s_hall, s_hero, s_lady).Close();
        var objects = AllObjects().ToHashSet();
        var textures = World.Device.Graphics.TextureCount;
        for (var i = 0; i < 50; i++)
            Open(s_hall, s_hero, s_lady).Close();
        Assert.Equal(objects, AllObjects().ToHashSet());
        Assert.Equal(textures, World.Device.Graphics.TextureCount);

        // Whoever leaves the game meanwhile has hidden it.
        ShowcaseMgr.discardAllShowcaseMgr();
        for (var frames = 0; frames < 8; frames++)
        {
            var early = new Borrower();
            early.Show(s_hall, s_hero);
            Frames(frames);
            early.Close();
            // Closed stages, even those closed while loading, count as unused, so discarding them
            // logs nothing.
            Assert.Empty(Logged(ShowcaseMgr.discardAllShowcaseMgr));
        }

        var open = Open(s_hall, s_hero);
        Assert.Equal(["Error: Showcase还在使用的时候就被Discard了，可能是使用的地方没有回收"], Logged(ShowcaseMgr.discardAllShowcaseMgr));
        Assert.DoesNotContain(AllObjects(), static one => one.Get<ShowcaseActorMono>() != null || one.Get<ShowcaseTemplateMono>() != null);
        var next = Open(s_hall, s_hero);
        // This window's stage was discarded under it; closing it late must not disturb the stage
        // opened since.
        open.Close();
        Assert.True(next.Result == true && next.Figures[0].ActiveInHierarchy && next.Stage.useCamera!.IsRunning);
    }

    [Fact]
    public void A_stage_changes_sets_under_the_same_figures_and_makes_anew_what_died_with_the_scene()
    {
        var window = Open(s_plain, s_hero);
        var hero = window.Figures[0];
        var plain = window.Stage.templateMono!;
        // Makes the set go when it is replaced, where it would otherwise be kept.
        plain.discardTemplateWhenHide = true;
        Show(window, s_hall, s_hero);
        Assert.True(plain.IsDestroyed);
        // The figure is the same object as before, only moved to the new set's first place.
        Assert.Same(window.Stage.templateMono!.actorPlaceholders[0], hero.Transform.Parent);

        window.Close();
        // The set dies with the scene, but the put-away figure outlives it and is shown again.
        GTDAddSceneShowcase.instance.forceQuitAddScene();
        var again = Open(s_hall, s_hero);
        Assert.True(again.Result == true && hero.ActiveInHierarchy);

        // The null uses up the first place and the hero takes the second, so the lady, third, has
        // none. She is still handed to actorDealer, but inactive.
        Assert.Contains("Error: 尝试放置超过角色坑位的角色： 200:201", Logged(() => Show(again, s_plain, null, s_hero, s_lady)));
        Assert.Equal([true, false], again.Figures.Select(static figure => figure.ActiveInHierarchy));
    }

    [Fact]
    public void Clips_wait_for_the_set_and_moves_end_with_the_stage()
    {
        var window = new Borrower();
        var stage = window.Stage;
        window.Show(s_hall, s_hero);
        // The set is not loaded yet; the request is kept and played once it is.
        stage.playTemplateAnimation_SwitchState_Enter();
        Until(() => window.Result != null);
        var set = stage.templateMono!;
        var hero = window.Figures[0].Transform;
        Assert.True(set.templateAnimation!.IsPlaying);

        // The set has no place 5, so the callback comes at once and the hero stays free for the
        // next move.
        stage.moveActor(s_hero, 0, 5, 1, Call("nowhere"));
        stage.moveActor(s_hero, 0, 2, 1, Call("moved"));
        Assert.Equal(["nowhere"], Calls);
        Assert.Equal(1, SecondsUntil("moved"), 0.05);
        Assert.Same(set.actorPlaceholders[2], hero.Parent);
        Assert.InRange(hero.LocalPosition.Length(), 0, 0.001f);

        stage.moveActor(s_hero, 2, 1, 1);
        window.Close();
        // Longer than the move, which would otherwise end by putting the hero back under the set.
        Pass(1.5);
        Assert.Equal("Showcase_GO_Actor_CacheRoot", hero.Parent!.Object.Name);
        Assert.Equal(
            ["Error: playTemplateAnimation_SwitchState_Quit()前，需要先调用putCameraAt"],
            Logged(stage.playTemplateAnimation_SwitchState_Quit));
    }

    /// <summary>
    /// Replacing the figure with or without closing first must both undo the close-up.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_close_up_ends_with_its_show(bool isClosed)
    {
        var window = Open(s_room, s_hero);
        var place = window.Figures[0].Transform;
        var far = place.Position;
        window.Stage.playTemplateAnimation_SwitchState_Enter();
        Pass(1.5);
        Assert.NotEqual(far, place.Position);

        if (isClosed)
            window.Close();
        Show(window, s_room, s_lady);

        // The lady stands where the hero stood before the animation, so the set's places were put
        // back.
        Assert.Equal(far, window.Figures[0].Transform.Position);
    }

    Borrower Open(GActorIndex set, params GActorIndex?[] actors)
    {
        var window = new Borrower();
        Show(window, set, actors);
        return window;
    }

    void Show(Borrower window, GActorIndex set, params GActorIndex?[] actors)
    {
        // Result is null until the stage reports, whether with success or failure.
        window.Show(set, actors);
        Until(() => window.Result != null);
    }

    /// <summary>What a window does with a stage.</summary>
    sealed class Borrower
    {
        readonly RTCameraController _camera = RTCameraController.getAvailableInstance();

        public Borrower()
        {
            // Sized before the camera is fitted, since the texture takes its shape from the frame.
            Frame.Rect.SetSize(new Vector2(300, 900));
            _camera.FitTo(Frame);
        }

        public ShowcaseMgr Stage { get; } = ShowcaseMgr.getAvailableInstance();
        public RawImage Frame { get; } = new SceneObject("frame", UIRoot.Current.Object).Add<RawImage>();
        public List<SceneObject> Figures { get; } = [];
        public bool? Result { get; private set; }
        /// <summary>
        /// Needs a shown figure; with several it is the first one handed over.
        /// </summary>
        public Animator Animator => Figures[0].Get<ShowcaseActorMono>()!.actorAnimator!;

        public void Show(GActorIndex set, params GActorIndex?[] actors)
        {
            // Cleared before the call, so that answers arriving within it are not wiped.
            Result = null;
            Figures.Clear();
            ShowcaseUtil.putRTCameraAt(
                Stage, _camera, set, actors, actorDealer: (figure, _) => Figures.Add(figure), onAllDone: isDone => Result = isDone);
        }

        public void Close()
        {
            // Result and Figures are left as they are, so tests can still look at them after
            // closing.
            ShowcaseUtil.hideShowcaseMgr(Stage, EShowcaseCameraType.RTCamera);
            _camera.hideCamera();
            Frame.Object.Destroy();
        }
    }
}
