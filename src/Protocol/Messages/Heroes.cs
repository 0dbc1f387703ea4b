namespace Protocol;

[Message(7, 1)] partial class GC2GS_007_001_ReqHeroList;
[Message(7, 1)] partial class GS2GC_007_001_RetHeroList(List<Common_HeroInfo> heroes, List<long> drawGroupIdList);
[Message(7, 2)] partial class GC2GS_007_002_ReqHeroLevelUp(long heroId, bool is_up_ten);
[Message(7, 2)] partial class GS2GC_007_002_RetHeroLevelUp(int errCode, long heroId, int oriLevel, int curLevel, long oriExp, long curExp);
[Message(7, 3)] partial class GC2GS_007_003_ReqHeroTitleUp(long heroId);
[Message(7, 3)] partial class GS2GC_007_003_RetHeroTitlelUp(int errCode, long heroId, long srcTitle, long curTitle);
[Message(7, 4)] partial class GC2GS_007_004_ReqTalentUpUseExp(long heroId, long talentId);
[Message(7, 4)] partial class GS2GC_007_004_RetTalentUpUseExp(int errCode);
[Message(7, 5)] partial class GC2GS_007_005_ReqTalentUpUseItem(long heroId, long talentId, long useId);
[Message(7, 5)] partial class GS2GC_007_005_RetTalentUpUseItem(int errCode, bool isSucc);
[Message(7, 6)] partial class GC2GS_007_006_ReqHaloUp(long heroId, long haloId);
[Message(7, 6)] partial class GS2GC_007_006_RetHaloUp(int errCode, long heroId, long haloId, int oldHaloLevel, int newHaloLevel);
[Message(7, 7)] partial class GC2GS_007_007_ReqHeroAttrDetail(long heroId);
[Message(7, 7)] partial class GS2GC_007_007_RetHeroAttrDetail(
    int errCode, long heroId, List<long> talentAttrs, List<long> bookAttrs, List<long> haloAttrs, List<long> addonAttrs);
[Message(7, 10)] partial class GC2GS_007_010_ReqStrengthEquip(long heroId, EHeroEquip equipType, List<Common_ItemInfo> costList);
[Message(7, 10)] partial class GS2GC_007_010_RetStrengthEquip(
    int errCode, long equipId, int oldQuality, long oldeuqipLevel, long oldequipexp);
[Message(7, 12)] partial class GC2GS_007_012_ReqUpHeroStar(long heroId);
[Message(7, 12)] partial class GS2GC_007_012_RetUpHeroStar(int errCode, long heroId, int oldStar, int newStar);
[Message(7, 13)] partial class GC2GS_007_013_ReqDrawGroupReward(long groupId);
[Message(7, 13)] partial class GS2GC_007_013_RetDrawGroupReward(int errCode);
[Message(7, 50)] partial class GS2GC_007_050_OnHeroLevelChged(long heroId, int level);
[Message(7, 51)] partial class GS2GC_007_051_OnGainNewHero(Common_HeroInfo hero);
[Message(7, 53)] partial class GS2GC_007_053_OnHeroTitleChged(long heroId, int title);
[Message(7, 54)] partial class GS2GC_007_054_OnTalentExpChged(long heroId, long talentExp, bool isSilence);
[Message(7, 55)] partial class GS2GC_007_055_OnTalentLevelChged(long heroId, long talentId, int level);
[Message(7, 56)] partial class GS2GC_007_056_OnHaloLevelChged(long heroId, long haloId, int level);
[Message(7, 57)] partial class GS2GC_007_057_OnHeroSkillInfoChged(Common_HeroSkillInfo skillInfo);
[Message(7, 58)] partial class GS2GC_007_058_OnHeroAttrChged(
    long heroId, List<long> attrs, Common_HeroAttrDetails attrDetails, int addPowerPer, long power, int otherTalent, long basePower,
    long groupPower, long equipTotalAttr);
[Message(7, 59)] partial class GS2GC_007_059_OnHeroExpChged(long heroId, long curExp);
[Message(7, 60)] partial class GS2GC_007_060_OnHeroExploreChged(long heroId, long attackLeftTimeMs, long exploreLeftTimeMs);
[Message(7, 61)] partial class GS2GC_007_061_OnHeroGreetCountChged(long heroId, int greetCount);
[Message(7, 70)] partial class GS2GC_007_070_OnHeroStarChg(long heroId, int star);
[Message(7, 71)] partial class GS2GC_007_071_OnHeroEquipChg(long heroId, Common_HeroEquipInfo equipInfo);
[Message(7, 72)] partial class GS2GC_007_072_OnHeroDrawGroupIdAdd(long groupId);
[Message(7, 73)] partial class GS2GC_007_073_OnConsortSkillChg(Common_consortSkillAttr skillAttr);

[Record] partial class Common_HeroInfo(
    long heroId, int level, long title, long talentExp, long heroExp, long attackLeftTimeMs, long exploreLeftTimeMs,
    Common_HeroSkillInfo skillInfo, List<long> heroAttrs, List<Common_TalentInfo> talents, List<Common_HaloInfo> halos,
    Common_HeroAttrDetails attrDetails, int greetCount, int star, List<Common_HeroEquipInfo> equipList, int addPowerPer, long power,
    int otherTalent, long basePower, long groupPower, List<Common_consortSkillAttr> consortSkillAttrList, long equipTotalAttr);
[Record] partial class Common_HeroSkillInfo(long heroId, long skillExp, int level, long talent);
[Record] partial class Common_TalentInfo(long talentId, int level);
[Record] partial class Common_HaloInfo(long haloId, int level);
[Record] partial class Common_HeroAttrDetails(List<long> talentAttrs, List<long> equipAttrs, List<long> haloAttrs, List<long> consortAttrs);
[Record] partial class Common_HeroEquipInfo(
    long equipId, long exp, int strengthLevel, List<Common_HeroEquipAttrInfo> attrList, EQualityType qualityType);
[Record] partial class Common_HeroEquipAttrInfo(EBasicAttr type, long value);
[Record] partial class Common_consortSkillAttr(EBasicAttr type, long value);
