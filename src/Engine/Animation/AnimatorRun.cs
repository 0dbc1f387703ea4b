namespace Engine;

/// <summary>
/// One way through a machine: which state, which moment of its clip, and how far the next one is mixed in. It moves
/// nothing itself, so it serves trees of objects and skinned figures alike.
/// </summary>
public sealed class AnimatorRun
{
    readonly AnimatorMachine _machine;
    readonly Func<string, Clip?> _clips;
    readonly float[] _values;
    readonly bool[] _triggers;
    float _fadeSeconds, _faded;

    public AnimatorRun(AnimatorMachine machine, Func<string, Clip?> clips)
    {
        _machine = machine;
        _clips = clips;
        _values = new float[machine.ParameterCount];
        _triggers = new bool[machine.ParameterCount];
        if (machine.States.Count > 0)
            Current = Begin(machine.States[0], 0);
    }

    public AnimatorMachine Machine => _machine;
    public AnimatorMoment Current { get; private set; }

    /// <summary>Has a state only while it is being faded in.</summary>
    public AnimatorMoment Next { get; private set; }

    public bool IsInTransition => Next.State != null;

    /// <summary>The share of <see cref="Next"/> in what is seen.</summary>
    public float Fade => IsInTransition ? _faded / _fadeSeconds : 0;

    /// <summary>Raised as soon as a state is entered, with its fade still ahead.</summary>
    public event Action<AnimatorState>? Entered;

    /// <summary>Told which part of a clip has been played, from one time to the other.</summary>
    internal Action<Clip, float, float>? Played { get; init; }

    /// <summary>A parameter that no transition asks for is ignored.</summary>
    public void Set(AnimatorName parameter, float value)
    {
        if (_machine.IndexOf(parameter) is >= 0 and var i)
            _values[i] = value;
    }

    /// <summary>Set, it stays so until a transition uses it.</summary>
    public void Trigger(AnimatorName parameter, bool isSet = true)
    {
        if (_machine.IndexOf(parameter) is >= 0 and var i)
            _triggers[i] = isSet;
    }

    public void ResetTriggers() => Array.Clear(_triggers);

    /// <summary>Enters a state now; false if there is no such state.</summary>
    /// <param name="fade">Seconds; 0 switches at once.</param>
    /// <param name="from">The part of its clip to start from.</param>
    public bool Enter(AnimatorName name, float fade = 0, float from = 0)
    {
        if (_machine.Find(name) is not { } state)
            return false;
        // Of two that are being mixed, the one that shows more goes on.
        if (Fade >= 0.5f)
            Current = Next;
        var begun = Begin(state, from);
        (Current, Next) = fade > 0 ? (Current, begun) : (begun, default);
        _fadeSeconds = fade;
        _faded = 0;
        Entered?.Invoke(state);
        return true;
    }

    /// <param name="seconds">Negative goes back within the clips.</param>
    public void Advance(float seconds)
    {
        const float rounding = 1e-5f;
        var current = Shorten(Current);
        var next = Shorten(Next);
        Current = Move(current, seconds);
        Next = Move(next, seconds);
        // What the clips call may enter another state.
        var (to, toNext) = (Current, Next);
        Tell(current, to);
        Tell(next, toNext);
        if (IsInTransition)
        {
            _faded += MathF.Abs(seconds);
            if (_faded < _fadeSeconds - rounding)
                return;
            Current = Next;
            Next = default;
        }
        for (var i = 0; i < _machine.Transitions.Count; i++)
            if (CanTake(_machine.Transitions[i]) && Take(_machine.Transitions[i]))
                return;
    }

    /// <summary>Uses up the triggers; false if it leads nowhere else.</summary>
    bool Take(AnimatorTransition transition)
    {
        foreach (var condition in transition.Conditions)
            _triggers[_machine.IndexOf(condition.Parameter)] = false;
        return (transition.Restarts || !Current.Is(transition.To)) && Enter(transition.To, transition.Fade);
    }

    bool CanTake(AnimatorTransition transition)
    {
        if (transition.From.Length > 0 && !Current.Is(transition.FromId) || Current.NormalizedTime < transition.After - 1e-4f)
            return false;
        foreach (var condition in transition.Conditions)
        {
            var i = _machine.IndexOf(condition.Parameter);
            if (!condition.Holds(_triggers[i] ? 1 : _values[i]))
                return false;
        }
        return true;
    }

    AnimatorMoment Begin(AnimatorState state, float from)
    {
        var clip = _clips(state.ClipName);
        return new AnimatorMoment(state, clip, from * (clip?.Length ?? 0));
    }

    void Tell(AnimatorMoment before, AnimatorMoment after)
    {
        if (before.Clip != null)
            Played?.Invoke(before.Clip, before.Time, after.Time);
    }

    static AnimatorMoment Shorten(AnimatorMoment moment) =>
        moment.Clip is { } clip ? moment with { Time = clip.Wrap.Shorten(moment.Time, clip.Length) } : moment;

    static AnimatorMoment Move(AnimatorMoment moment, float seconds) =>
        moment.State == null ? moment : moment with { Time = moment.Time + seconds * moment.State.Speed };
}
