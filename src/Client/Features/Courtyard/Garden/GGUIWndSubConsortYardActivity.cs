/*
 * Shows the state, consorts and profit rate of one built place. The owner hands over the place
 * through setData, which keeps it for the buttons and calls ShowState. That method also serves as
 * the end callback of the countdown label, so the view turns from running to finished without a
 * message from the server. The place object is updated in place by the model, so a click reads its
 * present status.
 */
namespace Client.Features.Courtyard;

public sealed class GGUIMonoSubConsortYardActivity : _AKVBasicUIWndMono
{
    /// <summary>Seen before the start, while it runs, and when it is over.</summary>
    public List<SceneObject> goUnOpenList = [], goOpenList = [], goFinishList = [];
    public Label txtName, txtActivityState, txtProfitRate, txtBubble;
    public Label? txtPlaceName;
    public TextColorTransMono? monoActivityNameColorTrans, monoProfitColorTrans, monoPlaceNameColorTrans;
    public List<GGUIMonoSubConsortSingleIcon> monoIconList = [];
    public GGUIMonoSubConsortSingleIcon monoOtherIcon;
    public SceneObject btnReceive, btnActivity;
    public Image imgSpec, imgSpecAdd;
}

/// <summary>Stands over a built place, and tells what goes on there.</summary>
[Window]
public sealed partial class GGUIWndSubConsortYardActivity : _A_GGUI_SubWnd<GGUIMonoSubConsortYardActivity>
{
    [Part] List<GGUIWndSubConsortSingleIcon> monoIconList;
    [Part] GGUIWndSubConsortSingleIcon monoOtherIcon;

    public ConsortYardPlaceInfo? placeInfo { get; private set; }

    /// <summary>
    /// Null keeps the former place and its texts, so the caller has to hide the window itself.
    /// </summary>
    public void setData(ConsortYardPlaceInfo? place)
    {
        if (place == null)
            return;
        placeInfo = place;
        // Needs placeInfo to be set, and comes before the check of the row, so that the state is
        // right even if the place has no row.
        ShowState();
        if (place.placeRef == null)
        {
            Debug.LogError($"场所数据不存在, id : {place.placeId}");
            return;
        }
        var activity = place.activityRef;
        var multiplier = place.getSpecRate();
        wnd.txtName.Say(place.placeRef.name);
        wnd.txtPlaceName.Say(place.placeRef.name);
        // Next gives 0 up to Count - 1. Without any lines the bubble keeps its former text.
        if (activity?.bubbling_list is [_, ..] bubbles)
            wnd.txtBubble.Say(bubbles[Random.Shared.Next(bubbles.Count)]);
        GGUIWndSubConsortSingleIcon.Fill(monoIconList, place.consortInfoList.Select(static one => (one.consortId, (string?)null)));
        // Without a guest the id is 0, and Show hides the face when no row has that id.
        monoOtherIcon.Show(place.otherConsortConfer?.consortId ?? 0);
        wnd.imgSpec.Show(GRefdataCoreMgr.instance.consortSpecRefCore.getRef(activity?.spec_id ?? 0)?.spec_spt);
        wnd.imgSpecAdd.Show(PlayerConsortCourtyardComponent.instance.getProfitRateSprite(multiplier));
        // Cleared first, so that the rate of an earlier activity does not remain when there is no
        // quality row.
        wnd.txtProfitRate.Text = "";
        if (place.qualityRef is not { } quality)
            return;
        wnd.monoActivityNameColorTrans.Shade(quality);
        wnd.monoPlaceNameColorTrans.Shade(quality);
        wnd.monoProfitColorTrans.Shade(quality);
        KVCNVCommon.setUIObjColor([wnd.txtName, wnd.txtPlaceName], quality.font_color.ToColor());
        wnd.txtProfitRate.Say("#1_consort_yard_profit_rate", (quality.BaseRate() * multiplier).AsRate());
    }

    void ShowState()
    {
        var status = placeInfo!.status;
        // Read once, so that the whole pass works with one answer even if the countdown ends
        // meanwhile.
        var isCounting = !placeInfo.Countdown.IsOver;
        var shown = status switch
        {
            EConsortActivityStatus.DONE => wnd.goFinishList,
            EConsortActivityStatus.DONING => wnd.goOpenList,
            _ => wnd.goUnOpenList,
        };
        // Goes through the three lists together and asks whether the chosen one contains the
        // object. Hiding list after list could switch off an object that also belongs to the
        // chosen one.
        foreach (var one in wnd.goUnOpenList.Concat(wnd.goOpenList).Concat(wnd.goFinishList))
            one.Active = shown.Contains(one);
        wnd.txtActivityState.Text = status switch
        {
            EConsortActivityStatus.DONE => Text("#1_consort_yard_activity_done"),
            EConsortActivityStatus.DONING => TimeUtil.DateTime2StringHMS(TimeUtil.FromUTCByTimeZone(placeInfo.activityEndTimeMs)),
            _ => ""
        };
        // While time is left the label counts down, and at the end ShowState runs again. By then
        // the status has become DONE and isCounting is false, so null is passed and no new
        // countdown starts.
        wnd.txtActivityState.Show(isCounting ? placeInfo.Countdown : null, TimeUtil.SecondsToTime_ms, ended: ShowState);
    }

    [Click]
    void btnActivity()
    {
        // Without a place the comparison with NONE is false and the next test fails as well, so a
        // click does nothing. Running and finished places share the second window.
        if (placeInfo?.status == EConsortActivityStatus.NONE)
            new GQueueConsortYardDispatch(placeInfo).Open();
        else if (placeInfo != null)
            new GQueueConsortYardSiteInProgress(placeInfo).Open();
    }

    [Click]
    void btnReceive()
    {
        if (placeInfo != null)
            PlayerConsortCourtyardComponent.instance.reqGainActivityProfit(placeInfo.placeId);
    }
}
