/*
 * Maps a view of length _view at place _top within a whole of length _total to a thumb between two
 * end buttons. The setters and the button clicks store these numbers, limit _top, place the thumb
 * and then call viewDelegate. A drag goes the other way: _dealDragBtnDragFunc moves the thumb and
 * works out _top from where it stands. The buttons and the thumb exist only with a style, and a
 * change of the bar's size places the thumb again from the stored numbers.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>Shows and changes which part of something longer is seen. Without a style there is nothing to see or to press.</summary>
public class KVGUIBaseScrollBar : KVGUIBaseWnd
{
    public delegate void ScrollBarViewChg(float totalRange, float viewSize, float viewTopPos);

    /// <summary>So near to its end a thumb that stands upright is there.</summary>
    const float Nearly = 0.000001f;

    /// <summary>
    /// When this is null the buttons and the thumb are null too, so the helpers that use ! must
    /// only be reached when there is a style.
    /// </summary>
    readonly KVSOGUIScrollBarStyle? _style;
    readonly SquaredTextureObj? _background;
    readonly KVGUIBaseScrollBarBtnItem? _topBtn, _bottomBtn;
    readonly KVGUIBaseScrollBarDragBtn? _dragBtn;
    /// <summary>
    /// The caller's unit, not pixels: only ratios of these reach the layout. While _step is 0 a
    /// click moves nothing, yet viewDelegate is still called.
    /// </summary>
    float _total, _top, _view, _step;

    public KVGUIBaseScrollBar(KVSOGUIScrollBarStyle? style, KVGUIWndPositionStyle posStyle) : base(posStyle)
    {
        _style = style;
        KVGUIWndPrintActionDelegate += _ => _background?.GUIDraw(Inside);
        if (style == null)
            return;
        if (style.scrollBarBakTexture?.texture != null)
            _background = new SquaredTextureObj(style.scrollBarBakTexture);
        var (start, end) = style.IsVertical ? (KVGUIWndPositionSetting.MID_TOP, KVGUIWndPositionSetting.MID_BOTTOM)
            : (KVGUIWndPositionSetting.LEFT_MID, KVGUIWndPositionSetting.RIGHT_MID);
        _topBtn = new(this, item => style.drawTopBtn(PartOf(item), item), Place(start, 0, style.topBtnSize));
        _bottomBtn = new(this, item => style.drawBottomBtn(PartOf(item), item), Place(end, 0, style.bottomBtnSize));
        _dragBtn = new(this, Place(start, style.topBtnSize, style.dragBtnSize)) { dragEnable = true };
        _dragBtn.chgDragDealFunc(_dealDragBtnDragFunc);
        // Later children are drawn over earlier ones and hit first, so the thumb is in front where
        // it meets a button.
        KVGUIRegChildWnd(_topBtn);
        KVGUIRegChildWnd(_bottomBtn);
        KVGUIRegChildWnd(_dragBtn);
        // The thumb's length and place depend on the bar's size, which is empty until the bar has
        // a parent.
        KVGUIRegOnSizeDelegate((_, _, _) => _refreshDragBtnPos());
        _topBtn.KVGUIRegMouseClickDelegate(upButtonClick);
        _bottomBtn.KVGUIRegMouseClickDelegate(downButtonClick);

        KVGUIWndPositionStyle Place(KVGUIWndPositionSetting from, float at, float length) => style.IsVertical
            ? new(new Rect(0, at, style.scrollBarTexturePageSize, length), from)
            : new(new Rect(at, 0, length, style.scrollBarTexturePageSize), from);
    }

    /// <summary>Hears of every change.</summary>
    public ScrollBarViewChg? viewDelegate { get; set; }

    float Length => _style!.LengthOf(width, height);

    public void setViewTotalRange(float totalRange) => setCurViewInfo(totalRange, _view);
    public void setCurViewSize(float viewSize) => setCurViewInfo(_total, viewSize);
    public void setCurViewInfo(float totalRange, float viewSize) => setCurViewInfo(totalRange, viewSize, _top);

    public void setCurViewInfo(float totalRange, float viewSize, float viewTopPos)
    {
        _total = totalRange;
        _view = viewSize;
        _top = viewTopPos;
        _checkCurViewTopPosEnable();
        OnChanged();
    }

    public void setCurViewAreaTopPos(float topPos)
    {
        // The lower limit is set here, the upper one by the check below: with a total of 400 and a
        // view of 100, -5 becomes 0 and 350 becomes 300.
        _top = MathF.Max(0, topPos);
        _checkCurViewTopPosEnable();
        OnChanged();
    }

    /// <summary>How far a click on a button at its ends moves.</summary>
    public void setChgViewSize(float step) => _step = step;

    internal void _onPainDragBtn(KVGUIBaseScrollBarDragBtn btn) => _style?.drawDragBtn(PartOf(btn), btn);

    void _checkCurViewTopPosEnable()
    {
        if (_total < _top + _view)
            _top = _total - _view;
    }

    void OnChanged()
    {
        // The thumb is placed before the listener hears of it. The call comes even when no number
        // changed, so a listener that always calls a setter again would never come to an end.
        _refreshDragBtnPos();
        viewDelegate?.Invoke(_total, _view, _top);
    }

    void upButtonClick(KVGUIBaseWnd wnd, Vector2 pos, EKVGUIOpButtonType btn)
    {
        if (btn == EKVGUIOpButtonType.OP_BTN)
            setCurViewAreaTopPos(_top - _step);
    }

    void downButtonClick(KVGUIBaseWnd wnd, Vector2 pos, EKVGUIOpButtonType btn)
    {
        if (btn == EKVGUIOpButtonType.OP_BTN)
            setCurViewAreaTopPos(_top + _step);
    }

    void _refreshDragBtnPos()
    {
        if (_style == null || _dragBtn == null)
            return;
        // With nothing to scroll the thumb goes away. Leaving here also keeps the divisions by
        // _total and by _total - _view below from dividing by zero.
        if (_view >= _total || _total == 0)
        {
            _dragBtn.hide();
            EnableButtons(atStart: true, atEnd: true);
            return;
        }
        _dragBtn.show();
        var room = Length - _style.topBtnSize - _style.bottomBtnSize;
        // A bar 200 long with buttons of 20 has room for 160; a view of 100 in 400 gives a thumb
        // of 40, but never less than its two end pieces need.
        var length = MathF.Max(_view / _total * room, _style.dragBtnTopSize + _style.dragBtnBottomSize);
        var place = _dragBtn.positionStyle;
        // The thumb's start can only travel room - length. In the same example a _top of 150 is
        // 150 / 300 = 0.5 of the way, so it stands at 20 + 0.5 * 120 = 80.
        var at = _style.topBtnSize + EnableButtons(_top / (_total - _view)) * (room - length);
        if (_style.IsVertical)
        {
            place.y = at;
            place.height.num = length;
        }
        else
        {
            place.x = at;
            place.width.num = length;
        }
        // Changing positionStyle alone doesn't move the window; this works out wndRect from it.
        _dragBtn.KVGUIResetWndPos();
    }

    /// <summary>The thumb moves only along the bar, and not over the buttons.</summary>
    void _dealDragBtnDragFunc(KVGUIBaseWnd dragWnd, Vector2 moveVector, Vector2 pos)
    {
        var at = _style!.LengthOf(dragWnd.wndRect.X, dragWnd.wndRect.Y);
        var length = _style.LengthOf(dragWnd.width, dragWnd.height);
        var move = MathF.Max(_style.LengthOf(moveVector.X, moveVector.Y), _style.topBtnSize - at);
        move = MathF.Min(move, Length - length - _style.bottomBtnSize - at);
        dragWnd.KVGUIMoveWnd(_style.IsVertical ? new Vector2(0, move) : new Vector2(move, 0));

        // The way the thumb can travel, so its own length is taken off as well. A thumb of 40
        // dragged from 80 to 110 in a bar of 200 gives (110 - 20) / 120 = 0.75, and _top becomes
        // 225 of 300.
        var room = Length - _style.topBtnSize - _style.bottomBtnSize - length;
        // In a bar that is too short for it the thumb has nowhere to go.
        _top = room <= 0 ? 0 : EnableButtons((at + move - _style.topBtnSize) / room) * (_total - _view);
        // OnChanged isn't used here, as the thumb already stands where the drag put it.
        viewDelegate?.Invoke(_total, _view, _top);
    }

    /// <param name="part">Of its way: where the thumb is.</param>
    /// <returns>The same, and exactly 1 at the end.</returns>
    float EnableButtons(float part)
    {
        // Rounding can leave an upright thumb just short of 1. Returning exactly 1 then puts _top
        // at _total - _view and switches the end button off.
        var atEnd = _style!.IsVertical ? 1 - part < Nearly : part >= 1;
        EnableButtons(part == 0, atEnd);
        return atEnd ? 1 : part;
    }

    void EnableButtons(bool atStart, bool atEnd)
    {
        Enable(_topBtn!, !atStart);
        Enable(_bottomBtn!, !atEnd);

        static void Enable(KVGUIBaseWnd btn, bool isOn)
        {
            if (isOn)
                btn.enable();
            else
                btn.disable();
        }
    }

    int PartOf(KVGUIBaseMouseStatWnd item)
    {
        // Disabling doesn't clear the pointer states, so this has to be asked before them.
        if (!item.isEnable)
            return _style!.disablePartIdx;
        if (item.isStat(KVGUIBaseMouseStat.OVER))
            return _style!.mouseOverPartIdx;
        return item.isStat(KVGUIBaseMouseStat.DOWN) ? _style!.mouseDownPartIdx : _style!.normalPartIdx;
    }
}
