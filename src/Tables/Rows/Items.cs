/*
 * Describes items and the rules around them. The table bag_item holds the general columns, such as
 * name, icon and quality, and the tables whose names begin with bag_item_ add columns for one
 * purpose each, such as use, combining or an effect on heroes, under the same id. Code for one
 * purpose therefore takes the item's id and looks it up in that purpose's table. The remaining
 * tables have keys of their own and cover replacements, filters, random lists, quality looks,
 * system entries and tooltips.
 */
using System.Drawing;

namespace Tables;

[Table("bag_item", Map = "bagItemCore")]
public sealed partial class BagItemRefObj
{
    [Key] public long id;
    [Text] public string item_name = "";
    [Text] public string item_desc = "";
    [Text] public string item_source = "";
    public GSpriteIndex spt_icon = new();
    public GTextureIndex tex_icon = new();
    public EQualityType quality;
    public EBagItemViewType view_type;
    public EBagItemClickShow bag_click_show;
    public long sort_v;
    public BagItemDefectCommentItem defect_common_item = new();
    /// <summary>
    /// Two lists of keys into the same table, kept apart as sure and possible, so code that wants
    /// all the ways to get an item has to read both.
    /// </summary>
    [Ref("access")] public List<long> sure_access = [];
    [Ref("access")] public List<long> possible_access = [];
    [Text] public string item_use_title = "";
}

[Table("bag_item_use", Map = "bagItemUseCore")]
public sealed partial class BagItemUseRefObj
{
    /// <summary>
    /// Key and Ref at once: the id identifies this row and also the bag_item row it extends. Item
    /// 1001, for example, has its name and icon there and its effects here, so an id that bag_item
    /// lacks would leave this row without a name.
    /// </summary>
    [Key, Ref("bag_item")] public long id;
    public bool can_batch_use;
    public PlayerConditionGroupObj use_condition = new();
    [Text] public string conditions_not_met_tip = "";
    /// <summary>
    /// Kept as text, unlike use_condition, which is an object; the text has to be parsed before the
    /// effects can be applied.
    /// </summary>
    public string effects = "";
    public bool is_auto_use;
    public bool is_all_effect_deal;
    /// <summary>
    /// Forms a second pair with pre_effects, apart from use_condition and effects. Changing one
    /// pair leaves the other as it is.
    /// </summary>
    public PlayerConditionGroupObj pre_use_condition = new();
    public string pre_effects = "";
    public bool is_merge_use;
    public bool is_retain;
}

[Table("bag_item_talent_up", List = "bagItemTalentUpCore")]
public sealed partial class BagItemTalentUpRefObj
{
    [Key, Ref("bag_item")] public long id;
    public List<CommonCostItem> cost_item_list = [];
    public int add_chance_abs;
    public int add_chance_percent;
}

[Table("bag_item_hero", Map = "bagItemForHeroCore")]
public sealed partial class BagItemForHeroRefObj
{
    [Key, Ref("bag_item")] public long id;
    public EHeroEffectType effect_type;
    public long effect_value;
    public GSpriteIndex effect_icon = new();
    public bool is_hide;
}

[Table("bag_item_consort", Map = "bagItemForConsortCore")]
public sealed partial class BagItemForConsortRefObj
{
    [Key, Ref("bag_item")] public long id;
    public EConsortEffectType effect_type;
    /// <summary>
    /// A range, where the hero and tribe tables hold a single number under the same column name.
    /// Code shared by these tables can't read effect_value in one way.
    /// </summary>
    public PTBIntRange effect_value = new();
    public bool is_hide;
}

[Table("bag_item_combine", Map = "bagItemCombineCore")]
public sealed partial class BagItemCombineRefObj
{
    [Key, Ref("bag_item")] public long id;
    public List<CommonCostItem> combine_list = [];
}

