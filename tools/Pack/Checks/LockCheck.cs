using Client.Core;
using Client.Features.City;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Pack.Checks;

/// <summary>A door of the city, a jump and a way to an item must open together if they lead to the same place.</summary>
sealed class LockCheck(WorkTree tree, ICollection<Fault> faults)
{
    const string AlwaysOpen = "CS_V:LVL:1:-1";

    public void Add(SceneObject made, string file)
    {
        foreach (var door in made.GetInChildren<CityEntrance>(includeInactive: true))
            if (QXGame.FunctionOf(door.leadsTo) is var function && function != door.function)
            {
                var line = Array.FindIndex(File.ReadAllLines(Path.Combine(tree.Root, file)), text => text.Contains($"leadsTo=\"{door.leadsTo}\""));
                faults.Add(new Fault(file, line + 1, $"this door asks for {door.function}, and a jump to {door.leadsTo} for {function}"));
            }
    }

    public void Run()
    {
        var conditions = Rows("simp_unlock").ToDictionary(static row => row.Cells["id"], static row => row.Cells["condition_info"]);
        var functions = Rows("func_unlock").ToDictionary(static row => row.Cells["type"], row => LockOf(row));
        foreach (var row in Rows("func_unlock"))
            if (Enum.TryParse<EMainNodeEffectOp>(row.Cells["type"], out var place) && Declared.Registry.Find<JumpTarget>((long)place) != null)
                Compare(row, place);
        foreach (var row in Rows("access"))
            if (Enum.TryParse<EMainNodeEffectOp>(row.Cells["go_to"].Split(':').ElementAtOrDefault(1), out var place))
                Compare(row, place);

        void Compare(TableFile.Row row, EMainNodeEffectOp place)
        {
            var (own, jump) = (LockOf(row), functions.GetValueOrDefault($"{QXGame.FunctionOf(place)}", AlwaysOpen));
            if (own != jump)
                faults.Add(new Fault(row.Place.File, row.Place.Number, $"it opens with {own}, but a jump to {place} with {jump}"));
        }

        string LockOf(TableFile.Row row) => conditions.GetValueOrDefault(row.Cells.GetValueOrDefault("simple_unlock_id", ""), AlwaysOpen);
    }

    IEnumerable<TableFile.Row> Rows(string table) => TableMaker.Files(tree) is var files && files.Contains(table) ? new TableFile(tree, files[table]).Rows : [];
}
