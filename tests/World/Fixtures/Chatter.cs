/*
 * Logs in at the chat server that the connect info names, with its ids and check code, and keeps
 * each chat message that arrives. Packages of other kinds are passed over, and a refused login
 * shows in a flag.
 */
using Protocol;

namespace Tests;

/// <summary>Somebody on the chat server, who only listens.</summary>
public sealed class Chatter(GS2GC_002_026_RetChatConnectInfo info)
    : _AKVBasicClient(info.connectIp, info.connectPort, 1, $"{info.vxnUid}", info.checkCode, $"{info.vxnGameId}")
{
    public bool IsRefused { get; private set; }
    public List<Common_Msg> Lines { get; } = [];

    public override void receiveMes(byte[] mes)
    {
        var line = new VXNGS2GC_002_050_OnReceiveMsg();
        if (mes[0] != line.getMainOrder() || mes[1] != line.getSubOrder())
            return;
        // The two order bytes have done their work above; readPackage gets what follows them.
        line.readPackage(mes[2..]);
        Lines.Add(line.msg);
    }

    public override void InitFail() { }
    public override void ConnectFail() { }
    public override void LoginFail() => IsRefused = true;
    public override void Disconnect(DisconnectReason reason) { }
    public override void LoginSuc(string? customRetMsg) { }
    protected override bool _onInitConnection() => true;
}
