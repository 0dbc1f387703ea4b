namespace Protocol;

[Message(49, 1)] partial class GC2GS_049_001_ReqVisitInfo;
[Message(49, 1)] partial class GS2GC_049_001_RetVisitInfo(
    long time2Close, long curEventDlgId, int metConsortNum, List<Common_VisitAttrValue> attrList,
    List<Common_VisitMetConsort> metConsortList, int freeMetConsortNum);
[Message(49, 2)] partial class GC2GS_049_002_ReqChooseOption(long optionId, bool isTen);
[Message(49, 2)] partial class GS2GC_049_002_RetChooseOption(int errCode);
[Message(49, 3)] partial class GC2GS_049_003_ReqMeetConsort(int slotId);
[Message(49, 3)] partial class GS2GC_049_003_RetMeetConsort(int errCode);
[Message(49, 4)] partial class GC2GS_049_004_ReqDismissConsort(long consortId);
[Message(49, 4)] partial class GS2GC_049_004_RetDismissConsort(int errCode);
[Message(49, 5)] partial class GC2GS_049_005_ReqLoveConsort(long consortId);
[Message(49, 5)] partial class GS2GC_049_005_RetLoveConsort(int errCode);
[Message(49, 6)] partial class GC2GS_049_006_ReqEnterVisit;
[Message(49, 6)] partial class GS2GC_049_006_RetEnterVisit(int errCode);
[Message(49, 7)] partial class GC2GS_049_007_ReqEnterConsortRoom;
[Message(49, 7)] partial class GS2GC_049_007_RetEnterConsortRoom(int errCode);
[Message(49, 8)] partial class GC2GS_049_008_ReqPickFlower(EVisitAttr flowerType, bool isTen);
[Message(49, 8)] partial class GS2GC_049_008_RetPickFlower(int errCode, EVisitAttr flowerType, bool isTen, List<Common_ItemInfo> itemList);
[Message(49, 50)] partial class GS2GC_049_050_OnVisitEventResult(long resultId, List<Common_ItemInfo> itemChgList);
[Message(49, 51)] partial class GS2GC_049_051_OnNewEventDlg(long eventDlgId);
[Message(49, 52)] partial class GS2GC_049_052_OnAttrChged(List<Common_VisitAttrValue> attrList);
[Message(49, 53)] partial class GS2GC_049_053_OnVisitClosed(
    int resultScore, long chapterAddPercent, long chapterAddValue, List<Common_VisitAttrTran> tranList);
[Message(49, 54)] partial class GS2GC_049_054_OnVisitOpened(List<Common_VisitAttrValue> attrList, long time2Close);
[Message(49, 55)] partial class GS2GC_049_055_OnAddNewMetConsort(Common_VisitMetConsort consort, bool isFirstMet);
[Message(49, 56)] partial class GS2GC_049_056_OnRemoveMetConsort(long consortId);
[Message(49, 57)] partial class GS2GC_049_057_OnConsortLoveCountChged(long consortId, int loveCont);
[Message(49, 58)] partial class GS2GC_049_058_OnMetNumChged(int metNum);
[Message(49, 59)] partial class GS2GC_049_059_OnFreeMetNumChged(int metNum);

[Record] partial class Common_VisitAttrValue(EVisitAttr attr, int value);
[Record] partial class Common_VisitMetConsort(long consortId, int loveCount, bool isDouble, int slotId);
[Record] partial class Common_VisitAttrTran(EVisitAttr attr, long value, int scoreValue);
