/*
 * Holds the public sessions, the private conversations and the link to the chat server, and passes
 * what the servers send to the right one. At the start it asks the game server for the address,
 * then connects; each successful connection starts the sessions anew. Incoming lines are matched
 * to a session by id, and windows learn of changes through the events. Private lines go to
 * ChatPrivateSubComponent, whose events are passed on from here.
 */
namespace Client.Features.Chat;

/// <summary>
/// The player's channels and conversations. Public lines go out through the game server and come back from the chat server,
/// private ones go both ways through the game server. Nothing is listed before it has come back.
/// </summary>
[PlayerComponent(EPlayerCompType.CHAT, "chatComp", EPlayerCompType.AllIANCE, EPlayerCompType.BASIC_INFO)]
public sealed partial class PlayerChatComponent : _AZRBasicPlayerComponent
{
    readonly ChatSessionSubComponent[] _sessions;
    readonly ChatPrivateSubComponent _private = new();
    readonly ChatServerOpDealer _server;
    readonly Retry _connectRetry;

    public PlayerChatComponent()
    {
        _sessions = [new(this, EChatSessionType.US_SINGLE), new ChatAllianceSessionSubComponent(this)];
        _server = new(scope);
        _connectRetry = new(scope);
        // A new connection restarts every session, because the connection was lost with all of
        // them discarded.
        _server.onConnectSucceed += () => Array.ForEach(_sessions, Restart);
        _server.onDisconnected += () => Array.ForEach(_sessions, static session => session.discard());
        foreach (var session in _sessions)
            session.onInitStateChg += (type, isReady) => onSessionInitStateChg?.Invoke(type, isReady);
        _private.onReceiveNewMsg += line => onPrivateChatMsgUpdate?.Invoke(line);
        _private.onPlayerListChg += PartnersChanged;
    }

    public event Action<EChatSessionType>? onPublicSessionMsgUpdate;
    public event Action<EChatSessionType, bool>? onSessionInitStateChg;
    public event Action? onPrivateChatTargetListUpdate;
    public event Action<PrivateChatMsgInfo>? onPrivateChatMsgUpdate;

    public long vxnGameId => _server.vxnGameId;

    [Badge(90092)] public bool HasUnread => getMsgPlayerInfoList().Any(static partner => partner.unread);

    IEnumerable<ChatMsgInfo> AllLines => _sessions.SelectMany(static session => session.msgList).Concat(_private.Lines);

    /// <summary>
    /// A session that has no id yet counts as not ready.
    /// </summary>
    public bool getSessionInitState(EChatSessionType type) => Open(type)?.isInited == true;
    /// <summary>
    /// Gives an empty list, not null, for a type that has no session or whose session has no id.
    /// </summary>
    public IReadOnlyList<ChatMsgInfo> getMsgList(EChatSessionType type) => Open(type)?.msgList ?? [];

    /// <summary>The partners, the latest first.</summary>
    public IReadOnlyList<ChatMsgPlayerInfo> getMsgPlayerInfoList() => _private.getChatTargetList();

    /// <summary>The conversation, which counts as read from now on.</summary>
    public IReadOnlyList<PrivateChatMsgInfo> openPrivateChat(ChatMsgPlayerInfo partner) => _private.openPrivateChat(partner.cid);
    public PrivateChatMsgInfo? getPrivateChatNewestMsg(ChatMsgPlayerInfo partner) => _private.getNewestMsg(partner.cid);
    public void setPrivateListUnreadAll(bool value) => _private.setUnreadAll(value);
    public void deletePrivateChatMsg(long cid) => _private.deleteMsg(cid);

    /// <summary>Without effect: the shield list is asked each time a line is shown.</summary>
    public void setBlockList() { }

    public void resetAllMsgInfo()
    {
        foreach (var line in AllLines)
            line.content?.resetMsg();
    }

    public void reqChatSessionId(EChatSessionType type)
    {
        if (type != EChatSessionType.NONE)
            Send(new GC2GS_025_001_ReqSession(type));
    }

    /// <summary>Asks for lines that are older than all it has.</summary>
    public void reqMsgHistroyList(EChatSessionType type, int count)
    {
        // The time of the oldest line marks where the older page begins; with no line yet, 0 is
        // sent. Without a session id there is nothing to ask for.
        if (Open(type) is { } session)
            Send(new GC2GS_025_021_ReqMsgHistroyList(count, type, session.sessionId, session.oldestMsg?.msgTime ?? 0));
    }

    public Task<bool> reqChatReport(long targetCid, EPlayerChatReport reason, string remark) =>
        Ask(new GC2GS_025_008_ReqChatReport(targetCid, reason, remark));

    protected override void _dealInit()
    {
        setInitDone();
        LoadOpenedBoxes();
        _private.init();
        // Loading the stored partners raises no event, so badges and windows are told by hand.
        PartnersChanged();
        scope.Run(() => ChatEmojis.Draw(scope));
        Send(new GC2GS_002_034_ReqPlayerChat());
        _reqConnectChatServer();
    }

    /// <summary>
    /// Each session is emptied before the windows are told, so that they read the cleared state.
    /// The private part just stops listening.
    /// </summary>
    protected override void _discard()
    {
        foreach (var session in _sessions)
        {
            session.discard();
            Tell(session);
        }
        _server.disconnectServer();
        _private.discard();
    }

