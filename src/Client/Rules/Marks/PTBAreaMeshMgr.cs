/*
 * Merges the ground meshes of a battle's areas into two models, one for usable areas and one for
 * the rest. Each PTBAreaMeshMono registers its meshes when it is created. After that the order is
 * initMat, init, rebuildMesh and then the show methods, since init takes the looks as they are and
 * rebuildMesh fills the models that init made. discard drops the models alone, so init and
 * rebuildMesh can bring them back from the known areas.
 */
namespace Client.Rules;

/// <summary>The ground of one area of a battle's map. Its meshes are merged without their transforms, so they are made in place.</summary>
[TemplateComponent]
public sealed class PTBAreaMeshMono : Behaviour
{
    [Field] public int areaId;
    [Field] public List<Model> areaMesh = [];

    protected override void OnCreate() => PTBAreaMeshMgr.instance.regAreaMesh(this);
}

public sealed record PTBAreaMeshInfo(int areaId, List<Model> meshList);

/// <summary>What merged areas are drawn with.</summary>
public sealed record AreaLook(Color Tint, Texture? Texture = null);

/// <summary>Shows the areas that may be used as one mesh, and the others as another.</summary>
public sealed class PTBAreaMeshMgr : PTBSingleton<PTBAreaMeshMgr>
{
    readonly List<PTBAreaMeshInfo> _areas = [];
    AreaLook? _canLook, _cannotLook;
    Model? _can, _cannot;

    public void initMat(AreaLook? canMat, AreaLook? cannotMat)
    {
        _canLook = canMat;
        _cannotLook = cannotMat;
    }

    public void init()
    {
        // Models already there stay, so a look set by a later initMat has no effect until discard
        // and another init.
        _cannot = _cannot ?? Root(_cannotLook);
        _can = _can ?? Root(_canLook);
    }

    public void regAreaMesh(PTBAreaMeshMono? areaMesh)
    {
        if (!areaMesh.Exists())
            return;
        var area = _areas.Find(one => one.areaId == areaMesh.areaId);
        if (area == null)
        {
            area = new(areaMesh.areaId, []);
            _areas.Add(area);
        }
        // Components with the same areaId add to one list.
        area.meshList.AddRange(areaMesh.areaMesh.Where(static one => one.Exists()));
    }

    public void rebuildMesh(Func<int, bool>? judgeAreaEnable)
    {
        if (judgeAreaEnable == null)
            return;
        // Asks once per area. A side without areas gives an empty sequence, so its model is still
        // merged anew.
        var areas = _areas.ToLookup(one => judgeAreaEnable(one.areaId), static one => one.meshList);
        Merge(_can, areas[true].SelectMany(static one => one));
        Merge(_cannot, areas[false].SelectMany(static one => one));
    }

    public void showCanMesh() => _can?.Object.Active = true;
    public void hideCanMesh() => _can?.Object.Active = false;
    public void showCannotMesh() => _cannot?.Object.Active = true;
    public void hideCannotMesh() => _cannot?.Object.Active = false;

    /// <summary>The areas stay known.</summary>
    public void discard()
    {
        _can?.Object.Destroy();
        _cannot?.Object.Destroy();
        _can = _cannot = null;
    }

    /// <summary>What one mesh has no room for goes to models below the root.</summary>
    static void Merge(Model? root, IEnumerable<Model> sources)
    {
        if (root == null)
            return;
        // Models left from the last merge go first; the copy keeps the loop apart from changes to
        // the children.
        foreach (var child in root.Transform.Children.ToArray())
            child.Object.Destroy();
        var (model, group, corners) = (root, new List<Model>(), 0);
        foreach (var source in sources)
        {
            var more = source.Exists() ? source.Mesh?.VertexCount ?? 0 : 0;
            // With room for 100 corners, meshes of 60, 30 and 20 make two models: 90 in the first,
            // and the 20 open a second one.
            if (corners + more > Mesh.MaxVertices)
            {
                model.Mesh = KVLoomCommon.combineMesh(group);
                model = Make(new SceneObject("area_mesh", root.Object), root.Tint, root.Texture);
                (group, corners) = ([], 0);
            }
            group.Add(source);
            corners += more;
        }
        // The loop writes a group when the next mesh would overflow it, so the last one is still
        // waiting here.
        model.Mesh = KVLoomCommon.combineMesh(group);
    }

    static Model Root(AreaLook? look) =>
        Make(new SceneObject("area_mesh") { Active = false }, look?.Tint ?? Color.White, look?.Texture);

    static Model Make(SceneObject owner, Color tint, Texture? texture)
    {
        var model = owner.Add<Model>();
        model.Tint = tint;
        model.Texture = texture;
        model.IsSeeThrough = true;
        model.CastsShadow = false;
        model.SortingOrder = -1;
        return model;
    }
}
