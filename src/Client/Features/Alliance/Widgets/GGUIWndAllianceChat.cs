/*
 * Keeps a one-line preview of the alliance chat up to date and opens the chat on a click. While
 * shown, it listens to the chat component and picks a line anew on each update. Talk between
 * members goes before log entries; if none is loaded, older messages are requested, and their
 * arrival can lead to a better pick.
 */
using Client.Features.Chat;

namespace Client.Features.Alliance;

public sealed class GGUIMonoAllianceChatItem : _A_GGUI_BasicUIWndMono
{
    public List<SceneObject> normalShowList = [], emptyShowList = [];
    public Image imgIcon;
    public Label head;
    public GGUIMonoScrolTextInfo monoScrolTextInfo;
    public SceneObject btnClick;
}

/// <summary>A strip with the last thing that a member has said or, as long as nobody has, that has happened.</summary>
[Window]
public sealed partial class GGUIWndAllianceChat : _A_GGUI_SubWnd<GGUIMonoAllianceChatItem>
{
    [Part] GGUIWndScrolTextInfo monoScrolTextInfo;
    /// <summary>
    /// The oldest message at the time of the last history request. While it stays the oldest, no
    /// further request is made, which ends the asking once nothing older comes.
    /// </summary>
    ChatMsgInfo? _askedBefore;

    protected override void _onShowWnd()
    {
        var chat = PlayerChatComponent.instance;
        _askedBefore = null;
        chat.onPublicSessionMsgUpdate += _onPublicSessionMsgUpdate;
        // Bound to the scope, so the handler is removed when the showing ends and isn't added
        // twice on the next.
        scope.Token.Register(() => chat.onPublicSessionMsgUpdate -= _onPublicSessionMsgUpdate);
        // Called by hand, so the strip is filled without waiting for the next message.
        _onPublicSessionMsgUpdate(EChatSessionType.ALLIANCE);
    }

    [Click] static void btnClick() => new GQueueMainNodeChatMain(EChatSessionType.ALLIANCE).Open();

    void _onPublicSessionMsgUpdate(EChatSessionType type)
    {
        if (type != EChatSessionType.ALLIANCE)
            return;
        // The list runs from the newest to the oldest, so the first match is the latest.
        var all = PlayerChatComponent.instance.getMsgList(type);
        var lines = all.Where(static line => line is { type: EMsgType.TEXT, IsShown: true });
        var talk = lines.FirstOrDefault(static line => line.flag == EMsgFlag.NORMAL);
        // With two log entries newer than the last talk, the talk still wins; the newest log entry
        // is used only if there is no talk at all.
        var line = talk ?? lines.FirstOrDefault();
        // After a login it may lie before all the deeds that have come so far.
        if (talk == null && all is [.., var oldest] && oldest != _askedBefore)
        {
            // Set before the request, so an update that it causes already finds the mark.
            _askedBefore = oldest;
            PlayerChatComponent.instance.reqMsgHistroyList(type, ChatSessionSubComponent.Page);
        }
        wnd.normalShowList.ShowIf(line != null);
        // Until the session is initialised an empty list may only mean that nothing has been
        // loaded, so neither group is shown.
        wnd.emptyShowList.ShowIf(line == null && PlayerChatComponent.instance.getSessionInitState(type));
        if (line == null)
            return;
        // The icon is that of the sender's position; any missing link, such as a sender who has
        // left the alliance, gives null.
        wnd.imgIcon.Show(
            AllianceComponent.instance.GetAllianceInfo()?.GetMemberInfo(line.playerInfo.cid)?.AlliancePositionRefObj?.position_icon);
        wnd.head.Text = line.content!.getMiniViewHead();
        monoScrolTextInfo.setShowData(line.content.getMiniViewContent());
    }
}
