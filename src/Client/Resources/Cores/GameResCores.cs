namespace Client.Resources;

/// <summary>The domains of the game are served from files, and by the net as soon as its address is known.</summary>
public abstract class _AKVCompleteResourceCore(string localFolder) : _AKVResourceCore(localFolder, maxRetryCount: 99);

/// <summary>The game's own bundles.</summary>
public sealed class GameResCore() : _AKVCompleteResourceCore("game")
{
    static readonly Static<GameResCore> s_instance = new(static () => new());

    public static GameResCore instance => s_instance.Value;

    /// <summary>What the game server says its resources are.</summary>
    public string serverResVersion { get; private set; } = "";

    public void setServerResVersion(string version) => serverResVersion = version;
}

/// <summary>What must show before the game's bundles are there.</summary>
public sealed class PlatResCore() : _AKVCompleteResourceCore("plat")
{
    static readonly Static<PlatResCore> s_instance = new(static () => new());

    public static PlatResCore instance => s_instance.Value;

    public override bool canLoadLocalRes => false;
}

/// <summary>Pictures and voices that differ between regions.</summary>
public sealed class AreaResCore() : _AKVCompleteResourceCore("area")
{
    static readonly Static<AreaResCore> s_instance = new(static () => new());

    public static AreaResCore instance => s_instance.Value;
}
