using System.Numerics;

namespace Client.Core;

/// <summary>
/// Moves a number to its end over real time and reports it once a frame. It ends a frame after the last report, or when
/// its owner says stop or has taken another serial.
/// </summary>
sealed class LerpTask<T> : _IKVBaseMonoTask where T : struct, INumber<T>
{
    static readonly Static<Pool<LerpTask<T>>> s_pool =
        new(static () => new($"MonoTaskLerp{typeof(T).Name}Cache", 8, 16, static task => task.Clear()));

    Func<bool>? _isStopped;
    Func<long>? _getSerial;
    Action<T>? _changed;
    Action? _done;
    long _serial;
    T _start;
    T _now;
    T _end;
    double _startTime;
    double _seconds;
    bool _isDoneWhenStopped;

    /// <param name="isDoneWhenStopped">Runs the done action also where the end wasn't reached.</param>
    public static void Start(
        Func<bool>? isStopped, long serial, T start, T end, double seconds, Action<T>? changed, Func<long>? getSerial, Action? done,
        bool isDoneWhenStopped = true)
    {
        var task = s_pool.Value.Take();
        task._isStopped = isStopped;
        task._serial = serial;
        task._getSerial = getSerial;
        task._start = start;
        task._now = start;
        task._end = end;
        task._startTime = Time.Real;
        task._seconds = seconds;
        task._changed = changed;
        task._done = done;
        task._isDoneWhenStopped = isDoneWhenStopped;
        KVMonoTaskMgr.instance.addMonoTask(task);
    }

    public void deal()
    {
        var isStopped = _isStopped?.Invoke() == true || _getSerial?.Invoke() != _serial;
        if (isStopped || _now == _end)
        {
            var done = !isStopped || _isDoneWhenStopped ? _done : null;
            s_pool.Value.pushBackCacheItem(this);
            done?.Invoke();
            return;
        }
        _now = At(Time.Real - _startTime);
        _changed?.Invoke(_now);
        KVMonoTaskMgr.instance.addNextFrameTask(this);
    }

    T At(double time)
    {
        if (time >= _seconds)
            return _end;
        var way = Math.Abs(double.CreateChecked(_end) - double.CreateChecked(_start)) / _seconds * time;
        // Whole numbers: halves to the even one.
        var step = T.CreateSaturating(typeof(T) == typeof(long) ? Math.Round(way) : way);
        return _start < _end ? T.Min(_start + step, _end) : T.Max(_start - step, _end);
    }

    void Clear()
    {
        _isStopped = null;
        _getSerial = null;
        _changed = null;
        _done = null;
    }
}

/// <summary>A number that rises at a speed.</summary>
public static class MonoTaskLerpFloatBySpeed
{
    /// <param name="speed">Without one the maximum is reached at once.</param>
    public static void startLerpTask(
        Func<bool>? checkStop, long serializeId, float startValue, float maxValue, float speed, Action<float>? valueChg,
        Func<long>? getOrigSerialize, Action? onDone) =>
        LerpTask<float>.Start(checkStop, serializeId, startValue, Math.Max(startValue, maxValue),
            speed > 0 ? (maxValue - startValue) / speed : 0, valueChg, getOrigSerialize, onDone);
}

/// <summary>A number that rises within a time. The done action runs only at the maximum.</summary>
public static class MonoTaskLerpFloatByTime
{
    public static void startLerpTask(
        Func<bool>? checkStop, long serializeId, float startNum, float maxNum, float durationTime, Action<float>? numChg,
        Func<long>? getOrigSerialize, Action? onDone) =>
        LerpTask<float>.Start(checkStop, serializeId, startNum, Math.Max(startNum, maxNum), durationTime, numChg, getOrigSerialize, onDone,
            isDoneWhenStopped: false);
}

/// <summary>A whole number that rises within a time.</summary>
public static class MonoTaskLerpValueByTime
{
    public static void startLerpTask(
        Func<bool>? checkStop, long serializeId, long startNum, long maxNum, float durationTime, Action<long>? numChg,
        Func<long>? getOrigSerialize, Action? onDone) =>
        LerpTask<long>.Start(
            checkStop, serializeId, startNum, Math.Max(startNum, maxNum), durationTime, numChg, getOrigSerialize, onDone);
}

/// <summary>A whole number that rises or falls within a time.</summary>
public static class MonoTaskLerpStartEndValueByTime
{
    public static void startLerpTask(
        Func<bool>? checkStop, long serializeId, long startNum, long endNum, float durationTime, Action<long>? numChg,
        Func<long>? getOrigSerialize, Action? onDone) =>
        LerpTask<long>.Start(checkStop, serializeId, startNum, endNum, durationTime, numChg, getOrigSerialize, onDone);
}

/// <summary>A number that rises or falls within a time.</summary>
public static class MonoTaskLerpFloatStartEndValueByTime
{
    public static void startLerpTask(
        Func<bool>? checkStop, long serializeId, float startNum, float endNum, float durationTime, Action<float>? numChg,
        Func<long>? getOrigSerialize, Action? onDone) =>
        LerpTask<float>.Start(checkStop, serializeId, startNum, endNum, durationTime, numChg, getOrigSerialize, onDone);
}
