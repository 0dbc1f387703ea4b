/*
 * Describes heroes and what belongs to them: levels, halos, talents, titles, classes, stars,
 * resources and dialogue. Each class is one table, named by its Table attribute, with Key on the
 * column that identifies a row. The rows hold data and no methods, and they meet through ids: Ref
 * names the table an id belongs to, so a hero leads to its talents, halos and dialogue by looking
 * those ids up. Lists, strings and nested objects are created with the row, so they aren't null
 * before it is filled.
 */
namespace Tables;

[Table("hero", Map = "heroRefCore")]
public sealed partial class HeroRefObj
{
    [Key] public long id;
    public long global_id;
    public GActorIndex td_show = new();
    public GTextureIndex bg_loading = new();
    public GTextureIndex tex_icon_bg = new();
    public GSpriteIndex spt_icon = new();
    public GSpriteIndex spt_icon_mid = new();
    public GSpriteIndex spt_icon_small = new();
    [Text] public string hero_name = "";
    [Text] public string halo_name = "";
    [Text] public string desc = "";
    [Text] public string unlock_desc = "";
    /// <summary>
    /// On a list, Ref holds for the elements: ids 3 and 7 here stand for two rows of hero_talent.
    /// </summary>
    [Ref("hero_talent")] public List<long> talent_id_list = [];
    public List<EBasicAttr> spec_list = [];
    [Ref("hero_halo")] public List<long> halo_id_list = [];
    public List<CommonCostItem> switch_item_list = [];
    /// <summary>
    /// An entry point into hero_dialogue. Later lines are reached from that row through
    /// next_dialogue_id, which is why one id is enough here.
    /// </summary>
    [Ref("hero_dialogue")] public long unlock_dialogue_id;
    [Ref("hero_dialogue")] public long dialogue_id;
    public bool ignore_pop_unlock_tip;
    public CommonAssetPathInfo hero_info_bg_prefab = new();
    public CommonAssetPathInfo hero_tribe_bg_prefab = new();
    public PlayerConditionGroupObj bazaar_condition = new();
    public CommonAssetPathInfo bazaar_dlg_bg = new();
    public bool can_get;
    public EHeroClass class_type;
    public EQualityType quality;
    /// <summary>
    /// A bare number: without Ref, the declaration doesn't say which table it leads to.
    /// </summary>
    public long skill_id;
    public int star;
    public int talent_v;
    public bool is_open;
    public GSpriteIndex head_icon = new();
    public long open_dialogue;
}

[Table("hero_level", Map = "heroLevelRefCore")]
public sealed partial class HeroLevelRefObj
{
    [Key] public long level;
    public long need_gold;
    public long stage_things_id;
}

[Table("hero_halo", Map = "heroHaloRefCore")]
public sealed partial class HeroHaloRefObj
{
    [Key] public long id;
    public EHeroHaloUpType up_type;
    /// <summary>
    /// By points at the column type_id of times_price, so match this value against that column and
    /// don't take it for the key of a price row.
    /// </summary>
    [Ref("times_price", By = "type_id")] public long lvl_up_price_type;
    public List<HeroPropertyInfoObj> property_other_list = [];
    public int max_level;
    [Text] public string halo_name = "";
    [Text] public string desc = "";
    public List<string> desc_args = [];
    public GSpriteIndex spt_icon = new();
}

[Table("hero_halo_lvl")]
public sealed partial class HeroHaloLevelRefObj
{
    /// <summary>
    /// The key tells neither the halo nor the level. To find a row for halo 2 at level 5, compare
    /// halo_id and lvl together.
    /// </summary>
    [Key] public long id;
    [Ref("hero_halo")] public long halo_id;
    public long lvl;
    /// <summary>
    /// This column and the next two stay text in the row, while property_other_list of
    /// HeroHaloRefObj holds objects. Code that needs the values has to parse them first.
    /// </summary>
    public string player_prop = "";
    public string hero_fight_prop = "";
    public string gain_item_list = "";
}

