/*
 * Sends the courtyard's requests and turns answers and pushes into the component's state. Requests
 * change nothing themselves: places and level are written when a push or the full courtyard
 * arrives, and many answers merely tell the windows or show a tip. Windows learn of changes
 * through messages, which they answer by reading the component again, so state must be written
 * before a message goes out. Badges are refreshed after changes that may affect them.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

// Places, level and consorts change by the pushes that come before the answers.
partial class PlayerConsortCourtyardComponent
{
    /// <summary>
    /// Each holds one callback from the request to its answer; a second request before the answer
    /// replaces the first callback.
    /// </summary>
    Action? _profitsSeen, _guestsListed;

    /// <summary>What an answer to a quarrel has brought; also told when it was refused.</summary>
    public event Action<List<Common_ItemInfoOfObj>>? onGetDialogueResuilt;

    /// <summary>
    /// Comes after onGetDialogueResuilt for the same answer.
    /// </summary>
    public event Action? onDialogueRefused;

    public void reqUnlockConsortYard() => Send(new GC2GS_050_001_ReqUnlockConsortYard());

    public void reqUpgradeConsortYard(int oriLevel) => Send(new GC2GS_050_002_ReqUpgradeConsortYard(oriLevel));

    /// <summary>
    /// Place ids are long in the client but int in these messages, so they have to fit an int.
    /// </summary>
    public void reqBuildPlace(long placeId) => Send(new GC2GS_050_003_ReqBuildPlace((int)placeId));

    public void reqStartConsortActivity(
        long placeId,
        List<long> consortIdList,
        Common_CyActivityOtherConsortConferReq otherConsortConfer) =>
            Send(new GC2GS_050_004_ReqStartConsortActivity((int)placeId, consortIdList, otherConsortConfer));

    public void reqConsortConfer(long consortId) => Send(new GC2GS_050_005_ReqConsortConfer(consortId));

    public void reqConsortRevoke(long consortId) => Send(new GC2GS_050_006_ReqConsortRevoke(consortId));

    /// <param name="callback">Comes when the profits have been seen, or there are none.</param>
    public void reqGainConsortProfit(Action? callback)
    {
        // Set even when null, so that the callback of an earlier request is not run again.
        _profitsSeen = callback;
        Send(new GC2GS_050_007_ReqGainConferConsortProfitList());
    }

    public void reqOtherConferConsortList(Action? callback)
    {
        _guestsListed = callback;
        Send(new GC2GS_050_008_ReqOtherConferConsortList());
    }

    public void reqGainActivityProfit(long placeId) => Send(new GC2GS_050_009_ReqGainActivityProfit((int)placeId));

    /// <param name="consumeCrystal">Crystals, or the number of items.</param>
    public void reqEndActivity(long placeId, ECommonCostEnum costEnum, long consumeCrystal) =>
        Send(new GC2GS_050_010_ReqEndActivity((int)placeId, costEnum, consumeCrystal));

    public void reqConferConsortActivity() => Send(new GC2GS_050_011_ReqConferConsortActivity());

    public void reqGainAllActivityProfit() => Send(new GC2GS_050_012_ReqGainAllActivityProfit());

    public void reqRefreshConsortActivity(long placeId) => Send(new GC2GS_050_013_ReqRefreshConsortActivity((int)placeId));

    public void reqDrawDialogReward(long id, long respondId) => Send(new GC2GS_050_015_ReqDrawDialogReward(id, respondId));

    [Handles]
    public void retConsortYard(GS2GC_002_043_RetConsortYard msg)
    {
        // The level and its row are set before the places, because each place sends an update
        // message at which the main window reads the level. Two places send it twice.
        yardLevel = msg.level;
        curConsortYardRef = Tables.consortYardRefCore.getRef(msg.level);
        // Places that the message no longer names are dropped, and the rest get new info objects.
        _places.Clear();
        msg.placeList.ForEach(_updateConsortYardPlace);
        _waitingProfits = msg.consortActivityProfitCount;
        _quarrels = msg.dialogList;
        RefreshBadges();
    }

    /// <summary>
    /// The level itself is not touched here; onConsortYardChg sets it.
    /// </summary>
    [Handles] internal void retUpgradeConsortYard(GS2GC_050_002_RetUpgradeConsortYard msg) => RefreshBadges();
    /// <summary>
    /// The cast matters: the garden looks for a boxed long among the arguments.
    /// </summary>
    [Handles]
    internal void retBuildPlace(GS2GC_050_003_RetBuildPlace msg) => Tell(WinMsgType.ON_CONSORT_YARD_SITE_BUILD, (long)msg.placeId);
    [Handles] internal void retConsortRevoke(GS2GC_050_006_RetConsortRevoke msg) => WinMsg.SendMsg(WinMsgType.ON_CONFER_CONSORT_SUCCESS);
    [Handles] internal void retRefreshConsortActivity(GS2GC_050_013_RetRefreshConsortActivity msg) =>
        CenterTip.Show("#1_consort_yard_refresh_activity_suc");
    [Handles] internal void onPlaceChg(GS2GC_050_051_OnPlaceChg msg) => _updateConsortYardPlace(msg.place);

    [Handles]
    internal void retStartConsortActivity(GS2GC_050_004_RetStartConsortActivity msg)
    {
        Tell(WinMsgType.ON_CONSORT_YARD_ACTIVITY_START);
        CenterTip.Show("#1_consort_yard_dispatch_success");
    }

    [Handles]
    internal void retConsortConfer(GS2GC_050_005_RetConsortConfer msg)
    {
        CenterTip.Show("#1_consort_yard_confer_success", PlayerConsortComponent.instance.getConsortInfo(msg.consortId)?.getName() ?? "");
        WinMsg.SendMsg(WinMsgType.ON_CONFER_CONSORT_SUCCESS);
    }

    [Handles]
    internal void retGainConsortProfit(GS2GC_050_007_RetGainConferConsortProfitList msg)
    {
        activityProfitList = msg.conferConsortProfitList;
        // With profits, the callback is handed to the notice to be run later; with none there is
        // nothing to wait for and it runs at once.
        if (activityProfitList.Count > 0)
            ZRUINoticeMgr.instance.addDealer(new NoticeDealer_ConsortYardMyLoveReward(msg.conferConsortProfitList, _profitsSeen));
        else
            _profitsSeen?.Invoke();
        RefreshBadges();
    }

    [Handles]
    internal void retOtherConferConsortList(GS2GC_050_008_RetOtherConferConsortList msg)
    {
        // Taken out of the field before it runs, so that a callback which asks for the list again
        // does not have its new callback wiped. The list is stored first, ready for it to read.
        var listed = _guestsListed;
        _guestsListed = null;
        otherConsortList = msg.conferConsortList;
        listed?.Invoke();
    }

    [Handles]
    internal void retGainActivityProfit(GS2GC_050_009_RetGainActivityProfit msg)
    {
        // An id of 0 means that no quarrel came with the profit; a missing dialog gives an empty
        // list as well.
        ShowProfits([msg.profit], msg.dialogInfo is { id: not 0 } quarrel ? [quarrel] : []);
        Tell(WinMsgType.ON_CONSORT_YARD_ACTIVITY_FAST);
    }

    [Handles]
    internal void retEndActivity(GS2GC_050_010_RetEndActivity msg)
    {
        // If the activity has not ended there is no profit to show, and the windows are told
        // nothing.
        if (!msg.isEnd)
            return;
        Tell(WinMsgType.ON_CONSORT_YARD_ACTIVITY_FAST);
        ShowProfits([msg.profit], msg.dialogInfo is { id: not 0 } quarrel ? [quarrel] : []);
    }

    [Handles]
    internal void retConferConsortActivity(GS2GC_050_011_RetConferConsortActivity msg)
    {
        // Replaces the whole list; single visits are changed later by onConferConsortActivity.
        _visits = msg.list.ConvertAll(static visit => new ConferConsortActivityInfo(visit));
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_YARD_INVITED_LIST);
    }

    [Handles]
    internal void retGainAllActivityProfit(GS2GC_050_012_RetGainAllActivityProfit msg)
    {
        if (msg.profitList.Count > 0)
            ShowProfits(msg.profitList, msg.dialogInfoList);
        else
            CenterTip.Show("#1_consort_yard_one_key_none");
        RefreshBadges();
    }

    /// <summary>
    /// OnError lets refused answers in too, so errCode is checked here.
    /// </summary>
    [Handles(OnError = true)]
    internal void retDrawDialogReward(GS2GC_050_015_RetDrawDialogReward msg)
    {
        onGetDialogueResuilt?.Invoke(msg.itemList);
        if (msg.errCode != 0)
            onDialogueRefused?.Invoke();
    }

    [Handles]
    internal void onConsortYardChg(GS2GC_050_050_OnConsortYardChg msg)
    {
        if (msg.level == yardLevel)
            return;
        // Level 0 means that no level is known yet, so the first one is not celebrated. This must
        // come before yardLevel is overwritten: a push from 3 to 5 opens one window with both
        // figures.
        if (yardLevel != 0)
            new GQueueConsortYardUpgrade((int)yardLevel, msg.level).Open();
        yardLevel = msg.level;
        curConsortYardRef = Tables.consortYardRefCore.Expect(msg.level, "庭院Consort_Yard数据不存在, 等级 ：");
        // Sent once the level and its row are both new, since listeners read them at once.
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_YARD_UPGRADE);
    }

    [Handles]
    internal void onConsortActivityProfitCountAdd(GS2GC_050_052_OnConsortActivityProfitCountAdd msg)
    {
        _waitingProfits = msg.consortActivityProfitCount;
        // Profits are fetched unasked only while the garden is the current view; elsewhere the
        // count is just kept for later.
        if (_waitingProfits > 0 && GTDSceneMain.instance.Current is GTDAddSceneConsortCourtyard)
            reqGainConsortProfit(null);
        RefreshBadges();
    }

    [Handles]
    internal void onConferConsortActivity(GS2GC_050_053_OnConferConsortActivity msg)
    {
        if (msg.info is not { } visit)
            return;
        var known = _visits.Find(one => one.consortId == visit.consortId);
        // The known visit is updated first, because the check for removal reads its new remaining
        // time. An unknown visit is added without that check.
        known?.setData(visit);
        if (known == null)
            _visits.Add(new(visit));
        else if (known.remainEndMs < 1)
            _visits.Remove(known);
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_YARD_CONSORT_LIST);
    }

    [Handles]
    internal void onRemoveDialogId(GS2GC_050_055_OnRemoveDialogId msg)
    {
        // An id that is not in the list removes nothing, but the message is still sent.
        _quarrels.RemoveAll(one => one.id == msg.id);
        Tell(WinMsgType.ON_SCHEMING_DIALOG_END);
    }

    void Tell(WinMsgType message, params object?[] arguments)
    {
        // The message goes first, so the badges also take in what its listeners change.
        WinMsg.SendMsg(message, arguments);
        RefreshBadges();
    }

    void _updateConsortYardPlace(Common_ConsortYardPlace? place)
    {
        if (place == null)
            return;
        // A known place is updated in place, so windows that hold the object, and labels that
        // follow its countdown, see the new data.
        if (_places.TryGetValue(place.placeId, out var known))
            known.setData(place);
        else
            _places[place.placeId] = new(place);
        Tell(WinMsgType.ON_CONSORT_YARD_ACTIVITY_UPDATE);
    }

    /// <summary>
    /// The quarrels join the list in the callback given to the finish node, not when the answer
    /// arrives, so until it runs they are missing from _quarrels.
    /// </summary>
    void ShowProfits(List<Common_CyActivityProfit> profits, List<Common_ConsortEventDialog> quarrels) =>
        new GQueueConsortYardActivityFinish(profits, () =>
        {
            _quarrels.AddRange(quarrels);
            PlayQuarrels();
        }).Open();
}
