/*
 * Plays the part of the realm's own people at banquets. Bustle, on the pulse, lets them open
 * banquets through SomebodyEntertains and propose to players through AskPlayer. Slower reactions
 * are timed events: ExpectGuests and ConsiderInvitation send DinerComes to Come, and AwaitInLaws
 * sends InLawsAnswer to Answer. Guests take their seats in Arrive, which may in turn let the guest
 * open a banquet. The commands drive the same methods by hand, so what holds for the events holds
 * for them.
 */
using Realm.Features.Chat;
using Realm.Features.Marriage;
using Realm.Features.Social;

namespace Realm.Features.Banquets;

/// <summary>How the realm's own people hold banquets, come to those of players, and answer their in-laws.</summary>
static class Revellers
{
    /// <summary>
    /// YesChance and NoChance share one throw, so their sum must stay below Chance.Always if some
    /// families are to keep silent.
    /// </summary>
    const int TroubleChance = 1200, RepayChance = 5000, YesChance = 7000, NoChance = 1500;
    const int SecondsBetweenShares = 330, SecondsBetweenProposals = 1500;

    /// <param name="Cid">0 for anybody, after whom the next is expected.</param>
    internal sealed record DinerComes(long BanquetId, long Cid);

    /// <summary>
    /// Rsvp calls off a waiting answer by building an equal one, so a field added here has to be
    /// known there as well.
    /// </summary>
    internal sealed record InLawsAnswer(long ProposalId, long Cid, bool IsYes);

    /// <summary>Opens a banquet of the realm's own people; null if none of them is free.</summary>
    /// <param name="kind">Null takes each kind in turn.</param>
    public static Banquet? SomebodyEntertains(
        this LocalRealm realm, int server, EDinnerOpenType? kind = null, Person? host = null, int? guests = null)
    {
        // The id is drawn first because it also picks the kind: 6 gives 1, 7 gives 2 and 8 gives
        // 3. It is used up even if no host is found.
        var id = realm.NextBanquetId();
        var idle = realm.People.Of(server).Where(one => IsIdle(one) && one != host).ToArray();
        var menu = new Menu(kind ?? (EDinnerOpenType)(1 + id % 3));
        realm.Dice.Shuffle(idle);
        // A host who is passed in is taken as is, without the tests for being idle or for an
        // alliance.
        host ??= idle.FirstOrDefault(one => menu.Kind != EDinnerOpenType.ALLIANCE || one.Alliance.Id != 0);
        if (host == null)
            return null;

        // The second host of a marriage banquet is simply another idle person, not a true in-law.
        // If nobody else is idle, the banquet opens with one host.
        var inLaws = idle.Where(one => one != host).Take(menu.Kind == EDinnerOpenType.MARRIAGE ? 1 : 0);
        var banquet = realm.OpenBanquet(id, menu, [host.Cid, .. inLaws.Select(static one => one.Cid)], (int)realm.Dice.Between(20, 120));
        // Counts attempts, not guests: Arrive seats nobody if no one suitable is left or the seats
        // are full. A table of 10 seats gets between 2 and 7.
        for (var left = guests ?? realm.Dice.Between(2, banquet.Row(realm).seat_count - 3); left > 0; left--)
            Arrive(realm, banquet);
        return banquet;
    }

    /// <summary>The first come soon, and the last seats take their time.</summary>
    public static void ExpectGuests(this LocalRealm realm, Banquet banquet)
    {
        // The wait grows with the square of the guests seated: 20 to 35 seconds at an empty table,
        // ten times that with 3 guests. Come calls this again after each unnamed guest, so the
        // chain ends when the seats are full or no player hosts.
        if (banquet.PlayingHosts(realm).Count > 0 && banquet.FreeSeats(realm).Count > 0)
            realm.After(
                realm.Dice.Between(20, 35) * Period.Second * (1 + banquet.Guests.Count * banquet.Guests.Count),
                new DinerComes(banquet.Id, 0));
    }

    public static void ConsiderInvitation(this Person friend, Banquet banquet)
    {
        // A friend with a player decides for themselves. The event names the friend, so their
        // coming does not start a second chain of guests.
        if (friend.Player == null)
            friend.Realm.After(friend.Realm.Dice.Between(45, 120) * Period.Second, new DinerComes(banquet.Id, friend.Cid));
    }

