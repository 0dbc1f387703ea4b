/*
 * Row types for groups of heroes with their bonuses, and for the hero draws. A group holds its
 * bonus steps as child rows, and these name the group as their parent.
 */
namespace Tables;

[Table("hero_group", List = "heroGroupRefCore")]
public sealed partial class HeroGroupRefObj
{
    [Key] public long group_id;
    [Text] public string name = "";
    [Ref("hero")] public List<long> need_id_list = [];
    /// <summary>
    /// Holds the row objects themselves, not ids: they are the hero_group_sub rows whose group_id
    /// is this group's key.
    /// </summary>
    [Children("hero_group_sub")] public List<HeroGroupSubRefObj> effect_list = [];
    public PlayerConditionGroupObj reward_condition = new();
    [Ref("reward")] public long reward_id;
}

[Table("hero_group_sub")]
public sealed partial class HeroGroupSubRefObj
{
    [Key] public long id;
    /// <summary>
    /// Decides whose effect_list the row belongs to; hero_group_sub names no Map or List of its
    /// own.
    /// </summary>
    [Parent, Ref("hero_group")] public long group_id;
    public List<HeroPropertyInfoObj> add_property_other_list = [];
    public PlayerConditionGroupObj condition = new();
    public PlayerVariableGroupObj process_cur_num = new();
    public PlayerVariableGroupObj process_max_num = new();
    [Text] public string desc = "";
    public List<string> desc_args = [];
}

[Table("hero_roll", Map = "heroRollRefCore")]
public sealed partial class HeroRollRefObj
{
    /// <summary>
    /// The enum is the key, so a roll rule has one row with its costs and pools.
    /// </summary>
    [Key] public EHeroRollType roll_rule;
    public List<CommonCostItem> one_cost_item = [];
    public List<CommonCostItem> ten_cost_item = [];
    [Text] public List<string> pool_name_list = [];
    public List<int> hero_pool_wei = [];
    public List<HeroRollPool> hero_pool = [];
}

[Table("hero_roll_coin_drop")]
public sealed partial class HeroRollCoinDropRefObj
{
    [Key] public long id;
}
