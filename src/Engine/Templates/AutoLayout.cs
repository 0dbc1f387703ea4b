/*
 * Turns the planned fields of a binding into XML elements of the template language, ready to stand
 * beside what a designer wrote. Place sorts the field names by FieldKinds.Of, then strings
 * together the entries of tab-like lists, the body from Page or Cell, and last what Floating lays
 * over or under it. Nearly all elements come from Make, and the id it sets carries the field's
 * name. No state is kept between calls. The body is built lazily, so going through the result
 * twice builds new elements.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Gives every field of a binding that a template leaves out a sensible place, by its type and name, so that each window
/// works before anyone has designed it.
/// </summary>
static class AutoLayout
{
    const int PartsInRow = 4;

    /// <summary>The width of a dialog's inside, and what a letter takes of it.</summary>
    const float Room = 840, Letter = 17;

    /// <summary>Of parts in a list whose length the file doesn't say.</summary>
    const int Several = 3;

    /// <param name="isCell">An item of a list, where things lie beside each other.</param>
    /// <param name="hasContent">The file holds something itself: then only what is left over is added below.</param>
    public static IEnumerable<XElement> Place(IEnumerable<PlannedField> fields, bool isCell, bool hasContent)
    {
        // Kept as a list because the fields are gone through twice: for the lookup here and for
        // the entries below.
        var all = fields.ToList();
        // A lookup gives an empty sequence for a kind that no field has, so the loops over kinds
        // need no check, and names of one kind keep the order of their fields.
        var kinds = all.ToLookup(FieldKinds.Of, static field => field.Name);
        var made = isCell ? Cell(kinds, hasContent) : Page(kinds, hasContent);
        // Entries works from the field itself, since it needs the type of the records, and the
        // lookup holds only names.
        return all.Where(static field => FieldKinds.Of(field) == FieldKind.Entries).Select(Entries).Concat(made).Concat(Floating(kinds));
    }

    /// <summary>A list of tabs or the like has one for each member of the enumeration that its records name.</summary>
    static XElement Entries(PlannedField field)
    {
        // Relies on a field of this kind having an element type for which FieldKinds finds a part;
        // the "!" checks nothing at run time.
        var type = Expander.Element(field.Type)!;
        var part = FieldKinds.PartOf(type)!.Name;
        var member = FieldPlan.Of(type).Fields.FirstOrDefault(static one => one.Type.IsEnum);
        // Without an enumeration the repeated name only serves as a count, and gives three entries
        // alike. With one, members NONE, Bag and Shop give two entries, in the order of their
        // values, as Enum.GetNames sorts them.
        var names = member == null ? Enumerable.Repeat(part, Several)
            : Enum.GetNames(member.Type).Where(static name => !name.Equals("NONE", StringComparison.OrdinalIgnoreCase));
        return Make("row", null, names.Select(name =>
        {
            // A member's name is lowered as a whole and not split into words: DailyTask ends in
            // "dailytask", where Caption would go through WordsOf.
            var caption = member == null ? Caption(part) : Texts.Words + name.ToLowerInvariant();
            var entry = Make("entry", null, [Make("part", part, ("grow", "1"), ("text", caption))], ("of", field.Name));
            // The entry states its member under the name of the record's enum field, so that each
            // can be told from its neighbours.
            if (member != null)
                entry.SetAttributeValue(member.Name, name);
            return entry;
        }));
    }

    /// <summary>
    /// The order of the blocks is the order of the elements, so moving one moves its fields on the
    /// page.
    /// </summary>
    static IEnumerable<XElement> Page(ILookup<FieldKind, string> kinds, bool hasContent)
    {
        foreach (var name in kinds[FieldKind.Figure])
            yield return Make("part", name, ("h", "560"), ("grow", "1"));
        var images = kinds[FieldKind.Image].Select(name => Make("picture", name)).ToList();
        // Only the first name becomes the heading, and only if the file has no content of its own;
        // all others get the plainer style.
        var names = kinds[FieldKind.Name]
            .Select((name, i) => Make("label", name, ("style", i == 0 && !hasContent ? "heading" : "name"), ("text", Caption(name))))
            .ToList();
        // Without pictures the names stand alone in a column. With them the column is added even
        // if it has no names, and takes the width that is left.
        if (images.Count > 0 || names.Count > 0)
            yield return images.Count == 0
                ? Make("column", null, names)
                : Make("row", null, images.Append(Make("column", null, names, ("grow", "1"))));
        foreach (var name in kinds[FieldKind.Tabs])
            yield return Make("part", name);
        if (Values(kinds[FieldKind.Text]) is { } values)
            yield return values;
        foreach (var name in kinds[FieldKind.Content])
            yield return Make("label", name, ("style", "text"), ("text", Caption(name)));
        // The same id is given to three parts on purpose: one field stands for all of them.
        foreach (var name in kinds[FieldKind.Several])
            yield return Make(
                "row",
                null,
                Enumerable.Range(0, Several).Select(_ => Make("part", name, ("grow", "1"), ("text", Caption(name)))));
        // Six parts make a row of four and a row of two.
        foreach (var row in kinds[FieldKind.Part].Chunk(PartsInRow))
            yield return Make("row", null, row.Select(name => Make("part", name)), ("align", "center middle"));
        foreach (var name in kinds[FieldKind.List])
            yield return Make("part", name, ("grow", "1"));
        foreach (var name in kinds[FieldKind.Scroll])
            yield return Make("scroll", name, ("grow", "1"));
        foreach (var name in kinds[FieldKind.Slider])
            yield return Make("slider", name);
        foreach (var name in kinds[FieldKind.Input])
            yield return Make("input", name, ("hint", Caption(name)));
        foreach (var name in kinds[FieldKind.Toggle])
            yield return Make("toggle", name, ("text", Caption(name)));
        if (Marks(kinds) is { } marks)
            yield return marks;
        // With at least 260 for each, three buttons take 780 of the 840 and a fourth would need
        // 1040, so no row has more than three.
        foreach (var row in Rows(kinds[FieldKind.Button], least: 260, border: 110))
            yield return Make("row", null, row.Select(Button), ("align", "center middle"));
    }

    static IEnumerable<XElement> Cell(ILookup<FieldKind, string> kinds, bool hasContent)
    {
        var parts = kinds[FieldKind.Figure].Concat(kinds[FieldKind.Part]).Select(name => Make("part", name))
            .Concat(kinds[FieldKind.Image].Select(name => Make("picture", name)));
        var texts = kinds[FieldKind.Name]
            .Select(name => Make("label", name, ("style", "name"), ("text", Caption(name))))
            .Concat(kinds[FieldKind.Text].Concat(kinds[FieldKind.Content]).Select(name => Make("label", name, ("text", Caption(name)))))
            .Concat(kinds[FieldKind.Slider].Select(name => Make("slider", name)))
            .Concat(
                kinds[FieldKind.List].Concat(kinds[FieldKind.Tabs]).Concat(kinds[FieldKind.Several]).Select(name => Make("part", name)));
        var controls = kinds[FieldKind.Toggle].Select(name => Make("toggle", name))
            .Concat(kinds[FieldKind.Input].Select(name => Make("input", name)))
            .Concat(kinds[FieldKind.Button].Select(Button)).ToList();
        // The queries above are still unrun here; Make runs them as it adds the children.
        var row = Make("row", null, parts.Append(Make("column", null, texts, ("grow", "1"), ("gap", "4"))));
        if (controls.Count > 0)
            row.Add(Make("column", null, controls));
        // The column of texts is there even with nothing in it, so counting descendants would tell
        // nothing. Only an id shows that a field was placed.
        var isEmpty = !row.Descendants().Any(static part => part.Attribute("id") != null);
        if (isEmpty)
            row.SetAttributeValue("h", "96"); // what floats over the cell needs one
        // An empty row is still given where the file has no content, for its height; beside
        // content of the file it would only add a gap.
        if (!isEmpty || !hasContent)
            yield return row;
        if (Marks(kinds) is { } marks)
            yield return marks;
    }

    /// <summary>What lies over or under the rest and takes no room.</summary>
    static IEnumerable<XElement> Floating(ILookup<FieldKind, string> kinds)
    {
        foreach (var name in kinds[FieldKind.Backdrop])
            yield return Make("picture", name, ("at", "fill"), ("behind", ""));
        foreach (var name in kinds[FieldKind.Whole])
            yield return Make("hit", name, ("at", "fill"), ("behind", ""));
        foreach (var name in kinds[FieldKind.Selected])
            yield return Make("selected", name, ("at", "fill"), ("hidden", ""));
        foreach (var name in kinds[FieldKind.Locked])
            yield return Make("locked", name, ("at", "fill"), ("hidden", ""));
        // The text is the same for each such label, whatever its field is called.
        foreach (var name in kinds[FieldKind.Empty])
            yield return Make("label", name, ("at", "center"), ("style", "empty"), ("text", Caption("goNone")), ("hidden", ""));
        foreach (var name in kinds[FieldKind.Dot])
            yield return Make("dot", name, ("at", "right top"), ("hidden", ""));
        foreach (var name in kinds[FieldKind.Anchor])
            yield return Make("anchor", name, ("at", "fill"), ("fits", ""));
        foreach (var name in kinds[FieldKind.Player])
            yield return Make("anchor", name, ("at", "fill"), ("motion", "pop"));
    }

    /// <summary>Rows of a caption and its value, in two columns if there are many.</summary>
    static XElement? Values(IEnumerable<string> names)
    {
        // Only the value has an id and is bound to the field; its caption is fixed text. The list
        // is needed because the rows are counted and then split, and an open query would build
        // them anew each time.
        var rows = names
            .Select(name =>
                Make(
                    "row",
                    null,
                    [
                        Make("label", null, ("style", "caption"), ("text", Caption(name)), ("grow", "1")),
                        Make("label", name, ("style", "value"), ("text", "0")),
                    ]))
            .ToList();
        if (rows.Count == 0)
            return null;
        if (rows.Count <= 5)
            return Make("panel", null, rows);
        // Rounded up, so that the left column gets the odd one: seven rows are split into four and
        // three.
        var half = (rows.Count + 1) / 2;
        return Make(
            "panel",
            null,
            [
                Make(
                    "row",
                    null,
                    [Make("column", null, rows.Take(half), ("grow", "1")), Make("column", null, rows.Skip(half), ("grow", "1"))],
                    ("gap", "wide")),
            ]);
    }

    /// <summary>Objects that are only switched on and off say so, that their state can be seen.</summary>
    static XElement? Marks(ILookup<FieldKind, string> kinds)
    {
        // Marks have no least width, so short names share a row in greater number than buttons do.
        var rows = Rows(kinds[FieldKind.Mark].Concat(kinds[FieldKind.Group]), least: 0, border: 60)
            .Select(row => Make("row", null, row.Select(name => Make("mark", name, ("text", Caption(name)))))).ToList();
        return rows.Count == 0 ? null : Make("column", null, rows);
    }

    /// <summary>Breaks what is captioned with its name into rows that have room for it.</summary>
    static IEnumerable<List<string>> Rows(IEnumerable<string> names, float least, float border)
    {
        var row = new List<string>();
        var width = 0f;
        foreach (var name in names)
        {
            // Each word counts one letter more, for the space after it. For a button, "get" and
            // "reward" make 4 + 7 = 11 letters, and 110 + 17 * 11 = 297; "confirm" makes 246 and
            // is raised to 260.
            var needed = MathF.Max(least, border + Letter * FieldKinds.WordsOf(name).Sum(static word => word.Length + 1));
            // A name too wide for any row still gets one to itself; without the check of the count
            // an empty row would come before it.
            if (row.Count > 0 && width + needed > Room)
            {
                yield return row;
                // A new list rather than a cleared one, since the caller holds the one just handed
                // out.
                row = [];
                width = 0;
            }
            row.Add(name);
            width += needed;
        }
        if (row.Count > 0)
            yield return row;
    }

    static XElement Button(string name)
    {
        // Only the first word decides, and case matters: "get", "reward" is jade, but "reward",
        // "get" is plain, as is a name without words.
        var words = FieldKinds.WordsOf(name);
        var style = words switch
        {
            ["cancel" or "refuse" or "remove" or "delete" or "quit" or "leave", ..] => "red",
            ["get" or "receive" or "take" or "gain" or "confirm" or "sure" or "ok", ..] => "jade",
            ["buy" or "use" or "go" or "goto" or "up" or "upgrade" or "next" or "open" or "start", ..] => "gold",
            _ => "plain",
        };
        return Make("button", name, ("style", style), ("text", Caption(name)));
    }

    /// <summary>The key of a text that is put together from the words of a name.</summary>
    public static string Caption(string field) => Texts.Words + string.Join('_', FieldKinds.WordsOf(field));

    static XElement Make(string tag, string? id, params ReadOnlySpan<(string Name, string Value)> attributes) =>
        Make(tag, id, [], attributes);

    static XElement Make(
        string tag,
        string? id,
        IEnumerable<XElement> children,
        params ReadOnlySpan<(string Name, string Value)> attributes)
    {
        var element = new XElement(tag);
        // Cell tells by a missing id that an element belongs to no field, so elements that only
        // arrange others must pass null.
        if (id != null)
            element.SetAttributeValue("id", id);
        foreach (var (name, value) in attributes)
            element.SetAttributeValue(name, value);
        // An element that already has a parent would be copied here instead of moved, so children
        // should be newly made.
        element.Add(children);
        return element;
    }
}
