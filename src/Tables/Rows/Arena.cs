/*
 * Declares the rows for the arena: grades, seasons, rewards, buffs, wines, skills and how an
 * attack is shown. A skill row names its display in arena_attack_show, and the technique with the
 * same skill_id says whom the skill strikes and which buff it gives. Buff levels set prices and
 * point to the pool of buffs. Several columns are kept as raw text, so their parts are neither
 * parsed nor checked as links here.
 */
namespace Tables;

[Table("arena_3win_reward", List = "arena3winRewardRefCore")]
public sealed partial class Arena3winRewardRefObj
{
    [Key] public long id;
    public CommonCostItem rewardItem = new();
    public int weight;
}

[Table("arena_attack_show", Map = "arenaAttackShowRefCore")]
public sealed partial class ArenaAttackShowRefObj
{
    [Key] public long id;
    public string anim_trigger_name = "";
    public long duration;
    /// <summary>
    /// The three effect lists are kept apart by where the effect plays: on the attacker, in the
    /// scene or on the target.
    /// </summary>
    public List<ArenaAttackShowSfxInfo> self_sfx = [];
    public List<ArenaAttackShowSfxInfo> scene_sfx = [];
    public List<ArenaAttackShowSfxInfo> target_sfx = [];
    public List<ArenaAttackShowRangeAttackInfo> range_attack = [];
}

[Table("arena_buff_level", List = "arenaBuffLevelRefCore", SharesKeys = true)]
public sealed partial class ArenaBuffLevelRefObj
{
    public EArenaBuffLevel buff_level;
    [Ref("arena_buff_pool")] public long buff_pool_id;
    public CommonCostItem first_price = new();
    public CommonCostItem price = new();

    /// <summary>
    /// No column is marked as the key, so each row answers 0: getRef(0) returns the first row and
    /// any other id null. Find rows by buff_level with the predicate overload. The table must stay
    /// a list, as a map would keep one row and report the rest.
    /// </summary>
    public long _refId => 0;
}

[Table("arena_buff_pool", List = "arenaBuffPoolRefCore")]
public sealed partial class ArenaBuffPoolRefObj
{
    [Key] public long id;
    /// <summary>
    /// The same enum as in ArenaBuffLevelRefObj, but here it describes a single buff and is not the
    /// key.
    /// </summary>
    public EArenaBuffLevel buff_level;
    public int weight;
    public long add_value_min;
    public long add_value_max;
    public GSpriteIndex icon = new();
    [Text] public string buff_name = "";
    [Text] public string buff_desc = "";
}

[Table("arena_grade", List = "arenaGradeRefCore")]
public sealed partial class ArenaGradeRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public long score;
    [Ref("reward")] public long reward_id;
}

[Table("arena_item_reward")]
public sealed partial class ArenaItemRewardRefObj
{
    [Key] public long id;
    [Ref("arena_grade")] public int grade_id;
    public int kill_hero_per;
    [Ref("reward")] public long reward_id;
}

[Table("arena_roll_wine", List = "arenaRollWineRefCore")]
public sealed partial class ArenaRollWineRefObj
{
    [Key] public long type;
    public CommonCostItem one_cost_item = new();
    public CommonCostItem ten_cost_item = new();
    public CommonCostItem orig_ten_cost_item = new();
    /// <summary>
    /// Weights and pool entries are separate texts, for the normal and the ten-fold draw alike, so
    /// a change to one text of a pair must be matched in the other.
    /// </summary>
    public string normal_wine_pool_wei = "";
    public string normal_wine_pool = "";
    public string ten_wine_pool_wei = "";
    public string ten_wine_pool = "";
}

[Table("arena_season")]
public sealed partial class ArenaSeasonRefObj
{
    [Key] public int season;
    /// <summary>
    /// A new row starts with 10 days, a settling offset of -2 and 2 reset days. A field keeps its
    /// number until it is assigned, so 0 does not mean unset here.
    /// </summary>
    public int continued_days = 10;
    public int start_offset_h;
    public int settling_offset_h = -2;
    public int reset_days = 2;
}

[Table("arena_skill", List = "arenaSkillRefCore")]
public sealed partial class ArenaSkillRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    /// <summary>
    /// Not the key: rows with different skill_lvl can share a skill_id. ArenaTechniqueRefObj is
    /// looked up by this number, not by id.
    /// </summary>
    public long skill_id;
    public int skill_lvl;
    [Text] public string skill_name = "";
    [Text] public string skill_desc = "";
    /// <summary>
    /// More than text for display: the first argument is also the strength of the skill in a fight,
    /// so its place in the list must not change.
    /// </summary>
    public List<string> desc_args = [];
    [Ref("arena_attack_show")] public long arena_attack_show_id;
}

[Table("arena_skill_buff", Map = "arenaSkillBuffRefCore")]
public sealed partial class ArenaSkillBuffRefObj
{
    [Key] public long buff_id;
    public string modifier = "";
    public string shield_per = "";
    public string effect_list = "";
    public string effect_delay_list = "";
    public GSfxIndex effect_sfx = new();
    public GSpriteIndex buff_icon = new();
}

[Table("arena_skill_effect")]
public sealed partial class ArenaSkillEffectRefObj
{
    [Key] public long effect_id;
    public string dmg_factor = "";
    public string add_rage = "";
    /// <summary>
    /// Text and no Ref, so it is not followed as a link, unlike buff_id in ArenaTechniqueRefObj.
    /// </summary>
    public string buff_id = "";
    public string buff_duration = "";
}

/// <summary>What a skill does when the realm fights a match out. Its strength is the first argument of the skill's description.</summary>
[Table("arena_technique", Map = "arenaTechniqueRefCore")]
public sealed partial class ArenaTechniqueRefObj
{
    /// <summary>
    /// Holds the skill_id of an ArenaSkillRefObj, without the level, so every level of a skill
    /// shares one technique.
    /// </summary>
    [Key] public long skill_id;

    /// <summary>Foes among them are hurt, friends are healed.</summary>
    public ESkillTargetSelect targets;
    [Ref("arena_skill_buff")] public long buff_id;
    /// <summary>
    /// Chosen apart from targets, so one skill can hurt foes and give its buff to friends.
    /// </summary>
    public ESkillTargetSelect buff_targets;
    public int buff_ms;
}

[Table("arena_wine", List = "arenaWineRefCore")]
public sealed partial class ArenaWineRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    [Text] public string wine_name = "";
    [Text] public string desc = "";
    public List<string> desc_args = [];
    public int wine_type;
    public EQualityType wine_quality;
    public int hp_resore_per;
    public GSpriteIndex spt_bgk = new();
    [Ref("sfx")] public long sfx_id;
}
