namespace Engine;

/// <summary>
/// Plays clips by states that follow one another, on its object and what lies below. Skinned figures read what is
/// to be seen from <see cref="Current"/>, <see cref="Next"/> and <see cref="Fade"/>. Switched off it freezes; an
/// object that was inactive begins anew.
/// </summary>
public sealed class Animator : Behaviour, IUpdate
{
    AnimatorRun? _run;
    ClipRig? _rig;

    /// <summary>Null has one state a clip; see <see cref="AnimatorMachine.Of"/>.</summary>
    [Field] public AnimatorMachine? Machine { get; set
    {
        field = value;
        _run = null;
    } }
    [Field] public List<Clip> Clips { get; set
    {
        field = value;
        _run = null;
    } } = [];
    [Field] public float Speed { get; set; } = 1;
    [Field] public Clock Clock { get; set; }

    public override int Order => FrameOrder.Animation;

    public AnimatorMoment Current => Run.Current;
    public AnimatorMoment Next => Run.Next;
    public bool IsInTransition => Run.IsInTransition;
    public float Fade => Run.Fade;

    /// <summary>Raised as soon as a state is entered, with its fade still ahead.</summary>
    public event Action<AnimatorState>? Entered;

    AnimatorRun Run => _run ?? Begin();
    ClipRig Rig => _rig ??= new ClipRig(Object);

    public bool Has(AnimatorName state) => Run.Machine.Find(state) != null;

    /// <summary>0 for a clip that isn't there.</summary>
    public float LengthOf(string clip) => Find(clip)?.Length ?? 0;

    /// <summary>It stays set until a transition uses it.</summary>
    public void SetTrigger(AnimatorName name) => Run.Trigger(name);
    public void ResetTrigger(AnimatorName name) => Run.Trigger(name, isSet: false);
    public void ResetTriggers() => Run.ResetTriggers();

    public void SetBool(AnimatorName name, bool value) => Run.Set(name, value ? 1 : 0);
    public void SetInt(AnimatorName name, int value) => Run.Set(name, value);
    public void SetFloat(AnimatorName name, float value) => Run.Set(name, value);

    /// <summary>Switches at once; false if there is no such state.</summary>
    public bool Play(AnimatorName state, float normalizedTime = 0) => Enter(state, 0, normalizedTime);

    /// <summary>False if there is no such state.</summary>
    public bool CrossFade(AnimatorName state, float seconds) => Enter(state, seconds, 0);

    /// <param name="part">Of the new state's length.</param>
    public bool CrossFadeByPart(AnimatorName state, float part) =>
        Run.Machine.Find(state) is { } found && Enter(state, part * new AnimatorMoment(found, Find(found.ClipName), 0).Length, 0);

    /// <summary>Begins anew, with no parameter set.</summary>
    public void Rebind()
    {
        _run = null;
        _rig = null;
    }

    public void Update()
    {
        Run.Advance((float)Clock.Delta(Transform) * Speed);
        Pose();
    }

    protected override void OnEnable() => Pose();

    protected override void OnDisable()
    {
        if (!Object.ActiveInHierarchy)
            Rebind();
    }

    AnimatorRun Begin()
    {
        var machine = Machine ?? AnimatorMachine.Of(Clips);
        if (Machine is { TakesOthers: true })
            machine = Machine.With(Clips);
        _run = new AnimatorRun(machine, Find) { Played = (clip, from, to) => Rig.Call(clip, from, to) };
        _run.Entered += state => Entered?.Invoke(state);
        return _run;
    }

    bool Enter(AnimatorName state, float fade, float from)
    {
        if (!Run.Enter(state, fade, from))
            return false;
        Pose();
        return true;
    }

    void Pose()
    {
        if (Current.Clip is { } current)
            Rig.Add(current, Current.Place, 1 - Fade);
        if (Next.Clip is { } next)
            Rig.Add(next, Next.Place, Fade);
        Rig.Write();
    }

    Clip? Find(string name) => Clips.Find(clip => clip.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
