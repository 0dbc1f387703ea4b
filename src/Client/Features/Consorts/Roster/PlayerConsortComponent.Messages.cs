/*
 * Sends the player's consort requests and turns the server's messages about consorts into roster
 * changes, window events, tips and queued notices. The static handlers touch no state: they raise
 * an event, show a tip or queue a notice. The instance handlers go through onUpdateConsort for
 * whole records and mostly through Change for single fields, and both end in window events.
 * Likings are kept apart in _likings, since they also cover consorts the player doesn't have.
 */
namespace Client.Features.Consorts;

// The answers tell only how it went: consorts change by the pushes that come before them.
partial class PlayerConsortComponent
{
    public void reqConsortList() => Send(new GC2GS_002_009_ReqConsortList());
    public void reqUpConsortLevel(long consortId, long level) => Send(new GC2GS_008_001_ReqUpConsortLevel(consortId, level));
    public void reqUpConsortPos(long consortId, long curPosId) => Send(new GC2GS_008_002_ReqUpConsortPos(consortId, curPosId));
    public void ReqCallRandom() => Send(new GC2GS_008_004_ReqCallRandom());
    public void ReqCallAkey() => Send(new GC2GS_008_005_ReqCallAkey());
    public void ReqInvite(long consortId, long cost) => Send(new GC2GS_008_006_ReqInvite(consortId, cost));
    /// <summary>
    /// Goes through Ask, so the caller can await a bool. The name itself is stored by
    /// onConsortCallNameChg when that push arrives.
    /// </summary>
    public Task<bool> ReqSetCallName_008_007(long consortId, string callName) => Ask(new GC2GS_008_007_ReqSetCallName(consortId, callName));
    public void ReqSetLove_008_008(long consortId) => Send(new GC2GS_008_008_ReqSetLove(consortId));
    public void ReqUpSkillLevel(long consortId, long skillId) => Send(new GC2GS_008_009_ReqUpSkillLevel(consortId, skillId));

    [Handles] internal static void OnLevelUp(GS2GC_008_001_RetUpConsortLevel msg) => WinMsg.SendMsg(WinMsgType.ON_CONSORT_LEVEL_ADD_RET);
    [Handles] internal static void OnRankUp(GS2GC_008_002_RetUpConsortPos msg) => WinMsg.SendMsg(WinMsgType.ON_CONSORT_POS_ADD_RET);
    /// <summary>
    /// The evening built from the answer is copied with the miracle added, so that Begin can tell
    /// of it too when no window is listening.
    /// </summary>
    [Handles]
    internal static void OnCalledOne(GS2GC_008_004_RetCallRandom msg) =>
        Begin(WinMsgType.ON_CONSORT_RANDOM_CALL, msg, ConsortSleepInfo.Of(msg) with { miracleInfo = msg.eventMiracle });

    [Handles]
    internal static void OnInvited(GS2GC_008_006_RetInvite msg) =>
        Begin(WinMsgType.ON_CONSORT_INVITATION_RET, msg, ConsortSleepInfo.Of(msg));

    /// <summary>
    /// The lambda puts off building the node until the notice is dealt with, so the visits wait
    /// behind the notices queued before them. Of the births only the ids are passed on.
    /// </summary>
    [Handles]
    internal static void OnCalledAll(GS2GC_008_005_RetCallAkey msg) => ZRUINoticeMgr.instance.addDealer(new NodeNotice(() =>
        new GQueueConsortAkeyVisitList(ConsortVisitData.Of(msg), msg.childBirthList.ConvertAll(static birth => birth.id))));

    [Handles] internal static void OnNamed(GS2GC_008_007_RetSetCallName msg) => CenterTip.Show("#1_set_call_name_suc");
    [Handles]
    internal static void OnSkillUp(GS2GC_008_009_RetUpSkillLevel msg) => WinMsg.SendMsg(WinMsgType.ON_CONSORT_SKILL_UPGRADE_SUC, msg);
    [Handles] internal static void OnBirth(GS2GC_008_010_RetBirth msg) => ConsortFamily.ShowBirths([msg.childBirth.id]);
    [Handles] internal static void OnIntimacy(GS2GC_008_011_RetAddIntimacy msg) => TellGain("#1_title_intimacy", msg.addIntimacy);
    [Handles]
    internal static void OnDialogueEnd(GS2GC_008_056_OnConsortDlgEnd msg) => WinMsg.SendMsg(WinMsgType.ON_CONSORT_DIALOG_END, msg);

    [Handles] internal void OnChanged(GS2GC_008_050_OnConsortChg msg) => onUpdateConsort(msg.consort, msg.isSilence);
    [Handles] internal void onConsortGreetCountChg(GS2GC_008_053_OnConsortGreetCountChg msg) =>
        Change(msg.consortId, one => one.GreetCount = msg.greetCount);
    [Handles] internal void onConsortRewardCountChg(GS2GC_008_054_OnConsortRewardCountChg msg) =>
        Change(msg.consortId, one => one.RewardCount = msg.rewardCount);
    [Handles] internal void onConsortInviteCountChg(GS2GC_008_055_OnConsortInviteCountChg msg) =>
        Change(msg.consortId, one => one.InviteCount = msg.inviteCount);
    /// <summary>
    /// Sets the field directly, so no CUSTOM_RELOAD follows as it does after Change. An id outside
    /// the roster is ignored.
    /// </summary>
    [Handles] internal void OnConsortVeryLikingCountChg(GS2GC_008_063_OnConsortVeryLikingCountChg msg) =>
        getConsortInfo(msg.consortId)?.veryLikeItemCount = msg.count;

