/*
 * Pools effect objects by index, and lets the template itself decide how many are kept. When a
 * template has loaded, a sample is made from it, its component is read for the counts, and the
 * sample is destroyed again. A subclass only turns that component into a minimum and maximum.
 */
namespace Client.Scenes;

/// <summary>A pool for each effect whose root has the component.</summary>
abstract class EffectPools<TMono>(string rootName)
    : TemplatePools<GSfxIndex>(rootName, static () => GSfxResObjCore.instance, minCacheCount: 2, maxCacheCount: 30) where TMono : Behaviour
{
    (int Min, int Max) _asked;

    protected abstract (int Min, int Max) CountsOf(BasicResIndexInfo index, TMono sample);

    /// <summary>
    /// One field holds the counts of the template examined last, whatever its index, so they must
    /// be read before another load calls back.
    /// </summary>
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
        // A template without the component is passed on as null, as if it had not loaded.
        onLoaded(mono == null ? null : template);
    });

    protected sealed override (int Min, int Max) CountsOf(BasicResIndexInfo index) => _asked;
}

/// <summary>As large as their templates ask.</summary>
sealed class UISfxGoCache_CacheMgr(string rootName) : EffectPools<UISfxMono>(rootName)
{
    protected override (int, int) CountsOf(BasicResIndexInfo index, UISfxMono sample) => (sample.min_cache_count, sample.max_cache_count);
}
