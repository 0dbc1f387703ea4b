namespace Client.Core;

/// <summary>
/// The tasks of one clock and one phase of the frame: those of the coming pass, those of the next frame, and a timing
/// wheel for delayed ones. Any thread may add; the rest is the main thread's.
/// </summary>
abstract class _AKVMonoTaskSingleTypeMgr
{
    readonly Lock _gate = new();
    readonly List<_IKVBaseMonoTask> _current = [];
    readonly List<_IKVBaseMonoTask> _nextFrame = [];
    readonly List<(_IKVBaseMonoTask Task, double Delay)> _delayed = [];
    int _next;

    readonly KVMonoTaskTimingNode[] _wheel;
    readonly int _ticksPerSecond;
    readonly double _start;
    long _lastTick = -1;

    protected _AKVMonoTaskSingleTypeMgr(int checkTimePerSec, int checkAreaNodeSize)
    {
        _ticksPerSecond = Math.Clamp(checkTimePerSec, 1, 100);
        _wheel = new KVMonoTaskTimingNode[Math.Clamp(checkAreaNodeSize, 300, 2000)];
        for (var i = 0; i < _wheel.Length; i++)
            _wheel[i] = new();
        _start = _getNowTime();
    }

    /// <summary>Seconds.</summary>
    protected abstract double _getNowTime();

    public void regTask(_IKVBaseMonoTask task)
    {
        lock (_gate)
            _current.Add(task);
    }

    public void RegNextFrame(_IKVBaseMonoTask task)
    {
        lock (_gate)
            _nextFrame.Add(task);
    }

    /// <summary>The delay counts from the end of this frame.</summary>
    public void RegDelayed(_IKVBaseMonoTask task, double delay)
    {
        lock (_gate)
            _delayed.Add((task, delay));
    }

    /// <summary>
    /// The next task of the pass, also one that was added while it runs. Null ends the pass and empties the list in
    /// one step, so that no task added at that moment is lost.
    /// </summary>
    public _IKVBaseMonoTask? popCurrentTask()
    {
        lock (_gate)
        {
            if (_next < _current.Count)
                return _current[_next++];
            _current.Clear();
            _next = 0;
            return null;
        }
    }

    /// <summary>Puts what has fallen due into the coming pass, tick by tick since the last check.</summary>
    public void frameCheckTask()
    {
        lock (_gate)
            for (var now = TickOf(_getNowTime()); _lastTick < now;)
            {
                _lastTick++;
                _wheel[_lastTick % _wheel.Length].popTimingTasks(_lastTick, _current);
            }
    }

    /// <summary>Ends the frame: its next-frame tasks join the coming pass, its delays begin.</summary>
    public void swapNextFrameTask()
    {
        lock (_gate)
        {
            _current.AddRange(_nextFrame);
            _nextFrame.Clear();
            foreach (var (task, delay) in _delayed)
            {
                var tick = Math.Max(TickOf(_getNowTime() + delay), _lastTick + 1);
                _wheel[tick % _wheel.Length].addTimingTask(tick, task);
            }
            _delayed.Clear();
        }
    }

    long TickOf(double time) => (long)((time - _start) * _ticksPerSecond) + 1;
}

/// <summary>By the real time, which no game speed changes.</summary>
sealed class KVMonoTaskRealtimeSingleTypeMgr(int checkTimePerSec, int checkAreaNodeSize)
    : _AKVMonoTaskSingleTypeMgr(checkTimePerSec, checkAreaNodeSize)
{
    protected override double _getNowTime() => Time.Real;
}

/// <summary>By the time of the game, which stands still while its speed is 0.</summary>
sealed class KVMonoTaskScaletimeSingleTypeMgr(int checkTimePerSec, int checkAreaNodeSize)
    : _AKVMonoTaskSingleTypeMgr(checkTimePerSec, checkAreaNodeSize)
{
    protected override double _getNowTime() => Time.Now;
}
