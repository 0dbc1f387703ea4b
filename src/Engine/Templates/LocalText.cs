namespace Engine;

/// <summary>
/// Shows a key's text on the label beside it, or in the empty input field, and anew in another language. What code writes
/// there stays.
/// </summary>
public sealed class LocalText : Behaviour
{
    string? _shown;

    [Field] public string Key { get; set; } = "";

    protected override void OnEnable()
    {
        Texts.Current.Changed += Show;
        Show();
    }

    protected override void OnDisable() => Texts.Current.Changed -= Show;

    void Show()
    {
        var label = Object.Get<Label>();
        var field = Object.Get<InputField>();
        if ((label?.Text ?? field?.Placeholder) != (_shown ?? Key))
            return;
        _shown = Texts.Get(Key);
        if (label != null)
            label.Text = _shown;
        else
            field!.Placeholder = _shown;
    }
}
