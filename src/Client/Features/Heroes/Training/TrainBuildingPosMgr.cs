using System.Numerics;

namespace Client.Features.Heroes;

/// <summary>Each stands for the slot of its number.</summary>
public enum ETrainBuilding { NONE, INDEX_1, INDEX_2, INDEX_3, INDEX_4, INDEX_5, INDEX_6, INDEX_7, INDEX_8, INDEX_9, INDEX_10 }

/// <param name="scale">Of the widget over it.</param>
/// <param name="actor">Where a hero trains.</param>
/// <param name="lights">What is seen once the player owns the place.</param>
public sealed record UIPosInfo(Transform pos, float scale, SceneObject? actor, SceneObject? lights = null);

/// <summary>Knows where the places of the training yard lie.</summary>
public sealed class TrainBuildingPosMgr : PTBSingleton<TrainBuildingPosMgr>
{
    readonly Dictionary<ETrainBuilding, UIPosInfo> _buildings = [];

    public void regBuilding(
        ETrainBuilding building, float uiScale, Transform buildingTrans, SceneObject? actorGo, SceneObject? lights = null)
    {
        if (building != ETrainBuilding.NONE)
            _buildings[building] = new(buildingTrans, uiScale, actorGo, lights);
    }

    public void unregBuilding(ETrainBuilding building) => _buildings.Remove(building);
    public bool containBuildingType(ETrainBuilding building) => _buildings.ContainsKey(building);
    public UIPosInfo? lookupUiPosInfo(ETrainBuilding building) => _buildings.GetValueOrDefault(building);
    public float getBuildingUIScale(ETrainBuilding building) => lookupUiPosInfo(building)?.scale ?? 0;

    /// <summary>Where something of the UI stands over the building; zero if there is none.</summary>
    public Vector3 getBuildingUIPosByBuildingType(ETrainBuilding building, Camera tdCamera) =>
        lookupUiPosInfo(building) is { } info ? tdCamera.ToCanvas(info.pos.Position) : Vector3.Zero;
}

/// <summary>Marks a place of the training yard.</summary>
[TemplateComponent]
public sealed class TrainBuildingPosTagMono : Behaviour
{
    [Field] public ETrainBuilding eBuildingPos;
    [Field] public float uiScale = 1;
    [Field] public SceneObject? trainingActor, lights;

    protected override void OnCreate() => TrainBuildingPosMgr.instance.regBuilding(eBuildingPos, uiScale, Transform, trainingActor, lights);
    protected override void OnDestroy() => TrainBuildingPosMgr.instance.unregBuilding(eBuildingPos);
}
