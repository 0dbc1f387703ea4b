namespace Protocol;

[Message(6, 1)] partial class GC2GS_006_001_ReqBagItemUse(long bagItemId, long count, List<int> selectedIdx);
[Message(6, 1)] partial class GS2GC_006_001_RetBagItemUse(int errCode);
[Message(6, 2)] partial class GC2GS_006_002_ReqBagItemHeroAttr(long heroId, long bagItemId, long count);
[Message(6, 2)] partial class GS2GC_006_002_RetBagItemHeroAttr(int errCode);
[Message(6, 3)] partial class GC2GS_006_003_ReqBagItemCombine(long bagItemId, long count);
[Message(6, 3)] partial class GS2GC_006_003_RetBagItemCombine(int errCode);
[Message(6, 4)] partial class GC2GS_006_004_ReqBagItemConsortAttr(long consortId, long bagItemId, long count);
[Message(6, 4)] partial class GS2GC_006_004_RetBagItemConsortAttr(
    int errCode, long consortId, EConsortEffectType effectType, long addValue, long subId);
[Message(6, 5)] partial class GC2GS_006_005_ReqBagItemTribe(long tribe, long bagItemId, long count);
[Message(6, 5)] partial class GS2GC_006_005_RetBagItemTribe(int errCode);
[Message(6, 6)] partial class GC2GS_006_006_ReqBagItemAlliance(long allianceId, long bagItemId, long count);
[Message(6, 6)] partial class GS2GC_006_006_RetBagItemAlliance(int errCode, List<Common_ItemInfo> resAddInfoList);
[Message(6, 50)] partial class GS2GC_006_050_PushBagItemInfo(Common_BagItemInfo bagItemInfo);
[Message(6, 51)] partial class GS2GC_006_051_PushRemoveBagItem(long itemId);
[Message(6, 52)] partial class GS2GC_006_052_PushGearInfo(Common_GearInfo gearInfo);
[Message(6, 53)] partial class GS2GC_006_053_PushFashionInfo(Common_FashionInfo fashionInfo);
[Message(6, 54)] partial class GS2GC_006_054_PushRemoveGear(long gearId);
[Message(6, 55)] partial class GS2GC_006_055_PushRemoveFashion(long fashionId);

[Record] partial class Common_BagItemInfo(long itemId, long count, long lastGetTimeMs, long consumeCount, long leftMs);
[Record] partial class Common_GearInfo(long gearId, long leftMs, int level, long gainTimeMs);
[Record] partial class Common_FashionInfo(long fasionId, long time2EndMs);
