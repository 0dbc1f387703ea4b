namespace Protocol;

[Message(1, 1)] partial class GC2GS_001_001_ReqBasicInfo;
[Message(1, 1)] partial class GS2GC_001_001_RetBasicInfo(
    string cname, string version, long timeTag, int timezone, string accountId, long cid, int usServerId, string usName, int dstOffset);
[Message(1, 2)] partial class GC2GS_001_002_HeartPack(long clientTimeTag, long calServerTimeTag);
[Message(1, 2)] partial class GS2GC_001_002_HeartPack(long clientTimeTag, long serverTimeTag);
[Message(1, 3)] partial class GC2GS_001_003_ReqReloginKey;
[Message(1, 3)] partial class GS2GC_001_003_RetReloginKey([Secret] string reloginKey);
[Message(1, 4)] partial class GC2GS_001_004_ReqOfflineMs;
[Message(1, 4)] partial class GS2GC_001_004_RetOfflineMs(long offlineMs);
[Message(1, 20)] partial class GC2GS_001_020_ReconnectInfo(int curRecMesCount);
[Message(1, 20)] partial class GS2GC_001_020_RetReconnectInfo(int receivedMesCount, int curServerResVersion);
[Message(1, 21)] partial class GC2GS_001_021_ReceivedMsg(int curRecMesCount);
[Message(1, 21)] partial class GS2GC_001_021_ReceivedMsg(int receivedMesCount);
[Message(1, 22)] partial class GC2GS_001_022_SendSerializeMsg(int msgSerialize, byte[]? msg);
[Message(1, 22)] partial class GS2GC_001_022_SendSerializeMsg(int msgSerialize, byte[]? msg);
