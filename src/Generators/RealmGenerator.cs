/*
 * Turns marked methods into registry.Add calls for four kinds of entry: Hearers, Sums, Commands
 * and Upgrades. A reader for each kind checks the method's shape, adds to the mistakes list and
 * returns null if anything is wrong; otherwise it returns an Entry whose Code is the finished
 * argument list of the call. Hearers and sums share ReadHearer and differ only in the result they
 * demand. Upgrades come from two attributes, which are collected and joined before they are
 * registered, and both end in the Upgrade method.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Registers the realm's rules that hear news, add to sums, obey commands or mend the worlds of older versions.</summary>
[Generator]
public sealed class RealmGenerator : IIncrementalGenerator
{
    sealed record Entry(string What, string Owner, string Code) : Declaration(What, Owner);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        Register("On", "Hearers", static (node, mistakes) => ReadHearer(node, mistakes, "void"));
        Register("Adds", "Sums", static (node, mistakes) => ReadHearer(node, mistakes, "long"));
        Register("Command", "Commands", ReadCommand);
        // Both take their numbers from one row.
        var upgrades = context.Find<Entry>("Realm.Core.UpgradeAttribute", ReadUpgrade).Collect()
            .Combine(context.Find<Entry>("Realm.Storage.FormerlyAttribute", ReadRenaming).Collect());
        Add(context.Declarations(upgrades.SelectMany(static (both, _) => both.Left.AddRange(both.Right))), "Upgrades");

        // The attribute's name is built from the short word: "On" stands for
        // Realm.Core.OnAttribute.
        void Register(string attribute, string kind, System.Func<Marked, List<Mistake>, Entry?> read) =>
            Add(context.Declarations($"Realm.Core.{attribute}Attribute", read), kind);

        void Add(IncrementalValuesProvider<Entry> declarations, string kind) =>
            context.Registered(declarations, kind, static one => $"registry.Add({one.Code});");
    }

    static Entry? ReadHearer(Marked node, List<Mistake> mistakes, string result)
    {
        var method = (IMethodSymbol)node.Symbol;
        if (!method.IsStatic
            || method.Parameters.Length != 2
            || method.Parameters[0].Type.Name is not ("Player" or "Person" or "LocalRealm"))
            mistakes.Add(Rule.NotHearer.At(Place.Of(method), method.Name));
        else if (method.ReturnType.ToDisplayString() != result)
            mistakes.Add(Rule.WrongResult.At(Place.Of(method), method.Name, result));
        // IsHidden stands first so that it runs, and can add to the list, even when there are
        // mistakes already.
        if (method.IsHidden(mistakes) || mistakes.Count > 0)
            return null;
        var owner = Owner(method);
        var subject = method.Parameters[0].Type.NameIn("");
        var news = method.Parameters[1].Type.NameIn("");
        var call = $"{owner}(({subject})subject, ({news})news)";
        // The lambda must return a value for both kinds, so a void method is wrapped in a block
        // that returns 0, while a long result is passed through.
        var body = method.ReturnsVoid ? $"{{ {call}; return 0; }}" : call;
        return new Entry(
            $"{owner}({subject}, {news})",
            owner,
            $"new Realm.Core.Hearer(typeof({subject}), typeof({news}), static (subject, news) => {body})");
    }

    static Entry? ReadCommand(Marked node, List<Mistake> mistakes)
    {
        var method = (IMethodSymbol)node.Symbol;
        // A method without parameters gives null here, which fails the pattern too. Parameters[0]
        // is thus read further down only once it is known to exist.
        if (!method.IsStatic || method.Parameters.FirstOrDefault()?.Type.Name is not ("Player" or "LocalRealm"))
            mistakes.Add(Rule.NotCommand.At(Place.Of(method), method.Name));
        // Runs even after a mistake above, so that bad arguments are reported in the same pass.
        var arguments = ArgumentCode.Of(method, ' ', "throw new System.FormatException(\"too few words\");", mistakes);
        if (method.IsHidden(mistakes) || mistakes.Count > 0)
            return null;
        var word = method.Name.ToLowerInvariant();
        // The first parameter is the subject and not typed by the user, so it is skipped. A method
        // Give(Player player, int item, int count) gives the usage "give ITEM COUNT".
        var usage = string.Join(" ", method.Parameters.Skip(1).Select(static one => one.Name.ToUpperInvariant()).Prepend(word));
        var isForPlayer = method.Parameters[0].Type.Name == "Player" ? "true" : "false";
        var call = Owner(method) + arguments.Call;
        // A void command answers with an empty string. Line breaks inside a statement are indented
        // as well, to keep the generated block even.
        var body = string.Concat(
            arguments.Reads.Append(method.ReturnsVoid ? $"{call};\nreturn \"\";" : $"return {call};")
                .Select(static line => $"    {line.Replace("\n", "\n    ")}\n"));
        return new Entry(
            $"the command \"{word}\"",
            Owner(method),
            $"new Realm.Core.RealmCommand(\"{word}\", \"{usage}\", {node.Attribute.Code(0)}, {isForPlayer}, "
                + $"static (realm, context, given) =>\n{{\n{body}}})");
    }

    static Entry? ReadUpgrade(Marked node, List<Mistake> mistakes)
    {
        var method = (IMethodSymbol)node.Symbol;
        // Any count but one leaves the subject empty, which the check below rejects.
        var subject = method.Parameters.Length == 1 ? method.Parameters[0].Type.Name : "";
        if (!method.IsStatic || subject is not ("Player" or "LocalRealm"))
            mistakes.Add(Rule.NotUpgrade.At(Place.Of(method), method.Name));
        if (method.IsHidden(mistakes) || mistakes.Count > 0)
            return null;
        // An upgrade of a Player is run over all the players of the realm; one of a LocalRealm
        // takes the realm itself, so the bare method name will do.
        var run = subject == "Player" ? $"static realm => realm.Players.All.ForEach({Owner(method)})" : Owner(method);
        return Upgrade(node, Owner(method), run);
    }

    /// <summary>Counts among the upgrades, since programs of before can't read the new name.</summary>
    static Entry ReadRenaming(Marked node, List<Mistake> mistakes) =>
        Upgrade(node, $"{node.Symbol.ContainingSymbol.Name}.{node.Symbol.Name}", "static _ => { }");

    /// <summary>
    /// The number is part of What as well as of Code. For number 7 and owner A.B the code begins:
    /// 7, new Realm.Core.Upgrade("A.B", and ends with the run argument.
    /// </summary>
    static Entry Upgrade(Marked node, string owner, string run) =>
        new($"the upgrade {node.Attribute.Code(0)}", owner, $"{node.Attribute.Code(0)}, new Realm.Core.Upgrade(\"{owner}\", {run})");

    static string Owner(IMethodSymbol method) => $"{method.ContainingType.NameIn("")}.{method.Name}";
}
