namespace Protocol;

[Message(15, 1)] partial class GC2GS_015_001_ReqSetName(long id, string name);
[Message(15, 1)] partial class GS2GC_015_001_RetSetName(int errCode, long id, string name);
[Message(15, 2)] partial class GC2GS_015_002_ReqAddSeat(int curSeat);
[Message(15, 2)] partial class GS2GC_015_002_RetAddSeat(int errCode);
[Message(15, 3)] partial class GC2GS_015_003_ReqAction(long id, long stateId, long actionId);
[Message(15, 3)] partial class GS2GC_015_003_RetAction(
    int errCode, bool actionIsTrue, long actionId, long oriImgId, Common_childAttrInfo addAttrInfo, Common_EventMiracle eventMiracle);
[Message(15, 4)] partial class GC2GS_015_004_ReqAkeyAction;
[Message(15, 4)] partial class GS2GC_015_004_RetAkeyAction(
    int errCode, List<Common_childAttrInfo> addAttrInfoList, List<GS2GC_CallChildRet> childRet);
[Message(15, 5)] partial class GC2GS_015_005_ReqAkeyRecovery;
[Message(15, 5)] partial class GS2GC_015_005_RetAkeyRecovery(int errCode);
[Message(15, 6)] partial class GC2GS_015_006_ReqChgName(long id, string name);
[Message(15, 6)] partial class GS2GC_015_006_RetChgName(int errCode, long id, string name);
[Message(15, 7)] partial class GC2GS_015_007_ReqChildTitle(long id);
[Message(15, 7)] partial class GS2GC_015_007_RetChildTitle(int errCode, long id, long titleId, long imageId);
[Message(15, 8)] partial class GC2GS_015_008_ReqChildVitalityLeftMs(long id);
[Message(15, 8)] partial class GS2GC_015_008_RetChildVitalityLeftMs(int errCode, long childId);
[Message(15, 9)] partial class GC2GS_015_009_ReqRecovery(long id);
[Message(15, 9)] partial class GS2GC_015_009_RetRecovery(int errCode);
[Message(15, 50)] partial class GS2GC_015_050_OnChildAdd(Common_Child child);
[Message(15, 51)] partial class GS2GC_015_051_OnChildRemove(long id);
[Message(15, 52)] partial class GS2GC_015_052_OnChildChg(Common_Child child);
[Message(15, 53)] partial class GS2GC_015_053_OnChildVitalityChg(long id, int vitality, long leftMs);

[Record] partial class Common_childAttrInfo(
    long id, long addExp, bool isUpLevel, int consumeVitality, List<Common_KeyValue> addAttrInfoList,
    List<Common_KeyValue> plusAttrInfoList);
[Record] partial class Common_KeyValue(int key, long value);
[Record] partial class GS2GC_CallChildRet(long childId, Common_EventMiracle eventMiracle);
[Record] partial class Common_Child(
    long id, string name, long level, long exp, long imgId, long stateId, long talentId, int specialAttrKey, long totalAttr, long consortId,
    long gainTimeMs, int vitality, long leftMs);
