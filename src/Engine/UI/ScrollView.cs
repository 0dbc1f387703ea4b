using System.Numerics;

namespace Engine;

/// <summary>Moves content that is larger than its viewport, with inertia and a soft end.</summary>
public class ScrollView : Behaviour
{
    [Field] public UIRect? Content { get; set; }
    [Field] public UIRect? Viewport { get; set; }
    [Field] public bool Horizontal { get; set; }
    [Field] public bool Vertical { get; set; } = true;
    [Field] public bool Inertia { get; set; } = true;

    public Vector2 Velocity { get; set; }

    /// <summary>0 to 1: x from the left, y from the bottom, so 1 is the top. Defined also where all fits.</summary>
    public Vector2 NormalizedPosition { get; set; } = new(0, 1);

    public event Action? Scrolled;

    public void StopMovement() => Velocity = Vector2.Zero;

    protected void TellScrolled() => Scrolled?.Invoke();
}
