using System.Numerics;

namespace Client.UI;

/// <summary>Hears for the windows who points at its object or presses it. Each press is followed by one release.</summary>
public sealed class KVCNVEventPointerListener : Behaviour, IPointerHover, IPointerPress
{
    public event Action<PointerEvent>? Entered, Exited, Pressed, Released;

    /// <summary>Told whether it is pressed now.</summary>
    public event Action<bool, PointerEvent>? PressChanged;

    /// <summary>What lies around it hears presses and releases too.</summary>
    public bool PassesOn { get; set; }

    void IPointerHover.OnEnter(PointerEvent pointer) => Entered?.Invoke(pointer);
    void IPointerHover.OnLeave(PointerEvent pointer) => Exited?.Invoke(pointer);

    void IPointerPress.OnPress(PointerEvent pointer)
    {
        Pressed?.Invoke(pointer);
        PressChanged?.Invoke(true, pointer);
        pointer.PassOn |= PassesOn;
    }

    void IPointerPress.OnRelease(PointerEvent pointer)
    {
        Released?.Invoke(pointer);
        PressChanged?.Invoke(false, pointer);
        pointer.PassOn |= PassesOn;
    }
}

/// <summary>Hears long presses on its object, which then are no clicks.</summary>
public sealed class KVCNVEventHoldListener : Behaviour, IPointerHold
{
    public event Action? Held;

    void IPointerHold.OnHold(PointerEvent pointer) => Held?.Invoke();
}

/// <summary>Hears its object being dragged.</summary>
public sealed class KVCNVEventDragListener : Behaviour, IPointerDrag
{
    public event Action<PointerEvent>? Began, Dragged, Ended;

    /// <summary>Told how far, in pixels.</summary>
    public event Action<Vector2>? Moved;

    void IPointerDrag.OnDragBegin(PointerEvent pointer) => Began?.Invoke(pointer);

    void IPointerDrag.OnDrag(PointerEvent pointer)
    {
        Dragged?.Invoke(pointer);
        Moved?.Invoke(pointer.Delta);
    }

    void IPointerDrag.OnDragEnd(PointerEvent pointer) => Ended?.Invoke(pointer);
}
