using System.Globalization;
using System.Text.RegularExpressions;

namespace Pack.Checks;

/// <summary>
/// Tells which numbers belong to which feature, in all spaces that features share: whoever adds something sees the next free
/// one.
/// </summary>
static partial class NumberSpaces
{
    /// <summary>A feature takes numbers in blocks. What lies farther apart than this is another block.</summary>
    const long WidestGap = 50;

    public static void Write(WorkTree tree, TextWriter output)
    {
        Write("groups of messages ([Message(group, ...)])", SourceNumbers(tree));
        Write("refusals (#0_S2C_Error_... in content/texts)", Numbers(tree, "texts", "*.tsv", RefusalText()));
        foreach (var kind in (string[])["sprites", "textures"])
            Write($"pictures: {kind}", tree.Files("", "*.tsv").Where(PictureMaker.IsList).Where(file => file.Contains($"/{kind}/"))
                .Select(static file => (Owner(file), long.Parse(Path.GetFileNameWithoutExtension(file), CultureInfo.InvariantCulture))));
        foreach (var table in TableMaker.Files(tree)
            .Where(static table => table.Select(Owner).Distinct().Count() > 1)
            .OrderBy(static table => table.Key))
            Write($"table {table.Key}", Rows(new TableFile(tree, table)));

        void Write(string space, IEnumerable<(string Owner, long Number)> numbers)
        {
            output.WriteLine($"\n{space}");
            var owners = numbers.GroupBy(static one => one.Owner, static one => one.Number).OrderBy(static owner => owner.Min());
            foreach (var owner in owners)
                output.WriteLine($"  {owner.Key,-12} {string.Join(", ", Blocks(owner.Distinct().Order()))}");
        }
    }

    /// <summary>"1..8" for numbers that stand close together.</summary>
    static IEnumerable<string> Blocks(IEnumerable<long> numbers)
    {
        var blocks = new List<(long First, long Last)>();
        foreach (var number in numbers)
            if (blocks.Count > 0 && number - blocks[^1].Last <= WidestGap)
                blocks[^1] = (blocks[^1].First, number);
            else
                blocks.Add((number, number));
        return blocks.Select(static block => block.First == block.Last ? $"{block.First}" : $"{block.First}..{block.Last}");
    }

    static IEnumerable<(string, long)> Rows(TableFile table) =>
        from row in table.Rows
        let id = row.Cells.Values.FirstOrDefault("")
        where long.TryParse(id, CultureInfo.InvariantCulture, out _)
        select (Owner(row.Place.File["content/".Length..]), long.Parse(id, CultureInfo.InvariantCulture));

    static IEnumerable<(string, long)> SourceNumbers(WorkTree tree) =>
        from file in Directory.EnumerateFiles(Path.Combine(tree.Root, "src", "Protocol", "Messages"), "*.cs")
        from match in MessageNumber().Matches(File.ReadAllText(file))
        select (Path.GetFileNameWithoutExtension(file), Number(match));

    static IEnumerable<(string, long)> Numbers(WorkTree tree, string folder, string pattern, Regex number) =>
        from file in tree.Files(folder, pattern)
        from match in number.Matches(tree.Read(file))
        select (Path.GetFileNameWithoutExtension(file), Number(match));

    static long Number(Match match) => long.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture);

    /// <summary>"tables/arena/red.tsv" belongs to arena.</summary>
    static string Owner(string file) => file.Split('/') is ["tables", var feature, ..] ? feature : "all";

    [GeneratedRegex(@"\[Message\((\d+),")]
    private static partial Regex MessageNumber();

    [GeneratedRegex(@"^#0_S2C_Error_(\d+)\t", RegexOptions.Multiline)]
    private static partial Regex RefusalText();
}