    /// <summary>An evening begins where it was asked for. Who has left that place only hears what it has brought.</summary>
    static void Begin(WinMsgType type, object answer, ConsortSleepInfo evening)
    {
        // Exactly one of the two happens: a listener gets the raw answer and plays the evening
        // itself, or the evening is told here. Doing both would tell the player the same results
        // twice.
        if (WinMsg.IsHeard(type))
            WinMsg.SendMsg(type, answer);
        else
            evening.Tell();
    }

    /// <summary>One with an opening dialogue joins only when their turn to be presented has come.</summary>
    [Handles]
    internal void OnAdded(GS2GC_008_052_OnConsortAdd msg)
    {
        var id = msg.consort.consortId;
        // With an opening dialogue the consort stays out of the roster until the notice runs Join.
        // If an OnChanged push has added them by then, Join gets null, which onUpdateConsort
        // ignores, so the older record in this message can't overwrite the newer one.
        if (Tables.consortRefCore.getRef(id) is { open_dialogue: > 0 })
        {
            // What has been told of them meanwhile is newer.
            Announce(() => Join(isConsortUnlock(id) ? null : msg.consort));
            return;
        }
        // Without a dialogue the consort joins at once, and the notice queued a frame later gets
        // null because it has nothing left to join.
        Join(msg.consort);
        scope.Run(async () =>
        {
            await scope.NextFrame();
            Announce(null);
        });

        // Both paths queue the same kind of notice; they differ only in whether it still has to
        // run Join before it presents the consort.
        void Announce(Action? join) => ZRUINoticeMgr.instance.addDealer(
            new NoticeDealer_NewConsortUnlock(id, join) { Subject = new Arrival(EItemType.CONSORT, id, msg.consort.gainTimeMs) });

        void Join(Common_ConsortInfo? told)
        {
            // A null record leaves the roster as it stands, yet the two events below still go out,
            // so windows learn of the arrival on either path.
            onUpdateConsort(told, isSilence: true);
            WinMsg.SendMsg(WinMsgType.ON_CONSORT_ADD, [getConsortInfo(id)]);
            WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        }
    }

    [Handles]
    internal void onConsortCallNameChg(GS2GC_008_057_OnConsortCallNameChg msg)
    {
        // A null name is stored as an empty one. Change has already sent CUSTOM_RELOAD when the
        // attribute event goes out, and for an unknown consort neither is sent.
        if (Change(msg.consortId, one => one.CallName = msg.callName ?? ""))
            WinMsg.SendMsg(WinMsgType.ON_CONSORT_ATTR_CHANGE, msg.consortId);
    }

    /// <summary>
    /// A time below 1 means that the loving was cancelled, so 0 shows the cancel tip and a real
    /// timestamp the set tip. The lambda runs inside Change, so the tip and the event come before
    /// CUSTOM_RELOAD, and an unknown consort causes none of them.
    /// </summary>
    [Handles]
    internal void onConsortLovingChg(GS2GC_008_058_OnConsortIsLoveChg msg) => Change(msg.consortId, consort =>
    {
        consort.lovingDate = msg.loveTimeMs;
        CenterTip.Show(msg.loveTimeMs < 1 ? "#1_cancel_loving_suc" : "#1_set_loving_suc");
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_LOVING_CHG, consort);
    });

    [Handles]
    internal void onConsortInvite(GS2GC_008_060_OnConsortInvite msg)
    {
        // Opens the evening directly, without asking through Begin whether a window is listening.
        // It needs the roster entry, so the push is dropped for a consort who isn't there.
        if (getConsortInfo(msg.consortId) is { } consort)
            new GQueueMainNodeConsortSleep(consort, new(consort.id, 0, null, msg.itemList, msg.childBirth)).Open();
    }

    [Handles]
    internal void OnConsortLikingChged_008_062(GS2GC_008_062_OnConsortLikingChged msg)
    {
        // The first push for a consort creates their record at 0, so their whole liking counts as
        // gain.
        if (_likings.Find(one => one.consortId == msg.consortId) is not { } record)
        {
            record = new(msg.consortId, 0);
            _likings.Add(record);
        }
        // Must be read before the record is overwritten. Pushes of 30, 45 and 40 for a new record
        // give gains of 30, 15 and -5; the last is stored and sent as an event, but TellGain shows
        // no tip for it.
        var gain = msg.liking - record.liking;
        record.liking = msg.liking;
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_LIKING_CHG, record);
        TellGain("#1_title_liking", gain);
    }

    static void TellGain(string key, long gain)
    {
        // Zero and losses pass without a tip, so callers can hand over any difference.
        if (gain > 0)
            GUIAddSceneCenterTip.instance.showTextInfo(GainShows.GainText(Text(key), gain));
    }

    /// <returns>False for one who isn't the player's; nobody hears of that.</returns>
    bool Change(long consortId, Action<ConsortInfo> change)
    {
        if (getConsortInfo(consortId) is not { } consort)
            return false;
        // The change is made before the event, so that windows redraw from the new value.
        change(consort);
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        return true;
    }
}
