/*
 * Declares the rows of the tables for activities, with their achievements, shops, schedules and
 * timed rewards. The classes hold data only, and their attributes name the table, the key and the
 * tables that ids point to. An achievement step leads to its achievement and from there to the
 * activity, while shop rows name the activity directly. A schedule plan leads to its schedule. A
 * timed reward instead carries its steps as a list, which is put together while its table is read.
 */
namespace Tables;

[Table("activity_main", List = "activityMainRefCore")]
public sealed partial class ActivityMainRefObj
{
    [Key] public long id;
    public long activity_type_id;
    /// <summary>
    /// Starts as 0:0, for which enable() is false, so a missing icon can be told by enable() and
    /// needs no null test.
    /// </summary>
    public GSpriteIndex spt_icon = new();
    public GTextureIndex tex_icon_bg = new();
    /// <summary>
    /// Both rank ids point into the same table, comm_rank; the two fields keep the personal and the
    /// alliance one apart.
    /// </summary>
    [Ref("comm_rank")] public long rank_id;
    [Ref("comm_rank")] public long alliance_rank_id;
    [Text] public string name = "";
    [Text] public string desc = "";
    public List<PackActivity> gift_pack_list = [];
    public GSpriteIndex score_icon = new();
    [Text] public string score_name = "";
    [Text] public string score_name_desc = "";
    [Text] public string score_item_source = "";
    public GSpriteIndex rank_score_icon = new();
    [Text] public string rank_score_name = "";
    [Text] public string rank_score_name_desc = "";
    [Text] public string rank_score_item_source = "";
    /// <summary>
    /// Points back into this same table, so one activity can name another. Such a link can lead to
    /// a row further down, which is why references are gone through in a separate pass,
    /// RefCore.Check, and not while reading.
    /// </summary>
    [Ref("activity_main")] public long activity_main_id;
    public long hide_condition;
    public long order_type;
}

[Table("activity_achievement", List = "activityAchievementRefCore")]
public sealed partial class ActivityAchievementRefObj
{
    [Key] public long id;
    [Ref("activity_main")] public long activity_id;
    [Text] public string desc = "";
    public bool is_server;
}

[Table("activity_achievement_step", List = "activityAchievementStepRefCore")]
public sealed partial class ActivityAchievementStepRefObj
{
    [Key] public long id;
    /// <summary>
    /// The step does not name its activity. To reach it, find the achievement by this id and take
    /// its activity_id.
    /// </summary>
    [Ref("activity_achievement")] public long achieve_id;
    public long step;
    public int complete_count;
    public List<CommonCostItem> reward_item_list = [];
}

[Table("activity_shop", List = "activityShopRefCore")]
public sealed partial class ActivityShopRefObj
{
    [Key] public long id;
    [Ref("activity_main")] public long activity_id;
    [Ref("activity_shop_group")] public long activity_shop_group_id;
    public CommonCostItem cost_item = new();
    [Text] public string two_confirmation_tips = "";
    public List<string> desc_args = [];
    public PlayerConditionGroupObj buy_cond = new();
    [Text] public string buy_cond_tips = "";
    public bool is_not_reset_count;
    /// <summary>
    /// Matched with the type_id column of times_price, as By says, and not with that table's key,
    /// so this number must not be passed to getRef as if it were a row id.
    /// </summary>
    [Ref("times_price", By = "type_id")] public long times_price_type_id;
    public int max_buy_num;
    public CommonCostItem item = new();
}

[Table("activity_common_shop", List = "activityShopCommonRefCore")]
public sealed partial class ActivityCommonShopRefObj
{
    [Key] public long id;
    [Ref("activity_main")] public long activity_id;
    public CommonCostItem cost_item = new();
    public bool is_not_reset_count;
    [Ref("times_price", By = "type_id")] public long times_price_type_id;
    public int max_buy_num;
    public CommonCostItem item = new();
    public List<PlayerEffectSerializeInfo> go_to = [];
}

[Table("activity_shop_group", List = "activityShopGroupRefCore")]
public sealed partial class ActivityShopGroupRefObj
{
    /// <summary>
    /// The key bears the same name as the field in ActivityShopRefObj that points here, so in this
    /// class it is the row's own id and not a link.
    /// </summary>
    [Key] public long activity_shop_group_id;
    public PlayerConditionGroupObj unlock_condition = new();
    [Text] public string unlock_desc = "";
    [Text] public string lock_desc = "";
    public List<string> desc_args = [];
}

[Table("activity_schedule")]
public sealed partial class ActivityScheduleRefObj
{
    [Key] public long id;
    public int offset;
    public bool is_main;
    public int day_count;
}

[Table("activity_schedule_plan")]
public sealed partial class ActivitySchedulePlanRefObj
{
    [Key] public long id;
    [Ref("activity_schedule")] public long schedule_id;
    /// <summary>
    /// Stays as the raw text of the cell, with no Ref, so the ids in it are not followed as
    /// schedule_id is.
    /// </summary>
    public string activitys = "";
    public int start_day;
    public int dration_day;
}

[Table("time_limit_reward", List = "timeLimitRewardMap")]
public sealed partial class TimeLimitRewardRefObj
{
    [Key] public long id;
    public List<PlayerEffectSerializeInfo> go_to = [];
    [Text] public string desc = "";
    public List<string> desc_args = [];
    /// <summary>
    /// Does not come from a column of this table. RefCore.Read calls AddChildren before initData,
    /// so a reward that getRef finds already has its steps.
    /// </summary>
    [Children("time_limit_reward_step")] public List<TimeLimitRewardStepRefObj> step_list = [];
}

[Table("time_limit_reward_step")]
public sealed partial class TimeLimitRewardStepRefObj
{
    [Key] public long id;
    /// <summary>
    /// Holds the id of a time_limit_reward row, not of an activity: a step with 7 here belongs in
    /// the step_list of reward 7.
    /// </summary>
    [Parent, Ref("time_limit_reward")] public long activity_id;
    public int step;
    [Text] public string name = "";
    public List<CommonCostItem> item_list = [];
    public bool is_enable;
    public PlayerConditionGroupObj complete_condition = new();
    public PlayerVariableGroupObj process_cur_num = new();
    public PlayerVariableGroupObj process_max_num = new();
}
