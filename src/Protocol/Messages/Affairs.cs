namespace Protocol;

[Message(40, 1)] partial class GC2GS_040_001_ReqAffairInfo;
[Message(40, 1)] partial class GS2GC_040_001_RetAffairInfo(
    bool isOpen, long tribeId, bool isDlgSkiped, long plotId, Common_AffairDecreeInfo curDecreeInfo, int plotDescIndex,
    long timeToNextRefreshMs);
[Message(40, 2)] partial class GC2GS_040_002_ReqDealDecree(bool isYes);
[Message(40, 2)] partial class GS2GC_040_002_RetDealDecree(int errCode);
[Message(40, 3)] partial class GC2GS_040_003_ReqAffairDlgSkiped;
[Message(40, 3)] partial class GS2GC_040_003_RetAffairDlgSkiped(int errCode);
[Message(40, 4)] partial class GC2GS_040_004_ReqOpenAffairUsingItem;
[Message(40, 4)] partial class GS2GC_040_004_RetOpenAffairUsingItem(int errCode);
[Message(40, 51)] partial class GS2GC_040_051_OnCurDecreeUpdated(Common_AffairDecreeInfo curDecreeInfo, bool isFinal);
[Message(40, 52)] partial class GS2GC_040_052_OnAffairFinished(EAffairFinishType finishType, List<Common_ItemInfo> itemList);
[Message(40, 53)] partial class GS2GC_040_053_OnAffairDealCountReseted(long timeToNextRefreshMs);

[Record] partial class Common_AffairDecreeInfo(long curDecreeId, List<int> curValues, int dealedCount, int textIndex);
