namespace Engine;

/// <summary>Reacts to the pointer and is clicked. Its look answers to being touched.</summary>
public sealed class Button : Control, IPointerClick
{
    public event Action? Clicked;

    public bool IsHeard => Clicked != null;

    public void Click() => Clicked?.Invoke();

    void IPointerClick.OnClick(PointerEvent pointer) => Click();
}
