/*
 * Leads a player's child from the list of candidates to the wedding. Offer builds and sends that
 * list, and the three accepting requests each find the other child in their own way and hand it to
 * Accept. Accept checks the match, takes the price and calls Wed, which the realm's people also
 * reach when they say yes. Wed first closes what both children have open, then lets Celebrate
 * write the marriage down for each side.
 */
using Realm.Features.Heroes;
using Realm.Features.Social;

namespace Realm.Features.Marriage;

/// <summary>For a player whose child has just married.</summary>
public sealed record ChildMarried(Adult Child, Match Spouse);

/// <summary>Candidates, the three ways to say yes, and the wedding.</summary>
static class WeddingRules
{
    const int CandidateCount = 6;
    /// <summary>
    /// Follows the numbers in ProposalRules, whose Gone is used here too.
    /// </summary>
    [Reason] const int NoMatch = 14504;
    const long CandidatesMs = Period.Hour;

    /// <returns>The marriage as the first child's family is told of it; null if that is no player's.</returns>
    public static Common_AdultAllianceInfo? Wed(this LocalRealm realm, Match one, Match other)
    {
        // FindAll gives a copy, which Close needs because it changes the book. Closing is not
        // failing: nothing is paid back and no failure is noted.
        realm.Proposals().FindAll(open => open.From.Id == one.Id || open.From.Id == other.Id).ForEach(realm.Close);
        // The other side goes first so that the first child's marriage can be returned.
        Celebrate(realm, other, one);
        return Celebrate(realm, one, other);
    }

    /// <summary>
    /// Only married children count, and Celebrate gives each of those a partner; one in love adds
    /// nothing yet.
    /// </summary>
    [Adds] internal static long Power(Player player, FurtherPower asked) =>
        player.Adults(EAdultAllianceStatus.MARRIED).Sum(static one => one.Partner!.Attr);

