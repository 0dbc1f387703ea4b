/*
 * Hands out the signs over the map's buildings and reuses hidden windows before making new ones.
 * _tips holds the windows made so far and _bound those in use; the bind methods look up the data,
 * and Bind picks or makes a window, fills it and shows it. A new round of binding has to start
 * with resetBuildingHeadTipInfo, or a building would get a second sign beside its first.
 */
using Client.Features.Chapters;

namespace Client.Features.Tribes;

// The signs over the map. Those that aren't needed are hidden, and used again.
partial class GGUIWndThirdChapterTribe
{
    readonly List<Window> _tips = [], _bound = [];

    public void resetBuildingHeadTipInfo()
    {
        _bound.ForEach(static tip => tip.hideWnd());
        _bound.Clear();
    }

    public GGUIWndChapterTribeTipInfo? bindTribeBuildingHeadTipInfo(long buildingId, Transform? followTarget) =>
        Tribes.getTribeInfo(buildingId) is not { } tribe
            ? null
            : Bind(
                () => new GGUIWndChapterTribeTipInfo(wnd.pathTribeBuildingTip, wnd.transTipParent),
                tip => tip.setShowData(tribe, followTarget));

    public GGUIWndChapterBuildingTipInfo? bindChapterBuildingHeadTipInfo(long buildingId, Transform? followTarget) =>
        Tribes.getTribeInfo(buildingId) is not { } tribe
            ? null
            : Bind(
                () => new GGUIWndChapterBuildingTipInfo(wnd.pathChapterBuildingTip, wnd.transTipParent),
                tip => tip.setShowData(tribe.tribeRef, followTarget));

    public void bindMiracleBuildingHeadTipInfo(long buildingId, Transform? followTarget)
    {
        if (GRefdataCoreMgr.instance.miracleRefCore.getRef(buildingId) is { } miracle)
            Bind(
                () => new GGUIWndMiracleTipInfo(wnd.pathMiracleBuildingTip, wnd.transTipParent),
                tip => tip.setShowData(miracle, followTarget));
    }

    public void bindOboRiteBuildingHeadTipInfo(Transform? followTarget)
    {
        if (RitesComponent.instance.checkOboRiteUnLock())
            Bind(() => new GGUIWndOboRitesTipInfo(wnd.pathRiteBuildingTip, wnd.transTipParent), tip => tip.setShowData(followTarget));
    }

    /// <summary>Near ones are drawn over far ones.</summary>
    public void refreshHeadTipSortList()
    {
        // Hidden signs are ordered along with the shown ones, as _tips holds both.
        foreach (var (index, tip) in _tips.Cast<_ITDFollower>().Order(new TDFollowerComparer()).Index())
            tip.setSiblingIndex(index);
    }

    protected override void _onDiscard()
    {
        _tips.Clear();
        _bound.Clear();
    }

    T? Bind<T>(Func<T> make, Action<T> fill) where T : Window, ILoadWindow
    {
        if (getGameObj() == null)
            return null;
        // A free window of the wanted type: with two tribe signs made and one bound, the other is
        // taken; with both bound, a third is made.
        if (_tips.Except(_bound).OfType<T>().FirstOrDefault() is not { } tip)
        {
            tip = Own(make);
            _tips.Add(tip);
            // Loading isn't awaited, so fill may meet a window that isn't loaded yet. It has to
            // keep its data until it is shown, as the tribe sign does.
            _ = tip.load();
        }
        _bound.Add(tip);
        fill(tip);
        _ = tip.showWnd();
        return tip;
    }
}
