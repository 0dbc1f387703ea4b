namespace Protocol;

[Message(25, 1)] partial class GC2GS_025_001_ReqSession(EChatSessionType sessionType);
[Message(25, 1)] partial class GS2GC_025_001_RetSession(int errCode, EChatSessionType sessionType, long sessionId);
[Message(25, 2)] partial class GC2GS_025_002_ReqGainHuntingBox(long uniqueId);
[Message(25, 2)] partial class GS2GC_025_002_RetGainHuntingBox(
    int errCode, long uniqueId, long leftDrawTimes, List<Common_HuntingBoxDrawInfo> drawList, EHuntingBoxType boxType);
[Message(25, 3)] partial class GC2GS_025_003_ReqCheckAdultPropose(long proposeId, EAdultProposeMsgEnum proposeEnum, long adultId);
[Message(25, 3)] partial class GS2GC_025_003_RetCheckAdultPropose(int errCode, long proposeId, EAdultProposeMsgEnum proposeEnum);
[Message(25, 4)] partial class GC2GS_025_004_ReqConfirmAdultPropose(long proposeId, EAdultProposeMsgEnum proposeEnum, long adultId);
[Message(25, 4)] partial class GS2GC_025_004_RetConfirmAdultPropose(int errCode, long proposeId, EAdultProposeMsgEnum proposeEnum);
[Message(25, 8)] partial class GC2GS_025_008_ReqChatReport(long targetCid, EPlayerChatReport reason, string remark);
[Message(25, 8)] partial class GS2GC_025_008_RetChatReport(int errCode);
[Message(25, 9)] partial class GC2GS_025_009_ReqChatConnectInfo;
[Message(25, 9)] partial class GS2GC_025_009_RetChatConnectInfo(
    int errCode, string connectIp, int connectPort, [Secret] string checkCode, long vxnUid, long vxnGameId);
[Message(25, 10)] partial class GC2GS_025_010_ReqRefreshAdultPropose(long proposeId, EAdultProposeMsgEnum proposeEnum, long adultId);
[Message(25, 20)] partial class GC2GS_025_020_ReqSendMsg(EChatSessionType sessionType, long sessionId, byte[]? msg);
[Message(25, 20)] partial class GS2GC_025_020_RetSendMsg(int errCode, bool sessionFail, long sessionId);
[Message(25, 21)] partial class GC2GS_025_021_ReqMsgHistroyList(int count, EChatSessionType sessionType, long sessionId, int lastMsgTime);
[Message(25, 21)] partial class GS2GC_025_021_RetMsgHistroyList(int errCode, bool sessionFail, long sessionId, List<byte[]> msgHistoryList);
[Message(25, 50)] partial class GS2GC_025_050_OnSessionInvalid(long sessionId);
[Message(25, 51)] partial class GS2GC_025_051_OnSessionReg(EChatSessionType sessionType, long sessionId);

[Record] partial class Common_HuntingBoxDrawInfo(long cid, string cName, Common_ItemInfo info);
