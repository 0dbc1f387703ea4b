using System.Net;
using System.Net.Security;
using System.Net.Sockets;

namespace Client.Net;

/// <summary>
/// A connection to a server, for one use. Workers connect, send and receive; what has happened and what has arrived
/// reaches the hooks on the main thread, in its order.
/// </summary>
public abstract class _AKVBasicClient : _IKVProtocolDealer
{
    const int ConnectTimeoutMs = 5500;

    /// <summary>Seconds. A refused connection is reported no sooner, which paces those who try again.</summary>
    const double LeastConnectTime = 0.5;

    /// <summary>Seconds.</summary>
    const double HandshakeTimeout = 10;

    static readonly Static<FrameCounts> s_counts = new(static () => new FrameCounts());
    static int s_serialize;

    readonly MainThread _main = World.Current.Main;
    readonly KVMonoTaskMgr _pump = KVMonoTaskMgr.instance;
    readonly Lock _gate = new();
    readonly FrameStream _frames;
    readonly Queue<object> _arrived = new();
    bool _isStarted, _isOver;

    protected _AKVBasicClient(string connectIP, int connectPort, int clientType, string username, string? userPassword, string customMsg)
    {
        getConnectIP = connectIP;
        getConnectPort = connectPort;
        getClientType = clientType;
        getUserName = username;
        getUserPassword = userPassword;
        getCustomMsg = customMsg;
        _frames = new FrameStream(Counts) { Busy = _main.Busy };
    }

    /// <summary>A new connection to the same server with the same words.</summary>
    protected _AKVBasicClient(_AKVBasicClient other)
        : this(other.getConnectIP, other.getConnectPort, other.getClientType, other.getUserName, other.getUserPassword, other.getCustomMsg)
    {
    }

    /// <summary>Of all connections since the start.</summary>
    public static FrameCounts Counts => s_counts.Value;

    public int serialzie { get; } = Interlocked.Increment(ref s_serialize);

    /// <summary>The server's number for this connection; 0 before the handshake.</summary>
    public long getSocketID { get; private set; }

    public string getConnectIP { get; }
    public int getConnectPort { get; }
    public int getClientType { get; }
    public string getUserName { get; }
    public string? getUserPassword { get; }
    public string getCustomMsg { get; }
    public ClientStat getClientStat { get; private set; }

    /// <summary>Closed, by either side.</summary>
    public bool isExit { get; private set; }

    /// <summary>Closed by its owner, who wants to hear no more of it.</summary>
    internal bool IsLoggedOut { get; private set; }

    public void login()
    {
        if (_isStarted)
            return;
        _isStarted = true;
        _pump.addNextFrameTask(new KVBasicClientMesDealMonoTask(this));
        // Virtual time waits until the server has been greeted, or can't be.
        var busy = _main.Busy();
        _ = Task.Run(() => Live(busy));
    }

    /// <summary>Closes the connection without another word to the hooks.</summary>
    public void logout()
    {
        lock (_gate)
            IsLoggedOut = isExit = true;
        _frames.Dispose();
    }

    /// <summary>Before the connection stands, messages wait for it.</summary>
    /// <exception cref="ProtocolException">The message has no wire form.</exception>
    public void sendMes(_IKVProtocolStructure? mes)
    {
        if (mes != null)
            _frames.Send(mes);
    }

    public void sendMes(byte[]? mes)
    {
        if (mes != null)
            _frames.Send(mes);
    }

    /// <summary>A message has arrived.</summary>
    public abstract void receiveMes(byte[] mes);

    public abstract void InitFail();

    /// <summary>The server can't be reached.</summary>
    public abstract void ConnectFail();

    /// <summary>The server refuses the login.</summary>
    public abstract void LoginFail();

    /// <summary>The connection broke after the login.</summary>
    public abstract void Disconnect(DisconnectReason reason);

    public abstract void LoginSuc(string? customRetMsg);

    /// <summary>Asked on a worker before anything is connected; false gives up.</summary>
    protected abstract bool _onInitConnection();

    /// <summary>Beyond this machine nobody may read along.</summary>
    protected virtual bool NeedsTls(IPAddress server) => !IPAddress.IsLoopback(server);

    /// <summary>The server runs on this machine, which no network is needed for.</summary>
    protected bool IsLocal { get; private set; }

