/*
 * Keeps what the client knows of the player's own banquet, of proposals and of unread or waiting
 * results, and changes it as server messages arrive. retDinner fills the state at the login, and
 * the other handlers then alter it one event at a time and let badges or windows know. An own
 * banquet stays in currentDinner after it has ended, with canSettle set, until its settlement is
 * told. Waiting results are followed up when a window calls dealLastDinnerEndStatus, which starts
 * one of them per call.
 */
using Client.Features.Marriage;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>The player's own banquet, the proposals of in-laws, and the results that wait.</summary>
[PlayerComponent(EPlayerCompType.DINNER, "dinnerComp", Ask = typeof(GC2GS_002_014_ReqDinner))]
public sealed partial class PlayerDinnerComponent : _AZRBasicPlayerComponent
{
    readonly List<DinnerApplyInfo> _applies = [];
    /// <summary>
    /// By banquet id. HoldAsTold looks for the object here before it makes one, so a window that
    /// holds a DinnerInfo sees the later changes too.
    /// </summary>
    readonly Dictionary<long, DinnerInfo> _met = [];
    readonly HashSet<long> _over = [], _held = [];
    Queue<long> _luckyIds = [];
    bool _hasGameReward;

    public DinnerInfo? currentDinner { get; private set; }
    public DinnerOpenInvite openInviteData { get; } = new();
    public SignleDinnerOpenGameInfo openDinnerDinnerGameInfo { get; } = new();
    public List<GS2GC_022_004_ApplyPlayerOnline> applyPlayerOnlineList { get; private set; } = [];
    public List<DinnerMessenger> messengerList { get; private set; } = [];

    /// <summary>Empty unless a marriage banquet has opened that the player hasn't been told of.</summary>
    public string marriageOpenSucTip
    {
        get;
        set
        {
            // CallsHost is computed from this value, so the badges have to be refreshed on each
            // write, also when the tip is cleared.
            field = value;
            RefreshBadges();
        }
    } = "";

    /// <summary>The host is to be greeted on coming inside.</summary>
    public bool popUpOpenSucTip { get; set; }

    public int dinnerGemJoinCount { get; private set; }
    public int remainDinnerGemJoinCount => Math.Max(0, General.dinner_gem_join_limit - dinnerGemJoinCount);
    public long remainDinnerGemRecoverMs { get; private set; }
    public int unreadOpenRecordCount { get; private set; }
    public int unreadJoinRecordCount { get; private set; }
    public int unreadTroubleRecordCount { get; private set; }

    public bool CanSettle => currentDinner?.canSettle == true;

    /// <summary>The player's own banquet has opened or ended, and they haven't been there since.</summary>
    [Badge(10032)] public bool CallsHost => CanSettle || marriageOpenSucTip != "";

    [Badge(10034)] public bool HasUnreadRecords => unreadOpenRecordCount + unreadJoinRecordCount + unreadTroubleRecordCount > 0;

    /// <summary>There is nothing left to see. Seated guests hear of it from the server, and the host's own is settled first.</summary>
    public bool IsOver(DinnerInfo banquet) =>
        banquet.id != currentDinner?.id && (_over.Contains(banquet.id) || banquet.isGuest(ZRPlayer.instance.cid) && banquet.End.IsOver);

    /// <summary>The player's own banquet, now or since the login. Its proposal has the same number.</summary>
    public bool WasHeld(long dinnerId) => dinnerId == currentDinner?.id || _held.Contains(dinnerId);

    public bool isDinnerBeingHeld() => currentDinner is { id: > 0, canSettle: false };
    public DinnerApplyInfo? getDinnerApplyInfo(long dinnerId) => _applies.Find(one => one.dinnerId == dinnerId);

    /// <summary>Nothing is left of it for the player.</summary>
    public void Leave(long dinnerId)
    {
        _over.Add(dinnerId);
        WinMsg.SendMsg(WinMsgType.ON_DINNER_END, dinnerId);
    }

