/*
 * Lets the realm's own people act in alliances, driven by events. Joining leads to Welcome, which
 * greets the player or, for one who leads, sets off Gather a little later; applying leads through
 * AnswerSoon to Answer. Bustle runs on the pulse for alliances with a player online, while PassDay
 * and PassWeek cover every alliance on servers that have players. Work, Attract, Promote and
 * Answer are the shared steps. Applications and promotions are left alone wherever a player leads.
 */
using Realm.Features.Chat;
using Realm.Features.Social;

namespace Realm.Features.Alliance;

/// <summary>What the realm's people do in their alliances. They throw dice of their own, so that it changes nobody's luck.</summary>
static class AllianceLife
{
    /// <summary>
    /// Bustle looks at BustleSeconds only when PresenceSeconds has come round, so keep it a
    /// multiple: 150 is every thirtieth round of 5.
    /// </summary>
    const int AnswerMs = 4000, FirstApplicantsMs = 6000, FirstApplicants = 3, MostApplicants = 5, BustleSeconds = 150, PresenceSeconds = 5;
    [Ref("saying")] const long Greeting = 3071;

    /// <summary>
    /// Carries the id and not the alliance, which is looked up again when the delay is over.
    /// </summary>
    internal sealed record ApplicationRead(long Alliance);

    internal sealed record WordSpreads;

    public static void AnswerSoon(Player player, AllianceFile alliance) => player.After(AnswerMs, new ApplicationRead(alliance.Id));

    /// <summary>
    /// Much can happen during the delay: the alliance may be gone, or the application dropped
    /// because the player joined elsewhere. Both are checked anew, and then nothing happens.
    /// </summary>
    [On]
    internal static void Answer(Player player, ApplicationRead news)
    {
        if (player.Realm.EditAlliances(player.Server).Find(one => one.Id == news.Alliance) is { } alliance
            && alliance.Applicants.ContainsKey(player.Cid))
            Answer(alliance, player.Cid);
    }

    /// <summary>
    /// Admit raises the news after adding the member, so the alliance is there. A player who joins
    /// under another player gets neither a greeting nor applicants.
    /// </summary>
    [On]
    internal static void Welcome(Player player, AllianceJoined news)
    {
        var alliance = player.Alliance()!;
        if (IsLedByPeople(alliance))
            Say(alliance, alliance.Leader, Phrase.Of(Greeting, player.Name));
        else if (alliance.Leader.Cid == player.Cid)
            player.After(FirstApplicantsMs, new WordSpreads());
    }

    [On]
    internal static void Gather(Player player, WordSpreads news)
    {
        // The alliance is asked for again each round, in case the player has left. The number in
        // the label gives each round dice of its own.
        for (var i = 0; i < FirstApplicants && player.Alliance() is { } alliance; i++)
            Attract(alliance, Person.DiceOf(alliance.Id, $"applicant {i}"));
    }

    /// <summary>What a player can watch happening.</summary>
    [On]
    internal static void Bustle(LocalRealm realm, Pulse pulse)
    {
        // Presence needn't be compared on every pulse.
        if (!pulse.Every(PresenceSeconds))
            return;
        // Several players may share an alliance; Distinct keeps it from being handled once for
        // each of them.
        foreach (var alliance in realm.Players.Online.Select(static player => player.Alliance()).OfType<AllianceFile>().Distinct())
        {
            // Picks only those whose presence differs from what was last told, so flipping the
            // flag brings it up to date and each change is pushed once.
            foreach (var member in alliance.Members.Where(one => one.IsOnline != (alliance.Who(one).SecondsAway() == 0)))
            {
                member.IsOnline = !member.IsOnline;
                alliance.TellOf(member);
            }
            Promote(alliance);
            if (!pulse.Every(BustleSeconds))
                continue;
            // The second is part of the label, so that each bustle throws differently.
            var dice = Person.DiceOf(alliance.Id, $"bustle {realm.Second()}");
            // New applicants come only if some player here has the right to review them.
            if (alliance.Members.Except(People(alliance)).Any(one => alliance.Rights(one).is_review_apply))
                Attract(alliance, dice);
            // With nobody online to be busy, only this alliance is passed over.
            if (dice.Pick(People(alliance).Where(static one => one.IsOnline)) is not { } busy)
                continue;
            Work(alliance, busy, dice, realm.Clock.Day, tasks: 1);
            if (dice.Next(3) == 0)
                Say(alliance, busy, dice.Pick(realm.Tables.Sayings(ESayingUse.ALLIANCE_TALK))!.Say());
        }
    }

