/*
 * Compares what goals ask for with what the tables offer. Run looks for goals in the cells of all
 * tables, and Check turns each into deeds and holds its count against _most, which has the totals
 * of deeds that run out. Deeds without such a total are taken as endless and pass. Run then adds
 * up the feats that steps and battles pay and reports each reward that asks for more than the sum.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Protocol;
using Realm.Features.Activities;

namespace Pack.Checks;

/// <summary>
/// Every bar can fill: no goal asks for more of a deed than there is to do, none that begins anew counts only what ends, and the feats of
/// all sources pay for all that they earn.
/// </summary>
sealed partial class GoalCheck(WorkTree tree, ICollection<Fault> faults)
{
    readonly Dictionary<string, TableFile.Row> _counters = TableMaker.RowsByKey(tree, "quests_counter");

    /// <summary>What there is to do of all that ends.</summary>
    readonly Dictionary<string, long> _most = new()
    {
        [$"{ERecordValueType.PLAYER_WIN}"] = TableMaker.Rows(tree, "chapter_point").Count(static row => Cell(row, "next_point_id") != "0"),
        [$"{ERecordValueType.MEET_CONSORT}"] = TableMaker.Rows(tree, "consort").Count,
        [$"{EBattleValueType.LAST_PASSED_CHAPTER}"] = TableMaker.Rows(tree, "chapter").Count,
        [$"{EPlayerValueType.HERO_COUNT}"] = TableMaker.Rows(tree, "hero").Count,
        [$"{EPlayerValueType.LVL}"] = TableMaker.Rows(tree, "player_level").Count,
    };

    public void Run()
    {
        // The raw text is searched first, so that only tables with a goal in them are parsed.
        foreach (var files in TableMaker.Files(tree).Where(files => files.Any(file => Goal().IsMatch(tree.Read(file)))))
            foreach (var row in new TableFile(tree, files).Rows)
                foreach (Match goal in row.Cells.Values.SelectMany(static cell => Goal().Matches(cell)))
                    Check(row, goal.Groups["by"].Value, goal.Groups["what"].Value, Number(goal.Groups["count"].Value));
        // A battle pays for each row of reward_item that shares its reward_id, and two battles
        // with the same reward_id both count.
        var feats = TableMaker.Rows(tree, "achieve_step").Sum(static step => Feats(step, "item_list"))
            + TableMaker.Rows(tree, "chapter_point").Join(
                TableMaker.Rows(tree, "reward_item"),
                static battle => Cell(battle, "reward_id"),
                static spoils => Cell(spoils, "reward_id"),
                static (_, spoils) => Feats(spoils, "certainly_drop_item_count_list")).Sum();
        foreach (var row in TableMaker.Rows(tree, "feats_reward").Where(row => Number(Cell(row, "feats")) > feats))
            Report(row, $"it asks for {Cell(row, "feats")} feats, and all sources together give {feats}");
    }

    /// <summary>
    /// CS_COUNTER:DAILY_QUESTS:7:5 arrives as by DAILY_QUESTS, what 7 and count 5; the forms
    /// without a counter leave "by" empty.
    /// </summary>
    void Check(TableFile.Row row, string by, string what, long count)
    {
        var beginsAnew = by is "DAILY_QUESTS" or "TIME_LIMIT_REWARD";
        // A plain goal names its deed itself, a timed reward takes those its activity counts, and
        // other counters list theirs in a cell. An unknown counter gives none.
        string[] deeds = by switch
        {
            "" => [what],
            "TIME_LIMIT_REWARD" =>
            [
                .. from activity in Timetable.All
                where $"{activity.Id}" == what
                from deed in activity.Counts.Counted()
                select $"{deed}",
            ],
            _ => _counters.TryGetValue(what, out var counter) ? Cell(counter, "deeds").Split(';') : [],
        };
        // Deeds of one counter add up: totals of 20 and 30 allow a count of 50.
        var most = deeds.Sum(deed => _most.GetValueOrDefault(deed));
        // One endless deed is enough to fill the bar, so the goal passes. A total of 0 from an
        // empty table is treated the same way.
        if (most == 0 || deeds.Any(deed => _most.GetValueOrDefault(deed) == 0))
            return;
        // Here the count doesn't matter: once the deeds are used up, the next round can't be
        // filled at all.
        if (beginsAnew)
            Report(row, $"it begins anew, but after {most} times {string.Join(" and ", deeds)} is over for good");
        else if (count > most)
            Report(row, $"it asks for {count} times {string.Join(" and ", deeds)}, and there are only {most}");
    }

    void Report(TableFile.Row row, string text) => faults.Add(new Fault(row.Place.File, row.Place.Number, text));

    static string Cell(TableFile.Row row, string column) => row.Cells.GetValueOrDefault(column, "");

    /// <summary>
    /// Text that is no number throws a FormatException, which ends ContentCheck.Run.
    /// </summary>
    static long Number(string text) => long.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Adds up each match in the cell: CURRENCY-14:30 and CURRENCY-14:5 give 35, and a cell without
    /// one gives 0.
    /// </summary>
    static long Feats(TableFile.Row row, string column) =>
        FeatsItem().Matches(Cell(row, column)).Sum(static item => Number(item.Groups[1].Value));

    /// <summary>A condition on what the player has done or reached; "by" is the kind of counter, if one keeps it.</summary>
    [GeneratedRegex(@"\bCS_(?:RECORD|BATTLE|V|COUNTER:(?<by>\w+)):(?<what>\w+):(?<count>\d+)")]
    private static partial Regex Goal();

    [GeneratedRegex(@"CURRENCY-14:(\d+)")]
    private static partial Regex FeatsItem();
}
