/*
 * Lets the player choose a kind of banquet and the chats in which it is announced. The chosen tab
 * decides which rows fill the cells, and the two buttons of a cell call back into the window. Hold
 * checks for a pending invitation and for the cost, then requests the banquet, while GoToInLaws
 * hands the two chat choices to the page for marriage banquets.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public enum EOpenDinnerTab { NONE, SINGLES, DOUBLES }

public enum EDinnerShareType { NONE, ALLIANCE_CHAT, SINGLE_SERVER_CHAT }

[Binding("gui/game_gui.qpk", "win_open_dinner")]
public sealed class GGUIMonoOpenDinner : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EOpenDinnerTab> monoTabs;
    public _TKVCNVMonoContainerWnd<GGUIMonoDinnerItem> monoDinnerGrid;
    public GGUIMonoCommonTab monoServerShare, monoAllianceShare;
    public List<EDinnerShareType> defaultOpenShareList = [];
}

/// <summary>The kinds of banquets, and in which chats one is to be told of.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeDinnerOpen", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
public sealed partial class GGUIWndOpenDinner : _A_GGUI_Wnd<GGUIMonoOpenDinner>
{
    [Part] Tabs<EOpenDinnerTab> monoTabs;
    [Part] Container<DinnerRefObj, GGUIWndDinnerItem> monoDinnerGrid;
    [Part] GGUIWndCommonToggle monoServerShare, monoAllianceShare;

    protected override void _onWndInitDoneQX()
    {
        // Both boxes share one handler, which flips the box that was clicked. Nothing is sent
        // here; Hold and GoToInLaws read the states later.
        monoServerShare.onClickButton = monoAllianceShare.onClickButton = static box => box.setSelected(!box.isOn);
        // The callbacks are attached when a cell is made, not when it is filled, so they stay the
        // same whichever row it shows.
        monoDinnerGrid.Made += cell =>
        {
            cell.onClickOpenButton = Hold;
            cell.onClickGotoButton = GoToInLaws;
        };
    }

    protected override void _onShowWndQX()
    {
        // Each showing puts the boxes back to the defaults set on the layout, so choices from an
        // earlier showing do not carry over.
        monoServerShare.setSelected(wnd.defaultOpenShareList.Contains(EDinnerShareType.SINGLE_SERVER_CHAT));
        monoAllianceShare.setSelected(wnd.defaultOpenShareList.Contains(EDinnerShareType.ALLIANCE_CHAT));
        List();
    }

    [Chosen("monoTabs")]
    void List()
    {
        var rows = new List<DinnerRefObj>();
        // A tab other than DOUBLES, NONE included, lists the single banquets.
        var type = monoTabs.Selected == EOpenDinnerTab.DOUBLES ? EDinnerType.DOUBLE : EDinnerType.SINGLE;
        Refs.addRangeDinnerRef(rows, row => row.dinner_type == type);
        monoDinnerGrid.Show(rows);
    }

    void Hold(DinnerRefObj row)
    {
        // A valid invitation blocks a new banquet before the cost is looked at. A shortage then
        // brings up its own popup, and only when both tests pass is the request made.
        if (Dinners.openInviteData.isVaild())
            CenterTip.Show("#1_dinner_cannot_open_tip");
        else if (ZRGCommon.isItemEnough(row.cost_list, popNotEnough: true))
            CloseWhenGood(() => Dinners.ReqOpenGame(row.dinner_open_type, monoServerShare.isOn, monoAllianceShare.isOn));
    }

    void GoToInLaws()
    {
        // The boxes are read before this node quits, so the next page gets the choices the player
        // has made here.
        var next = new GQueueMainNodeMarriageDinnerOpen(monoServerShare.isOn, monoAllianceShare.isOn);
        _doQuitNode();
        next.Open();
    }
}

partial class GQueueAddNodeDinnerOpen
{
    /// <summary>A banquet has begun, also when only the answer to that was lost.</summary>
    protected override Lack? Lacks =>
        Dinners is { currentDinner: null, openDinnerDinnerGameInfo.status: EDinnerOpenGameStatus.NONE } ? null : Lack.Untold;
}

public sealed class GGUIMonoDinnerItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtSeats;
    public RawImage icon;
    public GGUIMonoCommonCostItemGrid monoCostItemGird;
    public GGUIMonoCommonCostItem monoCostGem;
    public SceneObject btnOpen, btnGo;
    public List<SceneObject> singleDinnerShow = [], doubleDinnerShow = [];
}

[Window]
public sealed partial class GGUIWndDinnerItem : ListCell<DinnerRefObj, GGUIMonoDinnerItem>
{
    [Part] GGUIWndCommonCostItemGrid monoCostItemGird;
    [Part] GGUIWndCommonCostItem monoCostGem;

    public Action<DinnerRefObj>? onClickOpenButton { get; set; }
    public Action? onClickGotoButton { get; set; }

    protected override void Show(DinnerRefObj row)
    {
        var (items, gems) = row.SplitCost();
        wnd.txtName.Say(row.name);
        // Seconds become hours, so 7200 is shown as 2.
        wnd.txtSeats.Say("#1_dinner_seats_and_hours", row.seat_count, row.hold_secs / 3600);
        wnd.icon.Show(row.tex_icon);
        monoCostItemGird.showItemList(items);
        monoCostGem.setItemInfo(gems);
        // A cost without gems leaves `gems` null, and the gem cell is hidden.
        monoCostGem.ShowIf(gems != null);
        wnd.singleDinnerShow.ShowIf(row.dinner_type == EDinnerType.SINGLE);
        wnd.doubleDinnerShow.ShowIf(row.dinner_type == EDinnerType.DOUBLE);
    }

    [Click] void btnOpen() => onClickOpenButton?.Invoke(Data);
    [Click] void btnGo() => onClickGotoButton?.Invoke();
}
