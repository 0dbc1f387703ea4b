/*
 * Ties the general pool controller to templates of one index type. LoadResource checks the index,
 * has the matching resource core load it and hands the template or null to its callback, while
 * CreateCache works out the limits of the pool for an index. The sealed classes supply the index
 * type, the core and the usual limits.
 */
namespace Client.Resources;

/// <summary>A pool of copies for each template of one kind.</summary>
public abstract class TemplatePools<TIndex>(
    string rootFolderName, Func<TemplateResObjCore<TIndex>> core, int minCacheCount, int maxCacheCount)
    : CacheControllerMgr<SceneObject, Template, GameObject_Cache>(rootFolderName) where TIndex : BasicResIndexInfo, new()
{
    protected override void LoadResource(BasicResIndexInfo index, Action<Template?> onLoaded)
    {
        // A null, foreign or invalid index ends below, where the callback still gets its answer:
        // null.
        if (index is TIndex && index.isValid())
        {
            // The core is asked for at each load, not at construction. A loaded object that is no
            // Template arrives as null.
            core().loadObj(index, handle => onLoaded(handle.loadedInfo.obj as Template));
            return;
        }
        Log.Error($"{index} is not a {typeof(TIndex).Name}");
        onLoaded(null);
    }

    protected override GameObject_Cache CreateCache(BasicResIndexInfo index, Template asset)
    {
        var (min, max) = CountsOf(index);
        // The larger number wins on each side: with limits 2 and 100, a resource asking for 5 and
        // 50 gets 5 and 100.
        return new(index, Root, Math.Max(min, minCacheCount), Math.Max(max, maxCacheCount));
    }

    /// <summary>What a resource asks for, if that is more than the usual.</summary>
    protected virtual (int Min, int Max) CountsOf(BasicResIndexInfo index) => default;
}

/// <summary>A pool for each figure.</summary>
public sealed class GameObject_CacheMgr(string rootFolderName, int minCacheCount, int maxCacheCount)
    : TemplatePools<GActorIndex>(rootFolderName, static () => GActorPrefabResObjCore.instance, minCacheCount, maxCacheCount);

/// <summary>A pool for each effect.</summary>
public sealed class SFXGo_CacheMgr(string rootFolderName)
    : TemplatePools<GSfxIndex>(rootFolderName, static () => GSfxResObjCore.instance, minCacheCount: 2, maxCacheCount: 100)
{
    protected override void LoadResource(BasicResIndexInfo index, Action<Template?> onLoaded) => base.LoadResource(index, template =>
    {
        if (template == null)
            Log.Error("create cache faild, sfxGo is null");
        onLoaded(template);
    });
}

/// <summary>The templates of effects.</summary>
public sealed class GSfxResObjCore() : TemplateResObjCore<GSfxIndex>(static () => GameResCore.instance)
{
    public static GSfxResObjCore instance => PTBSingleton<GSfxResObjCore>.instance;
}
