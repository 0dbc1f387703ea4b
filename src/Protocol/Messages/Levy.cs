namespace Protocol;

[Message(9, 1)] partial class GC2GS_009_001_ReqLevyOne(ELevyType levyType);
[Message(9, 1)] partial class GS2GC_009_001_RetLevyOne(int errCode, Common_LevyResult result);
[Message(9, 2)] partial class GC2GS_009_002_ReqLevyAll;
[Message(9, 2)] partial class GS2GC_009_002_RetLevyAll(int errCode, List<Common_LevyResult> result);
[Message(9, 3)] partial class GC2GS_009_003_ReqRestoreLevy(int levyType, long count);
[Message(9, 3)] partial class GS2GC_009_003_RetRestoreLevy(int errCode, int levyType);

[Record] partial class Common_LevyResult(
    ELevyType levyType, long addValue, long bonusValue, List<Common_ItemInfo> itemList, Common_EventMiracle eventMiracle);
