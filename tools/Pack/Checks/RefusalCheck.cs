using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Pack.Checks;

/// <summary>Whatever the realm refuses, the player must be told why.</summary>
static class RefusalCheck
{
    public static void Run(WorkTree tree, TextBook texts, ICollection<Fault> faults)
    {
        foreach (var reasons in tree.Marked("Realm", "Reason").OfType<FieldDeclarationSyntax>())
            foreach (var reason in reasons.Declaration.Variables)
                // Gift codes are refused over a way of their own.
                if ($"{reason.Initializer?.Value}" is var code
                    && !texts.Has($"#0_S2C_Error_{code}")
                    && !texts.Has($"#0_php2c_error_{code}"))
                    faults.Add(reason.Fault($"the refusal {code} has no text #0_S2C_Error_{code} in content/texts"));
    }
}
