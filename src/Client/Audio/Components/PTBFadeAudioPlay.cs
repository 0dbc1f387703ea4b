namespace Client.Audio;

/// <summary>Lets a sound outlive this component, and fades it out then.</summary>
[TemplateComponent]
public sealed class PTBFadeAudioPlay : Behaviour
{
    [Field] public AudioSource? audioSource;

    /// <summary>In real seconds.</summary>
    [Field] public float fadeOutTime;

    /// <summary>Holds the sound. It leaves its scene, so as not to go with it.</summary>
    [Field] public SceneObject? rootGo;

    protected override void OnStart()
    {
        if (rootGo.Exists())
            rootGo.Transform.SetParent(null);
    }

    protected override void OnDestroy() =>
        KVMonoTaskMgr.instance.addMonoTask(new PTBMonoTaskFadeAudioPlay(fadeOutTime, audioSource, rootGo));
}

/// <summary>Turns a sound down evenly, and then destroys its object.</summary>
public sealed class PTBMonoTaskFadeAudioPlay(float fadeOutTime, AudioSource? source, SceneObject? root) : _IKVBaseMonoTask
{
    readonly double _start = Time.Real;
    readonly float _volume = source?.Volume ?? 0;

    public void deal()
    {
        var passed = (float)(Time.Real - _start);
        if (!source.Exists() || passed >= fadeOutTime)
        {
            root?.Destroy();
            return;
        }
        source.Volume = (1 - passed / fadeOutTime) * _volume;
        KVMonoTaskMgr.instance.addNextFrameTask(this);
    }
}
