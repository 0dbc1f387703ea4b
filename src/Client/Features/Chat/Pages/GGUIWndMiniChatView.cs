/*
 * Keeps a small strip up to date with one public line and opens the chat on that line's channel.
 * On showing, and whenever the shield list changes, it compares the newest lines of several
 * sessions; an update of one session looks at that session. Both ways end in Show, which switches
 * the marks and sets the text. GGUIWndMiniChatView merely places this strip in a window of its
 * own.
 */
namespace Client.Features.Chat;

public sealed class GGUIChatMsgTypeShow
{
    public EChatChannelType type;
    public List<SceneObject> showList = [];
}

public sealed class GGUIMonoCommonMiniChatView : _A_GGUI_BasicUIWndMono
{
    public List<SceneObject> emptyShowList = [], normalShowList = [];
    public List<GGUIChatMsgTypeShow> typeShowList = [];
    public GGUIMonoScrolTextInfo content;
    public SceneObject btnOpenChat;
}

/// <summary>
/// The newest public line on a strip that opens the chat. Any window takes it as a part: <c>&lt;chatstrip
/// id="monoStrip"/&gt;</c>.
/// </summary>
[Window]
public sealed partial class GGUIWndCommonMiniChatView : _A_GGUI_SubWnd<GGUIMonoCommonMiniChatView>
{
    static readonly EChatSessionType[] s_sessions = [EChatSessionType.US_SINGLE, EChatSessionType.ALLIANCE, EChatSessionType.US_MULTI];

    [Part] GGUIWndScrolTextInfo content;

    ChatMsgInfo? _line;
    /// <summary>
    /// The channel the button opens. It stays at SERVER until a line with content has been shown,
    /// and keeps its last value when the strip becomes empty.
    /// </summary>
    EChatChannelType _channel = EChatChannelType.SERVER;

    static PlayerChatComponent Chat => PlayerChatComponent.instance;

    protected override void _onShowWnd()
    {
        ShowNewest();
        Chat.onPublicSessionMsgUpdate += ShowNewestOf;
    }

    protected override void _onHideWnd() => Chat.onPublicSessionMsgUpdate -= ShowNewestOf;

    // Some lines are a card and no words.
    static ChatMsgInfo? Newest(EChatSessionType session) =>
        Chat.getMsgList(session).FirstOrDefault(static line => line.IsShown && line.content?.getMiniViewContent() != "");

    /// <summary>
    /// A session without a fitting line gives null, which MaxBy passes over: of the times 100, none
    /// and 120 it takes the line at 120. If no session has a line the result is null and the strip
    /// shows as empty. A shield change can hide the current line, so the choice is made afresh.
    /// </summary>
    [Listen(WinMsgType.ON_GET_SHIELD_LIST), Listen(WinMsgType.ON_ADD_SHIELD), Listen(WinMsgType.ON_REMOVE_SHIELD)]
    void ShowNewest() => Show(s_sessions.Select(Newest).MaxBy(static line => line?.msgTime));

    void ShowNewestOf(EChatSessionType session) => Show(Newest(session));

    void Show(ChatMsgInfo? line)
    {
        // The same line needs no redraw. Null is let through each time, because whether the empty
        // marks show also depends on the session's state, which may have changed since.
        if (line != null && line == _line)
            return;
        _line = line;
        // Until US_SINGLE is ready, having no line means that nothing has loaded yet, so neither
        // the empty nor the normal marks are shown.
        KVCNVCommon.setGameObjEnable(wnd.emptyShowList, line == null && Chat.getSessionInitState(EChatSessionType.US_SINGLE));
        KVCNVCommon.setGameObjEnable(wnd.normalShowList, line != null);
        if (line?.content is not { } said)
            return;
        _channel = line.channel;
        // First all marks go off, then the one for the channel goes on, so the mark of the
        // previous line can't remain.
        wnd.typeShowList.ForEach(static mark => KVCNVCommon.setGameObjEnable(mark.showList, false));
        KVCNVCommon.setGameObjEnable(wnd.typeShowList.FindLast(mark => mark.type == _channel)?.showList, true);
        var head = new PlainText(said.getMiniViewHead());
        var words = new PlainText(said.getMiniViewContent());
        content.setShowData(Text("#1_chat_mini_view_content", head, words).ReplaceLineEndings(" "));
    }

    [Click] void btnOpenChat() => new GQueueMainNodeChatMain(_channel.toChatSessionType()).Open();
}

[Binding("gui/game_gui.qpk", "win_mini_chat_view")]
public sealed class GGUIMonoMiniChatView : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonMiniChatView monoStrip;
}

/// <summary>The city's strip.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndMiniChatView : _A_GGUI_Wnd<GGUIMonoMiniChatView>
{
    [Part] GGUIWndCommonMiniChatView monoStrip;
}
