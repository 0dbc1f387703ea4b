/*
 * Plays through what has changed when the map is entered: areas and camps that wait to be
 * unlocked, conquered or fought over. refresh judges the states, poses the map and starts Show in
 * a scope; Show locks the input and presents one change after another, moving the camera between
 * them. Callbacks given to regInitDoneFunc wait in _initDone until Show is through, or are dropped
 * if clear ends the visit first. _showing is set for the whole visit, IsReady only once its show
 * is over.
 */
using Client.Features.Chapters;

namespace Client.Features.Tribes;

// Each time the map is seen it shows what has changed since the last time. Meanwhile it takes no taps.
partial class GTDThirdChapterTribeMgr
{
    static readonly GSfxIndex SFX_PLANE_FADE = new() { mainId = 115, subId = 2 };

    Scope? _showing;
    Action<bool>? _initDone;

    public bool IsReady { get; private set; }

    static GTDAddSceneThirdChapterTribe Scene => GTDAddSceneThirdChapterTribe.instance;

    /// <param name="callback">Told false if the map has just shown a new camp to attack.</param>
    public void regInitDoneFunc(Action<bool> callback)
    {
        if (IsReady)
            callback(true);
        else
            _initDone += callback;
    }

    /// <summary>The map is left. What it was showing ends, and isn't shown again.</summary>
    public void clear()
    {
        // Left before the show is over, its own calls that open the roll back and the input won't
        // be reached, so they are made here.
        if (_showing != null && !IsReady)
        {
            Queue.OpenRollBack();
            Scene.enableInput();
        }
        _showing?.End();
        _showing = null;
        _initDone = null;
        IsReady = false;
    }

    public void refresh(bool isNeedRefreshCameraPos)
    {
        // One show per visit: until clear has reset _showing, further calls do nothing.
        if (_map == null || _showing != null)
            return;
        var scope = new Scope();
        _showing = scope;
        Judge();
        Pose();
        scope.Run(() => Show(scope, isNeedRefreshCameraPos));
    }

    async Task Show(Scope scope, bool looksAtFront)
    {
        // The lists are taken up front, because Present rewrites area.state on the way and a later
        // search would miss areas.
        var opened = AreasIn(AreaState.ReadyForUnlock);
        var conquered = AreasIn(AreaState.ReadyForConquer);
        var invaded = AreasIn(AreaState.ReadyForUnlockAndBattle);
        var won = CampsIn(BuildingState.ReadyForUnlock);
        var reached = CampsIn(BuildingState.ReadyForUnlockAndBattle);
        var front = CampsIn(BuildingState.Battle).LastOrDefault();
        _areas.ForEach(static area => area.info.setUnlockAnimPlayed());
        foreach (var camp in won.Concat(reached))
            camp.setUnlockAnimPlayed();

        // The front is jumped to only if no won camp or invaded area will draw the camera anyway.
        // Without a front the camera stays where it is.
        if (looksAtFront && invaded.Count + won.Count == 0)
            Scene.focusToPointDirectly(front?.mono.transCameraFocusPosWhenAnimPlaying);
        else
            Scene.focusToLastPoint();
        Scene.disableInput();
        refreshStateShow(out var battleTip, out var tribeTips);
        // From here on, a null battleTip also means that no new camp was reached, which decides
        // what the waiting callbacks are told.
        if (reached.Count == 0)
            battleTip = null;
        // Signs of won camps go back to their locked look only if a new camp was reached too.
        // Otherwise they show the final state from the start, and the search in the loop below
        // finds none.
        tribeTips = reached.Count == 0 ? [] : tribeTips.FindAll(tip => won.Exists(camp => camp.id == tip.tribeId));
        battleTip?.setShowData(ChapterStanding.LOCK);
        tribeTips.ForEach(static tip => tip.AwaitUnlock());

        Queue.CloseRollBack();
        foreach (var camp in won)
        {
            await Look(scope, camp.mono.transCameraFocusPosWhenAnimPlaying);
            // The camp's own area is presented with it and leaves the list, so that the later loop
            // doesn't present it twice.
            if (opened.Find(area => area.id == camp.areaId) is { } land && opened.Remove(land))
                await Present(scope, land);
            camp.tribeBuildingInfo.setUnlockWndShowed();
            await Play(scope, camp.mono.tribeUnlockAnim, camp.mono.tribeUnlockAnimName);
            Queue.OpenRollBack();
            tribeTips.Find(tip => tip.tribeId == camp.id)?.playUnlockAnim();
        }
        // Without a won camp the loop has not opened it again.
        Queue.OpenRollBack();

        foreach (var area in Enumerable.Reverse(opened))
        {
            await Look(scope, area.mono.transCameraFocusPosWhenAnimPlaying);
            await Present(scope, area);
        }
        foreach (var area in conquered)
            await Present(scope, area);
        await _playMiracleUnlockAnim(scope);
        foreach (var area in invaded)
        {
            await Look(
                scope,
                reached.FirstOrDefault()?.mono.transCameraFocusPosWhenAnimPlaying ?? area.mono.transCameraFocusPosWhenAnimPlaying);
            await Present(scope, area);
        }
        foreach (var camp in reached)
            await Play(scope, camp.mono.unlockAnim, camp.mono.unlockAnimName);
        if (battleTip != null)
            await Until(scope, battleTip.playUnlockToBattleAnim);

        // Emptied and marked ready before the call, so a callback that registers another gets its
        // answer at once instead of leaving it stored.
        var waiting = _initDone;
        _initDone = null;
        IsReady = true;
        waiting?.Invoke(battleTip == null);
        Scene.enableInput();

        List<MyAreaInfo> AreasIn(AreaState state) => _areas.FindAll(area => area.state == state);
        List<MyBuildingInfo> CampsIn(BuildingState state) => _camps.FindAll(camp => camp.state == state);
    }

