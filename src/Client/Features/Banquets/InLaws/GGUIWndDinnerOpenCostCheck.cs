/*
 * Asks the player to confirm, agree to or refuse the cost of a marriage banquet, and in a second
 * window tells that one has begun. Ask takes the cost from the marriage row and opens a node,
 * whose setInfo stores cost and callbacks and shows the side of the sender or the receiver.
 * Confirm, agree and refuse end in Answer, which checks the cost if it is to be paid, runs the
 * callback and quits.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "win_dinner_open_marriage_cost")]
public sealed class GGUIMonoDinnerOpenCostCheck : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnConfirm, btnAgree, btnRefuse;
    public Label txtTitle, txtCheckTip;
    public GGUIMonoCommonCostItemGrid monoCostItemGrid;
    public List<SceneObject> receiverShow = [], senderShow = [];
}

/// <summary>Shows the cost of a marriage banquet before it is paid or returned.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerOpenCostCheck : _A_GGUI_Wnd<GGUIMonoDinnerOpenCostCheck>
{
    [Part] GGUIWndCommonCostItemGrid monoCostItemGrid;
    List<CommonCostItem> _cost = [];
    Action? _onConfirm, _onAgree, _onRefuse;
    bool _isReturn;

    /// <summary>Asks the family that proposes. Title and tip are keys of texts.</summary>
    public static void Ask(string title, string tip, Action? confirmed, bool isReturn = false)
    {
        // Without a marriage row no window opens and `confirmed` is not called. The agree and
        // refuse actions are null, as this is the sender's side.
        if (MarriageRow is { } row)
            new GQueueAddNodeOpenCostCheck(Text(title), Text(tip), row.cost_list, confirmed, null, null, false, isReturn).Open();
    }

    [Node("GQueueAddNodeOpenCostCheck", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
    public void setInfo(
        string title, string checkTip, List<CommonCostItem> costItemList, Action? onConfirm,
        Action? onAgree, Action? onRefuse, bool isOpenByReceiver, bool isReturn)
    {
        // The fields are set before ShowShortage at the end, which reads _cost and _isReturn, as
        // it does again when the bag changes.
        _cost = costItemList;
        _onConfirm = onConfirm;
        _onAgree = onAgree;
        _onRefuse = onRefuse;
        _isReturn = isReturn;
        wnd.txtTitle.Text = title;
        wnd.txtCheckTip.Text = checkTip;
        monoCostItemGrid.showItemList(costItemList, forceHideBagItemNum: isReturn);
        wnd.receiverShow.ShowIf(isOpenByReceiver);
        wnd.senderShow.ShowIf(!isOpenByReceiver);
        ShowShortage();
    }

    [Listen(WinMsgType.CUSTOM_RELOAD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE)]
    void ShowShortage()
    {
        // A returned cost takes nothing from the bag, so it is never short.
        var isShort = !_isReturn && !ZRGCommon.isItemEnough(_cost);
        wnd.btnConfirm.Grey(isShort);
        wnd.btnAgree.Grey(isShort);
    }

    /// <summary>
    /// Confirming is free when the cost is being returned, while agreeing is paid and refusing is
    /// not.
    /// </summary>
    [Click] void btnConfirm() => Answer(_onConfirm, isPaid: !_isReturn);
    [Click] void btnAgree() => Answer(_onAgree, isPaid: true);
    [Click] void btnRefuse() => Answer(_onRefuse, isPaid: false);

    void Answer(Action? action, bool isPaid)
    {
        // On a shortage the popup appears, the action is not run and the window stays open, so the
        // player can try again.
        if (isPaid && !ZRGCommon.isItemEnough(_cost, popNotEnough: true))
            return;
        // The action may be null, as in the notice of a returned cost; the button then just closes
        // the window.
        action?.Invoke();
        _doQuitNode();
    }
}

[Binding("gui/game_gui.qpk", "win_open_dinner_marriage_tip")]
public sealed class GGUIMonoDinnerOpenDinnerMarriageTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnGo;
    public Label txtTip;
}

/// <summary>A marriage banquet has begun.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDinnerOpenDinnerMarriageTip : _A_GGUI_Wnd<GGUIMonoDinnerOpenDinnerMarriageTip>
{
    public Action? onClickGoButton { get; private set; }

    [Node(
        "GQueueAddNodeOpenDinnerMarriageTip",
        Type = EZRUIQueueNodeType.MAIN,
        View = EZRUIQueueUIViewType.DINNER,
        NeedAutoRemove = true,
        isOnlyUINode = false)]
    public void setInfo(string tip, Action? onClickGo)
    {
        wnd.txtTip.Text = tip;
        onClickGoButton = onClickGo;
    }

    [Click]
    void btnGo()
    {
        // Quits before the action runs, the other way round from Answer, so the action can change
        // pages after this node has been told to leave.
        _doQuitNode();
        onClickGoButton?.Invoke();
    }
}
