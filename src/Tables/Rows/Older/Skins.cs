namespace Tables;

/// <summary>Another look of a fighter, with effects and sounds of its own.</summary>
[Table("skin_property")]
public sealed partial class ZRSkinPropertyRefObj
{
    [Key] public long skin_id;
    public long actor_id;
    public PropertyModifier addition_property = new();
    public TeamPropertyModifier team_property = new();
    public List<IDReplaceInfo> replace_sfx_list = [];
    public List<IDReplaceInfo> replace_audio_list = [];
    public GActorIndex model = new();
    public GActorIndex low_model = new();
    public bool has_low_res;
    public List<IDReplaceInfo> replace_actor_skin_list = [];

    public GActorIndex getModelIdx(bool usingLow) => usingLow && has_low_res ? low_model : model;
    public long getReplaceSfxID(long sfx) => Find(replace_sfx_list, sfx) ?? sfx;
    public long getReplaceAudioID(long audio) => Find(replace_audio_list, audio) ?? audio;

    /// <summary>The look that another actor takes on with this one; 0 for none.</summary>
    public long getReplaceActorSkinID(long actor) => Find(replace_actor_skin_list, actor) ?? 0;

    static long? Find(List<IDReplaceInfo> list, long id) => list.Find(one => one.ref_id == id)?.replace_id;
}

/// <summary>One number in place of another.</summary>
public sealed class IDReplaceInfo : NumberPair<IDReplaceInfo>
{
    public long ref_id;
    public long replace_id;

    protected override void Set(long first, long second) => (ref_id, replace_id) = (first, second);
    public override string ToString() => $"{ref_id}:{replace_id}";
}
