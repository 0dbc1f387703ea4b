namespace Engine;

/// <summary>Reacts to the pointer and is clicked. Its look answers to being touched.</summary>
public sealed class Button : Control, IPointerClick
{
    public event Action? Clicked;

    public bool IsHeard => Clicked != null;

    public void Click() => Clicked?.Invoke();

    /// <summary>What lies around it is clicked, too, unless another listener on its object keeps the click.</summary>
    [Field] public bool PassesOn { get; set; }

    /// <summary>What it does can't be taken back, so it takes no press before it has been seen for a moment.</summary>
    [Field] public bool IsForGood { get; set; }

    void IPointerClick.OnClick(PointerEvent pointer)
    {
        Click();
        pointer.PassOn |= PassesOn;
    }
}
