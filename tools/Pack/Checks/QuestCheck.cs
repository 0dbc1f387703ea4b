/*
 * Checks the quest tables against scenes and windows, and the order of their rows. Add must have
 * seen every scene before Run, because Run takes an anchor that isn't gathered yet for a missing
 * one.
 */
using System.Globalization;
using Client.Features.Quests;
using Client.Scenes;
using Engine;

namespace Pack.Checks;

/// <summary>Looks after the places that quests mark, the windows that announce them, and the order of their tables.</summary>
sealed class QuestCheck(WorkTree tree, ICollection<Fault> faults)
{
    readonly HashSet<string> _anchors = [];

    public void Add(SceneObject made) =>
        _anchors.UnionWith(made.GetInChildren<TDAnchor>(includeInactive: true).Select(static anchor => $"{anchor.id}"));

    public void Run(IEnumerable<string> windows)
    {
        // The known names are put in lower case but the cells aren't, so a cell with a capital
        // letter is a fault.
        var names = windows.Select(static name => name.ToLowerInvariant()).Append(MainQuestsInfo.NoWindow).ToHashSet();
        Check("main_quests", "accompany_window_name", name =>
            names.Contains(name) ? null : $"no window '{name}' announces it; write a name in lower case, or none");
        // Names the first missing anchor of a row; the next shows up when that one is there.
        Check("plot_quests", "show_cues_anchor_list", list =>
            list.Split(';', StringSplitOptions.RemoveEmptyEntries).Except(_anchors).FirstOrDefault() is { } id
                ? $"no scene has the anchor {id}"
                : null);
        CheckStart("main_quests", "next_quests_id");
        CheckStart("plot_quests", "next_id");
        var stages = TableMaker.Rows(tree, "quests_step_reward");
        // Pairs each row with the one after it: of the ids 1, 2, 4, 3 the last is reported. Gaps
        // and equal ids pass.
        foreach (var (before, stage) in stages.Zip(stages.Skip(1)))
            if (NumberOf(stage, "id") < NumberOf(before, "id"))
                Report(stage, "a row holds until the next, so they stand in the order of their stages");
    }

    /// <summary>A chain begins with the first row of its table.</summary>
    void CheckStart(string table, string next)
    {
        // A table with fewer than two rows passes. Otherwise the first row must lead on, and no
        // row may lead to it.
        if (TableMaker.Rows(tree, table) is [var first, _, ..] rows
            && (NumberOf(first, next) == 0 || rows.Any(row => NumberOf(row, next) == NumberOf(first, "id"))))
            Report(first, "the first row is where the chain begins, and this one is further on in it or outside");
    }

    void Check(string table, string column, Func<string, string?> faultOf)
    {
        foreach (var row in TableMaker.Rows(tree, table))
            if (faultOf(row.Cells.GetValueOrDefault(column) ?? "") is { } fault)
                Report(row, fault);
    }

    void Report(TableFile.Row row, string text) => faults.Add(new Fault(row.Place.File, row.Place.Number, text));

    /// <summary>
    /// An empty, missing or unreadable cell counts as 0, which CheckStart takes for "leads
    /// nowhere".
    /// </summary>
    static long NumberOf(TableFile.Row row, string column) =>
        long.TryParse(row.Cells.GetValueOrDefault(column), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
