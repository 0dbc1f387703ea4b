namespace Client.Features.Chat;

/// <summary>Where the chat server is, and the code that admits the player once.</summary>
public sealed class VXNServerConnectInfo(string connectIp, int connectPort, string checkCode, long vxnUid, long vxnGameId)
{
    public string connectIp { get; } = connectIp;
    public int connectPort { get; } = connectPort;
    public string checkCode { get; } = checkCode;
    public long vxnUid { get; } = vxnUid;
    public long vxnGameId { get; } = vxnGameId;
}

/// <summary>Keeps the one connection to the chat server for as long as the login lasts.</summary>
public sealed class ChatServerOpDealer(Scope login)
{
    readonly Retry _retry = new(login);
    VXNServerConnectInfo? _info;
    QXChatClientListener? _connection;
    bool _isConnecting, _wantsInfo;

    public event Action? onConnectSucceed, onDisconnected;

    public long vxnUid => _info?.vxnUid ?? 0;
    public long vxnGameId => _info?.vxnGameId ?? 0;

    public void connectServer(VXNServerConnectInfo info)
    {
        if (_isConnecting || login.IsEnded)
            return;
        disconnectServer();
        _info = info;
        _isConnecting = true;
        _connection = new(info, this, login.Inner());
        World.Current.Closing += disconnectServer;
        _connection.login();
    }

    public void disconnectServer()
    {
        _retry.Cancel();
        if (_connection != null)
            World.Current.Closing -= disconnectServer;
        _connection?.disconnect();
        _connection = null;
        _isConnecting = false;
        _wantsInfo = false;
    }

    /// <summary>Dropped while there is no connection.</summary>
    public void sendMsg(_IKVProtocolStructure message)
    {
        if (!_isConnecting)
            _connection?.sendMes(message);
    }

    /// <param name="info">Null if the game server has refused.</param>
    internal void onReconnectInfoGet(VXNServerConnectInfo? info)
    {
        if (!_wantsInfo)
            return;
        if (info != null)
            connectServer(info);
        else
            reconnectServer();
    }

    internal void _onChatServerConnectSucceed()
    {
        _isConnecting = false;
        onConnectSucceed?.Invoke();
    }

    internal void _onDisconnected()
    {
        onDisconnected?.Invoke();
        reconnectServer();
    }

    /// <summary>Connects again after a while, with a new code.</summary>
    internal void reconnectServer()
    {
        disconnectServer();
        _retry.Later(() =>
        {
            _wantsInfo = true;
            Send(new GC2GS_025_009_ReqChatConnectInfo());
        });
    }
}