    /// <summary>Follows up the first thing that waits.</summary>
    public void dealLastDinnerEndStatus()
    {
        // The sender is tested first because checkMarriageOpenSucTip clears the tip as it reads
        // it; for an in-law who isn't the sender the tip stays.
        if (currentDinner is { } own && own.senderID == ZRPlayer.instance.cid && checkMarriageOpenSucTip(() => reqEnterDinnerById(own.id)))
            return;
        // One step per call, in this order. With a game in status DOING, one lucky id and a
        // banquet to settle, the first call only goes on with the game. The lucky id is asked for
        // once the status is neither DOING nor SETTLED, and the settlement on the call after that.
        // TryDequeue removes the id before the answer is there.
        if (openDinnerDinnerGameInfo.status == EDinnerOpenGameStatus.DOING)
            ReqContinueOpenGame();
        else if (openDinnerDinnerGameInfo.status == EDinnerOpenGameStatus.SETTLED)
            ReqDinnerOpenGameSettleInfo();
        else if (_luckyIds.TryDequeue(out var lucky))
            reqDinnerLuckyInfo(lucky);
        else if (CanSettle)
            reqDinnerSettleInfo(currentDinner!.id);
        else if (_hasGameReward)
            ReqJoinGameSettleList();
    }

    public bool checkMarriageOpenSucTip(Action onClickGoBtn)
    {
        var tip = marriageOpenSucTip;
        // Cleared before the window opens, so a second call returns false and the tip is shown
        // once.
        marriageOpenSucTip = "";
        if (tip != "")
            new GQueueAddNodeOpenDinnerMarriageTip(tip, onClickGoBtn).Open();
        return tip != "";
    }

    public void checkContinueOpenGame()
    {
        if (openDinnerDinnerGameInfo.status == EDinnerOpenGameStatus.DOING)
            MesMgr.instance.showTwoBtnMes(
                Text("#1_check_go_dinner_open_game"), Text("#1_ok"), ReqContinueOpenGame, Text("#1_cancel"), null);
    }

    /// <summary>At the login, and when something that was due has been refused.</summary>
    [Handles(Then = WinMsgType.ON_DINNER_CHG)]
    internal void retDinner(GS2GC_002_014_RetDinner msg)
    {
        _hasGameReward = msg.hasGameRewardToDraw;
        // The list replaces the queue, so ids that were queued before and aren't told again are
        // gone.
        _luckyIds = new(msg.luckyDinnerIdList);
        openDinnerDinnerGameInfo.status = msg.openGameStatus;
        dinnerGemJoinCount = msg.dinnerGemJoinCount;
        remainDinnerGemRecoverMs = msg.remainDinnerGemRecoverMs;
        // An accepted proposal is already a banquet, so only its id is kept. A known one is
        // updated in place, as AddApply would put a second entry in the list and watch its end
        // twice.
        foreach (var told in msg.dinnerToMeApplyList)
            if (told.endApplyStatus == EDinnerApplyEndStatus.ACCEPT)
                _held.Add(told.id);
            else if (getDinnerApplyInfo(told.id) is { } known)
                known.update(told);
            else
                AddApply(told);
        // The banquet brief is read only when no proposal is told, which an id of 0 stands for.
        if (msg.dinnerApply.id > 0)
            openInviteData.onAdd(msg.dinnerApply);
        else
            HoldAsTold(msg.dinnerBrief);
        setInitDone();
        RefreshBadges();
        ReqUnreadCount();
    }

    /// <summary>
    /// The id is read when the time runs out, not when the watch is set, so a later proposal is
    /// confirmed under its own number.
    /// </summary>
    protected override void _onInitDone() =>
        openInviteData.End.Follow(scope, null, () => reqConfirmDinnerApplyEnd(openInviteData.dinnerId));

