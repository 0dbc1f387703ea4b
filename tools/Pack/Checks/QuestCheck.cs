using Client.Features.Quests;
using Client.Scenes;
using Engine;

namespace Pack.Checks;

/// <summary>Looks after the places that quests mark and the windows that announce them.</summary>
sealed class QuestCheck(WorkTree tree, ICollection<Fault> faults)
{
    readonly HashSet<string> _anchors = [];

    public void Add(SceneObject made) =>
        _anchors.UnionWith(made.GetInChildren<TDAnchor>(includeInactive: true).Select(static anchor => $"{anchor.id}"));

    public void Run(IEnumerable<string> windows)
    {
        var names = windows.Select(static name => name.ToLowerInvariant()).Append(MainQuestsInfo.NoWindow).ToHashSet();
        Check("main_quests", "accompany_window_name", name =>
            names.Contains(name) ? null : $"no window '{name}' announces it; write a name in lower case, or none");
        Check("plot_quests", "show_cues_anchor_list", list =>
            list.Split(';', StringSplitOptions.RemoveEmptyEntries).Except(_anchors).FirstOrDefault() is { } id
                ? $"no scene has the anchor {id}"
                : null);
    }

    void Check(string table, string column, Func<string, string?> faultOf)
    {
        foreach (var row in TableMaker.Rows(tree, table))
            if (faultOf(row.Cells.GetValueOrDefault(column) ?? "") is { } fault)
                faults.Add(new Fault(row.Place.File, row.Place.Number, fault));
    }
}
