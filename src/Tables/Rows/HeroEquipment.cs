/*
 * Row types for hero equipment: the books that give experience, the pieces, and the steps by which
 * they grow. The steps go by equipment type and quality and name no hero class, so pieces of one
 * type share them across classes.
 */
namespace Tables;

[Table("hero_equip_book", List = "heroEquipBookRefCore")]
public sealed partial class HeroEquipBookRefObj
{
    /// <summary>
    /// Key and reference at once: the book has the id of its bag item, so an item has at most one
    /// book row.
    /// </summary>
    [Key, Ref("bag_item")] public long bag_item_id;
    public EHeroEquip equip_type;
    public long add_exp;
}

[Table("hero_equip", List = "heroEquipRefCore")]
public sealed partial class HeroEquipRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    public GSpriteIndex spt_icon = new();
    public EHeroClass class_type;
    public EHeroEquip equip_type;
}

[Table("hero_equip_up", List = "heroEquipUpRefCore")]
public sealed partial class HeroEquipUpRefObj
{
    [Key] public long id;
    public EHeroEquip equip_type;
    public EQualityType quality;
    public int level_limit;
    public int up_need_exp;
    public BasicPropertyInfoObj base_property_base = new();
    public BasicPropertyInfoObj up_property_base = new();
    public int breakthrough_cost_exp;
    public BasicPropertyInfoObj breakthrough_property_base = new();
    public List<HeroPropertyInfoObj> breakthrough_property_other = [];
    /// <summary>
    /// Stored, not computed from breakthrough_cost_exp, so a change to the costs has to be carried
    /// over here by hand.
    /// </summary>
    public int totalBreakthroughExp;
    public BasicPropertyInfoObj lock_show_base = new();
    public List<HeroPropertyInfoObj> lock_show_other = [];
}
