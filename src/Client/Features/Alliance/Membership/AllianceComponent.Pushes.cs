/*
 * Keeps the client's copy of the player's alliance in step with what the server pushes. Whole
 * snapshots go through Take; most single changes go through Change, which drops them when there is
 * no alliance, refreshes the player's position and then tells the windows. Waits, drawn boxes and
 * open applications belong to the player and lie outside _alliance, so they are updated without
 * one too.
 */
namespace Client.Features.Alliance;

partial class AllianceComponent
{
    [Handles]
    internal void onRetAllianceInfo(GS2GC_002_015_RetAllianceInfo msg)
    {
        // The answer holds the same content as the push on joining, so it is repacked and both
        // share Take. Several arguments are plain times or lists, so their order must follow the
        // message's constructor.
        Take(
            new GS2GC_023_051_OnJoinAlliance(
                msg.LeftDevoteTimeMS, msg.LeftDrawRewardTimeMS, msg.LeftDrawFeteRewardTimeMs, msg.allianceInfo, msg.ApplyerList,
                msg.memberList, msg.drawIdList, msg.allianceApplyIdList, msg.sendMsgLeftCount, msg.sendMsgLeftMs));
        // The wait before joining again is not in the join message, so it is set apart.
        // CountAnswer comes last, when all the data is in place.
        setLeftJoinTime(msg.leftJoinTimeMs);
        CountAnswer(ref _hasMembership);
    }

