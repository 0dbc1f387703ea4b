/*
 * Turns the events of one chat connection into calls on its owner: a login is reported and starts
 * the heartbeat, while a failure or a drop makes the owner reconnect. The heartbeat runs in a
 * circle through the server: a request goes out, its reply waits five seconds in BeatLater, and
 * then the next request follows.
 */
namespace Client.Features.Chat;

/// <summary>A connection to the chat server. It only listens, and keeps a heartbeat whose silence ends nothing.</summary>
sealed class QXChatClientListener(VXNServerConnectInfo info, ChatServerOpDealer owner, Scope scope)
    : _AKVBasicClient(info.connectIp, info.connectPort, ClientType, $"{info.vxnUid}", info.checkCode, $"{info.vxnGameId}")
{
    const int ClientType = 1;
    const double HeartSeconds = 5;

    readonly QXChatProtocolDispather _dispatcher = new();

    public void disconnect()
    {
        // Ending the scope first cancels a heartbeat that is still waiting, so none follows the
        // logout.
        scope.End();
        logout();
    }

    public override void receiveMes(byte[] mes) => _dispatcher.DealProtocol(this, mes);
    public override void InitFail() => owner.reconnectServer();
    public override void ConnectFail() => owner.reconnectServer();
    public override void LoginFail() => owner.reconnectServer();
    public override void Disconnect(DisconnectReason reason) => owner._onDisconnected();

    public override void LoginSuc(string? customRetMsg)
    {
        // The owner must hear of it first: its sendMsg drops messages while it is still
        // connecting, and without the first heartbeat no reply would start the next.
        owner._onChatServerConnectSucceed();
        _sendHeart();
    }

    [Handles]
    internal static void retHeart(VXNGS2GC_001_001_RetHeart msg, _IKVProtocolDealer dealer) => ((QXChatClientListener)dealer).BeatLater();

    protected override bool _onInitConnection() => true;

    void BeatLater() => scope.Run(async () =>
    {
        await scope.Wait(HeartSeconds);
        _sendHeart();
    });

    void _sendHeart() => owner.sendMsg(new VXNGC2GS_001_001_ReqHeart());

    sealed class QXChatProtocolDispather() : ClientDispatcher(Declared.Registry, Route.VXNGS2GC)
    {
        protected override void OnReceived(_IKVProtocolStructure message)
        {
            if (message is not VXNGS2GC_001_001_RetHeart)
                base.OnReceived(message);
        }
    }
}