    void HoldAsTold(Common_DinnerBriefInfo told)
    {
        var last = currentDinner;
        if (told.id > 0)
        {
            currentDinner = _met.GetValueOrDefault(told.id) ?? new(told.id, told.openType);
            currentDinner.canSettle = told.canSettle;
            currentDinner.setRemainMs(told.remainMs);
            _met[told.id] = currentDinner;
            _held.Add(told.id);
        }
        else if (last != null)
        {
            // Set to null before Leave, because IsOver is false for the current banquet and
            // listeners of ON_DINNER_END would still find it going on.
            currentDinner = null;
            Leave(last.id);
        }
    }

    [Handles]
    internal void onDinnerAdd(GS2GC_022_050_OnDinnerAdd msg)
    {
        currentDinner = Meet(msg.dinnerInfo);
        _held.Add(currentDinner.id);
        openInviteData.reset();
        if (currentDinner.refObj?.dinner_type == EDinnerType.DOUBLE)
        {
            getDinnerApplyInfo(currentDinner.id)?.endApplyStatus = EDinnerApplyEndStatus.ACCEPT;
            // Has to be set before ON_DINNER_ADD goes out, since GGUIWndDinnerMain decides by this
            // tip whether to enter at once.
            marriageOpenSucTip = Text("#1_marriage_dinner_open_suc_tip", Name(currentDinner.marriagePlayerName));
        }
        WinMsg.SendMsg(WinMsgType.ON_DINNER_ADD, currentDinner);
    }

    [Handles]
    internal void onDinnerDel(GS2GC_022_052_OnDinnerDel msg)
    {
        // The id may already be queued from retDinner, and a second entry would ask for the same
        // result twice.
        if (msg.luckyCid == ZRPlayer.instance.cid && !_luckyIds.Contains(msg.id))
            _luckyIds.Enqueue(msg.id);
        // Kept with |= so that a banquet without a reward doesn't wipe out one that still waits:
        // true stays true when false is told.
        _hasGameReward |= msg.hasJoinGameSettle;
        _over.Add(msg.id);
        WinMsg.SendMsg(WinMsgType.ON_DINNER_DEl, msg);
    }

    [Handles]
    internal void onDinnerChg(GS2GC_022_053_OnDinnerChg msg)
    {
        if (currentDinner?.id != msg.id)
            return;
        currentDinner.onDinnerChg(msg.joinerInfo, msg.dinnerScore, msg.dinnerCoin, msg.popularity);
        WinMsg.SendMsg(WinMsgType.ON_DINNER_CHG);
    }

    [Handles]
    internal void onDinnerApplyAdd(GS2GC_022_054_OnDinnerApplyAdd msg)
    {
        // A proposal is dropped while the player has a banquet, even one that only waits to be
        // settled.
        if (currentDinner != null)
        {
            Log.Error("Error~~当前还有宴会，服务器为什么会下发亲家宴邀请？");
            return;
        }
        openInviteData.onAdd(msg.dinnerApplyInfo);
        WinMsg.SendMsg(WinMsgType.ON_DINNER_OPEN_INVITE_UPDATE);
    }

    [Handles]
    internal void onDinnerSettled(GS2GC_022_055_OnDinnerSettled msg)
    {
        if (currentDinner == null)
            Log.Error($"Error~当前没有宴会为什么会推送宴会结算？  组件是否成功初始化isInitSuc：{isInitSuc} \t\tdinnerId:  {msg.id}\t\tCID:   {ZRPlayer.instance.cid}");
        if (currentDinner?.id != msg.id)
            return;
        // The banquet isn't removed here: its id is still needed to ask for the settlement, and
        // retDinnerSettleInfo clears it.
        currentDinner.canSettle = true;
        marriageOpenSucTip = "";
        if (msg.settleStatus == EDinnerSettleStatus.HANDLE && NameOfInLaw(msg.settleCid) is { } by)
            CenterTip.Show("#1_dinner_ended_by", Name(by));
        RefreshBadges();
        WinMsg.SendMsg(WinMsgType.ON_DINNER_CAN_SETTLE, currentDinner);
    }

