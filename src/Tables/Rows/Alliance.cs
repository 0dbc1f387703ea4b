/*
 * Declares the rows for alliances: levels, positions, blessings, offerings, flags, logs and
 * expeditions. Most classes are plain data, keyed by an id, a level or an enum value. Two of them
 * also read a list kept as text: AllianceLevelRefObj.Seats finds the number of places for a
 * position, and AllianceExploreLevelRefObj.EventAt finds an event by its place. Both split the
 * text anew at each call and keep no result, so they follow a change of the field at once.
 */
namespace Tables;

[Table("alliance_active", List = "allianceActivenRefCore")]
public sealed partial class AllianceActiveRefObj
{
    [Key] public long id;
    public long alliance_active;
    [Ref("reward")] public long reward_id;
}

[Table("alliance_bless", List = "allianceBlessRefCore")]
public sealed partial class AllianceBlessRefObj
{
    [Key] public long id;
    /// <summary>
    /// The same enum is the key of AllianceTaskTypeRefObj, so this value, cast to long, finds the
    /// task type that goes with the blessing.
    /// </summary>
    public EAllianceBlessType bless_type;
    [Text] public string bless_name = "";
    public long bless_level;
    public ZRAllianceConditionGroupObj upgrade_condition = new();
    [Text] public string effect_desc_cur = "";
    /// <summary>
    /// One string as it stands in the cell, unlike the argument lists of the level and position
    /// rows, so the caller has to take it apart.
    /// </summary>
    public string effect_desc_args = "";
    [Text] public string condition_desc = "";
    [Text] public string bless_tip = "";
    [Text] public string effect_desc_next = "";
    public List<PlayerEffectSerializeInfo> go_to = [];
    public GTextureIndex bless_bg = new();
    public long need_times;
}

[Table("alliance_fete", List = "allianceFeteRefCore")]
public sealed partial class AllianceFeteRefObj
{
    [Key] public EAllianceFeteItemType fete_type;
    public CommonItem fete_item = new();
    public int fete_complete_num;
}

[Table("alliance_flag", List = "allianceFlagRefCore")]
public sealed partial class AllianceFlagRefObj
{
    [Key] public long id;
    public GSpriteIndex icon = new();
    public EAllianceFlagType flag_type;
}

[Table("alliance_flame_level", List = "allianceFlameLevelRefCore")]
public sealed partial class AllianceFlameLevelRefObj
{
    /// <summary>
    /// The level itself is the key: getRef(5) gives the row of level 5, and null if the table has
    /// none.
    /// </summary>
    [Key] public long level;
    public int need_hot;
    public int levy_addition;
    public GSpriteIndex flame_img = new();
}

[Table("alliance_level", List = "allianceLevelRefCore")]
public sealed partial class AllianceLevelRefObj
{
    [Key] public long level;
    /// <summary>
    /// These are ids of comm_shop_item rows, so each entry must exist in that table.
    /// </summary>
    [Ref("comm_shop_item")] public List<long> shop_show_next_list = [];
    public long need_exp;
    public int member_limit;
    /// <summary>
    /// Read by Seats. With "2:1;3:5", Seats(3) skips the first pair and returns 5, and Seats(4)
    /// returns 0. A pair without exactly two parts is passed over, but one with two parts that are
    /// not numbers throws. Of two pairs for one position the first counts, and later ones are not
    /// parsed.
    /// </summary>
    public string position_count = "";
    [Text] public string alliance_upgrade_tip = "";
    public List<string> alliance_upgrade_tip_args = [];

    /// <summary>How many members may hold the position; "2:1;3:5" allows one of position 2 and five of position 3.</summary>
    public long Seats(long positionId) =>
        position_count.Split(';')
            .Select(static pair => pair.Split(':', StringSplitOptions.RemoveEmptyEntries))
            .Where(pair => pair.Length == 2 && long.Parse(pair[0]) == positionId)
            .Select(static pair => long.Parse(pair[1]))
            .FirstOrDefault();
}

[Table("alliance_log", List = "allianceLogCore")]
public sealed partial class AllianceLogRefObj
{
    [Key] public EAllianceLogMsgType log_type;
    [Text] public string desc = "";
}

[Table("alliance_oblation", List = "allianceOblationRefCore")]
public sealed partial class AllianceOblationRefObj
{
    [Key] public EAllianceOblationItemType oblation_type;
    [Text] public string oblation_name = "";
    public GSpriteIndex oblation_icon = new();
    public CommonCostItem oblation_cost = new();
    /// <summary>
    /// One offering raises three separate amounts, each with its own column, so a new kind of gain
    /// needs a new field.
    /// </summary>
    public int add_alliance_exp;
    public int add_devote;
    public int add_hot;
}

