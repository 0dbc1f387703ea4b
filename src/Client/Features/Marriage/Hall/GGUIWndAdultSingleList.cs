/*
 * Lists the player's single children and shows, for the chosen one, either the buttons that start
 * a proposal or the state of the one already open. Describe draws that panel and records the
 * status and seconds it drew; a check on every frame compares the record with the child's present
 * state and calls Describe again when they differ. Speak picks the lines of talk. The click
 * handlers open dialogs, except btnMarryType, which asks the player and then sends the request
 * itself.
 */
using Client.Features.City;

namespace Client.Features.Marriage;

[Page(EMainUIView.ADULT_SINGLE, typeof(GGUIWndAdultSingleList), typeof(GGUIWndResBar))]
[Node("GQueueAdultSingle", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false, ClosesWith = EFunctionType.ADULT)]
public sealed partial class GUIAddSceneAdultSingleList : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_child_single")]
public sealed class GGUIMonoAdultSingleList : AdultListMono
{
    public Label txtMessage, txtNameDesc, txtMarryMessage, txtMarryTime;
    public Image imgLove, imgSelect;
    public SceneObject goMessage, goMarryMessage, btnMarryType, btnMarry, btnCancelMarry, btnFullMarry;
    public List<SceneObject> emptyShowGoList = [], emptyHideGoList = [];
}

/// <summary>The single: here they propose, look at candidates, or are left to choose for themselves.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAdultSingleList : AdultListWindow<GGUIMonoAdultSingleList>
{
    readonly AdultLines _waiting = new(EAdultSceneType.ADULT_UNMARRIED_SINGLE_CHAT),
        _askingOne = new(EAdultSceneType.ADULT_UNMARRIED_DESIGNATE_CHAT), _askingAll = new(EAdultSceneType.ADULT_UNMARRIED_SERVER_CHAT);

    (EAdultProposeStatusEnum Status, long Seconds) _told;

    protected override EAdultAllianceStatus Status => EAdultAllianceStatus.SINGLE;
    protected override AdultLines[] Lines => [_waiting, _askingOne, _askingAll];

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        // A proposal that runs out is ended without a word.
        scope.EveryFrame(() =>
        {
            if (Chosen is { } adult && _told != StateOf(adult))
                Describe(adult);
        });
    }

    protected override void OnListed(int count)
    {
        wnd.emptyShowGoList.ShowIf(count == 0);
        wnd.emptyHideGoList.ShowIf(count > 0);
    }

    protected override void Describe(AdultInfo adult)
    {
        // Recorded first, because the check on every frame compares against this pair; without it
        // the panel would be drawn anew each frame.
        _told = StateOf(adult);
        var isFree = adult.LoveType == EAdultLoveWayEnum.FREELOVE;
        // This compares the enum by number, while the texts below need one of the two statuses
        // that IsProposing names. Check both places when the enum gains a value.
        var isPending = _told.Status > EAdultProposeStatusEnum.NO_PROPOSE;
        wnd.imgLove.Object.Active = isFree;
        wnd.imgSelect.Object.Active = !isFree;
        wnd.btnMarry.Active = wnd.btnFullMarry.Active = wnd.goMessage.Active = wnd.btnMarryType.Active = !isPending;
        wnd.btnCancelMarry.Active = wnd.goMarryMessage.Active = isPending;
        if (!adult.IsProposing)
            return;
        wnd.txtNameDesc.Say(
            _told.Status == EAdultProposeStatusEnum.SERVER_PROPOSE ? "#1_adult_marring_all_server" : "#1_adult_marring_to_player",
            (adult.AllianceTargetPlayerInfo?.cname).Quoted());
        wnd.txtMarryTime.Text = TimeUtil.SecondsToTime_hms(_told.Seconds);
    }

    protected override void Speak(AdultInfo adult)
    {
        wnd.txtMessage.Say(_waiting.Next(adult.ChildImageInfoRefObj));
        if (!adult.IsProposing)
            return;
        var asking = adult.EAdultProposeStatusEnum == EAdultProposeStatusEnum.SERVER_PROPOSE ? _askingAll : _askingOne;
        wnd.txtMarryMessage.Say(asking.Next(adult.ChildImageInfoRefObj));
    }

    /// <summary>
    /// A deadline that has passed counts as 0, so with 2 seconds left the pair goes 2, 1, 0 and
    /// then stays put, and the redrawing stops until the status changes.
    /// </summary>
    static (EAdultProposeStatusEnum, long) StateOf(AdultInfo adult) =>
        (adult.EAdultProposeStatusEnum, Math.Max(0, AdultClock.SecondsTo(adult.ProposeTime)));

    /// <summary>
    /// Names the child that the message carries, which need not be the one selected.
    /// </summary>
    [Listen(WinMsgType.ON_ADULT_INFO_LOVE)]
    static void OnLove(AdultInfo adult) => CenterTip.Show("#1_adult_already_loved", adult.Name.Quoted());

    [Click] void btnMarry() => With(static adult => new GQueueAdultFullServerMarryDialog(adult).Open());
    [Click] void btnFullMarry() => With(static adult => new GQueueAdultFullServerMarrySelect(adult).Open());
    [Click] void btnCancelMarry() => With(static adult => new GQueueAdultCancelMarryDialog(adult).Open());

    [Click]
    void btnMarryType() => With(static adult =>
    {
        // The way to change to, not the present one: ARRANGELOVE gives FREELOVE and the reverse.
        // The question below is therefore worded for the target.
        var way = adult.getTargetLoveWay();
        // While the waiting time runs, the player only learns how long it lasts; at 0 or less the
        // question is asked.
        if (AdultClock.SecondsTo(adult.LoveTypeLeftTime) is > 0 and var left)
            CenterTip.Show("#1_adult_loving_change_timeleft", TimeUtil.SecondsToTime_hms(left));
        else
            Alert.Ask(
                way == EAdultLoveWayEnum.FREELOVE ? "#1_adult_loving_on" : "#1_adult_loving_cancel",
                () => Adults.reqSetAllianceWay(adult.Id, way),
                "#1_ok");
    });
}
