namespace Client.Player;

/// <summary>
/// Lets a deadline of a component, or of a window while it is seen, call these methods each second and once at its end:
/// <c>[Deadline(End = nameof(Close))] public Deadline Season { get; } = new();</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class DeadlineAttribute : Attribute
{
    public string? Tick { get; set; }
    public string? End { get; set; }
}

/// <summary>Time that runs out, whatever happens to the clock of the device. A label follows it by <c>Show</c>.</summary>
public sealed class Deadline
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

    public static Deadline In(long milliseconds) => new Deadline().Start(milliseconds);

    public Deadline Start(long milliseconds)
    {
        _end = Time.Real + milliseconds / 1000.0;
        IsRunning = true;
        _toldSecond = LeftMs / 1000;
        return this;
    }

    public void Stop() => IsRunning = false;

    /// <summary>Tells its one owner each second and the end. It has stopped by then, and may be started again from there.</summary>
    public void Follow(Scope scope, Action? tick, Action? end) => scope.EveryFrame(() =>
    {
        if (!IsRunning)
            return;
        if (IsOver)
        {
            Stop();
            end?.Invoke();
        }
        else if (Ticks())
            tick?.Invoke();
    });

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
