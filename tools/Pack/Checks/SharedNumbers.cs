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

    /// <returns>What is wrong with the first member of each enumeration whose number stands for something else now.</returns>
    public static IEnumerable<Fault> Compare(WorkTree tree)
    {
        var path = Path.Combine(tree.Root, ListPath);
        foreach (var (at, line) in (File.Exists(path) ? File.ReadAllLines(path) : []).Index())
            if (line.Split(' ') is [var name, .. var members]
                && s_all.TryGetValue(name, out var now)
                && members.Select(member => Change(now, member.Split('='))).FirstOrDefault(static change => change != null) is { } first)
                yield return new Fault(ListPath, at + 1, $"{name}.{first}");
    }

    /// <returns>Null for a member that has kept its number, or is gone with it.</returns>
    static string? Change(Dictionary<string, string> now, string[] member)
    {
        var (name, number) = (member[0], member[1]);
        if (now.TryGetValue(name, out var today))
            return today == number ? null
                : $"{name} was {number} and is {today}, but saves and modules hold its number: each keeps its own, and new ones go last";
        return now.FirstOrDefault(one => one.Value == number).Key is { } other
            ? $"{name} was {number}, which is {other} now: new ones go last, and one that only got another name gets it in this line, too"
            : null;
    }
}
