/*
 * Hands out pooled copies of actor templates, once a trial copy has shown that the template's root
 * carries a T. LoadResource fetches a template and passes on null for one that failed, CreateCache
 * builds the Pool for one that passed, and the Pool makes, parks and destroys the copies. Verdicts
 * are kept by index name, so a template is tried and logged once, however often it is asked for.
 */
using System.Numerics;

namespace Client.Actors;

/// <summary>A pool for each template whose root is one kind of model. One that is missing or of another kind is logged once.</summary>
/// <param name="reset">Readies a copy for its next user.</param>
/// <param name="kind">As the log names it.</param>
sealed class ModelPools<T>(string rootName, int min, int max, Action<T> reset, bool isFlat = false, string kind = "Actor3DModel")
    : CacheControllerMgr<T, Template, ModelPools<T>.Pool>(rootName) where T : Behaviour
{
    readonly Dictionary<string, bool> _isSound = [];

    public void Load(BasicResIndexInfo? index, Action<GActorIndex?, T?>? onLoaded) =>
        popItem(index, (_, model) => onLoaded?.Invoke(index as GActorIndex, model));

    protected override void LoadResource(BasicResIndexInfo index, Action<Template?> onLoaded)
    {
        var key = index.makeIndexName();
        if (index is not GActorIndex)
            Debug.LogError($"{index} is not a ModelIndex");
        // A key without a verdict counts as sound here, so that its first request gets through to
        // the load and the check.
        if (index is not GActorIndex || !_isSound.GetValueOrDefault(key, true))
        {
            onLoaded(null);
            return;
        }
        GActorPrefabResObjCore.instance.loadObj(index, handle =>
        {
            var template = handle.loadedInfo.obj as Template;
            // Looked up again, because another request for the same key may have been judged while
            // this one was loading.
            if (!_isSound.TryGetValue(key, out var isSound))
                _isSound[key] = isSound = Check(template, $"{index.mainId}-{index.subId}");
            onLoaded(isSound ? template : null);
        });
    }

    protected override Pool CreateCache(BasicResIndexInfo index, Template asset) =>
        new($"{(isFlat ? "2d" : "3d")}model_{index.mainId}_{index.subId}", Root, min, max, reset);

    bool Check(Template? template, string name)
    {
        // The component is looked for on a copy, which is destroyed whatever the outcome. A null
        // template gives no copy and so fails too.
        var copy = template?.Make(null);
        var isSound = copy?.Get<T>() != null;
        copy?.Destroy();
        if (isSound)
            return true;
        var component = isFlat ? "ActorModel for 2d model" : $"{kind} for 3d model";
        Log.Error($"Can not Find {(template == null ? "model asset" : component)} for {name}");
        return false;
    }

    public sealed class Pool(string name, SceneObject root, int min, int max, Action<T> reset) : _AKVCacheController<T, Template>(min, max)
    {
        Template? _held;

        protected override string _warningTxt => name;

        protected override T? _createItem(Template? template) => template?.Make(root).Get<T>();
        protected override void _discardItem(T item) => item.Object.Destroy();
        protected override void _onInit(Template? template)
        {
            // Kept so that _discard releases the same template that is retained here.
            _held = template;
            template?.Retain();
        }
        protected override void _discard() => _held?.Release();

        protected override void _resetItem(T item)
        {
            if (!item.Exists())
                return;
            GameObject_Cache.Park(item.Object, root);
            // The scale is zeroed before reset runs, so a reset that sets a scale has the last
            // word.
            item.Transform.LocalScale = Vector3.Zero;
            reset(item);
        }
    }
}
