/*
 * Checks that jumps declared in the client can be reached, and that switches for closing a
 * function have something to close. Run first gathers the jumps that content or code names, the
 * nodes that code creates with the place where it does, and the functions that client code closes
 * with. It then compares each declaration marked JumpTarget with these and with s_idle, adding to
 * the closing names on the way. What those still lack of FunctionSwitches.Names at the end is a
 * fault too.
 */
using System.Text.RegularExpressions;
using Client.Core;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Protocol;
using Realm.Shared;

namespace Pack.Checks;

/// <summary>
/// Players come to wherever a jump leads: content or code names the jump, or opens the same view without it. And what the game's
/// operators can close does close.
/// </summary>
sealed partial class JumpCheck(WorkTree tree, ICollection<Fault> faults)
{
    /// <summary>Nothing leads there, and this is why.</summary>
    static readonly Dictionary<EMainNodeEffectOp, string> s_idle = new()
    {
        [EMainNodeEffectOp.BATTLE] = "battles begin in the briefing",
        [EMainNodeEffectOp.HERO_DRAW_CARD_LOW_MATCH] = "players walk to the lanterns over the square",
        [EMainNodeEffectOp.HOTFIX_PAGE_EXT] = "for windows that are published in a bundle of their own",
        [EMainNodeEffectOp.TRIBE_DISPATCH] = "no view lies behind it; published tables may name it",
    };

    public void Run()
    {
        var named = Named();
        var opened = Opened().ToLookup(static one => one.Node, static one => one.Place);
        // Grows in the loop below by the names and functions of jumps, so the switches can be
        // judged just after it.
        var closing = Closing();
        foreach (var target in tree.Marked("Client", "JumpTarget"))
        {
            // A Click mark is enough. Otherwise a node of the target must be created somewhere
            // else too: a method that makes the node itself would else count as its own way in.
            var isLed = Marks(target, "Click").Any() || Nodes(target).Any(node => opened[node].Any(place => place != PlaceOf(target)));
            foreach (var mark in Marks(target, "JumpTarget"))
            {
                var op = Enum.Parse<EMainNodeEffectOp>(Argument(mark).Split('.')[^1]);
                // Equal answers are the fault. BATTLE stands in s_idle, so true == true once
                // something leads there; a jump that is neither led to nor listed gives false ==
                // false.
                if ((isLed || named.Contains($"{op}")) == s_idle.ContainsKey(op))
                    faults.Add(mark.Fault(
                        s_idle.TryGetValue(op, out var reason)
                            ? $"something leads to {op} by now, though {nameof(JumpCheck)} says: {reason}"
                            : $"nothing leads to {op}: give players a way, or {nameof(JumpCheck)} the reason why there is none"));
                // A jump asks whether it is closed, a button that opens the same doesn't.
                if (!Marks(target, "Click").Any())
                    closing.UnionWith([$"{op}", $"{QXGame.FunctionOf(op)}"]);
            }
        }
        // With no closing name found at all the switches aren't judged, or each of them would be
        // reported.
        foreach (var name in closing.Count > 0 ? FunctionSwitches.Names.Except(closing) : [])
            faults.Add(new Fault(
                "src/Realm/Shared/FunctionSwitches.cs",
                0,
                $"{name} can be closed, but nothing closes with it: let its page say ClosesWith, or take it from the names"));
    }

    /// <summary>The functions that pages and rules of the client close with.</summary>
    HashSet<string> Closing() =>
        [
            .. tree.Sources("Client").Select(File.ReadAllText)
                .SelectMany(static text => Closer().Matches(text).Select(static one => one.Groups[1].Value)),
        ];

    /// <summary>The jumps that content or code names; what only sorts them leads nobody there.</summary>
    HashSet<string> Named() =>
        [
            .. tree.Files("", "*.tsv").Concat(tree.Files("", "*.xml")).AsParallel()
                .SelectMany(file => Way().Matches(tree.Read(file)).Select(static way => way.Groups[1].Value)),
            .. from file in Code("EMainNodeEffectOp.")
                from name in file.DescendantNodes().OfType<MemberAccessExpressionSyntax>()
                where $"{name.Expression}" == nameof(EMainNodeEffectOp)
                    && !name.Ancestors().Any(static one => one is AttributeSyntax or ImplicitElementAccessSyntax)
                select name.Name.Identifier.ValueText,
        ];

    /// <summary>The nodes that code opens, with the member that does.</summary>
    IEnumerable<(string Node, string Place)> Opened() =>
        from file in Code("new GQueue")
        from made in file.DescendantNodes().OfType<ObjectCreationExpressionSyntax>()
        select ($"{made.Type}", PlaceOf(made.FirstAncestorOrSelf<MemberDeclarationSyntax>()!));

    IEnumerable<SyntaxNode> Code(string word) =>
        tree.Parsed("Client", word).Where(static file => !file.SyntaxTree.FilePath.Contains("Devtools"));

    /// <summary>What the jump opens.</summary>
    static IEnumerable<string> Nodes(MemberDeclarationSyntax target) =>
        target is BaseTypeDeclarationSyntax type
            ? Marks(type, "Node").Select(static mark => Argument(mark).Trim('"')).Append(type.Identifier.ValueText)
            : target.DescendantNodes().OfType<ObjectCreationExpressionSyntax>().Select(static made => $"{made.Type}");

    /// <summary>
    /// Compares the name as the source spells it: Click matches [Click], but not [ClickAttribute].
    /// </summary>
    static IEnumerable<AttributeSyntax> Marks(MemberDeclarationSyntax member, string name) =>
        member.AttributeLists.SelectMany(static list => list.Attributes).Where(mark => $"{mark.Name}" == name);

    /// <summary>
    /// Gives source text, so a string keeps its quotes and Nodes trims them. The mark must have an
    /// argument.
    /// </summary>
    static string Argument(AttributeSyntax mark) => $"{mark.ArgumentList!.Arguments[0]}";

    /// <summary>
    /// Path and offset tell apart two members of one file, even on one line.
    /// </summary>
    static string PlaceOf(SyntaxNode member) => $"{member.SyntaxTree.FilePath}:{member.SpanStart}";

    /// <summary>
    /// Reads plain text, so the spacing counts: "ClosesWith = EFunctionType.TIME_LIMIT_REWARD"
    /// gives TIME_LIMIT_REWARD.
    /// </summary>
    [GeneratedRegex(@"(?:ClosesWith = |Closed\()EFunctionType\.(\w+)")]
    private static partial Regex Closer();

    /// <summary>
    /// Three spellings give the same name: C_UI_MAIN_NODE_SHOW:BATTLE, leadsTo="BATTLE" and
    /// op="BATTLE" are all BATTLE.
    /// </summary>
    [GeneratedRegex("""(?:C_UI_MAIN_NODE_SHOW:|leadsTo="|op=")(\w+)""")]
    private static partial Regex Way();
}
