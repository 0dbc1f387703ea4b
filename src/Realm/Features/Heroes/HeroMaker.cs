/*
 * Builds a hero from his table row and computes his attributes and power. Make fills in the basics
 * and ends in Count, which first completes missing talents, halos and equipment, then sums the
 * talent, halo, equipment and consort shares into heroAttrs, and derives the power from these.
 * Count overwrites the results on the hero it is given, so it can be run again after a change.
 * Percentages are parts of 10,000, and whole-number division drops fractions.
 */
namespace Realm.Features.Heroes;

/// <summary>Makes heroes and keeps their figures right, for players and for the realm's own people.</summary>
public static class HeroMaker
{
    /// <summary>
    /// One past S_I_P_C_PER, so that a list of this length can be indexed by the attributes up to
    /// it.
    /// </summary>
    public const int Attributes = (int)EBasicAttr.S_I_P_C_PER + 1;
    const long Whole = 10_000;

    public static Common_HeroInfo Make(GRefdataCoreMgr tables, HeroRefObj row, int level = 1)
    {
        // The title is the first in table order whose limit reaches the level, else the last one,
        // else 0 when the table is empty.
        var titles = tables.heroTitleRefCore.refList;
        var hero = new Common_HeroInfo
        {
            heroId = row.id, level = level, star = row.star, skillInfo = new() { heroId = row.id, level = 1 },
            title = (titles.Find(title => level <= title.level_limit) ?? titles.LastOrDefault())?.id ?? 0,
        };
        Count(tables, row, hero);
        return hero;
    }

    /// <summary>Attributes and power follow from the rest. The values are final: the client would apply percentages once more.</summary>
    /// <param name="books">What he has read, by attribute. It counts with the equipment.</param>
    /// <param name="groupPer">What his groups add to his power, out of 10,000.</param>
    /// <param name="bond">What the consort who is bound to him adds to an attribute of either kind.</param>
    public static void Count(
        GRefdataCoreMgr tables,
        HeroRefObj row,
        Common_HeroInfo hero,
        IReadOnlyList<long>? books = null,
        long groupPer = 0,
        Func<Enum, long>? bond = null)
    {
        bond ??= static _ => 0;
        Complete(tables, row, hero);
        var bonuses = (
            from halo in hero.halos
            from bonus in tables.heroHaloRefCore.getRef(halo.haloId)?.property_other_list ?? []
            select (bonus.type, Value: bonus.value * halo.level)).ToLookup(static one => one.type, static one => one.Value);
        // Bonuses were multiplied by their halo's level, so level 0 brings nothing, and a type
        // without bonuses sums to 0. What the consort's bond adds to the type is included.
        long Halos(EHeroAttr type) => bonuses[type].Sum() + bond(type);

        hero.otherTalent = (int)Halos(EHeroAttr.TALENT_V);
        var unlocked = tables.TalentsUpToStar(row, hero.star).ToHashSet();
        // With 10 in the row, 5 in otherTalent and one unlocked talent of level 3 and star 2, this
        // is 10 + 5 + 3 * 2 = 21.
        var talent =
            row.talent_v
            + hero.otherTalent
            + hero.talents.Where(one => unlocked.Contains(one.talentId))
                .Sum(one => (long)one.level * (tables.heroTalentRefCore.getRef(one.talentId)?.star ?? 0));
        var classStar = tables.getHeroCareerStarRefObj(row.class_type, hero.star);
        hero.attrDetails = new(Zeros(), Zeros(), Zeros(), Zeros());
        var shares = hero.attrDetails;
        for (var attribute = EBasicAttr.STR; attribute <= EBasicAttr.CHM; attribute++)
        {
            // Multiplies before dividing to keep precision: talent 20, level 5 and a class bonus
            // of 1,000 give 20 * 15 * 11,000 / 100,000 = 33.
            var own = talent * (10 + hero.level) * (Whole + (classStar?.getPlusValue(attribute) ?? 0)) / (10 * Whole);
            shares.talentAttrs[(int)attribute] = own;
            // Steps through both enums together, which needs their members from STR to CHM in the
            // same order.
            shares.haloAttrs[(int)attribute] =
                own * (Halos(EHeroAttr.TALENT_STR_PER + (attribute - EBasicAttr.STR)) + Halos(EHeroAttr.TALENT_S_I_P_C_PER)) / Whole;
            shares.consortAttrs[(int)attribute] = bond(attribute) + bond(EBasicAttr.S_I_P_C)
                + own * (bond(EBasicAttr.STR_PER + (attribute - EBasicAttr.STR)) + bond(EBasicAttr.S_I_P_C_PER)) / Whole;
            shares.equipAttrs[(int)attribute] = books?.ElementAtOrDefault((int)attribute) ?? 0;
        }
        // Comes after the loop above, which assigns equipAttrs and haloAttrs and would overwrite
        // what is added here.
        foreach (var piece in hero.equipList)
        {
            piece.attrList = Gives(tables, piece);
            foreach (var given in piece.attrList)
            {
                shares.equipAttrs[(int)given.type] += given.value;
                shares.haloAttrs[(int)given.type] += given.value * Halos(BonusOf(SlotOf(tables, piece))) / Whole;
            }
        }

        hero.equipTotalAttr = hero.equipList.Sum(static piece => piece.attrList.Sum(static given => given.value));
        hero.heroAttrs =
        [
            .. Enumerable.Range(0, Attributes)
                .Select(at => shares.talentAttrs[at] + shares.equipAttrs[at] + shares.haloAttrs[at] + shares.consortAttrs[at]),
        ];
        hero.addPowerPer = (int)Halos(EHeroAttr.POWER_PER);
        // Attributes summing to 1,000 with an addPowerPer of 500 give 1,050; a groupPer of 1,000
        // then adds 105, so the power is 1,155.
        hero.basePower = hero.heroAttrs.Sum() * (Whole + hero.addPowerPer) / Whole;
        hero.groupPower = hero.basePower * groupPer / Whole;
        hero.power = hero.basePower + hero.groupPower;
    }

