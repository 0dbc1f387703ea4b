/*
 * Shows the lines of one public session and fetches older ones as the player scrolls. Show picks
 * the session from the channel, Open points the grid at it, and updates from PlayerChatComponent
 * redraw the grid if they concern that session. Reaching the top asks for a page of history, whose
 * arrival comes back as such an update.
 */
namespace Client.Features.Chat;

[Binding("gui/game_gui.qpk", "chat_page_channel")]
public sealed class GGUIMonoChatSessionPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoChatMsgGrid msgGrid;
}

/// <summary>The page of every public channel. At its top it asks for older lines.</summary>
[Window]
public sealed partial class GGUIWndChatSessionPage : _A_GGUI_PrefabSubWnd<GGUIMonoChatSessionPage>, IShows<EChatChannelType>
{
    [Part] GGUIWndChatMsgGrid msgGrid;

    EChatSessionType _session;

    /// <summary>The line before which older ones were asked for.</summary>
    ChatMsgInfo? _askedBefore;

    static PlayerChatComponent Chat => PlayerChatComponent.instance;

    public void Show(EChatChannelType channel)
    {
        _session = channel.toChatSessionType();
        // If the scope has ended, just the session is noted here, and _onShowWndQX calls Open when
        // the page is next shown.
        if (!scope.IsEnded)
            Open();
    }

    protected override void _onWndInitDoneQX() => msgGrid.ReachedTop += AskForOlder;

    protected override void _onShowWndQX()
    {
        Chat.onPublicSessionMsgUpdate += OnUpdate;
        Open();
    }

    protected override void _onHideWnd() => Chat.onPublicSessionMsgUpdate -= OnUpdate;

    void Open()
    {
        _askedBefore = null;
        // The grid gets a function rather than a list, and null from it means that the session
        // isn't ready yet.
        msgGrid.setShowData(() => Chat.getSessionInitState(_session) ? Chat.getMsgList(_session) : null);
        Chat.Entered(_session);
    }

    void OnUpdate(EChatSessionType session)
    {
        if (session == _session)
            msgGrid.Update();
    }

    void AskForOlder()
    {
        // The oldest line is the last in the list. If a request brought nothing older, that line
        // is still the same and no second request goes out; an empty list asks for nothing.
        if (Chat.getMsgList(_session) is not [.., var oldest] || oldest == _askedBefore)
            return;
        _askedBefore = oldest;
        Chat.reqMsgHistroyList(_session, ChatSessionSubComponent.Page);
    }
}
