/*
 * Carries a marriage banquet from one family's proposal to its opening, or to the return of its
 * cost. Propose takes the cost and calls ProposeBanquet, which books the proposal in the realm's
 * BanquetBook and sets a timer. Agree, Refuse, Cancel and Lapse then lead to Close, the first two
 * by way of Accept and Decline. Close drops an accepted proposal, whose cost is spent; one that
 * ended otherwise stays for a sender who is found among the players, until ClearProposal gives the
 * cost back.
 */
using Realm.Features.Chat;
using Realm.Features.Marriage;
using Realm.Features.Social;
using static Protocol.EDinnerApplyEndStatus;

namespace Realm.Features.Banquets;

/// <summary>A family asks its in-laws to hold a banquet together. A player's is kept until its cost has been used or returned.</summary>
sealed class BanquetProposal
{
    /// <summary>
    /// Id becomes the banquet's id on acceptance, and EndMs is a time on the realm's clock.
    /// </summary>
    public long Id, From, EndMs;

    /// <summary>0 if all in-laws were asked.</summary>
    public long To;

    /// <summary>Those who may still agree.</summary>
    public List<long> Asked = [];

    public Menu Menu = new(EDinnerOpenType.MARRIAGE);
    /// <summary>
    /// Leaves VAILD once, in Close; whatever is not VAILD can no longer be agreed to or refused.
    /// </summary>
    public EDinnerApplyEndStatus Status = VAILD;

    public Common_DinnerApplyInfo ForSender(LocalRealm realm) => new(Id, Menu.Kind, To, Left(realm), Status);
    /// <summary>
    /// With A and B asked, a no from A takes A out of Asked: A is shown REFUSED at once, while B
    /// still sees VAILD.
    /// </summary>
    public Common_DinnerToMeApplyInfo ForReceiver(Player player) =>
        new(Id, Menu.Kind, Left(player.Realm), Asked.Contains(player.Cid) ? Status : REFUSED);

    /// <summary>
    /// Time left in milliseconds: ten minutes into the thirty it is 1,200,000. It is 0 once the
    /// proposal has ended, even if EndMs is still ahead.
    /// </summary>
    long Left(LocalRealm realm) => Status == VAILD ? Math.Max(0, EndMs - realm.Clock.NowMs) : 0;
}

/// <summary>Marriage banquets, up to their opening.</summary>
static class InLawRules
{
    const long ProposalMs = 30 * Period.Minute;

    /// <summary>
    /// Holds the id alone, so that Lapse looks the proposal up afresh and finds out whether it was
    /// answered meanwhile.
    /// </summary>
    internal sealed record BanquetProposalEnds(long Id);

    public static List<BanquetProposal> BanquetProposals(this LocalRealm realm) => realm.Store.Get<BanquetBook>().Proposals;
    public static BanquetProposal? OwnProposal(this Player player) => player.Realm.BanquetProposals().Find(one => one.From == player.Cid);
    public static List<BanquetProposal> ProposalsToMe(this Player player) =>
        player.Realm.BanquetProposals().FindAll(one => one.Status == VAILD && one.Asked.Contains(player.Cid));

    /// <summary>Those that have led to a banquet, from either side, or that the player has refused: the letters still show them.</summary>
    public static List<Common_DinnerToMeApplyInfo> AnsweredProposals(this Player player)
    {
        // Accepted ones are known by the banquets hosted, which works because a banquet keeps its
        // proposal's id.
        var file = player.Get<BanquetFile>();
        return [
            .. file.Hosted.Where(static one => one.openType == EDinnerOpenType.MARRIAGE).Select(static one => Told(one.id, ACCEPT)),
            .. file.Refused.Select(static id => Told(id, REFUSED)),
        ];

        static Common_DinnerToMeApplyInfo Told(long id, EDinnerApplyEndStatus status) => new(id, EDinnerOpenType.MARRIAGE, 0, status);
    }

    /// <summary>
    /// Two children married into the same family give that family once, and a partner's family that
    /// People no longer finds is left out. Each MARRIED adult must have a Partner.
    /// </summary>
    public static List<Person> InLaws(this Player player) =>
        [
            .. player.Adults(EAdultAllianceStatus.MARRIED)
                .Select(static one => one.Partner!.Cid)
                .Distinct()
                .Select(player.Realm.People.Find)
                .OfType<Person>(),
        ];