    /// <summary>The mist lifts from an area, unless it was fought in, and a wave runs along its border and those that it joins.</summary>
    async Task Present(Scope scope, MyAreaInfo area)
    {
        var mono = area.mono;
        var isConquest = area.state == AreaState.ReadyForConquer;
        var isInvasion = area.state == AreaState.ReadyForUnlockAndBattle;
        var name = area.state switch
        {
            AreaState.ReadyForConquer => "_playConquerAnim",
            AreaState.ReadyForUnlockAndBattle => "_playUnlockBattleAnim",
            _ => "_playUnlockAnim"
        };
        var neighbours = _getAllConnectedArea(area)[1..];
        // During the wave the joined areas count as own and this one as at war, whatever their
        // states say. That marks the edge between them as a front, which BorderLine leaves clear
        // where it is the player's.
        HashSet<long> own = [.. neighbours.Select(static one => one.id)], atWar = [area.id];

        area._setAreaWithState(own, atWar);
        area.Sweep(
            isConquest || isInvasion ? BorderLook.Attack : BorderLook.OtherToSelf, isConquest ? BorderSweep.Enemy : BorderSweep.Self, area);
        foreach (var neighbour in neighbours)
        {
            Debug.Log($"{name}:connect:{neighbour.id}");
            neighbour._setAreaWithState(own, atWar);
            if (!isInvasion)
                neighbour.Sweep(BorderLook.Self, BorderSweep.Enemy, area);
        }
        Debug.Log($"{name}:{area.id}");
        if (isConquest)
            scope.playUISfx(SFX_PLANE_FADE, area.mono.transCameraFocusPosWhenAnimPlaying);
        else
            mono.unlockAnim.ForcePlay(mono.unlockAnimName);

        // Cut short, it counts as shown.
        area.state = isInvasion ? AreaState.Battle : AreaState.Unlock;
        // Waits for the longer of the two clips: 1.5 seconds of mist and 2 of line make 2. A
        // conquest plays no mist clip, so only the line counts.
        await scope.Wait(
            Math.Max(
                isConquest ? 0 : mono.unlockAnim.GetAnimationLength(mono.unlockAnimName),
                mono.unlockLineAnim.GetAnimationLength(mono.unlockLineAnimName)));
        area.ShowState();
        neighbours.ForEach(static neighbour => neighbour.ShowState());
    }

    async Task _playMiracleUnlockAnim(Scope scope)
    {
        var rites = RitesComponent.instance;
        var setting = AccountSettingMgr.instance.accountSetting;
        if (_map?.oboRiteBuilding is not { } building || !rites.checkOboRiteUnLock())
            return;
        if (!rites.checkHasRitesInfo())
            rites.reqRitesInfo();
        if (!setting.settingData.isCeremonyBuildingUnlock)
        {
            // Stored before the news opens, so a visit that ends while it is up doesn't bring it
            // again.
            setting.setIsCeremonyBuildingUnlock(true);
            var news = new GQueueAddNodeMiracleUnlock();
            news.Open();
            await scope.Of(news.Closed);
        }
        building.showGoList.ShowIf(true);
        Hud.bindOboRiteBuildingHeadTipInfo(building.transUIFollowRoot);
    }

    /// <summary>The area, and after it all that can be reached from it through the player's own.</summary>
    List<MyAreaInfo> _getAllConnectedArea(MyAreaInfo start)
    {
        List<MyAreaInfo> found = [start];
        // The list grows while it is walked, so each area found has its own neighbours searched in
        // turn, and the Contains check stops circles. If the start touches one own area and that
        // touches another, the result is all three in that order. The start itself may be in any
        // state.
        for (var i = 0; i < found.Count; i++)
            found.AddRange(
                _areas.FindAll(area =>
                    area.state == AreaState.Unlock && !found.Contains(area) && found[i].mono.listNearArea.Contains(area.mono)));
        return found;
    }

    static Task Look(Scope scope, Transform? target) => Until(scope, arrived => Scene.focusToPoint(target, arrived));

    static Task Until(Scope scope, Action<Action> start)
    {
        var done = new TaskCompletionSource();
        // A callback that comes twice does no harm, and one that comes before start returns, as
        // from focusToPoint without a target, still completes the wait.
        start(() => done.TrySetResult());
        return scope.Of(done.Task);
    }

    static async Task Play(Scope scope, ClipPlayer? player, string clip)
    {
        // A camp without a player or without this clip is passed over with no wait.
        if (player?.Has(clip) != true)
            return;
        player.ForcePlay(clip);
        await scope.Wait(player.GetAnimationLength(clip));
    }
}
