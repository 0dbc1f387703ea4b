/*
 * Lists the guests of a banquet and lets its host visit them in return. On showing, it asks the
 * server which guests hold a banquet now, and OnHosts marks them and refreshes the buttons. A
 * repay click enters the guest's banquet if one is known, or asks once more and decides on the
 * answer. The visit is recorded as repaid when the entry is confirmed, and the list then closes.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "win_dinner_join_player_list")]
public sealed class GGUIMonoDinnerJoinPlayerList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoGridWnd<GGUIMonoDinnerJoinPlayerItem> monoJoinPlayerGrid;
}

/// <summary>The guests of a banquet. Its host can repay their visits from here.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerJoinPlayerList : _A_GGUI_Wnd<GGUIMonoDinnerJoinPlayerList>
{
    [Part] Grid<DinnerJoinerInfo, GGUIWndDinnerJoinPlayerItem> monoJoinPlayerGrid;
    bool _isOwner, _offersRepay;
    /// <summary>
    /// The guest whose banquet was asked for by a repay click, or 0 if none was.
    /// </summary>
    long _visited;

    /// <summary>Has no banquet as far as is known; the server is asked again.</summary>
    DinnerJoinerInfo? _sought;

    [Node("GQueueAddNodeDinnerPlayerList", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
    public void setInfo(List<DinnerJoinerInfo> dinnerPlayerList, bool isOwner, bool showReturnBtn)
    {
        _isOwner = isOwner;
        _offersRepay = isOwner && showReturnBtn;
        // A visit or question left from an earlier opening must not be applied to this list.
        _visited = 0;
        _sought = null;
        monoJoinPlayerGrid.Show(dinnerPlayerList);
    }

    /// <summary>
    /// Hooked up once at creation, since doing it in setInfo would add a handler per opening.
    /// Troublemakers can be answered by any owner, while other guests also need showReturnBtn. With
    /// that false, an owner sees buttons on the trouble rows alone.
    /// </summary>
    protected override void _onWndInitDoneQX() =>
        monoJoinPlayerGrid.Filled += (cell, guest) => cell.Offer(guest.IsTrouble ? _isOwner : _offersRepay, _doRepay);
    protected override void _onShowWndQX() => AskForHosts();

    void AskForHosts() => Dinners.reqJoinerDinnerList([.. monoJoinPlayerGrid.Things.Select(static one => one.cId)]);

    [Listen(WinMsgType.ON_RET_JOINER_DINNER_LIST)]
    void OnHosts(List<long> hosts)
    {
        // With guests 11 and 12 and hosts [12], guest 12 is marked and guest 11 unmarked. The
        // cells read this mark, so they are refreshed after the loop.
        foreach (var guest in monoJoinPlayerGrid.Things)
            guest.hasDinner = hosts.Contains(guest.cId);
        monoJoinPlayerGrid.forceRefreshAllItem();
        if (_sought is not { } sought)
            return;
        // Cleared before going on, so a later answer doesn't start the visit again. The loop above
        // has already updated this same guest object.
        _sought = null;
        if (sought.hasDinner)
            _doRepay(sought);
        else
            CenterTip.Show("#0_s2c_error_18047");
    }

    void _doRepay(DinnerJoinerInfo guest)
    {
        // The mark may be out of date, so the server is asked before refusing. OnHosts then either
        // comes back here with hasDinner true or shows the tip, so the two can't call each other
        // endlessly.
        if (!guest.hasDinner)
        {
            _sought = guest;
            AskForHosts();
            return;
        }
        _visited = guest.cId;
        Dinners.reqEnterDinnerByCId(guest.cId);
    }

    [Listen(WinMsgType.ON_RET_ENTER_DINNER)]
    void OnEntered()
    {
        // With 0 the player entered some banquet by another way, and nobody is marked as repaid.
        if (_visited != 0)
            AccountSettingMgr.instance.dinnerJoinerRepay.doRepayJoiner(_visited);
        // The banquet may already stand in front of it.
        Nav.forceCloseNodeByType(typeof(GQueueAddNodeDinnerPlayerList));
    }
}

public sealed class GGUIMonoDinnerJoinPlayerItem : _TKVCNVMonoGridItem
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtCName, txtTime, txtContent;
    public SceneObject btnPlayerDetail, btnTrouble, btnRepay, goLucky;
    public List<SceneObject> hasRepayShow = [];
}

[Window]
public sealed partial class GGUIWndDinnerJoinPlayerItem : ListCell<DinnerJoinerInfo, GGUIMonoDinnerJoinPlayerItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;
    Action<DinnerJoinerInfo>? _repay;

    /// <summary>
    /// Reads Data, so the cell must have been filled first. At most one of the two buttons is
    /// shown, and it turns grey while the guest has no known banquet.
    /// </summary>
    public void Offer(bool isOffered, Action<DinnerJoinerInfo> repay)
    {
        _repay = repay;
        wnd.btnTrouble.Active = isOffered && Data.IsTrouble;
        wnd.btnRepay.Active = isOffered && !Data.IsTrouble;
        (Data.IsTrouble ? wnd.btnTrouble : wnd.btnRepay).Grey(!Data.hasDinner);
    }

    protected override void Show(DinnerJoinerInfo guest)
    {
        guest.ShowIn(monoPlayerIcon);
        wnd.txtCName.ShowName(guest.cname);
        wnd.txtTime.Text = guest.joinDate;
        wnd.txtContent.Text = guest.Deed;
        wnd.goLucky.Active = guest.isLuckyPlayer;
        wnd.hasRepayShow.ShowIf(AccountSettingMgr.instance.dinnerJoinerRepay.isAlreadyRepayJoiner(guest.cId));
    }

    [Click("btnTrouble"), Click("btnRepay")] void Repay() => _repay?.Invoke(Data);
    [Click] void btnPlayerDetail() => Others.ShowPlayer(Data.cId);
}
