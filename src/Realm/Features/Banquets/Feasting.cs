/*
 * Keeps the realm's list of banquets and carries each from opening to end. OpenBanquet adds it and
 * schedules a BanquetEnds for its last moment; Seat and Cheer change it and tell the hosts;
 * EndBanquet, called by a host or by TimeIsUp, removes it and leaves reports, luck and unfinished
 * games with the players. The score of hosted banquets is gathered per opening of the activity and
 * read by the ranking through Score. Callers must check with RequireFreeHall, and take an id from
 * NextBanquetId, before opening.
 */
using Realm.Features.Activities;
using Realm.Features.Chat;
using Realm.Features.Rankings;

namespace Realm.Features.Banquets;

/// <summary>The life of a banquet, whoever holds it: it opens, guests sit down, and it ends.</summary>
static class Feasting
{
    /// <summary>
    /// As a record it equals another with the same Id, so EndBanquet can name the scheduled one by
    /// making a new one.
    /// </summary>
    internal sealed record BanquetEnds(long Id);

    public static List<Banquet> Banquets(this LocalRealm realm) => realm.Store.Get<BanquetBook>().Banquets;
    public static Banquet? FindBanquet(this LocalRealm realm, long id) => realm.Banquets().Find(one => one.Id == id);
    /// <summary>
    /// For callers that can't go on without it; FindBanquet gives null instead.
    /// </summary>
    public static Banquet Banquet(this LocalRealm realm, long id) => realm.FindBanquet(id) ?? throw new Refusal(BanquetError.Over);
    /// <summary>
    /// Finds it for any of its hosts, not only the first.
    /// </summary>
    public static Banquet? BanquetOf(this LocalRealm realm, long host) => realm.Banquets().Find(one => one.Hosts.Contains(host));
    public static long NextBanquetId(this LocalRealm realm) => ++realm.Store.Get<BanquetBook>().LastId;
    /// <summary>
    /// A way of joining without a row in the table is not trouble.
    /// </summary>
    public static bool MakesTrouble(this LocalRealm realm, Diner guest) =>
        realm.Tables.dinnerJoinRefCore.getRef(guest.JoinId)?.join_type == EDinnerJoinType.TROUBLE;

    /// <summary>
    /// Without an unlock row the level needed is 0, so everybody may.
    /// </summary>
    public static bool Dines(this Person person) =>
        person.Level >= (person.Realm.Tables.simpleUnlockMap.getRef(person.Realm.Tables.general!.dinner_unlock_id)?.unlock_level ?? 0);

    /// <summary>Refuses who can't hold a banquet now. What an ended proposal still owes them is returned.</summary>
    public static void RequireFreeHall(this Player player)
    {
        var file = player.Get<BanquetFile>();
        Refusal.Unless(player.ToPerson().Dines(), Refusal.NotYet);
        // A game of serving, a report not yet fetched and a running banquet each stand in the way.
        // The proposal is cleared only after this, so a refused player keeps it.
        Refusal.Unless(file is { Serving: null, Unsettled: null } && player.Realm.BanquetOf(player.Cid) == null, BanquetError.Busy);
        player.ClearProposal();
    }

    public static Banquet OpenBanquet(this LocalRealm realm, long id, Menu menu, List<long> hosts, int popularity = 0)
    {
        var banquet = new Banquet { Id = id, Menu = menu, Hosts = hosts, Popularity = popularity, OpenMs = realm.Clock.NowMs };
        banquet.EndMs = banquet.OpenMs + banquet.Row(realm).hold_secs * Period.Second;
        realm.Banquets().Add(banquet);
        // The end is scheduled under the same id, which is how both TimeIsUp and EndBanquet find
        // it.
        realm.At(banquet.EndMs, new BanquetEnds(id));
        foreach (var host in banquet.PlayingHosts(realm))
        {
            host.Push(new GS2GC_022_050_OnDinnerAdd(banquet.ToRecord(realm)));
            host.Record(ERecordValueType.DINNER_OPEN);
        }
        // The first host speaks for all in the chats, so the realm must know that person.
        var sender = realm.People.Find(hosts[0])!;
        if (menu.InServerChat)
            sender.Post(sender.Server.Id, banquet.Card());
        // Id 0 is no alliance, and then there is no channel to post to.
        if (menu.InAllianceChat && sender.Alliance.Id is not 0 and var alliance)
            sender.Post(ChatRules.AllianceChannel(alliance), banquet.Card());
        realm.ExpectGuests(banquet);
        return banquet;
    }

    public static Words Card(this Banquet banquet) =>
        Words.Of(EMsgType.DINNER_JOIN, new Common_MsgDinnerJoin(banquet.Id, banquet.Menu.Kind, banquet.Guests.Count, false));

