namespace Client.Player;

/// <summary>Time that runs out, whatever happens to the clock of the device.</summary>
sealed class Countdown
{
    double _end;
    long _toldSecond;

    public bool IsRunning { get; private set; }

    /// <summary>Never less than 0.</summary>
    public long LeftMs => Math.Max(0, Left);

    /// <summary>Whole seconds; the one that has begun counts.</summary>
    public long LeftSeconds => (LeftMs + 999) / 1000;

    public bool IsOver => Left <= 0;

    long Left => IsRunning ? (long)Math.Round((_end - Time.Real) * 1000) : 0;

    public void Start(long milliseconds)
    {
        (_end, IsRunning) = (Time.Real + milliseconds / 1000.0, true);
        _toldSecond = LeftMs / 1000;
    }

    public void Stop() => IsRunning = false;

    /// <summary>Begins again at its end, as often as it has ended by now. Without a period it stops.</summary>
    /// <returns>How often that was.</returns>
    public long Repeat(long periodMs)
    {
        if (periodMs <= 0)
        {
            Stop();
            return 1;
        }
        var ends = 1 - Left / periodMs;
        _end += ends * periodMs / 1000.0;
        return ends;
    }

    /// <summary>Whether a second has passed since the last call.</summary>
    public bool Ticks()
    {
        var second = LeftMs / 1000;
        if (second == _toldSecond)
            return false;
        _toldSecond = second;
        return true;
    }
}
