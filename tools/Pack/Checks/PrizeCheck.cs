/*
 * Gathers the rank lists that get paid, from the marks [Pays] in code and from activities that the
 * Timetable pays, then reports lists in comm_rank_reward that aren't among them. On the way it
 * reports activities without a line in the Timetable.
 */
using Protocol;
using Realm.Features.Activities;

namespace Pack.Checks;

/// <summary>Each list with prizes must be one that a rule of the realm pays, and each activity have its place in the calendar.</summary>
sealed class PrizeCheck(WorkTree tree, ICollection<Fault> faults)
{
    public void Run()
    {
        // Ids are kept as text, in the form that the cells of the tables have.
        var paid = tree.Declared<ERankID>("Pays", faults).Select(static list => $"{(long)list.Member}").ToHashSet();
        foreach (var activity in TableMaker.Rows(tree, "activity_main"))
        {
            var id = long.Parse(activity.Cells["id"]);
            if (Timetable.Pays(id))
                paid.UnionWith([activity.Cells.GetValueOrDefault("rank_id", ""), activity.Cells.GetValueOrDefault("alliance_rank_id", "")]);
            if (Timetable.All.All(one => one.Id != id))
                faults.Add(new Fault(
                    activity.Place.File,
                    activity.Place.Number,
                    $"the Timetable has no line for {id}: it never begins, and who plays in it now gets nothing"));
        }
        // Has to follow the loop above, which completes the paid lists. A list with many rows is
        // reported once, at its first.
        foreach (var prize in TableMaker.Rows(tree, "comm_rank_reward").DistinctBy(static row => row.Cells["rank_id"]))
            if (!paid.Contains(prize.Cells["rank_id"]))
                faults.Add(new Fault(
                    prize.Place.File,
                    prize.Place.Number,
                    $"no rule pays the list {prize.Cells["rank_id"]}: none marked [Pays] names that ERankID"));
    }
}
