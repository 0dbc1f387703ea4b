namespace Client.Actors;

/// <summary>Becomes part of the mesh of the <see cref="KVCombineMeshParentMono"/> above it that has the same numbers.</summary>
[TemplateComponent]
public sealed class KVCombineMeshChildMono : Behaviour
{
    public int timeTag;
    public int combineMeshID;
}

/// <summary>
/// Makes one mesh of the models below it when it starts. It belongs at the world's origin: the mesh is in the world's space.
/// </summary>
[TemplateComponent]
public sealed class KVCombineMeshParentMono : Behaviour
{
    public int timeTag;
    public int combineMeshID;

    protected override void OnStart()
    {
        var children = Object.GetInChildren<KVCombineMeshChildMono>(includeInactive: true);
        if (children.Count == 0)
            return;
        var models = new List<Model>();
        foreach (var child in children)
            if (child.combineMeshID == combineMeshID && child.timeTag == timeTag && child.Object.Get<Model>() is { } model)
                models.Add(model);
        var whole = Mesh.Join([
            .. models.Where(static model => model.Mesh != null).Select(static model => model.Mesh!.Moved(model.Transform.LocalToWorld)),
        ]);
        foreach (var model in models)
            model.Object.Active = false;
        Transform.AddMissingComponent<Model>().Mesh = whole;
    }
}
