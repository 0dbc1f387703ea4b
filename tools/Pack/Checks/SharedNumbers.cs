using Protocol;

namespace Pack.Checks;

/// <summary>
/// The members of the enumerations that messages and tables share. Saves, published tables and published modules hold their numbers,
/// and nothing in these tells what a number stood for.
/// </summary>
static class SharedNumbers
{
    public const string ListPath = "src/Protocol/Enums/numbers.txt";

    static readonly Dictionary<string, Dictionary<string, string>> s_all = typeof(EItemType).Assembly.GetTypes()
        .Where(static type => type is { IsEnum: true, IsPublic: true })
        .OrderBy(static type => type.Name, StringComparer.Ordinal)
        .ToDictionary(
            static type => type.Name,
            static type => Enum.GetNames(type).ToDictionary(static name => name, name => $"{Enum.Parse(type, name):D}"));

    /// <summary>A line for each enumeration.</summary>
    public static string Text => string.Concat(
        s_all.Select(static one => $"{one.Key} {string.Join(' ', one.Value.Select(static member => $"{member.Key}={member.Value}"))}\n"));

    /// <returns>The first member of each enumeration whose number stands for something else now.</returns>
    public static IEnumerable<Fault> Compare(WorkTree tree)
    {
        var path = Path.Combine(tree.Root, ListPath);
        foreach (var (at, line) in (File.Exists(path) ? File.ReadAllLines(path) : []).Index())
            if (line.Split(' ') is [var name, .. var members]
                && s_all.TryGetValue(name, out var now)
                && members.Select(static member => member.Split('=')).FirstOrDefault(was => IsChanged(now, was[0], was[1])) is { } first)
                yield return new Fault(
                    ListPath,
                    at + 1,
                    $"{name}.{first[0]} was {first[1]}, which saves and modules hold: each keeps its number, and new ones go last");
    }

    static bool IsChanged(Dictionary<string, string> now, string name, string number) =>
        now.TryGetValue(name, out var today) ? today != number : now.ContainsValue(number);
}
