/*
 * Joins the pub's scene to the window before it. GTDArenaPubMono registers the host's place and
 * the steam with ArenaWinePosMgr when it is created and takes them back when it is destroyed.
 * PubHost waits until that place exists, loads the figure, puts it there and starts it idle; Stir
 * then switches animation and steam together.
 */
using System.Numerics;

namespace Client.Features.Arena;

[View(ETDSceneType.ARENA_PUB)]
public sealed partial class GTDAddSceneArenaPub : _A_CmnLoadAdditionMainTDScene;

/// <summary>Marks the place of the pub's host, and the steam that rises while he stirs.</summary>
[TemplateComponent]
public sealed class GTDArenaPubMono : Behaviour
{
    [Field] public Transform? anchor;
    [Field] public SceneObject? effect;

    protected override void OnCreate() => ArenaWinePosMgr.instance.regTarget(anchor, effect);
    protected override void OnDestroy() => ArenaWinePosMgr.instance.unregTarget();
}

/// <summary>What the pub lends to the window before it.</summary>
public sealed class ArenaWinePosMgr : PTBSingleton<ArenaWinePosMgr>
{
    Transform? _anchor;

    public SceneObject? goEffect { get; private set; }

    public bool isTransNotNull() => _anchor.Exists();
    public Transform? getTransform() => isTransNotNull() ? _anchor : null;
    /// <summary>
    /// Zero also stands for a missing anchor, so ask isTransNotNull first where the difference
    /// matters.
    /// </summary>
    public Vector3 getTDPos() => getTransform()?.Position ?? Vector3.Zero;
    public void unregTarget()
    {
        _anchor = null;
        goEffect = null;
    }

    /// <summary>
    /// The first anchor stays as long as it exists, and a later call is ignored until unregTarget.
    /// Anchor and effect are set together so that they belong to the same scene.
    /// </summary>
    public void regTarget(Transform? anchor, SceneObject? effect)
    {
        if (!isTransNotNull())
        {
            _anchor = anchor;
            goEffect = effect;
        }
    }
}

/// <summary>The host behind his cauldron, as long as the scope lives.</summary>
sealed class PubHost
{
    const string Idle = "Idle", Stirring = "Random";

    static readonly GActorIndex s_actor = new(8030, 101);

    Animator? _animator;

    public PubHost(Scope scope) => scope.Run(async () =>
    {
        var pub = ArenaWinePosMgr.instance;
        await scope.Until(pub.isTransNotNull);
        GameResCore.instance.loadAsset(s_actor.assetPath, (_, bundle) =>
        {
            // Loading takes time, so the scope may have ended or the anchor gone before the asset
            // arrives; both are tested again before a figure is made.
            if (scope.IsEnded
                || pub.getTransform() is not { } anchor
                || bundle?.load<Template>(s_actor.objName)?.Make(anchor.Object) is not { } figure)
                return;
            // Ties the figure to the scope; otherwise it would stay in the scene after its owner
            // is gone.
            scope.Token.Register(figure.Destroy);
            figure.Active = true;
            _animator = figure.GetInChildren<Animator>().FirstOrDefault();
            Stir(false);
        });
    });

    public void Stir(bool isOn)
    {
        // Until the figure stands there is no animator, and a call is dropped, not kept for later.
        if (!_animator.Exists())
            return;
        _animator.CrossFade(isOn ? Stirring : Idle, 0.15f);
        ArenaWinePosMgr.instance.goEffect?.Active = isOn;
    }
}
