/*
 * Follows the map root from its creation to its destruction: init pairs the areas and camps of the
 * map with their tribe data, has them judge their states against the tribe the campaign is
 * fighting for, and then poses them. discard lets go of the map. In between, refreshStateShow sets
 * the look of the camps and binds the signs over them, while the click handlers open the node that
 * fits a camp's standing. With no map, the queries on it answer null or false, and
 * refreshStateShow yields no signs.
 */
using Client.Features.Chapters;

namespace Client.Features.Tribes;

/// <summary>Makes the map show whose its areas and camps are, and answers taps on them.</summary>
public sealed partial class GTDThirdChapterTribeMgr : PTBSingleton<GTDThirdChapterTribeMgr>
{
    GTDMonoChapterTribe? _map;
    List<MyAreaInfo> _areas = [];
    List<MyBuildingInfo> _camps = [];
    /// <summary>
    /// Callbacks that came before the map; init runs them once, and discard drops them.
    /// </summary>
    Action? _baseInitDone;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    static PlayerTribeComponent Tribes => PlayerTribeComponent.instance;
    static GGUIWndThirdChapterTribe Hud => GGUIWndThirdChapterTribe.instance;
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    public void init(GTDMonoChapterTribe monoData)
    {
        _map = monoData;
        // Areas without tribe data are left out, as are such camps below, so Judge and Pose don't
        // reach them.
        _areas =
        [
            .. from mono in monoData.listTribeArea
            let info = Tribes.getTribeAreaInfo(mono.areaId)
            where info != null
            select new MyAreaInfo(mono, info),
        ];
        _camps =
        [
            .. from mono in monoData.listMapBuilding
            let tribe = Tribes.getTribeInfo(mono.tribeBuildingId)
            where tribe != null
            select new MyBuildingInfo(mono, tribe),
        ];
        // Pose reads the states that Judge sets, so the two can't trade places.
        Judge();
        Pose();
        monoData.oboRiteBuilding?.showGoList.ShowIf(RitesComponent.instance.checkOboRiteUnLock());
        // The field is emptied before the call, so the next init can't run the same callbacks
        // again.
        var waiting = _baseInitDone;
        _baseInitDone = null;
        waiting?.Invoke();
    }

    public void discard()
    {
        _map = null;
        _baseInitDone = null;
        clear();
    }

    /// <summary>
    /// Runs the callback at once if a map is there; otherwise it waits for init.
    /// </summary>
    public void regBaseInitDoneFunc(Action callback)
    {
        if (_map != null)
            callback();
        else
            _baseInitDone += callback;
    }

    public bool checkNeedPlayUnlockAnim() =>
        _map?.listTribeArea.Exists(static area => Tribes.getTribeAreaInfo(area.areaId) is { isUnlock: true, isNeedPlayerUnlockAnim: true })
        == true;

    /// <summary>The one that the campaign is fighting for; none after its end.</summary>
    public TribeRefObj? getCurrentTribeRef() =>
        PlayerChapterComponent.instance is { currentChapterPoint: { } point } campaign && !campaign.isAllClear()
            ? Tables.tribeRefCore.getRef(point.refObj.tribe_id)
            : null;

    public TribeAreaRefObj? getCurrentAreaRef() => Tables.tribeAreaRefCore.getRef(getCurrentTribeRef()?.area_id ?? 0);

    public GTDMonoTribeMapBuilding? getTribeMapBuilding(long tribeId) =>
        _map?.listMapBuilding.Find(camp => camp.tribeBuildingId == tribeId);

