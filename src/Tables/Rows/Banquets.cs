/*
 * Declares the rows for banquets: the kinds that can be opened, the ways to join, lucky prizes,
 * the music and the scores of the game. Rewards are ids into the reward table, while popularity
 * and coins stand as plain numbers in the rows. The two score tables are keyed by the count of
 * right answers, so the result of a game leads straight to its row.
 */
namespace Tables;

[Table("dinner", Map = "dinnerRefCore")]
public sealed partial class DinnerRefObj
{
    /// <summary>
    /// The way of opening is the key, and dinner_type is a plain property that several rows may
    /// share.
    /// </summary>
    [Key] public EDinnerOpenType dinner_open_type;
    public EDinnerType dinner_type;
    [Text] public string name = "";
    public GTextureIndex tex_icon = new();
    public List<CommonCostItem> cost_list = [];
    public int seat_count;
    public long hold_secs;
    public bool open_game;
    public int toast_count;
    public int play_count;
    [Ref("reward")] public long play_reward;
}

[Table("dinner_join", Map = "dinnerJoinRefCore")]
public sealed partial class DinnerJoinRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex spt_icon = new();
    public EDinnerJoinType join_type;
    [Text] public string join_type_desc = "";
    public CommonCostItem cost_item = new();
    public int dinner_coin;
    public int dinner_score;
    [Ref("reward")] public long reward_id;
    public bool is_alliance_free;
    public CommonAssetPathInfo join_type_mark_asset = new();
    [Text] public string join_record_desc = "";
    public List<string> join_record_desc_args = [];
}

[Table("dinner_lucky", Map = "dinneLuckyRefCore")]
public sealed partial class DinnerLuckyRefObj
{
    [Key] public long id;
    [Text] public string show_name = "";
    public int need_popularity;
    [Ref("reward")] public long reward_id;
    public CommonAssetPathInfo grade_prefab = new();
}

[Table("dinner_play", Map = "dinnePlayRefCore")]
public sealed partial class DinnerPlayRefObj
{
    /// <summary>
    /// A lookup matches the exact count: if the table has rows for 3 and 5, getRef(4) returns null
    /// and not the row for 3.
    /// </summary>
    [Key] public long right_times;
    public long popularity;
    public long dinner_coin;
    public int reward_pro;
}

[Table("dinner_game_music", List = "dinnerGameMusicRefCore")]
public sealed partial class DinnerGameMusicRefObj
{
    [Key] public long stage;
    public long duration;
    public long count;
    public long circle_hide_time;
}

[Table("open_dinner_game", Map = "dinnerGameRefCore")]
public sealed partial class OpenDinnerGameRefObj
{
    /// <summary>
    /// The same kind of key as in DinnerPlayRefObj, but a table of its own, so a change to one
    /// score does not reach the other.
    /// </summary>
    [Key] public long right_times;
    public long popularity;
    public long dinner_coin;
}
