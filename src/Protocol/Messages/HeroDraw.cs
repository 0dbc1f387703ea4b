namespace Protocol;

[Message(48, 1)] partial class GC2GS_048_001_ReqRollLowHero(bool isTenRoll);
[Message(48, 1)] partial class GS2GC_048_001_RetRollLowHero(int errCode, List<Common_RollHero> heroItemList, Common_ItemInfo dropCoin);
[Message(48, 2)] partial class GC2GS_048_002_ReqRollHighHero(bool isTenRoll);
[Message(48, 2)] partial class GS2GC_048_002_RetRollHighHero(int errCode, List<Common_RollHero> heroItemList, Common_ItemInfo dropCoin);
[Message(48, 3)] partial class GC2GS_048_003_ReqRollHeroPoolList(bool isLowList);
[Message(48, 3)] partial class GS2GC_048_003_RetRollHeroPollList(int errCode, List<Common_HeroRollPoolInfo> poolList, bool isLowPool);
[Message(48, 4)] partial class GC2GS_048_004_ReqRollHeroLogList;
[Message(48, 4)] partial class GS2GC_048_004_RetRollHeroLogList(int errCode, List<Common_HeroRollLog> newLogList);
[Message(48, 50)] partial class GS2GC_048_050_OnAddHeroRollLog(Common_HeroRollLog rollLog);
[Message(48, 54)] partial class GS2GC_048_054_OnUpdateHeroRollLeftTime(long leftTimeMs);

[Record] partial class Common_RollHero(long heroId, List<Common_ItemInfo> itemList);
[Record] partial class Common_HeroRollPoolInfo(int rollPer, bool isUp, List<long> heroIdList);
[Record] partial class Common_HeroRollLog(long heroId, string cName, EHeroRollType rollType, long serailId);
