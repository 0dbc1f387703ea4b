/*
 * Describes what a battle needs: computer players, hit sounds, types and properties, honours,
 * tasks, control states, faces, team skills and visual effects. Two classes do more than hold
 * columns. PTBAIRefObj turns text into lists of actors, and PTBAudioHitRefObj keeps one slot for
 * each material number, which setDefenceAudio fills and getDefenceAudioId reads. Formulas,
 * triggers and conditions stay as text in their rows.
 */
namespace Tables;

[Table("ai")]
public sealed partial class PTBAIRefObj
{
    [Key] public long id;
    public int auto_battle_id;
    public int difficulty;
    public List<PTBSimpleActorInfo> normal_actor_info = [];
    public List<PTBSimpleActorInfo> hero_actor_info = [];
    public long race;
    public int group;

    /// <summary>
    /// Leaves the parsing to PTBSimpleActorInfo.Read and gives it a callback that reports a fixed
    /// message. The callback ignores its argument, so the report carries no part of the text. No
    /// row is changed: the caller has to store the result, for example in normal_actor_info or
    /// hero_actor_info.
    /// </summary>
    public static List<PTBSimpleActorInfo> readSimpleActorInfoList(string text) =>
        PTBSimpleActorInfo.Read(text, static _ => Faults.Report("AI refObj init error, check AiFrom"));
}

/// <summary>What is heard when a material hits another.</summary>
[Table("audio_hit")]
public sealed partial class PTBAudioHitRefObj
{
    [Key] public int attackType;
    /// <summary>
    /// An entry's index is the number of its material, and the two methods below rely on that, so
    /// never sort, insert or remove. There is one entry more than the enum has members: with 3
    /// members the numbers run from 0 to 3, which leaves room for an enum that starts at 1. A
    /// member numbered above the count would have no slot.
    /// </summary>
    public readonly List<PTBAudioHitTargetRefObj> targetAudioList =
        [.. Enumerable.Range(0, Enum.GetValues<EPTBDefenseMaterialType>().Length + 1)
            .Select(static type => new PTBAudioHitTargetRefObj { defenseType = (EPTBDefenseMaterialType)type })];

    /// <summary>
    /// Replaces the whole list of one material and doesn't add to it. The given list is stored
    /// without a copy, so later changes by the caller show up here too.
    /// </summary>
    public void setDefenceAudio(EPTBDefenseMaterialType defenceType, List<long> audioIdList)
    {
        // ElementAtOrDefault gives null for a number below 0 or past the end, where an index would
        // throw; such a material is skipped without a report.
        if (targetAudioList.ElementAtOrDefault((int)defenceType) is { } target)
            target.audioIdList = audioIdList;
    }

    /// <summary>
    /// Null means that the number has no slot. A material that has a slot but was never set gives
    /// an empty list. The result is the stored list itself, so changing it changes the row.
    /// </summary>
    public List<long>? getDefenceAudioId(EPTBDefenseMaterialType defenceType) =>
        targetAudioList.ElementAtOrDefault((int)defenceType)?.audioIdList;
}

public sealed class PTBAudioHitTargetRefObj
{
    /// <summary>
    /// Equal to the entry's index when the list is built. Lookups go by position and don't read
    /// this field, so changing it doesn't move the entry.
    /// </summary>
    public EPTBDefenseMaterialType defenseType;
    public List<long> audioIdList = [];
}

[Table("attack_type")]
public sealed partial class ZRAttackTypeRefObj
{
    [Key] public long attack_type;
    public GSpriteIndex icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
}

[Table("defence_type")]
public sealed partial class PTBDefenceTypeRefObj
{
    [Key] public long defence_type;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
}

[Table("battle_res")]
public sealed partial class ZRBattleResObj
{
    [Key] public long resouce_type;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    [Text] public string desc = "";
}

[Table("team_property")]
public sealed partial class ZRSOTeamPropertyRefObj
{
    [Key] public long team_property_type;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    [Text] public string desc = "";
}

[Table("property")]
public sealed partial class PTBPropertyRefObj
{
    /// <summary>
    /// An enum as the key, where the other type tables here use a long; a lookup needs the enum
    /// value or a cast.
    /// </summary>
    [Key] public EPTBActorPanelPropertyType property_type;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    [Text] public string introduction = "";
    public int show_state;
    public bool is_percent;
    public bool is_detail;
    public bool is_always_show;
}

