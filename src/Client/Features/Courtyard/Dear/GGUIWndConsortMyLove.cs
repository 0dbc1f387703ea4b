/*
 * Lists the seats for dear consorts and leads to filling or clearing one. The window draws itself
 * from the courtyard and consort components, which hold all the state, then asks for the current
 * visits and draws again on the messages it listens to. Each seat goes to a cell as a
 * MyLoveConsortPosInfo, whose state decides what the cell shows. From there a tap opens either the
 * choice of a new dear consort or the question before one is revoked.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_dear_consort_list")]
public sealed class GGUIMonoConsortMyLove : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortMyLoveContainerItem> monoContainer;
}

/// <summary>All seats for dear consorts that the courtyard can ever have: taken, free and locked.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueConsortMyLove", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
public sealed partial class GGUIWndConsortMyLove : _A_GGUI_Wnd<GGUIMonoConsortMyLove>
{
    [Part] Container<MyLoveConsortPosInfo, GGUIWndConsortMyLoveContainerItem> monoContainer;

    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;

    protected override void _onShowWndQX()
    {
        // Draws what is already known, so that the list isn't empty while the request below is
        // under way.
        _refreshWnd();
        Yard.reqConferConsortActivity();
    }

    [
        Listen(WinMsgType.ON_CONFER_CONSORT_SUCCESS),
        Listen(WinMsgType.ON_CONSORT_YARD_INVITED_LIST),
        Listen(WinMsgType.ON_CONSORT_YARD_CONSORT_LIST)
    ]
    void _refreshWnd()
    {
        // Without a row for the current yard level the number of open seats is unknown, and the
        // list stays as it was.
        if (Yard.curConsortYardRef is not { confer_count: var open })
            return;
        // False sorts before true, so consorts on a visit come first, then the higher charm, and
        // the id settles ties. A visit without time left counts as none.
        var dear = (
            from consort in PlayerConsortComponent.instance.consorts where consort.IsConfer
            let visit = Yard.conferConsortActivity.FirstOrDefault(one => one.consortId == consort.id && one.remainEndMs > 0)
            orderby visit == null, consort.charm descending, consort.id
            select (consort, visit)).ToList();
        // Seats count from 1, while the list of consorts counts from 0. With 2 dear consorts, 3
        // open seats and 5 in all, seats 1 and 2 are taken, 3 is free, and 4 and 5 are locked.
        monoContainer.Show([.. Enumerable.Range(1, Yard.getMyLoveConsortNum()).Select(slot => slot <= dear.Count
            ? new MyLoveConsortPosInfo(slot, MyLoveConsortPosState.UnlockAndConfer, dear[slot - 1].consort, dear[slot - 1].visit)
            : new(slot, slot <= open ? MyLoveConsortPosState.UnlockNotConfer : MyLoveConsortPosState.Lock))]);
    }
}

public sealed class GGUIMonoConsortMyLoveContainerItem : _TKVCNVMonoGridItem
{
    public SceneObject goLockList, goUnlockUnConferList, goUnlockConferedList, btnConfer, btnCancel;
    public Label txtLockTips, txtConsortName, txtCharm, txtActivityState;
    public Image imgConsortIcon, imgSpec;
}

[Window]
public sealed partial class GGUIWndConsortMyLoveContainerItem : ListCell<MyLoveConsortPosInfo, GGUIMonoConsortMyLoveContainerItem>
{
    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;

    protected override void Show(MyLoveConsortPosInfo seat)
    {
        wnd.goLockList.Active = seat.state == MyLoveConsortPosState.Lock;
        wnd.goUnlockUnConferList.Active = seat.state == MyLoveConsortPosState.UnlockNotConfer;
        wnd.goUnlockConferedList.Active = seat.state == MyLoveConsortPosState.UnlockAndConfer;
        wnd.txtLockTips.Say("#1_consort_yard_upgrade_add_confer_tips", Yard.getLevelByLoveConsortNum(seat.SlotId));
        // Free and locked seats carry no consort, so the labels and images below keep their former
        // content.
        if (seat.info is not { } consort)
            return;
        wnd.txtConsortName.Text = consort.getName();
        wnd.txtCharm.Text = $"{consort.charm}";
        wnd.imgConsortIcon.Show(consort.getHeadIcon());
        wnd.imgSpec.Show(consort.ConsortSpecLvlRef.spt_spec_bg);
        // A visit whose activity has no row is shown as idle too.
        if (seat.activityInfo is { activityRef: { } activity } visit)
            wnd.txtActivityState.Say("#1_consort_yard_dear_invited", TextMarks.Escape(visit.activityCname), Text(activity.name));
        else
            wnd.txtActivityState.Say("#1_consort_yard_dear_idle");
    }

    /// <summary>
    /// Offers everyone who isn't dear yet. Those still cooling down come last, though they are
    /// listed, and the picker refuses them when confirmed.
    /// </summary>
    [Click]
    void btnConfer() =>
        new GQueueConsortYardConfer(
            [
                .. from one in PlayerConsortComponent.instance.consorts
                where !one.IsConfer
                orderby Yard.CoolDownOf(one.id) != null, one.charm descending, one.id
                select one,
            ],
            new(rectTransform, showToDown: true, interval: 0)).Open();

    [Click] void btnCancel() => new GQueueConsortYardRevocationDearConsort(Data).Open();
}
