namespace Client.UI;

/// <summary>Hears the clicks on its object for the windows. A long press is none.</summary>
public sealed class KVCNVEventTriggerListener : Behaviour, IPointerClick
{
    static readonly Static<Last> s_last = new(static () => new());

    public event Action? Clicked;

    public bool IsHeard => Clicked != null;

    /// <summary>What lies around it hears the click too.</summary>
    public bool PassesOn { get; set; }

    /// <summary>Of the clicks of one frame on all such listeners only the first counts.</summary>
    public bool IsOnePerFrame { get; set; } = true;

    void IPointerClick.OnClick(PointerEvent pointer)
    {
        if (pointer.WasHeld || IsOnePerFrame && s_last.Value.ClickFrame == Time.Frame)
            return;
        if (IsOnePerFrame)
            s_last.Value.ClickFrame = Time.Frame;
        if (Object.Get<IClickGate>() is { } gate && !gate.LetsThrough())
            return;
        KVMsgSys.SendMsg(KVMsgType.UI_CLICK, Object);
        Clicked?.Invoke();
        pointer.PassOn = PassesOn;
    }

    sealed class Last
    {
        public long ClickFrame = -1;
    }
}

/// <summary>A component that may refuse the clicks on its object, as where a newer client is needed.</summary>
public interface IClickGate
{
    /// <summary>Where it doesn't, it tells the player why.</summary>
    bool LetsThrough();
}
