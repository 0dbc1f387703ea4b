using System.Reflection;
using System.Text.RegularExpressions;
using Tables;

namespace Pack.Checks;

/// <summary>
/// The keys of texts that letters and chronicles hold: those that the realm's rules take from tables, or name themselves.
/// </summary>
static partial class SavedTexts
{
    /// <summary>Before a key in the list of <see cref="SavedRows"/>.</summary>
    public const string Mark = "text ";

    public static IEnumerable<string> Read(WorkTree tree) =>
        Columns()
            .SelectMany(column => TableMaker.Rows(tree, column.Table).Select(row => row.Cells.GetValueOrDefault(column.Name, "")))
            .Concat(tree.Sources("Realm").Select(File.ReadAllText))
            .SelectMany(static text => Key().Matches(text).Select(static key => Mark + key.Value));

    /// <summary>All that there are.</summary>
    public static IEnumerable<string> Authored(WorkTree tree) =>
        TextFile.Files(tree).SelectMany(file => TextFile.Read(tree, file)).Select(static row => Mark + row.Key);

    /// <summary>The columns with keys that the realm reads.</summary>
    static IEnumerable<(string Table, string Name)> Columns() =>
        from member in RealmCode.Members
        where member.GetCustomAttribute<TextAttribute>() != null
        let table = member.DeclaringType!.GetCustomAttribute<TableAttribute>()
        where table != null
        select (table.Name, member.Name);

    /// <summary>A whole cell, one of a list, or a word of the code. Nobody keeps what a refusal says.</summary>
    [GeneratedRegex("""(?<=^|[;|"])#1_\w+(?=$|[;|"])""")]
    private static partial Regex Key();
}
