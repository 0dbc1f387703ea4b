/*
 * Defines rewards, boxes and the style in which gained items are shown. A reward is little more
 * than a key: its contents are the reward_item rows that name it, gathered into itemList, so other
 * tables need just the reward's id.
 */
namespace Tables;

[Table("reward", Map = "rewardMap")]
public sealed partial class RewardRefObj
{
    [Key] public long id;
    /// <summary>
    /// Items 71 and 72 with reward_id 7 both land here; if there is no reward 7, MakesParents makes
    /// one that holds nothing but its key and them.
    /// </summary>
    [Children("reward_item", MakesParents = true)] public List<RewardItemRefObj> itemList = [];
}

[Table("reward_item")]
public sealed partial class RewardItemRefObj
{
    [Key] public long id;
    [Parent, Ref("reward")] public long reward_id;
    public List<CommonCostItem> certainly_drop_item_count_list = [];
    public List<CommonCostItem> pro_item_count_list = [];
    /// <summary>
    /// A list apart from pro_item_count_list: when an entry is added to or taken from one, look at
    /// the other too.
    /// </summary>
    public List<int> pro_list = [];
    public List<CommonCostItem> wei_item_count_list = [];
    public List<int> wei_list = [];
    public List<CommonItemRange> reward_show = [];
}

[Table("box", Map = "boxRefCore")]
public sealed partial class BoxRefObj
{
    [Key] public long box_id;
    [Text] public string name = "";
    public CommonAssetPathInfo res = new();
    public GSpriteIndex open_icon = new();
    public GSpriteIndex close_icon = new();
    public CommonCostItem item = new();
}

[Table("get_item_style", Map = "getItemStyleCore")]
public sealed partial class GetItemStyleRefObj
{
    [Key] public long id;
    public EGameEvent game_event;
    public long event_sub_id;
    public EGetItemShowStyle show_style;
}
