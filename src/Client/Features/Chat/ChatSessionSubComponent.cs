/*
 * Keeps the latest lines of a public channel, newest first, and joins its history with lines that
 * arrive live. init clears everything and asks for a session id, setSessionId then asks for the
 * first page, and addHistroyMsgList takes that page, marks the channel ready and adds the lines
 * held in _early. A failed id request leads back to init through _retry. The alliance channel asks
 * for an id only for members, and starts over when the alliance state changes.
 */
namespace Client.Features.Chat;

/// <summary>A public channel: its id, which the game server gives, and its latest lines.</summary>
public class ChatSessionSubComponent(PlayerChatComponent owner, EChatSessionType type)
{
    public const int Page = 10;

    readonly Retry _retry = new(owner.scope);

    /// <summary>Live lines that have overtaken the first history, which comes over another connection and may lack them.</summary>
    readonly List<ChatMsgInfo> _early = [];

    public event Action<EChatSessionType, bool>? onInitStateChg;

    public EChatSessionType sessionType => type;

    /// <summary>Above 0 while it has one.</summary>
    public long sessionId { get; private set; }
    public List<ChatMsgInfo> msgList { get; } = [];
    public ChatMsgInfo? newestMsg => msgList.FirstOrDefault();
    public ChatMsgInfo? oldestMsg => msgList.LastOrDefault();

    /// <summary>Its first history has come, so that live lines leave no gap.</summary>
    public bool isInited
    {
        get;
        private set
        {
            // Handlers hear real changes only, so discarding a channel that isn't ready raises
            // nothing.
            if (field == value)
                return;
            field = value;
            onInitStateChg?.Invoke(type, value);
        }
    }

    public void init()
    {
        // Comes before _onInit because it also runs _onDiscard: the alliance channel thereby drops
        // its message handler before registering it again.
        discard();
        _onInit();
        if (_checkCanConnect())
            owner.reqChatSessionId(type);
    }

    public void discard()
    {
        _retry.Cancel();
        _onDiscard();
        isInited = false;
        // Any id below 1 means none, so a history that still arrives after a discard is refused.
        sessionId = -1;
        msgList.Clear();
        _early.Clear();
    }

    public void setSessionId(long id)
    {
        // The same id again keeps the lines and doesn't ask for the history twice.
        if (id == sessionId)
            return;
        sessionId = id;
        _retry.Cancel();
        msgList.Clear();
        _early.Clear();
        owner.reqMsgHistroyList(type, Page);
    }

    public void getSessionIdFailed() => _retry.Later(init);

    /// <param name="older">Than all that it has.</param>
    public bool addHistroyMsgList(IEnumerable<ChatMsgInfo> older)
    {
        if (sessionId < 1)
            return false;
        // A page that meets an empty list is the first history, even if it has no lines itself.
        // This must be set before _early is replayed: addNewMsg would otherwise put the lines back
        // into _early while ForEach walks it, which throws.
        isInited |= msgList.Count == 0;
        // The page is gathered in full before it is added, since the filter reads the very list
        // that AddRange changes.
        msgList.AddRange([.. older.Where(line => !msgList.Exists(line.Repeats))]);
        _early.ForEach(line => addNewMsg(line));
        _early.Clear();
        Cut();
        return true;
    }

    public bool addNewMsg(ChatMsgInfo line)
    {
        if (!isInited)
        {
            _early.Add(line);
            // The earliest arrival goes first: with a limit of 3, a fourth line pushes out the
            // first.
            if (_early.Count > getMsgMaxSaveCount())
                _early.RemoveAt(0);
            return false;
        }
        if (sessionId < 1 || msgList.Exists(line.Repeats))
            return false;
        // Goes before the lines that are no newer: among times 9, 7 and 5, a line of time 7 lands
        // at index 1.
        msgList.Insert(line.PlaceIn(msgList), line);
        Cut();
        return true;
    }

    /// <summary>
    /// Without the general table, or for another type, the limit is 0, and Cut then empties the
    /// list.
    /// </summary>
    public int getMsgMaxSaveCount() => GRefdataCoreMgr.instance.general is not { } general ? 0 : type switch
    {
        EChatSessionType.US_SINGLE => general.chat_max_save_server_msg_count,
        EChatSessionType.ALLIANCE => general.chat_max_save_alliance_msg_count,
        EChatSessionType.US_MULTI => general.chat_max_save_all_server_msg_count,
        _ => 0
    };

    protected virtual bool _checkCanConnect() => true;
    protected virtual void _onInit() { }
    protected virtual void _onDiscard() { }

    void Cut() => msgList.KeepFirst(getMsgMaxSaveCount());
}

/// <summary>The alliance's channel, which begins anew when the player joins or leaves one.</summary>
public sealed class ChatAllianceSessionSubComponent(PlayerChatComponent owner) : ChatSessionSubComponent(owner, EChatSessionType.ALLIANCE)
{
    public static bool IsMember => ((_IPlayerBaseInfo)ZRPlayer.instance).allianceId > 0;

    /// <summary>
    /// Without an alliance no id is asked for, but the handler from _onInit stays registered, so
    /// that a change of state calls init again.
    /// </summary>
    protected override bool _checkCanConnect() => IsMember;
    protected override void _onInit() => WinMsg.RegisterMsg(WinMsgType.ON_ALLIANCE_STATE_CHG, _onAllianceStateChg);
    protected override void _onDiscard() => WinMsg.UnregisterMsg(WinMsgType.ON_ALLIANCE_STATE_CHG, _onAllianceStateChg);

    void _onAllianceStateChg(object?[] args) => init();
}
