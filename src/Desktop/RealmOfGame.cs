using System.Diagnostics;
using Client.Net;
using Engine;
using Realm;
using Realm.Cdn;
using Realm.Hosting;

namespace Desktop;

/// <summary>
/// The local realm that a game plays on. Headless it lives in the game's process and shares its clock; otherwise it is a
/// process of its own, which games with the same data folder share.
/// </summary>
sealed class RealmOfGame : IDisposable
{
    readonly LocalRealm? _realm;
    readonly Task<RealmLink>? _link;
    CdnServer? _content;

    public RealmOfGame(Options options)
    {
        if (!options.Headless)
        {
            _link = Join(options.Data);
            return;
        }
        _realm = new LocalRealm(options.Data);
        _ = Open(_realm);
    }

    /// <summary>Runs a realm alone until it is interrupted, or its games have gone.</summary>
    public static int RunAlone(Options options)
    {
        if (RealmProcess.Run(options.Data, options.ForGames))
            return 0;
        Console.Error.WriteLine($"A realm already runs in {options.Data}");
        return options.ForGames ? 0 : 1;
    }

    /// <summary>Obeys a line of the driver that is meant for the realm.</summary>
    public async Task<string> Tell(string[] words)
    {
        try
        {
            return _realm?.Obey(words) ?? await (await _link!).Tell(words);
        }
        catch (ArgumentException fault)
        {
            throw new DriverFault(fault.Message);
        }
    }

    public void Dispose()
    {
        _realm?.Dispose();
        // Its own waits must not come back to this thread, which waits for them.
        if (_content != null)
            Task.Run(async () => await _content.DisposeAsync()).Wait();
        if (_link?.IsCompletedSuccessfully == true)
            _link.Result.Dispose();
    }

    async Task Open(LocalRealm realm)
    {
        using var busy = World.Current.Main.Busy();
        _content = await RealmContent.Start(realm);
        LocalServers.Use(new LocalServers(realm.LoginPort, _content.Address));
    }

    static async Task<RealmLink> Join(string folder)
    {
        try
        {
            var link = await Task.Run(() => RealmLink.Join(folder, () => Start(folder)));
            LocalServers.Use(new LocalServers(link.Address.LoginPort, link.Address.Content));
            return link;
        }
        catch (Exception fault)
        {
            Log.Error("The local realm", fault);
            LocalServers.Fail(fault);
            throw;
        }
    }

    static void Start(string folder)
    {
        // What it has to say is in its log, and it may outlive this game: so it gets none of its console.
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        };
        // This program again, by the host that runs it where it isn't one of its own.
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
            start.ArgumentList.Add(Environment.GetCommandLineArgs()[0]);
        foreach (var word in (string[])["--realm", "--for-games", "--data", folder])
            start.ArgumentList.Add(word);
        Process.Start(start)?.Dispose();
    }
}
