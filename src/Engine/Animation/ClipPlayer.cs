namespace Engine;

/// <summary>
/// Plays named clips on its object and what lies below. While that is switched off they stand still, and then go on: a window
/// would stay half transparent otherwise.
/// </summary>
public sealed class ClipPlayer : Behaviour, IUpdate
{
    readonly List<ClipState> _states = [];
    ClipRig? _rig;

    [Field] public List<Clip> Clips { get; set; } = [];

    /// <summary>Played by <see cref="Play"/> without a name, and when enabled if <see cref="PlaysAtOnce"/>.</summary>
    [Field] public string Default { get; set; } = "";
    [Field] public bool PlaysAtOnce { get; set; }
    [Field] public Clock Clock { get; set; }

    public override int Order => FrameOrder.Animation;

    public bool IsPlaying => _states.Exists(static state => state.IsPlaying);

    ClipRig Rig => _rig ??= new ClipRig(Object);

    public bool Has(string name) => Find(name) != null;

    /// <summary>0 for a clip that isn't there.</summary>
    public float LengthOf(string name) => Find(name)?.Length ?? 0;

    /// <summary>Time, speed and whether it plays; null for a clip that isn't there.</summary>
    public ClipState? State(string name)
    {
        if (Find(name) is not { } clip)
            return null;
        var state = _states.Find(s => s.Clip == clip);
        if (state == null)
        {
            state = new ClipState(clip);
            _states.Add(state);
        }
        return state;
    }

    /// <summary>Starts the clip from its beginning and stops all others; false if it isn't there.</summary>
    /// <param name="speed">A negative one plays from the end backwards.</param>
    /// <param name="from">Another place to start, in seconds.</param>
    public bool Play(string name = "", float speed = 1, float? from = null)
    {
        if (State(name) is not { } state)
            return false;
        Stop();
        Rig.Bind(state.Clip);
        state.Speed = speed;
        state.Time = from ?? (speed < 0 ? state.Length : 0);
        state.IsPlaying = true;
        state.StartFrame = Time.Frame;
        Pose(state.Clip, state.Place);
        return true;
    }

    /// <summary>Everything stays as it is now.</summary>
    public void Stop()
    {
        foreach (var state in _states)
            state.IsPlaying = false;
    }

    /// <summary>Stops and shows the clip's first moment.</summary>
    public bool Rewind(string name = "") => Sample(name, 0);

    /// <summary>Stops and shows one moment of the clip.</summary>
    /// <param name="normalizedTime">1 is the end.</param>
    public bool Sample(string name, float normalizedTime)
    {
        if (State(name) is not { } state)
            return false;
        Stop();
        Rig.Bind(state.Clip);
        state.NormalizedTime = Math.Clamp(normalizedTime, 0, 1);
        Pose(state.Clip, state.Time);
        return true;
    }

    /// <summary>Stops, and puts all that its clips have moved back to where it was before the first of them.</summary>
    public void Restore()
    {
        Stop();
        _rig?.Restore();
    }

    protected override void OnEnable()
    {
        if (PlaysAtOnce && !IsPlaying)
            Play();
    }

    public void Update()
    {
        // Events and callbacks may play and stop clips meanwhile.
        for (var i = 0; i < _states.Count; i++)
            if (_states[i] is { IsPlaying: true } state && state.StartFrame != Time.Frame)
                Advance(state, (float)Clock.Delta(Transform) * state.Speed);
    }

    void Advance(ClipState state, float seconds)
    {
        const float rounding = 1e-5f;
        var from = state.Clip.Wrap.Shorten(state.Time, state.Length);
        var to = from + seconds;
        var isDone = !state.Clip.Loops && (seconds > 0 ? to >= state.Length - rounding : seconds < 0 && to <= rounding);
        if (isDone)
            to = seconds > 0 ? state.Length : 0;
        state.Time = to;
        state.IsPlaying = !isDone;
        Pose(state.Clip, state.Place);
        if (isDone) // a little further, so that an event right at the end is called too
            to = seconds > 0 ? MathF.BitIncrement(to) : MathF.BitDecrement(to);
        Rig.Call(state.Clip, from, to);
    }

    void Pose(Clip clip, float time)
    {
        Rig.Add(clip, time);
        Rig.Write();
    }

    Clip? Find(string name) => Clips.Find(clip => clip.Name == (name.Length > 0 ? name : Default));
}
