/*
 * Prepares an activity at one place of the courtyard. The window owns the seated consorts, the
 * guest and the multiplier, while the two pickers work on copies and report each tap by message.
 * Each change of seats ends in _refreshSlot, which works out the rates anew, and a new activity
 * ranks consorts and guests again. Starting only sends the request; the message that the activity
 * has begun closes this window and opens the one that shows its progress.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_dispatch_consort")]
public sealed class GGUIMonoConsortYardDispatch : GGUIMonoConsortYardCard
{
    public Label txtBasicProfit;
    public GGUIMonoSubProfitGauge monoGauge;
    public List<GGUIMonoSubConsortSlot> monoMySlotList = [];
    public GGUIMonoSubConsortSlot monoOtherSlot;
    public SceneObject btnStart, btnAutoSelect, btnRefresh;
    public GGUIMonoConsortYardPicker monoGrid, monoOtherGrid;
}

/// <summary>Seats two consorts and a guest at an activity, tells what they would gain, and starts it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardDispatch : _A_GGUI_Wnd<GGUIMonoConsortYardDispatch>
{
    [Part] GGUIWndSubProfitGauge monoGauge;
    [Part] List<GGUIWndSubConsortSlot> monoMySlotList;
    [Part] GGUIWndSubConsortSlot monoOtherSlot;
    [Part] GGUIWndConsortYardDispatchGrid monoGrid;
    [Part] GGUIWndConsortYardDispatchOtherGrid monoOtherGrid;

    ConsortYardPlaceInfo _place = null!;
    /// <summary>Who may be chosen, the best first.</summary>
    List<ConsortYardDispatchInfo> _idle = [];

    /// <summary>Null until they are known.</summary>
    List<YardGuest>? _guests;
    /// <summary>
    /// One consort id for each own slot, in the order of monoMySlotList; 0 is an empty slot.
    /// </summary>
    long[] _slots = [];
    Common_CyActivityOtherConsortConfer? _guest;
    /// <summary>
    /// Set by _refreshSlot, and read by btnStart to decide whether a guest would still help.
    /// </summary>
    int _multiplier;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;
    long SpecId => _place.activityRef?.spec_id ?? 0;

    [Node("GQueueConsortYardDispatch", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setData(ConsortYardPlaceInfo info) => _place = info;

    protected override void _onWndInitDoneQX()
    {
        foreach (var slot in monoMySlotList)
        {
            slot.clickAddDelegate = _clickAddSlot;
            slot.clickRemoveDelegate = _clickRemoveSlot;
        }
        monoOtherSlot.clickAddDelegate = _clickOtherAddSlot;
        monoOtherSlot.clickRemoveDelegate = _ => _onConsortYardSelectOther(null);
    }

    protected override void _onShowWndQX()
    {
        // Seats and guest are cleared before the first drawing, so nothing is carried over from an
        // earlier showing.
        _slots = new long[monoMySlotList.Count];
        _guest = null;
        _guests = null;
        _refreshWnd();
        // The scope of this showing is held, so an answer that comes after the window was hidden
        // is dropped.
        var shown = scope;
        Yard.reqOtherConferConsortList(() =>
        {
            if (!shown.IsEnded)
                _refreshOtherGrid(Yard.otherConsortList);
        });
    }

    protected override void _onHideWndQX() => _ = Task.WhenAll(monoGrid.hideWnd(), monoOtherGrid.hideWnd());

    /// <summary>
    /// Seats and guest survive a new activity; only the order of candidates and the rates change.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_YARD_ACTIVITY_UPDATE)]
    void _refreshWnd()
    {
        wnd.ShowCard(_place, "#1_consort_yard_quality_des");
        wnd.txtBasicProfit.Text = _place.qualityRef?.BaseRate().AsRate() ?? "";
        // Rank negates rate and charm, so the ascending order puts the highest rate first. At
        // equal rates the activity's own speciality comes first, then the higher charm, then the
        // lower id.
        _idle = [.. PlayerConsortComponent.instance.consorts.Select(one => new ConsortYardDispatchInfo(one, SpecId))
            .Where(static one => one.state == ConsortYardMyConsortState.Idle).OrderBy(one => Rank(one.consortRef, one.charm))];
        monoGrid.setData(_idle);
        // Another activity may favour other guests.
        _refreshOtherGrid(_guests?.ConvertAll(static one => one.Offer));
        _refreshSlot();
    }

    void _refreshOtherGrid(IEnumerable<Common_CyActivityOtherConsortConfer>? offers)
    {
        // Null offers stay null, which means not known yet, unlike an empty list. Offers whose
        // consort has no row are left out.
        _guests = offers == null ? null :
        [
            .. from offer in offers
            let row = Tables.consortRefCore.getRef(offer.consortId)
            where row != null
            orderby Rank(row, offer.chm)
            select new YardGuest(offer, row, SpecId),
        ];
        monoOtherGrid.setData(_guests);
    }

    (float, bool, long, long) Rank(ConsortRefObj row, long charm) =>
        (-Tables.YardRate(_place.activityRef, row.id, charm), row.spec_id != SpecId, -charm, row.id);

    void _refreshSlot()
    {
        // Keeps the positions of the slots, with null where no consort is found; OfType drops
        // those nulls for the sum.
        var seated = Array.ConvertAll(_slots, PlayerConsortComponent.instance.getConsortInfo);
        var sum = Tables.YardRate(
            _place.activityRef,
            seated.OfType<ConsortInfo>().Select(static one => new Common_CyActivityConsort(one.id, one.charm)),
            _guest);
        // The guest counts towards the sum, so choosing one can raise the profit shown on each own
        // slot below.
        _multiplier = Tables.YardMultiplier(sum);
        monoGauge.Show(_place.qualityRef?.BaseRate() ?? 0, sum, _multiplier);
        foreach (var (slot, consort) in monoMySlotList.Zip(seated))
            slot.setInfo(
                consort?.id ?? 0,
                Text("#1_+{0}", GRefdataCoreMgr.YardProfit(consort?.charm ?? 0, _place.qualityRef, _multiplier)));
        monoOtherSlot.setInfo(_guest?.consortId ?? 0, TextMarks.Escape(_guest?.cname ?? ""));
    }

    void _clickAddSlot()
    {
        // The picker is given the present seats each time it opens, as these are also what its
        // mask goes back to.
        monoGrid.Open();
        monoGrid.setSelectList(_slots);
    }

    void _clickOtherAddSlot()
    {
        monoOtherGrid.Open();
        monoOtherGrid.setSelectedId(_guest);
    }

    /// <summary>
    /// Puts 0 in place of the id, so the other consorts keep their slots.
    /// </summary>
    void _clickRemoveSlot(long id) => _onConsortYardSelectMy(Array.ConvertAll(_slots, one => one == id ? 0 : one));

    [Listen(WinMsgType.ON_CONSORT_YARD_SELECT_MY)]
    void _onConsortYardSelectMy(long[] slots)
    {
        // The picker sends the array it goes on changing, so the window takes a copy.
        _slots = [.. slots];
        _refreshSlot();
    }

    [Listen(WinMsgType.ON_CONSORT_YARD_SELECT_OTHER)]
    void _onConsortYardSelectOther(Common_CyActivityOtherConsortConfer? guest)
    {
        _guest = guest;
        _refreshSlot();
    }

    [Listen(WinMsgType.ON_CONSORT_YARD_ACTIVITY_START)]
    void _onConsortYardActivityStart()
    {
        var place = _place;
        _doQuitNode();
        new GQueueConsortYardSiteInProgress(place).Open();
    }

    [Click]
    void btnAutoSelect()
    {
        // Takes from the front of _idle, which is already ranked. Without the general row it takes
        // nobody.
        List<long> best = [.. _idle.Take(Tables.general?.cy_activity_consort_count ?? 0).Select(static one => one.consortId)];
        // A slot that is left over keeps its consort, unless they have just got another.
        var others = _slots.Skip(best.Count).Select(held => best.Contains(held) ? 0 : held);
        // With slots 5 and 9 and only 7 as best, the result is 7 and 9. Were 9 the best, it would
        // be 9 and 0, since nobody may hold two slots.
        _slots = [.. best.Take(_slots.Length), .. others];
        // Takes the best guest, or keeps the present one if none is known. This call also redraws
        // the new seats.
        _onConsortYardSelectOther(_guests?.FirstOrDefault()?.Offer ?? _guest);
    }

    [Click]
    void btnStart()
    {
        // Every own slot must be filled, while the guest is optional. The question comes only if
        // the multiplier is below its maximum, no guest is seated and at least one could be.
        if (_slots.Contains(0))
            CenterTip.Show("#1_consort_yard_activity_start_tips");
        else if (_multiplier >= Tables.general?.cy_experience_per_max || _guest != null || _guests is not { Count: > 0 })
            Start();
        else
            Alert.Ask("#1_consort_yard_can_invite_consort", Start);

        // Without a guest both of their ids go out as 0.
        void Start() => Yard.reqStartConsortActivity(_place.placeId, [.. _slots], new(_guest?.cid ?? 0, _guest?.consortId ?? 0));
    }

    [Click]
    void btnRefresh()
    {
        if (_place.qualityRef is not { id: var quality } || Tables.general is not { } general)
            return;
        // Qualities are numbered in sequence, so a missing row for the next number means that this
        // is the highest.
        if (Tables.consortYardQualityRefCore.getRef(quality + 1) == null)
        {
            CenterTip.Show("#1_consort_yard_activity_quality_max");
            return;
        }
        var key =
            quality >= general.cy_activity_quality_rare ? "#1_consort_yard_refresh_activity_rare" : "#1_consort_yard_refresh_activity";
        new GQueueConsortYardActivityRefreshCost(Text(key), general.cy_activity_roll_cost, () =>
        {
            // The cost is checked once the player has agreed, not when the window opens.
            if (ZRGCommon.isItemEnough(general.cy_activity_roll_cost, popNotEnough: true))
                Yard.reqRefreshConsortActivity(_place.placeId);
        }).Open();
    }
}
