/*
 * Turns the server's messages about members and applicants into objects that lists can show and
 * sort. Both kinds hand their common fields to Take, which looks up icon and level and converts
 * the time away; what only members have is read from the stored message. Members sort by ascending
 * position id, so the lowest id stands highest and one without a position comes last; power is
 * negated to put the strongest first.
 */
namespace Client.Features.Alliance;

/// <summary>What lists show of members and of applicants alike.</summary>
public abstract class AlliancePerson
{
    /// <summary>
    /// A moment on the clock of Time.Real rather than a duration, so SecondsAway keeps growing
    /// without new messages.
    /// </summary>
    double? _leftAt;

    public long Id { get; private set; }
    public string MemberName { get; private set; } = "";
    public long NationPower { get; private set; }
    public long VIP { get; private set; }
    public PlayerIconRefObj? MemberIcon { get; private set; }
    public PlayerLevelRefObj? PlayerLevelRefObj { get; private set; }

    /// <summary>Null while they are online.</summary>
    public long? SecondsAway => _leftAt is { } left ? (long)Math.Round(Time.Real - left) : null;

    /// <param name="awayMs">-1 for online.</param>
    protected void Take(long id, string? name, long power, long vip, long icon, long level, long awayMs)
    {
        var tables = GRefdataCoreMgr.instance;
        Id = id;
        MemberName = name ?? "";
        NationPower = power;
        VIP = vip;
        MemberIcon = tables.playerIconCore.getRef(icon);
        PlayerLevelRefObj = tables.playerLevelMap.getRef(level);
        // With 90500 ms at clock time 1000, the time away is rounded up to 91 s and the moment is
        // 909; at 1060 SecondsAway gives 151. A value of 0 means just gone, not online.
        _leftAt = awayMs == -1 ? null : Time.Real - Math.Ceiling(awayMs / 1000.0);
    }
}

public sealed class AllianceMemberInfo : AlliancePerson
{
    /// <summary>
    /// Never null in use, as the constructor fills it through updateInfo.
    /// </summary>
    Common_AllianceMember _member = null!;

    public AllianceMemberInfo(Common_AllianceMember member) => updateInfo(member);

    public AlliancePositionRefObj? AlliancePositionRefObj =>
        GRefdataCoreMgr.instance.alliancePositionRefCore.getRef(_member.memberPositionId);
    public long Devote => _member.memberDevote;
    public long JoinTime => _member.memberJoinTimeMS;
    public bool HasDevote => _member.hasDevote;

    /// <summary>The highest first, then the strongest, then the oldest.</summary>
    public static Comparer<AllianceMemberInfo> sortMember { get; } =
        Comparer<AllianceMemberInfo>.Create(static (a, b) => a.Place.CompareTo(b.Place));

    (long, long, long) Place => (AlliancePositionRefObj?.position_id ?? long.MaxValue, -NationPower, JoinTime);

    /// <summary>
    /// Needs both steps: the position and devotion are read from the message, but name, power and
    /// the like are copies that only Take renews.
    /// </summary>
    public void updateInfo(Common_AllianceMember member)
    {
        _member = member;
        Take(
            member.memberId, member.memberName, member.memberNationPower, member.memberVip,
            member.memberIconId, member.memberLevel, member.memberLeftTimeMS);
    }

    /// <summary>
    /// If a type occurs more than once the last entry counts; without one it is 0.
    /// </summary>
    public long GetBlessCount(EAllianceBlessType type) =>
        _member.completeList.FindLast(one => one.completeType == type)?.completeCount ?? 0;
}

public sealed class AllianceApplyInfo : AlliancePerson
{
    public AllianceApplyInfo(Common_AllianceApplyInfo applicant) => updateInfo(applicant);

    public long ApplyTime { get; private set; }

    public static Comparer<AllianceApplyInfo> sortByApplyTime { get; } =
        Comparer<AllianceApplyInfo>.Create(static (a, b) => a.ApplyTime.CompareTo(b.ApplyTime));
    /// <summary>
    /// Comparing b with a turns the order round, so 900 comes before 500.
    /// </summary>
    public static Comparer<AllianceApplyInfo> sortByPower { get; } =
        Comparer<AllianceApplyInfo>.Create(static (a, b) => b.NationPower.CompareTo(a.NationPower));

    public void updateInfo(Common_AllianceApplyInfo one)
    {
        ApplyTime = one.applyTimeMS;
        Take(
            one.applyId, one.applyerName, one.applyerNationPower, one.applyerVip,
            one.applyerIconId, one.applyerLevel, one.applyerLeftTimeMS);
    }
}
