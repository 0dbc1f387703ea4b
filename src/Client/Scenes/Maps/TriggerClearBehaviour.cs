namespace Client.Scenes;

/// <summary>Once the animator enters a state, it forgets everything that has been asked of it before.</summary>
[TemplateComponent]
public sealed class TriggerClearBehaviour : Behaviour
{
    /// <summary>Any state if empty.</summary>
    [Field] public string state = "";

    protected override void OnEnable() => Object.Get<Animator>()?.Entered += Clear;
    protected override void OnDisable() => Object.Get<Animator>()?.Entered -= Clear;

    void Clear(AnimatorState entered)
    {
        if (state == "" || entered.Id == state)
            Object.Get<Animator>()?.ResetTriggers();
    }
}
