namespace Realm.Features.Arena;

sealed class ArenaFile
{
    public List<Common_ArenaDefenceRecord> Defences = [];
    public List<Common_ArenaFoeInfo> Foes = [];
    public List<Common_WineInfo> Wines = [];
    public long LastDefence, LastWine, Opponent;

    /// <summary>Who was challenged last, when, and how many of their heroes fell.</summary>
    public long Challenged;
    public int ChallengedAt, ChallengeKills;

    /// <summary>Wins and kills since the last defeat, and the most of such kills in this season.</summary>
    public int Wins, Kills, MostKills;

    /// <summary>When the last competition ended.</summary>
    public SortedDictionary<ERankID, int> LastPlaces = [];

    public bool IsWatched;
}

/// <summary>How often the player has beaten whom today.</summary>
sealed class ArenaDay : DailyFile
{
    public SortedDictionary<long, int> Wins = [];

    protected override void Begin(Player player) => Wins.Clear();
}

/// <summary>The season that runs, or in a break the one before.</summary>
sealed class ArenaSeason
{
    static readonly ArenaSeasonRefObj s_plan = new();

    public int Number;
    public long StartMs;

    /// <summary>Whether masters win points as such. They don't in a season that an earlier version began: no place is lost by it.</summary>
    public bool HasMasters;

    /// <summary>What the realm's own people have won from players and lost to them.</summary>
    public SortedDictionary<long, int> Shifts = [];

    /// <summary>From the start.</summary>
    public static long CloseMs => s_plan.continued_days * Period.Day;
    public static long EndMs => CloseMs + s_plan.settling_offset_h * Period.Hour;
    public static long NextMs => CloseMs + s_plan.reset_days * Period.Day + s_plan.start_offset_h * Period.Hour;
}
