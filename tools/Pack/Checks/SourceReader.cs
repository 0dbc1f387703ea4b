using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Pack.Checks;

/// <summary>Reads the program's own sources as the compiler does.</summary>
static class SourceReader
{
    /// <summary>All files below a folder of "src" that hold the word.</summary>
    public static IEnumerable<SyntaxNode> Parsed(this WorkTree tree, string folder, string word = "") =>
        from file in tree.Sources(folder).AsParallel().AsOrdered()
        let text = File.ReadAllText(file)
        where text.Contains(word)
        select CSharpSyntaxTree.ParseText(text, path: Path.GetRelativePath(tree.Root, file)).GetRoot();

    /// <summary>The fields, properties and methods that carry an attribute.</summary>
    public static IEnumerable<MemberDeclarationSyntax> Marked(this WorkTree tree, string folder, string attribute) =>
        tree.Parsed(folder, attribute)
            .SelectMany(static file => file.DescendantNodes(static node => node is not BaseMethodDeclarationSyntax))
            .OfType<MemberDeclarationSyntax>()
            .Where(member => member.AttributeLists.SelectMany(static list => list.Attributes).Any(one => $"{one.Name}" == attribute));

    /// <summary>What the realm's rules with such a mark name of an enumeration, and in which file.</summary>
    public static IEnumerable<(T Member, string File)> Declared<T>(this WorkTree tree, string mark, ICollection<Fault> faults)
        where T : struct, Enum
    {
        foreach (var rule in tree.Marked("Realm", mark))
        {
            var named = Named<T>(rule).ToList();
            if (named.Count == 0)
                faults.Add(rule.Fault($"[{mark}] marks what names no {typeof(T).Name}"));
            foreach (var member in named)
                yield return (member, rule.SyntaxTree.FilePath);
        }
    }

    /// <summary>The members of an enumeration that stand in it.</summary>
    static IEnumerable<T> Named<T>(SyntaxNode node) where T : struct, Enum =>
        node.DescendantNodes().OfType<MemberAccessExpressionSyntax>().Where(static one => $"{one.Expression}" == typeof(T).Name)
            .Select(static one => Enum.Parse<T>(one.Name.Identifier.ValueText));

    public static Fault Fault(this SyntaxNode node, string text) =>
        new(node.SyntaxTree.FilePath, node.GetLocation().GetLineSpan().StartLinePosition.Line + 1, text);
}
