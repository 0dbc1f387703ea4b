using System.Diagnostics;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Realm.Hosting;

/// <summary>A game's line to the realm process that it plays on, which goes on as long as some game holds one.</summary>
public sealed class RealmLink : IDisposable
{
    /// <summary>Parts the lines of an answer, which itself is one.</summary>
    internal const char LineBreak = '\v';

    /// <summary>A minute, since a busy machine takes its time.</summary>
    const int Tries = 6000, PauseMs = 10;

    /// <summary>The realm of an older game has these seconds to end, as it does when that game was just closed.</summary>
    const int OtherBuildTries = 20, OtherBuildPauseMs = 100;

    readonly TcpClient _client;
    readonly Channel<string> _answers = Channel.CreateUnbounded<string>();
    readonly StreamWriter _lines;
    readonly SemaphoreSlim _turn = new(1);

    RealmLink(TcpClient client, RealmAddress address)
    {
        _client = client;
        Address = address;
        _lines = new StreamWriter(client.GetStream()) { AutoFlush = true };
        Ended = Listen();
    }

    public RealmAddress Address { get; }

    /// <summary>The line is gone, from either side.</summary>
    public Task Ended { get; }

    /// <summary>Joins the realm of the folder, or starts one.</summary>
    /// <param name="build">The game's own.</param>
    /// <param name="start">Starts a realm process for the folder.</param>
    /// <exception cref="OtherBuildException">The folder's realm runs, and is of another build.</exception>
    public static async Task<RealmLink> Join(string folder, string build, Func<Process> start)
    {
        Process? realm = null;
        var others = 0;
        for (var i = 0; i < Tries && realm is not { HasExited: true, ExitCode: not 0 }; i++)
        {
            if (await TryJoin(folder).ConfigureAwait(false) is { } link)
            {
                if (link.Address.Build == build)
                    return link;
                link.Dispose();
                if (++others == OtherBuildTries)
                    throw new OtherBuildException();
                await Task.Delay(OtherBuildPauseMs).ConfigureAwait(false);
                continue;
            }
            // One that has ended well has met another, which may have been about to end.
            if (realm?.HasExited != false)
                realm = start();
            await Task.Delay(PauseMs).ConfigureAwait(false);
        }
        throw new IOException($"no realm could be started in {folder}");
    }

    /// <returns>What the realm says to the command.</returns>
    /// <exception cref="ArgumentException">It doesn't understand.</exception>
    public async Task<string> Tell(string[] words)
    {
        await _turn.WaitAsync();
        try
        {
            await _lines.WriteLineAsync(string.Join(' ', words));
            return (await Answer())?.Replace(LineBreak, '\n') switch
            {
                ['+', .. var answer] => answer,
                { Length: > 0 } refusal => throw new ArgumentException(refusal[1..]),
                _ => throw new IOException("the realm has ended")
            };
        }
        finally
        {
            _turn.Release();
        }
    }

    public void Dispose() => _client.Dispose();

    /// <summary>Null once the line is gone.</summary>
    async Task<string?> Answer() =>
        await _answers.Reader.WaitToReadAsync().ConfigureAwait(false) && _answers.Reader.TryRead(out var line) ? line : null;

    async Task Listen()
    {
        using var lines = new StreamReader(_client.GetStream());
        try
        {
            while (await lines.ReadLineAsync().ConfigureAwait(false) is { } line)
                _answers.Writer.TryWrite(line);
        }
        catch (Exception fault) when (fault is IOException or ObjectDisposedException)
        {
            // That is an end too.
        }
        _answers.Writer.Complete();
    }

    static async Task<RealmLink?> TryJoin(string folder)
    {
        if (RealmAddress.Read(folder) is not { } address)
            return null;
        var client = new TcpClient();
        try
        {
            // The file may be left from a realm that crashed, and its port be another's now: only the right one knows the key.
            await client.ConnectAsync("127.0.0.1", address.CommandPort).ConfigureAwait(false);
            var link = new RealmLink(client, address);
            await link._lines.WriteLineAsync(address.Key).ConfigureAwait(false);
            if (await link.Answer().WaitAsync(TimeSpan.FromSeconds(5)).ConfigureAwait(false) == "+")
                return link;
        }
        catch (Exception fault) when (fault is SocketException or IOException or TimeoutException or ObjectDisposedException)
        {
            // No realm runs there.
        }
        client.Dispose();
        return null;
    }
}
