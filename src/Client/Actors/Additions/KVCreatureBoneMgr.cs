namespace Client.Actors;

/// <summary>The bones of a creature by their names.</summary>
public sealed class KVCreatureBoneMgr(ICreature? parent)
{
    readonly Dictionary<string, Figure> _figures = [];
    readonly Dictionary<string, Transform> _bones = [];

    /// <summary>Looks at the creature's skeleton anew: the figures right below it.</summary>
    public void resetBones()
    {
        if (parent == null || !parent.Object.Exists())
            return;
        discard();
        foreach (var child in parent.Object.Transform.Children)
            if (child.Object.Get<Figure>() is { Rig: { } rig } figure)
                foreach (var bone in rig.Bones)
                    if (!_figures.TryAdd(bone.Name, figure))
                        Log.Info($"Bone: {bone.Name} is multiple in creature!");
    }

    /// <summary>Follows the bone, also while the figure itself isn't shown. Null if there is none of that name.</summary>
    public Transform? getBone(string name)
    {
        if (_bones.TryGetValue(name, out var known) && known.Exists())
            return known;
        if (!_figures.TryGetValue(name, out var figure) || !figure.Exists())
            return null;
        var joint = new SceneObject(name, parent!.Object).Add<FigureJoint>();
        joint.Figure = figure;
        joint.Bone = name;
        joint.LateUpdate();
        return _bones[name] = joint.Transform;
    }

    public void discard()
    {
        _figures.Clear();
        _bones.Clear();
    }
}
