/*
 * Lists the proposals of other families and lets the player answer each with a child of their own.
 * Rows come from PlayerAdultComponent.Requests; a selected row unfolds a GGUIWndAdultMarryReqBar,
 * whose picker offers the matching children and sends the acceptance. Messages about changed
 * requests or children run Refresh, which drops a selection that no longer matches and closes the
 * node when no request is left. Each row watches its own deadline and has its request removed when
 * time is up.
 */
namespace Client.Features.Marriage;

[Binding("gui/game_gui.qpk", "win_child_marry_request")]
public sealed class GGUIMonoAdultMarryReqListNew : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnOkeyRefuse;
    public _TKVCNVMonoGridWnd<GGUIMonoAdultMarryReqItem> monoAdultMarryReqGrid;
}

/// <summary>What other families propose. The answer unfolds below its row, and the list closes with the last one.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAdultMarryReqListNew : _A_GGUI_Wnd<GGUIMonoAdultMarryReqListNew>
{
    [Part(Selects = Selects.OneOrNone)] Grid<AdultTargetInfo, GGUIWndAdultMarryReqItem> monoAdultMarryReqGrid;

    static PlayerAdultComponent Adults => PlayerAdultComponent.instance;

    /// <param name="selectAdultId">The own child whose proposal is open from the start, or
    /// <see cref="AdultTargetInfo.AnyChild"/> for none.</param>
    [Node("GQueueAdultMarryReqList", View = EZRUIQueueUIViewType.NONE, ClosesWith = EFunctionType.ADULT)]
    public void setInfo(long selectAdultId)
    {
        monoAdultMarryReqGrid.Show(Adults.Requests);
        // AnyChild is also the value in requests that name no child, so without the second test,
        // opening the window with it would select the first of those. Take(1) keeps to the grid's
        // limit of one row.
        monoAdultMarryReqGrid.SetSelection(
            Adults.Requests.Where(one => one.OurAdultId == selectAdultId && selectAdultId != AdultTargetInfo.AnyChild).Take(1));
    }

    protected override void _onWndInitDoneQX()
    {
        monoAdultMarryReqGrid.Details<GGUIWndAdultMarryReqBar>();
        // A row without a matching child would unfold an empty picker, so it is refused with a
        // tip. The candidates are looked up at each attempt, since the player's children change.
        monoAdultMarryReqGrid.CanSelect = static asking =>
        {
            var hasMatch = Adults.CandidatesFor(asking).Count > 0;
            if (!hasMatch)
                CenterTip.Show("#1_adult_marry_no_match");
            return hasMatch;
        };
    }

    protected override void _onShowWndQX() => Refresh();
    protected override void _onHideWndQX() => WinMsg.SendMsg(WinMsgType.ON_ADULT_REQ_WND_HIDE);

    [Listen(WinMsgType.ON_ADULT_MARRY_REQ_LIST_CHANGE), Listen(WinMsgType.ON_ADULT_INFO_CHANGE)]
    void Refresh()
    {
        // A child that matched when the row was opened may have changed since, so the selection
        // has to pass the rule of CanSelect again.
        monoAdultMarryReqGrid.SetSelection(monoAdultMarryReqGrid.Selection.Where(static asking => Adults.CandidatesFor(asking).Count > 0));
        monoAdultMarryReqGrid.Refresh();
        // Also covers opening without requests, because _onShowWndQX runs this method.
        if (Adults.Requests.Count == 0)
            ZRGUIQueueMgr.instance.forceCloseNode(Node);
    }

    [Click]
    void btnOkeyRefuse()
    {
        if (Adults.Requests.Count > 0)
            Alert.Ask("#1_adult_refuse_all_marry_request", Adults.reqAKeyRefuseAlliance, "#1_ok");
    }
}

public sealed class GGUIMonoAdultMarryReqItem : _TKVCNVMonoGridItem
{
    public Label txtPlayerName, txtAdultName, txtTitleName, txtTotalPower, txtTime;
    public Image txtChildImage;
    public SceneObject selectGo, btnRefuse, btnSelect;
    public List<Graphic> cantSendGrayList = [];
}

[Window]
public sealed partial class GGUIWndAdultMarryReqItem : ListCell<AdultTargetInfo, GGUIMonoAdultMarryReqItem>
{
    /// <summary>
    /// The seconds last written to txtTime. It need not be reset when the cell gets another
    /// request, since equal seconds give equal text.
    /// </summary>
    long _toldSeconds;

    protected override void Show(AdultTargetInfo asking)
    {
        wnd.txtChildImage.Show(asking.ChildImageInfoRefObj?.child_icon);
        wnd.txtPlayerName.ShowName(asking.PlayerName);
        wnd.txtAdultName.ShowName(asking.Name);
        wnd.txtTitleName.Say(asking.ChildTitleRefObj?.title_name ?? "");
        wnd.txtTotalPower.Text = asking.TotalAttr.ToLargeString();
        var hasMatch = PlayerAdultComponent.instance.CandidatesFor(asking).Count > 0;
        wnd.cantSendGrayList.ForEach(graphic => graphic.Grey(!hasMatch));
    }

    protected override void _onShowWnd() => scope.EveryFrame(() =>
    {
        // A negative index means that the cell stands for no row, so there is no deadline to read.
        if (itemIdx < 0)
            return;
        var left = AdultClock.SecondsTo(Data.LeftTime);
        // The request is given up with less than a second left, so the last time a row shows is 1
        // second.
        if (left < 1)
            PlayerAdultComponent.instance.onRemoveReqMarry(Data.Id);
        else if (left != _toldSeconds)
        {
            _toldSeconds = left;
            wnd.txtTime.Text = TimeUtil.SecondsToTime_hms(left);
        }
    });

    [Click]
    void btnRefuse()
    {
        // Taken before the question opens, as the cell may hold another request when the player
        // answers.
        var id = Data.Id;
        Alert.Ask(
            Text("#1_adult_refuse_marry_request", Data.PlayerName.Quoted()),
            () => PlayerAdultComponent.instance.reqRefuseAlliance(id),
            "#1_ok");
    }
}

[Binding("gui/game_gui.qpk", "child_marry_request_bar")]
public sealed class GGUIMonoAdultMarryReqBar : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoAdultPicker monoPicker;
}

[Window]
public sealed partial class GGUIWndAdultMarryReqBar : _A_GGUI_PrefabSubWnd<GGUIMonoAdultMarryReqBar>, IShows<AdultTargetInfo>
{
    [Part] GGUIWndAdultPicker monoPicker;

    /// <summary>
    /// Passing asking.Id lets the picker keep the chosen child and payment when the same request is
    /// shown again, provided that child is still a candidate. The title function ignores the child
    /// and returns the asker's title, so the ring price and the payment check follow the asker. A
    /// request with AnyChild is accepted as PLAYER_PROPOSE, one that names a child as LOVE_PROPOSE.
    /// </summary>
    public void Show(AdultTargetInfo asking) =>
        monoPicker.Offer(
            asking.Id,
            PlayerAdultComponent.instance.CandidatesFor(asking),
            _ => asking.ChildTitleRefObj,
            (adult, cost) =>
                _ = PlayerAdultComponent.instance.Accept(
                    asking.OurAdultId == AdultTargetInfo.AnyChild ? EAdultProposeMsgEnum.PLAYER_PROPOSE : EAdultProposeMsgEnum.LOVE_PROPOSE,
                    cost,
                    adult.Id,
                    asking.Id));
}
