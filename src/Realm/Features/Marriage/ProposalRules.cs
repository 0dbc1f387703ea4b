/*
 * Turns the requests of those who ask, and of those who are asked, into changes of the proposal
 * book. The three ways to ask check their own conditions and meet in Make, which takes the price,
 * books the proposal, shares it in the chat if wanted, and lets the realm's people think about an
 * answer. Withdrawing closes the proposal and pays back by a rule of its own, while refusing goes
 * through Fail. A broken rule throws a Refusal before anything is paid or booked.
 */
using Realm.Features.Consorts;
using Realm.Features.Social;

namespace Realm.Features.Marriage;

/// <summary>How a player makes, withdraws and refuses proposals.</summary>
static class ProposalRules
{
    /// <summary>
    /// The next number, 14504, is taken by NoMatch in WeddingRules.
    /// </summary>
    [Reason] public const int StatusChanged = 14501, Gone = 14502, Busy = 14503;

    /// <summary>Takes what the child's title asks. One that has a proposal of its own must withdraw it first.</summary>
    public static void PayFor(this Player player, Adult adult, EAdultMarriageCostEnum kind)
    {
        // Also called when a player accepts, so a child with an open proposal can't say yes to
        // another one either.
        player.Require(EFunctionType.ADULT);
        Refusal.Unless(player.Realm.ProposalOf(adult.Id) == null, Busy);
        // A title without a price of this kind gives null, which is refused before anything is
        // taken.
        player.Pay(player.Tables.childTitleRefCore.Row(adult.TitleId).Price(kind) ?? throw new Refusal(Refusal.Senseless));
    }

