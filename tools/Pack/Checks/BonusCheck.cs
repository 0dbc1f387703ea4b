using System.Text.RegularExpressions;
using Protocol;
using Tables;

namespace Pack.Checks;

/// <summary>A property that a table grants, and a share that a window shows, must be read by a rule of the realm.</summary>
sealed partial class BonusCheck
{
    readonly WorkTree _tree;
    readonly HashSet<string> _read;

    /// <param name="named">Properties that rules find in a table.</param>
    public BonusCheck(WorkTree tree, IEnumerable<string> named)
    {
        _tree = tree;
        _read =
        [
            .. named,
            .. tree.Sources("Realm")
                .Concat(tree.Sources("Tables/Lookups"))
                .SelectMany(static file => Word().Matches(File.ReadAllText(file)))
                .Select(static word => word.Value),
        ];
    }

    public EPlayerPropertyType? Unread(PlayerPropertyModifier bonus) =>
        bonus.propertyObjList.Find(one => !_read.Contains($"{one.type}"))?.type;

    public void CheckShares(ISet<string> columns, ICollection<Fault> faults)
    {
        foreach (var file in _tree.Sources("Client/Features"))
            foreach (var (index, line) in File.ReadLines(file).Index())
                foreach (Match share in Share().Matches(line))
                    if (share.Groups[1].Value is var column && columns.Contains(column) && !_read.Contains(column))
                        faults.Add(new Fault(
                            Path.GetRelativePath(_tree.Root, file),
                            index + 1,
                            $"the player reads {column} here, but no rule does"));
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>Of a column, shown in percent. What is called a process only tells how far something is.</summary>
    [GeneratedRegex(@"\.(?!process_)(\w+)(?: / 100f?\b| / 10_000f?\b|\)(?<=Percent\([^()]*\)))")]
    private static partial Regex Share();
}