    /// <summary>
    /// Then already names CUSTOM_RELOAD, so the state change is sent by hand, once Take has filled
    /// everything.
    /// </summary>
    [Handles(Then = WinMsgType.CUSTOM_RELOAD)]
    internal void onJoinAlliance(GS2GC_023_051_OnJoinAlliance msg)
    {
        Take(msg);
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_STATE_CHG);
    }

    [Handles]
    internal void onUpdateAllianceInfo(GS2GC_023_050_OnUpdateAllianceInfo msg)
    {
        // An id of 0 stands for no alliance, so a player without one ignores it. A real id creates
        // the object, even if the info comes ahead of the join message.
        if (_alliance == null && msg.allianceInfo.allianceId == 0)
            return;
        (_alliance ??= new()).updateInfo(msg.allianceInfo);
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_INFO_CHANGE, _alliance);
    }

    [Handles]
    internal void onAllianceApplyAdd(GS2GC_023_052_OnAddAllianceApply msg) =>
        Change(alliance => alliance.addApplyMember(msg.allianceApplyInfo), WinMsgType.ON_ALLIANCE_APPLY_ADD, msg.allianceApplyInfo);

    /// <summary>
    /// One message follows the whole list, so listeners redraw once however many applicants go.
    /// </summary>
    [Handles]
    internal void onAllianceApplyRemove(GS2GC_023_053_OnRemoveAllianceApply msg) =>
        Change(alliance => msg.applyIdList.ForEach(alliance.removeApplyMember), WinMsgType.ON_ALLIANCE_APPLY_REMOVE);

    [Handles]
    internal void onAllianceMemberAdd(GS2GC_023_054_OnAddMember msg) =>
        Change(alliance => alliance.updateMember(msg.newMember), WinMsgType.ON_ALLIANCE_MEMBER_ADD, msg.newMember);

    [Handles]
    internal void onAllianceMemberRemove(GS2GC_023_055_OnRemoveMember msg) =>
        Change(alliance => alliance.removeMember(msg.memberId), WinMsgType.ON_ALLIANCE_MEMBER_REMOVE, msg.memberId);

    [Handles]
    internal void onAllianceMemberUpdate(GS2GC_023_056_OnRefreshMember msg) =>
        Change(alliance => alliance.updateMember(msg.memberInfo), WinMsgType.ON_ALLIANCE_MEMBER_UPDATE, msg.memberInfo);

    /// <summary>
    /// The argument _alliance is read before Change runs. That does no harm: the object is changed
    /// in place, and when it is null Change returns without sending.
    /// </summary>
    [Handles]
    internal void onUpdateSAllianceVitality(GS2GC_023_060_OnUpdateAllianceVitality msg) =>
        Change(alliance => alliance.CurActiveValue = msg.vitality, WinMsgType.ON_ALLIANCE_INFO_CHANGE, _alliance);

    /// <summary>
    /// Goes past Change, since a task has no bearing on the player's position; without an alliance
    /// it is ignored.
    /// </summary>
    [Handles] internal void onUpdateAllianceTask(GS2GC_023_071_OnUpdateAllianceTask msg) => _alliance?.updateAllianceTaskInfo(msg.taskInfo);

    [Handles]
    internal void onReqJoinAllianceAdd(GS2GC_023_057_OnAddAllianceApplyId msg)
    {
        _appliedTo.Add(msg.Id);
        WinMsg.SendMsg(WinMsgType.ON_ADD_APPLY_ALLIANCE, msg.Id);
    }

    [Handles]
    internal void onReqJoinAllianceRemove(GS2GC_023_058_OnRemoveAllianceApplyIdList msg)
    {
        // Each message carries the one id that was withdrawn, so there is one for each, unlike the
        // applicants' removal above.
        foreach (var id in msg.idList)
        {
            _appliedTo.Remove(id);
            WinMsg.SendMsg(WinMsgType.ON_REMOVE_APPLY_ALLIANCE, id);
        }
    }

    [Handles(Then = WinMsgType.ON_ALLIANCE_STATE_CHG)]
    internal void onRemoveAlliance(GS2GC_023_059_OnRemoveAlliance msg)
    {
        Forget();
        setLeftJoinTime(msg.leftJoinTimeMs);
    }

    // The outsiders' page tells of both.
    [Handles] internal void onAllianceByKick(GS2GC_023_065_OnRemindByKickedMsg msg) => Forget();
    [Handles] internal void onAllianceDissolved(GS2GC_023_066_OnRemindDissolvedMsg msg) => Forget();

    /// <summary>The hall bids them welcome, which the server has among its reminders.</summary>
    [Handles]
    internal void OnWelcomed(GS2GC_023_077_OnPushAllianceJoinMsg msg)
    {
        // Takes the player to the hall only if alliance views are in front, so a welcome does not
        // pull them out of something else. Membership must have arrived before it.
        if (AllianceViews.IsInFront && isJoinAlliance())
            AllianceViews.EnterHall();
    }

    [Handles(Then = WinMsgType.ON_ALLIANCE_DEVOTE_CHG)]
    internal void onUpdateDevoteLeftTime(GS2GC_023_070_OnUpdateDevoteLeftTime msg) => _devoteWait.Start(msg.leftDevoteTimeMS);

    [Handles(Then = WinMsgType.ON_ALLIANCE_RECEIVE_ACTIVE_REWARD)]
    internal void onReceiveActiveReward(GS2GC_023_072_OnUpdateAllianceRewardList msg)
    {
        // The list replaces the old one whole, so an id missing from it no longer counts as drawn.
        _drawnBoxes = msg.idList;
        _boxesClose.Start(msg.leftRefreshTimeMs);
    }

    [Handles]
    internal void onUpdateDrawFeteRewardLeftTime(GS2GC_023_073_OnUpdateDrawFeteRewardLeftTime msg)
    {
        // Must come before the message, whose argument getLevyProfitTime is read after the wait
        // has been set.
        SetLevyWait(msg.leftTimeMs);
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_LEVY_PROFIT_TIME_UPDATE, getLevyProfitTime());
    }

    [Handles]
    internal void onUpdateSendMemberMsg(GS2GC_023_075_OnUpdateSendMemberMsg msg)
    {
        _messagesLeft = msg.leftCount;
        _messagesRefill.Start(msg.leftMs);
    }

    /// <summary>
    /// Takes a whole snapshot. The player's own state is set in any case; with an alliance id of 0
    /// no alliance is built.
    /// </summary>
    void Take(GS2GC_023_051_OnJoinAlliance whole)
    {
        _drawnBoxes = whole.drawIdList;
        _appliedTo = whole.allianceApplyIdList;
        _messagesLeft = whole.sendMsgLeftCount;
        _devoteWait.Start(whole.LeftDevoteTimeMS);
        _boxesClose.Start(whole.LeftDrawRewardTimeMS);
        _messagesRefill.Start(whole.sendMsgLeftMs);
        SetLevyWait(whole.LeftDrawFeteRewardTimeMs);
        if (whole.allianceInfo.allianceId != 0)
        {
            // A new object, so that no member or applicant of a former alliance stays behind.
            _alliance = new();
            _alliance.updateInfo(whole.allianceInfo);
            _alliance.updateMemberApplyList(whole.ApplyerList);
            _alliance.updateMemberList(whole.memberList);
        }
        // Position and badges are worked out from the lists above, so they come after them.
        setPosition();
        setFeteLoginRed();
        RefreshBadges();
    }

    /// <summary>
    /// The changed member may be the player. Hence setPosition runs before the message: a member
    /// just made deputy has the new rights when the windows redraw.
    /// </summary>
    void Change(Action<AllianceInfo> change, WinMsgType then, params object?[] args)
    {
        if (_alliance == null)
            return;
        change(_alliance);
        setPosition();
        WinMsg.SendMsg(then, args);
    }

    /// <summary>
    /// Only -1 stops the wait; any other number, 0 included, is handed to Start.
    /// </summary>
    void SetLevyWait(long ms)
    {
        if (ms == -1)
            _levyWait.Stop();
        else
            _levyWait.Start(ms);
    }

    /// <summary>
    /// Here 0 stops the wait as well, unlike in SetLevyWait. TellRejoinWait follows in both cases,
    /// so the end of a wait is told like its start.
    /// </summary>
    void setLeftJoinTime(long ms)
    {
        if (ms > 0)
            _rejoinWait.Start(ms);
        else
            _rejoinWait.Stop();
        TellRejoinWait();
    }
}
