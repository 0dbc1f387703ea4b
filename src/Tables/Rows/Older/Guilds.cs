/*
 * Holds the rows for guild icons, levels and posts and for national icons, as plain data without
 * methods.
 */
namespace Tables;

[Table("guild_icon")]
public sealed partial class PTBGuildIconRefObj
{
    [Key] public long id;
    public GTextureIndex icon = new();
    public bool is_free;
}

[Table("guild_level")]
public sealed partial class PTBGuildLevelRefObj
{
    [Key] public long level;
    public long exp;
    public int member_limit;
    public long sign_reward_id;
}

[Table("guild_post")]
public sealed partial class PTBGuildPostRefObj
{
    [Key] public long post_id;
    public int post_type;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public int max_num;
    /// <summary>
    /// The three rights are separate flags and none implies another, so a post that may do all
    /// three needs each of them set.
    /// </summary>
    public bool can_manage;
    public bool can_deal_request;
    public bool can_set;
}

[Table("national_icon")]
public sealed partial class PTBNationalIconRefObj
{
    [Key] public long id;
    public GSpriteIndex icon = new();
}
