/*
 * Holds the roads that carts travel, by explore level, and turns a fractional point index into a
 * place on a road. The map's template component registers its roads, the cart parent and the cart
 * prefab with the singleton when it is created, and takes its roads out again when it is
 * destroyed. The scene then reads all of this through the singleton, so it needs no reference to
 * the component. The tag component at the end registers itself in the same way, by level, so that
 * signs can follow it.
 */
using System.Numerics;

namespace Client.Features.Explore;

/// <summary>The roads of the map that is loaded, and what its carts are made of.</summary>
public sealed class AllianceExploreMapMgr : PTBSingleton<AllianceExploreMapMgr>
{
    /// <summary>
    /// Holds the very lists that were registered, not copies. A second road under the same level
    /// replaces the first.
    /// </summary>
    readonly Dictionary<long, List<Transform>> _routes = [];
    Transform? _cartParent;
    CommonAssetPathInfo? _cartPrefab;

    public void regBuilding(long exploreLevel, List<Transform> pointList) => _routes[exploreLevel] = pointList;
    public void unregBuilding(long exploreId) => _routes.Remove(exploreId);
    public bool containBuildingType(long exploreId) => _routes.ContainsKey(exploreId);
    public void regCartParent(Transform? parent, CommonAssetPathInfo cartPrefab)
    {
        _cartParent = parent;
        _cartPrefab = cartPrefab;
    }
    public Transform? GetCarParent() => _cartParent;
    public CommonAssetPathInfo? getcartPrefab() => _cartPrefab;
    public int getPointListCount(long exploreId) => _routes.GetValueOrDefault(exploreId)?.Count ?? 0;

    /// <param name="posCount">Counts the road's points from 0, with fractions between them.</param>
    public Vector3 getPosition(long exploreId, float posCount)
    {
        // An unknown level and an empty road both fail this pattern, so the indexing below has at
        // least one point to work with.
        if (_routes.GetValueOrDefault(exploreId) is not [.., var last] points)
            return Vector3.Zero;
        // A cart on its way back asks for the place one point nearer the fort, which falls below 0
        // close to home. That counts as the first point.
        var along = Math.Max(posCount, 0);
        // With 4 points, 1.25 lies a quarter of the way from point 1 to point 2, while 3 and above
        // give the last point. The comparison also keeps the index + 1 below within the list.
        return along >= points.Count - 1
            ? last.Position
            : Vector3.Lerp(points[(int)along].Position, points[(int)along + 1].Position, along % 1);
    }
}

public sealed class AllianceExploreMapPosTag
{
    [Field] public long exploreLevel;

    /// <summary>From the fort outwards.</summary>
    [Field] public List<Transform> pointList = [];
}

[TemplateComponent]
public sealed class AllianceExploreMapMono : Behaviour
{
    [Field] public List<AllianceExploreMapPosTag> allianceExploreMapPosTags = [];
    [Field] public Transform? cartParent;
    [Field] public string cartBundle = "", cartPrefab = "";

    static AllianceExploreMapMgr Map => AllianceExploreMapMgr.instance;

    protected override void OnCreate()
    {
        allianceExploreMapPosTags.ForEach(static route => Map.regBuilding(route.exploreLevel, route.pointList));
        Map.regCartParent(cartParent, new(cartBundle, cartPrefab));
    }

    protected override void OnDestroy() => allianceExploreMapPosTags.ForEach(static route => Map.unregBuilding(route.exploreLevel));
}

public sealed class AllianceExploreBuildingPosMgr : BuildingAnchors<AllianceExploreBuildingPosMgr, long, AllianceRxploreBuildingPosTagMono>;

/// <summary>Marks where the sign of a level stands, or with a number that is no level's that of the fort.</summary>
[TemplateComponent]
public sealed class AllianceRxploreBuildingPosTagMono : Behaviour
{
    [Field] public long exploreLevel;

    protected override void OnCreate() => AllianceExploreBuildingPosMgr.instance.regBuilding(exploreLevel, this);
    protected override void OnDestroy() => AllianceExploreBuildingPosMgr.instance.unregBuilding(exploreLevel);
}
