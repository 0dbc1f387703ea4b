namespace Client.Features.Arena;

/// <summary>The gate of the arena, where the opponent waits.</summary>
[View(ETDSceneType.ARENA_ENTER)]
public sealed partial class GTDAddSceneArena : _A_CmnLoadAdditionMainTDScene;

[TemplateComponent]
public sealed class GTDArenaMono : Behaviour
{
    [Field] public ClipPlayer? switchAnimation;

    /// <summary>Seen while there is an opponent.</summary>
    [Field] public SceneObject? actor;

    protected override void OnCreate() => ArenaMgr.instance.regTarget(switchAnimation, actor);
    protected override void OnDestroy() => ArenaMgr.instance.unregTarget();
}

/// <summary>What the gate lends to the windows before it.</summary>
public sealed class ArenaMgr : PTBSingleton<ArenaMgr>
{
    public ClipPlayer? switchAnimation { get; private set; }
    public SceneObject? goActor { get; private set; }

    public bool isAnimNotNull() => switchAnimation != null;
    public void unregTarget()
    {
        switchAnimation = null;
        goActor = null;
    }

    public void regTarget(ClipPlayer? animation, SceneObject? actor)
    {
        if (animation != null)
        {
            switchAnimation = animation;
            goActor = actor;
        }
    }
}
