using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>
/// Writes each assembly's Registration class. Every other generator fills in one of its partial methods; a kind
/// that an assembly doesn't declare costs nothing.
/// </summary>
[Generator]
public sealed class RegistrationGenerator : IIncrementalGenerator
{
    /// <summary>One partial method a kind of declaration.</summary>
    public static readonly string[] Kinds =
    [
        "Messages", "Handlers", "Bindings", "Nodes", "Samples", "Pages", "Views", "JumpTargets", "Conditions",
        "Variables", "Effects", "Numbered", "Hearers", "Sums", "Commands", "Upgrades",
    ];

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var registers = context.CompilationProvider.Select(static (code, _) => code.GetTypeByMetadataName("Protocol.Registry") != null);
        context.RegisterSourceOutput(context.RootNamespace().Combine(registers), static (output, assembly) =>
        {
            var (name, isRegistered) = assembly;
            if (!isRegistered)
                return;
            var source = new SourceText($"namespace {name};");
            using (source.Block("public static partial class Registration"))
            {
                using (source.Block("public static void Register(Protocol.Registry registry)"))
                    foreach (var kind in Kinds)
                        source.Line($"{kind}(registry);");
                foreach (var kind in Kinds)
                    source.Line($"static partial void {kind}(Protocol.Registry registry);");
            }
            output.AddSource("Registration.g.cs", source.ToString());
        });
    }
}
