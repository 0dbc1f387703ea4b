namespace Protocol;

[Message(35, 1)] partial class GC2GS_035_001_ReqSign;
[Message(35, 1)] partial class GS2GC_035_001_RetSign(int errCode, ESignType sign_type, Common_SignRecord record);
[Message(35, 2)] partial class GC2GS_035_002_ReqdrawReward(long id);
[Message(35, 2)] partial class GS2GC_035_002_RetdrawReward(int errCode);
[Message(35, 3)] partial class GC2GS_035_003_ReqSignRecords;
[Message(35, 3)] partial class GS2GC_035_003_RetSignRecords(int errCode, List<Common_SignRecord> signRecordList);
[Message(35, 50)] partial class GS2GC_035_050_OnSignChg(long nextSignTimeMs, long refreshSignCountTimeMs, Common_SignRecord record);
[Message(35, 51)] partial class GS2GC_035_051_OnRewardChg(List<long> hasDrawRewardIdList);

[Record] partial class Common_SignRecord(long signTimeMs, List<Common_ItemInfo> rewardList, ESignType signType);