    public static List<long> Zeros() => [.. new long[Attributes]];

    public static EHeroEquip SlotOf(GRefdataCoreMgr tables, Common_HeroEquipInfo piece) =>
        tables.heroEquipRefCore.getRef(piece.equipId)?.equip_type ?? EHeroEquip.NONE;

    /// <summary>By attribute, with the bonus that its qualities have brought.</summary>
    public static List<Common_HeroEquipAttrInfo> Gives(GRefdataCoreMgr tables, Common_HeroEquipInfo piece)
    {
        var slot = SlotOf(tables, piece);
        var lines = tables.getHeroEquipAttrList(slot, piece.qualityType, piece.strengthLevel);
        // Lines of the slot's own bonus raise the piece's attributes: STR lines of 100 and 50 with
        // a bonus of 1,000 give 150 * 11,000 / 10,000 = 165.
        var per = Whole + lines.Where(line => line.Other == BonusOf(slot)).Sum(static line => line.Value);
        return
        [
            .. from line in lines where line.Basic is >= EBasicAttr.STR and <= EBasicAttr.CHM
            group line.Value by line.Basic into same
            select new Common_HeroEquipAttrInfo(same.Key, same.Sum() * per / Whole),
        ];
    }

    /// <summary>
    /// Relies on both enums listing the slots in the same order.
    /// </summary>
    static EHeroAttr BonusOf(EHeroEquip slot) => EHeroAttr.ARMS_PER + (slot - EHeroEquip.ARMS);

    /// <summary>Gives him what his row names and he lacks, as one saved under older tables may.</summary>
    static void Complete(GRefdataCoreMgr tables, HeroRefObj row, Common_HeroInfo hero)
    {
        // Only adds what is missing, so a second run changes nothing. ConvertAll copies the ids
        // first, which lets the loop add to the list it compares with.
        foreach (var id in row.talent_id_list.Except(hero.talents.ConvertAll(static one => one.talentId)))
            hero.talents.Add(new(id, tables.general?.hero_talent_level_init ?? 1));
        foreach (var id in row.halo_id_list.Except(hero.halos.ConvertAll(static one => one.haloId)))
            hero.halos.Add(new(id, 0));
        foreach (var piece in tables.heroEquipRefCore.refList.Where(piece =>
            piece.class_type == row.class_type && !hero.equipList.Exists(worn => worn.equipId == piece.id)))
            hero.equipList.Add(new(piece.id, 0, 0, [], EQualityType.QUALITY1));
    }
}
