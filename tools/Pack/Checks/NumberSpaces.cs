/*
 * Prints, for each space of numbers, which owner holds which blocks. The outer Write gathers pairs
 * of owner and number from message sources, saved upgrades, texts, pictures and tables, and hands
 * them to the inner Write. That one has Blocks sort and join them, then prints a line for each
 * owner. The owner is the feature folder for pictures and tables, and the file name for messages
 * and refusals.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Pack.Checks;

/// <summary>
/// Tells which numbers belong to which feature, in all spaces that features share: whoever adds something sees the next free
/// one.
/// </summary>
static partial class NumberSpaces
{
    /// <summary>A feature takes numbers in blocks. What lies farther apart than this, or than a thousandth, is another block.</summary>
    const long WidestGap = 50;

    /// <summary>
    /// First and Last are both taken; numbers between them may be free.
    /// </summary>
    sealed record Block(string Owner, long First, long Last)
    {
        public override string ToString() => First == Last ? $"{First}" : $"{First}..{Last}";
    }

    public static void Write(WorkTree tree, TextWriter output)
    {
        Write("groups of messages: [Message(GROUP, ...)]", SourceNumbers(tree));
        Write("upgrades: [Upgrade(NUMBER)], [Formerly(NUMBER, ...)]", SavedNames.Numbers);
        Write("refusals: #0_S2C_Error_CODE in content/texts", Numbers(tree, "texts", "*.tsv", RefusalText()));
        // The name of a picture list must be a plain number, as long.Parse throws on anything
        // else.
        foreach (var kind in (string[])["sprites", "textures"])
            Write($"pictures: {kind}/NUMBER.tsv", PictureMaker.Lists(tree).Where(file => file.Contains($"/{kind}/"))
                .Select(static file => (Owner(file), long.Parse(Path.GetFileNameWithoutExtension(file), CultureInfo.InvariantCulture))));
        // A table with files of a single owner isn't shared and is left out. Rows cuts "content/"
        // off the paths, since Owner looks for "tables" as the first part.
        foreach (var table in TableMaker.Files(tree)
            .Where(static table => table.Select(Owner).Distinct().Count() > 1)
            .OrderBy(static table => table.Key))
            Write(table.Key == "red" ? "badges: table red" : $"table {table.Key}", Rows(new TableFile(tree, table)));

        void Write(string space, IEnumerable<(string Owner, long Number)> numbers)
        {
            // Groups stand in the order of their first block, so owners are listed by their lowest
            // number. An empty space must return here, because Max below throws on an empty list.
            var owners = Blocks(numbers).GroupBy(static block => block.Owner).ToList();
            if (owners.Count == 0)
                return;
            var width = owners.Max(static owner => owner.Key.Length);
            output.WriteLine(space);
            foreach (var owner in owners)
                output.WriteLine($"  {owner.Key.PadRight(width)}  {string.Join(", ", owner)}");
            output.WriteLine();
        }
    }

    /// <summary>In their order. No block runs over a number of another feature.</summary>
    static List<Block> Blocks(IEnumerable<(string Owner, long Number)> numbers)
    {
        // Sorting comes first, since a number is compared just with the block before it. After 60,
        // 110 of the same owner joins (a gap of 50), but 111 begins a new block. At 200000 a gap
        // of 200 still joins. For a 1, a 2, b 3, a 4 the result is a 1..2, b 3, a 4.
        var blocks = new List<Block>();
        foreach (var (owner, number) in numbers.Distinct().OrderBy(static one => one.Number))
            if (blocks.LastOrDefault() is { } last
                && last.Owner == owner
                && number - last.Last <= Math.Max(WidestGap, number / 1000))
                blocks[^1] = last with { Last = number };
            else
                blocks.Add(new(owner, number, number));
        return blocks;
    }

    /// <summary>A table of one row has no numbers to share.</summary>
    static IEnumerable<(string, long)> Rows(TableFile table) =>
        from row in table.Rows
        let id = row.Cells.Values.FirstOrDefault("")
        where table.Rows.Count > 1 && long.TryParse(id, CultureInfo.InvariantCulture, out _)
        select (Owner(row.Place.File["content/".Length..]), long.Parse(id, CultureInfo.InvariantCulture));

    /// <summary>
    /// Reads the files directly in the folder, not those in folders below it.
    /// </summary>
    static IEnumerable<(string, long)> SourceNumbers(WorkTree tree) =>
        from file in Directory.EnumerateFiles(Path.Combine(tree.Root, "src", "Protocol", "Messages"), "*.cs")
        from match in MessageNumber().Matches(File.ReadAllText(file))
        select (Path.GetFileNameWithoutExtension(file), Number(match));

    static IEnumerable<(string, long)> Numbers(WorkTree tree, string folder, string pattern, Regex number) =>
        from file in tree.Files(folder, pattern)
        from match in number.Matches(tree.Read(file))
        select (Path.GetFileNameWithoutExtension(file), Number(match));

    /// <summary>
    /// The pattern must have its digits in the first group.
    /// </summary>
    static long Number(Match match) => long.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture);

    /// <summary>"tables/arena/red.tsv" belongs to arena.</summary>
    static string Owner(string file) => file.Split('/') is ["tables", var feature, ..] ? feature : "all";

    /// <summary>
    /// Finds numbers written as digits; a group given by a constant isn't seen.
    /// </summary>
    [GeneratedRegex(@"\[Message\((\d+),")]
    private static partial Regex MessageNumber();

    /// <summary>
    /// Multiline lets ^ match at each line, and the tab makes sure that the code ends there:
    /// "#0_S2C_Error_12" and a tab give 12.
    /// </summary>
    [GeneratedRegex(@"^#0_(?:S2C|php2c)_error_(\d+)\t", RegexOptions.Multiline | RegexOptions.IgnoreCase)]
    private static partial Regex RefusalText();
}
