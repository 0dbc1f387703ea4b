namespace Client.Audio;

/// <summary>Plays the sounds that the clips and moves of its object name.</summary>
[TemplateComponent]
public sealed class AnimatorAudioPlay : Behaviour
{
    readonly List<long> _started = [];

    /// <summary>Its sounds end when it goes out of sight.</summary>
    [Field] public bool disableStop = true;

    /// <summary>Each sound ends those before it.</summary>
    [Field] public bool stopLastAudio;

    [Callable]
    public void PlayAudioClip(int resId)
    {
        if (stopLastAudio)
            StopAllAudios();
        _started.Add(PlayerAudioMgr.instance.playClip(resId));
    }

    [Callable]
    public void StopAllAudios()
    {
        _started.ForEach(static id => PlayerAudioMgr.instance.stopClip(id));
        _started.Clear();
    }

    protected override void OnDisable()
    {
        if (disableStop)
            StopAllAudios();
        _started.Clear();
    }
}