    [Handles]
    internal static GS2GC_020_005_RetFullServerMarry ToServer(GC2GS_020_005_ReqFullServerMarry request, Player player)
    {
        Make(
            player,
            player.Adult(request.adultId, EAdultAllianceStatus.SINGLE),
            EAdultProposeMsgEnum.SERVER_PROPOSE,
            0,
            request.costItem,
            request.isShare);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_006_RetPlayerAssignMarry ToPlayer(GC2GS_020_006_ReqPlayerAssignMarry request, Player player)
    {
        // An empty name means that there is nobody with this id.
        Refusal.Unless(request.targetCid != player.Cid && player.Realm.NameOf(request.targetCid) != "", Refusal.Nobody);
        player.RequireWelcome(request.targetCid);
        Make(
            player,
            player.Adult(request.adultId, EAdultAllianceStatus.SINGLE),
            EAdultProposeMsgEnum.PLAYER_PROPOSE,
            request.targetCid,
            request.costItem,
            request.isShare);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_016_RetPlayerAssignMarry ToPartner(GC2GS_020_016_ReqLoveAssignMarry request, Player player)
    {
        var adult = player.Adult(request.adultId, EAdultAllianceStatus.LOVE);
        // PayFor looks only at the player's own child. If the partner has already asked, that
        // proposal is to be answered instead of crossed by a second.
        Refusal.Unless(player.Realm.ProposalOf(adult.Partner!.Id) == null, Busy);
        player.RequireWelcome(adult.Partner.Cid);
        Make(player, adult, EAdultProposeMsgEnum.LOVE_PROPOSE, adult.Partner.Cid, request.costItem, request.isShare);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_009_RetGetCancelAlliance HowPaid(GC2GS_020_009_ReqGetCancelAlliance request, Player player) =>
        new(0, Own(player, request.adultId).Paid);

    [Handles]
    internal static GS2GC_020_007_RetCancelAlliance Withdraw(GC2GS_020_007_ReqCancelAlliance request, Player player)
    {
        // The flag must agree with the proposal's kind, so each of the two requests withdraws only
        // its own sort.
        Withdraw(player, request.adultId, isToServer: false);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_021_RetCancelServerAlliance WithdrawFromServer(GC2GS_020_021_ReqCancelServerAlliance request, Player player)
    {
        Withdraw(player, request.adultId, isToServer: true);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_011_RetRefusAlliance Refuse(GC2GS_020_011_ReqRefuseAlliance request, Player player)
    {
        // Asked holds only proposals that name the player, so one made to the whole server can't
        // be refused and ends here as Gone.
        player.Realm.Fail(
            player.Asked().Find(one => one.From.Id == request.objAdultId) ?? throw new Refusal(Gone),
            EAdultAllianceFailEnum.REFUSED);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_012_RetAKeyRefusAlliance RefuseAll(GC2GS_020_012_ReqAKeyRefuseAlliance request, Player player)
    {
        // Asked gives a list of its own, so Fail can take entries off the book during the loop.
        player.Asked().ForEach(one => player.Realm.Fail(one, EAdultAllianceFailEnum.REFUSED));
        return new(0);
    }

    // The realm ends proposals by its own clock. A client that is ahead of it is told again how things stand.
    [Handles]
    internal static GS2GC_020_023_RetEndServerAlliance ServerTimeIsUp(GC2GS_020_023_ReqEndServerAlliance request, Player player)
    {
        player.Tell(player.Adult(request.adultId));
        return new(0);
    }

    /// <summary>
    /// Has no reply, so a child that isn't found is passed over in silence.
    /// </summary>
    [Handles]
    internal static void TimeIsUp(GC2GS_020_025_ReqEndPropose request, Player player) =>
        player.Adults().FindAll(one => one.Id == request.adultId).ForEach(player.Tell);

    /// <summary>
    /// One that is still open is sent again with the time it really has left; otherwise the client
    /// is told to remove it.
    /// </summary>
    [Handles]
    internal static void TheirTimeIsUp(GC2GS_020_026_ReqEndToMePropose request, Player player) =>
        player.Push(player.Asked().Find(one => one.From.Id == request.targetAdultId) is { } open
            ? new GS2GC_020_051_OnToMeReqInfo(open.ToRecord(player.Realm)) : new GS2GC_020_052_OnRemoveToMeReqInfo(request.targetAdultId));

    [Handles]
    internal static GS2GC_025_003_RetCheckAdultPropose Check(GC2GS_025_003_ReqCheckAdultPropose request, Player player) =>
        new(ErrorOf(player, request.proposeId), request.proposeId, request.proposeEnum);

    /// <summary>
    /// Answers just as Check does and changes nothing; the wedding has requests of its own in
    /// WeddingRules.
    /// </summary>
    [Handles]
    internal static GS2GC_025_004_RetConfirmAdultPropose Confirm(GC2GS_025_004_ReqConfirmAdultPropose request, Player player) =>
        new(ErrorOf(player, request.proposeId), request.proposeId, request.proposeEnum);

    /// <summary>
    /// The error goes back as a value and is not thrown, so the reply still carries the id and kind
    /// that were asked about. A player's own proposal counts as Gone, because IsFor leaves its
    /// maker out.
    /// </summary>
    static int ErrorOf(Player reader, long proposalId) =>
        reader.Realm.Proposals().Exists(one => one.Id == proposalId && one.IsFor(reader)) ? 0 : Gone;

    /// <summary>
    /// Looks the child up among the player's own first, so nobody reaches a proposal of another
    /// family.
    /// </summary>
    static Proposal Own(Player player, long adultId) => player.Realm.ProposalOf(player.Adult(adultId).Id) ?? throw new Refusal(Gone);

    static void Make(Player player, Adult adult, EAdultProposeMsgEnum kind, long toCid, EAdultMarriageCostEnum paid, bool isShared)
    {
        // Payment comes first: if it is refused, nothing has been booked or announced.
        player.PayFor(adult, paid);
        var proposal = player.Realm.Propose(kind, adult.ToMatch(player), toCid, adult.Partner?.Id ?? Proposal.AnyChild, paid);
        if (isShared)
            player.Realm.Announce(
                proposal,
                adult.ConsortId,
                player.Consorts().Find(one => one.consortId == adult.ConsortId)?.intimacy ?? 0);
        // No player has this id, so one of the realm's people answers, also for a proposal to the
        // whole server. The count goes into the dice, so that asking the same family again is a
        // new draw.
        if (player.Realm.Players.Find(toCid) == null)
            player.AwaitAnswer(proposal, ++adult.Proposals);
    }

    static void Withdraw(Player player, long adultId, bool isToServer)
    {
        var proposal = Own(player, adultId);
        // Refused before the book is touched if the request is for the other sort.
        Refusal.Unless(isToServer == (proposal.Kind == EAdultProposeMsgEnum.SERVER_PROPOSE));
        var title = player.Tables.childTitleRefCore.Row(proposal.From.TitleId);
        player.Realm.Close(proposal);
        // A ring comes back as it was paid. Any other payment gives crystals by WithdrawalRefund,
        // unlike Fail, which returns the price itself.
        if (proposal.Paid == EAdultMarriageCostEnum.RING)
            player.Add(title.Price(proposal.Paid)!);
        else
            player.Add(ECurrency.CRYSTAL, player.Tables.WithdrawalRefund(title));
        player.Realm.TellChildrenOf(proposal);
    }
}
