/*
 * Lists the partners of the private conversations and hands the chosen one back to whoever opened
 * the window. setShowData takes the partners from PlayerChatComponent, keeps the callback, shows
 * the window and fills the grid. Each cell draws one partner with the time of the newest stored
 * line. While the window is shown, a change in the partner list refreshes the grid.
 */
namespace Client.Features.Chat;

public sealed class GGUIMonoChatPrivatePlayerList : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoChatPrivatePlayerListGridItem> monoGrid;
    public SceneObject btnHide;
}

public sealed class GGUIMonoChatPrivatePlayerListGridItem : _TKVCNVMonoGridItem
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtPlayerName, txtNewestMsgTime;
    public SceneObject goSelectShow;
    public List<SceneObject> listUnreadShow = [];
}

/// <summary>All with whom the player has talked, over the conversation until one is chosen.</summary>
[Window]
public sealed partial class GGUIWndChatPrivatePlayerList : _A_GGUI_SubWnd<GGUIMonoChatPrivatePlayerList>
{
    [Part(Selects = Selects.One)] Grid<ChatMsgPlayerInfo, GGUIWndChatPrivatePlayerListGridItem> monoGrid;

    Action<ChatMsgPlayerInfo>? _choose;

    public void setShowData(ChatMsgPlayerInfo? selectPlayer, Action<ChatMsgPlayerInfo> selectAction)
    {
        // This is the list the private chat component itself keeps and changes in place, not a
        // copy, so it must not be edited here.
        var partners = PlayerChatComponent.instance.getMsgPlayerInfoList();
        _choose = selectAction;
        _ = showWnd();
        monoGrid.Show(partners);
        // With no selectPlayer the compared cid is null, which equals no partner's cid, so nothing
        // is selected.
        monoGrid.SetSelection(partners.Where(partner => partner.cid == selectPlayer?.cid));
    }

    protected override void _onShowWnd()
    {
        // Has to be matched by the removal in _onHideWnd, or a hidden window would go on
        // refreshing its grid.
        PlayerChatComponent.instance.onPrivateChatTargetListUpdate += monoGrid.Refresh;
        scope.TakeBackKey(btnHide);
    }

    protected override void _onHideWnd() => PlayerChatComponent.instance.onPrivateChatTargetListUpdate -= monoGrid.Refresh;

    [Click] void btnHide() => _ = hideWnd();

    [Click("monoGrid")]
    void Choose(ChatMsgPlayerInfo partner)
    {
        _choose?.Invoke(partner);
        _ = hideWnd();
    }
}

[Window]
public sealed partial class GGUIWndChatPrivatePlayerListGridItem : ListCell<ChatMsgPlayerInfo, GGUIMonoChatPrivatePlayerListGridItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override void Show(ChatMsgPlayerInfo partner)
    {
        monoPlayerIcon.setPlayerInfo(partner.iconId, partner.iconBgId, partner.vipLevel);
        wnd.txtPlayerName.ShowName(partner.name);
        // A listed partner may have no stored line, and then the time stays blank.
        wnd.txtNewestMsgTime.Text = PlayerChatComponent.instance.getPrivateChatNewestMsg(partner) is { } line
            ? TimeUtil.getChatTime(line.msgTime)
            : "";
        KVCNVCommon.setGameObjEnable(wnd.listUnreadShow, partner.unread);
    }
}
