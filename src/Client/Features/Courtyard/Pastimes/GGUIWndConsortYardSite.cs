/*
 * Presents the activity of an idle place and leads on to the choice of consorts for it. Both
 * setPlaceId and setInfo end in the same check, and the window closes itself when the place isn't
 * idle or an activity starts.
 */
namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_site")]
public sealed class GGUIMonoConsortYardSite : GGUIMonoConsortYardCard
{
    public Label txtProfit;
    public SceneObject btnDispatch;
}

/// <summary>What an idle place offers.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardSite : _A_GGUI_Wnd<GGUIMonoConsortYardSite>
{
    ConsortYardPlaceInfo _place = null!;

    [Node("GQueueConsortYardSite", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setPlaceId(long placeId) => setInfo(PlayerConsortCourtyardComponent.instance.placeList.GetValueOrDefault(placeId));

    public void setInfo(ConsortYardPlaceInfo? info)
    {
        // A null info also differs from NONE, so an unknown place id closes the window here and
        // info can't be null below.
        if (info?.status != EConsortActivityStatus.NONE)
        {
            _doQuitNode();
            return;
        }
        _place = info;
        wnd.ShowCard(info);
        // Without a quality row the quotient is null and the text stays empty.
        wnd.txtProfit.Text = $"{info.qualityRef?.basic_experience_per / 10_000}";
    }

    [Listen(WinMsgType.ON_CONSORT_YARD_ACTIVITY_START)] void _onConsortYardActivityStart() => _doQuitNode();

    [Click] void btnDispatch() => new GQueueConsortYardDispatch(_place).Open();
}
