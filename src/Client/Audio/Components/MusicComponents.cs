namespace Client.Audio;

/// <summary>Switches to a track when its object comes into sight.</summary>
[TemplateComponent]
public sealed class AudioBgMusicPlayer : Behaviour
{
    long _lastMusicId, _playing = BaseAudioMgr.g_iInvalidAudioObjectID;

    [Field] public long resID;

    /// <summary>The track before it returns afterwards, unless somebody has put on yet another.</summary>
    [Field] public bool isRecordLastAndPlayWhenDisable;

    /// <summary>From its beginning, not from where it was left.</summary>
    [Field] public bool isRePlayBgAudio;

    protected override void OnEnable()
    {
        _lastMusicId = PlayerAudioMgr.instance.getCurBGResId();
        _playing = PlayerAudioMgr.instance.playBackgroundMusic(resID, isRePlayBgAudio);
    }

    protected override void OnDisable()
    {
        if (isRecordLastAndPlayWhenDisable && PlayerAudioMgr.instance.isCurBackgroundMusic(_playing))
            PlayerAudioMgr.instance.playBackgroundMusic(_lastMusicId);
    }
}

/// <summary>Makes the sound of its object the music of the login.</summary>
[TemplateComponent]
public sealed class AudioPlatBgMusicRegister : Behaviour
{
    protected override void OnCreate() => PlayerAudioMgr.instance.registPlatBgMusic(Object);
    protected override void OnDestroy() => PlayerAudioMgr.instance.unRegistPlatBgMusic(Object);
}

/// <summary>Turns the music down while its object is seen.</summary>
[TemplateComponent]
public sealed class BGAudioVolumeCtrlMono : Behaviour
{
    bool _isDown;

    [Field] public float bgAudioVolume = 1;

    /// <summary>Real seconds after which the music returns anyway; 0 for never.</summary>
    [Field] public float recoverDelay;

    protected override void OnEnable()
    {
        PlayerAudioMgr.instance.changeBgAudioVolumeForShortTime(bgAudioVolume);
        _isDown = true;
        if (recoverDelay > 0)
            QXTask.doInUpdate(Recover, recoverDelay);
    }

    protected override void OnDisable() => Recover();

    void Recover()
    {
        if (_isDown)
            PlayerAudioMgr.instance.recoveerBgAudioVolume();
        _isDown = false;
    }
}
