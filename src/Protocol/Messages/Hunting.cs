namespace Protocol;

[Message(24, 1)] partial class GC2GS_024_001_ReqConsumePetCard(long petId, EHuntingPetRareEnum petRare, long count);
[Message(24, 1)] partial class GS2GC_024_001_RetConsumePetCard(int errCode);
[Message(24, 2)] partial class GC2GS_024_002_ReqChgPetName(long petId, string name);
[Message(24, 2)] partial class GS2GC_024_002_RetChgName(int errCode, long petId, string name);
[Message(24, 5)] partial class GC2GS_024_005_ReqHuntBoss(long round, long bossId, List<long> heroIdList, int regionIdx);
[Message(24, 5)] partial class GS2GC_024_005_RetHuntBoss(
    int errCode, long dmg, long huntRound, long huntBossId, bool win, List<Common_ItemInfo> boxItemList, int regionIdx, long catchPlusPer,
    Common_ItemInfo huntingCoin, List<Common_ItemInfo> winItemList, Common_HuntingPetCardInfo petInfo, int endHuntingRank, long boxId,
    long activityId);
[Message(24, 6)] partial class GC2GS_024_006_ReqRecoverHeroHuntBoss(long heroId);
[Message(24, 6)] partial class GS2GC_024_006_RetRecoverHeroHuntBoss(int errCode);
[Message(24, 7)] partial class GC2GS_024_007_ReqHuntingBossLeftTimeMs;
[Message(24, 7)] partial class GS2GC_024_007_RetHuntingBossLeftTimeMs(int errCode, long openHuntingBossLeftMs, long endHuntingBossLeftMs);
[Message(24, 8)] partial class GC2GS_024_008_ReqShareBoxState(List<long> uniqueIdList);
[Message(24, 8)] partial class GS2GC_024_008_RetShareBoxState(int errCode, List<Common_ShareBoxState> boxList);
[Message(24, 50)] partial class GS2GC_024_050_OnPetUnlock(Common_HuntingPetInfo petInfo);
[Message(24, 51)] partial class GS2GC_024_051_OnPetChg(Common_HuntingPetInfo petInfo);
[Message(24, 54)] partial class GS2GC_024_054_OnHuntBossHeroChg(bool isRecover, List<Common_HuntingBossHeroInfo> heroList);
[Message(24, 55)] partial class GS2GC_024_055_OnHuntBossRefresh(long round, Common_HuntingRoundBossInfo boss, int attackCount);
[Message(24, 56)] partial class GS2GC_024_056_OnDrawRewardCountChg(long drawRewardCount);

[Record] partial class Common_HuntingPetCardInfo(long petId, EHuntingPetRareEnum rare, long count);
[Record] partial class Common_ShareBoxState(long uniqueId, bool isAllOpen);
[Record] partial class Common_HuntingPetInfo(long petId, long level, long exp, string name, List<Common_HuntingPetCardInfo> petCardList);
[Record] partial class Common_HuntingBossHeroInfo(long heroId, int attackCount, bool canAttack);
[Record] partial class Common_HuntingRoundBossInfo(long bossId, long totalBlood, long curBlood);
