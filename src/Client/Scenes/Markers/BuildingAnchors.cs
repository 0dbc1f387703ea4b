using System.Numerics;

namespace Client.Scenes;

/// <summary>Base of those who know where the buildings of a place stand, for the markers over them.</summary>
public abstract class BuildingAnchors<TSelf, TKind, TTag>
    : PTBSingleton<TSelf> where TSelf : class, new() where TKind : struct where TTag : Behaviour
{
    readonly Dictionary<TKind, TTag> _buildings = [];

    public IReadOnlyDictionary<TKind, TTag> posDic => _buildings;

    /// <summary>Of two of one kind the last one counts.</summary>
    public void regBuilding(TKind building, TTag tag)
    {
        if (!building.Equals(default(TKind)))
            _buildings[building] = tag;
    }

    public void unregBuilding(TKind building) => _buildings.Remove(building);
    public bool containBuildingType(TKind building) => _buildings.ContainsKey(building);
    public TTag? getBuildingPosMono(TKind building) => _buildings.GetValueOrDefault(building);

    /// <summary>
    /// Where something of the UI stands over the building, as <see cref="Transform.Position"/> takes it; zero if there is none.
    /// </summary>
    public Vector3 getBuildingUIPosByBuildingType(TKind building, Camera tdCamera) =>
        getBuildingPosMono(building) is { } tag ? tdCamera.ToCanvas(tag.Transform.Position) : Vector3.Zero;

    /// <summary>Keeps the marker over the building whenever both are there.</summary>
    public void Follow(TKind building, SceneObject marker)
    {
        var follower = marker.AddMissingComponent<AnchorFollower>();
        follower.Anchor = () => getBuildingPosMono(building);
        // A new one would be seen for a frame where its template stands.
        follower.LateUpdate();
    }
}

sealed class AnchorFollower : Behaviour, ILateUpdate
{
    public Func<Behaviour?> Anchor = static () => null;

    public override int Order => FrameOrder.Markers;

    public void LateUpdate()
    {
        if (Anchor() is { } anchor && PTBCameraController.instance.controlCamera is { } camera)
            Transform.StandOver(anchor.Transform.Position, camera);
    }
}
