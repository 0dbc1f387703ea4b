/*
 * Keeps name labels and head buttons over the buildings of a tribe in the detail scene. When a
 * cell is given its building, Show calls Mark, which sets the name and looks up the building's two
 * points in the scene; LateUpdate then places the marker over them again and again as the camera
 * moves. The main building's cell also shows whether a hero has been dispatched.
 */
namespace Client.Features.Tribes;

/// <summary>Base of the bindings of what stands over a tribe's building: its name at the foot, a button at its head.</summary>
public abstract class GGUIMonoTribeBuildingMarker : _TKVCNVMonoGridItem, ILateUpdate
{
    public Label txtName;
    public Transform transHeadButton;

    /// <summary>
    /// Null before Mark, or if the scene has no place for the building.
    /// </summary>
    TDTribeDetailBuildingPosInfo? _place;

    public override int Order => FrameOrder.Markers;

    public void Mark(TribeBuildingInfo building)
    {
        txtName.Text = building.name;
        // If the lookup fails, the error is logged and LateUpdate leaves the marker where it is.
        _place = GTDAddSceneTribeDetail.instance.buildingsPrefabGo?.prefabMono?[building];
        if (_place == null)
            Log.Error($"getBuildingItemUIPos  Error. _buildingIdx:  {building.index}");
    }

    /// <summary>
    /// The points and the camera may be gone while the marker still lives, so all are checked each
    /// time; if one is missing, the last position stays.
    /// </summary>
    public void LateUpdate()
    {
        if (_place is not { buildingPos: var foot, buildingHeadPos: var head }
            || !foot.Exists()
            || !head.Exists()
            || PTBCameraController.instance.controlCamera is not { } camera)
            return;
        Transform.StandOver(foot.Position, camera);
        transHeadButton.StandOver(head.Position, camera);
    }
}

public sealed class GGUIMonoTribeDetailMainBuilding : GGUIMonoTribeBuildingMarker
{
    public SceneObject btnClick, goUnDispatch, goDispatch;
    public Image icon;
}

public sealed class GGUIMonoTribeDetailSubBuilding : GGUIMonoTribeBuildingMarker
{
    public SceneObject btnSelect;
}

[Window]
public sealed partial class GGUIWndTribeDetailMainBuilding : ListCell<TribeBuildingInfo, GGUIMonoTribeDetailMainBuilding>
{
    protected override void Show(TribeBuildingInfo building)
    {
        wnd.Mark(building);
        wnd.goDispatch.Active = building.tribeInfo.hasDispatchHero();
        // Taken from the other object, so that exactly one of the two is seen.
        wnd.goUnDispatch.Active = !wnd.goDispatch.Active;
        wnd.icon.Show(building.tribeInfo.tribeDispatchHeroHeadIcon);
    }
}

[Window]
public sealed partial class GGUIWndTribeDetailSubBuilding : ListCell<TribeBuildingInfo, GGUIMonoTribeDetailSubBuilding>
{
    protected override void Show(TribeBuildingInfo building)
    {
        // Tribe 12, building 3 and index 0 give 12_3_0, which tells the cells apart by name.
        wnd.Object.Name = $"{building.tribeInfo.id}_{building.id}_{building.index}";
        wnd.Mark(building);
    }
}
