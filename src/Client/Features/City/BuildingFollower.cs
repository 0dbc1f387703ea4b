/*
 * On each late update, goes through the markers that GGUIWndMain has handed over, looks up each
 * building by type, shows show_root only while the building is in view and moves follow_root over
 * it.
 */
namespace Client.Features.City;

/// <summary>Keeps the markers over their buildings, after the camera has moved.</summary>
sealed class BuildingFollower : Behaviour, ILateUpdate
{
    public List<GGUIMonoMainBuilding> Markers = [];

    public override int Order => FrameOrder.Markers;

    public void LateUpdate()
    {
        var buildings = CityBuildingPosMgr.instance;
        if (PTBCameraController.instance.controlCamera is not { } camera)
            return;
        foreach (var marker in Markers)
        {
            // A marker whose building isn't found stays as it was.
            if (buildings.getBuildingPosMono(marker.building_type) is not { } building)
                continue;
            marker.show_root?.Active = buildings.getBuildingIsInView(marker.building_type, camera);
            marker.follow_root?.StandOver(building.Transform.Position, camera);
        }
    }
}
