using Generators;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using SourceText = Microsoft.CodeAnalysis.Text.SourceText;

namespace Tests;

public sealed class LayerTests
{
    const string Order = "# two folders\nNet  below\nUI  on top\nNet -> Allowed  for a reason";

    const string Upper = """
        class Window { public static int Count; }
        class Allowed { }
        class MarkAttribute : System.Attribute { }
        partial class Game { public void Open() { } partial void Draw() => Open(); }
        static class Helpers { public static void Grey(this string text) { } extension(string text) { public int Width => 1; } }
        """;

    [Theory]
    [InlineData("Net", "Window field;", "Net may not use 'Window' of UI")]
    [InlineData("Net", "void M() => new Game().Open();", "Net may not use 'Open' of UI")]
    [InlineData("Net", "void M() => \"\".Grey();", "Net may not use 'Grey' of UI")]
    [InlineData("Net", "int M() => \"\".Width;", "Net may not use 'Width' of UI")]
    [InlineData("Net", "[Mark] int field;", "Net may not use 'MarkAttribute' of UI")]
    [InlineData("Misc", "", "The folder Misc has no place")]
    [InlineData("Net", "Allowed field; int Window; int M() => Window; void Open() => Open();", null)]
    [InlineData("UI", "Window field; void M() => new Game().Open();", null)]
    public async Task A_use_may_only_run_downwards(string folder, string members, string? refusal)
    {
        var compilation = CSharpCompilation.Create(
            "Sample",
            [
                File("Net/Game", "partial class Game { partial void Draw(); void Tick() => Draw(); }"),
                File("UI/Upper", Upper),
                File($"{folder}/User", $"class User {{ {members} }}"),
            ],
            [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)]);

        var found = await compilation.WithAnalyzers([new LayerAnalyzer()], new AnalyzerOptions([new OrderFile()]))
            .GetAnalyzerDiagnosticsAsync();

        if (refusal == null)
            Assert.Empty(found);
        else
            Assert.StartsWith(refusal, Assert.Single(found).GetMessage());
    }

    static SyntaxTree File(string name, string text) =>
        CSharpSyntaxTree.ParseText(text, new(LanguageVersion.Preview), $"/client/{name}.cs");

    sealed class OrderFile : AdditionalText
    {
        public override string Path => "/client/layers.txt";
        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(Order);
    }
}
