namespace Realm.Servers;

/// <summary>A player's stay on the game server, over as many connections as it takes.</summary>
sealed class Session(Player player, Tongue tongue, Action onBegun) : IAnswers
{
    /// <summary>Who leaves so much unread has gone for good.</summary>
    const int MostKept = 20_000;

    readonly MsgDealer _messages = new();
    Line? _line;
    bool _isResumed;
    long _leftAt;
    int _toldZoneMs;

    public Player Player { get; } = player;

    /// <summary>With it a lost connection is resumed.</summary>
    public string Key { get; } = Accounts.NewCode();

    /// <summary>Whoever chooses another language begins a new stay.</summary>
    public Tongue Tongue => tongue;

    public bool IsOnline => _line != null;

    /// <summary>Milliseconds between the last connection and this one.</summary>
    public long AwayMs { get; private set; }

    LocalRealm Realm => Player.Realm;

    Action OnBegun { get; } = onBegun;

    /// <summary>Sends a message in its turn, now or with the next connection.</summary>
    public void Send(_IKVProtocolStructure message)
    {
        // What is undone must not use up a serial.
        if (Realm.Trouble.Pass(message, Tongue.PackWhole) is { } package)
            Realm.Turns.WhenSaved(() => Send(message, package));
    }

    void Send(_IKVProtocolStructure message, byte[] package)
    {
        var serial = _messages.addSendBackMsg(package);
        if (_isResumed && !Realm.Trouble.Loses(message))
            _line?.Send(new GS2GC_001_022_SendSerializeMsg(serial, package));
        if (_messages.sendBackMsgCount > MostKept)
            End();
    }

    /// <summary>Another login takes the player over, or nobody comes back.</summary>
    public void End()
    {
        _line?.Dispose();
        Realm.Game.Forget(this);
        if (Player.Session == this)
            Player.Session = null;
    }

    public async Task Live(Line line)
    {
        // The client may be back before its last connection was missed.
        AwayMs = IsOnline || _leftAt == 0 ? 0 : Realm.Clock.NowMs - _leftAt;
        _line?.Dispose();
        _line = line;
        _isResumed = false;
        Greet();
        while (await line.Read() is { } frame)
            if (_line == line)
                Realm.SessionRules.DealProtocol(this, frame);
        if (_line == line)
        {
            _line = null;
            _isResumed = false;
            _leftAt = Realm.Clock.NowMs;
        }
    }

    /// <summary>Answers to the session's own messages need no serial.</summary>
    void IAnswers.Answer(_IKVProtocolStructure message) => _line?.Send(message);

    /// <summary>Tells who the player is and what the realm's clock shows, also when that isn't what the client counts with.</summary>
    public void Greet()
    {
        var clock = Realm.Clock;
        var server = GameServers.Find(Player.Server);
        _toldZoneMs = clock.ZoneMs;
        // First, since whoever is greeted begins at once what only the key can resume.
        _line?.Send(new GS2GC_001_003_RetReloginKey(Key));
        _line?.Send(Tongue.PackWhole(new GS2GC_001_001_RetBasicInfo(
            Player.Name,
            Realm.ClientVersion,
            clock.NowMs,
            clock.Zone,
            $"{Player.Account}",
            Player.Cid,
            server.Id,
            server.Name,
            clock.RestOfZoneMs)));
    }

    /// <summary>Summer time may have begun or ended, which only a greeting tells.</summary>
    [Handles]
    internal static GS2GC_001_002_HeartPack Beat(GC2GS_001_002_HeartPack beat, Session session)
    {
        var clock = session.Realm.Clock;
        if (session._toldZoneMs != clock.ZoneMs)
            session.Greet();
        return new(beat.clientTimeTag, clock.NowMs);
    }

    [Handles]
    internal static GS2GC_001_003_RetReloginKey TellKey(GC2GS_001_003_ReqReloginKey request, Session session) => new(session.Key);

    [Handles]
    internal static GS2GC_001_004_RetOfflineMs TellAway(GC2GS_001_004_ReqOfflineMs request, Session session) => new(session.AwayMs);

    [Handles]
    internal static void GreetAgain(GC2GS_001_001_ReqBasicInfo request, Session session) => session.Greet();

    /// <summary>The client tells what it has, and gets the rest.</summary>
    [Handles]
    internal static void Resume(GC2GS_001_020_ReconnectInfo info, Session session)
    {
        session.OnBegun();
        var serial = info.curRecMesCount;
        var missing = session._messages.getNeedSendBackMsg(serial);
        session._line?.Send(new GS2GC_001_020_RetReconnectInfo(session._messages.getReceivedMsgCount, 0));
        foreach (var package in missing)
            session._line?.Send(new GS2GC_001_022_SendSerializeMsg(++serial, package));
        session._isResumed = true;
    }

    [Handles]
    internal static void Acknowledge(GC2GS_001_021_ReceivedMsg message, Session session) =>
        session._messages.checkSendedMsg(message.curRecMesCount);

    [Handles]
    internal static void Receive(GC2GS_001_022_SendSerializeMsg wrapper, Session session)
    {
        if (session._messages.checkClientMsgSerialize(wrapper.msgSerialize) <= 0)
            return;
        session.Realm.Calendar.CatchUp();
        session.Realm.GameRules.Deal(session.Player, wrapper.msg ?? []);
        session._line?.Send(new GS2GC_001_021_ReceivedMsg(session._messages.getReceivedMsgCount));
    }
}
