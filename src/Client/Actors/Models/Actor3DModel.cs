namespace Client.Actors;

/// <summary>A hero or a boss, moved by an animator whose triggers anybody may set.</summary>
[TemplateComponent]
public sealed class Actor3DModel : ActorBody
{
    /// <summary>Unless it has a machine, it gets that of <see cref="ActorStates"/>.</summary>
    public Animator? animator;

    EActorState _wish;
    bool _isAwaited;

    /// <summary>Only the last of several wishes counts, and a repeated one begins nothing anew unless it is forced.</summary>
    public void SetActorState(EActorState _state, bool force)
    {
        var row = ActorStates.Of(_state) ?? throw new ArgumentOutOfRangeException(nameof(_state));
        if (animator == null || row.Trigger == null || _state == _wish && !force)
            return;
        _wish = _state;
        _isAwaited = true;
        animator.ResetTriggers();
        animator.SetTrigger(row.Trigger);
    }

    public override float getAnimSpeed() => animator?.Speed ?? 1;
    public override void ChangeAnimSpeed(float speed) => animator?.Speed = speed;

    public override float getNormalizedTime() =>
        animator == null || _isAwaited ? 0 : (animator.IsInTransition ? animator.Next : animator.Current).NormalizedTime;

    public override void reset()
    {
        base.reset();
        ChangeAnimSpeed(1);
        animator?.Rebind();
    }

    protected override void OnCreate()
    {
        animator ??= Object.Get<Animator>();
        if (animator == null)
            return;
        ActorStates.Teach(animator, stateDic);
        // A state that it enters unasked leaves every wish a new one.
        animator.Entered += _ =>
        {
            if (!_isAwaited)
                _wish = EActorState.NONE;
            _isAwaited = false;
        };
    }

    protected override void OnEnable()
    {
        _wish = EActorState.NONE;
        _isAwaited = false;
        setRotation(initRotation);
    }
}