[Table("alliance_position", List = "alliancePositionRefCore")]
public sealed partial class AlliancePositionRefObj
{
    [Key] public long position_id;
    public EPositionType position_type;
    [Text] public string position_name = "";
    public GSpriteIndex position_icon = new();
    public long need_contribution;
    [Text] public string alliance_position_desc = "";
    public List<string> alliance_position_desc_args = [];
    /// <summary>
    /// Positions of this same table. The list is kept with the position that appoints, so a right
    /// given here says nothing about the other direction.
    /// </summary>
    [Ref("alliance_position")] public List<long> can_appoint_id = [];
    /// <summary>
    /// The flags from here on are independent of each other and of position_type. They start as
    /// false, so a new row grants none of these rights until the table sets them.
    /// </summary>
    public bool is_transfer_alliance;
    public bool is_dismiss_alliance;
    public bool is_change_alliance_info;
    public bool is_random_join;
    public bool is_review_apply;
    public bool is_kick;
    public bool is_open_dungeon;
    public bool is_quit_alliance;
    public bool is_edit_password;
    public bool is_enter_alliance_magage;
    public bool is_enter_alliance_sacrifices;
    public bool is_enter_alliance_member;
    public bool is_enter_alliance_exchange;
    public bool is_enter_alliance_dungeon;
    public bool is_enter_alliance_rank;
    public bool is_camp_setting;
    public int send_msg_count;
}

[Table("alliance_res", List = "allianceResRefCore")]
public sealed partial class AllianceResRefObj
{
    [Key] public EAllianceRes type;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
}

[Table("alliance_task_type", List = "allianceTaskTypeRefCore")]
public sealed partial class AllianceTaskTypeRefObj
{
    /// <summary>
    /// Keyed by the blessing enum, so there is one row for each type and not one for each task.
    /// </summary>
    [Key] public EAllianceBlessType task_type;
    public EAllianceValueType need_type;
    public int add_activity;
}

[Table("alliance_explore_event", List = "allianceExploreEventCore")]
public sealed partial class AllianceExploreEventRefObj
{
    [Key] public long event_id;
    [Text] public string event_name = "";
    [Ref("reward")] public long event_reward_id;
    public long drop_probability;
}

[Table("alliance_explore_level", List = "allianceExploreLevelCore")]
public sealed partial class AllianceExploreLevelRefObj
{
    /// <summary>
    /// The key is the level of the expedition, not an id, and is apart from the level of the
    /// alliance in AllianceLevelRefObj.
    /// </summary>
    [Key] public long explore_level;
    [Text] public string explore_name = "";
    public ZRAllianceConditionGroupObj unlock_condition = new();
    [Text] public string unlock_condition_desc = "";
    public PlayerVariableGroupObj unlock_condition_param = new();
    public GSpriteIndex icon = new();
    public GTextureIndex texImage = new();
    public long power_requirement;
    public long base_alliance_exp;
    public long base_alliance_devote;
    /// <summary>
    /// This and the two other reward fields are links into the same table, reward. They are
    /// separate so that each outcome can pay differently, and two may name the same row.
    /// </summary>
    [Ref("reward")] public long standard_reward_id;
    [Ref("reward")] public long comfort_reward_id;
    /// <summary>
    /// A number of its own that is not derived from event_list; EventAt does not look at it.
    /// </summary>
    public int event_count;
    /// <summary>
    /// Read by EventAt, which counts from 1. In "3;1;7" number 2 gives 1. Number 0, number 4, an
    /// empty text and an entry that is not a number give 0, so 0 cannot serve as the id of a real
    /// event. Unlike Seats, it does not throw on bad text.
    /// </summary>
    public string event_list = "";
    public long return_time;
    [Ref("reward")] public long attack_reward_id;

    /// <summary>The id of the event with this number, from 1, in a list such as "3;1;7"; 0 if there is none.</summary>
    public long EventAt(long number) => long.TryParse(event_list.Split(';').ElementAtOrDefault((int)number - 1), out var id) ? id : 0;
}

[Table("alliance_explore_log", List = "allianceExploreLogCore")]
public sealed partial class AllianceExploreLogRefObj
{
    [Key] public EAllianceExploreLogType explore_log_type;
    [Text] public string desc = "";
}
