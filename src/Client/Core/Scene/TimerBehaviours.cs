namespace Client.Core;

/// <summary>Does something to its object after a time of the game.</summary>
public abstract class TimerBehaviour : Behaviour, IUpdate
{
    double _start;

    /// <summary>In seconds, from the first time that the object is seen.</summary>
    [Field] public float duration { get; set; }

    protected abstract void End();

    protected override void OnStart() => _start = Time.Now;

    public void Update()
    {
        if (Time.Now - _start > duration)
            End();
    }
}

/// <summary>Removes its object after a time.</summary>
[TemplateComponent]
public sealed class TimerDestroy : TimerBehaviour
{
    protected override void End() => Object.Destroy();
}

/// <summary>Hides its object after a time; shown again later, it is gone in the next frame.</summary>
[TemplateComponent]
public sealed class TimerDisable : TimerBehaviour
{
    protected override void End() => Object.Active = false;
}
