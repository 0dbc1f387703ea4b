/*
 * Describes cards with their skills, levels, stars and skins, and also runes, summons and prices.
 * Some rows hold lists of child rows that are created empty, and the get methods find nothing
 * until these are filled. The lookups differ when a level has no row: some fall back to a lower or
 * the last one, others return null, so check which one a caller relies on. Besides these,
 * getDescArgsList works out a skill's numbers for a level, and ZRSkinPropertyTransInfo reads
 * itself from the parts of a cell.
 */
using System.Globalization;

namespace Tables;

// The tables of this folder belong to an older form of the game. Their bundle may still hold them, but nothing loads
// them. Lists of rows inside a row have no text; where a newer table has taken the name, the row class stands alone.

[Table("card_skill")]
public sealed partial class ZRCardSkillRefObj
{
    [Key] public long id;
    public long actor_skill_id;
    public int skill_type;
    public int cost_type;
    public GSpriteIndex icon = new();
    /// <summary>
    /// Searched by getLevelInfo, which raises levels under 1 to 1. With rows for 1, 5 and 10, level
    /// 7 gets row 5 and level 0 gets row 1; without a row low enough the result is null.
    /// </summary>
    public readonly List<ZRCardSkillLevelObj> level_list = [];
    [Text] public string name = "";
    [Text] public string desc = "";
    public List<float> desc_args = [];
    /// <summary>
    /// What each value of desc_args gains per level, matched by position.
    /// </summary>
    public List<float> desc_args_up = [];
    public int unlock_level;

    /// <summary>Of a level without a row the nearest one below.</summary>
    public ZRCardSkillLevelObj? getLevelInfo(int lv) => level_list.Below(static one => one.level, Math.Max(lv, 1));

    /// <summary>
    /// Adds the growth for the levels above 1 to each base value. With desc_args 10 and 5,
    /// desc_args_up holding only 2, and level 3, it gives 14 and 5, as a missing growth counts as
    /// 0. The level isn't clamped, so level 0 would give 8 for the first. G7 cuts float noise to
    /// seven significant digits and writes 10000000 and more with an exponent; the invariant
    /// culture keeps the point as decimal sign on all devices.
    /// </summary>
    public List<string> getDescArgsList(int skillLevel) =>
        [
            .. desc_args.Select(
                (value, i) => (desc_args_up.ElementAtOrDefault(i) * (skillLevel - 1) + value).ToString("G7", CultureInfo.InvariantCulture)),
        ];
}

public sealed class ZRCardSkillLevelObj
{
    public int level;
}

[Table("card_ui_property")]
public sealed partial class ZRCardUIPropertyRefObj
{
    [Key] public long property_type;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public bool is_percent;
    public bool is_detail;
    public bool is_always_show;
    public int sort_order;
    public int show_state;
}

[Table("card_up")]
public sealed partial class ZRGCardUpTableRefObj
{
    [Key] public long id;
    public readonly List<ZRGCardUpRefObj> levelRefList = [];

    /// <summary>
    /// Looks for the exact level, after raising anything under 1 to 1, and returns null when there
    /// is no such row. To be sure of a row, pass it a level from getMaxEnableLevel that isn't 0.
    /// </summary>
    public ZRGCardUpRefObj? getLevelRef(int level) => levelRefList.Find(one => one.level == Math.Max(level, 1));

    /// <summary>The level itself, or the nearest one below that has a row; 0 without one.</summary>
    public int getMaxEnableLevel(int level) => levelRefList.Below(static one => one.level, level)?.level ?? 0;

    /// <summary>The level that belongs to a power level, or the highest one that needs less; 0 without one.</summary>
    public int getMaxEnablePowerLevelLevel(int powerLvl)
    {
        // An exact match comes first; among several rows with the same pow_lv, the earliest in the
        // list wins.
        var same = levelRefList.Find(one => one.pow_lv == powerLvl);
        // Chooses by level and not by pow_lv. If levels 1, 2 and 3 need 0, 5 and 9, a power level
        // of 7 leaves the first two and gives level 2. MaxBy returns null when no row is left.
        var row = same ?? levelRefList.Where(one => one.pow_lv < powerLvl).MaxBy(static one => one.level);
        // The 0 tells the caller that no row fits. Passed on to getLevelRef it would be raised to
        // 1, so test for it first.
        return row?.level ?? 0;
    }
}