    /// <summary>Returns the cost of one that has ended, and refuses who still waits for an answer.</summary>
    public static void ClearProposal(this Player player)
    {
        if (player.OwnProposal() is not { } own)
            return;
        // Whoever needs the sender's place free has to wait for the end of a running proposal. The
        // amount given back is read from the table again, as the proposal does not record what was
        // paid.
        Refusal.Unless(own.Status != VAILD, BanquetError.Busy);
        player.Realm.BanquetProposals().Remove(own);
        player.Add(Cost(player));
    }

    /// <summary>
    /// Takes no cost: a player has paid in Propose beforehand, and the realm's own people pay
    /// nothing.
    /// </summary>
    public static BanquetProposal ProposeBanquet(this Person sender, long to, List<Person> asked, Menu menu)
    {
        var realm = sender.Realm;
        var proposal = new BanquetProposal
        {
            Id = realm.NextBanquetId(),
            From = sender.Cid,
            To = to,
            Asked = asked.ConvertAll(static one => one.Cid),
            Menu = menu,
            EndMs = realm.Clock.NowMs + ProposalMs,
        };
        realm.BanquetProposals().Add(proposal);
        // The timer is not called off when an answer comes early; Lapse passes over a proposal
        // that is gone or ended.
        realm.At(proposal.EndMs, new BanquetProposalEnds(proposal.Id));
        sender.Player?.Push(new GS2GC_022_054_OnDinnerApplyAdd(proposal.ForSender(realm)));
        TellAsked(realm, proposal);
        // The letter in private chat comes on top of the push, and only to families with whom
        // nothing hinders the sender's chat.
        foreach (var family in asked.Where(one => PrivateChatRules.Hindrance(sender, one) == 0))
            sender.Whisper(family, Words.Of(EMsgType.DINNER_APPLY, new Common_MsgDinnerApply(proposal.Id)));
        return proposal;
    }

    public static void Accept(this LocalRealm realm, BanquetProposal proposal, long by)
    {
        // Closing comes first, so that the sender and all who were asked hear of the end before
        // the banquet opens. The proposer is the first host and the one who agreed the second.
        Close(realm, proposal, ACCEPT);
        realm.OpenBanquet(proposal.Id, proposal.Menu, [proposal.From, by]);
    }

    /// <summary>It is refused once all who were asked have said no.</summary>
    public static void Decline(this LocalRealm realm, BanquetProposal proposal, long by)
    {
        // The sender hears nothing of a single no while others may still agree.
        proposal.Asked.Remove(by);
        if (proposal.Asked.Count == 0)
            Close(realm, proposal, REFUSED);
    }

    [Handles]
    internal static GS2GC_022_021_RetMarriagePlayerList Families(GC2GS_022_021_ReqMarriagePlayerList request, Player player) =>
        new(
            player.InLaws().ConvertAll(static one => new GS2GC_022_021_MarriagedPlayerInfo(
                one.Cid,
                one.SecondsAway() == 0,
                one.Alliance.Id,
                one.Alliance.Name)));

    [Handles]
    internal static GS2GC_022_004_RetApplyPlayerOnlineList WhoAsks(GC2GS_022_004_ReqApplyPlayerOnlineList request, Player player) =>
        new(
            0,
            player.ProposalsToMe().ConvertAll(one => new GS2GC_022_004_ApplyPlayerOnline(
                one.Id,
                one.From,
                player.Realm.People.Find(one.From)?.SecondsAway() == 0)));

    [Handles]
    internal static GS2GC_022_005_RetApplyMarriageDinner Propose(GC2GS_022_005_ReqApplyMarriageDinner request, Player player)
    {
        // A targetCid of 0 asks all in-laws. Families without a player pass the block test, since
        // null is not true.
        var inLaws = player.InLaws().FindAll(one => request.targetCid == 0 || one.Cid == request.targetCid);
        Refusal.Unless(inLaws.Count > 0, BanquetError.NoInLaws);
        var asked = inLaws.FindAll(one => one.Player?.Blocks(player.Cid) != true);
        Refusal.Unless(asked.Count > 0, Friendships.Blocked);
        // The cost is taken after the checks, so a request refused by them costs nothing.
        player.RequireFreeHall();
        player.Pay(Cost(player));
        player.AwaitInLaws(player.ToPerson().ProposeBanquet(
            request.targetCid,
            asked,
            player.MenuFor(EDinnerOpenType.MARRIAGE, request.usShared, request.allianceShared)));
        return new(0, request.targetCid);
    }

