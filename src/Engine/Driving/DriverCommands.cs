/*
 * Ties each command word to a coroutine that runs one line for the driver. A handler takes its
 * arguments from the DriverWords in order, then calls End or takes all that is left, so that
 * surplus words are refused or used. After that it yields null to let a frame pass, or hands over
 * an Until, which pairs a condition with the message for its failure. The lists _log and _errors
 * are shared state, read and emptied only under the lock on _log.
 */
using System.Collections;
using System.Diagnostics;
using System.Numerics;

namespace Engine;

public sealed partial class Driver
{
    /// <summary>What the driver can be told, one line each.</summary>
    public const string Help = """
        wait NODE                  until it is seen; a node is named by its path, such as win_bag/btnClose,
                                   and win_bag/grid/[2] is the third cell that is seen of that list,
                                   win_chat/msgGrid/[Lin] the first that shows this word
        gone NODE                  until it is no longer seen
        expect NODE TEXT           until it shows this text
        click PLACE                a place is a node, or X Y in pixels from the upper left corner
        press PLACE / release      holds the pointer down / lets it go
        drag PLACE PLACE [SECONDS] the second place may also be: by DX DY
        wheel NOTCHES [PLACE]      up is positive
        pinch FACTOR [PLACE]       two fingers move apart, or together below 1
        type TEXT                  into the field that was clicked; in quotes where it begins with #
        key NAME                   such as Escape or Control+A
        frames COUNT               lets frames pass
        cost COUNT                 the same, and tells what they took, and what the game holds
        resize WIDTH HEIGHT        of the window
        shot FILE                  writes the picture as PNG, unless the game is headless
        tree                       prints what is seen of the UI
        where PLACE                prints where a click would meet it, as X Y
        log                        prints what was logged since the last time
        logged TEXT                until the log has a line that holds this; such an error doesn't fail a walk
        realm WORDS                tells the local realm: cut, delay 500, stop ...
        restart                    ends the game and starts it again with the same data
        quit                       ends the game
        within SECONDS LINE        gives the line this time instead of 30 seconds
        """;

    /// <summary>
    /// Keys match with their case. The command word must have been taken before a handler runs, as
    /// a handler's first Take is already its first argument.
    /// </summary>
    static readonly Dictionary<string, Func<Driver, DriverWords, IEnumerator>> s_commands = new()
    {
        ["wait"] = static (driver, words) => driver.WaitFor(words),
        ["gone"] = static (driver, words) => driver.WaitGone(words),
        ["expect"] = static (driver, words) => driver.Expect(words),
        ["click"] = static (driver, words) => driver.Click(words),
        ["press"] = static (driver, words) => driver.Press(words),
        ["release"] = static (driver, words) => driver.Release(words),
        ["drag"] = static (driver, words) => driver.Drag(words),
        ["wheel"] = static (driver, words) => driver.Wheel(words),
        ["pinch"] = static (driver, words) => driver.Pinch(words),
        ["type"] = static (driver, words) => driver.Type(words),
        ["key"] = static (driver, words) => driver.PressKey(words),
        ["frames"] = static (driver, words) => driver.Frames(words),
        ["cost"] = static (driver, words) => driver.Cost(words),
        ["resize"] = static (driver, words) => driver.Resize(words),
        ["shot"] = static (driver, words) => driver.Shoot(words),
        ["tree"] = static (driver, words) => driver.PrintTree(words),
        ["where"] = static (driver, words) => driver.PrintPlace(words),
        ["log"] = static (driver, words) => driver.PrintLog(words),
        ["logged"] = static (driver, words) => driver.WaitLogged(words),
        ["restart"] = static (driver, words) => driver.Restart(words),
        ["realm"] = static (driver, words) => driver.TellRealm(words),
        ["quit"] = static (driver, words) => driver.Quit(words),
    };

    /// <summary>
    /// Not an iterator itself: the words are checked at the call, while a handler with yield runs
    /// nothing before its first MoveNext. The node is looked up by name at each check, so one that
    /// is made later counts.
    /// </summary>
    IEnumerator WaitFor(DriverWords words)
    {
        var name = words.Take("the node");
        words.End();
        return Until(() => UITree.Find(name) != null, () => $"{name} isn't seen");
    }

    IEnumerator WaitGone(DriverWords words)
    {
        var name = words.Take("the node");
        words.End();
        return Until(() => UITree.Find(name) == null, () => $"{name} is still seen");
    }

    /// <summary>
    /// The whole text must be equal, with its case. Several words need no quotes: expect box/title
    /// Well done compares with Well done.
    /// </summary>
    IEnumerator Expect(DriverWords words)
    {
        var name = words.Take("the node");
        var text = words.RestAsText("the text");
        return Until(
            () => UITree.Find(name) is { } node && UITree.TextOf(node) == text,
            () => UITree.Find(name) is { } node ? $"it shows \"{UITree.TextOf(node)}\"" : $"{name} isn't seen");
    }

