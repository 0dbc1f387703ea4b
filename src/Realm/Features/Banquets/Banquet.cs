/*
 * Holds the state of one banquet and works out from it the records that clients are shown. Nothing
 * derived is stored: free seats, score and coins are computed at each call from Guests, Hosts and
 * the realm's tables. ToRecord builds on Report, which in turn uses Owners and Describe, and those
 * two look each person up through Look. Hosts must have at least one entry, as ToRecord reads the
 * first.
 */
namespace Realm.Features.Banquets;

public sealed record Diner(long Cid, int Seat, int JoinId, long JoinMs);

/// <summary>What a banquet is to be, and in which chats it is told of.</summary>
public sealed record Menu(EDinnerOpenType Kind, bool InServerChat = false, bool InAllianceChat = false);

/// <summary>A banquet that is under way. It is the realm's, so it goes on while its hosts are away.</summary>
public sealed class Banquet
{
    /// <summary>
    /// A row with 10 seats gives 500 to begin with; gifts of 120 and trouble of 20 make it 600,
    /// which is worth 600 / 4 = 150 coins.
    /// </summary>
    const int ScorePerSeat = 50, ScorePerCoin = 4;

    public long Id, OpenMs, EndMs;
    public Menu Menu = new(EDinnerOpenType.PERSONAL);

    /// <summary>Who asked for it comes first.</summary>
    public List<long> Hosts = [];

    public List<Diner> Guests = [];
    public int Popularity;

    public DinnerRefObj Row(LocalRealm realm) => realm.Tables.dinnerRefCore.Row((long)Menu.Kind);
    /// <summary>
    /// Seats count from 0 to seat_count - 1, so a seat number outside that range is never free.
    /// </summary>
    public List<int> FreeSeats(LocalRealm realm) =>
        [.. Enumerable.Range(0, Row(realm).seat_count).Except(Guests.Select(static one => one.Seat))];
    /// <summary>
    /// Hosts whom realm.Players doesn't find are left out, so this can be empty though Hosts is
    /// not.
    /// </summary>
    public List<Player> PlayingHosts(LocalRealm realm) => [.. Hosts.Select(realm.Players.Find).OfType<Player>()];
    public bool Has(long cid) => Hosts.Contains(cid) || Guests.Exists(one => one.Cid == cid);

    public Common_DinnerInfo ToRecord(LocalRealm realm)
    {
        var report = Report(realm);
        return new(
            Id,
            Menu.Kind,
            Menu.InServerChat,
            Menu.InAllianceChat,
            report.dinnerScore,
            report.dinnerCoin,
            Popularity,
            OpenMs,
            Math.Max(0, EndMs - realm.Clock.NowMs),
            report.ownerList,
            report.joinerList,
            Hosts[0]);
    }

    /// <summary>What it would come to if it ended now.</summary>
    public Common_DinnerSettleInfo Report(LocalRealm realm, long luckyCid = 0)
    {
        // The seats count whether or not somebody sits on them.
        var basic = Row(realm).seat_count * ScorePerSeat;
        var gifts = Score(isTrouble: false);
        var trouble = Score(isTrouble: true);
        // Trouble can eat up the gifts and the basic score, but the total stops at 0, and so do
        // the coins.
        var score = Math.Max(0, basic + gifts - trouble);
        return new(
            Id,
            Menu.Kind,
            score,
            score / ScorePerCoin,
            OpenMs,
            luckyCid,
            Owners(realm),
            Guests.ConvertAll(one => Describe(realm, one, HasPlayed(realm, one))),
            gifts,
            trouble,
            basic);

        // Splits the guests by whether their way of joining is trouble. A JoinId without a row
        // adds nothing.
        int Score(bool isTrouble) =>
            Guests.Where(one => realm.MakesTrouble(one) == isTrouble)
                .Sum(one => realm.Tables.dinnerJoinRefCore.getRef(one.JoinId)?.dinner_score ?? 0);
    }

    public List<Common_DinnerOwnerInfo> Owners(LocalRealm realm) => Hosts.ConvertAll(cid =>
    {
        var (host, chat) = Look(realm, cid);
        return new Common_DinnerOwnerInfo(
            cid,
            host.Icon,
            host.IconFrame,
            host.Name,
            host.Alliance.Name,
            host.Power,
            host.Alliance.Id,
            host.VipLevel,
            0,
            host.Level,
            chat.gearId,
            chat.gearLvl);
    });

    public static Common_DinnerJoinerInfo Describe(LocalRealm realm, Diner diner, bool hasPlayed = false)
    {
        var (guest, chat) = Look(realm, diner.Cid);
        return new(
            diner.Cid,
            diner.Seat,
            diner.JoinId,
            diner.JoinMs,
            0,
            hasPlayed ? 1 : 0,
            guest.Icon,
            guest.IconFrame,
            guest.Name,
            guest.Alliance.Name,
            guest.Power,
            guest.VipLevel,
            guest.Level,
            chat.gearId,
            chat.gearLvl);
    }

    /// <summary>
    /// Troublers have no game and so never count as having played. A guest whom realm.Players
    /// doesn't find does count, because null is not true.
    /// </summary>
    bool HasPlayed(LocalRealm realm, Diner guest) =>
        !realm.MakesTrouble(guest) && realm.Players.Find(guest.Cid)?.HasGameAt(Id) != true;

    /// <summary>
    /// One unknown person refuses the whole record, since Owners and Describe both come through
    /// here.
    /// </summary>
    static (Person, Common_ChatUserInfo) Look(LocalRealm realm, long cid) =>
        realm.People.Find(cid) is { } person ? (person, Chat.ChatRules.ToChatUser(person)) : throw new Refusal(Refusal.Nobody);
}
