/*
 * Runs the arena's seasons on a timer: one turn is scheduled ahead, and each turn does the work of
 * the phase it finds and schedules the next. Open starts the cycle. At the end of the competition
 * Turn lets Honour keep places and champions, at the close it lets Dismiss mail prizes and wipe
 * the players' figures, and after the break it starts the next season. The order matters, since
 * Dismiss pays by the places that Honour kept. The handlers answer from the same stored season and
 * champions, which ChampionOf also fills in on demand.
 */
using Realm.Features.Rankings;

namespace Realm.Features.Arena;

/// <summary>A competition, a settlement in which its champions are honoured, and a break; again and again.</summary>
static class Seasons
{
    [Reason] const int Truce = 14401;
    [Ref("mail")] const long SeasonMail = 4401, GradeMail = 4402;

    /// <summary>A new realm begins in this season, of which so much has passed.</summary>
    const int FirstSeason = 4;
    /// <summary>
    /// Open sets the start this far back, so the first competition ends two days sooner than EndMs
    /// after the opening.
    /// </summary>
    const long HeadStartMs = 2 * Period.Day;

    [Pays] static readonly ERankID[] s_lists = [ERankID.ARENA_SCORE, ERankID.ARENA_KILL];

    /// <summary>
    /// Carries nothing: Turn reads the phase from the season's age, so the same object can be
    /// scheduled again.
    /// </summary>
    internal sealed record SeasonTurns;

    /// <summary>
    /// There is at most one for each list, server and seasonNo, because ChampionOf looks before it
    /// adds.
    /// </summary>
    sealed record Champion(ERankID List, int Server, Common_ArenaChampionListItem Who);

    sealed class ArenaChampions
    {
        public List<Champion> All = [];
    }

    public static ArenaSeason Season(this LocalRealm realm) => realm.Store.Peek<ArenaSeason>();
    public static long SeasonAgeMs(this LocalRealm realm) => realm.Clock.NowMs - realm.Season().StartMs;
    public static bool IsCompeting(this LocalRealm realm) => realm.SeasonAgeMs() < ArenaSeason.EndMs;
    public static void NeedCompetition(this Player player) => Refusal.Unless(player.Realm.IsCompeting(), Truce);

    [On]
    internal static void Open(LocalRealm realm, RealmOpens start)
    {
        // Number is 0 until a season is first set up; without this test a later opening would
        // begin the seasons anew.
        if (realm.Season().Number != 0)
            return;
        var season = realm.Store.Get<ArenaSeason>();
        season.Number = FirstSeason;
        season.StartMs = realm.Clock.NowMs - HeadStartMs;
        season.HasMasters = true;
        realm.At(season.StartMs + ArenaSeason.EndMs, new SeasonTurns());
    }

    [On]
    internal static void Turn(LocalRealm realm, SeasonTurns turn)
    {
        var season = realm.Store.Get<ArenaSeason>();
        var age = realm.SeasonAgeMs();
        var players = realm.Players.All.FindAll(static player => player.Name != "");
        if (age < ArenaSeason.CloseMs)
        {
            // Places are kept now because Earned gives the realm's people nothing from CloseMs on,
            // when Dismiss needs the places.
            players.ForEach(Honour);
            realm.At(season.StartMs + ArenaSeason.CloseMs, turn);
        }
        else if (age < ArenaSeason.NextMs)
        {
            players.ForEach(Dismiss);
            season.Shifts.Clear();
            realm.At(season.StartMs + ArenaSeason.NextMs, turn);
        }
        else
        {
            season.Number++;
            // Counted from the old start and not from now, so that a late turn doesn't push the
            // later seasons back.
            season.StartMs += ArenaSeason.NextMs;
            season.HasMasters = true;
            realm.At(season.StartMs + ArenaSeason.EndMs, turn);
        }
        realm.Players.Online.ForEach(static player => Tell(player, new()));
    }

    /// <summary>
    /// A leap of the clock makes the times left that the client knows wrong, so they are sent anew.
    /// </summary>
    [On]
    internal static void Tell(Player player, ClockLeapt leap) => player.Push(new GS2GC_021_065_OnSeasonUpdated(Info(player.Realm)));

    [Handles]
    internal static GS2GC_021_014_RetSeasonInfo Ask(GC2GS_021_014_ReqSeasonInfo request, Player player) => new(Info(player.Realm));

    /// <summary>The latest first.</summary>
    [Handles]
    internal static GS2GC_021_017_RetChampionList Champions(GC2GS_021_017_ReqChampionkList request, Player player)
    {
        var last = LastEnded(player.Realm);
        var list = request.type == (int)EChampionListType.SERIAL_KILL ? ERankID.ARENA_KILL : ERankID.ARENA_SCORE;
        // Counts down from the last ended season to 1; a larger count gives them all. A season
        // without a stored champion gets one here.
        return new(
            request.type,
            [.. Enumerable.Range(1, last).Reverse().Take(request.count).Select(season => ChampionOf(player, season, list))]);
    }

