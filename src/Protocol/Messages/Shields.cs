namespace Protocol;

[Message(37, 1)] partial class GC2GS_037_001_ReqShieldList;
[Message(37, 1)] partial class GS2GC_037_001_RetShieldList(List<Common_ShieldPlayer> shieldList);
[Message(37, 2)] partial class GC2GS_037_002_ReqShieldPlayer(long cid);
[Message(37, 2)] partial class GS2GC_037_002_RetShieldPlayer(int errCode);
[Message(37, 3)] partial class GC2GS_037_003_ReqRemoveShield(long cid);
[Message(37, 3)] partial class GS2GC_037_003_RetRemoveShield(int errCode);
[Message(37, 50)] partial class GS2GC_037_050_OnRemoveShield(long cid);
[Message(37, 51)] partial class GS2GC_037_051_OnAddShield(Common_ShieldPlayer shieldItem);

[Record] partial class Common_ShieldPlayer(
    long cid, string name, int serverId, string serverName, long iconBgk, long icon, long nationPower, int vipLevel);
