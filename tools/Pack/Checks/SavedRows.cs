using Protocol;
using Realm.Shared;
using Tables;

namespace Pack.Checks;

/// <summary>The rows whose numbers saves hold. What is gone would be lost to every player, or become whatever takes its number.</summary>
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
            .SelectMany(table => TableMaker.Rows(tree, table), static (table, row) => $"{table} {row.Cells.Values.First()}")
            .Order(StringComparer.Ordinal),
    ];

    /// <returns>What is gone.</returns>
    /// <param name="added">The new ones.</param>
    public static List<Fault> Compare(WorkTree tree, out List<string> added)
    {
        var path = Path.Combine(tree.Root, ListPath);
        var saved = File.Exists(path) ? File.ReadAllLines(path) : [];
        var rows = Read(tree);
        added = [.. rows.Except(saved)];
        var known = rows.Concat(SavedNames.Upgrades.SelectMany(static one => one.Retires)).ToHashSet();
        return
        [
            .. from line in saved.Index()
               where !known.Contains(line.Item)
               select new Fault(
                   ListPath,
                   line.Index + 1,
                   $"{line.Item} is gone, but saves may hold it: keep it, or let an [Upgrade] take it back and name it in its Retires"),
        ];
    }
}
