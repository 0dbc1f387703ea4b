namespace Client.Features.Heroes;

/// <summary>A piece that a hero wears. It changes in place, so that cells can keep it.</summary>
public sealed class HeroEquipInfo
{
    public HeroEquipInfo(Common_HeroEquipInfo told)
    {
        id = told.equipId;
        heroEquipRefObj = Tables.heroEquipRefCore.getRef(told.equipId);
        setInfo(told);
    }

    public long id { get; }
    public HeroEquipRefObj? heroEquipRefObj { get; }
    public EHeroEquip Slot => heroEquipRefObj?.equip_type ?? EHeroEquip.NONE;
    public EQualityType quality { get; private set; }
    public int level { get; private set; }
    public long exp { get; private set; }
    public EquipStage Stage => new(quality, level, exp);

    /// <summary>Its main attribute, as the server counts it.</summary>
    public Common_HeroEquipAttrInfo? attrTotalValue { get; private set; }
    public List<HeroAttrAmount> attrInfoList => Tables.getHeroEquipAttrList(Slot, quality, level);
    public HeroEquipUpRefObj? heroEquipUpRefObj => Tables.GetHeroEquipUpRefObj(Slot, quality);

    /// <summary>What the player holds that would strengthen it.</summary>
    public IEnumerable<HeroEquipBookRefObj> Materials =>
        Tables.heroEquipBookRefCore.refList.Where(book =>
            book.Fits(Slot) && ZRGCommon.getItemCount(EItemType.BAG_ITEM, book.bag_item_id) > 0);

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public bool canUpgrade() => Materials.Any();

    internal void setInfo(Common_HeroEquipInfo told)
    {
        quality = told.qualityType;
        level = told.strengthLevel;
        exp = told.exp;
        attrTotalValue = told.attrList.FirstOrDefault() ?? attrTotalValue;
    }
}
