using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// Now and then sends somebody on a way through the scene, and uses him again once he has arrived. Times are seconds of game time.
/// </summary>
[TemplateComponent]
public sealed class RAF_SFX_SceneObjectsManager : Behaviour, IUpdate
{
    readonly List<SceneObject> _walking = [];
    readonly Queue<SceneObject> _waiting = new();
    Scope? _seen;
    double _next;

    /// <summary>What is copied.</summary>
    [Field] public List<SceneObject> sceneObject = [];
    [Field] public int maxObjectsCount = 2;
    [Field] public float maxWaitTime = 5, maxCreateInterval = 8;

    public void Update()
    {
        if (sceneObject.Count == 0 || _walking.Count >= maxObjectsCount || Time.Now <= _next)
            return;
        _next = Time.Now + Between(0.8f, 1) * maxCreateInterval;
        _seen!.Run(Send);
    }

    public void recycleObject(SceneObject? walker)
    {
        if (!walker.Exists() || _waiting.Contains(walker))
            return;
        walker.Active = false;
        _walking.Remove(walker);
        _waiting.Enqueue(walker);
    }

    protected override void OnEnable() => _seen = new Scope(Scope.GameTime);
    protected override void OnStart() => _next = Time.Now + 1;
    protected override void OnDisable() => _seen?.End();

    static float Between(float least, float most) => float.Lerp(least, most, Random.Shared.NextSingle());

    async Task Send()
    {
        await _seen!.Wait(Between(0.2f, 1) * maxWaitTime);
        if (_walking.Count >= maxObjectsCount)
            return;
        if (!_waiting.TryDequeue(out var walker))
        {
            walker = sceneObject[Random.Shared.Next(sceneObject.Count)].Clone(Object);
            walker.Transform.LocalPosition = Vector3.Zero;
            walker.Transform.Rotation = Quaternion.Identity;
        }
        _walking.Add(walker);
        walker.Active = true;
    }
}

/// <summary>Takes one of the states "Path_0", "Path_1" ... by chance. Their clips say at the end that it has arrived.</summary>
[TemplateComponent]
public sealed class RAF_SFX_SceneObjectPath : Behaviour
{
    string[] _paths = [];

    /// <summary>The nearest above, unless given.</summary>
    [Field] public RAF_SFX_SceneObjectsManager? objectsCtrl;
    [Field] public Animator? pathAnimator;
    [Field] public int pathCount;

    [Callable]
    public void ObjectArrived() => objectsCtrl?.recycleObject(Object);

    protected override void OnCreate() =>
        _paths = [
            .. Enumerable.Range(0, Math.Max(0, pathCount)).Select(static i => $"Path_{i}").Where(path => pathAnimator?.Has(path) == true),
        ];

    protected override void OnEnable()
    {
        objectsCtrl ??= Object.GetInParents<RAF_SFX_SceneObjectsManager>();
        if (_paths.Length > 0)
            pathAnimator?.Play(_paths[Random.Shared.Next(_paths.Length)]);
    }
}
