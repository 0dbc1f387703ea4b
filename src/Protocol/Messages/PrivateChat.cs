namespace Protocol;

[Message(36, 1)] partial class GC2GS_036_001_ReqSendMsg(long targetCid, Common_PlayerChatMsgInfo msgInfo);
[Message(36, 1)] partial class GS2GC_036_001_RetSendMsg(int errCode);
[Message(36, 50)] partial class GS2GC_036_050_OnRecMsg(List<Common_PlayerChatMsgInfo> msgInfo);

[Record] partial class Common_PlayerChatMsgInfo(
    int msgType, string content, int createdAt, Common_ChatUserInfo sender, Common_ChatUserInfo receiver, List<byte> gameContent);