[Table("basic_attr", List = "heroBasicAttrRefCore")]
public sealed partial class HeroBasicAttrRefObj
{
    /// <summary>
    /// The enum itself is the key, so the values in spec_list of HeroRefObj can be looked up here
    /// directly.
    /// </summary>
    [Key] public EBasicAttr attr_type;
    [Text] public string attr_name = "";
    public GSpriteIndex spt_icon = new();
}

[Table("hero_attr", List = "heroAttrRefCore")]
public sealed partial class HeroAttrRefObj
{
    [Key] public EHeroAttr attr_type;
    [Text] public string attr_name = "";
    public GSpriteIndex spt_icon = new();
}

[Table("hero_talent", Map = "heroTalentRefCore")]
public sealed partial class HeroTalentRefObj
{
    [Key] public long id;
    public int star;
    public GSpriteIndex spt_icon = new();
    public GSpriteIndex bg_spt_icon = new();
    [Text] public string talent_name = "";
    public EQualityType quality;
}

[Table("hero_talent_star", List = "heroTalentStarRefCore")]
public sealed partial class HeroTalentStarRefObj
{
    [Key] public long star;
    public long chance;
    public long need_talent_exp;
}

[Table("hero_title", List = "heroTitleRefCore")]
public sealed partial class HeroTitleRefObj
{
    [Key] public long id;
    [Text] public string title_name = "";
    public GSpriteIndex spt_icon = new();
    public int level_limit;
    public int talent_level_limit;
    public List<CommonCostItem> cost_item_list = [];
    public long gain_talent_exp;
    public GSpriteIndex spt_icon_bg = new();
    public GSpriteIndex spt_icon_circle_bg = new();
    public bool is_show_combine;
    public long stage_things_id;
}

[Table("hero_skill_level", Map = "heroSkillLevelRefCore")]
public sealed partial class HeroSkillLevelRefObj
{
    [Key] public long level;
    public long need_skill_exp;
    public long crit_chance_value;
    public long crit_dmg_value;
}

[Table("hero_dialogue", Map = "heroDialogueRefCore")]
public sealed partial class HeroDialogueRefObj
{
    [Key] public long id;
    [Text] public string dialogue = "";
    /// <summary>
    /// Leads back into the same table and so makes a linked list: if 10 holds 11 and 11 holds 12, a
    /// talk that begins at 10 has three lines. Ids that form a ring would keep a reader that
    /// follows them from ever ending.
    /// </summary>
    [Ref("hero_dialogue")] public long next_dialogue_id;
}

[Table("hero_class", List = "heroClassRefCore")]
public sealed partial class HeroClassRefObj
{
    [Key] public EHeroClass class_type;
    [Text] public string class_name = "";
    public GSpriteIndex spt_icon = new();
    public int atk_factor;
    public int atk_cd;
    public int rage_recovery;
    public int base_crit_per;
    public int base_crit_dmg_per;
    [Ref("arena_attack_show")] public long atk_show_id;
    [Ref("arena_attack_show")] public long range_atk_show_id;
    public long atk_affect_delay;
    public float move_speed;
    /// <summary>
    /// Two figures for one class, so it can look different on the player's side and on the enemy's.
    /// </summary>
    public GActorIndex player_actor_index = new();
    public GActorIndex enemy_actor_index = new();
}

[Table("hero_class_star", List = "heroCareerStarRefCore")]
public sealed partial class HeroClassStarRefObj
{
    /// <summary>
    /// A class at a given star is found by class_type and star together, not by this id. Keep each
    /// pair to one row, or the result depends on which row is met first.
    /// </summary>
    [Key] public long id;
    public EHeroClass class_type;
    public int star;
    public int str_per;
    public int int_per;
    public int pol_per;
    public int chm_per;
}

[Table("hero_star_up", List = "heroStarUpRefCore")]
public sealed partial class HeroStarUpRefObj
{
    /// <summary>
    /// As in HeroClassStarRefObj, the useful search is by two columns, here quality and star; the
    /// id only tells the rows apart.
    /// </summary>
    [Key] public long id;
    public EQualityType quality;
    public int star;
    public CommonCostItem cost_item = new();
    public List<int> unlock_index_list = [];
}

[Table("hero_res", List = "heroResRefCore")]
public sealed partial class HeroResRefObj
{
    [Key] public EHeroRes type;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
}
