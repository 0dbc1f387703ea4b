/*
 * Exchanges the visit's messages with the server and keeps the component's state in step with
 * them. The Req methods send, and the handlers store what comes back, then raise events or window
 * messages so that the windows redraw. State is changed before anything is announced, since
 * listeners look it up again at once. Visit info and the opening of a visit both start from Begin,
 * which clears the old day. Choosing an option is the one request here whose answer is awaited, by
 * Choose.
 */
namespace Client.Features.Visits;

partial class PlayerVisitComponent
{
    const int NotAsked = 14001;

    public void ReqVisitInfo_049_001() => Send(new GC2GS_049_001_ReqVisitInfo());

    public Task<bool> ReqChooseOptio_049_002(long optionId, bool isTen)
    {
        // The answered question is dropped before the request goes out, so a notice still waiting
        // to show it finds that it is no longer current. Choose sets the next question, or the
        // same one again, once the answer is in.
        _event = null;
        return Ask(new GC2GS_049_002_ReqChooseOption(optionId, isTen));
    }

    public void ReqMeetConsort_049_003(int slotId) => Send(new GC2GS_049_003_ReqMeetConsort(slotId));
    public void ReqDismissConsort_049_004(long consortId) => Send(new GC2GS_049_004_ReqDismissConsort(consortId));
    public void ReqLoveConsort_049_005(long consortId) => Send(new GC2GS_049_005_ReqLoveConsort(consortId));
    public void ReqEnterVisit_049_006() => Send(new GC2GS_049_006_ReqEnterVisit());
    /// <summary>
    /// The ten-hit switch is read at the moment of sending.
    /// </summary>
    public void ReqPickFlower_049_008(EVisitAttr flowerType) => Send(new GC2GS_049_008_ReqPickFlower(flowerType, isUseTenHit));

    /// <summary>
    /// Refusals come here as well. Choose reads the flag after a failed answer to tell whether the
    /// question may be asked again, so it has to be set before the awaited answer is resumed there.
    /// </summary>
    [Handles(OnError = true)]
    internal void OnChosen(GS2GC_049_002_RetChooseOption msg) => _isUnknown = msg.errCode is NotAsked or ServerError.AnswerLost;
    [Handles(OnError = true)]
    internal static void OnLoved(GS2GC_049_005_RetLoveConsort msg) => WinMsg.SendMsg(WinMsgType.ON_VISIT_RET_LOVE_CONSORT, msg);
    [Handles(OnError = true)] internal static void OnEntered(GS2GC_049_006_RetEnterVisit msg) => WinMsg.SendMsg(WinMsgType.ON_VISIT_ENTER);
    [Handles(OnError = true)]
    internal static void OnPicked(GS2GC_049_008_RetPickFlower msg) => WinMsg.SendMsg(WinMsgType.ON_VISIT_RET_PICK_FLOWER, msg);

    [Handles]
    public void dealer_049_001_RetVisitInfo(GS2GC_049_001_RetVisitInfo msg)
    {
        // This must come first: it empties the lists and resets the event and both counters, which
        // are filled in below.
        Begin(msg.attrList);
        _close.Start(msg.time2Close);
        msg.metConsortList.ForEach(told => Seat(told));
        _event = Tables.visitEventDlgRefCore.getRef(msg.curEventDlgId);
        _usedFreeMeetings = msg.freeMetConsortNum;
        metConsortTimes = msg.metConsortNum;
        // The price depends on both counters, so it is worked out after they are set.
        _refreshMeetCost();
        setInitDone();
        onMetConsortChg?.Invoke();
    }

    [Handles]
    internal static void dealer_049_050_OnVisitEventResult(GS2GC_049_050_OnVisitEventResult msg)
    {
        var row = Tables.visitOptionResultRefCore.getRef(msg.resultId);
        // A missing row is only logged. The notice is still queued with a null row, so the item
        // changes are not lost with it.
        if (row == null)
            KVLog.Error($"Error找到不到VisitOptionResultRefObj，确认下服务器和客户端数据是否同步！服务器下发的resultId：{msg.resultId}");
        ZRUINoticeMgr.instance.addDealer(new NoticeDealer_VisitEventAndEventResult(row, msg.itemChgList));
    }

