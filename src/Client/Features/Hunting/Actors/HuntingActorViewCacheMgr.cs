/*
 * Lends out views that already carry their model, and takes them back. A view and its model come
 * from two separate caches: popItem takes the view here and asks the model cache for the model,
 * and resetting a view returns that model.
 */
namespace Client.Features.Hunting;

/// <summary>Keeps the views of the hunt's actors for their next user.</summary>
public sealed class HuntingActorViewCacheMgr : PTBSingleton<HuntingActorViewCacheMgr>
{
    HuntingActorViewCache? _cache;
    int _made;

    public void popItem(long actorId, GActorIndex modelIndex, Action<HuntingActorView> onModelLoaded)
    {
        // The cache is made on first use, and again after discard.
        var view = (_cache ??= new()).popItem()!;
        // The running number keeps names apart when several actors share an id, such as Actor_7_0
        // and Actor_7_1.
        view.SetName($"Actor_{actorId}_{_made++}");
        // Takes a used view out from under the parking root.
        view.Trans.PutOn(null);
        Actor3DMonoCacheMgr.instance.load3DModel(modelIndex, (index, model) =>
        {
            // The model is attached before the caller hears of the view, because Init can only
            // scale a model that is there.
            view.set3DModel(index, model);
            onModelLoaded(view);
        });
    }

    public void pushBackCacheItem(HuntingActorView? view)
    {
        if (view != null)
            _cache?.pushBackCacheItem(view);
    }

    public void discard()
    {
        _cache?.discard();
        _cache = null;
    }

    sealed class HuntingActorViewCache : _AKVCacheController<HuntingActorView, object>
    {
        /// <summary>
        /// A field initializer runs before the base constructor, so the root already exists when
        /// that starts.
        /// </summary>
        readonly SceneObject _root = ParkingPlace.Make("ActorView_Root");

        public HuntingActorViewCache() : base(5, 15) => init(this);

        protected override string _warningTxt => "actorView";

        protected override HuntingActorView _createItem(object? template) => new();
        protected override void _discardItem(HuntingActorView item) => item.discard();
        protected override void _discard() => _root.Destroy();

        protected override void _resetItem(HuntingActorView item)
        {
            // Clear returns the model and hides the view, so only an empty view is parked.
            item.Clear();
            item.Trans.PutOn(_root.Transform);
        }
    }
}
