namespace Protocol;

[Message(45, 1)] partial class GC2GS_045_001_ReqRechargeRecordList;
[Message(45, 1)] partial class GS2GC_045_001_RetRechargeRecordList(List<Common_RechargeRecord> recordList);
[Message(45, 50)] partial class GS2GC_045_050_OnRechargeRecordChged(Common_RechargeRecord record);

[Record] partial class Common_RechargeRecord(long goodsId, int boughtTimes);
