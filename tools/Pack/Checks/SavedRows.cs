using System.Globalization;
using Protocol;
using Realm.Core;
using Realm.Shared;
using Tables;

namespace Pack.Checks;

/// <summary>
/// The rows whose numbers saves hold, and the keys of texts. What is gone would be lost to every player, or become whatever takes its
/// number.
/// </summary>
static class SavedRows
{
    public const string ListPath = "src/Realm/Storage/rows.txt";

    /// <summary>Those of what players own, and a few others.</summary>
    static readonly string[] s_tables =
    [
        .. Enum.GetValues<EItemType>()
            .Where(static type => Belonging.Of(type) is not (null or Rewards))
            .Select(ItemTables.TableOf)
            .OfType<string>()
            .Concat(["achieve", "child_image_info", "child_talent", "child_title", "mail", "saying"])
            .Distinct()
            .Order(StringComparer.Ordinal),
    ];

    /// <summary>A line each, as an upgrade names them in its Retires.</summary>
    public static List<string> Read(WorkTree tree) =>
    [
        .. s_tables
            .SelectMany(table => TableMaker.Rows(tree, table), LineOf)
            .Concat(SavedTexts.Read(tree))
            // What nothing names any more may still stand in older letters.
            .Concat(SavedTexts.Authored(tree).Intersect(Listed(tree)))
            .Distinct()
            .Order(StringComparer.Ordinal),
    ];

    public static string[] Listed(WorkTree tree) =>
        Path.Combine(tree.Root, ListPath) is var path && File.Exists(path) ? File.ReadAllLines(path) : [];

    /// <returns>What is gone.</returns>
    /// <param name="added">The new ones.</param>
    public static List<Fault> Compare(WorkTree tree, out List<string> added)
    {
        var saved = Listed(tree);
        var rows = Read(tree);
        added = [.. rows.Except(saved)];
        var known = rows.Concat(SavedNames.Retired).ToHashSet();
        return
        [
            .. from line in saved.Index()
               where !known.Contains(line.Item)
               select new Fault(ListPath, line.Index + 1, $"{line.Item} is gone, but {(line.Item.StartsWith(SavedTexts.Mark)
                   ? "letters and chronicles in saves may show it: keep the key, or let an [Upgrade] Rewrite it there"
                   : "saves may hold it: keep it, or let an [Upgrade] take it back")} and name it in its Retires"),
            .. Renaming(tree, [.. added]),
        ];
    }

    /// <summary>The realm's people draw their names from all up to the last that there was when their world began.</summary>
    static IEnumerable<Fault> Renaming(WorkTree tree, HashSet<string> added) =>
        from kind in Naming.Kinds
        let names = TableMaker.Rows(tree, "saying")
            .Where(row => row.Cells["use"] == $"{kind}")
            .ToLookup(row => added.Contains(LineOf("saying", row)))
        let last = names[false].Select(NumberOf).DefaultIfEmpty().Max()
        from name in names[true]
        where NumberOf(name) < last
        select new Fault(
            name.Place.File,
            name.Place.Number,
            $"this name would give everybody in the worlds that there are another one: take a number above {last}");

    static string LineOf(string table, TableFile.Row row) => $"{table} {row.Cells.Values.First()}";

    static long NumberOf(TableFile.Row row) => long.Parse(row.Cells.Values.First(), CultureInfo.InvariantCulture);
}
