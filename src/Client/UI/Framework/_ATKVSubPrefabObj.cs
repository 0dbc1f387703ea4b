using System.Numerics;

namespace Client.UI;

/// <summary>On the root of a template that comes and goes with clips but is no window.</summary>
[TemplateComponent]
public class KVBasicSubPrefabMono : Binding
{
    public string showAniName = "show", hideAniName = "hide";

    /// <summary>When it counts as shown or hidden, in seconds; 0 is the end of the clip.</summary>
    public float showAniTime, hideAniTime;

    public ClipPlayer? objAnimation => Object.Get<ClipPlayer>();
}

/// <summary>
/// Base of what loads a template of its own under a parent, in a window or in the 3D world. A failed load ends without an object.
/// </summary>
public abstract class _ATKVSubPrefabObj<T>(Transform parent) : _AKVBasicLoadObj where T : KVBasicSubPrefabMono
{
    bool _isOn;

    /// <summary>Grows whenever it is shown or hidden, so that a clip that ends can tell whether it still counts.</summary>
    int _turn;

    public T? obj { get; private set; }
    public SceneObject? go => obj.Exists() ? obj.Object : null;

    /// <summary>Also while it is on its way out.</summary>
    public bool isShow => go?.Active == true;

    protected abstract string _monoAssetPath { get; }
    protected abstract string _monoObjName { get; }
    protected virtual _AKVResourceCore? _resourceCore => GameResCore.instance;

    public Task show()
    {
        if (_isOn || obj is not { } mono || !mono.Exists())
            return Task.CompletedTask;
        var turn = ++_turn;
        mono.Object.Active = _isOn = true;
        Log.Guard($"showing {GetType().Name}", _onShow);
        return turn == _turn ? mono.objAnimation.PlayFor(mono.showAniName, mono.showAniTime, null) : Task.CompletedTask;
    }

    public Task hide()
    {
        if (!_isOn || obj is not { } mono || !mono.Exists())
            return Task.CompletedTask;
        var turn = ++_turn;
        _isOn = false;
        Log.Guard($"hiding {GetType().Name}", _onHide);
        return turn != _turn ? Task.CompletedTask : mono.objAnimation.PlayFor(mono.hideAniName, mono.hideAniTime, () =>
        {
            if (turn == _turn)
                go?.Active = false;
        });
    }

    protected virtual void _onInitDone() { }
    protected virtual void _onShow() { }
    protected virtual void _onHide() { }
    protected virtual void _onDiscard() { }

    protected sealed override void _loadOp()
    {
        if (_resourceCore is not { } core)
        {
            _setLoadDone();
            return;
        }
        core.loadAsset(_monoAssetPath, (_, bundle) =>
        {
            if (bundle == null)
                Log.Error($"Load GUI Assset: {_monoAssetPath} res file load fail!");
            else if (IsWanted && parent.Exists())
                Log.Guard($"loading {GetType().Name}", () => Make(bundle));
            _setLoadDone();
        });
    }

    protected sealed override void _discard()
    {
        _ = hide();
        Log.Guard($"discarding {GetType().Name}", _onDiscard);
        go?.Destroy();
        obj = null;
        _isOn = false;
        _turn++;
    }

    void Make(KVAssetBundleObj bundle)
    {
        if (bundle.load<Template>(_monoObjName) is not { } template)
        {
            Log.Error($"load Go: {_monoObjName} error!");
            return;
        }
        if (template is WindowTemplate)
            BindingTypes.Current.Add<T>(_monoAssetPath, _monoObjName);
        var root = template.Make(parent.Object);
        root.Active = false;
        // On the canvas its anchors place it.
        if (root.Transform is not UIRect)
        {
            root.Transform.LocalPosition = Vector3.Zero;
            root.Transform.LocalScale = Vector3.One;
        }
        obj = root.Get<T>();
        if (obj != null)
        {
            _onInitDone();
            return;
        }
        root.Destroy();
        Log.Error($"UI Wnd Asset: {_monoAssetPath} object: {_monoObjName} don't have Mono: {typeof(T).FullName}!");
    }
}

/// <summary>Any such template. It has no logic.</summary>
public sealed class KVSubPrefabBasicObj(string assetPath, string objName, Transform parent, _AKVResourceCore? resCore)
    : _ATKVSubPrefabObj<KVBasicSubPrefabMono>(parent)
{
    protected override string _monoAssetPath => assetPath;
    protected override string _monoObjName => objName;
    protected override _AKVResourceCore? _resourceCore => resCore;
}
