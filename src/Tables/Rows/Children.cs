/*
 * Row types for children, from birth through the ages of childhood to marriage as adults. Birth,
 * level, talent and title rows hold requirements and numbers, while the period, image, state and
 * chat rows hold what is shown and said. The rows are tied together less by ids than by shared
 * enums: EChildPeriod and EChildSexType recur in several tables, and a matching row is found by
 * comparing them. A new enum value therefore needs rows in more than one table.
 */
using System.Numerics;

namespace Tables;

[Table("child_birth", List = "childBirthRefCore")]
public sealed partial class ChildBirthRefObj
{
    [Key] public long id;
    public int min_intimacy;

    /// <summary>Talents with their weights: "5-70;4-30".</summary>
    public List<string> talent_random = [];
    public int child_born_per;
}

[Table("child_chat", List = "childChatRefCore")]
public sealed partial class ChildChatRefObj
{
    [Key] public long id;
    /// <summary>
    /// The key is a plain id, so lines for a given period, sex and training are found by comparing
    /// these three fields, and more than one row may match.
    /// </summary>
    public EChildPeriod period_enum;
    public EChildSexType sex;
    public EChildTrainType train_id;
    [Text] public List<string> chat_list = [];
}

[Table("child_level", List = "childLevelRefCore")]
public sealed partial class ChildLevelRefObj
{
    [Key] public long level;
    public long need_exp;
}

[Table("child_period", List = "childPeriodRefCore")]
public sealed partial class ChildPeriodRefObj
{
    /// <summary>
    /// The enum itself is the key, so a period has one row here, whereas child_image_info can hold
    /// many rows for the same period.
    /// </summary>
    [Key] public EChildPeriod period_enum;
    [Text] public string name = "";
    public CommonAssetPathInfo period_prefab = new();
    [Ref("child_state")] public List<long> state_list = [];
    public GActorIndex templateIndex = new();
    [Text] public string grow_up_tip_boy = "";
    [Text] public string grow_up_tip_girl = "";
}

[Table("child_image_info", List = "childImageInfoRefCore")]
public sealed partial class ChildImageInfoRefObj
{
    [Key] public long id;
    public EChildSexType sex;
    public EChildPeriod period_enum;
    public GSpriteIndex child_icon = new();
    /// <summary>
    /// A string, unlike the numeric level_limit of a talent, so the two cannot be compared without
    /// conversion.
    /// </summary>
    public string talent_level = "";
    public long next_feature;
    public GActorIndex td_show = new();
    public CommonAssetPathInfo bg_prefab = new();
    public long idle_anim_id;
    public long train_success_anim_id;
    public long train_failed_anim_id;
    /// <summary>
    /// Vector2 is a struct: left unassigned it is (0, 0), not null, and needs no initial value.
    /// </summary>
    public Vector2 message_position;
}

[Table("child_state", List = "childStateRefCore")]
public sealed partial class ChildStateRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public long action_id;
    public long animation_id;
    public GSpriteIndex action_icon = new();
    [Text] public string boy_say = "";
    [Text] public string girl_say = "";
}

[Table("child_talent", List = "childTalentRefCore")]
public sealed partial class ChildTalentRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public long level_limit;

    /// <summary>The levels at which the ages begin: "INFANCY-1;CHILD-3".</summary>
    public List<string> child_level_period = [];
}

[Table("child_title", List = "childTitleRefCore")]
public sealed partial class ChildTitleRefObj
{
    [Key] public long id;
    public EChildSexType sex;
    [Text] public string title_name = "";
    public GSpriteIndex spt_icon = new();
    public long require_attr_num;
    /// <summary>
    /// Leads to another row of this same table. Nothing here makes the link mutual, so a pair that
    /// should match both ways needs the id set in both rows.
    /// </summary>
    [Ref("child_title")] public long matched_title_id;
    public int marry_consume_invite;
    [Ref("bag_item")] public long marry_consume_bag_item;
    [Ref("reward")] public long marry_reward_id;
}

[Table("adult_chat", List = "adultChatRefCore")]
public sealed partial class AdultChatRefObj
{
    [Key] public long id;
    public EAdultSceneType scene_enum;
    public EChildSexType sex;
    [Text] public List<string> chat_list = [];
}

[Table("adult_greeting", List = "adultGreetingRefCore")]
public sealed partial class AdultGreetingRefObj
{
    [Key] public long id;
    public EAdultGreetingStageType stage_enum;
    [Text] public List<string> greeting_list = [];
}

[Table("adult_married_visit", List = "adultMarriedVisitRefCore")]
public sealed partial class AdultMarriedVisitRefObj
{
    /// <summary>
    /// The count is itself the key: two rows cannot share a count, and a count without a row has no
    /// direct match.
    /// </summary>
    [Key] public long married_num;
    public int everyday_visit_num;
    public List<CommonCostItem> item_list = [];
}
