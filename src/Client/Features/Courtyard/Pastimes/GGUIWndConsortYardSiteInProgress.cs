/*
 * Shows a running activity: who takes part, what each will gain and how much time is left. setInfo
 * fills in what stays fixed and ties the time text to the place's countdown, while
 * _refreshActivityTime runs each frame to move the slider and swap the two buttons. One button
 * opens the window for haste, the other collects the profit. A place that isn't running closes the
 * window at once, and so does a haste that went through.
 */
namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_site_join")]
public sealed class GGUIMonoConsortYardSiteInProgress : GGUIMonoConsortYardCard
{
    public GGUIMonoSubConsortSingleIcon monoOtherConsortIcon;

    /// <summary>Those who take part: with what each will gain, and as mere faces.</summary>
    public List<GGUIMonoSubConsortSingleIcon> monoConsortList = [], monoConsortIconList = [];
    public Slider sldActivityTime;
    public Label txtProfitRate;
    public TextColorTransMono monoProfitColorTrans;
    public Image imgSpecAdd;
    public SceneObject btnAccelerate, btnReceive;
}

/// <summary>An activity while it runs.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardSiteInProgress : _A_GGUI_Wnd<GGUIMonoConsortYardSiteInProgress>
{
    [Part] GGUIWndSubConsortSingleIcon monoOtherConsortIcon;
    [Part] List<GGUIWndSubConsortSingleIcon> monoConsortList, monoConsortIconList;
    /// <summary>
    /// Null until setInfo has accepted a place, which the refresh on each frame has to allow for.
    /// </summary>
    ConsortYardPlaceInfo? _place;

    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;

    [Node("GQueueConsortYardSiteInProgress", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setInfo(ConsortYardPlaceInfo info)
    {
        if (info.status != EConsortActivityStatus.DONING)
        {
            _doQuitNode();
            return;
        }
        var multiplier = info.getSpecRate();
        var quality = info.qualityRef;
        _place = info;
        wnd.ShowCard(info);
        wnd.txtActivityTime.Show(info.Countdown, TimeUtil.SecondsToTime_ms, ended: TellEnd);
        wnd.imgSpecAdd.Show(Yard.getProfitRateSprite(multiplier));
        // Without a guest this shows consort 0 and an empty name. The name is another player's, so
        // it is escaped to keep marks in it from being read as formatting.
        monoOtherConsortIcon.Show(info.otherConsortConfer?.consortId ?? 0, TextMarks.Escape(info.otherConsortConfer?.cname ?? ""));
        GGUIWndSubConsortSingleIcon.Fill(monoConsortIconList, info.consortInfoList.Select(static one => (one.consortId, (string?)null)));
        // Each gain is worked out from the charm sent with the place (chm), the quality and the
        // multiplier, not from the consort's present charm.
        GGUIWndSubConsortSingleIcon.Fill(
            monoConsortList,
            info.consortInfoList.Select(one => (one.consortId, (string?)$"{GRefdataCoreMgr.YardProfit(one.chm, quality, multiplier)}")));
        // Sets the slider and buttons now instead of leaving old values up until the next frame.
        _refreshActivityTime();
        if (quality == null)
            return;
        wnd.monoProfitColorTrans.Shade(quality);
        // With 12,500 and a multiplier of 3 this shows 3.75. Dividing by a float keeps the
        // fraction.
        wnd.txtProfitRate.Say("#1_consort_yard_profit_rate", (quality.basic_experience_per * multiplier / 10_000f).AsRate());
    }

    protected override void _onShowWndQX() => scope.EveryFrame(_refreshActivityTime);

    void _refreshActivityTime()
    {
        // Without a quality row there is no full duration to measure against, so the slider and
        // both buttons stay as they are.
        if (_place?.qualityRef is not { } quality)
            return;
        // The cast comes before the division, which keeps the fraction: 900 seconds left of 3,600
        // put the slider at 0.25. It runs down from 1 to 0.
        wnd.sldActivityTime.Value = (float)_place.Countdown.LeftSeconds / quality.hold_secs;
        // The two conditions are opposites, so just one of the buttons is active at a time.
        wnd.btnReceive.Active = _place.Countdown.IsOver;
        wnd.btnAccelerate.Active = !_place.Countdown.IsOver;
    }

    /// <summary>Tells that the activity is over, unless it has been collected meanwhile.</summary>
    void TellEnd()
    {
        if (_place?.status == EConsortActivityStatus.DONE)
            CenterTip.Show("#1_consort_yard_activity_already_done");
    }

    [Listen(WinMsgType.ON_CONSORT_YARD_ACTIVITY_FAST)] void _onConsortYardActivityFaster() => _doQuitNode();

    [Click] void btnAccelerate() => new GQueueConsortYardSiteFasterFinish(_place!).Open();
    [Click] void btnReceive() => Yard.reqGainActivityProfit(_place!.placeId);
}
