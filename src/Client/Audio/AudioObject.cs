namespace Client.Audio;

/// <summary>Stands on a sound of the pool, and knows what it plays for.</summary>
sealed class AudioObject : Behaviour
{
    /// <summary>As its template has it; fades change that of the source.</summary>
    float? _volume;

    /// <summary>Of the table.</summary>
    public AudioRefObj Row { get; private set; } = null!;

    /// <summary>Known before the first sound, until which a copy of the pool sleeps.</summary>
    public AudioSource? Source => Object.Get<AudioSource>();

    /// <summary>In real time: when it is to stop, or has faded out.</summary>
    public double End { get; set; }

    public void Play(AudioRefObj row, MixerGroup? group, double from, bool fades)
    {
        Row = row;
        var volume = _volume ??= Source?.Volume ?? 1;
        if (Source is { } source)
        {
            source.Group = group;
            source.Time = from;
            source.Volume = fades ? 0 : volume;
        }
        Object.Active = true;
        if (fades)
            FadeIn();
    }

    public void FadeIn() => Source?.Fade(Row.fade_in_tar_value > 0 ? Row.fade_in_tar_value : _volume ?? 1, Row.fade_in_time);

    public void FadeOut()
    {
        Source?.Fade(0, Row.fade_out_time);
        End = Time.Real + Row.fade_out_time;
    }

    public void Stop()
    {
        if (IsDestroyed)
            return;
        Object.Active = false;
        Source?.Volume = _volume ?? 1;
    }
}

/// <summary>A pool for each sound, as large as the row asks that is played first.</summary>
sealed class AudioPools(string rootName)
    : TemplatePools<GAudioIndex>(rootName, static () => GAudioResObjCore.instance, minCacheCount: 2, maxCacheCount: 30)
{
    readonly Dictionary<BasicResIndexInfo, AudioRefObj> _rows = [];

    public SceneObject Parent => Root;

    public ValueTask<SceneObject?> Pop(AudioRefObj row)
    {
        _rows.TryAdd(row.audio_index, row);
        return popItem(row.audio_index);
    }

    protected override (int Min, int Max) CountsOf(BasicResIndexInfo index) => (_rows[index].min_cache_count, _rows[index].max_cache_count);
}

public sealed class GAudioResObjCore() : TemplateResObjCore<GAudioIndex>(static () => GameResCore.instance)
{
    public static GAudioResObjCore instance => PTBSingleton<GAudioResObjCore>.instance;
}
