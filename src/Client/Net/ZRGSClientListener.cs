namespace Client.Net;

public enum EZRGSLoginType { NORMAL = 0, WITH_RELOGIN_KEY = 1 }

/// <summary>
/// The connection to the game server. There is one at a time; features send their requests through
/// <see cref="sendMsgByLog"/> and need not know whether it stands.
/// </summary>
public sealed partial class ZRGSClientListener : _AKVBasicClient
{
    static readonly Static<Session> s_session = new(static () => new Session());

    /// <summary>What outlives a single connection.</summary>
    sealed class Session : IDisposable
    {
        public readonly KVStepCounter LoginSteps = new();
        public readonly QXTaskHandle Retry = new();
        public ZRGSClientListener? Current;
        public EZRGSLoginType LoginType;
        public string? ReloginKey;
        public int TryCount;

        public void Dispose() => Current?.logout();
    }

    ZRGSClientListener(string connectIp, int port, string uid, string? token)
        : base(connectIp, port, (int)s_session.Value.LoginType, uid, token, ConnectionScreen.Current.HandshakeText)
    {
    }

    /// <summary>Null before the first login and while a lost connection is not yet sought again.</summary>
    public static ZRGSClientListener? instance => s_session.Value.Current;

    /// <summary>Done when the server has greeted the player after a fresh login.</summary>
    public static KVStepCounter loginStepCounter => s_session.Value.LoginSteps;

    /// <summary>With it a lost connection is resumed.</summary>
    public static string? ReloginKey => s_session.Value.ReloginKey;

    public string UID => getUserName;
    public string? Token => getUserPassword;
    public bool isLogined { get; private set; }

    /// <summary>The server has told what it lacks: requests may go out as they come.</summary>
    bool IsResumed { get; set; }

    bool IsCurrent => instance == this;

    /// <summary>A fresh login, with the words that the login server gave.</summary>
    public static void login(string connectIp, int port, string uid, string token)
    {
        Log.Hide(token);
        s_session.Value.TryCount = 0;
        s_session.Value.ReloginKey = null;
        Begin(connectIp, port, uid, token);
    }

    /// <summary>Ends the connection and every attempt to get it back.</summary>
    public static void Leave() => Replace(null);

    public static void setReloginKey(string key)
    {
        Log.Hide(key);
        s_session.Value.ReloginKey = key;
    }

    /// <summary>
    /// Sends a request. It reaches the server once, after all that were sent before it, whatever happens to the connection.
    /// </summary>
    /// <exception cref="ProtocolException">The request has no wire form.</exception>
    public static void sendMsgByLog(_IKVProtocolStructure? protocol)
    {
        if (protocol != null)
            Post(protocol);
    }

    internal static OpenRequest Post(_IKVProtocolStructure protocol)
    {
        var package = protocol.makeFullPackage();
        var serial = ZRGSMsgDealer.instance.addSendBackMsg(package);
        MessageLog.Sent(protocol);
        var request = ZRGSMsgDealer.instance.Open.Add(serial, protocol);
        if (instance is { IsResumed: true } connection)
            connection.sendMes(new GC2GS_001_022_SendSerializeMsg(serial, package));
        return request;
    }

    /// <summary>Sends a message of the session itself, which is lost with the connection.</summary>
    public static void directSendMsg(_IKVProtocolStructure protocol) => instance?.sendMes(protocol);

    public override void receiveMes(byte[] mes)
    {
        if (!IsCurrent || ZRGSUnsafeProtocolDispather.instance.DealProtocol(this, mes))
            return;
        ZRGSProtocolDispather.instance.DealProtocol(this, mes);
        Acknowledge();
    }

    /// <summary>Tells the server how many of its messages have arrived.</summary>
    void Acknowledge() => sendMes(new GC2GS_001_021_ReceivedMsg(ZRGSMsgDealer.instance.getReceivedMsgCount));

    protected override bool _onInitConnection() => true;

    static void Begin(string connectIp, int port, string uid, string? token)
    {
        s_session.Value.LoginType = EZRGSLoginType.NORMAL;
        ZRGSMsgDealer.resetMsgDealer();
        Replace(new ZRGSClientListener(connectIp, port, uid, token));
    }

    static void Replace(ZRGSClientListener? connection)
    {
        s_session.Value.Retry.cancel();
        instance?.logout();
        s_session.Value.Current = connection;
        connection?.login();
    }
}
