namespace Client.Actors;

/// <summary>One soldier of hundreds: no animator, only a clock that picks the frames of its rig.</summary>
[TemplateComponent]
public sealed class Actor3DGpuSkinModel : ActorBody
{
    const float FadeSeconds = 0.4f;

    readonly float?[] _speeds = new float?[ActorStates.Count];
    EActorState _state;

    Dictionary<EActorState, RigClip> Moves => field ??= ActorStates.MovesOf(Figures.FirstOrDefault()?.Rig, stateDic);
    GpuSkinAnimRender Render => field ??= new GpuSkinAnimRender(Figures, [.. Moves.Values]);
    GpuSkinAnimator Animator => Render.animator;

    /// <summary>Lasts one frame; see <see cref="ChangeAnimSpeed(float)"/>.</summary>
    public float speed { get => Animator.speed; set => Animator.speed = value; }

    public bool isStateValid(EActorState state) => Moves.ContainsKey(state);

    public void SetActorState(EActorState state, bool force, bool fade)
    {
        if (state != _state || force)
            Play(state, fade ? FadeSeconds : 0, QueueMode.PlayNow);
    }

    /// <summary>Begins when the round of the present move is over.</summary>
    public void playStateQueue(EActorState state) => Play(state, 0, QueueMode.CompleteOthers);

    public override float getNormalizedTime() => Animator.normalizedTime;
    public float getCurClipTimeLength() => Animator.getCurClipTimeLength();
    public void setCurAnimTime(float seconds) => Animator.time = seconds;

    public override float getAnimSpeed() => speed;

    /// <summary>Sets the speed of the state that it is in, now and whenever it is in it again.</summary>
    public override void ChangeAnimSpeed(float speed)
    {
        this.speed = speed;
        ChangeAnimSpeed(_state, speed);
    }

    public void ChangeAnimSpeed(EActorState animType, float speed)
    {
        if (ActorStates.Of(animType) != null)
            _speeds[(int)animType] = speed;
    }

    // A soldier is never see-through, and has its figures and moves from its template.
    public void setAlpha(float alpha) { }
    public void setGpuSkinAnimRender(GpuSkinAnimRender render) { }
    public void setAnimStateList(List<GpuSkinAniState> stateList) { }

    public override void reset()
    {
        base.reset();
        Array.Clear(_speeds);
        speed = 1;
        SetActorState(EActorState.IDLE, force: true, fade: false);
    }

    public override void Update()
    {
        base.Update();
        speed = (uint)_state < _speeds.Length ? _speeds[(int)_state] ?? 1 : 1;
        Render.update((float)Time.Delta);
    }

    protected override void OnCreate()
    {
        if (Figures.Count == 0)
            Debug.LogError("_m_gpuSkinRender 为空");
        else if (_state == EActorState.NONE)
            SetActorState(EActorState.IDLE, force: true, fade: false);
    }

    void Play(EActorState state, float fade, QueueMode mode)
    {
        _state = state;
        if (Moves.TryGetValue(state, out var move))
            Animator.play(move, fade, mode);
        else
            Debug.LogError($"{Object.Name}的m_stateNameDic 不存在指定状态{state}");
    }
}
