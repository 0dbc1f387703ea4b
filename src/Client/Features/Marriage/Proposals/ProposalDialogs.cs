/*
 * Three dialogs around a proposal: one settles the payment for accepting a candidate, one
 * withdraws the player's own proposal after showing the refund, and one puts a question. Each gets
 * its data through setInfo before it can act. The first leaves the request to a function from its
 * caller, the second goes to PlayerAdultComponent itself, and the third only runs the action it
 * was handed.
 */
namespace Client.Features.Marriage;

[Binding("gui/game_gui.qpk", "win_child_match")]
public sealed class GGUIMonoAdultAcceptMarryDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect;
    public Label txtOtherPlayerName;
    public GGUIMonoAdultCouple monoCouple;
    public GGUIMonoAdultCosts monoCosts;
}

/// <summary>Asks how a marriage with that family is to be paid.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAdultAcceptMarryDialog : _A_GGUI_Wnd<GGUIMonoAdultAcceptMarryDialog>
{
    [Part] GGUIWndAdultCouple monoCouple;
    [Part] GGUIWndAdultCosts monoCosts;
    ChildTitleRefObj? _title;
    /// <summary>
    /// Answers false until setInfo supplies the real request, so it never needs a null check.
    /// </summary>
    Func<EAdultMarriageCostEnum, Task<bool>> _marry = static _ => Task.FromResult(false);

    [Node("GQueueAdultAcceptMarryDialog")]
    public void setInfo(AdultInfo adultInfo, AdultTargetInfo adultTargetInfo, Func<EAdultMarriageCostEnum, Task<bool>> marry)
    {
        _title = adultInfo.ChildTitleRefObj;
        _marry = marry;
        wnd.txtOtherPlayerName.ShowName(adultTargetInfo.PlayerName);
        monoCouple.Show(adultInfo, adultTargetInfo);
        monoCosts.Choose();
        // Shown and checked by the same title, so the price the player sees is the one that Check
        // tests.
        monoCosts.Show(_title, _title);
    }

    [Click]
    void btnSelect()
    {
        if (monoCosts.Check(_title))
            CloseWhenGood(() => _marry(monoCosts.Kind));
    }
}

[Binding("gui/game_gui.qpk", "win_child_match_cancel")]
public sealed class GGUIMonoAdultCancelMarryDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSelect;
    public GGUIMonoAdultCouple monoCouple;
    public Label txtItemCount;
    public Image imgItemIcon;
}

/// <summary>Withdraws a proposal. The server says how it was paid, and so what comes back.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAdultCancelMarryDialog : _A_GGUI_Wnd<GGUIMonoAdultCancelMarryDialog>
{
    [Part] GGUIWndAdultCouple monoCouple;
    AdultInfo _adult = new();

    [Node("GQueueAdultCancelMarryDialog")]
    public void setInfo(AdultInfo adultInfo)
    {
        _adult = adultInfo;
        monoCouple.Show(adultInfo);
    }

    /// <summary>
    /// The id comes from _adult, so setInfo has to run first. ShowRefund fills in the amount when
    /// the reply message arrives.
    /// </summary>
    protected override void _onShowWndQX() => PlayerAdultComponent.instance.reqGetCancelAlliance(_adult.Id);
    /// <summary>
    /// Otherwise the next child would start with the last one's refund while its own answer is
    /// awaited.
    /// </summary>
    protected override void _onHideWndQX() => wnd.txtItemCount.Text = "";

    [Listen(WinMsgType.ON_ADULT_CANCEL_MARRY_REWARD_RET)]
    void ShowRefund(GS2GC_020_009_RetGetCancelAlliance answer)
    {
        // Without a title, or a price for the kind that was paid, the amount stays blank.
        if (_adult.ChildTitleRefObj is not { } title || title.Price(answer.costItem) is not { } price)
            return;
        var tables = GRefdataCoreMgr.instance;
        wnd.imgItemIcon.Show(ZRGCommon.getItemIcon(price.item));
        // A ring comes back as one piece, while crystals lose a share given in parts of 10,000: a
        // setting of 500 passes 9,500 to Hundredths. The minus binds tighter than ??, so missing
        // settings give 0 and not 10,000.
        wnd.txtItemCount.Text =
            answer.costItem == EAdultMarriageCostEnum.RING
                ? " 1"
                : Text(
                    "#1_adult_match_return_diamond",
                    tables.WithdrawalRefund(title),
                    Hundredths(10_000 - tables.general?.adult_cancel_propose_cost_per ?? 0));
    }

    [Click]
    void btnSelect()
    {
        // The dialog closes without looking at the outcome of the withdrawal.
        PlayerAdultComponent.instance.Withdraw(_adult);
        _doQuitNode();
    }
}

[Binding("gui/game_gui.qpk", "win_child_cancel_matching")]
public sealed class GGUIMonoAdultReqSelectDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnSelect;
    public Label txtDescs;
}

/// <summary>Asks the player, and is closed before it acts on the answer, which may open the next window.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAdultReqSelectDialog : _A_GGUI_Wnd<GGUIMonoAdultReqSelectDialog>
{
    /// <summary>
    /// Either may be null, and then that answer only closes the window.
    /// </summary>
    Action? _declined, _agreed;

    [Node("GQueueAdultReqSelectDialog")]
    public void setInfo(Action? cancelAction, Action? sureAction, string desc)
    {
        _declined = cancelAction;
        _agreed = sureAction;
        wnd.txtDescs.Text = desc;
    }

    /// <summary>
    /// Leaving by any path that calls this counts as declining. btnSelect goes to Close directly,
    /// so agreeing does not run _declined as well.
    /// </summary>
    protected override void _doQuitNode() => Close(_declined);

    [Click] void btnSelect() => Close(_agreed);

    void Close(Action? then)
    {
        // It has to be the base method: the override calls Close, and the two would call each
        // other without end.
        base._doQuitNode();
        then?.Invoke();
    }
}