    [Handles]
    internal static GS2GC_020_015_RetFullServerAllianceList Browse(GC2GS_020_015_ReqFullServerAllianceList request, Player player)
    {
        var adult = player.Adult(request.adultId, EAdultAllianceStatus.SINGLE);
        // The old list is shown again until its hour is over.
        Offer(player, adult, isAnew: adult.CandidatesEndMs <= player.Clock.NowMs);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_013_RetRefreshAllianceList BrowseAnew(GC2GS_020_013_ReqRefreshAllianceList request, Player player)
    {
        var adult = player.Adult(request.adultId, EAdultAllianceStatus.SINGLE);
        // Costs something only while the old list still runs. At the very moment of its end it is
        // free, in line with Browse.
        if (adult.CandidatesEndMs > player.Clock.NowMs)
            player.Pay(player.Tables.general!.adult_refresh_fall_allance_cost);
        Offer(player, adult, isAnew: true);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_010_RetAgreePlayerAlliance AcceptOpen(GC2GS_020_010_ReqAgreePlayerAlliance request, Player player) =>
        new(
            0,
            Accept(
                player,
                player.Adult(request.adultId, EAdultAllianceStatus.SINGLE),
                Asking(player, request.objAdultId, EAdultProposeMsgEnum.PLAYER_PROPOSE),
                request.costItem));

    [Handles]
    internal static GS2GC_020_020_RetAgreeAlliance AcceptLove(GC2GS_020_020_ReqAgreeAlliance request, Player player)
    {
        var adult = player.Adult(request.adultId, EAdultAllianceStatus.LOVE);
        // A child in love can say yes to its own partner only.
        Refusal.Unless(adult.Partner!.Id == request.objAdultId, NoMatch);
        return new(0, Accept(player, adult, Asking(player, request.objAdultId, EAdultProposeMsgEnum.LOVE_PROPOSE), request.costItem));
    }

    [Handles]
    internal static GS2GC_020_022_RetAgreeServerAlliance AcceptCandidate(GC2GS_020_022_ReqAgreeServerAlliance request, Player player)
    {
        var adult = player.Adult(request.adultId, EAdultAllianceStatus.SINGLE);
        // The list may be up to an hour old, so the candidate is checked again. One that isn't on
        // it can still be accepted if it has asked the whole server.
        var candidate = adult.Candidates.Find(one => one.Id == request.objAdultId && IsOffered(player, one));
        return new(
            0,
            Accept(player, adult, candidate ?? Asking(player, request.objAdultId, EAdultProposeMsgEnum.SERVER_PROPOSE), request.costItem));
    }

    /// <summary>
    /// Null if the proposal is gone, of another kind or not meant for this player; Accept turns
    /// that into Gone.
    /// </summary>
    static Match? Asking(Player player, long adultId, EAdultProposeMsgEnum kind) =>
        player.Realm.ProposalOf(adultId) is { } proposal && proposal.Kind == kind && proposal.IsFor(player) ? proposal.From : null;

    /// <summary>
    /// A player's child must still be asking the server, as IsFree is false for it. One of the
    /// realm's people may also just be free.
    /// </summary>
    static bool IsOffered(Player player, Match candidate) =>
        Asking(player, candidate.Id, EAdultProposeMsgEnum.SERVER_PROPOSE) != null || player.Realm.IsFree(candidate.Id);

    static Common_AdultAllianceInfo Accept(Player player, Adult adult, Match? other, EAdultMarriageCostEnum paid)
    {
        Refusal.Unless(other != null, ProposalRules.Gone);
        Refusal.Unless(player.Tables.MayMarry(other.TitleId, other.ImageId, adult.TitleId, adult.ImageId), NoMatch);
        // Comes after the checks, so a match that isn't allowed costs nothing. It also refuses a
        // child whose own proposal is still open.
        player.PayFor(adult, paid);
        // Not null, because the first child is a player's.
        return player.Realm.Wed(adult.ToMatch(player), other)!;
    }

    /// <summary>Those who have asked the whole server come first. The child's record would empty the list, so it goes before.</summary>
    static void Offer(Player player, Adult adult, bool isAnew)
    {
        var realm = player.Realm;
        if (isAnew)
        {
            var asking = realm.Proposals().Where(one => one.ToCid == 0 && one.IsFor(player)).Select(static one => one.From)
                .Where(one => player.Tables.MayMarry(one.TitleId, one.ImageId, adult.TitleId, adult.ImageId));
            // Families on the old list are left out, so that a new one brings other faces.
            var families = player.Society()
                .Where(one => !adult.Candidates.Exists(old => old.Cid == one.Cid))
                .OrderBy(_ => player.Dice.Next());
            // The queries run only here and read the old list, which is replaced once the new one
            // is complete. With two asking, up to four families fill the rest, and only for those
            // is a child made.
            adult.Candidates = [.. asking.Concat(families.Select(one => one.ChildFor(adult.TitleId))).Take(CandidateCount)];
            adult.CandidatesEndMs = player.Clock.NowMs + CandidatesMs;
        }
        player.Tell(adult);
        // Those taken since the list was made are left out of the message but stay in the stored
        // list.
        player.Push(new GS2GC_020_055_OnRefreshServerAllianceList(
            adult.Id,
            [.. adult.Candidates.Where(one => IsOffered(player, one)).Select(one => adult.With(one, realm))]));
    }

    /// <summary>
    /// For a child of the realm's people it is enough to mark the id as promised; there is nobody
    /// to reward or tell.
    /// </summary>
    static Common_AdultAllianceInfo? Celebrate(LocalRealm realm, Match child, Match spouse)
    {
        if (realm.Players.Find(child.Cid) is not { } player)
        {
            realm.Promise(child.Id, isPromised: true);
            return null;
        }
        var adult = player.Adult(child.Id);
        adult.Status = EAdultAllianceStatus.MARRIED;
        adult.Partner = spouse;
        adult.MarriedMs = realm.Clock.NowMs;
        adult.Candidates = [];
        // Gives the reward as well as recording it, so this must run once for each wedding.
        var marriage = adult.With(spouse, realm, player.AddReward(player.Tables.childTitleRefCore.Row(adult.TitleId).marry_reward_id));
        player.Family().Marriages.Add(marriage);
        player.Tell(adult);
        player.Push(new GS2GC_020_056_OnAdultMarried(marriage));
        // Power reads the status and the partner, so both are set before this.
        player.CountHeroes();
        player.Push(new GS2GC_004_060_OnPlayerAttrChgedByMarried(
            new(child.Id, child.Name, child.ImageId, child.Attr),
            new(spouse.Id, spouse.Name, spouse.ImageId, spouse.Attr)));
        player.Record(ERecordValueType.ADULT_MARRY);
        // Raised last, when the marriage is fully written down.
        player.Raise(new ChildMarried(adult, spouse));
        return marriage;
    }
}
