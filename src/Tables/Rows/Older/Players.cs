/*
 * Holds the rows for a player's progress: growth levels with their nodes, tasks, unlocks, buffs
 * and refresh times. A growth level owns its nodes and finds one with getActivityStep. Some types
 * have a [Key] field, while the buff, the remote effect and the empty row give their number
 * through _refId of _IKVBasicRefObj. Conditions come both as parsed objects and as plain strings,
 * so the type of a field has to be checked before it is used.
 */
namespace Tables;

[Table("grow_up_progress")]
public sealed partial class PTBGrowUpProgressRefObj
{
    [Key] public long level;
    public long next_level;
    public long reward_id;
    public readonly List<PTBGrowUpNodeRefObj> node_list = [];
    public List<long> unlock_func_list = [];
    public List<int> goto_view_list = [];
    public List<string> args = [];

    /// <summary>
    /// Searches the nodes of this level only, so a node of another level gives null even if its id
    /// exists there.
    /// </summary>
    public PTBGrowUpNodeRefObj? getActivityStep(long nodeId) => node_list.Find(one => one.id == nodeId);
}

public sealed class PTBGrowUpNodeRefObj
{
    public long id;
    public long level;
    public string name = "";
    public string desc = "";
    public long reward_id;
    public string counter_condition = "";
    public string counter_effects = "";
    public int target;
    /// <summary>
    /// A parsed object here, while the field of the same name in PTBTaskRefObj is plain text.
    /// </summary>
    public PlayerConditionGroupObj done_condition = new();
    public long unlock_func_id;
    public int goto_view;
    public List<PlayerEffectSerializeInfo> goto_effect_list = [];
}

[Table("task")]
public sealed partial class PTBTaskRefObj
{
    [Key] public long id;
    public GSpriteIndex icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    public long reward_id;
    public bool is_hide;
    public int goto_view;
    public List<PlayerEffectSerializeInfo> goto_effect_list = [];
    public EZRQuality quality;
    public int target;
    public string join_condition = "";
    /// <summary>
    /// Text, unlike done_condition in PTBGrowUpNodeRefObj, so it has to be parsed before it can be
    /// tested.
    /// </summary>
    public string done_condition = "";
    public string counter_condition = "";
    public string counter_effects = "";
}

[Table("task_active_box")]
public sealed partial class PTBTaskActiveBoxRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    [Text] public string desc = "";
    public long reward_id;
    public GSpriteIndex icon = new();
    public int need_score;
}

[Table("unlock_func")]
public sealed partial class PTBUnlockFuncRefObj
{
    [Key] public long id;
    public int unlock_level;
    public int show_level;
    [Text] public string name = "";
    public PlayerConditionGroupObj condition = new();
    public int func_type;
    public GSpriteIndex icon = new();
}

public sealed class PTBPlayerBuffRefObj : _IKVBasicRefObj
{
    public long id;
    /// <summary>
    /// Starts at -1 while life_time_day starts at 0, so a time that was never set can be told from
    /// one of 0.
    /// </summary>
    public long lifeTimeMs = -1;
    public int life_time_day;
    public string event_condition = "";
    public string event_effects = "";

    public long _refId => id;
}

public sealed class PTBRemoteEffectRefObj : _IKVBasicRefObj
{
    public long id;
    public PlayerConditionGroupObj condition = new();
    public List<PTBGoodsPriceInfoObj> cost_list = [];
    public string transfer_effects = "";
    public string remote_effects = "";

    public long _refId => id;
}

[Table("dailyplayerrefresh")]
public sealed partial class PTBRefreshRefObj
{
    [Key] public long refreshtype;
    public int start_ref;
    public int first_second;
    public int interval;
}

public sealed class PTBSOEmptyRefObj : _IKVBasicRefObj
{
    public long id;

    /// <summary>
    /// The number is all this row has, which is enough to meet _IKVBasicRefObj.
    /// </summary>
    public long _refId => id;
}

[Table("version_up_reward")]
public sealed partial class PTBVersionUpRewardRefObj
{
    [Key] public long div_num;
    public List<long> reward_list = [];
}
