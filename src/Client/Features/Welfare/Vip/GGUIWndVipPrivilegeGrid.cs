/*
 * Shows one page per row of Vip.Rows in a scroll rectangle and keeps _level, the page it is turned
 * to. Opening the window, moving by one and the end of a drag all go through Turn, which limits
 * the level, raises Turned and then slides Position to RestPosition. setInfo must come first,
 * since Turn does nothing while _levels is empty.
 */
namespace Client.Features.Welfare;

public sealed class GGUIMonoVipPrivilegeGrid : _CNVCurveScaleMonoGridWnd<GGUIMonoVipPrivilegeGridItem>
{
    /// <summary>A drag over less than this share of all pages turns none.</summary>
    public float noMoveInterval = 0.015f;
}

/// <summary>The pages of the levels. It opens on the player's, and a drag turns one at most.</summary>
[Window]
public sealed partial class GGUIWndVipPrivilegeGrid
    : _A_GGUI_Grid_SWnd_Curve_Scale<GGUIMonoVipPrivilegeGridItem, GGUIMonoVipPrivilegeGrid, GGUIWndVipPrivilegeGridItem>
{
    const double TurnSeconds = 0.2;

    List<VipLevelRefObj> _levels = [];
    long _level;
    Scope? _turn;

    /// <summary>Told whether there is a page before the one that is turned to, and one behind it.</summary>
    public event Action<bool, bool>? Turned;

    float Position
    {
        get => wnd.scrollRect.NormalizedPosition.X;
        set => wnd.scrollRect.NormalizedPosition = new(value, 1);
    }

    /// <summary>
    /// A level serves as page number from 0, so level 3 with items 500 wide and a scrollBarWidth of
    /// 5000 rests at 0.3. The cap at 1 holds the last pages at the end.
    /// </summary>
    float RestPosition => scrollBarWidth > 0 ? Math.Min(1, _level * wnd.itemTemplate.width / scrollBarWidth) : 0;

    public void setInfo()
    {
        _levels = Vip.Rows;
        setItemCount(_levels.Count);
    }

    public void setShowLevel(long level) => Turn(level, 0);
    public void moveToTargetItem(long level) => Turn(level, TurnSeconds);
    public void moveToPreviousItem() => moveToTargetItem(_level - 1);
    public void moveToNextItem() => moveToTargetItem(_level + 1);

    public void onDragEndDeal()
    {
        // With rest at 0.3, a release at 0.31 goes back to the same page, while 0.32 or even 0.9
        // turns one forward, as only the sign counts. A release during a running turn is ignored.
        var way = Position - RestPosition;
        if (_turn is not { IsEnded: false })
            moveToTargetItem(Math.Abs(way) < wnd.noMoveInterval ? _level : _level + Math.Sign(way));
    }

    protected override void _onWndInitDone()
    {
        base._onWndInitDone();
        wnd.onEndDrag = _ => onDragEndDeal();
    }

    protected override void _onShowWnd()
    {
        base._onShowWnd();
        setInfo();
        setShowLevel(Vip.Level);
    }

    protected override void _refreshItemwnd(GGUIWndVipPrivilegeGridItem page, int index) =>
        page.setInfo(_levels.ElementAtOrDefault(index)?.vip_lvl ?? 0);

    void Turn(long level, double seconds)
    {
        if (_levels.Count == 0)
            return;
        _level = Math.Clamp(level, 0, _levels[^1].vip_lvl);
        Turned?.Invoke(_level > 0, _level < _levels[^1].vip_lvl);
        _turn?.End();
        var turn = scope.Inner();
        _turn = turn;
        turn.Run(async () =>
        {
            await turn.NextFrame();
            wnd.scrollRect.StopMovement();
            var from = Position;
            var end = Time.Real + seconds;
            // The remaining share of time is squared, so halfway through only 0.25 of the distance
            // is left and the page slows as it arrives. With seconds at 0 the loop never starts,
            // so nothing is divided by zero.
            for (; Time.Real < end; await turn.NextFrame())
                Position = float.Lerp(RestPosition, from, (float)Math.Pow((end - Time.Real) / seconds, 2));
            Position = RestPosition;
            turn.End();
        });
    }
}
