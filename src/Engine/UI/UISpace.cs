using System.Numerics;

namespace Engine;

/// <summary>
/// Between pixels of the screen, the space of the canvas (the world space of all rectangles, in units from the middle
/// of the design area) and the own space of a rectangle. All are y up.
/// </summary>
public static class UISpace
{
    /// <summary>From the rectangle's space to the canvas, as seen from the front.</summary>
    public static Matrix3x2 ToFlat(this UIRect rect)
    {
        var matrix = rect.LocalToWorld;
        return new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42);
    }

    public static Vector2 ToScreen(this UIRect rect, Vector2 local) =>
        UIRoot.Current.ToScreen(Vector2.Transform(local, rect.ToFlat()));

    public static Vector2 FromScreen(this UIRect rect, Vector2 pixels) =>
        Matrix3x2.Invert(rect.ToFlat(), out var inverse) ? Vector2.Transform(UIRoot.Current.ToCanvas(pixels), inverse) : Vector2.Zero;

    /// <summary>Whether the rectangle lies under a place of the screen, whatever covers or cuts it.</summary>
    public static bool IsAt(this UIRect rect, Vector2 pixels) => rect.LocalRect.Contains(rect.FromScreen(pixels));

    /// <summary>What the rectangle covers of the screen, in pixels, whatever covers or cuts it.</summary>
    public static Rect OnScreen(this UIRect rect)
    {
        var area = rect.LocalRect.Transform(rect.ToFlat());
        return Rect.FromCorners(UIRoot.Current.ToScreen(area.Min), UIRoot.Current.ToScreen(area.Max));
    }

    /// <summary>What the rectangle covers in the space of another.</summary>
    public static Rect BoundsIn(this UIRect rect, UIRect other) =>
        Matrix3x2.Invert(other.ToFlat(), out var inverse) ? rect.LocalRect.Transform(rect.ToFlat() * inverse) : default;
}
