using System.Diagnostics;
using Client.Net;
using Client.Player;
using Engine;
using Realm;
using Realm.Cdn;
using Realm.Hosting;

namespace Desktop;

/// <summary>
/// The local realm that a game plays on. Headless and in a walk it lives in the game's process and shares its clock; otherwise,
/// and wherever one runs already, it is a process of its own, which games with the same data folder share.
/// </summary>
sealed class RealmOfGame : IDisposable
{
    /// <summary>A realm that dies so often within so many seconds is left dead.</summary>
    const int MostDeaths = 5, DeathsWithin = 60;

    readonly string _folder;
    readonly LocalRealm? _realm;
    Task<RealmLink>? _link;
    CdnServer? _content;
    bool _isDisposed;

    /// <param name="link">To the realm's process; null for one that lives here.</param>
    public RealmOfGame(Options options, Task<RealmLink>? link)
    {
        _folder = options.Data;
        if (link == null)
        {
            _realm = new LocalRealm(_folder);
            LocalServers.Use(Open);
            return;
        }
        _link = link;
        LocalServers.Use(FindProcess);
        World.Current.Main.Post(Watch);
    }

    /// <summary>Whether the game's realm is a process of its own, with whose clock it has to keep pace.</summary>
    public static bool IsShared(Options options) => !options.Headless && !options.IsWalk || RealmAddress.Read(options.Data) != null;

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
        if (words is ["for", "me", ..])
            words[1] = $"{ZRPlayer.instance.cid}";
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
        _isDisposed = true;
        _realm?.Dispose();
        // Its own waits must not come back to this thread, which waits for them.
        if (_content != null)
            Task.Run(async () => await _content.DisposeAsync()).Wait();
        if (_link?.IsCompletedSuccessfully == true)
            _link.Result.Dispose();
    }

    async Task<LocalServers> Open()
    {
        using var busy = World.Current.Main.Busy();
        _content ??= await RealmContent.Start(_realm!);
        return new LocalServers(_realm!.LoginPort, _content.Address, _realm.Publisher.PublicKey);
    }

    async Task<LocalServers> FindProcess()
    {
        if (_link!.IsFaulted)
        {
            _link = Join(_folder);
            Watch();
        }
        var address = (await _link).Address;
        return new LocalServers(address.LoginPort, address.Content, address.PackageKey);
    }

    /// <summary>Starts a realm that has died again, and brings the player back.</summary>
    async void Watch()
    {
        var deaths = new List<double>();
        try
        {
            var link = await _link!;
            while (true)
            {
                await link.Ended;
                link.Dispose();
                deaths.Add(Time.Real);
                // One that was meant to end has taken its address with it.
                if (_isDisposed || RealmAddress.Read(_folder) == null || deaths.Count(death => death > Time.Real - DeathsWithin) > MostDeaths)
                    return;
                Log.Warning("The realm has died and is started again");
                link = await (_link = Join(_folder));
                ConnectionScreen.Current.StartOver();
            }
        }
        catch (IOException fault)
        {
            Log.Warning(fault.Message);
        }
    }

    /// <summary>Finds the process of the folder's realm, or starts one.</summary>
    public static Task<RealmLink> Join(string folder) => Task.Run(() => RealmLink.Join(folder, () => Start(folder)));

    static Process Start(string folder)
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
        // A profiler that waits for this game knows nothing of the realm, which would wait for it in vain.
        start.Environment.Remove("DOTNET_DiagnosticPorts");
        return Process.Start(start)!;
    }
}
