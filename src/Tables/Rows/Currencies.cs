/*
 * Row types for currencies, system items and the prices of repeated purchases. The first two have
 * the same fields and differ in the enum that is their key, so a field added to one may be needed
 * in the other.
 */
namespace Tables;

[Table("currency", List = "playerResCore")]
public sealed partial class CurrencyRefObj
{
    [Key] public ECurrency type;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
    public GTextureIndex texIcon = new();
    public int multiple;
    [Ref("access")] public List<long> possible_access = [];
    [Ref("access")] public List<long> sure_access = [];
}

[Table("system_item", Map = "systemItemRefCore")]
public sealed partial class SystemItemObj
{
    [Key] public ESystemItem type;
    [Text] public string name = "";
    [Text] public string desc = "";
    public GSpriteIndex icon = new();
    public GTextureIndex texIcon = new();
    public int multiple;
    [Ref("access")] public List<long> possible_access = [];
    [Ref("access")] public List<long> sure_access = [];
}

[Table("times_price", List = "priceRefMap")]
public sealed partial class TimesPriceRefObj
{
    /// <summary>
    /// An ordinary column, not the key: lookups go by _refId, built from type_id and times.
    /// </summary>
    public long id;
    public long type_id;
    /// <summary>
    /// Has to stay under 10000 to keep keys unique: type 4 with times 10000 would give 50000, which
    /// belongs to type 5.
    /// </summary>
    [Below(10000)] public long times;
    public CommonItem cost_item = new();
    public PlayerVariableGroupObj cost_item_formula = new();

    /// <summary>The key of the price of a purchase, counted from 1.</summary>
    public static long makeKey(long type, long times) => type * 10000 + times;

    public long _refId => makeKey(type_id, times);
}
