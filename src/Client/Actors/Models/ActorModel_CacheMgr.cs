/*
 * Hands out and takes back battle models through three pools, one for each kind of model. Each
 * load method has a push-back method that leads to the same pool, and the model's type keeps the
 * pairs apart. Discarding ends this manager together with its pools, and the next read of the
 * instance makes a fresh one.
 */
namespace Client.Actors;

/// <summary>The models of a battle. They come switched off and without size; null where there is none.</summary>
public sealed class ActorModel_CacheMgr
{
    static readonly Static<ActorModel_CacheMgr> s_instance = new(static () => new());

    /// <summary>
    /// Each pool has its own root name and limits, and is given the model's reset to clear what its
    /// last user did.
    /// </summary>
    readonly ModelPools<ActorSpriteModel> _flat = new("2D_Model_Root", min: 5, max: 108, static model => model.reset(), isFlat: true);
    readonly ModelPools<Actor3DModel> _animated = new("3D_Model_Root", min: 2, max: 50, static model => model.reset());
    readonly ModelPools<Actor3DGpuSkinModel> _skinned = new("3D_Model_GpuSkin_Root", min: 2, max: 170, static model => model.reset());
    bool _isDiscarded;

    /// <summary>
    /// A discarded manager is never handed out again, so callers should read this each time and not
    /// hold on to the result.
    /// </summary>
    public static ActorModel_CacheMgr instance => s_instance.Value is { _isDiscarded: false } living ? living : s_instance.Use(new());

    public void load2DModel(BasicResIndexInfo? modelIndex, Action<GActorIndex?, ActorSpriteModel?>? onLoaded) =>
        _flat.Load(modelIndex, onLoaded);
    public void load3DModel(BasicResIndexInfo? modelIndex, Action<GActorIndex?, Actor3DModel?>? onLoaded) =>
        _animated.Load(modelIndex, onLoaded);
    public void load3DModelGpuSkin(BasicResIndexInfo? modelIndex, Action<GActorIndex?, Actor3DGpuSkinModel?>? onLoaded) =>
        _skinned.Load(modelIndex, onLoaded);

    public void pushBack2DCacheItem(GActorIndex? index, ActorSpriteModel? model) => _flat.pushBackItem(index, model);
    public void pushBack3DCacheItem(GActorIndex? index, Actor3DModel? model) => _animated.pushBackItem(index, model);
    public void pushBack3DGpuSkinCacheItem(GActorIndex? index, Actor3DGpuSkinModel? model) => _skinned.pushBackItem(index, model);

    /// <summary>After the views have been discarded.</summary>
    public void discard()
    {
        // Set first, so that whatever reads the instance while the pools are being emptied already
        // gets a new manager.
        _isDiscarded = true;
        _flat.discard();
        _animated.discard();
        _skinned.discard();
    }
}
