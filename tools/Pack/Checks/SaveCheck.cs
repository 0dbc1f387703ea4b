/*
 * Holds the names and types that saves use in today's code against those in names.txt. Compare
 * carries each listed name through the renames, reports what is lost or has changed, and hands
 * back what is new. Run turns this and the results of SavedRows and SharedNumbers into faults, new
 * names included. Write uses the same comparisons, but takes new names and rows as they are and
 * rewrites the three lists if nothing is lost.
 */
using System.Text.RegularExpressions;
using Engine;

namespace Pack.Checks;

/// <summary>
/// Compares the code with the list of names that saves hold. What was renamed, removed or given another type since then would be lost
/// to every player, so the code has to say what becomes of it.
/// </summary>
static partial class SaveCheck
{
    /// <summary>
    /// In the list an owner stands at the start of a line, and its members follow, indented, as
    /// name and type.
    /// </summary>
    const string ListPath = "src/Realm/Storage/names.txt", Indent = "    ";

    public static void Run(WorkTree tree, ICollection<Fault> faults)
    {
        if (!tree.Sources("Realm/Storage").Any())
            return;
        var lost = Compare(tree, out var added);
        // A new owner is reported once, without its members: of "A." and "A.x" just A. A new
        // member of a known owner is reported by itself.
        var alone = added.Where(name => name.EndsWith('.') || !added.Contains($"{OwnerOf(name)}."));
        lost.AddRange(alone.Select(static name => At(0, $"{name.TrimEnd('.')} is new: './lint --saves' adds it")));
        lost.AddRange(SavedRows.Compare(tree, out var rows));
        lost.AddRange(SharedNumbers.Compare(tree));
        lost.ForEach(faults.Add);
        if (rows.Count > 0)
            faults.Add(new Fault(SavedRows.ListPath, 0, $"{string.Join(", ", rows.Take(3))} are new: './lint --saves' adds all new rows"));
    }

    /// <summary>Writes the lists anew, unless something would be lost.</summary>
    /// <returns>The exit code.</returns>
    public static int Write(WorkTree tree, TextWriter output)
    {
        // Nothing is written before all three comparisons have passed, so a loss can't vanish from
        // the lists.
        List<Fault> lost = [.. Compare(tree, out var added), .. SavedRows.Compare(tree, out var rows), .. SharedNumbers.Compare(tree)];
        lost.ForEach(output.WriteLine);
        if (lost.Count > 0)
            return 1;
        // An owner's key ends with a dot and has no type, so it becomes a line of its own. Read
        // has to give it before its members, because Listed counts indented lines to the last
        // owner above them.
        SafeFile.Write(Path.Combine(tree.Root, ListPath), string.Concat(SavedNames.Read().Select(static one =>
            OwnerOf(one.Key) is var owner && one.Value == "" ? $"{owner}\n" : $"{Indent}{one.Key[(owner.Length + 1)..]} {one.Value}\n")));
        SafeFile.Write(Path.Combine(tree.Root, SavedRows.ListPath), string.Concat(SavedRows.Read(tree).Select(static row => row + "\n")));
        SafeFile.Write(Path.Combine(tree.Root, SharedNumbers.ListPath), SharedNumbers.Text);
        output.WriteLine($"{ListPath} has {added.Count} new names, {SavedRows.ListPath} {rows.Count} new rows");
        return 0;
    }

    /// <param name="added">The new names.</param>
    /// <returns>What is wrong with the others.</returns>
    static List<Fault> Compare(WorkTree tree, out List<string> added)
    {
        var code = SavedNames.Read();
        var renamed = SavedNames.Renamed();
        var dropped = SavedNames.Upgrades.SelectMany(static one => one.Drops).ToHashSet();
        // Old saves may hold a value under a dropped or former name, and new code would read it as
        // its own.
        var faults = code.Keys.Where(name => dropped.Contains(name) || renamed.ContainsKey(name))
            .Select(static name => At(0, $"{name} has had another meaning, which saves may still hold: take another name"))
            .ToList();
        var saved = new HashSet<string>();
        foreach (var (line, (was, type)) in Listed(Path.Combine(tree.Root, ListPath)).Index())
        {
            var owner = OwnerOf(was);
            // The owner is renamed first, then the member under its new owner: with Old now New
            // and New.x now New.y, "Old.x" becomes "New.y". For the owner's own entry "Old." this
            // gives "New.".
            var name = Now(Now(owner) + was[owner.Length..]);
            saved.Add(name);
            // If a whole owner is gone, its own line is reported and its members are passed over.
            if (code.TryGetValue(name, out var now))
            {
                // Renames apply within the type too, so List<Old> in the list equals List<New> in
                // the code.
                if (now != Word().Replace(type, word => Now(word.Value)))
                    faults.Add(At(
                        line + 1,
                        $"{was} was {type} and is {now}: take another name, with [Formerly] if it can read the old values"));
            }
            else if (!dropped.Contains(was) && !dropped.Contains(owner) && (was.EndsWith('.') || code.ContainsKey($"{Now(owner)}.")))
                faults.Add(At(line + 1, $"{was.TrimEnd('.')} is gone, but saves hold it: {(IsUpgrade(was)
                    ? "without it no world of today can be opened"
                    : "mark what it is called now with [Formerly], "
                        + "or let an [Upgrade] bring over what it held and name it in its Drops")}"));
        }
        added = [.. code.Keys.Where(name => !saved.Contains(name))];
        // Upgrades are compared as text by ordinal order. Without a saved one the newest is empty,
        // and no name sorts before that.
        var newest = saved.Where(IsUpgrade).Max(StringComparer.Ordinal) ?? "";
        faults.AddRange(added.Where(name => IsUpgrade(name) && string.CompareOrdinal(name, newest) < 0).Select(name => At(
            0,
            $"{name.TrimEnd('.')} would never run in worlds that have had {newest.TrimEnd('.')}: take a higher number")));
        return faults;

        string Now(string name) => renamed.GetValueOrDefault(name, name);
    }

    static bool IsUpgrade(string name) => name.StartsWith(SavedNames.UpgradeMark, StringComparison.Ordinal);

    static Fault At(int line, string text) => new(ListPath, line, text);

    /// <summary>One for each line.</summary>
    static IEnumerable<(string Name, string Type)> Listed(string path)
    {
        // Without a file nothing is listed, so every name in the code counts as new. Lines must
        // not be skipped, since Compare takes the line number from the position.
        var owner = "";
        foreach (var line in File.Exists(path) ? File.ReadLines(path) : [])
            if (line.StartsWith(Indent, StringComparison.Ordinal) && line.Trim().Split(' ', 2) is [var name, var type])
                yield return ($"{owner}.{name}", type);
            else
                yield return ($"{owner = line}.", "");
    }

    /// <summary>
    /// Both "A.B.x" and the owner's entry "A.B." give "A.B". A name without a dot would throw.
    /// </summary>
    static string OwnerOf(string name) => name[..name.LastIndexOf('.')];

    /// <summary>
    /// Dots belong to the word, so a name with its namespace is looked up whole.
    /// </summary>
    [GeneratedRegex(@"[\w.]+")]
    private static partial Regex Word();
}
