namespace Engine;

/// <summary>
/// Shows a key's text on the label beside it, and shows it anew in another language. What code writes to the label stays.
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
        if (Object.Get<Label>() is not { } label || label.Text != (_shown ?? Key))
            return;
        label.Text = _shown = Texts.Get(Key);
    }
}
