using System.Numerics;

namespace Client.UI;

/// <summary>Binding of a cell of which a part moves while the cell crosses the view.</summary>
public abstract class _CNVMonoCurveGridItem : _TKVCNVMonoGridItem
{
    public UIRect? subObj;
}

/// <summary>Binding of a grid whose cells follow a curve from the left edge of the view to the right one.</summary>
public abstract class _CNVCurveScaleMonoGridWnd<T> : _TKVCNVMonoGridWnd<T> where T : _CNVMonoCurveGridItem
{
    public Curve curve = Curve.Linear;

    /// <summary>Told of the player's drags, each time after the view has followed.</summary>
    public Action<PointerEvent>? onBeginDrag { get; set; }
    public Action<PointerEvent>? onDrag { get; set; }
    public Action<PointerEvent>? onEndDrag { get; set; }

    public override string? Missing => base.Missing ?? (scrollRect.Exists() ? null : nameof(scrollRect));

    protected override void OnStart()
    {
        KVCNVCommon.combineBeginDrag(scrollRect?.Object, pointer => onBeginDrag?.Invoke(pointer));
        KVCNVCommon.combineDrag(scrollRect?.Object, pointer => onDrag?.Invoke(pointer));
        KVCNVCommon.combineEndDrag(scrollRect?.Object, pointer => onEndDrag?.Invoke(pointer));
    }
}

/// <summary>Binding of a grid whose cells rise and sink along the curve, between these heights.</summary>
public abstract class _CNVCurveMonoGridWnd<T> : _CNVCurveScaleMonoGridWnd<T> where T : _CNVMonoCurveGridItem
{
    public float minHeight, maxHeight;
}

/// <summary>Base of grids whose cells change with their place.</summary>
public abstract class CurveGrid<TItemMono, TGridMono, TItemWnd>(TGridMono wnd) : _A_GGUI_Grid_SWnd<TItemMono, TGridMono, TItemWnd>(wnd)
    where TItemMono : _CNVMonoCurveGridItem
    where TGridMono : _CNVCurveScaleMonoGridWnd<TItemMono>
    where TItemWnd : _ATKVCNVBasicGridItemWnd<TItemMono>
{
    public override void frameRefresh()
    {
        base.frameRefresh();
        if (!wnd.gridAreaMaskObj.Exists() || !wnd.gridAreaUIObj.Exists())
            return;
        foreach (var slot in Slots)
            if (slot.Index >= 0 && slot.Cell.wnd.subObj is { } part)
                Bend(slot.Cell, part, CurveAt(slot.Rect.AnchoredPosition.X));
    }

    /// <summary>Cells that don't fill the view never cross it: they all stand as in its middle.</summary>
    /// <param name="x">From the start of the content.</param>
    protected float CurveAt(float x) =>
        wnd.curve.At(scrollBarWidth < 0 ? 0.5f : (wnd.gridAreaUIObj.AnchoredPosition.X + x) / wnd.gridAreaMaskObj.Size.X);

    /// <param name="value">Of the curve, at the middle of the cell.</param>
    protected abstract void Bend(TItemWnd cell, UIRect part, float value);
}

/// <summary>Base of grids whose cells rise and sink.</summary>
public abstract class _A_GGUI_Grid_SWnd_Curve<TItemMono, TGridMono, TItemWnd>(TGridMono wnd)
    : CurveGrid<TItemMono, TGridMono, TItemWnd>(wnd)
    where TItemMono : _CNVMonoCurveGridItem
    where TGridMono : _CNVCurveMonoGridWnd<TItemMono>
    where TItemWnd : _A_GGUI_GridItem_SWnd_Curve<TItemMono>
{
    protected override void Bend(TItemWnd cell, UIRect part, float value) => Lift(part, cell.RestHeight, value);

    protected void Lift(UIRect part, float restHeight, float value) =>
        part.AnchoredPosition = part.AnchoredPosition with { Y = restHeight + float.Lerp(wnd.minHeight, wnd.maxHeight, value) };
}

/// <summary>Base of their cells.</summary>
public abstract class _A_GGUI_GridItem_SWnd_Curve<T>(T wnd) : _A_GGUI_GridItem_SWnd<T>(wnd) where T : _CNVMonoCurveGridItem
{
    internal float RestHeight { get; } = wnd.subObj?.AnchoredPosition.Y ?? 0;
}

/// <summary>Base of grids whose cells grow and shrink.</summary>
public abstract class _A_GGUI_Grid_SWnd_Curve_Scale<TItemMono, TGridMono, TItemWnd>(TGridMono wnd)
    : CurveGrid<TItemMono, TGridMono, TItemWnd>(wnd)
    where TItemMono : _CNVMonoCurveGridItem where TGridMono : _CNVCurveScaleMonoGridWnd<TItemMono>
    where TItemWnd : _A_GGUI_GridItem_SWnd_Curve_Scale<TItemMono>
{
    protected override void Bend(TItemWnd cell, UIRect part, float value) => part.LocalScale = new Vector3(value);
}

/// <summary>Base of their cells.</summary>
public abstract class _A_GGUI_GridItem_SWnd_Curve_Scale<T>(T wnd) : _A_GGUI_GridItem_SWnd<T>(wnd) where T : _CNVMonoCurveGridItem;
