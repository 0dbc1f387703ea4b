/*
 * Finds partners for children whose way is FREELOVE. LookAround schedules a FallsInLove, and Pair
 * then joins the child to another player's child or, failing that, to one from the player's
 * society, or else looks around again. A partner from the society is marked as promised and may
 * later propose through PartnerAsks. BreakUp parts the couple and sets the search going again.
 */
using Realm.Features.Social;

namespace Realm.Features.Marriage;

/// <summary>Children who may choose for themselves find somebody within minutes.</summary>
static class LoveRules
{
    [Reason] const int TooSoon = 14505;
    const long WayMs = 10 * Period.Minute, BoldChance = 4000;

    internal sealed record FallsInLove(long AdultId);
    internal sealed record PartnerAsks(long AdultId);

    [Handles]
    internal static GS2GC_020_008_RetSetAllianceWay SetWay(GC2GS_020_008_ReqSetAllianceWay request, Player player)
    {
        var adult = player.Adult(request.adultId, EAdultAllianceStatus.SINGLE);
        // The comparison applies to both ways: any other value is refused, and so is the way the
        // child already has.
        Refusal.Unless(
            request.allianceWay is EAdultLoveWayEnum.FREELOVE or EAdultLoveWayEnum.ARRANGELOVE && request.allianceWay != adult.Way);
        Refusal.Unless(adult.WayEndMs <= player.Clock.NowMs, TooSoon);
        adult.Way = request.allianceWay;
        // Locks the choice for ten minutes. A child that never changed has 0 here and may do so at
        // once.
        adult.WayEndMs = player.Clock.NowMs + WayMs;
        // Scheduled for ARRANGELOVE as well; Pair looks at the way when the news arrives and drops
        // it.
        LookAround(player, adult);
        player.Tell(adult);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_018_RetRefusLove BreakUp(GC2GS_020_018_ReqRefuseLove request, Player player)
    {
        var adult = player.Adult(request.adultId, EAdultAllianceStatus.LOVE);
        var realm = player.Realm;
        var partner = adult.Partner!;
        Refusal.Unless(partner.Id == request.targetAdultId, ProposalRules.StatusChanged);
        // The two sides differ: a proposal by the player's own child blocks the parting, while one
        // by the partner is failed as refused.
        Refusal.Unless(realm.ProposalOf(adult.Id) == null, ProposalRules.Busy);
        if (realm.ProposalOf(partner.Id) is { } proposal)
            realm.Fail(proposal, EAdultAllianceFailEnum.REFUSED);
        Part(player, adult);
        // A partner with a player behind it must be parted on that side too. One from the society
        // has no such record, only a promise to release.
        if (realm.Players.Find(partner.Cid) is { } other)
            Part(other, other.Adult(partner.Id));
        else
            realm.Promise(partner.Id, isPromised: false);
        return new(0);
    }

    /// <summary>Another player's child is liked best.</summary>
    [On]
    internal static void Pair(Player player, FallsInLove news)
    {
        // The news is minutes old, and the child may since have found a partner or changed its
        // way. Then the search ends here.
        if (player.Adults(EAdultAllianceStatus.SINGLE).Find(one => one.Id == news.AdultId) is not { Way: EAdultLoveWayEnum.FREELOVE } adult)
            return;
        var realm = player.Realm;
        // A child with a proposal of its own isn't paired now but tries again later.
        if (!IsLooking(adult))
        {
            LookAround(player, adult);
            return;
        }
        // Stops at the first fit: same server, neither player blocking the other, and a pair that
        // may marry. Without one, both names are null.
        var (family, sweetheart) = (
            from other in realm.Players.All
            where other.Cid != player.Cid && other.Server == player.Server && !player.Blocks(other.Cid) && !other.Blocks(player.Cid)
            from one in other.Adults(EAdultAllianceStatus.SINGLE)
            where IsLooking(one) && player.Tables.MayMarry(adult.TitleId, adult.ImageId, one.TitleId, one.ImageId)
            select (other, one)).FirstOrDefault();
        if ((sweetheart?.ToMatch(family) ?? player.Dice.Pick(player.Society())?.ChildFor(adult.TitleId)) is not { } partner)
        {
            LookAround(player, adult);
            return;
        }
        Join(player, adult, partner);
        // Each side stores its own copy of the other, so both must be joined.
        if (sweetheart != null)
            Join(family, sweetheart, adult.ToMatch(player));
        else
        {
            realm.Promise(partner.Id, isPromised: true);
            if (player.ToPerson().Dice($"love {adult.Id} {adult.Proposals}").Hits(BoldChance))
                player.After(player.Dice.Between(2, 6) * Period.Minute, new PartnerAsks(adult.Id));
        }

        bool IsLooking(Adult one) => one.Way == EAdultLoveWayEnum.FREELOVE && realm.ProposalOf(one.Id) == null;
    }

    [On]
    internal static void Ask(Player player, PartnerAsks news)
    {
        var realm = player.Realm;
        // Everything is checked again because minutes have passed. It asks only for a partner who
        // isn't a player's child, and only if neither side has a proposal open.
        if (player.Adults(EAdultAllianceStatus.LOVE).Find(one => one.Id == news.AdultId) is { Partner: { } partner }
            && !player.Blocks(partner.Cid)
            && realm.Players.Find(partner.Cid) == null && (realm.ProposalOf(news.AdultId) ?? realm.ProposalOf(partner.Id)) == null)
            realm.Propose(EAdultProposeMsgEnum.LOVE_PROPOSE, partner, player.Cid, news.AdultId);
    }

    /// <summary>
    /// Waits between one and three minutes before the next try.
    /// </summary>
    static void LookAround(Player player, Adult adult) =>
        player.After(player.Dice.Between(60, 180) * Period.Second, new FallsInLove(adult.Id));

    /// <summary>Tells the time before the child, since the client sets its badge by that time when the child arrives.</summary>
    static void Join(Player player, Adult adult, Match partner)
    {
        adult.Status = EAdultAllianceStatus.LOVE;
        adult.Partner = partner;
        player.Family().LastLoveMs = player.Clock.NowMs;
        player.Push(new GS2GC_020_057_OnUpdateLastAdultLoveTimeMs(player.Family().LastLoveMs));
        player.Tell(adult);
    }

    static void Part(Player player, Adult adult)
    {
        adult.Status = EAdultAllianceStatus.SINGLE;
        adult.Partner = null;
        // Ask knows the child only by id, so a question left over from this partner could
        // otherwise come in the name of the next one.
        player.Cancel(new PartnerAsks(adult.Id));
        LookAround(player, adult);
        player.ExpectSuitors();
        // Told last, so the record shows the child single again.
        player.Tell(adult);
    }
}
