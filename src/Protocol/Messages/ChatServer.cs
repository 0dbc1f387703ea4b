namespace Protocol;

[Message(1, 1)] partial class VXNGC2GS_001_001_ReqHeart;
[Message(1, 1)] partial class VXNGS2GC_001_001_RetHeart;
[Message(2, 1)] partial class VXNGC2GS_002_001_ReqSendMsg(Common_Msg msg);
[Message(2, 1)] partial class VXNGS2GC_002_001_RetSendMsg(int errCode, bool sessionFail, long sessionId);
[Message(2, 50)] partial class VXNGS2GC_002_050_OnReceiveMsg(Common_Msg msg);

[Record] partial class VXN_Common_User(long uid, long gameUid, VXN_Common_User_Extra extraInfo);
[Record] partial class VXN_Common_User_Extra(string name, long icon, long iconFrame, long lvl, long grade, int starhoner, long legendscore);
