/*
 * Plays the families of the realm's own people in the marriage market. Their children are not
 * stored: ChildFor works out an id from family and title and makes the child with dice keyed by
 * that id, and only the ids of those already promised are kept. AwaitAnswer decides on a player's
 * proposal at once but lets Answer carry it out later, as a wedding or a failure. In the other
 * direction Come proposes to a single player's child and sets its own next visit, and Advertise
 * puts server-wide proposals in the chat.
 */
using Realm.Features.Social;

namespace Realm.Features.Marriage;

/// <summary>The grown children of the realm's own people: who they are, how they answer, and when they ask.</summary>
static class Suitors
{
    /// <summary>Their ids lie above those of all players' children, and tell whose they are.</summary>
    const long FirstId = 1L << 40, IdsOfFamily = 100_000;

    /// <summary>
    /// Parts of one roll: below 7000 is yes, from 7000 to 8999 no, and anything above is silence.
    /// </summary>
    const long YesChance = 7000, NoChance = 2000;
    const int SecondsBetweenNotices = 420;

    internal sealed class PromisedFile
    {
        /// <summary>In love or married.</summary>
        public HashSet<long> Ids = [];
    }

    /// <summary>
    /// The answer is settled when the question is put; only its delivery waits.
    /// </summary>
    internal sealed record AnswerComes(long ProposalId, bool IsYes);
    internal sealed record SuitorComes;

    /// <summary>False also for a player's child.</summary>
    public static bool IsFree(this LocalRealm realm, long id) =>
        id >= FirstId && !realm.Store.Peek<PromisedFile>().Ids.Contains(id) && realm.ProposalOf(id) == null;

    /// <summary>
    /// Changes a set, so repeating a call does nothing; with false the id is free for ChildFor
    /// again.
    /// </summary>
    public static void Promise(this LocalRealm realm, long id, bool isPromised)
    {
        var ids = realm.Store.Get<PromisedFile>().Ids;
        _ = isPromised ? ids.Add(id) : ids.Remove(id);
    }

    /// <summary>The family's eldest free child that suits one of this title.</summary>
    public static Match ChildFor(this Person family, long titleId)
    {
        var tables = family.Realm.Tables;
        // The first lookup finds the given title, the second the one that matches it, which is the
        // title the new child bears.
        var title = tables.childTitleRefCore.Row(tables.childTitleRefCore.Row(titleId).matched_title_id);
        var titles = tables.childTitleRefCore.refList;
        // Family 7 and the title at index 3 give FirstId + 700,003. Promised ids are stored, so a
        // change in the number or order of the titles would make them stand for other children.
        var id = FirstId + family.Cid * IdsOfFamily + titles.IndexOf(title);
        // Steps by the number of titles to stay with the same one: with 10 titles, 700,003 is
        // followed by 700,013. The lowest free id is the eldest child.
        while (!family.Realm.IsFree(id))
            id += titles.Count;
        return Make(family.Realm, family.Dice($"child {id}"), id, family.Cid, title);
    }

    public static Match Make(LocalRealm realm, Random dice, long id, long cid, ChildTitleRefObj title)
    {
        var tables = realm.Tables;
        // The next higher requirement bounds the attribute from above; the highest title has none,
        // so twice its own is used. The cast makes Min give null for an empty list instead of
        // throwing.
        var next = tables.childTitleRefCore.refList.Where(row => row.require_attr_num > title.require_attr_num)
            .Min(static row => (long?)row.require_attr_num)
            ?? 2 * title.require_attr_num;
        var image = dice.Pick(
            tables.childImageInfoRefCore.refList.Where(row => row.sex == title.sex && row.period_enum == EChildPeriod.INVESTITURE))!;
        var name = dice.Pick(tables.Sayings(title.sex == EChildSexType.BOY ? ESayingUse.SON : ESayingUse.DAUGHTER))!.Say();
        // With a requirement of 100 and the next at 300 the bounds are 150 and 299; with the next
        // at 150 they are 100 and 149.
        return new(id, cid, name, title.id, image.id, dice.Between(Math.Max(title.require_attr_num, next / 2), next - 1));
    }

    /// <summary>
    /// Most say yes within a minute, some no, and a few nothing. Nobody takes the trouble to refuse what was asked of all.
    /// </summary>
    public static void AwaitAnswer(this Player player, Proposal proposal, int attempt)
    {
        var dice = player.ToPerson().Dice($"answer {proposal.From.Id} {proposal.ToCid} {attempt}");
        var mood = dice.Next(Chance.Always);
        // A roll of 8000 is a no to a family that was named, but silence if the whole server was
        // asked. Where nothing is scheduled, the proposal stays open until somebody else accepts
        // it, it is withdrawn or it expires.
        if (mood < YesChance || mood < YesChance + NoChance && proposal.ToCid != 0)
            player.After(dice.Between(25, 55) * Period.Second, new AnswerComes(proposal.Id, mood < YesChance));
    }

