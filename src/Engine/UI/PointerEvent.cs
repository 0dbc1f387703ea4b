using System.Numerics;

namespace Engine;

/// <summary>A pointer and what it is doing. There is one for each pointer, kept and changed: copy what you need later.</summary>
public sealed class PointerEvent(int id)
{
    /// <summary>0 is the mouse or the first finger.</summary>
    public int Id => id;

    /// <summary>In pixels, as are the others.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>Since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Notches of the wheel, up is positive.</summary>
    public float Wheel { get; internal set; }

    /// <summary>When it was pressed, by <see cref="Time.Real"/>.</summary>
    public double PressTime { get; internal set; }

    /// <summary>The foremost object under the pointer.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>The foremost object at the time of the press.</summary>
    public SceneObject? PressedOver { get; internal set; }

    /// <summary>What hears the press, the click, the hold and the drag.</summary>
    public SceneObject? Pressed { get; internal set; }
    public SceneObject? Dragged { get; internal set; }

    public bool IsDown { get; internal set; }
    public bool IsDragging => Dragged != null;

    /// <summary>The latest press has rested until it was a hold, whether or not anybody heard that.</summary>
    public bool WasHeld { get; internal set; }

    /// <summary>Whether the release may still be a click.</summary>
    public bool CanClick { get; set; }

    /// <summary>Set by whoever hears an event to let the next one up the tree hear it too.</summary>
    public bool PassOn { get; set; }

    /// <summary>Of the latest press.</summary>
    internal SceneObject? ClickTarget { get; set; }
    internal bool IsStray { get; set; }
    internal RecentPresses Recent { get; } = new();
    internal bool CanHold { get; set; }

    /// <summary>The objects it is over, which are told when it leaves.</summary>
    internal List<SceneObject> Entered { get; } = [];

    public override string ToString() => $"pointer {Id} at {Position}, pressed at {PressPosition}, delta {Delta}";
}
