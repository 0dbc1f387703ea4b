namespace Protocol;

[Message(41, 1)] partial class GC2GS_041_001_ReqFriendList;
[Message(41, 1)] partial class GS2GC_041_001_RetFriendList(List<Common_FriendBaseInfo> friendList);
[Message(41, 2)] partial class GC2GS_041_002_ReqFriendAppList;
[Message(41, 2)] partial class GS2GC_041_002_RetFriendAppList(List<Common_FriendBaseInfo> friendApps);
[Message(41, 3)] partial class GC2GS_041_003_ReqAcceptFriendApp(long cid);
[Message(41, 3)] partial class GS2GC_041_003_RetAcceptFriendApp(int errCode, string playerName);
[Message(41, 5)] partial class GC2GS_041_005_ReqApplyForAdd(long cid);
[Message(41, 5)] partial class GS2GC_041_005_RetApplyForAdd(int errCode, long targetCid, string name);
[Message(41, 6)] partial class GC2GS_041_006_ReqRejectFriendApp(long cid);
[Message(41, 6)] partial class GS2GC_041_006_RetRejectFriendApp(int errCode);
[Message(41, 7)] partial class GC2GS_041_007_ReqRejectAllFriendApp;
[Message(41, 7)] partial class GS2GC_041_007_RetRejectAllFriendApp(int errCode);
[Message(41, 8)] partial class GC2GS_041_008_ReqDeleteFriend(long cid);
[Message(41, 8)] partial class GS2GC_041_008_RetDeleteFriend(int errCode);
[Message(41, 9)] partial class GC2GS_041_009_ReqClearFriendNew;
[Message(41, 9)] partial class GS2GC_041_009_RetClearFriendNew(int errCode);
[Message(41, 10)] partial class GC2GS_041_010_ReqClearAppNew;
[Message(41, 10)] partial class GS2GC_041_010_RetClearAppNew(int errCode);
[Message(41, 30)] partial class GS2GC_041_030_OnAddNewFriend(Common_FriendBaseInfo info);
[Message(41, 31)] partial class GS2GC_041_031_OnAddNewApp(Common_FriendBaseInfo info);
[Message(41, 33)] partial class GS2GC_041_033_OnRemoveOneFriend(long cid);
[Message(41, 34)] partial class GS2GC_041_034_OnRemoveOneApp(long cid);
[Message(41, 35)] partial class GS2GC_041_035_OnRemoveAllApp;
[Message(41, 38)] partial class GS2GC_041_038_OnFriendInfoChanged(Common_FriendBaseInfo info);

[Record] partial class Common_FriendBaseInfo(
    long cid, string name, long icon, long iconBkg, int vipLevel, long nationPower, string guildName, int lastLogoutTime, bool isNew,
    long lvl, long gearId, int gearLvl);
