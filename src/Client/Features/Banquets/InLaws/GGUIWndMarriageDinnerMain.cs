/*
 * Runs the page on which a marriage banquet is proposed, called off or looked for among the
 * proposals of in-laws. The scene keeps the two chat choices from setParam and adds them to a
 * proposal. The window draws from Dinners.openInviteData and redraws when that changes. A redraw
 * also checks how the last application ended and, after a timeout or refusal, asks for the cost
 * back. When a banquet is added, a tip leads into it.
 */
using Client.Features.City;
using Client.Features.Marriage;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Page(EMainUIView.DINNER_OPEN_MARRIAGE, typeof(GGUIWndMarriageDinnerMain), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneOpenMarriageDinner : _A_AdditionMainUIScene
{
    public bool mBServerShared { get; private set; }
    public bool mBAllianceShared { get; private set; }

    [Node("GQueueMainNodeMarriageDinnerOpen", View = EZRUIQueueUIViewType.DINNER, isOnlyUINode = false)]
    public void setParam(bool serverShared, bool allianceShared)
    {
        mBServerShared = serverShared;
        mBAllianceShared = allianceShared;
    }

    /// <param name="family">0 asks all in-laws.</param>
    public void Propose(long family) => Dinners.reqApplyMarriageDinner(family, mBServerShared, mBAllianceShared);

    /// <summary>For each family of in-laws, the child who has last married into it.</summary>
    public static IEnumerable<AdultInfo> Links() =>
        PlayerAdultComponent.instance
            .Of(EAdultAllianceStatus.MARRIED)
            .Where(static one => one.AdultTargetInfo != null)
            .GroupBy(static one => one.AdultTargetInfo!.playerCId, static (_, children) => children.MaxBy(static one => one.MarryTime)!);
}

[Binding("gui/game_gui.qpk", "win_marriage_dinner_main")]
public sealed class GGUIMonoMarriageDinnerMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnSpecifiedInvete, btnMatching, btnRequest, btnCancel;
    public GGUIMonoCommonBodyTdShow monoDefaultTdShow;
    public Label txtBubble, txtTime;
    public List<SceneObject> hasInvitedShow = [], notInvitedShow = [];
}

/// <summary>The go-between, who carries the player's proposal to the in-laws.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndMarriageDinnerMain : FullPageWnd<GGUIMonoMarriageDinnerMain>
{
    [Part] GGUIWndCommonBodyTdShow monoDefaultTdShow;

    /// <summary>
    /// Looked up on each use, so callbacks that run later see the proposal held at that time, not
    /// the one from the click.
    /// </summary>
    static DinnerOpenInvite Proposal => Dinners.openInviteData;

    protected override void _onShowWndQX()
    {
        // Whom a child has married is told only on request.
        var adults = PlayerAdultComponent.instance;
        // Only the married children without a known partner are asked for; if there are none, no
        // request is sent.
        var unknown = adults.Of(EAdultAllianceStatus.MARRIED).FindAll(static one => one.AdultTargetInfo == null);
        if (unknown.Count > 0)
            adults.reqAllianceList(EAdultAllianceStatus.MARRIED, unknown.ConvertAll(static one => one.Id));
        monoDefaultTdShow.showWndByMonoConfig();
        _refreshWnd();
    }

    [Listen(WinMsgType.ON_DINNER_OPEN_INVITE_UPDATE), Listen(WinMsgType.ON_RET_APPLY_MARRIAGE_DINNER)]
    void _refreshWnd()
    {
        // With less than 1 left the label is blank instead of showing a zero.
        wnd.txtTime.Show(Proposal.End, static left => left < 1 ? "" : TimeUtil.SecondsToTime_ms(left));
        wnd.txtBubble.Say(
            Proposal.inviteType == EDinnerInviteType.REQUEST ? "#1_dinner_request_npc_bubble" : "#1_dinner_specified_invite_npc_bubble");
        wnd.hasInvitedShow.ShowIf(Proposal.isVaild());
        wnd.notInvitedShow.ShowIf(!Proposal.isVaild());
        _checkOpenInvite();
    }

    [Listen(WinMsgType.ON_DINNER_ADD)]
    void OnOpened(DinnerInfo banquet)
    {
        _refreshWnd();
        // The pages are rolled back before the banquet opens, so that this page is not left
        // beneath it.
        Dinners.checkMarriageOpenSucTip(() =>
        {
            doUIRollBackToDinnerMain();
            new GQueueMainNodeDinnerInside(banquet).Open();
        });
    }

    static void _checkOpenInvite()
    {
        // A timeout has two texts: a receiver above 0 is the one family that did not answer,
        // otherwise nobody answered a request to all. A refusal has one text, and other states
        // give null, so a proposal still running asks for nothing back.
        var tip = Proposal.endApplyStatus switch
        {
            EDinnerApplyEndStatus.TIMEOUT => Proposal.receiveCId > 0
                ? "#1_dinner_marriage_no_answer_cost_return"
                : "#1_dinner_nobody_answer_cost_return",
            EDinnerApplyEndStatus.REFUSED => "#1_dinner_marriage_refuse_cost_return",
            _ => null
        };
        // The return is requested first and the notice opens from its callback. isReturn spares
        // the notice the check of the bag, and its null action makes confirming just close it.
        if (tip != null)
            Dinners.reqReturnDinnerOpenCost(Proposal.dinnerId, () =>
                GGUIWndDinnerOpenCostCheck.Ask("#1_dinner_marriage_cost_return", tip, null, isReturn: true));
    }

    [Click]
    static void btnRequest() =>
        GGUIWndDinnerOpenCostCheck.Ask("#1_dinner_marriage_request", "#1_dinner_open_marriage_cost_sender", static () =>
            GUIAddSceneOpenMarriageDinner.instance.Propose(0));

    [Click]
    static void btnCancel()
    {
        // A receiver below 1 means that the proposal went to all in-laws, so the texts speak of a
        // request; from 1 on they speak of an invitation.
        var (title, tip) = Proposal.receiveCId < 1
            ? ("#1_dinner_marriage_request_cancel", "#1_dinner_marriage_release_cancle_tip")
            : ("#1_dinner_marriage_invite_cancel", "#1_dinner_marriage_invite_cancle_tip");
        // Only a proposal that is still valid can be called off. Its id is read on confirmation,
        // not when the dialog opens.
        if (Proposal.isVaild())
            GGUIWndDinnerOpenCostCheck.Ask(title, tip, static () => Dinners.reqCancelDinnerApply(Proposal.dinnerId), isReturn: true);
    }

    [Click] static void btnSpecifiedInvete() => new GQueueAddNodeMarriageDinnerList().Open();
    [Click] static void btnMatching() => new GQueueAddNodeMarriageDinnerMatching().Open();
}
