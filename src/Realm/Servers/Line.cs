using System.Net.Sockets;

namespace Realm.Servers;

/// <summary>A client's connection to one of the servers.</summary>
sealed class Line : IDisposable
{
    readonly MainThread _main;
    readonly Turns _turns;
    readonly Trouble _trouble;
    readonly TroubledStream _stream;
    readonly FrameStream _frames;
    double _due;

    public Line(LocalRealm realm, Socket socket)
    {
        _main = realm.Main;
        _turns = realm.Turns;
        _trouble = realm.Trouble;
        socket.NoDelay = true;
        _stream = new TroubledStream(_main.Traffic.Open(socket), socket, _trouble);
        _frames = new FrameStream { Busy = _main.Busy };
        _frames.Open(_stream);
    }

    /// <summary>The next frame; null once the connection has ended.</summary>
    public async Task<byte[]?> Read()
    {
        try
        {
            return await _frames.Read();
        }
        catch (Exception fault) when (fault is IOException or SocketException or ObjectDisposedException)
        {
            return null;
        }
        catch (ProtocolException fault)
        {
            Log.Warning($"A client sends {fault.Message}");
            return null;
        }
    }

    public void Send(_IKVProtocolStructure message) => Send(message.makeFullPackage());

    /// <summary>Nothing leaves before what it tells of is saved.</summary>
    public void Send(byte[] frame) => _turns.WhenSaved(() => Write(frame));

    void Write(byte[] frame)
    {
        // Nothing overtakes what is late.
        _due = Math.Max(_due, Time.Real + _trouble.Delay);
        if (_due > Time.Real)
            _main.After(_due - Time.Real, () => _frames.Send(frame));
        else
            _frames.Send(frame);
    }

    /// <summary>Breaks the connection as a failing network does.</summary>
    public void Cut() => _stream.Cut();

    public void Dispose() => _frames.Dispose();
}
