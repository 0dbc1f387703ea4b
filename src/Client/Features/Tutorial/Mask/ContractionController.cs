/*
 * Computes a size from the time since construction. The constructor solves the accelerations for a
 * path from start to target, and getValueWithTimeTag then evaluates the phase that the time falls
 * in, so nothing is updated from frame to frame.
 */
namespace Client.Features.Tutorial;

public enum TutorialMoveMaskElementType { TOP, BOTTOM, LEFT, RIGHT, MID }

/// <summary>The size of one band of the mask over time: it speeds up, brakes to its goal, and then breathes once.</summary>
public sealed class ContractionController
{
    /// <summary>
    /// Phases shorter than this many seconds are left out, which avoids dividing by almost zero.
    /// </summary>
    const float NoTime = 0.0001f;

    readonly float _start, _target, _speed, _totalTime, _firstTime, _firstAcceleration, _secondAcceleration, _breathTime, _breathSpeed;
    readonly double _began = Time.Real;
    readonly TutorialMoveMaskElementType _type;

    public ContractionController(
        float startNum, float targetNum, float srcSpeed, float totalTime, float firstAccSpeedTime,
        float contractTime, float contractSrcSpeed, TutorialMoveMaskElementType type)
    {
        _start = startNum;
        _target = targetNum;
        _speed = srcSpeed;
        _totalTime = totalTime;
        _firstTime = firstAccSpeedTime;
        _breathTime = contractTime;
        _breathSpeed = contractSrcSpeed;
        _type = type;
        var way = targetNum - startNum;
        var brakingTime = totalTime - firstAccSpeedTime;
        if (brakingTime < NoTime)
            _firstAcceleration = (way - srcSpeed * totalTime) * 2 / (totalTime * totalTime);
        else if (firstAccSpeedTime < NoTime)
        {
            // Braking alone, with the given speed ignored. From 100 to 40 in 0.3 s this is about
            // 1333, which gives 100 at 0, 55 at 0.15 and 40 at 0.3.
            _secondAcceleration = -2 * way / (totalTime * totalTime);
            _speed = -_secondAcceleration * totalTime;
        }
        else
        {
            // Chosen so that place and speed agree where the phases meet. From 0 to 100 in 1 s,
            // with no speed and 0.5 s of speeding up, it is -400 and the first is 400; both phases
            // give 50 at 0.5 s.
            _secondAcceleration = (firstAccSpeedTime * srcSpeed - 2 * way) / (brakingTime * totalTime);
            _firstAcceleration = -(brakingTime * _secondAcceleration + srcSpeed) / firstAccSpeedTime;
        }
    }

    public float curValue => getValueWithTimeTag((float)(Time.Real - _began));

    public TutorialMoveMaskElementType getType() => _type;

    /// <param name="time">Seconds since it was made.</param>
    public float getValueWithTimeTag(float time)
    {
        // Also covers a breath time of 0, so the division by it below is never reached.
        if (time >= _totalTime + _breathTime)
            return _target;
        if (time < _firstTime)
            return _start + time * (_speed + time * _firstAcceleration / 2);
        if (time < _totalTime)
            return _target + (_totalTime - time) * (_totalTime - time) * _secondAcceleration / 2;
        // Rises to half the breath time and falls again, so the breath starts and ends at 0. With
        // speed 500 and time 0.2 its peak is 50 - 25 = 25: a side band shrinks by 25, and MID
        // grows by 50, for the two sides.
        var since = MathF.Min(time - _totalTime, _totalTime + _breathTime - time);
        var breath = since * _breathSpeed - since * since * _breathSpeed / _breathTime;
        return _type == TutorialMoveMaskElementType.MID ? _target + 2 * breath : MathF.Max(_target - breath, 0);
    }
}
