/*
 * Defines what is sold and for what: shops and their goods, the item store, gift packs and
 * recharge goods. A shop row doesn't hold its goods; a comm_shop_item names its shop, so the goods
 * of shop 3 are the rows of commonShopItemRefCore whose shop_id is 3. Shops and their goods both
 * refer to times_price by its type.
 */
namespace Tables;

[Table("comm_shop", List = "commonShopRefCore")]
public sealed partial class CommonShopRefObj
{
    [Key] public long shop_id;
    [Text] public string shop_name = "";
    public CommonCostItem refresh_cost = new();
    /// <summary>
    /// By makes this a value of the type_id column of times_price, not the key of a row there; a
    /// row's key put here would select another type or none.
    /// </summary>
    [Ref("times_price", By = "type_id")] public long times_price_type_id;
    public int refresh_max_num;
}

[Table("comm_shop_item", List = "commonShopItemRefCore")]
public sealed partial class CommonShopItemRefObj
{
    [Key] public long shop_item_id;
    [Ref("comm_shop")] public long shop_id;
    public GSpriteIndex spt_icon = new();
    [Text] public string name = "";
    public CommonCostItem item = new();
    public PlayerVariableGroupObj max_buy_num = new();
    public CommonCostItem cost_item = new();
    [Ref("times_price", By = "type_id")] public long times_price_type_id;
}

[Table("item_store_item", Map = "itemStoreItemRefCore")]
public sealed partial class ItemStoreItemRefObj
{
    [Key] public long id;
    public CommonCostItem sell_item = new();
    public CommonCostItem cost_item = new();
    public int daily_max_buy_times;
    public int vip_level;
    public PlayerConditionGroupObj buy_condition = new();
    [Text] public string buy_condition_tip = "";
}

[Table("gift_pack", Map = "giftPackRefCore")]
public sealed partial class GiftPackRefObj
{
    [Key] public long pack_id;
    [Text] public string name = "";
    public GTextureIndex bg_pic = new();
    public int sort_id;
    public int price;
    public int old_price;
    public int buy_time_limit;
    public int reward_num;
    public List<CommonCostItem> item_list = [];
}

[Table("php_goods", Map = "phpGoodsRefCore")]
public sealed partial class PHPGoodsRefObj
{
    [Key] public long id;
    public GSpriteIndex icon = new();
    [Text] public string goods_name = "";
    /// <summary>
    /// A float, so 4.99 is kept as the nearest float and doesn't equal the double 4.99; compare
    /// prices with a tolerance.
    /// </summary>
    public float show_price;
    public float recharge_price;
    public long gem_count;
    public long vip_exp;
    public List<CommonCostItem> first_recharge_item_list = [];
    public long extra_gem_count;
    public List<CommonCostItem> item_list = [];
    [Ref("activity_main")] public long activity_id;
    public long limit_num;
    public EGoodsChannel goods_channel;
}
