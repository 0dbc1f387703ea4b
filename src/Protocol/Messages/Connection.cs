namespace Protocol;

[Message(0, 0)] partial class C2S_BasicClientVerifyInfo(
    int clientType, string userName, [Secret] string userPassword, [Secret] string customMsg);
[Message(0, 0)] partial class S2C_BasicClientVerifyResult(long socketID, [Secret] string customRetMsg);
