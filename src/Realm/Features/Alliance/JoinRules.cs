/*
 * Brings players into alliances, by founding one, applying to one or joining a random open one,
 * and lets members quit. It also answers the searches and rankings from which a player chooses.
 * The three ways in begin with RequireFree and then change an alliance from the realm's editable
 * ones, while the lists only read. An open alliance takes an applicant at once; a closed one keeps
 * the application until it is answered.
 */
namespace Realm.Features.Alliance;

/// <summary>Finding an alliance, founding one, and the ways in and out.</summary>
static class JoinRules
{
    /// <summary>
    /// The most ids that one request for details may name.
    /// </summary>
    const int LongestPage = 50;

    [Handles]
    internal static GS2GC_023_001_RetCreateAlliance Found(GC2GS_023_001_ReqCreateAlliance request, Player player)
    {
        RequireFree(player);
        var general = player.Tables.general!;
        // Checked before the price is paid, so that a refused name costs nothing.
        var name = player.CheckName(request.allianceName);
        player.Pay(general.alliance_creat_consumption);
        var alliance = player.Realm.NewAlliance(player.Server);
        alliance.Name = name;
        alliance.Flag = player.Tables.allianceFlagRefCore.Row(request.allianceFlagId).id;
        alliance.IsFreeToJoin = request.allowRandomJoin;
        (alliance.Contact, alliance.Slogan, alliance.Notice) = player.CheckTexts(
            request.faceBook,
            request.allianceDeclarer,
            request.allianceAnnounce);
        alliance.Password = AlliancePassword.Of(request.alliancePassword, general);
        alliance.Admit(player.ToPerson(), EPositionType.LEADER);
        return new(0, request.alliancePassword);
    }

    [Handles]
    internal static GS2GC_023_002_RetJoinAlliance Apply(GC2GS_023_002_ReqJoinAlliance request, Player player)
    {
        RequireFree(player);
        // Only the player's own server is searched, so an id from another one is answered as
        // unknown.
        var alliance = player.Realm.EditAlliances(player.Server).Find(one => one.Id == request.allianceId)
            ?? throw new Refusal(AllianceError.Unknown);
        Refusal.Unless(alliance.HasRoom, AllianceError.Full);
        if (alliance.IsFreeToJoin)
        {
            alliance.Accept(player.ToPerson());
            return new(0);
        }
        // A second application to the same alliance is refused, so AnswerSoon is called once for
        // each one that stands.
        Refusal.Unless(!alliance.Applicants.ContainsKey(player.Cid), AllianceError.AlreadyApplied);
        alliance.AddApplicant(player.ToPerson());
        AllianceLife.AnswerSoon(player, alliance);
        return new(0);
    }

    [Handles]
    internal static GS2GC_023_003_RetRandomJoinAlliance JoinAny(GC2GS_023_003_ReqRandomJoinAlliance request, Player player)
    {
        RequireFree(player);
        // Full alliances are sifted out here, which is why no check for room follows. With no
        // candidate the pick is null, and the player is told that none is free.
        var alliance = player.Dice.Pick(
            player.Realm.EditAlliances(player.Server).Where(static one => one is { IsFreeToJoin: true, HasRoom: true }));
        Refusal.Unless(alliance != null, AllianceError.NoneFree);
        alliance.Admit(player.ToPerson());
        return new(0);
    }

    /// <summary>To find none is an answer, not a fault.</summary>
    [Handles]
    internal static GS2GC_023_004_RetFindAlliance Find(GC2GS_023_004_ReqFindAlliance request, Player player) => new(
        0,
        Alliances.ServerOf(request.allianceId) == (request.serverId == 0 ? player.Server : request.serverId)
            ? player.Realm.ReadAlliance(request.allianceId)?.ToCard() ?? new()
            : new());

    [Handles]
    internal static GS2GC_023_005_RetFindAllianceRankInfoList Details(GC2GS_023_005_ReqFindAllianceRankInfoList request, Player player)
    {
        Refusal.Unless(request.allianceId.Count <= LongestPage);
        // Walks the alliances rather than the ids: an unknown id is left out without an error, one
        // named twice gives one card, and the order is the realm's, not the request's.
        return new(
            0,
            [.. from one in player.Realm.ReadAlliances(player.Server) where request.allianceId.Contains(one.Id) select one.ToCard()]);
    }

    /// <summary>
    /// The entries carry no rank or power, so their order alone tells the ranking.
    /// </summary>
    [Handles]
    internal static GS2GC_023_016_RetAllianceRankBaseList Ranking(GC2GS_023_016_ReqAllianceRankBaseList request, Player player) =>
        new(
            0,
            [
                .. from one in player.Realm.ReadAlliances(player.Server)
                orderby one.Power descending
                select new Common_AllianceRankBaseInfo(one.Id, one.Members.Count, one.Flag),
            ]);

    [Handles]
    internal static GS2GC_023_010_RetQuitAlliance Quit(GC2GS_023_010_ReqQuitAlliance request, Player player)
    {
        // A leader is refused whatever the rights table says, so that no alliance loses its leader
        // this way. They can hand over or dissolve instead.
        var (alliance, me) = player.AsMember(static may => may.is_quit_alliance && may.position_type != EPositionType.LEADER);
        alliance.Dismiss(me);
        return new(0);
    }

    /// <summary>
    /// The common gate for founding, applying and random joining. A new way in has to call it
    /// first, or it would get round the wait and allow a second membership.
    /// </summary>
    static void RequireFree(Player player)
    {
        player.Require(EFunctionType.ALLIANCE);
        Refusal.Unless(player.Alliance() == null, AllianceError.AlreadyMember);
        Refusal.Unless(Memberships.WaitMs(player) == 0, AllianceError.MustWait);
    }
}
