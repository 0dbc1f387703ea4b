namespace Engine;

/// <summary>A bar that shows a value and may be dragged.</summary>
public sealed class Slider : Behaviour
{
    [Field] public float Min { get; set; }
    [Field] public float Max { get; set; } = 1;
    [Field] public bool WholeNumbers { get; set; }
    [Field] public float Value { get; set; }
    [Field] public bool Interactable { get; set; } = true;
    [Field] public UIRect? FillRect { get; set; }
    [Field] public UIRect? Handle { get; set; }

    /// <summary>Only after a real change.</summary>
    public event Action<float>? Changed;

    internal void Tell() => Changed?.Invoke(Value);
}
