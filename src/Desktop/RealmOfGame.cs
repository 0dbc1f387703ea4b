using System.Diagnostics;
using Client.Net;
using Client.Player;
using Engine;
using Realm;
using Realm.Hosting;
using Realm.Storage;

namespace Desktop;

/// <summary>
/// The local realm that a game plays on. Headless and in a walk it lives in the game's process and shares its clock; otherwise,
/// and wherever another has the world open, it is a process of its own, which games with the same data folder share.
/// </summary>
sealed class RealmOfGame : IDisposable
{
    /// <summary>A realm that dies so often within so many seconds is left dead.</summary>
    const int MostDeaths = 5, DeathsWithin = 60;

    static readonly TimeSpan s_lookout = TimeSpan.FromSeconds(1);

    readonly string _folder;
    readonly WorldLock? _world;
    HostedRealm? _host;
    Task<RealmLink>? _link;
    bool _isDisposed;

    /// <summary>Seeks it, which takes its time while the window opens.</summary>
    public RealmOfGame(Options options)
    {
        _folder = options.Data;
        _world = options.Headless || options.IsWalk ? WorldFault.Explained(_folder, () => WorldLock.TryTake(_folder)) : null;
        _link = _world == null ? Join(_folder) : null;
    }

    /// <summary>Others play on it too, so the game has to keep pace with the clock.</summary>
    public bool IsShared => _world == null;

    /// <summary>Lets the game play on it.</summary>
    public void Open()
    {
        if (_world == null)
        {
            LocalServers.Use(FindProcess);
            World.Current.Main.Post(Watch);
            return;
        }
        _host = WorldFault.Explained(_folder, () => new HostedRealm(_world, Build.Stamp));
        _host.Joined += Time.KeepPace;
        LocalServers.Use(() => Task.FromResult(ServersAt(_host.Address)));
    }

    /// <summary>Runs a realm alone until it is interrupted, or its games have gone.</summary>
    public static int RunAlone(Options options)
    {
        var hasRun = WorldFault.Explained(options.Data, () => RealmProcess.Run(options.Data, Build.Stamp, options.ForGames, () =>
            Console.WriteLine($"The realm is ready for the games that are started with --data {options.Data}")));
        if (hasRun)
            return 0;
        if (RealmAddress.OtherPath(options.Data) is { } other)
            throw new ArgumentException(WorldFault.IsElsewhere(options.Data, other));
        var process = RealmAddress.Read(options.Data) is { } address ? $" as process {address.Process}" : "";
        Console.Error.WriteLine($"A realm already runs in {options.Data}{process}. Games with the same --data find it.");
        return options.ForGames ? 0 : 1;
    }

    /// <summary>Obeys a line of the driver that is meant for the realm.</summary>
    public async Task<string> Tell(string[] words)
    {
        if (words is ["for", "me", ..])
            words[1] = $"{ZRPlayer.instance.cid}";
        try
        {
            return _host?.Realm.Obey(words) ?? await (await _link!).Tell(words);
        }
        catch (Exception fault) when (fault is ArgumentException or IOException)
        {
            throw new DriverFault(fault.Message);
        }
    }

    public void Dispose()
    {
        _isDisposed = true;
        _host?.IsToBeReplaced = _host.Games > 0;
        _host?.Dispose();
        if (_link?.IsCompletedSuccessfully == true)
            _link.Result.Dispose();
    }

    static LocalServers ServersAt(RealmAddress address) => new(address.LoginPort, address.Content, address.PackageKey);

    async Task<LocalServers> FindProcess()
    {
        if (_link!.IsFaulted)
        {
            _link = Join(_folder);
            Watch();
        }
        return ServersAt((await _link).Address);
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
                if (_isDisposed || deaths.Count(death => death > Time.Real - DeathsWithin) > MostDeaths)
                    return;
                Log.Warning("The realm has ended");
                // Whoever has ended it on purpose starts it again.
                while (RealmAddress.Read(_folder) == null)
                {
                    await Task.Delay(s_lookout);
                    if (_isDisposed)
                        return;
                }
                _link = Join(_folder);
                link = await _link;
                Log.Info("The realm is back");
                ConnectionScreen.Current.StartOver();
            }
        }
        catch (IOException fault)
        {
            Log.Warning(fault.Message);
        }
    }

    /// <summary>Finds the process of the folder's realm, or starts one.</summary>
    static Task<RealmLink> Join(string folder) => Task.Run(async () =>
    {
        Process? realm = null;
        var complaint = "";
        try
        {
            return await RealmLink.Join(folder, Build.Stamp, () => realm = Start(folder, line => complaint = line ?? complaint));
        }
        catch (OtherBuildException)
        {
            throw new IOException(WorldFault.IsOlder);
        }
        catch (IOException) when (realm is { HasExited: true })
        {
            // Until all that it has said is here.
            realm.WaitForExit();
            throw new IOException(complaint);
        }
    });

    /// <param name="hear">Gets the lines of its errors, and null at their end.</param>
    static Process Start(string folder, Action<string?> hear)
    {
        // It may outlive this game, so it gets none of its console.
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true, CreateNoWindow = true,
        };
        // This program again, by the host that runs it where it isn't one of its own.
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
            start.ArgumentList.Add(Environment.GetCommandLineArgs()[0]);
        foreach (var word in (string[])["--realm", "--for-games", "--data", folder])
            start.ArgumentList.Add(word);
        // A profiler that waits for this game knows nothing of the realm, which would wait for it in vain.
        start.Environment.Remove("DOTNET_DiagnosticPorts");
        var realm = Process.Start(start)!;
        realm.ErrorDataReceived += (_, line) => hear(line.Data);
        realm.BeginErrorReadLine();
        return realm;
    }
}
