using System.Numerics;

namespace Engine;

/// <summary>How the touched part of a control differs from its rest. It glides from one state to the next.</summary>
sealed class TouchLook
{
    const float Speed = 18;

    long _frame = -1;

    public float Scale { get; private set; } = 1;
    public float TargetScale { get; set; } = 1;
    public bool IsGrey { get; set; }

    /// <summary>Moves on once a frame, however often it is asked.</summary>
    public void Advance()
    {
        if (_frame == Time.Frame || Scale == TargetScale)
            return;
        _frame = Time.Frame;
        var left = (Scale - TargetScale) * MathF.Exp(-Speed * (float)Time.UnscaledDelta);
        Scale = MathF.Abs(left) < 0.0005f ? TargetScale : TargetScale + left;
    }

    /// <summary>Scales what is drawn about the middle of the rectangle.</summary>
    public Matrix3x2 Around(Vector2 middle) => Matrix3x2.CreateScale(Scale, middle);
}