    /// <summary>
    /// Checks nothing itself: that the seat is free and the person not yet there is up to the
    /// caller.
    /// </summary>
    public static void Seat(this LocalRealm realm, Banquet banquet, long cid, int seat, DinnerJoinRefObj way)
    {
        var guest = new Diner(cid, seat, (int)way.id, realm.Clock.NowMs);
        banquet.Guests.Add(guest);
        // The guest is already in the list, so the score that the hosts are told includes them.
        realm.TellHosts(banquet, guest);
        foreach (var host in realm.MakesTrouble(guest) ? banquet.PlayingHosts(realm) : [])
        {
            var file = host.Get<BanquetFile>();
            file.Note(host, file.Troublers, guest, ref file.UnreadTroublers);
        }
    }

    public static void Cheer(this LocalRealm realm, Banquet banquet, int popularity)
    {
        banquet.Popularity += popularity;
        realm.TellHosts(banquet, null);
    }

    /// <param name="by">The host who ends it; 0 if its time is up.</param>
    public static void EndBanquet(this LocalRealm realm, Banquet banquet, long by)
    {
        // Removed first, so that the hosts no longer count as entertaining and nobody can join
        // while the results go out. The report needs only the object.
        realm.Banquets().Remove(banquet);
        realm.Cancel(new BanquetEnds(banquet.Id));
        // One guest who made no trouble is drawn as the lucky one; 0 if there is none.
        var report = banquet.Report(realm, realm.Dice.Pick(banquet.Guests.Where(one => !realm.MakesTrouble(one)))?.Cid ?? 0);
        foreach (var host in banquet.PlayingHosts(realm))
        {
            var file = host.Get<BanquetFile>();
            // Read before ScoreOpening is changed, as it gives 0 for points of another opening.
            // With 300 from this opening and a report of 600 the host has 900, with 300 from an
            // earlier one only 600.
            var earned = ScoreOf(host);
            file.Unsettled = report;
            file.Score = earned + report.dinnerScore;
            file.ScoreOpening = realm.Season()?.Number ?? 0;
            file.Note(host, file.Hosted, report, ref file.UnreadHosted);
            host.Push(
                new GS2GC_022_055_OnDinnerSettled(banquet.Id, by == 0 ? EDinnerSettleStatus.TIMEOUT : EDinnerSettleStatus.HANDLE, by));
        }
        foreach (var guest in banquet.Guests.Select(one => realm.Players.Find(one.Cid)).OfType<Player>())
        {
            // The popularity is fixed here, so cheers from games settled later don't raise the
            // lucky guest's tier.
            if (guest.Cid == report.luckyCid)
                guest.Get<BanquetFile>().Luck.Add(new(banquet.Id, banquet.Popularity, [], report.ownerList, banquet.Menu.Kind));
            guest.Push(new GS2GC_022_052_OnDinnerDel(banquet.Id, report.luckyCid, guest.BreakOffGame(banquet.Id)));
        }
    }

    [On]
    internal static void TimeIsUp(LocalRealm realm, BanquetEnds news)
    {
        // If the banquet has already ended, there is nothing left to do.
        if (realm.FindBanquet(news.Id) is { } banquet)
            realm.EndBanquet(banquet, by: 0);
    }

    /// <summary>The realm's own people earn theirs evenly, by the hour, so that a list stands still while it is read.</summary>
    [Adds]
    internal static long Score(Person person, RankScore score)
    {
        if (score.List != ERankID.DINNER_SCORE || !person.Dines() || person.Realm.Season() is not { } season)
            return 0;
        // Starts at 6, so the list isn't empty when the season opens. Four hours in, level 20 and
        // a throw of 15 give 10 * 20 * 15 / 10 = 300.
        var hours = 6 + (person.Realm.Clock.NowMs - season.StartMs) / Period.Hour;
        return person.Player is { } player
            ? ScoreOf(player)
            : hours * person.Level * person.Dice($"banquets {season.Number}").Next(40) / 10;
    }

    static Opening? Season(this LocalRealm realm) => realm.Activity(realm.Tables.general!.dinner_activity_main_id);
    /// <summary>
    /// Without a season the number is null, which equals no stored opening, so the score is 0.
    /// </summary>
    static long ScoreOf(Player player) =>
        player.Get<BanquetFile>() is var file && file.ScoreOpening == player.Realm.Season()?.Number ? file.Score : 0;

    static void TellHosts(this LocalRealm realm, Banquet banquet, Diner? newcomer)
    {
        // Hosts who are offline are passed over; the report is computed from the banquet whenever
        // they ask for it.
        foreach (var host in banquet.PlayingHosts(realm).Where(static one => one.IsOnline))
        {
            var report = banquet.Report(realm);
            // A cheer brings no newcomer, and then an empty guest is sent.
            var guest = newcomer == null ? new() : Features.Banquets.Banquet.Describe(realm, newcomer);
            host.Push(new GS2GC_022_053_OnDinnerChg(banquet.Id, guest, report.dinnerScore, report.dinnerCoin, banquet.Popularity));
        }
    }
}
