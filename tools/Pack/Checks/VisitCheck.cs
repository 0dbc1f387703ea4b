namespace Pack.Checks;

/// <summary>Nothing but an answer closes an event of a visit, so each needs one that everybody can give.</summary>
sealed class VisitCheck(WorkTree tree, ICollection<Fault> faults)
{
    public void Run()
    {
        var files = TableMaker.Files(tree);
        var free = (files.Contains("visit_options") ? new TableFile(tree, files["visit_options"]).Rows : [])
            .Where(static row => $"{row.Cells.GetValueOrDefault("cost_item_list")}{row.Cells.GetValueOrDefault("condition")}" == "")
            .Select(static row => row.Cells.GetValueOrDefault("id")).ToHashSet();
        foreach (var row in files.Contains("visit_event_dlg") ? new TableFile(tree, files["visit_event_dlg"]).Rows : [])
            if (!free.Overlaps((row.Cells.GetValueOrDefault("option_list") ?? "").Split(';')))
                faults.Add(new Fault(row.Place.File, row.Place.Number, "every event needs an option without cost or condition"));
    }
}
