/*
 * Lets officers answer applications, dismiss and appoint members, and hand over or dissolve the
 * alliance. Each handler first has AsMember check the caller's right, directly or through
 * Applicant. Kick, Appoint and Transfer then find their target through Below, which confines them
 * to members of lower standing than the caller. The change itself comes after all checks and is
 * left to the AllianceFile.
 */
namespace Realm.Features.Alliance;

/// <summary>What a position allows over members and applicants. The windows check hardly any of it.</summary>
static class OfficerRules
{
    [Handles]
    internal static GS2GC_023_011_RetPassApply Accept(GC2GS_023_011_ReqPassApply request, Player player)
    {
        var (alliance, who) = Applicant(player, request.applyId);
        alliance.Accept(who);
        return new(0, who.Name);
    }

    [Handles]
    internal static GS2GC_023_012_RetRefuseApply Refuse(GC2GS_023_012_ReqRefuseApply request, Player player)
    {
        var (alliance, who) = Applicant(player, request.applyId);
        alliance.Refuse(who.Cid);
        return new(0, who.Name);
    }

    [Handles]
    internal static GS2GC_023_013_RetAKeyIgnoreApply RefuseAll(GC2GS_023_013_ReqAKeyRefuseApply request, Player player)
    {
        var (alliance, _) = player.AsMember(static may => may.is_review_apply);
        // The keys are copied first, so that Refuse may change Applicants during the walk.
        alliance.Applicants.Keys.ToList().ForEach(alliance.Refuse);
        return new(0);
    }

    [Handles]
    internal static GS2GC_023_014_RetKickMember Kick(GC2GS_023_014_ReqKickMember request, Player player)
    {
        var (alliance, me) = player.AsMember(static may => may.is_kick);
        var member = Below(alliance, me, request.playerCId);
        // Passes on who did it, which Quit leaves out when members go by themselves.
        alliance.Dismiss(member, player.ToPerson());
        return new(0, alliance.Who(member).Name);
    }

    [Handles]
    internal static GS2GC_023_015_RetAppointPosition Appoint(GC2GS_023_015_ReqAppointPosition request, Player player)
    {
        // The right depends on the position asked for, not just on the caller's own. Below looks
        // only at where the member stands now, so this is what limits how high they can be raised.
        var (alliance, me) = player.AsMember(may => may.can_appoint_id.Contains(request.positionId));
        var member = Below(alliance, me, request.playerId);
        var row = player.Tables.alliancePositionRefCore.Row(request.positionId);
        Refusal.Unless(member.Position != row.position_type);
        Refusal.Unless(alliance.HasSeat(row.position_type), AllianceError.NoSeat);
        Refusal.Unless(member.Devotion >= row.need_contribution, AllianceError.TooLittleDevotion);
        alliance.Appoint(member, row.position_type);
        return new(0, row.position_id);
    }

    [Handles]
    internal static GS2GC_023_007_RetTransferAlliance Transfer(GC2GS_023_007_ReqTransferAlliance request, Player player)
    {
        var (alliance, me) = player.AsMember(static may => may.is_transfer_alliance);
        var heir = Below(alliance, me, request.targetCid);
        var now = player.Clock.NowMs;
        // With a need of 3 days, a deputy who joined 71 hours ago is refused and one who joined 72
        // hours ago passes.
        Refusal.Unless(
            heir.Position == EPositionType.DEPUTY_LEADER
                && now - heir.JoinMs >= player.Tables.general!.alliance_be_transferred_need_days * Period.Day,
            AllianceError.NoHeir);
        Refusal.Unless(now >= alliance.NextTransferMs, AllianceError.TransferWaits);
        AlliancePassword.Check(alliance.Password, request.password);
        alliance.HandOver(heir);
        return new(0);
    }

    [Handles]
    internal static GS2GC_023_008_RetDissolveAlliance Dissolve(GC2GS_023_008_ReqDissolveAlliance request, Player player)
    {
        var (alliance, _) = player.AsMember(static may => may.is_dismiss_alliance, request.allianceId);
        AlliancePassword.Check(alliance.Password, request.password);
        alliance.Dissolve();
        return new(0, alliance.Name);
    }

    /// <summary>
    /// Checks the right before the application, so that a caller without the right gets the same
    /// refusal whether or not the application exists.
    /// </summary>
    static (AllianceFile, Person) Applicant(Player player, long cid)
    {
        var (alliance, _) = player.AsMember(static may => may.is_review_apply);
        Refusal.Unless(alliance.Applicants.ContainsKey(cid), AllianceError.NoApplication);
        return (alliance, player.Realm.People.Find(cid)!);
    }

    static Member Below(AllianceFile alliance, Member me, long cid)
    {
        var member = alliance.Find(cid) ?? throw new Refusal(AllianceError.NoSuchMember);
        // A greater value of EPositionType means a lower standing. Equals are refused too, and
        // with them the caller's own id.
        Refusal.Unless(member.Position > me.Position, AllianceError.NoRight);
        return member;
    }
}
