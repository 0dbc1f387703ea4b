namespace Engine;

/// <summary>Reacts to the pointer and is clicked. Its look answers to being touched.</summary>
public sealed class Button : Behaviour
{
    [Field] public bool Interactable { get; set; } = true;

    /// <summary>What is tinted and pressed in; the object's own graphic if null.</summary>
    [Field] public Graphic? Target { get; set; }

    public event Action? Clicked;

    public void Click() => Clicked?.Invoke();
}
