namespace Engine;

/// <param name="Clip">The name of its clip; that of the state if empty.</param>
public sealed record AnimatorState(string Name, string Clip = "", float Speed = 1)
{
    public AnimatorName Id { get; } = Name;
    public string ClipName => Clip.Length > 0 ? Clip : Name;
}

/// <summary>Which states an animator has, and what leads from one to another. Many animators share one.</summary>
public sealed class AnimatorMachine : Asset
{
    readonly List<AnimatorName> _parameters = [];
    readonly List<AnimatorTransition> _transitions = [];

    /// <summary>The first is where an animator starts.</summary>
    public IReadOnlyList<AnimatorState> States { get; init; } = [];

    /// <summary>The first one that can be taken is.</summary>
    public IReadOnlyList<AnimatorTransition> Transitions
    {
        get => _transitions;
        init
        {
            _transitions.AddRange(value);
            foreach (var transition in value)
                foreach (var condition in transition.Conditions)
                    if (!_parameters.Contains(condition.Parameter))
                        _parameters.Add(condition.Parameter);
        }
    }

    /// <summary>Clips that are no state of it become states as in <see cref="Of"/>.</summary>
    public bool TakesOthers { get; init; }

    public int ParameterCount => _parameters.Count;

    /// <summary>-1 if no transition asks for it.</summary>
    public int IndexOf(AnimatorName parameter) => _parameters.IndexOf(parameter);

    public AnimatorState? Find(AnimatorName state)
    {
        for (var i = 0; i < States.Count; i++)
            if (States[i].Id == state)
                return States[i];
        return null;
    }

    /// <summary>
    /// One state a clip, each entered from anywhere by the trigger of its name. What doesn't loop returns to the
    /// first state when it is over, unless it is among the last ones.
    /// </summary>
    public static AnimatorMachine Of(IReadOnlyList<Clip> clips, params ReadOnlySpan<string> last) =>
        new AnimatorMachine().With(clips, last);

    /// <summary>This one, and a state for each clip whose name it lacks.</summary>
    internal AnimatorMachine With(IReadOnlyList<Clip> clips, params ReadOnlySpan<string> last)
    {
        var others = clips.Where(clip => Find(clip.Name) == null).ToList();
        List<AnimatorState> states = [.. States, .. others.Select(static clip => new AnimatorState(clip.Name))];
        List<AnimatorTransition> transitions =
            [.. others.Select(static clip => new AnimatorTransition("", clip.Name, clip.Name) { Restarts = !clip.Loops }), .. Transitions];
        foreach (var clip in others)
            if (!clip.Loops && clip.Name != states[0].Name && !last.Contains(clip.Name))
                transitions.Add(new AnimatorTransition(clip.Name, states[0].Name));
        return new AnimatorMachine { Name = Name, States = states, Transitions = transitions };
    }
}
