namespace Realm.Features.Activities;

/// <summary>An activity's place in the calendar. Days count from the world's first, so every new realm begins alike.</summary>
/// <param name="Id">Of its row in "activity_main".</param>
/// <param name="FirstDay">It starts at that midnight, and again after so many days.</param>
/// <param name="RunMs">From the start to the end.</param>
/// <param name="PayMs">From the end to the close.</param>
/// <param name="Counts">What its counter and its rankings go by.</param>
public sealed record Fixture(long Id, int FirstDay, int EveryDays, long RunMs, long PayMs = 0, Tally Counts = Tally.None)
{
    /// <summary>The items of the bag that go when it closes.</summary>
    public long[] Keepsakes { get; init; } = [];

    /// <summary>What a player must have opened; until then it is hidden from them.</summary>
    public EFunctionType Needs { get; init; }

    /// <summary>From the least score on, the reward that is mailed at its end. The activity's page names the same.</summary>
    public (long Score, long RewardId)[] Bands { get; init; } = [];

    /// <summary>
    /// The present opening, or the next one if the last has closed. What has begun keeps its times when the calendar changes.
    /// </summary>
    public Opening Now(LocalRealm realm) =>
        realm.Begun(this) is not { } last ? Next(realm, null) : last.CloseMs > realm.Clock.NowMs ? last : Next(realm, last);

    /// <summary>The one that follows. Where the calendar was changed it may begin late, once the last has closed.</summary>
    public Opening Next(LocalRealm realm, Opening? last)
    {
        var round = (long)Math.Floor((realm.Clock.Day - realm.Calendar.FirstDay - FirstDay) / (double)EveryDays);
        var next = Numbered(realm, round);
        while (next.CloseMs <= realm.Clock.NowMs || next.StartMs < last?.EndMs)
            next = Numbered(realm, ++round);
        return last == null ? next : next with { Number = last.Number + 1 };
    }

    /// <summary>As the calendar has it.</summary>
    public Opening Numbered(LocalRealm realm, long number)
    {
        var day = realm.Calendar.FirstDay + FirstDay + number * EveryDays;
        var end = After(RunMs);
        // Players read the date of the end, which is to be the last day. Some time passes until they are told how long it still is.
        if (RunMs % Period.Day == 0 && RunMs < EveryDays * Period.Day)
            end -= Period.Minute;
        return new(realm, this, number, realm.Clock.StartOf(day), end, PayMs == 0 ? end : After(RunMs + PayMs));

        // Whole days end at a midnight also where the clocks are put forward or back.
        long After(long ms) => realm.Clock.StartOf(day + ms / Period.Day) + ms % Period.Day;
    }
}

/// <summary>One run of an activity.</summary>
public sealed record Opening(LocalRealm Realm, Fixture Fixture, long Number, long StartMs, long EndMs, long CloseMs)
{
    public long Id => Fixture.Id;
    public ActivityMainRefObj Row => Realm.Tables.activityMainRefCore.Row(Id);
    public bool IsRunning => Status == EActivityStatus.START;

    /// <summary>It runs, or pays out.</summary>
    public bool IsOn => Status is EActivityStatus.START or EActivityStatus.END;

    public EActivityStatus Status
    {
        get
        {
            if (Realm.Clock.NowMs is var now && now < StartMs)
                return EActivityStatus.UN_START;
            if (now < EndMs)
                return EActivityStatus.START;
            return now < CloseMs ? EActivityStatus.END : EActivityStatus.CLOSE;
        }
    }

    public IEnumerable<ERankID> Rankings =>
        new[] { Row.rank_id, Row.alliance_rank_id }.Where(static id => id != 0).Select(static id => (ERankID)id);

    public bool Is(ECommonActivityType kind) => Row.activity_type_id == (long)kind;

    public long MomentOf(EActivityStatus status) =>
        status switch
        {
            EActivityStatus.START => StartMs,
            EActivityStatus.END => EndMs,
            _ => CloseMs,
        };

    /// <summary>Exact, for players read its date: a second before midnight is another day.</summary>
    public long MsToStart => StartMs - Realm.Clock.NowMs;

    /// <summary>Clients round up to whole seconds, so a moment that has passed lies at least one behind.</summary>
    public long MsTo(EActivityStatus status) =>
        MomentOf(status) - Realm.Clock.NowMs is var left && left > 0 ? left : Math.Min(left, -Period.Second);
}

