using Engine;
using Pack.Models;
using Tables;

namespace Pack;

/// <summary>Makes the model of an actor from each line under "actors" and the pattern that the line names.</summary>
static class FighterMaker
{
    const string Flat = "flat";

    sealed record Line(GActorIndex Index, TableFile.Row Row, string File)
    {
        public string PicturesPath => $"models/{Index.objName}.qpk";
    }

    public static IEnumerable<ObjectMaker.Source> Sources(WorkTree tree) =>
        from line in Lines(tree)
        let pattern = ContentFault.At(line.Row.Place, () => tree.Read($"actors/{Cell(line, "like")}.xml"))
        select new ObjectMaker.Source(line.Index.assetPath, line.Index.objName, Fill(pattern, line), line.File, line.Row.Place.Number);

    /// <summary>The pictures of the flat ones.</summary>
    public static IEnumerable<Job> Jobs(WorkTree tree) =>
        from line in Lines(tree)
        where Cell(line, "like") == Flat
        let sources = (string[])
            [Cell(line, "mesh"), Cell(line, "attack", "attack"), Cell(line, "friend_dye", "#C8483C"), Cell(line, "enemy_dye", "#4C86C0")]
        select new Job("game/" + line.PicturesPath, sources, bundle => FlatFigure.Paint(
            Path.GetFileName(sources[0]), sources[1], Color.Parse(sources[2]), Color.Parse(sources[3]), line.PicturesPath, bundle));

    static IEnumerable<Line> Lines(WorkTree tree)
    {
        foreach (var file in tree.Files("actors", "*.tsv"))
            foreach (var row in new TableFile(tree, [file]).Rows)
            {
                var index = new GActorIndex();
                index.ParseFromString(row.Cells.GetValueOrDefault("actor") ?? throw row.Place.Fault("'actor' is missing"));
                yield return new(index, row, file);
            }
    }

    /// <summary>On one line, so that what is wrong in it is reported for the line that it came from.</summary>
    static string Fill(string pattern, Line line) => Gaps.Fill(
        pattern.ReplaceLineEndings(" "),
        (name, otherwise) => name == "pictures" ? FlatFigure.Describe(line.PicturesPath) : Cell(line, name, otherwise));

    static string Cell(Line line, string column, string? otherwise = null) =>
        line.Row.Cells.GetValueOrDefault(column) is { Length: > 0 } cell
            ? cell
            : otherwise ?? throw line.Row.Place.Fault($"'{column}' is missing");
}
