/*
 * Sends the player's alliance requests and turns the answers into tips or window messages. Methods
 * that return Task<bool> go through Ask, so a dialog can wait for the outcome and close or stay
 * open; the void ones use Send, and what follows reaches the windows through a handler. Callers
 * must not expect changed alliance data when a method returns. Only FirstPasswordId and Ranking
 * are stored here from answers.
 */
namespace Client.Features.Alliance;

// No request changes anything here, and hardly an answer: the pushes do.
partial class AllianceComponent
{
    /// <summary>
    /// The message wants the flag id third, though it comes last here. Five of the values are
    /// strings, so two in the wrong order would still compile and be sent under each other's name.
    /// </summary>
    public Task<bool> ReqCreateAlliance(
        string allianceName,
        string faceBook,
        string allianceDeclarer,
        string allianceAnnounce,
        string alliancePassword,
        bool allowRandomJoin,
        long allianceFlagId) =>
        Ask(
            new GC2GS_023_001_ReqCreateAlliance(
                allianceName, faceBook, allianceFlagId, allianceDeclarer, allianceAnnounce, alliancePassword, allowRandomJoin));

    /// <summary>
    /// OnApplied only shows a tip for this. Membership itself comes with the push that
    /// onJoinAlliance handles, so a good answer does not yet mean that the player is in.
    /// </summary>
    public Task<bool> ReqJoinAlliance(long allianceId) => Ask(new GC2GS_023_002_ReqJoinAlliance(allianceId));
    public void ReqRandomJoinAlliance() => Send(new GC2GS_023_003_ReqRandomJoinAlliance());
    /// <summary>
    /// The result does not come back to the caller: OnFound sends it to all who listen for
    /// ON_REQ_ALLIANCE_INFO_RET.
    /// </summary>
    public void ReqFindAlliance(long allianceId, int serverId) => Send(new GC2GS_023_004_ReqFindAlliance(allianceId, serverId));
    /// <summary>
    /// The ids are copied into the message at once, so a lazy sequence is run through here. The
    /// details are merged into rows of Ranking, so the list asked for by ReqAllianceRankIdLis has
    /// to be there first.
    /// </summary>
    public void ReqFindAllianceRankInfoList(IEnumerable<long> allianceIdList) =>
        Send(new GC2GS_023_005_ReqFindAllianceRankInfoList([.. allianceIdList]));
    /// <summary>
    /// Success is told twice: the task answers the password dialog, and OnTransferred sends the
    /// message that closes the transfer dialog behind it.
    /// </summary>
    public Task<bool> ReqTransferAlliance(long targetCid, string password) =>
        Ask(new GC2GS_023_007_ReqTransferAlliance(targetCid, password));
    public Task<bool> ReqDissolveAlliance(long allianceId, string password) =>
        Ask(new GC2GS_023_008_ReqDissolveAlliance(allianceId, password));
    public Task<bool> ReqSetAllianceMsg(string faceBook, string allianceDeclarer, string allianceAnnounce) =>
        Ask(new GC2GS_023_009_ReqSetAllianceMsg(faceBook, allianceDeclarer, allianceAnnounce));
    public void ReqQuitAlliance() => Send(new GC2GS_023_010_ReqQuitAlliance());
    /// <summary>
    /// The applicant's row does not go on sending. It leaves with the push that
    /// onAllianceApplyRemove handles, and the same holds for the two refusals below.
    /// </summary>
    public void ReqPassApply(long applyId) => Send(new GC2GS_023_011_ReqPassApply(applyId));
    public void ReqRefuseApply(long applyId) => Send(new GC2GS_023_012_ReqRefuseApply(applyId));
    public void ReqAKeyRefuseApply() => Send(new GC2GS_023_013_ReqAKeyRefuseApply());
    public void ReqKickMember(long playerCId) => Send(new GC2GS_023_014_ReqKickMember(playerCId));
    /// <summary>
    /// Wants the id of a position row, not an EPositionType; GetPositionIdByType translates.
    /// </summary>
    public Task<bool> ReqAppointPosition(long playerId, long positionId) => Ask(new GC2GS_023_015_ReqAppointPosition(playerId, positionId));
    public void ReqAllianceRankIdLis() => Send(new GC2GS_023_016_ReqAllianceRankBaseList());
    /// <summary>
    /// Takes the state that is wanted, so a toggle must pass the opposite of what it shows.
    /// </summary>
    public void ReqSetJoinWay(long id, bool allowFreeJoin) => Send(new GC2GS_023_017_ReqSetJoinWay(id, allowFreeJoin));
    public Task<bool> ReqSetAllianceName(long id, string newName) => Ask(new GC2GS_023_018_ReqSetAllianceName(id, newName));
    public Task<bool> ReqSetAlliancePassword(long id, string originalPassword, string newPassword) =>
        Ask(new GC2GS_023_019_ReqSetAlliancePassword(id, originalPassword, newPassword));
    public Task<bool> ReqSetAllianceFlag(long id, long flagId) => Ask(new GC2GS_023_020_ReqSetAllianceFlag(id, flagId));
    public void ReqGetAllianceMessage() => Send(new GC2GS_023_021_ReqAllRemindMsg());
    /// <summary>
    /// Unlike ReqSetAlliancePassword, this sends no former password but the id of a reminder, such
    /// as the one OnReminders keeps in FirstPasswordId.
    /// </summary>
    public void ReqSetNewAlliancePassword(long id, string password, long msgId) =>
        Send(new GC2GS_023_022_ReqSetNewAlliancePassword(id, password, msgId));
    public void ReqSetReadRemindMsg(long id) => Send(new GC2GS_023_023_ReqSetReadRemindMsg(id));
    public void ReqDevoteOblatiion(EAllianceOblationItemType itemType) => Send(new GC2GS_023_026_ReqDevoteOblation(itemType));
    public void ReqTodayLevyProfit() => Send(new GC2GS_023_027_ReqTodayLevyProfit());
    public void ReqDrawFeteReward() => Send(new GC2GS_023_028_ReqDrawFeteReward());
    /// <summary>
    /// No answer is handled here; the drawn boxes come as a whole list to onReceiveActiveReward.
    /// </summary>
    public void ReqDrawReward(long id) => Send(new GC2GS_023_032_ReqDrawReward(id));
    public Task<bool> ReqSendAllianceMsg(long id, string msg) => Ask(new GC2GS_023_035_ReqSendMemberMsg(id, msg));