    /// <summary>Most say yes within a minute, some no, and a few nothing.</summary>
    public static void AwaitInLaws(this Player player, BanquetProposal proposal)
    {
        // In-laws who are found among the players answer by Agree or Refuse instead. A throw below
        // 7000 is a yes, 7000 to 8499 a no, and from 8500 no answer is planned; if nobody else
        // settles it, Lapse ends the proposal.
        foreach (var cid in proposal.Asked.Where(cid => player.Realm.Players.Find(cid) == null))
            if (player.Dice.Next(Chance.Always) is < YesChance + NoChance and var mood)
                player.After(player.Dice.Between(25, 55) * Period.Second, new InLawsAnswer(proposal.Id, cid, mood < YesChance));
    }

    [On]
    internal static void Come(LocalRealm realm, DinerComes news)
    {
        if (realm.FindBanquet(news.BanquetId) is not { } banquet)
            return;
        // Seated before the next is planned, so that the longer wait already counts this guest.
        Arrive(realm, banquet, realm.People.Find(news.Cid));
        if (news.Cid == 0)
            realm.ExpectGuests(banquet);
    }

    /// <summary>A family that is busy with a banquet of its own ends it for this one.</summary>
    [On]
    internal static void Answer(Player player, InLawsAnswer answer)
    {
        var realm = player.Realm;
        // Several families may answer the same proposal. After the first yes it is gone, and the
        // later answers end here, as do those to an older proposal.
        if (player.OwnProposal() is not { Status: EDinnerApplyEndStatus.VAILD } proposal || proposal.Id != answer.ProposalId)
            return;
        var own = realm.BanquetOf(answer.Cid);
        // A yes turns into a no if the family's present banquet has a playing host, since ending
        // it would spoil a player's evening.
        if (!answer.IsYes || own?.PlayingHosts(realm).Count > 0)
        {
            realm.Decline(proposal, answer.Cid);
            return;
        }
        // The old banquet ends before Accept opens the new one with this family as host.
        if (own != null)
            realm.EndBanquet(own, answer.Cid);
        realm.Accept(proposal, answer.Cid);
    }

    [On]
    internal static void Bustle(LocalRealm realm, Pulse pulse)
    {
        if (pulse.Count == 0)
            return;
        // One banquet for each server on which a player who dines is online, however many they
        // are.
        if (pulse.Every(SecondsBetweenShares))
            foreach (var server in Diners().Select(static one => one.Server).Distinct())
                if (realm.SomebodyEntertains(server) is { } banquet)
                    realm.People.Find(banquet.Hosts[0])!.Post(server, banquet.Card());
        if (pulse.Every(SecondsBetweenProposals))
            foreach (var player in Diners().Where(one => realm.BanquetOf(one.Cid) == null))
                AskPlayer(player);

        IEnumerable<Player> Diners() => realm.Players.Online.Where(static one => one.ToPerson().Dines());
    }

    /// <summary>
    /// The answer is empty if nobody idle can be the host.
    /// </summary>
    [Command("lets somebody open a banquet with so many guests, as MARRIAGE 3, and names the host's id")]
    internal static string Feast(Player player, EDinnerOpenType kind, int guests) =>
        $"{player.Realm.SomebodyEntertains(player.Server, kind, guests: guests)?.Hosts[0]}";

    [Command("lets somebody sit down at their banquet, in that way of joining")]
    internal static void Guest(Player player, long way) => Arrive(
        player.Realm,
        player.Realm.BanquetOf(player.Cid) ?? throw new Refusal(BanquetError.NoBanquet),
        way: player.Tables.dinnerJoinRefCore.Row(way));

    [Command("gives them a married child of that title, and so in-laws")]
    internal static void InLaws(Player player, long title)
    {
        var realm = player.Realm;
        // Who sits at the player's table already can't be invited to it.
        var table = realm.BanquetOf(player.Cid);
        // Without a banquet of the player's, table is null and every idle person qualifies.
        var family = player.Dice.Pick(realm.People.Of(player.Server).Where(one => IsIdle(one) && table?.Has(one.Cid) != true))!;
        var child = Suitors.Make(realm, player.Dice, realm.NextChildId(), player.Cid, player.Tables.childTitleRefCore.Row(title));
        // Status and Partner are what InLaws goes by, so they make the chosen family an in-law.
        player.AddAdult(
            new()
            {
                Id = child.Id,
                Name = child.Name,
                TitleId = title,
                ImageId = child.ImageId,
                Attrs = [0, child.Attr, 0, 0, 0],
                Status = EAdultAllianceStatus.MARRIED,
                Partner = family.ChildFor(title),
                BornMs = player.Clock.NowMs,
                MarriedMs = player.Clock.NowMs,
            });
    }

