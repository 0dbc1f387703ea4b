namespace Client.Scenes;

/// <summary>
/// How a thrown view runs out, braked by the ground, which holds evenly, and by the air, which holds the more the faster
/// it goes. Solved as a whole rather than step by step, so that it ends at the same place however long the frames are.
/// </summary>
readonly struct CameraGlide
{
    const double SlowestSpeed = 0.01, LeastFriction = 1e-6;

    readonly double _air, _rate, _start;

    /// <param name="fullSpeed">Where the settings of both frictions hold.</param>
    public CameraGlide(double speed, double fullSpeed, double airFriction, double slideFriction)
    {
        _air = Math.Max(airFriction / fullSpeed, LeastFriction);
        var slide = Math.Max(slideFriction * fullSpeed, LeastFriction);
        _rate = Math.Sqrt(slide * _air);
        var scale = Math.Sqrt(_air / slide);
        _start = Math.Atan(speed * scale);
        Seconds = Math.Max(0, (_start - Math.Atan(SlowestSpeed * scale)) / _rate);
    }

    /// <summary>Until it is too slow to be seen.</summary>
    public double Seconds { get; }

    public double DistanceAt(double seconds) => Math.Log(Math.Cos(_start - _rate * seconds) / Math.Cos(_start)) / _air;
}