    [Handles]
    internal static GS2GC_022_009_RetAgreeMarriageDinner Agree(GC2GS_022_009_ReqAgreeMarriageDinner request, Player player)
    {
        // ToMe finds only running proposals that still ask this player, so a second answer or a
        // late one is refused before anything is paid.
        var proposal = ToMe(player, request.id);
        Refusal.Unless(proposal.From == request.applyCid, BanquetError.NoProposal);
        player.RequireFreeHall();
        // Both sides pay: the sender paid on proposing, and this player pays on agreeing.
        player.Pay(Cost(player));
        player.Realm.Accept(proposal, player.Cid);
        return new(0);
    }

    [Handles]
    internal static GS2GC_022_020_RetRefuseDinnerApply Refuse(GC2GS_022_020_ReqRefuseDinnerApply request, Player player)
    {
        var proposal = ToMe(player, request.id);
        player.Realm.Decline(proposal, player.Cid);
        BanquetFile.Keep(player.Get<BanquetFile>().Refused, proposal.Id);
        // Decline has taken the player out of Asked, so TellAsked no longer reaches them and they
        // are told here.
        player.Push(new GS2GC_022_058_OnDinnerToMeApply(proposal.ForReceiver(player)));
        return new(0);
    }

    [Handles]
    internal static GS2GC_022_016_RetCancelDinnerApply Cancel(GC2GS_022_016_ReqCancelDinnerApply request, Player player)
    {
        // Close must come before ClearProposal, which refuses to return the cost while the status
        // is VAILD.
        Close(
            player.Realm,
            player.OwnProposal() is { Status: VAILD } own && own.Id == request.id ? own : throw new Refusal(BanquetError.NoProposal),
            CANCEL);
        player.ClearProposal();
        return new(0, request.id);
    }

    [Handles]
    internal static GS2GC_022_022_RetReturnDinnerOpenCost Return(GC2GS_022_022_ReqReturnDinnerOpenCost request, Player player)
    {
        // An accepted proposal is no longer in the book, so nothing can be claimed back for it.
        Refusal.Unless(player.OwnProposal() is { Status: not VAILD } own && own.Id == request.id, BanquetError.NothingDue);
        player.ClearProposal();
        return new(0, request.id);
    }

    /// <summary>
    /// A client asks when its countdown is over. If the realm's clock is behind, <see cref="Lapse"/> tells the end a little
    /// later.
    /// </summary>
    [Handles]
    internal static void Confirm(GC2GS_022_019_ReqConfirmDinnerApplyEnd request, Player player)
    {
        // Only repeats the news; the cost stays due until it is returned.
        if (player.OwnProposal() is { Status: not VAILD } own && own.Id == request.id)
            player.Push(new GS2GC_022_056_OnDinnerApplyEnd(own.ForSender(player.Realm)));
    }

    [On]
    internal static void Lapse(LocalRealm realm, BanquetProposalEnds news)
    {
        if (realm.BanquetProposals().Find(one => one.Id == news.Id) is { Status: VAILD } proposal)
            Close(realm, proposal, TIMEOUT);
    }

    static List<CommonCostItem> Cost(Player player) => player.Tables.dinnerRefCore.Row((long)EDinnerOpenType.MARRIAGE).cost_list;
    static BanquetProposal ToMe(Player player, long id) =>
        player.ProposalsToMe().Find(one => one.Id == id) ?? throw new Refusal(BanquetError.NoProposal);

    static void Close(LocalRealm realm, BanquetProposal proposal, EDinnerApplyEndStatus status)
    {
        // The status is set before the pushes, because ForSender and ForReceiver read it. The
        // proposal of a sender who is not found among the players goes at once, as no cost is kept
        // for them.
        var sender = realm.Players.Find(proposal.From);
        proposal.Status = status;
        sender?.Push(new GS2GC_022_056_OnDinnerApplyEnd(proposal.ForSender(realm)));
        TellAsked(realm, proposal);
        if (sender == null || status == ACCEPT)
            realm.BanquetProposals().Remove(proposal);
    }

    static void TellAsked(LocalRealm realm, BanquetProposal proposal)
    {
        foreach (var player in proposal.Asked.Select(realm.Players.Find).OfType<Player>())
            player.Push(new GS2GC_022_058_OnDinnerToMeApply(proposal.ForReceiver(player)));
    }
}
