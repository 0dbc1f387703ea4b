using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Realm.Hosting;

/// <summary>
/// Takes commands, a line each, from whoever begins with the key. The games that play here stay connected to it, so it
/// knows when the last one has gone.
/// </summary>
sealed class CommandServer : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly LocalRealm _realm;
    readonly List<TcpClient> _games = [];

    public CommandServer(LocalRealm realm)
    {
        _realm = realm;
        _listener.Start();
        _ = Accept();
    }

    public string Key { get; } = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    /// <summary>Connected now.</summary>
    public int Games => _games.Count;

    /// <summary>Ever connected.</summary>
    public bool HadGames { get; private set; }

    public event Action? Joined;

    public void Dispose()
    {
        _listener.Dispose();
        _games.ForEach(static game => game.Dispose());
    }

    async Task Accept()
    {
        try
        {
            while (true)
                _ = Serve(await _listener.AcceptTcpClientAsync());
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
        {
            // The realm has ended.
        }
    }

    async Task Serve(TcpClient client)
    {
        using var _ = client;
        var stream = client.GetStream();
        var lines = new CommandLines(stream);
        using var answers = new StreamWriter(stream, new UTF8Encoding(false)) { AutoFlush = true };
        try
        {
            var key = Encoding.UTF8.GetBytes(await lines.Read() ?? "");
            if (!CryptographicOperations.FixedTimeEquals(key, Encoding.UTF8.GetBytes(Key)))
                return;
            _games.Add(client);
            HadGames = true;
            Joined?.Invoke();
            try
            {
                await answers.WriteLineAsync("+");
                while (await lines.Read() is { } line)
                    await answers.WriteLineAsync(Obey(line));
            }
            finally
            {
                _games.Remove(client);
            }
        }
        catch (Exception fault) when (fault is IOException or ObjectDisposedException)
        {
            // The game has ended, or the realm.
        }
    }

    /// <returns>One line: "+" and an answer, or "-" and what is wrong.</returns>
    string Obey(string line)
    {
        try
        {
            return "+" + OneLine(_realm.Obey(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
        }
        catch (Exception fault)
        {
            return "-" + OneLine(fault.Message);
        }
    }

    static string OneLine(string text) => text.Replace('\n', RealmLink.LineBreak);
}
