namespace Client.Audio;

public enum AudioPlayType { Play, StopOther, PlayIfNotPlaying }

/// <summary>Plays a sound of a group when its object comes into sight.</summary>
[TemplateComponent]
public sealed class AudioGroupPlayMono : Behaviour
{
    readonly List<long> _started = [];
    bool _isDue;

    [Field] public long resID, groupID;

    /// <summary>Its sounds end when it goes out of sight.</summary>
    [Field] public bool disableStop;

    /// <summary>
    /// Whether it plays at once. Otherwise it looks in the next frame, so that what is only switched on and off again stays silent.
    /// </summary>
    [Field] public bool checkImmediately;
    [Field] public AudioPlayType audioPlayType;

    protected override void OnEnable() => Ask();
    protected override void OnDisable() => Ask();

    void Ask()
    {
        _isDue = true;
        if (checkImmediately)
            Check();
        else
            QXTask.doInNextUpdate(Check);
    }

    void Check()
    {
        if (!_isDue)
            return;
        _isDue = false;
        var groups = AudioGroupPlayMgr.instance;
        if (!IsDestroyed && Object.ActiveInHierarchy)
            _started.Add(audioPlayType switch
            {
                AudioPlayType.PlayIfNotPlaying => groups.PlayClipIfNotPlaying(resID, groupID),
                AudioPlayType.StopOther => groups.PlayClipStopOther(resID, groupID),
                _ => groups.PlayClip(resID, groupID),
            });
        else if (disableStop)
        {
            _started.ForEach(groups.StopClip);
            _started.Clear();
        }
    }
}
