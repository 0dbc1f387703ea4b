/*
 * Holds the rows for cities, their buildings, lord levels and timed products, with the look-ups
 * and the text parsing that buildings need. A building keeps its levels in level_list and its
 * allowed numbers in max_num, and answers for a given level through getLevelRef and
 * getMaxBuildNum. The entries of max_num can be made from text: readList cuts it into pieces and
 * readContent turns each piece into one entry. The other rows are plain data.
 */
using System.Drawing;

namespace Tables;

[Table("city")]
public sealed partial class ZRCityRefObj
{
    [Key] public long level;
    [Text] public string name = "";
    public GSpriteIndex icon = new();
    public GSceneIndex scene = new();
    public PTBCameraSettingInfo camera_setting = new();
    public long prelayout_dungeon_id;
    public float min_scale;
    public float max_scale;
    public RectangleF drag_rect;
    /// <summary>
    /// The reference is fixed, so areas have to be added to this list; a new list can't be
    /// assigned.
    /// </summary>
    public readonly List<ZRCityAreaRefObj> area_list = [];
    public PropertyModifier player_property = new();
}

public sealed class ZRCityAreaRefObj
{
    public int level;
    public long area_id;
    public GSceneIndex scene = new();
    public int width;
    public int height;
}

[Table("city_building")]
public sealed partial class ZRCityBuildingRefObj
{
    [Key] public long building_id;
    [Text] public string name = "";
    public int building_type;
    public List<ZRCityBuildingMaxNumRefObj> max_num = [];
    public PlayerConditionGroupObj build_condition = new();
    [Text] public string build_condition_desc = "";
    public List<PTBGoodsPriceInfoObj> build_cost_list = [];
    public PropertyModifier addition_property = new();
    public List<PlayerEffectSerializeInfo> jump_effect_list = [];
    public int width;
    public int length;
    /// <summary>
    /// getLevelRef takes an exact match first, even for level 0, but falls back only to rows above
    /// 0. With rows for 1 and 5, level 3 gives row 1 and level 0 gives null.
    /// </summary>
    public readonly List<ZRCityBuildingLevelRefObj> level_list = [];

    /// <summary>Of a level without a row the nearest one below.</summary>
    public ZRCityBuildingLevelRefObj? getLevelRef(int level) =>
        level_list.Find(one => one.level == level) ?? level_list.Where(static one => one.level > 0).Below(static one => one.level, level);

    /// <summary>
    /// With "3:10;6:12" a city of level 4 may have 10, while one of level 2 gets 0 because no entry
    /// lies that low.
    /// </summary>
    public int getMaxBuildNum(int cityLevel) => max_num.Below(static one => one.city_level, cityLevel)?.max_num ?? 0;
}

public sealed class ZRCityBuildingLevelRefObj
{
    public long building_id;
    public int level;
    public PlayerConditionGroupObj upgrade_condition = new();
    public string upgrade_condition_desc = "";
    public PropertyModifier addition_property = new();
    public List<PTBGoodsPriceInfoObj> cost_list = [];
    public GSpriteIndex icon = new();
}

/// <summary>How many of a building a city may have from a level on, as in "3:10" or "3_10".</summary>
public sealed class ZRCityBuildingMaxNumRefObj
{
    public int city_level;
    public int max_num;

    public static List<ZRCityBuildingMaxNumRefObj> MakeListFromString(ReadOnlySpan<char> text) => readList(text, "");

    /// <summary>One that is wrong stays in its place.</summary>
    public static List<ZRCityBuildingMaxNumRefObj> readList(ReadOnlySpan<char> text, string columnName)
    {
        var list = new List<ZRCityBuildingMaxNumRefObj>();
        // Empty pieces are skipped, so a closing semicolon adds no entry: "3:10;" gives one.
        foreach (var part in text.Split(';'))
            if (!text[part].IsEmpty)
                list.Add(readContent(text[part], columnName));
        return list;
    }

    public static ZRCityBuildingMaxNumRefObj readContent(ReadOnlySpan<char> text, string columnName)
    {
        // A double bar becomes a colon first, so "3||10" is read just like "3:10".
        var parts = new Parts(text.ToString().Replace("||", ":"), ":_");
        // Initialisers run in the order written and each Int32 call takes the next part, so
        // city_level has to stay ahead of max_num. Parts after the second are ignored.
        if (parts.Count >= 2)
            return new ZRCityBuildingMaxNumRefObj { city_level = parts.Int32(), max_num = parts.Int32() };
        Faults.Report($"配置错误 应该是 主城等级:可建造最大数量! columnName: {columnName}");
        // Both numbers are 0, so the entry keeps its place in the list without allowing a
        // building.
        return new ZRCityBuildingMaxNumRefObj();
    }
}

[Table("lord_level")]
public sealed partial class ZRLordLevelRefObj
{
    [Key] public long level;
    public long exp;
    public long reward_id;
    public PropertyModifier battle_property = new();
    public PropertyModifier lord_property = new();
}

[Table("timer_product")]
public sealed partial class ZRTimerProductRefObj
{
    [Key] public long id;
    public List<CommonCostUnifromItem> item_list = [];
    public string unit_count_formula = "";
    public string unit_duration_formula = "";
}
