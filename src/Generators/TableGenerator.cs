/*
 * Turns classes marked as tables into code. Read makes a Row of plain values from the symbols, and
 * Write makes the other half of the partial class from that Row alone. The rows are also
 * collected, once for the manager's fields and its two lists of tables, and once as bare names
 * against which [Ref] attributes are checked. A row with mistakes still gets its code, so that the
 * reported mistake isn't buried under errors about missing members.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Writes the cell reader, the key and the content check of each row class, and the manager's fields.</summary>
[Generator]
public sealed class TableGenerator : IIncrementalGenerator
{
    /// <summary>
    /// Key is the expression that _refId returns, or "" if the class writes _refId by hand. Field
    /// is the manager's field, or null if the attribute names neither List nor Map. What is made
    /// from the table's name, so two classes for one table are reported as Rule.Twice.
    /// </summary>
    sealed record Row(
        string Table, string Type, string Key, string? Field, string Core, bool IsLoaded, bool SharesKeys, EquatableArray<Column> Columns,
        EquatableArray<Children> Children)
        : Declaration($"the table \"{Table}\"", Type);

    /// <summary>
    /// Reader is the expression that turns the cell into the field's value; Check is a whole
    /// statement, or null if nothing needs checking. A column's number is its place in Row.Columns.
    /// </summary>
    sealed record Column(string Name, string Reader, string? Check);

    /// <param name="Parent">The field of a child that holds its parent's key.</param>
    sealed record Children(string Field, string Table, string Type, string Parent, bool MakesParents);

    sealed record Reference(string Table, string Column, Place Place);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var rows = context.Declarations("Tables.TableAttribute", Read);
        context.RegisterSourceOutput(rows, static (output, row) => output.AddSource($"Tables.{row.Type}.g.cs", Write(row)));

        // Only what the manager needs is selected before Collect, so an edit to a row's columns or
        // children leaves these values equal and the manager isn't written anew.
        context.RegisterSourceOutput(
            rows.Select(static (row, _) => (row.Table, row.Type, row.Field, row.Core, row.IsLoaded)).Collect(),
            static (output, all) =>
            {
                // This also holds for no rows at all, so an assembly whose tables have no manager
                // field gets no manager.
                if (all.All(static row => row.Field == null))
                    return;
                // Sorted by ordinal comparison, so that the output depends neither on the order of
                // the files nor on the culture of the machine.
                var inOrder = all.Sort(static (a, b) => string.CompareOrdinal(a.Table, b.Table));
                var source = new SourceText("namespace Tables;");
                using (source.Block("partial class GRefdataCoreMgr"))
                {
                    // Table "hero" of class Hero with List = "heroes" gives: public readonly
                    // QXBasicListRefCore<Hero> heroes = new("hero");
                    foreach (var (table, type, field, core, _) in inOrder)
                        if (field != null)
                            source.Line($"public readonly {core}<{type}> {field} = new(\"{table}\");");
                    source.Line().Line("/// <summary>The tables that are read at the start.</summary>");
                    source.Line("public RefCore[] Loaded() =>").Line("[");
                    foreach (var (_, _, field, _, isLoaded) in inOrder)
                        if (field != null && isLoaded)
                            source.Line($"    {field},");
                    source.Line("];");
                    source.Line().Line("/// <summary>All others, empty: parts of tables, and those that nothing reads.</summary>");
                    source.Line("public static RefCore[] Others() =>").Line("[");
                    // The exact opposite of the condition in Loaded, so that each table is in one
                    // of the two lists and never in both. Change them together. The method is
                    // static and makes new objects, so a table that has a field but isn't loaded
                    // appears here as another object than that field.
                    foreach (var (table, type, field, _, isLoaded) in inOrder)
                        if (field == null || !isLoaded)
                            source.Line($"    new QXBasicListRefCore<{type}>(\"{table}\"),");
                    source.Line("];");
                }
                output.AddSource("GRefdataCoreMgr.g.cs", source.ToString());
            });

        // Wrapped as an EquatableArray to compare by content: while the table names stay the same,
        // no reference is checked again because of them.
        var names = rows.Select(static (row, _) => row.Table).Collect().Select(static (all, _) => new EquatableArray<string>(all));
        var references = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Tables.RefAttribute",
            static (_, _) => true,
            static (node, _) => new Reference(node.Attributes[0].Text(0), node.TargetSymbol.Name, Place.Of(node.Attributes[0])));
        // Each reference is paired with all names, so a renamed table brings up the references
        // that still use the old name.
        context.RegisterSourceOutput(references.Combine(names), static (output, pair) =>
        {
            var (reference, tables) = pair;
            // Rules that name rows stand beside no tables; ./lint looks for theirs.
            if (tables.Count > 0 && !tables.Contains(reference.Table))
                DeclarationExtensions.Report(output, Rule.UnknownTable.At(reference.Place, reference.Column, reference.Table));
        });
    }

    /// <summary>
    /// Builds the model of one row class and never returns null: mistakes are added to the list and
    /// the row goes on with what could be read. The key starts as "", becomes an expression at a
    /// [Key] field, and falls back to "0" where a key is wrong or missing.
    /// </summary>
    static Row? Read(Marked node, List<Mistake> mistakes)
    {
        var type = (INamedTypeSymbol)node.Symbol;
        var attribute = node.Attribute;
        var key = "";
        var columns = new List<Column>();
        var children = new List<Children>();
        // Base classes come first, so inherited fields get the lowest column numbers.
        foreach (var field in type.WithBases().SelectMany(static level => level.GetMembers()).OfType<IFieldSymbol>())
        {
            // Other fields are left out without a mistake, even if they carry an attribute of a
            // column.
            if (field.DeclaredAccessibility != Accessibility.Public || field.IsStatic || field.IsConst || field.IsReadOnly)
                continue;
            // There is no continue here: the key is read from a cell too and becomes a column like
            // the others. If two fields are marked, the later one wins.
            if (field.Has("Tables.KeyAttribute"))
            {
                // An enumeration doesn't convert to long by itself, so a field Kind gives
                // "(long)Kind", while a whole number Id gives just "Id".
                var isEnum = field.Type.TypeKind == TypeKind.Enum;
                key = isEnum ? $"(long){field.Name}" : field.Name;
                if (!isEnum && !CellTypes.IsWhole(field.Type))
                {
                    key = "0";
                    mistakes.Add(Rule.KeyType.At(Place.Of(field), field.Name));
                }
            }
            // A list of children comes from a table of its own and so never becomes a column. The
            // [Parent] member must be declared in the child class itself, as its base classes
            // aren't searched.
            if (field.Attribute("Tables.ChildrenAttribute") is { } part)
            {
                if (CellTypes.Element(field.Type) is { } child
                    && child.GetMembers().FirstOrDefault(static one => one.Has("Tables.ParentAttribute")) is { } parent)
                    children.Add(
                        new Children(field.Name, part.Text(0), child.NameIn("Tables"), parent.Name, part.Named("MakesParents") == "true"));
                else
                    mistakes.Add(Rule.NoChildren.At(Place.Of(field), field.Name));
            }
            else if (CellTypes.Reader(field.Type) is not { } reader)
                mistakes.Add(Rule.NoCellText.At(Place.Of(field), field.Name, field.Type.ToDisplayString()));
            else
                columns.Add(new Column(field.Name, reader, Check(field)));
        }
        // A generator doesn't see its own output, so a _refId found here was written by hand. The
        // key then stays "" and Write adds none.
        if (key == "" && !type.WithBases().Any(static level => level.GetMembers("_refId").Any()))
        {
            key = "0";
            mistakes.Add(Rule.NoKey.At(Place.Of(type), type.Name));
        }
        // List wins if Map is given as well. With neither, the field is null and the core chosen
        // below is not used.
        var list = attribute.Named("List");
        return new Row(
            attribute.Text(0),
            type.Name,
            key,
            list ?? attribute.Named("Map"),
            list == null ? "QXBasicMapRefCore" : "QXBasicListRefCore",
            attribute.Named("NeverLoaded") == null,
            attribute.Named("SharesKeys") != null,
            new(columns),
            new(children));
    }

    /// <summary>
    /// Gives the statement that checks one column, or null. The first match wins: the attributes
    /// come before the type, so a string with [Ref] gets no check for plain text. A list is checked
    /// item by item: Heroes with [Ref("hero")] gives: foreach (var one in Heroes)
    /// check.Ref(nameof(Heroes), "hero", one);
    /// </summary>
    static string? Check(IFieldSymbol field)
    {
        var element = CellTypes.Element(field.Type);
        var value = element == null ? field.Name : "one";
        string? call = null;
        if (field.Attribute("Tables.RefAttribute") is { } reference)
        {
            var by = reference.Named("By") is { } column ? $", \"{column}\"" : "";
            call = $"check.Ref(nameof({field.Name}), \"{reference.Text(0)}\", {value}{by});";
        }
        else if (field.Attribute("Tables.BelowAttribute") is { } limit)
            call = $"check.Below(nameof({field.Name}), {value}, {limit.Code(0)});";
        else if (field.Has("Tables.TextAttribute"))
            call = $"check.Text(nameof({field.Name}), {value});";
        else if ((element ?? field.Type).SpecialType == SpecialType.System_String)
            call = $"check.Plain(nameof({field.Name}), {value});";
        else if ((element ?? field.Type).IsReferenceType)
            call = $"check.Value(nameof({field.Name}), {value});";
        return call == null || element == null ? call : $"foreach (var one in {field.Name}) {call}";
    }

    static string Write(Row row)
    {
        var source = new SourceText("namespace Tables;");
        using (source.Block($"partial class {row.Type} : ITableRow<{row.Type}>"))
        {
            if (row.Key != "")
                source.Line($"public long _refId => {row.Key};").Line();
            source.Line($"static {row.Type} ITableRow<{row.Type}>.Empty {{ get; }} = new();").Line();
            source.Line("static readonly string[] s_columns =");
            // Names and case numbers below come from the same list in the same order: with Id and
            // Name, s_columns[1] is "Name" and case 1 fills Name.
            source.Line($"    [{string.Join(", ", row.Columns.Select(static column => $"\"{column.Name}\""))}];").Line();
            source.Line($"string[] ITableRow<{row.Type}>.Columns => s_columns;").Line();
            using (source.Block($"{row.Type} ITableRow<{row.Type}>.Copy()"))
            {
                source.Line($"var row = ({row.Type})MemberwiseClone();");
                // MemberwiseClone copies only references, so without new lists the copy would add
                // its children to those of the original.
                foreach (var part in row.Children)
                    source.Line($"row.{part.Field} = [];");
                source.Line("return row;");
            }
            source.Line();
            using (source.Block("public void Read(int column, ReadOnlySpan<char> cell)"))
            using (source.Block("switch (column)"))
                for (var i = 0; i < row.Columns.Count; i++)
                    source.Line($"case {i}: {row.Columns[i].Name} = {row.Columns[i].Reader}; break;");
            source.Line();
            using (source.Block("public void Check(IRowCheck check)"))
            {
                if (!row.SharesKeys)
                    source.Line("check.Key(_refId);");
                foreach (var column in row.Columns)
                    if (column.Check != null)
                        source.Line(column.Check);
            }
            if (row.Children.Count > 0)
                WriteChildren(source.Line(), row);
        }
        return source.ToString();
    }

    /// <summary>
    /// Writes one Attach call for each list of children, which passes the child rows, how to get
    /// the parent's key from a child, and how to get the list from a parent.
    /// </summary>
    static void WriteChildren(SourceText source, Row row)
    {
        using (source.Block($"void ITableRow<{row.Type}>.AddChildren(List<{row.Type}> rows, TableTexts texts)"))
            foreach (var (field, table, type, parent, makesParents) in row.Children)
            {
                // With MakesParents and a key Id in class Hero, the call gets one more argument:
                // static id => new Hero { Id = id }. Otherwise it ends after the list.
                var make = makesParents ? $", static id => new {row.Type} {{ {row.Key} = id }}" : "";
                source.Line(
                    $"TableRows.Attach(rows, TableRows.Read<{type}>(\"{table}\", texts(\"{table}\")), "
                        + $"static one => one.{parent}, static row => row.{field}{make});");
            }
    }
}
