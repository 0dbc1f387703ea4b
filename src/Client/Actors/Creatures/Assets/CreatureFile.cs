namespace Client.Actors;

/// <summary>
/// The actions, animations and attachments of one kind of creature. A move or a bone of its rig needs no element: its name will do.
/// </summary>
public sealed class CreatureFile : AssetFile
{
    public const string BundlePath = "creatures.qpk";

    public Rig? rig;

    /// <param name="report">Told what is wrong in it; by default the log is.</param>
    public CreatureFile(string text, string file, Action<Origin, string>? report = null)
        : base(report ?? (static (origin, fault) => Log.Error($"{origin}: {fault}"))) => Read(text, file);

    protected override IReadOnlyList<Type> Kinds { get; } =
    [
        typeof(KVSOCreatureActionInfo), typeof(KVSOMoveAnimationModeObj), typeof(KVSOBaseAnimationInfo), typeof(KVSOMoveAnimationInfo),
        typeof(KVSOBaseAnimationInfoObj), typeof(KVSOMoveAnimationInfoObj), typeof(CreatureClip),
        typeof(KVSOCreatureBoneObjInfo), typeof(KVSOCreatureRootObjInfo),
        typeof(KVSOAdditionObjInfo), typeof(KVSOAdditionMeshObjInfo), typeof(KVSOAdditionLinkBonesObjInfo),
        typeof(KVSOActionAddObjEvent), typeof(KVSOActionCanBlendEvent), typeof(KVSOActionChgTimeScaleEvent), typeof(KVSOActionFinishEvent),
        typeof(KVSOActionInstigatorMovementEvent), typeof(KVSOActionRemoveObjEvent),
        typeof(KVSOAnimationAdditionAddEvent), typeof(KVSOAnimationAdditionRemoveEvent), typeof(KVSOAnimationChgTimeScaleEvent),
        typeof(KVSOAnimationFinishEvent), typeof(KVSOAnimationSetLayerEvent), typeof(KVSOMoveStateCanBlendEvent),
    ];

    /// <summary>Null if none of that name was packed.</summary>
    public static CreatureFile? Load(string name) =>
        Bundle.Find<DataAsset>(BundlePath, name) is { } data ? new(data.Text, $"content/creatures/{name}.xml") : null;

    protected override Asset? Imply(Type type, string word)
    {
        if (type == typeof(CreatureClip))
            return new CreatureClip { Name = word, move = word };
        if (type.IsAssignableFrom(typeof(KVSOCreatureBoneObjInfo)))
            return new KVSOCreatureBoneObjInfo { Name = word, boneObjName = word };
        return null;
    }

    protected override void Check(object made)
    {
        if (made is CreatureClip clip && rig?.Find(clip.move) == null)
            throw new FormatException($"the rig has no move '{clip.move}'");
        if (made is KVSOCreatureBoneObjInfo bone && !(rig?.IndexOfBone(bone.boneObjName) >= 0))
            throw new FormatException($"the rig has no bone '{bone.boneObjName}'");
    }
}
