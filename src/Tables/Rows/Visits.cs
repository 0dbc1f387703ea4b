/*
 * Lays out visit events as a graph of dialogues, with attributes, chapter bonuses and score levels
 * around it. A dialogue lists its options by key, an option names one result for success and one
 * for failure, and its next_dlg leads to the following dialogue. The rows hold keys and not each
 * other, so each step along the path is a lookup in another table.
 */
namespace Tables;

[Table("visit_event_dlg", List = "visitEventDlgRefCore")]
public sealed partial class VisitEventDlgRefObj
{
    [Key] public long id;
    public bool is_root;
    public GTextureIndex tex = new();
    [Ref("visit_options")] public List<long> option_list = [];
    [Text] public string desc = "";
    public List<string> desc_args = [];
    public EVisitEventType event_type;
    [Ref("npc")] public long npc_id;
}

[Table("visit_options", List = "visitOptionsRefCore")]
public sealed partial class VisitOptionsRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public List<string> name_args = [];
    public List<CommonCostItem> cost_item_list = [];
    public PlayerConditionGroupObj condition = new();
    [Text] public string condition_desc = "";
    public List<string> condition_desc_args = [];
    [Ref("visit_option_result")] public long succ_result;
    [Ref("visit_option_result")] public long fail_result;
    /// <summary>
    /// Belongs to the option and not to its results, so success and failure name the same next
    /// dialogue. If dialogue 1 lists option 11 and this holds 2, the path runs 1, 11, 2; with 0
    /// there is none to follow.
    /// </summary>
    [Ref("visit_event_dlg")] public long next_dlg;
}

[Table("visit_option_result", List = "visitOptionResultRefCore")]
public sealed partial class VisitOptionResultRefObj
{
    [Key] public long id;
    public List<CommonCostItem> gain_item_list = [];
    /// <summary>
    /// Stands beside gain_item_list, so a result can name items directly, through a reward row, or
    /// both; 0 leaves just the list.
    /// </summary>
    [Ref("reward")] public long reward_id;
    public List<CommonCostItem> cost_item_list = [];
    [Text] public string desc = "";
    public List<string> desc_args = [];
}

[Table("visit_chapter_bonus", List = "visitChapterBonusRefCore")]
public sealed partial class VisitChapterBonusRefObj
{
    [Key, Ref("chapter")] public long chapter_id;
    public PlayerPropertyModifier player_property = new();
    /// <summary>
    /// Not derived from player_property: when the bonus changes, this has to be changed too if what
    /// is shown is to match.
    /// </summary>
    public PlayerPropertyModifier player_property_show = new();
}

[Table("visit_attr", List = "visitAttrRefCore")]
public sealed partial class VisitAttrRefObj
{
    [Key] public EVisitAttr attr_type;
    [Text] public string name = "";
    public GSpriteIndex spt_icon = new();
    [Ref("access")] public List<long> sure_access = [];
    [Ref("access")] public List<long> possible_access = [];
    public int pick_min;
    public int pick_max;
    public string color = "";
    [Text] public string desc = "";
    public int cost_energy;
}

[Table("visit_score_level", List = "visitScoreLevelRefCore")]
public sealed partial class VisitScoreLevelRefObj
{
    [Key] public long id;
    public int need_score;
    [Text] public string show_name = "";
    public GSpriteIndex spt_icon = new();
}