    [Handles]
    internal static void OnCreated(GS2GC_023_001_RetCreateAlliance msg) => WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_CREATED_SUC, msg);
    [Handles] internal static void OnApplied(GS2GC_023_002_RetJoinAlliance msg) => CenterTip.Show("#1_apply_alliance_suc");
    [Handles]
    internal static void OnJoinedAny(GS2GC_023_003_RetRandomJoinAlliance msg) => WinMsg.SendMsg(WinMsgType.ON_RANDOM_JOIN_ALLIANCE, msg);
    [Handles] internal static void OnFound(GS2GC_023_004_RetFindAlliance msg) =>
        WinMsg.SendMsg(WinMsgType.ON_REQ_ALLIANCE_INFO_RET, msg.allianceInfo);
    /// <summary>
    /// The body is empty because Then already sends the message that closes the transfer dialog.
    /// The changed positions come with the member pushes.
    /// </summary>
    [Handles(Then = WinMsgType.ON_ALLIANCE_TRANSFER_SUC_RET)] internal static void OnTransferred(GS2GC_023_007_RetTransferAlliance msg) { }
    [Handles]
    internal static void OnDissolved(GS2GC_023_008_RetDissolveAlliance msg) => Confirm("#1_alliance_dissolve_suc", msg.allianceName);
    [Handles] internal static void OnTextsSet(GS2GC_023_009_RetSetAllianceMsg msg) => CenterTip.Show("#1_alliance_info_edit_suc");
    [Handles(Then = WinMsgType.ON_ALLIANCE_QUIT_SUC)]
    internal static void OnQuit(GS2GC_023_010_RetQuitAlliance msg) => CenterTip.Show("#1_quit_alliance_suc");
    [Handles] internal static void OnAccepted(GS2GC_023_011_RetPassApply msg) => Confirm("#1_agree_apply_alliance", msg.applyerName);
    [Handles] internal static void OnRefused(GS2GC_023_012_RetRefuseApply msg) => Confirm("#1_refuse_apply_alliance", msg.applyerName);
    [Handles] internal static void OnAllRefused(GS2GC_023_013_RetAKeyIgnoreApply msg) => CenterTip.Show("#1_refuse_all_apply_alliance");
    [Handles] internal static void OnKicked(GS2GC_023_014_RetKickMember msg) => Confirm("#1_kick_member_suc", msg.memberName);
    /// <summary>
    /// Stores nothing: the message makes the applicants' page read AllowFreeJoin again, so its box
    /// follows the alliance info and not this answer.
    /// </summary>
    [Handles(Then = WinMsgType.ON_ALLIANCE_SET_FREE_JOIN_RET)] internal static void OnJoinWaySet(GS2GC_023_017_RetSetJoinWay msg) { }
    [Handles] internal static void OnRenamed(GS2GC_023_018_RetSetAllianceName msg) => CenterTip.Show("#1_alliance_name_edit_suc");
    [Handles]
    internal static void OnPasswordChanged(GS2GC_023_019_RetSetAlliancePassword msg) => CenterTip.Show("#1_alliance_password_edit_suc");
    [Handles] internal static void OnFlagSet(GS2GC_023_020_RetSetAllianceFlag msg) => CenterTip.Show("#1_alliance_flag_edit_suc");
    [Handles]
    internal void OnReminders(GS2GC_023_021_RetAllRemindMsg msg)
    {
        // Stored before the message goes out, so that listeners already find the new id.
        FirstPasswordId = msg.passwordMsg.msgId;
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_BASE_MSG_RET, msg);
    }
    [Handles]
    internal void OnPasswordSet(GS2GC_023_022_RetSetNewAlliancePassword msg)
    {
        // The new password is set, so the reminder is used up. Clearing it before the message
        // keeps listeners from finding the old id.
        FirstPasswordId = 0;
        WinMsg.SendMsg(WinMsgType.ON_SET_PASSWORD_SUC, msg);
    }
    [Handles] internal static void OnDevoted(GS2GC_023_026_RetDevoteOblation msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_USE_OBLATION_RET, msg.resAddInfoList);
    [Handles]
    internal static void OnTakings(GS2GC_023_027_RetTodyLevyProfit msg) => WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_LEVY_PROFIT_RET, msg);
    [Handles] internal static void OnLevyDrawn(GS2GC_023_028_RetDrawFeteReward msg) =>
        WinMsg.SendMsg(WinMsgType.ON_DRAW_ALLIANCE_LEVY_PROFIT_RET, msg);
    [Handles] internal static void OnWritten(GS2GC_023_035_RetSendMemberMsg msg) => CenterTip.Show("#1_send_success");

    [Handles]
    internal static void OnAppointed(GS2GC_023_015_RetAppointPosition msg)
    {
        // The answer has only the position's id, so the name is looked up in the table, and an id
        // without a row shows no tip. The member's new position comes through
        // onAllianceMemberUpdate.
        if (Tables.alliancePositionRefCore.getRef(msg.positionId) is { } row)
            CenterTip.Show("#1_alliance_appoint_suc", row.position_name);
    }

    /// <summary>
    /// A rank is the place in the server's list, counted from 1: the entry at index 0 gets rank 1,
    /// so the order must stay as sent. All rows are new, and details merged into the former ones
    /// are gone until they are asked for again.
    /// </summary>
    [Handles(Then = WinMsgType.OM_ALLIANCE_RANK_INFO_RET)]
    internal void onAllianceRankListRet(GS2GC_023_016_RetAllianceRankBaseList msg) =>
        Ranking = [.. msg.allianceRankBaseList.Select(static (entry, at) => new AllianceRankInfo(entry, at + 1))];

    /// <summary>
    /// Adds details to rows found by their id and leaves order and ranks alone. Details are dropped
    /// if their alliance is not in Ranking or no ranking has come yet.
    /// </summary>
    [Handles(Then = WinMsgType.OM_ALLIANCE_RANK_INFO_RET)]
    internal void onAllianceRankInfoListRet(GS2GC_023_005_RetFindAllianceRankInfoList msg) =>
        msg.allianceRankList.ForEach(details => Ranking?.Find(one => one.AllianceId == details.allianceId)?.setInfo(details));

    /// <summary>
    /// For tips that name a player or an alliance. The name goes through AsTyped, as member names
    /// do in the questions before a kick or a transfer; OnAppointed does without it, as its name
    /// comes from the tables.
    /// </summary>
    static void Confirm(string key, string? name) => CenterTip.Show(key, name.AsTyped());
}
