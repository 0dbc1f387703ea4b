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

    /// <summary>The members of an enumeration that stand in it.</summary>
    public static IEnumerable<T> Named<T>(this SyntaxNode node) where T : struct, Enum =>
        node.DescendantNodes().OfType<MemberAccessExpressionSyntax>().Where(static one => $"{one.Expression}" == typeof(T).Name)
            .Select(static one => Enum.Parse<T>(one.Name.Identifier.ValueText));

    public static Fault Fault(this SyntaxNode node, string text) =>
        new(node.SyntaxTree.FilePath, node.GetLocation().GetLineSpan().StartLinePosition.Line + 1, text);
}
