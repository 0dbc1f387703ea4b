namespace Engine;

/// <summary>Reacts to the pointer and is clicked. Its look answers to being touched.</summary>
public sealed class Button : Control, IPointerClick
{
    double _seenSince;

    public event Action? Clicked;

    public bool IsHeard => Clicked != null;

    public void Click() => Clicked?.Invoke();

    /// <summary>What lies around it is clicked, too, unless another listener on its object keeps the click.</summary>
    [Field] public bool PassesOn { get; set; }

    /// <summary>
    /// What it does can't be taken back. So it is shut until whoever presses can have seen what it offers, and brightens meanwhile.
    /// </summary>
    [Field] public bool IsForGood { get; set; }

    /// <summary>It has just come, and hears nobody yet.</summary>
    public bool IsComing => Readiness < 1;

    internal override float Readiness => IsForGood && !IsGrey ? UIRoot.Current.Events.Noticed(_seenSince) : 1;

    /// <summary>It does nothing now, and at most tells why, as where all is sold.</summary>
    bool IsGrey => !Interactable || Object.Get<Graphic>()?.Material == Material.Grey;

    /// <summary>What is shown there is new from now on, though its buttons have been there before.</summary>
    public static void Renew(Transform place)
    {
        place.Object.Get<Button>()?._seenSince = Time.UnscaledNow;
        foreach (var part in place.ChildSpan)
            Renew(part);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _seenSince = Time.UnscaledNow;
    }

    void IPointerClick.OnClick(PointerEvent pointer)
    {
        Click();
        pointer.PassOn |= PassesOn;
    }
}
