/*
 * Hands out pooled actor views and has their models loaded. popItem takes a view from the pool,
 * which is made at the first request, and starts the load for its kind of model; Deliver then puts
 * the model in and calls back. Views come back through pushBackCacheItem, and _resetItem strips
 * them and parks them under the pool's root.
 */
using System.Numerics;

namespace Client.Actors;

/// <summary>Keeps views ready, so that none has to be made in the middle of a fight.</summary>
public sealed class ActorViewCacheMgr : PTBSingleton<ActorViewCacheMgr>
{
    ActorViewCache? _views;
    int _handedOut;

    /// <summary>Brings a view, at once if its model is at hand; one without a model if that can't be had.</summary>
    public void popItem(long id, EModelType modelType, BasicResIndexInfo? modelIndex, Action<ActorView>? onModelLoaded)
    {
        var view = (_views ??= new ActorViewCache()).popItem()!;
        // The counter keeps names apart when an actor id returns: Actor_7_0, later Actor_7_1.
        view.SetName($"Actor_{id}_{_handedOut++}");
        // A reused view still hangs under the pool's root, where _resetItem put it.
        view.Trans?.SetParent(null);
        view.Trans?.LocalScale = Vector3.One;
        var models = ActorModel_CacheMgr.instance;
        switch (modelType)
        {
            case EModelType.MODEL_2D:
                models.load2DModel(modelIndex, Deliver);
                break;
            case EModelType.MODEL_3D:
                models.load3DModel(modelIndex, Deliver);
                break;
            case EModelType.MODEL_3D_GPUSKIN:
                models.load3DModelGpuSkin(modelIndex, Deliver);
                break;
            default:
                Debug.LogError($"actor {id} has no kind of model: {modelType}");
                // The callback still comes, so the caller gets its view, without a model.
                Deliver(null, null);
                break;
        }

        // Holds on to the view of its own request, so loads may finish in any order. It can run
        // before popItem returns.
        void Deliver(GActorIndex? index, ActorModel? model)
        {
            view.setModel(index, model);
            // setModel doesn't scale the new model, so the view's remembered scale is applied
            // here, before the caller sees it.
            view.refreshModelScale();
            onModelLoaded?.Invoke(view);
        }
    }

    public void pushBackCacheItem(ActorView? view)
    {
        // Once the pool has been discarded there is nowhere to keep a late view, so it is
        // destroyed, and its model goes back to the model cache.
        if (_views != null)
            _views.pushBackCacheItem(view);
        else
            view?.discard();
    }

    public void pushBack2DCacheItem(GActorIndex? modelIndex, ActorSpriteModel? model) =>
        ActorModel_CacheMgr.instance.pushBack2DCacheItem(modelIndex, model);
    public void pushBack3DCacheItem(GActorIndex? modelIndex, Actor3DModel? model) =>
        ActorModel_CacheMgr.instance.pushBack3DCacheItem(modelIndex, model);

    /// <summary>Destroys all views, also those in use.</summary>
    public void discard()
    {
        _views?.discard();
        // The next popItem makes a new pool.
        _views = null;
    }

    sealed class ActorViewCache : _AKVCacheController<ActorView, SceneObject>
    {
        readonly SceneObject _root = new("ActorView_Root");

        public ActorViewCache() : base(minCacheCount: 100, maxCacheCount: 300) => init(_root);

        protected override string _warningTxt => "actorView";

        protected override ActorView _createItem(SceneObject? root) => new();
        protected override void _discardItem(ActorView item) => item.discard();
        protected override void _discard() => _root.Destroy();

        protected override void _resetItem(ActorView item)
        {
            // Gives the model back, so a waiting view holds none.
            item.Clear();
            item.Trans?.SetParent(_root.Transform, keepWorld: false);
            item.Trans?.LocalPosition = Vector3.Zero;
            item.Trans?.LocalRotation = Quaternion.Identity;
        }

        /// <summary>A view that was put under something may have been destroyed with it.</summary>
        public override ActorView? popItem()
        {
            var view = base.popItem();
            // Passes over destroyed views until a living one turns up. A null from the base
            // doesn't match the pattern and is returned as it is.
            return view is { Trans: null } ? popItem() : view;
        }
    }
}