    [Handles]
    public void dealer_049_051_OnNewEventDlg(GS2GC_049_051_OnNewEventDlg msg)
    {
        // An id of 0 or less leaves the current event in place, whereas an unknown positive id is
        // logged and leaves none.
        if (msg.eventDlgId <= 0)
            return;
        _event = Tables.visitEventDlgRefCore.getRef(msg.eventDlgId);
        if (_event == null)
            KVLog.Error($"Error找到不到VisitEventDlgRefObj，服务器下发的EventDlgId：{msg.eventDlgId}");
    }

    [Handles]
    public void dealer_049_052_OnAttrChged(GS2GC_049_052_OnAttrChged msg)
    {
        // A love tip is considered only for a flower that the component knows and whose
        // onAttrChged returns true. The event is raised once after the loop, so listeners see all
        // the new values together.
        foreach (var told in msg.attrList)
            if (getVisitAttrInfo(told.attr)?.onAttrChged(told) == true)
                checkVisitLoveTips(told.attr);
        onVisitAttrsChanged?.Invoke();
    }

    [Handles]
    public void dealer_049_053_OnVisitClosed(GS2GC_049_053_OnVisitClosed msg)
    {
        // Ending the scope stops what was bound to this day, such as a wait for an answer in
        // Choose. The flowers and the met consorts stay until the next Begin.
        _day.End();
        // The settlement is held back here and handed to the notices by onVisitEnter. It is parked
        // before the windows are told to close.
        _parked.Add(new NoticeDealer_VisitClosedReward(new(msg)));
        WinMsg.SendMsg(WinMsgType.ON_VISIT_CLOSED);
    }

    [Handles]
    public void dealer_049_054_OnVisitOpened(GS2GC_049_054_OnVisitOpened msg)
    {
        Begin(msg.attrList);
        _close.Start(msg.time2Close);
        onVisitAttrsChanged?.Invoke();
    }

    [Handles]
    public void dealer_049_055_OnAddNewMetConsort(GS2GC_049_055_OnAddNewMetConsort msg)
    {
        // A consort who is already seated is ignored, so a repeated message neither takes a second
        // place in the list nor announces anyone twice.
        if (getVisitMetConsort(msg.consort.consortId) != null)
            return;
        var met = Seat(msg.consort);
        onMetConsortChg?.Invoke();
        onAddMetConsort?.Invoke(met);
        WinMsg.SendMsg(WinMsgType.ON_VISIT_ADD_MET_CONSORT, msg);
    }

    [Handles]
    public void dealer_049_056_OnRemoveMetConsort(GS2GC_049_056_OnRemoveMetConsort msg)
    {
        var gone = getVisitMetConsort(msg.consortId);
        // The consort is removed before anyone is told, because the open page checks the list to
        // see whether its own is gone. For an unknown id nothing is removed, but the events and
        // the message still go out with null.
        _met.RemoveAll(one => one == gone);
        onMetConsortChg?.Invoke();
        onRemoveMetConsort?.Invoke(gone);
        WinMsg.SendMsg(WinMsgType.ON_VISIT_REMOVE_MET_CONSORT, [gone]);
    }

    [Handles]
    public void dealer_049_057_OnConsortLoveCountChged(GS2GC_049_057_OnConsortLoveCountChged msg)
    {
        // An unknown consort is skipped, though the window message is sent all the same.
        getVisitMetConsort(msg.consortId)?.setLoveCount(msg.loveCont);
        WinMsg.SendMsg(WinMsgType.ON_VISIT_CONSORT_LOVE_COUNT, msg);
    }

    [Handles]
    public void dealer_049_058_OnMetNumChged(GS2GC_049_058_OnMetNumChged msg)
    {
        // The count is stored before the price is worked out from it, and the windows hear of it
        // last, when meetCost is up to date.
        metConsortTimes = msg.metNum;
        _refreshMeetCost();
        WinMsg.SendMsg(WinMsgType.ON_VISIT_MET_CONSORT_TIMES_CHG);
    }

    [Handles]
    public void dealer_049_059_OnFreeMetNumChged(GS2GC_049_059_OnFreeMetNumChged msg)
    {
        _usedFreeMeetings = msg.metNum;
        WinMsg.SendMsg(WinMsgType.ON_VISIT_FREE_MET_TIMES_CHG);
    }

    VisitMetConsort Seat(Common_VisitMetConsort told)
    {
        _met.Add(new(told));
        // The mark only rises here: with 3 stored, a consort in slot 2 leaves it at 3. Neither a
        // dismissal nor a new day lowers it, only _discard does, so the list keeps its number of
        // open slots.
        showSlotMaxId = Math.Max(showSlotMaxId, told.slotId);
        return _met[^1];
    }
}
