/*
 * Shows the children in love beside their partners and lets the player settle the match: marry,
 * refuse, cancel a proposal or look at a received one. The base class handles list, choice and
 * stage; this window adds the partner's labels in Describe and picks the line in Speak. The
 * propose status decides which buttons are visible, which lines are spoken and which end time
 * CountDown uses.
 */
using Client.Features.City;

namespace Client.Features.Marriage;

[Page(EMainUIView.ADULT_LOVE, typeof(GGUIWndAdultLoveList), typeof(GGUIWndResBar))]
[Node("GQueueAdultLoveList", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false, ClosesWith = EFunctionType.ADULT)]
public sealed partial class GUIAddSceneAdultLoveList : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_child_loving")]
public sealed class GGUIMonoAdultLoveList : AdultListMono
{
    public Label txtOtherPlayerName, txtOtherName, txtOtherTotalAttr, txtOtherMessage, txtTime;
    public Image imgOtherIcon;
    public SceneObject btnMarry, btnRefuseMarry, btnCancelMarry, btnInfoMarry;
}

/// <summary>Those in love, with their partners. It closes with the last of them.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAdultLoveList : AdultListWindow<GGUIMonoAdultLoveList>
{
    readonly AdultLines _loving = new(EAdultSceneType.ADULT_UNMARRIED_LOVING_CHAT),
        _asking = new(EAdultSceneType.ADULT_UNMARRIED_DESIGNATE_CHAT);
    /// <summary>
    /// The seconds last written, so that the label changes once a second although CountDown runs
    /// every frame.
    /// </summary>
    long _toldSeconds;

    protected override EAdultAllianceStatus Status => EAdultAllianceStatus.LOVE;
    protected override AdultLines[] Lines => [_loving, _asking];

    protected override void _onShowWndQX()
    {
        RefdataRedTipMgr.instance.setReadByRefRedTipId(PlayerAdultComponent.LoveBadge);
        scope.EveryFrame(CountDown);
        base._onShowWndQX();
    }

    protected override void OnListed(int count)
    {
        // Reached after each Refresh, so the page also closes if nobody is listed when it is
        // shown.
        if (count == 0)
            ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAdultLoveList));
    }

    protected override void Describe(AdultInfo adult)
    {
        var partner = adult.AdultTargetInfo;
        var isAsked = adult.EAdultProposeStatusEnum == EAdultProposeStatusEnum.BY_PROPOSE;
        wnd.txtOtherPlayerName.ShowName(partner?.PlayerName);
        wnd.txtOtherName.ShowName(partner?.Name);
        wnd.txtOtherTotalAttr.Text = partner?.TotalAttr.ToLargeString() ?? "";
        wnd.imgOtherIcon.Show(partner?.ChildImageInfoRefObj?.child_icon);
        // A couple without a proposal gets marry and refuse, a proposing child gets cancel and the
        // clock, and an asked one gets the request list and the clock.
        wnd.btnMarry.Active = wnd.btnRefuseMarry.Active = !isAsked && !adult.IsProposing;
        wnd.txtTime.Object.Active = isAsked || adult.IsProposing;
        wnd.btnCancelMarry.Active = adult.IsProposing;
        wnd.btnInfoMarry.Active = isAsked;
    }

    /// <summary>
    /// The order of the enum matters: a status above NO_PROPOSE draws from _asking, any other from
    /// _loving.
    /// </summary>
    protected override void Speak(AdultInfo adult) =>
        wnd.txtOtherMessage.Say(
            (adult.EAdultProposeStatusEnum > EAdultProposeStatusEnum.NO_PROPOSE ? _asking : _loving).Next(adult.ChildImageInfoRefObj));

    void CountDown()
    {
        // The player's own proposal ends at the child's ProposeTime, a received one at the
        // LeftTime of the partner's request. Without a matching status or request there is no end.
        var end = Chosen switch
        {
            { EAdultProposeStatusEnum: EAdultProposeStatusEnum.ASSIGN_PROPOSE } => Chosen.ProposeTime,
            { EAdultProposeStatusEnum: EAdultProposeStatusEnum.BY_PROPOSE, AdultTargetInfo: { } partner } =>
                Adults.getReqMarryInfo(partner.Id)?.LeftTime,
            _ => null
        };
        // With 90 told and 90 left nothing is written; at 89 the label changes. At 0 it keeps its
        // last text.
        if (AdultClock.SecondsTo(end ?? 0) is > 0 and var left && left != _toldSeconds)
        {
            _toldSeconds = left;
            wnd.txtTime.Text = TimeUtil.SecondsToTime_hms(left);
        }
    }

    [Click] void btnCancelMarry() => With(static adult => new GQueueAdultCancelMarryDialog(adult).Open());
    [Click] void btnInfoMarry() => With(static adult => new GQueueAdultMarryReqList(adult.Id).Open());

    [Click]
    void btnMarry()
    {
        // Child and partner are captured here, so the dialog's answer concerns them even if the
        // choice has changed since. Without partner data the click does nothing.
        if (Chosen is { AdultTargetInfo: { } partner } adult)
            new GQueueAdultAcceptMarryDialog(adult, partner, cost => Adults.reqLoveAssignMarry(cost, adult.Id, isShare: false)).Open();
    }

    [Click]
    void btnRefuseMarry()
    {
        // Takes the ids before asking, for the question may be answered after another child is
        // chosen.
        if (Chosen is { Id: var id, AdultTargetInfo.Id: var partnerId })
            Alert.Ask("#1_adult_loving_refuse", () => Adults.reqRefuseLove(id, partnerId), "#1_ok");
    }
}
