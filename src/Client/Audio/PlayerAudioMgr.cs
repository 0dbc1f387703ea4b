using System.Numerics;

namespace Client.Audio;

/// <summary>The sounds and the music of the game. They follow the player's settings; every click sounds.</summary>
public sealed class PlayerAudioMgr() : BaseAudioMgr("audio_root")
{
    const string MusicVolume = "music_main_volume", EffectVolume = "effect_main_volume";

    static readonly Static<PlayerAudioMgr> s_instance = new(static () => new());

    readonly List<SceneObject> _platformMusic = [];
    readonly HashSet<object> _speakers = [];
    (bool IsOn, float Volume) _music = (true, 1), _effects = (true, 1);
    Dictionary<long, MixerGroup> _groups = [];
    SceneObject? _clickSound;
    Mixer? _mixer;

    public static PlayerAudioMgr instance => s_instance.Value;

    /// <summary>Takes up the player's settings, now and after each change, and hears the clicks.</summary>
    public void Begin()
    {
        Follow(null);
        GameSetting.instance.Changed += changed => Follow(changed);
        regClickDelegate();
        initAudioMixerResource();
    }

    public async void initAudioMixerResource()
    {
        var bundle = await GameResCore.instance.loadAsset("audio/audio_mixer.qpk");
        if (bundle != null && await bundle.borrow<Mixer>("audiomixer_main") is { } mixer)
            afterLoadMixerLocal(mixer);
        else
            Log.Error("Init res: audio/audio_mixer.qpk Error!!!");
    }

    public void afterLoadMixerLocal(Mixer? mixer)
    {
        _mixer = mixer ?? _mixer;
        if (_mixer == null)
            return;
        var below = _mixer.FindGroups("Master").ToLookup(static group => group.Name);
        _groups = GRefdataCoreMgr.instance.audioGroupRefCore.refList
            .Where(row => below.Contains(row.audio_group_name))
            .ToDictionary(static row => row.id, row => below[row.audio_group_name].First());
        _platformMusic.ForEach(JoinMusic);
        chgBgAudioValue(_music.IsOn, _music.Volume);
        chgAudioValue(_effects.IsOn, _effects.Volume);
    }

    /// <param name="value">As a slider shows it: half of the way sounds about half as loud.</param>
    public void setAudioGroupParaVolume(string name, bool isOn, float value) =>
        _mixer?.SetParameter(name, isOn && value > 0 ? Math.Max(Decibels.Silence, 40 * MathF.Log10(Math.Min(value, 1))) : Decibels.Silence);

    public override MixerGroup? getAudioMixerGroup(int groupId)
    {
        var group = _groups.GetValueOrDefault(groupId);
        if (_mixer != null && group == null)
            Log.Error(_groups.Count == 0 ? "AudioMixer 未初始化时被调用" : "AudioMixer 未找到指定的AudioMixerGroup");
        return group;
    }

    public void transitionAudioMixerSnapshots(string sname, float time) => _mixer?.ChangeTo(sname, time);

    /// <summary>The music stays quiet until all for whom it was held back have given it back.</summary>
    public void HoldMusicBack(object speaker)
    {
        _speakers.Add(speaker);
        transitionAudioMixerSnapshots("dialogue", 0.15f);
    }

    public void GiveMusicBack(object speaker)
    {
        if (_speakers.Remove(speaker) && _speakers.Count == 0)
            transitionAudioMixerSnapshots("usual", 1.5f);
    }

    public void regClickDelegate() => KVMsgSys.RegisterMsg(KVMsgType.UI_CLICK, _onUiClick);

    /// <summary>A second click cuts the sound of the first one short.</summary>
    public void playCommonBtnClickSound()
    {
        if (!_clickSound.Exists())
        {
            var sound = PTBPLoginCommonInfo.instance.obj.commonClickSoundPrefab;
            _clickSound = Bundle.Find<Template>(sound.assetPath, sound.objName)?.Make(Root);
        }
        if (_clickSound == null)
            return;
        _clickSound.Get<AudioSource>()?.Group = _mixer?.FindGroups("Interface").FirstOrDefault();
        _clickSound.Active = false;
        _clickSound.Active = true;
    }

    public override void chgBgAudioValue(bool isUsingAudio, float value)
    {
        _music = (isUsingAudio, value);
        recoveerBgAudioVolume();
    }

    public override void chgAudioValue(bool isUsingAudio, float value)
    {
        _effects = (isUsingAudio, value);
        setAudioGroupParaVolume(EffectVolume, isUsingAudio, value);
    }

    /// <summary>Holds until <see cref="recoveerBgAudioVolume"/>, or a change of the settings.</summary>
    public void changeBgAudioVolumeForShortTime(float volume) => setAudioGroupParaVolume(MusicVolume, _music.IsOn, volume);
    public void recoveerBgAudioVolume() => setAudioGroupParaVolume(MusicVolume, _music.IsOn, _music.Volume);

    /// <summary>The place on the ground that the player looks at, as of the last <see cref="RefreshPlayingWithScreen"/>.</summary>
    public Vector3 audioPlayCenterPos { get; private set; }

    public void RefreshPlayingWithScreen()
    {
        if (PTBCameraController.instance is { controlCamera: not null } view)
            audioPlayCenterPos = view.getGroundPos(World.Current.Device.ScreenSize / 2, 0);
        else
            Log.Error("需要先设置controlCamera");
    }

    /// <summary>Music that belongs to an object of its own, such as the login's.</summary>
    public void registPlatBgMusic(SceneObject music)
    {
        _platformMusic.Add(music);
        JoinMusic(music);
    }

    public void unRegistPlatBgMusic(SceneObject music) => _platformMusic.Remove(music);
    public void playPlatBgMusic() => _platformMusic.ForEach(static music => music.Active = true);
    public void stopPlatBgMusic() => _platformMusic.ForEach(static music => music.Active = false);

    public override void discard()
    {
        KVMsgSys.UnregisterMsg(KVMsgType.UI_CLICK, _onUiClick);
        base.discard();
    }

    protected override void _onStopClip(long id) => AudioGroupPlayMgr.instance.onAudioStop(id);

    void JoinMusic(SceneObject music) => music.Get<AudioSource>()?.Group = _mixer?.FindGroups("Music").FirstOrDefault();

    void _onUiClick(object?[] args)
    {
        if (args is not [SceneObject clicked, ..])
            return;
        var own = clicked.Get<BaseBtnClickSound>();
        if (own is { IsPlaySound: false })
            return;
        // Before the login there is no table of sounds yet.
        if (own == null || playClip(own.GetSoundResID) == g_iInvalidAudioObjectID)
            playCommonBtnClickSound();
    }

    void Follow(EGameSetting? changed)
    {
        var settings = GameSetting.instance;
        if (changed is null or EGameSetting.IS_USING_BG_AUDIO or EGameSetting.BG_AUDIO_VALUE)
            chgBgAudioValue(settings.usingBgAudio, settings.bgAudioValue);
        if (changed is null or EGameSetting.IS_USING_AUDIO or EGameSetting.AUDIO_VALUE)
            chgAudioValue(settings.usingAudio, settings.audioValue);
    }
}
