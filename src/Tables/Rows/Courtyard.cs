/*
 * Row types for the consorts' courtyard: its levels, its places, and the activities held there
 * with their types, qualities and dialogues. A place lists the types it accepts, and an activity
 * names one type and one quality, so type is what joins places, activities and things. The level
 * row stands apart and holds counts, quality weights and the condition for the next upgrade.
 */
using System.Drawing;

namespace Tables;

[Table("consort_yard", List = "consortYardRefCore")]
public sealed partial class ConsortYardRefObj
{
    [Key] public long level;
    public int place_count;
    public int confer_count;
    public List<YardQualityWeigh> quality_weigh = [];
    public PlayerConditionGroupObj upgrade_condition = new();
    [Text] public string upgrade_condition_desc = "";
    /// <summary>
    /// Values that go with upgrade_condition_desc; a change to the text's placeholders has to be
    /// matched here in number and order.
    /// </summary>
    public List<string> upgrade_condition_desc_args = [];
    /// <summary>
    /// Progress is held as two variable groups, not as plain numbers, so both have to be evaluated
    /// for a player before they can be shown.
    /// </summary>
    public PlayerVariableGroupObj process_cur_num = new();
    public PlayerVariableGroupObj process_max_num = new();
}

[Table("consort_yard_activity", List = "consortYardActivityRefCore")]
public sealed partial class ConsortYardActivityRefObj
{
    [Key] public long id;
    [Ref("consort_yard_quality")] public long quality;
    [Ref("consort_yard_type")] public long type;
    /// <summary>
    /// The activity's type has a spec_id of its own in consort_yard_type; nothing here keeps the
    /// two equal.
    /// </summary>
    [Ref("consort_spec")] public long spec_id;
    [Text] public string name = "";
    [Text] public string desc = "";
    [Text] public List<string> bubbling_list = [];
    public GTextureIndex tex_bg = new();
}

[Table("consort_yard_place", List = "consortYardPlaceRefCore")]
public sealed partial class ConsortYardPlaceRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex spt_bg = new();
    [Ref("consort_yard_type")] public List<long> type_list = [];
}

[Table("consort_yard_quality", List = "consortYardQualityRefCore")]
public sealed partial class ConsortYardQualityRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    /// <summary>
    /// Color is a struct, so an unassigned one is Color.Empty and not null.
    /// </summary>
    public Color font_color;
    public int hold_secs;
    public long basic_experience_per;
    public long other_experience;
    public Color bottom_color;
    public Color main_color;
    public Color sub_color;
}

[Table("consort_yard_type", List = "consortYardTypeRefCore")]
public sealed partial class ConsortYardTypeRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    [Ref("consort_spec")] public long spec_id;
}

[Table("consort_yard_things", List = "consortYardThingsRefCore")]
public sealed partial class ConsortYardThingsRefObj
{
    [Key] public long id;
    [Ref("consort_yard_type")] public long type;
    public long things_txt_dlg_id;
    public List<long> option_txt_dlg_respond_id_list = [];
}
