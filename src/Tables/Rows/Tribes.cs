/*
 * Defines tribes, their areas and buildings, and the levels and resources that go with them. The
 * tribe row is the hub: by key it names its area, hero, consort, buildings, chapters and other
 * tribes. Areas list their tribes in turn, so that link is written from both sides. The level
 * tables are keyed by the level itself and name no tribe or building, so a row can't differ from
 * one tribe or building to another.
 */
namespace Tables;

[Table("tribe", Map = "tribeRefCore")]
public sealed partial class TribeRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    public CommonAssetPathInfo body = new();
    [Text] public string tribe_name = "";
    [Text] public string desc = "";
    public ESourcesType consort_sources_type;
    public ESourcesType hero_sources_type;
    [Text] public string tribe_unlock_tip = "";
    [Ref("tribe_area")] public long area_id;
    public long init_population;
    public long init_material;
    [Ref("hero")] public long hero_id;
    [Ref("consort")] public long consort_id;
    [Ref("tribe_building")] public List<long> building_list = [];
    /// <summary>
    /// Links to a row of the same table; 0 means none. next_chapter_tribe_id is a column of its own
    /// and isn't derived from this one, so look at both when the order of tribes changes.
    /// </summary>
    [Ref("tribe")] public long pre_tribe_id;
    public long hero_init_linking;
    public long consort_init_linking;
    public GActorIndex prefab_buildings = new();
    public EHeroClass hero_class;
    public PlayerPropertyModifier hero_class_player_property = new();
    public bool is_chapter_building;
    public int chapter_order_id;
    [Ref("chapter")] public List<long> chapter_list = [];
    [Ref("chapter_point")] public List<long> chapter_point_list = [];
    [Ref("tribe")] public long next_chapter_tribe_id;
    public bool can_get;
    public PlayerPropertyModifier hero_title_player_property = new();
    /// <summary>
    /// One modifier object in spite of the name, beside the separate ones for the hero's class and
    /// title.
    /// </summary>
    public PlayerPropertyModifier player_property_list = new();
    [Ref("audio")] public long tribe_bg_audio_id;
}

[Table("tribe_area", Map = "tribeAreaRefCore")]
public sealed partial class TribeAreaRefObj
{
    [Key] public long id;
    public CommonAssetPathInfo body = new();
    public GSpriteIndex spt_icon = new();
    [Text] public string area_name = "";
    [Text] public string desc = "";
    [Ref("tribe_area")] public long pre_area_id;
    [Text] public string unlock_tip = "";
    public ETribeAreaType area_type;
    /// <summary>
    /// The counterpart of area_id in tribe, with a column of its own instead of Children: moving
    /// tribe 4 from area 1 to area 2 means changing its area_id and both lists.
    /// </summary>
    [Ref("tribe")] public List<long> tribe_list = [];
}

[Table("tribe_building", Map = "tribeBuildingRefCore")]
public sealed partial class TribeBuildingRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    public CommonAssetPathInfo body = new();
    public GSpriteIndex spt_icon_head = new();
    [Text] public string building_name = "";
    [Text] public string desc = "";
    public ETribeBuildingType building_type;
    public PlayerConditionGroupObj unlock_condition = new();
    public List<EBasicAttr> add_attr_type_list = [];
    /// <summary>
    /// One value and one percentage for the whole add_attr_type_list: with two attributes listed,
    /// the row can't give each its own.
    /// </summary>
    public long add_value;
    public long add_percent;
}

[Table("tribe_building_lvl", Map = "tribeBuildingLevelRefCore")]
public sealed partial class TribeBuildingLevelRefObj
{
    [Key] public long level;
    public long low_matrial;
    public long medium_matrial;
    public long high_matrial;
}

[Table("tribe_help_level")]
public sealed partial class TribeHelpLevelRefObj
{
    [Key] public long level;
    public long need_exp;
    public long add_percent;
}

[Table("tribe_level", Map = "tribeLevelRefCore")]
public sealed partial class TribeLevelRefObj
{
    [Key] public long level;
    public PlayerPropertyModifier player_property_list = new();
    public long need_food;
}

[Table("tribe_res", List = "tribeResRefCore")]
public sealed partial class TribeResRefObj
{
    [Key] public ETribeRes type;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    [Text] public string desc = "";
    [Ref("access")] public List<long> sure_access = [];
    /// <summary>
    /// Kept apart from sure_access, so a full set of sources takes both lists.
    /// </summary>
    [Ref("access")] public List<long> possible_access = [];
}
