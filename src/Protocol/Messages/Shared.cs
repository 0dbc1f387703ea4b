namespace Protocol;

[Record] partial class Common_ItemInfo(int itemType, long subId, long count);
[Record] partial class Common_ItemInfoOfObj(long objId, int itemType, List<Common_SubItemCount> subItemList);
[Record] partial class Common_SubItemCount(long subId, long count);
[Record] partial class Common_EventMiracle(long miracleId, int miracleLvl, List<long> value, int multi);
