/*
 * Runs the checks of this namespace over the packed content and prints what they find. Run points
 * the engine at the packed files, gathers the windows and hands one shared set of faults to each
 * check. Some checks are fed first and judge afterwards: badges while the windows are checked,
 * quests and locks while CheckObjects makes the objects. The exit code comes from the faults that
 * are not warnings, or from a FormatException that ends the run early.
 */
using Engine;

namespace Pack.Checks;

/// <summary>Loads all content as the game does and tells everything that is wrong at once.</summary>
public static class ContentCheck
{
    /// <param name="names">Only windows whose names hold one of these; all, and the tables, for none.</param>
    /// <returns>The exit code: 1 if anything is to be mended.</returns>
    public static int Run(WorkTree tree, IReadOnlyCollection<string> names, TextWriter output)
    {
        // Fault compares by file, line and text, so the output comes in that order and a fault
        // found twice is kept once.
        var faults = new SortedSet<Fault>();
        var logged = new SortedSet<string>(StringComparer.Ordinal);
        using var log = Log.Collect(line => logged.Add(line));
        PackagedFiles.Use(tree.Packed);
        // Windows is lazy; ToList runs it here, once, so that unreadable windows are among the
        // faults before the checks begin, whichever names were asked for.
        var windows = Windows(faults).Where(window => names.Count == 0 || names.Any(window.Name.Contains)).ToList();
        if (windows.Count == 0 && names.Count > 0)
        {
            output.WriteLine($"There is no window whose name holds {string.Join(" or ", names)}");
            return 1;
        }
        var tables = 0;
        try
        {
            var texts = new TextBook(tree, faults);
            var badges = new BadgeCheck(tree, faults);
            var check = new WindowCheck(texts, badges, faults);
            windows.ForEach(check.Run);
            // These judge the content as a whole. After a run over a few windows, badges.Run would
            // complain of badges that the windows left out do show.
            if (names.Count == 0)
            {
                tables = new TableCheck(tree, texts, faults).Run();
                new DialogueCheck(tree, faults).Run();
                badges.Run();
                RefusalCheck.Run(tree, texts, faults);
                SaveCheck.Run(tree, faults);
                new VisitCheck(tree, faults).Run();
                new PrizeCheck(tree, faults).Run();
                new GoalCheck(tree, faults).Run();
                new JumpCheck(tree, faults).Run();
                var quests = new QuestCheck(tree, faults);
                var locks = new LockCheck(tree, faults);
                // Must come before the Run of locks and quests, which get their objects here.
                CheckObjects(tree, faults, quests, locks);
                locks.Run();
                quests.Run(windows.Select(static window => window.Name));
                new TutorialCheck(tree, faults).Run(windows);
                SpeechCheck.Run(tree, texts, faults);
            }
        }
        catch (FormatException fault)
        {
            // Input that can't be read ends the check: only this message is printed, not the
            // faults gathered so far.
            output.WriteLine(fault.Message);
            return 1;
        }
        // What a template finds wrong when it is opened is logged too.
        foreach (var line in logged.Except(faults.Select(static fault => $"{fault}")))
            Console.Error.WriteLine(line);
        foreach (var fault in faults)
            output.WriteLine(fault);
        // Warnings are printed above but not counted, so with nothing else wrong the exit code is
        // 0.
        var count = faults.Count(static fault => !fault.IsWarning);
        output.WriteLine($"{windows.Count} windows and {tables} tables checked, {count} faults");
        return count > 0 ? 1 : 0;
    }

    /// <summary>Makes every scene and every other tree of objects once.</summary>
    static void CheckObjects(WorkTree tree, ICollection<Fault> faults, QuestCheck quests, LockCheck locks)
    {
        var showcase = new ShowcaseCheck(faults);
        foreach (var source in ObjectMaker.Sources(tree).Where(static source => source.Type == ObjectMaker.Objects))
        {
            var file = "content/" + source.File;
            if (Bundle.Find<ObjectTemplate>(source.Bundle, source.Name) is not { } template)
            {
                faults.Add(new Fault(file, source.Line, "it can't be read"));
                continue;
            }
            foreach (var (origin, text) in template.Check(made =>
            {
                showcase.Add(made, file, source.Line);
                quests.Add(made);
                locks.Add(made, file);
            }))
                faults.Add(new Fault(origin.File, source.Line + origin.Line - 1, text));
        }
        showcase.Finish();
        // Each is made only for the faults that its constructor reports; the object itself is
        // dropped.
        foreach (var source in ObjectMaker.Creatures(tree))
            _ = new Client.Actors.CreatureFile(source.Text, "content/" + source.File, (origin, text) =>
                faults.Add(new Fault(origin.File, origin.Line, text)));
    }

    /// <summary>The authored windows, and those that have a binding only.</summary>
    static IEnumerable<WindowTemplate> Windows(ICollection<Fault> faults)
    {
        var found = new HashSet<(string, string)>();
        foreach (var file in Directory.EnumerateFiles(PackagedFiles.Root, "*.qpk", SearchOption.AllDirectories)
                .Order(StringComparer.Ordinal))
        {
            if (Path.GetFileName(Path.GetDirectoryName(file)) != "gui")
                continue;
            var bundle = Bundle.Find("gui/" + Path.GetFileName(file))!;
            foreach (var name in bundle.Names)
            {
                // Noted before it is loaded, so that the loop over the bindings below doesn't try
                // an unreadable window again.
                found.Add((bundle.Path, name));
                if (bundle.Load<Asset>(name) is WindowTemplate template)
                    yield return template;
                else
                    faults.Add(new Fault(bundle.Path, 0, $"'{name}' can't be read"));
            }
        }
        foreach (var (bundle, name) in BindingTypes.Current.Templates)
            if (!found.Contains((bundle, name)) && WindowTemplate.Find(bundle, name) is WindowTemplate template)
                yield return template;
    }
}
