/*
 * Lets a game reach a StandInHost through a loopback socket instead of direct calls. One
 * background loop accepts a single connection, then reads a request, has the host carry it out and
 * writes the answer under the request's id. What the host has to say by itself goes out on the
 * same line with id 0, from whichever thread raised NewsCame. Port is set once the constructor is
 * done, so the object must exist before the game is told where to connect.
 */
using System.Net;
using System.Net.Sockets;
using Client.Platform.Bridge;

namespace Client.Platform.StandIn;

/// <summary>Serves the stand-in behind a socket of this machine, to the one game that comes first.</summary>
public sealed class SocketHost : IDisposable
{
    readonly StandInHost _host;
    readonly LocalTraffic _traffic = World.Current.Main.Traffic;
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    /// <summary>
    /// Covers taking a message and writing it as one step. Otherwise one thread could take a call,
    /// another the release behind it, and the second write first.
    /// </summary>
    readonly Lock _telling = new();
    PackStream? _line;

    public SocketHost(StandInHost host)
    {
        _host = host;
        // Port 0 asks the system for a free one, which is known only after this start.
        _listener.Start();
        Port = ((IPEndPoint)_listener.LocalEndpoint).Port;
        _traffic.Serve(Port);
        host.NewsCame += Tell;
        // The game's thread waits for each answer, so that it can't give it.
        _ = Task.Run(Serve);
    }

    public int Port { get; }

    /// <summary>
    /// Can run more than once, from the owner, from Serve's end and from a failed write. Ending the
    /// listener makes a waiting accept throw, which Serve catches.
    /// </summary>
    public void Dispose()
    {
        _listener.Dispose();
        _line?.Dispose();
    }

    async Task Serve()
    {
        try
        {
            var socket = await _listener.AcceptSocketAsync();
            // Ends the listening but not the accepted socket, so that a second game finds nobody.
            _listener.Dispose();
            socket.NoDelay = true;
            _line = new PackStream(_traffic.Open(socket));
            while (true)
            {
                var (id, message) = await _line.Read();
                _line.Write(id, Answer(message));
            }
        }
        catch (Exception fault) when (fault is IOException or SocketException or ObjectDisposedException or InvalidOperationException)
        {
            Log.Debug($"The stand-in serves no more: {fault.Message}");
        }
        finally
        {
            Dispose();
        }
    }

    SocketMessage Answer(SocketMessage message)
    {
        var target = message.@ref ?? GlobalDefine.REF_DEFAULT;
        var answer = new SocketMessage { type = SocketMessage.Return };
        if (message.type == SocketMessage.UnRef)
        {
            _host.unref(target);
            return answer;
        }
        var (value, error) = _host.invoke(target, message.func ?? "", message.Arguments());
        answer.value = value;
        // The host marks success with an empty error, which becomes null here. An unknown object 7
        // gives no value and an error with code 500.
        answer.error = error == "" ? null : error;
        return answer;
    }

    void Tell()
    {
        try
        {
            // A release must not overtake the call before it.
            lock (_telling)
                while (_host.consume() is { } news)
                    _line?.Write(0, news.messageType == NativeMessage.UnRef
                        ? SocketMessage.Releasing(news.@ref)
                        : SocketMessage.Calling(news.@ref, news.funcName, news.@params ?? []));
        }
        catch (IOException)
        {
            Dispose();
        }
    }
}
