/*
 * Wraps the server's message about the alliance and adds two lists kept apart from it, members and
 * applicants. updateInfo replaces the message and restarts both waits but leaves the lists alone;
 * they have their own methods to fill and change them. Rows for flag, level and flame are looked
 * up at each read, so they follow the message without further steps. Values set here between two
 * messages last until the next updateInfo.
 */
namespace Client.Features.Alliance;

/// <summary>The player's alliance. Pushes change it in place, so whoever holds it sees them.</summary>
public sealed class AllianceInfo
{
    Common_AllianceInfo _info = new();

    public long AllianceId => _info.allianceId;
    public string AllianceName => _info.allianceName ?? "";
    public string AllianceLeader => _info.allianceLeaderName ?? "";
    public string AllianceNotice => _info.allianceAnnounce ?? "";

    /// <summary>The slogan.</summary>
    public string AllianceDeclarer => _info.allianceDeclarer ?? "";

    /// <summary>How its officers can be reached.</summary>
    public string Facebook => _info.allianceFaceBook ?? "";

    public long TotalPower => _info.alliancePower;
    public bool AllowFreeJoin => _info.allowFreeJoin;
    public long Exp => _info.allianceExp;
    public long CreateTime => _info.allianceCreateTimeMS;
    public AllianceFlagRefObj? AllianceFlagRefObj => Tables.allianceFlagRefCore.getRef(_info.allianceFlagId);
    public AllianceLevelRefObj? CurAllianceLevelRefObj => Tables.allianceLevelRefCore.getRef(_info.allianceLevel);

    /// <summary>At the top it is the current one, as with the flame.</summary>
    public AllianceLevelRefObj? NextAllianceLevelRefObj =>
        Tables.allianceLevelRefCore.getRef(_info.allianceLevel + 1) ?? CurAllianceLevelRefObj;

    public List<AllianceMemberInfo> MemberList { get; } = [];
    public List<AllianceApplyInfo> ReqList { get; } = [];

    public int ArrowCount => _info.arrowCount;
    public int SilkCount => _info.silkCount;
    public int GrainCount => _info.grainCount;
    public long LastWeekHot => _info.allianceLastWeekFlameHotDegree;
    public long CurHot => _info.allianceCurrentWeekFlameHotDegree;
    public AllianceFlameLevelRefObj? LastWeekFlameLevel => Tables.getAllianceFlameLevel(LastWeekHot);
    public AllianceFlameLevelRefObj? CurFlameLevel => Tables.getAllianceFlameLevel(CurHot);
    /// <summary>
    /// At level 3 this is row 4 if the table has one, else row 3 again, so a caller can tell the
    /// top by both rows being the same. Null if the current degree has no row.
    /// </summary>
    public AllianceFlameLevelRefObj? CurNextFlameLevel =>
        CurFlameLevel is { } row ? Tables.allianceFlameLevelRefCore.getRef(row.level + 1) ?? row : null;

    public List<Common_AllianceTaskValueInfo> AllianceTaskValueInfoList => _info.completeList;
    /// <summary>
    /// The setter lets a change of the points alone be entered without a whole new message.
    /// </summary>
    public long CurActiveValue { get => _info.allianceVitality; internal set => _info.allianceVitality = value; }

    public Deadline AllianceTransformCd { get; } = new();
    public long AllianceInfoEditCount => _info.modifyMsgRestCount;
    public Deadline AllianceInfoEditTime { get; } = new();

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public void updateInfo(Common_AllianceInfo info)
    {
        _info = info;
        AllianceTransformCd.Start(info.transferLeftTimeMs);
        AllianceInfoEditTime.Start(info.modifyMsgLeftTimeMs);
    }

    /// <summary>
    /// Restores the full number of edits from the table and ends the wait, with no new message
    /// needed. The general table must be loaded by then.
    /// </summary>
    public void resetEditInfoCount()
    {
        _info.modifyMsgRestCount = Tables.general!.alliance_edit_info_count;
        AllianceInfoEditTime.Stop();
    }

    /// <summary>As others see it, but with the members that this client knows.</summary>
    public Common_AllianceRankInfo ToCard() =>
        new(
            AllianceId, AllianceName, AllianceDeclarer, AllianceLeader, TotalPower, _info.allianceLevel,
            _info.allianceFlagId, MemberList.Count, Facebook, CurFlameLevel?.level ?? 0);

    /// <summary>
    /// Only the level is answered here: another type gives 0, and so does a level without a row.
    /// </summary>
    public long getValue(EPlayerAllianceValueType type) => type == EPlayerAllianceValueType.LVL ? CurAllianceLevelRefObj?.level ?? 0 : 0;
    public long getValue(EAllianceValueType type) => type == EAllianceValueType.LVL ? CurAllianceLevelRefObj?.level ?? 0 : 0;

    public AllianceMemberInfo? GetMemberInfo(long cid) => MemberList.Find(one => one.Id == cid);
    public int getCurPositionCount(EPositionType type) => MemberList.Count(one => one.AlliancePositionRefObj?.position_type == type);

    /// <summary>
    /// Stays 0 while the member list is empty, even if the level has seats for the position.
    /// </summary>
    public long getPositionCountLimit(EPositionType type) =>
        MemberList.Count == 0 ? 0 : CurAllianceLevelRefObj?.Seats(Tables.getAlliancePositionObj(type)?.position_id ?? 0) ?? 0;

    /// <summary>
    /// Refills the same list with new objects, so a member object taken from it earlier no longer
    /// follows the alliance.
    /// </summary>
    public void updateMemberList(List<Common_AllianceMember> members)
    {
        MemberList.Clear();
        MemberList.AddRange(members.Select(static one => new AllianceMemberInfo(one)));
    }

    /// <summary>
    /// A known member keeps their object and their place in the list, so whoever holds it sees the
    /// change. A new one goes to the end.
    /// </summary>
    public void updateMember(Common_AllianceMember member)
    {
        if (GetMemberInfo(member.memberId) is { } known)
            known.updateInfo(member);
        else
            MemberList.Add(new(member));
    }

    /// <summary>
    /// An unknown id is found as null, which the list doesn't contain, so nothing is removed.
    /// </summary>
    public void removeMember(long memberId) => MemberList.Remove(GetMemberInfo(memberId)!);

    public void updateMemberApplyList(List<Common_AllianceApplyInfo> applicants)
    {
        ReqList.Clear();
        applicants.ForEach(addApplyMember);
    }

    /// <summary>
    /// Has to go to the end, because the applicants' badge takes its tag from the last entry.
    /// </summary>
    public void addApplyMember(Common_AllianceApplyInfo applicant) => ReqList.Add(new(applicant));
    public void removeApplyMember(long id) => ReqList.Remove(ReqList.Find(one => one.Id == id)!);

    public Common_AllianceTaskValueInfo? getAllianceTaskInfo(EAllianceBlessType type) =>
        AllianceTaskValueInfoList.Find(one => one.completeType == type);

    /// <summary>
    /// Changes the entry that is there, so its holders see the new count and level. A type that the
    /// list lacks is not added.
    /// </summary>
    public void updateAllianceTaskInfo(Common_AllianceTaskValueInfo task)
    {
        if (getAllianceTaskInfo(task.completeType) is { } known)
        {
            known.completeCount = task.completeCount;
            known.allianceTaskLevel = task.allianceTaskLevel;
        }
    }
}
