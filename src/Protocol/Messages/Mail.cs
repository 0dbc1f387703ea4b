namespace Protocol;

[Message(10, 1)] partial class GC2GS_010_001_ReqMailBrief(long id);
[Message(10, 1)] partial class GS2GC_010_001_RetMailBrief(int errCode, Common_MailBriefInfo mailBrief);
[Message(10, 2)] partial class GC2GS_010_002_ReqMailDetail(long id);
[Message(10, 2)] partial class GS2GC_010_002_RetMailDetail(
    int errCode, long id, string content, List<string> contentReplace, List<Common_ItemInfo> attachList);
[Message(10, 3)] partial class GC2GS_010_003_ReqGainAttach(long id);
[Message(10, 3)] partial class GS2GC_010_003_RetGainAttach(int errCode, long id, long gainTimeMs);
[Message(10, 4)] partial class GC2GS_010_004_ReqRefresh(long curMaxMailId);
[Message(10, 50)] partial class GS2GC_010_050_OnMailAdd(Common_MailBriefInfo mailBrief);

[Record] partial class Common_MailBriefInfo(
    long id, long mailId, string title, long createdTimeMs, bool isReaded, long gainTimeMs, long remainMs, List<string> contentReplace);
