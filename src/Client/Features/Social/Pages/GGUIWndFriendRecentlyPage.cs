/*
 * Lists the private conversations by newest message, with a switch that blocks chats from
 * strangers. The rows come from PlayerFriendComponent and are redrawn whenever the chats change
 * while the page is shown. Reading all and deleting go straight to the chat component, whose
 * update then brings the list up to date. No request is sent on showing, unlike on the other two
 * friends' pages.
 */
using Client.Features.Chat;

namespace Client.Features.Social;

[Binding("gui/game_gui.qpk", "friend_page_recent")]
public sealed class GGUIMonoFriendRecentlyPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoFriendRecentlyGridItem> itemGrid;
    public GGUIMonoCommonTab monoTab;
    public SceneObject btnAllRead;
}

/// <summary>The private conversations, each by its newest message.</summary>
[Window]
public sealed partial class GGUIWndFriendRecentlyPage : _A_GGUI_PrefabSubWnd<GGUIMonoFriendRecentlyPage>
{
    [Part] Grid<FriendPrivateChatInfo, GGUIWndFriendRecentlyGridItem> itemGrid;
    [Part] BlockToggle monoTab;

    /// <summary>
    /// Given once before the first showing, because the toggle reads its flag when it is shown.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoTab.Serve(ESettingFlags.FORBID_STRANGER_CHAT, "#1_friend_block_private_chat");

    protected override void _onShowWndQX()
    {
        _refreshGird();
        PlayerFriendComponent.instance.WatchChats(scope, _refreshGird);
    }

    void _refreshGird() => itemGrid.Show(PlayerFriendComponent.instance.getPrivateChatList());

    [Click]
    void btnAllRead()
    {
        // Looks at the rows on show; with none unread the player gets a tip and the chats are left
        // alone.
        if (itemGrid.Things.Any(static chat => chat.info.unread))
            PlayerChatComponent.instance.setPrivateListUnreadAll(false);
        else
            CenterTip.Show("#1_friend_no_message_tip");
    }
}

public sealed class GGUIMonoFriendRecentlyGridItem : _TKVCNVMonoGridItem
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtPlayerName, txtLastContent, txtMsgTime;
    public SceneObject btnPlayerIcon, btnRemove, btnChat, btnLastContent, goRed;
}

[Window]
public sealed partial class GGUIWndFriendRecentlyGridItem : ListCell<FriendPrivateChatInfo, GGUIMonoFriendRecentlyGridItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    static PlayerChatComponent Chat => PlayerChatComponent.instance;

    protected override void Show(FriendPrivateChatInfo chat)
    {
        monoPlayerIcon.setPlayerInfo(chat.info.iconId, chat.info.iconBgId, chat.info.vipLevel);
        wnd.txtPlayerName.Text = TextMarks.Escape(chat.info.name);
        // Cut first and escaped after, so that the cut cannot split an escaped mark and the limit
        // counts the characters as written.
        wnd.txtLastContent.Text = TextMarks.Escape(_getChatContent(chat.content));
        wnd.txtMsgTime.Text = TimeUtil.getChatTime(chat.msgTime);
        wnd.goRed.Active = chat.info.unread;
    }

    /// <summary>
    /// With a limit of 10, a text of 14 keeps its first 10 and gets six dots, while one of exactly
    /// 10 stays whole. Without the general table nothing is cut.
    /// </summary>
    static string _getChatContent(string content) =>
        GRefdataCoreMgr.instance.general?.friend_recetly_chat_max_num is { } most && content.Length > most
            ? content[..most] + "......"
            : content;

    /// <summary>
    /// The last message is a button as well, and opens the same chat.
    /// </summary>
    [Click, Click("btnLastContent")] void btnChat() => new GQueueMainNodePrivateChat(Data.info).Open();

    /// <summary>
    /// The text goes along only if the newest message is the other player's. For the player's own
    /// message, or none, it is empty, so that their words are not laid to the other.
    /// </summary>
    [Click]
    void btnPlayerIcon() =>
        Others.ShowPlayer(Data.info.cid, 0, Chat.getPrivateChatNewestMsg(Data.info) is { isMyMsg: false } ? Data.content : "");

    [Click]
    void btnRemove()
    {
        // Copied for the callback, since a new message can reorder the rows while the question is
        // open.
        var cid = Data.info.cid;
        Alert.Ask("#1_friend_chat_remove", () => Chat.deletePrivateChatMsg(cid));
    }
}
