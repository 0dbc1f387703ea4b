/*
 * Keeps a handle's anchors in step with a scroll view, and turns drags on the bar back into scroll
 * positions. LateUpdate reads the view each frame, while OnDragBegin and OnDrag write to it, so
 * the handle itself only moves with the next LateUpdate. Along picks the one axis that all of them
 * work on.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows how much of a scroll view's content is seen, and where; may be dragged. Gone while all is seen.</summary>
public sealed class ScrollBar : Behaviour, ILateUpdate, IPointerDrag
{
    const float Shortest = 0.08f;

    float _grip;

    [Field] public ScrollView? View { get; set; }

    /// <summary>Moves within its parent.</summary>
    [Field] public UIRect? Handle { get; set; }
    [Field] public bool Vertical { get; set; } = true;

    /// <summary>
    /// One step after ScrollView, so the handle shows where the content has moved in this frame.
    /// </summary>
    public override int Order => FrameOrder.Layout + 2;

    public void LateUpdate()
    {
        if (!Handle.Exists() || !View.Exists() || View.Content is not { } content)
            return;
        var room = Along((View.Viewport ?? View.Rect).Size);
        var all = Along(content.Size);
        Handle.LocalScale = all > room + 1 ? Vector3.One : Vector3.Zero;
        var length = Math.Clamp(room / MathF.Max(1, all), Shortest, 1);
        // The start runs over what the handle leaves free: 200 of 800 seen gives a length of 0.25,
        // and position 0.5 puts it from 0.375 to 0.625.
        var from = Math.Clamp(Along(View.NormalizedPosition), 0, 1) * (1 - length);
        var (along, across) = Vertical ? (Vector2.UnitY, Vector2.UnitX) : (Vector2.UnitX, Vector2.UnitY);
        Handle.AnchorMin = along * from + across * Handle.AnchorMin;
        Handle.AnchorMax = along * (from + length) + across * Handle.AnchorMax;
    }

    /// <summary>
    /// Remembers the gap between position and pointer, so the handle doesn't jump when grabbed.
    /// </summary>
    public void OnDragBegin(PointerEvent pointer) =>
        _grip = View.Exists() ? Along(View.NormalizedPosition) - Place(pointer) : 0;

    public void OnDrag(PointerEvent pointer)
    {
        if (!View.Exists())
            return;
        var at = Math.Clamp(_grip + Place(pointer), 0, 1);
        // Setting the position drops only the goal; gliding would go on without this.
        View.StopMovement();
        View.NormalizedPosition = Vertical ? View.NormalizedPosition with { Y = at } : View.NormalizedPosition with { X = at };
    }

    /// <summary>The pointer's way along the track that the handle's middle can go.</summary>
    float Place(PointerEvent pointer)
    {
        if (!Handle.Exists() || Handle.Parent is not UIRect track)
            return 0;
        var free = Along(track.Size - Handle.Size);
        // Only differences of this count, as _grip takes out the starting point.
        return free <= 0 ? 0 : Along(track.FromScreen(pointer.Position)) / free;
    }

    float Along(Vector2 vector) => Vertical ? vector.Y : vector.X;
}
