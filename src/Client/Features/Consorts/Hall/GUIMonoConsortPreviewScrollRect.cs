namespace Client.Features.Consorts;

/// <summary>A scroll view that follows a drag only as far as its owner lets it.</summary>
[TemplateComponent]
public sealed class GUIMonoConsortPreviewScrollRect : ScrollView
{
    public Action<PointerEvent>? onStartDragDelegate { get; set; }
    public Action<PointerEvent>? onEndDragDelegate { get; set; }

    /// <summary>Moves the content by calling what it is given.</summary>
    public Action<PointerEvent, Action>? onDragDelegate { get; set; }

    /// <summary>Told the notches of the wheel, which moves nothing by itself.</summary>
    public Action<float>? Wheeled { get; set; }

    /// <summary>The drag goes on from where content and pointer are now.</summary>
    public void Grip(PointerEvent pointer)
    {
        base.OnDragEnd(pointer);
        base.OnDragBegin(pointer);
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        onStartDragDelegate?.Invoke(pointer);
        base.OnDragBegin(pointer);
    }

    public override void OnDrag(PointerEvent pointer) => onDragDelegate?.Invoke(pointer, () => base.OnDrag(pointer));

    public override void OnDragEnd(PointerEvent pointer)
    {
        base.OnDragEnd(pointer);
        onEndDragDelegate?.Invoke(pointer);
    }

    public override void OnWheel(PointerEvent pointer) => Wheeled?.Invoke(pointer.Wheel);
}
