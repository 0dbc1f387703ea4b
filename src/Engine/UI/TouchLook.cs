using System.Numerics;

namespace Engine;

/// <summary>How the touched part of a control differs from its rest. It glides from one state to the next.</summary>
sealed class TouchLook(Control control)
{
    const float Speed = 18;

    long _frame = -1;

    /// <summary>Size and light; 1 and 1 at rest.</summary>
    Vector2 _now = Vector2.One;

    public Vector2 Goal { get; set; } = Vector2.One;
    public bool IsGrey { get; set; }
    public float Scale => _now.X;

    /// <summary>What may be pressed in a moment brightens until then.</summary>
    public float Light => _now.Y * (1 + control.Readiness) / 2;

    /// <summary>Moves on once a frame, however often it is asked.</summary>
    public void Advance()
    {
        if (_frame == Time.Frame || _now == Goal)
            return;
        _frame = Time.Frame;
        var left = (_now - Goal) * MathF.Exp(-Speed * (float)Time.UnscaledDelta);
        _now = left.LengthSquared() < 1e-6f ? Goal : Goal + left;
    }

    /// <summary>Scales what is drawn about the middle of the rectangle.</summary>
    public Matrix3x2 Around(Vector2 middle) => Matrix3x2.CreateScale(Scale, middle);
}