    /// <summary>Each does at midnight what the day has left undone.</summary>
    [On]
    internal static void PassDay(LocalRealm realm, DayBegins news)
    {
        // Also reaches alliances without any player, as long as a player lives on their server.
        foreach (var alliance in Lively(realm))
        {
            var dice = Person.DiceOf(alliance.Id, $"day {realm.Clock.Day}");
            foreach (var member in People(alliance))
            {
                // The clock already shows the new day, so the work is done for the day before: who
                // devoted then doesn't do so again. Up to three tasks each would be a flood of
                // pushes, hence Quietly.
                alliance.Quietly(() => Work(alliance, member, dice, realm.Clock.Day - 1, tasks: 3));
                // Cleared so that devotion made up for yesterday doesn't count for the new day.
                member.DevotedDay = 0;
            }
            alliance.EditsToday = 0;
            // Comes before the applications: if one of the realm's people takes over from an
            // absent player, those waiting are answered the same night.
            ReplaceAbsentLeader(alliance);
            // A copy, because each answer removes the applicant from the dictionary.
            alliance.Applicants.Keys.ToList().ForEach(cid => Answer(alliance, cid));
            Promote(alliance);
        }
    }

    [On]
    internal static void PassWeek(LocalRealm realm, WeekBegins news)
    {
        foreach (var alliance in Lively(realm))
        {
            alliance.SettleWeek();
            // A player's own notice is never overwritten. The number passed changes from week to
            // week and differs between alliances.
            if (IsLedByPeople(alliance))
                alliance.Announce(alliance.Leader, OldAlliances.Notice(realm.Tables, alliance.Id + realm.Clock.Week));
        }
    }

    /// <summary>
    /// Brings one person who is free, either into this alliance, onto its list of applicants, or to
    /// a rival. Nothing happens when it is full, five already wait, or nobody is free.
    /// </summary>
    static void Attract(AllianceFile alliance, Random dice)
    {
        var realm = alliance.Realm;
        if (!alliance.HasRoom
            || alliance.Applicants.Count >= MostApplicants
            || dice.Pick(realm.People.Of(Alliances.ServerOf(alliance.Id)).Where(IsFree)) is not { } who)
            return;
        // People spread. If all came to a player's alliance, it would soon win every contest between them.
        var rival = realm.EditAlliances(Alliances.ServerOf(alliance.Id))
            .Where(one => one != alliance && one.HasRoom && IsLedByPeople(one))
            .MaxBy(static one => one.Power);
        // A rival with 12 members takes the person from an alliance of 15; at 15 each they come
        // here. Without a rival the comparison is false.
        if (rival?.Members.Count < alliance.Members.Count)
            rival.Admit(who);
        else if (alliance.IsFreeToJoin)
            alliance.Admit(who);
        else
            alliance.AddApplicant(who);

        // Keeps a person from being in two alliances, or from applying twice to the same one.
        bool IsFree(Person one) => realm.ReadAllianceOf(one.Cid) == null && !alliance.Applicants.ContainsKey(one.Cid);
    }

    static bool IsLedByPeople(AllianceFile alliance) => alliance.Who(alliance.Leader).Player == null;
    /// <summary>
    /// A new list on each call, so callers may change members while walking it.
    /// </summary>
    static List<Member> People(AllianceFile alliance) => alliance.Members.FindAll(one => alliance.Realm.Players.Find(one.Cid) == null);
    /// <summary>
    /// Takes the servers of all players, online or not. It goes through EditAlliances because the
    /// callers change what they get.
    /// </summary>
    static List<AllianceFile> Lively(LocalRealm realm) =>
        [.. realm.Players.All.Select(static player => player.Server).Distinct().SelectMany(realm.EditAlliances)];
    static void Say(AllianceFile alliance, Member member, string text) =>
        alliance.Who(member).Post(ChatRules.AllianceChannel(alliance.Id), Words.Of(text));

