namespace Protocol;

[Message(14, 1)] partial class GC2GS_014_001_ReqTreasureList;
[Message(14, 1)] partial class GS2GC_014_001_RetTreasureList(List<Common_TreasureInfo> treasureList);
[Message(14, 2)] partial class GC2GS_014_002_ReqVisitBazaar;
[Message(14, 2)] partial class GS2GC_014_002_RetVisitBazaar(int errCode, Common_VisitBazaarResult result);
[Message(14, 3)] partial class GC2GS_014_003_ReqVisitBazaarAll;
[Message(14, 3)] partial class GS2GC_014_003_RetVisitBazaarAll(int errCode, List<Common_VisitAllBazaarResult> result);
[Message(14, 4)] partial class GC2GS_014_004_ReqRestoreVisitCount;
[Message(14, 4)] partial class GS2GC_014_004_RetResoreVisitCount(int errCode);
[Message(14, 5)] partial class GC2GS_014_005_ReqRestoreLucky(int count);
[Message(14, 5)] partial class GS2GC_014_005_RetResoreLucky(int errCode);
[Message(14, 6)] partial class GC2GS_014_006_ReqConfirmRespond(long respondId);
[Message(14, 6)] partial class GS2GC_014_006_RetConfirmRespond(int errCode);
[Message(14, 7)] partial class GC2GS_014_007_ReqEndDialogue;
[Message(14, 7)] partial class GS2GC_014_007_RetEndDialogue(int errCode);
[Message(14, 8)] partial class GC2GS_014_008_ReqVisitBazaarBuilding(long buildingId);
[Message(14, 8)] partial class GS2GC_014_008_RetVisitBazaarBuilding(int errCode, Common_VisitBazaarResult result);
[Message(14, 50)] partial class GS2GC_014_050_OnAddNewTreasure(Common_TreasureInfo treasure);
[Message(14, 51)] partial class GS2GC_014_051_OnTreasureChged(Common_TreasureInfo treasure);
[Message(14, 52)] partial class GS2GC_014_052_OnDialogueChg(
    EDialogueNpcEnum objType, long objId, Common_DialogueItemInfo nextShow, Common_DialogueItemList nextRespond,
    Common_DialoguePhraseList phrase);

[Record] partial class Common_TreasureInfo(long treasureId, long count);
[Record] partial class Common_VisitBazaarResult(
    long buldingId, EBazaarEvent eventType, EBazaarNpcEnum npcType, long npcId, long npcProfit, List<Common_ItemInfo> itemList,
    EDialogueNpcEnum objType, long objId, Common_DialogueItemInfo nextShow, Common_DialogueItemList nextRespond,
    Common_DialoguePhraseList phrase, bool feedback);
[Record] partial class Common_VisitAllBazaarResult(
    long buldingId, EBazaarEvent eventType, EBazaarNpcEnum npcType, long npcId, long npcProfit, List<Common_ItemInfo> itemList);
