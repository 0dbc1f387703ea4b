namespace Engine;

/// <summary>On or off; within a parent's group at most one is on.</summary>
public sealed class Toggle : Behaviour
{
    [Field] public bool IsOn { get; set; }

    /// <summary>Shown while on.</summary>
    [Field] public SceneObject? Mark { get; set; }

    public event Action<bool>? Changed;

    public void Flip()
    {
        IsOn = !IsOn;
        Changed?.Invoke(IsOn);
    }
}
