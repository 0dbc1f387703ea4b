namespace Client.Resources;

/// <summary>Copies of a template that is loaded when it is needed.</summary>
public sealed class GameObject_CacheAutoLoad(string assetPath, string objName, string uniqueKey, SceneObject parent)
    : AutoLoadCacheController<SceneObject, Template>(assetPath, objName, uniqueKey, minCacheCount: 0, maxCacheCount: 5)
{
    protected override SceneObject? _createItem(Template? template) => template?.Make(parent);
    protected override void _resetItem(SceneObject item) => GameObject_Cache.Park(item, parent);
    protected override void _discardItem(SceneObject item) => item.Destroy();
}

/// <summary>Such a pool for each template. Those of some kinds are destroyed when the memory is needed for others.</summary>
/// <param name="eMemoryResType">NONE for pools that stay.</param>
public sealed class GameObject_CacheMgrAutoLoad(string rootFolderName, EMemoryResType eMemoryResType)
    : CacheControllerMgr_AutoLoad<SceneObject, Template>(rootFolderName)
{
    float MemoryPerObject => eMemoryResType switch
    {
        EMemoryResType.SHOW_CASE_ACTOR => 5,
        EMemoryResType.SHOW_CASE_PROP => 2,
        _ => 0,
    };

    protected override AutoLoadCacheController<SceneObject, Template> CreateCacheController(
        string assetPath, string objName, string uniqueKey) =>
        new GameObject_CacheAutoLoad(assetPath, objName, uniqueKey, Root);

    protected override void OnJustPopItem(string uniqueKey, AutoLoadCacheController<SceneObject, Template> pool, bool isNewCreateController)
    {
        if (isNewCreateController)
            QXMemoryMgr.instance.regCacheController(eMemoryResType, uniqueKey, new GoAutoLoadMemoryAllocate(this, pool, MemoryPerObject));
    }
}

/// <summary>What such a pool holds.</summary>
/// <param name="memoryPerGO">In megabytes.</param>
public sealed class GoAutoLoadMemoryAllocate(
    GameObject_CacheMgrAutoLoad mgr, AutoLoadCacheController<SceneObject, Template> pool, float memoryPerGO) : BaseMemoryAllocate
{
    public override float useMemory => memoryPerGO * pool.totalCount;

    protected override int keepLayer => 1;
    protected override long keepOrderInLayer => pool.lastUseTime;
    protected override bool _getInUse() => pool.isInUse;

    public override void discardCache() => mgr.discard(pool);

    public override string ToString() => $"{base.ToString()}-------{pool}";
}
