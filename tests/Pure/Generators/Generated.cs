using System.Reflection;
using Generators;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using SourceText = Microsoft.CodeAnalysis.Text.SourceText;

namespace Tests;

/// <summary>Compiles a few lines with all of our generators and the checks of window messages and refusals, as a build does.</summary>
sealed class Generated
{
    static readonly CSharpParseOptions s_options = new(LanguageVersion.Preview);

    static readonly MetadataReference[] s_references =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
            .Split(Path.PathSeparator)
            .Select(path => MetadataReference.CreateFromFile(path)),
    ];

    GeneratorDriver _driver;
    Compilation _compilation;
    Dictionary<string, SourceText> _sources = [];

    public Generated(string source, string assembly = "Sample")
    {
        var generators = typeof(Rule).Assembly.GetTypes().Where(type => type.IsDefined(typeof(GeneratorAttribute), false))
            .Select(type => ((IIncrementalGenerator)Activator.CreateInstance(type)!).AsSourceGenerator());
        _driver = CSharpGeneratorDriver.Create(generators, parseOptions: s_options);
        _compilation = CSharpCompilation.Create(
            assembly,
            [Parse("Implicit.cs", "global using System; global using System.Collections.Generic;"), Parse("Test.cs", source)],
            s_references,
            new(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable, allowUnsafe: true));
        Run();
    }

    /// <summary>What the generators and then the compiler found wrong, as "GAME001: message".</summary>
    public string[] Errors { get; private set; } = [];

    /// <summary>The names of the files that the last run wrote anew.</summary>
    public string[] Rewritten { get; private set; } = [];

    /// <summary>Changes the source as a keystroke does.</summary>
    public void Edit(string old, string now)
    {
        var tree = _compilation.SyntaxTrees.Last();
        _compilation = _compilation.ReplaceSyntaxTree(tree, Parse(tree.FilePath, tree.ToString().Replace(old, now)));
        Run();
    }

    /// <summary>The built assembly, ready to run.</summary>
    public Assembly Load()
    {
        var bytes = new MemoryStream();
        Assert.Empty(
            _compilation.AddSyntaxTrees(_driver.GetRunResult().GeneratedTrees)
                .Emit(bytes)
                .Diagnostics.Where(one => one.Severity == DiagnosticSeverity.Error));
        return Assembly.Load(bytes.ToArray());
    }

    void Run()
    {
        _driver = _driver.RunGeneratorsAndUpdateCompilation(_compilation, out var all, out var found);
        var analyzed = all.WithAnalyzers([new MessageAnalyzer(), new ReasonAnalyzer()]).GetAnalyzerDiagnosticsAsync().Result;
        Errors =
        [
            .. found.Concat(all.GetDiagnostics())
                .Concat(analyzed)
                .Where(one => one.Severity == DiagnosticSeverity.Error)
                .Select(one => $"{one.Id}: {one.GetMessage()}"),
        ];
        var sources = _driver.GetRunResult().Results.SelectMany(result => result.GeneratedSources)
            .ToDictionary(source => source.HintName, source => source.SourceText);
        Rewritten = [.. sources.Where(source => _sources.GetValueOrDefault(source.Key) != source.Value).Select(source => source.Key)];
        _sources = sources;
    }

    static SyntaxTree Parse(string path, string text) => CSharpSyntaxTree.ParseText(text, s_options, path);
}
