/*
 * Holds the rows for what is told to the player: mails, tips, pushes, quick messages and start-up
 * windows. They are plain data without methods, and their display texts mostly carry the [Text]
 * mark.
 */
namespace Tables;

[Table("email")]
public sealed partial class PTBEmailRefObj
{
    [Key] public long mail_id;
    [Text] public string title = "";
    [Text] public string content = "";
    public GSpriteIndex icon = new();
    public long reward_id;
    public int life_time;
}

[Table("feedback")]
public sealed partial class PTBFeedbackRefObj
{
    [Key] public long contactTypeId;
}

[Table("loading_tip")]
public sealed partial class PTBLoadingTipRefObj
{
    [Key] public long id;
    [Text] public string tip = "";
    /// <summary>
    /// Starts empty instead of null, so a tip without arguments needs no null check.
    /// </summary>
    public List<string> tip_args = [];
    public int weight;
}

/// <summary>A notice that the device shows by itself.</summary>
[Table("local_push")]
public sealed partial class PTBLocalPushRefObj
{
    /// <summary>
    /// An int, while the other keys in this group of rows are long.
    /// </summary>
    [Key] public int id;
    public int time_type;
    public int content_type;
    public bool is_enable;
    [Text] public string title = "";
    [Text] public string content = "";
    public int min_interval;
    public int max_interval;
    public int hour;
    public int minute;
    public int second;
    public bool is_repeat;
    public int repeat_period;
}

/// <summary>Its text in each language.</summary>
[Table("server_push")]
public sealed partial class PTBServerPushRefObj
{
    [Key] public long push_id;
    /// <summary>
    /// Each language is a column here, without the [Text] mark that the local push has on its title
    /// and content, so a further language needs a field of its own.
    /// </summary>
    public string zh_cn = "";
    public string en_us = "";
}

[Table("quick_message")]
public sealed partial class PTBQuickMessageRefObj
{
    [Key] public long id;
    [Text] public string message = "";
    public int type;
    public bool is_default;
}

/// <summary>A window that shows after the start.</summary>
[Table("start_up_ad")]
public sealed partial class PTBStartUpAdRefObj
{
    [Key] public long ad_id;
    public PlayerConditionGroupObj condition = new();
    public bool is_only_ui;
    public bool is_auto_remove;
    public string assetPath = "";
    public string wndObjName = "";
}
