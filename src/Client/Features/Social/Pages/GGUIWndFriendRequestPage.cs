/*
 * Shows who has applied to be a friend, with buttons to agree, refuse or ignore them all, and a
 * switch that blocks applications. It draws the held list, asks the server for a fresh one, and
 * reports new applications as seen after the reply and on hiding. Answers are only sent from here;
 * the component drops an application when the server's notice comes, and its messages refresh the
 * grid.
 */
namespace Client.Features.Social;

[Binding("gui/game_gui.qpk", "friend_page_requests")]
public sealed class GGUIMonoFriendRequestPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoFriendRequestGridItem> itemGrid;
    public GGUIMonoCommonTab monoTab;
    public SceneObject btnIgnoreAll;
}

/// <summary>Those who ask to be the player's friends.</summary>
[Window]
public sealed partial class GGUIWndFriendRequestPage : _A_GGUI_PrefabSubWnd<GGUIMonoFriendRequestPage>
{
    [Part] Grid<FriendInfo, GGUIWndFriendRequestGridItem> itemGrid;
    [Part] BlockToggle monoTab;

    static PlayerFriendComponent Friends => PlayerFriendComponent.instance;

    /// <summary>
    /// Must precede the first showing, when the toggle compares this flag with the stored settings.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoTab.Serve(ESettingFlags.FORBID_APP_FRIEND, "#1_friend_block_request");

    protected override void _onShowWndQX()
    {
        _refreshGrid();
        // MarkSeen waits for the reply, whose message redraws the rows first, so new applicants
        // are still seen with their mark.
        Friends.reqFriendAppList(MarkSeen);
    }

    /// <summary>
    /// Covers applications that came in after the reply.
    /// </summary>
    protected override void _onHideWnd() => MarkSeen();

    [Listen(WinMsgType.ON_GET_FRIEND_APPLY_LIST)] void _refreshGrid() => itemGrid.Show(Friends.FriendApplyLsit);
    [Listen(WinMsgType.ON_UPDATE_FRIEND_APPLY)] void _onUpdateFriendApply() => itemGrid.Refresh();
    [Click] void btnIgnoreAll() => Friends.reqRejectAllFriendApp();

    /// <summary>
    /// Drops the rows of applications that were withdrawn, of which nothing else tells. Rows that only lose their mark keep
    /// it while the player looks.
    /// </summary>
    [Listen(WinMsgType.ON_UPDATE_FRIEND_APP_RED)]
    void DropWithdrawn()
    {
        // Compares the rows drawn with the list held: 3 against 2 means one was withdrawn.
        // Clearing the marks leaves the numbers equal, so nothing is redrawn.
        if (itemGrid.Things.Count != Friends.FriendApplyLsit.Count)
            itemGrid.Refresh();
    }

    static void MarkSeen()
    {
        // Sends nothing when there is no new application.
        if (Friends.getIsNewFriendApp())
            Friends.reqClearAppNew();
    }
}

public sealed class GGUIMonoFriendRequestGridItem : FriendRowMono
{
    public SceneObject btnAgree, btnRefuse;
}

[Window]
public sealed partial class GGUIWndFriendRequestGridItem : FriendRow<GGUIMonoFriendRequestGridItem>
{
    /// <summary>
    /// The row stays until the server answers; nothing is removed at the click.
    /// </summary>
    [Click] void btnAgree() => PlayerFriendComponent.instance.reqAcceptFriendApp(Data.cid);
    [Click] void btnRefuse() => PlayerFriendComponent.instance.reqRejectFriendApp(Data.cid);
}
