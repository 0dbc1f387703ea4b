using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Protocol;
using Tables;

namespace Pack.Checks;

/// <summary>A property that a table grants, and a share that a window shows, must be read by a rule of the realm.</summary>
sealed class BonusCheck
{
    readonly WorkTree _tree;
    readonly HashSet<string> _read;

    /// <param name="named">Properties that rules find in a table.</param>
    public BonusCheck(WorkTree tree, IEnumerable<string> named)
    {
        _tree = tree;
        _read =
        [
            .. named,
            .. tree.Parsed("Realm")
                .Concat(tree.Parsed("Tables/Lookups"))
                .SelectMany(static file => file.DescendantTokens())
                .Where(static word => word.IsKind(SyntaxKind.IdentifierToken))
                .Select(static word => word.ValueText),
        ];
    }

    public EPlayerPropertyType? Unread(PlayerPropertyModifier bonus) =>
        bonus.propertyObjList.Find(one => !_read.Contains($"{one.type}"))?.type;

    public void CheckShares(ISet<string> columns, ICollection<Fault> faults)
    {
        foreach (var node in _tree.Parsed("Client/Features").SelectMany(static file => file.DescendantNodes()))
            if (ShareIn(node) is MemberAccessExpressionSyntax { Name.Identifier.ValueText: var column }
                // This only tells how far something is.
                && !column.StartsWith("process_")
                && columns.Contains(column)
                && !_read.Contains(column))
                faults.Add(node.Fault($"the player reads {column} here, but no rule does"));
    }

    /// <summary>What is shown in percent.</summary>
    static ExpressionSyntax? ShareIn(SyntaxNode node) => node switch
    {
        BinaryExpressionSyntax { Left: var share, Right: LiteralExpressionSyntax { Token.Value: 100 or 100f or 10_000f } }
            when node.IsKind(SyntaxKind.DivideExpression) => share,
        InvocationExpressionSyntax { ArgumentList.Arguments: [var share, ..] } call
            when $"{call.Expression}" == "Percent" => share.Expression,
        _ => null
    };
}