    [Handles]
    internal static GS2GC_021_020_retRecentSeasonTopInfo Top(GC2GS_021_020_ReqRecentSeasonTopInfo request, Player player)
    {
        Refusal.Unless(s_lists.Contains(request.rankId));
        var season = player.Realm.Season();
        var last = LastEnded(player.Realm);
        // During a competition last is one behind Number, so one full NextMs comes off; afterwards
        // both are equal and the current start holds.
        var start = season.StartMs - (season.Number - last) * ArenaSeason.NextMs;
        var first = ChampionOf(player, last, request.rankId);
        return new(request.rankId, last, start, start + ArenaSeason.EndMs, first.name, first.cid, first.score, first.grade,
            player.Get<ArenaFile>().LastPlaces.GetValueOrDefault(request.rankId));
    }

    /// <summary>
    /// While season 4 is fought this is 3; in its settlement and break it is 4.
    /// </summary>
    static int LastEnded(LocalRealm realm) => realm.Season().Number - (realm.IsCompeting() ? 1 : 0);

    static Common_ArenaSeasonInfo Info(LocalRealm realm)
    {
        var season = realm.Season();
        var now = realm.Clock.NowMs;
        var end = season.StartMs + ArenaSeason.EndMs;
        var close = season.StartMs + ArenaSeason.CloseMs;
        // In the break the start is already that of the next season, while number, end and close
        // are still the old ones.
        var start = season.StartMs + (now < close ? 0 : ArenaSeason.NextMs);
        return new(season.Number, start - now, end - now, close - now, start, end, close);
    }

    /// <summary>Who has just come has nothing to do with the season that ended last.</summary>
    [On]
    internal static void Settle(Player player, CharacterMade news) => MarkResults(player, areSeen: true);

    static void MarkResults(Player player, bool areSeen)
    {
        foreach (var seen in new[] { EPlayerParam.ARENA_HAS_VIEW_SCORE_TOP, EPlayerParam.ARENA_HAS_VIEW_KILL_TOP })
            player.SetParam(seen, areSeen ? 1 : 0);
    }

    static void Honour(Player player)
    {
        foreach (var list in s_lists)
        {
            player.Get<ArenaFile>().LastPlaces[list] = player.Standing(list).Place;
            // The first call for a server names the champion; for its other players the stored one
            // is found.
            ChampionOf(player, player.Realm.Season().Number, list, player.Realm.Ranking(list, player.Server).FirstOrDefault());
        }
    }

    static void Dismiss(Player player)
    {
        var file = player.Get<ArenaFile>();
        // Number is raised only after the break, so the mail names the season just fought. A place
        // without a prize brings no mail.
        foreach (var (list, place) in file.LastPlaces)
            if (player.Realm.PrizeOf(list, place) is { Count: > 0 } prize)
                player.Mail(SeasonMail, [$"{player.Realm.Season().Number}", player.Realm.NameOf(list), $"{place}"], prize);
        // Must come before the figures are wiped, since UnclaimedGrades reads MAX_SEASON_GRADE and
        // GRADE_REWARD_FLAG.
        var left = player.UnclaimedGrades().ConvertAll(static grade => new CommonCostItem(EItemType.REWARD, grade.reward_id, 1));
        if (left.Count > 0)
            player.Mail(GradeMail, ["#1_func_arena"], left);
        file.Defences = [];
        file.Foes = [];
        file.Opponent = 0;
        file.Challenged = 0;
        file.Wins = 0;
        file.Kills = 0;
        file.MostKills = 0;
        EPlayerParam[] figures =
        [
            EPlayerParam.ARENA_SCORE, EPlayerParam.ARENA_RANK, EPlayerParam.MAX_SEASON_GRADE, EPlayerParam.GRADE_REWARD_FLAG,
            EPlayerParam.ARENA_NEW_DEFENCE_COUNT,
        ];
        // Where is lazy: each figure is tested only after those before it are set, so a rank that
        // changes with the wiped score is still seen.
        foreach (var figure in figures.Where(figure => player.Param(figure) != 0))
            player.SetParam(figure, 0);
        MarkResults(player, areSeen: !player.ToPerson().Competes());
        player.Push(new GS2GC_021_067_OnRemoveAllFoe());
        player.Push(new GS2GC_021_068_OnRemoveAllDefenceRecords());
    }

    /// <summary>Once named, a champion stays. A season that no player of the server saw was won by one of its people.</summary>
    static Common_ArenaChampionListItem ChampionOf(Player player, int season, ERankID list, Placed<Person>? first = null)
    {
        var all = player.Realm.Store.Get<ArenaChampions>().All;
        if (all.Find(one => one.List == list && one.Server == player.Server && one.Who.seasonNo == season) is { } known)
            return known.Who;
        // Without a ranked winner, whoever earned most in the list wins; the share of 1 means the
        // whole competition.
        var who = first?.Who ?? player.Realm.People.Of(player.Server).MaxBy(one => one.Earned(list, season, 1))!;
        // The grade comes from the arena score even in the list of kills, whereas the score stored
        // below is that of the list.
        var (score, (gear, level)) = (first != null ? who.ArenaScore() : who.Earned(ERankID.ARENA_SCORE, season, 1), who.Gear());
        // Stored because Earned goes by the person's present level, so a later reckoning could
        // name somebody else.
        all.Add(new(
            list,
            player.Server,
            new(
                season,
                who.Cid,
                who.Name,
                (int)player.Tables.ArenaGrade(score),
                (int)(first?.Score ?? who.Earned(list, season, 1)),
                who.Icon,
                who.IconFrame,
                who.VipLevel,
                gear,
                level)));
        return all[^1].Who;
    }
}
