/*
 * Keeps the sign-in state in signInfo and tells the windows when it changes. _dealInit asks for
 * the details, and RetSignDetails builds signInfo, starts the two deadlines and then reports the
 * component as ready. Later answers change that same object and send a window message. When
 * _nextSign runs out the player may sign again; when _roundEnd runs out the count and the opened
 * boxes start over.
 */
namespace Client.Features.Welfare;

/// <summary>The daily fortune, and the boxes that sign-ins add up to.</summary>
[PlayerComponent(EPlayerCompType.SIGN, "signComp")]
public sealed partial class PlayerSignComponent : _AZRBasicPlayerComponent
{
    const long NoReset = -1;

    [Deadline(End = nameof(_checkSignTime))] readonly Deadline _nextSign = new();
    [Deadline(End = nameof(_checkSignCountTime))] readonly Deadline _roundEnd = new();

    /// <summary>The server has not let the player sign in.</summary>
    public event Action? Refused;

    public SignInfo? signInfo { get; private set; }

    /// <summary>
    /// Also true before the details have arrived, since null is not true.
    /// </summary>
    [Badge(10023)] bool IsOpen => signInfo?.HaveSigned != true;

    /// <summary>
    /// Adds to the caller's list without clearing it, so the caller gets a copy of the ids and
    /// should pass an empty list.
    /// </summary>
    public void getReceiveRewardIdList(List<long>? list) => list?.AddRange(signInfo?.hasDrawRewardIdList ?? []);
    public bool getSignRewardIsDraw(long id) => signInfo?.hasDrawRewardIdList.Contains(id) == true;
    public void onReceiveSignReward(List<long> idList) => signInfo?.hasDrawRewardIdList = idList;

    public void ReqSignDetails() => Send(new GC2GS_002_033_ReqSignDetails());
    public void ReqSign() => Send(new GC2GS_035_001_ReqSign());
    public void ReqDrawReward(long id) => Send(new GC2GS_035_002_ReqdrawReward(id));
    public void ReqSignRecords() => Send(new GC2GS_035_003_ReqSignRecords());

    [Handles]
    public void RetSignDetails(GS2GC_002_033_RetSignDetails msg)
    {
        // HaveSigned follows from the wait for the next sign-in: 999 ms rounds down to 0 and
        // leaves signing open, while 1000 ms counts as signed.
        signInfo = new()
        {
            HaveSigned = WholeSeconds(msg.nextSignTimeMs) != 0, CurSignDays = msg.signTotalCount, SignType = msg.sign_type,
            hasDrawRewardIdList = msg.hasDrawRewardIdList, BestRewardList = msg.bestRewardList, TodayRewardList = msg.todayRewardList,
        };
        _initUpdateTask(msg.nextSignTimeMs, msg.refreshSignCountTimeMs);
        setInitDone();
    }

    /// <summary>
    /// Error answers come here too, because the window has to hear of a refusal to release the
    /// notices it paused.
    /// </summary>
    [Handles(OnError = true)]
    public void RetSign(GS2GC_035_001_RetSign msg)
    {
        if (msg.errCode != 0 || signInfo is not { } info)
        {
            Refused?.Invoke();
            return;
        }
        info.HaveSigned = true;
        info.SignType = msg.sign_type;
        // The count is raised here and not read from the answer.
        info.CurSignDays++;
        if (msg.record is { } record)
        {
            info.SignRecord = record;
            info.TodayRewardList = record.rewardList;
        }
        RefreshBadges();
        // Sent last, since its listeners read the fortune and rewards from signInfo at once.
        WinMsg.SendMsg(WinMsgType.ON_SIGN_IN_SUCCEED);
    }

    [Handles]
    public void RetSignRecords(GS2GC_035_003_RetSignRecords msg)
    {
        if (msg.signRecordList.Count == 0)
            GUIAddSceneGainTips.instance.showTip(Text("#1_sign_havenorecord"));
        else if (signInfo != null)
        {
            // Sorted here because the record window relies on oldest first when it reverses the
            // list.
            signInfo.SignRecords = [.. msg.signRecordList.OrderBy(static record => record.signTimeMs)];
            WinMsg.SendMsg(WinMsgType.ON_SIGN_RECORDS_SUCCEED);
        }
    }

    [Handles]
    public void OnSignChg(GS2GC_035_050_OnSignChg msg)
    {
        // Before the details there is no signInfo, and a deadline started now could run out with
        // nothing to update.
        if (signInfo != null)
            _initUpdateTask(msg.nextSignTimeMs, msg.refreshSignCountTimeMs);
    }

    [Handles]
    public void OnRewardChg(GS2GC_035_051_OnRewardChg msg)
    {
        if (signInfo == null)
            return;
        onReceiveSignReward(msg.hasDrawRewardIdList);
        WinMsg.SendMsg(WinMsgType.ON_SIGN_HAS_DRAW_REWARDID_CHANGE);
    }

    protected override void _dealInit() => ReqSignDetails();
    protected override void _discard() => signInfo = null;

    /// <summary>
    /// Cuts to whole seconds, 61500 to 61000, but returns a negative value unchanged, so that
    /// NoReset stays recognisable.
    /// </summary>
    static long WholeSeconds(long ms) => ms < 0 ? ms : ms - ms % 1000;

    void _initUpdateTask(long nextSignMs, long roundEndMs)
    {
        _nextSign.Start(WholeSeconds(nextSignMs));
        _roundEnd.Start(WholeSeconds(roundEndMs));
        // For a round without a reset, Stop cancels the start just made, and with it any deadline
        // left from before.
        if (roundEndMs == NoReset)
            _roundEnd.Stop();
    }

    void _checkSignTime()
    {
        // The deadlines are started only where signInfo is set. The flag changes before the
        // message and the badges, as both lead to reading it.
        signInfo!.HaveSigned = false;
        WinMsg.SendMsg(WinMsgType.ON_SIGN_TIME_CHANGE);
        RefreshBadges();
    }

    void _checkSignCountTime()
    {
        signInfo!.CurSignDays = 0;
        // Empties the list in place; the window holds its own copy of the ids and redraws on the
        // message below.
        signInfo.hasDrawRewardIdList.Clear();
        WinMsg.SendMsg(WinMsgType.ON_SIGN_HAS_DRAW_REWARDID_CHANGE);
    }
}
