namespace Client.Actors;

/// <summary>Moves a figure by the number of whom it shows, wherever it stands. Numbers that nobody has do nothing.</summary>
public sealed class AnimationRegisterCenter : PTBSingleton<AnimationRegisterCenter>
{
    /// <summary>Pools keep several copies of a figure alive. The one that came into sight last is the last.</summary>
    readonly List<(long Id, Animator Animator)> _copies = [];

    public void regMono(long animatorId, Animator animator)
    {
        unregMono(animatorId, animator);
        _copies.Add((animatorId, animator));
    }

    /// <param name="animator">Null for all copies.</param>
    public void unregMono(long animatorId, Animator? animator = null) =>
        _copies.RemoveAll(copy => copy.Id == animatorId && (animator == null || copy.Animator == animator));

    /// <summary>The copy that is shown, else any.</summary>
    public Animator? getAnimator(long animatorId) =>
        _copies.FindLast(copy => copy.Id == animatorId && copy.Animator.Object.ActiveInHierarchy).Animator
        ?? _copies.Find(copy => copy.Id == animatorId).Animator;

    public void doAnimatorPlay(long id, string animName) => getAnimator(id)?.Play(animName);

    /// <summary>Changes over as slowly as figures do in a dialogue.</summary>
    public void doAnimatorCrossFadePlay(long id, string animName) =>
        doAnimatorCrossFadePlay(id, animName, (GRefdataCoreMgr.instance.general?.dialogue_animation_crossfade_time ?? 0) / 1000f);

    public void doAnimatorCrossFadePlay(long id, string animName, float crossFadeTimeSec) =>
        getAnimator(id)?.CrossFade(animName, crossFadeTimeSec);
}

/// <summary>Lets a figure be moved by its number.</summary>
[TemplateComponent]
public sealed class AnimationRegisterCenterMono : Behaviour, IMade
{
    /// <summary>Unless given, the number in the object's name: 101 for "hero_101".</summary>
    [Field] public long animatorId;

    /// <summary>Unless given, the first on the object or below.</summary>
    [Field] public Animator? animator;

    public void OnMade()
    {
        if (animatorId == 0 && Object.Name.Split('_') is [_, var number, ..] && long.TryParse(number, out var id))
            animatorId = id;
        animator ??= Object.GetInChildren<Animator>(includeInactive: true).FirstOrDefault();
    }

    protected override void OnEnable()
    {
        if (animatorId > 0 && animator != null)
            AnimationRegisterCenter.instance.regMono(animatorId, animator);
    }

    protected override void OnDestroy()
    {
        if (animator != null)
            AnimationRegisterCenter.instance.unregMono(animatorId, animator);
    }
}
