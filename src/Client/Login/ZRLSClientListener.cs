namespace Client.Login;

/// <summary>The connection to the login server, of which there is one at a time.</summary>
public sealed class ZRLSClientListener(string connectIp, int port, int clientType, string userName, string? password, string customMsg)
    : _AKVBasicClient(connectIp, port, clientType, userName, password, customMsg)
{
    static readonly Static<Session> s_session = new(static () => new());

    /// <summary>What outlives a single connection.</summary>
    sealed class Session : IDisposable
    {
        public ZRLSClientListener? Current;

        public void Dispose() => Current?.logout();
    }

    /// <summary>Null before the first login, and after a connection that failed.</summary>
    public static ZRLSClientListener? instance => s_session.Value.Current;

    /// <summary>Takes the place of the last connection.</summary>
    public static void login(string connectIp, int port, int clientType, string userName, string? password, string customMsg)
    {
        instance?.logout();
        var connection = s_session.Value.Current = new ZRLSClientListener(connectIp, port, clientType, userName, password, customMsg);
        connection.login();
    }

    public override void receiveMes(byte[] mes) { }
    public override void InitFail() { }
    public override void ConnectFail() { }
    public override void LoginFail() { }
    public override void Disconnect(DisconnectReason reason) { }
    public override void LoginSuc(string? customRetMsg) { }
    protected override bool _onInitConnection() => true;
}
