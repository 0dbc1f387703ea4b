/*
 * Asks for confirmation before a dear consort is revoked. The seat handed to setData decides the
 * wording and whether a countdown is seen, and is kept for the sure button, which sends the
 * request and closes the node.
 */
namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_revocation_dear_consort")]
public sealed class GGUIMonoConsortYardRevocationDearConsort : _A_GGUI_BasicUIWndMono
{
    public Label txtContent, txtTime;
    public SceneObject goTime, btnCancel, btnSure;
}

/// <summary>Asks before a dear consort loses the title, and tells how long their visit lasts.</summary>
[Window(EKVUIWndLayer.NOTICE)]
public sealed partial class GGUIWndConsortYardRevocationDearConsort : _A_GGUI_Wnd<GGUIMonoConsortYardRevocationDearConsort>
{
    /// <summary>
    /// Set by setData, which has to run before the sure button is used.
    /// </summary>
    MyLoveConsortPosInfo _seat = null!;

    [Node(
        "GQueueConsortYardRevocationDearConsort",
        Stage = EZRUIQueueStageType.NONE,
        Type = EZRUIQueueNodeType.ADDITION,
        isOnlyUINode = false)]
    public void setData(MyLoveConsortPosInfo info)
    {
        _seat = info;
        // Only a consort on a visit has time left to show; for one at home the countdown is null
        // and its row is hidden.
        wnd.goTime.Active = info.activityInfo != null;
        wnd.txtContent.Say(info.activityInfo != null ? "#1_consort_yard_revocation_dear_by_invited" : "#1_consort_yard_revocation_dear");
        wnd.txtTime.Show(info.activityInfo?.Countdown, TimeUtil.SecondsToTime_ms);
    }

    [Click] void btnCancel() => _doQuitNode();

    [Click]
    void btnSure()
    {
        // A seat without a consort sends nothing, but the window closes all the same.
        if (_seat.info is { } consort)
            PlayerConsortCourtyardComponent.instance.reqConsortRevoke(consort.id);
        _doQuitNode();
    }
}

partial class GQueueConsortYardRevocationDearConsort
{
    public override bool isEnable => false;
}
