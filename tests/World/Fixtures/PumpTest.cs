/*
 * Puts an entry component into the new world and lets one frame pass before a derived constructor
 * or the test goes on. Tests read from the component how often it was updated and which faults and
 * sizes it was told of. Callbacks made by Call write their names into a shared list, which
 * SecondsUntil watches while it steps the world.
 */
using Client.App;
using Client.Core;
using Engine;

namespace Tests;

/// <summary>Base of the tests that need the task pump.</summary>
public abstract class PumpTest : WorldTest
{
    protected sealed class Main : _AKVMonoMain
    {
        public readonly List<Exception> Faults = [];
        public int Updates;
        public bool Throws;
        public (int, int) Size;

        public override int curVersionNum => 0;
        public override void onUnknowErrorOccurred(Exception fault) => Faults.Add(fault);
        public override void onClientScreenOnSize(int width, int height) => Size = (width, height);
        protected override void _onStart() { }

        protected override void _onUpdate()
        {
            // Counted before the throw, so updates that fail on purpose count too.
            Updates++;
            if (Throws)
                throw new InvalidOperationException("on purpose");
        }
    }

    protected readonly List<string> Calls = [];

    protected PumpTest()
    {
        Entry = new SceneObject("main").Add<Main>();
        Frames();
    }

    protected Main Entry { get; }

    protected Action Call(string name) => () => Calls.Add(name);

    /// <summary>Lets frames pass until the call has come.</summary>
    /// <returns>The seconds that took.</returns>
    protected double SecondsUntil(string call, double most = 60)
    {
        // A name already in Calls ends the wait without a frame, so a repeated call needs the list
        // cleared first.
        var start = Time.Real;
        while (!Calls.Contains(call) && Time.Real - start < most)
            Frames();
        Assert.Contains(call, Calls);
        return Time.Real - start;
    }

    /// <summary>What the log writes meanwhile.</summary>
    protected static List<string> Logged(Action action)
    {
        var lines = new List<string>();
        void Note(LogLevel level, string text) => lines.Add($"{level}: {text}");
        Log.Written += Note;
        try
        {
            action();
        }
        finally
        {
            // Also when the action throws; what is logged after the action has returned is not in
            // the list.
            Log.Written -= Note;
        }
        return lines;
    }
}
