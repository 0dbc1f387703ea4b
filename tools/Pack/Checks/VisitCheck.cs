namespace Pack.Checks;

/// <summary>Nothing but an answer closes an event of a visit, so each needs one that everybody can give.</summary>
sealed class VisitCheck(WorkTree tree, ICollection<Fault> faults)
{
    public void Run()
    {
        var free = TableMaker.Rows(tree, "visit_options")
            .Where(static row => $"{row.Cells.GetValueOrDefault("cost_item_list")}{row.Cells.GetValueOrDefault("condition")}" == "")
            .Select(static row => row.Cells.GetValueOrDefault("id")).ToHashSet();
        foreach (var row in TableMaker.Rows(tree, "visit_event_dlg"))
            if (!free.Overlaps((row.Cells.GetValueOrDefault("option_list") ?? "").Split(';')))
                faults.Add(new Fault(row.Place.File, row.Place.Number, "every event needs an option without cost or condition"));
    }
}
