/*
 * Shows the friends with a chat or a remove button, depending on the state of the page. On showing
 * it draws the list already held, then asks the server, whose reply redraws it through a message.
 * New friends are reported as seen after that reply and again on hiding. Removal is confirmed
 * first, and the row goes when the server's notice has changed the component.
 */
using Client.Features.Chat;

namespace Client.Features.Social;

public enum FriendListState { Chat, Remove }

[Binding("gui/game_gui.qpk", "friend_page_list")]
public sealed class GGUIMonoFriendListPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoFriendListGridItem> itemGrid;
    public Label txtFriendNum;
    public SceneObject goNormalButtomParent, btnAdd, btnRemove, btnBlacklist, goRemoveParent, btnCancel;
}

/// <summary>The friends, to write to or to part from.</summary>
[Window]
public sealed partial class GGUIWndFriendListPage : _A_GGUI_PrefabSubWnd<GGUIMonoFriendListPage>
{
    [Part] Grid<FriendInfo, GGUIWndFriendListGridItem> itemGrid;

    FriendListState _state;

    static PlayerFriendComponent Friends => PlayerFriendComponent.instance;

    /// <summary>
    /// Rows learn the state as they are filled, so one filled later gets the right button too.
    /// </summary>
    protected override void _onWndInitDoneQX() => itemGrid.Filled += (row, _) => row.Offer(_state);

    protected override void _onShowWndQX()
    {
        // Each showing starts in the chat state, even if the page was left while removing.
        setItemState(FriendListState.Chat);
        _refreshView();
        // The reply sends its message before it runs MarkSeen, so the rows are drawn with their
        // new marks before the server is told to clear them.
        Friends.reqFriendList(MarkSeen);
    }

    /// <summary>
    /// Catches friends who were added while the page was open.
    /// </summary>
    protected override void _onHideWnd() => MarkSeen();

    [Listen(WinMsgType.ON_GET_FRIEND_LIST)]
    void _refreshView()
    {
        itemGrid.Show(Friends.FriendList);
        ShowCount();
    }

    [Listen(WinMsgType.ON_UPDATE_FRIEND_LIST), Listen(WinMsgType.ON_FRIEND_DEL)]
    void _onUpdateFriendList()
    {
        // Takes up additions and removals in the list already shown, where _refreshView hands the
        // list over anew.
        itemGrid.Refresh();
        ShowCount();
    }

    [Click] void btnAdd() => new GQueueAddFriend().Open();
    [Click] void btnBlacklist() => new GQueueFriendBlacklist().Open();
    [Click] void btnRemove() => setItemState(FriendListState.Remove);
    [Click] void btnCancel() => setItemState(FriendListState.Chat);

    void setItemState(FriendListState state)
    {
        _state = state;
        wnd.goNormalButtomParent.Active = state == FriendListState.Chat;
        wnd.goRemoveParent.Active = state == FriendListState.Remove;
        // Needed because the buttons change with the state alone, while the friends stay the same.
        itemGrid.forceRefreshAllItem();
    }

    void ShowCount()
    {
        // Without a level entry the old text stays. The limit is the level's own plus the player's
        // bonus: 50 and 5 allow 55.
        if (ZRPlayer.instance.playerInfo.curLevelRef is { } level)
            wnd.txtFriendNum.Text = Text("#1_{0}/{1}", Friends.FriendList.Count,
                level.friend_limit + ZRPlayer.instance.playerPropertyMgr.getValue(EPlayerPropertyType.FRIEND_NUM));
    }

    static void MarkSeen()
    {
        // Spares a request when nothing is new.
        if (Friends.getIsNewFriend())
            Friends.reqClearFriendNew();
    }
}

public sealed class GGUIMonoFriendListGridItem : FriendRowMono
{
    public SceneObject btnChat, btnRemove;
}

[Window]
public sealed partial class GGUIWndFriendListGridItem : FriendRow<GGUIMonoFriendListGridItem>
{
    /// <summary>
    /// Exactly one button is seen in either state, so a row cannot offer both.
    /// </summary>
    public void Offer(FriendListState state)
    {
        wnd.btnChat.Active = state == FriendListState.Chat;
        wnd.btnRemove.Active = state == FriendListState.Remove;
    }

    [Click] void btnChat() => new GQueueMainNodePrivateChat(Data.ToPartner()).Open();

    [Click]
    void btnRemove()
    {
        // The row may show somebody else by the time of the answer.
        var cid = Data.cid;
        Alert.Ask("#1_friend_remove", () => PlayerFriendComponent.instance.reqDeleteFriend(cid));
    }
}