    /// <summary>Shows each camp in its state, with the sign that belongs over it.</summary>
    /// <param name="tribeTips">Those over tribes that can be entered or looked at.</param>
    /// <param name="battleTip">The one over the camp under attack.</param>
    public void refreshStateShow(out GGUIWndChapterBuildingTipInfo? battleTip, out List<GGUIWndChapterTribeTipInfo> tribeTips)
    {
        battleTip = null;
        tribeTips = [];
        var front = getCurrentTribeRef();
        // Old signs go first, since the loop binds new ones; the sorted list is refreshed only
        // after the last of them.
        Hud.resetBuildingHeadTipInfo();
        foreach (var camp in _map?.listMapBuilding ?? [])
        {
            // Places of miracles and camps without a table row keep the look they have.
            if (camp.miracleBuildingId > 0 || Tables.tribeRefCore.getRef(camp.tribeBuildingId) is not { } row)
                continue;
            // Comparing with a missing front gives false, so after the campaign no camp is ahead.
            // With the front at order 5, chapter camps of order 5 and 6 are ahead and one of order
            // 4 isn't; a tribe outside the chapters never is.
            var isAhead = row.is_chapter_building && row.chapter_order_id >= front?.chapter_order_id;
            var isReached = Tribes.isAreaUnlock(row.area_id);
            if (isAhead && row == front)
            {
                camp.setShowState(GTDTribeMapBuildingState.NOW);
                battleTip = Hud.bindChapterBuildingHeadTipInfo(row.id, camp.transUIFollowRoot);
                continue;
            }

            camp.setShowState(!isAhead && Tribes.isTribeUnlock(row.id) ? GTDTribeMapBuildingState.UNLOCK : GTDTribeMapBuildingState.LOCK);
            // A camp ahead gets the chapter sign only in an unlocked area. The others get the
            // tribe sign there, and chapter camps among them even where the area is locked. If
            // binding yields null, nothing joins the list.
            if (isAhead && isReached)
                Hud.bindChapterBuildingHeadTipInfo(row.id, camp.transUIFollowRoot);
            else if (!isAhead && (isReached || row.is_chapter_building)
                && Hud.bindTribeBuildingHeadTipInfo(row.id, camp.transUIFollowRoot) is { } tip)
                tribeTips.Add(tip);
        }
        Hud.refreshHeadTipSortList();
    }

    public void onAreaLockClick(GTDMonoTribeArea area)
    {
        if (Tables.tribeAreaRefCore.getRef(area.areaId) is { } row)
            new GQueueAddNodeChapterMapAreaInfo(row).Open();
    }

    /// <summary>
    /// The order of the checks matters: a tribe at the campaign's present order leads to the
    /// briefing whatever its tribe data says. Only after that does hasGot choose between the
    /// details and the card of a locked tribe.
    /// </summary>
    public void onBuildingClick(GTDMonoTribeMapBuilding building)
    {
        // An id below 1, such as the default -1, names no tribe, and the tap does nothing.
        if (building.tribeBuildingId < 1)
            return;
        if (Tables.tribeRefCore.getRef(building.tribeBuildingId) is not { } row)
            Log.Error($"myBuilding = null 未找到tribe部族表数据 id:{building.tribeBuildingId}");
        else if (row.is_chapter_building && row.chapter_order_id == getCurrentTribeRef()?.chapter_order_id)
            CampaignWays.OpenBriefing();
        else if (Tribes.getTribeInfo(row.id) is { } tribe)
        {
            if (tribe.hasGot)
                new GQueueMainNodeTribeDetail(tribe, isNeedShowCloud: true).Open();
            else
                new GQueueAddNodeLockTribeInfo(row).Open();
        }
    }

    public void onOboRiteClick()
    {
        // Without the rites' data the tap only requests it and opens nothing itself.
        if (RitesComponent.instance.checkHasRitesInfo())
            new GQueueAddNodeOboRites().Open();
        else
            RitesComponent.instance.reqRitesInfo();
    }

    void Judge()
    {
        var area = getCurrentAreaRef()?.id ?? -1;
        var front = getCurrentTribeRef();
        _areas.ForEach(one => one.refreshAreaState(area));
        _camps.ForEach(one => one.refreshAreaState(front));
    }

    /// <summary>Everything stands as its state says; what is still to be shown, as before that.</summary>
    void Pose()
    {
        // Both sets must be complete before the loop, since each area is given both to colour its
        // border.
        HashSet<long> own = [.. from area in _areas where area.state == AreaState.Unlock select area.id],
            atWar = [.. from area in _areas where area.IsAtWar select area.id];
        foreach (var area in _areas)
        {
            // Areas that are only ready to unlock are sampled at 0 like locked ones; those at war
            // are already open and get 1.
            area.mono.unlockAnim?.Sample(area.mono.unlockAnimName, own.Contains(area.id) || area.IsAtWar ? 1 : 0);
            area._setAreaWithState(own, atWar);
        }
        _camps.ForEach(static camp => camp.Pose());
    }
}
