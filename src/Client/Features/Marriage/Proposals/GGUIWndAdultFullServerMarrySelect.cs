/*
 * Shows one candidate at a time for a single child, to be accepted or replaced by a paid refresh.
 * On showing, the window draws what the child's record already holds, asks the server for the list
 * and starts the countdown; the reply message runs Refresh, which draws the current place again.
 * List and deadline are read from the AdultInfo itself, so setInfo must run before the window is
 * shown.
 */
using Client.Features.Bag;

namespace Client.Features.Marriage;

[Binding("gui/game_gui.qpk", "win_child_server_marry")]
public sealed class GGUIMonoFullServerMarrySelect : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public SceneObject btnClose, btnSelect, btnTowardLeft, btnTowardRight, btnRefresh;
    public Label txtTime, txtPlayerName, txtName, txtTitle, txtTotalAttr, txtOtherPlayerName, txtOtherName, txtOtherTitle,
        txtOtherTotalAttr;

    /// <summary>Grey without a candidate.</summary>
    public List<Graphic> grayList = [];
    public List<SceneObject> emptyShowList = [];
    public GActorIndex? empty_child_show;

    /// <summary>Grey once the countdown has ended.</summary>
    public List<Graphic> timeGrayList = [];
    public List<SceneObject> timeHideList = [];
}

/// <summary>Pages through the candidates for a single child. Others can be bought while these stay.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAdultFullServerMarrySelect : _A_GGUI_Wnd<GGUIMonoFullServerMarrySelect>
{
    const string Nobody = "???";

    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    AdultInfo _adult = new();
    int _index;
    long _secondsLeft;

    static PlayerAdultComponent Adults => PlayerAdultComponent.instance;
    /// <summary>
    /// Null while the list has not arrived, when it is empty, or when the index lies outside it.
    /// </summary>
    AdultTargetInfo? Candidate => _adult.FullServerMarryList?.ElementAtOrDefault(_index);

    [Node("GQueueAdultFullServerMarrySelect", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.NONE)]
    public void setInfo(AdultInfo adultInfo) => _adult = adultInfo;

    protected override void _onShowWndQX()
    {
        _index = 0;
        // CountDown never computes a negative value, so the first frame differs from this and
        // draws the time, even when it is already 0.
        _secondsLeft = -1;
        wnd.txtTitle.Text = _adult.title;
        wnd.txtTotalAttr.Text = _adult.TotalAttr.ToLargeString();
        wnd.txtPlayerName.ShowName(ZRPlayer.instance.name);
        wnd.txtName.ShowName(_adult.Name);
        Refresh();
        Adults.reqFullServerAlliance(_adult.Id);
        scope.EveryFrame(CountDown);
    }

    /// <summary>
    /// Turning by zero pages keeps the place, but pulls the index back if the new list is shorter.
    /// </summary>
    [Listen(WinMsgType.ON_ADULT_FULL_SERVER_MARRY_LIST_RET)]
    void Refresh() => Turn(0);

    void Turn(int pages)
    {
        var last = (_adult.FullServerMarryList?.Count ?? 0) - 1;
        // The outer Max comes last so that an empty list, where last is -1, still gives 0. With
        // the index at 4 and a new list of 3, last is 2 and the index becomes 2.
        _index = Math.Max(0, Math.Min(_index + pages, last));
        var candidate = Candidate;
        wnd.txtOtherPlayerName.ShowName(candidate?.PlayerName ?? Nobody);
        wnd.txtOtherName.ShowName(candidate?.Name ?? Nobody);
        wnd.txtOtherTitle.Say(candidate?.ChildTitleRefObj?.title_name ?? Nobody);
        wnd.txtOtherTotalAttr.Text = candidate?.TotalAttr.ToLargeString() ?? Nobody;
        wnd.grayList.ForEach(graphic => graphic.Grey(candidate == null));
        // Matches only a list that has arrived empty. A null list, still awaited, does not count
        // as having no candidates.
        wnd.emptyShowList.ShowIf(_adult.FullServerMarryList is []);
        wnd.btnTowardLeft.Active = _index > 0;
        wnd.btnTowardRight.Active = _index < last;
        // A candidate without a ChildImageInfoRefObj gets the empty figure too, though its texts
        // are shown.
        if (candidate?.ChildImageInfoRefObj is { } look)
            monoTdShow.showWnd(look.td_show, look.bg_prefab, onActorDone: static (actor, _) =>
                actor.Get<ShowcaseActorMono>()?.actorAnimator?.Play("greet"));
        else
            monoTdShow.showWnd(wnd.empty_child_show, actorIndexList: null);
    }

    void CountDown()
    {
        var left = Math.Max(0, AdultClock.SecondsTo(_adult.FullServerMarryLeftTime));
        // The method runs every frame, but the seconds change far less often, so most calls end
        // here.
        if (left == _secondsLeft)
            return;
        _secondsLeft = left;
        wnd.txtTime.Text = TimeUtil.SecondsToTime_hms(left);
        wnd.timeHideList.ShowIf(left > 0);
        wnd.timeGrayList.ForEach(graphic => graphic.Grey(left == 0));
    }

    [Click] void btnTowardLeft() => Turn(-1);
    [Click] void btnTowardRight() => Turn(1);

    [Click]
    void btnRefresh()
    {
        // Copied now, because the purchase is confirmed later and _adult may have been set to
        // another child by then.
        var id = _adult.Id;
        // At 0 the countdown is over and no refresh is sold. Before that, a price missing from the
        // tables ends the click without a tip.
        if (_secondsLeft == 0)
            CenterTip.Show("#1_adult_match_server_no");
        else if (GRefdataCoreMgr.instance.general?.adult_refresh_fall_allance_cost is { item: { } item } cost
            && ZRGCommon.isItemEnough(cost, popNotEnough: true))
            new GQueueAddNodeUseItemAuto(
                new(item, cost.count), cost.count, "#1_adult_marry_refresh", false, (_, _) => Adults.reqRefreshAllianceCD(id)).Open();
    }

    [Click]
    void btnSelect()
    {
        var adult = _adult;
        // The record may have changed since the window opened, so the status is checked at the
        // click.
        if (adult.EChildAllianceState != EAdultAllianceStatus.SINGLE)
        {
            CenterTip.Show("#1_adult_state_changed");
            _doQuitNode();
        }
        else if (_adult.FullServerMarryList is [])
            CenterTip.Show("#1_adult_match_no_spouse");
        else if (Candidate is { } candidate)
            new GQueueAdultAcceptMarryDialog(adult, candidate, cost =>
            {
                // The request is sent once and its task shared: this window waits on it through
                // CloseWhenGood, and the dialog waits on the returned one. Calling the request
                // inside the lambda below would send it twice.
                var answer = Adults.reqAgreeServerAlliance(cost, adult.Id, candidate.Id);
                CloseWhenGood(() => answer);
                return answer;
            }).Open();
    }
}
