/*
 * Holds the 3D buildings of the tribe being viewed and keeps them in step with its data.
 * refreshBuildingsPrefabGo takes a copy from TribeDetailBuildingsMgr or reuses the one that
 * stands; Rebuild lets the buildings rise, and Refresh sets bodies and plots to the present state.
 * Messages registered on entering the scene call these methods or play effects on a single
 * building, and leaving the scene takes them off. The scene owns its copy and gives it back when
 * another replaces it or the scene is discarded.
 */
namespace Client.Features.Tribes;

/// <summary>One tribe from near, with the buildings that it has.</summary>
[View(ETDSceneType.TRIBE_DETAIL)]
public sealed partial class GTDAddSceneTribeDetail : _A_CmnLoadAdditionMainTDScene
{
    const float RiseInterval = 0.45f, Admiration = 0.7f;

    TribeInfo? _tribe;
    Action? _unlisten;

    public TribeDetailBuildingsPrefabGo? buildingsPrefabGo { get; private set; }

    /// <summary>Ends when they stand, or can't be had.</summary>
    public Task refreshBuildingsPrefabGo(TribeInfo tribe)
    {
        _tribe = tribe;
        var row = tribe.tribeRef;
        var done = new TaskCompletionSource();
        if (row.tribe_bg_audio_id != 0)
            PlayerAudioMgr.instance.playBackgroundMusic(row.tribe_bg_audio_id);
        // Tribes that share a prefab share the copy too; only its bodies are set anew.
        if (buildingsPrefabGo?.actorIndex == row.prefab_buildings)
            Install(buildingsPrefabGo);
        else
            TribeDetailBuildingsMgr.instance.loadBuildingsPrefabGo(
                row.prefab_buildings, TDTribeDetailBuildingsParentMgr.instance.buldingsParnet, Install);
        return done.Task;

        void Install(TribeDetailBuildingsPrefabGo? buildings)
        {
            // The player may have gone on to another tribe meanwhile.
            if (_tribe?.tribeRef.prefab_buildings != row.prefab_buildings)
                buildings?.discard();
            else if (buildings?.prefabMono is { } mono)
            {
                // When the standing copy is used again, both are the same object, and discarding
                // it would take away what is about to be shown.
                if (buildingsPrefabGo != buildings)
                    buildingsPrefabGo?.discard();
                buildingsPrefabGo = buildings;
                mono.refreshBuildingBody(_tribe!);
                // Its land has come with it.
                Surroundings.Renew();
                WinMsg.SendMsg(WinMsgType.ON_TRIBE_DETAIL_TD_BUILDINGS_PREFAB_LOADED, mono);
            }
            // Reached after success, failure and a change of tribe alike, so whoever awaits the
            // task is never left hanging.
            done.SetResult();
        }
    }

    /// <summary>One building after the other rises from its plot.</summary>
    public async Task Rebuild(Scope show)
    {
        // Three unlocked buildings take 3 × 0.45 + 0.7 = 2.05 seconds. A building without a place
        // is skipped but still takes its interval.
        foreach (var building in _tribe?.buildings.Where(static one => one.isUnlock) ?? [])
        {
            buildingsPrefabGo?.prefabMono?[building]?.onGainTribeBuilding();
            await show.Wait(RiseInterval);
        }
        await show.Wait(Admiration);
    }

    /// <summary>Shows what the tribe has by now.</summary>
    public void Refresh()
    {
        if (_tribe != null)
            buildingsPrefabGo?.prefabMono?.refreshBuildingBody(_tribe);
    }

    protected override void onSwitchEnterScene()
    {
        On(WinMsgType.ON_TRIBE_QUICK_SELECT_TRIBE, (tribe, _) => refreshBuildingsPrefabGo(tribe));
        On(WinMsgType.ON_TRIBE_POPULATION_CHANGE, (_, _) => Refresh());
        On(WinMsgType.ON_TRIBE_GAIN_BUILDING, static (_, place) => place?.onGainTribeBuilding());
        On(WinMsgType.ON_TRIBE_BUILDING_CHANGE, static (_, place) => place?.onTribeBuildingLevelUp());
    }

    protected override void onSwitchQuitScene()
    {
        // Holds one removal for each call of On, so a single call takes off the handlers of this
        // visit.
        _unlisten?.Invoke();
        _unlisten = null;
    }

    protected override void onBeforeDiscardTDScene()
    {
        buildingsPrefabGo?.discard();
        buildingsPrefabGo = null;
        _tribe = null;
    }

    /// <param name="act">Gets a place only if the message names a building of the tribe that is seen.</param>
    void On(WinMsgType type, Action<TribeInfo, TDTribeDetailBuildingPosInfo?> act)
    {
        WinMsg.RegisterMsg(type, Hear);
        _unlisten += () => WinMsg.UnregisterMsg(type, Hear);

        void Hear(object?[] told)
        {
            // The rest must be exactly one building for a place to be found. With only a tribe, or
            // with a building of another tribe, act still runs but gets null.
            if (told is [TribeInfo tribe, .. var more])
                act(
                    tribe,
                    more is [TribeBuildingInfo building] && tribe.id == _tribe?.id ? buildingsPrefabGo?.prefabMono?[building] : null);
        }
    }
}
