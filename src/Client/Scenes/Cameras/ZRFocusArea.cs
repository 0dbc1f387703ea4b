using System.Numerics;

namespace Client.Scenes;

/// <summary>Where on the ground the middle of a view may be. Its y runs along the world's z.</summary>
public interface _IZRFocusArea
{
    Rect focusArea { get; }

    /// <summary>The camera shows more or less than before.</summary>
    void onScaleChg();
}

/// <summary>Always the same.</summary>
public sealed class ZRFocusStaticArea(Rect area) : _IZRFocusArea
{
    public ZRFocusStaticArea(KXMapPos one, KXMapPos other) : this(ZRFocusScreenArea.Between(one, other)) { }

    public Rect focusArea => area;

    public static ZRFocusStaticArea createZero() => new(default(Rect));

    public void onScaleChg() { }
}

/// <summary>Keeps all that is seen within a part of the map; if more is seen than that, the middle of it in the middle.</summary>
public sealed class ZRFocusScreenArea : _IZRFocusArea
{
    readonly Rect _view;

    public ZRFocusScreenArea(Rect view)
    {
        _view = view;
        onScaleChg();
    }

    public ZRFocusScreenArea(KXMapPos one, KXMapPos other) : this(Between(one, other)) { }

    public Rect focusArea { get; private set; }

    public void onScaleChg()
    {
        var seen = SeenSize();
        var size = Vector2.Max(Vector2.Zero, _view.Size - seen);
        focusArea = new Rect(_view.Center.X - size.X / 2, _view.Center.Y - size.Y / 2, size.X, size.Y);
    }

    internal static Rect Between(KXMapPos one, KXMapPos other)
    {
        var first = new Vector2(one.x, one.z);
        var second = new Vector2(other.x, other.z);
        return Rect.FromCorners(Vector2.Min(first, second), Vector2.Max(first, second));
    }

    static Vector2 SeenSize()
    {
        var main = PTBCameraController.instance;
        if (main.controlCamera is not { } camera)
            return Vector2.Zero;
        var area = camera.PixelArea;
        var corner = main.getGroundPos(area.Min, 0);
        var right = main.getGroundPos(new Vector2(area.Right, area.Y), 0) - corner;
        var up = main.getGroundPos(new Vector2(area.X, area.Top), 0) - corner;
        return Vector2.Max(Vector2.Abs(right.ToXZPlane()), Vector2.Abs(up.ToXZPlane()));
    }
}
