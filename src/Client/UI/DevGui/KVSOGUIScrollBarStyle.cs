using System.Numerics;

namespace Client.UI;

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

    /// <summary>The length of a window or a picture along the bar.</summary>
    public float LengthOf(float width, float height) => IsVertical ? height : width;

    public void drawTopBtn(int partIdx, KVGUIBaseWnd btnItem) => DrawBtn(partIdx, btnItem, 0, topBtnSize);

    public void drawBottomBtn(int partIdx, KVGUIBaseWnd btnItem) =>
        DrawBtn(partIdx, btnItem, LengthOf(scrollBarTexture?.Width ?? 0, scrollBarTexture?.Height ?? 0) - bottomBtnSize, bottomBtnSize);

    public void drawDragBtn(int partIdx, KVGUIBaseWnd btnItem)
    {
        var length = LengthOf(btnItem.width, btnItem.height);
        var ends = dragBtnTopSize + dragBtnBottomSize;
        Draw(partIdx, btnItem, 0, dragBtnTopSize, topBtnSize, dragBtnTopSize);
        Draw(partIdx, btnItem, dragBtnTopSize, length - ends, topBtnSize + dragBtnTopSize, dragBtnSize - ends);
        Draw(
            partIdx, btnItem, length - dragBtnBottomSize, dragBtnBottomSize,
            topBtnSize + dragBtnSize - dragBtnBottomSize, dragBtnBottomSize);
    }

    void DrawBtn(int partIdx, KVGUIBaseWnd btnItem, float from, float length) =>
        Draw(partIdx, btnItem, 0, LengthOf(btnItem.width, btnItem.height), from, length);

    /// <summary>Stretches a piece of the picture over a piece of the window.</summary>
    void Draw(int partIdx, KVGUIBaseWnd wnd, float start, float length, float from, float fromLength)
    {
        if (scrollBarTexture is not { } texture || length <= 0)
            return;
        var page = partIdx * scrollBarTexturePageSize;
        if (page >= LengthOf(texture.Height, texture.Width))
            page = 0;
        var area = IsVertical ? new Rect(0, start, wnd.width, length) : new Rect(start, 0, length, wnd.height);
        var pageEnd = page + scrollBarTexturePageSize;
        var end = from + fromLength;
        var piece = IsVertical ? new Vector4(page, from, pageEnd, end) : new Vector4(from, page, end, pageEnd);
        DebugGui.Current.Picture(
            area, texture, piece / new Vector4(texture.Width, texture.Height, texture.Width, texture.Height), Color.White);
    }
}
