namespace Client.Actors;

/// <summary>The figures of a hunt. They come switched off and without size; null where there is none.</summary>
public sealed class Actor3DMonoCacheMgr
{
    static readonly Static<Actor3DMonoCacheMgr> s_instance = new(static () => new());

    readonly ModelPools<Actor3DMono> _pools = new("3D_Model_Root", min: 1, max: 20, static model => model.reset());
    bool _isDiscarded;

    public static Actor3DMonoCacheMgr instance => s_instance.Value is { _isDiscarded: false } living ? living : s_instance.Use(new());

    public void load3DModel(BasicResIndexInfo? modelIndex, Action<GActorIndex?, Actor3DMono?>? onLoaded) =>
        _pools.Load(modelIndex, onLoaded);
    public void pushBack3DCacheItem(GActorIndex? index, Actor3DMono? model) => _pools.pushBackItem(index, model);

    public void discard()
    {
        _isDiscarded = true;
        _pools.discard();
    }
}