    [Handles(Then = WinMsgType.ON_DINNER_OPEN_INVITE_UPDATE)]
    internal void onDinnerApplyEnd(GS2GC_022_056_OnDinnerApplyEnd msg)
    {
        // The answer to a reminder may come after the end was told and dealt with.
        if (openInviteData.dinnerId == msg.dinnerApply.id && openInviteData.isVaild())
            openInviteData.onCancel(msg.dinnerApply.endApplyStatus);
    }

    [Handles]
    internal void onDinnerToMeApply(GS2GC_022_058_OnDinnerToMeApply msg)
    {
        // The lookup comes before AddApply, which runs only for an unknown id, so the message type
        // tells new from changed.
        var known = getDinnerApplyInfo(msg.dinnerToMeApply.id);
        known?.update(msg.dinnerToMeApply);
        WinMsg.SendMsg(
            known != null ? WinMsgType.ON_DINNER_TO_ME_APPLY_UPDATE : WinMsgType.ON_DINNER_TO_ME_APPLY_ADD,
            known ?? AddApply(msg.dinnerToMeApply));
    }

    [Handles(Then = WinMsgType.ON_DINNER_OPEN_GAME_INFO)]
    internal void onDinnerOpenGameInfo(GS2GC_022_059_OnDinnerOpenGameInfo msg) => openDinnerDinnerGameInfo.update(msg);

    [Handles(Then = WinMsgType.ON_DINNER_OPEN_GAME_STATUS_CHG)]
    internal void onDinnerOpenGameStatusChg(GS2GC_022_060_OnDinnerOpenGameStatusChg msg) =>
        openDinnerDinnerGameInfo.status = msg.openGameStatus;

    /// <summary>
    /// Unlike onDinnerOpenGameInfo it sends no message, as ON_DINNER_OPEN_GAME_INFO would open the
    /// game's window again.
    /// </summary>
    [Handles] internal void onDinnerOpenGameChg(GS2GC_022_061_OnDinnerOpenGameChg msg) => openDinnerDinnerGameInfo.update(msg);
    [Handles] internal void OnUnreadCountAdd_022_062(GS2GC_022_062_OnUnreadCountAdd msg) =>
        _onSetUnreadDinnerRecord(msg.openCount, msg.joinCount, msg.troublerCount);

    /// <summary>Only in-laws hold a banquet together.</summary>
    static string? NameOfInLaw(long cid) =>
        PlayerAdultComponent.instance.getAdultInfo(one => one.AdultTargetInfo?.playerCId == cid)?.marriagePlayerName;

    void _onSetUnreadDinnerRecord(int open, int join, int trouble)
    {
        // The numbers replace the old ones: 2 stored and 3 told gives 3. All three are set before
        // the badges, which read their sum.
        unreadOpenRecordCount = open;
        unreadJoinRecordCount = join;
        unreadTroubleRecordCount = trouble;
        RefreshBadges();
        WinMsg.SendMsg(WinMsgType.ON_DINNER_UNREAD_RECORD_CHG);
    }

    DinnerApplyInfo AddApply(Common_DinnerToMeApplyInfo told)
    {
        var apply = new DinnerApplyInfo(told);
        _applies.Add(apply);
        apply.End.Follow(scope, null, () =>
        {
            // Only a proposal that isVaild still accepts becomes TIMEOUT; another keeps the status
            // it has. The message is sent in both cases.
            if (apply.isVaild())
                apply.endApplyStatus = EDinnerApplyEndStatus.TIMEOUT;
            WinMsg.SendMsg(WinMsgType.ON_DINNER_TO_ME_APPLY_UPDATE, apply);
        });
        return apply;
    }
}
