/*
 * Defines miracles and ceremonies together with their levels. A level is a row of its own that
 * names its owner through Parent, and the owner's level_list collects them; the level tables have
 * no field in the manager, so the way to them is through the owner. A ceremony also points to
 * miracles by key.
 */
namespace Tables;

[Table("miracle", List = "miracleRefCore")]
public sealed partial class MiracleRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex mini_view = new();
    [Text] public string desc = "";
    [Text] public string effect_name = "";
    [Text] public string effect_desc = "";
    public CommonCostItem unlock_item = new();
    public long area_id;
    [Children("miracle_level")] public List<MiracleLevelRefObj> level_list = [];
    public bool need_auto_play_effect_sfx;
}

[Table("miracle_level")]
public sealed partial class MiracleLevelRefObj
{
    [Key] public long id;
    [Parent, Ref("miracle")] public long miracle_id;
    /// <summary>
    /// Counts within one miracle, while id is the key in the whole table: levels 1 and 2 of two
    /// miracles need four ids.
    /// </summary>
    public int level;
    public int chance_per_day;
    public List<string> effect_desc_params = [];
    public List<CommonCostItem> cost_item_list = [];
    [Ref("sfx")] public long effect_sfx_id;
}

[Table("ceremony", List = "ritesRefCore")]
public sealed partial class RiteRefObj
{
    [Key] public long id;
    public ECeremonyType ceremony_Type;
    [Text] public string name = "";
    /// <summary>
    /// Holds keys to look up in miracle, whereas level_list below holds the row objects themselves.
    /// </summary>
    [Ref("miracle")] public List<long> miracle_id_list = [];
    public GSpriteIndex miracleImg = new();
    [Children("ceremony_level")] public List<RiteLevelRefObj> level_list = [];
}

[Table("ceremony_level")]
public sealed partial class RiteLevelRefObj
{
    [Key] public long id;
    [Parent, Ref("ceremony")] public long ceremony_id;
    public int level;
    public List<CommonCostItem> cost_item_list = [];
}
