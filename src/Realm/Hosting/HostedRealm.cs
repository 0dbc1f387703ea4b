using Realm.Cdn;

namespace Realm.Hosting;

/// <summary>
/// A realm with its content network that other games can join, wherever it lives: realm.json in its folder leads them to it.
/// </summary>
public sealed class HostedRealm : IDisposable
{
    readonly CommandServer _commands;
    readonly CdnServer _content;

    /// <param name="build">Games of another one are to keep away.</param>
    /// <param name="outlastsPower">Each save waits for the disk, which a realm under a virtual clock has no need of.</param>
    public HostedRealm(WorldLock world, string build, bool outlastsPower = false)
    {
        var last = RealmAddress.ReadLast(world.Folder);
        if (last == null)
            RealmAddress.Forget(world.Folder);
        Realm = new LocalRealm(world, outlastsPower, last?.LoginPort ?? 0);
        _commands = new CommandServer(Realm);
        var port = Uri.TryCreate(last?.Content, UriKind.Absolute, out var address) ? address.Port : 0;
        _content = RealmContent.Start(Realm, port).GetAwaiter().GetResult();
        Address = new RealmAddress(
            RealmAddress.PlaceOf(world.Folder),
            Environment.ProcessId,
            Realm.LoginPort,
            _content.Address,
            _commands.Port,
            _commands.Key,
            Realm.Publisher.PublicKey,
            build);
        Address.Write();
    }

    public LocalRealm Realm { get; }
    public RealmAddress Address { get; }

    /// <summary>Other games that play here now.</summary>
    public int Games => _commands.Games;

    /// <summary>Another game has ever played here.</summary>
    public bool HadGames => _commands.HadGames;

    /// <summary>Raised for each other game that comes to play here.</summary>
    public event Action Joined { add => _commands.Joined += value; remove => _commands.Joined -= value; }

    /// <summary>The games that still play here are to start another realm at once, and not to wait until somebody does.</summary>
    public bool IsToBeReplaced { get; set; }

    public void Dispose()
    {
        if (!IsToBeReplaced)
            Log.Guard("the realm's address", (Address with { HasEnded = true }).Write);
        _commands.Dispose();
        // Its own waits must not come back to this thread, which waits for them.
        Task.Run(async () => await _content.DisposeAsync()).Wait();
        Realm.Dispose();
    }
}
