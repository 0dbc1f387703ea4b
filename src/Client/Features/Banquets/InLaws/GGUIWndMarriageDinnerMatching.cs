/*
 * Lists the in-laws who have proposed a marriage banquet, shows the couple for the chosen one and
 * lets the player agree. Showing the window clears the list and requests the proposals. The reply
 * is joined with the player's married children and goes to List, which settles the selection and
 * redraws the couple. Refreshing by hand sends the same request, but _cooldown limits how often.
 */
using Client.Features.Marriage;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "win_marriage_dinner_matching")]
public sealed class GGUIMonoMarriageDinnerMatching : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnRefresh, btnRefreshGray, btnOpen, btnOpenGray;
    public GGUIMonoCommonBodyTdShow monoTdShow, monoDefaultTdShow;
    public Label txtSelfAdultName, txtTargetAdultName, txtTime;
    public _TKVCNVMonoContainerWnd<GGUIMonoDinnerMatchingPlayerItem> monoPlayerGrid;
    public GGUIMonoCommonCostItemGrid monoCostItemGrid;
    public GGUIMonoCommonCostItem monoCostGem;
    public List<SceneObject> hasInvitedShow = [], notInvitedShow = [];
}

/// <summary>The in-laws who have proposed a banquet, each with the couple that it is for.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeMarriageDinnerMatching", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER, isOnlyUINode = false)]
public sealed partial class GGUIWndMarriageDinnerMatching : _A_GGUI_Wnd<GGUIMonoMarriageDinnerMatching>
{
    readonly Deadline _cooldown = new();
    [Part] GGUIWndCommonBodyTdShow monoTdShow, monoDefaultTdShow;
    [Part(Selects = Selects.One)] Container<MarriageApplyInfo, GGUIWndDinnerMatchingPlayerItem> monoPlayerGrid;
    [Part] GGUIWndCommonCostItemGrid monoCostItemGrid;
    [Part] GGUIWndCommonCostItem monoCostGem;

    protected override void _onShowWndQX()
    {
        // Clears a cooldown left from an earlier showing. The request below does not start a new
        // one; only AskAgain does.
        _cooldown.Stop();
        ShowCooldown();
        _refreshOpenCost();
        List(null);
        Dinners.reqApplyPlayerOnlineList_022_004();
    }

    /// <summary>
    /// Keeps a proposal only if its sender is a family in Links, and a child only if its in-laws
    /// have proposed. The join keeps the order of its first source, so rows run from the earliest
    /// marriage to the latest.
    /// </summary>
    [Listen(WinMsgType.ON_RET_TO_ME_APPLY_LIST)]
    void _initMarriagePlayerList() =>
        List([
            .. GUIAddSceneOpenMarriageDinner.Links()
                .OrderBy(static child => child.MarryTime)
                .Join(
                    Dinners.applyPlayerOnlineList,
                    static child => child.AdultTargetInfo!.playerCId,
                    static one => one.cid,
                    static (child, one) => new MarriageApplyInfo(child, one.online, one.id)),
        ]);

    void List(List<MarriageApplyInfo>? rows)
    {
        // A reply builds new row objects, so the old choice is found by dinnerId, before Show
        // replaces the rows. If it is gone, the first row is taken: with 9 chosen, a reply of 5
        // and 9 keeps 9, while one of 5 and 8 chooses 5. A null or empty list chooses nothing.
        var chosen = rows?.Find(one => one.dinnerId == monoPlayerGrid.Selected?.dinnerId) ?? rows?.FirstOrDefault();
        monoPlayerGrid.Show(rows);
        monoPlayerGrid.SetSelection(chosen == null ? [] : [chosen]);
        _refreshWnd();
    }

    [Chosen("monoPlayerGrid")]
    void _refreshWnd()
    {
        var child = monoPlayerGrid.Selected?.adultInfo;
        wnd.hasInvitedShow.ShowIf(child != null);
        wnd.notInvitedShow.ShowIf(child == null);
        // Hides the view that is not needed: the couple when nobody is chosen, otherwise the
        // default figure.
        _ = (child == null ? monoTdShow : monoDefaultTdShow).hideWnd();
        if (child is not { AdultTargetInfo: { } partner })
        {
            monoDefaultTdShow.showWndByMonoConfig();
            return;
        }
        monoTdShow.showWnd([child.ChildImageInfoRefObj?.td_show, partner.ChildImageInfoRefObj?.td_show]);
        wnd.txtSelfAdultName.ShowName(child.Name);
        wnd.txtTargetAdultName.ShowName(partner.Name);
    }

    void _refreshOpenCost()
    {
        // The pattern does not match null, so a missing marriage row ends here with a log entry,
        // before the cost cells are touched.
        if (MarriageRow?.SplitCost() is not var (items, gems))
        {
            Log.Error("找不到DinnerRefObj数据, EDinnerOpenType.EDinnerOpenType");
            return;
        }
        monoCostItemGrid.showItemList(items);
        monoCostGem.setItemInfo(gems);
    }

    void ShowCooldown()
    {
        wnd.btnRefresh.Active = _cooldown.IsOver;
        wnd.btnRefreshGray.Active = !_cooldown.IsOver;
        // When the countdown ends this method runs again and swaps the grey button for the active
        // one.
        wnd.txtTime.Show(_cooldown, static left => left < 1 ? "" : TimeUtil.SecondsToTime_ms(left), ended: ShowCooldown);
    }

    [Click("btnRefresh"), Click("btnRefreshGray")]
    void AskAgain()
    {
        // Both the active and the grey button lead here, so this test is what stops a click during
        // the cooldown.
        if (!_cooldown.IsOver)
            return;
        // The configured seconds become milliseconds, so 30 gives 30000; the long factor keeps the
        // product from overflowing an int. It starts before ShowCooldown, which reads it.
        _cooldown.Start(General.dinner_marriage_player_refresh_cd * 1000L);
        ShowCooldown();
        Dinners.reqApplyPlayerOnlineList_022_004();
    }

    [Click("btnOpen"), Click("btnOpenGray")]
    void Agree()
    {
        // Without a chosen row there is only a tip. Otherwise the cost must be affordable, and the
        // request then names both the proposal and the family that made it.
        if (monoPlayerGrid.Selected is not { } chosen)
            CenterTip.Show("#1_not_marriage_player_send_request");
        else if (MarriageRow is { } row && ZRGCommon.isItemEnough(row.cost_list, popNotEnough: true))
            Dinners.reqAgreeMarriageDinner(chosen.dinnerId, chosen.adultInfo.AdultTargetInfo!.playerCId);
    }
}

public sealed class GGUIMonoDinnerMatchingPlayerItem : InLawMono
{
    public SceneObject btnSelect, onSelectShow;
}

[Window]
public sealed partial class GGUIWndDinnerMatchingPlayerItem : ListCell<MarriageApplyInfo, GGUIMonoDinnerMatchingPlayerItem>, IShowsSelection
{
    public void setSelected(bool isSelect) => wnd.onSelectShow.Active = isSelect;

    /// <summary>
    /// The partner is not null here, because the rows come from Links, which skips children without
    /// one.
    /// </summary>
    protected override void Show(MarriageApplyInfo row) => wnd.Show(row.adultInfo.AdultTargetInfo!);
}
