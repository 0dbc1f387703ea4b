using System.Numerics;

namespace Engine;

/// <summary>
/// Base of what components implement to hear the pointer. An object with one takes the pointer over its whole
/// rectangle. A touch goes to the nearest one up the tree; <see cref="PointerEvent.PassOn"/> sends it further.
/// </summary>
public interface IPointerTarget
{
    /// <summary>False for one that only hears what happens below it.</summary>
    bool TakesPointer => true;
}

public interface IPointerHover : IPointerTarget
{
    void OnEnter(PointerEvent pointer);
    void OnLeave(PointerEvent pointer);
}

/// <summary>Each press is followed by one release, wherever the pointer is by then.</summary>
public interface IPointerPress : IPointerTarget
{
    void OnPress(PointerEvent pointer);
    void OnRelease(PointerEvent pointer);
}

public interface IPointerClick : IPointerTarget
{
    void OnClick(PointerEvent pointer);
}

/// <summary>A press that has rested for <see cref="UIEvents.HoldTime"/>; there is no click after it.</summary>
public interface IPointerHold : IPointerTarget
{
    void OnHold(PointerEvent pointer);
}

/// <summary>A drag begins once the pointer is <see cref="UIEvents.DragThreshold"/> away from its press.</summary>
public interface IPointerDrag : IPointerTarget
{
    /// <summary>False leaves this drag to the next one up the tree.</summary>
    bool Wants(PointerEvent pointer) => true;

    /// <summary>A press that may become a drag.</summary>
    void OnDragReady(PointerEvent pointer) { }

    /// <summary>That press is over, whether or not it became a drag.</summary>
    void OnDragRelease(PointerEvent pointer) { }

    void OnDragBegin(PointerEvent pointer) { }
    void OnDrag(PointerEvent pointer);
    void OnDragEnd(PointerEvent pointer) { }
}

/// <summary>Hears the arrow keys after a press on it or below it, while nobody types.</summary>
public interface IArrowKeys
{
    /// <param name="way">One step right, left, up or down.</param>
    void OnArrow(Vector2 way);
}

public interface IPointerWheel : IPointerTarget
{
    void OnWheel(PointerEvent pointer);
}
