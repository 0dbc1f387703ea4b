using System.Text;
using System.Text.RegularExpressions;
using Engine;

namespace Pack;

/// <summary>Makes the bundles whose sources, or whose maker, changed since the last time.</summary>
public static partial class Packer
{
    /// <summary>
    /// Its first line tells what the sources looked like; the others list what was packed: output, key and the bundles it
    /// needs. Its presence also marks the folder.
    /// </summary>
    const string ListName = "packed";

    /// <summary>Folders that the game expects, also without bundles.</summary>
    static readonly string[] s_domains = ["plat", "game", "area"];

    public static int Run(WorkTree tree)
    {
        try
        {
            return Pack(tree);
        }
        catch (FormatException fault)
        {
            // What all jobs need can't be read.
            Console.Error.WriteLine(AsError("content", fault.Message));
            return 1;
        }
    }

    static int Pack(WorkTree tree)
    {
        var list = Path.Combine(tree.Packed, ListName);
        string[] lines = File.Exists(list) ? File.ReadAllLines(list) : [];
        var old = lines.Skip(1).Select(Entry.Parse).ToDictionary(e => e.Output);
        var glance = Glance(tree);
        if (lines.FirstOrDefault() == glance
            && old.Keys.All(output => File.Exists(Path.Combine(tree.Packed, output))))
            return 0;
        // One faulty line can spoil several bundles.
        var faults = new SortedSet<string>(StringComparer.Ordinal);
        var made = new List<Entry>();
        var jobs = Makers.All(tree).ToList();
        using var progress = new Progress(jobs.Count);
        Parallel.ForEach(jobs, job =>
        {
            try
            {
                var key = Shelf.Key([job.Output, job.Tool, .. job.Sources]);
                var known = old.GetValueOrDefault(job.Output);
                var entry = known?.Key == key && File.Exists(Path.Combine(tree.Packed, job.Output)) ? known : Make(tree, job, key);
                lock (made)
                    made.Add(entry);
            }
            catch (Exception fault)
            {
                // Some jobs draw many things side by side.
                var all = fault is AggregateException several ? several.Flatten().InnerExceptions : (IEnumerable<Exception>)[fault];
                lock (faults)
                    faults.UnionWith(all.Select(one => AsError(job.Output, one.Message)));
            }
            progress.Step();
        });
        foreach (var fault in faults)
            Console.Error.WriteLine(fault);
        if (faults.Count > 0)
            return 1;
        made.Sort((a, b) => string.CompareOrdinal(a.Output, b.Output));
        foreach (var gone in old.Keys.Except(made.Select(e => e.Output)))
            File.Delete(Path.Combine(tree.Packed, gone));
        foreach (var domain in s_domains)
            Indexes.Write(
                Path.Combine(tree.Packed, domain),
                made.Where(e => e.Domain == domain).ToDictionary(e => e.Path, e => e.Needs.Split(' ')));
        SafeFile.Write(list, string.Join('\n', made.Select(e => e.ToString()).Prepend(glance)));
        Shelf.Trim();
        return 0;
    }

    /// <summary>The form in which a build takes a line for an error, and an editor opens the place.</summary>
    static string AsError(string output, string fault) => PlaceOfFault().Match(fault) is { Success: true } place
        ? $"{place.Groups["file"]}({place.Groups["line"]}): error: {fault[place.Length..]}"
        : $"{output}: error: {fault}";

    [GeneratedRegex(@"^(?<file>content/[^:]+):(?<line>\d+): ")]
    private static partial Regex PlaceOfFault();

    /// <summary>Changes with each file that is touched. Reading them all would take much longer.</summary>
    static string Glance(WorkTree tree) => Shelf.Key(
        from file in new DirectoryInfo(tree.Content).EnumerateFiles("*", SearchOption.AllDirectories)
            .Concat(new DirectoryInfo(AppContext.BaseDirectory).EnumerateFiles("*.dll"))
        orderby file.FullName
        select $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}");

    /// <summary>On the shelf, a line with the bundles that it needs stands before each bundle.</summary>
    static Entry Make(WorkTree tree, Job job, string key)
    {
        var kept = Shelf.Take(key, () =>
        {
            var writer = new BundleWriter(job.Path);
            job.Make(writer);
            var bundle = writer.ToBytes();
            Console.WriteLine($"packed {job.Output}");
            return
            [
                .. Encoding.UTF8.GetBytes(
                    string.Join(' ', writer.Needs.Where(path => path != job.Path).Order(StringComparer.Ordinal)) + '\n'),
                .. bundle,
            ];
        });
        var end = Array.IndexOf(kept, (byte)'\n');
        SafeFile.Write(Path.Combine(tree.Packed, job.Output), kept[(end + 1)..]);
        return new Entry(job.Output, key, Encoding.UTF8.GetString(kept, 0, end));
    }
}

/// <summary>A line of the list of what was packed.</summary>
sealed record Entry(string Output, string Key, string Needs)
{
    public string Domain => Output[..Output.IndexOf('/')];
    public string Path => Output[(Output.IndexOf('/') + 1)..];

    public static Entry Parse(string line) =>
        line.Split('\t') is [var output, var key, var needs] ? new(output, key, needs) : new(line, "", "");

    public override string ToString() => $"{Output}\t{Key}\t{Needs}";
}
