namespace Protocol;

[Message(1, 1)] partial class PTBGC2LS_001_001_ReqRecentServerInfo(int usServerId);
[Message(1, 1)] partial class PTBLS2GC_001_001_RetRecentServerInfo(int usSererId, bool isOnline);
[Message(1, 2)] partial class PTBGC2LS_001_002_EnterGame(int serverId);
[Message(1, 2)] partial class PTBLS2GC_001_002_EnterGameRes(
    int errCode, string accountId, string gateServerIp, int gateServerPort, [Secret] string checkCode, int serverId, bool isWhite,
    int typeId);
[Message(1, 3)] partial class PTBGC2LS_001_003_CancelQueue;
[Message(1, 3)] partial class PTBLS2GC_001_003_CancelQueueRes(bool res);
[Message(1, 4)] partial class PTBLS2GC_001_004_EnterQueue(long queueIdx);
[Message(1, 5)] partial class PTBGC2LS_001_005_ReqQueueHeadIdx;
[Message(1, 5)] partial class PTBLS2GC_001_005_RetQueueHeadIdx(long headQueueIdx);
[Message(1, 7)] partial class PTBGC2LS_001_007_ReqQueryServerList;
[Message(1, 7)] partial class PTBLS2GC_001_007_RetQueryServerList(string serverTag, List<SYS_AccountCharInfo> charList);
[Message(1, 8)] partial class PTBGC2LS_001_008_ReqClientVersion;
[Message(1, 8)] partial class PTBLS2GC_001_008_RetClientVersion(string clientVersion);
[Message(1, 51)] partial class PTBLS2GC_001_051_OnNotifyNewLoginToken([Secret] string token);

[Record] partial class SYS_AccountCharInfo(long cid, int serverId, string playerName, long nationPower, int update_time);