    public static void ExpectSuitors(this Player player) => player.After(player.Dice.Between(15, 30) * Period.Minute, new SuitorComes());

    [Upgrade(8)]
    internal static void RecallNames(LocalRealm realm)
    {
        // Names are copied into each record, so the book, partners, candidates and marriages are
        // all gone through.
        var book = realm.Store.Get<ProposalBook.ProposalFile>();
        book.Open = book.Open.ConvertAll(one => one with { From = Recall(one.From) });
        foreach (var family in realm.Players.All.Select(static player => player.Family()))
        {
            foreach (var adult in family.Adults)
            {
                adult.Partner = adult.Partner is { } partner ? Recall(partner) : null;
                adult.Candidates = adult.Candidates.ConvertAll(Recall);
            }
            family.Marriages.ForEach(one => one.targetAdultName = NameOf(one.targetAdultId, one.targetAdultName));
        }

        Match Recall(Match one) => one with { Name = NameOf(one.Id, one.Name) };
        // Ids below FirstId are players' children, whose names stay as they are.
        string NameOf(long id, string name) => id < FirstId ? name : realm.Tables.Recall(name, ESayingUse.SON, ESayingUse.DAUGHTER);
    }

    [On]
    internal static void Answer(Player player, AnswerComes answer)
    {
        var realm = player.Realm;
        // In the meantime it may have been withdrawn, accepted or ended, and then there is nothing
        // left to answer.
        if (realm.Proposals().Find(one => one.Id == answer.ProposalId) is not { From: var child } proposal)
            return;
        // Who has blocked everybody finds no family.
        var family = realm.People.Find(proposal.ToCid) ?? player.Dice.Pick(player.Society());
        // A child in love marries its partner, a single one a matching child of the family. A yes
        // with nobody to marry becomes a refusal, so the player is paid back. Wed closes the
        // proposal itself.
        if (answer.IsYes && (player.Adult(child.Id).Partner ?? family?.ChildFor(child.TitleId)) is { } match)
            realm.Wed(child, match);
        else
            realm.Fail(proposal, EAdultAllianceFailEnum.REFUSED);
    }

    [On]
    internal static void Come(Player player, SuitorComes news)
    {
        // The next visit is set only if this one led to a proposal. Without a single child or a
        // family the chain stops until ExpectSuitors starts it again.
        if (AskForSingle(player))
            player.After(player.Dice.Between(4 * Period.Hour, 8 * Period.Hour), news);
    }

    /// <summary>Now and then a family looks for a match in the chat of those who have one to offer.</summary>
    [On]
    internal static void Advertise(LocalRealm realm, Pulse pulse)
    {
        // The first pulse, with a count of 0, is passed over.
        if (pulse.Count > 0 && pulse.Every(SecondsBetweenNotices))
            realm.Players.Online.ForEach(Notice);
    }

    [Command("lets somebody propose to a child of theirs: a partner in love, or else a family to a single one")]
    internal static void Suitor(Player player)
    {
        if (player.Adults(EAdultAllianceStatus.LOVE) is [var loved, ..])
            player.Raise(new LoveRules.PartnerAsks(loved.Id));
        else
            Refusal.Unless(AskForSingle(player), Refusal.NotOwned);
    }

    [Command("lets a family ask in the chat for a child like a single one of theirs")]
    internal static void Banns(Player player) => Notice(player);

    /// <summary>
    /// Books a real proposal, so it can be accepted like any other and expires after its hour. The
    /// consort and the intimacy are drawn just for the message.
    /// </summary>
    static void Notice(Player player)
    {
        if (AnySuitor(player) is { } child)
            player.Realm.Announce(
                player.Realm.Propose(EAdultProposeMsgEnum.SERVER_PROPOSE, child, 0),
                player.Dice.Pick(player.Tables.consortRefCore.Keys),
                player.Dice.Between(20, 200));
    }

    /// <summary>
    /// Propose always returns a proposal, so the result says only whether a suitor was found.
    /// </summary>
    static bool AskForSingle(Player player) =>
        AnySuitor(player) is { } child && player.Realm.Propose(EAdultProposeMsgEnum.PLAYER_PROPOSE, child, player.Cid) != null;

    /// <summary>
    /// The player's child is drawn at random, and the suitor is made to match its title. Null if no
    /// child is single or no family is to be had.
    /// </summary>
    static Match? AnySuitor(Player player) =>
        player.Adults(EAdultAllianceStatus.SINGLE) is [_, ..] singles
            ? player.Dice.Pick(player.Society())?.ChildFor(player.Dice.Pick(singles)!.TitleId)
            : null;
}
