/*
 * Switches each of a tribe's building places between a built body and an empty plot, and plays the
 * effects of building and levelling up. The prefab's root finds a place by the building's index
 * and sets the places from the tribe's data. Two small registries, filled when tagged objects are
 * created and cleared when they are destroyed, tell other code where the buildings' parent and the
 * tribes are in the scene.
 */
using System.Numerics;

namespace Client.Features.Tribes;

/// <summary>The place of one building.</summary>
public sealed class TDTribeDetailBuildingPosInfo
{
    const float RiseTime = 0.8f;

    /// <summary>Where its name stands, and where its button.</summary>
    public Transform? buildingPos, buildingHeadPos;
    public SceneObject? buildingBody;

    /// <summary>Lies there until something is built.</summary>
    public SceneObject? emptyPlot;

    /// <summary>Below 1 the usual ones.</summary>
    public long buildingSfxRefId, levevlUpSfxRefId;

    readonly BuildingEffect _effect = new();

    public void setBuildingBodyEnable() => Show(isBuilt: true);

    public void setBuildingBodyDisable()
    {
        // The effect ends along with the body, so none goes on playing over an empty plot.
        Show(isBuilt: false);
        _effect.End();
    }

    void Show(bool isBuilt)
    {
        buildingBody?.Active = isBuilt;
        emptyPlot?.Active = !isBuilt;
    }

    public void onGainTribeBuilding()
    {
        // Only a body that was hidden rises; one that already stands just plays the effect again.
        // It starts at a hundredth of its height, 0.02 for a height of 2, and goes slightly beyond
        // full size before it settles. The height is cut before the body is enabled, so it doesn't
        // flash up at full size.
        if (buildingBody is { Active: false, Transform: var body })
        {
            var size = body.LocalScale;
            body.LocalScale = size with { Y = size.Y / 100 };
            Tween.Scale(body, size, RiseTime).With(Ease.OutBack);
        }
        setBuildingBodyEnable();
        _effect.Play(buildingBody, buildingSfxRefId, GRefdataCoreMgr.instance.general?.tribe_building_build_sfx_id);
    }

    public void onTribeBuildingLevelUp() =>
        _effect.Play(buildingBody, levevlUpSfxRefId, GRefdataCoreMgr.instance.general?.tribe_building_levelup_sfx_id);
}

/// <summary>The root of a tribe's buildings, which has a place for each in the order of the tribe's row.</summary>
[TemplateComponent]
public sealed class TDTribeDetailBuildingsPrefabMono : Behaviour
{
    /// <summary>
    /// The order matters: the position here must equal the building's index, or another building's
    /// body is shown.
    /// </summary>
    [Field] public List<TDTribeDetailBuildingPosInfo> buildings_follower_list = [];
    [Field] public Vector3 defaultLocalPos, defaultLocalScale = Vector3.One;

    /// <summary>
    /// Null if the prefab has no place for that index.
    /// </summary>
    public TDTribeDetailBuildingPosInfo? this[TribeBuildingInfo building] => buildings_follower_list.ElementAtOrDefault(building.index);

    public void refreshBuildingBody(TribeInfo tribe)
    {
        // While the tribe awaits rebuilding, even unlocked buildings are shown as plots, which
        // leaves bodies for the rebuilding to raise. A place without a matching building is a plot
        // as well.
        foreach (var (index, place) in buildings_follower_list.Index())
            if (!tribe.awaitsRebuilding && tribe.getBuildingInfoInfoByIndex(index) is { isUnlock: true })
                place.setBuildingBodyEnable();
            else
                place.setBuildingBodyDisable();
    }
}

public sealed class TDTribeDetailBuildingsParentMgr : PTBSingleton<TDTribeDetailBuildingsParentMgr>
{
    public Transform? buldingsParnet { get; private set; }

    public void regBuildingParent(Transform? parent)
    {
        if (parent == null)
            Log.Error("The buildings of tribes have no parent");
        // A null parent is logged but doesn't replace one that was registered before.
        buldingsParnet = parent ?? buldingsParnet;
    }

    /// <summary>
    /// Clears the parent only if it is still the registered one. If a new scene registers B before
    /// the old one unregisters A, B stays.
    /// </summary>
    public void unregBuilding(Transform? parent) => buldingsParnet = parent == buldingsParnet ? null : buldingsParnet;
}

/// <summary>Where in the scene a tribe's buildings are put.</summary>
[TemplateComponent]
public sealed class TDTribeDetailBuildingsPosTagMono : Behaviour
{
    [Field] public Transform? tribeBuildingsPrefabParent;

    protected override void OnCreate() => TDTribeDetailBuildingsParentMgr.instance.regBuildingParent(tribeBuildingsPrefabParent);
    protected override void OnDestroy() => TDTribeDetailBuildingsParentMgr.instance.unregBuilding(tribeBuildingsPrefabParent);
}

/// <summary>Knows where the tribes stand, by their ids.</summary>
public sealed class TDTribeBuildingPosMgr : BuildingAnchors<TDTribeBuildingPosMgr, long, TDTribeBuildingPosTagMono>;

/// <summary>
/// Registers under tribeId on creation and unregisters under it on destruction, so the id must stay
/// the same in between.
/// </summary>
[TemplateComponent]
public sealed class TDTribeBuildingPosTagMono : Behaviour
{
    [Field] public long tribeId;

    protected override void OnCreate() => TDTribeBuildingPosMgr.instance.regBuilding(tribeId, this);
    protected override void OnDestroy() => TDTribeBuildingPosMgr.instance.unregBuilding(tribeId);
}
