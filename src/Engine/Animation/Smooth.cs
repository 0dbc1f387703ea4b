namespace Engine;

/// <summary>Follows a target that may move: fast from afar, softly at the end, and never past it.</summary>
public static class Smooth
{
    /// <param name="velocity">Kept by the caller from frame to frame.</param>
    /// <param name="seconds">About how long the way takes.</param>
    public static double Damp(
        double current, double target, ref double velocity, double seconds, double delta, double maxSpeed = double.PositiveInfinity)
    {
        if (delta <= 0)
            return current;
        var (omega, decay) = Spring(ref seconds, delta);
        var change = Math.Clamp(current - target, -maxSpeed * seconds, maxSpeed * seconds);
        var pull = (velocity + omega * change) * delta;
        velocity = (velocity - omega * pull) * decay;
        var result = current - change + (change + pull) * decay;
        if (target - current > 0 != result > target)
            return result;
        velocity = 0;
        return target;
    }

    public static float Damp(
        float current, float target, ref float velocity, float seconds, float delta, float maxSpeed = float.PositiveInfinity)
    {
        double speed = velocity;
        var result = (float)Damp(current, target, ref speed, seconds, delta, maxSpeed);
        velocity = (float)speed;
        return result;
    }

    static (double Omega, double Decay) Spring(ref double seconds, double delta)
    {
        seconds = Math.Max(0.0001, seconds);
        var omega = 2 / seconds;
        var x = omega * delta;
        return (omega, 1 / (1 + x + 0.48 * x * x + 0.235 * x * x * x));
    }
}