[Table("bag_item_tribe", Map = "bagItemTribeCore")]
public sealed partial class BagItemForTribeRefObj
{
    [Key, Ref("bag_item")] public long id;
    public ETribeEffectType effect_type;
    public long effect_value;
    public bool is_hide;
}

[Table("bag_item_alliance", Map = "bagItemForAllianceCore")]
public sealed partial class BagItemForAllianceRefObj
{
    [Key, Ref("bag_item")] public long id;
    public int add_alliance_exp;
    public int add_alliance_hot;
    public int add_alliance_wealth;
    public int add_devote;
    public EAllianceFeteItemType add_fete_type;
}

[Table("bag_item_time_limit", List = "bagItemTimeLimitCore")]
public sealed partial class BagItemTimeLimitRefObj
{
    [Key, Ref("bag_item")] public long id;
    public List<PlayerEffectSerializeInfo> go_to = [];
    public PlayerVariableGroupObj reset_count = new();
}

[Table("item_def", Map = "ItemDefCore")]
public sealed partial class ItemDefRefObj
{
    [Key] public long id;
    public CommonItem item = new();
    /// <summary>
    /// A group object and no plain number, so the row alone doesn't show the count.
    /// </summary>
    public PlayerVariableGroupObj count_formula = new();
}

[Table("item_alter", List = "itemAlterCore")]
public sealed partial class ItemAlterRefObj
{
    /// <summary>
    /// Names neither of the two items. The pair src_item and alter_item carries the rule, and
    /// exchanging them would reverse it.
    /// </summary>
    [Key] public long id;
    public CommonItem src_item = new();
    public CommonItem alter_item = new();
}

[Table("item_filter", Map = "itemFilterRefCore")]
public sealed partial class ItemFilterRefObj
{
    [Key] public long id;
    public CommonItem common_item = new();
    public int sort_v;
    public PlayerConditionGroupObj condition = new();
}

[Table("rnd_item", Map = "rndItemCore")]
public sealed partial class RndItemRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex spt_icon = new();
    public List<CommonItem> rnd_item_list = [];
}

[Table("quality", List = "qualityRefCore")]
public sealed partial class QualityRefObj
{
    /// <summary>
    /// Not the quality itself. A row joins a quality with a qualityClass, so the same EQualityType
    /// can occur under several classes, and a search has to compare both columns.
    /// </summary>
    [Key] public long id;
    public EQualityClass qualityClass;
    public EQualityType quality;
    [Text] public string desc = "";
    public GSpriteIndex icon_bgk = new();
    public GSpriteIndex icon_picture = new();
    public GSpriteIndex icon_bgk_2 = new();
    public GSpriteIndex icon_picture_2 = new();
    public GSpriteIndex icon_picture_3 = new();
    /// <summary>
    /// Color is a struct and has no initializer here. Until the row is filled it equals
    /// Color.Empty, whose alpha is 0, so anything drawn with it would be invisible.
    /// </summary>
    public Color font_color;
    public Color bg_color;
    public GSpriteIndex icon_mark = new();
    [Ref("sfx")] public long sfxId;
    public CommonAssetPathInfo bg_prefab = new();
}

[Table("system_info", Map = "systemInfoRefMap")]
public sealed partial class SystemInfoRef
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public GTextureIndex tex_icon = new();
    /// <summary>
    /// Another enum than the EQualityType of bag_item and quality. Don't cast between the two on
    /// the strength of equal numbers.
    /// </summary>
    public EZRQuality quality;
    [Text] public string desc = "";
    public PlayerEffectSerializeInfo c_jump_effect = new();
}

[Table("tooltip_item", List = "tooltipItemRefCore")]
public sealed partial class ToolTipItemRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
}

[Table("tooltip_style", List = "tooltipStyleRefCore")]
public sealed partial class ToolTipStyleRefObj
{
    /// <summary>
    /// Keyed by the type of item, so a style holds for a whole kind and can't be set here for a
    /// single item.
    /// </summary>
    [Key] public EItemType item_type;
    public EItemToolTipStyle style;
}
