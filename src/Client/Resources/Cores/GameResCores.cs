namespace Client.Resources;

/// <summary>The domains of the game are served from files, and by the net as soon as its address is known.</summary>
public abstract class _AKVCompleteResourceCore(string localFolder) : _AKVResourceCore(localFolder, maxRetryCount: 99)
{
    /// <summary>What the game server says its resources are.</summary>
    public string serverResVersion { get; private set; } = "";

    /// <summary>The client that the server's resources are for.</summary>
    public long NewClientVersion { get; private set; }

    public void setServerResVersion(string version) => serverResVersion = version;
    public void setNewClientVersion(long version) => NewClientVersion = version;
}

/// <summary>A domain whose bundles come from the net one by one, when they are needed.</summary>
public abstract class _AKVAsyncResourceCore(string localFolder) : _AKVResourceCore(localFolder)
{
    /// <summary>How far the download is, in ten-thousandths; 10000 if the bundle isn't being downloaded.</summary>
    public long getDownLoadProcess(string path) => GetDownloadProgress(path);
}

/// <summary>The game's own bundles.</summary>
public sealed class GameResCore() : _AKVCompleteResourceCore("game")
{
    static readonly Static<GameResCore> s_instance = new(static () => new());

    public static GameResCore instance => s_instance.Value;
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

/// <summary>Bundles for special occasions.</summary>
public sealed class SpecialResCore() : _AKVCompleteResourceCore("sp")
{
    static readonly Static<SpecialResCore> s_instance = new(static () => new());

    public static SpecialResCore instance => s_instance.Value;
}
