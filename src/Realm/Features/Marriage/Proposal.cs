/*
 * Keeps the open proposals of the realm in one list and sees each of them to its end. Propose
 * numbers an entry, stores it, sets a timer for its end and tells the player who is asked. An
 * entry leaves the list through Close, which also drops the timer. Fail wraps Close for a proposal
 * that comes to nothing: it pays back, notes the failure and tells the children. The timer leads
 * to Expire, which goes through Fail as a refusal does.
 */
using Realm.Features.Chat;
using Realm.Features.Social;

namespace Realm.Features.Marriage;

/// <summary>A grown child asks: its partner in love, a player, or with a <see cref="ToCid"/> of 0 the whole server.</summary>
public sealed record Proposal(
    long Id, EAdultProposeMsgEnum Kind, Match From, long ToCid, long ToAdultId, EAdultMarriageCostEnum Paid, long EndMs)
{
    /// <summary>In place of the child that is asked for.</summary>
    public const long AnyChild = -1;

    /// <summary>
    /// EndMs is the time of asking plus this hour, and the timer is set for the same moment.
    /// </summary>
    public const long LifeMs = Period.Hour;

    /// <summary>
    /// Nobody is asked by themselves. With a ToCid of 0 the reader must be on the asking family's
    /// server and must not block it; otherwise only the Cid counts, and blocks are not looked at
    /// here.
    /// </summary>
    public bool IsFor(Player player) =>
        From.Cid != player.Cid
        && (ToCid == 0 ? Person.ServerOf(From.Cid) == player.Server && !player.Blocks(From.Cid) : ToCid == player.Cid);

    /// <summary>
    /// Sends the time that is left, not the end itself: with EndMs at 3,600,000 and the clock at
    /// 3,000,000 it is 600,000, and never below 0.
    /// </summary>
    public Common_ToMeReqInfo ToRecord(LocalRealm realm) => new(
        ToAdultId,
        From.Id,
        From.Attr,
        From.ImageId,
        From.TitleId,
        realm.NameOf(From.Cid),
        From.Name,
        Math.Max(0, EndMs - realm.Clock.NowMs),
        From.Cid);
}

/// <summary>The open proposals of all players and people. A child makes one at a time.</summary>
static class ProposalBook
{
    internal sealed class ProposalFile
    {
        /// <summary>
        /// Changed only through Get; readers take it through Peek.
        /// </summary>
        public List<Proposal> Open = [];
        public long LastId;
    }

    /// <summary>
    /// Close builds a second one with the same id to cancel the first, so the id must be all that
    /// it holds.
    /// </summary>
    internal sealed record ProposalEnds(long Id);

    public static List<Proposal> Proposals(this LocalRealm realm) => realm.Store.Peek<ProposalFile>().Open;
    public static Proposal? ProposalOf(this LocalRealm realm, long adultId) => realm.Proposals().Find(one => one.From.Id == adultId);

    /// <summary>Those that name the player.</summary>
    public static List<Proposal> Asked(this Player player) => player.Realm.Proposals().FindAll(one => one.ToCid == player.Cid);

    /// <summary>
    /// Does not check for an earlier proposal of the same child. PayFor refuses that for players,
    /// and ChildFor picks only children without one.
    /// </summary>
    public static Proposal Propose(
        this LocalRealm realm,
        EAdultProposeMsgEnum kind,
        Match from,
        long toCid,
        long toAdultId = Proposal.AnyChild,
        EAdultMarriageCostEnum paid = default)
    {
        var file = realm.Store.Get<ProposalFile>();
        // LastId only grows, so the number of a closed proposal is not given out again, and a late
        // answer to it finds nothing.
        var proposal = new Proposal(++file.LastId, kind, from, toCid, toAdultId, paid, realm.Clock.NowMs + Proposal.LifeMs);
        file.Open.Add(proposal);
        realm.At(proposal.EndMs, new ProposalEnds(proposal.Id));
        realm.Players.Find(toCid)?.Push(new GS2GC_020_051_OnToMeReqInfo(proposal.ToRecord(realm)));
        realm.TellChildrenOf(proposal);
        return proposal;
    }

    /// <summary>Shows it in the chat of its server.</summary>
    public static void Announce(this LocalRealm realm, Proposal proposal, long consortId, long intimacy)
    {
        var child = proposal.From;
        realm.People.Find(child.Cid)
            ?.Post(
                Person.ServerOf(child.Cid),
                Words.Of(
                    EMsgType.MARRIAGE_ADULT,
                    new Common_MsgShareAdult(
                        child.Id,
                        child.Name,
                        child.Attr,
                        child.ImageId,
                        child.TitleId,
                        consortId,
                        intimacy,
                        proposal.Kind,
                        proposal.ToCid,
                        proposal.ToAdultId,
                        proposal.Id)));
    }

    /// <summary>Takes it off the book. Its children are told of by the caller, who may change them further.</summary>
    public static void Close(this LocalRealm realm, Proposal proposal)
    {
        // Goes by id, so closing twice does no harm.
        realm.Store.Get<ProposalFile>().Open.RemoveAll(one => one.Id == proposal.Id);
        realm.Agenda.Cancel(Store.Everybody, new ProposalEnds(proposal.Id));
        // The client is told the child's id, not the proposal's, which is enough as long as a
        // child has one proposal at a time.
        realm.Players.Find(proposal.ToCid)?.Push(new GS2GC_020_052_OnRemoveToMeReqInfo(proposal.From.Id));
    }

    /// <summary>A player who made it gets all back, and reads of it later.</summary>
    public static void Fail(this LocalRealm realm, Proposal proposal, EAdultAllianceFailEnum why)
    {
        // Nothing here asks whether the proposal is still open, so callers look it up first; a
        // second call would pay back again.
        realm.Close(proposal);
        if (realm.Players.Find(proposal.From.Cid) is { } player
            && realm.Tables.childTitleRefCore.getRef(proposal.From.TitleId)?.Price(proposal.Paid) is { } price)
        {
            player.Add(price);
            // A child with a partner reads the partner's name, another the name of the player who
            // was asked.
            var asked = player.Adult(proposal.From.Id).Partner?.Name ?? realm.NameOf(proposal.ToCid);
            player.Family().Failures.Add(new(proposal.From.Id, why, asked, proposal.Paid));
        }
        realm.TellChildrenOf(proposal);
    }

    /// <summary>
    /// Reaches both sides, but only children of players; with AnyChild the second pair matches
    /// none.
    /// </summary>
    public static void TellChildrenOf(this LocalRealm realm, Proposal proposal)
    {
        foreach (var (cid, id) in new[] { (proposal.From.Cid, proposal.From.Id), (proposal.ToCid, proposal.ToAdultId) })
            if (realm.Players.Find(cid) is { } player && player.Adults().Find(one => one.Id == id) is { } adult)
                player.Tell(adult);
    }

    [On]
    internal static void Expire(LocalRealm realm, ProposalEnds end)
    {
        if (realm.Proposals().Find(one => one.Id == end.Id) is { } proposal)
            realm.Fail(proposal, EAdultAllianceFailEnum.EXPIRE);
    }
}
