namespace Client.UI;

/// <summary>The point of the parent from which the same point of the window is measured.</summary>
public enum KVGUIWndPositionSetting
{
    LEFT_TOP, LEFT_MID, LEFT_BOTTOM,
    MID_TOP, MID_MID, MID_BOTTOM,
    RIGHT_TOP, RIGHT_MID, RIGHT_BOTTOM,
}

/// <summary>How a window's rectangle follows the size of its parent.</summary>
public sealed class KVGUIWndPositionStyle
{
    public KVGUIWndPositionSetting wndRectRefPositionType;
    public float x, y;
    public KVGUILengthStyle width = new(), height = new();

    public KVGUIWndPositionStyle() { }

    public KVGUIWndPositionStyle(KVGUIWndPositionStyle other)
    {
        wndRectRefPositionType = other.wndRectRefPositionType;
        x = other.x;
        y = other.y;
        width = other.width with { };
        height = other.height with { };
    }

    public KVGUIWndPositionStyle(Rect rect, KVGUIWndPositionSetting from = KVGUIWndPositionSetting.LEFT_TOP)
    {
        wndRectRefPositionType = from;
        x = rect.X;
        y = rect.Y;
        width.num = rect.Width;
        height.num = rect.Height;
    }

    /// <summary>A place as large as the parent.</summary>
    public static KVGUIWndPositionStyle Fill()
    {
        var style = new KVGUIWndPositionStyle();
        style.width.setPercent(100);
        style.height.setPercent(100);
        return style;
    }

    /// <summary>Lengths that depend on the parent stay as they are.</summary>
    public void setSize(float w, float h)
    {
        if (width.lengthType == KVGUILengthType.NUM)
            width.num = w;
        if (height.lengthType == KVGUILengthType.NUM)
            height.num = h;
    }

    public Rect KVGUIGetNewRect(Rect parentRect)
    {
        var (w, h) = (width.getLength(parentRect.Width), height.getLength(parentRect.Height));
        // Halves of what is left over: none, one or both, first to the right, then down.
        var (column, row) = Math.DivRem((int)wndRectRefPositionType, 3);
        return new Rect(x + (parentRect.Width - w) * column / 2, y + (parentRect.Height - h) * row / 2, w, h);
    }
}
