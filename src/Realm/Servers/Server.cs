using System.Net;
using System.Net.Sockets;

namespace Realm.Servers;

/// <summary>Listens on a port of this machine. Each connection begins with the client's greeting.</summary>
abstract class Server(LocalRealm realm)
{
    static long s_lastSocketId;

    readonly HashSet<Line> _lines = [];
    TcpListener? _listener;

    /// <summary>The same after a stop and a new start, unless somebody else has taken it.</summary>
    public int Port { get; set; }

    protected LocalRealm Realm => realm;

    public void Start()
    {
        if (_listener != null)
            return;
        try
        {
            _listener = Listen(Port);
        }
        catch (SocketException) when (Port != 0)
        {
            _listener = Listen(0);
        }
        Port = ((IPEndPoint)_listener.LocalEndpoint).Port;
        realm.Main.Traffic.Serve(Port);
        _ = Accept(_listener);
    }

    public void Stop()
    {
        _listener?.Dispose();
        _listener = null;
        realm.Main.Traffic.Leave(Port);
        Cut();
    }

    public void Cut()
    {
        foreach (var line in _lines.ToArray())
            line.Cut();
    }

    /// <summary>Serves one client until its connection ends. Without an answer to the greeting it is refused.</summary>
    protected abstract Task Serve(Line line, C2S_BasicClientVerifyInfo greeting);

    protected static void Welcome(Line line, string text = "") =>
        line.Send(new S2C_BasicClientVerifyResult(++s_lastSocketId, text).makePackage());

    static TcpListener Listen(int port)
    {
        var listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
        return listener;
    }

    async Task Accept(TcpListener listener)
    {
        while (true)
            try
            {
                var socket = await listener.AcceptSocketAsync();
                if (_listener != listener)
                {
                    // It came just when the server was closed.
                    socket.Dispose();
                    return;
                }
                _ = Serve(socket);
            }
            catch (Exception fault) when (fault is SocketException or ObjectDisposedException or InvalidOperationException)
            {
                if (_listener != listener)
                    return;
                Log.Error(GetType().Name, fault);
            }
    }

    async Task Serve(Socket socket)
    {
        using var line = new Line(realm, socket);
        _lines.Add(line);
        try
        {
            if (await line.Read() is not { } frame)
                return;
            var greeting = new C2S_BasicClientVerifyInfo();
            greeting.readPackage(frame);
            await Serve(line, greeting);
        }
        catch (Exception fault)
        {
            Log.Error(GetType().Name, fault);
        }
        finally
        {
            _lines.Remove(line);
        }
    }
}
