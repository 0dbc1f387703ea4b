/*
 * Holds the row of a skin and the number pairs by which it swaps effects, sounds and the skins of
 * other actors. Each look-up takes the first pair whose ref_id fits and otherwise gives a default.
 * The three pair types share ref_id through ZRBaseReplaceInfo and differ in the field that Set
 * fills with the second number.
 */
namespace Tables;

/// <summary>Another look of a fighter, with effects and sounds of its own.</summary>
[Table("skin_property")]
public sealed partial class ZRSkinPropertyRefObj
{
    [Key] public long skin_id;
    public long actor_id;
    public PropertyModifier addition_property = new();
    public TeamPropertyModifier team_property = new();
    public List<ZRSfxIDReplaceInfo> replace_sfx_list = [];
    public List<ZRAudioIDReplaceInfo> replace_audio_list = [];
    public GActorIndex model = new();
    public GActorIndex low_model = new();
    public bool has_low_res;
    public List<ZRActorSkinReplaceInfo> replace_actor_skin_list = [];

    /// <summary>
    /// The low model is given only if it is asked for and has_low_res is set. The flag decides
    /// because low_model starts as an object and can't be tested for null.
    /// </summary>
    public GActorIndex getModelIdx(bool usingLow) => usingLow && has_low_res ? low_model : model;
    /// <summary>
    /// Without a fitting pair the number comes back unchanged, so callers needn't ask first. The
    /// result isn't looked up again: with 5:6 and 6:7, asking for 5 gives 6.
    /// </summary>
    public long getReplaceSfxID(long sfx) => replace_sfx_list.Find(one => one.ref_id == sfx)?.replace_sfx_id ?? sfx;
    public long getReplaceAudioID(long audio) => replace_audio_list.Find(one => one.ref_id == audio)?.replace_audio_id ?? audio;

    /// <summary>The look that another actor takes on with this one; 0 for none.</summary>
    public long getReplaceActorSkinID(long actor) => replace_actor_skin_list.Find(one => one.ref_id == actor)?.replace_skin_id ?? 0;
}

/// <summary>Something in place of what has the number <see cref="ref_id"/>.</summary>
public abstract class ZRBaseReplaceInfo<TSelf> : NumberPair<TSelf> where TSelf : ZRBaseReplaceInfo<TSelf>, new()
{
    public long ref_id;
}

public sealed class ZRSfxIDReplaceInfo : ZRBaseReplaceInfo<ZRSfxIDReplaceInfo>
{
    public long replace_sfx_id;

    /// <summary>
    /// The order matters: the first number is the one looked for and the second the one put in its
    /// place, and ToString writes them in the same order.
    /// </summary>
    protected override void Set(long first, long second)
    {
        ref_id = first;
        replace_sfx_id = second;
    }
    public override string ToString() => $"{ref_id}:{replace_sfx_id}";
}

public sealed class ZRAudioIDReplaceInfo : ZRBaseReplaceInfo<ZRAudioIDReplaceInfo>
{
    public long replace_audio_id;

    protected override void Set(long first, long second)
    {
        ref_id = first;
        replace_audio_id = second;
    }
    public override string ToString() => $"{ref_id}:{replace_audio_id}";
}

/// <summary>
/// A type of its own, so a list of skin pairs can't be assigned to one of effects or sounds by
/// mistake.
/// </summary>
public sealed class ZRActorSkinReplaceInfo : ZRBaseReplaceInfo<ZRActorSkinReplaceInfo>
{
    public long replace_skin_id;

    protected override void Set(long first, long second)
    {
        ref_id = first;
        replace_skin_id = second;
    }
    public override string ToString() => $"{ref_id}:{replace_skin_id}";
}
