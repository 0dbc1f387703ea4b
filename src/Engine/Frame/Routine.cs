/*
 * Runs iterators as routines on the frame loop. Start takes the first step at once and lists the
 * routine only if it isn't done; after that the pass over the list steps it once a frame. A
 * routine keeps its nested iterators on a stack and advances the top one. What a step throws is
 * logged and ends that routine alone.
 */
using System.Collections;

namespace Engine;

/// <summary>A stepwise routine in progress.</summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> _steps = new();
    double _wakeAt;
    bool _scaled;
    /// <summary>
    /// Frames count from 0, so -1 lets the first step through in whichever frame it comes.
    /// </summary>
    long _steppedIn = -1;

    internal Routine(Behaviour owner, IEnumerator steps)
    {
        Owner = owner;
        _steps.Push(steps);
    }

    internal Behaviour Owner { get; }

    public bool IsDone { get; private set; }

    /// <summary>
    /// Only marks it; the next pass over the list takes it out.
    /// </summary>
    public void Stop() => IsDone = true;

    internal void Step()
    {
        if (IsDone || !Owner.Exists())
        {
            IsDone = true;
            return;
        }
        // One that began in this frame's updates goes on in the next.
        if (_steppedIn == Time.Frame || (_scaled ? Time.Now : Time.Real) < _wakeAt)
            return;
        _steppedIn = Time.Frame;
        // Entering a yielded iterator and returning from a finished one cost no frame: the loop
        // goes on until something other than an iterator is yielded.
        while (!IsDone && _steps.TryPeek(out var current))
        {
            if (!current.MoveNext())
            {
                _steps.Pop();
                continue;
            }
            if (current.Current is IEnumerator inner)
            {
                _steps.Push(inner);
                continue;
            }
            if (current.Current is Wait wait)
            {
                // A scaled wait of 2 seconds yielded at 5 sets 7, and the first frame at or past 7
                // goes on. Any other yield leaves a time already past, hence the next frame.
                _wakeAt = wait.Seconds + (wait.IsScaled ? Time.Now : Time.Real);
                _scaled = wait.IsScaled;
            }
            return;
        }
        IsDone = true;
    }
}

/// <summary>What a routine yields to sleep.</summary>
public sealed record Wait(double Seconds, bool IsScaled = true);

/// <summary>All routines in progress, stepped once a frame after the updates.</summary>
public sealed class Routines
{
    readonly List<Routine> _running = [];

    /// <summary>Some wait for a frame to pass.</summary>
    internal bool IsAny => _running.Count > 0;

    public Routine Start(Behaviour owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        Step(routine);
        if (!routine.IsDone)
            _running.Add(routine);
        return routine;
    }

    internal void Step()
    {
        // A step may start further routines, which join the end already stepped. Removal waits
        // until after the loop so that the indexes hold.
        var count = _running.Count;
        for (var i = 0; i < count; i++)
            Step(_running[i]);
        _running.RemoveAll(static routine => routine.IsDone);
    }

    static void Step(Routine routine)
    {
        try
        {
            routine.Step();
        }
        catch (Exception fault)
        {
            routine.Stop();
            Log.Error($"routine of {routine.Owner.GetType().Name}", fault);
        }
    }
}
