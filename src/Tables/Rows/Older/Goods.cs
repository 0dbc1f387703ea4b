/*
 * Holds the rows for what players win, buy and own: qualities, drops, rewards, goods for money and
 * uniform items. Nearly all of it is plain data, with lists that start empty instead of null.
 * EZRQuality links the rows, being the key of the quality table and a field of drops, goods and
 * uniform items. The one conversion is stringToColor, which turns the text of a colour into a
 * Color.
 */
using System.Drawing;

namespace Tables;

[Table("actor_quality")]
public sealed partial class ZRActorQualityRefObj
{
    [Key] public EZRQuality quality;
    public int chip_sell_price;
    public float chip_buy_factor;
    public GSpriteIndex icon = new();
    public GSpriteIndex icon_bgk = new();
    [Text] public string name = "";
    /// <summary>
    /// Color is a struct, so before it is set this holds Color.Empty, which is transparent, and not
    /// the white that stringToColor gives for an empty text.
    /// </summary>
    public Color color;
    public int equitable_arena_level;
    public long guild_donate_reward_id;
    public PlayerConditionGroupObj show_condition = new();
    public PlayerConditionGroupObj donate_condition = new();
    public int donate_points;
    public CommonAssetPathInfo box_prefab = new();
    public int level_bonus;

    /// <summary>White for an empty text.</summary>
    public static Color stringToColor(string? hex) => string.IsNullOrEmpty(hex) ? Color.White : Cell.Color(hex);
}

[Table("added_reward")]
public sealed partial class PTBAddedRewardRefObj
{
    [Key] public EGameEvent reward_enum;
    public int exp;
    public int silver;
    public List<long> actor_list = [];
    public List<PTBCommonItemData> item_list = [];
}

[Table("drop")]
public sealed partial class ZRDropRefObj
{
    [Key] public long id;
    public long sfx_id;
    public GActorIndex model = new();
    public float model_scale;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
    public EZRQuality quality;
    public long reward_id;
    public int countdown;
    public List<PTBGoodsPriceInfoObj> cost_list = [];
    public PlayerConditionGroupObj condition = new();
    [Text] public string condition_desc = "";
}

[Table("drop_list")]
public sealed partial class ZRDropListRefObj
{
    [Key] public long id;
}

public sealed class PTBRewardRefObj : _IKVBasicRefObj
{
    public long id;
    public List<PTBRewardInfo> reward_list = [];
    /// <summary>
    /// The items and counts to show stand in two lists beside reward_list. Nothing here derives
    /// them from it, so a change of the reward doesn't change what is shown.
    /// </summary>
    public List<long> show_item_list = [];
    public List<long> show_count_list = [];

    /// <summary>
    /// Hands out id through the interface, as this type has no [Key] field. It is read anew on each
    /// call, so it follows a later change of id.
    /// </summary>
    public long _refId => id;
}

/// <summary>What is sold for money.</summary>
[Table("server_goods")]
public sealed partial class PTBServerGoodsRefObj
{
    [Key] public long server_goods_id;
    public long game_goods_id;
    public List<PTBCommonItemData> reward_list = [];
    /// <summary>
    /// Both prices are text, so they have to be parsed before they can be compared or added up.
    /// </summary>
    public string show_price = "";
    public string price = "";
    public int gem;
    public GSpriteIndex icon = new();
    public GSpriteIndex big_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    public int style;
    public int count;
    public int tag_style;
    public int state;
    public EZRQuality quality;
}

[Table("uniform")]
public sealed partial class PTBSOUniformRefObj
{
    [Key] public long uniform_id;
    public int type;
    public long sub_id;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
    public GSpriteIndex big_icon = new();
    public EZRQuality quality;
    public CommonAssetPathInfo prefab = new();
    public bool is_hide;
    public int show_type;
    public List<string> args = [];
}
