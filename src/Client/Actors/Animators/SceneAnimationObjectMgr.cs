namespace Client.Actors;

public enum EObjType { CHILD, HERO, CONSORT }

/// <summary>A state that an animator goes into when something happens to a kind of figure.</summary>
public sealed class ChangeAnimatorState
{
    public EObjType objType;
    public int id;
    public string aniName = "";
    public Animator? animator;
}

/// <summary>Plays all that belongs to one happening in a scene, and tells when it is over.</summary>
public sealed class SceneAnimationObjectMgr : PTBSingleton<SceneAnimationObjectMgr>
{
    readonly Dictionary<(EObjType, long), List<AnimationData>> _animations = [];
    readonly QXTaskHandle _completion = new();

    public void regMono(IEnumerable<ChangeAnimatorState> aniList)
    {
        foreach (var state in aniList)
        {
            _animations.TryAdd((state.objType, state.id), []);
            _animations[(state.objType, state.id)].Add(new AnimationData(state.animator, state.aniName));
        }
    }

    public void unregMono(IEnumerable<ChangeAnimatorState> aniList)
    {
        foreach (var state in aniList)
            _animations.GetValueOrDefault((state.objType, state.id))?.RemoveAll(new AnimationData(state.animator, state.aniName).Equals);
    }

    /// <param name="complete">Comes after the longest, never within this call. It takes the place of an earlier one that is
    /// still due.</param>
    public void PlayAnimation(EObjType goType, long goId, Action? complete = null)
    {
        var known = _animations.GetValueOrDefault((goType, goId));
        var seconds = 0f;
        foreach (var (animator, state) in known?.ToArray() ?? [])
            if (animator.Exists() && state != "")
            {
                animator.Play(state);
                seconds = MathF.Max(seconds, (animator.IsInTransition ? animator.Next : animator.Current).Length);
            }
        if (complete != null)
            QXTask.doInUpdateEx(complete, seconds, useTimeScale: false, known == null ? null : _completion);
    }

    sealed record AnimationData(Animator? animator, string aniName);
}

/// <summary>Takes part in such happenings for as long as it is there.</summary>
[TemplateComponent]
public sealed class AnimationObjectMono : Behaviour
{
    [Field] public List<ChangeAnimatorState> ani_list = [];

    protected override void OnCreate() => SceneAnimationObjectMgr.instance.regMono(ani_list);
    protected override void OnDestroy() => SceneAnimationObjectMgr.instance.unregMono(ani_list);
}
