namespace Protocol;

[Message(54, 1)] partial class GC2GS_054_001_ReqKeyValueList;
[Message(54, 1)] partial class GS2GC_054_001_RetKeyValueList(List<Common_SKeyValue> valueList);
[Message(54, 50)] partial class GS2GC_054_050_OnKeyValueChged(Common_SKeyValue keyValue);

[Record] partial class Common_SKeyValue(long key, long value);
