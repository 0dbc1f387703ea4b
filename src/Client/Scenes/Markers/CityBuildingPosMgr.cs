namespace Client.Scenes;

/// <summary>Knows where the buildings of the city stand.</summary>
public sealed class CityBuildingPosMgr : BuildingAnchors<CityBuildingPosMgr, ECityBuilding, CityBuildingPosTagMono>
{
    /// <summary>Whether the whole building is in the picture.</summary>
    public bool getBuildingIsInView(ECityBuilding cityBuilding, Camera tdCamera) =>
        getBuildingPosMono(cityBuilding) is { } building && (!building.use_bound_func || tdCamera.Shows(building.Box));
}

/// <summary>Marks where a building of the city stands.</summary>
[TemplateComponent]
public sealed class CityBuildingPosTagMono : Behaviour
{
    [Field] public ECityBuilding scene_type;

    /// <summary>Whether it can leave the picture; otherwise it always counts as seen.</summary>
    [Field] public bool use_bound_func;

    /// <summary>The building beside the marker.</summary>
    [Field] public Bounds building_bound;

    /// <summary>The building in the world.</summary>
    public Bounds Box => Bounds.Around(Transform.Position + building_bound.Center, building_bound.Size / 2 * Transform.WorldScale);

    protected override void OnCreate() => CityBuildingPosMgr.instance.regBuilding(scene_type, this);
    protected override void OnDestroy() => CityBuildingPosMgr.instance.unregBuilding(scene_type);
}