    /// <summary>Accepts or refuses an applicant, unless a player leads the alliance and has to decide.</summary>
    static void Answer(AllianceFile alliance, long cid)
    {
        if (!IsLedByPeople(alliance))
            return;
        // Asked for each applicant: when several are answered in a row, the first fill the places
        // and the rest are refused. Accept alone would fail on a full alliance.
        if (alliance.HasRoom)
            alliance.Accept(alliance.Realm.People.Find(cid)!);
        else
            alliance.Refuse(cid);
    }

    /// <summary>
    /// Does one member's share: at most one oblation, perhaps an offering, then up to the given
    /// number of tasks. Oblations are weighted by the inverse of add_devote, so one worth 10 comes
    /// about five times as often as one worth 50; Max avoids dividing by zero.
    /// </summary>
    static void Work(AllianceFile alliance, Member member, Random dice, long day, int tasks)
    {
        var tables = alliance.Tables;
        // Splits the tasks in two: those under true count oblations and advance only through one,
        // those under false can be done directly.
        var kinds = alliance.Tables.allianceTaskTypeRefCore.refList.ToLookup(static row =>
            row.need_type == EAllianceValueType.ALLIANCE_OBLATION_COUNT);
        // The dearer an oblation, the rarer.
        if (member.DevotedDay != day
            && dice.Pick(tables.allianceOblationRefCore.refList, static row => Chance.Always / Math.Max(1, row.add_devote)) is { } oblation)
        {
            alliance.Devote(member, oblation);
            kinds[true].ToList().ForEach(task => alliance.Count(member, task, 1));
        }
        // An even chance, and one to three pieces, as the upper bound is excluded.
        if (!alliance.IsFlameHighest && dice.Next(2) == 0 && dice.Pick(tables.bagItemForAllianceCore.makeNewAllRefList()) is { } item)
            alliance.Offer(member, item, dice.Next(1, 4));
        // The same task may be drawn more than once, each time for one or two. Stops early if
        // there is no such task.
        for (; tasks > 0 && dice.Pick(kinds[false]) is { } task; tasks--)
            alliance.Count(member, task, dice.Next(1, 3));
    }

    /// <summary>
    /// Raises players only, and never to leader. The realm's own people keep their seats.
    /// </summary>
    static void Promote(AllianceFile alliance)
    {
        if (!IsLedByPeople(alliance))
            return;
        foreach (var member in alliance.Members.Except(People(alliance)).Where(static one => one.Position > EPositionType.DEPUTY_LEADER))
        {
            // The position must be better than the present one, paid for in devotion and still
            // free: with 800 devotion, one that needs 500 will do and one that needs 1000 won't.
            // Seats are counted afresh for each member, as the one before may have taken the last.
            var earned = alliance.Tables.alliancePositionRefCore.getRef(row =>
                row.position_type > EPositionType.LEADER
                && row.position_type < member.Position
                && row.need_contribution <= member.Devotion
                && alliance.HasSeat(row.position_type));
            if (earned != null)
                alliance.Appoint(member, earned.position_type);
        }
    }

    static void ReplaceAbsentLeader(AllianceFile alliance)
    {
        // Also replaces a player. The highest position comes first, then the most devotion,
        // negated because the smallest wins: of 300 and 700, -700 is the smaller. If all are
        // absent the leader stays.
        if (IsAbsent(alliance.Leader)
            && alliance.Members.Where(one => !IsAbsent(one)).MinBy(static one => (one.Position, -one.Devotion)) is { } heir)
            alliance.HandOver(heir);

        // Both sides are brought to the unit of Period before they are compared, one from seconds
        // and the other from days.
        bool IsAbsent(Member member) =>
            alliance.Who(member).SecondsAway() * Period.Second >= alliance.Tables.general!.auto_transfer_days * Period.Day;
    }
}
