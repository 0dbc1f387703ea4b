using System.Numerics;

namespace Engine;

/// <summary>A rectangle by its lower left corner and its size, y up.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public float Right => X + Width;
    public float Top => Y + Height;
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect FromCorners(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X < Right && point.Y < Top;

    public bool Overlaps(Rect other) => other.X < Right && other.Right > X && other.Y < Top && other.Top > Y;

    /// <summary>The common part; empty, with no negative size, where there is none.</summary>
    public Rect Intersect(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        return FromCorners(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    /// <summary>The smallest upright rectangle around the transformed one.</summary>
    public Rect Transform(in Matrix3x2 matrix)
    {
        var middle = Vector2.Transform(Center, matrix);
        var half =
            Vector2.Abs(new Vector2(matrix.M11, matrix.M12)) * Width / 2 + Vector2.Abs(new Vector2(matrix.M21, matrix.M22)) * Height / 2;
        return FromCorners(middle - half, middle + half);
    }

    /// <summary>What is left where another one covers a side of it from end to end; otherwise all of it.</summary>
    public Rect Without(Rect other)
    {
        var isWide = other.X <= X && other.Right >= Right;
        var isHigh = other.Y <= Y && other.Top >= Top;
        var (min, max) = (Min, Max);
        if (isWide && other.Y <= Y)
            min.Y = MathF.Max(min.Y, other.Top);
        else if (isWide && other.Top >= Top)
            max.Y = MathF.Min(max.Y, other.Y);
        else if (isHigh && other.X <= X)
            min.X = MathF.Max(min.X, other.Right);
        else if (isHigh && other.Right >= Right)
            max.X = MathF.Min(max.X, other.X);
        return FromCorners(min, Vector2.Max(min, max));
    }

    /// <summary>The whole pixels in it.</summary>
    public Rect Inwards() =>
        FromCorners(new(MathF.Ceiling(X - 0.01f), MathF.Ceiling(Y - 0.01f)), new(MathF.Floor(Right + 0.01f), MathF.Floor(Top + 0.01f)));

    public Rect Grow(float margin) => new(X - margin, Y - margin, Width + 2 * margin, Height + 2 * margin);
}
