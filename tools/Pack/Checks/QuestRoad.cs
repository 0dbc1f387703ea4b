/*
 * Follows a chain of quests and adds up the experience a player must have gained before each one.
 * Walk yields a quest with its level first, then adds what the quest gives and what its goal
 * demands: a level, or chapters whose battles bring spoils. The tables of levels, battles and
 * rewards are read once and kept.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Pack.Checks;

/// <summary>Tells at which level a player comes to a quest at the least: the quests and battles before it bring experience.</summary>
sealed partial class QuestRoad(WorkTree tree)
{
    /// <summary>What the levels after the first cost.</summary>
    readonly List<long> _prices = [.. TableMaker.Rows(tree, "player_level").Skip(1).Select(static row => Number(row, "exp"))];

    readonly IReadOnlyList<TableFile.Row> _battles = TableMaker.Rows(tree, "chapter_point");

    /// <summary>
    /// An unknown reward id gives an empty group, so its sum is 0.
    /// </summary>
    readonly ILookup<long, long> _spoils = TableMaker.Rows(tree, "reward_item")
        .ToLookup(static row => Number(row, "reward_id"), static row => Experience(row, "certainly_drop_item_count_list"));

    /// <param name="next">The column that leads on from the first row.</param>
    public IEnumerable<(TableFile.Row Quest, int Level)> Walk(string table, string next)
    {
        var rows = TableMaker.RowsByKey(tree, table);
        var experience = 0L;
        // The last chapter whose spoils are counted, so none counts twice: goals of 2 and then 4
        // add chapters 1 and 2, then 3 and 4.
        var chapter = 0L;
        // Remove finds the quest and takes it out, so a chain that leads back to itself ends. It
        // also uses the rows up, so each walk needs a dictionary of its own.
        for (var id = rows.Keys.FirstOrDefault(""); rows.Remove(id, out var quest); id = Cell(quest, next))
        {
            yield return (quest, LevelAt(experience));
            experience += Experience(quest, "item_list");
            if (Cell(quest, "finish_condition").Split(':') is not [_, var goal, var value, ..])
                continue;
            // Who finishes this has reached the level: for 5 the first four prices are the least.
            // Max keeps experience that is already higher.
            if (goal == "LVL")
                experience = Math.Max(experience, _prices.Take(int.Parse(value, CultureInfo.InvariantCulture) - 1).Sum());
            else if (goal == "LAST_PASSED_CHAPTER")
                for (var last = long.Parse(value, CultureInfo.InvariantCulture); chapter < last;)
                    experience += SpoilsOf(++chapter);
        }
    }

    long SpoilsOf(long chapter) =>
        _battles.Where(battle => Number(battle, "chapter_id") == chapter).Sum(battle => _spoils[Number(battle, "reward_id")].Sum());

    /// <summary>
    /// With prices of 100 and 200, 99 is level 1, 100 is level 2 and 300 is level 3. Past the last
    /// price the level stays.
    /// </summary>
    int LevelAt(long experience)
    {
        var level = 1;
        foreach (var price in _prices)
        {
            experience -= price;
            if (experience < 0)
                break;
            level++;
        }
        return level;
    }

    static string Cell(TableFile.Row row, string column) => row.Cells.GetValueOrDefault(column, "");

    static long Number(TableFile.Row row, string column) =>
        long.TryParse(Cell(row, column), CultureInfo.InvariantCulture, out var number) ? number : 0;

    static long Experience(TableFile.Row row, string column) =>
        ExperienceItem().Matches(Cell(row, column)).Sum(static item => long.Parse(item.Groups[1].ValueSpan, CultureInfo.InvariantCulture));

    [GeneratedRegex(@"CURRENCY-5:(\d+)")]
    private static partial Regex ExperienceItem();
}
