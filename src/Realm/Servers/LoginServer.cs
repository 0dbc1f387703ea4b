namespace Realm.Servers;

/// <summary>Checks who logs in, and sends them on to the game server with a code for one use.</summary>
sealed class LoginServer(LocalRealm realm) : Server(realm)
{
    const int LeastToken = 16;

    readonly RealmDispatcher _dispatcher = new(realm, Route.PTBGC2LS);

    /// <summary>Someone whose password was right.</summary>
    /// <param name="Account">Refuses as long as a new account can't be saved.</param>
    internal sealed record Visitor(LocalRealm Realm, Line Line, Func<long> Account) : IAnswers
    {
        /// <summary>A server had no place for them.</summary>
        public bool IsTurnedAway { get; set; }

        public void Answer(_IKVProtocolStructure message)
        {
            if (Realm.Trouble.Pass(message, ProtocolStructure.makeFullPackage) is { } package)
                Line.Send(package);
        }
    }

    protected override async Task Serve(Line line, C2S_BasicClientVerifyInfo greeting)
    {
        var name = greeting.userName ?? "";
        var password = greeting.userPassword ?? "";
        if (name == "" && password.Length < LeastToken)
            return;
        Func<long>? account;
        // A platform's login has a token for a name.
        if (name == "")
            account = await Realm.Accounts.FindOrMake(password);
        else if (greeting.customMsg == LoginWords.NewAccount)
            account = await Realm.Accounts.FindOrMake(name, password);
        else
            account = Accounts.Known(await Realm.Accounts.Find(name, password));
        if (account == null)
            return;
        Welcome(line, greeting.customMsg == LoginWords.CharacterList ? LoginWords.CharacterList : Accounts.NewCode());
        var visitor = new Visitor(Realm, line, account);
        while (await line.Read() is { } request)
            _dispatcher.Deal(visitor, request);
    }

    [Handles]
    internal static PTBLS2GC_001_001_RetRecentServerInfo IsOnline(PTBGC2LS_001_001_ReqRecentServerInfo request, Visitor visitor) =>
        new(request.usServerId, GameServers.Find(request.usServerId).IsOpen);

    [Handles]
    internal static PTBLS2GC_001_002_EnterGameRes Enter(PTBGC2LS_001_002_EnterGame request, Visitor visitor)
    {
        var server = request.serverId == 0 ? Choose(visitor) : GameServers.Find(request.serverId);
        visitor.IsTurnedAway = !HasRoom(visitor, server);
        if (visitor.IsTurnedAway)
            return new() { errCode = server.IsOpen ? Refusal.Full : Refusal.Closed, serverId = server.Id };
        var game = visitor.Realm.Game;
        var account = visitor.Account();
        // On a full disk it is refused here, where the player is told why, and not half-way into the game.
        visitor.Realm.Players.Of(account, server.Id).File().Params[EPlayerParam.LAST_LOGIN_DATE] = visitor.Realm.Clock.NowMs / 1000;
        var code = game.Admit(account, server.Id);
        return new(0, $"{account}", "127.0.0.1", game.Port, code, server.Id, visitor.Realm.IsTester(account), server.TypeId);
    }

    /// <summary>
    /// Whoever comes from another machine finds their palace; a new player gets the newest server. Who has just been turned
    /// away gets one that has room.
    /// </summary>
    static GameServerInfo Choose(Visitor visitor) => visitor.Realm.Players.Of(visitor.Account())
        .Where(static player => player.Name != "")
        .OrderByDescending(static player => player.Param(EPlayerParam.LAST_LOGIN_DATE))
        .Select(static player => GameServers.Find(player.Server))
        .Concat(GameServers.All.Reverse())
        .First(server => server.IsOpen && (!visitor.IsTurnedAway || HasRoom(visitor, server)));

    static bool HasRoom(Visitor visitor, GameServerInfo server) => server.IsOpen && server.Id != visitor.Realm.Trouble.FullServer;

    [Handles]
    internal static PTBLS2GC_001_003_CancelQueueRes LeaveQueue(PTBGC2LS_001_003_CancelQueue request) => new(true);

    [Handles]
    internal static PTBLS2GC_001_005_RetQueueHeadIdx QueueHead(PTBGC2LS_001_005_ReqQueueHeadIdx request) => new(0);

    [Handles]
    internal static PTBLS2GC_001_007_RetQueryServerList Characters(PTBGC2LS_001_007_ReqQueryServerList request, Visitor visitor) =>
        new(
            "latest",
            [
                .. visitor.Realm.Players.Of(visitor.Account())
                    .Where(static player => player.Name != "")
                    .Select(static player => new SYS_AccountCharInfo(
                        player.Cid,
                        player.Server,
                        player.Name,
                        player.Param(EPlayerParam.NATION_POWER),
                        (int)player.Param(EPlayerParam.LAST_LOGIN_DATE))),
            ]);

    [Handles]
    internal static PTBLS2GC_001_008_RetClientVersion Version(PTBGC2LS_001_008_ReqClientVersion request, Visitor visitor) =>
        new(visitor.Realm.ClientVersion);
}
