namespace Client.Core;

/// <summary>Shapes that are put together: models into one, and the parts of a figure onto one rig.</summary>
public static partial class KVLoomCommon
{
    /// <summary>One mesh of all models, as if each stood at the same place; they themselves are switched off.</summary>
    public static Mesh? combineMesh(IEnumerable<Model?>? combineRenderList)
    {
        if (combineRenderList == null)
            return null;
        var parts = new List<Mesh>();
        foreach (var model in combineRenderList)
            if (model.Exists() && model.Mesh is { } mesh)
            {
                parts.Add(mesh);
                model.Object.Active = false;
            }
        return Mesh.Join(parts);
    }

    /// <summary>Makes one figure on the root of all that stand below it.</summary>
    public static void combineSkinnedMesh(Transform root)
    {
        var figures = root.Object.GetInChildren<Figure>(includeInactive: true).FindAll(figure => figure.Transform != root);
        combineSkinnedMesh(root, figures, figures);
    }

    /// <summary>
    /// Makes one figure on the root of all parts. It moves on the rig of the basic ones, which are switched off with the parts.
    /// </summary>
    public static void combineSkinnedMesh(Transform root, IEnumerable<Figure?> rootRenderList, IReadOnlyList<Figure?>? combineRenderList)
    {
        if (combineRenderList == null || TakeSkeleton(rootRenderList) is not { Rig: { } rig })
            return;
        var meshes = new List<Mesh>();
        foreach (var part in combineRenderList)
            if (part.Exists() && Fit(part, rig) is { } mesh)
            {
                meshes.Add(mesh);
                part.Object.Active = false;
            }
        var figure = root.AddMissingComponent<Figure>();
        figure.Rig = rig;
        figure.Mesh = Mesh.Join(meshes);
        figure.FarMesh = null;
    }

    /// <summary>Lets the parts move on the rig of the basic figures, which are switched off.</summary>
    public static void linkSkinnedMeshBones(IEnumerable<Figure?> rootRenderList, IEnumerable<Figure?>? linkBonesRenderList)
    {
        if (linkBonesRenderList == null || TakeSkeleton(rootRenderList) is not { Rig: { } rig } skeleton)
            return;
        foreach (var part in linkBonesRenderList)
            if (part.Exists() && Fit(part, rig) is { } mesh)
            {
                part.Mesh = mesh;
                part.FarMesh = null;
                part.Rig = rig;
                part.Leader = skeleton;
            }
    }

    static Figure? TakeSkeleton(IEnumerable<Figure?> figures)
    {
        Figure? skeleton = null;
        foreach (var figure in figures)
            if (figure.Exists() && figure.Rig != null)
            {
                skeleton ??= figure;
                figure.Object.Active = false;
            }
        return skeleton;
    }

    /// <summary>The mesh of the part for another rig, whose bones are found by their names.</summary>
    static Mesh? Fit(Figure part, Rig rig)
    {
        if (part.Rig == null || part.Rig == rig)
            return part.Mesh;
        var bones = new byte[part.Rig.Bones.Count];
        for (var i = 0; i < bones.Length; i++)
        {
            var name = part.Rig.Bones[i].Name;
            var bone = rig.IndexOfBone(name);
            if (bone < 0)
                Log.Error($"Bone: {name} Can not find in the basic model!");
            // What has no bone there follows the first one, on which all others hang.
            bones[i] = (byte)Math.Max(bone, 0);
        }
        return part.Mesh?.WithBones(bones);
    }
}
