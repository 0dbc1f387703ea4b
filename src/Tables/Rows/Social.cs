/*
 * Defines red tips, rankings and their rewards, invitation rewards and mails. A ranking is a
 * comm_rank row; its rewards are the comm_rank_reward rows with its rank_id, each for a span of
 * ranks, and worship_tip adds texts under the same key. Red tips refer to parents in their own
 * table, and invitation rewards lead to the reward table.
 */
namespace Tables;

[Table("red", List = "redTipRefCore")]
public sealed partial class RedTipRefObj
{
    [Key] public long id;
    public bool hide_parent_node_red;
    public bool is_force;
    public string hierarchy = "";
    /// <summary>
    /// A list, so one tip can stand under several parents, and a walk upward can meet the same row
    /// twice.
    /// </summary>
    [Ref("red")] public List<long> parentIdList = [];
}

[Table("comm_rank", List = "commRankRefCore")]
public sealed partial class CommRankRefObj
{
    [Key] public int rank_id;
    [Text] public string rank_name = "";
    public int limit_num = 100;
    public bool is_alliance_rank;
    public bool is_president_reward;
    [Text] public string score_name = "";
}

[Table("comm_rank_reward", List = "commRankRewardRefCore")]
public sealed partial class CommRankRewardRefObj
{
    public long id;
    [Ref("comm_rank")] public long rank_id;
    public int rank_begin;
    public int rank_end;
    public ECommRankRewardBg rank_bg;
    public GSpriteIndex bg_icon = new();
    public List<CommonCostItem> item_list_normal = [];
    public List<CommonCostItem> item_list_leader = [];

    /// <summary>
    /// Written by hand, as no field is marked Key. Ids up to 2147483647 come back unchanged; beyond
    /// that, in the default unchecked context, the cast keeps the low 32 bits, so 4294967297 gives
    /// key 1.
    /// </summary>
    public long _refId => (int)id;
}

[Table("worship_tip")]
public sealed partial class WorshipTipRefObj
{
    /// <summary>
    /// Key and reference in one: the row takes the number of its ranking, so a ranking is looked up
    /// here by its own rank_id.
    /// </summary>
    [Key, Ref("comm_rank")] public int rank_id;
    [Text] public List<string> tip_txt = [];
}

[Table("invite_box", List = "inviteBoxRefCore")]
public sealed partial class InviteBoxRefObj
{
    [Key] public long id;
    public int need_score;
    [Ref("reward")] public long reward_id;
}

[Table("invite_num_reward", List = "inviteNumRewardRefCore")]
public sealed partial class InviteNumRewardRefObj
{
    [Key] public long id;
    public int need_num;
    [Ref("reward")] public long reward_id;
}

[Table("mail", List = "mailRefCore")]
public sealed partial class MailRefObj
{
    [Key] public long id;
    [Text] public string title = "";
    [Text] public string content = "";
    public int expired_secs;
}