public sealed class ZRGCardUpRefObj
{
    public long id;
    public int level;
    public long chip_num;
    public List<PTBGoodsPriceInfoObj> card_up_cost_list = [];
    public PropertyModifier addition_property = new();
    public int pow_lv;
}

[Table("minion_card")]
public sealed partial class ZRMinionCardRefObj
{
    [Key] public long id;
    public long actor_id;
    public PlayerConditionGroupObj unlock_condition = new();
    public List<PTBGoodsPriceInfoObj> unlock_cost_list = [];
    public int population_cost;
    /// <summary>
    /// The order matters: getLevelInfo falls back to the last entry, so the highest level should
    /// stand at the end. With levels 0 to 30, level 35 gets row 30, and -2 is raised to 0. A gap in
    /// the middle also leads to the last entry.
    /// </summary>
    public readonly List<ZRMinionCardLevel> level_list = [];
    public readonly List<ZRMinionCardStar> star_list = [];
    public int max_star;
    public int max_level;
    public List<long> skill_list = [];
    public PropertyModifier addition_property = new();
    public long switch_item_id;
    [Text] public string unlock_tip = "";

    /// <summary>The last row for a level that has none.</summary>
    public ZRMinionCardLevel? getLevelInfo(int level) =>
        level_list.Find(one => one.card_level == Math.Max(level, 0)) ?? level_list.LastOrDefault();

    /// <summary>
    /// Exact match only, with no clamping and no fallback as for levels; null when the star has no
    /// row.
    /// </summary>
    public ZRMinionCardStar? getStarInfo(int starLevel) => star_list.Find(one => one.star == starLevel);
}

public sealed class ZRMinionCardLevel
{
    public long card_id;
    public int card_level;
    public int battle_limit;
    public PlayerConditionGroupObj level_up_condition = new();
    public List<PTBGoodsPriceInfoObj> level_up_cost_list = [];
}

public sealed class ZRMinionCardStar
{
    public long card_id;
    public int star;
    public PlayerConditionGroupObj star_up_condition = new();
    public List<PTBGoodsPriceInfoObj> star_up_cost_list = [];
    public PropertyModifier addition_property = new();
    public List<long> skill_list = [];
    public int show_level_limit;
    public string lord_level_cnnd_tip = "";
    public List<string> lord_level_cnnd_tip_args = [];

    public override string ToString() => $"star: {star}, ";
}

[Table("card_skin")]
public sealed partial class ZRSkinRefObj
{
    [Key] public long id;
    public long detail_id;
    public long actor_id;
    public GTextureIndex body_texture = new();
    public PTBGoodsPriceInfoObj price = new();
    public List<ZRSkinPropertyTransInfo> propertyTransInfoList = [];
    public int default_use_time;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
    public GSpriteIndex big_icon = new();
    public EZRQuality quality;
}

/// <summary>
/// One entry of a skin's property list, read from two parts of text in a fixed order, first the key
/// and then the number.
/// </summary>
public sealed class ZRSkinPropertyTransInfo : CellRecord<ZRSkinPropertyTransInfo>
{
    public string key = "";
    public int num;

    /// <summary>
    /// Matches the number of parts that Set takes. Raise it together with any further read there.
    /// </summary>
    protected override int Needed => 2;
    protected override void Set(ref Parts parts)
    {
        // The reads follow the order of the parts, so swapping these two lines would try to read
        // the key as a number.
        key = parts.Text().ToString();
        num = parts.Int32();
    }
}

[Table("rune")]
public sealed partial class PTBRuneRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public GSpriteIndex icon_bgk = new();
    public int need_level;
    public EZRQuality quality;
    public List<PTBRuneAttributeInfoObj> attributeList = [];
    [Text] public string desc = "";
}

[Table("summon")]
public sealed partial class PTBSummonRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public long draw_id;
    public int unlock_count;
    public GSpriteIndex icon = new();
    public CommonAssetPathInfo prefab = new();
}

[Table("price")]
public sealed partial class PTBPriceRefObj
{
    /// <summary>
    /// One index gives two prices, one in coins and one in gems; they are separate amounts and not
    /// parts of a sum.
    /// </summary>
    [Key] public long index;
    public int chip_coin_price;
    public int chip_gem_price;
}