/// <summary>When each activity runs. On any day there are the festival and three timed rewards, two races run and one pays out.</summary>
public static class Timetable
{
    [Ref("activity_main")] public const long Festival = 3001;

    const long Hour = Period.Hour, Day = Period.Day;

    sealed record Times(long Number, long StartMs, long EndMs, long CloseMs);

    sealed class BegunOpenings
    {
        /// <summary>The latest of each activity.</summary>
        public SortedDictionary<long, Times> All = [];
    }

    public static IReadOnlyList<Fixture> All { get; } =
    [
        // The hunting shop never shuts.
        new(1, 0, 28, 28 * Day),
        // The hosts of banquets are ranked by the week.
        new(4801, 0, 7, 7 * Day),
        // The world boss keeps hours of its own; this holds its ranking.
        new(4201, 0, 28, 28 * Day),
        new(Festival, 0, 7, 6 * Day + 12 * Hour, 11 * Hour, Tally.Score)
        {
            Keepsakes = [9001, 9002],
            Bands = [(1, 3001), (500, 3002), (2000, 3003)],
        },
        new(3011, 0, 8, 6 * Day, Counts: Tally.CrystalsSpent) { Needs = EFunctionType.STORE },
        new(3012, -2, 8, 6 * Day, Counts: Tally.Deeds),
        new(3013, -4, 8, 6 * Day, Counts: Tally.GoldSpent),
        new(3014, 2, 8, 6 * Day, Counts: Tally.Logins),
        // The arena's seasons, too, begin every twelve days: its race keeps off the rest between them.
        .. Race(3021, -2, Tally.Power, Tally.Power),
        .. Race(3022, 1, Tally.Duels, Tally.Duels, EFunctionType.ARENA),
        .. Race(3023, -8, Tally.Chapter, Tally.Battles),
        .. Race(3024, -5, Tally.Intimacy, Tally.Intimacy),
    ];

    /// <summary>A race and its stage rewards.</summary>
    static Fixture[] Race(long id, int firstDay, Tally counts, Tally stages, EFunctionType needs = EFunctionType.RUSH_RANK)
    {
        var race = new Fixture(id, firstDay, 12, 6 * Day, 3 * Day, counts) { Needs = needs };
        return [race, race with { Id = id + 10, PayMs = 0, Counts = stages }];
    }

    /// <summary>Those that the tables know.</summary>
    public static IEnumerable<Fixture> Fixtures(this LocalRealm realm) =>
        All.Where(one => realm.Tables.activityMainRefCore.getRef(one.Id) != null);

    /// <summary>Those that run or pay out.</summary>
    public static List<Opening> Activities(this LocalRealm realm) =>
        [.. realm.Fixtures().Select(one => one.Now(realm)).Where(static one => one.IsOn)];

    /// <summary>Whether its rankings bring anything.</summary>
    public static bool Pays(long activity) => All.Any(one => one.Id == activity && one.PayMs > 0);

    /// <summary>Its present opening or the next; null for an activity that has none.</summary>
    public static Opening? Activity(this LocalRealm realm, long id) => realm.Fixtures().FirstOrDefault(one => one.Id == id)?.Now(realm);

    /// <summary>The latest opening that has begun, with the times that it had then.</summary>
    internal static Opening? Begun(this LocalRealm realm, Fixture fixture) =>
        realm.Store.Peek<BegunOpenings>().All.GetValueOrDefault(fixture.Id) is { } times
            ? new(realm, fixture, times.Number, times.StartMs, times.EndMs, times.CloseMs)
            : null;

    internal static void Begin(this Opening opening) =>
        opening.Realm.Store.Get<BegunOpenings>().All[opening.Id] = new(opening.Number, opening.StartMs, opening.EndMs, opening.CloseMs);

    [Command("moves the clock to so many seconds before an activity's next START, END or CLOSE, as 3021 END 60")]
    internal static void Near(LocalRealm realm, long activity, EActivityStatus status, int seconds)
    {
        var opening = realm.Activity(activity) ?? throw new FormatException($"{activity} is no activity");
        if (opening.MsTo(status) < 0)
            opening = opening.Fixture.Next(realm, opening);
        realm.Clock.MoveOn(Math.Max(0, opening.MsTo(status) - seconds * Period.Second));
    }
}
