/*
 * Row types for consorts: the consort herself, her position and level, her skills and effects, and
 * her specialities with their levels. The consort row is the hub, holding the ids of her skills,
 * effects, speciality, hero, tribe and favoured items. What a skill or effect requires and grants
 * sits in its own row, so several consorts can share one and a change there reaches all who list
 * it. Positions, levels and skill levels are not linked from the consort row and have to be looked
 * up by their own keys or fields.
 */
namespace Tables;

[Table("consort", List = "consortRefCore")]
public sealed partial class ConsortRefObj
{
    [Key] public long id;
    public long global_id;
    public GSpriteIndex image = new();
    public GSpriteIndex image_all_body = new();
    public GSpriteIndex icon = new();
    public GActorIndex td_show = new();
    [Text] public string consort_name = "";
    public int init_intimacy;
    public int init_charm;
    [Text] public string desc = "";
    [Text] public string like = "";
    public GTextureIndex bg_image = new();
    public GTextureIndex bg_loading = new();
    public CommonAssetPathInfo bazaar_dlg_bg = new();
    public CommonAssetPathInfo bg_prefab = new();
    public CommonAssetPathInfo bg_roll_prefab = new();
    [Text] public string unlock_desc = "";
    [Text] public List<string> normal_text = [];
    [Ref("hero")] public long hero_id;
    [Ref("tribe")] public long tribe_id;
    /// <summary>
    /// Unlike skill_list and effect_list, these ids carry no Ref, so the target table is not
    /// declared here.
    /// </summary>
    public List<long> invite_dlg_id = [];
    public PlayerConditionGroupObj bazaar_condition = new();
    public bool can_get;
    public EConsortChatType message_type;
    public int age;
    [Text] public List<string> gift_text_list = [];
    /// <summary>
    /// Only ids: the intimacy that opens a skill is unlock_intimacy in the skill's row, to be held
    /// against the consort's intimacy, which begins at init_intimacy.
    /// </summary>
    [Ref("consort_skill")] public List<long> skill_list = [];
    [Ref("consort_effect")] public List<long> effect_list = [];
    /// <summary>
    /// Holds whole objects inside the row, where effect_list holds ids of rows in another table;
    /// changing one does not change the other.
    /// </summary>
    public List<ConsortEffectInfoObj> effect_info_list = [];
    [Ref("consort_spec")] public long spec_id;
    [Ref("bag_item")] public long like_very;
    [Ref("bag_item")] public long like_normal;
    public long merry_need_love;
    [Text] public string visit_first_meet_say = "";
    [Text] public string visit_not_marry_say = "";
    [Text] public string visit_married_say = "";
    /// <summary>
    /// Matches the type_id column of times_price and not its key, so one value stands for a whole
    /// series of prices. The price of a single purchase is found with TimesPriceRefObj.makeKey:
    /// type 7 and the second purchase give 70002.
    /// </summary>
    [Ref("times_price", By = "type_id")] public long love_time_price_type;
    public long open_dialogue;
}

[Table("consort_pos", List = "consortPosRefCore")]
public sealed partial class ConsortPosRefObj
{
    [Key] public long id;
    public GSpriteIndex icon = new();
    public GSpriteIndex crown_icon = new();
    public CommonAssetPathInfo building_image = new();
    [Text] public string name = "";
    [Text] public string up_con_desc = "";
    public int halo_value;
    public int child_conversion_rate;
    public long up_require_consort_level;
    public long stage_things_id;
    public CommonAssetPathInfo bg_prefab = new();
}

[Table("consort_level", List = "consortLevelRefCore")]
public sealed partial class ConsortLevelRefObj
{
    /// <summary>
    /// The level is the key, so a level is looked up directly and cannot occur twice.
    /// </summary>
    [Key] public long level;
    public long need_exe;
    public int child_attribute;
}

[Table("consort_skill", List = "consortSkillRefCore")]
public sealed partial class ConsortSkillRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public long unlock_intimacy;
    public List<BasicPropertyInfoObj> up_base_list = [];
    public List<HeroPropertyInfoObj> property_other_list = [];
    public int cost_type;
}

[Table("consort_skill_level", List = "consortSkillLevelRefCore")]
public sealed partial class ConsortSkillLevelRefObj
{
    [Key] public long id;
    /// <summary>
    /// Not the key, so the same level may occur in several rows, told apart by cost_type. That
    /// field is also on the skill, and no field here names a skill by id.
    /// </summary>
    public long level;
    public int up_consume;
    public int cost_type;
}

[Table("consort_effect", List = "consortEffectRefCore")]
public sealed partial class ConsortEffectRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public long unlock_intimacy;
    public EConsortPlayerEffectType lock_effect;
    [Text] public string lock_tip = "";
    [Text] public string unlock_tip = "";
}

[Table("consort_message", List = "consortMessageRefCore")]
public sealed partial class ConsortMessageRefObj
{
    [Key] public long id;
    [Text] public string content = "";
}

[Table("consort_res", List = "consortResRefCore")]
public sealed partial class ConsortResRefObj
{
    [Key] public long id;
    public EConsortRes type;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
}

[Table("consort_spec", List = "consortSpecRefCore")]
public sealed partial class ConsortSpecRefObj
{
    /// <summary>
    /// The key is called spec_id rather than id, the same name that the fields leading here use in
    /// the consort, level and courtyard rows.
    /// </summary>
    [Key] public long spec_id;
    [Text] public string name = "";
    public GSpriteIndex spec_spt = new();
}

[Table("consort_spec_lvl", List = "consortSpecLvlRefCore")]
public sealed partial class ConsortSpecLvlRefObj
{
    [Key] public long id;
    /// <summary>
    /// A speciality has many levels and a level recurs for many specialities, so a row is found by
    /// spec_id and level together; id alone says nothing of either.
    /// </summary>
    [Ref("consort_spec")] public long spec_id;
    public int level;
    public long min_chm;
    public GSpriteIndex spt_spec_bg = new();
    public int same_per;
    public int diff_per;
    [Text] public string level_desc = "";
}
