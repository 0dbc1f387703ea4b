namespace Client.Devtools;

public enum EKVGUIScrollBarDirection { VERTICAL, HORIZONTAL }

/// <summary>
/// How a scroll bar looks. Its picture holds, along the bar, the button at the start, the thumb and, at the far end, the
/// button at the end; and beside each other all of that once for each state.
/// </summary>
public sealed record KVSOGUIScrollBarStyle
{
    public EKVGUIScrollBarDirection scrollBarDirection { get; init; }
    public KVSquaredTextureObj? scrollBarBakTexture { get; init; }
    public Texture? scrollBarTexture { get; init; }

    /// <summary>How thick the bar is, in pixels as all sizes.</summary>
    public int scrollBarTexturePageSize { get; init; }
    public int topBtnSize { get; init; }
    public int dragBtnSize { get; init; }
    public int bottomBtnSize { get; init; }

    /// <summary>The ends of the thumb, which keep their size.</summary>
    public int dragBtnTopSize { get; init; }
    public int dragBtnBottomSize { get; init; }

    /// <summary>Where in the picture each state is found.</summary>
    public int normalPartIdx { get; init; }
    public int mouseOverPartIdx { get; init; }
    public int mouseDownPartIdx { get; init; }
    public int disablePartIdx { get; init; }

    public bool IsVertical => scrollBarDirection == EKVGUIScrollBarDirection.VERTICAL;

    /// <summary>Of a window or a picture, along the bar.</summary>
    public float LengthOf(float width, float height) => IsVertical ? height : width;

    public void drawTopBtn(int partIdx, KVGUIBaseWnd btnItem) => Draw(partIdx, btnItem, 0, LengthOf(btnItem.width, btnItem.height), 0, topBtnSize);

    public void drawBottomBtn(int partIdx, KVGUIBaseWnd btnItem)
    {
        if (scrollBarTexture != null)
            Draw(partIdx, btnItem, 0, LengthOf(btnItem.width, btnItem.height), LengthOf(scrollBarTexture.Width, scrollBarTexture.Height) - bottomBtnSize, bottomBtnSize);
    }

    public void drawDragBtn(int partIdx, KVGUIBaseWnd btnItem)
    {
        var (length, ends) = (LengthOf(btnItem.width, btnItem.height), dragBtnTopSize + dragBtnBottomSize);
        Draw(partIdx, btnItem, 0, dragBtnTopSize, topBtnSize, dragBtnTopSize);
        Draw(partIdx, btnItem, dragBtnTopSize, length - ends, topBtnSize + dragBtnTopSize, dragBtnSize - ends);
        Draw(partIdx, btnItem, length - dragBtnBottomSize, dragBtnBottomSize, topBtnSize + dragBtnSize - dragBtnBottomSize, dragBtnBottomSize);
    }

    /// <summary>Stretches a piece of the picture over a piece of the window.</summary>
    void Draw(int partIdx, KVGUIBaseWnd wnd, float start, float length, float from, float fromLength)
    {
        if (scrollBarTexture is not { } texture || length <= 0)
            return;
        var page = partIdx * scrollBarTexturePageSize;
        if (page >= LengthOf(texture.Height, texture.Width))
            page = 0;
        if (IsVertical)
            DebugGui.Current.Picture(new Rect(0, start, wnd.width, length), texture,
                new(page / texture.Size.X, from / texture.Size.Y, (page + scrollBarTexturePageSize) / texture.Size.X, (from + fromLength) / texture.Size.Y), Color.White);
        else
            DebugGui.Current.Picture(new Rect(start, 0, length, wnd.height), texture,
                new(from / texture.Size.X, page / texture.Size.Y, (from + fromLength) / texture.Size.X, (page + scrollBarTexturePageSize) / texture.Size.Y), Color.White);
    }
}
