namespace Protocol;

[Message(46, 1)] partial class GC2GS_046_001_ReqGlobalItemLifeList;
[Message(46, 1)] partial class GS2GC_046_001_RetGlobalItemLifeList(List<Common_GlobalItemLife> itemLifeList);
[Message(46, 50)] partial class GS2GC_046_050_OnGlobalItemLifeUpdated(long startTimeMs, long endTimeMs, List<Common_ItemInfo> itemList);

[Record] partial class Common_GlobalItemLife(int itemType, long itemId, long startTimeMs, long endTimeMs);
