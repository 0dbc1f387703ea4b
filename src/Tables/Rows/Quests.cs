/*
 * Describes main, plot and daily quests, achievements, activity boxes and tutorials as table rows.
 * Main and plot quests share the columns of NumberedQuest and form chains, a row naming the next
 * by its key. Progress is not a stored number: quests and achievement steps hold two variable
 * groups, one for the current and one for the largest value, beside the condition for finishing.
 * What a counter counts stands apart in quests_counter, under the quest's id.
 */
namespace Tables;

/// <summary>A quest in a line of which each has its number.</summary>
public abstract class NumberedQuest
{
    /// <summary>
    /// Inherited with the other columns, so main_quests and plot_quests both take their key from
    /// here. A change to a field of this class changes the format of both tables.
    /// </summary>
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    public List<string> desc_args = [];
    /// <summary>
    /// Not the key: links such as next_quests_id hold the id, so the two numbers must not be
    /// swapped.
    /// </summary>
    public long number_id;
    public PlayerVariableGroupObj process_cur_num = new();
    public PlayerVariableGroupObj process_max_num = new();
    public List<PlayerEffectSerializeInfo> go_to = [];
    public PlayerConditionGroupObj open_condition = new();
    public PlayerConditionGroupObj finish_condition = new();
    public List<CommonCostItem> item_list = [];
}

[Table("main_quests", Map = "mainQuestsRefCore")]
public sealed partial class MainQuestsRefObj : NumberedQuest
{
    [Ref("main_quests_tips")] public long tips_id;
    /// <summary>
    /// Chains rows of the same table: with 1 pointing to 2 and 2 holding 0, the line ends at 2,
    /// because 0 means none.
    /// </summary>
    [Ref("main_quests")] public long next_quests_id;
    public string accompany_window_name = "";
    public bool is_show_window;
}

[Table("main_quests_dlg")]
public sealed partial class MainQuestsDlgRefObj
{
    /// <summary>
    /// The table names neither a Map nor a List, so the manager gets no field for it; a new use has
    /// to declare one first.
    /// </summary>
    [Key] public long id;
    [Text] public string dialogue = "";
    [Ref("main_quests_dlg")] public long next_dialogue_id;
}

[Table("main_quests_tips", Map = "mainQuestsTipsRefCore")]
public sealed partial class MainQuestsTipsRefObj
{
    [Key] public long id;
    [Text] public string desc = "";
}

[Table("daily_quests", Map = "dailyQuestsRefCore")]
public sealed partial class DailyQuestsRefObj
{
    /// <summary>
    /// The class doesn't derive from NumberedQuest: it has no number_id or open_condition, and a
    /// column added there doesn't reach daily quests.
    /// </summary>
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    public List<string> desc_args = [];
    public PlayerVariableGroupObj process_cur_num = new();
    public PlayerVariableGroupObj process_max_num = new();
    public List<PlayerEffectSerializeInfo> go_to = [];
    public PlayerConditionGroupObj finish_condition = new();
    public List<CommonCostItem> item_list = [];
}

[Table("plot_quests", Map = "plotQuestsRefCore")]
public sealed partial class PlotQuestsRefObj : NumberedQuest
{
    [Ref("plot_quests")] public long next_id;
    [Text] public string story_name = "";
    [Text] public string chapter_name = "";
    [Text] public string chapter_desc = "";
    [Text] public string open_condition_desc = "";
    public List<long> show_cues_anchor_list = [];
    public long click_anchor;
    [Ref("npc")] public long click_create_npc_id;
    public long open_dialogue_id;
    public long click_dialogue_id;
    public long finish_dialogue_id;
    public PlayerConditionGroupObj show_name_condition = new();
}

/// <summary>What the counter of a quest or an achievement counts. Only the realm reads it.</summary>
[Table("quests_counter", Map = "questsCounterRefCore")]
public sealed partial class QuestsCounterRefObj
{
    /// <summary>Of the quest; no two kinds share one.</summary>
    [Key] public long id;
    public List<ERecordValueType> deeds = [];
}

[Table("quests_step_reward", List = "questsStepRewardRefCore")]
public sealed partial class QuestsStepRewardRefObj
{
    [Key] public long id;
    [Ref("reward")] public long reward_id;
}

[Table("achieve", List = "achieveMap")]
public sealed partial class AchieveRefObj
{
    /// <summary>
    /// achieveMap is declared as a List in spite of its name: it holds the rows in their order and
    /// not by key.
    /// </summary>
    [Key] public long id;
    public bool is_init_tips;
    public bool is_enable;
    /// <summary>
    /// Filled from the achieve_id of the steps, not from a column of achieve: steps 501 and 502
    /// that both name achievement 5 end up in the list of row 5.
    /// </summary>
    [Children("achieve_step")] public List<AchieveStepRefObj> step_list = [];
    public EValueFormatType process_num_format;
}

[Table("achieve_step")]
public sealed partial class AchieveStepRefObj
{
    [Key] public long id;
    [Parent, Ref("achieve")] public long achieve_id;
    public int step;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    [Text] public string desc = "";
    public List<string> args = [];
    public List<CommonCostItem> item_list = [];
    public PlayerConditionGroupObj complete_condition = new();
    public bool is_enable;
    public PlayerVariableGroupObj process_cur_num = new();
    public PlayerVariableGroupObj process_max_num = new();
}

[Table("active_box", Map = "activeBoxRefCore")]
public sealed partial class ActiveBoxRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    [Text] public string desc = "";
    public List<string> desc_args = [];
    public long min_value;
    public List<CommonCostItem> item_list = [];
}

[Table("tutorial", List = "tutorialRefCore")]
public sealed partial class TutorialRefObj
{
    [Key] public long id;
    public PlayerConditionGroupObj pre_condition = new();
    public CommonAssetPathInfo tutorial_info = new();
    public ENodeUIView end_node;
    public bool is_invalid;
    public EGuideRoad road_type;
    public bool is_weak;
}

[Table("tutorial_edge", Map = "tutorialEdgeRefMap")]
public sealed partial class TutorialEdgeRefObj
{
    [Key] public long id;
    /// <summary>
    /// An edge is keyed by its own id, so a search by start_node or end_node has to go through the
    /// values of the map.
    /// </summary>
    public ENodeUIView start_node;
    public ENodeUIView end_node;
    public CommonAssetPathInfo tutorial_info = new();
}