[Table("sp_type")]
public sealed partial class PTBSPTypeRefObj
{
    [Key] public long actor_id;
    [Text] public string desc = "";
    public List<string> desc_args = [];
}

/// <summary>An honour of the battle that has just ended.</summary>
[Table("battle_honor")]
public sealed partial class PTBBattleHonorRefObj
{
    [Key] public long honor_type;
    public bool is_show;
    public bool is_show_value;
    public GSpriteIndex sprite = new();
    public GTextureIndex texture = new();
    [Text] public string desc = "";
    public string limit_condition = "";
    public int top_score;
    /// <summary>
    /// Each outcome has its own formula, so a change to how an honour is scored may have to be made
    /// in three columns.
    /// </summary>
    public string win_score_formula = "";
    public string lose_score_formula = "";
    public string draw_score_formula = "";
    public int priority;
    public string comparison_formula = "";
}

[Table("battle_task")]
public sealed partial class PTBBattleTaskRefObj
{
    [Key] public long task_id;
    public long next_task_id;
    [Text] public string task_text = "";
    [Text] public string name = "";
    [Text] public string desc = "";
    public List<string> desc_args = [];
    public bool is_show;
    public string triggers = "";
    public int text_index;
}

/// <summary>
/// Has no Table attribute and no Key, so it isn't declared as a table of its own.
/// </summary>
public sealed class PTBBattleTaskTypeRefObj
{
    public EPTBBattleTaskType task_type;
    public string task_type_key = "";
    public string task_type_random_key = "";
}

[Table("control_state")]
public sealed partial class PTBControlStateRefObj
{
    [Key] public long control_state;
    /// <summary>
    /// Two pairs of lists: buff_list and sfx_list for the state, end_buff_list and end_sfx_list for
    /// its end. An id in one pair doesn't count for the other.
    /// </summary>
    public List<long> buff_list = [];
    public List<long> sfx_list = [];
    public List<long> end_buff_list = [];
    public List<long> end_sfx_list = [];
}

[Table("face_in_battle")]
public sealed partial class PTBFaceInBattleRefObj
{
    [Key] public long face_id;
    public long race;
    public GSpriteIndex icon = new();
    public PTBBattleFaceResPathInfo face_prefab = new();
}

[Table("team_skill")]
public sealed partial class PTBTeamSkillRefObj
{
    [Key] public long id;
    public GSpriteIndex icon = new();
    public GSpriteIndex small_icon = new();
    public int radius;
    public int max_radius;
    public bool is_default;
    public string triggers = "";
    public int init_cd;
    public int use_cd;
    [Text] public string name = "";
    [Text] public string desc = "";
    public int use_count;
    public EPTBTeamSkillClass skill_class;
    public int effect_type;
    public KXMapPos offset = new();
    public string target_condition = "";
    public bool is_show_range;
    public bool is_show_target;
    public int sign_type;
}

/// <summary>
/// Numbered by position: FOOT is 0, CENTER 1 and HEAD 2, and FOOT is what a new ZRSfxRefObj starts
/// with. A member put anywhere but at the end would shift the numbers after it.
/// </summary>
public enum EPTBPlayPos { FOOT, CENTER, HEAD }

/// <summary>An effect that is seen in a battle.</summary>
public sealed class ZRSfxRefObj : _IKVBasicRefObj
{
    public long id;

    /// <summary>In milliseconds; a negative one stays until it is ended.</summary>
    public long duration;
    public bool use_forward_rotation;
    public GSfxIndex sfx_index = new();
    public List<long> audio_id = [];
    public EPTBPlayPos play_pos;
    public int min_cache_count;
    public int max_cache_count;
    public bool follow_actor_rotate;

    /// <summary>It stays where it began when the figure moves on.</summary>
    public bool break_actor_pos;

    /// <summary>It reaches from its target to its source.</summary>
    public bool connect_src;
    public EModelType sfx_type;
    public float sfx_2d_delta_y;
    public bool is_relation_sfx_scale;
    public bool fly_hide;

    /// <summary>
    /// Gives the interface its key. It is worked out at each read, so it follows when id is set
    /// later.
    /// </summary>
    public long _refId => id;
}
