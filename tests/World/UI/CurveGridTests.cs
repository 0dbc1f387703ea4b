/*
 * Checks that a horizontal grid lifts a part of each cell along a curve, by where the cell's
 * middle stands in the view, also after scrolling and with a short list.
 */
using Client.UI;
using Engine;

namespace Tests;

public sealed class SeatMono : _CNVMonoCurveGridItem;

public sealed class SeatGridMono : _CNVCurveMonoGridWnd<SeatMono>;

[Window]
public sealed partial class SeatWnd : _A_GGUI_GridItem_SWnd_Curve<SeatMono>;

[Window]
public sealed partial class SeatGrid : _A_GGUI_Grid_SWnd_Curve<SeatMono, SeatGridMono, SeatWnd>
{
    protected override void _refreshItemwnd(SeatWnd itemWindow, int index) { }
}

public sealed class CurveGridTests : UITest
{
    [Fact]
    public void Cells_rise_along_the_curve_while_they_cross_the_view()
    {
        var view = Box("view", null, 900, 300);
        var mono = view.Add<SeatGridMono>();
        var cell = Box("seat", view, 300, 300).Add<SeatMono>();
        cell.width = 300;
        cell.height = 300;
        // The chair starts at a height of 7, which is added to the lift: at a sixth of the view
        // the curve gives 1/3, thus 7 + 40 / 3 = 20.33.
        cell.subObj = Box("chair", cell.Object, 100, 100, 0, 7).Rect;
        mono.gridAreaMaskObj = view.Rect;
        mono.gridAreaUIObj = Box("content", view, 0, 0).Rect;
        mono.itemTemplate = cell;
        mono.gridAreaUIObj.Anchor(new(0, 1), new(0, 1), default, default);
        mono.scrollRect = view.Add<ScrollView>();
        mono.layoutStyle = KVGUIListLayoutStyle.HORIZONTAL;
        mono.maxHeight = 40;
        mono.curve = Curve.Parse("0:0 0.5:1 1:0");
        cell.Object.Active = false;
        var grid = new SeatGrid(mono);
        grid.setItemCount(20);
        Frames(3);
        // The middles of the first three cells stand at a sixth, the half and five sixths of the view.
        Assert.Equal([20.33f, 47, 20.33f], Heights(3));
        mono.gridAreaUIObj.AnchoredPosition = new(-150, 0);
        Frames();
        // The middles now stand at 0, a third and two thirds of the view, where the curve gives 0,
        // 2/3 and 2/3.
        Assert.Equal([7, 33.67f, 33.67f], Heights(3));
        grid.setItemCount(2);
        Frames();
        // Two cells take 600 of the 900 units, and both then stand at the full height of 7 + 40.
        Assert.Equal([47, 47], Heights(2));

        float[] Heights(int cells) =>
            [.. Enumerable.Range(0, cells).Select(i => MathF.Round(grid.getItemWnd(i)!.wnd.subObj!.AnchoredPosition.Y, 2))];
    }
}
