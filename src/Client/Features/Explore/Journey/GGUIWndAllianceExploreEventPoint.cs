/*
 * Draws one event point on the progress bar of an expedition and answers taps on it. The detail
 * page makes the points and calls setInfo on each at every redraw; that sets the place and one of
 * three looks, and btnTell later reads the look to choose between a tip and the log.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "explore_event_point")]
public sealed class GGUIMonoAllianceExploreEventPoint : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnTell, goPass, goNotPass, goNotRun;
}

/// <summary>One event on the bar of an expedition's progress.</summary>
[Window]
public sealed partial class GGUIWndAllianceExploreEventPoint : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceExploreEventPoint>
{
    AllianceExploreInfo? _info;

    /// <param name="pointIndex">From 0.</param>
    public void setInfo(AllianceExploreInfo info, int pointIndex)
    {
        _info = info;
        var number = pointIndex + 1;
        var count = info.ExploreLevelRefObj?.event_count ?? 0;
        // The page keeps its points for later expeditions, so those beyond the present event count
        // are hidden.
        this.ShowIf(number <= count);
        if (number > count)
            return;
        // EventIndex is compared with numbers from 1. At 3, points 1 and 2 are passed, point 3 is
        // passed or not by CurEventIsPass, and all from 4 on are still ahead.
        wnd.goNotRun.Active = number > info.EventIndex;
        wnd.goNotPass.Active = number == info.EventIndex && !info.CurEventIsPass();
        wnd.goPass.Active = !wnd.goNotRun.Active && !wnd.goNotPass.Active;
        var rect = (UIRect)wnd.Transform;
        // Spreads the points evenly with the last at the end of the bar: of 4 they stand at 0.25,
        // 0.5, 0.75 and 1. The cast keeps the division from being cut to a whole number.
        rect.AnchorMin = rect.AnchorMax = new((float)number / count, 0.5f);
    }

    /// <summary>The log knows all that the cart has met.</summary>
    [Click]
    void btnTell()
    {
        if (wnd.goNotRun.Active)
            CenterTip.Show("#1_explore_event_ahead");
        else if (_info != null)
            new GQueueAllianceExploreLog(_info).Open();
    }
}
