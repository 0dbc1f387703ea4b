/*
 * Lends out copies of the tribes' building prefabs from pools, one pool for each prefab index.
 * loadBuildingsPrefabGo takes a copy, places it under the parent and wraps it in a
 * TribeDetailBuildingsPrefabGo; discarding that wrapper pushes the copy back through
 * pushBackCacheItem. Each new cache is also registered with the memory manager, whose
 * TribeBuildMemoryAllocate reports whether the cache is in use and can discard it. Callers learn
 * of failure by a null in the callback, not by an exception.
 */
using System.Numerics;

namespace Client.Features.Tribes;

/// <summary>
/// Keeps the templates of tribes' buildings, so that coming back needs no loading. Those out of use may make way for other things.
/// </summary>
public sealed class TribeDetailBuildingsMgr : PTBSingleton<TribeDetailBuildingsMgr>
{
    readonly Pools _pools = new();

    /// <param name="onLoaded">Gets a copy that stands under the parent, at once if its pool is there; null after a failure.</param>
    public void loadBuildingsPrefabGo(GActorIndex? actorIndex, Transform? parent, Action<TribeDetailBuildingsPrefabGo?> onLoaded)
    {
        // Without a parent or a valid index the callback runs with null before this method
        // returns.
        if (parent == null || actorIndex is null || !actorIndex.isValid())
        {
            onLoaded(null);
            return;
        }
        _pools.popItem(actorIndex, (_, copy) =>
        {
            var mono = copy?.Get<TDTribeDetailBuildingsPrefabMono>();
            if (copy != null && mono == null)
                Log.Error($"GActorIndex: {actorIndex.mainId} - {actorIndex.subId} GetComponent<TribeDetailBuildingsPrefab> Error!");
            // The parent is checked again because it may have been destroyed while the template
            // was loading. The copy goes back to the pool before the caller hears of the failure,
            // as the caller gets nothing that it could give back.
            if (mono == null || !parent.Exists())
            {
                _pools.pushBackItem(actorIndex, copy);
                onLoaded(null);
                return;
            }

            var buildings = new TribeDetailBuildingsPrefabGo(actorIndex, mono);
            // Placed under the parent first, since the prefab's position and scale are meant
            // relative to it. It is shown last, so it isn't seen in a wrong place.
            buildings.setParent(parent);
            buildings.setLocalPos(mono.defaultLocalPos);
            buildings.setLocalScale(mono.defaultLocalScale);
            buildings.show();
            onLoaded(buildings);
        });
    }

    public void pushBackCacheItem(GActorIndex actorIndex, TDTribeDetailBuildingsPrefabMono? go) =>
        _pools.pushBackItem(actorIndex, go?.Object);
    public bool isTribeBuildingsPrefabLoad(GActorIndex actorIndex) => _pools.isLoadItem(actorIndex);
    public void discard() => _pools.discard();

    sealed class Pools() : TemplatePools<GActorIndex>(
        "tribeDetial_buildings_Root", static () => GActorPrefabResObjCore.instance, minCacheCount: 1, maxCacheCount: 2)
    {
        /// <summary>
        /// Runs when a cache is made for an index, so the memory manager knows of it from the
        /// start. The entry keeps the pools and the index, and asks for the state anew each time.
        /// </summary>
        protected override GameObject_Cache CreateCache(BasicResIndexInfo index, Template asset)
        {
            QXMemoryMgr.instance.regCacheController(
                EMemoryResType.TRIBE_BUILDING, index.makeIndexName(), new TribeBuildMemoryAllocate(this, index));
            return base.CreateCache(index, asset);
        }
    }

    sealed class TribeBuildMemoryAllocate(Pools pools, BasicResIndexInfo index) : BaseMemoryAllocate
    {
        public override float useMemory => 3;
        /// <summary>
        /// Once the pool no longer has the template, however it was discarded, the entry counts as
        /// gone.
        /// </summary>
        public override bool isGone => !pools.isLoadItem(index);
        protected override int keepLayer => 1;
        /// <summary>
        /// Entries in the same layer are ordered by the time that the pool keeps for the index.
        /// </summary>
        protected override long keepOrderInLayer => pools.getCacheTime(index);

        public override void discardCache() => pools.discard(index);
        /// <summary>
        /// One copy that hasn't come back is enough to mark the whole template as used.
        /// </summary>
        protected override bool _getInUse() => pools.getUseCount(index) > 0;
        public override string ToString() => $"{base.ToString()}-------[TDTribeDetailBuildingsPrefabMono]<{index}>";
    }
}

/// <summary>One copy of a tribe's buildings. Who gets it gives it back, and after that it does nothing.</summary>
public sealed class TribeDetailBuildingsPrefabGo(GActorIndex index, TDTribeDetailBuildingsPrefabMono mono)
{
    public GActorIndex actorIndex => index;
    /// <summary>
    /// Null once the copy is given back. The setters then do nothing, so a late call can't move a
    /// copy that someone else has borrowed since.
    /// </summary>
    public TDTribeDetailBuildingsPrefabMono? prefabMono { get; private set; } = mono;

    public void setParent(Transform parent) => prefabMono?.Transform.SetParent(parent, keepWorld: false);
    public void setPos(Vector3 position) => prefabMono?.Transform.Position = position;
    public void setLocalPos(Vector3 position) => prefabMono?.Transform.LocalPosition = position;
    public void setLocalScale(Vector3 scale) => prefabMono?.Transform.LocalScale = scale;
    public void show() => prefabMono?.Object.Active = true;
    public void hide() => prefabMono?.Object.Active = false;

    public void discard()
    {
        // The copy is handed over before the reference is cleared; the other way round the pool
        // would get null and the copy would be lost.
        TribeDetailBuildingsMgr.instance.pushBackCacheItem(index, prefabMono);
        prefabMono = null;
    }
}
