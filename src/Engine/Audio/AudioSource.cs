namespace Engine;

/// <summary>Plays a clip, by itself when its object is activated, and falls silent when that is deactivated.</summary>
public sealed class AudioSource : Behaviour
{
    Voice? _voice;
    double _from;

    [Field] public AudioClip? Clip { get; set; }

    /// <summary>0 to 1, or a little more.</summary>
    [Field]
    public float Volume
    {
        get;
        set
        {
            field = value;
            if (_voice != null)
                _voice.Volume = value;
        }
    } = 1;

    [Field]
    public float Pitch
    {
        get;
        set
        {
            field = value;
            if (_voice != null)
                _voice.Pitch = value;
        }
    } = 1;

    [Field]
    public bool Loops
    {
        get;
        set
        {
            field = value;
            if (_voice != null)
                _voice.Loops = value;
        }
    }

    /// <summary>Null goes to the device as it is.</summary>
    [Field]
    public MixerGroup? Group
    {
        get;
        set
        {
            field = value;
            if (_voice != null)
                _voice.Group = value;
        }
    }

    [Field] public bool PlaysAtOnce { get; set; } = true;

    public bool IsPlaying => _voice is { IsPlaying: true };

    /// <summary>Seconds of the clip. Set while it is silent, this is where it starts next time.</summary>
    public double Time
    {
        get => IsPlaying ? _voice!.Time : _from;
        set
        {
            _from = value;
            if (IsPlaying)
                Play();
        }
    }

    /// <summary>Starts anew; what was playing stops.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null && IsRunning)
            _voice = World.Current.Audio.Play(Clip, Volume, Loops, Pitch, Group, _from);
        _from = 0;
    }

    public void Stop()
    {
        _voice?.Stop();
        _voice = null;
    }

    /// <summary>Moves the volume evenly; it stays there.</summary>
    public void Fade(float volume, float seconds)
    {
        var voice = _voice;
        _voice = null;
        Volume = volume;
        _voice = voice;
        voice?.Fade(volume, seconds);
    }

    protected override void OnEnable()
    {
        if (PlaysAtOnce)
            Play();
    }

    protected override void OnDisable() => Stop();
}
