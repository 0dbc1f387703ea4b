namespace Client.Login;

/// <summary>A server as the content network lists it. The names are those of the file.</summary>
public sealed class ServerData
{
    public int serverId, usTypeId;
    public string serverName = "";
    public EServerOnlineState onlineState;
    public EServerShowState showState;
}

/// <summary>A server to choose.</summary>
public sealed class ServerInfo(ServerData data)
{
    public long ServerId => data.serverId;
    public string ServerName => data.serverName;
    public EServerOnlineState ServerOnlineState => data.onlineState;
    public EServerShowState ServerShowState => data.showState;

    /// <summary>The account's player there; 0 for none.</summary>
    public long Cid { get; init; }

    public bool IsHaveActor => Cid != 0;

    [Sample]
    internal static ServerInfo MakeSample() => new(new ServerData { serverId = 1001, serverName = "Jade Terrace" }) { Cid = 100_000 };

    [Sample]
    internal static SYS_AccountCharInfo MakeCharacter() =>
        new() { cid = 100_000, serverId = 1001, playerName = "Lin Qiuyue", nationPower = 12_800 };
}

/// <summary>What there is to choose from in an area.</summary>
/// <param name="Current">Where the player is; null if that is in another area.</param>
/// <param name="Groups">The newest first.</param>
public sealed record ServerChoice(ServerInfo? Current, List<SYS_AccountCharInfo> Characters, List<List<ServerInfo>> Groups);
