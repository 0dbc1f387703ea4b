/*
 * Checks the scripts that animate pictures, tints, sprites, animators and sounds. A test loads a
 * scene or makes a small tree from markup, moves time on with Frames or Pass, and then reads what
 * the scripts left on the components beside them. The registers, the animation manager and the
 * music player are reached through shared instances, so those tests also depend on when an object
 * is switched on or off. Expected values follow from the times and lengths written in the markup.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class EffectScriptTests : ContentTest
{
    [Fact]
    public void In_the_sample_clouds_wrap_the_eagle_takes_turns_and_walkers_are_used_again()
    {
        var wraps = 0;
        var states = new List<string>();
        // A set of objects, not a count: a walker that is used again adds nothing, which is how
        // reuse shows.
        var walkers = new HashSet<SceneObject>();
        var arrivals = 0;
        var rains = new HashSet<bool>();
        Assert.DoesNotContain(Logged(() =>
        {
            var scene = SceneLoader.Load("scenes/sample.qpk", "effects")!.Object;
            var cloud = scene.FindInChildren("low_cloud")!.Transform;
            var road = scene.Find("road")!;
            scene.FindInChildren("eagle")!.Get<Animator>()!.Entered += state => states.Add(state.Name);
            Pass(0.1);
            var x = 0f;
            var walking = 0;
            // 600 steps of 0.05 s make 30 s of scene time.
            for (var step = 0; step < 600; step++)
            {
                Frames(1, 0.05);
                // Only a fall in x of more than 40 within one step counts as a wrap; ordinary
                // drift is far smaller.
                wraps += cloud.Position.X < x - 40 ? 1 : 0;
                var seen = road.GetInChildren<RAF_SFX_SceneObjectPath>();
                walkers.UnionWith(seen.Select(static walker => walker.Object));
                // A drop in the number of walkers counts as arrivals, and growth is cut to zero.
                // One that leaves in the same step as another enters goes unseen, so the sum is a
                // lower bound and is only compared with 3.
                arrivals += Math.Max(0, walking - seen.Count);
                rains.Add(scene.FindInChildren("rain")!.Active);
                x = cloud.Position.X;
                walking = seen.Count;
            }
            Assert.True(scene.Find("patient")!.Get<Animator>()!.Current.Is("talk"));
        }), static line => line.StartsWith("Error") || line.StartsWith("Warning"));
        // Three different walkers served more than three arrivals, and two values in rains mean
        // that the rain was seen both on and off.
        Assert.Equal((2, 3, 2), (wraps, walkers.Count, rains.Count));
        Assert.True(arrivals > 3);
        // Each state is cut down to the last character of its name. "112221111222" would match:
        // two 1s, three 2s, then one round of four 1s and three 2s. The pattern has no end mark,
        // so a round cut off by the end of the run does no harm.
        Assert.Matches("^1{2,4}2{3,5}(1{4,6}2{3,5})+", string.Concat(states.Select(static state => state[^1])));
    }

    /// <summary>
    /// The alpha runs from 0 to 1 over the length. Loop: 2.5 s of 2 leaves 0.5 s, a quarter of the
    /// way. PingPong: 1.75 s of 1 is on its way back, at 0.25. Once stays at the end, 1. With
    /// length 0 the expected value is the picture's own alpha, 0x80 or about 0.5.
    /// </summary>
    [Theory]
    [InlineData("Loop", 2, 2.5, 0.25)]
    [InlineData("PingPong", 1, 1.75, 0.25)]
    [InlineData("Once", 1, 1.75, 1)]
    [InlineData("Loop", 0, 1, 0.5)]
    public void A_colour_runs_by_its_own_clock(string wrap, float length, double seconds, float expected)
    {
        var image = Make(
                $"""
                <canvas><Image color="#FFFFFF80"/>
                  <UIMaterialAnimColor _renerer="test" _wrapMode="{wrap}" _timeLength="{length}">
                    <_colorTimeAnim startColor="#FFFFFF00"/>
                  </UIMaterialAnimColor>
                </canvas>
                """)
            .Get<Image>()!;
        Frames(10, seconds / 10);
        Assert.Equal(expected, image.Color.A, 0.01f);
    }

    [Fact]
    public void Values_reach_a_graphic_only_when_they_change_and_a_slid_picture_wraps_around()
    {
        var made = Make(
            """
            <canvas rect="100"><Image sprite="1_1" color="#FF0000"/><UIMatAnimAlpha _alpha="0.5"/>
              <UIMatAnimController _renerer="test" _animList="test slid wrong"/>
              <value name="slid"><UIMatAnimUVOffset _UVOffset="0.25 0"/></value>
              <value name="wrong"><UIMatAnimColor _propertyName="_Rim"/></value>
            </canvas>
            """,
            UIRoot.Current.Object);
        var image = made.Get<Image>()!;
        Frames();
        // Three names stand in _animList and two entries are kept. The red of the picture stays as
        // it was; only its alpha becomes 0.5.
        Assert.Equal((new Color(1, 0, 0, 0.5f), 2), (image.Color, made.Get<UIMatAnimController>()!._animList.Count));
        var corners = UIRoot.Current.Painter.List.Vertices.ToArray();
        var uv = image.Sprite!.Uv;
        // Eight corners are two quads, because a picture slid by a quarter runs over its edge.
        // With a sprite from 0 to 1 the first part would start at 0.25 and the second would end
        // there, so corners 0 and 5 share one x.
        Assert.Equal(8, corners.Length);
        Assert.Equal(float.Lerp(uv.X, uv.Z, 0.25f), corners[0].Uv.X, 0.0001f);
        Assert.Equal(corners[0].Uv.X, corners[5].Uv.X, 0.0001f);
        // The alpha script's value is still 0.5 but has not changed, so it must not write again
        // over a colour set from elsewhere.
        image.Color = Color.White;
        Frames();
        Assert.Equal(Color.White, image.Color);
    }

    [Fact]
    public void Tints_of_properties_are_taken_back_and_orders_count_from_the_canvas()
    {
        var made = Make(
            """
            <canvas sortingOrder="100">
              <RAF_SFX_ReTintColor>
                <tintObjects Object="kept" Type="Image" Color="#00FF00"/>
                <tintObjects Object="low" TintProperty="_TintColor" Color="#00FF00"/>
              </RAF_SFX_ReTintColor>
              <RAF_SFX_AutoSetOrderInLayer>
                <layerDatasList sfxRenderer="low" orderInLayer="3"/><layerDatasList sfxRenderer="high" orderInLayer="12"/>
              </RAF_SFX_AutoSetOrderInLayer>
              <image name="kept"/><particles name="low" tint="#FF0000"/><particles name="high"/>
            </canvas>
            """);
        var low = made.Find("low")!;
        var green = new Color(0, 1, 0);
        Frames();
        // The order 3 is added to the canvas's 100 and gives 103, whereas 12 comes out as 12.
        Assert.Equal((103, 12), (MaterialProperties.CanvasOrderAt(low), MaterialProperties.CanvasOrderAt(made.Find("high"))));
        Assert.Equal(green, low.Get<Renderer>()!.Tint);
        made.Active = false;
        // Switching off gives back the red only where a TintProperty was named; the image without
        // one keeps its green.
        Assert.Equal((new Color(1, 0, 0), green), (low.Get<Renderer>()!.Tint, made.Find("kept")!.Get<Image>()!.Color));
    }

    [Fact]
    public void Pictures_follow_each_other_and_none_is_left_out_after_a_long_frame()
    {
        var book = Make("""<billboard><PTBSfxAnimation animSprite="test" spriteList="1_1 1_2 1_3" interval="0.1"/></billboard>""");
        var seen = new List<string?>();
        // The sprite is read before each frame, so the readings fall at 0, 0.25, 0.5 and 0.75 s.
        // By the clock alone 0.25 s at an interval of 0.1 would skip the second picture; a frame
        // moves on by one at most, and after the last there is none.
        for (var i = 0; i < 4; i++, Frames(1, 0.25))
            seen.Add(book.Get<Billboard>()!.Sprite?.Name);
        Assert.Equal(["spt_1_1", "spt_1_2", "spt_1_3", null], seen);
    }

    [Fact]
    public void Registers_find_animators_by_the_name_they_were_made_with_and_a_later_callback_replaces_an_earlier()
    {
        const string text = """
            <animator clips="clips/common.qpk#pulse clips/common.qpk#gain"><AnimationRegisterCenterMono/>
              <AnimationGroupRegisterCenterMono><dataList id="5" aniName="gain"/></AnimationGroupRegisterCenterMono>
              <AnimationObjectMono><ani_list objType="CHILD" id="1" aniName="gain" animator="hero_77"/></AnimationObjectMono>
            </animator>
            """;
        var made = new ObjectTemplate("hero_77", text, "test").Make(UIRoot.Current.Object);
        made.Add<Group>();
        // Renamed before it is switched on, so 77 can only come from the template's name, hero_77.
        made.Name = "renamed";
        made.Active = true;
        var animator = made.Get<Animator>()!;
        var groups = AnimationGroupRegisterCenter.instance;
        Assert.Same(animator, AnimationRegisterCenter.instance.getAnimator(77));
        groups.doAnimatorStop(5);
        // The group call goes by the present name as well as the id: "another" leaves the animator
        // stopped, "renamed" starts it.
        groups.doAnimatorPlay(5, "another");
        Assert.False(animator.Enabled);
        groups.doAnimatorPlay(5, "renamed");
        Assert.True(animator.Enabled && animator.Current.Is("gain"));

        SceneAnimationObjectMgr.instance.PlayAnimation(EObjType.CHILD, 1, Call("first"));
        SceneAnimationObjectMgr.instance.PlayAnimation(EObjType.CHILD, 1, Call("second"));
        SceneAnimationObjectMgr.instance.PlayAnimation(EObjType.HERO, 1, Call("nobody"));
        // No callback may run inside the call itself, not even for HERO, which has no entry; its
        // callback comes later but before "second", which waits for the length of the clip.
        // "first" is dropped.
        Assert.Empty(Calls);
        Assert.Equal(animator.LengthOf("gain"), SecondsUntil("second"), 0.05);
        Assert.Equal(["nobody", "second"], Calls);
    }

    [Fact]
    public void Music_returns_after_a_screen_only_if_nobody_has_put_on_another()
    {
        const long login = 10002, calm = 10003, battle = 10004;
        var audio = PlayerAudioMgr.instance;
        audio.playBackgroundMusic(login);
        Pass(0.1);
        var screen = Make($"""<screen><AudioBgMusicPlayer resID="{calm}" isRecordLastAndPlayWhenDisable="yes"/></screen>""");
        Assert.Equal(calm, After(() => { }));
        Assert.Equal(login, After(() => screen.Active = false));
        After(() => screen.Active = true);
        After(() => audio.playBackgroundMusic(battle));
        // The screen would bring back login, but battle was put on while it was open, so the
        // current music is no longer the screen's own and is left alone.
        Assert.Equal(battle, After(() => screen.Active = false));

        long After(Action action)
        {
            action();
            Pass(0.1);
            return audio.getCurBGResId();
        }
    }

    [Fact]
    public void Of_a_group_one_sound_plays_and_none_for_what_is_only_switched_on_and_off()
    {
        const string text =
            """<thing><AudioGroupPlayMono resID="10003" groupID="7" audioPlayType="PlayIfNotPlaying" disableStop="yes"/></thing>""";
        // Switched off before a frame has passed, so its sound must not start at all.
        Make(text).Active = false;
        Assert.Equal(0, Sounding());
        var first = Make(text);
        Make(text);
        Assert.Equal(1, Sounding());
        // The second object is still on but does not take over: its sound was turned down when it
        // was made, not put in a queue.
        first.Active = false;
        Assert.Equal(0, Sounding());

        int Sounding()
        {
            Pass(3);
            return AllObjects().Count(static one => one.Get<AudioSource>() is { IsRunning: true });
        }
    }

    [Fact]
    public void A_sound_outlives_its_object_and_fades()
    {
        var made = Make(
            """<thing><PTBFadeAudioPlay audioSource="sound" rootGo="sound" fadeOutTime="2"/><audioSource name="sound"/></thing>""");
        // Looked up before the parent is destroyed, since it can't be found through the parent
        // afterwards.
        var sound = made.Find("sound")!;
        Frames();
        made.Destroy();
        Pass(1);
        // One second of a fade of two leaves half the volume; after 2.1 s the sound object has to
        // be gone as well.
        Assert.Equal(0.5f, sound.Get<AudioSource>()!.Volume, 0.03f);
        Pass(1.1);
        Assert.True(sound.IsDestroyed);
    }
}
