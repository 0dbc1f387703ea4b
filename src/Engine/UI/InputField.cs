namespace Engine;

/// <summary>A text that the player writes.</summary>
public sealed class InputField : Behaviour
{
    [Field] public string Text { get; set; } = "";
    [Field] public string Placeholder { get; set; } = "";
    [Field] public int MaxLength { get; set; }
    [Field] public bool IsSecret { get; set; }
    [Field] public bool Multiline { get; set; }
    [Field] public bool Interactable { get; set; } = true;
    [Field] public Label? Label { get; set; }

    /// <summary>Asked for every character, typed or pasted, at its place in the text.</summary>
    [NotField] public Func<string, int, char, bool>? Accepts;

    public event Action<string>? Changed;
    public event Action<string>? Submitted;

    internal void Tell(bool submitted) => (submitted ? Submitted : Changed)?.Invoke(Text);
}
