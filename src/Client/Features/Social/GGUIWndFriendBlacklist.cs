/*
 * Lists the blocked players with their number against the limit, and lets the player unblock them.
 * The rows come from PlayerBlackListComponent, and removing one sends a request without touching
 * the list. The server's notice then changes the component, whose message redraws this window.
 */
namespace Client.Features.Social;

[Binding("gui/game_gui.qpk", "win_friend_blacklist")]
public sealed class GGUIMonoFriendBlacklist : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtNum;
    public _TKVCNVMonoGridWnd<GGUIMonoFriendBlacklistGridItem> monoGrid;
}

[Window(EKVUIWndLayer.ADDITION), Node("GQueueFriendBlacklist", Type = EZRUIQueueNodeType.MAIN, NeedEnterLastNode = true)]
public sealed partial class GGUIWndFriendBlacklist : _A_GGUI_Wnd<GGUIMonoFriendBlacklist>
{
    [Part] Grid<FriendInfo, GGUIWndFriendBlacklistGridItem> monoGrid;

    protected override void _onShowWndQX()
    {
        // Done on showing but not on refresh, so unblocking somebody far down does not throw the
        // player back to the top.
        monoGrid.moveToTop();
        _refreshView();
    }

    [Listen(WinMsgType.ON_UPDATA_BLACK_LIST)]
    void _refreshView()
    {
        monoGrid.Show(PlayerBlackListComponent.instance.BlackList, keepsPlace: true);
        // The limit is null if the general table is missing, while the count is still given.
        wnd.txtNum.Text = Text("#1_{0}/{1}", monoGrid.Things.Count, GRefdataCoreMgr.instance.general?.blacklist_max_num);
    }
}

public sealed class GGUIMonoFriendBlacklistGridItem : FriendRowMono
{
    public SceneObject btnRemove;
}

[Window]
public sealed partial class GGUIWndFriendBlacklistGridItem : FriendRow<GGUIMonoFriendBlacklistGridItem>
{
    [Click]
    void btnRemove()
    {
        // Copied before asking, as the row may hold another player when the answer comes.
        var cid = Data.cid;
        Alert.Ask("#1_friend_remove_blacklist", () => PlayerBlackListComponent.instance.reqRemoveBlack(cid));
    }
}