    [Command("lets their in-laws propose a banquet")]
    internal static void Toast(Player player) => Refusal.Unless(AskPlayer(player), BanquetError.NoInLaws);

    [Command("settles how the in-laws answer their proposal of a banquet: ACCEPT or REFUSED at once, TIMEOUT for never")]
    internal static void Rsvp(Player player, EDinnerApplyEndStatus answer)
    {
        var proposal = player.OwnProposal() ?? throw new Refusal(BanquetError.NoProposal);
        // Goes through a copy, because a no removes the family from Asked during the loop.
        foreach (var cid in proposal.Asked.ToList())
        {
            // It is not known here which answer was planned, so both are called off; otherwise a
            // late one could still settle the proposal after TIMEOUT.
            player.Cancel(new InLawsAnswer(proposal.Id, cid, true));
            player.Cancel(new InLawsAnswer(proposal.Id, cid, false));
            if (answer != EDinnerApplyEndStatus.TIMEOUT)
                Answer(player, new(proposal.Id, cid, answer == EDinnerApplyEndStatus.ACCEPT));
        }
    }

    static bool IsIdle(Person person) => person.Dines() && IsFree(person);

    /// <summary>
    /// A family with a proposal of its own under way is not free either, so AskPlayer never lets it
    /// send a second.
    /// </summary>
    static bool IsFree(Person person) =>
        person.Player == null
        && person.Realm.BanquetOf(person.Cid) == null
        && !person.Realm.BanquetProposals().Exists(one => one.From == person.Cid);

    /// <summary>
    /// False if no in-law is free or the player blocks those who are.
    /// </summary>
    static bool AskPlayer(Player player) =>
        player.Dice.Pick(player.InLaws().Where(one => IsFree(one) && !player.Blocks(one.Cid)))
            ?.ProposeBanquet(player.Cid, [player.ToPerson()], new(EDinnerOpenType.MARRIAGE, InServerChat: true)) != null;

    /// <param name="invited">Never makes trouble.</param>
    static void Arrive(LocalRealm realm, Banquet banquet, Person? invited = null, DinnerJoinRefObj? way = null)
    {
        var dice = realm.Dice;
        var server = Person.ServerOf(banquet.Hosts[0]);
        var guest = invited ?? dice.Pick(realm.People.Of(server).Where(one => one.Dines() && !banquet.Has(one.Cid)));
        // Invitations arrive late, so by now the guest may be seated already or the table full.
        if (guest == null || banquet.Has(guest.Cid) || banquet.FreeSeats(realm) is not [_, ..] seats)
            return;

        // A given way decides by itself; otherwise only an uninvited guest throws for trouble.
        var isTrouble = way != null ? way.join_type == EDinnerJoinType.TROUBLE : invited == null && dice.Hits(TroubleChance);
        // The comparison reads as (join_type == TROUBLE) == isTrouble, so the pick is among
        // troublesome ways or among the others. The table needs at least one row of each.
        way ??= dice.Pick(
            realm.Tables.dinnerJoinRefCore.makeNewAllRefList().Where(row => row.join_type == EDinnerJoinType.TROUBLE == isTrouble))!;
        realm.Seat(banquet, guest.Cid, dice.Pick(seats), way);
        // Troublemakers bring no cheer. A free one always opens a banquet in return at a player's
        // table, while other guests do so by RepayChance.
        if (!isTrouble)
            realm.Cheer(banquet, (int)dice.Between(10, 45));

        // So that the visit can be repaid, in kind.
        if (banquet.PlayingHosts(realm).Count > 0 && IsFree(guest) && (isTrouble || dice.Hits(RepayChance)))
            realm.SomebodyEntertains(server, EDinnerOpenType.PERSONAL, guest);
    }
}
