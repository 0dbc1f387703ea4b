/*
 * Plays music and clips through the audio manager and checks them by the voices that sound, the
 * handles returned and the volumes of the mixer. Clips load while frames run, so a test waits with
 * Started until a sound is really playing, then uses Frames to let time pass for fades and
 * endings.
 */
using Client.App;
using Client.Audio;
using Client.Config;
using Client.Resources;
using Client.UI;
using Engine;
using Tables;

namespace Tests;

public sealed class AudioMgrTests : PumpTest
{
    const long City = 1003, Battle = 10004, Click = 1002;

    readonly FrameLoop _loop;

    static PlayerAudioMgr Mgr => PlayerAudioMgr.instance;

    /// <summary>
    /// Reads only the two sound tables from the packaged bundle, then runs frames until the game's
    /// resources are ready.
    /// </summary>
    public AudioMgrTests()
    {
        _loop = new FrameLoop();
        var bundle = Bundle.Find(TableLoader.BundlePath)!;
        foreach (var table in new RefCore[] { GRefdataCoreMgr.instance.audioMap, GRefdataCoreMgr.instance.audioGroupRefCore })
            table.Read(name => bundle.Bytes(name));
        var ready = GameResCore.instance.init();
        Until(() => ready.IsCompleted);
    }

    /// <summary>Files are read beside the frames.</summary>
    void Until(Func<bool> isMet)
    {
        for (var patience = new Patience(); !isMet(); _loop.RunFrame())
            patience.Check();
    }

    /// <summary>
    /// Takes the handle from a play call and gives it back once it sounds. A refused sound has the
    /// handle -1.
    /// </summary>
    long Started(long sound)
    {
        Until(() => Mgr.isAudioPlaying(sound));
        return sound;
    }

    [Fact]
    public void A_track_fades_out_and_later_goes_on_where_it_was_left()
    {
        var city = Started(Mgr.playBackgroundMusic(City));
        Frames(180);
        Assert.Equal((true, City), (Mgr.isAudioPlaying(city), Mgr.getCurBGResId()));
        // Asking for the current track again returns the same handle, even with restart.
        Assert.Equal(city, Mgr.playBackgroundMusic(City, restart: true));

        var battle = Started(Mgr.playBackgroundMusic(Battle));
        // Both tracks sound while the old one fades; 200 frames later only the new one is left.
        Assert.Equal(2, World.Audio.VoiceCount);
        Frames(200);
        Assert.Equal((1, false), (World.Audio.VoiceCount, Mgr.isAudioPlaying(city)));
        // The city track is no longer the current one, so stopping it changes nothing. Stopping
        // the battle track brings the city back.
        Mgr.stopCurAndPlayLastBackgroundMusic(city);
        Assert.Equal(Battle, Mgr.getCurBGResId());
        Mgr.stopCurAndPlayLastBackgroundMusic(battle);
        Frames(3);
        Assert.Equal(City, Mgr.getCurBGResId());
        var source = Assert.Single(World.Roots.SelectMany(root => root.GetInChildren<AudioSource>()), one =>
            one.IsPlaying && one.Clip!.Name == "city");
        // A track begun anew would be near 0 after three frames. The range lies about where the
        // city was when it was left.
        Assert.InRange(source.Time, 2.9, 3.5);

        // The next place has the same track.
        Mgr.stopBackgroundMusic();
        // Playing right after the stop keeps the same source going, with no second voice beside
        // it.
        Mgr.playBackgroundMusic(City);
        Frames(200);
        Assert.Equal((true, 1), (source.IsPlaying, World.Audio.VoiceCount));
    }

    [Fact]
    public void A_sound_ends_by_itself_and_one_stopped_before_it_came_never_sounds()
    {
        Assert.Equal(-1, Mgr.playClip(77777));
        var one = Mgr.playClip(Click);
        // Four at once would only be louder.
        Assert.Equal(-1, Mgr.playClip(Click));
        Started(one);
        Frames(600);
        Assert.Equal((false, 0), (Mgr.isAudioPlaying(one), World.Audio.VoiceCount));

        // While the group still plays the clip, the second call is refused with -1. Once the group
        // is stopped, the same call is accepted.
        var first = Started(AudioGroupPlayMgr.instance.PlayClip(Click, 5));
        Assert.Equal(-1, AudioGroupPlayMgr.instance.PlayClipIfNotPlaying(Click, 5));
        AudioGroupPlayMgr.instance.StopGroup(5);
        Assert.False(Mgr.isAudioPlaying(first));
        Assert.NotEqual(-1, AudioGroupPlayMgr.instance.PlayClipIfNotPlaying(Click, 5));
    }

    [Fact]
    public void A_sound_that_is_often_heard_has_as_many_copies_ready_as_its_row_asks()
    {
        // The row must be changed before the clip is first played. The count includes inactive
        // copies, since the waiting ones don't sound.
        GRefdataCoreMgr.instance.audioMap.getRef(Click)!.min_cache_count = 7;
        Started(Mgr.playClip(Click));
        Assert.Equal(
            7,
            World.Roots.Single(static root => root.Name == "audio_root").GetInChildren<AudioSource>(includeInactive: true).Count);
    }

    [Fact]
    public void A_click_sounds_and_the_switches_work_at_once()
    {
        Mgr.Begin();
        Until(() => Mgr.getAudioMixerGroup(1) != null);
        var mixer = Bundle.Find<Mixer>("audio/audio_mixer.qpk", "audiomixer_main")!;
        float Volume(string name) => mixer.Parameters[name].Volume;
        Assert.Equal((0, 0), (Volume("music_main_volume"), Volume("effect_main_volume")));
        GameSetting.instance.usingBgAudio = false;
        GameSetting.instance.audioValue = 0.5f;
        // The music switch takes the music to -80, which is silence. An effect value of 0.5 gives
        // about -12, as 40·log10(0.5) does, and not the -6 of 20·log10(0.5).
        Assert.Equal(-80, Volume("music_main_volume"));
        Assert.InRange(Volume("effect_main_volume"), -13, -11);

        var button = new SceneObject("button", UIRoot.Current.Object);
        button.Add<KVCNVEventTriggerListener>();
        UIRoot.Current.Events.Click(button);
        // No frame runs between the click and this check, so the sound has to start within the
        // click itself.
        Assert.Equal(1, World.Audio.VoiceCount);

        Started(Mgr.playBackgroundMusic(City));
        var music = Assert.Single(World.Roots.SelectMany(root => root.GetInChildren<AudioSource>()), one => one.Clip!.Name == "city");
        Assert.Equal("Music", music.Group?.Name);
    }
}