    protected virtual SslClientAuthenticationOptions TlsOptions => new() { TargetHost = getConnectIP };

    /// <summary>Hands on what has arrived; false once nothing more can come.</summary>
    internal bool Deliver()
    {
        while (!IsLoggedOut)
        {
            object? one;
            lock (_arrived)
                if (!_arrived.TryDequeue(out one))
                    return !_isOver;
            try
            {
                if (one is byte[] body)
                    receiveMes(body);
                else
                    ((Action)one)();
            }
            catch (Exception fault)
            {
                Log.Error($"{GetType().Name}", fault);
            }
        }
        return false;
    }

    void Arrive(object bodyOrHook, bool isLast = false)
    {
        lock (_arrived)
        {
            _arrived.Enqueue(bodyOrHook);
            _isOver |= isLast;
        }
    }

    async Task Live(IDisposable busy)
    {
        using (busy)
        {
            if (!_onInitConnection())
            {
                Arrive((Action)InitFail, isLast: true);
                return;
            }
            getClientStat = ClientStat.INIT;
            if (!await Connect())
                return;
        }
        try
        {
            while (await _frames.Read() is { } body)
                Receive(body);
            End(DisconnectReason.DATA_EMPTY);
        }
        catch (ProtocolException fault)
        {
            Log.Error($"Connect : {getConnectIP}:{getConnectPort} {fault.Message}");
            End(getClientStat == ClientStat.CONNECTED ? DisconnectReason.READING_VERIFY_ERROR : DisconnectReason.READING_ERROR);
        }
        catch (Exception)
        {
            End(DisconnectReason.READING_ERROR);
        }
    }

    async Task<bool> Connect()
    {
        var start = Time.Real;
        try
        {
            var hello = new C2S_BasicClientVerifyInfo(getClientType, getUserName, getUserPassword!, getCustomMsg).makePackage();
            var stream = await OpenStream();
            getClientStat = ClientStat.CONNECTED;
            _frames.Open(stream, hello);
            _pump.addMonoTask(new KVBasicClientErrMonoTask(CheckHandshake), HandshakeTimeout);
            return true;
        }
        catch (Exception fault)
        {
            if (!IsLoggedOut)
                Log.Error($"Connect {getConnectIP}:{getConnectPort} Fail Mes: {fault.Message}");
            _pump.addMonoTask(new KVBasicClientErrMonoTask(() => End(DisconnectReason.NONE)), start + LeastConnectTime - Time.Real);
            return false;
        }
    }

    async Task<Stream> OpenStream()
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            using var timeout = new CancellationTokenSource(ConnectTimeoutMs);
            await socket.ConnectAsync(getConnectIP, getConnectPort, timeout.Token);
            var stream = _main.Traffic.Open(socket);
            var server = ((IPEndPoint)socket.RemoteEndPoint!).Address;
            IsLocal = IPAddress.IsLoopback(server);
            if (!NeedsTls(server))
                return stream;
            var tls = new SslStream(stream);
            await tls.AuthenticateAsClientAsync(TlsOptions, timeout.Token);
            return tls;
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    void Receive(byte[] body)
    {
        if (getClientStat == ClientStat.LOGIN)
        {
            Arrive(body);
            return;
        }
        var result = new S2C_BasicClientVerifyResult();
        result.readPackage(body);
        lock (_gate)
        {
            // It may have been given up at this very moment.
            if (isExit)
                return;
            getSocketID = result.socketID;
            getClientStat = ClientStat.LOGIN;
            Arrive(() => LoginSuc(result.customRetMsg));
        }
    }

    void CheckHandshake()
    {
        if (getClientStat == ClientStat.CONNECTED)
            End(DisconnectReason.READING_ERROR);
    }

    /// <summary>Ends the connection. Only the first reason counts.</summary>
    void End(DisconnectReason reason)
    {
        ClientStat stat;
        lock (_gate)
        {
            if (isExit)
                return;
            isExit = true;
            stat = getClientStat;
            getClientStat = ClientStat.DISCONNECTED;
        }
        Arrive(stat switch
        {
            ClientStat.LOGIN => () => Disconnect(reason),
            ClientStat.CONNECTED when reason != DisconnectReason.READING_ERROR => LoginFail,
            _ => (Action)ConnectFail,
        }, isLast: true);
        _frames.Dispose();
    }
}
