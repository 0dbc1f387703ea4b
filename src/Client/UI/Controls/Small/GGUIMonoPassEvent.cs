namespace Client.UI;

/// <summary>Hands presses and clicks on to what lies beneath its object.</summary>
[TemplateComponent]
public sealed class GGUIMonoPassEvent : Behaviour, IPointerPress, IPointerClick
{
    SceneObject? _pressed;

    void IPointerPress.OnPress(PointerEvent pointer)
    {
        _pressed = Beneath(pointer);
        UIEvents.Send<IPointerPress>(_pressed, pointer, static (to, e) => to.OnPress(e));
    }
    void IPointerPress.OnRelease(PointerEvent pointer) =>
        UIEvents.Send<IPointerPress>(_pressed, pointer, static (to, e) => to.OnRelease(e));
    void IPointerClick.OnClick(PointerEvent pointer) =>
        UIEvents.Send<IPointerClick>(Beneath(pointer), pointer, static (to, e) => to.OnClick(e));

    /// <summary>What lies right beneath; never one before it, so that two of these can't hand an event to and fro.</summary>
    SceneObject? Beneath(PointerEvent pointer)
    {
        var next = UIRoot.Current.HitBehind(Object, pointer.Position);
        return next?.Get<Control>() is { Interactable: false } ? null : next;
    }
}
