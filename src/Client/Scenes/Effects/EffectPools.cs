namespace Client.Scenes;

/// <summary>A pool for each effect whose root has the component.</summary>
abstract class EffectPools<TMono>(string rootName) : TemplatePools<GSfxIndex>(rootName, static () => GSfxResObjCore.instance, Fewest, Most)
    where TMono : Behaviour
{
    /// <summary>An effect may ask for more than these, but not for less.</summary>
    const int Fewest = 2, Most = 30;

    (int Min, int Max) _asked;

    protected abstract (int Min, int Max) CountsOf(BasicResIndexInfo index, TMono sample);

    protected override void LoadResource(BasicResIndexInfo index, Action<Template?> onLoaded) => base.LoadResource(index, template =>
    {
        var sample = template?.Make(Root);
        var mono = sample?.Get<TMono>();
        if (mono != null)
            _asked = CountsOf(index, mono);
        else
            Log.Error(sample == null
                ? $"create cache faild, sfxGo is null: {index}"
                : $"GSfxIndex: {index.mainId} - {index.subId} GetComponent<{typeof(TMono).Name}> Error!");
        sample?.Destroy();
        onLoaded(mono == null ? null : template);
    });

    protected override GameObject_Cache CreateCache(BasicResIndexInfo index, Template asset) =>
        new(index, Root, Math.Max(_asked.Min, Fewest), Math.Max(_asked.Max, Most));
}

/// <summary>As large as their templates ask.</summary>
sealed class UISfxGoCache_CacheMgr(string rootName) : EffectPools<UISfxMono>(rootName)
{
    protected override (int, int) CountsOf(BasicResIndexInfo index, UISfxMono sample) => (sample.min_cache_count, sample.max_cache_count);
}
