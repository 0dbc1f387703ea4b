namespace Client.Actors;

/// <param name="firstAccSpeedTime">How long it gets faster, of the whole time. In seconds.</param>
/// <param name="srcSpeed">At the start, in units a second.</param>
public readonly record struct KVFloatFadeTimeInfo(float totalTime, float firstAccSpeedTime, float srcSpeed = 0);

/// <summary>
/// A number on its way to another one: it gets faster evenly, then slower evenly, and arrives at rest. Each read tells
/// where it is now; nothing has to move it.
/// </summary>
public abstract class FadeController
{
    const float Least = 0.0001f;

    readonly Func<double> _clock;
    double _start;
    float _from, _speed, _time, _firstTime, _firstGain, _secondGain;

    private protected FadeController(Func<double> clock, float startNum, float targetNum, KVFloatFadeTimeInfo time, double? startTime)
    {
        _clock = clock;
        resetVariables(startNum, targetNum, time.srcSpeed, time.totalTime, time.firstAccSpeedTime);
        _start = startTime ?? _start;
    }

    public float targetValue { get; private set; }
    public bool isDone => _time <= Passed;

    public float curValue => Passed switch
    {
        var at when at >= _time => targetValue,
        var at when at < _firstTime => _from + at * (_speed + at * _firstGain / 2),
        var at => targetValue + (_time - at) * (_time - at) * _secondGain / 2,
    };

    /// <summary>In units a second, for a move that takes over from this one.</summary>
    public float curFadeSpeed => Passed switch
    {
        var at when at >= _time => 0,
        var at when at < _firstTime => _speed + _firstGain * at,
        var at => -(_time - at) * _secondGain,
    };

    float Passed => (float)(_clock() - _start);

    /// <summary>Starts anew, now.</summary>
    public void resetVariables(float startNum, float targetNum, float srcSpeed, float totalTime, float firstAccSpeedTime)
    {
        _start = _clock();
        _from = startNum;
        targetValue = targetNum;
        _speed = srcSpeed;
        _time = totalTime;
        _firstTime = firstAccSpeedTime;
        var way = targetNum - startNum;
        if (totalTime - firstAccSpeedTime < Least)
        {
            _firstGain = 2 * (way - srcSpeed * totalTime) / (totalTime * totalTime);
            _secondGain = 0;
        }
        else if (firstAccSpeedTime < Least)
        {
            _firstGain = 0;
            _secondGain = -2 * way / (totalTime * totalTime);
            _speed = -_secondGain * totalTime;
        }
        else
        {
            _secondGain = (srcSpeed * firstAccSpeedTime - 2 * way) / ((totalTime - firstAccSpeedTime) * totalTime);
            _firstGain = -((totalTime - firstAccSpeedTime) * _secondGain + srcSpeed) / firstAccSpeedTime;
        }
    }
}

/// <summary>By the game's time: it stands still while the game does.</summary>
public sealed class KVFloatFadeController(float startNum, float targetNum, KVFloatFadeTimeInfo time, double? startTime = null)
    : FadeController(static () => Time.Now, startNum, targetNum, time, startTime)
{
    public KVFloatFadeController(
        float startNum, float targetNum, float srcSpeed, float totalTime, float firstAccSpeedTime, double? startTime = null)
        : this(startNum, targetNum, new KVFloatFadeTimeInfo(totalTime, firstAccSpeedTime, srcSpeed), startTime) { }
}

/// <summary>By real time, whatever the speed of the game.</summary>
public sealed class KVRealTimeFloatFadeController(float startNum, float targetNum, KVFloatFadeTimeInfo time, double? startTime = null)
    : FadeController(static () => Time.Real, startNum, targetNum, time, startTime)
{
    public KVRealTimeFloatFadeController(
        float startNum, float targetNum, float srcSpeed, float totalTime, float firstAccSpeedTime, double? startTime = null)
        : this(startNum, targetNum, new KVFloatFadeTimeInfo(totalTime, firstAccSpeedTime, srcSpeed), startTime) { }
}