    IEnumerator Frames(DriverWords words)
    {
        var count = words.Number("the count");
        words.End();
        // Frames in which virtual time stood still don't count: their number differs from run to run.
        for (var last = Time.Real; count > 0; last = Time.Real)
        {
            // Set anew in each round, so that a long count isn't cut short by the line's time
            // limit.
            _deadline = double.PositiveInfinity;
            yield return null;
            // A count of 2.5 goes to 1.5, 0.5 and -0.5 and so takes three frames; 0 takes none.
            count -= Time.Real > last ? 1 : 0;
        }
    }

    IEnumerator Cost(DriverWords words)
    {
        var count = words.Number("the count");
        words.End();
        // What is held counts without what is only waiting to be collected.
        GC.Collect();
        using var program = Process.GetCurrentProcess();
        var all = program.TotalProcessorTime;
        var own = Time.Computed;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        // Frames without virtual time are left out of the count here too, though what they cost is
        // still in the sums.
        yield return Do($"frames {count}");
        all = program.TotalProcessorTime - all;
        own = Time.Computed - own;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        // A Process keeps memory figures that it has read; without this the working set could be
        // an old one.
        program.Refresh();
        // The sums are taken by now, so the collection that GetTotalMemory(true) forces isn't
        // charged to the frames. The shift by 20 turns bytes into MB: 300,000,000 give 286.
        Output.WriteLine(
            $"{all.TotalMilliseconds / count:0.0} ms a frame on all processors, {own * 1000 / count:0.0} on the main thread, "
                + $"{bytes / count:#,0} bytes; {GC.GetTotalMemory(true) >> 20} MB of objects, {program.WorkingSet64 >> 20} MB in all");
    }

    IEnumerator Resize(DriverWords words)
    {
        var size = new Vector2(words.Number("the width"), words.Number("the height"));
        words.End();
        _world.Device.Resize((int)size.X, (int)size.Y);
        yield return Until(() => _world.Device.ScreenSize == size, () => $"the window stays at {_world.Device.ScreenSize}");
        yield return null;
    }

    IEnumerator Shoot(DriverWords words)
    {
        var path = words.Take("the file");
        words.End();
        // The frame that shows the effect of the line before has to be drawn first, and may take its time.
        var isSmooth = Camera.IsSmooth;
        // Holds only for the frames awaited here; the former value is put back before the picture
        // is taken.
        Camera.IsSmooth = true;
        // While the game loads, most frames draw nothing.
        do
            yield return null;
        while (!_world.HasDrawn);
        Camera.IsSmooth = isSmooth;
        var picture = _world.Device.Screenshot();
        // An empty picture is passed over in a walk, so that its later lines still run; elsewhere
        // it is a fault.
        if (picture.Length > 0)
            SafeFile.Write(path, picture);
        else if (!IsWalk)
            throw new DriverFault("nothing is drawn headless");
    }

    IEnumerator PrintTree(DriverWords words)
    {
        words.End();
        // A frame passes first, so that the tree can show what the line before has set off.
        yield return null;
        Output.WriteLine(UITree.Write());
    }

    IEnumerator PrintLog(DriverWords words)
    {
        words.End();
        // Printing and clearing share one lock, or a line added between them would be cleared
        // unprinted.
        lock (_log)
        {
            foreach (var line in _log)
                Output.WriteLine(line);
            _log.Clear();
        }
        yield break;
    }

    IEnumerator WaitLogged(DriverWords words)
    {
        var text = words.RestAsText("the text");
        return Until(() =>
        {
            // The + runs both removals, where || would skip the second after a match. What matched
            // is gone from both lists, so log no longer prints it and a second logged needs a new
            // line.
            lock (_log)
                return _errors.RemoveAll(error => error.Contains(text)) + _log.RemoveAll(line => line.Contains(text)) > 0;
        }, () => "the log has no such line");
    }

    IEnumerator Restart(DriverWords words)
    {
        words.End();
        Restarts = IsDone = true;
        yield break;
    }

    IEnumerator TellRealm(DriverWords words)
    {
        if (Realm == null)
            throw new DriverFault("no local realm runs");
        var answer = Realm(words.Rest());
        // Lets frames pass, as blocking on the answer would hold up the game. It stands outside
        // the try because C# allows no yield in a try with a catch.
        yield return Until(() => answer.IsCompleted, () => "the realm doesn't answer");
        try
        {
            // GetResult throws the realm's own exception, not an AggregateException around it, so
            // a DriverFault reaches the catch below and others pass on.
            if (answer.GetAwaiter().GetResult() is { Length: > 0 } text)
                Output.WriteLine(text);
        }
        catch (DriverFault refusal)
        {
            Refuse(refusal.Message);
        }
    }

    IEnumerator Quit(DriverWords words)
    {
        words.End();
        IsDone = true;
        yield break;
    }
}
