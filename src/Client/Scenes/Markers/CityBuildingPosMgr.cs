using System.Numerics;

namespace Client.Scenes;

/// <summary>Knows where the buildings of the city stand.</summary>
public sealed class CityBuildingPosMgr : PTBSingleton<CityBuildingPosMgr>
{
    readonly Dictionary<ECityBuilding, CityBuildingPosTagMono> _buildings = [];

    /// <summary>Of two of one kind the last one counts.</summary>
    public void regBuilding(ECityBuilding cityBuilding, CityBuildingPosTagMono buildingMono)
    {
        if (cityBuilding != ECityBuilding.NONE)
            _buildings[cityBuilding] = buildingMono;
    }

    public void unregBuilding(ECityBuilding cityBuilding) => _buildings.Remove(cityBuilding);

    public bool containBuildingType(ECityBuilding cityBuilding) => _buildings.ContainsKey(cityBuilding);

    public CityBuildingPosTagMono? getBuildingPosMono(ECityBuilding cityBuilding) => _buildings.GetValueOrDefault(cityBuilding);

    /// <summary>Where something of the UI stands over the building, as <see cref="Transform.Position"/> takes it; zero if there is none.</summary>
    public Vector3 getBuildingUIPosByBuildingType(ECityBuilding cityBuilding, Camera tdCamera) =>
        getBuildingPosMono(cityBuilding) is { } building ? tdCamera.ToCanvas(building.Transform.Position) : Vector3.Zero;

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
