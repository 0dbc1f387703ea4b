namespace Client.Audio;

/// <summary>A sound of the pool while it plays for a row of the table.</summary>
sealed class AudioObject(AudioRefObj row, SceneObject go, AudioSource? source)
{
    /// <summary>As its template has it; fades change that of the source.</summary>
    readonly float _volume = source?.Volume ?? 1;

    public AudioRefObj Row => row;
    public SceneObject Go => go;
    public AudioSource? Source => source;

    public void Play(MixerGroup? group, double from, bool fades)
    {
        if (source != null)
        {
            (source.Group, source.Time) = (group, from);
            source.Volume = fades ? 0 : _volume;
        }
        go.Active = true;
        if (fades)
            source?.Fade(row.fade_in_tar_value > 0 ? row.fade_in_tar_value : _volume, row.fade_in_time);
    }

    public void Stop()
    {
        if (!go.Exists())
            return;
        go.Active = false;
        source?.Volume = _volume;
    }
}

/// <summary>A pool for each sound, as large as the row asks that is played first.</summary>
sealed class AudioPools(string rootName) : TemplatePools<GAudioIndex>(rootName, static () => GAudioResObjCore.instance, minCacheCount: 2, maxCacheCount: 30)
{
    readonly Dictionary<BasicResIndexInfo, AudioRefObj> _rows = [];

    public SceneObject Parent => Root;

    public void Pop(AudioRefObj row, Action<SceneObject?> onLoaded)
    {
        _rows.TryAdd(row.audio_index, row);
        popItem(row.audio_index, (_, sound) => onLoaded(sound));
    }

    protected override (int Min, int Max) CountsOf(BasicResIndexInfo index) => (_rows[index].min_cache_count, _rows[index].max_cache_count);
}

public sealed class GAudioResObjCore() : TemplateResObjCore<GAudioIndex>(static () => GameResCore.instance)
{
    public static GAudioResObjCore instance => PTBSingleton<GAudioResObjCore>.instance;
}
