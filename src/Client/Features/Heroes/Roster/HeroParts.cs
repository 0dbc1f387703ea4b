/*
 * Holds the parts of a hero that grow by themselves: a talent, a halo, his skill, and his
 * attributes split by source. Talent and halo wrap a table row and add a level, which HeroInfo
 * sets from server messages. The skill finds its row by level on each read. HeroAttrDetailInfo
 * keeps one container per source, refills them from the server's lists and adds them up on
 * request.
 */
namespace Client.Features.Heroes;

public sealed class HeroTalentInfo(HeroTalentRefObj row)
{
    public HeroTalentRefObj refData => row;
    /// <summary>
    /// Found by the talent's own star, not by that of the hero.
    /// </summary>
    public HeroTalentStarRefObj? talentStarRef => GRefdataCoreMgr.instance.heroTalentStarRefCore.getRef(row.star);
    public long Id => row.id;
    public int level { get; internal set; } = 1;
    public string name => Text(row.talent_name);
    public int talentAttrValue => calcTalentAttrValue(level);

    /// <summary>
    /// A talent of star 3 gives 12 at level 4. The level is a parameter, so a value can be asked
    /// for before it is reached.
    /// </summary>
    public int calcTalentAttrValue(int atLevel) => atLevel * row.star;

    /// <summary>The attribute that it strengthens; null as long as the tables name none.</summary>
    public HeroBasicAttrRefObj? BasicAttrRef { get; init; }

    public string addAttrName => Text(BasicAttrRef?.attr_name ?? "");
    public long attrValue(EBasicAttr attr) => BasicAttrRef == null ? 0 : talentAttrValue;

    public override string ToString() =>
        $"talentId: {Id}, name: {addAttrName}, level: {level}, spt_icon:  {row.spt_icon}, star:  {row.star}";
}

public sealed class HeroHaloInfo(HeroHaloRefObj row)
{
    public HeroHaloRefObj refData => row;
    public long Id => row.id;
    /// <summary>
    /// 0 until the server or a preview sets it, unlike a talent, which starts at 1.
    /// </summary>
    public int level { get; internal set; }
    public bool isLevelMax => level == row.max_level;
    public string name => Text(row.halo_name);
    public string desc => Text(row.desc, row.desc_args);
    public GSpriteIndex icon => row.spt_icon;

    /// <summary>Of the next level; null where there is none to pay.</summary>
    public CommonCostItem? Price => ZRGCommon.calcCostPrice(null, row.lvl_up_price_type, level);

    /// <summary>
    /// Kind and top are tested first, so the bag is asked just for a halo that can be paid for and
    /// still has a level to gain.
    /// </summary>
    public bool canUpgrade() => row.up_type == EHeroHaloUpType.COST_ITEM && !isLevelMax && ZRGCommon.isItemEnough(Price);
}

public sealed class HeroSkillInfo
{
    public int level { get; private set; } = 1;
    public long exp { get; private set; }
    public HeroSkillLevelRefObj? skillLevelRef => RowOf(level);
    public HeroSkillLevelRefObj? nextSkillLevelRef => RowOf(level + 1);
    public bool isLevelMax => nextSkillLevelRef == null;

    /// <summary>Its experience, with that of all levels so far.</summary>
    public long calcTotalExp() => exp + Enumerable.Range(1, level).Sum(static one => RowOf(one)?.need_skill_exp ?? 0);

    /// <summary>
    /// A level without a row is refused and logged, and the old one stays; the experience is taken
    /// over either way.
    /// </summary>
    internal void setSkillInfo(int newLevel, long newExp)
    {
        exp = newExp;
        if (RowOf(newLevel) != null)
            level = newLevel;
        else
            Debug.LogError($"Error! 找不到技能等级为: {newLevel}对应的HeroSkillLevelRefObj.");
    }

    static HeroSkillLevelRefObj? RowOf(int level) => GRefdataCoreMgr.instance.heroSkillLevelRefCore.getRef(level);
}

public enum EHeroAttrDetail { NONE, EQUIP, TALENT, HALO, TRIBE }

/// <summary>A hero's attributes by where they come from.</summary>
public sealed class HeroAttrDetailInfo
{
    /// <summary>
    /// GetValues sorts by value, so Skip(1) drops NONE. Asking for NONE therefore gives a null
    /// container, and getValue turns that into 0. A new source gets its container here by itself,
    /// but needs its own line in update.
    /// </summary>
    readonly Dictionary<EHeroAttrDetail, BasicPropertyContainer> _shares =
        Enum.GetValues<EHeroAttrDetail>().Skip(1).ToDictionary(static source => source, static _ => new BasicPropertyContainer());

    public BasicPropertyContainer? getHeroPropertyContainer(EHeroAttrDetail source) => _shares.GetValueOrDefault(source);
    public long getValue(EHeroAttrDetail source, EBasicAttr attr) => getHeroPropertyContainer(source)?.getValue(attr) ?? 0;
    public long getValueSum() => _shares.Values.Sum(static share => share.calcAllPropertyValue());
    public long getValueSum(EBasicAttr attr) => _shares.Values.Sum(share => share.getValue(attr));

    internal void update(Common_HeroAttrDetails told)
    {
        Fill(EHeroAttrDetail.EQUIP, told.equipAttrs);
        Fill(EHeroAttrDetail.TALENT, told.talentAttrs);
        Fill(EHeroAttrDetail.HALO, told.haloAttrs);
        Fill(EHeroAttrDetail.TRIBE, told.consortAttrs);
    }

    void Fill(EHeroAttrDetail source, List<long> values)
    {
        // Pairs the attributes, in the order of their values, with the list by position and stops
        // at the shorter one. An empty list thus changes nothing, and earlier values stay.
        foreach (var (attr, value) in Enum.GetValues<EBasicAttr>().Zip(values))
            _shares[source].setValue(attr, value);
    }
}
