namespace Client.Scenes;

/// <summary>Leads several animators into a state at once.</summary>
[TemplateComponent]
public sealed class RAF_SFX_AnimatorStateSwitch : Behaviour
{
    readonly Dictionary<string, Sfx_StateSwitch> _known = [];

    /// <summary>Of several for one state, the first that has animators counts.</summary>
    [Field] public List<Sfx_StateSwitch> switchList = [];

    /// <summary>A state that isn't known yet switches nothing this time.</summary>
    [Callable]
    public void stateSwitch(string stateName)
    {
        if (!_known.TryGetValue(stateName, out var found))
            stateListCheck();
        found?.animatorList.ForEach(one => one.animator?.CrossFadeByPart(stateName, one.crossFadeTime));
    }

    public void stateListCheck()
    {
        _known.Clear();
        foreach (var one in switchList.Where(static one => one.animatorList.Count > 0))
            _known.TryAdd(one.targetState, one);
    }

    protected override void OnEnable() => stateListCheck();

    public sealed class Sfx_StateSwitch
    {
        public string targetState = "";
        public List<Sfx_AnimatorSwitch> animatorList = [];
    }

    public sealed class Sfx_AnimatorSwitch
    {
        public Animator? animator;

        /// <summary>In parts of the state's length.</summary>
        public float crossFadeTime;
    }
}

/// <summary>Does so some seconds of game time after it has come into sight.</summary>
[TemplateComponent]
public sealed class RAF_SFX_AutoSwitchState : Behaviour
{
    Scope? _seen;

    /// <summary>That of the same object, unless given.</summary>
    [Field] public RAF_SFX_AnimatorStateSwitch? switcher;
    [Field] public string targetState = "";
    [Field] public float delayTime;

    protected override void OnEnable()
    {
        switcher ??= Object.Get<RAF_SFX_AnimatorStateSwitch>();
        var seen = new Scope(Scope.GameTime);
        _seen = seen;
        seen.Run(async () =>
        {
            await seen.Wait(delayTime);
            switcher?.stateSwitch(targetState);
        });
    }

    protected override void OnDisable() => _seen?.End();
}
