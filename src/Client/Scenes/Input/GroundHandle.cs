namespace Client.Scenes;

/// <summary>
/// Lets the player drag the ground also by what stands over it, such as the names of buildings. Taps stay where they are.
/// </summary>
sealed class GroundHandle : Behaviour, IPointerDrag
{
    bool IPointerTarget.TakesPointer => false;

    void IPointerDrag.OnDragBegin(PointerEvent pointer) => KVInputControl.instance.LetThrough(pointer.Id);
    void IPointerDrag.OnDrag(PointerEvent pointer) { }
}
