namespace Tables;

/// <summary>What client and realm work out alike about the arena.</summary>
public static class ArenaLookups
{
    /// <summary>So many wines of a kind make a better one.</summary>
    public const int WinesToCombine = 3;

    /// <summary>The last grade that the score reaches, and at least the first.</summary>
    public static long ArenaGrade(this GRefdataCoreMgr tables, long score) =>
        tables.arenaGradeRefCore.refList is [var first, ..] and var rows
            ? (rows.TakeWhile(row => row.score <= score).LastOrDefault() ?? first).id
            : 1;

    public static ArenaWineRefObj? WineOf(this GRefdataCoreMgr tables, int family, EQualityType quality) =>
        tables.arenaWineRefCore.getRef(row => row.wine_type == family && row.wine_quality == quality);

    /// <summary>The bit of a grade among the rewards that were taken.</summary>
    public static long GradeBit(long grade) => 1 << (int)(grade % 32);
}
