using Microsoft.CodeAnalysis.CSharp.Syntax;
using Realm.Servers;

namespace Pack.Checks;

/// <summary>The rows that the realm's rules ask for by their numbers, marked [Ref], must be there when their time comes.</summary>
static class AskedRowCheck
{
    /// <param name="rows">The keys of each table.</param>
    public static void Run(WorkTree tree, IReadOnlyDictionary<string, HashSet<long>> rows, ICollection<Fault> faults)
    {
        foreach (var asked in tree.Marked("Realm", "Ref").OfType<FieldDeclarationSyntax>())
        {
            var table = asked.DescendantNodes().OfType<AttributeArgumentSyntax>().Select(static one => $"{one}".Trim('"')).First();
            foreach (var one in asked.Declaration.Variables)
                if (!long.TryParse($"{one.Initializer?.Value}", out var number) || rows.GetValueOrDefault(table)?.Contains(number) != true)
                    faults.Add(one.Fault($"{table} has no row {one.Initializer?.Value}"));
        }
        // Each is called by the saying of its number.
        if (rows.GetValueOrDefault("saying") is { Count: > 0 } sayings)
            foreach (var server in GameServers.All.Where(server => !sayings.Contains(server.Id)))
                faults.Add(new Fault("content/tables/login/saying.tsv", 0, $"the server {server.Id} has no name"));
    }
}
