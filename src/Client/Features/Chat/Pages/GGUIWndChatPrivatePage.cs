/*
 * Shows one private conversation at a time and lets the player switch to another. setChatTarget
 * stores the partner; on a shown page Open then settles on one, reports it and points the message
 * grid at its lines. A new line of the same partner updates the grid, while changes in the partner
 * list refresh the name, icon and unread mark. The player list leads back to setChatTarget.
 */
namespace Client.Features.Chat;

[Binding("gui/game_gui.qpk", "chat_page_private")]
public sealed class GGUIMonoChatPrivatePage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoChatMsgGrid msgGrid;
    public SceneObject btnPlayerList;
    public Label txtTargetName;
    public GGUIMonoPlayerIcon imgTargetIcon;
    public GGUIMonoChatPrivatePlayerList monoPlayerList;
    public List<SceneObject> listEmptyShow = [], listNormalShow = [], listHaveUnreadMsg = [];
}

/// <summary>One conversation, and the way to the others.</summary>
[Window]
public sealed partial class GGUIWndChatPrivatePage : _A_GGUI_PrefabSubWnd<GGUIMonoChatPrivatePage>
{
    [Part] GGUIWndChatMsgGrid msgGrid;
    [Part] GGUIWndPlayerIcon imgTargetIcon;
    [Part] GGUIWndChatPrivatePlayerList monoPlayerList;

    ChatMsgPlayerInfo? _partner;
    Action<ChatMsgPlayerInfo?>? _onTargetChg;

    static PlayerChatComponent Chat => PlayerChatComponent.instance;

    /// <param name="partner">Null for the latest.</param>
    /// <param name="onTargetChg">Told on whom the page has settled.</param>
    public void setChatTarget(ChatMsgPlayerInfo? partner, Action<ChatMsgPlayerInfo?>? onTargetChg = null)
    {
        _partner = partner;
        // The player list passes no listener, so the one given by the chat window stays.
        _onTargetChg = onTargetChg ?? _onTargetChg;
        if (!scope.IsEnded)
            Open();
    }

    protected override void _onShowWndQX()
    {
        Open();
        Chat.onPrivateChatTargetListUpdate += RefreshPartner;
        Chat.onPrivateChatMsgUpdate += OnLine;
    }

    protected override void _onHideWnd()
    {
        Chat.onPrivateChatTargetListUpdate -= RefreshPartner;
        Chat.onPrivateChatMsgUpdate -= OnLine;
        _ = monoPlayerList.hideWnd();
    }

    [Listen(WinMsgType.ON_REFRESH_FRIEND_CHAT)]
    void Open()
    {
        // Without a partner the first in the list is taken and kept. If the list is empty it stays
        // null, and the empty look is shown.
        var partner = _partner ??= Chat.getMsgPlayerInfoList().FirstOrDefault();
        _onTargetChg?.Invoke(partner);
        KVCNVCommon.setGameObjEnable(wnd.listEmptyShow, partner == null);
        KVCNVCommon.setGameObjEnable(wnd.listNormalShow, partner != null);
        // The grid calls this again at each Update. It holds the local partner, so the grid keeps
        // to this conversation until Open runs again.
        msgGrid.setShowData(() => partner == null ? [] : Chat.openPrivateChat(partner));
        RefreshPartner();
    }

    void OnLine(PrivateChatMsgInfo line)
    {
        // A page that has nobody yet opens when a line arrives; lines of other partners don't
        // touch the grid.
        if (_partner == null)
            Open();
        else if (line.targetPlayerInfo.cid == _partner.cid)
        {
            _partner = line.targetPlayerInfo;
            msgGrid.Update();
        }
    }

    void RefreshPartner()
    {
        KVCNVCommon.setGameObjEnable(wnd.listHaveUnreadMsg, Chat.HasUnread);
        // The unread mark covers all conversations, so it is set even without a partner.
        if (_partner == null)
            return;
        wnd.txtTargetName.ShowName(_partner.name);
        imgTargetIcon.setPlayerInfo(_partner.iconId, _partner.iconBgId, _partner.vipLevel);
        imgTargetIcon.LeadTo(_partner.cid);
    }

    [Click] void btnPlayerList() => monoPlayerList.setShowData(_partner, partner => setChatTarget(partner));
}
