/*
 * Opens the single connection to the host and sees to its end. The constructor either connects or
 * listens, and both ways lead to Begin, which wraps the socket in a PackStream and starts
 * ReceiveMessage as a task. Failures of reading, writing and accepting, as well as Close, come
 * together in End, where the first reason wins. A set _end is final: Begin then refuses a new line
 * and Send throws.
 */
using System.Net;
using System.Net.Sockets;

namespace Client.Platform.Bridge;

/// <summary>
/// Reaches a host over a socket of this machine, whichever of the two listens. There is one connection, and none after it.
/// </summary>
public sealed partial class SocketNative : INative, ITcpController
{
    const int Backlog = 20;

    readonly CrossHolder _bridge;
    readonly TcpParams _settings;
    readonly LocalTraffic _traffic = World.Current.Main.Traffic;
    readonly Socket _socket;
    readonly Lock _gate = new();
    PackStream? _line;

    /// <summary>Why the connection has ended; null until then.</summary>
    string? _end;

    public SocketNative(CrossHolder bridge, TcpParams tcpParams)
    {
        _bridge = bridge;
        _settings = tcpParams;
        _socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            if (!IPAddress.TryParse(tcpParams.Ip, out var address) || $"{address}" != tcpParams.Ip || !IPAddress.IsLoopback(address))
                throw new ArgumentException($"'{tcpParams.Ip}' is no loopback address");
            Port = tcpParams.Type == 0 ? Connect(new(address, tcpParams.Port)) : Listen(new(address, tcpParams.Port));
        }
        catch (Exception fault)
        {
            Log.Error(nameof(SocketNative), fault);
            _socket.Dispose();
            throw;
        }
        // Comes after Port is set, so the receiver can read the chosen port at once.
        tcpParams.ControllerGetter?.Invoke(this);
    }

    public int Port { get; }

    public void Close() => End("the game has closed the connection");
    public void Dispose() => Close();

    int Connect(IPEndPoint host)
    {
        _socket.Connect(host);
        Begin(_socket);
        return host.Port;
    }

    int Listen(IPEndPoint here)
    {
        _socket.Bind(here);
        _socket.Listen(Backlog);
        // Read after Bind, when a requested port 0 has become a real one, and before Accept
        // starts, because Accept disposes this socket once a host is there.
        var port = ((IPEndPoint)_socket.LocalEndPoint!).Port;
        _ = Task.Run(Accept);
        return port;
    }

    async Task Accept()
    {
        try
        {
            Socket host;
            // Whoever comes second would get the answers that are meant for the first.
            using (_socket)
                host = await _socket.AcceptAsync();
            Begin(host);
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
        {
            // Close disposes the listening socket, which makes a pending accept throw. End then
            // gives false and nothing is logged.
            if (End(fault.Message))
                Log.Error(nameof(Accept), fault);
        }
    }

    void Begin(Socket socket)
    {
        socket.NoDelay = true;
        Log.Debug($"已接收到连接{socket.RemoteEndPoint}, connected: {socket.Connected}");
        var line = new PackStream(_traffic.Open(socket));
        lock (_gate)
        {
            // The game may have closed while the host was being accepted. The new line is then
            // dropped without a reader or OnConnected.
            if (_end != null)
            {
                line.Dispose();
                return;
            }
            _line = line;
            // Queued while the lock is held: End needs the same lock before it queues
            // OnDisconnected, so the two callbacks keep their order.
            _bridge.Pump.Once(() => _settings.OnConnected?.Invoke());
        }
        _ = Task.Run(() => ReceiveMessage(line));
    }

    /// <returns>False if it had ended before.</returns>
    bool End(string reason)
    {
        lock (_gate)
        {
            if (_end != null)
                return false;
            // Set before the waiters are completed, because Invoke reads it for its exception as
            // soon as it wakes.
            _end = reason;
            foreach (var waiter in _waiters.Values)
                waiter.Answer.TrySetResult(null);
            _waiters.Clear();
        }
        // Needs no lock, since Begin doesn't change _line once _end is set. Disposing it makes a
        // pending read or write fail, and the End which follows from that does nothing.
        _line?.Dispose();
        _socket.Dispose();
        _bridge.Pump.Once(() => _bridge.Engine.Abandon(reason));
        _bridge.Pump.Once(() => _settings.OnDisconnected?.Invoke(reason));
        return true;
    }
}
