namespace Client.Features.Consorts;

/// <summary>A way along one axis under even braking, which ends exactly at its goal. One of no length is over at once.</summary>
public sealed class Coast
{
    readonly float _way, _seconds, _firstSpeed, _lastSpeed;
    float _elapsed, _gone;

    Coast(float way, float firstSpeed, float lastSpeed)
    {
        _way = way;
        _firstSpeed = firstSpeed;
        _lastSpeed = lastSpeed;
        _seconds = way == 0 ? 0 : 2 * MathF.Abs(way) / (firstSpeed + lastSpeed);
    }

    public bool IsOver => _elapsed >= _seconds;

    /// <summary>How far something of that speed would get.</summary>
    public static float Reach(float speed, float lastSpeed, float braking) => (speed * speed - lastSpeed * lastSpeed) / (2 * braking);

    public static Coast Brake(float way, float speed, float lastSpeed) => new(way, speed, lastSpeed);
    public static Coast Glide(float way, float seconds) => new(way, MathF.Abs(way) / seconds, MathF.Abs(way) / seconds);

    /// <summary>Comes to a stand in that time.</summary>
    public static Coast Settle(float way, float seconds) => new(way, 2 * MathF.Abs(way) / seconds, 0);

    /// <returns>The way of this step.</returns>
    public float Advance(float seconds)
    {
        _elapsed += seconds;
        var before = _gone;
        _gone = IsOver ? _way : MathF.CopySign(_elapsed * (_firstSpeed + (_lastSpeed - _firstSpeed) * _elapsed / (2 * _seconds)), _way);
        return _gone - before;
    }
}
