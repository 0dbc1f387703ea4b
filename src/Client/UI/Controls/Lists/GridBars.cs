using System.Numerics;

namespace Client.UI;

/// <summary>A rectangle as a bar of a vertical grid. It is hidden by its scale until the grid has a place for it.</summary>
public class GUIRectTransformGridBar : _AKVCNVGridBarController
{
    readonly float _scale;

    public GUIRectTransformGridBar(UIRect? barTrans, bool isAfterLineBar)
    {
        Rect = barTrans;
        this.isAfterLineBar = isAfterLineBar;
        _scale = barTrans?.LocalScale.X ?? 0;
        hide();
    }

    public override bool isAfterLineBar { get; }
    public override int barHeight => (int)(Rect?.Height ?? 0);

    protected UIRect? Rect { get; }

    public sealed override void show() => KVCNVCommon.setUIObjScale(Rect, _scale);
    public sealed override void hide() => KVCNVCommon.setUIObjScale(Rect, 0);
    public override void setPos(float x, float y) => KVCNVCommon.setUIPos(Rect, x, y);
}

public sealed class GUIRectTransformHorizontalGridBar(UIRect? barTrans, bool isAfterLineBar)
    : GUIRectTransformGridBar(barTrans, isAfterLineBar)
{
    public override int barHeight => (int)(Rect?.Width ?? 0);
}

/// <summary>A window as a bar: as broad as the grid, and as long as its template needs with what it shows now.</summary>
sealed class GUICommonWndGridBar(Window window, GridMono grid, GridLines lines, bool isAfterLineBar)
    : GUIRectTransformGridBar(window.getGameObj()?.Rect, isAfterLineBar)
{
    public Window Window => window;

    public override int barHeight => Rect?.Object.Get<Layout>() is not { } layout ? 0
        : (int)MathF.Ceiling(grid.IsVertical ? layout.PreferredSize(lines.Breadth).Y : layout.PreferredSize(float.PositiveInfinity).X);

    public override void setPos(float x, float y) =>
        Rect?.Anchor(
            Vector2.UnitY,
            Vector2.UnitY,
            grid.IsVertical ? new(lines.Margin, y) : new(x, -lines.Margin),
            grid.IsVertical ? new(lines.Breadth, barHeight) : new(barHeight, lines.Breadth));
}
