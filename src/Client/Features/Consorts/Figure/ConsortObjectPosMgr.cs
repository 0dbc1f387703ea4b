using System.Numerics;

namespace Client.Features.Consorts;

public enum EConsortObjectPosType { NONE, CHAT, LOVE, HAND, FACE, WAIST, LEG, CHEST }

public sealed record ConsortPosObject(EConsortObjectPosType posType, SceneObject go);

/// <summary>Names the places of a consort's figure that windows point at, while it is seen.</summary>
[TemplateComponent]
public sealed class ConsortObjectPosMono : Behaviour
{
    [Field] public long id;

    /// <summary>Each is named as its type.</summary>
    [Field] public List<Transform> places = [];

    List<ConsortPosObject>? _told;

    public List<ConsortPosObject> goList =>
        places.ConvertAll(static place => new ConsortPosObject(Enum.Parse<EConsortObjectPosType>(place.Object.Name), place.Object));

    protected override void OnEnable()
    {
        _told = goList;
        ConsortObjectPosMgr.instance.regMono(id, _told);
    }
    protected override void OnDisable() => ConsortObjectPosMgr.instance.unregMono(id, _told);
}

public sealed class ConsortObjectPosMgr : PTBSingleton<ConsortObjectPosMgr>
{
    /// <summary>A list, since a dialog may show a consort a second time over their own page.</summary>
    readonly List<(long Id, List<ConsortPosObject> Places)> _copies = [];

    public void regMono(long id, List<ConsortPosObject>? goList)
    {
        if (goList != null)
            _copies.Add((id, goList));
    }

    /// <param name="goList">Null for all copies.</param>
    public void unregMono(long id, List<ConsortPosObject>? goList = null) =>
        _copies.RemoveAll(copy => copy.Id == id && (goList == null || copy.Places == goList));

    /// <summary>Where the picture of the camera shows the place, on the copy that stands nearest; zero if there is none.</summary>
    public Vector3 getUIPosByID(long id, EConsortObjectPosType type, Camera tdCamera, UIRect picture)
    {
        Vector3? nearest = null;
        var eye = tdCamera.Transform.Position;
        foreach (var (owner, places) in _copies)
            foreach (var place in places)
                if (owner == id && place.posType == type && place.go.Exists() && place.go.Transform.Position is var at
                    && (nearest == null || Vector3.Distance(at, eye) < Vector3.Distance(nearest.Value, eye)))
                    nearest = at;
        if (nearest == null)
            return Vector3.Zero;
        var share = tdCamera.WorldToViewport(nearest.Value).AsVector2();
        var area = picture.LocalRect;
        return Vector3.Transform(new Vector3(area.Min + share * area.Size, 0), picture.LocalToWorld);
    }
}
