/*
 * Answers what a hero can do next, what his talents are worth and how he sorts against others.
 * Nearly all of it is worked out on reading from his level, title, star and talent experience
 * together with the table rows, so nothing here needs refreshing after an update. A missing next
 * row means that he has reached the top. The checks for single talents build up to the tips on his
 * card, and the sort methods share one comparison.
 */
using Client.Features.Dialogues;

namespace Client.Features.Heroes;

// How far a hero has come, and what could raise him now.
partial class HeroInfo
{
    public bool isLevelMax => nextLevelRef == null;
    public bool isTitleMax => nextTitleRef == null;
    /// <summary>
    /// A star needs both its cost row and its attribute row; if either is missing, he is at the
    /// top.
    /// </summary>
    public bool isStarMax => nextHeroStarUpRefObj == null || NextHeroClassStarRefObj == null;
    public long levelUpLimit => titleRef?.level_limit ?? 0;
    /// <summary>
    /// Level and title take turns: with a limit of 50 he can gain levels up to 49, and at 50 the
    /// next title opens. The test is for equality, and without a title row it is false.
    /// </summary>
    public bool isLevelReachLimit => level == titleRef?.level_limit;
    public bool isCanLevelUp => !isLevelMax && level < levelUpLimit;
    public bool isCanTitleUp => !isTitleMax && isLevelReachLimit;
    public bool isCanStarUp => !isStarMax && ZRGCommon.isItemEnough(nextHeroStarUpRefObj?.cost_item);

    public bool canUseExpUpTalent => talents.Any(isCanUseExpUpTalent);
    /// <summary>
    /// Two ways count: any one set of items in the table that the player holds in full, or enough
    /// talent experience for one of his talents.
    /// </summary>
    public bool canTalentUp =>
        Tables.bagItemTalentUpCore.refList.Exists(static way => ZRGCommon.isItemEnough(way.cost_item_list)) || canUseExpUpTalent;
    public bool canUpgradeHalo => halos.Any(static halo => halo.canUpgrade());
    public bool canUpgradeEquips => _equips.Exists(static piece => piece.canUpgrade());
    /// <summary>
    /// Level, title and star don't raise this tip, even when they could go up.
    /// </summary>
    public bool redTipShow => canUseExpUpTalent || canUpgradeHalo || canUpgradeEquips || haveUnEndDialogue;

    public bool isHasHalo => halos.Count > 0;

    public bool haveUnEndDialogue => PlayerStageDialogueComponent.instance.getHeroStageUnEndCount(id) > 0;

    /// <summary>What his unlocked talents give.</summary>
    public long talentSkillAttr => talents.Where(isTalentUnlock).Sum(static talent => (long)talent.talentAttrValue);
    /// <summary>
    /// The table's base, plus his unlocked talents, plus a share that the server reports
    /// ready-made.
    /// </summary>
    public long TotalTalent => heroRef.talent_v + talentSkillAttr + otherAddTalent;

    /// <summary>His battle skill rises with his stars.</summary>
    public ArenaSkillRefObj? Skill => Tables.getSkillByIdLevel(heroRef.skill_id, star);

    public List<long> getUnlockTalentList() => [.. Tables.TalentsUpToStar(heroRef, star)];
    /// <summary>
    /// Depends on his star alone; a locked talent has a level too, but adds nothing to
    /// talentSkillAttr.
    /// </summary>
    public bool isTalentUnlock(HeroTalentInfo talent) => Tables.TalentsUpToStar(heroRef, star).Contains(talent.Id);
    /// <summary>
    /// Without a title row the comparison with null is false, so no limit applies then.
    /// </summary>
    public bool isTalentLevelLimit(HeroTalentInfo talent) => talent.level >= titleRef?.talent_level_limit;
    public bool isTalentMax(HeroTalentInfo talent) => isTitleMax && isTalentLevelLimit(talent);
    /// <summary>
    /// Without a row for the talent's star the needed experience is null and the comparison false,
    /// so it can't be raised this way.
    /// </summary>
    public bool isCanUseExpUpTalent(HeroTalentInfo talent) =>
        !isTalentLevelLimit(talent) && talentExp >= talent.talentStarRef?.need_talent_exp;
    public bool isHeroSpec(EBasicAttr attr) => heroRef.spec_list.Contains(attr);

    /// <summary>The first that just this star unlocks.</summary>
    public HeroTalentInfo? TalentOfStar(int reached) => getTalentInfo(Tables.TalentsOfStar(heroRef, reached).FirstOrDefault());

    /// <summary>The gold for the next ten levels, or for as many as his title allows.</summary>
    public long calcLevelUpTenHitNeedGold(long curLevel) =>
        Enumerable.Range((int)curLevel + 1, 10)
            .Where(next => next <= levelUpLimit)
            .Sum(static next => Tables.heroLevelRefCore.getRef(next)?.need_gold ?? 0);

    /// <summary>
    /// The factor is 10 at level 1 and 23 at level 11 (10 * 0.1 * 13 + 10), so a talent sum of 15
    /// gives 150 and 345. Fractions are cut off.
    /// </summary>
    public long calceHeroTalentAttr(EBasicAttr attr) =>
        (long)MathF.Floor(((level - 1) * 0.1f * (level + 2) + 10) * talents.Sum(talent => talent.attrValue(attr)));

    /// <summary>
    /// IS_UNLOCK answers 1 without looking at the hero; a type not listed gives 0.
    /// </summary>
    public long getValue(EHeroValueType type) => type switch
    {
        EHeroValueType.LVL => level,
        EHeroValueType.TITLE => titleId,
        EHeroValueType.GREET_COUNT => greetCount,
        EHeroValueType.IS_UNLOCK => 1,
        EHeroValueType.STAR => star,
        _ => 0
    };

    /// <summary>
    /// Keys compare from left to right: with equal quality, star 4 at level 10 comes before star 3
    /// at level 80. Best swaps the two heroes for the key but not for the id, which turns just the
    /// key's order round.
    /// </summary>
    public static int sortDefault(HeroInfo a, HeroInfo b) => Best(a, b, static hero => (hero.heroRef.quality, hero.star, hero.level));
    public static int sortByLevel(HeroInfo a, HeroInfo b) => Best(a, b, static hero => (hero.level, hero.heroRef.quality, hero.star));
    public static int sortByStar(HeroInfo a, HeroInfo b) => Best(a, b, static hero => (hero.star, hero.level, hero.heroRef.quality));
    public static int sortByTalent(HeroInfo a, HeroInfo b) =>
        Best(a, b, static hero => (hero.talentSkillAttr, hero.level, hero.heroRef.quality, hero.star));
    public static int sortByAttrValueDscending(HeroInfo a, HeroInfo b) =>
        Best(a, b, static hero => (hero.totalAttrValue, hero.level, hero.heroRef.quality, hero.star));
    public static int sortByPowerDesc(HeroInfo a, HeroInfo b) => Best(a, b, static hero => hero.power);
    /// <summary>
    /// The minus puts the weakest first, while equal heroes still go by the lower id.
    /// </summary>
    public static int sortByPower(HeroInfo a, HeroInfo b) => Best(a, b, static hero => -hero.power);
    public static int sortByID(HeroInfo a, HeroInfo b) => a.id.CompareTo(b.id);

    /// <summary>The higher key first, and among equals the lower id.</summary>
    static int Best<TKey>(HeroInfo a, HeroInfo b, Func<HeroInfo, TKey> key) => (key(b), a.id).CompareTo((key(a), b.id));
}
