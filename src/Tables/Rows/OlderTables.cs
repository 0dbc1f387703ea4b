/*
 * Declares rows for older tables, nearly all with their key alone, and a skin row with its
 * replacements. The skin row keeps three lists of number pairs, for effects, sounds and the skins
 * of other actors, and the private Find searches whichever it is given. The public look-ups differ
 * in what they give when no pair fits: effects and sounds keep the number asked for, while the
 * skin of an actor becomes 0.
 */
namespace Tables;

// Tables of an older form of the game. Their bundle may still hold them, but nothing reads more than their keys.

[Table("actor_quality")] public sealed partial class ZRActorQualityRefObj { [Key] public long quality; }
[Table("attack_type")] public sealed partial class ZRAttackTypeRefObj { [Key] public long attack_type; }
[Table("card_skin")] public sealed partial class ZRSkinRefObj { [Key] public long id; }
[Table("card_up")] public sealed partial class ZRGCardUpTableRefObj { [Key] public long id; }
[Table("city")] public sealed partial class ZRCityRefObj { [Key] public long level; }
[Table("city_building")] public sealed partial class ZRCityBuildingRefObj { [Key] public long building_id; }
[Table("drop")] public sealed partial class ZRDropRefObj { [Key] public long id; }
[Table("drop_list")] public sealed partial class ZRDropListRefObj { [Key] public long id; }
[Table("dungeon")] public sealed partial class ZRDungeonRefObj { [Key] public long id; }
[Table("lord_level")] public sealed partial class ZRLordLevelRefObj { [Key] public long level; }
[Table("map")] public sealed partial class ZRMapRefObj { [Key] public long mapId; }
[Table("mapmobref")] public sealed partial class PTBMobRef { [Key] public long ref_id; }
[Table("mining")] public sealed partial class ZRMiningRefObj { [Key] public long id; }
[Table("minion_card")] public sealed partial class ZRMinionCardRefObj { [Key] public long id; }
[Table("mission")] public sealed partial class ZRMissionRefObj { [Key] public long id; }
[Table("mission_background")] public sealed partial class ZRMissionBackgroundRefObj { [Key] public long id; }
[Table("mission_elite")] public sealed partial class ZRMissionEliteRefObj { [Key] public long id; }
[Table("mission_template")] public sealed partial class ZRMissionTemplateRefObj { [Key] public long id; }
[Table("player_buff_mining_effect")] public sealed partial class ZRPlayerBuffMiningEffectRefObj { [Key] public long id; }
[Table("prelayout_dungeon")] public sealed partial class ZRGSOPreLayoutDungeonRefObj { [Key] public long id; }
[Table("timer_product")] public sealed partial class ZRTimerProductRefObj { [Key] public long id; }

/// <summary>Another look of a fighter, with effects and sounds of its own.</summary>
[Table("skin_property")]
public sealed partial class ZRSkinPropertyRefObj
{
    [Key] public long skin_id;
    public long actor_id;
    public PropertyModifier addition_property = new();
    public TeamPropertyModifier team_property = new();
    /// <summary>
    /// The three replacement lists share one element type, so the compiler won't notice if they are
    /// swapped; each look-up has to name the right one.
    /// </summary>
    public List<IDReplaceInfo> replace_sfx_list = [];
    public List<IDReplaceInfo> replace_audio_list = [];
    public GActorIndex model = new();
    public GActorIndex low_model = new();
    public bool has_low_res;
    public List<IDReplaceInfo> replace_actor_skin_list = [];

    /// <summary>
    /// Both the wish and the flag are needed, so a skin without a low model gives its normal one
    /// even when the low one is asked for.
    /// </summary>
    public GActorIndex getModelIdx(bool usingLow) => usingLow && has_low_res ? low_model : model;
    /// <summary>
    /// With the pair 5:9, asking for 5 gives 9 and asking for 6 gives 6, so the result can be used
    /// without a check.
    /// </summary>
    public long getReplaceSfxID(long sfx) => Find(replace_sfx_list, sfx) ?? sfx;
    public long getReplaceAudioID(long audio) => Find(replace_audio_list, audio) ?? audio;

    /// <summary>The look that another actor takes on with this one; 0 for none.</summary>
    public long getReplaceActorSkinID(long actor) => Find(replace_actor_skin_list, actor) ?? 0;

    /// <summary>
    /// Gives the second number of the first pair that fits, or null if there is none. The nullable
    /// result keeps a missing pair apart from a replacement by 0: with 5:0, getReplaceSfxID gives 0
    /// for 5 and not 5.
    /// </summary>
    static long? Find(List<IDReplaceInfo> list, long id) => list.Find(one => one.ref_id == id)?.replace_id;
}

/// <summary>One number in place of another.</summary>
public sealed class IDReplaceInfo : NumberPair<IDReplaceInfo>
{
    /// <summary>
    /// The number looked for. If two pairs share it, the one nearer the front of the list counts.
    /// </summary>
    public long ref_id;
    public long replace_id;

    /// <summary>
    /// The first number is the one to be replaced and the second its replacement. Turning them
    /// round would make each look-up work backwards.
    /// </summary>
    protected override void Set(long first, long second) => (ref_id, replace_id) = (first, second);
    /// <summary>
    /// Writes the numbers in the order in which Set takes them, so 5 replaced by 9 reads "5:9".
    /// </summary>
    public override string ToString() => $"{ref_id}:{replace_id}";
}