    [Handles(OwnErrors = true)]
    internal void retChatConnectInfo(GS2GC_002_026_RetChatConnectInfo msg)
    {
        // A refused request is tried again later; a good answer leads straight to the connection.
        if (msg.errCode != 0)
            _connectRetry.Later(_reqConnectChatServer);
        else
            _server.connectServer(new(msg.connectIp, msg.connectPort, msg.checkCode, msg.vxnUid, msg.vxnGameId));
    }

    /// <summary>
    /// On an error null is handed on, so the connection still learns that its request was answered.
    /// </summary>
    [Handles(OnError = true)]
    internal void retReconnectInfo(GS2GC_025_009_RetChatConnectInfo msg) =>
        _server.onReconnectInfoGet(msg.errCode != 0 ? null : new(msg.connectIp, msg.connectPort, msg.checkCode, msg.vxnUid, msg.vxnGameId));

    [Handles(OwnErrors = true)]
    internal void retSessionId(GS2GC_025_001_RetSession msg)
    {
        // The session hears of failure as well as success. A type that has no session here is
        // ignored.
        if (msg.errCode != 0)
            Session(msg.sessionType)?.getSessionIdFailed();
        else
            Session(msg.sessionType)?.setSessionId(msg.sessionId);
    }

    [Handles]
    internal void onSessionReg(GS2GC_025_051_OnSessionReg msg)
    {
        if (Session(msg.sessionType) is not { } session)
            return;
        session.setSessionId(msg.sessionId);
        Tell(session);
    }

    [Handles]
    internal void onSessionIdInvalid(GS2GC_025_050_OnSessionInvalid msg) => Restart(Session(msg.sessionId));

    /// <summary>
    /// Without sessionFail Restart gets null and does nothing.
    /// </summary>
    [Handles]
    internal void retSendMsg(GS2GC_025_020_RetSendMsg msg) => Restart(msg.sessionFail ? Session(msg.sessionId) : null);

    [Handles(OwnErrors = true)]
    internal void retMsgHistroyList(GS2GC_025_021_RetMsgHistroyList msg)
    {
        if (msg.errCode != 0 || Session(msg.sessionId) is not { } session)
            return;
        // The server no longer accepts the session, so it starts over and the page is ignored.
        if (msg.sessionFail)
        {
            Restart(session);
            return;
        }
        List<ChatMsgInfo> page = [];
        // Each body is read under a guard of its own, so one that can't be read doesn't take the
        // rest of the page with it.
        foreach (var body in msg.msgHistoryList)
            Log.Guard("reading a chat line", () =>
                page.Add(new(ChatBytes.Read<Common_Msg>(body), session.sessionType.toChatChannelType())));
        // The windows are told when addHistroyMsgList returns true.
        if (session.addHistroyMsgList(page))
            Tell(session);
    }

    [Handles]
    internal void onReceiveMsg(VXNGS2GC_002_050_OnReceiveMsg push)
    {
        // A line for an unknown session is dropped, and one that addNewMsg turns down causes no
        // update.
        if (Session(push.msg.sessionId) is { } session && session.addNewMsg(new(push.msg, session.sessionType.toChatChannelType())))
            Tell(session);
    }

    [Handles]
    internal void onReceivePirvateMsg(GS2GC_036_050_OnRecMsg push)
    {
        // Lines from shielded senders are dropped before they are stored, so lifting the shield
        // later doesn't bring them back. Public lines are kept and checked when shown.
        foreach (var record in push.msgInfo.Where(static record => !ZRPlayer.instance.playerInfoComp.checkPlayerShield(record.sender.cid)))
            _private.reciveNewMsg(record);
    }

    void _reqConnectChatServer()
    {
        // A retry may still be waiting, and without this it would send a second request after this
        // one.
        _connectRetry.Cancel();
        Send(new GC2GS_002_026_ReqChatConnectInfo());
    }

    ChatSessionSubComponent? Session(EChatSessionType type) => Array.Find(_sessions, session => session.sessionType == type);
    /// <summary>
    /// Sessions still waiting for an id must not be found by 0 or a negative number, since such a
    /// value is no real id.
    /// </summary>
    ChatSessionSubComponent? Session(long id) => id < 1 ? null : Array.Find(_sessions, session => session.sessionId == id);
    /// <summary>
    /// The gate for all that needs a usable session: null if the type is unknown or the id is not
    /// above zero.
    /// </summary>
    ChatSessionSubComponent? Open(EChatSessionType type) => Session(type) is { sessionId: > 0 } session ? session : null;

    /// <summary>
    /// Takes null so that callers can pass the result of a search directly. The windows are told
    /// after init, when the session has its new state.
    /// </summary>
    void Restart(ChatSessionSubComponent? session)
    {
        if (session == null)
            return;
        session.init();
        Tell(session);
    }

    void Tell(ChatSessionSubComponent session) => onPublicSessionMsgUpdate?.Invoke(session.sessionType);

    /// <summary>
    /// Badges come first, since HasUnread depends on the partner list; then the windows with a
    /// partner list, and last the friend mark.
    /// </summary>
    void PartnersChanged()
    {
        RefreshBadges();
        onPrivateChatTargetListUpdate?.Invoke();
        WinMsg.SendMsg(WinMsgType.ON_UPDATE_FRIEND_RED);
    }
}
